import { q_skill } from './skillTables';

/** The skills of the hero screens. */
export class SkillsProtoManager {
  static readonly Instance = new SkillsProtoManager();

  isCanUpSkillLevel(id: number): boolean {
    return q_skill.get(id)?.q_lvUpSwicth === 1;
  }
}
