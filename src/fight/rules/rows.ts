import type { q_buffs, q_skill_atkevent, q_skills } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';

export type SkillRow = Row<typeof q_skills>;
export type BuffRow = Row<typeof q_buffs>;
export type AtkEventRow = Row<typeof q_skill_atkevent>;

/** The ids of a list in a table, without its zeros. */
export function idsOf(list: string | number | null | undefined, separator = ';'): number[] {
  return list ? String(list).split(separator).map(Number).filter(Boolean) : [];
}
