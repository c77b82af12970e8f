/*
 * Asks the server to raise a hero to its highest level, then shows the success window and after it
 * the skills gained on the way. The steps are chained by callbacks: the reply opens the window,
 * and the window's callback fetches the hero's record, from which the skills are read.
 */
import { getGodBreachLvlBySkillPos } from '../../../data/config/gods/godSkills';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import type { GodInfo } from '../../../protocol/godRecords';
import { GrowthKind, onSuccess, openGodSkillUpLvlDialog } from '../../common/gods/godDialogs';
import { listedSkills, SkillResult } from './parts';

const gods = GodDataCtrl.Instance;

/** Takes a hero through all levels and breaches that its stars allow, and tells what that has brought. */
export function raiseToMax(godId: bigint, breachBefore: number, topBreach: number): void {
  const showSkills = (god: GodInfo) => {
    const unlocked = listedSkills(god.modelId).flatMap(({ row, position }) => {
      const breach = getGodBreachLvlBySkillPos(position);
      const skill = god.skills.find(({ mid }) => mid === row.q_id);
      // Counts a skill if its breach lies above the old one and not above the new one. With
      // breachBefore 2 and topBreach 5, skills of breach 3, 4 and 5 are listed and one of breach 2
      // is not. A skill missing from the hero's record is skipped too.
      if (!skill || breach <= breachBefore || breach > topBreach) return [];
      return SkillInfoPanelStruct.creatFromGodPicInfo(skill.mid, skill.level, god);
    });
    if (unlocked.length) openGodSkillUpLvlDialog(SkillResult.M_SkillsAct, 0, 0, unlocked);
  };
  gods.setLastGodInfo(godId);
  gods.reqGodUpToMaxLv(godId, () =>
    onSuccess(GrowthKind.maxLevel, godId, () => gods.getGodInfo(godId, showSkills)),
  );
}
