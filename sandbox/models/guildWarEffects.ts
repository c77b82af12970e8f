import { always, aside, burst, type EffectContent, flash, once, rising } from './effects';

const GOLD = '#ffd75a';

export const guildWarEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_gvgmain: always(rising(GOLD, 3, 0.6)),
  // on the bell
  UIEffect_gvghorn: aside(-211, 151, burst(GOLD)),
  // in the middle of the rolling names, and on the one at which they stop
  UIEffect_pipei: aside(736, 244, always(rising(GOLD, 2, 0.6))),
  UIEffect_peipeishang: aside(-26, 249, once(0.6, flash(GOLD, 2))),
};
