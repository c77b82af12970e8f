/** The time limit of a fight. */
export class Countdown {
  private isPaused = false;
  private msLeft = 0;
  private isRunning = false;

  /** `show` hears the milliseconds that are left, at the start and whenever another second is over. */
  constructor(private readonly show: (ms: number) => void) {}

  /** Whole seconds that are left; a second that has begun counts. */
  getRemainTime(): number {
    return Math.ceil(this.msLeft / 1000);
  }

  /** In seconds; 0 is no limit. */
  beginUILimitTime(limit: number) {
    this.msLeft = limit > 0 ? limit * 1000 : 0;
    this.isPaused = false;
    this.isRunning = this.msLeft > 0;
    if (this.isRunning) this.show(this.msLeft);
  }
  stopUILimitTime() {
    this.isRunning = false;
  }
  setUILimitTimePause(paused: boolean) {
    this.isPaused = paused;
  }

  /** True once, when the time runs out. */
  pass(ms: number): boolean {
    if (!this.isRunning || this.isPaused) return false;
    const before = this.getRemainTime();
    this.msLeft = Math.max(this.msLeft - ms, 0);
    if (this.getRemainTime() !== before) this.show(1000 * this.getRemainTime());
    if (this.msLeft > 0) return false;
    this.isRunning = false;
    return true;
  }
}
