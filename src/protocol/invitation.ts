/*
 * Declares the messages for invitation codes, shared tasks, the 360 login reward and the fan
 * title. Each feature opens with a plain query or an info message, and its rewards are taken
 * through a claim. The claim for the 360 login (196206) and the title cancellation (196208) have
 * no counterpart 100 lower.
 */
import { RoleSimpleBean } from './roleRecords';
import { claim, i8, i16, i32, i64, list, msg, rec, setting, str, words } from './wire';

export class ResBeInvitedRoleInfoMsg extends msg(196107, { from: i16, roleInfos: list(RoleSimpleBean) }) {}
export class ProgressBeanInvitation extends rec({ value: i32, maxValue: i32 }) {}
/**
 * Progress is a nested pair of value and maxValue here, whereas TaskShareInfo has a bare number
 * under the same name, so the two cannot share display code unchanged.
 */
export class MissionInfo extends rec({ id: i32, alreadyReceived: i32, progress: ProgressBeanInvitation }) {}
export class ResInvitationInfoMsg extends msg(196102, {
  invitationCode: str,
  exchangeCount: i32,
  missions: list(MissionInfo),
  useFlg: i8,
}) {}
export class Req360LoginInfoMsg extends msg(196201, {}) {}
export class Res360LoginInfoMsg extends msg(196101, { state: i32 }) {}
export class ReqTaskShareOpenPanelMsg extends msg(196203, {}) {}
export class TaskShareInfo extends rec({ qId: i32, state: i32, progress: i32 }) {}
export class ResTaskShareOpenPanelMsg extends msg(196103, { tasks: list(TaskShareInfo), nextTime: i64 }) {}
export class ReqTaskShareGetRewardMsg extends claim(196204, { qId: i32 }) {}
/**
 * Patches the TaskShareInfo with this qId: state is replaced, while progress is not sent and
 * stays.
 */
export class ResTaskShareGetRewardMsg extends msg(196104, { qId: i32, state: i32 }) {}
export class ReqSiaSetFanTitleMsg extends setting(196205, { title: words }) {}
/**
 * Read state along with title, since a title in the answer does not by itself show that it was
 * accepted.
 */
export class ResSiaSetFanTitleMsg extends msg(196105, { state: i32, title: words }) {}
export class Req360LoginGetRewardMsg extends claim(196206, {}) {}
export class ReqSiaCancelFanTitleMsg extends setting(196208, {}) {}
export class ReqUseInvitationCodeMsg extends claim(196209, { invitationCode: str }) {}
export class ResUseInvitationCodeMsg extends msg(196109, { result: i32 }) {}
