import { seededRandom } from '../framework/random';
import { onFightReset } from './registry';

const SEED = 1;
let source = seededRandom(SEED);
onFightReset(() => {
  source = seededRandom(SEED);
});

/**
 * Chance for what only shows: shakes, talk, drops, labels. It leaves the draws of the rules alone, so that looking
 * at a fight never changes it.
 */
export const showRandom = {
  /** From low up to high. */
  number: (low = 0, high = 1) => low + source() * (high - low),
  /** A whole number from low to high, both ends half as often, as the rules draw theirs. */
  int: (low: number, high: number) => Math.round(showRandom.number(low, high)),
  pick: <T>(list: readonly T[]): T | undefined => list[Math.floor(source() * list.length)],
};
