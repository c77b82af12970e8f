import { ResPath } from '../../../core/resPath';
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import { services } from '../../../framework/services';

/** Of the descriptions of a hallow's skill, the one that says it in short. */
const SHORT_DESCRIPTION = 5;

export type HallowFacts = NonNullable<ReturnType<typeof hallowFacts>>;

/** What the player is told of a hallow before a fight: of his own, or of his enemy's. */
export function hallowFacts(id: number, isMine: boolean, isPeak: boolean) {
  const { HallowsNode } = services.data;
  const tables = HallowsProtoManager.Instance;
  const row = tables.get_holyrelic(id);
  if (!row) return undefined;
  const { level, stage } = HallowsNode.getLvStage(id, isMine, isPeak);
  const skillId = HallowsNode.getSkillId(row.q_skill_tag, stage, level);
  const skill = tables.get_q_holyrelic_skill_desc(skillId, SHORT_DESCRIPTION);
  return { id, name: row.q_name, icon: ResPath.getGoodsIcon(row.q_icon), level, skill };
}
