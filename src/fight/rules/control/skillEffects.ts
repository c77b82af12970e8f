/*
 * Turns an evaluated status into changes on fighters. A status comes in already evaluated, or is
 * made and evaluated here from a skill's row; the skill's target number then picks the fighters,
 * and the result is applied to each of them in turn. A passive that answers a hit also hands in
 * the hit's record, whose damage is raised last. The additions named by a skill are looked up here
 * too, and the roll for resistance stands by itself at the end.
 */
import { D3Key } from '../../../d3/core/d3Key';
import { WHOLE } from '../../../data/config/shares';
import { q_skills } from '../../../data/config/skillTables';
import { WMath } from '../../../framework/gamelib/wMath';
import { WSkillsUtil } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { applyInstantValues } from '../buffs/instantValues';
import { type PreCalculateAttackParam, type SkillParamEx, UseSkillEnum } from '../damage/hitRecords';
import { idsOf, type SkillRow } from '../rows';
import type { BaseStatus } from '../statuses/baseStatus';
import { castOf } from '../statuses/buffTemplates';
import type { StatusResult } from '../statuses/statusResult';
import { fightLog } from '../util/fightLog';
import { isFightOver } from '../util/people';
import { applyPassiveAttr } from './passiveAttributes';
import { statusOf } from './passiveSkill';
import { SkillsConstant } from './skillsConstant';
import { collectSkillTarget } from './skillTargets';

/**
 * The types a skill may have to count as an addition. A row of another type is ignored even if a
 * `q_lowRank` names it.
 */
const ADDITION_TYPES: readonly number[] = [
  WSkillsUtil.T_ActiveAdd,
  WSkillsUtil.T_PassiveAdd,
  WSkillsUtil.T_PassiveAdd6,
  WSkillsUtil.T_DynamicPassive,
];

/** The skills that come with another, from its `q_lowRank`. */
export function collectAdditionSkill(list: string | null | undefined): SkillRow[] {
  if (!list) return [];
  // Keeps the order of the list; an id without a row or with another type drops out silently.
  return idsOf(list).flatMap(id => {
    const skill = q_skills.find(id);
    return skill && ADDITION_TYPES.includes(skill.q_type) ? [skill] : [];
  });
}

/** Whether an addition runs whenever its skill does. */
export function goesAlong(addition: SkillRow): boolean {
  // Wider than what a passive's success sets off: `PassiveHost` runs condition 16 alone.
  const code = Number(addition.q_condition);
  return code === SkillsConstant.c_0 || code === SkillsConstant.c_16;
}

/** Evaluates a skill's main effect and applies it to those whom the skill names. */
export function handleMainEffectAutoTarget(
  skill: SkillRow,
  caster: Player3D,
  target: Player3D | null,
  skillIndex = 0,
  useSkillEnum: number | null = null,
  settled: PreCalculateAttackParam | null = null,
) {
  // A new status for each call, unlike a passive's, which is kept. What the evaluation may read
  // has to be put in before `extra()`.
  const status = statusOf(skill, caster, target);
  status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_SKILLINDEX, skillIndex);
  status.setPreCalculateAttackParam(settled);
  status.extra();
  handleStatusResultAutoTarget(status, caster, target, null, useSkillEnum);
}

/** The cast of a hallow or a dragon: a skill without a target, and those that come with it without a condition. */
export function castWithAdditions(skill: SkillRow, caster: Player3D) {
  if (isFightOver(caster)) return;
  handleMainEffectAutoTarget(castOf(skill), caster, null);
  // Whether the caster is still there is asked anew for each addition, since the effects before it
  // may have removed him.
  for (const added of collectAdditionSkill(skill.q_lowRank))
    if (goesAlong(added) && !caster.isDeleted) handleMainEffectAutoTarget(castOf(added), caster, null);
}

/** Applies an evaluated status. With the record of a hit, its result may raise that hit's damage. */
export function handleStatusResultAutoTarget(
  status: BaseStatus,
  caster: Player3D,
  target: Player3D | null,
  hit: SkillParamEx | null = null,
  useSkillEnum: number | null = null,
) {
  const result = status.peekResult();
  const skill = status.getSkills();
  if (!result || !skill) return;
  // The fighters' changes come first, then immunities, then the hit, so a caller without a hit
  // still gets the first two.
  findTargetToDoStatus(status, caster, target, useSkillEnum);
  if (result.immuneBuffTyps.length) {
    for (const one of collectSkillTarget(skill, caster, target))
      for (const type of result.immuneBuffTyps) one?.getBuffManager().addImmuneBuffTypes(type);
  }
  if (!hit) return;
  // Rate before amount, so the amount is not multiplied: a hit of 101 with a rate of 500 gives
  // 106.05, cut down to 106, and an amount of 50 then makes 156.
  if (result.addInjureHpPer) {
    hit.cutHp = Math.floor(hit.cutHp * (1 + result.addInjureHpPer / WHOLE));
    fightLog(caster, () => `raises a hit by ${result.addInjureHpPer} of ${WHOLE} to ${hit.cutHp}`);
  }
  if (result.addInjureHp) {
    hit.cutHp += result.addInjureHp;
    fightLog(caster, () => `raises a hit by ${result.addInjureHp} to ${hit.cutHp}`);
  }
}

export function findTargetToDoStatus(
  status: BaseStatus,
  caster: Player3D,
  target: Player3D | null,
  useSkillEnum: number | null = null,
) {
  // held here, since what it sets off may evaluate a passive's status anew
  const result = status.peekResult();
  // Without a row there is no target number to choose by, so nothing is applied.
  const skill = status.getSkills();
  if (!result || !skill) return;
  for (const one of collectSkillTarget(skill, caster, target))
    if (one) apply(result, skill, caster, one, useSkillEnum);
}

export function handleStatusResultSingleTarget(
  status: BaseStatus,
  caster: Player3D,
  target: Player3D,
  useSkillEnum: number | null = null,
) {
  // The caller names the target, so the skill's own choice is passed over and a status without a
  // row will do.
  const result = status.peekResult();
  if (result) apply(result, status.getSkills(), caster, target, useSkillEnum);
}

function apply(
  result: StatusResult,
  skills: SkillRow | null,
  caster: Player3D,
  target: Player3D,
  use: number | null,
) {
  // Targets are collected before the first is changed, so an earlier one's effects may have
  // removed a later one.
  if (target.isDeleted) return;
  applyPassiveAttr(result, target);
  applyInstantValues(result, caster, target, {
    isBuff: false,
    skills,
    useSkillEnum: use ?? UseSkillEnum.None,
  });
}

/** Whether the target resists the caster's skill. */
export function isPlayerAniSkill(caster: Player3D | null, target: Player3D | null): boolean {
  // A missing or removed fighter counts as resisting, so a caller that heeds the answer leaves him
  // alone.
  if (!caster || !target || caster.isDeleted || target.isDeleted) return true;
  if (caster.teamID === target.teamID) return false;
  const rate = target.fightDataGetter?.getAniSkillRate() ?? 0;
  // A rate of 0 or less settles it without drawing a random number. The comparison is strict, so a
  // rate of 1 doesn't resist either: the lowest draw is 1.
  return rate > 0 && WMath.randomInt(1, WHOLE) < rate;
}
