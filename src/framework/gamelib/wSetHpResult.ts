/** What came of a change of a fighter's health. */
export class WSetHpResult {
  /** Whether the change took effect. */
  addHpOk = false;
  /** The healing beyond the maximum. */
  cureOverflow = 0;
}
