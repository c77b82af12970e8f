/*
 * Animates a progress bar through a short queue of values. A call to play adds a step and starts
 * it if nothing is moving; the end of a movement starts the next step. A step that crosses into a
 * new level takes two movements, one to the end of the old scale and one from zero on the new.
 * Disposing the bar ends the animation at its next draw.
 */
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import { SetProcessRect } from '../../framework/utils/styling';

interface Step {
  value: number;
  scale: number;
  /** Whether the bar fills up and empties before it goes to this value. */
  crosses: boolean;
}

const MOST_WAITING = 3;

/** Moves a bar from value to value, also across the end of a level. */
export class ProgressAnimation {
  /**
   * An object and not a plain number, since the tween writes into it and is stopped by it.
   */
  private readonly shown = { value: 0 };
  private scale = 0;
  private queue: Step[] = [];
  private playing = false;
  private onUpdate: ((value: number, scale: number) => void) | undefined;

  constructor(
    private readonly bar: DisplayNode,
    private readonly ms = 1,
  ) {
    this.clear();
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  setUpdateCb(fn: (value: number, scale: number) => void): void {
    this.onUpdate = fn;
  }

  setTempCurValue(value: number): void {
    this.shown.value = value;
  }

  play(value: number, scale: number, crosses = false): void {
    if (crosses) this.queue = [];
    this.queue.push({ value, scale, crosses });
    // A crossing step can stand only at the front, because adding one empties the queue. It is
    // spared and the step after it goes instead, as the bar would otherwise jump to the new scale
    // without filling up.
    if (this.queue.length > MOST_WAITING) this.queue.splice(this.queue[0].crosses ? 1 : 0, 1);
    if (!this.playing) this.playNext();
  }

  clear(): void {
    stopTweens(this.shown);
    this.shown.value = this.scale = 0;
    this.queue = [];
    this.playing = false;
    if (!this.bar.disposed) SetProcessRect(this.bar, 0, 1);
  }

  private playNext(): void {
    const [next] = this.queue;
    this.playing = !!next;
    if (!next) return;
    const target = next.crosses ? this.scale : next.value;
    // The crossing step stays in the queue with its flag cleared and is taken up again after the
    // bar is full. From 30 of 100 to 20 of 400, the first pass moves to 100 and the second from 0
    // to 20.
    if (next.crosses) next.crosses = false;
    else {
      this.scale = next.scale;
      this.queue.shift();
    }
    tween(this.shown, { value: target }, this.ms, {
      update: () => this.draw(),
      complete: () => {
        // A full bar starts its next movement from zero. If nothing is waiting, playNext returns
        // before drawing, so the bar stays full to the eye.
        if (target === this.scale) this.shown.value = 0;
        this.playNext();
      },
    });
    this.draw();
  }

  private draw(): void {
    // The tween can outlive its bar. Clearing here stops it before anything is drawn on the
    // disposed node.
    if (this.bar.disposed) {
      this.clear();
      return;
    }
    SetProcessRect(this.bar, this.shown.value, this.scale);
    this.onUpdate?.(this.shown.value, this.scale);
  }
}
