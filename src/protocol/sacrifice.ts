/*
 * Declares the exchange for gods set at positions, which can be bought, combined, moved, sent out,
 * called back and sold, and for the timed sacrifice with help between players. 238201 asks for the
 * whole state, and the replies to actions bring the parts they touch, to be merged into it. Each
 * request has its reply at the id less 100, as 238204 and 238104; 238108 stands without a request.
 * The time is spelled sacrifieTime throughout, and readers have to use that spelling.
 */
import { SimpleItem } from './itemRecords';
import { RoleSimpleBean } from './roleRecords';
import { amount, claim, i32, i64, list, msg, payment, place, rec } from './wire';

export class SacrificeGodBean extends rec({ pos: i32, modelId: i32, go: i32 }) {}
export class ReqSacrificeInfoMsg extends msg(238201, {}) {}
export class ResSacrificeInfoMsg extends msg(238101, {
  gods: list(SacrificeGodBean),
  count: i32,
  goldCount: i32,
  sacrifieTime: i64,
  buyCnt: i32,
  spiritNum: i32,
  spiritSpeedCnt: i32,
  potencyCanGet: i32,
  helpCount: i32,
  maxModelId: i32,
}) {}
export class ReqSacrificeHelpSpeedMsg extends payment(238213, { playerId: i64 }) {}
/**
 * The list of items is called itmes here, while 238107 and 238110 call theirs items, so a handler
 * shared by them must read both names.
 */
export class ResSacrificeHelpSpeedMsg extends msg(238113, {
  playerId: i64,
  sacrifieTime: i64,
  count: i32,
  goldCount: i32,
  helpCount: i32,
  itmes: list(SimpleItem),
  speedupTime: i32,
}) {}
export class SacrificeLogBean extends rec({ role: RoleSimpleBean, time: i64, modelId: i32 }) {}
export class SacrificeLogSelfBean extends rec({ role: RoleSimpleBean, time: i64, speedupTime: i32 }) {}
export class ReqSacrificeLogMsg extends msg(238214, {}) {}
export class ResSacrificeLogMsg extends msg(238114, {
  logs: list(SacrificeLogBean),
  selfLogs: list(SacrificeLogSelfBean),
}) {}
/**
 * gods holds bare i32 values here, not SacrificeGodBean records as in 238101, so code that reads
 * pos or go can't work on this list.
 */
export class SacrificePlayerBean extends rec({
  role: RoleSimpleBean,
  gods: list(i32),
  sacrifieTime: i64,
  count: i32,
  goldCount: i32,
  playerIds: list(i64),
}) {}
export class ReqSacrificePlayersMsg extends msg(238202, {}) {}
export class ResSacrificePlayersMsg extends msg(238102, { players: list(SacrificePlayerBean) }) {}
export class ReqSacrificeGodBuyMsg extends payment(238203, { modelId: i32 }) {}
export class ResSacrificeGodBuyMsg extends msg(238103, {
  god: SacrificeGodBean,
  spiritNum: i32,
  maxModelId: i32,
}) {}
/**
 * toPos comes before fromPos here, the reverse of 238211. Both have the same type, so a swap would
 * go unnoticed by the compiler; with source 3 and target 5, toPos is 5 and fromPos is 3.
 */
export class ReqSacrificeCompoundMsg extends payment(238204, { toPos: place, fromPos: place }) {}
/**
 * One god comes back for two positions, so the receiver has to settle the other slot itself from
 * fromPos and toPos. maxModelId comes along and should replace the known value.
 */
export class ResSacrificeCompoundMsg extends msg(238104, {
  toPos: i32,
  fromPos: i32,
  god: SacrificeGodBean,
  maxModelId: i32,
}) {}
export class ReqSacrificeGoMsg extends claim(238205, { pos: i32 }) {}
/**
 * Returns the one god concerned, as 238106 does for calling back, so both replies can be applied
 * in the same way: find the entry by pos and replace it.
 */
export class ResSacrificeGoMsg extends msg(238105, { god: SacrificeGodBean }) {}
export class ReqSacrificeBackMsg extends claim(238206, { pos: i32 }) {}
export class ResSacrificeBackMsg extends msg(238106, { god: SacrificeGodBean }) {}
export class ReqSacrificeDoMsg extends payment(238207, {}) {}
export class ResSacrificeDoMsg extends msg(238107, {
  sacrifieTime: i64,
  count: i32,
  goldCount: i32,
  items: list(SimpleItem),
}) {}
/**
 * Carries the time alone, so count and goldCount stay as they were last received.
 */
export class ResSacrificeRecoverMsg extends msg(238108, { sacrifieTime: i64 }) {}
export class ReqSacrificeSpeedUpMsg extends payment(238209, { count: amount }) {}
/**
 * spiritNum comes back here and in the replies for buying, selling and exchanging, so the client
 * can show the number it receives instead of working out a price itself.
 */
export class ResSacrificeSpeedUpMsg extends msg(238109, { spiritNum: i32, spiritSpeedCnt: i32 }) {}
export class ReqSacrificePotencyBallMsg extends claim(238210, {}) {}
export class ResSacrificePotencyBallMsg extends msg(238110, {
  potencyCanGet: i32,
  items: list(SimpleItem),
}) {}
export class ReqSacrificeMoveMsg extends claim(238211, { fromPos: place, toPos: place }) {}
/**
 * Returns a list because a move names two positions; update each entry by its own pos and don't
 * rely on the order.
 */
export class ResSacrificeMoveMsg extends msg(238111, { gods: list(SacrificeGodBean) }) {}
export class ReqSacrificeSellMsg extends payment(238212, { pos: i32 }) {}
export class ResSacrificeSellMsg extends msg(238112, { pos: i32, spiritNum: i32 }) {}
export class ReqSacrificeBuyCntMsg extends payment(238215, { count: amount }) {}
export class ResSacrificeBuyCntMsg extends msg(238115, { buyCnt: i32 }) {}
export class ReqSacrificeExchangeMsg extends payment(238216, { count: amount }) {}
export class ResSacrificeExchangeMsg extends msg(238116, { spiritNum: i32, items: list(SimpleItem) }) {}
export class ReqSpiritNumUpdateMsg extends msg(238217, {}) {}
export class ResSpiritNumUpdateMsg extends msg(238117, { spiritNum: i32 }) {}
export class ReqSacrificeGotoOtherMsg extends msg(238218, { playerId: i64 }) {}
/**
 * Holds the same player record as the list in 238102, so one view can be filled from either
 * message.
 */
export class ResSacrificeGotoOtherMsg extends msg(238118, { player: SacrificePlayerBean }) {}
