let source: () => number = Math.random;

/** A number from 0 up to 1. Everything in the game that is left to chance asks here. */
export function random() {
  return source();
}

/** Replaces the source, so that a fight or a test can be repeated. Without one, chance is back. */
export function setRandom(next: () => number = Math.random) {
  source = next;
}

/** A source that gives the same numbers for the same seed. */
export function seededRandom(seed: number) {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
