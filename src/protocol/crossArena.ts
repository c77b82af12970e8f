/*
 * Describes a cross-server arena: its state, matching, challenge, rankings, rewards and fight
 * reports. Data nests from gods into troops, and troops plus a `CrossArenaPlayerSimple` into
 * `CrossArenaPlayerInfo`; the rankings reuse the simple player without troops. Where a request has
 * a direct answer, the answer's number is 100 lower, as with 221202 and 221102. Challenge, god
 * selection and fight results (221203 to 221205) have no such partner, and 221111 and 221113 match
 * no request.
 */
import { claim, i8, i16, i32, i64, list, msg, payment, place, rec, str, words } from './wire';

export class CrossArenaGodInfo extends rec({
  modelId: i32,
  star: i8,
  breakCnt: i8,
  level: i16,
  pos: i8,
  reincarnateLv: i8,
}) {
  /** Known of a god from a replay. */
  declare godId?: bigint;
  /**
   * `declare` makes these two members type-only: no field is emitted, and they are not in the map
   * given to `rec`. They stay undefined until some code assigns them, so readers must allow for
   * that. Dropping `declare` could emit a field that resets a value set by the base constructor.
   */
  declare ownerId?: bigint;
}
export class CrossArenaGodTroop extends rec({
  index: place,
  hide: i32,
  fightPower: i64,
  gods: list(CrossArenaGodInfo),
}) {}
export class CrossArenaPlayerSimple extends rec({
  playerId: i64,
  serverId: i32,
  name: words,
  sex: i8,
  level: i16,
  avatarId: i32,
  avFrameId: i32,
  truncheonLv: i16,
  guilName: words,
  guildBadgeId: i32,
  grade: i32,
  perFore: i32,
  perScore: i32,
  teamFightPower: i64,
  stageId: i32,
  score: i32,
  blueLevel: i32,
  blueLuxury: i32,
  blueYear: i32,
  isblue: i32,
  titleId: i32,
  vipLv: place,
  vipShowState: i32,
}) {}
/**
 * `playerInfo` is used at two levels. In the match answer 221102 it is a list of these records,
 * each with its own `playerInfo`, so the first opponent's name is at
 * `playerInfo[0].playerInfo.name`; in 221116 it is at `playerInfo.playerInfo.name`.
 */
export class CrossArenaPlayerInfo extends rec({
  playerInfo: CrossArenaPlayerSimple,
  troops: list(CrossArenaGodTroop),
}) {}
/**
 * Keeps the opponent's details flat instead of nesting a `CrossArenaPlayerSimple`, and holds just
 * some of them. Code that displays a simple player cannot take a report as it is; `sex` and the
 * guild fields, for example, are absent.
 */
export class CrossArenaReport extends rec({
  type: i32,
  time: i64,
  playerId: i64,
  serverId: i32,
  name: words,
  level: place,
  grade: i32,
  avatarId: i32,
  avFrameId: i32,
  truncheonLv: i16,
  teamFightPower: i64,
  recordId: str,
  perFore: i32,
  titleId: i32,
  vipLv: place,
  vipShowState: i32,
}) {}
export class CrossArenaRankInfo extends rec({ rank: i32, playerSimple: CrossArenaPlayerSimple }) {}
export class ReqCrossArenaInfoMsg extends msg(221201, {}) {}
/**
 * `myItem` has the same record type as the entries of `ranks`, so one routine can show both. It is
 * a separate field, so the player's own row does not depend on being in the list.
 */
export class ResCrossArenaInfoMsg extends msg(221101, {
  zoneId: i32,
  startTime: i64,
  endTime: i64,
  challCnt: i32,
  lastMatchTime: i64,
  lastBoxTime: i64,
  ranks: list(CrossArenaRankInfo),
  myItem: CrossArenaRankInfo,
  ticket: i32,
}) {}
export class ReqCrossArenaMatchMsg extends msg(221202, { needCd: i32 }) {}
export class ResCrossArenaMatchMsg extends msg(221102, {
  playerInfo: list(CrossArenaPlayerInfo),
  robIds: list(i32),
  needCd: i32,
}) {}
export class CrossArenaTopPlayer extends rec({ playerInfo: CrossArenaPlayerSimple }) {}
export class ReqCrossArenaTopMsg extends msg(221215, {}) {}
export class ResCrossArenaTopMsg extends msg(221115, {
  playerInfo: list(CrossArenaTopPlayer),
  endTime: i64,
}) {}
export class ReqCrossGradeRankMsg extends msg(221212, { fromIndex: i32 }) {}
export class ResCrossGradeRankMsg extends msg(221112, {
  fromIndex: i32,
  ranks: list(CrossArenaRankInfo),
  myItem: CrossArenaRankInfo,
}) {}
/**
 * Differs from `CrossArenaRankInfo` by a `score` beside the rank. The nested player has a `score`
 * too, so a reader must pick between `score` and `playerSimple.score` on purpose.
 */
export class CrossArenaRankScore extends rec({
  rank: i32,
  score: i32,
  playerSimple: CrossArenaPlayerSimple,
}) {}
export class ReqCrossSocreRankMsg extends msg(221209, { fromIndex: i32 }) {}
export class ResCrossSocreRankMsg extends msg(221109, {
  fromIndex: i32,
  ranks: list(CrossArenaRankScore),
  myItem: CrossArenaRankScore,
}) {}
/**
 * A player is addressed by `playerId` together with `serverId`, as in the lookup 221216; code that
 * keeps just the id cannot build either request.
 */
export class ReqCrossArenaChallengeMsg extends claim(221203, { type: i32, playerId: i64, serverId: i32 }) {}
export class ReqCrossArenaSelectGodMsg extends claim(221204, {}) {}
export class CrossFightResult extends rec({ index: place, result: i32 }) {}
export class ReqCrossArenaResultMsg extends msg(221205, { results: list(CrossFightResult) }) {}
export class ReqCrossArenaBoxMsg extends claim(221206, {}) {}
export class ResCrossArenaBoxMsg extends msg(221106, { boxTime: i64 }) {}
export class ReqCrossNotGetForceMsg extends msg(221207, {}) {}
export class ResCrossNotGetForceMsg extends msg(221107, { froce: i32 }) {}
export class ReqCrossBattleRewardListMsg extends msg(221208, {}) {}
export class ResCrossBattleRewardListMsg extends msg(221108, { rewardIds: list(i32) }) {}
export class ReqCrossBattleRewardMsg extends payment(221210, { rewardId: i32 }) {}
export class ResCrossBattleRewardMsg extends msg(221110, { rewardId: i32 }) {}
export class ResCrossArenaChallCntMsg extends msg(221111, { challCnt: i32 }) {}
export class ResCrossArenaEventMsg extends msg(221113, { type: i32 }) {}
export class ReqCrossArenaReportMsg extends msg(221214, {}) {}
export class ResCrossArenaReportMsg extends msg(221114, { reports: list(CrossArenaReport) }) {}
export class ReqCrossPlayerInfoMsg extends msg(221216, { playerId: i64, serverId: i32 }) {}
export class ResCrossPlayerInfoMsg extends msg(221116, { playerInfo: CrossArenaPlayerInfo }) {}
