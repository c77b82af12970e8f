/*
 * Shows a share by turning the bars inside two half rings, one after the other. A half that is not
 * found is passed over.
 */
import { clamp } from '../../../platform/clamp';
import { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';

/** A ring of two half rings that turns from empty to full. */
export class ArcBarCtrl {
  destroyed = false;
  private _progress = 0;
  private bars: (DisplayNode | undefined)[];

  constructor(ring: Component) {
    this.bars = ['arc1', 'arc2'].map(name => {
      const half = ring.child(name);
      return half instanceof Component ? half.child('bar') : undefined;
    });
  }

  /** From 0 to 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = clamp(value, 0, 1);
    const angle = Math.round(360 * this._progress);
    const [first, second] = this.bars;
    // At 0.75 the angle is 270: the first bar stops at 180 and the second turns by the remaining
    // 90.
    if (first) first.rotation = Math.min(angle, 180);
    if (second) second.rotation = Math.max(angle - 180, 0);
  }

  destroy(): void {
    this.destroyed = true;
    this.bars = [];
  }
}
