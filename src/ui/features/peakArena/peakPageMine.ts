/*
 * Lists the player's matches of the season up to the current period, with his standing and buttons
 * for his troops and the course of the season. `initLogic` sets up the row drawer and the clicks,
 * and each `refresh` collects the matches afresh with `ownMatches` and redraws everything that can
 * change.
 */
import { FINAL_GROUP, WINNER_LEVEL } from '../../../data/nodes/peakArena/bracket';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UIIndex } from '../../common/notices/reminders';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { openPeakFlowPathDlg } from '../../framework/utils/uiOpeners';
import { XiaoHuiHui } from '../../framework/widgets/xiaoHuiHui';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawMatch, type ListedMatch, latestFirst } from './matchRow';
import { fullHeight } from './parts';

const View = layout(PagePeakArena, 'PageMine', {
  standing: 'm_n2',
  stage: 'm_n3',
  matches: 'm_n9',
  none: 'm_n10',
  troops: 'm_n11',
  flow: 'm_n12',
});

/** The player's own matches of the season, and the way to his troops. */
export class PeakPageMine extends page(View) {
  override initLogic() {
    const { matches, none, troops, flow } = this.ui;
    new XiaoHuiHui(none).setContent(lang('peakNoMatches'));
    matches.rows<ListedMatch>((match, row) => drawMatch(row, match, UIIndex.MINEFIGHT));
    troops.title = lang('113016');
    flow.title = lang('113045');
    this.click(troops, PeakUtils.showTeamWind);
    this.click(flow, openPeakFlowPathDlg);
  }

  override onResize() {
    if (this.hasParent) this.View!.height = fullHeight();
  }

  override refresh() {
    const { topArena } = services.data;
    const { standing, stage, matches, none, troops } = this.ui;
    const own = ownMatches();
    // Whether he takes part is tested first, so someone who never joined is shown as watching and
    // not as out.
    standing.text = lang(!topArena.isJoinFight ? 'peakWatching' : topArena.meIsOut ? 'peakOut' : 'peakIn');
    PeakUtils.setStageCom(stage, UIIndex.MINEFIGHT);
    matches.items = own;
    none.visible = !own.length;
    troops.visible = !PeakUtils.LvLimit;
    troops.m_redPoint.visible = topArena.getData().redpoint_team === 1;
  }
}

/**
 * Goes through the schedule and looks up the player's match in each period. Periods without one
 * are dropped by the empty array, which `flatMap` flattens away.
 */
function ownMatches(): ListedMatch[] {
  const { topArena } = services.data;
  const { scheduleList, period: current, myZone } = topArena.getData();
  const group = topArena.findMeInWhichGroup(myZone);
  // In period 3 this keeps the entries 1, 2 and 3.
  const begun = scheduleList.filter(({ id }) => id <= current);
  const matches = begun.flatMap(({ id: period }) => {
    // Up to `WINNER_LEVEL` he is sought in his own group, later in the final one.
    const index = period > WINNER_LEVEL ? FINAL_GROUP : group;
    const match = topArena.findMyHistoryMatchInfo(period, index);
    if (!match) return [];
    // The winner is the player whose wins have reached the number of the period. In period 3,
    // counts of 2 and 3 give index 1 and so `whoWin` 2. If neither has got there, `findIndex`
    // returns -1 and the sum is 0, an open match.
    const whoWin = [match.player1, match.player2].findIndex(player => player && player.winCnt >= period) + 1;
    return { ...match, whoWin, reportId: match.report?.reportId ?? '' };
  });
  // Sorting in place is fine, as `flatMap` has built a new array and the schedule keeps its order.
  return matches.sort(latestFirst);
}
