/*
 * Builds two complete figures, a swordsman and a caster, and hands them out by model name. Each
 * function returns a fresh description that joins the shared face, body and bones with its own
 * hair, clothes and weapon. Weapons are placed from one common grip point and hang from Prop1, so
 * moving that point moves sword and staff alike. The cape is split into bones, swing and shape,
 * which have to be used together.
 */
import type { Skeleton } from './body';
import { face, figure, figureBones, headBall, strand } from './figure';
import type { Style } from './motions';
import type { Part } from './shapes';

/**
 * A description and no more: nothing here draws or moves. Bone names tie its tables together, as
 * plain strings in loose.
 */
export interface Figure {
  /**
   * Order is not used to join pieces; they overlap in space instead, as the hilt and the blade do.
   */
  parts: readonly Part[];
  /**
   * Has to hold the extra bones that parts and loose name, besides the common ones.
   */
  bones: Skeleton;
  /** How it fights. */
  style: Style;
  /** Bones that swing by themselves, with how stiff they are. */
  loose?: Readonly<Record<string, number>>;
}

/** The ring and little pommel that all hilts have; weapons point forwards from the right hand at rest. */
const [px, py, pz] = [-1.42, 1.6, 0.16];

/**
 * A chain from the upper back down: each entry names the bone it hangs from, then a place in the
 * same space as the parts. The heights fall from 2.62 to 0.9 while the cape drifts backwards. The
 * const assertion keeps the entries as tuples; without it they would widen to arrays of strings
 * and numbers.
 */
const capeBones = {
  cape1: ['Spine1', 0, 2.62, -0.5],
  cape2: ['cape1', 0, 1.8, -0.95],
  cape3: ['cape2', 0, 0.9, -1.25],
} as const;
/**
 * Keys must match capeBones. The values fall towards the hem, so the lower end is less stiff than
 * the shoulders.
 */
const capeSwing = { cape1: 0.3, cape2: 0.16, cape3: 0.12 };

/**
 * Returns just the shape, which names three bones. A figure that wears it must also spread
 * capeBones into its skeleton, and capeSwing into loose if the cape is to swing. It widens from
 * 0.5 at the neck to 1.2 at the hem.
 */
const cape = (color: string): Part => ({
  tube: [
    [0, 2.72, -0.42, 0.5],
    [0, 2.2, -0.78, 0.8],
    [0, 1.3, -1.08, 1.05],
    [0, 0.45, -1.35, 1.2],
  ],
  flat: 0.07,
  curl: 0.28,
  color,
  bone: ['cape1', 'cape2', 'cape3'],
});

/** Wild hair, a red cape, and a sword as long as himself. */
function knight(): Figure {
  // The tufts are given as root and tip, and the middle point is worked out: halfway, then 0.12
  // higher, so they arch. The first goes from y 5.9 to 6.75, which puts its middle at 6.325 + 0.12
  // = 6.445.
  const hair = '#f0862e';
  // Shoulder plates and blade. The blade starts 0.5 before the grip point and ends at 3.1, so it
  // is 2.6 long.
  const steel = '#dfe7f2';
  // The handle reaches 0.45 forwards and the guard's middle lies at 0.42, so they overlap and no
  // gap shows in the sword.
  return {
    style: 'swing',
    bones: { ...figureBones, ...capeBones },
    loose: capeSwing,
    parts: [
      ...face({ skin: '#ffd2ae', iris: '#4aa0f0', brows: '#b35a1c', mood: 'fierce' }),
      ...figure({
        skin: '#ffd2ae',
        top: '#4f86d8',
        sleeves: '#fbf1de',
        gloves: '#a06a40',
        legs: '#fbf1de',
        boots: '#a06a40',
        belt: '#7a4a2c',
      }),
      { ball: [1.5, 1.26, 1.4], at: [0, 4.46, -0.22], color: hair, bone: 'head' },
      strand(hair, [-20, 74], [-46, 18], 0.42, 0.18),
      strand(hair, [0, 76], [-14, 22], 0.42, 0.2),
      strand(hair, [24, 74], [20, 24], 0.42, 0.2),
      strand(hair, [46, 66], [52, 12], 0.42, 0.2),
      strand(hair, [80, 50], [82, -14], 0.4, 0.3),
      strand(hair, [-80, 50], [-80, -14], 0.4, 0.3),
      // tufts that stand up and back
      ...(
        [
          [0, 5.9, 0.1, -0.3, 6.75, -0.5],
          [-0.6, 5.7, 0, -1.2, 6.4, -0.5],
          [0.6, 5.7, 0, 1.3, 6.3, -0.4],
          [-0.9, 5.2, -0.7, -1.8, 5.6, -1.4],
          [0.9, 5.2, -0.7, 1.8, 5.6, -1.4],
          [0, 5.4, -1, 0, 5.9, -2.1],
          [-0.6, 4.4, -1.2, -1.1, 4.2, -2.1],
          [0.6, 4.4, -1.2, 1.1, 4.2, -2.1],
        ] as const
      ).map(
        ([x, y, z, tipX, tipY, tipZ]): Part => ({
          tube: [
            [x, y, z, 0.5],
            [(x + tipX) / 2, (y + tipY) / 2 + 0.12, (z + tipZ) / 2, 0.36],
            [tipX, tipY, tipZ, 0.04],
          ],
          color: hair,
          bone: 'head',
        }),
      ),
      cape('#e2453c'),
      { ring: [0.5, 0.17], at: [0, 2.72, 0], color: '#e2453c', bone: 'Spine1' },
      { ball: [0.42, 0.3, 0.4], at: [-0.74, 2.6, 0], color: steel, bone: ['armR'], both: true },
      // the sword
      {
        tube: [
          [px, py, pz - 0.35, 0.07],
          [px, py, pz + 0.45, 0.07],
        ],
        color: '#7a4a2c',
        bone: 'Prop1',
      },
      { ball: [0.13, 0.13, 0.13], at: [px, py, pz - 0.45], color: '#ffcf4d', bone: 'Prop1' },
      {
        tube: [
          [px, py - 0.42, pz + 0.5, 0.11],
          [px, py, pz + 0.42, 0.13],
          [px, py + 0.42, pz + 0.5, 0.11],
        ],
        color: '#ffcf4d',
        bone: 'Prop1',
      },
      {
        tube: [
          [px, py, pz + 0.5, 0.27],
          [px, py, pz + 1.4, 0.26],
          [px, py, pz + 2.4, 0.3],
          [px, py, pz + 3.1, 0.02],
        ],
        flat: 0.25,
        face: [1, 0, 0],
        color: steel,
        glow: 0.25,
        bone: 'Prop1',
      },
    ],
  };
}

/** A hat twice her size, long lilac hair, and a staff that glows. */
function mage(): Figure {
  // The long hair behind is one tube over head, hair1 and hair2, so its top stays with the head
  // while the lower part swings.
  const hair = '#c9a2f5';
  // The hat's cone ends open, with a radius of 0.4. The bent tip begins lower, at y 6.85 with
  // 0.48, and so closes it; change one and the other has to follow.
  const cloth = '#6a4bc4';
  // Marks the hem, the hat's band and the staff's ring. The hem's ring is at y 0.66, within the
  // lowest part of the dress, and must move with it.
  const gold = '#ffcf4d';
  // hat1 is missing from loose on purpose of shape: it carries the cone with the head, and just
  // hat2, the tip, swings.
  return {
    style: 'cast',
    bones: {
      ...figureBones,
      hat1: ['head', 0, 6.2, -0.2],
      hat2: ['hat1', 0, 7.2, -0.6],
      hair1: ['head', 0, 3.6, -1.3],
      hair2: ['hair1', 0, 2.3, -1.5],
    },
    loose: { hat2: 0.2, hair1: 0.3, hair2: 0.16 },
    parts: [
      ...face({ skin: '#ffdcc2', iris: '#b45be8', brows: '#9a6bd0', mood: 'cheerful' }),
      ...figure({ skin: '#ffdcc2', top: cloth, gloves: '#ffdcc2', legs: '#fff4e6', boots: '#4a3391' }),
      // dress, sleeves and collar
      {
        lathe: [
          [1.18, 0.62],
          [1.12, 0.68],
          [0.86, 1.3],
          [0.6, 2.1],
        ],
        at: [0, 0, 0],
        color: cloth,
        bone: ['Spine1', 'hips'],
      },
      { ring: [1.16, 0.09], at: [0, 0.66, 0], color: gold, bone: 'hips' },
      {
        tube: [
          [-0.95, 2.2, 0, 0.28],
          [-1.38, 1.68, 0.13, 0.46],
        ],
        color: cloth,
        bone: 'handR',
        both: true,
      },
      { ring: [0.5, 0.16], at: [0, 2.72, 0], color: '#fff4e6', bone: 'Spine1' },
      { ball: [0.17, 0.17, 0.1], at: [0, 2.55, 0.58], color: '#ff6fa5', glow: 0.6, bone: 'Spine1' },
      // hair
      { ball: [1.5, 1.3, 1.42], at: [0, 4.36, -0.22], color: hair, bone: 'head' },
      strand(hair, [-6, 70], [-44, 12], 0.46, 0.08),
      strand(hair, [6, 70], [40, 14], 0.46, 0.08),
      strand(hair, [2, 72], [4, 24], 0.4, 0.08),
      strand(hair, [70, 40], [66, -44], 0.36, 0.3),
      strand(hair, [-70, 40], [-66, -44], 0.36, 0.3),
      {
        tube: [
          [0, 4.6, -1, 1.15],
          [0, 3.4, -1.25, 1.2],
          [0, 2.2, -1.4, 1.0],
          [0, 1.2, -1.35, 0.15],
        ],
        flat: 0.42,
        curl: 0.2,
        color: hair,
        bone: ['head', 'hair1', 'hair2'],
      },
      // the hat
      {
        lathe: [
          [2.25, 0],
          [2.3, 0.06],
          [1.42, 0.2],
          [1.2, 0.6],
          [0.75, 1.4],
          [0.4, 2.0],
        ],
        at: [0, 5.1, -0.15],
        turn: [-10, 0, 0],
        color: cloth,
        bone: ['hat1', 'head'],
      },
      {
        tube: [
          [0, 6.85, -0.5, 0.48],
          [0.1, 7.5, -0.75, 0.3],
          [0.5, 7.9, -0.9, 0.05],
        ],
        color: cloth,
        bone: ['hat1', 'hat2'],
      },
      { ring: [1.32, 0.13], at: [0, 5.42, -0.18], turn: [-10, 0, 0], color: gold, bone: 'head' },
      { ball: [0.3, 0.3, 0.1], at: [0, 5.72, 1.12], square: 1.2, color: '#fff2a8', glow: 0.9, bone: 'head' },
      // the staff
      {
        tube: [
          [px, py, pz - 1.7, 0.08],
          [px, py, pz + 0.4, 0.08],
          [px, py, pz + 2, 0.1],
        ],
        color: '#9a6a3f',
        bone: 'Prop1',
      },
      { ring: [0.42, 0.09], at: [px, py, pz + 2.45], turn: [0, 0, 90], color: gold, bone: 'Prop1' },
      {
        ball: [0.3, 0.3, 0.3],
        at: [px, py, pz + 2.45],
        square: 1.4,
        color: '#7ff0ff',
        glow: 0.85,
        bone: 'Prop1',
      },
    ],
  };
}

/**
 * Both figures are built once, as the module loads. This has to stand below capeBones, cape and
 * the grip point: the functions read those constants, and calling them earlier would throw.
 */
export const heroes: Record<string, Figure> = { M_knight_1: knight(), M_mage_1: mage() };
