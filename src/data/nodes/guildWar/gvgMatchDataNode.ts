/*
 * Runs the player's side of the guild war and keeps its state in one GVGMatchModel. Server
 * messages are written into the model, then red points or events tell the interface. The week is
 * read from the timetable against weekClock, and a loop of one second moves the periods on and
 * refills the vita. In the points race a match leads through a countdown to a challenge, whose end
 * waits for both the reply and the shown fight, or for patience to run out. The knockout's bracket
 * is kept as slots by group and narrowed by wins.
 */
import { OwnChoices } from '../../../core/orders/ownChoices';
import { playSound, SoundType } from '../../../core/soundType';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { untilClock } from '../../../framework/utils/calendar';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { timeOfDay, timestampFormat } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/crossGuildWar';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { GVGMatchProtoMgr, q_gvg_timetable } from '../../config/guildWar/gvgMatchProtoMgr';
import { DataNode } from '../dataNode';
import { guildPeriodWindow, scheduleEntry } from '../schedule';
import {
  EntryCode,
  FIGHTS_OF_TAB,
  FINAL_TAB,
  GROUP_SIZE,
  GROUPS,
  type GVGGuildMix,
  GVGMatchModel,
  type GVGScheduleInfo,
  MatchingState,
  Period,
  type Slot,
  serverZoneNow,
} from './gvgMatchModel';
import { setWarRedPoints } from './gvgRedPoints';

export const CheerKind = { once: 1, tenTimes: 2 } as const;
export const SeenPoint = { troops: 1, reports: 2 } as const;

/** Seconds after the shown fight at which a challenge without a reply is given up. */
const CHALLENGE_PATIENCE = 5;
/** The wins that a guild needs to be in the running, by period. At rest only the champion is. */
const WINS_NEEDED = [4, 0, 0, 1, 2, 3];

const rules = () => GVGMatchProtoMgr.Instance.main_proto();
/**
 * Five seconds stand in when there is no rule.
 */
const attackSeconds = () => rules()?.q_attackCd ?? 5;
/**
 * LogKeys and GetLogs both use this text, so a day from the one finds its entries in the other.
 */
const dayOf = (log: wire.CrossGvgLog) => timestampFormat(log.time);

/** The guild war: its week, the points race and the knockout's bracket. */
export class GVGMatchDataNode extends DataNode {
  private data = new GVGMatchModel();
  /**
   * The same object as the model's clock, so setting it here is seen there as well. The model must
   * be created first.
   */
  readonly weekClock = this.data.weekClock;
  private _running = false;
  /** The reply to the running challenge, until its fight has been shown. */
  private outcome: wire.ResCrossGvgChallengeMsg | undefined;
  /** The last opponent who was challenged. A late reply to that may find another in his place. */
  private challenged: wire.CrossGvgGuildInfo | undefined;
  /** The red points of what the player has just looked at. */
  private readonly seen = new OwnChoices<'redPointTroop' | 'redPointReport', 0>();

  init(): void {
    this.initScheduleList();
    this.on(wire.ResCrossGvgInfoMsg, message => this.onResGvgInfo(message));
    this.on(wire.ResCrossGvgMatchMsg, message => this.onResMatching(message));
    this.on(wire.ResCrossGvgChallengeMsg, message => this.onResChallenge(message));
    this.on(wire.ResCrossGvgGroupInfoMsg, ({ reportIds, groupInfo }) => {
      // The ids come in one flat list. With 3 fights to a tab, tab 1 would take the ids at 3, 4
      // and 5.
      this.data.dieOutReportDict = [...GROUPS, FINAL_TAB].map(tab =>
        reportIds.slice(tab * FIGHTS_OF_TAB, (tab + 1) * FIGHTS_OF_TAB),
      );
      this.resetGuilds(groupInfo);
    });
    this.on(wire.ResCrossGvgSignupMsg, message => {
      this.data.isRegister = message.signup === 1;
      this.updateRedpoint(this.data.period);
      MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REGISTER, message);
    });
    this.on(wire.PushCrossGvgZoneMsg, zone => {
      this.data.zoneId = zone.zoneId;
      this.data.isActive = zone.zoneId !== 0;
      this.data.setErrCode(zone);
    });
    this.on(wire.PushCrossGvgVitMsg, message => {
      this.takeVita(message);
      this.changed(message);
    });
    this.on(wire.ResCrossGvgLogMsg, ({ logs }) => {
      // Sorting into a new array leaves the message's own alone when a later entry is put in
      // front. That entry is the newest, so the order holds.
      this.data.logs = logs.toSorted((a, b) => Number(b.time - a.time));
    });
    this.on(wire.ResCrossGvgLogAddMsg, ({ log }) => this.data.logs.unshift(log));
    this.on(wire.ResCrossGvgRemindMsg, message => {
      this.data.lastRemindTime = Number(message.lastRemindTime);
      this.changed(message);
    });
    this.on(wire.ResCrossGvgCheerMsg, message => {
      this.data.cheerCnt = message.cheerCnt;
      this.data.canCheer = message.canCheer;
      // Reads canCheer, which must be set before.
      this.recoverCheerOnTime();
      this.changed(message);
    });
    // A login empties the red points, and after a lost connection nobody may ask for the war again.
    this.onQuietly(ResMyPlayerInfoMsg, () => this.updateRedpoint(this.data.period));
    MsgDispatcher.Instance.addListener(GVGMatchModel.MSG_UPDATE_ZONE, this, () => {
      // Raised anew when the game knows the server's time: a login may tell of the zone before that.
      if (!this.isTold) this.enterPeriod(this.queryMatchPeriod());
      this.updateRedpoint(this.data.period);
    });
  }

  override getData(): GVGMatchModel {
    return this.data;
  }

  get canEnter(): boolean {
    return this.data.isActive && this.data.errCode === EntryCode.open;
  }
  get isRegister(): boolean {
    return this.data.isRegister;
  }
  get myTeamIsEmpty(): boolean {
    // True for an empty list of troops as well, so updateRedpoint counts it only after the server
    // has told of them.
    return !this.data.myTeams.some(troop => troop.gods.length);
  }

  onResGvgInfo(message: wire.ResCrossGvgInfoMsg): void {
    const { data } = this;
    const { zoneId, score, rank, lastChampion, lastBadgeQid, cheerCnt, canCheer } = message;
    // The clock comes first, since the periods further down are worked out from it.
    this.weekClock.set(message.curTime);
    data.isActive = zoneId !== 0;
    data.isRegister = message.signup === 1;
    data.errCode = message.code;
    data.guildJob = message.guildjob;
    data.myTeams = message.myTroop;
    data.lastRemindTime = Number(message.lastRemindTime);
    // A point that the player has looked at stays 0 even if this message still has the old value:
    // ?? passes over null and undefined but keeps 0.
    Object.assign(data, {
      zoneId,
      score,
      rank,
      redPointTroop: this.seen.get('redPointTroop') ?? message.redPointTroop,
      redPointReport: this.seen.get('redPointReport') ?? message.redPointReport,
      lastChampion,
      lastBadgeQid,
      cheerCnt,
      canCheer,
    });
    // Must come before resetPeriodTime, which takes the period's window from this list.
    this.initScheduleList();
    this.takeVita(message);
    this.recoverCheerOnTime();
    this.resetPeriodTime(message.stage);
    // Without the loop nobody would work through the new times, so one step is run by hand.
    if (!this._running) this.updateTimer();
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_INFO, message);
  }

  /** A login tells of the zone only. The stage and the player's troops come when somebody asks. */
  private get isTold(): boolean {
    return this.weekClock.diffTime !== undefined;
  }

  updateRedpoint(period: number): void {
    setWarRedPoints(this.data, period, this.isTold && this.myTeamIsEmpty);
  }

  ReqCrossGvgRedPoint(type: number): void {
    // Any type other than troops counts as the reports.
    const point = type === SeenPoint.troops ? 'redPointTroop' : 'redPointReport';
    this.data[point] = 0;
    this.updateRedpoint(this.data.period);
    this.send(new wire.ReqCrossGvgRedPointMsg({ type }));
    this.seen.note([point, 0]);
  }

  private changed(cause?: object): void {
    this.updateRedpoint(this.data.period);
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_INFO, cause);
  }

  // ---- the week

  get gvgServerTime(): number {
    return this.weekClock.now;
  }

  initScheduleList(): void {
    // The order by id matters: queryMatchPeriod takes the first period that hasn't ended, and
    // updateTimer takes the first row as the start of the week.
    const rows = q_gvg_timetable.values().toSorted((a, b) => a.q_id - b.q_id);
    this.data.scheduleList = rows.map(row => {
      const entry = scheduleEntry(row);
      entry.startTime.desc = row.q_openDesc;
      entry.endTime.desc = row.q_closeDesc;
      return { ...entry, bg: row.q_bg, desc: row.q_desc, icon: row.q_icon };
    });
  }

  getScheduleInfo(period: number): GVGScheduleInfo | undefined {
    return period === Period.rest ? undefined : this.data.scheduleList.find(({ id }) => id === period);
  }

  /** When a period begins in this week. */
  periodStart(period: number): number | undefined {
    return this.getScheduleInfo(period)?.startTime.toUnix(this.weekClock);
  }

  /** A pause between two periods counts to the one that follows it. */
  queryMatchPeriod(): number {
    const now = this.gvgServerTime;
    if (now < (this.periodStart(Period.points) ?? 0)) return Period.rest;
    // If one period ends at 100 and the next begins at 120, then at 110 the first no longer fits
    // and the next is returned. After the last end it is rest.
    return (
      this.data.scheduleList.find(({ endTime }) => now < endTime.toUnix(this.weekClock))?.id ?? Period.rest
    );
  }

  resetPeriodTime(period: number): void {
    this.enterPeriod(period);
    this.updateRedpoint(period);
  }

  private enterPeriod(period: number): void {
    const { data, weekClock } = this;
    const { currOriginTime, prevOriginTime, nextOriginTime } = weekClock;
    Object.assign(data, { period, currOriginTime, prevOriginTime, nextOriginTime });
    const window =
      data.scheduleList.length >= Period.final && guildPeriodWindow(data.scheduleList, weekClock, period);
    // With too few rows or no window, the start and end of the former period stay as they were.
    if (!window) return;
    data.periodStartTime = window.start;
    data.periodEndTime = window.end;
  }

  startTimer(): void {
    // A second call must not start the loop again.
    if (this._running) return;
    this._running = true;
    clock.loop(SECOND, this, this.updateTimer);
  }

  stopTimer(): void {
    this._running = false;
    clock.clear(this, this.updateTimer);
  }

  updateTimer(): void {
    const { data, gvgServerTime: now } = this;
    const [first] = data.scheduleList;
    const tellSoon = (event: string) =>
      clock.once(SECOND, this, () => MsgDispatcher.Instance.sendEvent(event, data));
    // Both flags are read before anything below changes the period, or a reset for the new week
    // could hide that the old period had ended.
    const hasPeriodEnded = !!first && !data.periodCDTime;
    // The new week counts from its first period and not from its origin. With an offset of 36000
    // the change comes ten hours after the origin.
    const isNewWeek = !!first && now >= data.nextOriginTime + first.startTime.offset;
    if (isNewWeek) this.resetPeriodTime(this.queryMatchPeriod());
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_TIMER, data);
    // With a maximum of 10, a step from 8 to 9 sets the time of the next point; the step from 9 to
    // 10 sets none, as the bar is full.
    if (!data.vitaCDTime && data.vita < data.vitaMax) {
      if (++data.vita < data.vitaMax) data.vitaRecoverTime = serverZoneNow() + data.vitaRecInterval;
      tellSoon(GVGMatchModel.MSG_VITA_RECOVER);
    }
    // Comes after the timer event, so that outside a new week listeners still see the old period
    // at its end before the next one replaces it.
    if (hasPeriodEnded) {
      this.resetPeriodTime(this.queryMatchPeriod());
      tellSoon(GVGMatchModel.MSG_NEXT_PERIOD);
    }
    if (isNewWeek) tellSoon(GVGMatchModel.MSG_NEXT_MATCH);
  }

  // ---- the points race

  private takeVita({ gvgVit, refresh }: Record<'gvgVit' | 'refresh', number>): void {
    const { data } = this;
    data.vita = gvgVit;
    // A full bar has nothing to wait for, so its time is now.
    data.vitaRecoverTime = gvgVit >= data.vitaMax ? serverZoneNow() : GameUtils.timeToSrvZone(refresh);
  }

  ReqCrossGvgSignup(): void {
    this.send(new wire.ReqCrossGvgSignupMsg());
  }

  ReqCrossGvgMatch(): void {
    this.send(new wire.ReqCrossGvgMatchMsg());
  }

  onResMatching({ guildInfo, otherNames }: wire.ResCrossGvgMatchMsg): void {
    const { data } = this;
    // The wire has no "nothing": it sends an empty record.
    const guild = guildInfo?.guildInfo.guildId ? guildInfo : undefined;
    data.matchingGuild = guild;
    // Copied because the opponent may be added below.
    data.matchingNames = [...otherNames];
    data.matchingIndex = -1;
    if (guild) {
      const { name, badgeQid } = guild.guildInfo;
      for (const [index, troop] of guild.troops.entries()) troop.index = index;
      data.matchingIndex = data.matchingNames.findIndex(other => other.name === name);
      // push gives the new length: with 5 names it returns 6, and the opponent stands at index 5.
      // A guild without a name isn't added, and the index stays -1.
      if (data.matchingIndex < 0 && name)
        data.matchingIndex = data.matchingNames.push(new wire.MatchOther({ name, badgeQid })) - 1;
    }
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_MATCHING, guild);
    playSound(SoundType.GVG_MATCH);
    this.startMatchingCD();
  }

  startMatchingCD(): void {
    const { data } = this;
    data.matchingCDTime = data.matchCD;
    data.matchingFightState = MatchingState.none;
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_MATCHCD);
    clock.loop(SECOND, this, this.countMatchingCD);
  }

  private countMatchingCD(): void {
    const { data } = this;
    // From 3 it goes to 2, 1 and 0. At 0 the loop ends, and the fight becomes ready only if an
    // opponent was found.
    data.matchingCDTime = Math.max(data.matchingCDTime - 1, 0);
    if (!data.matchingCDTime) {
      clock.clear(this, this.countMatchingCD);
      if (data.matchingGuild) data.matchingFightState = MatchingState.ready;
    }
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_MATCHCD);
  }

  ReqCrossGvgChallenge(): void {
    const { data } = this;
    if (!data.matchingGuild) return;
    const { guildId, serverId } = data.matchingGuild.guildInfo;
    // An outcome left from an earlier challenge would otherwise end this one without its own
    // reply.
    this.outcome = undefined;
    this.challenged = data.matchingGuild;
    data.matchingFightTime = 0;
    data.matchingFightState = MatchingState.fighting;
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_FIGHTTIME, attackSeconds() * SECOND);
    clock.loop(SECOND, this, this.countFightTime);
    this.send(new wire.ReqCrossGvgChallengeMsg({ guildId, serverId }));
  }

  onResChallenge(message: wire.ResCrossGvgChallengeMsg): void {
    const { data } = this;
    // A full bar has no time for its next point yet.
    if (data.vita >= data.vitaMax && message.gvgVit < data.vitaMax)
      data.vitaRecoverTime = serverZoneNow() + data.vitaRecInterval;
    // Only now, since the check above compares with the old value to see whether a full bar has
    // just been drawn on.
    data.vita = message.gvgVit;
    data.score += message.addScore;
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_INFO, message);
    this.outcome = message;
    // While the fight is still being shown, the outcome just waits and countFightTime ends the
    // challenge. If it has been shown or none is running, nothing else would end it.
    const isShown =
      data.matchingFightState !== MatchingState.fighting || data.matchingFightTime >= attackSeconds();
    // The reports' node must have taken the message in first.
    if (isShown) clock.callLater(this, this.endChallenge);
  }

  private countFightTime(): void {
    // With 5 seconds for the fight, a reply that is already there ends it at 5, and without one it
    // is given up at 10.
    if (++this.data.matchingFightTime >= attackSeconds() + (this.outcome ? 0 : CHALLENGE_PATIENCE))
      this.endChallenge();
  }

  private endChallenge(): void {
    // Without a reply an empty message takes its place, so that listeners still hear of the end.
    const { data, outcome = new wire.ResCrossGvgChallengeMsg() } = this;
    clock.clear(this, this.countFightTime);
    this.outcome = undefined;
    data.matchingFightTime = 0;
    // If another opponent was matched in the meantime, he and his state are left alone.
    if (data.matchingGuild === this.challenged) {
      data.matchingFightState = MatchingState.none;
      if (outcome.report.id) data.matchingGuild = undefined;
    }
    // The guild may have another rank now, and there is a new record.
    if (outcome.report.id) this.send(new wire.ReqCrossGvgInfoMsg());
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_FIGHTTIME, outcome);
  }

  // ---- reminders, cheers and the journal

  /** Seconds until the officers may be reminded again. */
  get remindCD(): number {
    // The stored time is in milliseconds, and 0 means that nobody has been reminded yet.
    const last = Math.floor(this.data.lastRemindTime / SECOND);
    // Reminded at 1000 with a pause of 600, at 1200 there are 400 seconds left; once the pause is
    // over it stays at 0.
    return last
      ? Math.max(GameUtils.timeToSrvZone(last) + (rules()?.q_remindCd ?? 0) - this.gvgServerTime, 0)
      : 0;
  }

  ReqCrossGvgRemind(): void {
    this.send(new wire.ReqCrossGvgRemindMsg());
  }

  ReqCrossGvgCheer(type: number, onAccepted?: () => void): void {
    this.ask(new wire.ReqCrossGvgCheerMsg({ type }), wire.ResCrossGvgCheerMsg, onAccepted);
  }

  recoverCheerOnTime(): void {
    const { data } = this;
    // The timer is filed under the model and not under this node, so clearing it leaves the loops
    // for the week, the match and the fight running.
    clock.clearAll(data);
    if (data.canCheer) return;
    // "21:30" gives 21, 30 and 0. Without a setting the empty text becomes 0, which means
    // midnight.
    const [hour = 0, minute = 0, second = 0] = (rules()?.q_cheerCd ?? '').split(':').map(Number);
    clock.once(untilClock(GameUtils.SrvZoneTimeMs, hour, minute, second), data, () => {
      data.canCheer = 1;
      this.changed();
    });
  }

  ReqCrossGvgLog(): void {
    this.send(new wire.ReqCrossGvgLogMsg());
  }

  /** The days of the journal, newest first. */
  get LogKeys(): string[] {
    // The set keeps the order of first appearance, and the journal is sorted newest first.
    return [...new Set(this.data.logs.map(dayOf))];
  }

  GetLogs(day: string): wire.CrossGvgLog[] {
    return this.data.logs.filter(log => dayOf(log) === day);
  }

  /** "09:05" */
  GetLogTime(time: bigint): string {
    return timeOfDay(time);
  }

  // ---- the knockout

  /** Last week's bracket stays into the points race, until the server empties it. */
  get lastSeasonCleared(): boolean {
    const { period, dieOutGuildList } = this.data;
    return period > Period.points || (period === Period.points && !dieOutGuildList.length);
  }

  get isBeforePointEnd(): boolean {
    return this.data.period === Period.points;
  }

  ReqCrossDieOutReport(reportId: bigint): void {
    this.send(new wire.ReqCrossGvgDieOutReportMsg({ reportId }));
  }

  resetGuilds(guilds: readonly (wire.CrossGvgGuildInfo | undefined)[]): void {
    const { data } = this;
    data.dieOutGroupDict = GROUPS.map(group =>
      Array.from({ length: GROUP_SIZE }, (_, place): Slot => {
        const guild = guilds[group * GROUP_SIZE + place];
        // A guild without troops leaves its slot undefined instead of moving the others up,
        // because the place decides who is paired with whom.
        if (!guild?.troops.length) return undefined;
        const { guildInfo: info, troops: teams } = guild;
        return { id: String(info.guildId), group, winCnt: info.winTimes, info, teams };
      }),
    );
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_REFRESH_DIEOUT, data);
  }

  /** The final's slots are the winners of the groups. */
  getDieOutGuildsByGroup(group: number): Slot[] {
    if (group !== FINAL_TAB) return this.data.dieOutGroupDict[group] ?? [];
    // Each group is asked for its first guild with the wins for the semi-finals. A group still
    // undecided gives an undefined slot, so the places hold.
    return GROUPS.map(one => this.firstAt(this.getDieOutGuildsByGroup(one), Period.semiFinals));
  }

  filterDieOutGuildsByPeriod(guilds: readonly Slot[], period: number): GVGGuildMix[] {
    // A period outside the table gives nobody, since a comparison with undefined is false.
    return guilds.filter(guild => !!guild).filter(({ winCnt }) => winCnt >= WINS_NEEDED[period]);
  }

  getDieOutGuildsInGroupTab(group: number, period: number): Slot[] {
    return this.round(group, period, [Period.groups, Period.groupFinals, Period.semiFinals]);
  }

  getDieOutGuildsInFinalTab(period: number): Slot[] {
    return this.round(FINAL_TAB, period, [Period.semiFinals, Period.final, Period.rest]);
  }

  private round(tab: number, period: number, [ofFour, ofTwo, ofOne]: readonly number[]): Slot[] {
    const known = this.getDieOutGuildsByGroup(tab);
    // Fills up to the full size with undefined, so that the pairs below always fall on the same
    // places.
    const slots = Array.from({ length: GROUP_SIZE }, (_, place) => known[place]);
    if (period === ofFour) return slots;
    // Of A, B, C and D, with A and D having enough wins, this gives A and D. A pair without a
    // winner gives undefined.
    if (period === ofTwo) return [slots.slice(0, 2), slots.slice(2)].map(pair => this.firstAt(pair, period));
    return period === ofOne ? [this.firstAt(slots, period)] : [];
  }

  private firstAt(slots: readonly Slot[], period: number): Slot {
    // Takes the first that has enough wins, and relies on the slots holding no more than one such
    // guild.
    return this.filterDieOutGuildsByPeriod(slots, period)[0];
  }
}
