/*
 * Declares the messages for recharging, with ids in 134, for the first recharge, in 148, and for
 * VIP levels, in 147. The order and its success message carry the same seven order fields; the
 * other requests each have their reply at the id less 100. Some messages, such as the close states
 * and the recharged money, stand without a request beside them, so their handlers should not count
 * on having asked first.
 */
import { claim, i32, i64, list, msg, payment, rec, str } from './wire';

// Recharge

export class ReqRechargeMsg extends msg(134201, {
  qid: i32,
  chargeType: i32,
  oid: str,
  rechargeTime: i64,
  channelId: i32,
  rechargeCurrency: str,
  rechargeCost: i32,
}) {}
/**
 * Repeats all seven fields of the order, so it can be matched by oid without other stored state,
 * and adds three more. The id is 134151, not the 134101 that a step of 100 would give.
 */
export class ResRechargeSuccessMsg extends msg(134151, {
  qid: i32,
  chargeType: i32,
  oid: str,
  rechargeTime: i64,
  channelId: i32,
  rechargeCurrency: str,
  rechargeCost: i32,
  isGM: i32,
  gsGameMoney: i32,
  gsExtraMoney: i32,
}) {}
/**
 * expireTime is an i32, whose limit is 2,147,483,647. Date.now() gives milliseconds, about 1.7
 * trillion, which does not fit, so never store it here or compare it with this field unconverted.
 */
export class RechargeInfoBean extends rec({ modelId: i32, expireTime: i32, value: i32 }) {}
export class ReqRechargeInfoMsg extends msg(134202, {}) {}
export class ResRechargeInfoMsg extends msg(134102, { cardInfos: list(RechargeInfoBean) }) {}
export class CloseRechargeState extends rec({ packageId: str, closeState: i32 }) {}
export class ResRechargeCloseStateMsg extends msg(134105, { closeInfos: list(CloseRechargeState) }) {}
export class ResRechargeMonenyChangeMsg extends msg(134103, { rechargeMoney: i32 }) {}
export class ResCChargeRecordMsg extends msg(134104, { cChargeIds: list(i32) }) {}
export class ResDirectRechargeMsg extends msg(134106, { activityId: i64, qid: i32 }) {}
export class ReqGetFirstRechargeRewardIndexMsg extends msg(134207, {}) {}
export class ResGetFirstRechargeRewardIndexMsg extends msg(134107, {
  rewardIndex: i32,
  rewardGiftIndex: i32,
}) {}
export class ReqGetFirstRechargeRewardMsg extends claim(134208, { qid: i32 }) {}
export class ResGetFirstRechargeRewardMsg extends msg(134108, { state: i32, qid: i32 }) {}
export class ReqGetFirstRechargeGiftInfoMsg extends msg(134209, {}) {}
export class ResGetFirstRechargeGiftInfoMsg extends msg(134109, { state: i32 }) {}
export class ReqLifeCardInfoMsg extends msg(134210, {}) {}
export class ResLifeCardInfoMsg extends msg(134110, { isObtain: i32, isRecharge: i32, day: i32 }) {}
export class ReqLifeCardRewardMsg extends claim(134211, {}) {}
/**
 * Has the same three fields as the info reply 134110, so one handler can take the state from
 * either message.
 */
export class ResLifeCardRewardMsg extends msg(134111, { isObtain: i32, isRecharge: i32, day: i32 }) {}

// First recharge

export class ReqFirstRechargeInfoMsg extends msg(148201, {}) {}
/**
 * The four ids are single fields, while gotIds is a list. Look an id up in gotIds by its value;
 * its position there need not match the number in the field name.
 */
export class ResFirstRechargeInfoMsg extends msg(148101, {
  totalMoney: i32,
  qid1: i32,
  qid2: i32,
  qid3: i32,
  qid4: i32,
  gotIds: list(i32),
}) {}

// VIP

export class ReqVipInfosMsg extends msg(147201, {}) {}
export class ResVipInfosMsg extends msg(147101, { upgradeRequiresDimond: i32, vip: i32, vips: list(i32) }) {}
export class ReqRewardVipMsg extends payment(147202, { vip: i32 }) {}
export class ResRewardVipMsg extends msg(147102, { vip: i32 }) {}
export class ReqVipGetFreeRewardMsg extends claim(147203, {}) {}
/**
 * Carries no fields, so its arrival is the whole answer, and a receiver that needs new details has
 * to ask for them.
 */
export class ResVipGetFreeRewardMsg extends msg(147103, {}) {}
export class ReqVipShowOpenMsg extends payment(147204, { showState: i32 }) {}
export class ResVipShowOpenMsg extends msg(147104, { showState: i32 }) {}
