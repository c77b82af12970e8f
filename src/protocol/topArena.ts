/*
 * Declares the messages of a tournament arena split into zones and groups, with guesses, reports,
 * past honours and a ranking. Records nest from group to player to troop to god, so one group
 * brings all that is needed to draw it. The first answer of a section brings a zone list, and
 * later requests send a zoneId to get the part for another zone.
 */
import { amount, chosen, f32, i8, i16, i32, i64, list, msg, payment, place, rec, str, words } from './wire';

export class TopArenaZone extends rec({ id: i32, name: words }) {}
/**
 * Used by the group, guess, honour, report and ranking answers, so a field added here changes all
 * of them.
 */
export class TopPlayerInfo extends rec({
  serverId: i32,
  playerId: i64,
  playerName: words,
  level: i16,
  gender: i8,
  avatarId: i32,
  avFrameId: i32,
  guildName: words,
  badgeQid: i32,
  fightPower: i32,
  guanzhiLv: i32,
  titleId: i32,
  vipLv: place,
  vipShowState: i32,
}) {}
export class TopArenaGod extends rec({
  modelId: i32,
  star: i8,
  breakCnt: i8,
  level: i16,
  reincarnateLv: i8,
  pos: i8,
  alive: i8,
}) {}
export class TopArenaGodTroop extends rec({ index: place, fightPower: i32, godList: list(TopArenaGod) }) {}
export class TopArenaPlayer extends rec({
  index: i8,
  winCnt: i8,
  info: TopPlayerInfo,
  troopList: list(TopArenaGodTroop),
}) {}
export class TopBattleSimpleBean extends rec({ reportId: str, matchBattleCnt: i32, winnerWinCnt: i32 }) {}
/**
 * reports holds short entries; the reportId of one is sent in ReqTopReportMsg to fetch the fights
 * themselves.
 */
export class TopArenaGroup extends rec({
  index: i8,
  playerList: list(TopArenaPlayer),
  reports: list(TopBattleSimpleBean),
}) {}
export class ReqTopArenaInfoMsg extends msg(230201, {}) {}
/**
 * myZone and showZone are separate values, so code that draws the groups must not assume that they
 * belong to the player's own zone.
 */
export class ResTopArenaInfoMsg extends msg(230101, {
  status: i8,
  period: i8,
  seasonCnt: i32,
  time: i32,
  stime: i64,
  myRank: i32,
  bestRank: i32,
  myZone: i32,
  showZone: i32,
  showIndex: i8,
  guessId: i64,
  zoneList: list(TopArenaZone),
  groupList: list(TopArenaGroup),
}) {}
export class ReqTopArenaGroupMsg extends msg(230202, { zoneId: i32 }) {}
export class ResTopArenaGroupMsg extends msg(230102, { showZone: i32, groupList: list(TopArenaGroup) }) {}
/**
 * The digits tie the fields together: rate1 and bet1 go with player1, rate2 and bet2 with player2.
 * The types are alike, so a swapped pair would not be caught by the compiler.
 */
export class TopGuessRecord extends rec({
  period: i8,
  guessWin: i8,
  whoWin: i8,
  reportId: str,
  rate1: f32,
  rate2: f32,
  bet1: i32,
  bet2: i32,
  balance: i32,
  player1: TopArenaPlayer,
  player2: TopArenaPlayer,
}) {}
export class ReqTopGuessInfoMsg extends msg(230203, {}) {}
export class ResTopGuessInfoMsg extends msg(230103, { recordList: list(TopGuessRecord) }) {}
/**
 * One fight of a reported battle, with order giving its turn. fightRecId belongs to this single
 * fight and cannot stand in for the reportId that names the whole battle.
 */
export class TopReportDetail extends rec({
  order: i8,
  whoWin: i8,
  fightRecId: str,
  godList1: list(TopArenaGod),
  godList2: list(TopArenaGod),
}) {}
export class ReqTopReportMsg extends msg(230206, { reportId: str }) {}
export class ResTopReportMsg extends msg(230106, {
  time: i32,
  player1: TopPlayerInfo,
  player2: TopPlayerInfo,
  detailList: list(TopReportDetail),
}) {}
export class TopArenaRankLikeBean extends rec({ rank: i32, likeCnt: i32 }) {}
export class ReqTopHonorInfoMsg extends msg(230207, {}) {}
/**
 * rankLikeInfo is keyed by rank and holds no player id, so a like count has to be joined to a
 * player through the rank.
 */
export class ResTopHonorInfoMsg extends msg(230107, {
  myZoneId: i32,
  prevZoneList: list(TopArenaZone),
  playerList: list(TopArenaPlayer),
  rankLikeInfo: list(TopArenaRankLikeBean),
}) {}
export class ReqTopHonorZoneMsg extends msg(230208, { zoneId: i32 }) {}
export class ResTopHonorZoneMsg extends msg(230108, {
  zoneId: i32,
  playerList: list(TopArenaPlayer),
  rankLikeInfo: list(TopArenaRankLikeBean),
}) {}
export class TopRankItem extends rec({
  rank: i32,
  info: TopPlayerInfo,
  bestPeriod: i32,
  bestCnt: i32,
  time: i64,
}) {}
export class ReqTopRankInfoMsg extends msg(230209, {}) {}
export class ResTopRankInfoMsg extends msg(230109, {
  seasonCnt: i32,
  showZone: i32,
  zoneList: list(TopArenaZone),
  rankList: list(TopRankItem),
}) {}
export class ReqTopRankZoneMsg extends msg(230210, { zoneId: i32, fromIndex: i32 }) {}
/**
 * fromIndex comes back so that the page can be put at the right place; ResTopRankInfoMsg has no
 * such field.
 */
export class ResTopRankZoneMsg extends msg(230110, {
  seasonCnt: i32,
  showZone: i32,
  fromIndex: i32,
  rankList: list(TopRankItem),
}) {}
export class PushTopArenaActiveMsg extends msg(230104, { active: i32 }) {}
export class ReqTopOpenUIMsg extends msg(230205, { type: i32 }) {}
export class ResTopOpenUIMsg extends msg(230105, { type: i32 }) {}
export class ReqTopGuessBetMsg extends payment(230211, {
  period: i32,
  guessWin: chosen(i32),
  betMoney: amount,
}) {}
/**
 * Returns the bet next to errCode, so the code has to be looked at before the bet is taken as
 * placed.
 */
export class ResTopGuessBetMsg extends msg(230111, {
  errCode: i32,
  period: i32,
  guessWin: i32,
  betMoney: i32,
}) {}
export class ReqTopGuessRateMsg extends msg(230212, { period: i32 }) {}
/**
 * An f32 keeps about seven significant digits, so a rate of 1.85 arrives as roughly 1.85000002 and
 * should be rounded before it is shown or compared.
 */
export class ResTopGuessRateMsg extends msg(230112, { period: i32, rate1: f32, rate2: f32 }) {}
/**
 * Names the liked player by zone and rank, not by player id, and the answer repeats both so that
 * the count reaches the right row.
 */
export class ReqTopArenaLikeRankMsg extends payment(230213, { zoneId: i32, likeRank: i32 }) {}
export class ResTopArenaLikeRankMsg extends msg(230113, { zoneId: i32, likeRank: i32, likeCnt: i32 }) {}
/**
 * Has no zone or rank, so its likeCnt must not be written over the count of a rank, which 230113
 * carries under the same name.
 */
export class ResDayLikeCntMsg extends msg(230114, { likeCnt: i32 }) {}
