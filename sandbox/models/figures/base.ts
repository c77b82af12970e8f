import { Vector3 } from 'three';
import type { Skeleton } from '../body';
import type { Motion, Style } from '../motions';
import { onBall, type Part, type Point } from '../shapes';

// What all small heroes share: a big head on a small body, and the bones in it.

export interface Figure {
  parts: readonly Part[];
  bones: Skeleton;
  /** Of the whole figure; 1 unless told otherwise. */
  size?: number;
  /** How it fights. */
  style?: Style;
  /** Its own clips, for a body that doesn't move as people do. */
  motions?: Readonly<Record<string, Motion>>;
  /** Bones that swing by themselves, with how stiff they are. */
  loose?: Readonly<Record<string, number>>;
}

/** Besides the limbs there are the places where the game hangs effects, by the names that it asks for. */
export const figureBones: Skeleton = {
  Root: ['', 0, 0, 0],
  Bip001: ['Root', 0, 0, 0],
  hips: ['Bip001', 0, 1.3, 0],
  legR: ['hips', -0.42, 1.3, 0],
  footR: ['legR', -0.46, 0.45, 0],
  legL: ['hips', 0.42, 1.3, 0],
  footL: ['legL', 0.46, 0.45, 0],
  Spine1: ['hips', 0, 1.6, 0],
  BodyPoint: ['Spine1', 0, 2.1, 0],
  armR: ['Spine1', -0.72, 2.5, 0],
  handR: ['armR', -1.12, 2.0, 0.04],
  RHandPoint: ['handR', -1.42, 1.6, 0.16],
  'Bip001 Prop1': ['RHandPoint', -1.42, 1.6, 0.16],
  Prop1: ['Bip001 Prop1', -1.42, 1.6, 0.16],
  armL: ['Spine1', 0.72, 2.5, 0],
  handL: ['armL', 1.12, 2.0, 0.04],
  LHandPoint: ['handL', 1.42, 1.6, 0.16],
  Prop2: ['LHandPoint', 1.42, 1.6, 0.16],
  head: ['Spine1', 0, 2.85, 0],
  eyes: ['head', 0, 4.0, 1.25],
  HeadPoint: ['head', 0, 6.2, 0],
};

export const palm: Point = [-1.42, 1.6, 0.16];

/** A place as seen from the palm of the right hand. What it holds points forwards at rest. */
export const held = (x: number, y: number, z: number): Point => [palm[0] + x, palm[1] + y, palm[2] + z];

export const headBall = { ball: [1.42, 1.3, 1.3] as Point, at: [0, 4.15, 0] as Point, square: 2.25 };

export interface Look {
  skin: string;
  iris: string;
  brows: string;
  /** Lines and pupils. */
  ink?: string;
  blush?: string;
  mood?: keyof typeof moods;
  lashes?: boolean;
}

/** How far the brows frown, in degrees, and the corners of the mouth rise. */
const moods = {
  cheerful: { frown: -10, smile: 10 },
  laughing: { frown: -12, smile: 14 },
  calm: { frown: 0, smile: 5 },
  fierce: { frown: 16, smile: 7 },
};

/** A head with a face: large eyes with a light in them, rosy cheeks. */
export function face(look: Look): Part[] {
  const { skin, iris, brows, ink = '#3a2230', blush = '#ff9d8e', mood = 'cheerful', lashes } = look;
  const { frown, smile } = moods[mood];
  const eye = { on: headBall, bone: 'eyes', both: true } as const;
  return [
    { ...headBall, color: skin, bone: 'head' },
    { ball: [0.2, 0.3, 0.24], at: [-1.4, 3.95, 0], color: skin, bone: 'head', both: true },
    { ...eye, patch: [-25, -7, 11, 16], color: ink, glow: 0.3 },
    { ...eye, patch: [-25, -11.5, 8.8, 10.5], layer: 2, color: iris, glow: 0.6 },
    { ...eye, patch: [-25, -7, 4.6, 7.5], layer: 3, color: ink, glow: 0.3 },
    { ...eye, patch: [-29, 0, 4, 4.8], layer: 4, color: '#ffffff', glow: 1 },
    { ...eye, patch: [-21, -15, 2.1, 2.6], layer: 4, color: '#ffffff', glow: 0.9 },
    ...(lashes ? [{ ...eye, patch: [-35, 3, 6, 2], tilt: -28, layer: 2, color: ink } as Part] : []),
    { patch: [-27, 16, 9, 2], tilt: -frown, on: headBall, color: brows, bone: 'head', both: true },
    { patch: [-43, -25, 7.5, 4.5], on: headBall, color: blush, glow: 0.4, bone: 'head', both: true },
    { ball: [0.09, 0.07, 0.08], at: [0, 3.72, 1.32], color: skin, bone: 'head', glow: 0.2 },
    ...(mood === 'laughing' ? laugh(skin) : [line(smile)]),
  ];
}

const line = (smile: number): Part => ({
  tube: [
    [-0.2, 3.36 + smile * 0.008, 1.18, 0.028],
    [0, 3.36 - smile * 0.004, 1.23, 0.04],
    [0.2, 3.36 + smile * 0.008, 1.18, 0.028],
  ],
  color: '#8c3b3b',
  bone: 'head',
});

/** An open mouth with a tongue; the face covers its upper half, so that its corners rise. */
const laugh = (skin: string): Part[] => [
  { patch: [0, -33, 10, 9], on: headBall, color: '#8c2f3b', bone: 'head' },
  { patch: [0, -39, 5.5, 3], layer: 2, on: headBall, color: '#ff8f8f', glow: 0.5, bone: 'head' },
  { patch: [0, -25, 14, 7], layer: 3, on: headBall, color: skin, bone: 'head' },
];

/** A lock of hair that lies on the head, from one direction (yaw and pitch) to another, and stands off at its end. */
export function strand(
  color: string,
  from: readonly [yaw: number, pitch: number],
  to: readonly [yaw: number, pitch: number],
  width = 0.34,
  off = 0.1,
  bone: Part['bone'] = 'head',
): Part {
  const points = [0, 0.35, 0.7, 1].map(share => {
    const yaw = from[0] + (to[0] - from[0]) * share;
    const pitch = from[1] + (to[1] - from[1]) * share;
    const lift = 0.1 + off * share ** 2;
    const { x, y, z } = onBall(
      { ...headBall, ball: headBall.ball.map(r => r + lift) as unknown as Point },
      yaw,
      pitch,
    );
    const thick = width * (1 - 0.12 * share - 0.85 * share ** 5);
    return [x, y, z, thick] as const;
  });
  const [x, y, z] = points[2];
  const out = new Vector3(x, y, z).sub(new Vector3(...headBall.at));
  return { tube: points, flat: 0.42, face: [out.x, out.y, out.z], color, bone };
}

interface Clothes {
  skin: string;
  top: string;
  sleeves?: string;
  gloves?: string;
  legs: string;
  boots: string;
  belt?: string;
  buckle?: string;
  /** 1 for a hero of usual girth. */
  girth?: number;
}

/** A small round body in clothes. */
export function figure(clothes: Clothes): Part[] {
  const {
    skin,
    top,
    sleeves = top,
    gloves = skin,
    legs,
    boots,
    belt,
    buckle = '#ffcf4d',
    girth = 1,
  } = clothes;
  const g = girth;
  return [
    {
      lathe: [
        [0, 1.05],
        [0.6 * g, 1.12],
        [0.78 * g, 1.45],
        [0.7 * g, 2.0],
        [0.58 * g, 2.55],
        [0.3, 2.85],
        [0, 2.9],
      ],
      at: [0, 0, 0],
      depth: 0.82,
      color: top,
      bone: ['Spine1', 'Spine1', 'hips'],
    },
    {
      tube: [
        [-0.6, 2.5, 0, 0.27],
        [-1.1, 2.02, 0.04, 0.27],
        [-1.33, 1.74, 0.12, 0.3],
      ],
      color: sleeves,
      bone: ['armR', 'handR', 'handR'],
      both: true,
    },
    { ball: [0.27, 0.27, 0.27], at: palm, color: gloves, bone: 'handR', both: true },
    {
      tube: [
        [-0.38, 1.3, 0, 0.36],
        [-0.44, 0.75, 0, 0.32],
        [-0.46, 0.45, 0, 0.3],
      ],
      color: legs,
      bone: ['legR', 'footR'],
      both: true,
    },
    {
      lathe: [
        [0, 0],
        [0.36, 0.02],
        [0.4, 0.18],
        [0.33, 0.45],
        [0.4, 0.72],
        [0.34, 0.76],
        [0, 0.7],
      ],
      at: [-0.46, 0, 0],
      color: boots,
      bone: 'footR',
      both: true,
    },
    { ball: [0.35, 0.24, 0.42], at: [-0.47, 0.22, 0.24], color: boots, bone: 'footR', both: true },
    ...(belt
      ? ([
          {
            lathe: [
              [0.6 * g, -0.1],
              [0.92 * g, -0.09],
              [0.84 * g, 0.09],
              [0.6 * g, 0.1],
            ],
            at: [0, 1.42, 0],
            depth: 0.92,
            color: belt,
            bone: 'hips',
          },
          {
            ball: [0.18, 0.16, 0.08],
            at: [0, 1.42, 0.84 * g],
            square: 4,
            color: buckle,
            bone: 'hips',
            glow: 0.3,
          },
        ] as Part[])
      : []),
  ];
}

/** A tuft, horn, ear or claw: thick at its root, pointed at its tip, a little arched. */
export function spike(
  color: string,
  [x, y, z]: Point,
  [tipX, tipY, tipZ]: Point,
  radius: number,
  more: Partial<Part> = {},
): Part {
  return {
    tube: [
      [x, y, z, radius],
      [(x + tipX) / 2, (y + tipY) / 2 + 0.12, (z + tipZ) / 2, radius * 0.7],
      [tipX, tipY, tipZ, 0.04],
    ],
    color,
    bone: 'head',
    ...more,
  } as Part;
}

export const capeBones = {
  cape1: ['Spine1', 0, 2.62, -0.5],
  cape2: ['cape1', 0, 1.8, -0.95],
  cape3: ['cape2', 0, 0.9, -1.25],
} as const;
export const capeSwing = { cape1: 0.3, cape2: 0.16, cape3: 0.12 };

export const cape = (color: string, width = 1): Part => ({
  tube: [
    [0, 2.72, -0.42, 0.5 * width],
    [0, 2.2, -0.78, 0.8 * width],
    [0, 1.3, -1.08, 1.05 * width],
    [0, 0.45, -1.35, 1.2 * width],
  ],
  flat: 0.07,
  curl: 0.28,
  color,
  bone: ['cape1', 'cape2', 'cape3'],
});

/** A skirt or the end of a tunic, from the waist down to a height. */
export const skirt = (color: string, hem: number, width: number, waist = 0.74): Part => ({
  lathe: [
    [width - 0.08, hem],
    [width, hem + 0.04],
    [(width + waist) / 2 + 0.04, (hem + 1.5) / 2],
    [waist, 1.5],
  ],
  at: [0, 0, 0],
  depth: 0.92,
  color,
  bone: 'hips',
});
