/*
 * Builds an armoured figure from shared pieces (face, body, skirt and cape) and adds helmet, spear
 * and shield as loose shapes. The cape brings its bones and its swing separately, so capeBones and
 * capeSwing have to be spread in beside the call of cape(). The plume works the same way with
 * plume1 and plume2. The spear hangs from Prop1 and the shield from handL, so each follows its own
 * hand.
 */
import {
  cape,
  capeBones,
  capeSwing,
  type Figure,
  face,
  figure,
  figureBones,
  held,
  skirt,
  spike,
  strand,
} from './base';

/**
 * On the shield it is both the rim and the boss, with blue between them. The outer faces lie at
 * 1.72 + 0.14 = 1.86, then 1.92 and 2.0, so each smaller layer stands out from the one below.
 */
const gold = '#ffc94a';
/**
 * The spear's point starts at held(0, 0, 2.1), just where the shaft ends, and a gold ball covers
 * the joint. Move the three together.
 */
const steel = '#dfe7f2';
/**
 * Sleeves, legs, skirt, plume and the shield's field share it.
 */
const blue = '#3f74d1';
/**
 * Colours a ball and four strands; the helmet sits over them, so little more than the fringe and
 * sides needs hair.
 */
const hair = '#ffe08a';

/** Always on parade: a golden helmet with a plume, a spear, and a shield that hides half of him. */
export const rowan: Figure = {
  size: 1.04,
  style: 'swing',
  bones: { ...figureBones, ...capeBones, plume1: ['head', 0, 6.0, -0.3], plume2: ['plume1', 0, 6.5, -1.4] },
  loose: { ...capeSwing, plume1: 0.4, plume2: 0.2 },
  parts: [
    ...face({ skin: '#ffd9b8', iris: '#3f8fe0', brows: '#c99a3a', mood: 'calm' }),
    ...figure({
      skin: '#ffd9b8',
      top: steel,
      sleeves: blue,
      gloves: gold,
      legs: blue,
      boots: steel,
      belt: '#7a4a2c',
      girth: 1.14,
    }),
    skirt(blue, 0.84, 1.08, 0.84),
    cape('#f6f2ff'),
    { ring: [0.54, 0.16], at: [0, 2.72, 0], color: gold, bone: 'Spine1' },
    { ball: [0.5, 0.36, 0.48], at: [-0.8, 2.58, 0], color: gold, bone: 'armR', both: true },
    { ball: [0.26, 0.3, 0.1], at: [0, 2.1, 0.66], square: 1.3, color: gold, glow: 0.3, bone: 'Spine1' },

    { ball: [1.48, 1.2, 1.38], at: [0, 4.34, -0.28], color: hair, bone: 'head' },
    strand(hair, [-4, 62], [-38, 18], 0.4, 0.08),
    strand(hair, [6, 62], [34, 20], 0.4, 0.08),
    strand(hair, [-80, 34], [-74, -16], 0.34, 0.14),
    strand(hair, [80, 34], [74, -16], 0.34, 0.14),

    // the helmet, with cheeks and a plume
    {
      lathe: [
        [1.58, 0],
        [1.6, 0.1],
        [1.52, 0.6],
        [1.1, 1.12],
        [0.3, 1.4],
        [0, 1.42],
      ],
      at: [0, 4.86, -0.2],
      turn: [-14, 0, 0],
      color: gold,
      bone: 'head',
    },
    { ring: [1.58, 0.13], at: [0, 4.92, -0.2], turn: [-14, 0, 0], color: steel, bone: 'head' },
    { ball: [0.2, 0.62, 0.5], at: [-1.5, 4.3, 0.02], color: gold, bone: 'head', both: true },
    spike(steel, [0, 5.2, 1.42], [0, 6.2, 1.0], 0.22, { flat: 0.5 }),
    {
      tube: [
        [0, 6.1, 0.3, 0.2],
        [0, 6.75, -0.4, 0.46],
        [0, 6.5, -1.5, 0.5],
        [0, 5.4, -2.2, 0.08],
      ],
      color: blue,
      bone: ['head', 'plume1', 'plume2'],
    },

    // the spear
    {
      tube: [
        [...held(0, 0, -1.7), 0.08],
        [...held(0, 0, 2.1), 0.08],
      ],
      color: '#8a5a3a',
      bone: 'Prop1',
    },
    { ball: [0.16, 0.16, 0.12], at: held(0, 0, 2.1), color: gold, bone: 'Prop1' },
    spike(steel, held(0, 0, 2.1), held(0, -0.12, 3.2), 0.28, {
      flat: 0.3,
      face: [1, 0, 0],
      glow: 0.25,
      bone: 'Prop1',
    }),

    // the shield, outside of the left arm
    { ball: [0.14, 1.15, 0.95], at: [1.72, 1.75, 0.12], square: 2.6, color: gold, bone: 'handL' },
    { ball: [0.16, 0.95, 0.76], at: [1.76, 1.75, 0.12], square: 2.6, color: blue, bone: 'handL' },
    { ball: [0.14, 0.4, 0.4], at: [1.86, 1.8, 0.12], square: 1.2, color: gold, glow: 0.4, bone: 'handL' },
  ],
};
