import type { ShowRecord } from '../../fight/records';
import type { ArenaRankPlayerInfo, ArenaReportInfo } from '../../protocol/arena';
import type { CrossArenaPlayerSimple } from '../../protocol/crossArena';
import type { CrossGvgGodTroop, WarReportTroops } from '../../protocol/crossGuildWar';
import type { RoleSimpleBean } from '../../protocol/roleRecords';
import type { TopPlayerInfo, TopReportDetail } from '../../protocol/topArena';
import type { EnemyInfo } from '../enemyInfo';
import type { GuildBossVideo } from '../nodes/guild/guildBossVideo';
import type { PlayerInfo } from '../nodes/player/playerInfo';
import type { RoleInfo } from '../nodes/society/roleInfo';
import type { StarResult } from '../nodes/stars/starLevels';
import type { ReplayObject } from './replayObject';

// What the modes hand to the result window and to the damage record.

/** One of the two sides of a fight, in the record that its mode has of it. */
export type FightSide =
  | PlayerInfo
  | RoleSimpleBean
  | RoleInfo
  | (ArenaRankPlayerInfo & { roleId?: bigint })
  | CrossGvgGodTroop
  | TopPlayerInfo
  | EnemyInfo;

/** One fight of a series; `result` is 1 when it was won, 0 when it was lost. */
export interface FightResult {
  index: number;
  result: number;
}

/** The monster that stands for the enemies. */
export interface HurtRecordSimple {
  monsterId: number;
  level: number;
}

/** The `othersData` of a result. Each mode fills its own few. */
export interface ModeData {
  /** Lets the record be loaded and replayed. */
  recordId?: string;
  record?: ReplayObject;
  /** 199 when the mode's own node shows the damage record. */
  EUIWnd?: number;
  self?: FightSide;
  target?: FightSide | HurtRecordSimple | CrossArenaPlayerSimple;
  enemy?: FightSide;
  /** Of the ladder and the extra rank only the `type` is read. */
  report?: WarReportTroops | TopReportDetail | { type: number } | object;
  /** The context of a replay: arena, twelve stars, guild boss of the season. */
  data?: GuildBossVideo | StarResult | { report?: ArenaReportInfo };
  /** Campaign. */
  results?: readonly FightResult[];
  /** Cross arena. */
  result?: { results: readonly FightResult[] };
  /** Guild war. */
  detail?: unknown;
  /** Peak arena. */
  player1?: FightSide;
  player2?: FightSide;
  from?: number;
  videoBtn?: boolean;
  /** Ladder and extra rank. */
  playerInfo?: FightSide;
  /** With whom the player has compared himself. */
  role?: { readonly name: string };
  /** Daily copies. */
  sweep?: boolean;
  proto?: { q_mon_info: string };
  /** Activity boss. */
  rangeParam?: readonly { min: number; max: number }[];
  injury?: number;
  /** Divine fire. */
  monsterShowLv?: number;
  monsterShowFireLv?: number;
}

/** What the damage record shows. */
export class HurtData {
  constructor(
    readonly self: FightSide | undefined,
    readonly target: FightSide | undefined,
    readonly records: readonly ShowRecord[],
    readonly recordId?: string,
    /** An end panel, or its bare status. */
    readonly msg?: unknown,
    readonly othersData?: ModeData,
  ) {}
}

// The replays of four modes, as far as results read them. Their nodes add the rest.

class RankVideo {
  recordId = '';
  serverMsg: unknown;
  enemy?: FightSide;
  playerInfo?: FightSide;
  /** Only when the replay was chosen among the reports. */
  report?: { type: number };
}
export class LadderVideo extends RankVideo {}
export class ExtraVideo extends RankVideo {
  skip = false;
  /** Whether the result leads back to the page of the mode. */
  openUI = false;
}

/** A match of the peak arena with several fights. */
export class PeakFightVideos {
  /** The fights, in the order in which they are played. */
  readonly reports: TopReportDetail[] = [];
  readonly recordLists: ReplayObject[] = [];
  /** The same, by their ids. */
  readonly records = new Map<string, ReplayObject>();

  constructor(
    /** The view of the peak page to which the replay leads back, -1 for none. */
    readonly from: number,
    readonly time: number,
    readonly player1: TopPlayerInfo,
    readonly player2: TopPlayerInfo,
    readonly reportId: string,
  ) {}
}
