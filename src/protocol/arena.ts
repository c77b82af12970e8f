/*
 * Declares the arena's messages for ranks, challenges, reports, box awards and the season. A rank
 * entry is put together from a player, a guild and the defending gods, and reports use the same
 * player record. Among the classes here, the distance of 100 links just one pair, 117207 and
 * 117107.
 */
import { amount, claim, i8, i16, i32, i64, list, msg, payment, place, rec, str, words } from './wire';
import { DynamicSglZoneInfo, SglZoneAwardItem } from './zoneRecords';

export class ArenaRankDefGodInfo extends rec({
  godModelId: i32,
  godStarCnt: i8,
  quality: i8,
  reincarnateLv: i8,
  level: i16,
  equipLv: i16,
  troopPos: i8,
}) {}
export class ArenaRankPlayerInfo extends rec({
  name: words,
  level: i16,
  avatarId: i32,
  avFrameId: i32,
  vipLv: i8,
  truncheonLv: i16,
  blueLevel: i32,
  blueLuxury: i32,
  blueYear: i32,
  isblue: i32,
  titleId: i32,
  vipShowState: i32,
  fanTitle: words,
}) {}
export class ArenaRankPlayerAttachInfo extends rec({ guildId: i64, guildName: words }) {}
/**
 * The role's id and rank stand here and not in `playerInfo`, so the player record alone isn't
 * enough to fill a `ReqArenaChallengeMsg`, which needs both.
 */
export class ArenaRankEntryInfo extends rec({
  rank: i32,
  points: i32,
  type: i8,
  roleId: i64,
  teamFightPower: i64,
  playerInfo: ArenaRankPlayerInfo,
  attachInfo: ArenaRankPlayerAttachInfo,
  defGodInfo: list(ArenaRankDefGodInfo),
}) {}
/**
 * Ranks and points come as they were and as they are now, so a change can be worked out from the
 * report alone: `oldRank` 12 and `nowRank` 9 differ by 3.
 */
export class ArenaReportInfo extends rec({
  enemyRoleId: i64,
  enemyInfo: ArenaRankPlayerInfo,
  teamFightPower: i64,
  mathTimeStamp: i64,
  result: i8,
  oldRank: i32,
  nowRank: i32,
  oldPoints: i32,
  nowPoints: i32,
  recordId: str,
  dynamicInfos: list(DynamicSglZoneInfo),
  awards: list(SglZoneAwardItem),
}) {}
export class ResArenaChallengeRankInfoMsg extends msg(117120, { entrysInfos: list(ArenaRankEntryInfo) }) {}
export class ArenaRankStarsInfo extends rec({ rank: i32, stars: i32, myAddStars: i32 }) {}
/**
 * `requestFor(117101)` is 117201, not the 117203 of `ReqGetArenaRanksMsg`, so the ids don't link
 * the two; `page` says which page this is.
 */
export class ResArenaRankEntrysInfoMsg extends msg(117101, {
  page: i16,
  reflashPage: i8,
  entrysInfos: list(ArenaRankEntryInfo),
  starsInfos: list(ArenaRankStarsInfo),
  leftNums: i32,
}) {}
export class ReqArenaChallengeMsg extends claim(117202, { challengeRoleId: i64, challengeRank: i32 }) {}
export class ReqGetArenaRanksMsg extends msg(117203, { page: place }) {}
export class ReqGetArenaReportsMsg extends msg(117204, {}) {}
export class ReqGetChallengeRankMsg extends msg(117205, { reflash: i32 }) {}
export class ReqTellSvrOpenRepPanelMsg extends msg(117206, {}) {}
export class ReqArenaBoxAwardMsg extends claim(117207, { index: place }) {}
export class ResArenaBoxAwardStatusMsg extends msg(117107, { progress: i32, bitState: i32 }) {}
export class ResArenaEnterCntMsg extends msg(117108, { challCnt: i32, todayBuyCnt: i32, ticket: i32 }) {}
export class ResArenaReportInfosMsg extends msg(117109, { reports: list(ArenaReportInfo) }) {}
/** `seasonEndTime` is in seconds. */
export class ResArenaSeasonInfoMsg extends msg(117110, { seasonEndTime: i64 }) {}
export class ResMyArenaRankMsg extends msg(117111, { myRank: i32, myPoints: i32 }) {}
export class ReqBuyArenaEnterCntMsg extends payment(117212, { buyCnt: amount }) {}
