import { clamp } from '../../../platform/clamp';
import { decimal } from '../../../platform/text/characters';

export const BetPrompt = { closed: 111007, placed: 111023 } as const;

/** Odds never fall below this. */
const LEAST_ODDS = 1.5;

/** The first player's share of the bar, in per cent. The side with the lower odds has more. */
export function betRateProgress({ rate1, rate2 }: { rate1: number; rate2: number }): number {
  const [first, second] = [rate2 - LEAST_ODDS, rate1 - LEAST_ODDS];
  return first + second > 0 ? clamp((100 * first) / (first + second), 2, 98) : 50;
}

/** Cut after two decimals. Odds come as 32-bit reals, in which 1.8 is 1.79999995: only their true digits count. */
export const oddsText = (rate: number): string =>
  decimal(String(Number(rate.toPrecision(7))).replace(/(\.\d\d)\d+/, '$1'));
