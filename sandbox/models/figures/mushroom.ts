/*
 * Puts a broad dotted cap on the shared face and body. The cap is a turned profile on the head
 * bone, and the dots are worked out from polar positions around its middle, so a change of the
 * profile means new distances and heights for them.
 */
import { type Figure, face, figure, figureBones, type Look } from './base';

/**
 * Its axis lies at z -0.1, hence the -0.1 in each dot's depth. The first dot, at yaw 0, lands at
 * (0, 5.43, 1.85).
 */
const cap = '#f0574e';
const look: Look = { skin: '#fff0dc', iris: '#8a5a3a', brows: '#d9b48a', mood: 'calm' };
/** Where dots sit on the cap: yaw, distance from its middle, height, size. */
const dots = [
  [0, 1.95, 5.55, 0.42],
  [58, 2.05, 5.4, 0.34],
  [-64, 2.0, 5.5, 0.4],
  [122, 1.98, 5.5, 0.42],
  [-126, 2.05, 5.35, 0.34],
  [178, 1.95, 5.6, 0.4],
  [28, 1.05, 6.2, 0.34],
  [-40, 0.95, 6.25, 0.26],
  [-150, 1.05, 6.2, 0.36],
  [110, 0.9, 6.3, 0.26],
] as const;

/** Comes after rain, in crowds, and takes offence easily. */
export const mushroom: Figure = {
  style: 'swing',
  bones: figureBones,
  parts: [
    ...face(look),
    ...figure({ skin: look.skin, top: '#fff0dc', legs: '#fff0dc', boots: '#c98d5e', girth: 1.15 }),
    {
      lathe: [
        [1.3, 4.72],
        [2.1, 4.68],
        [2.25, 4.95],
        [1.9, 5.7],
        [1.0, 6.3],
        [0, 6.45],
      ],
      at: [0, 0, -0.1],
      color: cap,
      bone: 'head',
    },
    { ball: [1.5, 0.3, 1.5], at: [0, 4.85, -0.1], color: '#ffe3c2', bone: 'head' },
    ...dots.map(([yaw, out, y, size]) => ({
      ball: [size, size * 0.9, size] as const,
      at: [
        Math.sin((yaw * Math.PI) / 180) * out,
        y - 0.12,
        Math.cos((yaw * Math.PI) / 180) * out - 0.1,
      ] as const,
      color: '#fff6e8',
      glow: 0.3,
      bone: 'head',
    })),
  ],
};
