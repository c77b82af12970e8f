/*
 * Fills the name, power and level fields of a hero's page, either from a hero the player owns or
 * from a bare model and star count. Both ways write the model's data and the power through the
 * same two helpers and differ in the level: an owned hero shows his level and its cap, a picture a
 * single level. Nothing is remembered between calls except what the view itself holds.
 */
import { ResPath } from '../../../core/resPath';
import { getGodCanMaxLvl, getGodLevelMinLimit } from '../../../data/config/gods/godLevels';
import { q_god } from '../../../data/config/godTables';
import { getGodJob } from '../../../data/gods/godTexts';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { LvStr } from '../../../framework/utils/text';
import type { TextField } from '../../../platform/text/textField';
import type { GodInfo } from '../../../protocol/godRecords';
import type { GodPageView } from '../../common/gods/godPage';
import { writeElement } from '../../framework/icons/elements';
import { setGodRarity } from '../../framework/icons/labels';
import { setTextScale } from '../../framework/utils/styling';

// What stands around the hero's figure: who it is, and how strong.

const sexIcons: Readonly<Record<number, string>> = { 1: 'cj_icon_man', 2: 'cj_icon_women' };
const TITLE_WIDTH = 540;
const JOB_WIDTH = 126;

export function showOwnGod(view: GodPageView, god: GodInfo, ofPotential: boolean): void {
  setData(view, god.modelId, god.starCnt);
  setPower(
    view,
    ofPotential ? services.data.potenNode.getTalentPower(god.godId) : god.abilityInfo.fightPower,
  );
  writeLevel(view, god);
  // The cap begins where the level ends, so this has to follow writeLevel: with the level at 100
  // and its text 60 wide, the cap moves to 160.
  view.m_level2.x = view.m_level1.x + view.m_level1.textWidth;
}

export function showPicture(view: GodPageView, modelId: number, star: number, level?: number): void {
  setData(view, modelId, star);
  setPower(view, 0);
  // Without a level, or with 0, the highest one that the stars allow is shown. The color is set
  // again below because a lent level may have left it orange.
  view.m_level1.text = LvStr + (level || getGodCanMaxLvl(star));
  view.m_level1.color = GlobalConst.WHITE;
  view.m_level2.text = '';
}

/** The level and its cap; in orange, with the cap of the stars, while the pantheon lends the level. */
export function writeLevel(fields: { m_level1: TextField; m_level2: TextField }, god: GodInfo): void {
  const isLent = god.keepLvl > 0;
  const cap = isLent ? getGodCanMaxLvl(god.starCnt) : getGodLevelMinLimit(god.breakcnt, god.starCnt);
  fields.m_level1.text = LvStr + god.level;
  fields.m_level2.text = `/${cap}`;
  fields.m_level1.color = fields.m_level2.color = isLent ? GlobalConst.ORANGE : GlobalConst.WHITE;
}

function setData(view: GodPageView, modelId: number, star: number): void {
  const model = q_god.drawn(modelId);
  writeElement(view.m_troop, model.q_troopId);
  view.m_Bg.url = ResPath.getBgUrlByName(model.q_troopId ? `god_element_${model.q_troopId}` : '');
  view.m_name.text = model.q_name;
  view.m_title.text = model.q_title;
  setTextScale(view.m_title, TITLE_WIDTH);
  // Any value but the two listed must skip the lookup, or the path would end in "undefined".
  view.m_sex.url = model.q_sex in sexIcons ? ResPath.AppPreUrl + sexIcons[model.q_sex] : '';
  setGodRarity(view.m_rarity, star);
  view.m_job.text = getGodJob(model.q_job);
  setTextScale(view.m_job, JOB_WIDTH);
}

/**
 * Both power fields get the same text; at 0 the backdrop and the icon are hidden with it.
 */
function setPower(view: GodPageView, power: number): void {
  view.m_power.text = view.m_power2.text = power > 0 ? String(power) : '';
  view.m_powerBg.visible = view.m_powerIcon.visible = power > 0;
}
