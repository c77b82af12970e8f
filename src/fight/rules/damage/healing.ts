/*
 * Works out a heal and adds it to the target's hit points. The amount passes the rates, then the
 * checks in `arrives`, then the side's cap, and is added, told to the hooks, recorded and shown.
 * Life stealing builds a heal from damage and sends it down the same path.
 */
import { WHOLE } from '../../../data/config/shares';
import type { Player3D } from '../../fighter/player3D';
import { fightLog } from '../util/fightLog';
import { dragonEvents, feignsDeath, fightOf, tellEveryone } from '../util/people';
import { handleFightRecordAddHp } from '../util/statistics';
import { canStillBeSaved } from './death';
import { FightTextUtil } from './fightTextUtil';
import { BeInjureType, SkillParamEx, ValueStruct, ValueStructAddHp } from './hitRecords';
import { handleValueStructSingleLoseHp } from './hpCut';

const NO_CAP = -1;

/**
 * The comparison is written as `!(value > 0)` so that NaN is refused along with zero and negative
 * heals.
 */
export function handleAddHpStructSingle(heal: ValueStructAddHp, healer: Player3D, target: Player3D) {
  const fight = fightOf(target);
  if (!fight || healer.isDeleted || !(heal.value > 0) || fight.rules.fightEndNoCure) return;
  let amount = heal.forceAdd ? heal.value : withRates(heal, healer, target);
  // `arrives` may deal damage and raise hooks, so it has to run once, after the rates. Forced
  // heals bypass it.
  if (amount <= 0 || (!heal.forceAdd && !arrives(amount, heal, healer, target))) return;

  // The cap is a part of the target's full hit points and binds forced heals too. What lies above
  // it is cut off and told separately from overflow.
  const capPer = fight.scene.sceneData.getTeamData(target.teamID).hadisiLimitAddHpPer;
  const excess = capPer === NO_CAP ? 0 : Math.max(0, amount - (target.health.getHpMax() * capPer) / WHOLE);
  amount -= excess;

  const { addHpOk, cureOverflow } = target.health.addHp(amount, heal.forceAdd);
  if (!addHpOk) return;
  fightLog(healer, () => `heals ${target.getDebugName()} by ${amount}`);
  if (excess > 0) tellEveryone(target, cpu => cpu.onSeePeopleCureToInjure(target, excess));
  healer.getCPU()?.onCureOther(target);
  dragonEvents(target)?.onPeopleBeCure(target);
  // The record and the label take the amount after the cap, with any overflow still in it.
  handleFightRecordAddHp(amount, healer, target);
  if (cureOverflow > 0) healer.getCPU()?.onCureOtherOverflow(heal.skills?.q_id ?? 0, cureOverflow, target);
  FightTextUtil.showAddHpText(target, amount);
}

/**
 * Floors after each stage: 9 with 5000 in the first rates gives 13, and 5000 in the last gives 19,
 * where a single floor would give 20.
 */
function withRates(
  heal: ValueStructAddHp,
  { fightDataGetter: healer }: Player3D,
  { fightDataGetter: target }: Player3D,
) {
  let amount = heal.value;
  if (!heal.ignoreRateLevel0) {
    const rate =
      (healer?.getCureUpRate() || 0) + (healer?.getDmgAddRate() || 0) + (target?.getCureRecUpRate() || 0);
    amount = Math.floor(amount * (1 + rate / WHOLE));
  }
  return Math.floor(amount * (1 + (target?.getCureRecUpRateLevel1() || 0) / WHOLE));
}

/** Whether a heal reaches its target as a heal. An inverted one costs its hit points here. */
function arrives(amount: number, heal: ValueStructAddHp, healer: Player3D, target: Player3D): boolean {
  if (feignsDeath(target) || (target.isDie() && !canStillBeSaved(target))) return false;
  if (target.fightDataGetter?.getIsCureInverse()) {
    // Marked as counting from hit points, and barred from criticals, rebounds and links, so the
    // loss goes no further.
    const loss = new ValueStruct(amount, heal.skills, BeInjureType.Skill, true);
    loss.canCrit = loss.canBeReboundInjure = loss.canBeTriggerBeInjureTogether = false;
    handleValueStructSingleLoseHp(loss, healer, target);
    return false;
  }
  // The hooks share one event, so it is read only after all have answered.
  const event = new SkillParamEx();
  tellEveryone(target, cpu => cpu.onSeePeopleBeCure(target, event));
  return event.canBeCure;
}

export function handlePlayerSuckBlood(attacker: Player3D, damage: number) {
  stealLife(attacker, damage, attacker.fightDataGetter?.getSuckBlood());
}

export function handlePlayerCritSuckBlood(attacker: Player3D, damage: number) {
  stealLife(attacker, damage, attacker.fightDataGetter?.getCritSuckBlood());
}

export function handlePlayerSkillSuckBlood(attacker: Player3D, damage: number) {
  stealLife(attacker, damage, attacker.fightDataGetter?.getSkillSuckBlood());
}

/**
 * A missing rate counts as 0 and steals nothing.
 */
function stealLife(attacker: Player3D, damage: number, rate = 0) {
  if (rate <= 0) return;
  const heal = new ValueStructAddHp((damage * rate) / WHOLE);
  // the damage has had the attacker's increases already
  heal.ignoreRateLevel0 = true;
  handleAddHpStructSingle(heal, attacker, attacker);
}
