// The road as it is seen: all comes from the top of the scene, and grows and speeds up on its way down.

export const MIDDLE = 360;
/** Speeds are pixels in so many milliseconds. */
const TICK = 30;
const SPEED_GAIN = 0.02;

interface Reference {
  y: number;
  width: number;
}

function perspective(far: Reference, near: Reference & { height: number }) {
  const widthAt = (y: number) => far.width + ((y - far.y) * (near.width - far.width)) / (near.y - far.y);
  return {
    farY: far.y,
    nearY: near.y,
    widthAt,
    sizeAt: (y: number) => [widthAt(y), (widthAt(y) / near.width) * near.height] as const,
    /** How far a thing at this y moves in a frame of `delta` milliseconds. */
    stepAt: (y: number, delta: number) => (delta / TICK) * (1 + (y - far.y) * SPEED_GAIN),
  };
}

export const road = perspective({ y: -130, width: 130 }, { y: 1222, width: 884, height: 243 });
export const roadside = perspective({ y: -41, width: 144 }, { y: 258, width: 280, height: 520 });
