/*
 * Ties effect names to gold flashes, bursts and rising streams, each put together once from shared
 * builders as the module loads; event_eff_next alone is pale blue, so a change of GOLD leaves it
 * as it is.
 */
import { always, aside, burst, type EffectContent, flash, once, rising } from './effects';

const GOLD = '#ffd75a';

export const activityEffects: Readonly<Record<string, EffectContent>> = {
  Effect_Gashapon_01: once(0.6, flash(GOLD, 3)),
  Effect_Gashapon_02: burst(GOLD),
  UIEffect_activity_heart1: burst(GOLD),
  UIEffect_wupin_01: once(0.5, flash(GOLD, 1.5)),
  UIEffect_fangzishengji_01: burst(GOLD),
  UIEffect_rDebris1: aside(-45, 42, always(rising(GOLD, 1, 1))),
  UIEffect_rDebris2: always(rising(GOLD, 2, 1)),
  UIEffect_luckyCat: always(rising(GOLD, 3, 2)),
  event_eff_click: once(0.5, flash(GOLD, 2)),
  event_eff_open: burst(GOLD),
  event_eff_gate: always(rising(GOLD, 8, 0.6)),
  event_eff_next: burst('#8fd8ff'),
};
