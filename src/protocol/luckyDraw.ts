/*
 * Declares the messages for draws, the two score tracks and the power value. The type field ties a
 * draw together: LuckyDrawInfo describes it, ReqDrawMsg pays for it, and ResDrawResultMsg reports
 * it with the items rolled. The arm and dragon tracks have messages of equal shape and differ only
 * in number.
 */
import { amount, claim, i32, i64, list, msg, payment, place, rec } from './wire';

export class LuckyDrawInfo extends rec({
  type: i32,
  drawCount: i32,
  hasCount: i32,
  firstTime: i32,
  half: i32,
  godModelId: i32,
  wishValue: i32,
  remainingTime: i32,
  exFreeCnt: i32,
  tenDiamonDraw: i32,
}) {}
export class ReqArmScoreInfoMsg extends msg(184208, {}) {}
export class ResArmScoreInfoMsg extends msg(184108, { score: i32, modelIds: list(i32) }) {}
export class ReqDragonScoreInfoMsg extends msg(184213, {}) {}
export class ResDragonScoreInfoMsg extends msg(184113, { score: i32, modelIds: list(i32) }) {}
export class ReqDrawInfoMsg extends msg(184201, {}) {}
export class ResDrawInfoMsg extends msg(184101, { drawInfos: list(LuckyDrawInfo) }) {}
/**
 * The type beside id is the rolled item's own and is separate from the type on ResDrawResultMsg,
 * which repeats that of the draw.
 */
export class LuckyDrawRollItem extends rec({ type: i32, id: i32, num: i32, star: place }) {}
export class ResDrawResultMsg extends msg(184102, {
  type: i32,
  count: i32,
  rollItems: list(LuckyDrawRollItem),
}) {}
/**
 * The result comes as 184102, not 184103, so subtracting 100 does not lead to the answer here.
 */
export class ReqDrawMsg extends payment(184203, { type: i32, count: amount }) {}
export class ReqUsePowerMsg extends payment(184204, { troopType: i32 }) {}
export class ReqBuyAdvTicketMsg extends payment(184205, { type: i32, num: amount }) {}
export class ResBuyAdvTicketMsg extends msg(184105, { type: i32, num: i32 }) {}
export class ResBlackAdMsg extends msg(184106, { cardNo: i64 }) {}
export class ResBlackActivateMsg extends msg(184107, { drawType: i32 }) {}
/**
 * Has no counterpart at 184109. The state of this track is carried by ResArmScoreInfoMsg, which
 * 184208 asks for.
 */
export class ReqRewardArmScoreMsg extends claim(184209, { modelId: i32 }) {}
export class ReqRewardDragonScoreMsg extends claim(184210, { modelId: i32 }) {}
export class ReqPowerMsg extends msg(184211, {}) {}
export class ResPowerMsg extends msg(184111, { value: i32 }) {}
