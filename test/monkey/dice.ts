import { seededRandom } from '../../src/framework/random';

/** The monkey's own luck, which the game's doesn't touch. */
export class Dice {
  private readonly random: () => number;

  constructor(seed: number) {
    this.random = seededRandom(seed);
  }

  /** A whole number from 0 up to the limit, which it never reaches. */
  below(limit: number): number {
    return Math.floor(this.random() * limit);
  }

  chance(share: number): boolean {
    return this.random() < share;
  }

  oneOf<T>(things: readonly T[]): T {
    return things[this.below(things.length)];
  }

  weighted<T>(things: readonly T[], weightOf: (thing: T) => number): T {
    let rest = this.random() * things.reduce((sum, thing) => sum + weightOf(thing), 0);
    return things.find(thing => (rest -= weightOf(thing)) < 0) ?? things[0];
  }

  shuffled<T>(things: readonly T[]): T[] {
    const rest = [...things];
    return things.map(() => rest.splice(this.below(rest.length), 1)[0]);
  }
}
