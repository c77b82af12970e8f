/*
 * Describes an archer: face and body from the shared builders, then hair, headband, quiver and a
 * bow from weapons. The 'shoot' style picks the motions, and the bow's pieces hang from Prop2,
 * apart from the quiver on Spine1. The tails name the right-hand bones with both set, so the left
 * bones in the tables need to mirror them.
 */
import { type Figure, face, figure, figureBones, skirt, spike, strand } from './base';
import { bow } from './weapons';

/**
 * Shared by the ball, the strands, the tuft and the tails.
 */
const hair = '#e2483f';
/**
 * The skirt takes it too, so it reads as the lower edge of the jacket.
 */
const jacket = '#ff9a3c';
/**
 * The two ends of the headband start at one point and part: their tips lie at x 0.4 + 0.32 = 0.72
 * and 0.4 - 0.1 = 0.3.
 */
const green = '#3d9a5c';
/**
 * Passed to bow() for the tips, which would otherwise be the colour of the wood. The arrows shift
 * both ends by the same 0.14, so they stay parallel.
 */
const gold = '#ffd24d';
/**
 * The quiver's mouth is at y 2.8 and the arrows start at 2.95, just above it.
 */
const leather = '#7a4a36';

/** Two red tails, a green band, and a quiver that smokes a little. */
export const tamsin: Figure = {
  size: 0.94,
  style: 'shoot',
  bones: {
    ...figureBones,
    tailR1: ['head', -1.4, 4.9, -0.5],
    tailR2: ['tailR1', -2.1, 3.9, -0.9],
    tailL1: ['head', 1.4, 4.9, -0.5],
    tailL2: ['tailL1', 2.1, 3.9, -0.9],
    band1: ['head', 0.2, 4.9, -1.5],
    band2: ['band1', 0.4, 4.2, -2.3],
  },
  loose: { tailR1: 0.4, tailR2: 0.2, tailL1: 0.4, tailL2: 0.2, band1: 0.2, band2: 0.12 },
  parts: [
    ...face({ skin: '#ffd2b0', iris: '#46b06a', brows: '#b8352c', mood: 'laughing' }),
    ...figure({
      skin: '#ffd2b0',
      top: jacket,
      sleeves: '#fff0d8',
      gloves: leather,
      legs: '#5a6a8c',
      boots: leather,
      belt: leather,
      girth: 0.94,
    }),
    skirt(jacket, 1.02, 0.9, 0.7),
    { ring: [0.48, 0.17], at: [0, 2.74, 0], color: green, bone: 'Spine1' },
    spike(green, [0.1, 2.7, 0.5], [0.34, 1.95, 0.74], 0.2, { flat: 0.4, bone: 'Spine1' }),

    { ball: [1.5, 1.28, 1.42], at: [0, 4.42, -0.22], color: hair, bone: 'head' },
    strand(hair, [-16, 74], [-50, 16], 0.46, 0.16),
    strand(hair, [-10, 74], [-14, 24], 0.42, 0.16),
    strand(hair, [10, 74], [26, 20], 0.42, 0.18),
    strand(hair, [30, 70], [60, 12], 0.42, 0.2),
    spike(hair, [0, 5.6, 0], [0.35, 6.35, 0.5], 0.26),
    { ring: [1.5, 0.15], at: [0, 4.86, -0.1], turn: [-12, 0, 0], color: green, bone: 'head' },
    { ball: [0.24, 0.24, 0.12], at: [0, 5.2, 1.5], square: 1.4, color: gold, glow: 0.5, bone: 'head' },
    ...[0.32, -0.1].map(x =>
      spike(green, [0.15, 4.7, -1.55], [0.4 + x, 3.8, -2.5], 0.24, { flat: 0.25, bone: 'band1' }),
    ),
    { ball: [0.26, 0.26, 0.26], at: [-1.5, 4.95, -0.5], color: gold, bone: 'head', both: true },
    {
      tube: [
        [-1.55, 4.95, -0.5, 0.26],
        [-2.15, 5.0, -0.75, 0.52],
        [-2.45, 4.1, -0.95, 0.5],
        [-2.75, 3.3, -0.9, 0.04],
      ],
      color: hair,
      bone: ['tailR1', 'tailR1', 'tailR2'],
      both: true,
    },

    // the quiver: its arrows glow
    {
      tube: [
        [0.35, 1.7, -0.75, 0.26],
        [-0.3, 2.8, -0.85, 0.3],
      ],
      color: leather,
      bone: 'Spine1',
    },
    ...[0, 0.14, -0.14].map(x =>
      spike(gold, [-0.34 + x, 2.95, -0.86], [-0.55 + x, 3.5, -0.95], 0.12, { glow: 0.8, bone: 'Spine1' }),
    ),
    ...bow('#b8402c', gold),
  ],
};
