import { always, burst, type EffectContent, flash, once, rising } from './effects';

const GOLD = '#ffd75a';

export const guildWarEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_gvgmain: always(rising(GOLD, 3, 0.6)),
  UIEffect_gvghorn: burst(GOLD),
  UIEffect_pipei: always(rising(GOLD, 2, 0.6)),
  UIEffect_peipeishang: once(0.6, flash(GOLD, 2)),
};
