import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { FrameRules } from '../../framework/pages/frameRules';
import { titleOfTab } from '../../framework/pages/frameRules';
import { _removeMark } from '../../framework/pages/pageFooter';
import { numberIn } from '../../framework/screenArgs';

/** Ranks between servers stand on the second tab, those by element on the third. */
const crossRanks = [-3, -4, -5, -6, -7];
const crossRankPoints = [1317, 1318, 1325, 1326, 1327];
const elementRanks = [9, 10, 11, 12, 13];
const elementRankPoints = [1320, 1321, 1322, 1323, 1324];
const ownRankPoint = 131;
/** The texts that list the rank types of each tab. */
const rankLists = ['RankName', 'CrossRankName', 'ElementRankName'];

/** What a tab begins with. As a bare number it would leave the page no tab but its own. */
interface TabStart {
  readonly rankType: number;
}

/** The rank type that the page's arguments name. */
export const rankTypeIn = (args: unknown): number | undefined =>
  numberIn(args) ?? (args as TabStart | null)?.rankType;

/** The arguments may carry a rank type. Opened for one, the page has only the tab of that. */
export const rankRules: FrameRules = {
  prepare(args) {
    const tab = args.openFootIndex;
    // Links hand a rank type over in a list, or in the place of a tab.
    const rankType = numberIn(args.args) ?? (tab in rankLists ? undefined : tab);
    args.args = rankType ?? args.args ?? startOf(tab);
  },
  title: (tab, args) => titleOfTab(PageUIType.rank, rankTypeIn(args?.args) ?? tab),

  tabNames(names, args) {
    if (typeof args?.args !== 'number') return names;
    args.openFootIndex = 0;
    const tab = crossRanks.includes(args.args) ? 1 : elementRanks.includes(args.args) ? 2 : 0;
    return names.slice(tab, tab + 1);
  },
  describeTab(index, names, args) {
    const rankType = names.length === 1 ? args?.args : undefined;
    const points =
      typeof rankType === 'number'
        ? [ranType2Key(rankType)]
        : ([[ownRankPoint], crossRankPoints][index] ?? elementRankPoints);
    return {
      functionId: Number(_removeMark(names[index], 2)),
      hasRP: points.some(id => services.data.RPData.hasRP(id)),
    };
  },
  closedBy: ({ functionId }) => (funcHasOpen(functionId) ? undefined : functionId),
  onTabChange(_before, index, args) {
    if (typeof args.args !== 'number') args.args = startOf(index);
  },
};

/** The red point of a rank type. */
function ranType2Key(rankType: number): number {
  return (
    crossRankPoints[crossRanks.indexOf(rankType)] ??
    elementRankPoints[elementRanks.indexOf(rankType)] ??
    ownRankPoint
  );
}

/** The first tab shows its first ranking by itself. */
function startOf(tab: number): TabStart | null {
  if (tab === 0) return null;
  const [first] = lang(rankLists[tab]).split(';');
  return { rankType: Number(first.split(',')[1]) || 0 };
}
