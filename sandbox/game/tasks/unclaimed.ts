/*
 * Works out which goods a day or a week earned but nobody collected. Daily and weekly tasks differ
 * only in their tables and in how a task finds its deed count, so both pass through one helper
 * that lists task rewards first and box rewards after them. Nothing is marked as claimed here.
 */
import * as tables from '../../../src/data/config/tasks/taskTables';
import { sum } from '../../../src/framework/mathUtils';
import { boxOfTale, type Deed, dailyTasks, FIRST_DAILY, type GoalName, goals } from '../../content/tasks';
import type { Goods } from '../wallet';

// What finished tasks and their boxes still hold at the end of a day or a week.

export type Counts = Partial<Record<Deed, number>>;

interface Period {
  deeds: Counts;
  /** The tasks and the boxes that are claimed. */
  tasks: readonly number[];
  boxes: readonly number[];
}

/**
 * A kind that `goals` lacks gives undefined despite the `!`; the weekly check then reads a count
 * of 0.
 */
export const goalNamed = (kind: number) =>
  (Object.keys(goals) as GoalName[]).find(name => goals[name][0] === kind)!;

export const contentsOf = ({ q_rewards, q_activity_rewards }: tables.PointBox): Goods =>
  q_activity_rewards ? `${q_rewards};${boxOfTale.goods}` : q_rewards;

/** Unclaimed tasks count for the boxes, too. */
function unclaimed<Task extends { q_id: number; q_activeValue: number; q_reward: Goods }>(
  { tasks, boxes }: Period,
  all: readonly Task[],
  isDone: (task: Task) => boolean,
  allBoxes: readonly tables.PointBox[],
): Goods[] {
  // A claimed task stays done whatever the deeds say, so its points still help to open boxes.
  const done = all.filter(task => tasks.includes(task.q_id) || isDone(task));
  const points = sum(done.map(task => task.q_activeValue));
  return [
    ...done.filter(task => !tasks.includes(task.q_id)).map(task => task.q_reward),
    ...allBoxes.filter(box => points >= box.q_activeValue && !boxes.includes(box.q_id)).map(contentsOf),
  ];
}

/**
 * Ids run on from FIRST_DAILY: the id FIRST_DAILY + 2 reads `dailyTasks[2]`.
 */
export const unclaimedOfDay = (day: Period): Goods[] =>
  unclaimed(
    day,
    tables.q_daily_task.values(),
    ({ q_id, q_task_param }) => (day.deeds[dailyTasks[q_id - FIRST_DAILY][0]] ?? 0) >= q_task_param,
    tables.q_daily_reward.values(),
  );

export const unclaimedOfWeek = (week: Period): Goods[] =>
  unclaimed(
    week,
    tables.q_weekly_task.values(),
    ({ q_tasktype, q_fianlValue }) => (week.deeds[goalNamed(q_tasktype)] ?? 0) >= q_fianlValue,
    tables.q_weekly_reward.values(),
  );
