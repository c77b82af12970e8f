import { WHOLE } from '../../../data/config/shares';
import { random } from '../../../framework/random';
import type { Player3D } from '../../fighter/player3D';
import type { CalculateValueGetter } from '../buffs/calculateValueGetter';
import { type GetCalculateValueParam, HP_VALUE_TYPES, VALUE_TYPES } from './valueTypes';

type Fighter = Player3D | null | undefined;

/** However well an enemy resists, half of the chance is left. */
const LEAST_CHANCE_FACTOR = 5000;
/** The target code of a skill that acts on its caster. */
export const TARGET_CASTER = 3;

/** Whose values a formula reads: a row's `q_valueObject`. */
export enum ValueSubject {
  Self = 1,
  Target = 2,
  AttackTarget = 3,
  SelfAndTarget = 4,
}

/** The roll of a chance, and the bases of the effect formulas. */
export class WStatusUtil {
  /** Rolls a chance. Between enemies the attacker's bonus raises it and the defender's resistance lowers it. */
  static checkRight(rate: number, attacker?: Fighter, defender?: Fighter): boolean {
    if (rate >= WHOLE) return true;
    let chance = rate;
    if (attacker?.fightDataGetter && defender?.fightDataGetter && attacker.teamID !== defender.teamID) {
      const factor =
        WHOLE + attacker.fightDataGetter.getNegUpRate() - defender.fightDataGetter.getAntiNegRate();
      chance = (rate * Math.max(LEAST_CHANCE_FACTOR, factor)) / WHOLE;
    }
    return random() < chance / WHOLE;
  }

  static formatValueObject(
    subject: number,
    self: Fighter,
    target: Fighter,
    attackTarget: Fighter,
  ): Fighter[] {
    switch (subject) {
      case ValueSubject.Self:
        return [self];
      case ValueSubject.Target:
        return [target ?? self];
      case ValueSubject.AttackTarget:
        return [attackTarget];
      case ValueSubject.SelfAndTarget:
        return [self, target];
      default:
        return [self ?? target];
    }
  }

  /** Not rounded. 0 without a subject, and for a value type that there is not. */
  static getCalculateValue(
    subjectCode: number,
    valueType: number,
    self: Fighter,
    target: Fighter,
    attackTarget: Fighter,
    param: GetCalculateValueParam,
    getter: CalculateValueGetter,
  ): number {
    const [subject, second] = WStatusUtil.formatValueObject(subjectCode, self, target, attackTarget);
    return subject ? (VALUE_TYPES[valueType]?.({ subject, second, getter, param }) ?? 0) : 0;
  }

  /** Whether a formula counts from the hit points of the fighter that it is applied to. */
  static isTargetPercentHP(targetCode: number, subject: number, valueType: number): boolean {
    if (!HP_VALUE_TYPES.includes(valueType)) return false;
    if (targetCode === TARGET_CASTER) return subject === ValueSubject.Self;
    return subject === ValueSubject.Target || subject === ValueSubject.AttackTarget;
  }
}
