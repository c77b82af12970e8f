/*
 * Lays out the bytes of the turntable box messages: opening a panel, taking a reward and giving
 * up. The reward request travels as a payment and giving up as a claim, so repeated taps are held
 * back.
 */
import { chosen, claim, i32, i64, list, msg, payment, place, rec } from './wire';

export class TurntableBox extends rec({ index: place, itemId: i32, itemNum: i32, state: i32 }) {}
export class TurntableConsume extends rec({ itemId: i32, itemNum: i32, count: i32 }) {}
export class ReqTurntableBoxPanelMsg extends msg(156201, { turntableId: i64 }) {}
export class ResTurntableBoxPanelMsg extends msg(156101, {
  infos: list(TurntableBox),
  consumes: list(TurntableConsume),
  leftCnt: i32,
  turntableId: i64,
  itemModelId: i32,
}) {}
/**
 * `withoutChoices` drops `type`, so a request for turntable 9 with type 1 and one with type 2
 * count as the same payment.
 */
export class ReqTurntableBoxRewardMsg extends payment(156202, { turntableId: i64, type: chosen(i32) }) {}
export class ResTurntableBoxRewardMsg extends msg(156102, {
  addInfos: list(TurntableBox),
  consumes: list(TurntableConsume),
  leftCnt: i32,
}) {}
export class ReqTurntableBoxGiveUpMsg extends claim(156203, {}) {}
export class ResTurntableBoxIdMsg extends msg(156104, { turntableId: i64 }) {}
export class ResTurntableBoxUpdateIdMsg extends msg(156105, { turntableId: i64 }) {}
