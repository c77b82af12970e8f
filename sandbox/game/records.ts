import type { Player } from './player';

/** Where the players are kept between two runs. */
export interface Records {
  load(): Player[];
  /** Writes down what has changed, and gives whether that was possible. Without it all is forgotten at the end. */
  save?(players: readonly Player[]): boolean | Promise<boolean>;
  /** Keeps a copy, before all players are forgotten. */
  setAside?(players: readonly Player[]): void;
}

/** Forgets everything at the end. */
export const inMemory: Records = { load: () => [] };

/** Ids have 64 bits, for which JSON has no number. */
export const toText = (_: string, value: unknown) =>
  typeof value === 'bigint' ? { long: String(value) } : value;
export const fromText = (_: string, value: { long?: string } | null) =>
  typeof value?.long === 'string' ? BigInt(value.long) : value;
