/*
 * Describes two sources of earnings, fast fights on request and time spent offline. Received items
 * use the same `ItemCountPairFF` record in both, so they can share a display.
 */
import { ItemCountPairFF } from './itemRecords';
import { i32, i64, list, msg, payment, rec } from './wire';

// Fast fight

export class ReqFastFightingInfoMsg extends msg(175202, {}) {}
export class ResFastFightingInfoMsg extends msg(175102, {
  initialTime: i32,
  addTime: i32,
  addedTime: i32,
  toplimitTime: i32,
  resetAt: i32,
  totalTime: i32,
  remainingTimes: i32,
  diamondRequired: i32,
}) {}
export class ReqFastFightingResultMsg extends payment(175204, {}) {}
/**
 * Repeats `totalTime` and `remainingTimes` from 175102, so the panel can be refreshed without
 * another info request. `exp` is i64 but `vipAdditionExp` is i32, so the two need a common type
 * before they are added.
 */
export class ResFastFightingResultMsg extends msg(175104, {
  fightTime: i32,
  map: i32,
  money: i32,
  exp: i64,
  crystal: i32,
  expedScroll: i32,
  receivedItems: list(ItemCountPairFF),
  autoSaleCount: i32,
  totalTime: i32,
  remainingTimes: i32,
  vipAdditionMoney: i32,
  vipAdditionExp: i32,
  vipAdditionCrystal: i32,
  mainChapterId: i32,
}) {}
export class FashionInfoBean extends rec({
  modelId: i32,
  status: i32,
  type: i32,
  validTime: i32,
  addTime: i32,
  fightPower: i32,
}) {}

// Offline earnings

export class ResOfflinebenefitsMsg extends msg(174101, {
  mainChapterId: i32,
  offlineTime: i32,
  oldLevel: i32,
  NewLevel: i32,
  specialItems: list(ItemCountPairFF),
  specialVipAddItems: list(ItemCountPairFF),
  receivedItems: list(ItemCountPairFF),
}) {}
