/*
 * Covers four families of gifts that share no records: pages by type, detailed packs, daily gifts
 * and weekend gifts. In the paged, daily and weekend families a request's code is its answer's
 * plus 100, as with 151202 and 151102. The detailed packs have only messages to the client, which
 * list, announce, update or remove packs.
 */
import { claim, i8, i32, list, msg, rec } from './wire';

// Weekly and monthly pages

export class Giftpack extends rec({ rechargeId: i32, purchasedCount: i32, free: i32 }) {}
export class ReqPageMsg extends msg(199202, { giftpackType: i32 }) {}
/**
 * giftpackType is i8 here but i32 in ReqPageMsg and the free gift messages, so a type has to fit
 * the narrower field as well.
 */
export class ResPageMsg extends msg(199102, {
  giftpackType: i8,
  remainTime: i32,
  giftpack: list(Giftpack),
}) {}
export class ReqFreeGiftMsg extends claim(199201, { giftpackType: i32, giftId: i32 }) {}
export class ResFreeGiftMsg extends msg(199101, { giftpackType: i32, giftId: i32 }) {}
export class ResRefreshNotificationMsg extends msg(199103, {}) {}

// Gift packs

export class GiftPackDetailed extends rec({
  giftPackId: i32,
  isFirst: i32,
  remainingTime: i32,
  remainingCnt: i32,
  status: i8,
}) {}
export class ResGiftPackPageMsg extends msg(187102, { giftPacks: list(GiftPackDetailed) }) {}
export class ResNewAvailableGiftPackMsg extends msg(187101, { giftPacks: list(GiftPackDetailed) }) {}
/**
 * Only the id travels, so the receiver has to find the pack by giftPackId among those it already
 * holds.
 */
export class ResGiftPackRemovedMsg extends msg(187103, { giftPackId: i32 }) {}
export class ResGiftPackUpdateRemainingDataMsg extends msg(187104, { giftPacks: list(GiftPackDetailed) }) {}

// Daily gifts

export class DailyGiftInfo extends rec({ qId: i32, state: i32 }) {}
export class ReqDailyGiftInfoMsg extends msg(151201, {}) {}
export class ResDailyGiftInfoMsg extends msg(151101, { giftInfo: list(DailyGiftInfo), countdownTime: i32 }) {}
export class ReqDailyGetGiftMsg extends claim(151202, { qId: i32 }) {}
/**
 * Brings back the one gift and no countdown, so the receiver patches its own entry by qId.
 */
export class ResDailyGetGiftMsg extends msg(151102, { giftInfo: DailyGiftInfo }) {}

// Weekend gifts

export class WeekendGiftInfo extends rec({ qId: i32, state: i32 }) {}
export class ReqWeekendGiftInfoMsg extends msg(149201, {}) {}
export class ResWeekendGiftInfoMsg extends msg(149101, {
  giftInfos: list(WeekendGiftInfo),
  countdownTime: i32,
}) {}
export class ReqWeekendGetGiftMsg extends claim(149202, { qId: i32 }) {}
export class ResWeekendGetGiftMsg extends msg(149102, { giftInfo: WeekendGiftInfo }) {}
