import type { Stored } from '../../src/data/replays/replayObject';
import { longJson } from '../../src/framework/long';

/** The form in which replays hold a value: plain JSON, with 64-bit numbers in two halves. */
export function stored<T>(value: T): Stored<T> {
  return JSON.parse(longJson(value));
}
