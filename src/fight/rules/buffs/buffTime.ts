const NOT_COUNTING = -1;

/** How long a buff lasts and how often it triggers, in milliseconds at the normal speed. */
export class BuffTime {
  private m_effectTime = 0;
  private m_runingTime = NOT_COUNTING;
  private m_interval = 0;
  private m_runingInterval = NOT_COUNTING;

  setTime(lifetime: number) {
    this.m_effectTime = lifetime;
    this.m_runingTime = 0;
  }
  setRunningTime(time: number) {
    this.m_runingTime = time;
  }
  setInterval(interval: number) {
    this.m_interval = interval;
    this.m_runingInterval = 0;
  }
  refreshTime() {
    if (this.m_runingTime > 0) this.m_runingTime = 0;
  }
  getRuningTime() {
    return this.m_runingTime;
  }
  getLessTime() {
    return this.m_effectTime - this.m_runingTime;
  }

  /** Tells whether the buff's time is over. */
  pass(ms: number): boolean {
    return this.m_runingTime >= 0 && (this.m_runingTime += ms) >= this.m_effectTime;
  }

  /** Tells whether the buff triggers. */
  passInterval(ms: number): boolean {
    if (this.m_runingInterval < 0 || (this.m_runingInterval += ms) < this.m_interval) return false;
    this.m_runingInterval = 0;
    return true;
  }
}
