/*
 * Shows one ranking in a dialog. A subclass hands over a ranking key and a title, and turns the
 * raw units into rows with their rewards. The pager fetches pages while the list is scrolled and
 * runs the same redraw after a page, so the list and the player's own row both come from what the
 * activity node holds at that moment. `initLogic` has to run before a ranking is shown, as it
 * makes the pager.
 */
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import { fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { PLAIN_POINTS } from './rankKinds';
import { RankPager } from './rankPager';
import { drawOwnRow, drawRankRow, type RankEntry } from './rankRow';

const View = layout(PageNewActivity, 'BoardRankDlg', { frame: 'm_bgCom', list: 'm_list', own: 'm_myRank' });

export interface RankEntries {
  ranks: readonly RankEntry[];
  own: RankEntry | undefined;
}

/** The ranking of a game, with the rewards of each place. */
export abstract class BoardRankDlg extends dialog(View) {
  private pager!: RankPager;
  private rankKey = '';

  protected abstract entriesOf(units: readonly CrossRankUnitInfo[], own?: CrossRankUnitInfo): RankEntries;

  override initLogic() {
    this.ui.own.m_myRankTitle.text = lang('jswdpm');
    this.pager = new RankPager(this.ui.list, () => this.refresh());
  }

  protected showRanking(rankKey: string, title: string): void {
    this.title = title;
    this.rankKey = rankKey;
    // The reload comes first, so that the redraw below finds `hasCome` false and leaves an unknown
    // own place blank instead of drawing "/".
    this.pager.reload(rankKey);
    this.refresh();
  }

  override refresh() {
    const node = services.data.ActivityNode;
    const { ranks, own } = this.entriesOf(node.getRankInfos(this.rankKey), node.getMyRankInfo(this.rankKey));
    fillList(this.ui.list, ranks, (row, entry) => drawRankRow(row, entry, PLAIN_POINTS));
    drawOwnRow(this.ui.own, own, PLAIN_POINTS, this.pager);
  }
}
