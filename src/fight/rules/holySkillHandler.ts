import type { HallowSkill } from '../../data/config/holyLand/hallowTables';
import { q_buffs, q_buffs_t, q_holy_skill_t, q_skills } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';
import { idsOf, type SkillRow } from './rows';
import { handleBuffImpl, handleDoScript } from './statuses/buffTemplates';

export type HallowSkillRow = Pick<HallowSkill, 'q_skill_template_id' | 'q_skill_p1'>;

type SkillTemplate = Row<typeof q_holy_skill_t>;
type Values = readonly string[];

/** Writes the values of a hallow's or a dragon's level into the rows of its skill. Indexes count from 1. */
export class HolySkillHandler {
  static readonly handleBuffImpl = handleBuffImpl;
  static readonly handleDoScript = handleDoScript;

  /** These two write into the rows that everybody reads, so they are called before every use. */
  static insteadHolySkill(hallowSkill: HallowSkillRow) {
    HolySkillHandler.insteadDragonSkill(hallowSkill.q_skill_template_id, hallowSkill.q_skill_p1);
  }

  static insteadDragonSkill(skillId: number, values: string) {
    const skill = q_skills.find(skillId);
    const template = q_holy_skill_t.find(skillId);
    if (skill && template) HolySkillHandler.handle(skill, template, values.split('|'), true);
  }

  /** Fills a skill, and the further skills that its template names. */
  static handle(skill: SkillRow, template: SkillTemplate, values: Values, withBuffs: boolean) {
    HolySkillHandler.handleInstead(skill, template, values, withBuffs);
    for (const id of idsOf(template.q_skill_template_ids)) {
      const further = q_skills.find(id);
      const itsTemplate = q_holy_skill_t.find(id);
      if (further && itsTemplate) HolySkillHandler.handleInstead(further, itsTemplate, values, withBuffs);
    }
  }

  static handleInstead(skill: SkillRow, template: SkillTemplate, values: Values, withBuffs: boolean) {
    if (template.q_doScript) skill.q_doScript = handleDoScript(template.q_doScript, values);
    skill.q_fixed = valueAt(values, template.q_fixed_index) ?? skill.q_fixed;
    skill.q_ratio = valueAt(values, template.q_ratio, 1000) ?? skill.q_ratio;
    skill.q_conditionP = valueAt(values, template.q_conditionP) ?? skill.q_conditionP;
    if (!withBuffs) return;
    for (const id of idsOf(template.q_buff_template_ids)) {
      const buff = q_buffs.find(id);
      const itsTemplate = q_buffs_t.find(id);
      if (buff && itsTemplate) handleBuffImpl(itsTemplate, buff, values);
    }
  }
}

/** Nothing for an index that names no value: the row keeps its own. */
function valueAt(values: Values, index: number, factor = 1): number | undefined {
  return index >= 1 && index <= values.length ? factor * Number(values[index - 1]) : undefined;
}
