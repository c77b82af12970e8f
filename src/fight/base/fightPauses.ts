/** Whether a fight stands still, and why. */
export class FightPauses {
  _stopFighting = false;
  _pauseFighting = false;
  m_stopForGuide = false;
  /** The fighters stand still: the idle fight's do while another is shown. */
  stopPlayerUpdate = false;

  /** Nobody begins anything; what is under way runs out. */
  get isHalted(): boolean {
    return this._stopFighting || this._pauseFighting || this.m_stopForGuide;
  }

  getStopFighting() {
    return this._stopFighting;
  }
  setStopFighting(stopped: boolean) {
    this._stopFighting = stopped;
  }
  getPauseFighting() {
    return this._pauseFighting;
  }
  setPauseFighting(paused: boolean) {
    this._pauseFighting = paused;
  }
  isStopForGuide() {
    return this.m_stopForGuide;
  }
}
