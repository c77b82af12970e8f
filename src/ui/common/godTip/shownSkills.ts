import { getGodSkillLvl } from '../../../data/config/gods/godSkills';
import { q_god } from '../../../data/config/godTables';
import { SkillsProtoManager } from '../../../data/config/skillsProtoManager';
import { q_skill } from '../../../data/config/skillTables';
import { numberPairs } from '../../../framework/utils/text';
import { type GodInfo, SkillInfo } from '../../../protocol/godRecords';

/** The `type` of a god's own skills, and the `q_type`s of those that are worth showing. */
const OWN = 0;
const SHOWN_KINDS = [2, 7];

/** A god's skills with those that it has yet to learn, in the order of its model. Others come first. */
export function shownSkills(god: GodInfo): SkillInfo[] {
  const listed = numberPairs(q_god.get(god.modelId)?.q_skillId).map(([id]) => id);
  const toLearn = listed.flatMap((mid, i) => {
    if (god.skills.some(skill => skill.mid === mid)) return [];
    const level = SkillsProtoManager.Instance.isCanUpSkillLevel(mid) ? getGodSkillLvl(god.starCnt, i + 1) : 1;
    return new SkillInfo({ mid, type: OWN, level });
  });
  return [...god.skills, ...toLearn]
    .filter(({ mid, type }) => type === OWN && SHOWN_KINDS.includes(q_skill.get(mid)?.q_type ?? 0))
    .sort((a, b) => listed.indexOf(a.mid) - listed.indexOf(b.mid));
}
