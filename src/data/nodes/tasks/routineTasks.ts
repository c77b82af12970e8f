/*
 * Completes and orders the lists of daily and weekly tasks and words their progress. Both sorts
 * give a record a group by the player's level and the record's state, and compare groups before
 * the table's order and the id. Nothing is stored here: the sorts return new arrays that hold the
 * same record objects, so a change to a record shows in its source as well.
 */
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { ActivitySimpleBean, ProgressBean } from '../../../protocol/dailyActivity';
import type { WeekTask } from '../../../protocol/tasks';
import { q_daily_task, q_weekly_task } from '../../config/tasks/taskTables';
import { RewardState } from './pointBoxes';

// The tasks that come again each day and each week.

export const WeekState = { running: 0, claimable: 1, taken: 2 } as const;
/**
 * A weekly row with this as its q_limteLv is left out by sortWeekly.
 */
const HIDDEN = 999;

/** One for each row of the table, whatever the server has told. */
export function dailyRecords(told: readonly ActivitySimpleBean[]): Map<number, ActivitySimpleBean> {
  // The table decides what is in the map: a reported record without a row is dropped, and a row
  // without a record gets an open one with the row's goal.
  return new Map(
    q_daily_task.values().map(({ q_id: activityId, q_task_param: maxValue }) => {
      const progress = new ProgressBean({ maxValue });
      const untouched = new ActivitySimpleBean({ activityId, progress, rewardsState: RewardState.open });
      return [activityId, told.find(record => record.activityId === activityId) ?? untouched];
    }),
  );
}

/** What can be claimed comes first, then what runs, what is locked, and what is done. */
function groupOf(level: number, isClaimable: boolean, isTaken: boolean): number {
  // The level is tested before the state, so even a claimable task lands in group 3 while the
  // player is below its level.
  if (services.data.CharactorInfo.level < level) return 3;
  return isClaimable ? 1 : isTaken ? 4 : 2;
}

export function sortDaily(records: Iterable<ActivitySimpleBean>): ActivitySimpleBean[] {
  const keyed = [...records].map(record => {
    // A record without a row counts as level 0 and order 0, so it is sorted and not lost.
    const { q_need_minLv = 0, q_task_sort: sort = 0 } = q_daily_task.find(record.activityId) ?? {};
    const state = record.rewardsState;
    const group = groupOf(q_need_minLv, state === RewardState.claimable, state === RewardState.taken);
    return { record, group, sort };
  });
  keyed.sort((a, b) => a.group - b.group || a.sort - b.sort || a.record.activityId - b.record.activityId);
  return keyed.map(({ record }) => record);
}

/** Without the hidden ones. */
export function sortWeekly(tasks: Iterable<WeekTask>): WeekTask[] {
  const keyed = [...tasks].flatMap(task => {
    const row = q_weekly_task.find(task.taskModelId);
    // An empty array adds nothing to the flatMap result, which is how a hidden task or one without
    // a row drops out.
    if (!row || row.q_limteLv === HIDDEN) return [];
    const group = groupOf(row.q_limteLv, task.state === WeekState.claimable, task.state === WeekState.taken);
    return { task, group, sort: row.q_sort };
  });
  keyed.sort(
    (a, b) =>
      a.group - b.group || (a.sort && b.sort && a.sort - b.sort) || a.task.taskModelId - b.task.taskModelId,
  );
  return keyed.map(({ task }) => task);
}

/**
 * Below the goal only the value is red, as the 3 in 3/5; from the goal on, as with 5/5, the whole
 * text is green, brackets included.
 */
export const progressText = (value: number, goal: number): string =>
  value < goal
    ? `（${warpColorStr(GlobalConst.DEEP_RED, value)}/${goal}）`
    : warpColorStr(GlobalConst.DEEP_GREEN, `（${value}/${goal}）`);
