import { always, burst, type EffectContent, flash, once, rising, sparks } from './effects';
import { figures } from './figures';
import type { Figure } from './figures/base';

const SPIRIT = '#8fe8ff';
const GOLD = '#ffd75a';
/** Five of them share the altar. */
const SMALL = 0.42;

/** The altar's gods are small likenesses of those who fight: "S_slime_1" of "X_slime_1". */
export const altarFigures: Readonly<Record<string, Figure>> = Object.fromEntries(
  Object.entries(figures).map(([name, figure]) => [
    `S${name.slice(1)}`,
    { ...figure, size: (figure.size ?? 1) * SMALL },
  ]),
);

/** From the altar's middle to the feet of the god whose effect ends in each digit. */
const feet = { 1: [-4.2, 1.3], 3: [0, 0.9], 4: [4.2, 1.3], 2: [-2.8, 3.6], 5: [2.8, 3.6] };

export const altarEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_sacrifice_1: always({ ...rising(SPIRIT, 3, 0.9), size: [0.15, 0.35], at: [0, 0.7, 0] }),
  UIEffect_sacrifice_2: always({ picture: 'glow', color: SPIRIT, size: 0.8, life: 0.4, rate: 12 }),
  UIEffect_sacrifice_3: once(0.5, flash(SPIRIT, 1.4), sparks(SPIRIT, 6, 2)),
  ...Object.fromEntries(
    Object.entries(feet).map(([digit, [x, y]]) => [
      `UIEffect_sacrifice_4_0${digit}`,
      always({ ...rising(GOLD, 22, 0.8), at: [x, y, 1] }),
    ]),
  ),
  UIEffect_sacrifice_5: always({ ...rising(GOLD, 5, 0.6), size: [0.2, 0.45], at: [0, 6.6, 0] }),
  eff_sacri_synth: burst(GOLD),
  // runs ahead of the pantheon's bar
  eff_talent_charge: always({ picture: 'glow', color: GOLD, size: 1, life: 0.25, rate: 30 }),
  eff_sacri_summon: once(0.6, flash(SPIRIT, 2.6), sparks(SPIRIT, 10, 4)),
};
