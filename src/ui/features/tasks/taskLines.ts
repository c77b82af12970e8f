/*
 * Turns daily tasks, weekly tasks and goals into one shape, TaskLine, and draws that shape into a
 * row. The daily and weekly builders join the state sent by the server with a config row found by
 * id, and still give a line when there is no such row. Each line carries its own claim, so whoever
 * wires the buttons needn't know the family. drawLine takes the finished line and decides from its
 * flags and the player's level which buttons are seen.
 */
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { funcHasOpen, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { q_daily_task, q_weekly_task } from '../../../data/config/tasks/taskTables';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { RewardState } from '../../../data/nodes/tasks/pointBoxes';
import { WeekState } from '../../../data/nodes/tasks/routineTasks';
import { type TaskData, TaskStatus } from '../../../data/nodes/tasks/taskData';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber } from '../../../framework/utils/text';
import type { ActivitySimpleBean } from '../../../protocol/dailyActivity';
import { ReqReceiveActivityRewardsMsg, ReqWeekTaskRewardMsg, type WeekTask } from '../../../protocol/tasks';
import type { Reward, TaskRow } from './parts';

/**
 * Used as an itemId, so that points can stand in the same list of rewards as items.
 */
export const DAILY_POINTS = -13;
export const WEEKLY_POINTS = -14;

/** A task of any family, as its row shows it. */
export interface TaskLine {
  /** No other task has it, of whatever family. */
  key: string;
  /** With markup. */
  description: string;
  hint: string;
  rewards: readonly Reward[];
  isRunning: boolean;
  isClaimable: boolean;
  isTaken: boolean;
  isPinned?: boolean;
  level?: number;
  /** Where "go" leads: a link, or a target of the daily tasks. `null` leads nowhere, and "" has no button. */
  goal: string | number | null;
  /**
   * Asks for the reward. The flags of this line stay as they were built, so the row changes only
   * when a new line is drawn.
   */
  claim(): void;
}

const texts = ModeTextProtoManager.Instance;
const send = (request: object) => MsgDispatcher.Instance.sendNetData(request);

export function dailyLine({ activityId, progress, rewardsState }: ActivitySimpleBean): TaskLine {
  const row = q_daily_task.find(activityId);
  const isTaken = rewardsState === RewardState.taken;
  const { value, maxValue } = progress;
  // The count stops at the target: 12 of 10 is shown as 10/10.
  const count = `（<font color='#00FF00'>${Math.min(value, maxValue)}</font>/${maxValue}）`;
  const points = { itemId: DAILY_POINTS, itemCount: row?.q_activeValue ?? 0 };
  return {
    key: `day ${activityId}`,
    description: `${row?.q_task_name ?? ''}${isTaken ? '' : count}`,
    hint: row ? texts.get_q_daily_task_desc(row.q_task_desc) : '',
    rewards: [...services.data.taskNode.getDailyRewardItems(activityId), points],
    isRunning: rewardsState === RewardState.open,
    isClaimable: rewardsState === RewardState.claimable,
    isTaken,
    level: row?.q_need_minLv,
    goal: row?.q_uitype ?? null,
    claim: () => send(new ReqReceiveActivityRewardsMsg({ activityId })),
  };
}

export function weeklyLine(task: WeekTask): TaskLine {
  const { taskNode } = services.data;
  const { taskModelId, state } = task;
  const row = q_weekly_task.find(taskModelId);
  // Without a config row there is no entry for points at all, whereas dailyLine lists one with a
  // count of 0.
  const points = row ? [{ itemId: WEEKLY_POINTS, itemCount: row.q_activeValue }] : [];
  return {
    key: `week ${taskModelId}`,
    description: UBB2HTML(taskNode.getTaskDesp(task)),
    hint: row ? texts.get_q_weekly_task_desc(row.q_taskDesc) : '',
    rewards: [...taskNode.getRewardItems(task), ...points],
    isRunning: state === WeekState.running,
    isClaimable: state === WeekState.claimable,
    isTaken: state === WeekState.taken,
    level: row?.q_limteLv,
    goal: taskNode.getTaskLink(task),
    claim: () => send(new ReqWeekTaskRewardMsg({ taskModelId })),
  };
}

/** An achievement, or a task of the chapter. */
export function entryLine(task: TaskData): TaskLine {
  // Only a running task gets a level; 0 keeps a claimable or taken one from being locked. An empty
  // q_link stays empty and takes the button away, while a link whose q_skip isn't 1 becomes null
  // and keeps it.
  return {
    key: `goal ${task.modelId}`,
    description: UBB2HTML(task.taskDesp),
    hint: '',
    rewards: task.rewardItem,
    isRunning: task.status === TaskStatus.running,
    isClaimable: task.status === TaskStatus.claimable,
    isTaken: task.status === TaskStatus.over,
    isPinned: task.nowTop === 1,
    level: task.status === TaskStatus.running ? levelOf(task.q_link) : 0,
    goal: task.q_link && (task.q_skip === 1 ? task.q_link : null),
    claim: () => task.onTaskClickHandler(),
  };
}

/** At which the function opens to which a link leads. The server may have opened it before. */
function levelOf(link: string): number | undefined {
  // The id is what follows the first underscore, as 127 does in "Panel_127".
  const id = toNumber(link.split('_')[1]);
  // Both 0 and undefined, the latter for an id without a row, end as level 0 in drawLine and lock
  // nothing.
  return funcHasOpen(id) ? 0 : q_funcopen.find(id)?.q_needlv;
}

/** All of a row but its rewards and what its buttons do. */
export function drawLine(row: TaskRow, line: TaskLine, style: number): void {
  const { level = 0 } = line;
  // With level 10 the row is locked at 9 and open at 10. A locked row hides "go", "get" and the
  // mark of a taken task alike, and shows the needed level instead.
  const isOpen = playerLevel() >= level;
  row.m_type.selectedIndex = style;
  row.m_top.selectedIndex = Number(!!line.isPinned);
  row.m_description.html = line.description;
  row.m_frequency.text = line.hint;
  row.m_Button_Go.title = lang('gotodo');
  // Compared with "" and not tested for truth: a null goal must keep its button.
  row.m_Button_Go.visible = isOpen && line.isRunning && line.goal !== '';
  row.m_Button_Get.title = lang('132');
  row.m_Button_Get.visible = isOpen && line.isClaimable;
  row.m_yilingqu.visible = isOpen && line.isTaken;
  row.m_Button_Limit.visible = !isOpen;
  row.m_Button_Limit.text = lang('funcopen_3', level);
}
