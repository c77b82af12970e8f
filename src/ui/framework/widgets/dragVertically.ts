import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';

/** What the owner hears of a row: it is held, or let go. */
export const RowState = { free: 0, held: 1 } as const;

type Change = ((from: number, to: number) => void) | null;

/** A finger moves a little with every tap. */
const dragStart = 12;

/**
 * Lets the player drop rows, stacked from top to bottom, on one another. The rows go back to their places: the owner
 * exchanges what they show.
 */
export class DragVertically {
  private distance = 60;
  private change: Change = null;
  private tell: ((state: number, index: number) => void) | null = null;
  private mayChange: ((from: number, to: number) => boolean) | null = null;
  private isActive = true;
  private dragged = false;
  /** The row under the finger, its own place, where the finger came down, and on what. */
  private held: { row: DisplayNode; home: number; from: number; part: DisplayNode | undefined } | undefined;

  constructor(private readonly rows: readonly DisplayNode[]) {}

  /** True during a drag, and until the tap that ends it is over: taps do nothing then. */
  get isDraged(): boolean {
    return this.dragged;
  }

  /** So far a row has to be moved before it counts. */
  setDistance(distance: number): void {
    this.distance = distance;
  }
  onChange(callback: Change): void {
    this.change = callback;
  }
  addDragCb(callback: (state: number, index: number) => void): void {
    this.tell = callback;
  }
  /** Asked when a row is dropped on another; false refuses. */
  onCanChange(callback: (from: number, to: number) => boolean): void {
    this.mayChange = callback;
  }
  setActive(isActive: boolean): void {
    this.isActive = isActive;
    if (!isActive) this.letGo();
  }

  addDragEvent(): void {
    for (const row of this.rows) {
      row.on('press', this.press, this);
      row.on('move', this.move, this);
      row.on('release', this.drop, this);
      row.on('offStage', this.letGo, this);
    }
  }

  removeDragEvent(): void {
    this.letGo();
    for (const row of this.rows) row.offOwner(this);
  }

  private press({ current, x, y }: PointerNotice): void {
    this.letGo();
    if (!this.isActive) return;
    this.held = { row: current, home: current.y, from: heightAt(current, x, y), part: pointer.pressed };
  }

  private move({ x, y }: PointerNotice): void {
    if (!this.held) return;
    const { row, home, from, part } = this.held;
    const way = heightAt(row, x, y) - from;
    if (!this.dragged) {
      // A list in the row may be scrolling already.
      if (Math.abs(way) < dragStart || pointer.pressed !== part) return;
      this.dragged = true;
      pointer.capture(row);
      row.sortingOrder = 1;
      this.tell?.(RowState.held, this.rows.indexOf(row));
    }
    row.y = home + way;
  }

  private drop({ isCancelled }: PointerNotice): void {
    if (!this.held) return;
    const { row, home } = this.held;
    const isFar = this.dragged && !isCancelled && Math.abs(row.y - home) >= this.distance;
    const [from, to] = [this.rows.indexOf(row), isFar ? this.nearest(row, home) : -1];
    this.letGo();
    if (to >= 0 && (this.mayChange?.(from, to) ?? true)) this.change?.(from, to);
  }

  /** The shown row on which this one lies, or the next one on its way; -1 beyond the last. */
  private nearest(row: DisplayNode, home: number): number {
    const isOnWay = (other: DisplayNode) => (row.y > home ? other.y > home : other.y < home);
    const onWay = this.rows.filter(other => other !== row && other.visible && isOnWay(other));
    const [closest] = onWay.toSorted((a, b) => Math.abs(a.y - row.y) - Math.abs(b.y - row.y));
    return closest ? this.rows.indexOf(closest) : -1;
  }

  /** Ends a drag as if it had not been. */
  private letGo(): void {
    if (!this.held) return;
    const { row, home } = this.held;
    this.held = undefined;
    row.y = home;
    if (!this.dragged) return;
    row.sortingOrder = 0;
    this.tell?.(RowState.free, this.rows.indexOf(row));
    clock.frameOnce(1, this, this.forget);
  }

  private forget(): void {
    this.dragged = false;
  }
}

const heightAt = (row: DisplayNode, x: number, y: number) => row.parent?.stageToLocal(x, y).y ?? 0;
