// Damage spreads by rebound, by links and by transfer, and each of these deals damage again: so they stand together.
import { WHOLE } from '../../../data/config/shares';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { buffGetTransferInjureTarget, getBeInjureTogetherBuffID } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { fightOf, tellEveryone } from '../util/people';
import { handleFightRecord, handleFightRecordVS, handleInjureOtherCounter } from '../util/statistics';
import { handlePeopleAfterInjure, handleValueStructStep2 } from './death';
import { FightCalculate } from './fightCalculate';
import { FightTextUtil, showInjureText } from './fightTextUtil';
import { handlePlayerCritSuckBlood, handlePlayerSkillSuckBlood, handlePlayerSuckBlood } from './healing';
import { BeInjureType, NORMAL_ATTACK_ID, SkillParamEx, UseSkillEnum, ValueStruct } from './hitRecords';
import {
  canBeInjured,
  effectiveValue,
  handleBeInjureCut,
  handlePlayerBeInjure,
  isOutOfHarm,
  unlessLocked,
} from './hpCut';
import { handleInjureShare } from './sharing';

/**
 * What a transfer needs to know of a hit. The cutHp is the damage left after sharing, and lessPer
 * starts at WHOLE.
 */
export interface TransferInjureInput {
  isCrit: boolean;
  /** None for a normal attack. */
  vs: ValueStruct | null;
  /** The part of the hit that is still on the main target, of 10000. */
  lessPer: number;
  cutHp: number;
  injureSource: Player3D;
  mainTarget: Player3D;
}

export interface TransferInjureOutput {
  /**
   * What stays on the main target, of 10000. The caller multiplies its damage by this.
   */
  lessPer: number;
}

/** The damage of a skill, a buff or a script, from the critical test to the target's death. */
export function handleValueStructSingle(value: ValueStruct, source: Player3D, target: Player3D) {
  // Tested here although handlePlayerBeInjure tests again, since otherwise healing, counters and
  // sharing would run for a hit that lands nowhere.
  if (isOutOfHarm(target) || !canBeInjured(source, target)) return;
  let damage = effectiveValue(value, target);

  // Holy damage skips the critical test, the element factor, the healing of the source and the
  // dealt counters.
  const isCrit = !value.isHolyInjure && value.canCrit && FightCalculate.isCrit(source, target, value);
  if (isCrit) {
    damage *= FightCalculate.calCritInjure(source, target);
    // Damage without a skill behind it, such as a rebound, has no additions to run, and is
    // reported below with skill id 0.
    if (value.skills) source.getCPU()?.runCritAdditions(value.skills, target, value.useSkillEnum);
    if (!value.isSpecialInjure) tellOfCrit(source, target, value.skills?.q_id ?? 0);
  }
  // The critical hooks may have deleted the target.
  if (target.isDeleted) return;
  if (!value.isHolyInjure) damage *= FightCalculate.calElementRestrain(source, target);
  damage = Math.floor(damage);
  // Ends the hit for zero and for NaN, before anyone is told of it or heals by it.
  if (!(damage > 0)) return;
  if (value.isContinuousInjure)
    damage = (damage * (WHOLE + (target.fightDataGetter?.getBeContinuousInjurePlus() ?? 0))) / WHOLE;
  // The lock replaces the factors above, yet passive skills, sharing and transfer still change the
  // locked amount.
  damage = unlessLocked(damage);

  // Special damage passes by the passive skills that could change it.
  if (!value.isSpecialInjure) {
    const { useSkillEnum, isBuffInjure, isReboundInjure } = value;
    const event = new SkillParamEx({ cutHp: damage, isCrit, useSkillEnum, isBuffInjure, isReboundInjure });
    damage = prepareCut(source, target, event);
  }
  if (!value.isHolyInjure) {
    handlePlayerSuckBlood(source, damage);
    if (isCrit) handlePlayerCritSuckBlood(source, damage);
    if (value.useSkillEnum === UseSkillEnum.Big) handlePlayerSkillSuckBlood(source, damage);
    handleInjureOtherCounter(source, damage, value.useSkillEnum);
    // Counted before sharing and transfer, so the source is credited with the whole damage whoever
    // ends up taking it.
    countDealt(source, damage);
  }

  const hit = {
    vs: value,
    isCrit,
    injureSource: source,
    mainTarget: target,
    beInjureType: BeInjureType.Skill,
    cutHp: damage,
    lessPer: WHOLE,
  };
  // Order matters: 900 shared with two teammates, without reduction, leaves 300. A transfer of
  // 4000 then moves 120 of that, and 180 stays.
  hit.cutHp = handleInjureShare(hit).cutHp;
  const kept = Math.floor((hit.cutHp * handleTransferInjureSkill(hit).lessPer) / WHOLE);
  // The reduced amount is dealt, while the record gets the damage as it was before the transfer.
  if (kept > 0) landValue(value, source, target, kept, hit.cutHp, isCrit);
}

/** Sends a part of the damage that the target takes back to its source. */
export function handleReboundInjure(source: Player3D, target: Player3D | null, amount: number) {
  const rate = target?.fightDataGetter?.getReboundInjureRate() ?? 0;
  if (!target || !(rate > 0)) return;
  // At a rate of 2500, a hit of 800 sends back 200.
  const rebound = new ValueStruct((amount * rate) / WHOLE);
  rebound.isReboundInjure = true;
  // A rebound must not rebound, or two fighters with such a rate would throw damage at each other
  // without end.
  rebound.canBeReboundInjure = rebound.canCrit = false;
  fightLog(target, () => `throws ${rebound.value} back at ${source.getDebugName()}`);
  // The roles are swapped: the fighter that was hit is now the source, and the full path for
  // damage runs again.
  handleValueStructSingle(rebound, target, source);
}

/** Deals a part of the target's damage again to each teammate that a buff links with it. */
export function handleBeInjureTogether(source: Player3D, target: Player3D, amount: number) {
  for (const id of getBeInjureTogetherBuffID(target)) {
    const link = target.getBuffManager()?.getBuff(id);
    const team = fightOf(target)?.field.getPlayerManager().getTeammateBufSelf(target, SUMMONED_TOO);
    // An earlier round of damage may have ended the buff, so a missing link is passed over.
    if (!link || !team) continue;
    for (const teammate of team) {
      // The teammate has to carry the same buff id; a different linking buff does not count.
      if (teammate.isDeleted || !teammate.getBuffManager()?.hasBuff(id)) continue;
      const linked = new ValueStruct((amount * link.getBuffs().q_fixed) / WHOLE);
      // Linked teammates would otherwise pass the damage back to one another forever. With a
      // q_fixed of 3000, 1000 damage deals 300 to each of them, once.
      linked.canBeReboundInjure = linked.canBeTriggerBeInjureTogether = false;
      fightLog(teammate, () => `is linked with ${target.getDebugName()} by buff ${id}: ${linked.value}`);
      handleValueStructSingle(linked, source, teammate);
    }
  }
}

/**
 * The death step follows here because landAttack leaves it out. A part taken over is never shown
 * as critical.
 */
export function handleTransferInjureNormalAttack(input: TransferInjureInput): TransferInjureOutput {
  return transfer(input, (taker, part) => {
    landAttack(input.injureSource, taker, part, part, false);
    handlePeopleAfterInjure(input.injureSource, taker, false, NORMAL_ATTACK_ID);
  });
}

/**
 * Goes straight to landValue, so the part is not tested for a critical hit, shared or transferred
 * a second time. The death step is included there.
 */
export function handleTransferInjureSkill(
  input: TransferInjureInput & { vs: ValueStruct },
): TransferInjureOutput {
  return transfer(input, (taker, part) =>
    landValue(input.vs, input.injureSource, taker, part, part, input.isCrit),
  );
}

/**
 * Walks through the takers in the order of the buffs, and lets land deal each part in the manner
 * of its kind of damage.
 */
function transfer(
  input: TransferInjureInput,
  land: (taker: Player3D, part: number) => void,
): TransferInjureOutput {
  let { lessPer } = input;
  for (const { transferTarget, transferPer, bearPer } of buffGetTransferInjureTarget(input.mainTarget) ??
    []) {
    if (lessPer <= 0) break;
    // Takers cannot take more than is left: with 7000 and then 5000, the second gets 3000 and
    // nothing stays on the target.
    const taken = Math.min(lessPer, transferPer);
    lessPer -= taken;
    // The taker bears just a share of what it takes: 1000 damage, 7000 taken and 8000 borne make
    // 560. The rest is dealt to nobody.
    const part = (((input.cutHp * taken) / WHOLE) * bearPer) / WHOLE;
    if (part <= 0) continue;
    // The part now meets the taker's own defence and rates.
    const amount = Math.floor(handleBeInjureCut(transferTarget, part));
    fightLog(transferTarget, () => `takes over ${amount} of a hit on ${input.mainTarget.getDebugName()}`);
    land(transferTarget, amount);
  }
  return { lessPer };
}

/** A fighter's part of a normal attack. Whether it dies of it is the caller's question. */
export function landAttack(
  source: Player3D,
  target: Player3D,
  amount: number,
  recorded: number,
  isCrit: boolean,
) {
  // Rebound and links go out before the target loses its own hit points, so they also happen when
  // this hit kills it.
  handleReboundInjure(source, target, amount);
  handleBeInjureTogether(source, target, amount);
  const applied = handlePlayerBeInjure(target, amount, source, BeInjureType.NormalAttack, false);
  FightTextUtil.showInjureText(source.teamID, target, applied, isCrit);
  handleFightRecord(recorded, source, target, false);
  // Gets the amount before any delay, unlike the label, which shows what was applied.
  fightOf(target)?.onPeopleBeInjure(target, amount);
}

function landValue(
  value: ValueStruct,
  source: Player3D,
  target: Player3D,
  amount: number,
  recorded: number,
  isCrit: boolean,
) {
  // These two flags keep rebounds and linked damage from setting off further rounds of the same
  // kind.
  if (value.canBeReboundInjure) handleReboundInjure(source, target, amount);
  if (value.canBeTriggerBeInjureTogether) handleBeInjureTogether(source, target, amount);
  const applied = handlePlayerBeInjure(target, amount, source, BeInjureType.Skill, value.isSpecialInjure);
  fightLog(source, () => `hurts ${target.getDebugName()} by ${applied}${isCrit ? ', critically' : ''}`);
  showInjureText(value, applied, source, target, isCrit);
  handleFightRecordVS(value, recorded, source, target);
  // Passes on the amount before any delay, after the hit points have been cut.
  handleValueStructStep2(value, source, target, amount, isCrit);
}

export function tellOfCrit(attacker: Player3D, target: Player3D, skillId: number) {
  attacker.getCPU()?.onCritTarget(target, skillId);
  target.getCPU()?.onBeCrit(attacker);
  tellEveryone(target, cpu => cpu.onSeePeopleCritOther(attacker, target));
}

/** Lets the passive skills of attacker, target and onlookers change the damage. */
export function prepareCut(attacker: Player3D, target: Player3D, event: SkillParamEx): number {
  // One event object passes from attacker to target to onlookers, so each sees the changes made
  // before it, and the last cutHp counts.
  attacker.getCPU()?.onPrepareToCutTargetHp(target, event);
  target.getCPU()?.onPrepareToCutHp(attacker, event);
  tellEveryone(target, cpu => cpu.onSeePeoplePrepareToCutTargetHp(attacker, target, event));
  return event.cutHp;
}

export function countDealt(attacker: Player3D, damage: number) {
  // A rebound or a hook may have removed the attacker while its damage was still under way.
  if (attacker.isDeleted) return;
  attacker.getFightData().injureOtherCounter += damage;
  attacker.onInjureOther(damage);
}
