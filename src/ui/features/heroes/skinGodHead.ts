/*
 * Fills the header above a god's skins from two sources: the table row of the god's model gives
 * names, troop, sex and job, and the passed god gives stars, power and level. The exported
 * function writes all parts and leaves the level line to a helper. Values that don't apply are
 * blanked or hidden, so a header used again for another god keeps nothing of the last one.
 */
import { ResPath } from '../../../core/resPath';
import { getGodCanMaxLvl, getGodLevelMinLimit } from '../../../data/config/gods/godLevels';
import { q_god } from '../../../data/config/godTables';
import type { GodSkinParam } from '../../../data/gods/godSkinParam';
import { getGodJob } from '../../../data/gods/godTexts';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { writeElement } from '../../framework/icons/elements';
import { setGodRarity } from '../../framework/icons/labels';
import { setTextScale } from '../../framework/utils/styling';
import type { PageGodSkin } from '../../packages/PageGodSkin';

type Head = View<(typeof PageGodSkin)['components']['GodHead']>;

const SEX_ICONS: Readonly<Record<number, string>> = { 1: 'cj_icon_man', 2: 'cj_icon_women' };
const TITLE_WIDTH = 540;
const JOB_WIDTH = 126;

/** Tells whose skins are shown. */
export function showGodHead(head: Head, god: GodSkinParam): void {
  const model = q_god.drawn(god.getGodModelId());
  writeElement(head.m_troop, model.q_troopId);
  head.m_troopBg.url = ResPath.godTroopBg(model.q_troopId || '');
  head.m_title.text = model.q_title;
  setTextScale(head.m_title, TITLE_WIDTH);
  head.m_name.text = model.q_name;
  // A sex without an entry in SEX_ICONS clears the picture.
  head.m_sex.url = model.q_sex in SEX_ICONS ? ResPath.AppPreUrl + SEX_ICONS[model.q_sex] : '';
  setGodRarity(head.m_rarity, god.getGodStar());
  head.m_job.text = getGodJob(model.q_job);
  setTextScale(head.m_job, JOB_WIDTH);
  head.m_power.visible = god.getGodPower() > 0;
  head.m_power.m_num.text = god.getGodPower() > 0 ? String(god.getGodPower()) : '';
  showLevel(head, god);
}

/**
 * A god that isn't owned shows the highest level for its stars and no cap. For an owned one at
 * level 40, with a limit of 60 at its breach and 100 for its stars, the cap reads /60 in white, or
 * /100 in orange once a kept level above 0 exists.
 */
function showLevel({ m_level1: level, m_level2: cap }: Head, god: GodSkinParam): void {
  const highest = getGodCanMaxLvl(god.getGodStar());
  const isKept = god.getGodKeepLevel() > 0;
  level.text = LvStr + (god.isOwned() ? god.getGodLevel() : highest);
  cap.text = god.isOwned()
    ? `/${isKept ? highest : getGodLevelMinLimit(god.getGodBreach(), god.getGodStar())}`
    : '';
  level.color = cap.color = isKept ? GlobalConst.ORANGE : GlobalConst.WHITE;
}
