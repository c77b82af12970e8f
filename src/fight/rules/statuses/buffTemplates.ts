import { q_buffs, q_buffs_t, q_holy_skill_t } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import { WArray } from '../../../framework/gamelib/wArray';
import { type BuffRow, idsOf, type SkillRow } from '../rows';
import { BaseStatus } from './baseStatus';

const PLACEHOLDERS = 10;

/** The buffs that casts give, with the values of their level. */
const buffsOfCasts = new WeakMap<SkillRow, readonly BuffRow[]>();

/**
 * A copy of a hallow's or a dragon's skill, and of the buffs that its template names. What it does later has its own
 * values, though the next cast writes others into the shared rows.
 */
export function castOf(skill: SkillRow): SkillRow {
  const cast = { ...skill };
  const named = idsOf(q_holy_skill_t.find(skill.q_id)?.q_buff_template_ids);
  const buffs = named.flatMap(id => q_buffs.find(id) ?? []).map(row => ({ ...row }));
  buffsOfCasts.set(cast, buffs);
  return cast;
}

/** The row of a buff that a skill gives. */
export const buffOf = (skills: SkillRow | null, buffId: number): BuffRow | undefined =>
  (skills && buffsOfCasts.get(skills)?.find(({ q_id }) => q_id === buffId)) ?? q_buffs.find(buffId);

/** A copy of the buff row that holds a template status's values, if the skill's template names it; else the row. */
export function buffOfTemplate(buffs: BuffRow, skills: SkillRow, templateParam: string): BuffRow {
  const named = q_holy_skill_t.get(skills.q_id)?.q_buff_template_ids;
  const template = q_buffs_t.get(buffs.q_id);
  if (!named || !template || !WArray.splitStringToNumberArray(named, ';').includes(buffs.q_id)) return buffs;
  const copy = BaseStatus.deepCopyBuff(buffs);
  handleBuffImpl(template, copy, templateParam.split('|'));
  return copy;
}

/** Writes the values that a template picks, counted from 1, into a buff row. A value that is missing changes nothing. */
export function handleBuffImpl(template: Row<typeof q_buffs_t>, buffs: BuffRow, values: readonly string[]) {
  const pick = (index: number, former: number) => Number(values[index - 1] ?? former);
  buffs.q_Tvalue = pick(template.q_Tvalue_index, buffs.q_Tvalue);
  buffs.q_fixed = pick(template.q_fixed_index, buffs.q_fixed);
  buffs.q_loopTime = pick(template.q_loopTime, buffs.q_loopTime);
  if (template.q_doScript) buffs.q_doScript = handleDoScript(template.q_doScript, values);
}

/** Replaces the first "@1" by the first value, then the first "@2", and so on up to "@10". */
export function handleDoScript(script: string, values: readonly string[]): string {
  return values
    .slice(0, PLACEHOLDERS)
    .reduce((text, value, index) => text.replace(`@${index + 1}`, () => value), script);
}
