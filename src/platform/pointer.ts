import { clock } from './clock';
import { clickTst } from './cornerGesture';
import type { PointerNotice, PointerType } from './events';
import { nodeAt, touchedAt } from './fingertip';
import { type DisplayNode, stage } from './node';

/** So far may a finger slip, in design units, and still tap. */
const usualSlip = 12;

/**
 * The one pointer. The browser feeds it, tests call it: `pointer.tap(x, y)`. While pressed, the
 * pressed node keeps getting `move` and `release`, wherever the pointer is.
 */
export class Pointer {
  x = 0;
  y = 0;
  pressed: DisplayNode | undefined;
  /** When the player last pressed or scrolled anything. */
  lastTouch = -Infinity;
  /** Whether the touch under way is no tap any more, whatever it ends on. */
  slipped = false;
  /** Whether it was meant for something that has gone from there: its end sets nothing off. Who holds on sees what he does. */
  dropped = false;
  /** Whether something that it sets off is running. */
  isActing = false;
  /** So far may it slip. What is pressed may allow more, if a short drag changes little there. */
  tapSlip = usualSlip;
  /** Handlers that see every notice first, stage-wide, and may stop it: guides, covers, idle watches. */
  readonly watchers = new Set<(type: PointerType, notice: PointerNotice) => void>();

  private startX = 0;
  private startY = 0;
  private over: DisplayNode | undefined;

  press(x: number, y: number): void {
    this.moveTo(x, y);
    this.startX = x;
    this.startY = y;
    this.slipped = this.dropped = false;
    this.tapSlip = usualSlip;
    this.pressed = touchedAt(x, y);
    this.lastTouch = clock.now;
    this.send('press', this.pressed);
  }

  move(x: number, y: number): void {
    this.follow(x, y);
    this.send('move', this.pressed?.isOnStage ? this.pressed : (this.over ?? stage));
  }

  release(x: number, y: number): void {
    clickTst(x, y);
    this.follow(x, y);
    const { pressed } = this;
    this.end(false);
    if (pressed?.isOnStage && !this.slipped && touchedAt(x, y) === pressed) this.send('click', pressed);
  }

  /** The system takes the touch over, as for a gesture of its own. It doesn't say where the finger was. */
  cancel(): void {
    clickTst(this.x, this.y);
    this.end(true);
  }

  tap(x: number, y: number): void {
    this.press(x, y);
    this.release(x, y);
  }

  /** Does what a tap on a node does, for keys. */
  click(node: DisplayNode): void {
    this.send('click', node);
  }

  wheel(x: number, y: number, turn: number): void {
    this.moveTo(x, y);
    this.lastTouch = clock.now;
    if (this.over) this.send('wheel', this.over, { wheel: turn });
  }

  drop(): void {
    this.slipped = this.dropped = true;
  }

  /** `node` takes over the press under way, as a drag does: whoever was pressed is told that it left. */
  capture(node: DisplayNode): void {
    const before = this.pressed;
    this.slipped = true;
    this.pressed = node;
    if (before && before !== node) this.cross('leave', before, node);
  }

  private follow(x: number, y: number): void {
    if (Math.hypot(x - this.startX, y - this.startY) > this.tapSlip) this.slipped = true;
    this.moveTo(x, y);
  }

  private end(isCancelled: boolean): void {
    const { pressed } = this;
    this.pressed = undefined;
    if (!pressed) return;
    const notice = this.send('release', pressed, { isCancelled });
    // Whoever follows a drag on the stage must hear of its end, though what was pressed has gone.
    if (!pressed.isOnStage) stage.emit('release', { ...notice, target: stage, current: stage });
  }

  private moveTo(x: number, y: number): void {
    this.x = x;
    this.y = y;
    const over = nodeAt(x, y);
    if (over === this.over) return;
    const left = this.over;
    this.over = over;
    if (left?.isOnStage) this.cross('leave', left, over);
    this.cross('enter', over, left);
  }

  /** The way from one part of a node to another neither leaves nor enters the node. */
  private cross(type: 'enter' | 'leave', target: DisplayNode, other: DisplayNode | undefined): void {
    this.send(type, target, {}, other?.lineage);
  }

  /** Goes up through the tree and ends before the first of `others`. */
  private send(
    type: PointerType,
    target: DisplayNode,
    more: Partial<PointerNotice> = {},
    others?: readonly DisplayNode[],
  ): PointerNotice {
    const notice: PointerNotice = {
      x: this.x,
      y: this.y,
      target,
      current: target,
      wheel: 0,
      isCancelled: false,
      stopped: false,
      stop() {
        this.stopped = true;
      },
      ...more,
    };
    const { isActing } = this;
    this.isActing = true;
    for (const watch of this.watchers) watch(type, notice);
    for (let node: DisplayNode | undefined = target; node && !notice.stopped; node = node.parent) {
      if (others?.includes(node)) break;
      notice.current = node;
      node.emit(type, notice);
    }
    this.isActing = isActing;
    return notice;
  }
}

export const pointer = new Pointer();
