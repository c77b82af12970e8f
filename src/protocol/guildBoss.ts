/*
 * Declares the messages for two kinds of guild boss and the records they share. The first group is
 * keyed by qid: a client reads the state, enters, sweeps or buys challenges, and fetches damage
 * rankings. The season group has no qid and centres on GuildSeasonBossBean, which is sent in full
 * and again when the panel changes. Most requests have a counterpart numbered 100 lower, but
 * entering either boss (259204 and 317201) has none.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, claim, i8, i32, i64, list, msg, payment, place, rec, str } from './wire';

// Guild boss

export class ReqFbEndRewardMsg extends msg(259202, { qid: i32, hurt: i64 }) {}
export class ReqStartActiveBossMsg extends payment(259203, { zoneSubModelId: i32 }) {}
export class ResStartActiveBossMsg extends msg(259103, { code: i32 }) {}
export class GuildBossDamageBean extends rec({ rank: i32, damage: i64, role: RoleSimpleBean }) {}
export class ReqGuildBossFirstHurtPlayerMsg extends msg(259209, { qid: i32 }) {}
export class ResGuildBossFirstHurtPlayerMsg extends msg(259109, {
  qid: i32,
  firstPlayer: GuildBossDamageBean,
  contribution: i32,
  gold: i32,
}) {}
export class ReqGuildBossHurtTopsMsg extends msg(259208, { qid: i32 }) {}
/**
 * The requester's own row travels apart from the list, so it is available even when they are not
 * among the tops. When they are, the same player can appear in both places.
 */
export class ResGuildBossHurtTopsMsg extends msg(259108, {
  qid: i32,
  tops: list(GuildBossDamageBean),
  mine: GuildBossDamageBean,
}) {}
export class ReqGuildBossInfoMsg extends msg(259201, { qid: i32 }) {}
export class ResGuildBossInfoMsg extends msg(259101, {
  zoneId: i32,
  cleanTime: i64,
  buychallengCnt: i32,
  challengcnt: i32,
  guildBossActivityValue: i32,
  sweepState: i32,
  maxHurt: i64,
  allowTimeTick: i64,
}) {}
export class ReqGuildBossEnterMsg extends claim(259204, { qid: i32 }) {}
export class ReqGuildBossSweepMsg extends payment(259205, { qid: i32 }) {}
export class ResGuildBossSweepMsg extends msg(259105, { qid: i32 }) {}
export class ReqBuyChallengeCntMsg extends payment(253214, { qid: i32, buyCount: amount }) {}
/**
 * Uses the same two field names, buychallengCnt and challengcnt, as ResGuildBossInfoMsg, so the
 * values can be written over those held there. There is no qid in it; the receiver has to remember
 * which boss it asked about.
 */
export class ResBuyChallengeCntMsg extends msg(253114, { buychallengCnt: i32, challengcnt: i32 }) {}

// Season boss

export class ReqJoinSeasonBossSglzoneMsg extends claim(317201, { flg: i32 }) {}
export class GuildSeasonBossBean extends rec({ bossMId: i32, lvMid: i32, hpRate: i32 }) {}
export class ReqGuildSeasonBossMsg extends msg(317200, {}) {}
export class ResGuildSeasonBossMsg extends msg(317100, {
  bossBean: GuildSeasonBossBean,
  seasonStopCd: i32,
  playerRankKey: str,
  guildRankKey: str,
}) {}
export class GuildSeasonBossDmgRankBean extends rec({ facade: RoleSimpleBean, dmg: i64, videoId: str }) {}
/**
 * Asks for a window of the ranking: from is where it starts and cnt how many rows. The answer
 * repeats rankFlg, from and cnt, so pages arriving late or out of order can still be put in place.
 */
export class ReqGuildSeasonBossDmgRanksMsg extends msg(317210, { rankFlg: i8, from: i32, cnt: place }) {}
export class ResGuildSeasonBossDmgRanksMsg extends msg(317110, {
  rankFlg: i8,
  from: i32,
  cnt: place,
  rankBeans: list(GuildSeasonBossDmgRankBean),
}) {}
export class ResGuildSeasonBossTicketMsg extends msg(317102, { challengeCnt: i32 }) {}
export class ReqSeasonBossCheerMsg extends payment(317203, {}) {}
export class ResSeasonBossCheerMsg extends msg(317103, { cheerCd: i32 }) {}
/**
 * Repeats bossBean and seasonStopCd from ResGuildSeasonBossMsg but not the two rank keys. Update
 * the held state field by field; replacing it whole would lose playerRankKey and guildRankKey.
 */
export class NotifyBossPanelChangeMsg extends msg(317104, {
  bossBean: GuildSeasonBossBean,
  seasonStopCd: i32,
}) {}
