/*
 * Builds, once at load, the recipes for a summoning: a timed build-up that ends in a burst, a
 * lasting halo, a single shock and a small lasting twinkle. Each builder takes a colour and a
 * height, and the table pairs them with names, partly through generated keys. Gathering is the one
 * with inner timing: its delays and lives are all derived from the same number of seconds, so they
 * must be changed together.
 */
import { mix } from '../art/draw';
import { always, type EffectContent, flash, once, rising, sparks } from './effects';

// The lights of the altar. All are seen from the front, over a dark hall.

type Emitter = EffectContent['emitters'][number];

const GOLD = '#ffd75a';
const dim = (color: string, share = 0.5) => mix(color, '#000000', share);
const steady = [1, 1, 1] as const;

/** A seal opens, rings fall into it ever faster, and its core swells until it bursts after so many seconds. */
function gathering(color: string, strength: number, seconds: number, y: number): EffectContent {
  // Reaches half a second past the final flash, which starts at seconds - 0.15, so the seals, rays
  // and core are still there when it goes off.
  const lasting = { life: seconds + 0.35, burst: 1 };
  // Array.from passes only a value and an index, so count always takes its default; it must stay
  // equal to the length.
  const rings = Array.from({ length: 3 + 2 * strength }, (_, i, count = 3 + 2 * strength): Emitter => {
    // The square root shortens the gaps: for 5 rings and 1.9 seconds the delays are 0, 0.65, 0.92,
    // 1.12 and 1.30.
    const delay = (seconds - 0.45) * Math.sqrt(i / count);
    return {
      picture: 'ring',
      color: dim(color, 0.6),
      size: 15,
      life: 0.55,
      burst: 1,
      grow: [1, 0.55, 0],
      delay,
    };
  });
  // Strength is meant for 1 to 3: the rays' share of black falls from 0.35 to 0.05 and would be
  // negative at 4.
  const emitters: Emitter[] = [
    { picture: 'seal', color, size: 9, ...lasting, spin: 70, grow: [0.3, 1, 1.1] },
    { picture: 'seal', color: dim(color, 0.2), size: 5, ...lasting, spin: -140, grow: [0.1, 0.9, 1.2] },
    {
      picture: 'rays',
      color: dim(color, 0.5 - 0.15 * strength),
      size: 12 + 4 * strength,
      ...lasting,
      spin: 30,
      grow: [0, 0.5, 1.2],
    },
    { picture: 'glow', color: mix(color, '#ffffff', 0.5), size: 9, ...lasting, grow: [0.1, 0.45, 1.3] },
    ...rings,
    { ...sparks(color, 0, 3), rate: 14 * strength, radius: 4, gravity: -0.1, life: [0.5, 0.9] },
    { ...flash('#ffffff', 22), life: 0.4, delay: seconds - 0.15 },
    { ...sparks(color, 20 * strength, 18), life: [0.6, 1], delay: seconds - 0.15 },
  ];
  // Set after the spread, so the whole effect shares one centre whatever an emitter brought along.
  return once(seconds + 0.6, ...emitters.map(emitter => ({ ...emitter, at: [0, y, 0] as const })));
}

/** Rays that turn slowly behind what was drawn. */
const halo = (color: string, y = 0) =>
  always(
    {
      picture: 'rays',
      color: dim(color, 0.55),
      size: 15,
      life: 3,
      rate: 1,
      burst: 1,
      spin: 10,
      grow: [0.85, 1, 1.1],
      at: [0, y, 0],
    },
    {
      picture: 'glow',
      color: dim(color, 0.7),
      size: 11,
      life: 2,
      rate: 1,
      burst: 1,
      grow: steady,
      at: [0, y, 0],
    },
    { ...rising(color, 10, 4), life: [1.5, 2.6], size: [0.2, 0.55], at: [0, y - 4, 0] },
  );

const shock = (color: string, y: number) =>
  once(
    1.4,
    { picture: 'ring', color, size: 16, life: 0.7, burst: 1, grow: [0.1, 0.8, 1], at: [0, y, 0] },
    { ...sparks(color, 26, 11), life: [0.6, 1.2], gravity: 0.3, at: [0, y, 0] },
  );

/**
 * Rate and radius follow the size, so size 2.4 gives 7.2 and 0.8.
 */
const twinkle = (color: string, size: number, y = 0) =>
  always(
    {
      picture: 'rays',
      color: dim(color, 0.6),
      size,
      life: 2,
      rate: 1,
      burst: 1,
      spin: 25,
      grow: steady,
      at: [0, y, 0],
    },
    {
      ...sparks(color, 0, 0.8),
      rate: 3 * size,
      radius: size / 3,
      gravity: 0,
      size: [0.15, 0.45],
      life: [0.5, 1],
      at: [0, y, 0],
    },
  );

/** Water, fire, wood, shadow and light: the number of the halo, that of the shock, and the colour. */
const elements = [
  [11, 12, '#5ab8ff'],
  [22, 51, '#ff7a3c'],
  [32, 31, '#7fe06a'],
  [42, 41, '#b06aff'],
  [52, 21, GOLD],
] as const;

/**
 * The first row of elements yields UIEffect_Cost_11 as a halo and UIEffect_Cost_12 as a shock. The
 * four dragons get strengths 1, 2, 3 and 3, capped to stay in gathering's range.
 */
export const summonEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_ChouKa1: gathering('#5ab8ff', 1, 1.9, -2),
  UIEffect_ChouKa11: gathering('#c77aff', 2, 1.9, -2),
  UIEffect_ChouKa21: gathering(GOLD, 3, 1.9, -2),
  ...Object.fromEntries(
    elements.flatMap(([behind, burst, color]) => [
      [`UIEffect_Cost_${behind}`, halo(color)],
      [`UIEffect_Cost_${burst}`, shock(color, -3)],
    ]),
  ),
  UIEffect_Cost_63: halo('#ff9ad0', -2.6),
  UIEffect_Cost_62: shock('#ff9ad0', -4.6),
  ...Object.fromEntries(
    ['#7ad8ff', GOLD, '#ff7a3c', '#ff7ac8'].flatMap((color, i) => [
      [`UIEffect_call_dragon${i + 1}_01`, gathering(color, Math.min(i + 1, 3), 2.9, 2)],
      [`UIEffect_call_dragon${i + 1}_02`, halo(color)],
    ]),
  ),
  UIEffect_ChouKaS: twinkle('#c77aff', 3.4),
  UIEffect_ChouKaSS: twinkle(GOLD, 4),
  UIEffect_ChouKaLingQu: twinkle(GOLD, 2.6, -0.8),
  UIEffect_activity_heart2: twinkle('#ff9ad0', 2.4, -0.8),
  Effect_emblemCall: twinkle('#9ad8ff', 7, 3.6),
};
