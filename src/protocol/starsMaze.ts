import { i8, i32, i64, list, msg, rec, str } from './wire';
import { SglZoneAbilityBean } from './zoneRecords';

export class StarsMazeNodeShowBean extends rec({ nodeId: i32, showType: i32 }) {}
export class StarsMazePassBean extends rec({
  passState: i8,
  passId: i32,
  strParam: str,
  passTargetValue: i32,
  passNowValue: i32,
}) {}
export class StarsMazeEventBean extends rec({ eventId: i32, eventKey: i32, state: i32 }) {}
export class StarsMazeNodeBean extends rec({ nodeId: i32, events: list(StarsMazeEventBean) }) {}
export class SglZoneMonShowAbilityBean extends rec({ id: i64, pos: i32, ability: SglZoneAbilityBean }) {}
export class StarsMazeMonBean extends rec({ eventId: i64, monAbilitys: list(SglZoneMonShowAbilityBean) }) {}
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
export class ReqStarsMazeProcessEventMsg extends msg(243206, {
  nodeId: i32,
  eventId: i64,
  paramList: list(str),
}) {}
export class ReqStarsMazeUsePropsMsg extends msg(243207, { eventType: i32, paramList: list(str) }) {}
export class ReqStarsMazeSaveAbilityMsg extends msg(243263, {
  zoneModelId: i32,
  godAbilitys: list(SglZoneAbilityBean),
  monAbilitys: list(SglZoneMonShowAbilityBean),
}) {}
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
export class ResStarsMazeNegativeStatesChangeMsg extends msg(243149, {
  stageId: i32,
  oper: i8,
  negativeEventKeys: list(i32),
}) {}
export class StarsMazeGodBean extends rec({}) {}
export class ResStarsMazeGodInfoMsg extends msg(243160, { godAbilityInfos: list(StarsMazeGodBean) }) {}
export class ReqStarsMazeEnterDiffMsg extends msg(243201, { fbId: i32, diffId: i32 }) {}
export class ReqStarsMazeWinFBMsg extends msg(243202, { zoneModelId: i32 }) {}
export class ResStarsMazePanelMsg extends msg(243103, {}) {}
export class ResStarsMazeEnterFbMsg extends msg(243104, {}) {}
export class ResStarsMazeEnterDiffMsg extends msg(243101, {}) {}
export class ResStarsMazeEnterStageMsg extends msg(243105, {}) {}
export class ResStarsMazeChooseNodeMsg extends msg(243108, {}) {}
export class ResStarsMazeEndStageMsg extends msg(243109, {}) {}
export class ResStarsMazeProcessEventMsg extends msg(243106, {}) {}
export class ResStarsMazeUsePropsMsg extends msg(243107, {}) {}
export class ResStarsMazeGetBossRewardMsg extends msg(243110, {}) {}
export class ResStarsMazeTicketMsg extends msg(243111, {}) {}
export class ResStarsMazeExInfoChangeMsg extends msg(243112, {}) {}
export class ResStarsMazeBuffChangeMsg extends msg(243113, {}) {}
export class ResStarsMazePassInfoChangeMsg extends msg(243114, {}) {}
export class ResStarsMazeNowStageIdChangeMsg extends msg(243115, {}) {}
