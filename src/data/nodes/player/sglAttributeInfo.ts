/*
 * Sorts a bean list of key and value pairs into named numbers, then raises the two main values by
 * their rates on request.
 */
import type { SglAttributeBean } from '../../../protocol/zoneRecords';
import { raisedBy } from '../../config/godBaseAbility';

/** A fighter's main attributes. */
export class SglAttributeInfo {
  static readonly FIGHT_POWER = 100000;

  maxHp = 0;
  attack = 0;
  // of 10000
  maxHpAddRate = 0;
  attackAddRate = 0;
  fightPower = 0;

  constructor(attributes: readonly Pick<SglAttributeBean, 'key' | 'value'>[] = []) {
    // Keys outside FIELDS are skipped, and a repeated key keeps its last value.
    for (const { key, value } of attributes) if (key in FIELDS) this[FIELDS[key]] = Number(value);
  }

  /**
   * Overwrites the base values, so a second call would raise the raised ones again.
   */
  finalRateAttCalc(): void {
    this.maxHp = raisedBy(this.maxHp, this.maxHpAddRate);
    this.attack = raisedBy(this.attack, this.attackAddRate);
  }
}

const FIELDS: Readonly<Record<number, 'maxHp' | 'attack' | 'maxHpAddRate' | 'attackAddRate' | 'fightPower'>> =
  {
    2: 'maxHp',
    10: 'attack',
    102: 'maxHpAddRate',
    110: 'attackAddRate',
    [SglAttributeInfo.FIGHT_POWER]: 'fightPower',
  };
