/*
 * Keeps the tasks of the day and of the week, with the boxes that their points open. Progress
 * comes from the counted deeds, while claimed tasks and boxes are stored with the period and
 * vanish with it. Asking for a list sends it whole and remembers its progress; later settlings
 * send only what has changed since. Claims check the same records that the lists show, so what the
 * player sees as claimable is what he can take.
 */
import * as tables from '../../../src/data/config/tasks/taskTables';
import { RewardState } from '../../../src/data/nodes/tasks/pointBoxes';
import { WeekState } from '../../../src/data/nodes/tasks/routineTasks';
import { DailyClaim, TaskFunction } from '../../../src/data/nodes/tasks/taskNode';
import * as daily from '../../../src/protocol/dailyActivity';
import * as wire from '../../../src/protocol/tasks';
import { dailyTasks, FIRST_DAILY } from '../../content/tasks';
import { badge } from '../badges';
import { inEndPanel } from '../fights';
import { on, onSettle, type Turn } from '../handlers';
import type { Player } from '../player';
import { forVeteran } from '../veteran';
import { award, giveInPassing } from '../wallet';
import { deedOfFight, deedsOf, noteDeed, weekEnd } from './deeds';
import { contentsOf, goalNamed } from './unclaimed';

// The tasks of the day and of the week, and the boxes for their points.

const today = ({ player, world }: Turn) => deedsOf(player, world).day;
const thisWeek = ({ player, world }: Turn) => deedsOf(player, world).week;
/**
 * Points are not stored but added up from the claimed tasks. An id without a row adds 0.
 */
const sum = (rows: readonly ({ q_activeValue: number } | undefined)[]) =>
  rows.reduce((points, row) => points + (row?.q_activeValue ?? 0), 0);
const dailyPoints = (turn: Turn) => sum(today(turn).tasks.map(tables.q_daily_task.find));
const weeklyPoints = (turn: Turn) => sum(thisWeek(turn).tasks.map(tables.q_weekly_task.find));

/**
 * The id gives the place in `dailyTasks`, so that list must follow the table's ids in order and
 * without gaps: `FIRST_DAILY + 2` reads the third entry.
 */
function dailyRecord(turn: Turn, { q_id, q_task_param: maxValue }: tables.DailyTask) {
  const value = today(turn).deeds[dailyTasks[q_id - FIRST_DAILY][0]] ?? 0;
  const reached = value >= maxValue ? RewardState.claimable : RewardState.open;
  return new daily.ActivitySimpleBean({
    activityId: q_id,
    progress: new daily.ProgressBean({ value, maxValue }),
    rewardsState: today(turn).tasks.includes(q_id) ? RewardState.taken : reached,
  });
}

function weeklyRecord(turn: Turn, { q_id, q_tasktype, q_fianlValue }: tables.WeeklyTask) {
  const progress = thisWeek(turn).deeds[goalNamed(q_tasktype)] ?? 0;
  const reached = progress >= q_fianlValue ? WeekState.claimable : WeekState.running;
  // Taken goes before progress, so a claimed task cannot become claimable again within its week.
  const state = thisWeek(turn).tasks.includes(q_id) ? WeekState.taken : reached;
  return new wire.WeekTask({ taskModelId: q_id, progress, state });
}

const dailyRecords = (turn: Turn) => tables.q_daily_task.values().map(row => dailyRecord(turn, row));
const weeklyRecords = (turn: Turn) => tables.q_weekly_task.values().map(row => weeklyRecord(turn, row));

const dayMessage = (turn: Turn) =>
  new daily.ResDailyActivitySimpleInfoMsg({
    activeLevel: dailyPoints(turn),
    activitySimpleList: dailyRecords(turn),
    activeLevelRewardSimpleList: tables.q_daily_reward.values().map(({ q_id, q_activeValue }) => {
      const reached = dailyPoints(turn) >= q_activeValue ? RewardState.claimable : RewardState.open;
      const rewardsState = today(turn).boxes.includes(q_id) ? RewardState.taken : reached;
      return new daily.ActiveLevelRewardSimpleBean({ rewardId: q_id, rewardsState });
    }),
  });

/**
 * `createTime` carries the time left until the week ends, not a point in time.
 */
const weekMessage = (turn: Turn) =>
  new wire.ResWeekTasksMsg({
    task: weeklyRecords(turn),
    activeVal: weeklyPoints(turn),
    boxIds: thisWeek(turn).boxes,
    createTime: BigInt(weekEnd(turn.world) - turn.world.now()),
  });

/** Each task's progress as the client of a player knows it. */
const knownDay = new WeakMap<Player, number[]>();
/**
 * A player has an entry only once he has asked for the list. The numbers are in the order of the
 * table, so they are compared by index.
 */
const knownWeek = new WeakMap<Player, number[]>();

function tellDay(turn: Turn): void {
  const message = dayMessage(turn);
  knownDay.set(
    turn.player,
    message.activitySimpleList.map(record => record.progress.value),
  );
  turn.send(message);
}

function tellWeek(turn: Turn): void {
  const message = weekMessage(turn);
  knownWeek.set(
    turn.player,
    message.task.map(task => task.progress),
  );
  turn.send(message);
}

on(daily.ReqDailyActivitySimpleInfoMsg, tellDay);
on(wire.ReqWeekTasksMsg, tellWeek);

onSettle(turn => {
  const known = knownDay.get(turn.player);
  if (!known) return;
  for (const [i, { activityId, progress: newProgress }] of dailyRecords(turn).entries()) {
    // Any difference is told, not only a rise, so the fall to 0 on a new day reaches the client,
    // too.
    if (known[i] === newProgress.value) continue;
    known[i] = newProgress.value;
    turn.send(new daily.ResActiveProgressUpdatedMsg({ activityId, newProgress }));
  }
});

onSettle(turn => {
  const known = knownWeek.get(turn.player);
  if (!known) return;
  const records = weeklyRecords(turn);
  // Unlike the tasks of the day, which get a message each, all changed tasks of the week go out in
  // one.
  const tasks = records.filter(({ progress }, i) => known[i] !== progress);
  knownWeek.set(
    turn.player,
    records.map(task => task.progress),
  );
  if (tasks.length) turn.send(new wire.ResWeekTaskUpdateMsg({ tasks }));
});

// claims

on(wire.ReqReceiveActivityRewardsMsg, (turn, { activityId }) => {
  const row = tables.q_daily_task.find(activityId);
  // An unknown id leaves the state undefined, and is answered as not done.
  const state = row && dailyRecord(turn, row).rewardsState;
  if (!row || state !== RewardState.claimable) {
    const result = state === RewardState.taken ? DailyClaim.alreadyTaken : DailyClaim.notDone;
    return turn.send(new wire.ResReceiveActivityRewardsMsg({ activityId, result }));
  }
  // The claim must be noted before the reply is built, because `dailyPoints` below counts claimed
  // tasks only.
  today(turn).tasks.push(activityId);
  giveInPassing(turn, row.q_reward);
  turn.send(
    new wire.ResReceiveActivityRewardsMsg({ activityId, result: DailyClaim.granted }),
    new daily.ResActiveLevelUpdatedMsg({ newActiveLevel: dailyPoints(turn) }),
  );
});

on(wire.ReqWeekTaskRewardMsg, (turn, { taskModelId }) => {
  const row = tables.q_weekly_task.find(taskModelId);
  if (!row) return;
  // A task that is not claimable pays nothing, but the player still gets its present record as an
  // answer.
  if (weeklyRecord(turn, row).state === WeekState.claimable) {
    thisWeek(turn).tasks.push(taskModelId);
    giveInPassing(turn, row.q_reward);
  }
  turn.send(new wire.ResWeekTaskRewardMsg({ tasks: weeklyRecord(turn, row), activeVal: weeklyPoints(turn) }));
});

/** Tells whether the box is taken, now or before. */
function takeBox(turn: Turn, box: tables.PointBox | undefined, points: number, taken: number[]): boolean {
  // The points only have to be reached; opening a box does not use them up.
  if (!box || points < box.q_activeValue) return false;
  // A box taken before is not paid again, yet the answer is still true, so a repeated request gets
  // the same reply as the first.
  if (!taken.includes(box.q_id)) {
    taken.push(box.q_id);
    award(turn, contentsOf(box));
  }
  return true;
}

on(daily.ReqReceiveActiveLevelRewardsMsg, (turn, { rewardId }) => {
  const isTaken = takeBox(turn, tables.q_daily_reward.find(rewardId), dailyPoints(turn), today(turn).boxes);
  const result = isTaken ? DailyClaim.granted : DailyClaim.notDone;
  turn.send(new daily.ResReceiveActiveLevelRewardsMsg({ rewardId, result }));
});

on(wire.ReqWeekActiveRewardMsg, (turn, { boxId }) => {
  // A box that is out of reach gets no reply here, while the daily one answers that it is not
  // done.
  if (takeBox(turn, tables.q_weekly_reward.find(boxId), weeklyPoints(turn), thisWeek(turn).boxes))
    turn.send(new wire.ResWeekActiveRewardMsg({ boxId }));
});

/**
 * Counts claimable tasks and boxes together. It builds the message without sending it and leaves
 * `knownDay` alone, so a look at the badge does not hide a change from the next settling.
 */
function waitingToday(turn: Turn): number {
  const { activitySimpleList, activeLevelRewardSimpleList } = dayMessage(turn);
  const all = [...activitySimpleList, ...activeLevelRewardSimpleList];
  return all.filter(({ rewardsState }) => rewardsState === RewardState.claimable).length;
}
badge(TaskFunction.dailyTab, waitingToday);

const TASKS_OF_RESULT = '16';
const DAILY_KIND = 1;

/** A result tells of the daily task that its fight brings on. The fight itself is counted when the panel is sent. */
inEndPanel((turn, zone) => {
  // A fight that no daily task counts gives index -1 and thus the id before the first, for which
  // no row is expected.
  const row = tables.q_daily_task.find(
    FIRST_DAILY + dailyTasks.findIndex(([deed]) => deed === deedOfFight(zone)),
  );
  const record = row && dailyRecord(turn, row);
  // A missing row ends here as well as a task that is already claimable or taken.
  if (record?.rewardsState !== RewardState.open) return undefined;
  // The 1 stands for this fight, which is not counted yet: at 1 of 2 the result already tells the
  // task as done.
  const isDone = record.progress.value + 1 >= record.progress.maxValue;
  return { [TASKS_OF_RESULT]: [record.activityId, Number(isDone), DAILY_KIND].join() };
});

forVeteran(turn => {
  const { player, world } = turn;
  // `noteDeed` adds these to the day, the week and the lifetime counts alike. The week's arena
  // count is then overwritten, so its 2 remain only in the other two.
  const done = { idleBox: 1, summon: 12, boss: 1, arena: 2, gold: 1 } as const;
  for (const [deed, times] of Object.entries(done)) noteDeed(player, world, deed as keyof typeof done, times);
  // As many as his arena tells of.
  thisWeek(turn).deeds.arena = 8;
  // Marks two tasks as claimed without paying their rewards, which gives the veteran their points
  // towards the boxes.
  today(turn).tasks.push(FIRST_DAILY, FIRST_DAILY + 1);
});
