/*
 * Sorts the passive skills that a fighter learns: rows with a trigger go to the CPU to wait,
 * dynamic ones go to it separately, and plain ones change the fighter at once. The additions in
 * `q_lowRank` then take the same path, with `parseNextPassiveSkill` and `parseAddition` calling
 * each other. The lists must therefore come to an end: a row that led back to itself would recurse
 * without limit.
 */
import { WSkillsUtil } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import type { SkillRow } from '../rows';
import { fightLog } from '../util/fightLog';
import type { BaseCPU } from './baseCPU';
import { applyPassiveAttr } from './passiveAttributes';
import { DynamicPassiveSkill, PassiveSkill, statusOf } from './passiveSkill';
import { collectAdditionSkill } from './skillEffects';
import { SkillsConstant, waitsForTrigger } from './skillsConstant';

const PASSIVE_TYPES: readonly number[] = [
  WSkillsUtil.T_Passive,
  WSkillsUtil.T_PassiveAdd,
  WSkillsUtil.T_PassiveAdd6,
];

/** Makes a learned skill wait, last or apply at once, and then those that come with it. */
export function parseNextPassiveSkill(skill: SkillRow, player: Player3D, cpu: BaseCPU) {
  // A row without a main effect is dropped together with its additions, because those are parsed
  // further down the path.
  if (!skill.q_main_effect) return;
  if (PASSIVE_TYPES.includes(skill.q_type)) applyPassive(skill, player, cpu);
  else if (skill.q_type === WSkillsUtil.T_DynamicPassive) applyDynamicPassive(skill, player, cpu);
}

export function applyPassive(skill: SkillRow, player: Player3D, cpu: BaseCPU) {
  const code = Number(skill.q_condition);
  if (waitsForTrigger(code)) {
    addPassiveSkill(skill, player, cpu);
    fightLogSkill(player, skill, SkillsConstant.getConStr(code));
  } else if (code !== SkillsConstant.c_16) {
    // Worked out once, at learning, with no target. No passive is kept for it on the CPU, so
    // nothing reckons it again later.
    const status = statusOf(skill, player, null);
    status.extra();
    const result = status.getResult();
    applyPassiveAttr(result, player);
    for (const type of result?.immuneBuffTyps ?? []) player.getBuffManager().addImmuneBuffTypes(type);
  }
  // Reached in every case, also for a c_16 row that neither waits nor applies anything.
  parseAddition(skill.q_lowRank, player, cpu);
}

export function applyDynamicPassive(skill: SkillRow, player: Player3D, cpu: BaseCPU) {
  cpu.addDynamicPassiveSkill(new DynamicPassiveSkill(skill, player));
  parseAddition(skill.q_lowRank, player, cpu);
}

export function addPassiveSkill(skill: SkillRow, player: Player3D, cpu: BaseCPU) {
  cpu.addPassiveSkill(new PassiveSkill(skill, player));
}

export function parseAddition(list: string, player: Player3D, cpu: BaseCPU) {
  for (const addition of collectAdditionSkill(list)) parseNextPassiveSkill(addition, player, cpu);
}

export function fightLogSkill(player: Player3D, skill: SkillRow, condition: string) {
  fightLog(player, () => `learns passive skill ${skill.q_id} (${condition})`);
}
