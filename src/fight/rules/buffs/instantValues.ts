/*
 * Turns the amounts gathered in a status result into calls on the anger, healing and damage
 * handlers. Anger gained comes first, then the two heals, then the four kinds of HP loss, and
 * anger taken comes last. The same path serves buffs and skills: the origin decides whether lines
 * are logged, whether a skill row goes along and whether plain damage can be critical. Each amount
 * is handled by itself, so one result can heal and hurt the same receiver.
 */
import type { Player3D } from '../../fighter/player3D';
import { handleCutSp, handlePlayerAddSp } from '../damage/anger';
import { handleAddHpStructSingle } from '../damage/healing';
import { BeInjureType, UseSkillEnum, ValueStruct, ValueStructAddHp } from '../damage/hitRecords';
import { handleValueStructSingleLoseHp } from '../damage/hpCut';
import { handleValueStructSingle } from '../damage/valueDamage';
import type { SkillRow } from '../rows';
import type { StatusResult } from '../statuses/statusResult';
import { buffIgnoreCutSp } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { fightOf } from '../util/people';

/** What yielded a result. Only a skill's plain damage can be critical. */
export type ValueOrigin =
  { isBuff: true; isContinuous: boolean } | { isBuff: false; skills: SkillRow | null; useSkillEnum: number };

/** Deals what a result holds of anger, healing and damage, in that order. A replay has all this in its record. */
export function applyInstantValues(
  result: StatusResult,
  user: Player3D,
  receiver: Player3D,
  origin: ValueOrigin,
) {
  if (fightOf(user)?.isServerFight) return;
  const skills = origin.isBuff ? null : origin.skills;
  const log = (kind: string, amount: number, prefix = '') => {
    // Only buffs write these lines. For a skill the call does nothing, so the branches below need
    // no check of their own.
    if (origin.isBuff) fightLog(user, () => `gives ${receiver.getDebugName()} ${amount} ${kind}`, prefix);
  };
  const damage = (kind: string, amount: number, isSpecial = false, isHoly = false) => {
    log(kind, amount, 'BUFF,');
    const value = new ValueStruct(
      amount,
      skills,
      BeInjureType.Skill,
      result.isPercentInjureFromTargetHp,
      isSpecial,
      isHoly,
    );
    value.isBuffInjure = origin.isBuff;
    // A first setting only. contained() switches it off again for everything but plain injureHp.
    value.canCrit = !origin.isBuff;
    value.useSkillEnum = origin.isBuff ? UseSkillEnum.None : origin.useSkillEnum;
    return value;
  };

  // Zero and undefined skip the step, but a negative sp would pass, unlike injureSp further down.
  if (result.sp) {
    log('anger', result.sp);
    handlePlayerAddSp(receiver, result.sp);
  }
  if (result.hp) handleAddHpStructSingle(new ValueStructAddHp(result.hp, skills), user, receiver);
  if (result.addHpLevel1) {
    const heal = new ValueStructAddHp(result.addHpLevel1, skills);
    // Set on a heal of its own, so the one built from result.hp keeps its usual rates.
    heal.ignoreRateLevel0 = true;
    handleAddHpStructSingle(heal, user, receiver);
  }
  if (result.injureHp) {
    const value = damage('damage', result.injureHp);
    value.isContinuousInjure = origin.isBuff && origin.isContinuous;
    handleValueStructSingle(value, user, receiver);
  }
  if (result.loseHp) handleValueStructSingleLoseHp(contained(damage('loss', result.loseHp)), user, receiver);
  if (result.specialInjureHp)
    handleValueStructSingle(
      contained(damage('special damage', result.specialInjureHp, true)),
      user,
      receiver,
    );
  if (result.holyInjureHp)
    handleValueStructSingle(
      contained(damage('hallow damage', result.holyInjureHp, true, true)),
      user,
      receiver,
    );
  // Tested here, at the end, so the receiver's buffs count as they stand after the healing and
  // damage above.
  if (result.injureSp && result.injureSp > 0 && !buffIgnoreCutSp(receiver)) {
    log('less anger', result.injureSp, 'BUFF,');
    handleCutSp(receiver, result.injureSp);
  }
}

/**
 * Changes the value it is given and hands the same object back, so it must run before the value
 * goes to a handler.
 */
function contained(value: ValueStruct): ValueStruct {
  value.canCrit = value.canBeReboundInjure = value.canBeTriggerBeInjureTogether = false;
  return value;
}
