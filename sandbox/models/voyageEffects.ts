import { always, type EffectContent, once, rising, sparks } from './effects';

const spray = always(rising('#cdefff', 3, 0.8));

export const voyageEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_voyage_ship: spray,
  UIEffect_voyage_ship_02: spray,
  UIEffect_voyage_water: spray,
  UIEffect_voyage_flop: once(0.8, sparks('#ffe08a')),
};
