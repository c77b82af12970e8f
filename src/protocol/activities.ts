/*
 * Carries the list of activities, the detail of a single one, and later changes to its missions,
 * widgets and badge. A detail nests missions, and these nest widgets; the change messages name
 * their activity by `activityId`. Each layer must be declared before the one that holds it,
 * because a class can't be read before its declaration has run.
 */
import { PlayerAbilityInfo } from './roleRecords';
import { i8, i16, i32, i64, list, msg, payment, place, rec, str } from './wire';

export class ReqActBossEndRewardMsg extends msg(183201, { hurt: i64 }) {}
export class ActivityInfo extends rec({
  activityId: i64,
  activityIcon: str,
  funcIcon: str,
  belongPanel: str,
  panelTab: str,
  sort: i32,
  displayName: str,
  activityType: str,
  lock: i32,
  recharge: i32,
  popItems: list(str),
}) {}
export class ResActivitiesInfoMsg extends msg(183100, { activities: list(ActivityInfo) }) {}
/**
 * Serves two layers, the activity's own `activityWidgets` and the `widgets` of a mission, so a
 * changed field reaches both.
 */
export class WidgetInfo extends rec({ type: i16, widgetId: i32, ctrlIndex: i32, params: list(str) }) {}
export class ActivityMissionInfo extends rec({
  index: i16,
  missionType: i32,
  modelType: i32,
  show: i8,
  sortPriority: i8,
  widgets: list(WidgetInfo),
  sortIndex: i16,
}) {}
export class ActivityDetailInfo extends rec({
  activityId: i64,
  modelType: i32,
  activityWidgets: list(WidgetInfo),
  missions: list(ActivityMissionInfo),
}) {}
/** At -128 `param` is appended; another negative `index` removes the item at its opposite. */
export class ParamChangeInfo extends rec({ index: place, param: str }) {}
/**
 * Item 0 can't be removed by such a change, as its opposite isn't negative, and neither can item
 * 128, since -128 appends.
 */
export class WidgetParamChangeInfo extends rec({ widgetId: i32, paramChangeInfo: list(ParamChangeInfo) }) {}
export class ResWidgetParamsChangeMsg extends msg(183105, {
  activityId: i64,
  widgetParamChange: list(WidgetParamChangeInfo),
}) {}
/**
 * Has the same fields as `ResMissionSortChangeMsg`. Only the id tells them apart, 183111 here and
 * 183104 there, so they can't be distinguished by shape.
 */
export class ResMissionInfoChangeMsg extends msg(183111, {
  activityId: i64,
  missions: list(ActivityMissionInfo),
}) {}
export class ReqMissionDoMsg extends payment(183220, {
  activityId: i64,
  index: i16,
  ctrlIndex: i32,
  attachParam: i32,
  aParamStr: str,
}) {}
export class ReqActivityDetailInfoMsg extends msg(183202, { activityId: i64 }) {}
export class ResActivityDetailInfoMsg extends msg(183102, { detail: ActivityDetailInfo }) {}
export class ResActivitiesClosedMsg extends msg(183103, { activityIds: list(i64) }) {}
export class ResMissionSortChangeMsg extends msg(183104, {
  activityId: i64,
  missions: list(ActivityMissionInfo),
}) {}
export class NotifyOpenOActivityPanelMsg extends msg(183106, { activityId: i64 }) {}
export class ResActivityBadgeNumChangeMsg extends msg(183107, { activityId: i64, badgeNum: i32 }) {}

// Trial fight

export class ActTrialGodBean extends rec({ godId: i64, abilityInfo: PlayerAbilityInfo }) {}
/**
 * Asks for several gods at once. Each entry of the answer, 273130, repeats its `godId`, so entries
 * can be matched without relying on their order.
 */
export class ReqActTrialGodInfoMsg extends msg(273230, { godIds: list(i64) }) {}
export class ResActTrialGodInfoMsg extends msg(273130, { godAbilityInfos: list(ActTrialGodBean) }) {}
export class ReqOpenActivityPanelMsg extends msg(183208, { activityId: i64 }) {}
export class ReqCloseActivityPanelMsg extends msg(183209, { activityId: i64 }) {}
