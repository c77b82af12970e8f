/*
 * Brings the entries of many rankings into one flat shape, so that pages needn't know which
 * message an entry came from. `toRankData` starts from the defaults of `clientRankData` and lays
 * over them what `factsOf` finds. `factsOf` tells the kinds apart by the fields they carry, so the
 * order of its tests matters. The player's own entries are completed from his record and his
 * troops in `services.data`.
 */
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  type ArenaRankDefGodInfo,
  type ArenaRankEntryInfo,
  ResMyArenaRankMsg,
} from '../../../protocol/arena';
import type { CrossArenaRankInfo, CrossArenaRankScore } from '../../../protocol/crossArena';
import type { CrossGvgGuildSimple } from '../../../protocol/crossGuildWar';
import type { CrossLadderPlayerSimple } from '../../../protocol/crossLadder';
import type {
  AbyssRankItem,
  ExpedRankItem,
  GodElementScoreRankItem,
  GodPowerRankItem,
  LevelRankItem,
  PowerRankItem,
} from '../../../protocol/rankings';
import type { RoleSimpleAttributeBean } from '../../../protocol/roleRecords';
import type { TopRankItem } from '../../../protocol/topArena';
import { TroopIndex } from '../../troops/troopIndex';
import { RoleInfo } from '../society/roleInfo';
import { RankKind } from './rankKind';

/** The arena sends its likes beside the entries. */
export type LikedArenaEntry = ArenaRankEntryInfo & { stars?: number; myAddStars?: number };

/** What a ranking needs of an entry of the extra rank's node. */
export interface ExtraRankEntry {
  readonly rank: number;
  readonly grade: number;
  readonly score: number;
  readonly roleInfo?: RoleInfo | null;
}

/**
 * The entries that carry a `role`. `serverRankFacts` tells them apart by their further fields.
 */
type ServerRankItem =
  LevelRankItem | PowerRankItem | GodPowerRankItem | AbyssRankItem | ExpedRankItem | GodElementScoreRankItem;

export type RankEntry =
  | ServerRankItem
  | LikedArenaEntry
  | CrossArenaRankScore
  | CrossArenaRankInfo
  | CrossGvgGuildSimple
  | CrossLadderPlayerSimple
  | TopRankItem
  | ExtraRankEntry;

/** An entry of any ranking, as pages show it. */
export class clientRankData {
  /** The `RankKind`. */
  type = 0;
  /** The rank; 0 or less for none. */
  index = 0;
  /**
   * Stays 0n where the source names no role, as with guilds.
   */
  roleId = 0n;
  serverId = 0;
  name = '';
  roleLevel = 0;
  headId = 0;
  frameId = 0;
  titleId = 0;
  vipLv = 0;
  vipShowState = 0;
  isBlue = 0;
  blueLv = 0;
  isSuperBlue = 0;
  isYearBlue = 0;
  office = 0;
  totalMarkLv = 0;
  /** 0 for one that isn't known. */
  power = 0n;
  arenaPoint = 0;
  gvgScore = 0;
  winTimes = 0;
  cheerCnt = 0;
  /** The furthest that a guild has come in its war. */
  period = 0;
  masterName = '';
  masterLv = 0;
  guildName = '';
  guildBadge = 0;
  belongName = '';
  godModelId = 0;
  godLevel = 0;
  godStar = 0;
  skinModelId = 0;
  reincarnateLv = 0;
  gods: readonly ArenaRankDefGodInfo[] = [];
  stageId = 0;
  abyssPassedDesp = '';
  /**
   * For entries with `playerSimple` this is the same number as `arenaPoint`.
   */
  score = 0;
  /** Likes, and those of them that the player gave. */
  thumbUp = 0;
  myThumbUp = 0;
  /** In the extra rank. */
  grade = 0;
  /** In the cross arena, with the points in it. */
  troyGrade = 0;
  perFore = 0;
  /** In the peak arena: 0 to 6, and how often he was champion. */
  bestPeriod = 0;
  bestCnt = 0;
  /** Seconds */
  time = 0;
  attributes?: RoleSimpleAttributeBean[];
}

/**
 * Only what a source knows. A field left out keeps its default, but one given as undefined would
 * overwrite it.
 */
type Shown = Partial<clientRankData>;

/**
 * Makes the entry that pages show, always as a new object, so that changing it leaves the message
 * alone. `type` isn't checked against the entry: the caller has to pass the fitting `RankKind`.
 */
export function toRankData(entry: RankEntry | ResMyArenaRankMsg, type: number): clientRankData {
  const index = entry instanceof ResMyArenaRankMsg ? entry.myRank : entry.rank;
  return Object.assign(new clientRankData(), { type, index }, factsOf(entry));
}

function factsOf(entry: RankEntry | ResMyArenaRankMsg): Shown {
  // The player's own message is told by its class, before the tests by field.
  if (entry instanceof ResMyArenaRankMsg) return ownArenaFacts(entry);
  // The later spread wins: a level or power that the ranking tells replaces the one from the role.
  if ('role' in entry) return { ...roleFacts(new RoleInfo(entry.role)), ...serverRankFacts(entry) };
  if ('playerInfo' in entry) return arenaFacts(entry);
  if ('playerSimple' in entry) {
    const { playerSimple: player } = entry;
    // A score on the entry itself goes before the one in the player's summary.
    const score = 'score' in entry ? entry.score : player.score;
    const role = roleFacts(new RoleInfo(player));
    return { ...role, score, arenaPoint: score, troyGrade: player.grade, perFore: player.perFore };
  }
  if ('roleSimple' in entry) {
    // The summary is given its server separately, from the entry.
    const role = roleFacts(new RoleInfo(entry.roleSimple, entry.serverId));
    return { ...role, power: entry.troopPower, thumbUp: entry.likeNum };
  }
  if ('guildId' in entry) return guildFacts(entry);
  if ('info' in entry) return peakFacts(entry);
  // Whatever no test has claimed is read as an entry of the extra rank. A new kind of entry needs
  // its own test above this line.
  return extraRankFacts(entry);
}

/** The player's own entry is made from his summary, and has no power until the list has shown him. */
function extraRankFacts({ roleInfo, grade, score }: ExtraRankEntry): Shown {
  const { CharactorInfo, WarTeamData } = services.data;
  // Without `roleInfo` the spread adds nothing, and the name, head and power keep their defaults.
  const facts: Shown = { ...(roleInfo && roleFacts(roleInfo)), grade, arenaPoint: score };
  // `||=` fills in only a missing power or 0n, so one that the list has told stays. The stand-by
  // is the power of the `otherDefence` troop, cut to a whole number because `BigInt` throws on
  // fractions.
  if (facts.roleId === CharactorInfo.personId)
    facts.power ||= BigInt(Math.trunc(WarTeamData.getTeamPower([TroopIndex.otherDefence]) ?? 0));
  return facts;
}

/**
 * `name` and `belongName` get the same text. The power is cut before `BigInt`, which would throw
 * on a fraction: 1234.9 becomes 1234n.
 */
const roleFacts = (role: RoleInfo): Shown => ({
  roleId: role.id,
  serverId: role.serverId,
  name: role.name,
  belongName: role.name,
  roleLevel: role.level,
  headId: role.avatarid,
  frameId: role.avatarFrameMid,
  titleId: role.titleId,
  vipLv: role.viptype,
  vipShowState: role.vipShowState,
  isBlue: role.isBlue,
  blueLv: role.blueLv,
  isSuperBlue: role.superBlue,
  isYearBlue: role.yearBlue,
  office: role.officeRank,
  totalMarkLv: role.totalMarkLv,
  power: BigInt(Math.trunc(role.fightPower)),
  guildName: role.guildName,
  guildBadge: role.guildBadge,
  attributes: role.attributes,
});

function serverRankFacts(entry: ServerRankItem): Shown {
  // Has to be tested first: these entries have a `level` and a `power` too, which are the god's
  // and would otherwise be taken for the role's by the tests below.
  if ('godModelId' in entry) {
    const { godModelId, level, star, skinModelId, reincarnateLv, power } = entry;
    return { godModelId, godLevel: level, godStar: star, skinModelId, reincarnateLv, power: BigInt(power) };
  }
  if ('level' in entry) return { roleLevel: entry.level };
  if ('power' in entry) return { power: entry.power };
  if ('score' in entry) return { score: entry.score };
  // The two kinds left at this point both carry likes.
  const likes = { thumbUp: entry.stars, myThumbUp: entry.myAddStars };
  if ('stageId' in entry) return { ...likes, stageId: entry.stageId };
  return { ...likes, abyssPassedDesp: lang('rankFloor', entry.passedfloor) };
}

/**
 * Sets no `serverId`. On its own that leaves the default 0; laid over the player's own record, it
 * leaves the server found there.
 */
function arenaFacts(entry: LikedArenaEntry): Shown {
  const { playerInfo: player } = entry;
  return {
    roleId: entry.roleId,
    name: player.name,
    roleLevel: player.level,
    headId: player.avatarId,
    frameId: player.avFrameId,
    titleId: player.titleId,
    vipLv: player.vipLv,
    vipShowState: player.vipShowState,
    isBlue: player.isblue,
    blueLv: player.blueLevel,
    isSuperBlue: player.blueLuxury,
    isYearBlue: player.blueYear,
    office: player.truncheonLv,
    power: entry.teamFightPower,
    arenaPoint: entry.points,
    guildName: entry.attachInfo.guildName,
    gods: entry.defGodInfo,
    thumbUp: entry.stars ?? 0,
    myThumbUp: entry.myAddStars ?? 0,
  };
}

/** The server tells only rank and points: the rest is the player's own record, and his entry if the list has it. */
function ownArenaFacts({ myRank, myPoints }: ResMyArenaRankMsg): Shown {
  const { CharactorInfo, RankNode, WarTeamData } = services.data;
  // The list is looked up by rank. Without an entry at that rank, only the player's own record is
  // used.
  const listed = RankNode.getRankDic(RankKind.arena).get(myRank);
  // Someone else may stand at that rank in the list held here, so the entry counts only if its
  // role is the player.
  const isListed = listed && 'playerInfo' in listed && listed.roleId === CharactorInfo.personId;
  // Later spreads win. The listed entry replaces the name, looks and troop power where there is
  // one, and the points of the message come last because they are to hold in either case.
  return {
    ...roleFacts(new RoleInfo(CharactorInfo)),
    power: BigInt(Math.trunc(WarTeamData.getTeamPower([TroopIndex.arenaDefence]) ?? 0)),
    ...(isListed && arenaFacts(listed)),
    arenaPoint: myPoints,
  };
}

/**
 * A guild has no role, so `roleId` and `name` keep their defaults; pages find it by `guildName`
 * and `masterName`.
 */
const guildFacts = (guild: CrossGvgGuildSimple): Shown => ({
  serverId: guild.serverId,
  guildName: guild.name,
  guildBadge: guild.badgeQid,
  power: BigInt(guild.fightPower),
  gvgScore: guild.score,
  winTimes: guild.winTimes,
  cheerCnt: guild.cheerCnt,
  period: guild.maxStage,
  masterName: guild.masterName,
  masterLv: guild.masterLv,
});

/**
 * Takes the player's looks from `info` and his record in the peak arena from the entry around it.
 */
const peakFacts = ({ info, bestPeriod, bestCnt, time }: TopRankItem): Shown => ({
  roleId: info.playerId,
  serverId: info.serverId,
  name: info.playerName,
  roleLevel: info.level,
  headId: info.avatarId,
  frameId: info.avFrameId,
  titleId: info.titleId,
  vipLv: info.vipLv,
  vipShowState: info.vipShowState,
  office: info.guanzhiLv,
  power: BigInt(info.fightPower),
  guildName: info.guildName,
  guildBadge: info.badgeQid,
  bestPeriod,
  bestCnt,
  time: Number(time),
});
