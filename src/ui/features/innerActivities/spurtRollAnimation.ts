/*
 * Runs a light over the frames by timers: each step lights one slot and schedules the next after
 * the current pace. A tween changes that pace while the steps run, and arrivals at the target are
 * counted down until the roll stops there. Both start and setInit first halt whatever still runs,
 * without calling its onDone.
 */
import { H5Console } from '../../../framework/h5Console';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';

const m_MaxCycleNumber = 3;
/** Milliseconds from one slot to the next. */
const m_startSpeed = 300;
const m_maxSpeed = 80;
const FLASH_TIME = 100;
const SPEED_CHANGE_TIME = 500;
/**
 * Compared with the passes left on reaching the target: of three arrivals the first leaves 2, the
 * second starts the slowing, and the third ends the roll.
 */
const SLOWS_WITH_PASSES = 2;

/** A highlight that runs along the slots, speeds up, slows down and stays on the prize. */
export class SpurtRollAnimation {
  private playing = false;
  private target = 0;
  private skipped: readonly number[] = [];
  private passes = 0;
  private onDone?: () => void;
  private readonly pace = { stepTime: m_startSpeed };

  /** One frame for each slot. */
  constructor(private readonly frames: readonly DisplayNode[]) {}

  isPlaying(): boolean {
    return this.playing;
  }

  setInit(): void {
    this.halt();
    this.target = 0;
  }

  start(target: number, skipped: readonly number[], onDone: () => void): void {
    this.halt();
    Object.assign(this, { target, skipped, onDone, playing: true, passes: m_MaxCycleNumber });
    this.pace.stepTime = m_startSpeed;
    this.changePace(m_maxSpeed, 'The roll speeds up');
    // A prize beyond the slots would never be reached.
    if (this.frames[target]) this.step(0);
    else this.stop();
  }

  /** Ends on the target at once. */
  stop(): void {
    if (!this.playing) return;
    // Taken before halt, which clears it. The target is lit last, because halt hides all frames.
    const { onDone } = this;
    this.halt();
    onDone?.();
    this.light(this.target);
  }

  private halt(): void {
    this.playing = false;
    this.onDone = undefined;
    clock.clearAll(this);
    stopTweens(this.pace);
    for (const frame of this.frames) frame.visible = false;
  }

  /**
   * `place` keeps growing and the remainder wraps it: with 8 slots, place 10 is slot 2. Skipped
   * slots are passed at once, without light or delay, yet a skipped target still counts as
   * reached.
   */
  private step(place: number): void {
    const slot = place % this.frames.length;
    if (slot === this.target) {
      if (this.passes === SLOWS_WITH_PASSES) this.changePace(m_startSpeed, 'The roll slows down');
      this.passes--;
    }
    if (!this.passes) this.stop();
    else if (this.skipped.includes(slot)) this.step(slot + 1);
    else {
      this.light(slot);
      // At the fastest pace of 80 ms the flash of 100 ms outlasts the step, so two neighbouring
      // slots are briefly lit together.
      clock.once(FLASH_TIME, this, () => {
        this.frames[slot].visible = false;
      });
      clock.once(this.pace.stepTime, this, () => this.step(slot + 1));
    }
  }

  private light(slot: number): void {
    if (this.frames[slot]) Object.assign(this.frames[slot], { visible: true, alpha: 1 });
  }

  private changePace(stepTime: number, note: string): void {
    H5Console.log(note);
    // Ends the earlier change, so that two tweens don't pull at the same stepTime. A step already
    // scheduled keeps its delay; the next one reads the new pace.
    stopTweens(this.pace);
    tween(this.pace, { stepTime }, SPEED_CHANGE_TIME);
  }
}
