/*
 * Moves the rows of a list a little each frame and puts a row that has left at the top back at the
 * bottom with the next entry. Each such return stops the motion for a random time, after which
 * `goOn` sets it going again. The frame loop runs on through the rest, adding nothing. `stop`
 * lines the rows up again and lets go of the list.
 */
import { randomNum } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';

const shortestRest = 2000;
const longestRest = 8000;

/** A reel that idles: row by row, with a rest after each. */
export class LoopRollEffect<Row extends Component = Component> {
  private list: List<Row> | undefined;
  private speed = 1;
  private direction = -1;
  /**
   * The direction while rolling, 0 while resting.
   */
  private factor = 0;
  private next = 0;
  private dataCount = 0;
  private draw: (index: number, row: Row) => void = () => {};

  /** Up is -1; rows come back only that way. */
  start(
    list: List<Row>,
    direction: number,
    speed: number,
    dataCount: number,
    draw: (index: number, row: Row) => void,
  ): void {
    clock.clearAll(this);
    Object.assign(this, { list, direction, speed, dataCount, draw, next: 0, factor: direction });
    // With no entries, the remainder taken in `roll` would be NaN, so the loop is not started.
    if (list.children.length && dataCount > 0) clock.frameLoop(1, this, this.roll);
  }

  stop(): void {
    clock.clearAll(this);
    const { list } = this;
    if (list && !list.disposed) {
      list.children.forEach((row, i) => {
        row.y = i * this.pitch;
      });
    }
    // Cleared last, because `pitch` above still reads the list.
    this.list = undefined;
  }

  private get pitch(): number {
    // The first row's height stands for all, so rows are expected to be equally high.
    return (this.list?.children[0]?.height ?? 0) + (this.list?.rules.lineGap ?? 0);
  }

  private roll(): void {
    const rows = this.list?.children as Row[] | undefined;
    if (!rows || this.list?.disposed) {
      clock.clearAll(this);
      return;
    }
    const { pitch } = this;
    for (const row of rows) row.y += this.speed * this.factor;
    rows.forEach((row, i) => {
      if (row.y > -pitch) return;
      // All rows have moved by now, so the distance stays exact. With a pitch of 45 and rows at
      // -45, 0, 45 and 90, the first goes to 90 + 45 = 135.
      row.y = (rows[i - 1] ?? rows.at(-1)!).y + pitch;
      this.draw(this.next, row);
      this.next = (this.next + 1) % this.dataCount;
      this.factor = 0;
      clock.once(randomNum(shortestRest, longestRest), this, this.goOn);
    });
  }

  private goOn(): void {
    this.factor = this.direction;
  }
}
