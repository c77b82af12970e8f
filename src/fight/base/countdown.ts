/** The time limit of a fight. */
export class Countdown {
  isPaused = false;
  private msLeft = 0;
  /** Null while it doesn't run. */
  private show: ((ms: number) => void) | null = null;

  /** Whole seconds that are left; a second that has begun counts. */
  get seconds(): number {
    return Math.ceil(this.msLeft / 1000);
  }

  /** `show` hears of the start and of every second that is over. A limit of 0 is none. */
  begin(seconds: number, show: (ms: number) => void) {
    this.msLeft = seconds > 0 ? seconds * 1000 : 0;
    this.isPaused = false;
    this.show = this.msLeft ? show : null;
    this.show?.(this.msLeft);
  }

  stop() {
    this.show = null;
  }

  /** True once, when the time runs out. */
  pass(ms: number): boolean {
    if (!this.show || this.isPaused) return false;
    const before = this.seconds;
    this.msLeft = Math.max(this.msLeft - ms, 0);
    if (this.seconds !== before) this.show(this.seconds * 1000);
    if (this.msLeft > 0) return false;
    this.stop();
    return true;
  }
}
