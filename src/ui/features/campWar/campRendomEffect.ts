import { clock } from '../../../platform/clock';

const STEP = 80;

/** Draws lots for a second. `finishCb` is called once for each `play`, also when it is stopped early. */
export class CampRendomEffect {
  readonly m_duration = 1000;
  m_isPlaying = false;

  constructor(
    private readonly renderCb: () => void,
    private readonly finishCb: () => void,
  ) {}

  play(): void {
    this.stop();
    this.m_isPlaying = true;
    clock.loop(STEP, this, this.renderCb);
    clock.once(this.m_duration, this, this.stop);
  }

  stop(): void {
    clock.clearAll(this);
    if (!this.m_isPlaying) return;
    this.m_isPlaying = false;
    this.finishCb();
  }
}
