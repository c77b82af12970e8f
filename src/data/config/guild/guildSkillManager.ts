import { GetNumArray } from '../../../framework/utils/text';
import { groupBy, num, type Row, table, txt } from '../table';

/** The skills of one class of heroes. */
export const q_guildtech_group = table('q_guildtech_group', {
  q_job: num,
  /** "type,type" */
  q_tech_order: txt,
  q_class: txt,
  q_job_icon: txt,
});
export type TechGroup = Row<typeof q_guildtech_group>;

/** One level of one skill. */
export const q_guildtech = table('q_guildtech', {
  q_id: num,
  q_godJob: num,
  q_tech_type: num,
  q_lv: num,
  /** 0 at the top. */
  q_next_lv_id: num,
  /** "attribute,value;attribute,value" */
  q_technology_attrs: txt,
  /** Of the step to the next level: "item,count;item,count" */
  q_cost: txt,
});
export type Tech = Row<typeof q_guildtech>;

const byType = q_guildtech.derive(all => groupBy(all, tech => tech.q_tech_type));
const firstLevels = q_guildtech.derive(all => {
  const jobs = new Map<number, Map<number, number>>();
  for (const { q_id, q_godJob, q_tech_type, q_lv } of all) {
    if (q_lv === 0) jobs.set(q_godJob, (jobs.get(q_godJob) ?? new Map()).set(q_tech_type, q_id));
  }
  return jobs;
});

export class GuildSkillManager {
  static readonly Instance = new GuildSkillManager();

  getTypes(job: number): number[] {
    return GetNumArray(q_guildtech_group.get(job)?.q_tech_order ?? '');
  }

  getMaxLvByType(type: number): number {
    return Math.max(0, ...(byType().get(type) ?? []).map(tech => tech.q_lv));
  }

  /** The rows of level 0, by class and type. */
  get defaultData(): ReadonlyMap<number, ReadonlyMap<number, number>> {
    return firstLevels();
  }
}
