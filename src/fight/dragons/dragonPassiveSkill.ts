import { q_holy_skill_t } from '../../data/config/skillTables';
import { HolySkillHandler } from '../rules/holySkillHandler';
import type { SkillRow } from '../rules/rows';
import { BaseStatus } from '../rules/statuses/baseStatus';

export class DragonPassiveSkill {
  /** "value|value" */
  tParam = '';
  /** Milliseconds until a timed one fires; -1 until its count has begun. */
  nextTriggerTime = -1;
  /** What it does may raise the event that it waits for. */
  isRunning = false;
  private m_used_count = 0;

  constructor(public skills: SkillRow) {}

  setTParam(values: string) {
    this.tParam = values;
  }

  /** Writes its values into a row of its own: the other side may have the same skill at another level. */
  applyTemplateParam() {
    this.skills = BaseStatus.deepCopySkill(this.skills);
    const template = q_holy_skill_t.find(this.skills.q_id);
    if (template) HolySkillHandler.handle(this.skills, template, this.tParam.split('|'), false);
  }

  addCount() {
    this.m_used_count++;
  }

  hasCount(): boolean {
    const limit = Number(this.skills.q_limit);
    return !limit || this.m_used_count < limit;
  }
}
