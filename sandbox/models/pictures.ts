import { encodePng } from './png';

// White pictures with soft edges for effects; their colour comes from the particles.

/** Pixels across, where a picture has fine lines. */
const sizes: Readonly<Record<string, number>> = { seal: 256, rays: 256, ring: 128, slash: 128 };
const USUAL_SIZE = 64;

type Shade = (x: number, y: number, distance: number, angle: number) => number;

const soft = (from: number, to: number, value: number) => {
  const t = Math.min(Math.max((value - from) / (to - from), 0), 1);
  return t * t * (3 - 2 * t);
};

/** How bright a point is, between -1 and 1 across and up. */
const shades = {
  glow: (_x, _y, distance) => (1 - soft(0, 1, distance)) ** 1.6,
  star: (x, y, distance) => {
    const rays = 0.05 / (Math.abs(x) + 0.02) + 0.05 / (Math.abs(y) + 0.02);
    return Math.min(1, rays * 0.5) * (1 - soft(0.2, 1, distance)) + (1 - soft(0, 0.3, distance));
  },
  /** Beams from the middle, of two widths. */
  rays: (_x, _y, distance, angle) =>
    (0.7 * soft(0.2, 1, Math.cos(angle * 9)) + 0.4 * soft(0.6, 1, Math.cos(angle * 14 + 1))) *
    (1 - soft(0.1, 1, distance)),
  ring: (_x, _y, distance) =>
    soft(0.6, 0.82, distance) * (1 - soft(0.86, 0.96, distance)) + 0.18 * (1 - soft(0, 0.9, distance)),
  /** A circle with runes, for the ground under a fighter. */
  seal: (_x, _y, distance, angle) => {
    const line = (radius: number, width: number) => 1 - soft(width * 0.5, width, Math.abs(distance - radius));
    const runes = soft(0.78, 0.84, Math.abs(Math.sin(angle * 6))) * line(0.74, 0.16);
    const points = soft(0.9, 0.96, Math.abs(Math.cos(angle * 6))) * line(0.74, 0.06);
    const rings = Math.max(line(0.92, 0.05), line(0.58, 0.04), line(0.53, 0.02));
    return Math.max(rings, 0.9 * runes, points) + 0.12 * (1 - soft(0.2, 0.95, distance));
  },
  /** A crescent, as a blade leaves it in the air. */
  slash: (x, y, distance) => {
    const inner = Math.hypot(x + 0.34, y + 0.1) / 0.92;
    return soft(0.86, 1.04, inner) * (1 - soft(0.86, 0.98, distance)) * soft(-0.9, 0.1, x + y * 0.3);
  },
  puff: (x, y, distance, angle) =>
    (1 - soft(0.45, 0.9 + 0.08 * Math.sin(angle * 5), distance)) * (0.75 + 0.25 * y) * (0.9 + 0.1 * x),
  petal: (x, y) => 1 - soft(0.8, 1, Math.hypot(x * 2.1 + y * 0.4, y)),
} satisfies Record<string, Shade>;

export type Picture = keyof typeof shades;

export const pictureNames = Object.keys(shades) as Picture[];

export function drawPicture(name: Picture): Uint8Array {
  const shade: Shade = shades[name];
  const size = sizes[name] ?? USUAL_SIZE;
  const pixels = new Uint8Array(size * size * 4);
  for (let row = 0; row < size; row++) {
    for (let column = 0; column < size; column++) {
      const x = ((column + 0.5) / size) * 2 - 1;
      const y = 1 - ((row + 0.5) / size) * 2;
      const light = Math.min(Math.max(shade(x, y, Math.hypot(x, y), Math.atan2(y, x)), 0), 1);
      pixels.set([255, 255, 255, Math.round(light * 255)], (row * size + column) * 4);
    }
  }
  return encodePng(size, size, pixels);
}
