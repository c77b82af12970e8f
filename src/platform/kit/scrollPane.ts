import type { Area, Size } from '../box';
import { clamp } from '../clamp';
import { clock } from '../clock';
import type { NodeEvents, PointerNotice, PointerType } from '../events';
import type { Point } from '../matrix';
import type { DisplayNode } from '../node';
import { pointer } from '../pointer';
import { ease, stopTweens, tween } from '../tween';
import type { Component } from './component';

export type ScrollFlow = 'down' | 'right' | 'both';

export interface ScrollOptions {
  animated?: boolean;
  /** Brings the place to the start of the view, also when it can be seen already. */
  first?: boolean;
}

/** So far must a finger go before it scrolls, in design units. */
const dragStart = 12;
/** Below this speed, in units per millisecond, the content rests. */
const restSpeed = 0.02;
/** A finger this fast turns the page, however short its way was. */
const flickSpeed = 0.3;
const frameMs = 1000 / 60;
const moveMs = 300;
/** The wheel turns in steps, and rests when no other has followed for so long. */
const wheelRestMs = 150;
/** So long may content take that is on its way from the server. */
const keepMs = 3000;

/**
 * Scrolls what a component holds: by finger with inertia and bounce, by wheel, and by code. Positions
 * are design units from the start; a write moves the view at once. The owner raises "scroll" with
 * every move, and "scrollEnd" when an animated move, or one by finger or wheel, has come to rest.
 */
export class ScrollPane {
  /** Whether the player's finger scrolls. Content that fits stands still anyway. */
  touch = true;
  wheel = true;
  bounce = true;
  /** Share of its speed that a glide keeps from one frame to the next. */
  deceleration = 0.967;
  /** Rests on whole pages, each as large as the view. */
  paged = false;
  /** Endless in both directions: positions have no limits. */
  looping = false;

  /** How large the content is; a list knows better than its children's places. */
  measure: () => Size;
  /** Runs after each move, before anybody is told. */
  moved: () => void = () => {};

  private static dragged: ScrollPane | undefined;
  private readonly pos = { x: 0, y: 0 };
  private readonly speed = { x: 0, y: 0 };
  private fixedSize: Size | undefined;
  private kept: Point | undefined;
  private pressAt: Point | undefined;
  private pressPos = { x: 0, y: 0 };
  private sampled = { x: 0, y: 0 };
  private isGliding = false;
  /** The press has stopped a move, which ends when the finger leaves. */
  private isHeld = false;
  /** How far the wheel's last step went. */
  private turned = 0;
  /** The view's size before it changes. */
  private seen: Size;

  constructor(
    readonly owner: Component,
    public flow: ScrollFlow = 'down',
  ) {
    this.measure = () => extent(owner);
    this.seen = { width: owner.width, height: owner.height };
    owner.clip = true;
  }

  /** The owner passes on what happens to it. */
  react<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    if (type === 'press') this.press(event as PointerNotice);
    else if (type === 'move') this.drag(event as PointerNotice);
    else if (type === 'release') this.release();
    else if (type === 'wheel') this.turn(event as PointerNotice);
    else if (type === 'resize') this.fit();
    else if (type === 'offStage') this.leave();
  }

  get posX(): number {
    return this.pos.x;
  }
  set posX(value: number) {
    this.setPos(value, this.pos.y);
  }
  get posY(): number {
    return this.pos.y;
  }
  set posY(value: number) {
    this.setPos(this.pos.x, value);
  }

  /** Position as a share of the way that can be scrolled, 0 to 1. */
  get shareY(): number {
    return this.maxY ? this.pos.y / this.maxY : 0;
  }
  set shareY(value: number) {
    this.posY = value * this.maxY;
  }

  get viewWidth(): number {
    return this.owner.width;
  }
  get viewHeight(): number {
    return this.owner.height;
  }
  get contentWidth(): number {
    return (this.fixedSize ?? this.measure()).width;
  }
  get contentHeight(): number {
    return (this.fixedSize ?? this.measure()).height;
  }
  /** Sets the content's size by hand; without arguments it is measured again. */
  setContentSize(width?: number, height?: number): void {
    this.fixedSize = width === undefined ? undefined : { width, height: height ?? this.contentHeight };
    this.refresh();
  }
  get maxX(): number {
    return this.flow === 'down' ? 0 : Math.max(this.contentWidth - this.viewWidth, 0);
  }
  get maxY(): number {
    return this.flow === 'right' ? 0 : Math.max(this.contentHeight - this.viewHeight, 0);
  }

  /** The page in view, counted along the flow. */
  get page(): number {
    const { flow, pos, viewWidth, viewHeight } = this;
    return flow === 'down' ? Math.round(pos.y / (viewHeight || 1)) : Math.round(pos.x / (viewWidth || 1));
  }
  set page(value: number) {
    this.turnTo(value, false);
  }
  turnTo(page: number, animated = true): void {
    if (this.flow === 'down') this.setPos(this.pos.x, page * this.viewHeight, animated);
    else this.setPos(page * this.viewWidth, this.pos.y, animated);
  }

  /** Whether a finger is moving the content right now. */
  get dragging(): boolean {
    return ScrollPane.dragged === this;
  }

  /** Whether the content is under the player's finger, or still on its way from there. */
  get inUse(): boolean {
    return this.isGliding || (!!this.pressAt && !!pointer.pressed);
  }

  /**
   * Stays at a place while the content is filled anew, and comes back to it when that is long enough again. The next
   * touch ends that, wherever it is: a button may turn the page, a tab show another list. Until then the first place
   * counts: the content may shrink in several steps.
   */
  keep(x: number, y: number): void {
    if (this.looping) return;
    this.kept ??= { x, y };
    pointer.watchers.add(this.feel);
    clock.once(keepMs, this, this.letGo);
    this.refresh();
  }

  /** What scrolls both ways is a map: what the player looks at stays in the middle. */
  private fit(): void {
    const { seen, viewWidth: width, viewHeight: height } = this;
    this.seen = { width, height };
    if (this.flow === 'both')
      this.setPos(this.pos.x + (seen.width - width) / 2, this.pos.y + (seen.height - height) / 2);
    this.refresh();
  }

  private readonly feel = (type: PointerType) => {
    if (type === 'press' || type === 'wheel') this.letGo();
  };

  private letGo(): void {
    this.kept = undefined;
    pointer.watchers.delete(this.feel);
    clock.clear(this, this.letGo);
  }

  setPos(x: number, y: number, animated = false): void {
    this.go(() => this.inside(x, y), animated);
  }

  scrollToStart(animated = false): void {
    this.setPos(0, 0, animated);
  }

  scrollToEnd(animated = false): void {
    this.setPos(this.maxX, this.maxY, animated);
    // Rows that come into view may turn out taller, and the end lies further on.
    for (let tries = 0; tries < 5 && !animated && !this.atEnd; tries++) this.setPos(this.maxX, this.maxY);
  }

  /** Brings a child, or an area of the content, into view. One that may change on the way is given as a function. */
  scrollTo(target: DisplayNode | Area | (() => Area), { animated = false, first }: ScrollOptions = {}): void {
    const from = { ...this.pos };
    const aim = () => {
      const { x, y, width, height } = typeof target === 'function' ? target() : target;
      return this.inside(
        this.reach(from.x, this.viewWidth, x, width, first),
        this.reach(from.y, this.viewHeight, y, height, first),
      );
    };
    const to = aim();
    if (to.x !== from.x || to.y !== from.y) this.go(aim, animated);
  }

  /** Ends any motion where it is. */
  stop(): void {
    stopTweens(this.pos);
    clock.clear(this, this.glide);
    clock.clear(this, this.endTurn);
    this.speed.x = this.speed.y = 0;
    this.isGliding = false;
  }

  /** Lets go of the content although the finger is still down. */
  cancelDrag(): void {
    this.pressAt = undefined;
    if (!this.dragging) return;
    ScrollPane.dragged = undefined;
    clock.clear(this, this.sample);
  }

  /** Comes back inside the limits after the view or the content has changed its size. */
  refresh(): void {
    if (this.dragging || this.looping) return;
    const wanted = this.kept ?? this.pos;
    const { x, y } = this.inside(wanted.x, wanted.y);
    if (x === this.pos.x && y === this.pos.y) return;
    this.stop();
    this.moveTo(x, y);
  }

  /** Moves the position along with the content, as when rows above the view change their height. */
  shift(dx: number, dy: number): void {
    this.pos.x += dx;
    this.pos.y += dy;
    this.pressPos.x += dx;
    this.pressPos.y += dy;
    this.owner.setScroll(this.pos.x, this.pos.y);
  }

  private get atEnd(): boolean {
    return this.pos.x >= this.maxX && this.pos.y >= this.maxY;
  }

  /** The aim may change on the way: rows that come into view turn out shorter or taller. */
  private go(aim: () => Point, animated: boolean): void {
    if (this.kept) return;
    this.stop();
    if (animated) {
      this.glideTo(aim);
      return;
    }
    const { x, y } = aim();
    this.moveTo(x, y);
    this.refresh();
  }

  private moveTo(x: number, y: number): void {
    if (x === this.pos.x && y === this.pos.y) return;
    this.pos.x = x;
    this.pos.y = y;
    this.show();
  }

  private show(): void {
    this.owner.setScroll(this.pos.x, this.pos.y);
    this.moved();
    this.owner.emit('scroll', undefined);
  }

  private glideTo(aim: () => Point): void {
    const to = aim();
    this.isGliding = true;
    tween(this.pos, to, moveMs, {
      ease: ease.cubicOut,
      update: () => {
        this.show();
        Object.assign(to, aim());
      },
      complete: () => {
        this.moveTo(to.x, to.y);
        this.rest();
      },
    });
  }

  private rest(): void {
    this.isGliding = false;
    this.owner.emit('scrollEnd', undefined);
  }

  private inside(x: number, y: number): Point {
    return { x: this.limit(x, this.maxX), y: this.limit(y, this.maxY) };
  }

  private limit(value: number, max: number): number {
    return this.looping ? value : clamp(value, 0, max);
  }

  private reach(pos: number, view: number, start: number, size: number, first = false): number {
    if (first || start < pos) return start;
    return start + size > pos + view ? Math.min(start + size - view, start) : pos;
  }

  private press(notice: PointerNotice): void {
    if (!this.touch || ScrollPane.dragged) return;
    // The touch that stops the rows is meant for none of them.
    if (Math.hypot(this.speed.x, this.speed.y) > flickSpeed) pointer.capture(this.owner);
    this.isHeld = this.isGliding;
    this.stop();
    this.pressAt = this.owner.stageToLocal(notice.x, notice.y);
    this.pressPos = { ...this.pos };
  }

  private drag(notice: PointerNotice): void {
    // Whoever took the press over heard of its end alone.
    if (!pointer.pressed) this.pressAt = undefined;
    if (!this.pressAt || (ScrollPane.dragged && !this.dragging)) return;
    const at = this.owner.stageToLocal(notice.x, notice.y);
    const dx = this.flow === 'down' ? 0 : this.pressAt.x - at.x;
    const dy = this.flow === 'right' ? 0 : this.pressAt.y - at.y;
    if (!this.dragging && !this.takesDrag(dx, dy, at)) return;
    this.moveTo(this.stretch(this.pressPos.x + dx, this.maxX), this.stretch(this.pressPos.y + dy, this.maxY));
  }

  /** Whether a finger's way is long enough and along the flow; across it, an outer pane may scroll. */
  private takesDrag(dx: number, dy: number, at: Point): boolean {
    if (!this.touch || Math.hypot(dx, dy) < dragStart) return false;
    const across = this.flow === 'down' ? at.x - this.pressAt!.x : at.y - this.pressAt!.y;
    if (this.flow !== 'both' && Math.abs(across) > Math.hypot(dx, dy)) return false;
    if (!this.looping && !this.maxX && !this.maxY) return false;
    ScrollPane.dragged = this;
    this.sampled = { ...this.pos };
    pointer.capture(this.owner);
    clock.frameLoop(1, this, this.sample);
    return true;
  }

  /** Beyond the ends the content follows half as far, or not at all. */
  private stretch(value: number, max: number): number {
    const inside = this.limit(value, max);
    return this.bounce ? inside + (value - inside) / 2 : inside;
  }

  private sample(): void {
    const ms = clock.delta || frameMs;
    for (const axis of ['x', 'y'] as const) {
      this.speed[axis] = this.speed[axis] * 0.3 + ((this.pos[axis] - this.sampled[axis]) / ms) * 0.7;
      this.sampled[axis] = this.pos[axis];
    }
  }

  private release(): void {
    const hasMoved = this.dragging || this.isHeld;
    const speed = { ...this.speed };
    this.cancelDrag();
    this.isHeld = false;
    if (!hasMoved) return;
    if (this.paged) {
      this.settleOnPage(speed);
      return;
    }
    this.speed.x = speed.x;
    this.speed.y = speed.y;
    this.isGliding = true;
    clock.frameLoop(1, this, this.glide);
  }

  private settleOnPage(speed: Point): void {
    const along = this.flow === 'down' ? speed.y : speed.x;
    const pos = this.flow === 'down' ? this.pos.y / this.viewHeight : this.pos.x / this.viewWidth;
    const flick = Math.abs(along) > flickSpeed;
    this.turnTo(flick ? (along > 0 ? Math.ceil(pos) : Math.floor(pos)) : Math.round(pos));
  }

  private glide(): void {
    for (let ms = clock.delta; ms > 0; ms -= frameMs) {
      const part = Math.min(ms, frameMs);
      this.coast('x', this.maxX, part);
      this.coast('y', this.maxY, part);
    }
    this.show();
    if (Math.abs(this.speed.x) > restSpeed || Math.abs(this.speed.y) > restSpeed) return;
    this.stop();
    const inside = this.inside(this.pos.x, this.pos.y);
    if (inside.x === this.pos.x && inside.y === this.pos.y) this.rest();
    else this.glideTo(() => inside);
  }

  private coast(axis: 'x' | 'y', max: number, ms: number): void {
    const to = this.pos[axis] + this.speed[axis] * ms;
    const outside = to !== this.limit(to, max);
    this.pos[axis] = this.bounce ? to : this.limit(to, max);
    this.speed[axis] *= outside ? (this.bounce ? 0.6 : 0) : this.deceleration ** (ms / frameMs);
  }

  private turn(notice: PointerNotice): void {
    if (!this.wheel) return;
    const { x, y } = this.pos;
    if (this.flow === 'right') this.posX = x + notice.wheel;
    else this.posY = y + notice.wheel;
    if (x === this.pos.x && y === this.pos.y) return;
    notice.stop();
    this.turned = notice.wheel;
    this.isGliding = true;
    clock.once(wheelRestMs, this, this.endTurn);
  }

  private endTurn(): void {
    if (this.paged) this.settleOnPage({ x: this.turned, y: this.turned });
    else this.rest();
  }

  private leave(): void {
    this.letGo();
    this.cancelDrag();
    this.stop();
  }
}

function extent(owner: DisplayNode): Size {
  let width = 0;
  let height = 0;
  for (const child of owner.children) {
    if (!child.visible) continue;
    width = Math.max(width, child.x + child.width * Math.abs(child.scaleX));
    height = Math.max(height, child.y + child.height * Math.abs(child.scaleY));
  }
  return { width, height };
}
