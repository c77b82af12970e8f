/*
 * Builds a caster with long hair, a watering can and a small cloud at her shoulder. The can is
 * placed through held on Prop1, as a staff would be. The cloud is no separate figure: its parts
 * ride on cloud2, which hangs from cloud1 and so from Spine1, and it follows her body. Only cloud1
 * is loose; cloud2 takes its movement from there.
 */
import { type Figure, face, figure, figureBones, held, skirt, spike, strand } from './base';

/**
 * The flower sits at the side of the hair. Its petals start at one point, and the cosine that
 * spreads them sideways also sets their depth: angle 0 ends at x 1.76, z 0.56, so the outer petals
 * lean back along the head.
 */
const hair = '#4a86e8';
const dress = '#8fdcf2';
/**
 * Also the cloud's colour. Its eyes stand 0.17 to either side of the main ball's centre at 2.35,
 * and their depth of -0.71 is right at its front, -1.2 + 0.5. Move the ball and the eyes must
 * follow.
 */
const white = '#f8fcff';
/**
 * The spout begins 0.45 from the can's middle line, inside the wall of 0.6, so the two join
 * without a gap.
 */
const can = '#ffb85c';
const brass = '#e08a3c';

/** Where petals stand around the flower in her hair. */
const petals = [0, 72, 144, 216, 288].map(angle => (angle * Math.PI) / 180);

/** Waters clouds. The smallest one follows her about. */
export const mirabel: Figure = {
  size: 0.98,
  style: 'cast',
  bones: {
    ...figureBones,
    hair1: ['head', 0, 3.6, -1.3],
    hair2: ['hair1', 0, 2.2, -1.5],
    cloud1: ['Spine1', 1.0, 3.0, -1.0],
    cloud2: ['cloud1', 2.3, 4.1, -1.2],
  },
  loose: { hair1: 0.3, hair2: 0.16, cloud1: 0.08 },
  parts: [
    ...face({ skin: '#b9785a', iris: '#3fc48a', brows: '#2f5cb0', blush: '#e0705c', lashes: true }),
    ...figure({ skin: '#b9785a', top: dress, legs: white, boots: '#5c8fd6', belt: white, buckle: '#ff8fb8' }),
    skirt(dress, 0.55, 1.3),
    { ring: [1.26, 0.13], at: [0, 0.62, 0], color: white, bone: 'hips' },
    { ball: [0.42, 0.34, 0.42], at: [-0.78, 2.5, 0], color: white, bone: 'armR', both: true },
    { ring: [0.46, 0.12], at: [0, 2.74, 0], color: white, bone: 'Spine1' },

    { ball: [1.5, 1.3, 1.42], at: [0, 4.4, -0.22], color: hair, bone: 'head' },
    strand(hair, [-34, 66], [46, 18], 0.5, 0.1),
    strand(hair, [-30, 70], [14, 28], 0.46, 0.1),
    strand(hair, [-40, 64], [-52, 10], 0.42, 0.14),
    strand(hair, [72, 44], [66, -50], 0.4, 0.24),
    strand(hair, [-72, 44], [-66, -50], 0.4, 0.24),
    {
      tube: [
        [0, 4.7, -1.0, 1.25],
        [0, 3.4, -1.3, 1.4],
        [0, 2.1, -1.5, 1.3],
        [0, 0.9, -1.5, 0.6],
      ],
      flat: 0.42,
      curl: 0.2,
      color: hair,
      bone: ['head', 'hair1', 'hair2'],
    },
    ...petals.map(angle =>
      spike(
        '#ff8fb8',
        [1.24, 5.2, 0.72],
        [1.24 + Math.cos(angle) * 0.52, 5.2 + Math.sin(angle) * 0.56, 0.86 - Math.cos(angle) * 0.3],
        0.2,
        { glow: 0.3 },
      ),
    ),
    { ball: [0.17, 0.17, 0.17], at: [1.3, 5.2, 0.86], color: '#ffe27a', glow: 0.6, bone: 'head' },

    // the watering can hangs upright from a hand that holds a staff
    {
      lathe: [
        [0, -0.1],
        [0.56, -0.08],
        [0.6, 0.3],
        [0.48, 0.86],
        [0.4, 0.9],
        [0, 0.8],
      ],
      at: held(0, -0.25, -1.15),
      turn: [90, 0, 0],
      color: can,
      glow: 0.4,
      bone: 'Prop1',
    },
    {
      tube: [
        [...held(0, 0.25, -0.5), 0.09],
        [...held(0, 0.12, 0), 0.09],
        [...held(0, -0.35, 0.02), 0.09],
        [...held(0, -0.6, -0.4), 0.09],
      ],
      color: brass,
      glow: 0.3,
      bone: 'Prop1',
    },
    {
      tube: [
        [...held(0, -0.7, -0.95), 0.17],
        [...held(0, -1.2, -0.55), 0.12],
        [...held(0, -1.45, 0), 0.13],
      ],
      color: can,
      glow: 0.4,
      bone: 'Prop1',
    },
    { ball: [0.3, 0.3, 0.12], at: held(0, -1.5, 0.1), turn: [30, 0, 0], color: brass, bone: 'Prop1' },

    // the cloud, which has a face of its own
    { ball: [0.72, 0.52, 0.5], at: [2.35, 4.3, -1.2], color: white, glow: 0.5, bone: 'cloud2' },
    { ball: [0.42, 0.42, 0.4], at: [1.8, 4.18, -1.2], color: white, glow: 0.4, bone: 'cloud2' },
    { ball: [0.46, 0.4, 0.4], at: [2.92, 4.16, -1.2], color: white, glow: 0.4, bone: 'cloud2' },
    { ball: [0.4, 0.36, 0.36], at: [2.5, 4.68, -1.25], color: white, glow: 0.6, bone: 'cloud2' },
    ...[2.18, 2.52].map(x => ({
      ball: [0.055, 0.09, 0.05] as const,
      at: [x, 4.32, -0.71] as const,
      color: '#3a4a78',
      bone: 'cloud2',
    })),
  ],
};
