/*
 * Builds two tables keyed by name: solid things as lists of parts, and effects put together with
 * the builders of the effects module. Small helpers turn sizes, places and colours into parts, and
 * larger ones combine those into a chest, an arch or a key. Every part hangs on the one bone Root,
 * so a thing has no joints of its own. The tables are worked out once, as the module loads, so
 * colours and helpers must stand above what calls them.
 */
import {
  always,
  appearance,
  blaze,
  burst,
  type EffectContent,
  once,
  rising,
  seal,
  sparks,
  wave,
} from './effects';
import type { Part, Point } from './shapes';

// What stands on a map that is explored, and what happens there.

const bone = 'Root';
const [STONE, DARK_STONE, WOOD, GOLD] = ['#d9cfc0', '#9a92ad', '#b9773f', '#ffd23c'];

/**
 * `ball` holds half sizes, so a block stands on the ground when the y of `at` equals its half
 * height.
 */
const block = (ball: Point, at: Point, color: string, glow = 0): Part => ({
  ball,
  at,
  square: 6,
  color,
  glow,
  bone,
});
const orb = (radius: number, at: Point, color: string, glow = 0.7): Part => ({
  ball: [radius, radius, radius],
  at,
  color,
  glow,
  bone,
});
/**
 * Lies flat without a turn, as the chain's hoops do; [90, 0, 0] stands it upright for a key's bow.
 */
const ring = (radius: number, at: Point, color: string, turn: Point = [0, 0, 0]): Part => ({
  ring: [radius, 0.2],
  at,
  turn,
  color,
  glow: 0.5,
  bone,
});
/**
 * The top is at 1.1 + 0.6 = 1.7, and what rests on it is placed by that height. Several things
 * share these same part objects, so changing one in place would change them all.
 */
const plinth = [block([1.5, 0.3, 1.5], [0, 0.3, 0], DARK_STONE), block([0.9, 0.6, 0.9], [0, 1.1, 0], STONE)];

/**
 * The lid's centre lies on the upper edge of the box, 1.6 * size, so its lower half is hidden
 * inside. The bands are 1.08 deep against 1 for the wood and therefore stand out from it.
 */
const chest = (size: number, wood: string, metal: string): Part[] => [
  block([1.5 * size, 0.8 * size, size], [0, 0.8 * size, 0], wood),
  { ball: [1.5 * size, 0.7 * size, size], at: [0, 1.6 * size, 0], square: 3, color: wood, bone },
  ...[-0.9, 0.9].map(x =>
    block([0.18 * size, 1.2 * size, 1.08 * size], [x * size, 1.15 * size, 0], metal, 0.3),
  ),
  block([0.3 * size, 0.35 * size, 0.15], [0, 1.4 * size, 1.05 * size], metal, 0.6),
];

/**
 * The pillars leave an opening from -2 to 2. A filling 2.1 to each side reaches 0.1 into them,
 * which leaves no gap.
 */
const arch = (filling: Part[]): Part[] => [
  ...[-2.7, 2.7].map(x => block([0.7, 2.9, 0.8], [x, 2.9, 0], STONE)),
  block([3.8, 0.6, 1], [0, 6.1, 0], DARK_STONE),
  ...filling,
];

const key = (color: string): Part[] => [
  ...plinth,
  ring(0.6, [0, 4.4, 0], color, [90, 0, 0]),
  block([0.16, 0.95, 0.16], [0, 2.9, 0], color, 0.5),
  block([0.4, 0.16, 0.16], [0.4, 2.3, 0], color, 0.5),
];

/**
 * The neck starts at 3.1, below the top of the ball at 3.35, so the two join.
 */
const flask = (color: string): Part[] => [
  ...plinth,
  orb(0.85, [0, 2.5, 0], color),
  block([0.28, 0.5, 0.28], [0, 3.6, 0], WOOD),
];

/**
 * Heads are 1.7 high and set 1.7 apart, so each stands on the one below: four reach 6.8. Even
 * ones, the lowest among them, are wood. `flat` joins the lists of a block and its two eyes into
 * one.
 */
const totem = (color: string, heads: number): Part[] =>
  Array.from({ length: heads }, (_, i) => [
    block([1.1, 0.85, 1], [0, 0.85 + 1.7 * i, 0], i % 2 ? color : WOOD),
    ...[-0.45, 0.45].map(x => orb(0.22, [x, 1.1 + 1.7 * i, 0.95], '#fff4d8')),
  ]).flat();

export const exploreThings: Readonly<Record<string, readonly Part[]>> = {
  Expl_case1: chest(1, WOOD, '#dfe6ee'),
  Expl_case2: chest(1.35, '#8a4fd8', GOLD),
  Expl_case3: chest(1.5, '#fdf3df', GOLD),
  Expl_chain: [ring(2.6, [0, 0.7, 0], '#ff5a5a'), ring(2.6, [0, 1.5, 0], '#ff5a5a')],
  Expl_door_closed: arch([block([2.1, 2.8, 0.25], [0, 2.8, 0], WOOD), orb(0.5, [0, 3, 0.3], '#ff5a5a')]),
  Expl_door_open: arch([block([2.1, 2.8, 0.1], [0, 2.8, 0], '#7ad8ff', 1)]),
  Expl_rock: [
    { ball: [2.4, 2, 2], at: [0, 1.4, 0], square: 2.8, turn: [0, 20, 8], color: DARK_STONE, bone },
    { ball: [1.2, 0.9, 1.1], at: [2, 0.6, 1], square: 2.8, color: '#b9b3c6', bone },
  ],
  Expl_soul: [
    ...plinth,
    block([0.9, 1.3, 0.12], [0, 3.4, 0], '#c77aff', 0.8),
    orb(0.4, [0, 3.5, 0.1], '#ffffff'),
  ],
  Expl_tent: [
    {
      lathe: [
        [2.6, 0],
        [1.6, 1.8],
        [0, 4.2],
      ],
      at: [0, 0, 0],
      color: '#e2574a',
      bone,
    },
    { ball: [0.7, 1.3, 0.4], at: [0, 0.7, 2.05], color: '#4a2a3a', bone },
    orb(0.35, [0, 4.3, 0], GOLD),
  ],
  Expl_spring: [
    { ring: [2.1, 0.55], at: [0, 0.5, 0], color: STONE, bone },
    { ball: [2, 0.25, 2], at: [0, 0.5, 0], color: '#6fe8d0', glow: 0.7, bone },
    orb(0.6, [0, 1.5, 0], '#c8fff0'),
  ],
  Expl_shrine: [...plinth, orb(0.8, [0, 3, 0], '#fff1b0', 1), ring(1.3, [0, 3, 0], GOLD, [90, 0, 0])],
  Expl_bomb: [...plinth, orb(0.95, [0, 2.6, 0], '#4a4668', 0), orb(0.25, [0.4, 3.7, 0], '#ffb347', 1)],
  Expl_poison: flask('#7be05a'),
  Expl_potion: flask('#ff5a5a'),
  Expl_scroll: [
    ...plinth,
    block([0.85, 1, 0.12], [0, 3.2, 0], '#fdf3df', 0.3),
    ...[2.2, 4.2].map(y => block([1.1, 0.25, 0.25], [0, y, 0], WOOD)),
    orb(0.28, [0.4, 2.8, 0.2], '#ff5a5a'),
  ],
  Expl_key_up: key(GOLD),
  Expl_key_down: key('#9cd8ff'),
  Expl_lamp: [
    ...plinth,
    { ball: [1.1, 0.6, 0.7], at: [0, 2.3, 0], color: GOLD, bone },
    orb(0.5, [0, 3.4, 0], '#ff5a8a', 1),
  ],
  Expl_totem: totem('#4fae8f', 4),
  Expl_totem_piece: totem('#4fae8f', 1),
};

export const exploreEffects: Readonly<Record<string, EffectContent>> = {
  Expl_enemy: always(seal('#ff5a5a', 7)),
  Expl_monster5: always(seal('#c77aff', 10), rising('#ff5a5a', 14, 3)),
  Expl_monster6: always(seal('#ff5a5a', 7)),
  Expl_friend: always(seal('#ffd75a', 5)),
  Expl_aura: always(rising('#8fff9c', 8, 2)),
  Expl_fireflies: always(rising('#ffe08a', 6, 1.5)),
  Expl_portal1: always(seal('#7ad8ff', 7), rising('#7ad8ff', 12, 2)),
  Expl_portal1_01: appearance('#7ad8ff'),
  Expl_portal1_02: appearance('#c9a0ff'),
  Expl_case1_caseopen: burst('#fff1b0'),
  Expl_case2_caseopen: appearance('#ffd75a'),
  Expl_clock: once(0.7, wave('#ff5a5a', 8), wave('#ff5a5a', 8, 0.3)),
  Expl_blast: once(1, blaze('#ff9a4d', 12), sparks('#ffd75a', 30, 14), wave('#ff9a4d', 12)),
  'fuleiya_g@105_02': appearance('#8fff9c'),
  'luolan_s@105_02': appearance('#fff1b0'),
  UIEffect_yijixuanka: always({ ...rising('#ffe08a', 10, 1.8), size: [0.15, 0.4], at: [0, -3, 0] }),
};
