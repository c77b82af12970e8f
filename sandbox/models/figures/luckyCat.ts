/*
 * Makes a small, round cat from the shared face and body, with ears, whiskers, bell, coin and tail
 * added. Each rise value gives a whisker on either side: 0.15 ends at 3.825 and -0.15 at 3.375,
 * from one root at 3.65.
 */
import { type Figure, face, figure, figureBones, spike } from './base';

/**
 * Used for skin, top and legs alike, so the body reads as fur and not as clothes.
 */
const white = '#fffaf0';
const ginger = '#f5a54a';
const red = '#e5533d';
const gold = '#ffcf4d';

/** Takes the guild's tributes: a bell at its neck, a coin in its paw. It never fights. */
export const luckyCat: Figure = {
  size: 0.7,
  style: 'swing',
  bones: figureBones,
  parts: [
    ...face({ skin: white, iris: '#58b368', brows: ginger, mood: 'laughing' }),
    spike(ginger, [-0.8, 5.0, 0], [-1.2, 6.1, 0.1], 0.55, { both: true }),
    spike('#ffb0a0', [-0.82, 5.15, 0.3], [-1.14, 5.85, 0.3], 0.32, { both: true }),
    ...[0.15, -0.15].map(rise =>
      spike('#7a6a60', [-0.9, 3.65, 1.05], [-1.9, 3.6 + rise * 1.5, 1.05], 0.035, { both: true }),
    ),
    ...figure({ skin: white, top: white, legs: white, boots: ginger, girth: 1.4 }),
    { ring: [0.68, 0.16], at: [0, 2.74, 0], color: red, bone: 'Spine1' },
    { ball: [0.26, 0.26, 0.26], at: [0, 2.45, 0.86], color: gold, glow: 0.4, bone: 'Spine1' },
    { ball: [0.55, 0.75, 0.1], at: [1.42, 1.7, 0.45], color: gold, glow: 0.4, bone: 'handL' },
    spike(ginger, [0, 1.3, -0.7], [0.9, 2.6, -1.5], 0.26, { bone: 'hips' }),
  ],
};
