/**
 * Where unseeded draws of particles come from. They are pictures only: a fight draws from a source of
 * its own, so that it comes out the same with and without a screen.
 */
export const chance = { next: () => Math.random() };

/** A seeded generator whose whole state is `seed`: put back a seed to go on with its sequence. */
export class Rand {
  seed = 0;

  /** The next number of the sequence, from 0 up to, but not including, 1. */
  getFloat(): number {
    this.seed = (this.seed + 0x6d2b79f5) >>> 0;
    let t = this.seed;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 0x100000000;
  }
}

export const draw = (rand?: Rand) => (rand ? rand.getFloat() : chance.next());

/** What each seed slot is for. Every property draws from a sequence of its own. */
export const SeedSlot = {
  BURST: 0,
  START_DELAY: 2,
  START_COLOR: 3,
  START_SIZE: 4,
  START_ROTATION: 5,
  ROTATION_INVERSION: 6,
  START_LIFETIME: 7,
  START_SPEED: 8,
  SHEET_ROW: 13,
  SHEET_START_FRAME: 14,
  SHAPE_POSITION: 16,
  SHAPE_DIRECTION: 17,
} as const;

export const SEED_SLOTS = 18;

/** Keeps the slots of one system apart. */
export const seedOfSlot = (randomSeed: number, slot: number) =>
  (randomSeed + Math.imul(slot + 1, 0x9e3779b9)) >>> 0;
