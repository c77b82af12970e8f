/*
 * Two small wrappers around the platform tweens, one counting a number and one moving a node along
 * x. Target, duration and ease are set first; `action` reads them once when it starts, so later
 * setters touch only the next run.
 */
import type { DisplayNode } from '../../../platform/node';
import { type Easing, stopTweens, tween } from '../../../platform/tween';

/** Counts from one number to another and reports each frame. */
export class NumberValueTween {
  private readonly counter = { value: 0 };
  private target = 0;
  private duration = 1000;
  private ease: Easing | undefined;

  setValue(from: number, to: number): void {
    this.counter.value = from;
    this.target = to;
  }
  setDuration(ms: number): void {
    this.duration = ms;
  }
  setEase(ease: Easing): void {
    this.ease = ease;
  }

  action(update: ((value: number) => void) | null, end?: ((value: number) => void) | null): void {
    // The counter is one shared object, so a count still running would write to it together with
    // the new one.
    this.stop();
    const { counter, target, duration, ease } = this;
    tween(counter, { value: target }, duration, {
      ease,
      update: () => update?.(counter.value),
      complete: () => {
        // Clearing comes before `end`, so `end` may set an ease and start the next count. The
        // other way round, that count would be stopped at once.
        this.clear();
        end?.(target);
      },
    });
  }

  stop(): void {
    stopTweens(this.counter);
  }
  clear(): void {
    this.stop();
    this.ease = undefined;
  }
}

/** Moves a component sideways. */
export class HorizontalTween {
  private component: DisplayNode | undefined;
  private duration = 1000;
  private ease: Easing | undefined;

  setCom(component: DisplayNode): void {
    this.component = component;
  }
  setDuration(ms: number): void {
    this.duration = ms;
  }
  setEase(ease: Easing): void {
    this.ease = ease;
  }

  action(x: number, end?: (() => void) | null): void {
    const { component, duration, ease } = this;
    if (!component || component.disposed) return;
    tween(component, { x }, duration, { ease, complete: () => end?.() });
  }

  stop(): void {
    if (this.component) stopTweens(this.component);
  }
  clear(): void {
    this.stop();
    this.component = undefined;
  }
}
