/*
 * Runs the cooldown of one activity button, which is found by activity, mission and controller
 * index. `startTimer` writes the cooldown to the node's shared table, then a tick each second
 * reads the rest back and hands it to the update callback, or ends the loop and calls the
 * completion callback. The ids and the cooldown must be set before `startTimer`.
 */
import type { RechargeTimeInfo } from '../../../data/nodes/activities/rechargeTimeMgr';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';

const table = () => services.data.ActivityNode.rechargeTime;

/** One button's view of the waiting times that the activity node keeps. */
export class ActivityButtonTimer<Param = unknown, Param2 = unknown> {
  private m_activityId = 0n;
  private m_missionIndex = 0;
  private m_ctrlIndex = 0;
  private m_timeInfo?: RechargeTimeInfo;
  private m_update?: (seconds: number) => void;
  private m_complete?: (param?: Param, param2?: Param2) => void;
  private m_pause = false;
  private m_param?: Param;
  private m_param2?: Param2;
  private m_cd = 0;

  setActivityInfo(activityId: bigint, missionIndex: number, ctrlIndex: number): void {
    this.m_activityId = activityId;
    this.m_missionIndex = missionIndex;
    this.m_ctrlIndex = ctrlIndex;
    this.clearCache();
  }

  /** Seconds that the button still waits. */
  get time(): number {
    // A record without time left is looked up again, so a wait that was stored later is noticed.
    if (!this.m_timeInfo?.time)
      this.m_timeInfo = table().getTimeInfo(this.m_activityId, this.m_missionIndex, this.m_ctrlIndex);
    return this.m_timeInfo?.time ?? 0;
  }

  isInTime(): boolean {
    return this.time > 0;
  }

  /** Does nothing without a cooldown, see `setCd`. */
  startTimer(started?: () => void): void {
    if (this.m_cd <= 0) return;
    // Must come before the loop starts: its first tick runs at once and would take a missing time
    // for the end.
    table().setTimeInfo(this.m_activityId, this.m_missionIndex, this.m_ctrlIndex, this.m_cd);
    started?.();
    this.startLoopTimer();
  }

  startLoopTimer(): void {
    // Registered before the first update, since that may clear the timer; the other way round, a
    // finished wait would leave a loop running.
    clock.loop(1000, this, this.update);
    this.update();
  }

  removeTimeInfo(activityId: bigint, missionIndex: number, ctrlIndex: number): void {
    table().removeTimeInfo(activityId, missionIndex, ctrlIndex);
  }

  clearTimer(): void {
    clock.clearAll(this);
    this.clearCache();
  }

  clearCache(): void {
    this.m_timeInfo = undefined;
  }

  addUpdate(fn: (seconds: number) => void): void {
    this.m_update = fn;
  }
  clearUpdate(): void {
    this.m_update = undefined;
  }
  addComplete(fn: (param?: Param, param2?: Param2) => void): void {
    this.m_complete = fn;
  }
  clearComplete(): void {
    this.m_complete = undefined;
  }
  /**
   * Takes a flag, not a callback. Ticks go on during a pause, without calling either callback.
   */
  setPauseCallBack(isPaused: boolean): void {
    this.m_pause = isPaused;
  }
  setCacheParam(value: Param): void {
    this.m_param = value;
  }
  getParam(): Param | undefined {
    return this.m_param;
  }
  setCacheParam2(value: Param2): void {
    this.m_param2 = value;
  }
  getParam2(): Param2 | undefined {
    return this.m_param2;
  }
  setCd(seconds: number): void {
    this.m_cd = seconds;
  }

  private update(): void {
    const { time } = this;
    // Cleared before the completion callback runs, so that a timer started in there survives.
    if (time <= 0) this.clearTimer();
    if (this.m_pause) return;
    if (time > 0) this.m_update?.(time);
    else this.m_complete?.(this.m_param, this.m_param2);
  }
}
