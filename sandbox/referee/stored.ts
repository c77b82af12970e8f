import type { LongObject, Stored } from '../../src/data/replays/replayObject';

/** The form in which replays hold a value: plain JSON, with 64-bit numbers in two halves. */
export function stored<T>(value: T): Stored<T> {
  return JSON.parse(JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? halves(part) : part)));
}

const halves = (long: bigint): LongObject => ({
  low: Number(BigInt.asIntN(32, long)),
  high: Number(BigInt.asIntN(32, long >> 32n)),
  unsigned: false,
});
