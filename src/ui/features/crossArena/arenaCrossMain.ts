/*
 * Runs the cross arena page with its four tabs: fights and ranking, reports, rewards by place and
 * rewards by grade. `uiType` holds the current tab; `show` changes it and `refresh` redraws the
 * part that belongs to it. The data lies in `crossArenaNode`: the page sends requests through it,
 * and the change signals lead back to `refresh`. Opening the page also asks for reward cards left
 * over from the last fight.
 */
import { GameConfig } from '../../../core/gameConfig';
import { commonPicture, sysPicture } from '../../../core/resPath';
import { whenTold } from '../../../core/whenTold';
import { ifStillHere } from '../../../core/whereabouts';
import { CrossArenaProtoManager, q_troy_robot } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { CrossArenaFoot } from '../../../data/nodes/arenas/crossArenaFights';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { hasRecord } from '../../../data/nodes/arenas/rankReplays';
import { isResultShown } from '../../../data/zoneFights/warResult';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import {
  type CrossArenaRankInfo,
  type CrossArenaReport,
  ReqCrossBattleRewardListMsg,
  ResCrossArenaInfoMsg,
  ResCrossBattleRewardListMsg,
  ResCrossNotGetForceMsg,
} from '../../../protocol/crossArena';
import { wireSecretOrder } from '../../common/arenas/crossModes';
import { rankLook } from '../../common/arenas/rankLists';
import { visitShop } from '../../common/visitShop';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageArena } from '../../packages/PageArena';
import { drawBadge, drawPlayer, NameLength, type Part } from './players';
import { drawGradeAward, drawOwnGrade, drawOwnPlace, drawPlaceAward } from './rewardRows';
import { Standing } from './standing';

const View = layout(PageArena, 'Main', {
  type: 'm_type',
  backdrop: 'm_backdrop',
  header: 'm_header',
  time: 'm_time',
  ranks: 'm_ranks',
  records: 'm_records',
  own: 'm_own',
  placeTitle: 'm_placeTitle',
  rewardTitle: 'm_rewardTitle',
  rewards: 'm_rewards',
  empty: 'm_empty',
  fight: 'm_fight',
  tabs: 'm_tabs',
});

export const ArenaCrossUIType = { PK: 0, RECORD: 1, INTEGRAL: 2, GRADE: 3 } as const;
const { PK, RECORD, INTEGRAL } = ArenaCrossUIType;
/**
 * In the order of `ArenaCrossUIType`, as the index serves as tab number, as icon and as entry of
 * the text that names the tab.
 */
const TAB_ICONS = ['cross_fight', 'cross_reports', 'jinji_icon_jiangli', 'cross_champion'];
/** Entries of the text 109002, whose first four name the tabs. */
const Word = { shop: 4, best: 5, fight: 7 } as const;
const SECRET_ORDER = 809;
const Shop = { functionId: 1250, type: 16 } as const;
const { EquiptColor, DEEP_GREEN, DEEP_RED } = GlobalConst;
/** By the type of a report. */
const REPORT_LOOKS = [
  { state: 0, color: EquiptColor[3] },
  { state: 2, color: DEEP_GREEN },
  { state: 3, color: DEEP_RED },
  { state: 1, color: DEEP_RED },
];

/** Each script needs its own distance between lines. */
const labelLeading = () => (GameConfig.IS_CN_TW ? 4 : cfg.language === 'ko' ? 0 : -4);

/** The cross arena: the player's standing and the zone's ranking, his reports, and the rewards by score and grade. */
export class ArenaCrossMain extends page(View) {
  uiType: number = PK;
  private readonly node = services.data.crossArenaNode;
  private readonly manager = CrossArenaProtoManager.Instance;
  private standing!: Standing;
  private m_tab!: TabCom;
  /**
   * Does nothing until `wireHeader` puts in the function that `_updatePKPanel` calls.
   */
  private showSecret = () => {};

  override initLogic() {
    const { ui, node, manager } = this;
    this.standing = new Standing(ui.header);
    this.wireHeader(ui.header);
    ui.backdrop.url = commonPicture('bg002_black.png');
    ui.rewardTitle.text = manager.Lang109024(2);
    ui.own.m_label.leading = labelLeading();
    ui.fight.title = manager.Lang109002(Word.fight);
    // While the arena is closed, the season's text is given as the reason why no fight can start.
    this.offers(ui.fight, () => ({
      told: ResCrossArenaInfoMsg,
      whyNot: !node.isOpen && node.seasonDesc,
      does: () => node.ReqCrossFightDialog(),
    }));
    // These fields belong to two different answers, so each group waits for its own message.
    this.hideUntilTold(ResCrossArenaInfoMsg, ui.header.m_forceRate, ui.header.m_ticket.m_count);
    this.hideUntilTold(ResCrossNotGetForceMsg, ui.header.m_boxAmount);
    ui.ranks.rows<CrossArenaRankInfo>(({ rank, playerSimple: player }, row) => {
      row.m_place.text = String(rank);
      row.m_rank.selectedIndex = rankLook(rank);
      drawBadge(row.m_badge, player.grade, player.perFore);
      drawPlayer(row.m_player, player);
      this.click(row.m_player, () => node.ReqCrossPlayerInfo(player.playerId, player.serverId));
    });
    ui.records.rows<CrossArenaReport>((report, row) => this.recordRenderHandler(report, row));
    this.m_tab = new TabCom(ui.tabs);
    this.m_tab.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.show(index));

    const { onRPDataChange, onChangeMyRank, onChangeCrossArena, onFuncOpenChange, WarTeamData } =
      services.data;
    for (const signal of [onRPDataChange, onChangeCrossArena, onFuncOpenChange, WarTeamData.updateNotify])
      this.listen(signal, this.refresh);
    this.listen(onChangeMyRank, this.refresh);
    this.every(1000, this._updateTime);
    this.whenOver(() => node.secondsToNext, this.askForAll);
  }

  override onDisplay() {
    this.askForAll();
    this.seekFreeCard();
  }

  /** The last fight's is still the player's, if he has left before he picked it. Else it comes with the result. */
  private seekFreeCard() {
    // Asked before sending, to spare the request when no cards can be waiting.
    if (!this.node.mayHaveCards) return;
    this.request(new ReqCrossBattleRewardListMsg(), ResCrossBattleRewardListMsg, () => {
      // The answer may come late. By then the result may be on screen or the card dialog on its
      // way, and a second one must not open.
      if (isResultShown() || services.uiSystem.hasDialogOpening(Type.ArenaCrossFlipCardDlg)) return;
      // Checked again, as the cards may have been settled while the request was under way.
      if (this.node.mayHaveCards) openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
    });
  }

  override onRemove() {
    this.standing.stop();
    this.node.clearReqCrossNotGetForce();
  }

  override fill(_data: unknown, opening?: PageArgsVO | null) {
    // The opener's wish for the reports counts on the first fill only. Later fills keep the tab
    // the player is on.
    const asked = opening?.openFootIndex === CrossArenaFoot.records ? RECORD : PK;
    this.show(this.isFirstFill ? asked : this.uiType);
  }

  private show(uiType: number) {
    // Must be set before `refresh`, which reads it to choose the panel.
    this.uiType = uiType;
    // Entering the tab of reports asks for them anew; until the answer comes, `refresh` shows
    // those the node already has.
    if (uiType === RECORD) this.node.ReqCrossArenaReport();
    const picture = uiType === PK ? commonPicture('pk_bg3.jpg') : '';
    this.sendUIMsg(UIMsgType.background, picture, { AniBg: true, ignoreAnim: true });
    const tabs = TAB_ICONS.map((icon, i) => new TabItemInfo(sysPicture(icon), this.manager.Lang109002(i)));
    this.m_tab.setParam(new TabUIParam(uiType, tabs));
    this.refresh();
  }

  override refresh() {
    const { ui, node, uiType } = this;
    // Signals may arrive while the page is off the stage; `show` refreshes it when it is filled
    // again.
    if (!this.View?.isOnStage) return;
    ui.type.selectedIndex = uiType;
    const { reports } = node;
    // Missing reports have not arrived yet and give no hint. An empty list has arrived and does
    // get one.
    ui.empty.text = uiType === RECORD && reports ? getEmpyListTip(reports.length) : '';
    if (uiType === RECORD) ui.records.items = reports ?? [];
    else if (uiType === PK) this._updatePKPanel();
    else this._updateRewardPanel();
    this._updateTime();
  }

  private wireHeader(header: Part<'Header'>) {
    const { node, manager } = this;
    header.m_team.title = lang('deftroop');
    header.m_peak.title = lang('113077');
    header.m_shop.title = manager.Lang109002(Word.shop);
    header.m_best.title = manager.Lang109002(Word.best);
    // What the tap does depends on the amount in the box, so it waits until the server has told
    // it. With something inside it is asked for, with nothing a dialog explains instead.
    this.click(header.m_box, () =>
      whenTold(ResCrossNotGetForceMsg, () =>
        node.forceInBox > 0 ? node.ReqCrossArenaBox() : openDialog(Type.ForceDescWindow),
      ),
    );
    this.click(header.m_forceRate, () => openDialog(Type.ForceDescWindow));
    this.click(header.m_ticket, () =>
      openDialog(Type.BuyChallengle, CopyTypeName.troyWar, { isModal: true }),
    );
    this.click(header.m_team, () => openDialog(Type.ArenaTeamWindow));
    this.click(header.m_peak, () => openDialog(Type.InPeakGameDlg));
    // The ranking is opened from the reply, and `ifStillHere` guards against the player having
    // gone elsewhere in the meantime.
    this.click(header.m_best, () =>
      node.ReqCrossArenaTop(ifStillHere(() => openDialog(Type.CrossTop3RankTip))),
    );
    this.click(header.m_shop, () => visitShop(Shop.type));
    // `bind` is needed because `click` is handed over as a bare function and would lose the page.
    this.showSecret = wireSecretOrder(header.m_secret, this.click.bind(this), SECRET_ORDER);
  }

  private askForAll() {
    this.node.ReqCrossArenaInfo();
    this.node.ReqCrossNotGetForce();
    services.data.RankNode.ReqRankData(RankKind.crossScore, 1);
    // Reports are asked for only while their tab is open; `show` does it on a later change to it.
    if (this.uiType === RECORD) this.node.ReqCrossArenaReport();
  }

  private _updateTime() {
    // Runs each second as well as on each refresh, so the season's text keeps up with the clock.
    this.ui.time.ubb = this.node.seasonDesc;
  }

  private _updatePKPanel() {
    const { ui, node } = this;
    ui.ranks.items = node.rankPlayers;
    // The mark on the button needs both an open arena and a free fight left.
    ui.fight.m_rp.visible = node.isOpen && node.freeFightCnt > 0;
    // Decided on each refresh, so a shop that opens while the page is shown appears with the next
    // signal.
    ui.header.m_shop.visible = funcHasOpen(Shop.functionId);
    this.showSecret();
    this.standing.draw();
  }

  private _updateRewardPanel() {
    const { manager } = this;
    const { own, rewards, placeTitle } = this.ui;
    // Both reward tabs share this panel. INTEGRAL lists rewards by place, and the remaining tab,
    // GRADE, those by grade.
    const byPlace = this.uiType === INTEGRAL;
    placeTitle.text = manager.Lang109024(byPlace ? 0 : 1);
    if (byPlace) drawOwnPlace(own);
    else drawOwnGrade(own);
    // Put in before the number of rows is set, so that rows drawn for the new count read the table
    // of the present tab. The index is the position in that table.
    rewards.itemRenderer = (index, row) =>
      byPlace
        ? drawPlaceAward(manager.RankAwardProtos[index], row)
        : drawGradeAward(manager.LevelAwardProtos[index], row);
    rewards.numItems = (byPlace ? manager.RankAwardProtos : manager.LevelAwardProtos).length;
  }

  private recordRenderHandler(report: CrossArenaReport, row: Part<'RecordRow'>) {
    const { node } = this;
    // A report of an unknown type takes the look of type 0.
    const { state, color } = REPORT_LOOKS[report.type] ?? REPORT_LOOKS[0];
    drawBadge(row.m_badge, report.grade, report.perFore);
    drawPlayer(row.m_player, node.targetPlayerInfo(report), NameLength.short);
    row.m_state.selectedIndex = state;
    row.m_result.color = color;
    row.m_result.text = this.manager.Lang109020(report.type);
    row.m_age.text = timeAgo(report.time);
    // Rows are reused for other reports, so the button is shown or hidden anew for each.
    row.m_replay.visible = hasRecord(report.recordId);
    this.click(row.m_replay, () => node.PlayReportVideo(report));
    // A report of a robot has been given the player's own server.
    const isRobot = !!q_troy_robot.find(Number(report.playerId));
    // The id is looked up among the robots, and a robot is asked for with server 0. A player's
    // report from server 12 asks with 12.
    this.click(row.m_player, () => node.ReqCrossPlayerInfo(report.playerId, isRobot ? 0 : report.serverId));
  }
}
