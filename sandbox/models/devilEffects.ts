/*
 * Holds three lasting effects; those at rest and while rubbed share one smoke, so a new colour
 * there changes both.
 */
import { always, type EffectContent, rising } from './effects';

const smoke = rising('#c9a8ff', 8, 0.6);

export const devilEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_shendeng_idle: always(smoke),
  // at rest, and while it is rubbed
  UIEffect_shendeng_xuyuang: always(smoke, { ...rising('#ffe08a', 70, 1.4), size: [0.3, 0.7] }),
  UIEffect_Shendeng_zhandou: always(rising('#ff8a5a', 16, 3.5)),
};
