/*
 * Moves a highlight around a ring of components by timers that each light one place and plan the
 * next. `start` resets the state and calls `runTo`, which goes on calling itself through the clock
 * until the target has been reached for the third time. The time between steps lies in an object
 * of its own, which a tween changes while the steps read it.
 */
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import { stopTweens, tween } from '../../../platform/tween';

const startTime = 300;
const fastestTime = 80;
const changeTime = 500;
const flashTime = 100;
/** How often the highlight arrives at its target. */
const arrivals = 3;

/** One of the places around which a highlight runs. */
export class RotateItem {
  private item: Component | undefined;

  constructor(item?: Component) {
    this.item = item;
  }

  setItem(item: Component): void {
    this.item = item;
  }
  getItem(): Component | undefined {
    return this.item;
  }
  setVis(visible: boolean): void {
    const mark = this.item?.child('select');
    if (mark) mark.visible = visible;
  }
  setAlpha(alpha: number): void {
    const mark = this.item?.child('select');
    if (mark) mark.alpha = alpha;
  }
  /**
   * Also true as long as no component has been set.
   */
  get isDestroy(): boolean {
    return !this.item || this.item.disposed;
  }
}

/** Lets a highlight run around, ever faster and then slower, until it stops on a chosen place. */
export class RotateAnimation {
  private playing = false;
  private passesLeft = arrivals;
  private target = 0;
  private skipped: readonly number[] = [];
  private complete: (() => void) | null = null;
  private readonly pace = { stepTime: startTime };

  constructor(private readonly items: readonly RotateItem[]) {}

  get isPlaying(): boolean {
    return this.playing;
  }

  setInit(): void {
    this.playing = false;
    this.target = 0;
  }

  /** Skipped places are passed over without a flash. */
  start(target: number, skipped: readonly number[] = [], complete: (() => void) | null = null): void {
    clock.clearAll(this);
    // Sets private fields by their names, so renaming one of them means changing it here too. A
    // run still under way is replaced, and its `complete` is not called.
    Object.assign(this, { target, skipped, complete, playing: true, passesLeft: arrivals });
    this.changePace(startTime, fastestTime);
    for (const item of this.items) item.setVis(false);
    this.runTo(0);
  }

  /** Ends the run: the highlight is on its target at once. */
  stop(): void {
    // Nothing happens unless a run is under way, so `complete` is called at most once for each.
    if (!this.end()) return;
    for (const item of this.items) item.setVis(false);
    this.items[this.target]?.setVis(true);
    this.complete?.();
  }

  private runTo(place: number): void {
    const index = place % this.items.length;
    const item = this.items[index];
    // Ends without calling `complete`. An empty ring comes here too: the remainder by 0 is NaN,
    // which finds no item.
    if (!item || item.isDestroy) {
      this.end();
      return;
    }
    // Arrivals are counted before skipping is looked at, so a target that is skipped still ends
    // the run. With 8 places and target 3 the run stops after 3 + 8 + 8 = 19 steps, and slows down
    // from the second arrival on.
    if (index === this.target) {
      if (this.passesLeft === 2) this.changePace(this.pace.stepTime, startTime);
      if (--this.passesLeft <= 0) {
        this.stop();
        return;
      }
    }
    if (this.skipped.includes(index)) {
      this.runTo(index + 1);
      return;
    }
    item.setAlpha(1);
    item.setVis(true);
    // A flash lasts 100 ms and the shortest step 80, so two places may be lit together for a
    // while. Each timer therefore holds its own item.
    clock.once(flashTime, this, () => item.setVis(false));
    clock.once(this.pace.stepTime, this, () => this.runTo(index + 1));
  }

  /** Whether it was playing. */
  private end(): boolean {
    const wasPlaying = this.playing;
    this.playing = false;
    clock.clearAll(this);
    stopTweens(this.pace);
    return wasPlaying;
  }

  private changePace(from: number, to: number): void {
    stopTweens(this.pace);
    this.pace.stepTime = from;
    tween(this.pace, { stepTime: to }, changeTime);
  }
}
