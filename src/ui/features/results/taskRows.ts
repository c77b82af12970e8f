/*
 * Turns the text that lists a fight's tasks into sorted entries and draws them one row at a time.
 * taskEntries parses and orders the list once. onTaskRender then serves one index of it, taking
 * the texts from the config table that belongs to the entry's kind. The texts aren't kept, so each
 * drawing looks them up again.
 */
import { q_officeactive } from '../../../data/config/achieveProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_daily_task, q_weekly_task } from '../../../data/config/tasks/taskTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import type { Part } from './resultView';

/** A task that the fight has advanced. */
export interface TaskEntry {
  id: number;
  state: number;
  kind: number;
}

const Kind = { office: 0, daily: 1, weekly: 2 } as const;
const KIND_ORDER: readonly number[] = [Kind.daily, Kind.weekly, Kind.office];
const STATE_ORDER = [1, 0];

/** Of "id,state,kind;id,state", in the order in which they are shown. */
export function taskEntries(text: string): TaskEntry[] {
  // "7,1;8,0,1" gives task 7 with state 1 as an office task and task 8 with state 0 as a daily
  // one, and 8 comes first because the kind outweighs the state. A kind or state that the order
  // lists don't hold has index -1 and sorts before the others.
  return numberPairs(text)
    .map(([id, state = 0, kind = Kind.office]) => ({ id, state, kind }))
    .sort(
      (a, b) =>
        KIND_ORDER.indexOf(a.kind) - KIND_ORDER.indexOf(b.kind) ||
        STATE_ORDER.indexOf(a.state) - STATE_ORDER.indexOf(b.state),
    );
}

export function onTaskRender(entries: readonly TaskEntry[], index: number, row: Part<'Task'>): void {
  // A task without a config row leaves the prefix alone in the row, and an unknown kind leaves all
  // three texts empty.
  const [prefix = '', description = '', progress = ''] = textsOf(entries[index]);
  row.m_state.selectedIndex = entries[index].state === 0 ? 0 : 1;
  row.m_desc.html = `${prefix} ${description}`;
  row.m_progress.html = progress;
}

function textsOf({ id, kind }: TaskEntry): (string | undefined)[] {
  const tasks = services.data.taskNode;
  const texts = ModeTextProtoManager.Instance;
  const goalText = (q_activetype: number, value: string | number) =>
    UBB2HTML(tasks.getTaskDesc({ q_activetype, q_value: String(value) }));
  if (kind === Kind.office) {
    const task = q_officeactive.get(id);
    return [lang('554'), task && goalText(task.q_activetype, task.q_value)];
  }
  if (kind === Kind.daily) {
    const task = q_daily_task.find(id);
    return [
      lang('553'),
      task && (texts.get_q_daily_task_desc(task.q_task_desc) || task.q_task_name),
      task && tasks.getDailyTaskDesc(task),
    ];
  }
  if (kind !== Kind.weekly) return [];
  const task = q_weekly_task.find(id);
  return [
    lang('1501'),
    task && (texts.get_q_weekly_task_desc(task.q_taskDesc) || goalText(task.q_tasktype, task.q_fianlValue)),
    task && tasks.getWeeklyTaskDesc(task),
  ];
}
