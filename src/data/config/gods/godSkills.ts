import { ResPath } from '../../../core/resPath';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { SkillInfo } from '../../../protocol/godRecords';
import { q_god, q_god_break, q_god_star } from '../godTables';
import { q_skill } from '../skillTables';
import type { Id } from '../table';
import { getGodMaxStar } from './godLevels';

// A god's skills stand at positions, counted from 1. Breaches unlock positions, stars raise their levels.

const entriesOf = (modelId: Id) => numberPairs(q_god.find(modelId)?.q_skillId);
const unlockedBy = (breach: number) => GetNumArray(q_god_break.get(breach)?.q_skillunlock).filter(Boolean);

/** The entry at a position: the skill's id first. Empty where the god has none. */
export const getGodSkill = (modelId: Id, position: number): number[] =>
  entriesOf(modelId)[position - 1] ?? [];

/** 0 for a skill that the god doesn't have. */
export const getGodSkillPos = (modelId: Id, skillId: number): number =>
  entriesOf(modelId).findIndex(([id]) => id === skillId) + 1;

/** 0 while these stars haven't opened the position. */
export const getGodSkillLvl = (star: number, position: number): number =>
  GetNumArray(q_god_star.get(star)?.q_skill_lv)[position - 1] ?? 1;

/** The skills that so many breaches have unlocked, at the levels of these stars. */
export function getGodSkills(modelId: Id, breach: number, star: number): SkillInfo[] {
  return entriesOf(modelId).flatMap(([mid], i) => {
    const level = getGodSkillLvl(star, i + 1);
    return level > 0 && breach >= getGodBreachLvlBySkillPos(i + 1) ? new SkillInfo({ mid, level }) : [];
  });
}

/** A position that no breach names is open from the beginning. */
export const getGodBreachLvlBySkillPos = (position: number): number =>
  q_god_break.keys().find(breach => unlockedBy(breach).includes(position)) ?? 0;

export function isActGodSkill(modelId: Id, skillId: number, breach: number): boolean {
  const position = getGodSkillPos(modelId, skillId);
  return position > 0 && breach >= getGodBreachLvlBySkillPos(position);
}

/** The position, counted from 0, that a breach is shown to unlock: of two or more the second. */
function shownIndex(breach: number): number {
  const [first = 0, second] = unlockedBy(breach);
  return (second ?? first) - 1;
}

export const getHasGodSkillPos = (modelId: Id, breach: number): boolean =>
  !!entriesOf(modelId)[shownIndex(breach)];

/** The skill that a breach unlocks; nothing where it unlocks none. */
export function getBreachUnlockSkillInfo(
  modelId: Id,
  breach: number,
): [name: string, icon: string, index: number, skillId: number] | undefined {
  const index = shownIndex(breach);
  const skill = q_skill.find(entriesOf(modelId)[index]?.[0]);
  return skill && [skill.q_name, ResPath.getGodSkillIcon(skill.q_icon), index, skill.q_id];
}

/** The star at which the skill of a position reaches this level, -1 for none. */
export const getGodStarLvlBySkillPos = (position: number, level: number): number =>
  q_god_star.keys().find(star => getGodSkillLvl(star, position) >= level) ?? -1;

export const isGodSkillMaxLvl = (modelId: Id, skillId: number, level: number): boolean =>
  level >= getGodSkillLvl(getGodMaxStar(modelId), getGodSkillPos(modelId, skillId));

export function getUpStarSkillUpLvl(modelId: Id, star: number) {
  return entriesOf(modelId)
    .map((_, i): [position: number, before: number, after: number] => [
      i + 1,
      getGodSkillLvl(star, i + 1),
      getGodSkillLvl(star + 1, i + 1),
    ])
    .filter(([, before, after]) => after > before);
}
