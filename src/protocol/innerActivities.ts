/*
 * Declares the messages for activities made up of missions, and for a panel of gifts. Lists of
 * activity ids say what is open or closed, a detail record gives one activity with its missions,
 * and smaller messages then update it by activityId. Counterparts are not found by number here:
 * asking for details is 160201 while the detail record comes as 160108, and only the gift panel
 * keeps the gap of 100.
 */
import { i32, list, msg, payment, rec, str } from './wire';

export class InnerActivityMissionInfo extends rec({ mId: i32, missionType: i32, widgets: list(str) }) {}
export class InnerActivityDetailInfo extends rec({
  activityId: i32,
  rewardVersion: i32,
  rewardMonth: i32,
  rewardWeek: i32,
  actDay: i32,
  downTimeSecond: i32,
  missions: list(InnerActivityMissionInfo),
}) {}
/**
 * Carries missions without the rest of InnerActivityDetailInfo. Match them by mId within the
 * activity, and leave rewardVersion, actDay and the other fields untouched.
 */
export class ResInnerMissionInfoChangeMsg extends msg(160120, {
  activityId: i32,
  missions: list(InnerActivityMissionInfo),
}) {}
export class InnerGiftInfo extends rec({ qId: i32, state: i32 }) {}
export class InnerGiftPanelInfo extends rec({ funcId: i32, giftInfos: list(InnerGiftInfo) }) {}
export class ReqInnerGetActivityDetailsMsg extends msg(160201, { activityId: i32 }) {}
/**
 * One request serves every mission type. The extra argument is a single string, so whatever a type
 * needs has to be packed into aParamStr as text.
 */
export class ReqInnerMissionDoMsg extends payment(160202, {
  activityId: i32,
  mId: i32,
  missionType: i32,
  aParamStr: str,
}) {}
export class ReqInnerOpenPanelProcessMsg extends msg(160203, { activityId: i32 }) {}
export class ReqInnerClosePanelProcessMsg extends msg(160204, { activityId: i32 }) {}
export class ReqInnerGiftPanelMsg extends msg(160205, {}) {}
export class ResInnerGiftPanelMsg extends msg(160105, { panelInfo: InnerGiftPanelInfo }) {}
export class ResInnerActivitiesInfoMsg extends msg(160106, { activityIds: list(i32) }) {}
export class ResInnerActivitiesClosedMsg extends msg(160107, { activityIds: list(i32) }) {}
export class ResInnerActivityDetailInfoMsg extends msg(160108, { detail: InnerActivityDetailInfo }) {}
export class InnerActivitySimpleInfo extends rec({ activityId: i32, actDay: i32 }) {}
/**
 * Updates only actDay of an activity already held; its missions stay as they were.
 */
export class ResInnerUpdateSimpleInfoMsg extends msg(160109, { simpleInfo: InnerActivitySimpleInfo }) {}
