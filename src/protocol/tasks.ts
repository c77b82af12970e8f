/*
 * Declares two sets of task messages in separate id ranges, 120nnn for general and chapter tasks
 * and 214nnn for weekly ones. ResTaskInfosMsg gives the general list, and later messages add an
 * entry or change its parameters or status.
 */
import { claim, i8, i16, i32, i64, list, msg, rec } from './wire';

// Tasks

export class ReqChapterTaskInfoMsg extends msg(120201, {}) {}
export class ResChapterTaskInfoMsg extends msg(120101, { chapterId: i32, state: i32 }) {}
export class TaskParamInfo extends rec({ key: i32, value: i32 }) {}
export class TaskInfo extends rec({ type: i8, modelId: i32, status: i16, params: list(TaskParamInfo) }) {}
/**
 * type and modelId together point to the task, and the parameters are pairs, to be matched by key
 * and not by position.
 */
export class ResTaskParamsChangeMsg extends msg(120103, {
  type: i8,
  modelId: i32,
  params: list(TaskParamInfo),
}) {}
export class ResTaskInfosMsg extends msg(120102, { tasks: list(TaskInfo) }) {}
export class ResAddNewTaskMsg extends msg(120104, { info: TaskInfo }) {}
/**
 * type and status are i32 here but i8 and i16 in TaskInfo, so a type of 200 could be read here yet
 * would not fit that record.
 */
export class ResTaskStatusChangeMsg extends msg(120105, {
  modelId: i32,
  type: i32,
  status: i32,
  sclient: i32,
}) {}
export class ReqChapterTaskRewardMsg extends claim(120206, { chapterId: i32 }) {}
export class ResChapterTaskRewardMsg extends msg(120106, { chapterId: i32 }) {}
export class ReqReceiveActivityRewardsMsg extends claim(120207, { activityId: i32 }) {}
export class ResReceiveActivityRewardsMsg extends msg(120107, { activityId: i32, result: i32 }) {}

// Week tasks

export class ReqWeekActiveRewardMsg extends claim(214202, { boxId: i32 }) {}
export class ResWeekActiveRewardMsg extends msg(214102, { boxId: i32 }) {}
export class WeekTask extends rec({ taskModelId: i32, progress: i32, state: i32 }) {}
export class ReqWeekTasksMsg extends msg(214201, {}) {}
export class ResWeekTasksMsg extends msg(214101, {
  task: list(WeekTask),
  activeVal: i32,
  boxIds: list(i32),
  createTime: i64,
}) {}
export class ReqWeekTaskRewardMsg extends claim(214203, { taskModelId: i32 }) {}
/**
 * tasks is a single WeekTask here, while in 214104 the same name is a list.
 */
export class ResWeekTaskRewardMsg extends msg(214103, { tasks: WeekTask, activeVal: i32 }) {}
export class ResWeekTaskUpdateMsg extends msg(214104, { tasks: list(WeekTask) }) {}
