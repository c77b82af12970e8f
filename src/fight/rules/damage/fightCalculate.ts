/*
 * Works out the numbers of one strike: whether it misses or is critical, and how much an attack or
 * a skill deals. Both damage methods start from a common base of attack against defence, multiply
 * in the jobs, and end with the level factors. A list shared by the module gathers the log's text
 * on the way: the base step empties it and the level step prints it, so the order of these steps
 * matters. Rates count in parts of `WHOLE`, but resistances to elements in hundredths.
 */
import { GameConfig } from '../../../core/gameConfig';
import { D3Const } from '../../../d3/core/d3Const';
import { FightDebugSetting } from '../../../d3/core/fightDebugSetting';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { D3ProtoManager } from '../../../data/config/d3ProtoManager';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_god_fire, q_god_lv } from '../../../data/config/godTables';
import { q_lvattr_base } from '../../../data/config/monsterTables';
import { WHOLE } from '../../../data/config/shares';
import { q_account_lvpre, q_lvpre } from '../../../data/config/skillTables';
import { random } from '../../../framework/random';
import { numberPairs } from '../../../framework/utils/text';
import type { Player3D } from '../../fighter/player3D';
import { onFightReset } from '../../registry';
import { isSkillSureCrit } from '../statuses/skillValues';
import { fightLog } from '../util/fightLog';
import {
  type CalculateInjureAttackParam,
  type CalculateInjureSkillParam,
  type PreCalculateAttackParam,
  UseSkillEnum,
  type ValueStruct,
} from './hitRecords';

/** What `calInjureAttack` answers in place of damage. */
export const NO_ATTRIBUTES = -1;
/**
 * A negative answer is a code and no amount, so callers must test for it before they use the
 * result as damage.
 */
export const IMMUNE_TO_NORMAL_ATTACKS = -2;

/** No reduction takes more of a hit than leaves this. */
export const LEAST_DAMAGE_SHARE = 0.2;
/**
 * Whatever the dodge rate, the chance to hit stays at one half or more.
 */
const LEAST_HIT_RATE = 5000;
/**
 * Caps the ordinary rate only; the forced rate is added after it.
 */
const MOST_CRIT_RATE = 5000;
const LEAST_CRIT_DAMAGE = 12000;
const K_PER_LEVEL_KEY = 1000610;

// by job or element, from 1
const JOB_DAMAGE = [
  'getToWorDmgAddRate',
  'getToAsaDmgAddRate',
  'getToAstDmgAddRate',
  'getToMagDmgAddRate',
  'getToTakDmgAddRate',
] as const;
/**
 * Picked by the attacker's job and read from the target, whereas the increases above are picked by
 * the target's job and read from the attacker.
 */
const JOB_REDUCTION = [
  'getToWorDmgReduceRate',
  'getToAsaDmgReduceRate',
  'getToAstDmgReduceRate',
  'getToMagDmgReduceRate',
  'getToTakDmgReduceRate',
] as const;
/**
 * The position is the element's number less one, so the order must not change.
 */
const RESISTANCE = [
  'getAniElementShui',
  'getAniElementHuo',
  'getAniElementMu',
  'getAniElementAn',
  'getAniElementGuang',
] as const;

const tables = D3ProtoManager.Instance;
/**
 * Sorted from high to low, so that the first key not above a difference is the nearest lower one.
 */
const levelRestrainKeys = tables
  .getQLvpreProtos()
  .derive(rows => rows.map(row => row.q_id).sort((a, b) => b - a));
/** By god level: pairs of a reincarnation level and its K. */
const kOfGods = q_god_lv.derive(
  rows => new Map(rows.map(row => [row.q_id, numberPairs(row.q_defend_param)])),
);
/**
 * Catches NaN, which passes through `Math.max` and `Math.min` and would make each comparison with
 * a roll false.
 */
const numberOr = (value: number, otherwise: number) => (Number.isNaN(value) ? otherwise : value);

/** The formulas of one strike. */
export class FightCalculate {
  /**
   * 0 means not read yet.
   */
  private static m_k = 0;

  /** Forgets what was read from the tables. */
  static reset() {
    FightCalculate.m_k = 0;
  }

  /** A charm turns a fighter against its team. */
  static isNowSameTeam(a: Player3D, b: Player3D): boolean {
    if (a === b) return true;
    if (!a.fightDataGetter || !b.fightDataGetter) return false;
    // Teammates of whom one is charmed are opponents; a charmed fighter and an uncharmed opponent
    // count as one team. If both are charmed, the teams decide as usual.
    return (
      (a.teamID === b.teamID) === (a.fightDataGetter.getIsBeCharm() === b.fightDataGetter.getIsBeCharm())
    );
  }

  static isMiss({ fightDataGetter: attacker }: Player3D, { fightDataGetter: target }: Player3D): boolean {
    if (FightDebugSetting.lockHit || !attacker || !target) return false;
    // A hit rate of 7000 against a dodge rate of 1000 gives 0.6, so a roll of 0.61 misses and 0.6
    // hits.
    return (
      random() > numberOr(Math.max(attacker.getHitRate() - target.getDodgeRate(), LEAST_HIT_RATE) / WHOLE, 1)
    );
  }

  static isCrit(attacker: Player3D, target: Player3D, value: ValueStruct | null): boolean {
    // The debug lock comes before everything else, even the test for the dead.
    if (FightDebugSetting.lockCrit) return random() <= FightDebugSetting.lockCritValue;
    if (attacker.isDeleted || target.isDeleted || attacker.isDie() || target.isDie()) return false;
    const own = attacker.fightDataGetter;
    const other = target.fightDataGetter;
    if (!own || !other) return false;
    // Such a skill needs no roll, so neither the cap nor the target's resistance matters.
    if (value?.skills && isSkillSureCrit(value.skills, attacker)) return true;
    const rate = Math.max(0, Math.min(own.getCritRate() - other.getAntiCritRate(), MOST_CRIT_RATE));
    // With the ordinary part at its cap of 0.5, a forced rate of 2500 makes 0.75. Strictly less,
    // so a chance of 0 never succeeds.
    return random() < numberOr(rate / WHOLE + own.getForceCritRate() / WHOLE, 0);
  }

  static calCritInjure(attacker: Player3D, { fightDataGetter: other }: Player3D): number {
    const own = attacker.fightDataGetter;
    if (!own || !other) return 1;
    const rate = Math.max(LEAST_CRIT_DAMAGE, own.getForceRate() - other.getCritDmgReduceRate());
    const times = numberOr(rate / WHOLE, 1);
    fightLog(attacker, () => `strikes critically: x ${times}`);
    return times;
  }

  /** The weight of a step of the normal attack, of 10000. */
  static getGodComatr({ isDeleted, fightDataGetter: own }: Player3D, useSkillEnum: number): number {
    if (isDeleted || !own) return WHOLE;
    // `||` and not `??`: a weight of 0 counts as unset and gives the full weight.
    if (useSkillEnum === UseSkillEnum.Attack1) return own.getComatr1() || WHOLE;
    if (useSkillEnum === UseSkillEnum.Attack2) return own.getComatr2() || WHOLE;
    if (useSkillEnum === UseSkillEnum.Attack3) return own.getComatr3() || WHOLE;
    // Skills and other kinds of use aren't weighted by a step.
    return WHOLE;
  }

  static calJobRestrain(
    { fightDataGetter: attacker }: Player3D,
    { fightDataGetter: target }: Player3D,
  ): number {
    // Jobs count from 1. One outside the list finds no name, and the increase is 0.
    const rate = target && JOB_DAMAGE[target.getJob() - 1];
    return attacker && rate ? attacker[rate]() / WHOLE : 0;
  }

  static calJobReduceRate(
    { fightDataGetter: attacker }: Player3D,
    { fightDataGetter: target }: Player3D,
  ): number {
    // With this switch on, the reduction takes nothing off the damage here.
    if (D3Const.BASE_REDUCE_TO_HPMAX) return 0;
    const rate = attacker && JOB_REDUCTION[attacker.getJob() - 1];
    return target && rate ? target[rate]() / WHOLE : 0;
  }

  /** Both job terms as one factor. */
  static jobFactor(attacker: Player3D, target: Player3D): number {
    // An increase of 2500 and a reduction of 1000 make 1.15. `|| 0` turns a NaN from either term
    // into no change.
    return (
      1 +
      (FightCalculate.calJobRestrain(attacker, target) || 0) -
      (FightCalculate.calJobReduceRate(attacker, target) || 0)
    );
  }

  static calLevelRestrain(difference: number): number {
    // `difference` is attacker less target. Below the lowest key nothing is found, and the factor
    // is 1.
    const row = q_lvpre.find(levelRestrainKeys().find(key => difference >= key));
    return row ? 1 + row.q_lvdif_factor / WHOLE : 1;
  }

  static calAccountLevelRestrain(difference: number): number {
    // Needs a row for exactly this difference; there is no fall to a lower one.
    const row = q_account_lvpre.find(difference);
    return row ? 1 + row.q_lvdif_factor / WHOLE : 1;
  }

  static calElementRestrain(attacker: Player3D, target: Player3D): number {
    if (attacker.isDeleted || target.isDeleted || !attacker.fightDataGetter || !target.fightDataGetter)
      return 1;
    const resistance = RESISTANCE[attacker.fightDataGetter.getElement() - 1];
    if (!resistance) return 1;
    // A resistance of 20 leaves 0.8. One above 100 stops at 0 instead of healing, and a negative
    // one raises the damage.
    const share = Math.max(0, (100 - target.fightDataGetter[resistance]()) / 100);
    if (share !== 1) fightLog(target, () => `meets the other's element: x ${share}`);
    return share;
  }

  /** The defence that halves the damage to this fighter. */
  static getKValue(target: Player3D): number {
    const level = target.fightDataGetter?.getLevel() ?? 1;
    if (!target.isMonster) return FightCalculate.getKCombine(level, target.identity.safeGetReincarnateLv());
    // A monster's K comes from the row of its level, or else from the K per level times its level.
    return Number(q_lvattr_base.find(level)?.q_defend_param ?? FightCalculate.getK() * level);
  }

  static getKCombine(level: number, reincarnateLv: number): number {
    // The reincarnation level must match exactly. Without a row or a pair, K grows with the level:
    // 12 per level makes 1200 at level 100.
    const pair = kOfGods()
      .get(level)
      ?.find(pair => pair[0] === reincarnateLv);
    return pair?.[1] ?? FightCalculate.getK() * level;
  }

  static getK(): number {
    // Reads the table once and keeps the number. A missing row gives NaN, which becomes 0, and 0
    // is looked up again on the next call.
    return (FightCalculate.m_k ||= Number(q_globalcfg.find(K_PER_LEVEL_KEY)?.q_val) || 0);
  }

  static getD(godFireLevel?: number): number {
    return godFireLevel && godFireLevel > 0 ? (q_god_fire.find(godFireLevel)?.q_godfire_defence ?? 0) : 0;
  }

  /** The share of a hit that gets through so much defence of the target. */
  static throughDefence(defence: number, target: Player3D): number {
    // Defence equal to K lets half through, and three times K a quarter. No defence is answered
    // first, which also avoids 0 / 0 when K is 0.
    return defence ? 1 - defence / (defence + FightCalculate.getKValue(target)) : 1;
  }

  /** Not yet a whole number: critical hits and elements come first. */
  static calInjureAttack(param: CalculateInjureAttackParam): number {
    const { self, target } = param;
    const own = self?.fightDataGetter;
    const other = target?.fightDataGetter;
    if (!own || !other) return NO_ATTRIBUTES;
    // Tested before the debug locks, so a locked damage doesn't break the immunity.
    if (other.getIgnoreNormalAttack() && !own.getBreakIgnoreNormalAttack()) return IMMUNE_TO_NORMAL_ATTACKS;
    // The lock of one side wins over the lock for all. Locked values skip every factor and the log
    // line.
    const locked = lockedInjure(self);
    if (locked !== null) return locked;
    if (FightDebugSetting.lockAllSkillInjure) return FightDebugSetting.lockAllSkillInjureValue;

    const increase = own.getDmgAddRate() + own.getDynamicDmgAddRate(target);
    // Must come before the factors below, since it empties their list.
    let damage = baseDamage(
      self,
      target,
      param.preCalculateAttackParam,
      own.getNormalAttackIgnoreDefenceRate(),
      increase,
    );
    damage *= factor('step of the attack', FightCalculate.getGodComatr(self, param.useSkillEnum) / WHOLE);
    damage *= factor('jobs', FightCalculate.jobFactor(self, target));
    const added = own.getNormalAttackInjureAddPer();
    // The floor of 1 holds only when there is an addition: -9999 on 1000 leaves 0.1, which becomes
    // 1.
    if (added) damage = Math.max(1, damage * factor('more for attacks', (WHOLE + added) / WHOLE));
    return byLevels(damage, self, target, param);
  }

  static calInjureSkill(param: CalculateInjureSkillParam, withDynamicDmgAdd: boolean): number {
    const { self, target } = param;
    const own = self?.fightDataGetter;
    // Missing attributes answer 0 here, not a negative code as for attacks.
    if (!own || !target?.fightDataGetter) return 0;
    const locked = lockedInjure(self);
    if (locked !== null) return locked;

    const dynamic = withDynamicDmgAdd ? own.getDynamicDmgAddRate(target) : 0;
    // All increases go into one sum, from which the reduction is later taken, so they add up and
    // don't multiply.
    const increase = own.getDmgAddRate() + own.getSkillDmgAdd() + dynamic;
    const damage = baseDamage(
      self,
      target,
      param.preCalculateAttackParam,
      own.getSkillIgnoreDefenceRate(),
      increase,
    );
    const jobs = factor('jobs', FightCalculate.jobFactor(self, target));
    // Rounded down only at the very end, after the level factors.
    return Math.floor(byLevels(damage * jobs, self, target, param));
  }
}

onFightReset(FightCalculate.reset);

const factors: string[] = [];

/** A factor of the damage that is being worked out. The fight's log names those that change it. */
function factor(name: string, value: number): number {
  // Only the log's text is rounded; the value goes back untouched, so a call can stand inside a
  // product.
  if (PlayerUtil.showFightLog && value !== 1) factors.push(`${name} ${Number(value.toFixed(3))}`);
  return value;
}

function lockedInjure({ teamID }: Player3D): number | null {
  if (FightDebugSetting.lockGodInjure && teamID === GameConfig.TEAM_ID_MY)
    return FightDebugSetting.lockGodInjureValue;
  if (FightDebugSetting.lockEnemyInjure && teamID === GameConfig.TEAM_ID_ENEMY)
    return FightDebugSetting.lockEnemyInjureValue;
  return null;
}

/** Attack against defence, with the increases and reductions that attacks and skills share. */
function baseDamage(
  self: Player3D,
  target: Player3D,
  settled: PreCalculateAttackParam | null,
  ignoreRate: number,
  increase: number,
): number {
  const own = self.fightDataGetter!;
  const other = target.fightDataGetter!;
  const ignored = ignoreRate + (settled?.ignoreDefenceWithValue ?? 0);
  // Ignored shares add up: 5000 and 2500 of defence 4000 leave 1000. More than 10000 would make
  // the defence negative, so it stops at 0.
  const defence = settled?.ignoreDefence ? 0 : Math.max(0, other.getDefence() * (1 - ignored / WHOLE));
  // Increases of 7500 against a reduction of 2500 give 1.5.
  const share = Math.max(LEAST_DAMAGE_SHARE, 1 + (increase - other.getDmgReduceRate()) / WHOLE);
  // Emptied in place before the first factor, so that the text of the previous strike doesn't run
  // into this one.
  factors.length = 0;
  const attack = factor('attack', own.getAttack());
  const damage =
    attack *
    factor('through defence', FightCalculate.throughDefence(defence, target)) *
    factor('increases less reductions', share);
  return damage * factor('plus', 1 + (own.getInjurePlus() + other.getBeInjurePlus()) / WHOLE);
}

/** The last factors, and the line that tells why a hit does so much. Only the attacker's reincarnations count. */
function byLevels(
  damage: number,
  self: Player3D,
  target: Player3D,
  param: CalculateInjureSkillParam,
): number {
  const own = self.fightDataGetter!;
  const other = target.fightDataGetter!;
  if (param.enableLvRestrain) {
    // Reincarnations count as extra levels for the attacker, which widens the difference in its
    // favour.
    const level = own.getLevel() + self.identity.safeGetReincarnateLv() * D3Const.ReincarnateLvTo;
    damage *= factor('levels', FightCalculate.calLevelRestrain(level - other.getLevel()));
  }
  if (param.enableAccountLvRestrain)
    damage *= factor(
      "players' levels",
      FightCalculate.calAccountLevelRestrain(own.getAccountLevel() - other.getAccountLevel()),
    );
  // Shows the damage rounded down, while the exact value is returned for the steps that follow.
  fightLog(self, () => `has ${Math.floor(damage)} for ${target.getDebugName()}: ${factors.join(' x ')}`);
  return damage;
}
