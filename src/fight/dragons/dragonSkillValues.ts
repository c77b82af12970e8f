import { DragonProtoMgr, getSkillEffectId } from '../../data/config/holyLand/dragonProtoMgr';

/**
 * What a column of `q_dragon_skill_effect` says at a level: the dragon's skill, and its values as the templates take
 * them ("value|value"). Nothing for a row or a column that is missing.
 */
export function dragonSkillValues(dragonID: number, level: number, column: number) {
  const cell = DragonProtoMgr.Instance.getDragonSkillEffect(getSkillEffectId(dragonID, level))?.[
    `q_skill_des${column}`
  ];
  if (!cell) return undefined;
  const [skillId, values = ''] = cell.split('|');
  return { skillId: Number(skillId), tParam: values.replaceAll(',', '|') };
}
