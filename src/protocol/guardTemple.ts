/*
 * Brings guard temple data to the client. GuardtempleInfo nests the records per nFbId, and these
 * nest buffs and target rewards. The buff and target messages bring those two parts again for a
 * single nFbId.
 */
import { SglDropMsgInfo } from './itemRecords';
import { i32, i64, list, msg, rec } from './wire';

export class GuardtempleTargetReward extends rec({ targetId: i32, state: i32 }) {}
export class GuardtempleFBInfo extends rec({
  nFbId: i32,
  buffIdList: list(i32),
  nLeftEnter: i32,
  rewardList: list(GuardtempleTargetReward),
}) {}
export class GuardtempleInfo extends rec({
  nLeftReset: i32,
  nLeftVipReset: i32,
  nNeedMoney: i32,
  nWeek: i32,
  fbInfoList: list(GuardtempleFBInfo),
}) {}
export class ResGuardtempleBuffListMsg extends msg(267104, { nFbId: i32, buffIdList: list(i32) }) {}
export class ResGuardtempleDisableGodIdMsg extends msg(267103, { nFbId: i32, godIdList: list(i64) }) {}
/**
 * Groups the drops by nFloor, not by nFbId as the other messages here do.
 */
export class GuardtempleDropInfo extends rec({ nFloor: i32, dropinfos: list(SglDropMsgInfo) }) {}
export class ResGuardtempleDropInfoMsg extends msg(267101, { allDropinfos: list(GuardtempleDropInfo) }) {}
export class ResGuardtempleTargetUpdateMsg extends msg(267102, {
  nFbId: i32,
  updateList: list(GuardtempleTargetReward),
}) {}
