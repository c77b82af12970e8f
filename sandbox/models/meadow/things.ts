/*
 * Builds the shapes of what stands on a battlefield out of simple parts, and gives each kind a
 * shadow reach. The meadow turns the parts of each kind into a mesh once, then places copies of
 * it, turned and scaled. The shadow number does more than darken the ground: planting keeps a
 * distance by it, and a kind with 0 blocks no cell and may grow inside the ruins' court. Kinds are
 * plain strings to the compiler, so one renamed here must be renamed by hand where things are
 * planted and walls are put up.
 */
import { spike } from '../figures/base';
import type { Part } from '../shapes';

/**
 * Spread into the parts, because the meadow's skeleton has no bone but this one.
 */
const ground = { bone: 'Root' };
const bark = '#9a6a48';

/**
 * A clump of leaves, a little flatter than wide: size 3.1 gives 3.1 across and about 2.67 in
 * height.
 */
const crown = (color: string, x: number, y: number, z: number, size: number): Part => ({
  ball: [size, size * 0.86, size],
  at: [x, y, z],
  color,
  ...ground,
});

/**
 * Oak and cherry differ only in their two colours. The trunk starts at -0.3, and things are scaled
 * around height 0, so its foot stays below the ground at any size: -0.27 for a tree of size 0.9.
 */
const tree = (leaves: string, lighter: string): Part[] => [
  {
    tube: [
      [0, -0.3, 0, 0.9],
      [0.1, 2, 0, 0.55],
      [0, 5, 0, 0.5],
    ],
    color: bark,
    ...ground,
  },
  crown(leaves, 0, 6.6, 0, 3.1),
  crown(leaves, -2.0, 5.6, 0.8, 2.0),
  crown(leaves, 2.0, 5.8, 0.5, 2.1),
  crown(lighter, 0.4, 8.6, 0.4, 2.0),
  crown(lighter, -0.6, 6.2, 2.1, 1.7),
];

/**
 * The bigger ball stays over the origin, because only the one cell under that point is blocked and
 * the shadow is painted around it. Opposite turns keep the two from looking like copies.
 */
const stone = (color: string): Part[] => [
  { ball: [1.5, 1.1, 1.25], at: [0, 0.6, 0], square: 2.8, turn: [0, 20, 8], color, ...ground },
  { ball: [0.8, 0.6, 0.7], at: [1.5, 0.3, 0.5], square: 2.8, turn: [0, -30, -6], color, ...ground },
];

/** What stands on the meadow, and how far its shadow reaches. */
export const things: Readonly<Record<string, { parts: readonly Part[]; shadow: number }>> = {
  oak: { parts: tree('#6cb84f', '#95d662'), shadow: 3.6 },
  cherry: { parts: tree('#f79ab8', '#ffc2d4'), shadow: 3.6 },
  pine: {
    parts: [
      {
        tube: [
          [0, -0.3, 0, 0.6],
          [0, 3, 0, 0.4],
        ],
        color: bark,
        ...ground,
      },
      ...(
        [
          [2, 3],
          [4.2, 2.4],
          [6.2, 1.7],
        ] as const
      ).map(
        ([y, radius]): Part => ({
          lathe: [
            [radius * 0.5, y],
            [radius, y + 0.1],
            [radius * 0.6, y + 1.5],
            [0, y + 3.1],
          ],
          at: [0, 0, 0],
          color: '#4c9c64',
          ...ground,
        }),
      ),
    ],
    shadow: 2.8,
  },
  bush: {
    parts: [
      crown('#7cc456', 0, 0.8, 0, 1.3),
      crown('#8fd162', 1.1, 0.6, 0.3, 0.95),
      crown('#7cc456', -1.0, 0.5, 0.4, 0.9),
      ...(
        [
          [0.4, 1.7, 0.7],
          [-0.6, 1.3, 1.0],
          [1.3, 1.2, 1.0],
        ] as const
      ).map((at): Part => ({ ball: [0.16, 0.16, 0.16], at, color: '#ff7a6a', glow: 0.4, ...ground })),
    ],
    shadow: 1.7,
  },
  stone: { parts: stone('#b9b3c6'), shadow: 1.9 },
  pillar: {
    parts: [
      { ball: [1.3, 0.5, 1.3], at: [0, 0.3, 0], square: 5, color: '#d9cfc0', ...ground },
      {
        tube: [
          [0, 0.4, 0, 0.85],
          [0, 3, 0, 0.78],
          [0.05, 5.2, 0, 0.8],
        ],
        color: '#e8dfd0',
        ...ground,
      },
      { ball: [1.1, 0.3, 1.1], at: [0.05, 5.9, 0], square: 5, turn: [0, 0, 5], color: '#d9cfc0', ...ground },
      {
        tube: [
          [0.7, 0.5, 0.6, 0.12],
          [0.2, 2.4, 0.85, 0.12],
          [-0.7, 4.4, 0.5, 0.1],
        ],
        color: '#7cc456',
        ...ground,
      },
    ],
    shadow: 1.8,
  },
  wall: {
    parts: [
      { ball: [2.2, 0.9, 1.3], at: [0, 0.7, 0], square: 7, color: '#b9b0c4', ...ground },
      { ball: [1.1, 0.7, 1.1], at: [-1, 2.1, 0], square: 6, color: '#d9cfc0', ...ground },
      { ball: [0.95, 0.55, 1.05], at: [1.1, 1.95, 0], square: 6, color: '#cbc2c6', ...ground },
      { ball: [0.8, 0.25, 0.8], at: [-0.8, 2.75, 0.2], color: '#7cc456', ...ground },
    ],
    shadow: 2.8,
  },
  grass: {
    parts: [-0.45, 0, 0.4].map((x, i) =>
      spike('#8fd45c', [x, -0.1, 0], [x * 2, 0.9 + (i % 2) * 0.5, 0.2], 0.2, { flat: 0.4, ...ground }),
    ),
    shadow: 0,
  },
  flowers: {
    parts: (
      [
        [0, 0, '#fff4d8'],
        [0.9, 0.5, '#ffb0c8'],
        [-0.7, 0.6, '#ffe06a'],
      ] as const
    ).flatMap(([x, z, color]): Part[] => [
      { ball: [0.34, 0.12, 0.34], at: [x, 0.45, z], color, glow: 0.3, ...ground },
      { ball: [0.13, 0.1, 0.13], at: [x, 0.54, z], color: '#ffb73c', glow: 0.3, ...ground },
    ]),
    shadow: 0,
  },
};
