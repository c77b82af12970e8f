import { RoleSimpleBean } from './roleRecords';
import { i8, i16, i32, i64, list, msg, rec, str } from './wire';

export class ResBeInvitedRoleInfoMsg extends msg(196107, { from: i16, roleInfos: list(RoleSimpleBean) }) {}
export class ProgressBeanInvitation extends rec({ value: i32, maxValue: i32 }) {}
export class MissionInfo extends rec({ id: i64, alreadyReceived: i32, progress: ProgressBeanInvitation }) {}
export class ResInvitationInfoMsg extends msg(196102, {
  invitationCode: str,
  exchangeCount: i32,
  missions: list(MissionInfo),
  useFlg: i8,
}) {}
export class Res360LoginInfoMsg extends msg(196101, {}) {}
export class ResTaskShareOpenPanelMsg extends msg(196103, {}) {}
export class ResTaskShareGetRewardMsg extends msg(196104, {}) {}
export class ResSiaSetFanTitleMsg extends msg(196105, {}) {}
