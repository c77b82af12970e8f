import { q_buffs_t, q_holy_skill_t } from '../../../src/data/config/skillTables';
import type { Row } from '../../../src/data/config/table';
import { rows } from '../content';

// Hallows and dragons fill their skills with the values of their level. Values count from 1.

/** Says which values a skill takes. Gives the skill. */
export function filled(skill: number, template: Partial<Row<typeof q_holy_skill_t>>): number {
  rows(q_holy_skill_t, [{ q_id: skill, q_fixed_index: -1, ...template }]);
  return skill;
}

/** Says which value is a buff's strength. Gives the buff. */
export function filledBuff(buff: number, q_fixed_index: number): number {
  rows(q_buffs_t, [{ q_id: buff, q_fixed_index }]);
  return buff;
}

/** The cells of a skill whose value is a share of the caster's attack. */
export const BY_ATTACK = { q_effectFormula: 2, q_valueObject: 1, q_valueType: 2 };
