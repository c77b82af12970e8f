import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';

type Draw<Row> = (index: number, row: Row) => void;

/** Units for each frame. */
const fastest = 50;
const slowest = 2;
/** How long the reel takes to reach full speed, and how long it keeps it. */
const speedUpTime = 500;
const steadyTime = 500;
const slowingRows = 10;

const Phase = { faster: 1, steady: 0, slower: -1 } as const;

/** A reel: the rows of a list spin and come to rest with a chosen entry on top. */
export class ListRollingEffect<Row extends Component = Component> {
  playing = false;
  completeCb: (() => void) | null = null;

  private phase: number = Phase.steady;
  private speed = 0;
  private speedGain = 0;
  private slowing = 0;
  /** Rows that have left at the top. */
  private passed = 0;
  private stopAt = Number.POSITIVE_INFINITY;
  private rows: Row[] = [];
  private pitch = 0;
  private target = 0;
  private dataCount = 0;
  private draw: Draw<Row> = () => {};

  start(target: number, list: List<Row>, dataCount: number, draw: Draw<Row>): void {
    clock.clearAll(this);
    this.rows = [...list.children] as Row[];
    if (!this.rows.length || dataCount < 1) return;
    Object.assign(this, { target, dataCount, draw, passed: 0, speed: 0, slowing: 0, stopAt: Infinity });
    this.pitch = list.rules.lineGap + this.rows[0].height;
    this.phase = Phase.faster;
    this.speedGain = (clock.delta * fastest) / speedUpTime;
    this.playing = true;
    clock.frameLoop(1, this, this.roll);
    clock.once(speedUpTime, this, () => {
      this.phase = Phase.steady;
      clock.once(steadyTime, this, this.slowDown);
    });
  }

  stop(): void {
    clock.clearAll(this);
    this.rows = [];
    this.playing = false;
  }

  private slowDown(): void {
    this.stopAt = (Math.floor(this.passed / this.dataCount) + 1) * this.dataCount + this.target;
    this.passed = this.stopAt - slowingRows;
    const way = Math.ceil(slowingRows * this.pitch - this.above);
    this.slowing = -(this.speed ** 2) / (2 * way);
    this.phase = Phase.slower;
  }

  private roll(): void {
    if (this.rows.some(row => row.disposed)) {
      this.stop();
      return;
    }
    this.speed +=
      this.phase === Phase.faster ? this.speedGain : this.phase === Phase.slower ? this.slowing : 0;
    this.speed = clamp(this.speed, slowest, fastest);
    for (const row of this.rows) row.y -= this.speed;
    this.rows.forEach((row, i) => {
      if (row.y > -this.pitch) return;
      this.passed++;
      row.y = (this.rows[i - 1] ?? this.rows.at(-1)!).y + this.pitch;
      const entry = (this.passed + this.rows.length - 1) % this.dataCount;
      // Few rows have passed where frames are long: the count of those that are left then begins below 0.
      this.draw(entry < 0 ? entry + this.dataCount : entry, row);
    });
    if (this.phase === Phase.slower && this.passed >= this.stopAt) this.rest();
  }

  private rest(): void {
    const shift = this.above;
    for (const row of this.rows) row.y += shift;
    this.stop();
    this.completeCb?.();
  }

  /** So far the topmost row stands above the view. */
  private get above(): number {
    return Math.max(0, ...this.rows.map(row => -row.y));
  }
}
