/*
 * Carries the extra rank from the server's messages to the screens and back: handlers registered
 * in `init` write into one model and then send an event, while the request methods only send. A
 * duel goes from `reqExtraMatch` through the model's show of searching to `onFightHandler` or the
 * automatic start, and on to `reqSvrFightSglZone`. Its end panel, a missed result and a report
 * from the list all become an `ExtraVideo`, which is replayed or goes straight to
 * `showResultDialog`. `lastMatchPlayer` has to live until the result has taken the enemy from it.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { askServer, hasTold } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/superRank';
import type { Offer } from '../../../ui/framework/offers';
import { ExtraRankProtoMgr } from '../../config/arenas/extraRankProtoMgr';
import { priceAt } from '../../config/arenas/ticketPrices';
import { CopyTypeName } from '../../config/copyTypeName';
import { ExtraVideo } from '../../replays/resultData';
import { hasSpareGod } from '../../troops/fightingGods';
import { OpeningType } from '../../troops/selectGodParam';
import { TROOP_SIZE, TroopIndex } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import {
  dynamicInfo,
  type EndPanelMsg,
  endPanelOfReport,
  recordIdOf,
  toDynamicInfos,
} from '../../zoneFights/endPanels';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { crossTickets } from './crossWindows';
import {
  ExtraChampion,
  ExtraMatch,
  type ExtraPlayer,
  ExtraRank,
  ExtraReport,
  LastFightResult,
} from './extraRankEntries';
import { ExtraRankModel, MatchNews } from './extraRankModel';
import { against, editDefence } from './rankFormation';
import { rankReplays, sidesOf } from './rankReplays';
import { seasonLine } from './seasonLine';

/** The mode as a function. */
export const EXTRA_RANK = 704;

const NO_GOD = 102039;
const PODIUM = 3;

/**
 * Pages count from 1 and so do positions: page 2 with a span of 15 gives `from` 16 and `cnt` 15.
 */
const pageOf = (page: number, span: number) => ({ from: (page - 1) * span + 1, cnt: span });
/**
 * Empty places of the troop are dropped before counting, so 0 means that nobody is set up to
 * fight.
 */
const godCount = () => WarTeamMsg.Instance.getWarTeam(TroopIndex.superRank).filter(Boolean).length;

/** The extra rank: duels against matched opponents, for points and grades. */
export class ExtraRankDataNode extends DataNode {
  private readonly mgr = ExtraRankProtoMgr.Instance;
  private model = this.newModel();
  private readonly road = new ZoneFight();
  private readonly replays = rankReplays<ExtraVideo>(video => this.showResultDialog(video));

  init(): void {
    this.onQuietly(wire.ResExtraSeasonInfoMsg, ({ startTime, endTime }) => {
      // The start belongs to the season and the end doesn't: with `now` equal to `end`, `runState`
      // is 0. It is worked out when the message arrives, not on each reading.
      const [start, end, now] = [Number(startTime), Number(endTime), GameUtils.ServerTime];
      Object.assign(this.model, {
        startTime: start,
        endTime: end,
        runState: Number(start <= now && now < end),
      });
      MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_SEASON_INFO);
    });
    this.onQuietly(wire.ResMyGradeInfoMsg, ({ gradeInfo, rank, challengeCnt, buyCnt, nextPoints }) => {
      Object.assign(this.model, { rank, nextScore: nextPoints });
      // Counts and score are stored without an event of the model. `updateMyGrade` comes last and
      // tells for all of them, so listeners find every value new.
      this.takeCounts({ challengeCnt, buyCnt });
      this.model.updateMyScore(gradeInfo.points);
      this.model.updateMyGrade(gradeInfo.grade, true);
    });
    this.onQuietly(wire.ResExtraChallengeCntMsg, message => {
      // `takeCounts` sets the red point but sends no event of the model, so the event follows
      // here.
      this.takeCounts(message);
      MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO);
    });
    this.onQuietly(wire.ResExtraRankMsg, message => this.onExtraRank(message));
    this.onQuietly(wire.ResExtraPreChampionsMsg, message => this.onExtraPreChampions(message));
    this.onQuietly(wire.ResExtraReportsMsg, message => this.onExtraReports(message));
    // The result only waits here; `onMainUIOpenHandler` shows it once the main screen is open.
    this.onQuietly(wire.ResLastFightResultMsg, message => {
      this.model.lastResult = new LastFightResult(message);
    });
    this.onQuietly(wire.ResExtraLikeRankMsg, ({ roleId, likeCnt }) => {
      this.model.likedOn.set(roleId, GameUtils.serverDay);
      // `rankDic` is keyed by rank, not by role, so the liked player has to be searched for. The
      // day is noted even if no row of his is loaded.
      for (const row of this.model.rankDic.values()) if (row.roleId === roleId) row.likeCnt = likeCnt;
      MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_RANK_LIST);
    });
  }

  override getData(): ExtraRankModel {
    return this.model;
  }

  get ReportList(): readonly ExtraReport[] {
    return this.model.reportList;
  }
  /**
   * Stays empty until the season message has come, as the model's times are still 0 before that.
   */
  get seasonTime(): string {
    return hasTold(wire.ResExtraSeasonInfoMsg)
      ? seasonLine(this.model.runState === 1, this.model.leftTime)
      : '';
  }
  get leftCnt(): number {
    return this.model.challenge;
  }
  /** There is one price for each challenge that a day offers. */
  get leftBuyCnt(): number {
    // With 5 prices and 2 bought, 3 are left. More bought than priced gives 0, not a negative
    // count.
    return Math.max(this.mgr.ticketCost.length - this.model.boughtCnt, 0);
  }

  /**
   * The player's own power comes from his troop. The opponent's is summed over the gods of whoever
   * is shown, which may be a robot during the search, and is 0 if there is nobody.
   */
  getFightPower(isMe: boolean): number | undefined {
    if (isMe) return services.data.WarTeamData.getTeamPower([TroopIndex.superRank], CopyTypeName.superWar);
    const gods = this.model.matchedPlayer?.group?.godElfs ?? [];
    return gods.reduce((sum, god) => sum + god.baseInfo.abilityInfo.fightPower, 0);
  }

  // requests

  reqExtraSeasonInfo(): void {
    this.send(new wire.ReqExtraSeasonInfoMsg());
  }
  reqMyGradeInfo(): void {
    this.send(new wire.ReqMyGradeInfoMsg());
  }
  reqExtraRank(page = 1): void {
    this.send(new wire.ReqExtraRankMsg(pageOf(page, this.model.rankSpan)));
  }
  /**
   * Three rows for a count of 3 aren't a short page, so `onExtraRank` keeps the lower ranks that
   * are already loaded.
   */
  reqExtraRankTop3(): void {
    this.send(new wire.ReqExtraRankMsg(pageOf(1, PODIUM)));
  }
  reqExtraPreChampions(page = 1): void {
    this.send(new wire.ReqExtraPreChampionsMsg(pageOf(page, this.model.champSpan)));
  }
  reqExtraReports(page = 1): void {
    this.send(new wire.ReqExtraReportsMsg(pageOf(page, this.model.reportSpan)));
  }
  reqExtraBuyChallengeCnt(buyCount: number): void {
    this.send(new wire.ReqExtraChallengeCntMsg({ buyCount }));
  }
  reqLikeRankRole(roleId: bigint): void {
    this.send(new wire.ReqExtraLikeRankMsg({ roleId }));
  }
  ReqSelectGodDef(): void {
    editDefence(CopyTypeName.superWar, TroopIndex.otherDefence);
  }

  tickets(fromChallenge = false): Offer {
    return crossTickets(
      {
        told: wire.ResMyGradeInfoMsg,
        bought: this.model.boughtCnt,
        left: this.leftBuyCnt,
        // The price depends on how many were bought before, so it is looked up per count and not
        // fixed for the whole offer.
        priceAfter: bought => priceAt(this.mgr.ticketCost, bought),
        buy: count => this.reqExtraBuyChallengeCnt(count),
      },
      fromChallenge,
    );
  }

  buyTicket(fromChallenge = false): void {
    // The offer is passed as a function, so its counts are read from the model when it is called
    // and not when the button is pressed.
    services.windows.takeUp(() => this.tickets(fromChallenge));
  }

  CheckPlayerInfo(entry: ExtraPlayer, withTroops = true): void {
    services.windows.showExtraRankPlayer(entry.roleId, entry.roleInfo.serverId, entry, withTroops);
  }

  /** Shows the result that the player has missed, if there is one. */
  onMainUIOpenHandler(): void {
    // Both are read before `lastResult` is cleared. Clearing it first makes sure that a result is
    // shown once, however often the main screen opens.
    const { lastResult, shownRecord } = this.model;
    this.model.lastResult = undefined;
    // A replay goes on without a connection, and has shown its result by itself.
    if (lastResult && recordIdOf(lastResult.msg) !== shownRecord)
      this.onFightResultHandler(true, false, lastResult);
  }

  // matching

  /** The match dialog opens when the server has an opponent, unless the screen that asked has left meanwhile. */
  reqExtraMatch(asker: object = this): void {
    askServer(asker, new wire.ReqExtraMatchMsg(), wire.ResEnemyFightInfoMsg, ({ enemyFightInfo }) => {
      // The opponent is stored before the dialog opens, because the model's `onMatchMsgHandler`
      // reads him to choose between searching and showing him at once.
      this.model.lastMatchPlayer = new ExtraMatch().update(enemyFightInfo);
      services.openDialog(DialogWindowType.ExRankMatchDlg, { isModal: true });
    });
  }

  /** The server keeps the opponent for the next time. */
  onQuitHandler(): void {
    // Stops the search and the countdown too; otherwise a fight could begin by itself after the
    // dialog has closed.
    this.model.clearMatch();
    closeDialogByType(DialogWindowType.ExRankMatchDlg);
  }

  onCancelMatchHandler(): void {
    this.onQuitHandler();
  }

  // fights

  onFightHandler(): void {
    // During the search `matchedPlayer` is a passing robot, so a fight has to wait until the real
    // opponent is shown.
    if (this.model.inMatching || !this.model.matchedPlayer) return;
    // The fight doesn't begin by itself while the player chooses.
    this.model.clearAutoFight();
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MATCH, MatchNews.none);
    this.openSelectGodPage(() => {
      // Counted after saving, since the player may have changed the troop on that page. No god
      // gives a prompt, a troop with gaps asks first if a god is to spare, and any other troop
      // fights at once.
      const count = godCount();
      if (!count) services.showPrompt(NO_GOD);
      else if (count < TROOP_SIZE && hasSpareGod([TroopIndex.superRank]))
        services.windows.askToConfirm(lang('109019'), () => this.reqSvrFightSglZone());
      else this.reqSvrFightSglZone();
    });
  }

  openSelectGodPage(onSaved: () => void): void {
    const { lastMatchPlayer, matchedPlayer } = this.model;
    const troops = { zoneModelId: CopyTypeName.superWar, troopIndex: TroopIndex.superRank };
    const page = against(troops.troopIndex, lastMatchPlayer?.roleInfo, lastMatchPlayer?.group);
    page.extra = matchedPlayer;
    WarTeamMsg.Instance.OpenSelectGodPage(troops, null, onSaved, OpeningType.save, page);
  }

  reqSvrFightSglZone(): void {
    // Kept in the closure because `clearMatch` may empty the model before the fight ends, and
    // `onFightResultHandler` takes the enemy from there.
    const { lastMatchPlayer } = this.model;
    const onEnd = (panel: EndPanelMsg) => {
      // The player may have left the match meanwhile.
      this.model.lastMatchPlayer = lastMatchPlayer;
      this.onFightResultHandler(false, true, panel);
    };
    this.road.serverFight(onEnd, 'toldByLogin');
  }

  /**
   * Takes the end of a fight just fought or of one missed. `skip` leaves out the replay, and
   * `openUI` decides whether closing the result leads back to the page.
   */
  onFightResultHandler(skip: boolean, openUI: boolean, result: EndPanelMsg | LastFightResult): void {
    closeDialogByType(DialogWindowType.AlertDialog);
    WarTeamMsg.Instance.closeFormation();
    const { model } = this;
    const isMissed = result instanceof LastFightResult;
    const serverMsg = isMissed ? result.msg : result;
    // A key that the message lacks gives `undefined`, which the checks below tell apart from a
    // value of 0.
    const [record, points, grade] = ['recordId', 'pointsNew', 'newGrade'].map(key =>
      dynamicInfo(serverMsg, key),
    );
    // Only a fresh fight writes its points and grade into the model. A missed one is shown with
    // `skip`, and that branch asks the server for the current values instead.
    if (!isMissed && points !== undefined) model.updateMyScore(Number(points), true);
    if (!isMissed && grade !== undefined) model.updateMyGrade(Number(grade), true);
    // Without a record there is nothing to show, but points and grade have been taken over by now.
    if (record === undefined) return;

    const recordId = recordIdOf(serverMsg) ?? '';
    const enemy = isMissed ? result.roleInfo : model.lastMatchPlayer?.roleInfo;
    const video = this.videoOf({ recordId, serverMsg, skip, openUI, enemy });
    // The replay is left out if the caller says so or if the player has set the skip flag for this
    // mode. An empty record id leads to the dialog as well.
    const isSkipped = skip || services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.superWar) === 1;
    if (recordId && !isSkipped) this.onVideoHandler(video);
    else {
      this.showResultDialog(video);
      this.reqMyGradeInfo();
    }
  }

  PlayReportVideo(report: ExtraReport): void {
    const sides = sidesOf(report, this.model.mExtraRank.roleInfo);
    this.onVideoHandler(this.videoOf({ recordId: report.videoId, report, openUI: true, ...sides }));
  }

  /**
   * Accepts `unknown` and ignores whatever isn't an `ExtraVideo`. The replay comes back through
   * `showResultDialog` with the same object, so the flag set here decides what happens on closing.
   */
  onVideoHandler(video: unknown): void {
    if (!(video instanceof ExtraVideo)) return;
    // Whoever watches a replay leaves the page for it.
    video.openUI = true;
    this.replays.PlayVideoRecord(video.recordId, video);
  }

  showResultDialog(video: ExtraVideo): void {
    for (const type of [DialogWindowType.WarResultCmd, DialogWindowType.ExRankMatchDlg])
      closeDialogByType(type);
    // Remembered so that `onMainUIOpenHandler` doesn't show the same fight again as a missed one.
    this.model.shownRecord = video.recordId;
    // A report has no end panel of its own, so one is built unless the video has it already. A
    // real fight is over at this point, and its opponent is cleared.
    if (video.report instanceof ExtraReport) video.serverMsg ??= this.getServerData(video.report);
    else this.model.clearMatch();
    const result = warResult(CopyTypeName.superWar, video.serverMsg, null, video);
    showResultDialog(ofReport(video.report, result), () => {
      if (!video.openUI) return;
      // The page opens first and the report list after it, so a replay started from the list leads
      // back there.
      services.windows.openCrossPage(PageUIType.extraRank);
      if (video.report) services.windows.openExRankReportDlg();
    });
  }

  getServerData({ type, videoId, score, scoreChange, grade }: ExtraReport) {
    // The keys are those that `onFightResultHandler` reads from a real end panel. An odd `type`
    // gives status 1, an even one 0.
    const facts = { recordId: videoId, pointsNew: score, cpoints: scoreChange, newGrade: grade };
    return endPanelOfReport({ zoneModelId: CopyTypeName.superWar, status: type % 2 }, toDynamicInfos(facts));
  }

  // lists

  onExtraRank(message: wire.ResExtraRankMsg): void {
    const { model } = this;
    const { from, cnt, ranks, myRanking } = message;
    model.rankPage = Math.ceil(from / model.rankSpan);
    // The rank is the position in the list: with `from` 16, the fifth row gets rank 20. Rows
    // beyond `cnt` are ignored.
    for (const [i, bean] of ranks.slice(0, cnt).entries()) {
      const row = new ExtraRank().update(from + i, bean);
      // The player's own row is kept even if its rank lies beyond those shown. Without the table
      // row the limit is 0 and no rank is stored.
      if (row.roleId === services.data.CharactorInfo.personId) model.ownRow = row;
      if (row.rank <= (this.mgr.q_super_main?.q_rank_show_cnt ?? 0)) model.rankDic.set(row.rank, row);
    }
    // A page that isn't full is the last one. With `from` 1 and 2 rows, the ranks from 3 on are
    // removed.
    model.rankEnd = ranks.length < cnt;
    // A new season begins with a shorter list.
    if (model.rankEnd)
      for (const rank of model.rankDic.keys()) if (rank >= from + ranks.length) model.rankDic.delete(rank);
    model.updateMyRank(myRanking);
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_RANK_LIST, message);
  }

  onExtraReports(message: wire.ResExtraReportsMsg): void {
    const { model } = this;
    const { from, cnt, reports } = message;
    model.reportPage = Math.ceil(from / model.reportSpan);
    // Positions count from 1 and the array from 0, so `from` 16 writes at index 15. As many
    // entries are replaced as arrive, so loading a page twice doesn't double it.
    model.reportList.splice(from - 1, reports.length, ...reports.map(bean => new ExtraReport(bean)));
    model.reportEnd = reports.length < cnt;
    // A new season begins without reports.
    if (model.reportEnd) model.reportList.splice(from - 1 + reports.length);
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_REPORT_LIST, message);
  }

  private onExtraPreChampions({ from, cnt, champions }: wire.ResExtraPreChampionsMsg): void {
    const { model } = this;
    model.champPage = Math.ceil(from / model.champSpan);
    // Replaces in place as the reports do: 15 champions from position 1 take the indexes 0 to 14.
    model.championList.splice(from - 1, champions.length, ...champions.map(bean => new ExtraChampion(bean)));
    model.champEnd = champions.length < cnt;
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_PRE_CHAMPIONS);
  }

  private takeCounts({ challengeCnt, buyCnt }: Record<'challengeCnt' | 'buyCnt', number>): void {
    Object.assign(this.model, { challenge: challengeCnt, boughtCnt: buyCnt });
    // The red point follows the challenges at hand and is set by the client, so each change of the
    // count has to pass through here.
    services.data.RPData.clientSetRP(EXTRA_RANK, challengeCnt);
  }

  private videoOf(fields: Partial<ExtraVideo>): ExtraVideo {
    // The player's own role is a default; `fields` are assigned last and win.
    return Object.assign(new ExtraVideo(), { playerInfo: this.model.mExtraRank.roleInfo }, fields);
  }

  /** A player without a troop is led to choose one. */
  private newModel(): ExtraRankModel {
    // The model calls this when its countdown reaches 0. The troop is counted at that moment, not
    // when the model is made.
    return new ExtraRankModel(() => (godCount() ? this.reqSvrFightSglZone() : this.onFightHandler()));
  }
}
