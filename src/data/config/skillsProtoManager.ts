import { q_skill } from './skillTables';

/** The skills of the hero screens. */
export class SkillsProtoManager {
  static readonly Instance = new SkillsProtoManager();

  readonly Protos = q_skill;
  readonly getProto = q_skill.get;

  isCanUpSkillLevel(id: number): boolean {
    return q_skill.get(id)?.q_lvUpSwicth === 1;
  }
}
