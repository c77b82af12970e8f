/*
 * Shows the score ranking and its rewards on two tabs, with a countdown to the peak arena. Display
 * hands the tabs their index, requests the ranking and starts the countdown; the ranking is drawn
 * through the listener on rank data. Both a tab change and new rank data end in the same refresh,
 * which fills only the list of the chosen tab.
 */
import { ResPath, sysPicture } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { PeakSetting, q_peakedness_config } from '../../../data/config/peakArena/topArenaProtoMgr';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { CrossArenaRankScore } from '../../../protocol/crossArena';
import { rankLook, rankPager } from '../../common/arenas/rankLists';
import { dialog } from '../../framework/dialog';
import { setIconItem3, setPageTextTip } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageArena } from '../../packages/PageArena';
import { drawPlayer } from './players';
import { drawOwnPlace, drawPlaceAward } from './rewardRows';

const View = layout(PageArena, 'InPeak', {
  frame: 'm_frame',
  type: 'm_type',
  time: 'm_time',
  placeTitle: 'm_placeTitle',
  rewardTitle: 'm_rewardTitle',
  ranks: 'm_ranks',
  rewards: 'm_rewards',
  own: 'm_own',
  tip: 'm_tip',
  tabs: 'm_tabs',
});

const Tab = { ranking: 0, rewards: 1 } as const;
const MOST_SHOWN = 50;
/**
 * The last rank that still gets the qualified mark: 16 shows it, 17 doesn't.
 */
const LAST_QUALIFIED = 16;
const QUALIFYING_HELP = 1032;
const PEAK_IS_COMING = 2;
const LONG_LANGUAGES = ['ru', 'de', 'pl', 'it'];

/** The ranking by score, whose best enter the peak arena, and its rewards. */
export class InPeakGameDlg extends dialog(View) {
  private readonly manager = CrossArenaProtoManager.Instance;
  private m_tab!: TabCom;
  /**
   * Kept apart from the tab widget, since refresh picks its list by it and onDisplay passes it
   * back to the tabs.
   */
  private m_tabIndex: number = Tab.ranking;

  override initLogic() {
    const { ui, manager } = this;
    ui.placeTitle.text = manager.Lang109024(0);
    ui.rewardTitle.text = manager.Lang109024(2);
    // The listed languages get the smaller size; an unset language isn't among them and gets 20.
    ui.own.m_label.fontSize = LONG_LANGUAGES.includes(cfg.language ?? '') ? 18 : 20;
    setPageTextTip(ui.tip, lang('113080'));
    ui.rewards.rows(drawPlaceAward);
    ui.ranks.rows<CrossArenaRankScore>(({ rank, score, playerSimple: player }, row) => {
      setIconItem3(row.m_score, ResPath.crossAreanScoreIcon(), score);
      row.m_place.text = String(rank);
      row.m_qualified.visible = rank <= LAST_QUALIFIED;
      // The rank in the name tells the marks of different rows apart.
      row.m_qualified.name = `qualified${rank}`;
      row.m_rank.selectedIndex = rankLook(rank);
      drawPlayer(row.m_player, player);
      this.click(row.m_player, () =>
        services.data.crossArenaNode.ReqCrossPlayerInfo(player.playerId, player.serverId),
      );
      this.click(row.m_qualified, explainQualifying);
    });
    rankPager(ui.ranks, () => RankKind.crossScore);
    this.m_tab = new TabCom(ui.tabs);
    this.m_tab.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => {
      this.m_tabIndex = index;
      this.refresh();
    });
    this.listen(services.data.onRank, this.refresh);
  }

  override onOpen() {
    this.m_tabIndex = Tab.ranking;
  }

  override onDisplay() {
    const tabs = [
      new TabItemInfo(sysPicture('pk_jf'), lang('113078')),
      new TabItemInfo(sysPicture('jinji_icon_jiangli'), this.manager.Lang109002(2)),
    ];
    this.m_tab.setParam(new TabUIParam(this.m_tabIndex, tabs));
    services.data.RankNode.ReqRankData(RankKind.crossScore, 1);
    this._setTime();
  }

  override refresh() {
    const { ui } = this;
    this.title = lang('113077');
    ui.type.selectedIndex = this.m_tabIndex;
    // The node may hold more ranks than are shown: of 80 entries the first 50 are drawn, and slice
    // leaves the node's own array whole.
    if (this.m_tabIndex === Tab.ranking)
      ui.ranks.items = services.data.RankNode.getRankInfos(RankKind.crossScore).slice(0, MOST_SHOWN);
    else {
      ui.rewards.items = this.manager.RankAwardProtos;
      drawOwnPlace(ui.own);
    }
  }

  /**
   * Draws the countdown and books its own next run a second later. The text is cleared before the
   * state is checked, so once the peak arena is no longer coming the line goes blank and no
   * further run is booked.
   */
  private _setTime() {
    const { topArena } = services.data;
    this.ui.time.text = '';
    if (topArena.sessionState !== PEAK_IS_COMING) return;
    const left = inGreen(toDateTime(topArena.getData().seasonCDTime));
    this.ui.time.ubb = lang('113079', rich(left));
    clock.once(1000, this, this._setTime);
  }
}

/**
 * Fills the help text from three configured values: the qualifying rank, the number of heroes and
 * the name of their star quality.
 */
function explainQualifying(): void {
  const setting = (id: number) => q_peakedness_config.get(id)?.q_value ?? '';
  // One setting holds both numbers, parted by a comma: "5,9" would give heroes "5" and stars "9",
  // and the 9 is then looked up for its quality name. If no such row exists, the name stays empty.
  const [heroes, stars] = setting(PeakSetting.qualifyingGods).split(',');
  const quality = GodProtoManager.Instance.getProto_q_god_star(Number(stars))?.q_quality_name ?? '';
  showHelpDialog(QUALIFYING_HELP, [setting(PeakSetting.qualifyingRank), heroes, quality]);
}
