/*
 * Holds what the server has said about invitations: the player's code, the rewards for inviting,
 * and the friends who came. The tasks of an invited player aren't stored here but read from the
 * task node when needed. Both reward lists are filled up from the config tables, so a screen can
 * show rewards the server hasn't mentioned. Changes are told through one event without contents,
 * after which listeners read the fields again.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { MissionInfo, ProgressBeanInvitation } from '../../../protocol/invitation';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { TaskParamInfo } from '../../../protocol/tasks';
import { q_tasktype } from '../../config/tasks/taskTables';
import { q_invitation_reward, q_invited_reward } from '../../config/welfare/wxProtoMgr';
import { RoleInfo } from '../society/roleInfo';
import { TaskData, TaskKind, TaskStatus } from '../tasks/taskData';

export const INVITATIONS = 109;

const isFinished = ({ progress }: MissionInfo) => progress.value >= progress.maxValue;
const invitedTasks = () => [...(services.data.taskNode.getData().get(TaskKind.invitation)?.values() ?? [])];

/**
 * Goes from the inviting reward to its task, then to the task's type and that type's sort number.
 * A gap on the way gives 0, which puts the reward before those with a positive number.
 */
function placeOf({ id }: MissionInfo): number {
  const task = q_invited_reward.find(q_invitation_reward.find(id)?.q_task_id ?? 0);
  return (task && q_tasktype.find(task.q_task_type)?.q_sort) ?? 0;
}

/** Rewards for inviting friends and for having been invited. */
export class InviteModel {
  static readonly MSG_UPDATE_INVITE = 'msg_update_invite';

  /** The player's own code, how often it was redeemed, and whether he has used another's. */
  iCode = '';
  iCount = 0;
  useFlg = 0;
  iMis: MissionInfo[] = [];
  /** Those whom he has invited, by id, and on how many pages they stand. */
  readonly roles = new Map<string, RoleInfo>();
  Page = 1;
  readonly pageNum = 15;
  get_reward = false;
  funcOpen = false;

  init(): void {
    this.iCode = '';
    this.iCount = this.useFlg = 0;
    this.iMis = [];
    this.roles.clear();
    this.Page = 1;
    this.get_reward = false;
    // Comes after get_reward is reset, because closing sets the mark from it.
    this.updateFuncState(false);
    this.changed();
  }

  changed(): void {
    MsgDispatcher.Instance.sendEvent(InviteModel.MSG_UPDATE_INVITE);
  }

  /**
   * Sends no event itself, so listeners hear of the new list only when something calls changed()
   * afterwards.
   */
  initiMissions(missions: MissionInfo[]): void {
    this.iMis = missions;
    this.get_reward = missions.some(mission => mission.alreadyReceived === 0 && isFinished(mission));
  }

  updateiMission(id: number): void {
    const taken = this.iMis.filter(mission => mission.id === id && mission.alreadyReceived !== 1);
    for (const mission of taken) mission.alreadyReceived = 1;
    if (taken.length) this.changed();
  }

  /** The rewards for inviting, also those of which the server has said nothing. */
  get iMission(): MissionInfo[] {
    const untold = q_invitation_reward
      .values()
      .filter(({ q_id }) => !this.iMis.some(({ id }) => id === q_id))
      .map(
        ({ q_id, q_value }) =>
          new MissionInfo({ id: q_id, progress: new ProgressBeanInvitation({ maxValue: q_value }) }),
      );
    // Unclaimed before claimed, finished before unfinished, then by table order, more progress and
    // lower id. So a reward ready to be claimed stands at the top. The array is new, which leaves
    // iMis in its own order.
    return [...untold, ...this.iMis].sort(
      (a, b) =>
        a.alreadyReceived - b.alreadyReceived ||
        Number(isFinished(b)) - Number(isFinished(a)) ||
        placeOf(a) - placeOf(b) ||
        b.progress.value - a.progress.value ||
        a.id - b.id,
    );
  }

  /** The same for the tasks of one who was invited. */
  get bMission(): TaskData[] {
    const tasks = invitedTasks();
    const untold = q_invited_reward
      .values()
      .filter(({ id }) => !tasks.some(({ modelId }) => modelId === id))
      .map(({ id }) => new TaskData(id, TaskKind.invitation, TaskStatus.waiting, [new TaskParamInfo()]));
    return [...untold, ...tasks].sort(
      (a, b) =>
        a.sortByStatus - b.sortByStatus || a.q_sort - b.q_sort || b.param - a.param || a.modelId - b.modelId,
    );
  }

  updateRoles(total: number, roles: readonly RoleSimpleBean[]): void {
    // 31 friends at 15 a page make 3 pages, and none make 0.
    this.Page = Math.ceil(total / this.pageNum);
    for (const role of roles) {
      const known = this.roles.get(String(role.roleId));
      // A known friend keeps his object and gets new values, so a screen that holds it stays
      // right. Friends missing from this batch are kept.
      if (known) known.setRoleInfo(role);
      else this.roles.set(String(role.roleId), new RoleInfo(role));
    }
  }

  get iRoles(): RoleInfo[] {
    return [...this.roles.values()].sort(
      (a, b) => b.level - a.level || Number(b.fightPower) - Number(a.fightPower),
    );
  }

  updateFuncState(open: boolean): void {
    const { RPData } = services.data;
    this.funcOpen = open;
    // While closed, the mark shows whether a reward is waiting on either side. While open it is
    // set to 1 unless it is there already.
    if (!open) RPData.clientSetRP(INVITATIONS, Number(this.get_reward || this.has_reward));
    else if (!RPData.hasRP(INVITATIONS)) RPData.clientSetRP(INVITATIONS, 1);
    this.changed();
  }

  /** Kind 0 is inviting, any other being invited. */
  getRpState(kind: number): boolean {
    return kind === 0 ? this.get_reward : this.has_reward || this.funcOpen;
  }

  get has_reward(): boolean {
    // Worked out at each call, so it follows the task node without being told, unlike the stored
    // get_reward.
    return invitedTasks().some(task => task.status === TaskStatus.claimable);
  }
}
