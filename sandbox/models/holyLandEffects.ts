import { dragonKinds } from '../content/dragonKinds';
import { always, blaze, type EffectContent, once, rising, seal, sparks, wave } from './effects';

/** Units ahead of the point at which a dragon begins its attack; it flies about this many a second. */
const BREATH = { from: 20, step: 8, count: 7, speed: 50 };

/** Bursts on the ground, one after the other along the flight. */
const breath = (color: string, bright: string): EffectContent =>
  once(
    2.5,
    ...Array.from({ length: BREATH.count }, (_, i) => {
      const ahead = BREATH.from + i * BREATH.step;
      const delay = (ahead - BREATH.from / 2) / BREATH.speed;
      return [
        { ...wave(color, 18, delay), at: [0, 0.2, ahead] as const, life: 0.7 },
        {
          picture: 'puff',
          color: [color, bright],
          size: [2.5, 5],
          life: [0.5, 0.9],
          speed: [4, 10],
          burst: 12,
          from: 'fountain',
          radius: 6,
          spread: 25,
          at: [0, 1, ahead],
          grow: [0.4, 1, 0.7],
          solid: true,
          delay,
        } as const,
      ];
    }).flat(),
  );

const trail = (color: string) =>
  always({ ...sparks(color), burst: 0, rate: 30, size: [0.8, 1.6], radius: 4, gravity: 0.3 });

/** Over a troop in a fight, and on the hallow's page. */
const hallow = (color: string) =>
  always(
    seal(color, 20),
    wave(color, 26),
    wave(color, 26, 1),
    { ...blaze(color, 14), life: 0.6 },
    {
      ...rising(color, 40, 8),
      size: [0.7, 1.5],
      speed: [4, 8],
      solid: true,
    },
  );

export const holyLandEffects: Readonly<Record<string, EffectContent>> = {
  ...Object.fromEntries(
    Object.entries(dragonKinds).flatMap(([kind, { scales, wing }]) => [
      [`dragon_${kind}_breath`, breath(scales, wing)],
      [`dragon_${kind}_trail`, trail(wing)],
    ]),
  ),
  zijinglong_204: always(seal('#c77aff', 28), { ...rising('#e0b0ff', 30, 12), size: [0.6, 1.3] }),
  hallow_horn: hallow('#7ab8ff'),
  hallow_cup: hallow('#7dffb0'),
  hallow_lantern: hallow('#ffe08a'),
  hallow_crown: hallow('#ff8a6a'),
};
