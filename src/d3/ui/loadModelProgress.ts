/*
 * Shows a small progress bar for a loading model and takes it away again. After autoUpdate, update
 * polls the getProgress callback in each frame, passes the number to showProgressOn, and at 1
 * calls onDelete. The time limit and the MSG_CLEAR event end in the same onDelete.
 */
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import { factory } from '../../platform/kit/factory';
import type { DisplayNode } from '../../platform/node';

const LONGEST = 3000;

/** A bar that shows how far a model has loaded. It goes by itself: when the model is there, or after three seconds. */
export class LoadModelProgress {
  /** The event that removes all bars. */
  static readonly MSG_CLEAR = 'LoadModelProgress_MSG_CLEAR';

  private isDeleted = false;
  private readonly bar: Component | undefined = factory.create('ui://D3/LoadModelProgress');

  constructor(
    private getProgress: (() => number) | null,
    x: number,
    y: number,
    parent?: DisplayNode | null,
  ) {
    MsgDispatcher.Instance.addListener(LoadModelProgress.MSG_CLEAR, this, this.onDelete);
    if (!this.bar) return;
    this.bar.setPosition(x, y);
    (parent ?? DisplayLayerManager.Instance.layer_UI3DEffect).add(this.bar);
  }

  autoUpdate() {
    clock.once(LONGEST, this, this.onDelete);
    clock.frameLoop(1, this, this.update);
  }

  onDelete() {
    // Several ways lead here, so a second call must do nothing.
    if (this.isDeleted) return;
    this.isDeleted = true;
    MsgDispatcher.Instance.removeListener(LoadModelProgress.MSG_CLEAR, this, this.onDelete);
    // This stops the frame loop before getProgress is dropped; update calls it without a check for
    // null.
    clock.clearAll(this);
    this.getProgress = null;
    this.bar?.dispose();
  }

  private update() {
    const { bar } = this;
    if (!bar || bar.disposed) {
      // If its parent was disposed, only the polling stops here; the time limit still runs
      // onDelete, which takes off the listener.
      clock.clear(this, this.update);
      return;
    }
    const progress = this.getProgress!();
    showProgressOn(bar, progress);
    if (progress >= 1) this.onDelete();
  }
}

/** `progress` goes from 0 to 1. */
export function showProgressOn(bar: Component, progress: number): void {
  // For 0.456 the fill is scaled to 0.456 and the label reads 46%.
  const [fill, label] = [bar.child('fg'), bar.child('label')];
  if (fill) fill.scaleX = progress;
  if (label) Object.assign(label, { text: `${Math.round(progress * 100)}%` });
}
