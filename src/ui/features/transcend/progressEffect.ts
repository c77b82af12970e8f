import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import { SetProcessRect } from '../../framework/utils/styling';

/** A bar that glides from the value that it shows to the next. */
export class ProgressEffect {
  private readonly shown = { value: 0 };
  private m_cur = 0;
  private m_max = 1;

  /** `m_speed` is how long it glides, in milliseconds. */
  constructor(
    private readonly bar: DisplayNode,
    private readonly m_speed = 1,
  ) {
    this.clear();
  }

  setValue(value: number, full: number): this {
    this.m_cur = value;
    this.m_max = full;
    return this;
  }

  play(): void {
    const update = () => {
      if (this.bar.disposed) stopTweens(this.shown);
      else SetProcessRect(this.bar, this.shown.value, this.m_max);
    };
    stopTweens(this.shown);
    tween(this.shown, { value: this.m_cur }, this.m_speed, { update });
    update();
  }

  clear(): void {
    stopTweens(this.shown);
    this.shown.value = 0;
    SetProcessRect(this.bar, 0, 1);
  }
}
