/*
 * Builds the golem from its own blocks and takes only the skeleton from the shared helpers. Its
 * parts therefore rely on the bone names in figureBones, such as armR and handR. The eyes entry is
 * spread in last, so it wins over one of the same name.
 */
import { type Figure, figureBones, spike } from './base';

/**
 * Limb blocks are written for the right side only, and both supplies the left.
 */
const stone = '#a9a4b8';
/**
 * Paints the brow and the joints between the paler blocks, so that the blocks read as separate
 * stones.
 */
const dark = '#85809a';
const moss = '#7fbf58';
/**
 * The lit eyes ride on the eyes bone while their dark sockets stay on the head, so a blink can
 * close the light and leave the socket.
 */
const crystal = '#6fe3ff';
/**
 * Both the head itself and the surface for the eye patches. The socket measures 10 by 10 and the
 * light above it 6.5 by 7, which leaves a dark rim.
 */
const block = { ball: [1.3, 1.05, 1.1], at: [0, 4.0, 0.25], square: 4 } as const;

/** Slept under a hill until somebody built on it. Shy, in spite of its size. */
export const golem: Figure = {
  size: 1.12,
  style: 'smash',
  bones: { ...figureBones, eyes: ['head', 0, 4.05, 1.35] },
  parts: [
    { ...block, color: stone, bone: 'head' },
    { patch: [-26, 2, 10, 10], on: block, color: '#3c3850', bone: 'head', both: true },
    { patch: [-26, 2, 6.5, 7], layer: 2, on: block, color: crystal, glow: 1, bone: 'eyes', both: true },
    { ball: [1.36, 0.28, 0.4], at: [0, 4.62, 0.95], square: 4, color: dark, bone: 'head' },
    { ball: [1.28, 0.32, 1.1], at: [0, 5.0, 0.2], color: moss, bone: 'head' },
    spike(moss, [0.3, 5.2, 0.3], [0.5, 5.9, 0.3], 0.16),
    { ball: [0.16, 0.16, 0.16], at: [0.5, 5.95, 0.3], color: '#ff9ec4', glow: 0.5, bone: 'head' },

    {
      ball: [1.65, 1.25, 1.15],
      at: [0, 2.45, 0],
      square: 3.4,
      color: stone,
      bone: ['Spine1', 'Spine1', 'hips'],
    },
    { ball: [0.42, 0.5, 0.2], at: [0, 2.5, 1.1], square: 1.2, color: crystal, glow: 0.8, bone: 'Spine1' },
    { ball: [1.5, 0.35, 1.0], at: [-0.1, 3.45, -0.2], color: moss, bone: 'Spine1' },
    ...(
      [
        [-0.7, 3.5, -0.8, -1.2, 4.9, -1.5, 0.34],
        [0.6, 3.5, -0.8, 0.9, 5.2, -1.6, 0.4],
        [0, 3.3, -1.0, 0, 4.4, -2.1, 0.32],
      ] as const
    ).map(([x, y, z, tipX, tipY, tipZ, size]) =>
      spike(crystal, [x, y, z], [tipX, tipY, tipZ], size, { glow: 0.5, bone: 'Spine1' }),
    ),

    { ball: [0.75, 0.68, 0.72], at: [-1.75, 2.85, 0], square: 3.4, color: stone, bone: 'armR', both: true },
    { ball: [0.42, 0.55, 0.42], at: [-2.0, 1.95, 0.1], square: 3, color: dark, bone: 'handR', both: true },
    {
      ball: [0.78, 0.72, 0.78],
      at: [-2.1, 1.05, 0.25],
      square: 3.6,
      color: stone,
      bone: 'handR',
      both: true,
    },
    { ball: [0.55, 0.55, 0.55], at: [-0.7, 1.0, 0], square: 3, color: dark, bone: 'legR', both: true },
    { ball: [0.66, 0.42, 0.8], at: [-0.75, 0.4, 0.14], square: 3.6, color: stone, bone: 'footR', both: true },
  ],
};
