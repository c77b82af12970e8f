/*
 * Describes the messages for online time, funds, privilege cards, signing in, gifts for returning
 * players and missed rewards. A panel is typically asked for with an empty request, and its answer
 * lists entries by an id such as `qid`, `benefitId` or `mainId`. A later request names that id to
 * take the reward or to pay. Some answers bring a fresh list of ids and others repeat only the id,
 * which leaves it to the receiver to bring its stored panel up to date.
 */
import { SimpleItem } from './itemRecords';
import { chosen, claim, i32, i64, list, msg, payment, place, rec } from './wire';

/**
 * `benefitId` is the key: `ReqGetOnlineBenefitsMsg` sends it and the answer returns it.
 */
export class OBLevelDetail extends rec({ benefitId: i32, status: i32, remainTime: i32 }) {}
export class ReqOnlineBenefitsMsg extends msg(181201, {}) {}
export class ResOnlineBenefitsMsg extends msg(181101, {
  onlineTime: i32,
  onlineStatus: list(OBLevelDetail),
}) {}
export class PBLevelDetail extends rec({ level: place, status: i32 }) {}
export class ResPromotionBenefitsMsg extends msg(181103, {
  level: place,
  vipLevel: place,
  levels: list(PBLevelDetail),
}) {}
export class ReqInvestmentBenefitsMsg extends msg(181206, { fundType: i32 }) {}
/**
 * `fundType` comes back from the request, so answers for different funds can be kept apart.
 * `gotQids` uses the same ids as the `qid` in `ReqGetInvestmentBenefitsMsg`.
 */
export class ResInvestmentBenefitsMsg extends msg(181106, {
  fundType: i32,
  isBuy: i32,
  purchaseCount: i32,
  gotQids: list(i32),
}) {}
export class PrivilegeCardBuyRecord extends rec({ qid: i32, buyTime: i64 }) {}
export class ReqPrivileInfoMsg extends msg(181208, {}) {}
export class ResPrivileInfoMsg extends msg(181108, { privilegeCardList: list(PrivilegeCardBuyRecord) }) {}
export class ReqOnlineRewardInfoMsg extends msg(181220, {}) {}
export class ResOnlineRewardInfoMsg extends msg(181120, {
  loginTime: i64,
  timeLength: i64,
  gotQids: list(i32),
}) {}
/**
 * Both sign messages bring this record whole, so either can replace the stored one. They hold it
 * in a field named like the class, read as `message.SignInfo`.
 */
export class SignInfo extends rec({
  month: i32,
  donedays: list(i32),
  nowday: i32,
  remedydays: list(i32),
  remedymoney: i32,
  leftUpdateSec: i32,
}) {}
export class ReqGetOnlineBenefitsMsg extends claim(181202, { benefitId: i32 }) {}
/**
 * Returns only the id, without `status` or `remainTime`, so the matching `OBLevelDetail` has to be
 * found by `benefitId`.
 */
export class ResGetOnlineBenefitsMsg extends msg(181102, { benefitId: i32 }) {}
export class ReqGetOnlineRewardMsg extends claim(181204, { qid: i32 }) {}
/**
 * Unlike the answer for `benefitId`, this one brings a `gotQids` list, the same field that
 * `ResOnlineRewardInfoMsg` has.
 */
export class ResGetOnlineRewardMsg extends msg(181104, { status: i32, gotQids: list(i32) }) {}
export class ReqBuyPrivilegeCardMsg extends payment(181205, { qid: i32 }) {}
export class ResBuyPrivilegeCardMsg extends msg(181105, { record: PrivilegeCardBuyRecord }) {}
/**
 * Many answers have their request's number less 100, as 181202 and 181102 do, but this can't be
 * relied on: 181207 would give 181107, while `ResSignWageResultMsg` has 181109.
 */
export class ReqClickSignToClientMsg extends payment(181207, { dayOfMonth: i32 }) {}
export class ResSignWageResultMsg extends msg(181109, { SignInfo: SignInfo }) {}
export class ReqAngelPrivilegePanelMsg extends msg(181210, {}) {}
/**
 * Serves both the angel and the god panel. Their answers are alike in shape, so the message number
 * and `type` are what keep them apart.
 */
export class PrivilegeInfo extends rec({ type: i32, state: i32, expireTime: i64 }) {}
export class ResAngelPrivilegePanelMsg extends msg(181110, { info: PrivilegeInfo }) {}
export class ReqGodPrivilegePanelMsg extends msg(181211, {}) {}
export class ResGodPrivilegePanelMsg extends msg(181111, { info: PrivilegeInfo }) {}
export class ReqLuxuryFundPanelMsg extends msg(181212, {}) {}
/**
 * Has exactly the fields of `ResExcellentFundPanelMsg`; a `qid` in `gotQids` therefore means
 * nothing without knowing which of the two messages brought it.
 */
export class ResLuxuryFundPanelMsg extends msg(181112, { isBuy: i32, day: i32, gotQids: list(i32) }) {}
export class ReqExcellentFundPanelMsg extends msg(181213, {}) {}
export class ResExcellentFundPanelMsg extends msg(181113, { isBuy: i32, day: i32, gotQids: list(i32) }) {}

// Online rewards

export class ReqOnlineLoopInfoMsg extends msg(240210, {}) {}
export class ResOnlineLoopInfoMsg extends msg(240110, {
  week: i32,
  time: i32,
  rewardIds: list(i32),
  day: i32,
  cardType: i32,
}) {}
export class ReqOnlineTenInfoMsg extends msg(240201, {}) {}
export class ResOnlineTenInfoMsg extends msg(240101, { countNum: i32, countSec: i32, rewardDay: i32 }) {}
export class ReqOnlineNextLoopRewardMsg extends claim(240202, { rewardId: i32 }) {}
/**
 * The three loop reward answers, 240102 to 240104, share this one list, and `ResOnlineLoopInfoMsg`
 * has a field of the same name and type.
 */
export class ResOnlineNextLoopRewardMsg extends msg(240102, { rewardIds: list(i32) }) {}
export class ReqOnlineLoopRewardAllMsg extends claim(240203, {}) {}
export class ResOnlineLoopRewardAllMsg extends msg(240103, { rewardIds: list(i32) }) {}
export class ResOnlineLoopRewardAgainMsg extends msg(240104, { rewardIds: list(i32) }) {}

// Returning players

export class ItemCountPairBG extends rec({ itemId: i32, itemCount: i32 }) {}
export class ResBackGiftMsg extends msg(186101, { offlineDays: i32, rewards: list(ItemCountPairBG) }) {}
export class ReqGetBackGiftMsg extends claim(186202, {}) {}
export class ResGetBackGiftMsg extends msg(186102, { isSuccess: i32 }) {}

// Finding back missed rewards

export class FindBackItem extends rec({ mainId: i32, num: i32, state: i32, items: list(SimpleItem) }) {}
export class ReqFindBackInfoMsg extends msg(189201, {}) {}
export class ResFindBackInfoMsg extends msg(189101, { items: list(FindBackItem) }) {}
export class ReqFindBackRewardMsg extends payment(189202, { mainId: i32, type: chosen(i32) }) {}
export class ResFindBackRewardMsg extends msg(189102, { mainId: i32 }) {}
export class ReqFindBackOneKeyRewardMsg extends payment(189203, {}) {}
/**
 * Without fields it can't tell which entries changed; their `state` is in `ResFindBackInfoMsg`.
 */
export class ResFindBackOneKeyRewardMsg extends msg(189103, {}) {}
export class ReqGetInvestmentBenefitsMsg extends claim(181214, { fundType: i32, qid: i32 }) {}
export class ReqOnlineTenRewardMsg extends claim(240205, { type: i32 }) {}
export class ReqSignInfoMsg extends msg(181215, {}) {}
export class ResSignInfoMsg extends msg(181115, { SignInfo: SignInfo }) {}
/** Answered by the fund's panel. */
export class ReqLuxuryFundRewardMsg extends claim(181216, { qid: i32 }) {}
export class ReqExcellentFundRewardMsg extends claim(181217, { qid: i32 }) {}
