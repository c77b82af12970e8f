/*
 * Builds the list of red packets that the player may send, mixed with the tasks that would earn
 * more. listUnsent picks from the earned packets and the configured tasks by type, then wraps each
 * pick in one common shape.
 */
import { NoSendRedPacketBean } from '../../../protocol/guildHelp';
import { GuildPkgManager, type PacketTask, q_redenvel_conditions } from '../../config/guild/guildPkgManager';
import { GuildConfigManager } from '../../config/guild/guildRights';

/**
 * The values serve for sorting too: the higher state comes first.
 */
export const UnsentState = { toEarn: 0, earned: 1 } as const;

/** A red packet that the player has earned and may send, or the task that earns the next. */
export class NoSendRedPacketInfo {
  readonly type: number;
  readonly taskId: number;
  readonly taskType: number;
  readonly state: number;
  /**
   * Set for earned packets; a task still to be earned has none.
   */
  readonly redId?: bigint;
  readonly createTime?: bigint;
  readonly endTime?: bigint;

  constructor(source: NoSendRedPacketBean | PacketTask) {
    // The class decides, so an earned packet must be a real instance and not a plain object with
    // the same fields.
    const isEarned = source instanceof NoSendRedPacketBean;
    this.type = isEarned ? source.type : source.q_type;
    this.taskId = isEarned ? source.taskId : source.q_id;
    this.taskType = q_redenvel_conditions.get(this.taskId)?.q_activetype ?? 0;
    this.state = isEarned ? UnsentState.earned : UnsentState.toEarn;
    if (!isEarned) return;
    this.redId = source.redId;
    this.createTime = source.createTime;
    this.endTime = source.endTime;
  }
}

/** Of most types of tasks only one packet is listed: the first that is earned, or else the next to earn. */
export function listUnsent(
  earned: readonly NoSendRedPacketBean[],
  doneTasks: readonly number[],
): NoSendRedPacketInfo[] {
  const { byPassPkgTypes } = GuildConfigManager.Instance;
  const newestFirst = earned.toSorted((a, b) => Number(b.createTime - a.createTime));
  const sortOf = (taskId: number) => q_redenvel_conditions.get(taskId)?.q_red_sort ?? 0;
  const listed = [...GuildPkgManager.Instance.q_redenvel_conditions_proto_types].flatMap(([type, tasks]) => {
    const packets = newestFirst.filter(({ taskId }) => tasks.some(task => task.q_id === taskId));
    // Types in this list show all their earned packets, newest first, and then each task without
    // one, whether done or not.
    if (byPassPkgTypes.includes(type))
      return [...packets, ...tasks.filter(task => !packets.some(({ taskId }) => taskId === task.q_id))];
    const open = tasks.filter(task => !doneTasks.includes(task.q_id));
    // An earned packet with sort 3 wins over an open task with sort 1, since packets stand in
    // front. With no packet and all tasks done, the type adds nothing.
    return [
      ...packets.sort((a, b) => sortOf(a.taskId) - sortOf(b.taskId)),
      ...open.sort((a, b) => a.q_red_sort - b.q_red_sort),
    ].slice(0, 1);
  });
  // Earned ones first, then by task type; ties keep the order in which they were picked.
  return listed
    .map(source => new NoSendRedPacketInfo(source))
    .sort((a, b) => b.state - a.state || a.taskType - b.taskType);
}
