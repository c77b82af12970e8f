/*
 * Declares the messages for a player's mines: harvesting, recovering, upgrading, buying, and
 * stealing from others. Every request has an answer numbered 100 lower. Answers send the new state
 * and not a difference, so the client overwrites what it holds: counters directly, and mines by
 * their index. Actions come in a single form with an index and a one-key form without, which
 * answers with a list.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, i32, i64, list, msg, payment, place, rec } from './wire';

/**
 * The index is only unique within one player's mines, which is why stealing also sends
 * tagetPlayerId. The level belongs to this mine and is separate from the level beside mines in
 * ResMineInfoMsg.
 */
export class MineBean extends rec({
  index: place,
  level: place,
  stealPlayerIds: list(i64),
  remainTime: i32,
}) {}
export class ReqMineInfoMsg extends msg(236201, {}) {}
export class ResMineInfoMsg extends msg(236101, {
  level: place,
  exp: i32,
  harvestCnt: i32,
  buyCnt: i32,
  vipDayBuyCnt: i32,
  stealCnt: i32,
  stealRemainTime: i32,
  mines: list(MineBean),
}) {}
export class MineSimpleItem extends rec({ modelId: i32, num: i32, crit: i32 }) {}
export class ReqMineHarvestMsg extends payment(236202, { index: place }) {}
/**
 * Replace only the mine with the returned index: with mines 1, 2 and 3 held and index 2 returned,
 * 1 and 3 stay. Level and exp are included because harvesting can change them, but vipDayBuyCnt is
 * not and keeps its old value.
 */
export class ResMineHarvestMsg extends msg(236102, {
  mine: MineBean,
  harvestCnt: i32,
  level: place,
  exp: i32,
  buyCnt: i32,
  mineSimpleItem: MineSimpleItem,
}) {}
export class ReqMineOneKeyHarvestMsg extends payment(236203, {}) {}
/**
 * Merge these mines by index too, as the list need not cover all of them.
 */
export class ResMineOneKeyHarvestMsg extends msg(236103, {
  mines: list(MineBean),
  harvestCnt: i32,
  level: place,
  exp: i32,
  buyCnt: i32,
  mineSimpleItems: list(MineSimpleItem),
}) {}
export class ReqMineStealMsg extends payment(236205, { tagetPlayerId: i64, index: place }) {}
/**
 * The mine belongs to tagetPlayerId while stealCnt and stealRemainTime belong to the thief, so the
 * two parts update different players' state.
 */
export class ResMineStealMsg extends msg(236105, {
  tagetPlayerId: i64,
  mine: MineBean,
  stealCnt: i32,
  stealRemainTime: i32,
}) {}
export class ReqMineOneKeyStealMsg extends payment(236206, { tagetPlayerId: i64 }) {}
export class ResMineOneKeyStealMsg extends msg(236106, {
  tagetPlayerId: i64,
  mines: list(MineBean),
  stealCnt: i32,
  stealRemainTime: i32,
}) {}
export class MineLogBean extends rec({ role: RoleSimpleBean, mineLvl: i32, time: i64 }) {}
/**
 * Records an event at one of the player's own mines by index with the amount, whereas MineLogBean
 * has only the mine level.
 */
export class MineLogSelfBean extends rec({ role: RoleSimpleBean, index: place, num: i32, time: i64 }) {}
export class ReqMineLogMsg extends msg(236207, {}) {}
export class ResMineLogMsg extends msg(236107, {
  logs: list(MineLogBean),
  selfLogs: list(MineLogSelfBean),
}) {}
export class MinePlayerBean extends rec({
  mineLvl: i32,
  exp: i32,
  mines: list(MineBean),
  role: RoleSimpleBean,
}) {}
export class ReqMineStealListMsg extends msg(236204, {}) {}
export class ResMineStealListMsg extends msg(236104, { players: list(MinePlayerBean) }) {}
export class ReqMinePlayerMsg extends msg(236208, { playerId: i64 }) {}
export class ResMinePlayerMsg extends msg(236108, { minePlayer: MinePlayerBean }) {}
export class ReqMineRecoverMsg extends payment(236209, { index: place }) {}
export class ResMineRecoverMsg extends msg(236109, { mine: MineBean }) {}
export class ReqMineOnekeyRecoverMsg extends payment(236210, {}) {}
export class ResMineOnekeyRecoverMsg extends msg(236110, { mines: list(MineBean) }) {}
export class ReqMineUpgardeMsg extends payment(236211, {}) {}
/**
 * The request has no index, so these values are the overall level and exp from ResMineInfoMsg and
 * not those of a single MineBean.
 */
export class ResMineUpgardeMsg extends msg(236111, { level: place, exp: i32 }) {}
export class ReqMineBuyMsg extends payment(236212, { count: amount }) {}
export class ResMineBuyMsg extends msg(236112, { buyCnt: i32, vipDayBuyCnt: i32 }) {}
