/*
 * Declares the treasure hunt messages: info, refresh, draws, boxes and tickets. Refresh, draw and
 * box requests send a type and their results return it, which selects the TreasureHuntRecord to
 * update.
 */
import { amount, claim, i32, i64, list, msg, payment, place, rec, words } from './wire';

export class RewardConfig extends rec({ qid: i32, index: place, valid: i32 }) {}
export class PlayerDrawRecord extends rec({ name: words, itemId: i32, time: i64 }) {}
export class TreasureHuntRecord extends rec({
  type: i32,
  rewardInfo: list(RewardConfig),
  exp: i32,
  refreshNum: i32,
  boxIds: list(i32),
  records: list(PlayerDrawRecord),
  nextTime: i64,
}) {}
export class ReqRefreshMsg extends payment(215203, { type: i32 }) {}
/**
 * code comes with the record, so it has to be checked before the record is stored.
 */
export class ResRefreshMsg extends msg(215103, { code: i32, type: i32, record: TreasureHuntRecord }) {}
export class ReqTreasureHuntInfoMsg extends msg(215201, {}) {}
export class ResTreasureHuntInfoMsg extends msg(215101, {
  drawInfos: list(TreasureHuntRecord),
  score: i32,
  skipAnim: i32,
}) {}
export class ItemIdNum extends rec({ itemId: i32, num: i32 }) {}
/**
 * Shares type and count with ReqHuntMsg, but the ids do not pair: 215205 less 100 would be 215105,
 * not 215102.
 */
export class ResHuntResultMsg extends msg(215102, {
  type: i32,
  count: i32,
  code: i32,
  items: list(ItemIdNum),
  qid: i32,
  exp: i32,
}) {}
export class ReqGetBoxMsg extends claim(215204, { type: i32, boxId: i32 }) {}
/**
 * exp and boxIds are also fields of TreasureHuntRecord, so they can be written to the record of
 * this type.
 */
export class ResGetBoxMsg extends msg(215104, {
  type: i32,
  code: i32,
  items: list(ItemIdNum),
  boxIds: list(i32),
  exp: i32,
}) {}
export class ReqHuntMsg extends payment(215205, { type: i32, count: amount }) {}
export class ReqBuyTreasureHuntTicketMsg extends payment(215206, { num: amount }) {}
export class ResBuyTreasureHuntTicketMsg extends msg(215106, { state: i32 }) {}
