/*
 * Stores what the server reports about the player's tasks and gives the pages sorted lists, reward
 * boxes, texts and red points. The handlers registered in init fill three maps: _Data by kind and
 * model, _activityTasks for the day and weekTasks for the week. The getters work out their results
 * at each read from these maps, the config tables and other data nodes. Reports on tasks and on
 * the week recount their red points once the data is stored. The player's info message clears
 * _Data and the chapter, so that the reports after it start afresh.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { toNumber, warpWords2 } from '../../../framework/utils/text';
import * as daily from '../../../protocol/dailyActivity';
import { ResDrawResultMsg } from '../../../protocol/luckyDraw';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import * as wire from '../../../protocol/tasks';
import { CastleState } from '../../config/battleRoyale/rules';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import {
  type DailyTask,
  q_chaptertarget,
  q_daily_task,
  q_weekly_task,
  TaskProtoManager,
  type WeeklyTask,
} from '../../config/tasks/taskTables';
import { DataNode } from '../dataNode';
import { goalValues } from './goalWords';
import { getOfficeTaskParam } from './officeProgress';
import { boxOf, getPlugRewards, itemPairs, RewardState } from './pointBoxes';
import { dailyRecords, progressText, sortDaily, sortWeekly, WeekState } from './routineTasks';
import { TaskData, TaskKind, TaskStatus } from './taskData';

/** The functions of the tasks, which are also their red points. */
export const TaskFunction = {
  /** The button of the main page, which shows the red points of `daily` and below. */
  button: 230,
  daily: 130,
  dailyTab: 105,
  weekly: 430,
  achievements: 330,
  chapter: 4001,
  battleRoyale: 205,
} as const;
export const DailyClaim = { granted: 1, notDone: 2, alreadyTaken: 3 } as const;

/**
 * A result that isn't listed here shows no tip.
 */
const REFUSALS: Readonly<Record<number, string | undefined>> = {
  [DailyClaim.notDone]: '256',
  [DailyClaim.alreadyTaken]: '192',
};
const ACHIEVEMENT_EVENT = 5;
const GODS_OF_ONE_DRAW = 10;
/** By `WeekState`. */
const STATUS_OF_WEEK = [TaskStatus.running, TaskStatus.claimable, TaskStatus.over];

const tables = TaskProtoManager.Instance;
/**
 * A hidden achievement must not raise a red point, since the list doesn't show the task that
 * caused it.
 */
const isClaimable = (task: TaskData) => task.status === TaskStatus.claimable && task.activityShow;

/** The player's tasks: those of the day and the week, achievements, and those of a chapter and the battle royale. */
export class TaskNode extends DataNode {
  /**
   * After the first report this has an entry for each row of the weekly table, because followWeek
   * fills the gaps.
   */
  readonly weekTasks = new Map<number, wire.WeekTask>();
  /** The points of the week. */
  activeVal = 0;
  /** The chapter whose tasks are open, 0 for none, and 1 once its reward is taken. */
  ChapterId = 0;
  /**
   * chapterTaskParams takes 0 to mean that the chapter's reward may still be due.
   */
  chapterState = 0;
  readonly getPlugRewards = getPlugRewards;
  readonly getOfficeTaskParam = getOfficeTaskParam;

  /** By kind and model. */
  private readonly _Data = new Map<number, Map<number, TaskData>>();
  /**
   * Replaced as a whole by each simple info report. Until the first one it is empty, and progress
   * for an unknown id is ignored.
   */
  private _activityTasks = new Map<number, daily.ActivitySimpleBean>();
  /** The boxes of the week that are taken, and when it ends. */
  private _boxIds: number[] = [];
  private _createTime = 0;

  init(): void {
    this.on(ResMyPlayerInfoMsg, () => this.forgetTold());
    this.followTasks();
    this.followDay();
    this.followWeek();
  }

  override getData(): ReadonlyMap<number, ReadonlyMap<number, TaskData>> {
    return this._Data;
  }

  // the day

  get activityTasks(): daily.ActivitySimpleBean[] {
    return [...this._activityTasks.values()];
  }

  get activityList(): daily.ActivitySimpleBean[] {
    return sortDaily(this.activityTasks);
  }

  get dailyRewardList(): daily.ActiveLevelRewardBean[] {
    const level = services.data.PlayerNewActiveLevelDataNode;
    return tables.q_daily_reward_keys.map(points => {
      const row = tables.get_q_daily_reward_Proto(points)!;
      // A state that the server told wins. For a box it didn't list, boxOf goes by the points:
      // with 60 points a box that needs 50 is claimable and one that needs 80 is open.
      const told = level.activeLevelRewardList.find(({ rewardId }) => rewardId === row.q_id);
      return boxOf(row, level.getData(), told?.rewardsState);
    });
  }

  getDailyRewardItems(activityId: number): daily.ItemCountPairDA[] {
    return itemPairs(q_daily_task.find(activityId)?.q_reward);
  }

  /** How far it has come. */
  getDailyTaskDesc({ q_id }: DailyTask): string {
    const record = this._activityTasks.get(q_id);
    if (!record || record.rewardsState === RewardState.taken) return '';
    const { value, maxValue } = record.progress;
    // The value is capped at the goal, so 7 of 5 is shown as 5/5.
    return progressText(Math.min(value, maxValue), maxValue);
  }

  // the week

  get weeklyTasks(): wire.WeekTask[] {
    return sortWeekly(this.weekTasks.values());
  }

  get activeLevelRewardList(): daily.ActiveLevelRewardBean[] {
    return tables.q_weekly_reward_keys.map(points => {
      const row = tables.get_q_weekly_reward_Proto(points)!;
      // For the week only the ids of taken boxes are stored. For the others undefined is passed,
      // which lets boxOf choose between open and claimable by the week's points.
      return boxOf(row, this.activeVal, this._boxIds.includes(row.q_id) ? RewardState.taken : undefined);
    });
  }

  /** Milliseconds. */
  get leftTime(): number {
    // Works from the end time fixed when the report came, and stays at 0 once the week is over.
    return Math.max(this._createTime - GameUtils.ServerTime, 0);
  }

  getTaskLink(task: wire.WeekTask): string {
    return this.entryOf(task).q_link;
  }

  getTaskDesp(task: wire.WeekTask): string {
    return this.entryOf(task).taskDesp;
  }

  getRewardItems({ taskModelId }: wire.WeekTask): daily.ItemCountPairDA[] {
    return itemPairs(q_weekly_task.find(taskModelId)?.q_reward);
  }

  /** How far it has come. */
  getWeeklyTaskDesc({ q_id, q_fianlValue }: WeeklyTask): string {
    // Searches the sorted list, which leaves out hidden rows, so a hidden task gives an empty text
    // here too.
    const task = this.weeklyTasks.find(({ taskModelId }) => taskModelId === q_id);
    return task ? progressText(task.progress, q_fianlValue) : '';
  }

  ReqWeekTasks(): void {
    this.send(new wire.ReqWeekTasksMsg());
  }

  // achievements

  /** Those that are listed above the others, of which there are none, and the others. */
  get achieveTasks(): [pinned: TaskData[], others: TaskData[]] {
    const tasks = this.tasksOf(TaskKind.achievement).filter(task => task.activityShow);
    const pinnable = tasks.filter(({ top, status }) => top === 1 && status !== TaskStatus.over);
    // The lowest id among the candidates wins, so at most one task is pinned. Without candidates
    // Math.min gives Infinity, which no id equals, and nowTop becomes 0 for each task.
    const pinned = Math.min(...pinnable.map(task => task.modelId));
    for (const task of tasks) task.nowTop = Number(task.modelId === pinned);
    // Status is compared before the pin, so a claimable task stands above a pinned one that is
    // still running. The pin decides only among tasks of the same rank.
    tasks.sort(
      (a, b) =>
        a.sortByStatus - b.sortByStatus ||
        b.nowTop - a.nowTop ||
        a.q_sort - b.q_sort ||
        a.modelId - b.modelId,
    );
    return [[], tasks];
  }

  /** What an achievement asks for. */
  getTaskDesc({ q_activetype, q_value }: { q_activetype: number; q_value: string }): string {
    const template = ModeTextProtoManager.Instance.get_q_tasktype_desc(q_activetype);
    return template && warpWords2(template, goalValues(q_activetype, q_value));
  }

  // the chapter

  get m_q_chaptertarget() {
    return q_chaptertarget.find(this.ChapterId);
  }

  get m_q_chaptertasks() {
    return tables.get_q_chaptertasks(this.ChapterId);
  }

  /** One that the server no longer reports is over. */
  get ChapterTasks(): TaskData[] {
    // Before any report the loop below would show the whole chapter as over, because it takes a
    // missing task for a finished one.
    if (!this.isChapterTold) return [];
    // Tasks with status last are taken out so that the loop can add them again as over, if the
    // chapter's table has them.
    const tasks = this.ownChapterTasks.filter(({ status }) => status !== TaskStatus.last);
    for (const { id, q_value } of this.m_q_chaptertasks) {
      if (tasks.some(({ modelId }) => modelId === id)) continue;
      tasks.push(
        Object.assign(new TaskData(id, TaskKind.chapter, TaskStatus.over), { param: toNumber(q_value) }),
      );
    }
    // Among tasks of equal rank and table order, the one with more progress comes first.
    return tasks.sort(
      (a, b) =>
        a.sortByStatus - b.sortByStatus || a.q_sort - b.q_sort || b.param - a.param || a.modelId - b.modelId,
    );
  }

  /** Those whose reward is taken. */
  get finishedChapterTaskCnt(): number {
    return this.ChapterTasks.filter(({ status }) => status === TaskStatus.over).length;
  }

  get ChapterTaskReward(): daily.ItemCountPairDA[] {
    return itemPairs(this.m_q_chaptertarget?.q_reward);
  }

  /** For the icon on the main page. */
  get chapterTaskParams() {
    const overCount = this.finishedChapterTaskCnt;
    const totalCount = this.m_q_chaptertasks.length;
    // The test of ChapterId keeps the time before a chapter is known from counting as complete,
    // since 0 of 0 would pass the comparison. With 5 of 5 tasks over and state 0, the reward adds
    // one to rpCount.
    const isRewardDue = this.ChapterId > 0 && overCount >= totalCount && this.chapterState === 0;
    return {
      rpCount: this.ownChapterTasks.filter(isClaimable).length + Number(isRewardDue),
      overCount,
      totalCount,
    };
  }

  ReqChapterTaskReward(): void {
    this.send(new wire.ReqChapterTaskRewardMsg({ chapterId: this.ChapterId }));
  }

  /** The first that isn't over. */
  getBattleRoyaleTask(): TaskData | undefined {
    // Sorted by id first, as the map keeps the order in which the tasks were reported.
    return this.tasksOf(TaskKind.battleRoyale)
      .sort((a, b) => a.modelId - b.modelId)
      .find(({ status }) => status === TaskStatus.running || status === TaskStatus.claimable);
  }

  /** The season and the castle may become known after the tasks, so the red point's rule asks for this as well. */
  get brRedPoint(): boolean {
    const { season, myCastle } = services.data.BattleRoyaleNode.getData();
    return (
      season.isStageBegin &&
      myCastle.getState() !== CastleState.out &&
      this.tasksOf(TaskKind.battleRoyale).some(isClaimable)
    );
  }

  // reports

  /** `sclient` 1 tells that a task's reward was given just now. */
  onTaskMsgHandler(
    modelId: number,
    kind: number,
    status?: number,
    params?: readonly wire.TaskParamInfo[],
    sclient = 0,
  ): void {
    // Serves full and partial reports alike. An unknown task is created as running, so a change
    // may arrive before the task itself, and a status or params left out keep their stored values.
    const tasks = this._Data.get(kind) ?? new Map<number, TaskData>();
    const task = tasks.get(modelId) ?? new TaskData(modelId, kind, TaskStatus.running);
    this._Data.set(kind, tasks.set(modelId, task));
    task.status = status ?? task.status;
    task.updataParams(params);
    // The stored status is tested after the update: with sclient 1, a status of 1000 shows the
    // reward and 100 doesn't.
    if (sclient === 1 && task.status > TaskStatus.claimable) this.onTaskRewardHandler(task);
  }

  onTaskRewardHandler(task: TaskData): void {
    const { rewardItem, rewardGod: rollItems, type } = task;
    const count = rollItems.length;
    if (rewardItem.length) services.windows.showItems(rewardItem.map(one => [one.itemId, one.itemCount, 1]));
    if (count) {
      // The gods are shown in the window for draws, which takes a draw result, so one is put
      // together here from the task's rewards. The flag after it is true for up to ten gods.
      const draw = new ResDrawResultMsg({ type, count, rollItems });
      services.windows.showSimulatedDraw(draw, count <= GODS_OF_ONE_DRAW, () => {});
    }
    if (type === TaskKind.achievement) SDKOperate.fireBaseNotify(ACHIEVEMENT_EVENT, 'achieve', task.taskDesp);
  }

  _setTaskRedPoint(): void {
    const { RPData } = services.data;
    const claimable = (kind: number) => this.tasksOf(kind).filter(isClaimable).length;
    // A kind that hasn't been reported leaves its red point untouched. Once reported it stays in
    // the map, so a count of 0 then clears the point.
    if (this._Data.has(TaskKind.achievement))
      RPData.clientSetRP(TaskFunction.achievements, claimable(TaskKind.achievement), TaskFunction.daily);
    // Counts the claimable tasks of the current chapter and the chapter's own reward if that is
    // due.
    if (this.isChapterTold) RPData.clientSetRP(TaskFunction.chapter, this.chapterTaskParams.rpCount);
    if (this._Data.has(TaskKind.battleRoyale))
      RPData.clientSetRP(
        TaskFunction.battleRoyale,
        this.brRedPoint ? claimable(TaskKind.battleRoyale) + 1 : 0,
      );
  }

  _setWeekTaskRedPoint(): void {
    // Starts from weeklyTasks, so hidden tasks don't count. With 2 claimable tasks and 1 claimable
    // box the red point is set to 3.
    const tasks = this.weeklyTasks.filter(({ state }) => state === WeekState.claimable);
    const boxes = this.activeLevelRewardList.filter(box => box.rewardsState === RewardState.claimable);
    services.data.RPData.clientSetRP(TaskFunction.weekly, tasks.length + boxes.length, TaskFunction.daily);
  }

  /**
   * Gives a new array at each call, so callers may sort it in place without disturbing the map. It
   * is empty for a kind that hasn't been reported.
   */
  private tasksOf(kind: number): TaskData[] {
    return [...(this._Data.get(kind)?.values() ?? [])];
  }

  /** The tasks of a chapter come with the achievements, unless all of them are over. */
  private get isChapterTold(): boolean {
    return this._Data.has(TaskKind.chapter) || this._Data.has(TaskKind.achievement);
  }

  private get ownChapterTasks(): TaskData[] {
    // Tasks of an earlier chapter stay in the map when ChapterId moves on, so they have to be
    // filtered out by the chapter in their row.
    return this.tasksOf(TaskKind.chapter).filter(({ q_chapter }) => q_chapter === this.ChapterId);
  }

  /** A weekly task is worded as any other of its kind of goal. */
  private entryOf({ taskModelId, state, progress }: wire.WeekTask): TaskData {
    const row = q_weekly_task.find(taskModelId);
    // fromRowOf has no table for type 0, so the constructor leaves the goal empty and setGoal
    // supplies it below. The states 0, 1 and 2 become 50, 100 and 1000. The entry is built for one
    // reading and isn't stored.
    const entry = Object.assign(new TaskData(taskModelId, 0, STATUS_OF_WEEK[state]), { param: progress });
    entry.setGoal(row?.q_tasktype ?? 0, String(row?.q_fianlValue ?? ''));
    return entry;
  }

  /** What a login tells anew by itself, and the chapter, which may have ended with a lost answer. */
  private forgetTold(): void {
    const { RPData } = services.data;
    this.ChapterId = this.chapterState = 0;
    // With the map empty, _setTaskRedPoint leaves the points cleared below alone until new reports
    // come. The maps of the day and the week are kept, as their next full report replaces them.
    this._Data.clear();
    for (const id of [TaskFunction.achievements, TaskFunction.dailyTab])
      RPData.clientSetRP(id, 0, TaskFunction.daily);
    RPData.setSubKey(TaskFunction.button, TaskFunction.daily);
    for (const id of [TaskFunction.chapter, TaskFunction.battleRoyale]) RPData.clientSetRP(id, 0);
  }

  private followTasks(): void {
    // Registers a handler so that the red points are recounted after each of these messages, and
    // only once its data is stored.
    const follow = <M extends object>(type: new () => M, take: (message: M) => void) =>
      this.on(type, message => {
        take(message);
        this._setTaskRedPoint();
      });
    const take = ({ modelId, type, status, params }: wire.TaskInfo) =>
      this.onTaskMsgHandler(modelId, type, status, params);
    follow(wire.ResTaskInfosMsg, ({ tasks }) => tasks.forEach(take));
    follow(wire.ResAddNewTaskMsg, ({ info }) => take(info));
    // This message brings no params, so undefined is passed and the progress stays. It is the only
    // one that hands on sclient, so only here can a reward be shown.
    follow(wire.ResTaskStatusChangeMsg, ({ modelId, type, status, sclient }) =>
      this.onTaskMsgHandler(modelId, type, status, undefined, sclient),
    );
    follow(wire.ResTaskParamsChangeMsg, ({ modelId, type, params }) =>
      this.onTaskMsgHandler(modelId, type, undefined, params),
    );
    follow(wire.ResChapterTaskInfoMsg, ({ chapterId, state }) => {
      this.ChapterId = chapterId;
      this.chapterState = state;
    });
    follow(wire.ResChapterTaskRewardMsg, ({ chapterId }) => {
      // The ids must be compared before ChapterId is overwritten. In chapter 3 an answer of 3
      // keeps the chapter and sets the state to 1, its reward taken; an answer of 4 opens the next
      // one with state 0.
      this.chapterState = Number(chapterId === this.ChapterId);
      this.ChapterId = chapterId;
    });
  }

  private followDay(): void {
    this.on(daily.ResDailyActivitySimpleInfoMsg, ({ activitySimpleList }) => {
      this._activityTasks = dailyRecords(activitySimpleList);
    });
    this.on(daily.ResActiveProgressUpdatedMsg, ({ activityId, newProgress }) => {
      const record = this._activityTasks.get(activityId);
      if (!record) return;
      record.progress = newProgress;
      // The handler gets progress but no state, so reaching the goal turns an open record
      // claimable here. A record that is already taken stays so.
      if (newProgress.value >= newProgress.maxValue && record.rewardsState === RewardState.open)
        record.rewardsState = RewardState.claimable;
    });
    this.onQuietly(wire.ResReceiveActivityRewardsMsg, ({ activityId, result }) => {
      const record = this._activityTasks.get(activityId);
      const refusal = record && REFUSALS[result];
      // A refused claim ends with its tip: the record keeps its state and notify isn't reached.
      if (refusal) return services.floatTip(lang(refusal));
      if (record && result === DailyClaim.granted) record.rewardsState = RewardState.taken;
      this.notify();
    });
  }

  private followWeek(): void {
    // Merges the given tasks by id and adds a blank one for each table row still missing. It ends
    // by counting the red point, which reads activeVal and _boxIds, so callers must set those
    // first.
    const take = (tasks: readonly wire.WeekTask[]) => {
      for (const task of tasks) this.weekTasks.set(task.taskModelId, task);
      for (const { q_id: taskModelId } of q_weekly_task.values())
        if (!this.weekTasks.has(taskModelId))
          this.weekTasks.set(taskModelId, new wire.WeekTask({ taskModelId }));
      this._setWeekTaskRedPoint();
    };
    this.on(wire.ResWeekTasksMsg, ({ task, activeVal, boxIds, createTime }) => {
      // Only this full report empties the map, so that tasks of an earlier week don't linger; the
      // messages below merge into it.
      this.weekTasks.clear();
      this.activeVal = activeVal;
      this._boxIds = boxIds;
      // The message carries the time that is left, which is turned into an end time once. With a
      // server time of 1000000 and 60000 left the end is 1060000, and at 1020000 leftTime gives
      // 40000.
      this._createTime = GameUtils.ServerTime + Number(createTime);
      take(task);
    });
    this.on(wire.ResWeekTaskRewardMsg, ({ tasks, activeVal }) => {
      this.activeVal = activeVal;
      // Despite its name, `tasks` is a single task in this message, so it is wrapped in a list.
      take([tasks]);
    });
    this.on(wire.ResWeekTaskUpdateMsg, ({ tasks }) => take(tasks));
    this.onQuietly(wire.ResWeekActiveRewardMsg, ({ boxId }) => {
      // Checked before the id is added, since afterwards it would be found each time. The result
      // also decides below which node tells its listeners.
      const isNew = !this._boxIds.includes(boxId);
      if (isNew) this._boxIds.push(boxId);
      // There is nothing to merge; the call recounts the red point now that the box is among the
      // taken ones.
      take([]);
      // Whoever shows the boxes listens there.
      (isNew ? services.data.PlayerNewActiveLevelDataNode : this).updateNotify.dispatch();
    });
  }
}
