import type { Part } from '../shapes';

/** A bow in the left hand, its string towards the archer. */
export const bow = (wood: string, tips = wood): Part[] => [
  {
    tube: [
      [1.42, 2.25, -1.55, 0.05],
      [1.42, 1.72, -0.95, 0.11],
      [1.42, 1.55, 0.16, 0.13],
      [1.42, 1.72, 1.27, 0.11],
      [1.42, 2.25, 1.87, 0.05],
    ],
    color: wood,
    bone: 'Prop2',
  },
  ...[-1.5, 1.82].map(
    (z): Part => ({ ball: [0.11, 0.11, 0.14], at: [1.42, 2.2, z], color: tips, bone: 'Prop2' }),
  ),
  {
    tube: [
      [1.42, 2.22, -1.52, 0.02],
      [1.42, 2.22, 1.84, 0.02],
    ],
    color: '#ffffff',
    glow: 0.8,
    bone: 'Prop2',
  },
];
