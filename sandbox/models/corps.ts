import { burst, type EffectContent, flash, once, sparks } from './effects';
import { figures } from './figures';
import type { Figure } from './figures/base';

/** Ten of them march side by side. */
const SMALL = 0.3;
const tiers = ['X_goblin_1', 'M_dwarf_1', 'M_knight_1'];

/** The corps' soldiers are small likenesses of those who fight, one for each tier. */
export const corpsFigures: Readonly<Record<string, Figure>> = Object.fromEntries(
  tiers.map((name, i) => [`X_n${i + 1}_1`, { ...figures[name], size: (figures[name].size ?? 1) * SMALL }]),
);

export const corpsEffects: Readonly<Record<string, EffectContent>> = {
  // a soldier is promoted
  eff_legion1: burst('#ffd75a'),
  // a soldier joins
  eff_legion2: once(0.8, flash('#8fe8ff', 3), sparks('#8fe8ff', 14, 5)),
};
