/*
 * Lays out the bytes of the messages about UW events, warships, reports, treasures and tasks, with
 * the records nested in them. An event holds its attachments as lists of warships, boxes and
 * bosses, and a report holds the other role and a list of resources. Several messages share these
 * records, so a field added to one of them moves the bytes of whatever follows it in each of those
 * messages.
 */
import { RoleSimpleBean } from './roleRecords';
import { chosen, claim, i8, i32, i64, list, msg, payment, place, rec, str } from './wire';
import { SglZoneGodElfGroup } from './zoneRecords';

export class ReqUWBossSaveAbilityMsg extends msg(234203, { hpRate: i32 }) {}
export class ReqUWBossWinFbMsg extends claim(234206, {}) {}
/**
 * No id is a chosen one, so two revenges that differ in any of the three count as different
 * requests.
 */
export class ReqUWRevengeMsg extends claim(234207, { reportId: i64, enemyId: i64, enemyShipId: i64 }) {}
/**
 * Reading refuses a `lv` beyond 100000 either way. A part takes 8 bytes, so a warship with two
 * parts takes 2 + 2 * 8 = 18, the first two being the count.
 */
export class ShipPartAttBean extends rec({ type: i32, lv: place }) {}
export class WarshipBean extends rec({ parts: list(ShipPartAttBean) }) {}
export class WarshipFacadeBean extends rec({
  warship: WarshipBean,
  fightPower: i64,
  ownerFacade: RoleSimpleBean,
  plunderCnt: i8,
  expireTime: i64,
}) {}
export class BoxBean extends rec({ mId: i32, openFlg: i32 }) {}
export class BossBean extends rec({ mId: i32, hpRate: i32, enterTime: i64 }) {}
/**
 * All three lists are written whatever the event's type is. An empty one still takes its two bytes
 * of count, so an attachment without content is 6 bytes long.
 */
export class UWEventAttachBean extends rec({
  wsFacade: list(WarshipFacadeBean),
  box: list(BoxBean),
  boss: list(BossBean),
}) {}
export class UWEventBean extends rec({ eId: i32, type: i32, attach: UWEventAttachBean }) {}
export class ReqUWEventsMsg extends msg(234201, {}) {}
/**
 * `flashflg` is one byte here but four in `ResUWEventsFlashMsg`, so the two can't share a layout.
 */
export class ResUWEventsMsg extends msg(234101, {
  uwevents: list(UWEventBean),
  flashTime: i64,
  flashflg: i8,
}) {}
export class ResUWEventsChangeMsg extends msg(234102, {
  flg: i8,
  ids: list(i32),
  uwevents: list(UWEventBean),
  params: list(str),
}) {}
export class ResourcesBean extends rec({ resources: list(i32) }) {}
export class UWReportBean extends rec({
  type: i8,
  reportId: i64,
  eSvrId: i32,
  enemyId: i64,
  enemyShipId: i64,
  efacade: RoleSimpleBean,
  videoId: str,
  resources: ResourcesBean,
  revenge: i8,
  time: i64,
}) {}
/**
 * Only `cnt` is bounded when it is read; `from` may be any 32-bit number.
 */
export class ReqUWReportsMsg extends msg(234240, { from: i32, cnt: place }) {}
export class ResUWReportsMsg extends msg(234140, { from: i32, cnt: place, reports: list(UWReportBean) }) {}
export class WarInfoBean extends rec({ groupInfo: list(SglZoneGodElfGroup), resources: ResourcesBean }) {}
export class UWTreasurePosBean extends rec({ pos: i32, image: i32 }) {}
export class UWTreasureBean extends rec({ mId: i32, reward: i8, posInfos: list(UWTreasurePosBean) }) {}
/**
 * `pos` isn't a chosen field, so turning position 1 and then position 2 makes two different
 * payments.
 */
export class ReqUWTurnTreasureMsg extends payment(234228, { pos: i32 }) {}
export class ResUWTurnTreasureMsg extends msg(234128, {
  mId: i32,
  posInfo: UWTreasurePosBean,
  items: list(str),
}) {}
export class UWTaskBean extends rec({ taskType: i32, value: i32 }) {}
export class ReqUWGetTaskInfoMsg extends msg(234230, {}) {}
export class ResUWGetTaskInfoMsg extends msg(234130, {
  taskTypeValues: list(UWTaskBean),
  doneTasks: list(i32),
}) {}
export class UWRedPointBean extends rec({ type: i32, num: i32 }) {}
export class ReqUWPanelInfoMsg extends msg(234205, {}) {}
export class ResUWPanelInfoMsg extends msg(234105, { redPointInfo: list(UWRedPointBean) }) {}
export class ResUWUpdateInsideRedPointMsg extends msg(234104, { redPointInfo: list(UWRedPointBean) }) {}
export class ReqWarshipMsg extends msg(234208, {}) {}
export class ResWarshipMsg extends msg(234108, { warship: WarshipBean }) {}
export class ReqShipPartMsg extends payment(234209, { type: i32 }) {}
export class ResShipPartMsg extends msg(234109, { shipPart: ShipPartAttBean }) {}
export class ReqCurResourcesMsg extends msg(234210, {}) {}
export class ResCurResourcesMsg extends msg(234110, { resBean: ResourcesBean }) {}
export class ResNextEevntFlashTimeMsg extends msg(234111, { flashTime: i64 }) {}
export class ResUWEventsFlashMsg extends msg(234112, { flashTime: i64, flashflg: i32 }) {}
export class ResWarInfoMsg extends msg(234113, { flg: i32, warInfoBean: WarInfoBean }) {}
export class ReqUWGetTaskRewardMsg extends claim(234214, { taskId: i32 }) {}
export class ResUWGetTaskRewardMsg extends msg(234114, { doneTasks: list(i32) }) {}
export class ReqUWGetTreasureInfoMsg extends msg(234215, {}) {}
export class ResUWGetTreasureInfoMsg extends msg(234115, { treasure: UWTreasureBean }) {}
export class ResNewRableReportMsg extends msg(234116, { reportId: i64 }) {}
/**
 * Here `eId` tells payments apart: requests for events 3 and 4 don't hold each other back.
 */
export class ReqUWEventMsg extends payment(234217, { eId: i32 }) {}
export class ReqGetResourcesMsg extends claim(234218, {}) {}
/**
 * With `eId` chosen, unlike in `ReqUWEventMsg`, a plunder of event 4 counts as the same payment as
 * a pending one of event 3.
 */
export class ReqUWPlunderMsg extends payment(234219, { eId: chosen(i32) }) {}
export class ReqUWTreasureRewardMsg extends claim(234220, {}) {}
