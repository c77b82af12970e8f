/** What the formation window shows of a boss. */
export class BossInfo {
  /** Its monster model. */
  id = 0;
  name = '';
  level = 0;
  hp: number | bigint = 0;
  maxHp: number | bigint = 0;
  /** Only a devil has one. */
  uniqueId = 0n;

  constructor(known?: Partial<BossInfo>) {
    Object.assign(this, known);
  }
}
