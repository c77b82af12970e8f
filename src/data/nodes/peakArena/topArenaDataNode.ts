/*
 * Turns the server's messages about the peak arena into a model that screens read, and tells them
 * of changes by events. The news of the season set the clock first, then the season, the period
 * and the groups, since each step reads what the one before has stored. From then on a tick each
 * second renews the countdowns and red points, as stages pass without a message. Stages, the
 * player's own standing and the brackets are not stored but derived on demand from the schedule
 * and the win counts. The zone chosen last is kept apart from the zone shown, so that late answers
 * can't move the player elsewhere.
 */
import { hostPage } from '../../../core/hostPage';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import {
  PushTopArenaActiveMsg,
  ReqTopArenaGroupMsg,
  ReqTopOpenUIMsg,
  ResTopArenaGroupMsg,
  ResTopArenaInfoMsg,
  type ResTopGuessBetMsg,
  ResTopOpenUIMsg,
  type TopBattleSimpleBean,
} from '../../../protocol/topArena';
import { DataNode } from '../dataNode';
import { NextPeriodRetries, peakPeriodWindow, WeekClock } from '../schedule';
import {
  baseWins,
  ENTRANTS,
  FINAL_GROUP,
  firstSeat,
  levelOfSeat,
  MATCHES,
  periodOfLevel,
  playersOfLevel,
  RiseState,
  riseState,
  type Seat,
  seatGroup,
} from './bracket';
import { inEditTime, isBelowJoinLevel, isReportId, PEAK_ARENA, troopIndexs } from './peakRules';
import { MatchStage, SessionState, TopArenaModel } from './topArenaModel';
import { TopGuessModel } from './topGuessModel';
import { hurriedSchedule, type PeriodMoment, readSchedule, type TopScheduleInfo } from './topSchedule';

/**
 * One pairing as the player's history shows it; either side may be empty.
 */
export interface TopMatchInfo {
  period: number;
  player1: Seat;
  player2: Seat;
  /** Once it has been fought. */
  report?: TopBattleSimpleBean;
}

export const OwnFight = { none: 0, won: 1, lost: 2 } as const;

/** The function of the match screens. */
const PEAK_MATCHES = 1707;
/** What the server calls a season whose clock runs. */
const LIVE_STATUSES = [0, -1];

const isMe = (player: Seat) => !!player && player.info.playerId === services.data.CharactorAllInfo?.personId;

/** The season of the peak arena: its clock, its periods and the brackets of the zones. */
export class TopArenaDataNode extends DataNode {
  /** In ticks. */
  static readonly NEXT_PERIOD_DELAY = 4;
  static readonly NEXT_PERIOD_TRIES = 5;

  private readonly model = new TopArenaModel();
  private readonly week = new WeekClock();
  /** The zone that the player has chosen last, 0 once he has left. */
  private readonly chosen = new OwnChoices<'zone', number>();
  private readonly retries = new NextPeriodRetries(
    TopArenaDataNode.NEXT_PERIOD_TRIES,
    TopArenaDataNode.NEXT_PERIOD_DELAY,
  );

  /**
   * The model is reset before the listeners are added, so the first message finds a schedule in
   * place.
   */
  init(): void {
    this.reset();
    MsgDispatcher.Instance.addListener(TopGuessModel.MSG_GUESS_BET, this, this.takeBet);
    this.onQuietly(PushTopArenaActiveMsg, ({ active }) => {
      this.model.isActive = active > 0;
      this.setRedPoint();
      MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_UPDATE_ACTIVE);
    });
    this.onQuietly(ResTopArenaInfoMsg, message => this.takeInfo(message));
    this.onQuietly(ResTopArenaGroupMsg, message => this.takeZone(message));
    this.onQuietly(ResTopOpenUIMsg, () => this.setRedPoint());
  }

  override getData(): TopArenaModel {
    return this.model;
  }

  // the season and its periods

  get crossServerTime(): number {
    return this.week.now;
  }

  /**
   * The period must also be in the schedule: outside of it `secondsUntil` gives 0 for each moment,
   * which would look like moments that have passed.
   */
  get hasMatchStarted(): boolean {
    return this.model.isActive && this.isSeasonPeriod(this.model.period);
  }

  /**
   * The checks go from the strongest to the weakest: an inactive arena hides the status, and an
   * ended season hides its start. The end itself no longer belongs to the season.
   */
  get sessionState(): number {
    const { isActive, status, seasonStartTime, seasonEndTime } = this.model;
    if (!isActive) return SessionState.inactive;
    if (!LIVE_STATUSES.includes(status) || this.crossServerTime >= seasonEndTime) return SessionState.none;
    return this.crossServerTime < seasonStartTime ? SessionState.announced : SessionState.running;
  }

  /**
   * Takes the first moment that is still ahead, so it relies on guessing, fights and end following
   * in this order. With 0 seconds left until guessing and 600 until the fights, the stage is
   * `guess`.
   */
  get nowMatchStage(): number {
    if (!this.hasMatchStarted || this.secondsUntil('startTime') > 0) return MatchStage.none;
    if (this.prepareCdTime > 0) return MatchStage.prepare;
    if (this.guessCdTime > 0) return MatchStage.guess;
    return this.fightCdTime > 0 ? MatchStage.fight : MatchStage.none;
  }

  get prepareCdTime(): number {
    return this.secondsUntil('guessTime');
  }
  get guessCdTime(): number {
    return this.secondsUntil('fightTime');
  }
  get fightCdTime(): number {
    return this.secondsUntil('endTime');
  }
  // Bets close as the fights begin.
  get cd_guessEnd(): number {
    return this.guessCdTime;
  }
  get cd_fightStart(): number {
    return this.guessCdTime;
  }
  get cd_fightEnd(): number {
    return this.fightCdTime;
  }
  cd_fightStart2(period: number): number {
    return this.secondsUntil('fightTime', period);
  }

  /** Seconds until the next pairings are published. */
  get latestGuessShowCd(): number {
    // Before or after the season the first period's publication counts, or 0 with an empty
    // schedule. Within it, the period's own publication counts until it has passed, then that of
    // the next period. With now 100, own 90 and next 400 the result is 300.
    const { period, scheduleList, nextOriginTime } = this.model;
    const [first] = scheduleList;
    const entry = this.entryOf(period);
    if (!entry) return first ? this.secondsUntil('flushTime', first.id) : 0;
    const now = this.crossServerTime;
    const own = entry.flushTime.toUnix(this.week);
    // The last period has no successor, so the first publication after the next origin takes its
    // place.
    const next =
      this.entryOf(period + 1)?.flushTime.toUnix(this.week) ?? nextOriginTime + first.flushTime.offset;
    return Math.max((now < own ? own : next) - now, 0);
  }

  isSeasonPeriod(period: number): boolean {
    return !!this.entryOf(period);
  }

  /** 0 when it is past, and for a period outside of the season. */
  secondsUntil(moment: PeriodMoment, period = this.model.period): number {
    // Since 0 has two meanings, callers that must tell a past moment from an unknown period ask
    // `isSeasonPeriod` or `hasMatchStarted` first.
    const entry = this.entryOf(period);
    return entry ? Math.max(this.timeOf(entry, moment) - this.crossServerTime, 0) : 0;
  }

  clearLastPeriod(): void {
    this.model.lastFightPeriod = 0;
  }

  // the player's own part

  get isJoinFight(): boolean {
    return this.myWins >= 0;
  }

  /**
   * Staying in takes one win per finished period: in period 3 a player with two wins is still in,
   * one with a single win is out.
   */
  get meIsOut(): boolean {
    return this.isJoinFight && this.myWins < this.model.period - 1;
  }

  /**
   * A loss shows only once the period is over, as until then the missing win may still come. With
   * one win in period 3, he won period 1 and lost period 2; with none, period 2 gives `none`,
   * because he was already out.
   */
  meJoinFight(period: number): number {
    if (this.myWins >= period) return OwnFight.won;
    return this.myWins === period - 1 && period < this.model.period ? OwnFight.lost : OwnFight.none;
  }

  get myMaxRank(): number {
    return this.model.myBestRank;
  }

  /**
   * A `guessPlayerId` of 0n means that no bet is placed yet; `takeBet` fills it, which ends the
   * right to bet.
   */
  get canGuess(): boolean {
    const { CharactorInfo, topGuess } = services.data;
    const mayBet = (CharactorInfo?.level ?? 0) >= topGuess.betLevel;
    return mayBet && this.nowMatchStage === MatchStage.guess && this.model.guessPlayerId === 0n;
  }

  get emptyTeam(): boolean {
    return troopIndexs.every(troop => !services.data.WarTeamData.getWarTeam(troop).some(Boolean));
  }

  /** The one whose bracket he looks at: his own until another is named. */
  get shownZone(): number {
    return this.model.showZone || this.model.myZone;
  }

  /**
   * Gives the position in the zone's list, which is also the group index that `groupOf` takes. It
   * is -1 both when he is in no group and when the zone's groups haven't been told.
   */
  findMeInWhichGroup(zoneId: number): number {
    return this.model.zoneGroupDict.get(zoneId)?.findIndex(group => group.playerList.some(isMe)) ?? -1;
  }

  findMyHistoryMatchInfo(period: number, groupIndex: number): TopMatchInfo | null {
    const { myZone } = this.model;
    // Period 5 in the final group is level 5 - 1 - 3 = 1, the four who have won there once.
    const level = period - 1 - baseWins(groupIndex);
    const players = this.filterWinners(groupIndex, level, myZone);
    const seat = players.findIndex(isMe);
    if (seat < 0) return null;
    // Neighbours meet: seat 3 belongs to pair 1, made of seats 2 and 3, and its report is number 1
    // among those leading to the next level.
    const pair = Math.floor(seat / 2);
    const report = this.filterReports(groupIndex, level + 1, myZone)[pair];
    return {
      period,
      player1: players[2 * pair],
      player2: players[2 * pair + 1],
      report: report && report.matchBattleCnt > 0 ? report : undefined,
    };
  }

  /**
   * Runs on each tick as well, so the count is passed on only when it differs from the last one.
   * `inEditTime(false)` keeps the check from showing the player a prompt.
   */
  setRedPoint(): void {
    const { model, hasMatchStarted } = this;
    model.redpoint_guess = Number(hasMatchStarted && this.canGuess);
    model.redpoint_team = Number(
      hasMatchStarted && this.emptyTeam && !isBelowJoinLevel() && inEditTime(false),
    );
    const count = model.redpoint_guess + model.redpoint_team;
    if (count === model.redpoint) return;
    model.redpoint = count;
    services.data.RPData.clientSetRP(PEAK_MATCHES, count, PEAK_ARENA);
  }

  // brackets

  ZoneName(zoneId: number): string {
    return this.model.zoneList.find(zone => zone.id === zoneId)?.name ?? '';
  }

  /**
   * An unknown group gives an empty list, whereas a known one gives the full number of seats for
   * the level, with undefined for those not yet decided.
   */
  filterWinners(groupIndex: number, level: number, zoneId: number): Seat[] {
    const group = this.groupOf(groupIndex, zoneId);
    return group ? playersOfLevel(group.playerList, baseWins(groupIndex), level) : [];
  }

  /** Of the matches that lead to a level. */
  filterReports(groupIndex: number, level: number, zoneId: number): (TopBattleSimpleBean | undefined)[] {
    const reports = this.groupOf(groupIndex, zoneId)?.reports;
    if (!reports) return [];
    // Level 1 has four matches, level 2 two and level 3 one.
    return Array.from({ length: ENTRANTS >> level }, (_, pair) => {
      // Match m leads to seat 8 + m, so taking 8 from the first seat gives the first match: 0 for
      // level 1, 4 for level 2, 6 for level 3. The level must be at least 1, since `at` counts
      // negative positions from the end.
      const report = reports.at(firstSeat(level) - ENTRANTS + pair);
      return isReportId(report?.reportId) ? report : undefined;
    });
  }

  readonly posIndexToLevel = levelOfSeat;

  /** Marks, among the fifteen seats, whoever has seen his opponent rise. A match is told before it has been played out. */
  updatePosIsDark(seats: readonly Seat[], groupIndex: number): void {
    // Stops before seat 14, the winner's, which leads nowhere. Seat 5 looks at seat 8 + 2 = 10.
    for (let seat = 0; seat < 2 * MATCHES; seat++) {
      const [player, winner] = [seats[seat], seats[ENTRANTS + Math.floor(seat / 2)]];
      const isOver = this.model.period > periodOfLevel(groupIndex, levelOfSeat(seat));
      // Compares objects, not ids, so the seats must hold the very players that `filterWinners`
      // hands out. The mark is never taken back here; freshly told groups start without it.
      if (isOver && player && winner && player !== winner) player.isDark = true;
    }
  }

  updateRiseLines(groupIndex: number, zoneId: number): void {
    const group = this.groupOf(groupIndex, zoneId);
    // Eight, four and two seats in a row, so that line m finds its pair at 2m and 2m + 1.
    const seats = [0, 1, 2].flatMap(level => this.filterWinners(groupIndex, level, zoneId));
    for (const line of this.model.riseLines) {
      const seat = 2 * line.index;
      const period = periodOfLevel(group?.index ?? 0, levelOfSeat(seat));
      // Means something only for a period of the season, which is checked before `riseState` is
      // asked. For other periods the line keeps its state.
      const hasCome = (moment: PeriodMoment) => this.secondsUntil(moment, period) === 0;
      if (!group) line.state = RiseState.none;
      else if (this.isSeasonPeriod(period))
        line.state = riseState(
          seats[seat],
          seats[seat + 1],
          period - 1,
          hasCome('fightTime'),
          hasCome('endTime'),
        );
    }
  }

  /**
   * Noting 0 instead of forgetting the choice makes `takeZone` turn away answers still under way.
   * The index -1 lets the next zone shown set its own group.
   */
  clearShowData(): void {
    this.model.showZone = 0;
    this.model.showIndex = -1;
    this.chosen.note(['zone', 0]);
  }

  /**
   * The shown zone changes when the answer arrives, not here; until then the old bracket stays.
   */
  reqZoneGroupList(zoneId: number): void {
    this.send(new ReqTopArenaGroupMsg({ zoneId }));
    this.chosen.note(['zone', zoneId]);
  }

  ReqOpenTopUI(type: number): void {
    this.send(new ReqTopOpenUIMsg({ type }));
  }

  // what the server tells

  private reset(): void {
    // Stops the tick and a pending `clearLastPeriod`, which would otherwise run on into the fresh
    // model.
    clock.clearAll(this);
    this.week.reset();
    this.retries.reset();
    this.model.init().scheduleList = readSchedule();
  }

  private takeInfo(message: ResTopArenaInfoMsg): void {
    const { model, week } = this;
    const { zoneList, myRank, bestRank, seasonCnt, myZone, status, guessId } = message;
    // Comes first, because the season, the period and the countdowns below are all reckoned from
    // this clock.
    week.set(message.time);
    model.crossServerTime = week.now;
    model.crossDiffTime = week.diffTime ?? 0;
    Object.assign(model, { zoneList, myRank, myZone, status });
    Object.assign(model, { myBestRank: bestRank, seasonCount: seasonCnt, guessPlayerId: guessId });
    // A start of 0 means that the server names none, and `resetSeasonTime` then falls back on the
    // schedule.
    const begins = message.stime > 0n ? GameUtils.timeToSrvZone(Number(message.stime)) : undefined;
    model.scheduleList = hostPage.debug_peak
      ? hurriedSchedule((begins ?? week.now) - week.currOriginTime)
      : readSchedule();
    // The season goes before the period, whose window is cut from the season's start and end.
    this.resetSeasonTime(begins);
    this.resetPeriodTime(message.period);
    if (!model.showZone) this.showGroup(message.showZone, message.showIndex);
    this.keepGroups(message);
    // This tells of the player's own zone only, while he may be following another one's matches.
    const followed = this.chosen.get('zone') || model.showZone;
    // `keepGroups` has just put the own zone's groups into `groupList`, so the followed zone is
    // asked for again to bring its bracket back.
    if (followed !== message.showZone) this.reqZoneGroupList(followed);
    this.setRedPoint();
    MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_UPDATE_INFO, message);
    // The news come repeatedly, but one loop is enough.
    if (!clock.has(this, this.tick)) clock.loop(1000, this, this.tick);
  }

  /** Without a start from the server the timetable holds. */
  private resetSeasonTime(begins?: number): void {
    const { model } = this;
    const [first, last] = [model.scheduleList[0], model.scheduleList.at(-1)];
    // With an empty schedule the season's times stay as they were.
    if (!last) return;
    model.seasonStartTime = begins ?? first.startTime.toUnix(this.week);
    // `timeOf` counts from `seasonStartTime`, so the start has to be stored before the end.
    model.seasonEndTime = this.timeOf(last, 'endTime');
    this.updateSeasonCD();
  }

  private resetPeriodTime(period: number): void {
    const { model, week } = this;
    model.currOriginTime = week.currOriginTime;
    model.nextOriginTime = week.nextOriginTime;
    // The origins above are already renewed here, because `changePeriod` may need the next one for
    // its countdown to the pairings.
    if (period !== model.period) this.changePeriod(period);
    const season = { start: model.seasonStartTime, end: model.seasonEndTime };
    const { start, end } = peakPeriodWindow(model.scheduleList, week, period, season);
    model.periodStartTime = start;
    model.periodEndTime = end;
  }

  private changePeriod(period: number): void {
    const { model } = this;
    if (period > model.period && this.isSeasonPeriod(period))
      model.clickFight = model.clickGuess = model.clickTeam = 0;
    // Must be read while the model still holds the old period, as the countdown starts from that
    // one.
    const untilPairings = this.latestGuessShowCd;
    // whoever hasn't looked for longer is told of no period that has been over for days
    if (period !== model.period + 1) this.clearLastPeriod();
    else if (untilPairings > 0) {
      // Going from period 3 to 4, period 3 stays the last fight until the pairings are out; a jump
      // from 2 to 4 clears it at once.
      model.lastFightPeriod = model.period;
      clock.once(untilPairings * 1000, this, this.clearLastPeriod);
    }
    model.period = period;
    // The awaited period is here, so the tries begin afresh for the one after it.
    this.retries.reset();
  }

  /** What he asked for before he chose another zone, or left, is only kept. */
  private takeZone(answer: ResTopArenaGroupMsg): void {
    const { showZone: zone } = answer;
    // `??` matters: 0, noted on leaving, is a choice that no zone matches, while without any
    // choice the answer is taken as it comes.
    if ((this.chosen.get('zone') ?? zone) === zone) this.showGroup(zone, 0);
    this.keepGroups(answer);
  }

  /** A group that he has chosen stays as long as its zone is shown. */
  private showGroup(zone: number, group: number): void {
    // The getter is read here, before `showZone` changes, so that the old zone can be compared
    // with the new one. Going from 0 to his own zone is no change and keeps the group.
    const { model, shownZone } = this;
    model.showZone = zone;
    if (this.shownZone !== shownZone || model.showIndex === -1) model.showIndex = group;
  }

  private keepGroups(message: ResTopArenaInfoMsg | ResTopArenaGroupMsg): void {
    const { model } = this;
    // The list and the entry for the zone are the same array, so marks such as `isDark` show up in
    // both.
    model.groupList = message.groupList.map(seatGroup);
    model.zoneGroupDict.set(message.showZone, model.groupList);
    MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_UPDATE_GROUP, message);
  }

  private takeBet(answer: ResTopGuessBetMsg): void {
    // A refused bet, or an answer that arrives after the period has changed, must not count as the
    // bet of this period.
    if (answer.errCode !== 0 || answer.period !== this.model.period) return;
    const record = services.data.topGuess.getRecord(answer.period);
    // `guessWin` counts the sides from 1; a 0 leads to index -1 and so to no player.
    const chosen = record && [record.player1, record.player2][record.guessWin - 1];
    if (!chosen) return;
    this.model.guessPlayerId = chosen.info.playerId;
    this.setRedPoint();
    MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_UPDATE_INFO, answer);
  }

  /**
   * Does nothing while the status is not a live one, so countdowns and red points then keep their
   * last values.
   */
  private tick(): void {
    const { model, crossServerTime: now } = this;
    if (!LIVE_STATUSES.includes(model.status)) return;
    this.updateSeasonCD();
    model.periodCDTime = Math.max(model.periodEndTime - now, 0);
    // Stages change, and troops are filled, without a word from the server.
    this.setRedPoint();
    MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_UPDATE_TIMER, this);
    // The retries get the seconds left in the period and decide when listeners are told that the
    // next one is due.
    if (this.retries.tick(model.periodCDTime))
      MsgDispatcher.Instance.sendEvent(TopArenaModel.MSG_NEXT_PERIOD, this);
  }

  /**
   * Counts down to the start, then to the end, then stays at 0. The season includes its first
   * second but not its end.
   */
  private updateSeasonCD(): void {
    const { model, crossServerTime: now } = this;
    const { seasonStartTime: start, seasonEndTime: end } = model;
    model.seasonCDTime = Math.max((now < start ? start : end) - now, 0);
    model.inSeasonTime = now >= start && now < end;
  }

  /**
   * Looks up by id, not by position, so a period outside the schedule gives undefined.
   */
  private entryOf(period: number): TopScheduleInfo | undefined {
    return this.model.scheduleList.find(({ id }) => id === period);
  }

  /**
   * Moves the whole timetable so that its first period starts with the season. With a season start
   * of 1000, a first offset of 200 and a moment at 500, the result is 1300. The schedule must not
   * be empty.
   */
  private timeOf(entry: TopScheduleInfo, moment: PeriodMoment): number {
    const { seasonStartTime, scheduleList } = this.model;
    return seasonStartTime + entry[moment].offset - scheduleList[0].startTime.offset;
  }

  private groupOf(groupIndex: number, zoneId: number) {
    return this.model.zoneGroupDict.get(zoneId)?.[groupIndex];
  }

  /** -1 for a player who doesn't take part. */
  private get myWins(): number {
    const { myZone } = this.model;
    // The final group is searched first, so a finalist who is also listed in his first group gets
    // the wins recorded in the final. An index of -1 finds no group and adds nobody.
    const groups = [FINAL_GROUP, this.findMeInWhichGroup(myZone)].map(index => this.groupOf(index, myZone));
    return groups.flatMap(group => group?.playerList ?? []).find(isMe)?.winCnt ?? -1;
  }
}
