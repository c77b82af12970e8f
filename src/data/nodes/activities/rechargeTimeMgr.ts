import { clock } from '../../../platform/clock';

export interface RechargeTimeInfo {
  readonly missionIndex: number;
  readonly ctrlIndex: number;
  /** Seconds that are left. */
  time: number;
}

/** How long the buttons of activities still wait after a purchase. It counts on while no widget shows them. */
export class RechargeTimeMgr {
  private readonly m_time = new Map<bigint, RechargeTimeInfo[]>();

  get m_playing(): boolean {
    return clock.has(this, this.tick);
  }

  setTimeInfo(activityId: bigint, missionIndex: number, ctrlIndex: number, time: number): void {
    const known = this.getTimeInfo(activityId, missionIndex, ctrlIndex);
    const others = this.m_time.get(activityId) ?? [];
    if (known) known.time = time;
    else this.m_time.set(activityId, [...others, { missionIndex, ctrlIndex, time }]);
    if (!this.m_playing) clock.loop(1000, this, this.tick);
  }

  getTimeInfo(activityId: bigint, missionIndex: number, ctrlIndex: number): RechargeTimeInfo | undefined {
    return this.m_time
      .get(activityId)
      ?.find(info => info.missionIndex === missionIndex && info.ctrlIndex === ctrlIndex);
  }

  removeTimeInfo(activityId: bigint, missionIndex: number, ctrlIndex: number): void {
    const info = this.getTimeInfo(activityId, missionIndex, ctrlIndex);
    // A button that still holds the entry must see that its wait is over.
    if (info) info.time = 0;
    this.dropEnded();
  }

  private tick(): void {
    for (const infos of this.m_time.values()) for (const info of infos) info.time--;
    this.dropEnded();
  }

  private dropEnded(): void {
    for (const [activityId, infos] of this.m_time) {
      const running = infos.filter(info => info.time > 0);
      if (running.length) this.m_time.set(activityId, running);
      else this.m_time.delete(activityId);
    }
    if (!this.m_time.size) clock.clearAll(this);
  }
}
