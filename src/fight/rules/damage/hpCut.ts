/*
 * Brings finished damage to a fighter's hit points, and holds the checks and factors that the
 * other damage steps borrow. A hit goes through handlePlayerBeInjure to health.beInjure, and a
 * part of it may be put off into qbtInjureDelayNumber of the fighter's skill data.
 * payDelayedInjure empties that store later; like a plain loss of hit points it uses loseHp, shows
 * its own label and ends in handleValueStructStep2. Callers of handlePlayerBeInjure see to the
 * label and the death step themselves.
 */
import { FightDebugSetting } from '../../../d3/core/fightDebugSetting';
import { WHOLE } from '../../../data/config/shares';
import { TEAM_ENEMY } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { buffCanBeInjure, buffCanBeInjureForSeal, buffIsIgnorePercentHpInjure } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { feignsDeath, fightOf, isFightOver, isGone } from '../util/people';
import { handleFightRecord } from '../util/statistics';
import { handleValueStructStep2 } from './death';
import { FightCalculate, LEAST_DAMAGE_SHARE } from './fightCalculate';
import { showInjureText } from './fightTextUtil';
import { SkillParamEx, ValueStruct } from './hitRecords';

/** The last step of all damage. Answers what the label shows, also where the target takes nothing. */
export function handlePlayerBeInjure(
  target: Player3D,
  damage: number,
  source: Player3D | null,
  beInjureType: number,
  isSpecial = false,
): number {
  let amount = Math.round(damage);
  if (target.isDeleted || !canBeInjured(source, target) || feignsDeath(target)) return amount;
  // The parameter is not read back, so a change made to its cutHp in this call does not reach the
  // amount.
  target.getCPU()?.onStep2ToCutHp(new SkillParamEx({ cutHp: amount }));
  const { skillData } = target.getFightData();
  if (skillData.qbtInjureDelayEnable) {
    const delayed = (amount * skillData.qbtInjureDelayPercent) / WHOLE;
    amount = Math.round(amount - delayed);
    // With 1000 damage, a delay of 3000 and a cut of 2000, 300 is put off, 700 is taken now and
    // 240 goes into the store. The store adds up over hits until payDelayedInjure clears it.
    skillData.qbtInjureDelayNumber += (delayed * (WHOLE - skillData.qbtInjureDelayCutPercent)) / WHOLE;
    fightLog(target, () => `delays ${delayed} damage, and holds ${skillData.qbtInjureDelayNumber}`);
  }
  target.health.beInjure(amount, source, beInjureType, isSpecial);
  return amount;
}

/** Delayed damage lands once nothing delays it any more. The statistics have counted it with its hits. */
export function payDelayedInjure(fighter: Player3D) {
  const { skillData, lastBeInjureSourcePID } = fighter.getFightData();
  if (skillData.qbtInjureDelayEnable || !skillData.qbtInjureDelayNumber) return;
  const owed = new ValueStruct(skillData.qbtInjureDelayNumber);
  // Cleared before the hit points fall, so that a call from within the death step finds nothing to
  // pay twice. The debt also lapses if the fighter turns out to be gone or to feign death.
  skillData.qbtInjureDelayNumber = 0;
  if (owed.value <= 0 || isGone(fighter) || feignsDeath(fighter)) return;
  // If the last attacker is not found, the fighter counts as its own source.
  const source = fightOf(fighter)?.field.getPlayerManager().getPlayer(lastBeInjureSourcePID) ?? fighter;
  fighter.health.loseHp(owed.value);
  showInjureText(owed, owed.value, source, fighter, false);
  handleValueStructStep2(owed, source, fighter, owed.value);
}

/** A loss of hit points that passes shields, passive skills and teammates. */
export function handleValueStructSingleLoseHp(value: ValueStruct, source: Player3D, target: Player3D) {
  if (isOutOfHarm(target)) return;
  const loss = Math.floor(effectiveValue(value, target));
  // The negation stops NaN as well as zero. It comes before the debug lock, so the lock cannot
  // turn a loss of nothing into damage.
  if (!(loss > 0)) return;
  const amount = unlessLocked(loss);
  target.health.loseHp(amount);
  fightLog(target, () => `loses ${amount} hit points`);
  handleFightRecord(amount, source, target, value.isPercentInjureFromTargetHp);
  showInjureText(value, amount, source, target, false);
  handleValueStructStep2(value, source, target, amount);
}

/** What is left of damage that a fighter takes over from another. */
export function handleBeInjureCut(fighter: Player3D, amount: number): number {
  const own = fighter.fightDataGetter;
  if (!own) return amount;
  // A reduction of 2000 and a plus of 1000 give 0.8 * 1.1, so 1000 becomes 880 before the defence
  // has its share. The result is not rounded.
  return (
    amount *
    FightCalculate.throughDefence(own.getDefence(), fighter) *
    Math.max(LEAST_DAMAGE_SHARE, 1 - own.getDmgReduceRate() / WHOLE) *
    (1 + own.getBeInjurePlus() / WHOLE)
  );
}

/** Puts a fixed amount through the defence and the rates of both fighters. */
export function handleBeInjureCutType2(
  attacker: Player3D | null,
  target: Player3D | null,
  amount: number,
): number {
  const own = attacker?.fightDataGetter;
  const other = target?.fightDataGetter;
  if (!own || !other) return amount;
  // The attacker's bonus and the target's reduction are netted before they multiply: 3000 against
  // 1000 gives 1.2, not 1.3 * 0.9.
  return (
    amount *
    FightCalculate.throughDefence(other.getDefence(), target) *
    Math.max(LEAST_DAMAGE_SHARE, 1 + (own.getDmgAddRate() - other.getDmgReduceRate()) / WHOLE) *
    (1 + (own.getInjurePlus() + other.getBeInjurePlus()) / WHOLE) *
    FightCalculate.jobFactor(attacker, target)
  );
}

/** Whom no damage reaches. */
export const isOutOfHarm = (target: Player3D) => isGone(target) || feignsDeath(target) || isFightOver(target);

export const canBeInjured = (source: Player3D | null, target: Player3D) =>
  buffCanBeInjure(target) && buffCanBeInjureForSeal(source, target);

/** Damage that counts from the target's hit points is nothing to some targets. */
export function effectiveValue(value: ValueStruct, target: Player3D): number {
  if (!value.isPercentInjureFromTargetHp) return value.value;
  // The rule of the fight spares the enemy team alone; the buff spares its bearer on either team.
  const spared = target.teamID === TEAM_ENEMY && fightOf(target)?.rules.team2IgnorePerInjure;
  return spared || buffIsIgnorePercentHpInjure(target) ? 0 : value.value;
}

export const unlessLocked = (amount: number) =>
  FightDebugSetting.lockAllSkillInjure ? FightDebugSetting.lockAllSkillInjureValue : amount;
