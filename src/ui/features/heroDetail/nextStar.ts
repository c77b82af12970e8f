/*
 * Compares a hero's present star with the one after it: rarity, level cap, attribute growth and
 * raised skills. The labels and sizes that don't depend on the hero are written apart from his
 * values, and the two steps touch different properties, so they can run in either order. Which
 * skills rise comes from one list of position, level before and level after, and its length
 * decides what the panel shows.
 */
import { getGodCanMaxLvl, getGodLevelMinLimit } from '../../../data/config/gods/godLevels';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { SkillsProtoManager } from '../../../data/config/skillsProtoManager';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { GodInfo } from '../../../protocol/godRecords';
import { setGodRarity } from '../../framework/icons/labels';
import { drawSkill, fontSizeFor, type GodView } from './parts';

// What a hero's next star brings.

const protos = GodProtoManager.Instance;
const Skills = { none: 0, one: 1, several: 2 } as const;

export function labelStarInfo(view: GodView<'StarInfo'>): void {
  view.m_attrUpTxt.text = lang('103008');
  view.m_attrUpTxt.fontSize = fontSizeFor(['de'], 20);
  view.m_ItalicsTxt.text = '/';
  view.m_skillTxt.text = lang('103009');
  view.m_allSkillTxt.text = lang('103012');
  view.m_allSkillTxt.fontSize = fontSizeFor(['pl', 'fr'], 18);
  view.m_nextSkillLevel.color = GlobalConst.DEEP_GREEN;
}

/** Names the level that a hero's stars allow: until his breakthroughs are made, he stops at a lower one. */
export const starLevelName = ({ breakcnt, starCnt }: GodInfo): string =>
  lang(getGodLevelMinLimit(breakcnt, starCnt) < getGodCanMaxLvl(starCnt) ? 'levelAfterBreaches' : '103007');

export function showStarInfo(view: GodView<'StarInfo'>, god: GodInfo): void {
  const { modelId, starCnt } = god;
  const raised = protos.getUpStarSkillUpLvl(modelId, starCnt);
  const only = raisedSkill(modelId, starCnt);
  // A list with one entry still gives "none" when raisedSkill turns that skill down, so the length
  // alone isn't enough here.
  view.m_c1.selectedIndex = raised.length > 1 ? Skills.several : only ? Skills.one : Skills.none;
  if (only) drawSkill(view.m_skillIcon, only.id, only.level);
  if (raised.length > 1) {
    // Of several raised skills only the first gives the levels: from [2, 3, 4] the panel shows 3
    // as the current level and 4 as the next.
    const [[, before, after]] = raised;
    view.m_curSkillLevel.text = LvStr + before;
    view.m_nextSkillLevel.text = LvStr + after;
  }
  setGodRarity(view.m_curRarity, starCnt);
  setGodRarity(view.m_nextRarity, starCnt + 1);
  view.m_levelMaxTxt.text = starLevelName(god);
  view.m_curLevelMax.text = String(getGodCanMaxLvl(starCnt));
  view.m_nextLevelMax.text = String(getGodCanMaxLvl(starCnt + 1));
  [view.m_curAttrUp.text, view.m_nextAttrUp.text] = protos.getNextStarAtkUpPercent(modelId, starCnt);
}

/** The skill whose level the next star raises, when that is a single one. */
export function raisedSkill(modelId: number, star: number): { id: number; level: number } | undefined {
  const raised = protos.getUpStarSkillUpLvl(modelId, star);
  // None and several both end here. From a single entry [2, 3, 4], position 2 finds the skill's id
  // and 4 is the level returned; the level before is skipped.
  if (raised.length !== 1) return undefined;
  const [[position, , level]] = raised;
  const [id] = protos.getGodSkill(modelId, position);
  return SkillsProtoManager.Instance.isCanUpSkillLevel(id) ? { id, level } : undefined;
}
