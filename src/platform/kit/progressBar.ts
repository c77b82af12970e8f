import { clamp } from '../clamp';
import { Picture, type Portion } from '../leaves';
import type { DisplayNode } from '../node';
import { Label } from './label';
import { Loader } from './loader';

/** Shows a value out of a maximum: its child "bar" is cut, not squeezed, and hides at 0. */
export class ProgressBar extends Label {
  /** Where the bar begins. */
  from: Portion['from'] = 'left';

  private _value = 0;
  private _max = 100;

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this.showValue();
  }
  get max(): number {
    return this._max;
  }
  set max(value: number) {
    this._max = value;
    this.showValue();
  }
  /** How full it is, 0 to 1. */
  get share(): number {
    return this._max > 0 ? clamp(this._value / this._max, 0, 1) : 0;
  }

  override onBuilt(): void {
    this.showValue();
  }

  protected showValue(): void {
    const bar = this.child('bar');
    if (bar) showShare(bar, this.share, this.from);
  }
}

/** Shows a share of a picture; nodes of other kinds become shorter. */
export function showShare(bar: DisplayNode, share: number, from: Portion['from'] = 'left'): void {
  bar.visible = share > 0;
  if (bar instanceof Loader || bar instanceof Picture) bar.portion = share < 1 ? { from, share } : undefined;
  else if (from === 'top' || from === 'bottom') bar.scaleY = share;
  else bar.scaleX = share;
}
