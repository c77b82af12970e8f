/*
 * Turns the formula columns of a skill or buff row into the number that its effect uses. The
 * formula chooses between the row's own value and a base, which WStatusUtil works out from the
 * row's value object and value type through a CalculateValueGetter. Skills and buffs take parallel
 * paths that differ in the source of the value, in what the getter is given and in the rounding.
 * Two further checks ask whether such a base is the target's hp.
 */
import { WHOLE } from '../../../data/config/shares';
import type { Player3D } from '../../fighter/player3D';
import { CalculateValueGetter } from '../buffs/calculateValueGetter';
import type { PreCalculateAttackParam } from '../damage/hitRecords';
import type { BuffRow, SkillRow } from '../rows';
import { fightLog } from '../util/fightLog';
import { reportOnce } from './reportOnce';
import { getSkillsValue } from './skillValues';
import { StatusId } from './statusId';
import type { GetCalculateValueParam } from './valueTypes';
import { TARGET_CASTER, WStatusUtil } from './wStatusUtil';

type Fighter = Player3D | null;

/** A row's `q_effectFormula`. */
export enum EffectFormula {
  Fixed = 1,
  ShareOfBase = 2,
  TimesBase = 3,
}

/** The `q_triggerTarget` of a buff whose values go to its carrier, and the target code that means the same. */
const TO_CARRIER = 2;
const TARGET_GIVEN = 1;

export function effectFormula_2_value(
  skills: SkillRow,
  self: Fighter,
  target: Fighter,
  attackTarget: Fighter,
  param: GetCalculateValueParam,
  preCalculation: PreCalculateAttackParam | null,
): number {
  // A deleted fighter on either side gives 0 under all formulas. A null one passes: a fixed value
  // needs no fighter, and the other formulas get a base of 0 when self is null.
  if (self?.isDeleted || target?.isDeleted) return 0;
  const value = getSkillsValue(skills, self);
  // Kept as a function, so that a fixed value or an unknown formula never sets off the base
  // calculation.
  const base = () => getCalValue(skills, self, target, attackTarget, param, preCalculation);
  switch (skills.q_effectFormula) {
    case EffectFormula.Fixed:
      return value;
    case EffectFormula.ShareOfBase:
      return shareOf(base(), value, self, 'skill', skills.q_id);
    case EffectFormula.TimesBase:
      // Not rounded here: a value of 1.5 on a base of 33 gives 49.5, where the buff version gives
      // 49.
      return value * base();
    default:
      reportOnce(`Skill ${skills.q_id} has no effect formula ${skills.q_effectFormula}`);
      return 0;
  }
}

/** Unlike that of a skill, the third formula of a buff rounds down. */
export function effectFormula_2_value_buff(
  buffs: BuffRow,
  self: Fighter,
  target: Fighter,
  attackTarget: Fighter,
  param: GetCalculateValueParam,
): number {
  if (self?.isDeleted || target?.isDeleted) return 0;
  switch (buffs.q_effectFormula) {
    case EffectFormula.Fixed:
      return buffs.q_fixed;
    case EffectFormula.ShareOfBase:
      return shareOf(
        getCalValueBuff(buffs, self, target, attackTarget, param),
        buffs.q_fixed,
        self,
        'buff',
        buffs.q_id,
      );
    case EffectFormula.TimesBase:
      return Math.floor(getCalValueBuff(buffs, self, target, attackTarget, param) * buffs.q_fixed);
    default:
      reportOnce(`Buff ${buffs.q_id} has no effect formula ${buffs.q_effectFormula}`);
      return 0;
  }
}

function shareOf(base: number, rate: number, self: Fighter, cause: 'skill' | 'buff', id: number): number {
  // A base of 2505 at a rate of 1500 is 375.75 and gives 375. Rounding goes towards minus
  // infinity, so a base of -2505 gives -376.
  const share = Math.floor((base * rate) / WHOLE);
  const reason = () => `${(100 * rate) / WHOLE} % of ${Math.floor(base)}`;
  if (self) fightLog(self, () => `has ${share} by ${cause} ${id}: ${reason()}`);
  return share;
}

export function getCalValue(
  skills: SkillRow,
  self: Fighter,
  target: Fighter,
  attackTarget: Fighter,
  param: GetCalculateValueParam,
  preCalculation: PreCalculateAttackParam | null,
): number {
  if (!self) return 0;
  const getter = new CalculateValueGetter(self, target, skills, preCalculation, countsDynamicBonus(skills));
  const { q_valueObject, q_valueType } = skills;
  return WStatusUtil.getCalculateValue(q_valueObject, q_valueType, self, target, attackTarget, param, getter);
}

export function getCalValueBuff(
  buffs: BuffRow,
  self: Fighter,
  target: Fighter,
  attackTarget: Fighter,
  param: GetCalculateValueParam,
): number {
  if (!self) return 0;
  // The getter receives neither a skill row nor a preliminary attack, unlike the one made for a
  // skill.
  const getter = new CalculateValueGetter(self, target, null, null, countsDynamicBonus(buffs));
  const { q_valueObject, q_valueType } = buffs;
  return WStatusUtil.getCalculateValue(q_valueObject, q_valueType, self, target, attackTarget, param, getter);
}

/**
 * A fixed value never reads the base, so its value object and type do not matter here.
 */
export function isPercentInjureFromTargetHp_Skills(skills: SkillRow): boolean {
  return (
    skills.q_effectFormula !== EffectFormula.Fixed &&
    WStatusUtil.isTargetPercentHP(skills.q_skill_target, skills.q_valueObject, skills.q_valueType)
  );
}

export function isPercentInjureFromTargetHp_Buffs(buffs: BuffRow): boolean {
  // The trigger target is translated into the codes that isTargetPercentHP takes: 2 becomes 1, and
  // any other number counts as the caster.
  const targetCode = buffs.q_triggerTarget === TO_CARRIER ? TARGET_GIVEN : TARGET_CASTER;
  return (
    buffs.q_effectFormula !== EffectFormula.Fixed &&
    WStatusUtil.isTargetPercentHP(targetCode, buffs.q_valueObject, buffs.q_valueType)
  );
}

/** The dynamic damage bonus cannot be part of its own base. */
const countsDynamicBonus = (row: SkillRow | BuffRow) => row.q_main_effect !== StatusId.DynamicDmgAdd;
