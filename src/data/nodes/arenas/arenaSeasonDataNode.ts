/*
 * Keeps the state of the player's own arena as server messages bring it, and runs its fights and
 * replays. A challenge goes through `road`, whose end panel starts a replay in `replays`; the
 * result shown after it leads back to the tab noted in `_lastPageFoot`. Reports take the same
 * replay path, with an end panel rebuilt from the report. Two countdowns tick on the shared clock,
 * one for the list of opponents and one for the next fight. `ResMyPlayerInfoMsg` sets season,
 * opponents, countdowns and skip flags back, so that later messages fill them anew.
 */
import { askServer } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import {
  type ArenaRankEntryInfo,
  type ArenaReportInfo,
  ReqArenaChallengeMsg,
  ReqGetArenaReportsMsg,
  ReqGetChallengeRankMsg,
  ReqTellSvrOpenRepPanelMsg,
  ResArenaChallengeRankInfoMsg,
  ResArenaReportInfosMsg,
  ResArenaSeasonInfoMsg,
} from '../../../protocol/arena';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ReqBreakFightFlgMsg, ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { CopyTypeName } from '../../config/copyTypeName';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import { fetchRecord } from '../../replays/fetchRecord';
import type { ReplayObject } from '../../replays/replayObject';
import { type FightSide, HurtData, type ModeData } from '../../replays/resultData';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import {
  dynamicInfo,
  type EndPanelMsg,
  endPanelOfReport,
  recordIdOf,
  toDynamicInfos,
} from '../../zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { type OnEnd, ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { flagOf, SkipSwitch, whyNoSkipping } from './skipFlags';

/** The tabs of the arena's page. */
export const ArenaTab = { challenge: 0, records: 1, daily: 2, season: 3 } as const;
/** Why opponents are asked for. */
export const Refresh = { none: 0, byPlayer: 1, afterFight: 2 } as const;
/** How the fight of a report has ended for the player. */
export const ReportResult = { defenceBroken: 1, defenceHeld: 2, attackLost: 11, attackWon: 12 } as const;

/** What a replay and its result must know of a fight. `roleInfo` is the side on the left. */
export interface ArenaFight {
  roleInfo?: FightSide;
  enemy?: FightSide;
  /**
   * There from the start after a live fight. For a report it is filled in by `othersData`.
   */
  serverMsg?: EndPanelMsg;
  /**
   * Set only when a report is replayed. Its presence decides the replay's flags and the tab that
   * opens afterwards.
   */
  report?: ArenaReportInfo;
}

/** Seconds between two lists of opponents, and between two fights. */
const PAUSE = 3;
/**
 * The prompt that tells how many seconds of the refresh pause are left.
 */
const TOO_EARLY = 103200;
const GUIDE_FORMATION = 100009;

/** The arena of the player's own server: season, opponents, fights and replays. It also keeps every mode's skip flag. */
export class ArenaSeasonDataNode extends DataNode {
  /**
   * Sent at each change of `fightCDTime`, so once a second while the countdown runs. It carries no
   * value: listeners read the getter.
   */
  static readonly FRESH_ARENA_FIGHT_CD = 'FRESH_ARENA_FIGHT_CD';

  private _arenaSeasonInfo?: ResArenaSeasonInfoMsg;
  private rankInfos: readonly ArenaRankEntryInfo[] = [];
  /**
   * Seconds until the player may ask for other opponents. It is counted here and restarts with
   * each list that arrives.
   */
  private _freshLimit = 0;
  /**
   * Write it through the private setter, or the views miss the event.
   */
  private _fightCDTime = 0;
  /**
   * Keyed by the zone id that the server sends with the flag. Lookups must pass their zone through
   * `flagOf` first; a missing key counts as 0.
   */
  private readonly skipFightDic = new Map<number, number>();
  /** Whether the reports are fetched when their panel next opens. */
  private clearReport = false;
  private _lastPageFoot: number = ArenaTab.challenge;

  private readonly road = new ZoneFight();
  private readonly replays = new ReplayRoad<ArenaFight>({
    play: (handler, args) => handler.onPlayFightVideoArena(args),
    // Both flags hang on the report alone: a replay that follows directly on a live fight gets
    // false for each.
    flags: ({ report }) => ({ showsLoading: !!report, canLeave: !!report }),
    showResult: watched => this.showResult(watched),
    // A fight whose record couldn't be had has no damage to show, so the dialog gets an empty list
    // instead of null.
    showStatistics: (watched, onHidden) =>
      this.showHurtDialog(watched.recordId, damageOf(watched) ?? [], this.othersData(watched), onHidden),
  });

  init(): void {
    this.on(ResArenaSeasonInfoMsg, message => {
      this._arenaSeasonInfo = message;
    });
    this.on(ResArenaChallengeRankInfoMsg, ({ entrysInfos }) => {
      // Sorts a copy by rank, best first, and leaves the message's own array as it came.
      this.rankInfos = entrysInfos.toSorted((a, b) => a.rank - b.rank);
      this._freshLimit = PAUSE;
      clock.loop(1000, this, this.countRefreshDown);
    });
    this.on(ResBreakFightFlgMsg, ({ zoneModelId, flg }) => this.skipFightDic.set(zoneModelId, flg));
    this.on(ResMyPlayerInfoMsg, () => {
      // Has to come before the counters are zeroed for good: a loop left running would take them
      // from 0 to -1 on its next tick.
      clock.clearAll(this);
      this.clearReport = true;
      // The old reports go at once, but new ones are only fetched when `ReqTellSvrOpenRepPanel`
      // finds `clearReport` set.
      services.data.ArenaReportNode.clear();
      this._arenaSeasonInfo = undefined;
      this.rankInfos = [];
      this._freshLimit = 0;
      // Uses the setter so that a view showing a running countdown hears of its end. If it was 0
      // already, nothing is sent.
      this.fightCDTime = 0;
      this.skipFightDic.clear();
    });
  }

  override getData(): ResArenaSeasonInfoMsg | undefined {
    return this._arenaSeasonInfo;
  }

  /** In seconds; 0 as long as it isn't known. */
  getSeasonEndTime(): number {
    return Number(this._arenaSeasonInfo?.seasonEndTime ?? 0);
  }

  get RankInfos(): readonly ArenaRankEntryInfo[] {
    return this.rankInfos;
  }
  get freshLimit(): number {
    return this._freshLimit;
  }
  get fightCDTime(): number {
    return this._fightCDTime;
  }
  private set fightCDTime(seconds: number) {
    // An unchanged value raises no event.
    if (seconds === this._fightCDTime) return;
    this._fightCDTime = seconds;
    MsgDispatcher.Instance.sendEvent(ArenaSeasonDataNode.FRESH_ARENA_FIGHT_CD);
  }
  get roleInfo() {
    return services.data.CharactorInfo;
  }

  // fights

  ReqGetChallengeRank(kind: number = Refresh.none): void {
    // Only the player's own wish is held back by the pause. With 2 seconds left he reads a prompt
    // with 2 and nothing is sent, while the other kinds go out at any time.
    if (kind === Refresh.byPlayer && this._freshLimit > 0)
      services.floatTip(PromptProtoMgr.Instance.wrapText(TOO_EARLY, this._freshLimit));
    else this.send(new ReqGetChallengeRankMsg({ reflash: kind }));
  }

  /**
   * Asks to fight an opponent of the list, unless the countdown of the last fight still runs.
   * `road` sends the request and calls back for the handlers of the fight, and `onOpened` then
   * leads to `fight`.
   */
  ReqArenaChallenge({ roleId, rank, playerInfo }: ArenaRankEntryInfo): void {
    if (this.fightCDTime > 0) return;
    // Writes `roleId` into the entry's own `playerInfo` instead of copying it, so whoever holds
    // that entry sees the addition.
    const enemy = Object.assign(playerInfo, { roleId });
    this.road.join(new ReqArenaChallengeMsg({ challengeRoleId: roleId, challengeRank: rank }), () => {
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_FORMATION);
      return { onOpened: () => this.fight(enemy) };
    });
  }

  private fight(enemy: FightSide): void {
    // The pause counts from the opening of the fight, not from its end: 3 now, then 2, 1 and 0,
    // each with its event.
    this.fightCDTime = PAUSE;
    clock.loop(1000, this, this.countFightDown);
    // Serves both ways in which an end can arrive: directly from `road`, or rebuilt by `findLost`.
    const show: OnEnd = serverMsg => {
      const fight = { enemy, roleInfo: this.roleInfo, serverMsg };
      // Without a `recordId` among the dynamic infos there is nothing to replay. The opponents are
      // asked for all the same, as the fight may have moved the ranks.
      if (dynamicInfo(serverMsg, 'recordId') !== undefined)
        this.replays.showFight(recordIdOf(serverMsg), fight, this.road.isSkipped);
      this.ReqGetChallengeRank(Refresh.afterFight);
    };
    // The second callback is the way round by the reports, for an end that has to be looked up.
    // `since` bounds how old a report may be.
    this.road.serverFight(show, since => this.findLost(since, show));
  }

  /**
   * Looks for the end of a fight among the reports and hands it to `show` as if it had come
   * directly. If no report fits, nothing is shown and the opponents aren't asked for again.
   */
  private findLost(since: number, show: OnEnd): void {
    // The list is being asked for right here, so the panel needn't fetch it once more.
    this.clearReport = false;
    askServer(this, new ReqGetArenaReportsMsg(), ResArenaReportInfosMsg, ({ reports }) => {
      // Attacks of the player have results 11 and 12, so `>= 11` leaves out his defences, 1 and 2.
      // The time keeps an earlier attack from being taken for this one.
      const report = reports.find(
        ({ result, mathTimeStamp }) => result >= ReportResult.attackLost && mathTimeStamp >= since,
      );
      if (!report) return;
      const panel = this.getServerData(report);
      // `show` looks for `recordId` among the dynamic infos, so it has to be put there. Without it
      // the replay would be left out.
      panel.dynamicInfos = toDynamicInfos({ recordId: report.recordId, ...changesOf(report) });
      show(panel);
    });
  }

  private countRefreshDown(): void {
    // Stops its own loop on reaching 0. No event goes out here, unlike for the fight countdown.
    if (--this._freshLimit <= 0) clock.clear(this, this.countRefreshDown);
  }

  private countFightDown(): void {
    // The decrement reads through the getter and writes through the setter, which is what sends
    // the event each second.
    if (--this.fightCDTime <= 0) clock.clear(this, this.countFightDown);
  }

  // reports and replays

  ReqTellSvrOpenRepPanel(): void {
    // Goes out at each opening, even when the reports needn't be fetched.
    this.send(new ReqTellSvrOpenRepPanelMsg());
    if (!this.clearReport) return;
    // Cleared before the request goes out, so that opening the panel again meanwhile doesn't ask
    // twice.
    this.clearReport = false;
    services.data.ArenaReportNode.clear();
    this.send(new ReqGetArenaReportsMsg());
  }

  /**
   * Replays the fight of a report. The report is changed on the way: its enemy gets a `roleId` and
   * its dynamic infos are completed.
   */
  playRecord(report: ArenaReportInfo): void {
    const { result } = report;
    const other = Object.assign(report.enemyInfo, { roleId: report.enemyRoleId });
    const wasAttacked = result === ReportResult.defenceHeld || result === ReportResult.defenceBroken;
    // The attacker stands on the left. For result 2, a defence, that is the other player; for 12,
    // an attack, it is the player himself.
    const [roleInfo, enemy] = wasAttacked ? [other, this.roleInfo] : [this.roleInfo, other];
    const facts = changesOf(report);
    // Entries with the same keys are taken out before the report's own numbers are added. Playing
    // a report twice therefore doesn't pile up duplicates.
    report.dynamicInfos = [
      ...report.dynamicInfos.filter(({ key }) => !(key in facts)),
      ...toDynamicInfos(facts),
    ];
    this.replays.PlayVideoRecord(report.recordId, { roleInfo, enemy, report });
  }

  /** Calls back in any case: without a record when it can't be had. */
  LoadRecord(recordId: string, done: (recordId: string, record?: ReplayObject) => void): void {
    fetchRecord(recordId, done);
  }

  /** The end panel that a report stands for. Even results are those that the player has won. */
  getServerData({ result, dynamicInfos, awards }: ArenaReportInfo): EndPanelMsg {
    // The status is the remainder by 2: results 2 and 12 give 0, results 1 and 11 give 1.
    return endPanelOfReport(
      { zoneModelId: CopyTypeName.copyAthletics, status: result % 2 },
      dynamicInfos,
      awards,
    );
  }

  // windows

  showFightWindow(): void {
    services.openDialog(DialogWindowType.ArenaFightWindow, { isModal: true });
  }

  showHurtDialog(
    recordId: string | undefined,
    records: readonly ShowRecord[],
    others: ModeData,
    hideHandler: (() => void) | null = null,
  ): void {
    // Both sides and the end panel come out of `others.data`, so callers have to pass an
    // `ArenaFight` there. When it is missing, all three are undefined.
    const { roleInfo, enemy, serverMsg } = fightIn(others.data);
    const args = new HurtData(roleInfo, enemy, records, recordId, serverMsg, others);
    services.openDialog(DialogWindowType.WarResultHurtRcdWind, {
      args,
      others: CopyTypeName.copyAthletics,
      hideHandler,
    });
  }

  showResultDialog(result: ReturnType<typeof warResult>): void {
    // Calls the imported function of the same name, not this method.
    showResultDialog(result, () => this.onWarResultClose());
  }

  onWarResultClose(): void {
    services.windows.openLocalArena(this._lastPageFoot);
  }

  private showResult(watched: Watched<ArenaFight>): void {
    // Has to run before the context is read: for a report it is `othersData` that puts `serverMsg`
    // there.
    const others = this.othersData(watched);
    const { serverMsg, report } = watched.context;
    // Not by what was asked for last: a fight may end while the player watches an earlier one.
    this._lastPageFoot = report ? ArenaTab.records : ArenaTab.challenge;
    const result = warResult(CopyTypeName.copyAthletics, serverMsg, damageOf(watched), others);
    this.showResultDialog(ofReport(report, result));
  }

  private othersData({ recordId, context }: Watched<ArenaFight>): ModeData {
    // `??=` builds the panel once and keeps it, so the result and the statistics of a replay share
    // the same object.
    if (context.report) context.serverMsg ??= this.getServerData(context.report);
    return { data: context, recordId, EUIWnd: DialogWindowType.WarResultHurtRcdWind };
  }

  // skipping

  /** 1 where the player has asked to skip the fights of a zone. */
  GetFightSkipFlg(zoneId: number): number {
    return this.skipFightDic.get(flagOf(zoneId)) ?? 0;
  }

  /** How the switch for it looks. */
  skipSwitch(zoneId: number): number {
    // A flag that is on shows as on even where skipping is locked, so the player can still turn it
    // off.
    if (this.GetFightSkipFlg(zoneId)) return SkipSwitch.on;
    return whyNoSkipping(flagOf(zoneId)) ? SkipSwitch.locked : SkipSwitch.off;
  }

  /** Turns the flag over. */
  ReqBreakFightFlg(zoneId: number): void {
    const zoneModelId = flagOf(zoneId);
    const flg = 1 - this.GetFightSkipFlg(zoneId);
    // Only turning the flag on can be refused. For `flg` 0 this is false and the request goes out.
    const refusal = flg === 1 && whyNoSkipping(zoneModelId);
    // The dictionary isn't touched here: the flag changes when `ResBreakFightFlgMsg` answers. A
    // refusal is either a text to float or the arguments of a prompt.
    if (!refusal) this.send(new ReqBreakFightFlgMsg({ zoneModelId, flg }));
    else if (typeof refusal === 'string') services.floatTip(refusal);
    else services.showPrompt(...refusal);
  }
}

/** The result windows hand back what this node gave them. */
const fightIn = (data: ModeData['data']) => (data ?? {}) as ArenaFight;

/** What a fight has changed, as end panels tell it. */
const changesOf = ({ nowPoints, oldPoints, nowRank, oldRank }: ArenaReportInfo) => ({
  pointsNew: nowPoints,
  pointsOld: oldPoints,
  rankNew: nowRank,
  // Whoever had no rank yet hasn't dropped.
  rankChange: oldRank && oldRank - nowRank,
});

/**
 * Null, not an empty list, when the fight has no record, so that callers can tell the two apart.
 */
const damageOf = ({ record }: Watched<ArenaFight>) =>
  record ? VideoFightUtil.getInjureRecordsFromVideo(record) : null;
