import type { InnerTask, TypedInnerTask } from '../../../data/config/activities/innerActivityTables';
import { type InnerActivityInfo, InnerState } from '../../../data/nodes/activities/innerActivityInfo';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import type { ActivityView } from '../../common/activities/activityView';
import { drawTaskButton, type TaskButton } from '../../common/activities/taskButton';
import { rollRewards } from '../../framework/icons/rewardList';
import { link_Click } from '../../framework/utils/links';

// The rows of tasks, which all seven-day pages share.

export type TaskRow = ActivityView<'sevenDayItem'>;

/** What the rows of all pages have. */
export interface TaskParts {
  text: TaskRow['m_n1'];
  rewards: TaskRow['m_n6'];
  button: TaskRow['m_n7'];
}

/** The `q_task_type` of tasks whose progress isn't shown. */
const UNCOUNTED = 2001;
/** By state: what can be claimed first, what is claimed last. */
const ORDER = [1, 0, 2];

/** A row of a table, with how far the player has come. */
export interface Task<Row extends InnerTask = InnerTask> {
  row: Row;
  state: number;
  progress: number;
  claim(): void;
}

export function taskOf<Row extends InnerTask>(info: InnerActivityInfo, type: number, row: Row): Task<Row> {
  const mission = info.getMission(type, row.q_id);
  return {
    row,
    state: mission?.getBtnProgressState() ?? InnerState.notYet,
    progress: mission?.getBtnProgressValue() ?? 0,
    claim: () => services.data.InnerActivity.reqInnerMissionDo(info.activityId, row.q_id, type),
  };
}

export const isClaimable = ({ state }: Pick<Task, 'state'>): boolean => state === InnerState.ready;
export const isCounted = ({ row }: Task<TypedInnerTask>): boolean => row.q_task_type !== UNCOUNTED;

export const sortedTasks = (info: InnerActivityInfo, rows: readonly TypedInnerTask[]) =>
  rows
    .map(row => taskOf(info, row.q_mission_type, row))
    .sort((a, b) => ORDER[a.state] - ORDER[b.state] || a.row.q_id - b.row.q_id);

/** "progress/target", the first in the colour that tells whether it is enough. */
export function progressText({ progress, row }: Task): string {
  const color = progress >= row.q_target_values ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
  return `${inColor(color, progress)}/${row.q_target_values}`;
}

/** Claims, shows that all is done, or else leads to `go`. */
export function taskButton({ state, claim }: Task, go: (() => void) | undefined): TaskButton | undefined {
  if (state === InnerState.ready) return { look: 'claim', title: lang('132'), tap: claim };
  if (state === InnerState.done) return { look: 'done' };
  return go && { look: 'go', title: lang('gotodo'), tap: go };
}

/** Leads to a function. Nothing for the function 0. */
export const wayTo = (functionId: number): (() => void) | undefined =>
  functionId ? () => link_Click(`Panel_${functionId}`) : undefined;

export const partsOf = ({ m_n1: text, m_n6: rewards, m_n7: button }: TaskRow): TaskParts => ({
  text,
  rewards,
  button,
});

export function drawTask(view: TaskParts, { row }: Task, text: string, button: TaskButton | undefined): void {
  view.text.ubb = text;
  rollRewards(view.rewards, numberPairs(row.q_reward));
  drawTaskButton(view.button, button);
}
