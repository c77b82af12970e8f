import { GameConfig } from '../../../core/gameConfig';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray, randomNum } from '../../../framework/utils/text';
import { secondsUntil } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { ExtraRankProtoMgr } from '../../config/arenas/extraRankProtoMgr';
import { BotProtoManager, type ExtraBot, q_super_bot } from '../../config/botTables';
import {
  type ExtraChampion,
  ExtraMatch,
  ExtraRank,
  type ExtraReport,
  type LastFightResult,
} from './extraRankEntries';
import { ranksOfPage } from './rankKind';

/** What `MSG_UPDATE_MATCH` tells. */
export const MatchNews = { none: 0, found: 1, stopped: 2 } as const;

/** Seconds from finding an opponent to the fight that begins by itself. */
const AUTO_FIGHT_AFTER = 15;

/** The state of the extra rank, and the show of looking for an opponent. */
export class ExtraRankModel {
  static readonly MSG_UPDATE_RANK_LIST = 'ExtraRank_updateRankList';
  static readonly MSG_UPDATE_REPORT_LIST = 'ExtraRank_updateReportList';
  static readonly MSG_UPDATE_MATCH = 'ExtraRank_updateMatch';
  static readonly MSG_UPDATE_PRE_CHAMPIONS = 'ExtraRank_updatePreChampions';
  static readonly MSG_UPDATE_SEASON_INFO = 'ExtraRank_updateSeasonInfo';
  static readonly MSG_UPDATE_MYGRADE_INFO = 'ExtraRank_updateMyGrade';

  rankEnd = false;
  rankPage = 1;
  readonly rankDic = new Map<number, ExtraRank>();
  /** On which day the player has liked them last. The server doesn't tell of likes before the login. */
  readonly likedOn = new Map<bigint, number>();
  champEnd = false;
  champPage = 1;
  readonly champSpan = 15;
  championList: ExtraChampion[] = [];
  reportEnd = false;
  reportPage = 1;
  readonly reportSpan = 15;
  reportList: ExtraReport[] = [];

  startTime = 0;
  endTime = 0;
  /** 1 while a season runs. */
  runState = 0;
  /** Challenges at hand. */
  challenge = 0;
  boughtCnt = 0;
  score = 0;
  grade = 0;
  /** 0 at the top. */
  nextScore = 0;
  rank = 0;
  ownRow = new ExtraRank();
  lastResult?: LastFightResult;
  /** The record of the fight whose result was shown last. */
  shownRecord = '';

  /** Milliseconds between two of the robots that flit by while matching. */
  readonly matchLoop = 100;
  readonly robots: ExtraMatch[] = [];
  /** Who is shown, and whom the server has found. */
  matchedPlayer?: ExtraMatch;
  lastMatchPlayer?: ExtraMatch;
  inMatching = false;
  waitFighting = false;
  /** Milliseconds */
  matchedTime = 0;
  /** Seconds */
  maxMatchTime = 0;
  autoFightTime = 0;

  constructor(private readonly onAutoFight: () => void) {}

  hasLikedToday(roleId: bigint): boolean {
    return this.likedOn.get(roleId) === GameUtils.serverDay;
  }

  get rankSpan(): number {
    return ranksOfPage();
  }

  /** Seconds */
  get leftTime(): number {
    return secondsUntil(this.endTime);
  }

  /** Until the season begins or, once it runs, ends. */
  get secondsToNext(): number {
    return secondsUntil(this.startTime) || this.leftTime;
  }

  get mExtraRank(): ExtraRank {
    const own = this.ownRow;
    own.roleInfo.setRoleInfoByPlayerInfo(services.data.CharactorInfo, GameConfig.Server?.serverID);
    own.rank = this.rank;
    own.updateGrade(this.grade);
    own.updateScore(this.score);
    return own;
  }

  updateMyRank(position: number): void {
    this.rank = position;
  }
  updateMyScore(points: number, tell = false): void {
    this.score = points;
    if (tell) MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO);
  }
  updateMyGrade(grade: number, tell = false): void {
    this.grade = Math.max(grade, 1);
    if (tell) MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO);
  }

  // matching

  /** The server has named an opponent. One who is new is "searched for" first. */
  onMatchMsgHandler(): void {
    if (this.lastMatchPlayer?.oldflg !== 0) {
      this.stopMatch();
      this.matchedPlayer = this.lastMatchPlayer;
      MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MATCH, MatchNews.stopped);
      return;
    }
    const [least = 0, most = least] = GetNumArray(ExtraRankProtoMgr.Instance.q_super_main?.q_matchTime);
    this.clearAutoFight();
    this.matchedTime = 0;
    this.maxMatchTime = randomNum(least, most);
    this.inMatching = true;
    clock.loop(this.matchLoop, this, this.updateMatch);
    this.updateMatch();
  }

  stopMatch(): void {
    this.inMatching = false;
    clock.clear(this, this.updateMatch);
  }

  clearAutoFight(): void {
    this.waitFighting = false;
    this.autoFightTime = 0;
    clock.clear(this, this.countDown);
  }

  clearRanks(): void {
    this.rankDic.clear();
  }

  clearMatch(): void {
    this.stopMatch();
    this.clearAutoFight();
    this.matchedPlayer = this.lastMatchPlayer = undefined;
  }

  proto2player(index: number, row: ExtraBot): ExtraMatch {
    const known = this.robots[index];
    const robot = known ?? new ExtraMatch();
    if (!known) this.robots.push(robot);
    robot.oldflg = known ? 1 : 0;
    robot.updateByBot(row);
    return robot;
  }

  private updateMatch(): void {
    if (this.matchedTime < this.maxMatchTime * 1000) {
      const bots = BotProtoManager.Instance;
      const keys = bots.ExtraBotProtoKeys;
      const index = (this.matchedTime / this.matchLoop) % keys.length;
      const row = q_super_bot.find(keys[index]);
      this.matchedPlayer = row && this.proto2player(index, row);
      this.matchedTime += this.matchLoop;
      MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MATCH, MatchNews.none);
      return;
    }
    this.stopMatch();
    this.matchedPlayer = this.lastMatchPlayer;
    this.waitFighting = true;
    this.autoFightTime = AUTO_FIGHT_AFTER;
    clock.loop(1000, this, this.countDown);
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MATCH, MatchNews.found);
  }

  private countDown(): void {
    const isDue = --this.autoFightTime <= 0;
    if (isDue) this.clearAutoFight();
    MsgDispatcher.Instance.sendEvent(ExtraRankModel.MSG_UPDATE_MATCH, MatchNews.none);
    if (isDue) this.onAutoFight();
  }
}
