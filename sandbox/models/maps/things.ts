/*
 * Builds the shapes that stand on maps, as lists of parts around a common origin with the ground
 * at height 0. Small helpers make single balls, tubes and lathes, and the exported makers combine
 * them in the colours and sizes that a land passes in. Each list later becomes one mesh for a kind
 * of thing, on a skeleton that has no bone but Root, so every part must hang on that one. Nothing
 * here is random: things of a kind differ by the turn and size that the layout gives them.
 */
import { spike } from '../figures/base';
import type { Ball, Lathe, Part, Point, Tube } from '../shapes';

// What stands on maps, in the colours that a land gives it. A tree is about 10 high, a fighter 5.

const bone = 'Root';
/**
 * A land can give a tree another bark, but pines, banners and barrels keep this one.
 */
const BARK = '#9a6a48';

/**
 * The extras are spread last, so they win over the values set before them.
 */
const ball = (color: string, at: Point, size: Point, more: Partial<Ball> = {}): Part => ({
  ball: size,
  at,
  color,
  bone,
  ...more,
});
/**
 * A little flatter than wide: a size of 3.1 is 2.67 in height.
 */
const crown = (color: string, at: Point, size: number) => ball(color, at, [size, size * 0.86, size]);
const rope = (color: string, tube: Tube['tube'], more: Partial<Tube> = {}): Part => ({
  tube,
  color,
  bone,
  ...more,
});
/**
 * Begins 0.3 under the ground, so no gap shows at the foot. Without a top it is equally thick all
 * the way up, as in the cactus.
 */
const post = (color: string, height: number, foot: number, top = foot) =>
  rope(color, [
    [0, -0.3, 0, foot],
    [0, height, 0, top],
  ]);
/**
 * The profile is a list of distances from the axis and heights. It stands at the origin, so those
 * heights are the heights on the finished thing.
 */
const turned = (color: string, lathe: Lathe['lathe']): Part => ({ lathe, at: [0, 0, 0], color, bone });
/** So many places on a circle. */
const around = (count: number) =>
  Array.from({ length: count }, (_, i) => (2 * Math.PI * i) / count).map(at => [Math.sin(at), Math.cos(at)]);

// Plants

export const tree = (leaves: string, lighter: string, bark = BARK): Part[] => [
  rope(bark, [
    [0, -0.3, 0, 0.9],
    [0.1, 2, 0, 0.55],
    [0, 5, 0, 0.5],
  ]),
  crown(leaves, [0, 6.6, 0], 3.1),
  crown(leaves, [-2.0, 5.6, 0.8], 2.0),
  crown(leaves, [2.0, 5.8, 0.5], 2.1),
  crown(lighter, [0.4, 8.6, 0.4], 2.0),
  crown(lighter, [-0.6, 6.2, 2.1], 1.7),
];

/**
 * Only the lowest tier, number 0, takes the needles' colour; the two above take the top's. Each
 * tier is 3.1 high and begins before the one below ends: 2 to 5.1, 4.2 to 7.3, 6.2 to 9.3.
 */
export const pine = (needles: string, top = needles): Part[] => [
  post(BARK, 3, 0.6, 0.4),
  ...[
    [2, 3],
    [4.2, 2.4],
    [6.2, 1.7],
  ].map(([y, radius], tier) =>
    turned(tier ? top : needles, [
      [radius * 0.5, y],
      [radius, y + 0.1],
      [radius * 0.6, y + 1.5],
      [0, y + 3.1],
    ]),
  ),
];

/**
 * The leaves start at the upper end of the trunk, so 0.4 and 8 must change in both places.
 */
export const palm = (leaves: string): Part[] => [
  rope('#b88a58', [
    [0, -0.3, 0, 0.7],
    [0.7, 4, 0, 0.45],
    [0.4, 8, 0, 0.4],
  ]),
  ...around(6).map(([x, z]) =>
    rope(
      leaves,
      [
        [0.4, 8, 0, 0.3],
        [0.4 + x * 2.2, 8.9, z * 2.2, 1],
        [0.4 + x * 4.2, 7.4, z * 4.2, 0.1],
      ],
      { flat: 0.25, face: [0, 1, 0] },
    ),
  ),
];

/**
 * The side shifts the arms in height too: at size 1 one leaves the trunk at 1.9 and the other at
 * 2.9.
 */
export const cactus = (color: string, size = 1): Part[] => [
  post(color, 5.5 * size, 0.9 * size),
  ...[-1, 1].map(side =>
    rope(color, [
      [0, (2.4 + side * 0.5) * size, 0, 0.55 * size],
      [side * 1.7 * size, (2.7 + side * 0.5) * size, 0, 0.55 * size],
      [side * 1.9 * size, (4.2 + side * 0.5) * size, 0, 0.5 * size],
    ]),
  ),
];

/**
 * The size is a scale and not the height: 3.6 gives a stem 4.32 high.
 */
export const toadstool = (cap: string, size: number): Part[] => [
  post('#f3e6cb', 1.2 * size, 0.36 * size, 0.28 * size),
  ball(cap, [0, 1.35 * size, 0], [size, 0.5 * size, size], { glow: 0.2 }),
  ...around(3).map(([x, z]) =>
    ball('#fff4d8', [x * 0.5 * size, 1.72 * size, z * 0.5 * size], [0.2 * size, 0.1 * size, 0.2 * size]),
  ),
];

export const bush = (leaves: string, lighter: string, berries: string): Part[] => [
  crown(leaves, [0, 0.8, 0], 1.3),
  crown(lighter, [1.1, 0.6, 0.3], 0.95),
  crown(leaves, [-1.0, 0.5, 0.4], 0.9),
  ball(berries, [0.4, 1.7, 0.7], [0.16, 0.16, 0.16], { glow: 0.4 }),
  ball(berries, [-0.6, 1.3, 1.0], [0.16, 0.16, 0.16], { glow: 0.4 }),
  ball(berries, [1.3, 1.2, 1.0], [0.16, 0.16, 0.16], { glow: 0.4 }),
];

/**
 * The outer blades lean away from the middle, as their tips lie twice as far out as their roots.
 * The middle one is taller, 1.4 against 0.9.
 */
export const grass = (color: string): Part[] =>
  [-0.45, 0, 0.4].map((x, i) =>
    spike(color, [x, -0.1, 0], [x * 2, 0.9 + (i % 2) * 0.5, 0.2], 0.2, { flat: 0.4, bone }),
  );

/**
 * One flower for each colour, spread evenly on a circle. The yellow heart sits higher than the
 * petals, or they would cover it.
 */
export const flowers = (...colors: readonly string[]): Part[] =>
  around(colors.length).flatMap(([x, z], i) => [
    ball(colors[i], [x * 0.7, 0.45, z * 0.7], [0.34, 0.12, 0.34], { glow: 0.3 }),
    ball('#ffb73c', [x * 0.7, 0.54, z * 0.7], [0.13, 0.1, 0.13], { glow: 0.3 }),
  ]);

// Rock, and what lies about

export const stone = (color: string, size = 1): Part[] => [
  ball(color, [0, 0.6 * size, 0], [1.5 * size, 1.1 * size, 1.25 * size], { square: 2.8, turn: [0, 20, 8] }),
  ball(color, [1.5 * size, 0.3 * size, 0.5 * size], [0.8 * size, 0.6 * size, 0.7 * size], {
    square: 2.8,
    turn: [0, -30, -6],
  }),
];

/** Crystals when they glow, crags when they don't. */
export const spires = (color: string, height: number, glow = 0): Part[] =>
  [
    [0, 0, 1],
    [0.2, 0.1, 0.6],
    [-0.18, 0.12, 0.45],
  ].map(([x, z, part]) =>
    spike(
      color,
      [x * height, 0, z * height],
      [x * height * 1.7, height * part, z * height],
      height * part * 0.2,
      {
        glow,
        bone,
      },
    ),
  );

export const cloud = (color: string, size: number): Part[] =>
  [
    [0, 0, 1],
    [1.1, 0.3, 0.7],
    [-1, 0.2, 0.6],
  ].map(([x, z, part]) =>
    ball(color, [x * size, 0.2 * size, z * size], [part * size, part * size * 0.7, part * size], {
      glow: 0.6,
    }),
  );

/** The crest of a wave. */
export const foam = (): Part[] => [
  rope(
    '#eafaff',
    [
      [-1.2, 0, 0.3, 0.05],
      [0, 0.1, 0, 0.2],
      [1.2, 0, 0.3, 0.05],
    ],
    { glow: 0.8 },
  ),
];

export const spark = (color: string): Part[] => [ball(color, [0, 1.2, 0], [0.2, 0.2, 0.2], { glow: 1 })];

// What somebody has built

export const pillar = (color: string, trim: string, vine?: string): Part[] => [
  ball(trim, [0, 0.3, 0], [1.3, 0.5, 1.3], { square: 5 }),
  post(color, 5.2, 0.85, 0.8),
  ball(trim, [0.05, 5.9, 0], [1.1, 0.3, 1.1], { square: 5, turn: [0, 0, 5] }),
  ...(vine
    ? [
        rope(vine, [
          [0.7, 0.5, 0.6, 0.12],
          [0.2, 2.4, 0.85, 0.12],
          [-0.7, 4.4, 0.5, 0.1],
        ]),
      ]
    : []),
];

/** A flame on a stand. */
export const brazier = (stand: string, flame: string): Part[] => [
  ball(stand, [0, 0.3, 0], [1.2, 0.5, 1.2], { square: 5 }),
  post(stand, 3.4, 0.7, 0.5),
  ball(stand, [0, 3.9, 0], [1.25, 0.5, 1.25]),
  spike(flame, [0, 4.5, 0], [0.2, 6.6, 0], 0.85, { glow: 1, bone }),
];

/**
 * The cloth is moved sideways by the same 1.5 that is its size along x, so change both together to
 * keep it at the pole.
 */
export const banner = (cloth: string): Part[] => [
  post(BARK, 9, 0.25, 0.2),
  ball('#ffd75e', [0, 9.4, 0], [0.45, 0.45, 0.45], { glow: 0.4 }),
  ball(cloth, [1.5, 7.4, 0], [1.5, 1.2, 0.14], { square: 6, glow: 0.3 }),
];

/**
 * The roof flares out to 3.5 just above its lower edge, then narrows to 0 at a height of 7, which
 * closes the tip.
 */
export const tent = (cloth: string, roof: string): Part[] => [
  ball(cloth, [0, 1.4, 0], [2.7, 2, 2.7], { square: 3 }),
  turned(roof, [
    [2, 2.9],
    [3.5, 3],
    [1.6, 4.7],
    [0, 7],
  ]),
];

/**
 * No helper makes rings, so the hoop names its own place and bone.
 */
export const barrel = (): Part[] => [
  ball(BARK, [0, 1, 0], [1, 1.3, 1], { square: 3 }),
  { ring: [0.98, 0.1], at: [0, 1.4, 0], color: '#5d5570', bone },
];

/**
 * The long side has to lie along x: the court sets these 4 apart in a row and turns them by 90 for
 * the sides that run along z. The two upper blocks differ in height, which keeps the top of a long
 * row uneven.
 */
export const wall = (foot: string, left: string, right: string, moss: string): Part[] => [
  ball(foot, [0, 0.7, 0], [2.2, 0.9, 1.3], { square: 7 }),
  ball(left, [-1, 2.1, 0], [1.1, 0.7, 1.1], { square: 6 }),
  ball(right, [1.1, 1.95, 0], [0.95, 0.55, 1.05], { square: 6 }),
  ball(moss, [-0.8, 2.75, 0.2], [0.8, 0.25, 0.8]),
];
