import type { ShowRecord } from '../../fight/records';
import type { GodInfo } from '../../protocol/godRecords';
import type { SglMonWithHpInfo } from '../../protocol/zoneFight';
import type { SglZoneDragonBean } from '../../protocol/zoneRecords';
import type { StoredRecord } from './entries';

// A battle as the server stores it: plain JSON. `VideoFightUtil` makes the client's records of it.

/** A 64-bit number; both halves are signed. */
export interface LongObject {
  low: number;
  high: number;
  unsigned: boolean;
}

/** Those that exceed 32 bits may come in halves. */
export type HitPoints = number | LongObject;

/** The JSON form of a record of the wire. */
export type Stored<T> = T extends bigint | LongObject
  ? LongObject
  : T extends readonly (infer Item)[]
    ? Stored<Item>[]
    : T extends object
      ? { [K in keyof T as T[K] extends (...args: never[]) => unknown ? never : K]?: Stored<T[K]> }
      : T;

export type GodObject = Stored<GodInfo>;
export type InjureObject = Stored<ShowRecord>;
export type MonsterObject = Stored<SglMonWithHpInfo>;

/** How a god enters a fight: who has no row, or no hit points, stays out. */
export type SavedState = [godId: LongObject, hp: HitPoints, sp: number];

/** What a team has besides its fighters. */
export interface AffectAttInfo {
  dragons?: Stored<SglZoneDragonBean>[];
}

/** Everything of a battle but its course. A mode adds its own keys with `declare module`. */
export interface OtherMsg {
  version?: number;
  /** -1 for a record of the test simulator. */
  zoneModelId?: number;
  subModelId?: number;
  selfName?: string;
  enemyName?: string;
  godInfos1?: GodObject[];
  godInfos2?: GodObject[];
  /** The places, 1 to 5, of the gods of the same index. */
  team1Pos?: number[];
  team2Pos?: number[];
  /** They are built after their team's gods, and take the places from 1 on. */
  monsters1?: MonsterObject[];
  monsters2?: MonsterObject[];
  saveData1?: SavedState[];
  saveData2?: SavedState[];
  affectAttInfo1?: AffectAttInfo;
  affectAttInfo2?: AffectAttInfo;
  injureRecord?: InjureObject[];

  /** Of a statue: its guardians' promotion. */
  strengthen?: number;

  // of the battle royale: a side's one monster, and the waves of a mine or a camp
  MonCombinMId1?: MonsterObject['monCombinMId'];
  MonCombinMId2?: MonsterObject['monCombinMId'];
  q_monster?: string;

  // of a guild's boss of the season
  SeasonBoss?: MonsterObject;
  m_bossHpMax?: number;
  m_bossHp?: number;
  m_bossAtk?: number;
  m_bossDef?: number;

  // of battles that are several fights
  godInfosList1?: GodObject[][];
  godInfosList2?: GodObject[][];
  team1PosList?: number[][];
  team2PosList?: number[][];
  injureRecordList?: InjureObject[][];
  ReqCrossArenaResultMsg?: { results?: { index: number; result: number }[] };
  /** Of a plunder: for each round, those of its troop who still stand. */
  roundFightLongIDTeam1?: LongObject[][];
  roundFightLongIDTeam2?: LongObject[][];
  recordTeamIndex?: number;
}

/** The `result` of one round of several. */
export const RoundResult = { notFought: 0, team2Won: 1, team1Won: 2 } as const;

export interface ReplayObject {
  record: StoredRecord;
  otherMsg: OtherMsg;
}

/** The keys of `otherMsg`. */
export const SFREnum = {
  OM_godInfos1: 'godInfos1',
  OM_godInfos2: 'godInfos2',
  OM_team1Pos: 'team1Pos',
  OM_team2Pos: 'team2Pos',
  OM_saveData: 'saveData',
  OM_saveData1: 'saveData1',
  OM_saveData2: 'saveData2',
  OM_version: 'version',
  OM_selfName: 'selfName',
  OM_enemyName: 'enemyName',
  OM_injureRecord: 'injureRecord',
  OM_zoneModelId: 'zoneModelId',
  OM_subModelId: 'subModelId',
  OM_strengthen: 'strengthen',
  OM_affectAttInfo1: 'affectAttInfo1',
  OM_affectAttInfo2: 'affectAttInfo2',
} as const;
