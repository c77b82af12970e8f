/*
 * Declares the messages of a maze whose stages are made of nodes that hold events. Entering a
 * difficulty, a maze or a stage is answered with StarsMazeFbBean, a snapshot of the stage, the god
 * abilities and the extra info. Later change messages carry single parts of that snapshot, such as
 * the pass condition in 243114 or the monster abilities in 243142, so a receiver needs the
 * snapshot first to have something to update.
 */
import { PlayerAbilityInfo } from './roleRecords';
import { amount, chosen, claim, i8, i32, i64, list, msg, payment, rec, str } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class StarsMazeNodeShowBean extends rec({ nodeId: i32, showType: i32 }) {}
export class StarsMazePassBean extends rec({
  passState: i8,
  passId: i32,
  strParam: str,
  passTargetValue: i32,
  passNowValue: i32,
}) {}
/**
 * eventId is an i64 and eventKey an i32, and they are not interchangeable: 243206 and
 * StarsMazeMonBean refer to an event by eventId, while 243149 lists i32 event keys.
 */
export class StarsMazeEventBean extends rec({ eventId: i64, eventKey: i32, state: i32 }) {}
export class StarsMazeNodeBean extends rec({ nodeId: i32, events: list(StarsMazeEventBean) }) {}
export class SglZoneMonShowAbilityBean extends rec({ id: i32, pos: i32, ability: SglZoneAbilityBean }) {}
/**
 * Ties the monsters to an event by eventId, so their abilities are looked up from an entry in
 * StarsMazeNodeBean and not by node.
 */
export class StarsMazeMonBean extends rec({ eventId: i64, monAbilitys: list(SglZoneMonShowAbilityBean) }) {}
/**
 * exploreNodes and nodeInfos both use nodeId but hold different things, the showType of a node in
 * one and its events in the other. Join them by nodeId, since nothing here promises that the lists
 * have equal length or order.
 */
export class StarsMazeStageBean extends rec({
  stageId: i32,
  nowNode: i32,
  exploreNodes: list(StarsMazeNodeShowBean),
  passCondition: StarsMazePassBean,
  bossReward: i8,
  buffIds: list(i32),
  negativeStates: list(i32),
  nodeInfos: list(StarsMazeNodeBean),
  monAbilitys: list(StarsMazeMonBean),
}) {}
export class StarsMazeExBean extends rec({ infoType: i32, strParam: str }) {}
export class StarsMazeFbBean extends rec({
  stageInfo: StarsMazeStageBean,
  godAbilitys: list(SglZoneAbilityBean),
  exInfo: list(StarsMazeExBean),
}) {}
/**
 * paramList holds strings whatever the event needs, so a numeric parameter has to be turned into
 * text before sending and parsed again on arrival.
 */
export class ReqStarsMazeProcessEventMsg extends claim(243206, {
  nodeId: i32,
  eventId: i64,
  paramList: list(str),
}) {}
export class ResStarsMazeProcessEventMsg extends msg(243106, {
  nodeId: i32,
  eventId: i64,
  paramList: list(str),
}) {}
/**
 * paramList is wrapped in `chosen` here, while the same field of 243206 is a plain list, so the
 * two declarations are not interchangeable.
 */
export class ReqStarsMazeUsePropsMsg extends payment(243207, {
  eventType: i32,
  paramList: chosen(list(str)),
}) {}
export class ResStarsMazeUsePropsMsg extends msg(243107, { eventType: i32, paramList: list(str) }) {}
/**
 * monAbilitys lists monsters directly here. The field of the same name in StarsMazeStageBean and
 * in 243142 groups them under an eventId, so one cannot be assigned to the other without
 * regrouping.
 */
export class ReqStarsMazeSaveAbilityMsg extends msg(243263, {
  zoneModelId: i32,
  godAbilitys: list(SglZoneAbilityBean),
  monAbilitys: list(SglZoneMonShowAbilityBean),
}) {}
/**
 * Has the fields of ResStarsMazeEventStateChangeMsg plus oper, so a handler has to look at oper
 * before it applies the events to the node.
 */
export class ResStarsMazeEventChangeMsg extends msg(243146, {
  nodeId: i32,
  oper: i8,
  events: list(StarsMazeEventBean),
}) {}
export class ResStarsMazeEventStateChangeMsg extends msg(243145, {
  nodeId: i32,
  events: list(StarsMazeEventBean),
}) {}
export class ResStarsMazeGodAbilitysChangeMsg extends msg(243141, {
  godAbilitys: list(SglZoneAbilityBean),
}) {}
export class ResStarsMazeMonAbilitysChangeMsg extends msg(243142, { monAbilitys: list(StarsMazeMonBean) }) {}
/**
 * stageId lets a receiver check that the change belongs to the stage it holds. oper is an i8 here
 * but an i32 in ResStarsMazeBuffChangeMsg.
 */
export class ResStarsMazeNegativeStatesChangeMsg extends msg(243149, {
  stageId: i32,
  oper: i8,
  negativeEventKeys: list(i32),
}) {}
export class StarsMazeGodBean extends rec({ godId: i64, abilityInfo: PlayerAbilityInfo }) {}
export class ReqStarsMazeGodInfoMsg extends msg(243260, { godIds: list(i64) }) {}
export class ResStarsMazeGodInfoMsg extends msg(243160, { godAbilityInfos: list(StarsMazeGodBean) }) {}
export class ReqStarsMazeEnterDiffMsg extends claim(243201, { fbId: i32, diffId: chosen(i32) }) {}
export class ResStarsMazeEnterDiffMsg extends msg(243101, {
  fbId: i32,
  diffId: i32,
  fbInfo: StarsMazeFbBean,
}) {}
export class ReqStarsMazeWinFBMsg extends claim(243202, { zoneModelId: i32 }) {}
export class ReqStarsMazePanelMsg extends msg(243203, {}) {}
export class StarsMazeSimpleBean extends rec({ fbId: i32, nowStageId: i32, passDiffId: i32 }) {}
/**
 * The three counters come again in ResStarsMazeTicketMsg with the same names and types, so they
 * can be updated without resending the mazes.
 */
export class ResStarsMazePanelMsg extends msg(243103, {
  fbId: i32,
  mazes: list(StarsMazeSimpleBean),
  challengCnt: i32,
  buyEnterCnt: i32,
  todayBuyCnt: i32,
}) {}
export class ReqStarsMazeEnterFbMsg extends msg(243204, { fbId: i32 }) {}
/**
 * fbInfo is a list here, while 243101 and 243105 hold a single StarsMazeFbBean. It can therefore
 * arrive empty, and its length has to be checked before the first entry is read.
 */
export class ResStarsMazeEnterFbMsg extends msg(243104, {
  fbId: i32,
  passDiffId: i32,
  fbInfo: list(StarsMazeFbBean),
}) {}
/** `back` is 1 when the player returns to the stage from a fight. */
export class ReqStarsMazeEnterStageMsg extends claim(243205, { stageId: i32, back: i32 }) {}
export class ResStarsMazeEnterStageMsg extends msg(243105, { fbInfo: StarsMazeFbBean }) {}
export class ReqStarsMazeChooseNodeMsg extends msg(243208, { nodeId: i32 }) {}
export class ResStarsMazeChooseNodeMsg extends msg(243108, {
  nodeId: i32,
  firstExplore: i32,
  exploreNodes: list(StarsMazeNodeShowBean),
}) {}
/** The player gives up his run. */
export class ReqStarsMazeEndStageMsg extends claim(243209, { stageId: i32 }) {}
export class ResStarsMazeEndStageMsg extends msg(243109, { stageId: i32 }) {}
export class ReqStarsMazeGetBossRewardMsg extends claim(243210, {}) {}
/**
 * bossReward is an i32 here and an i8 in StarsMazeStageBean.
 */
export class ResStarsMazeGetBossRewardMsg extends msg(243110, { bossReward: i32 }) {}
export class ReqStarsMazeTicketMsg extends payment(243211, { count: amount }) {}
export class ResStarsMazeTicketMsg extends msg(243111, {
  challengCnt: i32,
  buyEnterCnt: i32,
  todayBuyCnt: i32,
}) {}
export class ResStarsMazeExInfoChangeMsg extends msg(243112, { exInfo: list(StarsMazeExBean) }) {}
export class ResStarsMazeBuffChangeMsg extends msg(243113, { oper: i32, buffIds: list(i32) }) {}
export class ResStarsMazePassInfoChangeMsg extends msg(243114, { passCondition: StarsMazePassBean }) {}
/**
 * fbId finds the matching StarsMazeSimpleBean, whose nowStageId this value replaces.
 */
export class ResStarsMazeNowStageIdChangeMsg extends msg(243115, { fbId: i32, nowStageId: i32 }) {}
/**
 * Takes the same two fields as ReqStarsMazeEnterDiffMsg but is built from payment, where entering
 * is a claim.
 */
export class ReqStarsMazeSweepMsg extends payment(243216, { fbId: i32, diffId: chosen(i32) }) {}
