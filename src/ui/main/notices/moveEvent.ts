import type { PointerNotice } from '../../../platform/events';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';

/** 1 left, 2 right, 0 neither; then 1 up, 2 down, 0 neither. A tap goes nowhere, though the finger may slip. */
export type OnSwipe = (horizontal: number, vertical: number) => void;

/** Tells in which direction a finger has gone over a component between its press and its release. */
export class MoveEvent {
  private callback: OnSwipe | null = null;
  private start = { x: 0, y: 0 };

  constructor(private readonly component: DisplayNode | null) {}

  addEvent(callback: OnSwipe): void {
    this.callback = callback;
    this.component?.offOwner(this);
    this.component?.on('press', notice => this.begin(notice), this);
  }

  removeEvent(): void {
    this.callback = null;
    this.component?.offOwner(this);
  }

  private begin({ x, y }: PointerNotice): void {
    this.start = { x, y };
    this.component?.on('release', this.end, this);
    this.component?.on('leave', this.left, this);
  }

  /** At its edge a tap may leave it. */
  private left(notice: PointerNotice): void {
    if (this.isSwipe(notice)) this.end(notice);
  }

  private end(notice: PointerNotice): void {
    this.component?.off('release', this.end, this);
    this.component?.off('leave', this.left, this);
    if (notice.isCancelled || pointer.dropped) return;
    const { x, y } = this.isSwipe(notice) ? notice : this.start;
    this.callback?.(directionOf(x - this.start.x), directionOf(y - this.start.y));
  }

  private isSwipe({ x, y }: PointerNotice): boolean {
    return Math.hypot(x - this.start.x, y - this.start.y) > pointer.tapSlip;
  }
}

const directionOf = (way: number) => (way < 0 ? 1 : way > 0 ? 2 : 0);
