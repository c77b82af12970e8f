import type { Rune } from '../../../data/config/gods/godGrowthTables';
import { getOpenRuneStar, getRuneTexts } from '../../../data/config/gods/godStarRise';
import { getCreationStar, isOpenRune } from '../../../data/gods/godRules';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import type { GodInfo } from '../../../protocol/godRecords';

export const runeName = (rune: Rune): string => getRuneTexts(rune).q_runeName;

/** With tags. For a hero that hasn't reached the rune, a further line says which star opens it. */
export function runeDescription(rune: Rune, god?: GodInfo): string {
  const text = UBB2HTML(getRuneTexts(rune).q_runeDesc);
  if (!god || isOpenRune(god, rune.q_id)) return text;
  const opens = lang('112011', getCreationStar(getOpenRuneStar(rune.q_id)));
  return `${text}<br>${warpColorStr(GlobalConst.DEEP_RED, opens)}`;
}
