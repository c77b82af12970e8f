/*
 * Handles expedition tasks that gods are sent on. Tasks arrive by list or refresh, start with
 * chosen gods, can be sped up, and give their reward one at a time or together. taskId links these
 * steps.
 */
import { SimpleItem } from './itemRecords';
import { chosen, claim, i32, i64, list, msg, payment, rec } from './wire';

export class GodExpedTask extends rec({
  taskId: i64,
  conditionId: i32,
  rewardId: i32,
  state: i32,
  remainTime: i64,
  godIds: list(i64),
}) {}
export class ReqGodExpedInfoMsg extends msg(212201, {}) {}
export class ResGodExpedInfoMsg extends msg(212101, { tasks: list(GodExpedTask), refreshCnt: i32 }) {}
export class ReqGodExpedRefreshMsg extends payment(212202, {}) {}
export class ResGodExpedRefreshMsg extends msg(212102, { tasks: list(GodExpedTask), refreshCnt: i32 }) {}
export class ReqGodExpedStartMsg extends payment(212203, { taskId: i64, godIds: chosen(list(i64)) }) {}
export class ResGodExpedStartMsg extends msg(212103, { task: GodExpedTask }) {}
/**
 * Carries no state in spite of its name, so the receiver has to find the task by taskId and work
 * out or ask for the new one.
 */
export class ResGodExpedStateChangeMsg extends msg(212104, { taskId: i64 }) {}
export class ReqGodExpedRewardMsg extends claim(212205, { taskId: i64 }) {}
export class ResGodExpedRewardMsg extends msg(212105, { taskId: i64, items: list(SimpleItem) }) {}
export class ReqGodExpedSpeedupMsg extends payment(212206, { taskId: i64 }) {}
export class ResGodExpedSpeedupMsg extends msg(212106, { taskId: i64 }) {}
export class ReqGodExpedOneKeyRewardMsg extends claim(212207, {}) {}
/**
 * items is one list for all the taskIds and does not say which task gave what.
 */
export class ResGodExpedOneKeyRewardMsg extends msg(212107, {
  taskIds: list(i64),
  items: list(SimpleItem),
}) {}
