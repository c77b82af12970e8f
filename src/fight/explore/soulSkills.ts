import type { FindSoul } from '../../data/config/adventure/soulColumns';
import { numberPairs } from '../../framework/utils/text';

/**
 * Passive skills by target type, from 1 on: for each of the player's gods, for each monster, and for the two teams as
 * a whole, which use theirs once.
 */
export type SkillLists = [gods: number[], monsters: number[], team1: number[], team2: number[]];

export const emptySkillLists = (): SkillLists => [[], [], [], []];

export function parseSkillImpl(targetType: number, skillId: number | string, lists: SkillLists) {
  if (Number(skillId)) lists[targetType - 1]?.push(Number(skillId));
}

/** The rules by which the soul cards that are held become skills. A card may be held more than once. */
export function soulSkillRules(find: FindSoul) {
  const rowsOf = (ids: Iterable<number>) => [...ids].flatMap(id => find(id) ?? []);
  return {
    applyBaseSkill(held: readonly number[], lists: SkillLists) {
      for (const { q_targetType, q_skills } of rowsOf(held)) parseSkillImpl(q_targetType, q_skills, lists);
    },

    /** For cards whose partner is held too. */
    applyTogeSkill(held: readonly number[], lists: SkillLists) {
      for (const { q_targetType, q_togeSkills } of rowsOf(held))
        for (const [partner, skill] of numberPairs(q_togeSkills))
          if (held.includes(partner)) parseSkillImpl(q_targetType, skill, lists);
    },

    /** For cards that are held often enough. */
    applyNumSkill(held: readonly number[], lists: SkillLists) {
      for (const { q_id, q_targetType, q_numSkills } of rowsOf(new Set(held)))
        for (const [count, skill] of numberPairs(q_numSkills))
          if (count <= held.filter(id => id === q_id).length) parseSkillImpl(q_targetType, skill, lists);
    },
  };
}

export function skillsOfSouls(rules: ReturnType<typeof soulSkillRules>, held: readonly number[]): SkillLists {
  const lists = emptySkillLists();
  rules.applyBaseSkill(held, lists);
  rules.applyTogeSkill(held, lists);
  rules.applyNumSkill(held, lists);
  return lists;
}
