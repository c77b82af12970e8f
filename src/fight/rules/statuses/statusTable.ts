import { WHOLE } from '../../../data/config/shares';
import { H5Console } from '../../../framework/h5Console';
import { FightFunc } from '../damage/fightFunc';
import type { BaseStatus } from './baseStatus';
import { isPercentInjureFromTargetHp_Buffs, isPercentInjureFromTargetHp_Skills } from './effectFormulas';
import {
  type InstantValue,
  STATUS_ATTRIBUTES,
  type StatusAttribute,
  type StatusFlag,
  type StatusResult,
} from './statusResult';

/** What one number of status does. */
export interface StatusRule {
  /** Whether it takes effect. Without a test it always does. */
  test?: (status: BaseStatus) => boolean;
  /** Writes what it yields. Without this it leaves no result. */
  fill?: (result: StatusResult, status: BaseStatus) => void;
}

type Value = (status: BaseStatus) => number;
type NumberField = InstantValue | StatusAttribute | 'transferInjurePer' | 'bearPer';

const FIRST_RAISE = 301;
const FIRST_DROP = 401;
/** The attribute statuses that test conditions and chance. Not every drop follows its raise: see 320 and 420. */
const GATED_ATTRIBUTES: readonly number[] = [303, 313, 320, 332, 333, 340, 403, 413, 432, 433, 440];

// The order of conditions and chance decides how many numbers are drawn, so it is part of each rule.
const conditionsThenChance = (status: BaseStatus) => status.conditionsHold() && status.rollSkillChance();
const chanceThenConditions = (status: BaseStatus) => status.rollSkillChance() && status.conditionsHold();

const ownValue: Value = status => status.effectFormula_2_value();

const plain = (field: NumberField, value = ownValue): StatusRule => ({
  fill(result, status) {
    result[field] = value(status);
  },
});

const gated = (field: NumberField, value = ownValue): StatusRule => ({
  ...plain(field, value),
  test: status => (status.getBuffs() ? status.rollBuffChance() : conditionsThenChance(status)),
});

const heal = (field: NumberField, value = ownValue): StatusRule => ({
  ...plain(field, value),
  test: status => (status.getBuffs() ? status.rollBuffChance() : chanceThenConditions(status)),
});

/** Damage and its kin. Given both rows, these alone go by the skill's. */
const instant = (field: InstantValue, cut?: (status: BaseStatus, value: number) => number): StatusRule => ({
  test: status => (status.getSkills() ? conditionsThenChance(status) : status.rollBuffChance()),
  fill(result, status) {
    const skills = status.getSkills();
    const value = skills ? status.skillValue() : status.buffValue();
    result[field] = cut ? cut(status, value) : value;
    // Anger is never a share of hit points.
    if (field === 'injureSp') return;
    result.isPercentInjureFromTargetHp = skills
      ? isPercentInjureFromTargetHp_Skills(skills)
      : isPercentInjureFromTargetHp_Buffs(status.getBuffs()!);
  },
});

const sets = (flag: StatusFlag, to: boolean): StatusRule => ({
  fill(result) {
    result[flag] = to;
  },
});

const NOTHING: StatusRule = {};
const FAILS: StatusRule = { test: () => false };

function attributeRules(firstId: number, value: Value): Record<number, StatusRule> {
  return Object.fromEntries(
    STATUS_ATTRIBUTES.map((field, index) => {
      const id = firstId + index;
      return [id, (GATED_ATTRIBUTES.includes(id) ? gated : plain)(field, value)];
    }),
  );
}

function cutByDefence(status: BaseStatus, damage: number): number {
  const self = status.getSelf();
  const target = status.getTarget();
  return self && target ? FightFunc.handleBeInjureCutType2(self, target, damage) : damage;
}

/** A healer's first few heals of this kind are whole; each one after them is a share of the one before. */
function decayedHeal(status: BaseStatus): number {
  const whole = ownValue(status);
  const healer = status.getSelf()?.getFightData().skillData;
  if (!healer) return whole;
  const decays = healer.cureDecreaseCount++ - healer.cureDecreaseProtectCount + 1;
  let value = whole;
  for (let i = 0; i < decays; i++) value *= healer.cureDecreasePer / WHOLE;
  H5Console.log(decays > 0 ? `The heal decays ${decays} times, to ${value}` : 'The heal does not decay');
  return value;
}

/** Every status by its number, but for the two that act by themselves: `Status706` and `Status901`. */
export const STATUS_RULES: Readonly<Record<number, StatusRule | undefined>> = {
  100: NOTHING,
  101: instant('injureHp'),
  102: instant('injureSp'),
  103: instant('addInjureHp'),
  104: instant('addInjureHpPer'),
  105: instant('specialInjureHp'),
  106: instant('holyInjureHp'),
  107: instant('loseHp'),
  108: instant('injureHp', cutByDefence),

  201: heal('hp'),
  202: gated('sp'),
  203: heal('hp', decayedHeal),
  204: heal('addHpLevel1'),

  ...attributeRules(FIRST_RAISE, ownValue),
  ...attributeRules(FIRST_DROP, status => 0 - ownValue(status)),
  302: plain('spMax', status => status.skillValue()),
  311: plain('moveSpeedUpRate', status => status.autoGetFormulaValue()),
  326: plain('attackAngerUpRate', status => status.autoGetFormulaValue()),
  411: plain('moveSpeedUpRate', status => 0 - status.autoGetFormulaValue()),
  426: plain('attackAngerUpRate', status => 0 - status.autoGetFormulaValue()),

  501: sets('canUseAllSkill', false),
  502: sets('canUseNormalAttack', false),
  503: sets('canMove', false),
  504: sets('forbidGetSp', true),
  505: sets('canBeCure', false),
  506: sets('mislead', true),
  507: sets('canUseBigSkill', false),

  601: sets('canBeInjureForSeal', false),
  602: sets('breakIgnoreNormalAttack', true),
  603: sets('ignoreControlAction', true),
  604: sets('ignorePercentHpInjure', true),
  605: {
    fill(result, status) {
      result.hasDynamicDmgAdd = true;
      result.dynamicDmgAddValue = ownValue(status);
    },
  },
  606: sets('canBeInjure', false),
  607: sets('ignoreNormalAttack', true),
  608: sets('ignoreCutSp', true),

  701: sets('beInjureTogether', true),
  702: sets('beCharm', true),
  703: NOTHING,
  704: plain('shield', status => status.buffValue()),
  705: NOTHING,
  707: sets('canTransferInjure', true),
  708: plain('transferInjurePer'),
  709: plain('bearPer'),
  710: {
    fill(result, status) {
      result.isInjureShareTag = true;
      result.injureShareReducePer = ownValue(status);
    },
  },
  711: sets('isCureInverse', true),

  801: FAILS,
  802: FAILS,
};
