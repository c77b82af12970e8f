import { num, table } from '../table';

export const q_daily_task = table('q_daily_task', { q_id: num, q_task_desc: num });
export const q_weekly_task = table('q_weekly_task', { q_id: num, q_taskDesc: num });

export class DailyProtoManager {
  static readonly Instance = new DailyProtoManager();
  readonly getProto = q_daily_task.find;
}

export class TaskProtoManager {
  static readonly Instance = new TaskProtoManager();
  readonly get_q_weekly_task_Proto = q_weekly_task.find;
}
