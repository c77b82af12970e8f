import { GameConfig } from '../../../core/gameConfig';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import { toNumber } from '../../../framework/utils/text';
import { PageUIType } from '../pageUIType';
import { getPageMenu, getPageMenuIconPath } from '../utils/pageMenus';
import { hasGuild } from '../utils/playerState';

/** One tab in the foot of a page. */
export interface FootTab {
  /** Which tab it opens. */
  index: number;
  icon: string;
  name: string;
  functionId: number;
  isOpen: boolean;
  isShown: boolean;
  hasRP: boolean;
}

const { shop, rank, guild } = PageUIType;
/** While the store reviews the game, these pages keep their first tab only. */
const cutInReview = [2, 37];
/** Ranks between servers stand on the second tab, those by element on the third. */
const crossRanks = [-3, -4, -5, -6, -7];
const crossRankPoints = [1317, 1318, 1325, 1326, 1327];
const elementRanks = [9, 10, 11, 12, 13];
const elementRankPoints = [1320, 1321, 1322, 1323, 1324];
const ownRankPoint = 131;
const guildWar = 8002;
/** Functions that are judged by another one. */
const judgedAs: Readonly<Record<number, number>> = { 1705: 1706, 1701: 8001 };

/** The names of a page's tabs. Opened for one rank type, the ranking page has that one alone. */
export function footNames(pageType: number, rankType: unknown): string[] {
  if (pageType === rank && typeof rankType === 'number') {
    const tab = crossRanks.includes(rankType) ? 1 : elementRanks.includes(rankType) ? 2 : 0;
    return langList('MenuPageRank').slice(tab, tab + 1);
  }
  const names = getPageMenu(pageType);
  return GameConfig.IS_IOS_MINIGAME_AUDIT && cutInReview.includes(pageType) ? names.slice(0, 1) : names;
}

export function footTabs(pageType: number, names: readonly string[], rankType: unknown): FootTab[] {
  if (pageType === guild && !hasGuild()) {
    const last = names.length - 1;
    return last < 0 ? [] : [{ ...footTab(pageType, last, names[last], rankType), index: 0 }];
  }
  return names.map((name, index) => footTab(pageType, index, name, rankType));
}

function footTab(pageType: number, index: number, name: string, rankType: unknown): FootTab {
  const row = q_funcopen_ProtoManger.Instance.getProtobyType(pageType, index);
  const functionId = pageType === rank ? Number(_removeMark(name, 2)) : (row?.q_id ?? 0);
  const { FuncOpenData } = services.data;
  const isOpen =
    pageType === shop
      ? ModeTextProtoManager.Instance.isShopOpen(index)
      : FuncOpenData.funcHasOpen(judgedAs[functionId] ?? functionId);
  const isShielded = FuncOpenData.zandroShieldIds.includes(functionId) && FuncOpenData.isZRShield;
  return {
    index,
    icon: `${getPageMenuIconPath(pageType)}_${index}.png`,
    functionId,
    isOpen,
    name: functionId === guildWar ? guildWarName(name) : _removeMark(name),
    isShown: row?.q_hide_type === 1 ? isOpen : !isShielded,
    hasRP: tabHasRP(pageType, index, functionId, rankType),
  };
}

function tabHasRP(pageType: number, index: number, functionId: number, rankType: unknown): boolean {
  const hasRP = (id: number) => services.data.RPData.hasRP(id);
  if (pageType === shop) return ModeTextProtoManager.Instance.shopHasRP(index);
  if (pageType === guild && index === langList('MenuPageGuild').length - 1) return false;
  if (pageType !== rank) return hasRP(functionId);
  if (typeof rankType === 'number') return hasRP(ranType2Key(rankType));
  if (index === 0) return hasRP(ownRankPoint);
  return (index === 1 ? crossRankPoints : elementRankPoints).some(hasRP);
}

/** The red point of a rank type. */
export function ranType2Key(rankType: number): number {
  return (
    crossRankPoints[crossRanks.indexOf(rankType)] ??
    elementRankPoints[elementRanks.indexOf(rankType)] ??
    ownRankPoint
  );
}

/** Tabs are named "name#function". Gives the name, or with mode 2 the function. */
export function _removeMark(name: string, mode = 1): string {
  const [text, functionId = ''] = name.split('#');
  return mode === 2 ? String(toNumber(functionId)) : text;
}

/** "during the season/after it" */
function guildWarName(name: string): string {
  const [running, cleared = running] = _removeMark(name).split('/');
  return services.data.gvgMatch?.lastSeasonCleared ? cleared : running;
}
