/*
 * Declares the messages for watching adverts and for the tasks, eggs and gifts that go with them.
 * A watched advert is sent up as a report without fields; the counts and states come back through
 * the info messages. Every request other than that report has its reply at the id less 100, as
 * 422205 and 422105.
 */
import { ValueItemInfo } from './itemRecords';
import { claim, i32, i64, list, msg, payment, rec, report } from './wire';

export class ResAdvertisementsMsg extends msg(422101, { enabledAds: list(i32) }) {}
export class ViewadsEggTask extends rec({ taskModelId: i32, state: i32, progress: i32 }) {}
export class ReqViewAdsTaskInfosMsg extends msg(422207, {}) {}
export class ResViewAdsTaskInfosMsg extends msg(422107, { taskInfos: list(ViewadsEggTask) }) {}
export class ReqViewadsEggInfoMsg extends msg(422204, {}) {}
/**
 * taskInfo is a list here but a single task in 422102, and 422107 calls its list taskInfos, so a
 * shared handler must not go by the name alone.
 */
export class ResViewadsEggInfoMsg extends msg(422104, { twistedCnt: i32, taskInfo: list(ViewadsEggTask) }) {}
export class ReqViewadsTwistedEggMsg extends payment(422205, {}) {}
/**
 * Brings twistedCnt again, so the count from 422104 can be refreshed without another request.
 */
export class ResViewadsTwistedEggMsg extends msg(422105, {
  twistedCnt: i32,
  eggQuality: i32,
  items: list(ValueItemInfo),
}) {}
export class ViewadsGiftInfo extends rec({ qId: i32, buyCnt: i32, resetTimeTick: i64 }) {}
export class ReqViewadsGiftInfosMsg extends msg(422206, {}) {}
export class ResViewadsGiftInfosMsg extends msg(422106, { giftInfos: list(ViewadsGiftInfo) }) {}
export class ReqViewAdsGetTaskRewardMsg extends claim(422202, { taskId: i32 }) {}
/**
 * Returns the one task concerned, which should replace the entry with the same taskModelId in the
 * lists received earlier.
 */
export class ResViewAdsGetTaskRewardMsg extends msg(422102, { taskInfo: ViewadsEggTask }) {}
export class ReqViewAdsInfoMsg extends msg(422208, {}) {}
/** How many adverts the player has watched, and the server time at which the count begins anew. */
export class ResViewAdsInfoMsg extends msg(422108, { count: i32, resetTimeTick: i64 }) {}
export class ReqViewAdsWatchedMsg extends report(422209, {}) {}
