/*
 * Lays out the bytes of the world boss messages: panel and boss states, buying entries, joining,
 * reporting damage, rankings and revival. Bosses are told apart by `qid` in most of them, and full
 * boss records stand beside shorter ones that carry just what changes.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, chosen, claim, i32, i64, list, msg, payment, rec, report } from './wire';

export class ReqWorldBossPanelInfoMsg extends msg(265200, { qids: list(i32) }) {}
export class ResWorldBossPanelInfoMsg extends msg(265100, {
  freeCnt: i32,
  payCnt: i32,
  paycntDay: i32,
  resumeTime: i32,
}) {}
export class ReqBossInfoMsg extends msg(265209, { qids: list(i32) }) {}
export class WorldBossPanelInfoBean extends rec({
  qid: i32,
  maxHp: i64,
  hp: i64,
  fightcnt: i32,
  reviveInform: i32,
  reviveTime: i32,
  inspireVal: i32,
}) {}
export class ResBossInfoMsg extends msg(265109, { bossInfos: list(WorldBossPanelInfoBean) }) {}
/**
 * Holds three of the seven fields of `WorldBossPanelInfoBean`, so the rest has to come from a full
 * record with the same `qid`.
 */
export class WorldBossPanelUpdateBean extends rec({ qid: i32, hp: i64, fightcnt: i32 }) {}
export class ResWorldBossInfoUpdateMsg extends msg(265110, {
  listBossUpdate: list(WorldBossPanelUpdateBean),
}) {}
export class WorldBossState extends rec({ qid: i32, reviveTime: i32 }) {}
export class ResWorldBossDeadReliveStateMsg extends msg(265111, { bossStateInfo: WorldBossState }) {}
/**
 * Both `cnt` and `dia` are left out of the comparison, so buying 1 and then 5 entries counts as
 * the same payment until the first is handled.
 */
export class ReqBuyEnterCntWorldBossMsg extends payment(265201, { cnt: amount, dia: chosen(i32) }) {}
export class ResBuyEnterCntWorldBossMsg extends msg(265101, { paycntDay: i32 }) {}
export class ReqInspireWorldBossMsg extends msg(265205, { dia: i32 }) {}
export class ResInspireWorldBossMsg extends msg(265105, { inspireVal: i32 }) {}
export class ReqJoinWorldBossMsg extends claim(265207, { qid: i32 }) {}
/**
 * `damage` is written as at most 2147483647; a larger value is capped, not wrapped.
 */
export class ReqDamageWorldBossMsg extends report(265203, { bossId: i64, damage: i32 }) {}
export class ReqDamageRankingWorldBossMsg extends msg(265204, { qid: i32, flag: i32 }) {}
export class PlayerDamageBean extends rec({
  damage: i64,
  role: RoleSimpleBean,
  bossMaxHp: i64,
  joinCnt: i32,
}) {}
export class ResDamageRankingWorldBossMsg extends msg(265104, {
  qid: i32,
  rankInfos: list(PlayerDamageBean),
  myDmg: i64,
  myRank: i32,
  myJoins: i32,
}) {}
export class ReqReviveInformMsg extends msg(265206, { qid: i32, reviveInform: i32 }) {}
export class ResReviveInformMsg extends msg(265106, { qid: i32, reviveInform: i32 }) {}
/**
 * `qid` still counts, so reviving bosses 1 and 2 are two payments, while a different `dia` for the
 * same boss isn't.
 */
export class ReqBossReviveWorldBossMsg extends payment(265208, { qid: i32, dia: chosen(i32) }) {}
export class ResBossReviveWorldBossMsg extends msg(265108, { qid: list(i32) }) {}
export class PushWorldLvMsg extends msg(265102, { worldLv: i32 }) {}
