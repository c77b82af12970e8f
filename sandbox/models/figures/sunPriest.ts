/*
 * Describes a caster with two swinging tails of hair, a halo behind the head and a sceptre in
 * Prop1. The tails are drawn once, with right-hand bone names and both set, while bones and loose
 * list the left and right ones with mirrored x. The halo has a bone but no entry in loose, so it
 * doesn't swing by itself as the tails do. Its ring and rays share that bone and stay together.
 */
import { type Figure, face, figure, figureBones, held, skirt, spike, strand } from './base';

/**
 * A ball covers the skull, and the strands and tails lie on it in the same colour, so the seams
 * don't show.
 */
const hair = '#ffd96b';
/**
 * The cuffs hang from the hands, yet match the dress.
 */
const white = '#fff8ec';
/**
 * The sceptre's shaft ends at 1.6, inside the ball at its tip, which begins at 1.95 - 0.42 = 1.53.
 */
const gold = '#f7b733';

/** Carries a small sun about, and two tails of hair as long as her arms. */
export const sunPriest: Figure = {
  style: 'cast',
  bones: {
    ...figureBones,
    tailR1: ['head', -1.5, 4.9, -0.4],
    tailR2: ['tailR1', -2.2, 3.6, -0.5],
    tailL1: ['head', 1.5, 4.9, -0.4],
    tailL2: ['tailL1', 2.2, 3.6, -0.5],
    halo: ['head', 0, 4.6, -1.6],
  },
  loose: { tailR1: 0.3, tailR2: 0.16, tailL1: 0.3, tailL2: 0.16 },
  parts: [
    ...face({ skin: '#ffdcc0', iris: '#f0a020', brows: '#d99a2b', lashes: true }),
    ...figure({ skin: '#ffdcc0', top: white, gloves: '#ffdcc0', legs: '#ffdcc0', boots: gold, belt: gold }),
    skirt(white, 0.5, 1.3),
    { ring: [1.26, 0.11], at: [0, 0.56, 0], color: gold, bone: 'hips' },
    {
      tube: [
        [-1.02, 2.12, 0, 0.3],
        [-1.36, 1.72, 0.12, 0.44],
      ],
      color: white,
      bone: 'handR',
      both: true,
    },
    { ring: [0.52, 0.15], at: [0, 2.72, 0], color: gold, bone: 'Spine1' },
    { ball: [0.22, 0.22, 0.12], at: [0, 2.42, 0.6], color: '#ff8a3c', glow: 0.6, bone: 'Spine1' },

    { ball: [1.5, 1.3, 1.4], at: [0, 4.42, -0.22], color: hair, bone: 'head' },
    strand(hair, [0, 76], [-36, 18], 0.46, 0.1),
    strand(hair, [0, 76], [36, 18], 0.46, 0.1),
    strand(hair, [0, 78], [0, 30], 0.4, 0.08),
    strand(hair, [-66, 50], [-64, -20], 0.34, 0.2),
    strand(hair, [66, 50], [64, -20], 0.34, 0.2),
    { ball: [0.34, 0.34, 0.34], at: [-1.52, 5.0, -0.35], color: gold, bone: 'head', both: true },
    {
      tube: [
        [-1.6, 4.95, -0.4, 0.3],
        [-2.25, 4.5, -0.5, 0.5],
        [-2.45, 3.4, -0.55, 0.48],
        [-2.2, 2.3, -0.5, 0.05],
      ],
      color: hair,
      bone: ['tailR1', 'tailR1', 'tailR2'],
      both: true,
    },

    // the halo: a ring with rays
    { ring: [1.35, 0.09], at: [0, 4.9, -1.5], turn: [90, 0, 0], color: '#ffe27a', glow: 0.7, bone: 'halo' },
    ...Array.from({ length: 8 }, (_, i) => {
      // Steps of 45 degrees, with sine for x and cosine for y, so ray 0 points straight up and ray
      // 2 points along x.
      const [x, y] = [Math.sin((i * Math.PI) / 4), Math.cos((i * Math.PI) / 4)];
      // Ray 0 runs from y 6.4 to 7.0. The ring ends at 1.35 + 0.09 = 1.44, so rays that begin at
      // 1.5 leave a narrow gap.
      return spike('#ffe27a', [x * 1.5, 4.9 + y * 1.5, -1.5], [x * 2.1, 4.9 + y * 2.1, -1.5], 0.16, {
        glow: 0.7,
        bone: 'halo',
      });
    }),

    // the sceptre
    {
      tube: [
        [...held(0, 0, -0.9), 0.08],
        [...held(0, 0, 1.6), 0.08],
      ],
      color: gold,
      bone: 'Prop1',
    },
    { ball: [0.42, 0.42, 0.42], at: held(0, 0, 1.95), color: '#ffb13d', glow: 0.7, bone: 'Prop1' },
    { ring: [0.6, 0.07], at: held(0, 0, 1.95), turn: [0, 0, 90], color: '#ffe9a0', glow: 0.6, bone: 'Prop1' },
  ],
};
