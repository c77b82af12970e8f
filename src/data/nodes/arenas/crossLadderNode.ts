/*
 * Keeps what the server tells about the ladder between servers and carries out the player's
 * challenges on it. Messages change one LadderData object, and an event then tells the windows to
 * read it again. A challenge goes from the request through the choice of gods, unless that can be
 * skipped, to the fight, its record and the result window, after which the panel is asked for
 * anew. An end panel that has to be looked for is rebuilt from the reports, and replayed reports
 * end in the same window.
 */
import { closeDialogByType, closerOf } from '../../../core/dialogs';
import { askServer, hasTold } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/crossLadder';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResSelectZoneDefendGodsMsg } from '../../../protocol/troops';
import { ResSglGodElfsMsg } from '../../../protocol/zoneFight';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import type { Offer } from '../../../ui/framework/offers';
import { LadderProtoMgr, type q_ladder_task } from '../../config/arenas/ladderProtoMgr';
import { priceAt } from '../../config/arenas/ticketPrices';
import { CopyTypeName } from '../../config/copyTypeName';
import type { Row } from '../../config/table';
import { LadderVideo } from '../../replays/resultData';
import { OpeningType } from '../../troops/selectGodParam';
import { TroopIndex } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { mustWaitForFight } from '../../zoneFights/confirmedFight';
import { dynamicInfo, endPanelOfReport, recordIdOf, toDynamicInfos } from '../../zoneFights/endPanels';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { type OnEnd, ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { crossTickets } from './crossWindows';
import { LadderChampion, LadderData, LadderPlayer, LadderReport } from './ladderData';
import { against, editDefence } from './rankFormation';
import { FIRST_DEFENCE, rankReplays, sidesOf } from './rankReplays';
import { seasonLine } from './seasonLine';

export const LuckyDay = { today: 0, yesterday: 1 } as const;

const TOP = 3;
/** From this rank upwards the best may be challenged. */
const NEAR_THE_TOP = 10;
const TOP_IS_CLOSED = 238002;

/** The ladder between servers, which the player climbs by challenging those above him. */
export class CrossLadderNode extends DataNode {
  /**
   * Sent after the data has changed. It carries the server's message where one was the cause, and
   * nothing when the refresh countdown is.
   */
  static readonly UPDATE_CROSS_LADDER_INFO = 'UPDATE_CROSS_LADDER_INFO';

  readonly mgr = LadderProtoMgr.Instance;
  /**
   * A new login puts a new object here, so whoever holds on to the result of getData keeps the old
   * one.
   */
  private data = new LadderData();
  private readonly road = new ZoneFight();
  private readonly passed = new PassedSeconds();
  private readonly replays = rankReplays<LadderVideo>(video => this.showResultDialog(video));

  init(): void {
    this.follow(wire.ResCrossLadderInfoMsg, info => this.onResCrossLadderInfo(info));
    this.follow(wire.ResCrossLadderPanelInfoMsg, panel => this.onResCrossLadderPanelInfo(panel));
    // A refresh brings other opponents only; the top players stay as the last panel told them.
    this.follow(wire.ResCrossLadderRefreshMsg, ({ playerInfo }) => this.initChallPlayers(playerInfo));
    this.follow(wire.ResCrossLadderChallCntMsg, ({ challCnt }) => this.keep({ challCnt }));
    this.follow(wire.ResCrossLadderBuyChallCntMsg, ({ buyCnt, challCnt }) => this.keep({ buyCnt, challCnt }));
    this.follow(wire.ResCrossLadderChallEventMsg, ({ beChalled }) => this.keep({ beChalled }));
    // Any answer with reports takes the red point away, whoever asked for it. The reports are
    // wrapped into a new array before sorting, so the message keeps its order.
    this.follow(wire.ResCrossLadderReportMsg, ({ reports }) =>
      this.keep({ beChalled: 0, reports: reports.map(one => new LadderReport(one)).sort(newestFirst) }),
    );
    this.follow(wire.ResCrossLadderPreChampionMsg, ({ champions }) =>
      this.keep({ champions: champions.map(one => new LadderChampion(one)).sort(newestFirst) }),
    );
    // The entries are changed in place, so both lists show the new number without another panel.
    this.follow(wire.ResCrossLadderLikeMsg, ({ playerId, likeNum }) => {
      this.data.likePlayerIds.push(playerId);
      for (const entry of this.Players) if (entry.roleInfo.id === playerId) entry.likeNum = likeNum;
    });
    // A type other than yesterday's counts as today's.
    this.follow(wire.ResCrossLadderLuckyRankMsg, ({ type, luckydogs }) =>
      this.keep(type === LuckyDay.yesterday ? { yesterdayLucky: luckydogs } : { todyLucky: luckydogs }),
    );
    this.follow(wire.ResCrossLadderTaskInfoMsg, ({ finishIds }) => this.keep({ finishIds }));
    // Adds to the list from the last task message, so that the reward stops being due without
    // asking again.
    this.follow(wire.ResCrossLadderTaskRewardMsg, ({ taskId }) => this.data.finishIds.push(taskId));
    // The event is sent only if the player has an entry and it reports that it took the power
    // over.
    this.onQuietly(ResSelectZoneDefendGodsMsg, message => {
      if (this.myPlayer?.takeOwnPower()) this.raise(message);
    });
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      // A lost connection doesn't show the player who has challenged him: the red point stays.
      const { beChalled } = this.data;
      // This replaces the data object, so the count has to be read before it and put back after
      // it.
      this.onResMyPlayerInfoMsg();
      this.keep({ beChalled });
    });
  }

  override getData(): LadderData {
    return this.data;
  }

  /**
   * The array is new on each read, but the entries are those of the two lists, so a change to one
   * of them lasts.
   */
  get Players(): LadderPlayer[] {
    return [...this.data.topPlayers, ...this.data.challPlayers];
  }
  get myPlayer(): LadderPlayer | undefined {
    return this.Players.find(entry => entry.isMe);
  }
  get leftCnt(): number {
    return this.data.leftCnt;
  }
  /** There is one price for each challenge that a day offers. */
  get leftBuyCnt(): number {
    // With 4 prices and 1 purchase 3 are left. More purchases than prices give 0 and not a
    // negative number.
    return Math.max(this.mgr.ticketCost.length - this.data.buyCnt, 0);
  }
  get canFightTop3(): boolean {
    // A rank of 0 means no rank and must not pass as a good one: 1 to 10 are let through, 0 and 11
    // are not.
    return this.data.myRank > 0 && this.data.myRank <= NEAR_THE_TOP;
  }
  /** Whether the server has told how many challenges there were today, and which of their rewards were taken. */
  get knowsTasks(): boolean {
    return hasTold(wire.ResCrossLadderPanelInfoMsg) && hasTold(wire.ResCrossLadderTaskInfoMsg);
  }
  get canGetReward(): boolean {
    // With 3 challenges today, a task that needs 2 is due until its id is among the taken ones.
    // Before both messages have come, an empty list would make taken rewards look due.
    const isDue = (task: Row<typeof q_ladder_task>) =>
      this.data.challCnt >= task.q_num && !this.hasGetReward(task.q_id);
    return this.knowsTasks && this.mgr.taskProtos.some(isDue);
  }
  get seasonTime(): string {
    return hasTold(wire.ResCrossLadderInfoMsg) ? seasonLine(this.data.runing === 1, this.data.leftTime) : '';
  }

  isTop3({ rank }: LadderPlayer): boolean {
    // The lower bound keeps out a player without a rank, who would otherwise count as one of the
    // best.
    return rank > 0 && rank <= TOP;
  }
  likeClicked(playerId: bigint): boolean {
    return this.data.likePlayerIds.includes(playerId);
  }
  hasGetReward(taskId: number): boolean {
    return this.data.finishIds.includes(taskId);
  }

  // requests

  ReqCrossLadderInfo(): void {
    this.send(new wire.ReqCrossLadderInfoMsg());
  }
  ReqCrossLadderPanelInfo(): void {
    this.send(new wire.ReqCrossLadderPanelInfoMsg());
  }
  ReqCrossLadderReport(): void {
    this.send(new wire.ReqCrossLadderReportMsg());
  }
  ReqCrossLadderPreChampion(): void {
    this.send(new wire.ReqCrossLadderPreChampionMsg());
  }
  ReqCrossLadderLuckyRank(type: number): void {
    this.send(new wire.ReqCrossLadderLuckyRankMsg({ type }));
  }
  ReqCrossLadderTaskInfo(): void {
    this.send(new wire.ReqCrossLadderTaskInfoMsg());
  }
  ReqCrossLadderTaskReward(taskId: number): void {
    this.send(new wire.ReqCrossLadderTaskRewardMsg({ taskId }));
  }
  ReqCrossLadderLike(playerId: bigint): void {
    this.send(new wire.ReqCrossLadderLikeMsg({ playerId }));
  }
  ReqCrossLadderBuyChallCnt(count: number): void {
    this.send(new wire.ReqCrossLadderBuyChallCntMsg({ count }));
  }
  ReqCrossLadderSelectGod(): void {
    editDefence(CopyTypeName.ladderWar, TroopIndex.ladderDefence);
  }

  ReqCrossLadderRefresh(): void {
    // A second request during the countdown is dropped without a prompt.
    if (this.data.freshCD > 0) return;
    this.send(new wire.ReqCrossLadderRefreshMsg());
    // Throws away the time that has run up so far, so that the first tick subtracts just the
    // seconds since this request.
    this.passed.take();
    // Without the table row the countdown is 0, and the first tick ends the loop.
    this.data.freshCD = this.mgr.q_ladder_main?.q_refreshCd ?? 0;
    this.raise();
    clock.loop(1000, this, this.coolDown);
  }

  tickets(fromChallenge = false): Offer {
    return crossTickets(
      {
        told: wire.ResCrossLadderPanelInfoMsg,
        bought: this.data.buyCnt,
        left: this.leftBuyCnt,
        priceAfter: bought => priceAt(this.mgr.ticketCost, bought),
        buy: count => this.ReqCrossLadderBuyChallCnt(count),
      },
      fromChallenge,
    );
  }

  buyTicket(fromChallenge = false): void {
    // The offer is handed over as a function, so it is worked out from the counts at the time it
    // is called and not from those of now.
    services.windows.takeUp(() => this.tickets(fromChallenge));
  }

  // fights

  ReqCrossLadderChallenge(entry: LadderPlayer): void {
    // The checks go from the lasting obstacle to the passing one: a closed rank is refused before
    // the player is offered a ticket that wouldn't help him there.
    if (this.isTop3(entry) && !this.canFightTop3) services.showPrompt(TOP_IS_CLOSED);
    else if (this.leftCnt < 1) this.buyTicket(true);
    else if (!mustWaitForFight()) {
      const request = new wire.ReqCrossLadderChallengeMsg({ playerId: entry.roleInfo.id });
      type Reply = ResSglGodElfsMsg | wire.ResCrossLadderFightInfoMsg;
      // The list of gods is a message that other zones use too, so its zone must match; the fight
      // info belongs to the ladder alone.
      const isOfLadder = (reply: Reply) =>
        reply instanceof wire.ResCrossLadderFightInfoMsg || reply.zoneModelId === CopyTypeName.ladderWar;
      // The ladder's own answer leads to the choice of gods. A list without groups ends the
      // challenge. If its groups hold no god while the player's attack troop has one, there is
      // nobody to prepare against and the fight starts at once; otherwise the page shows the first
      // group.
      const start = (reply: Reply) => {
        if (reply instanceof wire.ResCrossLadderFightInfoMsg)
          this.onOpenSelectGodPage(entry, request, reply.groupInfo);
        else if (!reply.groups.length) return;
        else if (!hasGodInGroup(reply.groups) && hasGodInTeam()) this.reqSvrFightSglZone(entry);
        else this.onOpenSelectGodPage(entry, request, reply.groups[0]);
      };
      askServer(
        this,
        request,
        [ResSglGodElfsMsg, wire.ResCrossLadderFightInfoMsg],
        ifStillHere(start),
        isOfLadder,
      );
    }
  }

  ReqCrossLadderSweep(entry: LadderPlayer): void {
    if (this.leftCnt < 1) this.buyTicket(true);
    else {
      // Got before the request goes out, but used only when the end panel has come.
      const leaveOpponent = closerOf(DialogWindowType.PlayerInfoDlg);
      // A sweep has no replay, so the panel goes straight to the result window, with null for the
      // damage.
      this.road.report(new wire.ReqCrossLadderSweepMsg({ playerId: entry.roleInfo.id }), panel => {
        leaveOpponent();
        showResultDialog(warResult(CopyTypeName.ladderWar, panel, null));
      });
    }
  }

  reqSvrFightSglZone(entry: LadderPlayer): void {
    // The player may have no entry on the ladder yet; his general data then stands in for it.
    const playerInfo = this.myPlayer?.roleInfo ?? services.data.CharactorInfo;
    const show: OnEnd = serverMsg => {
      // A missing, empty or zero rank leaves the known one. This comes before the check for the
      // record, so the rank is kept even when no result is shown.
      this.data.myRank = Number(dynamicInfo(serverMsg, 'newRank')) || this.data.myRank;
      // An absent id means there is nothing to show, whereas an empty one still leads to the
      // result.
      if (dynamicInfo(serverMsg, 'recordId') === undefined) return;
      const recordId = recordIdOf(serverMsg) ?? '';
      const video = Object.assign(new LadderVideo(), {
        recordId,
        serverMsg,
        enemy: entry.roleInfo,
        playerInfo,
      });
      const isSkipped = services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.ladderWar) === 1;
      this.replays.showFight(recordId, video, isSkipped);
      // The fight may have changed ranks and counts, so the panel is asked for without waiting for
      // the replay to end.
      this.ReqCrossLadderPanelInfo();
    };
    this.road.serverFight(show, since => {
      // Whoever asks for the reports has seen who has challenged him.
      if (!this.data.beChalled) this.findLost(since, show);
    });
  }

  /**
   * Looks for the end of a fight among the reports. The answer also passes through the handler in
   * init, which sets beChalled to 0; that is why the caller holds back while challenges are
   * unseen.
   */
  private findLost(since: number, show: OnEnd): void {
    askServer(this, new wire.ReqCrossLadderReportMsg(), wire.ResCrossLadderReportMsg, ({ reports }) => {
      // Types from FIRST_DEFENCE on are fights in which the player was attacked, and anything
      // before the given time is an older fight.
      const report = reports.find(({ type, time }) => type < FIRST_DEFENCE && time >= since);
      if (!report) return;
      const panel = this.getServerData(new LadderReport(report));
      // The id joins the ranks that are already in the panel. Both are needed: with a new rank of
      // 7 in the report, the handler sets myRank to 7, and without the id it would then stop.
      panel.dynamicInfos.push(...toDynamicInfos({ recordId: report.recordId }));
      show(panel);
    });
  }

  PlayReportVideo(report: LadderReport): void {
    // The sides are worked out from the report and the player, as there is no challenged entry to
    // take them from here.
    const sides = sidesOf(report, this.myPlayer?.roleInfo ?? services.data.CharactorInfo);
    this.onVideoHandler(Object.assign(new LadderVideo(), { recordId: report.recordId, report, ...sides }));
  }

  onVideoHandler(video: unknown): void {
    // Takes whatever a caller passes and ignores what isn't a video of the ladder.
    if (video instanceof LadderVideo) this.replays.PlayVideoRecord(video.recordId, video);
  }

  showResultDialog(video: LadderVideo): void {
    // A result or a player's window that is still open is closed first, so that the new result
    // doesn't lie among old ones.
    for (const type of [DialogWindowType.WarResultCmd, DialogWindowType.PlayerInfoDlg])
      closeDialogByType(type);
    // A fresh fight brings its panel along; for a report it is made once and kept in the video.
    if (video.report instanceof LadderReport) video.serverMsg ??= this.getServerData(video.report);
    const result = warResult(CopyTypeName.ladderWar, video.serverMsg, null, video);
    // When the window is hidden, the ladder's page comes back, and after a replayed report the
    // list of reports on top of it.
    showResultDialog(ofReport(video.report, result), () => {
      services.windows.openCrossPage(PageUIType.crossLadder);
      if (video.report) services.windows.openLadderReportDlg();
    });
  }

  getServerData({ type, oldRank, newRank }: LadderReport) {
    // The remainder alone decides the outcome, whoever attacked: type 2 gives 0 and type 3 gives
    // 1.
    const status = { zoneModelId: CopyTypeName.ladderWar, status: type % 2 };
    return endPanelOfReport(status, toDynamicInfos({ oldRank, newRank }));
  }

  private onOpenSelectGodPage(entry: LadderPlayer, request: object, group: SglZoneGodElfGroup): void {
    const troops = { zoneModelId: CopyTypeName.ladderWar, troopIndex: TroopIndex.ladderAttack };
    const page = against(troops.troopIndex, entry.roleInfo, group);
    // The page gets the request for the challenge along with the step that follows it. The entry
    // is bound here, so the fight is against the opponent for whom the page was opened, even if
    // the lists change meanwhile.
    WarTeamMsg.Instance.OpenSelectGodPage(
      troops,
      request,
      () => this.reqSvrFightSglZone(entry),
      OpeningType.save,
      page,
    );
  }

  // messages

  private follow<M extends object>(type: new () => M, take: (message: M) => unknown): void {
    // The data is changed before the event goes out, because listeners read it from the node.
    this.onQuietly(type, message => {
      take(message);
      this.raise(message);
    });
  }

  private keep(fields: Partial<LadderData>): void {
    // Replaces whole fields and leaves the others alone. Arrays are stored as they are, so later
    // additions go into the array that was handed in.
    Object.assign(this.data, fields);
  }

  private raise(message?: object): void {
    MsgDispatcher.Instance.sendEvent(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, message);
  }

  private coolDown(): void {
    // Subtracts the time that has really passed instead of one second per tick, as ticks may come
    // late: 10 left and 4 passed gives 6, and 12 passed gives 0.
    this.data.freshCD = Math.max(this.data.freshCD - this.passed.take(), 0);
    if (!this.data.freshCD) clock.clear(this, this.coolDown);
    this.raise();
  }

  private onResMyPlayerInfoMsg(): void {
    // Stops the refresh countdown and the wait for the season's end together; both belong to the
    // data that is dropped next.
    clock.clearAll(this);
    this.data = new LadderData();
  }

  private onResCrossLadderInfo({ runing, startTime, endTime }: wire.ResCrossLadderInfoMsg): void {
    this.keep({ runing, startTime: Number(startTime), endTime: Number(endTime) });
    // Each new info drops the earlier wait, or several would pile up and ask one after another.
    clock.clear(this, this.ReqCrossLadderInfo);
    const left = this.data.endTime - GameUtils.ServerTime;
    // Asks again when the season ends: with 60000 ms left, one request follows after that time.
    // Once the end has passed no timer is set, since it would fire at once and could go round in a
    // circle.
    if (runing === 1 && left > 0) clock.once(left, this, this.ReqCrossLadderInfo);
  }

  private onResCrossLadderPanelInfo(panel: wire.ResCrossLadderPanelInfoMsg): void {
    const { challCnt, buyCnt, likePlayerIds, myRank, beChalled } = panel;
    // Reading the entries sets myRank as a side effect. The panel's own fields are kept last, so
    // its rank is the one that stands.
    this.data.topPlayers = this.entriesOf(panel.topPlayers);
    this.initChallPlayers(panel.challPlayers);
    this.keep({ challCnt, buyCnt, likePlayerIds, myRank, beChalled });
  }

  private initChallPlayers(records: readonly wire.CrossLadderPlayerSimple[]): void {
    // The player stands on the ladder even before he has a rank.
    this.data.challPlayers = this.entriesOf(records).filter(
      entry => entry.rank > TOP || (entry.isMe && entry.rank <= 0),
    );
  }

  private entriesOf(records: readonly wire.CrossLadderPlayerSimple[]): LadderPlayer[] {
    const entries = records.map(record => new LadderPlayer(record));
    // Falls back only when the player isn't among the records; a rank of 0 in his entry is taken
    // over. Without the fallback, a list that lacks him would wipe out a known rank.
    this.data.myRank = entries.find(entry => entry.isMe)?.rank ?? this.data.myRank;
    return entries;
  }
}

/**
 * A negative result puts the first one ahead, so a time of 8 comes before 5. These helpers stand
 * below the class because they are read when its methods run, after the module has loaded.
 */
const newestFirst = (a: { time: number }, b: { time: number }) => b.time - a.time;
/**
 * Groups may be there without a god in them, so their number says nothing; no groups at all gives
 * false.
 */
const hasGodInGroup = (groups: readonly SglZoneGodElfGroup[]) => groups.some(group => group.godElfs.length);
/**
 * The places of a team may be empty, and one filled place is enough.
 */
const hasGodInTeam = () => WarTeamMsg.Instance.getWarTeam(TroopIndex.ladderAttack).some(Boolean);
