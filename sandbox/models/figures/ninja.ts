/*
 * Assembles a quick fighter with a blade in each hand, plus a scarf and a ponytail that trail on
 * their own bones. The scarf is a chain of three bones from Spine1, the ponytail one of two from
 * the head, and their loose values shrink towards the ends. The right blade is placed through held
 * on Prop1, the left by plain coordinates on Prop2.
 */
import { type Figure, face, figure, figureBones, held, skirt, spike, strand } from './base';

/**
 * The ponytail's tube begins just behind the scarf-coloured knot at (0, 5.45, -1.2), which covers
 * its root.
 */
const hair = '#3d4a86';
/**
 * The blades are written out twice, so change both. They match in size: 0.45 to 1.9 on the right
 * and 0.55 to 2.0 on the left are each 1.45 long, with the tip 0.1 lower.
 */
const cloth = '#39406b';
/**
 * The tail's second and third points are exactly where scarf2 and scarf3 pivot, so it folds at
 * those points; move point and bone together.
 */
const scarf = '#ff5d6c';

/** Quick as a wink. The scarf gives him away every time. */
export const ninja: Figure = {
  style: 'swing',
  bones: {
    ...figureBones,
    scarf1: ['Spine1', 0.3, 2.75, -0.6],
    scarf2: ['scarf1', 0.6, 2.5, -1.3],
    scarf3: ['scarf2', 0.9, 1.8, -2.1],
    pony1: ['head', 0, 5.4, -1.2],
    pony2: ['pony1', 0, 5.0, -2.3],
  },
  loose: { scarf1: 0.14, scarf2: 0.1, scarf3: 0.08, pony1: 0.3, pony2: 0.16 },
  parts: [
    ...face({ skin: '#ffd6b5', iris: '#ff6a4d', brows: hair, mood: 'fierce' }),
    ...figure({
      skin: '#ffd6b5',
      top: cloth,
      sleeves: '#5b66a8',
      gloves: '#2b3054',
      legs: cloth,
      boots: '#2b3054',
      belt: scarf,
      buckle: '#ffffff',
    }),
    skirt(cloth, 0.95, 0.92),

    { ball: [1.5, 1.28, 1.42], at: [0, 4.42, -0.22], color: hair, bone: 'head' },
    strand(hair, [10, 74], [-50, 14], 0.5, 0.16),
    strand(hair, [12, 74], [-22, 16], 0.4, 0.12),
    strand(hair, [20, 72], [48, 20], 0.46, 0.2),
    strand(hair, [80, 46], [80, -16], 0.38, 0.3),
    strand(hair, [-80, 46], [-80, -16], 0.38, 0.3),
    { ring: [1.55, 0.13], at: [0, 4.72, -0.08], turn: [-10, 0, 0], color: scarf, bone: 'head' },
    {
      ball: [0.5, 0.25, 0.14],
      at: [0, 4.99, 1.55],
      square: 5,
      turn: [-14, 0, 0],
      color: '#dfe7f2',
      glow: 0.3,
      bone: 'head',
    },
    { ball: [0.3, 0.3, 0.3], at: [0, 5.45, -1.2], color: scarf, bone: 'head' },
    {
      tube: [
        [0, 5.5, -1.3, 0.28],
        [0, 5.7, -2.0, 0.48],
        [0, 4.8, -2.7, 0.42],
        [0, 3.8, -2.7, 0.04],
      ],
      color: hair,
      bone: ['pony1', 'pony1', 'pony2'],
    },

    { ring: [0.58, 0.24], at: [0, 2.76, 0], color: scarf, bone: 'Spine1' },
    {
      tube: [
        [0.2, 2.75, -0.5, 0.2],
        [0.6, 2.5, -1.3, 0.36],
        [0.9, 1.8, -2.1, 0.4],
        [1.2, 1.1, -2.7, 0.34],
      ],
      flat: 0.18,
      face: [0, 1, -0.6],
      color: scarf,
      bone: ['scarf1', 'scarf2', 'scarf3'],
    },

    // a short blade in each hand
    ...(['Prop1'] as const).flatMap(bone => [
      {
        tube: [
          [...held(0, 0, -0.3), 0.07],
          [...held(0, 0, 0.3), 0.07],
        ] as const,
        color: '#2b3054',
        bone,
      },
      {
        ring: [0.16, 0.06] as const,
        at: held(0, 0, 0.34),
        turn: [90, 0, 0] as const,
        color: '#ffcf4d',
        bone,
      },
      spike('#dfe7f2', held(0, 0, 0.45), held(0, -0.1, 1.9), 0.2, {
        flat: 0.25,
        face: [1, 0, 0],
        glow: 0.3,
        bone,
      }),
    ]),
    {
      tube: [
        [1.42, 1.6, -0.14, 0.07],
        [1.42, 1.6, 0.46, 0.07],
      ],
      color: '#2b3054',
      bone: 'Prop2',
    },
    spike('#dfe7f2', [1.42, 1.6, 0.55], [1.42, 1.5, 2.0], 0.2, {
      flat: 0.25,
      face: [1, 0, 0],
      glow: 0.3,
      bone: 'Prop2',
    }),
  ],
};
