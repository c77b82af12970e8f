import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { dayBegin } from '../../../framework/utils/calendar';
import { DAY_SECONDS } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import type {
  CrossGvgGodTroop,
  CrossGvgGuildInfo,
  CrossGvgGuildSimple,
  CrossGvgLog,
  MatchOther,
} from '../../../protocol/crossGuildWar';
import { GVGMatchProtoMgr } from '../../config/guildWar/gvgMatchProtoMgr';
import { type ScheduleEntry, WeekClock } from '../schedule';

export const Period = { rest: 0, points: 1, groups: 2, groupFinals: 3, semiFinals: 4, final: 5 } as const;
/** Why the war can't be entered. */
export const EntryCode = { open: 0, noZone: 2, noGuild: 6, guildTooLow: 9, serverTooYoung: 11 } as const;
export const MatchingState = { none: 0, ready: 1, fighting: 2 } as const;

export const GROUPS = [0, 1, 2, 3] as const;
export const FINAL_TAB = 4;
export const GROUP_SIZE = 4;
export const FIGHTS_OF_TAB = 3;

export interface GVGScheduleInfo extends ScheduleEntry {
  readonly bg: string;
  readonly desc: string;
  readonly icon: string;
}

/** A guild of the knockout. */
export interface GVGGuildMix {
  readonly id: string;
  readonly group: number;
  readonly winCnt: number;
  readonly info: CrossGvgGuildSimple;
  readonly teams: readonly CrossGvgGodTroop[];
}
export type Slot = GVGGuildMix | undefined;

/** The server's time in seconds, as its own wall clock reads. */
export const serverZoneNow = (): number => GameUtils.timeToSrvZone(GameUtils.ServerUnix);

/**
 * The player's state of the guild war. Times are seconds in the server's zone. The fields keep what the server has told and
 * what the player does; whatever follows from them is worked out when somebody asks.
 */
export class GVGMatchModel {
  static readonly MSG_REGISTER = 'GVGMatch_register';
  static readonly MSG_UPDATE_TIMER = 'GVGMatch_updateTimer';
  static readonly MSG_UPDATE_INFO = 'GVGMatch_updateInfo';
  static readonly MSG_UPDATE_ZONE = 'GVGMatch_updateZone';
  static readonly MSG_VITA_RECOVER = 'GVGMatch_vitaRecover';
  static readonly MSG_NEXT_PERIOD = 'GVGMatch_nextPeriod';
  static readonly MSG_NEXT_MATCH = 'GVGMatch_nextMatch';
  static readonly MSG_REFRESH_MATCHING = 'GVGMatch_refreshMatching';
  static readonly MSG_REFRESH_DIEOUT = 'GVGMatch_refreshDieout';
  static readonly MSG_REFRESH_MATCHCD = 'GVGMatch_refreshMatchCD';
  static readonly MSG_REFRESH_FIGHTTIME = 'GVGMatch_refreshFightTime';

  isActive = true;
  isRegister = false;
  zoneId = 0;
  score = 0;
  rank = 0;
  guildJob = 0;
  myTeams: readonly CrossGvgGodTroop[] = [];

  // the week

  readonly weekClock = new WeekClock(() => this.scheduleList[0]?.startTime.offset ?? 0);
  scheduleList: readonly GVGScheduleInfo[] = [];
  currOriginTime = 0;
  prevOriginTime = 0;
  nextOriginTime = 0;
  period: number = Period.rest;
  periodStartTime = 0;
  periodEndTime = 0;

  get gvgServerTime(): number {
    return this.weekClock.now;
  }
  /** How far the device's clock is ahead. */
  get gvgDiffTime(): number {
    return this.weekClock.diffTime ?? 0;
  }
  get periodCDTime(): number {
    return Math.max(this.periodEndTime - this.gvgServerTime, 0);
  }

  // the points race

  vita = 0;
  vitaRecoverTime = 0;
  readonly vitaRecInterval = 3600;

  get vitaMax(): number {
    return GVGMatchProtoMgr.Instance.main_proto()?.q_powerMax ?? 0;
  }
  get vitaCDTime(): number {
    return Math.max(this.vitaRecoverTime - serverZoneNow(), 0);
  }

  matchingGuild: CrossGvgGuildInfo | undefined;
  matchingNames: MatchOther[] = [];
  matchingIndex = -1;
  matchingCDTime = 0;
  matchingFightTime = 0;
  matchingFightState: number = MatchingState.none;

  get matchCD(): number {
    return GVGMatchProtoMgr.Instance.main_proto()?.q_matchCd ?? 2;
  }

  // the knockout

  /** By group. */
  dieOutGroupDict: Slot[][] = GROUPS.map(() => []);
  /** By tab. */
  dieOutReportDict: bigint[][] = [...GROUPS, FINAL_TAB].map(() => []);
  lastChampion = '';
  lastBadgeQid = 0;

  get dieOutGuildList(): GVGGuildMix[] {
    return this.dieOutGroupDict.flat().filter(slot => !!slot);
  }
  get dieOutGuildDict(): Map<string, GVGGuildMix> {
    return new Map(this.dieOutGuildList.map(guild => [guild.id, guild]));
  }

  // news

  /** Whether the knockout, and the match window, were opened since the last rest. */
  openGVG_1 = false;
  openFightDlg = false;
  redPointTroop = 0;
  redPointReport = 0;
  /** To fight, to sign up, to cheer, to set up own troops. */
  redPoint_1 = 0;
  redPoint_2 = 0;
  redPoint_3 = 0;
  redPoint_4 = 0;
  /** Milliseconds since 1970. */
  lastRemindTime = 0;
  cheerCnt = 0;
  canCheer = 0;
  /** Newest first. */
  logs: CrossGvgLog[] = [];

  private code: number = EntryCode.open;

  get errCode(): number {
    return this.code;
  }
  set errCode(code: number) {
    this.code = code;
    clock.clear(this, this.recheck);
  }

  private zone: ZoneInfo = { zoneId: 0, guildLevel: 0 };

  /** Works out whether the war can be entered. */
  setErrCode(zone: ZoneInfo): void {
    const rules = GVGMatchProtoMgr.Instance;
    this.zone = zone;
    const age = this.getSrvCreateTimeDiff(rules.q_openDay);
    if (age < 0) {
      this.errCode = EntryCode.serverTooYoung;
      // A new player's first login may come before the server's time.
      clock.once((GameUtils.ServerInitTime ? -age : 1) * 1000, this, this.recheck);
    } else if (!zone.guildLevel) this.errCode = EntryCode.noGuild;
    else if (zone.guildLevel < rules.q_openGlevel) this.errCode = EntryCode.guildTooLow;
    else this.errCode = zone.zoneId ? EntryCode.open : EntryCode.noZone;
    MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_ZONE);
  }

  /** Seconds since the server has become so many days old; below 0 until then. */
  getSrvCreateTimeDiff(days: number): number {
    const created = GameUtils.timeToSrvZoneMs(services.data.CharactorInfo.svrCreateTime * 1000);
    return serverZoneNow() - (dayBegin(created) / 1000 + days * DAY_SECONDS);
  }

  private recheck(): void {
    this.setErrCode(this.zone);
  }
}

type ZoneInfo = Readonly<Record<'zoneId' | 'guildLevel', number>>;
