/*
 * Describes a dungeon of chapters with bosses, events, shops and usable items. 228101 gives the
 * overall progress and 228103 the bosses of one chapter, each with its abilities and events. Later
 * messages address a boss by `pos`, adding `qid` where one event is meant, and replace parts of
 * that state. Purchases and item uses are built with `payment` and answered by the changed record.
 */
import { amount, chosen, claim, i32, i64, list, msg, payment, rec, str } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class DungeonItemBean extends rec({ modelId: i32, num: i32, useCount: i32 }) {}
export class ReqDungeonInfoMsg extends msg(228201, {}) {}
export class ResDungeonInfoMsg extends msg(228101, {
  chapterId: i32,
  historyMaxId: i32,
  items: list(DungeonItemBean),
  buffIdList: list(i32),
  remainTime: i64,
  killcount: i32,
  finishIds: list(i32),
  shopRedPoint: i32,
  troopEdit: i32,
}) {}
export class DungeonShopBuyInfo extends rec({ shopId: i32, posId: i32, buyCount: i32 }) {}
export class ReqDungeonShopMsg extends msg(228204, {}) {}
export class ResDungeonShopMsg extends msg(228104, { shopInfos: list(DungeonShopBuyInfo) }) {}
/**
 * `params` is a list of strings whose content goes with `eventType`, so numbers must be turned
 * into text first. In this request it is wrapped in `chosen`, while the answer 228106 has a plain
 * list and adds `step`.
 */
export class ReqDungeonEventDoMsg extends payment(228206, {
  pos: i32,
  eventType: i32,
  qid: i64,
  params: chosen(list(str)),
}) {}
export class ResDungeonEventDoMsg extends msg(228106, {
  pos: i32,
  eventType: i32,
  qid: i64,
  step: i32,
  params: list(str),
}) {}
export class ResDungeonAbilitysChangeMsg extends msg(228112, { abilitys: list(SglZoneAbilityBean) }) {}
export class DungeonMonAbility extends rec({ pos: i32, ability: SglZoneAbilityBean }) {}
/**
 * There are two kinds of `pos`: one for the message and another inside each `DungeonMonAbility`.
 * With an outer `pos` of 3 and entries at 1 and 2, the abilities belong to places 1 and 2 under
 * position 3, so the two must not be mixed.
 */
export class ResDungeonBossAbilitysChangeMsg extends msg(228114, {
  pos: i32,
  abilitys: list(DungeonMonAbility),
}) {}
export class ReqDungeonKillTaskMsg extends claim(228218, { taskId: i32 }) {}
/**
 * Returns the finished ids as a list, like `finishIds` in 228101, so the stored list can be
 * replaced without adding `taskId` by hand.
 */
export class ResDungeonKillTaskMsg extends msg(228118, { taskId: i32, finishIds: list(i32) }) {}
/**
 * Shares the pair of `pos` and ability list with 228114, but the list is called `monAbility` here
 * and `abilitys` there; passing one message's fields to the other would leave the list unset.
 */
export class ReqDungeonSaveAbilityMsg extends msg(228214, {
  pos: i32,
  monAbility: list(DungeonMonAbility),
}) {}
export class DungeonTriggerEvent extends rec({
  qid: i64,
  eventType: i32,
  eventId: i32,
  step: i32,
  subIds: list(i32),
}) {}
/**
 * Must come after `DungeonMonAbility` and `DungeonTriggerEvent` and before 228103, since each of
 * these field maps reads the classes it names as soon as it is evaluated.
 */
export class DungeonBossBean extends rec({
  pos: i32,
  monAbility: list(DungeonMonAbility),
  events: list(DungeonTriggerEvent),
  kill: i32,
}) {}
export class ReqDungeonWinFBMsg extends claim(228202, { zoneModelId: i32 }) {}
export class ReqDungeonSceneMsg extends msg(228203, { chapterId: i32 }) {}
export class ResDungeonSceneMsg extends msg(228103, { chapterId: i32, bosses: list(DungeonBossBean) }) {}
export class ReqDungeonBuyMsg extends payment(228205, { shopId: i32, posId: i32, count: amount }) {}
export class ResDungeonBuyMsg extends msg(228105, { buyInfo: DungeonShopBuyInfo }) {}
export class ReqDungeonBuyItemMsg extends payment(228207, { modelId: i32, count: amount }) {}
export class ResDungeonBuyItemMsg extends msg(228107, { item: DungeonItemBean }) {}
/**
 * Brings an event list along with the kill count, so the boss at `pos` needs both its events and
 * the overall `killcount` updated.
 */
export class ResDungeonBossKillMsg extends msg(228108, {
  pos: i32,
  killcount: i32,
  events: list(DungeonTriggerEvent),
}) {}
export class ReqDungeonUseHpItemMsg extends payment(228209, { godId: chosen(i64) }) {}
export class ResDungeonUseHpItemMsg extends msg(228109, { godId: i64, item: DungeonItemBean }) {}
export class ReqDungeonUseKillItemMsg extends payment(228210, { pos: chosen(i32) }) {}
export class ResDungeonUseKillItemMsg extends msg(228110, { pos: i32, item: DungeonItemBean }) {}
export class ResClearDungeonEventMsg extends msg(228111, { pos: i32, qid: i64 }) {}
export class ReqDungeonJoinFBMsg extends claim(228213, { zoneModelId: i32, pos: i32 }) {}
