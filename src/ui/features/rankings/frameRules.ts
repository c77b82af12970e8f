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

/** The rank type that each tab showed last. */
const _rankType = new Map<number, unknown>();

/** The arguments carry a rank type. Opened for one, the page has only the tab of that. */
export const rankRules: FrameRules = {
  prepare(args) {
    // A link hands its rank type over in a list.
    args.args = numberIn(args.args) ?? args.args;
  },
  title: (tab, args) => titleOfTab(PageUIType.rank, numberIn(args?.args) ?? tab),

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
  onTabChange(before, index, args) {
    _rankType.set(before, args.args);
    args.args = _rankType.get(index) ?? firstRankType(index);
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

function firstRankType(tab: number): number {
  const [first] = lang(rankLists[tab] ?? rankLists[0]).split(';');
  return Number(first.split(',')[1]) || 0;
}
