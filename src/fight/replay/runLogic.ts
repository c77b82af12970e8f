import type { BaseFight } from '../base/baseFight';

/** Plays the entries of a fight's record, each at its time. */
export interface RunLogic {
  readRecordList(entries: object[]): void;
  run(): void;
  onUpdate(ms: number): void;
  onDelete(): void;
}

/** No record is played yet: this is what the fight asks of its replay. */
export function makeRunLogic(_fight: BaseFight): RunLogic {
  return { readRecordList() {}, run() {}, onUpdate() {}, onDelete() {} };
}
