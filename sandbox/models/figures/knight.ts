/*
 * Assembles a sword fighter: shared face and body first, then cape, hair and weapon. The cape
 * needs three things that belong together: its shape in parts, capeBones in the skeleton and
 * capeSwing in loose. All pieces of the sword are placed through held and tied to Prop1, so they
 * stay together as the hand moves.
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
 * One ball forms the mass of the hair; the strands lie over the face and sides, and the spikes
 * stick out above and behind.
 */
const hair = '#f0862e';
/**
 * The blade starts at 0.5 along the grip, just past the guard, and narrows from 0.31 to 0.02 at
 * 3.2. The flat value thins it to a quarter.
 */
const steel = '#dfe7f2';
const leather = '#a06a40';
/**
 * The guard's ends sit at 0.5 and its middle at 0.42, so it curves towards the blade.
 */
const gold = '#ffcf4d';

/** Wild hair, a red cape, and a sword as long as himself. */
export const knight: Figure = {
  style: 'swing',
  bones: { ...figureBones, ...capeBones },
  loose: capeSwing,
  parts: [
    ...face({ skin: '#ffd2ae', iris: '#4aa0f0', brows: '#b35a1c', mood: 'fierce' }),
    ...figure({
      skin: '#ffd2ae',
      top: '#4f86d8',
      sleeves: '#fbf1de',
      gloves: leather,
      legs: '#fbf1de',
      boots: leather,
      belt: '#7a4a2c',
    }),
    skirt('#4f86d8', 0.86, 0.95),
    cape('#e2453c'),
    { ring: [0.5, 0.17], at: [0, 2.72, 0], color: '#e2453c', bone: 'Spine1' },
    { ball: [0.42, 0.3, 0.4], at: [-0.74, 2.6, 0], color: steel, bone: 'armR', both: true },

    { ball: [1.5, 1.26, 1.4], at: [0, 4.46, -0.22], color: hair, bone: 'head' },
    strand(hair, [-20, 74], [-46, 20], 0.42, 0.18),
    strand(hair, [0, 76], [-14, 24], 0.42, 0.2),
    strand(hair, [24, 74], [20, 26], 0.42, 0.2),
    strand(hair, [46, 66], [52, 14], 0.42, 0.2),
    strand(hair, [80, 50], [82, -14], 0.4, 0.3),
    strand(hair, [-80, 50], [-80, -14], 0.4, 0.3),
    spike(hair, [0, 5.9, 0.1], [-0.3, 6.75, -0.5], 0.5),
    spike(hair, [-0.6, 5.7, 0], [-1.2, 6.4, -0.5], 0.5),
    spike(hair, [0.6, 5.7, 0], [1.3, 6.3, -0.4], 0.5),
    spike(hair, [-0.9, 5.2, -0.7], [-1.8, 5.6, -1.4], 0.5),
    spike(hair, [0.9, 5.2, -0.7], [1.8, 5.6, -1.4], 0.5),
    spike(hair, [0, 5.4, -1], [0, 5.9, -2.1], 0.5),
    spike(hair, [-0.6, 4.4, -1.2], [-1.1, 4.2, -2.1], 0.5),
    spike(hair, [0.6, 4.4, -1.2], [1.1, 4.2, -2.1], 0.5),

    // the sword: grip, pommel, guard, blade
    {
      tube: [
        [...held(0, 0, -0.35), 0.07],
        [...held(0, 0, 0.45), 0.07],
      ],
      color: '#7a4a2c',
      bone: 'Prop1',
    },
    { ball: [0.13, 0.13, 0.13], at: held(0, 0, -0.45), color: gold, bone: 'Prop1' },
    {
      tube: [
        [...held(0, -0.42, 0.5), 0.11],
        [...held(0, 0, 0.42), 0.13],
        [...held(0, 0.42, 0.5), 0.11],
      ],
      color: gold,
      bone: 'Prop1',
    },
    {
      tube: [
        [...held(0, 0, 0.5), 0.27],
        [...held(0, 0, 1.4), 0.26],
        [...held(0, 0, 2.5), 0.31],
        [...held(0, 0, 3.2), 0.02],
      ],
      flat: 0.25,
      face: [1, 0, 0],
      color: steel,
      glow: 0.25,
      bone: 'Prop1',
    },
  ],
};
