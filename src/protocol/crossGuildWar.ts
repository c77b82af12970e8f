/*
 * Describes a war between guilds of different servers, from sign-up and troop order to matching,
 * fights, reports, logs and cheering. `CrossGvgGodTroop` and `CrossGvgGuildSimple` are the shared
 * building blocks: a guild with troops combines them, a report sets two guilds against each other,
 * and `WarReportTroops` does the same for two troops. 225101 carries the general state, and
 * several smaller answers and pushes later bring new values for some of its fields. Paired
 * requests and answers differ by 100, as with 225205 and 225105.
 */
import { chosen, claim, i32, i64, list, msg, payment, place, rec, str, words } from './wire';

export class CrossGvgGodInfo extends rec({
  modelId: i32,
  level: place,
  star: place,
  reincarnateLv: place,
  pos: i32,
}) {}
/**
 * Names its player directly, through `playerId`, `playerName` and avatar fields, because a guild's
 * troops can come from different members. `id` is a separate i64 that belongs to the troop, so it
 * must not be swapped with `playerId`, which has the same type.
 */
export class CrossGvgGodTroop extends rec({
  index: place,
  hide: i32,
  toFight: i32,
  playerId: i64,
  fightPower: i32,
  playerName: words,
  avatarId: i32,
  avFrameId: i32,
  level: place,
  gods: list(CrossGvgGodInfo),
  id: i64,
  vipLv: place,
  tuncheonLv: i32,
  titleId: i32,
  vipShowState: i32,
}) {}
export class CrossGvgGuildSimple extends rec({
  guildId: i64,
  score: i32,
  winTimes: i32,
  serverId: i32,
  name: words,
  badgeQid: i32,
  fightPower: i32,
  maxStage: i32,
  rank: i32,
  masterLv: i32,
  masterName: words,
  cheerCnt: i32,
}) {}
export class CrossGvgGuildInfo extends rec({
  guildInfo: CrossGvgGuildSimple,
  troops: list(CrossGvgGodTroop),
}) {}
export class CrossGvgLog extends rec({ type: i32, time: i64, params: list(str) }) {}
/**
 * The suffixes tie values to sides: `addScore1` and `alive1` go with `guild1`, `addScore2` and
 * `alive2` with `guild2`. Swapping the guilds for display means swapping the numbers as well.
 * `time` is i32 here but i64 in `CrossGvgLog`, so the two need converting before they are
 * compared.
 */
export class CrossGvgReport extends rec({
  id: i64,
  type: i32,
  time: i32,
  guild1: CrossGvgGuildSimple,
  guild2: CrossGvgGuildSimple,
  addScore1: i32,
  addScore2: i32,
  group: i32,
  stage: i32,
  alive1: i32,
  alive2: i32,
}) {}
export class WarReportTroops extends rec({
  recordId: str,
  whoWin: i32,
  order: i32,
  troop1: CrossGvgGodTroop,
  troop2: CrossGvgGodTroop,
}) {}
export class ReqCrossGvgSaveTroopMsg extends msg(225202, { hideIds: list(i64), troopIds: list(i64) }) {}
export class ReqCrossGvgChallengeMsg extends msg(225206, { guildId: i64, serverId: i32 }) {}
/**
 * Holds the fields of the die-out answer 225111 plus `gvgVit` and `addScore`. Code that shows
 * `report`, the two win counts and `warReport` can therefore serve both.
 */
export class ResCrossGvgChallengeMsg extends msg(225106, {
  report: CrossGvgReport,
  winTimes1: i32,
  winTimes2: i32,
  warReport: list(WarReportTroops),
  gvgVit: i32,
  addScore: i32,
}) {}
export class ReqCrossGvgDieOutReportMsg extends msg(225211, { reportId: i64 }) {}
export class ResCrossGvgDieOutReportMsg extends msg(225111, {
  report: CrossGvgReport,
  winTimes1: i32,
  winTimes2: i32,
  warReport: list(WarReportTroops),
}) {}
export class ReqCrossGvgGroupInfoMsg extends msg(225208, {}) {}
export class ResCrossGvgGroupInfoMsg extends msg(225108, {
  reportIds: list(i64),
  groupInfo: list(CrossGvgGuildInfo),
}) {}
export class ReqCrossGvgGuildTroopListMsg extends msg(225203, {}) {}
export class ResCrossGvgGuildTroopListMsg extends msg(225103, {
  troopIds: list(i64),
  troopList: list(CrossGvgGodTroop),
}) {}
export class ReqCrossGvgInfoMsg extends msg(225201, {}) {}
export class ResCrossGvgInfoMsg extends msg(225101, {
  zoneId: i32,
  stage: i32,
  score: i32,
  gvgVit: i32,
  refresh: i32,
  rank: i32,
  signup: i32,
  myTroop: list(CrossGvgGodTroop),
  guildjob: i32,
  curTime: i32,
  code: i32,
  redPointTroop: i32,
  redPointReport: i32,
  lastChampion: words,
  lastBadgeQid: i32,
  lastRemindTime: i64,
  cheerCnt: i32,
  canCheer: i32,
}) {}
export class MatchOther extends rec({ name: words, badgeQid: i32 }) {}
export class ReqCrossGvgMatchMsg extends claim(225205, {}) {}
export class ResCrossGvgMatchMsg extends msg(225105, {
  guildInfo: CrossGvgGuildInfo,
  otherNames: list(MatchOther),
}) {}
export class ReqCrossGvgRankMsg extends msg(225209, { page: place }) {}
/**
 * Does not repeat the requested `page`, so the receiver has to remember which page it asked for.
 * `total` comes separately from the rows in `guildInfo`.
 */
export class ResCrossGvgRankMsg extends msg(225109, {
  total: i32,
  guildInfo: list(CrossGvgGuildSimple),
  myInfo: CrossGvgGuildSimple,
}) {}
export class ReqCrossGvgReportDetailMsg extends msg(225210, { reportId: i64, stage: i32 }) {}
/**
 * Carries neither `reportId` nor `stage` from the request, unlike 225106 and 225111, which include
 * the whole report. The caller must keep both to know which fight the troops belong to.
 */
export class ResCrossGvgReportDetailMsg extends msg(225110, {
  winTimes1: i32,
  winTimes2: i32,
  warReport: list(WarReportTroops),
}) {}
export class ReqCrossGvgReportMsg extends msg(225204, {}) {}
export class ResCrossGvgReportMsg extends msg(225104, { reports: list(CrossGvgReport) }) {}
export class ReqCrossGvgSignupMsg extends claim(225207, {}) {}
export class ResCrossGvgSignupMsg extends msg(225107, { signup: i32 }) {}
export class ReqCrossGvgLogMsg extends msg(225212, {}) {}
export class ResCrossGvgLogMsg extends msg(225112, { logs: list(CrossGvgLog) }) {}
/**
 * Brings a single entry to add to the list from 225112; treating it as a full list would drop the
 * earlier logs.
 */
export class ResCrossGvgLogAddMsg extends msg(225113, { log: CrossGvgLog }) {}
export class ReqCrossGvgRemindMsg extends claim(225214, {}) {}
export class ResCrossGvgRemindMsg extends msg(225114, { lastRemindTime: i64 }) {}
export class ReqCrossGvgCheerMsg extends payment(225215, { type: chosen(i32) }) {}
/**
 * Both fields have the same names and types as in 225101, so they can be copied over the stored
 * state. The same holds for `signup` in 225107, `lastRemindTime` in 225114 and the two fields of
 * 225117.
 */
export class ResCrossGvgCheerMsg extends msg(225115, { cheerCnt: i32, canCheer: i32 }) {}
export class PushCrossGvgZoneMsg extends msg(225116, { zoneId: i32, guildLevel: place }) {}
export class PushCrossGvgVitMsg extends msg(225117, { gvgVit: i32, refresh: i32 }) {}
export class ReqCrossGvgRedPointMsg extends msg(225218, { type: i32 }) {}
