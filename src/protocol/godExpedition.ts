import { i32, i64, list, msg, rec } from './wire';

export class GodExpedTask extends rec({
  taskId: i64,
  conditionId: i32,
  rewardId: i32,
  state: i32,
  remainTime: i64,
  godIds: list(i64),
}) {}
export class ResGodExpedInfoMsg extends msg(212101, { tasks: list(GodExpedTask), refreshCnt: i32 }) {}
export class ResGodExpedRefreshMsg extends msg(212102, { tasks: list(GodExpedTask), refreshCnt: i32 }) {}
export class ResGodExpedStartMsg extends msg(212103, { task: GodExpedTask }) {}
export class ResGodExpedStateChangeMsg extends msg(212104, { taskId: i64 }) {}
export class ResGodExpedRewardMsg extends msg(212105, {}) {}
export class ResGodExpedSpeedupMsg extends msg(212106, {}) {}
export class ResGodExpedOneKeyRewardMsg extends msg(212107, {}) {}
