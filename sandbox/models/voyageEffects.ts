import { always, type EffectContent, once, rising, sparks } from './effects';

const spray = always(rising('#cdefff', 3, 0.8));

export const voyageEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_voyage_ship: spray,
  UIEffect_voyage_ship_02: spray,
  UIEffect_voyage_water: spray,
  // It is put above the cell of the map that it belongs to.
  UIEffect_voyage_flop: once(0.8, { ...sparks('#ffe08a'), at: [-0.2, -2.1, 0] }),
};
