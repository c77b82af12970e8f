import { clamp } from '../clamp';
import type { NodeEvents, PointerNotice } from '../events';
import { ProgressBar } from './progressBar';

/**
 * A bar that the player drags: raises "change" while the value moves and "changeEnd" when the finger
 * leaves. Values set by code raise nothing.
 */
export class Slider extends ProgressBar {
  /** Distance between two values; 0 for any value. */
  step = 1;

  private dragging = false;

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    this.showValue();
  }

  protected override react<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    super.react(type, event);
    if (type === 'press') this.dragging = true;
    if (type === 'press' || type === 'move') this.drag(event as PointerNotice);
    if (type === 'release') this.finish();
  }

  protected override showValue(): void {
    super.showValue();
    const grip = this.child('grip');
    if (grip)
      grip.x = (this.width - grip.width) * this.share + (grip.anchored ? grip.width * grip.pivotX : 0);
  }

  private drag(notice: PointerNotice): void {
    if (!this.dragging) return;
    // What lies around the slider must not scroll with it.
    notice.stop();
    const grip = this.child('grip')?.width ?? 0;
    const at = this.stageToLocal(notice.x, notice.y).x - grip / 2;
    const share = clamp(at / (this.width - grip || 1), 0, 1);
    const value = this.step ? Math.round((share * this.max) / this.step) * this.step : share * this.max;
    if (value === this.value) return;
    this.value = value;
    this.emit('change', undefined);
  }

  private finish(): void {
    if (!this.dragging) return;
    this.dragging = false;
    this.emit('changeEnd', undefined);
  }
}
