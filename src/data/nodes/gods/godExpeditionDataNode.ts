import { hasTold, orders } from '../../../core/orders';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/godExpedition';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { WireMessage } from '../../../protocol/wire';
import { EXPEDITION_SCROLLS } from '../../config/currencies';
import { EXPEDITION_BUTTONS, MissionState, q_godexped_cond } from '../../config/gods/godExpeditionTables';
import { DataNode } from '../dataNode';

const STATE_ORDER: readonly number[] = [MissionState.done, MissionState.offered, MissionState.running];

/** The missions on which the player sends his gods. */
export class GodExpeditionDataNode extends DataNode {
  private m_godExpeditionTasks: wire.GodExpedTask[] = [];
  private m_curRefresh = 0;
  /** When each mission's remaining time was told. */
  private readonly m_taskRecvTimes = new Map<bigint, number>();
  /** The gods who were sent off, until the server has answered. */
  private readonly leaving = new OwnChoices<bigint, true>();

  init(): void {
    this._clearData();
    // Missions go on over a lost connection.
    this.onQuietly(ResMyPlayerInfoMsg, () => this.askAnew());
    // Each day brings others, and free refreshes.
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, this.askAnew);
    this.on(wire.ResGodExpedInfoMsg, ({ tasks, refreshCnt }) => {
      this._clearData();
      this.m_curRefresh = refreshCnt;
      this.addTasks(tasks);
    });
    this.on(wire.ResGodExpedRefreshMsg, ({ tasks, refreshCnt }) => {
      this.m_curRefresh = refreshCnt;
      this.removeTasks(task => task.state === MissionState.offered);
      this.addTasks(tasks);
    });
    this.on(wire.ResGodExpedStartMsg, ({ task }) => {
      if (this.getTask(task.taskId)) this.addTasks([task]);
    });
    this.on(wire.ResGodExpedStateChangeMsg, wire.ResGodExpedSpeedupMsg, ({ taskId }) => this.finish(taskId));
    this.on(wire.ResGodExpedRewardMsg, ({ taskId }) => this.removeTasks(task => task.taskId === taskId));
    this.on(wire.ResGodExpedOneKeyRewardMsg, ({ taskIds }) =>
      this.removeTasks(task => taskIds.includes(task.taskId)),
    );
    // The player may have gone on to another screen.
    this.onQuietly(wire.ResGodExpedRewardMsg, wire.ResGodExpedOneKeyRewardMsg, ({ items }) =>
      services.windows.showHappyGetDialog(items),
    );
  }

  get godExpeditionTasks(): readonly wire.GodExpedTask[] {
    return this.m_godExpeditionTasks;
  }

  get curRefresh(): number {
    return this.m_curRefresh;
  }

  get godExpeditionReel(): number {
    return services.data.CharactorNode.getItemCount(EXPEDITION_SCROLLS) ?? 0;
  }

  get hasReward(): boolean {
    return this.m_godExpeditionTasks.some(task => task.state === MissionState.done);
  }

  getTask(taskId: bigint): wire.GodExpedTask | undefined {
    return this.m_godExpeditionTasks.find(task => task.taskId === taskId);
  }

  /** Milliseconds. */
  getRemainTime(taskId: bigint): number {
    const task = this.getTask(taskId);
    if (task?.state !== MissionState.running) return 0;
    const passed = clock.wallTime() - (this.m_taskRecvTimes.get(taskId) ?? 0);
    return Math.max(Number(task.remainTime) - passed, 0);
  }

  /** A god is out until the reward of its mission is collected. */
  isGodGoout(godId: bigint): boolean {
    return !!this.leaving.get(godId) || this.m_godExpeditionTasks.some(task => task.godIds.includes(godId));
  }

  /** The server still has to handle the order that begins this mission. */
  isStarting(taskId: bigint): boolean {
    return isHandling(new wire.ReqGodExpedStartMsg({ taskId }));
  }

  /** The same for an order that brings gods home at once. */
  get isSpeedingUp(): boolean {
    return this.m_godExpeditionTasks.some(({ taskId }) =>
      isHandling(new wire.ReqGodExpedSpeedupMsg({ taskId })),
    );
  }

  // requests

  reqGodExpedInfo(): void {
    this.send(new wire.ReqGodExpedInfoMsg());
  }

  reqGodExpedRefresh(): void {
    this.send(new wire.ReqGodExpedRefreshMsg());
  }

  reqGodExpedStart(taskId: bigint, godIds: bigint[]): void {
    this.send(new wire.ReqGodExpedStartMsg({ taskId, godIds }));
    this.leaving.note(...godIds.map(id => [id, true] as const));
  }

  reqSpeedup(taskId: bigint): void {
    this.send(new wire.ReqGodExpedSpeedupMsg({ taskId }));
  }

  reqGodExpedReward(taskId: bigint): void {
    this.send(new wire.ReqGodExpedRewardMsg({ taskId }));
  }

  reqGodExpedOneKeyReward(): void {
    this.send(new wire.ReqGodExpedOneKeyRewardMsg());
  }

  private askAnew(): void {
    if (this.m_godExpeditionTasks.length) this.reqGodExpedInfo();
  }

  // what the server tells

  protected override notify(): void {
    this._checkTaskHaveReward();
    super.notify();
  }

  /** Until the missions have come only the server can count. */
  private _checkTaskHaveReward(): void {
    if (!hasTold(wire.ResGodExpedInfoMsg)) return;
    for (const id of EXPEDITION_BUTTONS) services.data.RPData.clientSetRP(id, this.hasReward ? 1 : 0);
  }

  /** A mission that is known already gives way. */
  private addTasks(tasks: readonly wire.GodExpedTask[]): void {
    this.removeTasks(known => tasks.some(task => task.taskId === known.taskId));
    for (const { taskId } of tasks) this.m_taskRecvTimes.set(taskId, clock.wallTime());
    this.m_godExpeditionTasks = [...this.m_godExpeditionTasks, ...tasks].sort(mostUrgentFirst);
  }

  private removeTasks(goes: (task: wire.GodExpedTask) => boolean): void {
    for (const { taskId } of this.m_godExpeditionTasks.filter(goes)) this.m_taskRecvTimes.delete(taskId);
    this.m_godExpeditionTasks = this.m_godExpeditionTasks.filter(task => !goes(task));
  }

  /** The mission keeps its place, so that no other one slips under the player's finger. */
  private finish(taskId: bigint): void {
    const task = this.getTask(taskId);
    if (!task) return;
    task.state = MissionState.done;
    task.remainTime = 0n;
    this.m_taskRecvTimes.set(taskId, clock.wallTime());
  }

  private _clearData(): void {
    this.removeTasks(() => true);
    this.m_curRefresh = 0;
  }
}

const isHandling = (order: WireMessage) => orders.isHandling(order);

function mostUrgentFirst(a: wire.GodExpedTask, b: wire.GodExpedTask): number {
  const quality = (task: wire.GodExpedTask) => q_godexped_cond.get(task.conditionId)?.q_quality ?? 0;
  return (
    STATE_ORDER.indexOf(a.state) - STATE_ORDER.indexOf(b.state) ||
    quality(b) - quality(a) ||
    Number(a.taskId - b.taskId)
  );
}
