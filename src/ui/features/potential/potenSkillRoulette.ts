import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';

/** The roulette stops when it comes to its target for this time. */
const CYCLES = 3;
const SLOWS_WITH = 2;
/** Milliseconds from one cell to the next. */
const START_SPEED = 300;
const MAX_SPEED = 80;
const SPEED_CHANGE_TIME = 500;
const FLASH_TIME = 100;

interface Cells {
  readonly numItems: number;
  rowOf(index: number): { readonly m_n0: DisplayNode } | undefined;
}

/** A light that runs over the cells of a list, faster and then slower, until it rests on one. */
export class PotenSkillRoulette {
  playing = false;
  speed = 200;
  private cyclesLeft = CYCLES;
  private target = 0;
  private skipped: readonly number[] = [];
  private onFinish = () => {};

  constructor(private readonly cells: Cells) {}

  start(target: number, skipped: readonly number[], onFinish: () => void): void {
    this.stop();
    Object.assign(this, { playing: true, cyclesLeft: CYCLES, speed: START_SPEED, target, skipped, onFinish });
    // A target that never comes would keep it running for ever.
    if (target < 0 || target >= this.cells.numItems) {
      this.stop();
      return;
    }
    this.changeSpeed(MAX_SPEED);
    for (let index = 0; index < this.cells.numItems; index++) this.light(index, false);
    this.step(0);
  }

  /** A running roulette finishes at once. */
  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    clock.clearAll(this);
    stopTweens(this);
    this.onFinish();
    this.light(this.target, true);
  }

  private step(next: number): void {
    const index = next % this.cells.numItems;
    if (index === this.target) {
      if (this.cyclesLeft === SLOWS_WITH) this.changeSpeed(START_SPEED);
      if (--this.cyclesLeft === 0) {
        this.stop();
        return;
      }
    }
    if (this.skipped.includes(index)) {
      this.step(index + 1);
      return;
    }
    this.light(index, true);
    clock.once(FLASH_TIME, this, () => this.light(index, false));
    clock.once(this.speed, this, () => this.step(index + 1));
  }

  private changeSpeed(speed: number): void {
    stopTweens(this);
    tween<{ speed: number }>(this, { speed }, SPEED_CHANGE_TIME, { ease: ease.linear });
  }

  private light(index: number, visible: boolean): void {
    const highlight = this.cells.rowOf(index)?.m_n0;
    if (highlight) Object.assign(highlight, { visible, alpha: 1 });
  }
}
