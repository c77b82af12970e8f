/*
 * Declares the messages and records of the abyss zones, each class extending what a `wire` helper
 * makes of its fields. Requests have 2632xx ids and answers 2631xx, so that `answerTo` finds an
 * answer by subtracting 100. Records must stand above the messages that name them, as an `extends`
 * argument is evaluated when the module loads.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, claim, i32, i64, list, msg, payment, rec, str } from './wire';

export class ReqJoinAbyssSglMsg extends claim(263201, { zoneId: i32, qId: i32 }) {}
export class ReqWinAbyssSglMsg extends claim(263202, {
  zoneId: i32,
  floor: i32,
  battleBeginTime: i64,
  battleTime: i32,
}) {}
export class AbyssFBInfo extends rec({
  zoneId: i32,
  entercnt: i32,
  sweepedcnt: i32,
  buyTimes: i32,
  passedfloor: i32,
  stageReward: list(i32),
}) {}
export class AbyssRolePassMsgInfo extends rec({
  otherMsg: str,
  battleRecId: str,
  role: RoleSimpleBean,
  relationFlg: i32,
  infoFlg: i32,
  values: list(str),
}) {}
export class ReqAbyssSglPanelInfoMsg extends msg(263200, { zoneId: i32 }) {}
export class ResAbyssSglPanelInfoMsg extends msg(263100, { abyssFBInfo: list(AbyssFBInfo) }) {}
export class ReqAbyssSglzonePassInfoMsg extends msg(263207, { zoneMId: i32, zoneSubMId: i32 }) {}
export class ResAbyssSglzonePassInfoMsg extends msg(263107, {
  zoneMId: i32,
  zoneSubMId: i32,
  passMsgInfo: list(AbyssRolePassMsgInfo),
}) {}
/**
 * `answerTo(263203)` gives 263103, the class below. The count is an `amount` when asked for, but a
 * plain `i32` in the answer.
 */
export class ReqAbyssSglBuyTimesMsg extends payment(263203, { zoneId: i32, buyTimes: amount }) {}
export class ResAbyssSglBuyTimesMsg extends msg(263103, { zoneId: i32, buyTimes: i32 }) {}
/**
 * The field is `qid` in this pair but `qId` when joining or sweeping, so fields can't simply be
 * spread from one to the other.
 */
export class ReqAbyssSglStageRewardMsg extends claim(263204, { zoneId: i32, qid: i32 }) {}
export class ResAbyssSglStageRewardMsg extends msg(263104, { zoneId: i32, qid: i32 }) {}
export class AbyssTorchInfo extends rec({ zoneMId: i32, freeTorchRecSec: i32, torchCnt: i32 }) {}
export class ReqAbyssSglzoneTorchInfoMsg extends msg(263205, { zoneMId: i32 }) {}
export class ResAbyssSglzoneTorchInfoMsg extends msg(263105, { torchInfo: AbyssTorchInfo }) {}
export class ReqSweepAbyssSglMsg extends payment(263206, { zoneId: i32, qId: i32 }) {}
export class ReqBuyTorchMsg extends payment(263208, { zoneMId: i32, count: amount }) {}
