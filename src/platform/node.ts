import type { Box } from './box';
import { changes } from './changes';
import { Emitter } from './emitter';
import type { NodeEvents } from './events';
import type { Relation } from './kit/relations';
import { apply, identity, type Matrix, multiply, type Point, unapply } from './matrix';

/**
 * A rectangle in the display tree: placed, turned, faded, clipped and touched with its children.
 * x and y name its top left corner, or its pivot when `anchored` is set. Plain data: what it looks
 * like is a painter's business.
 */
export class DisplayNode extends Emitter<NodeEvents> {
  name = '';
  /** Free for whoever fills the node. */
  data: unknown;
  /** Off: neither the node nor its children take the pointer. */
  touchable = true;
  /** Whether the node's own area takes the pointer where no child does. */
  opaque = true;
  /** Takes the pointer in place of the node's own area, whether the node is opaque or not. */
  hitArea: Box | undefined;
  parent: DisplayNode | undefined;
  readonly children: DisplayNode[] = [];
  /** Shown over the children without being among them: whoever counts, places or removes children passes them over. */
  readonly overlays: DisplayNode[] = [];
  disposed = false;
  /** How the node follows its parent's size. */
  relation: Relation | undefined;
  /** Ask `extentOf`, which fills it. */
  extent: Box | undefined;
  /** Where a painter has put its drawing. */
  span: unknown;

  private _x = 0;
  private _y = 0;
  private _width = 0;
  private _height = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _skewX = 0;
  private _skewY = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchored = false;
  private _alpha = 1;
  private _visible = true;
  private _clip = false;
  private _mask: DisplayNode | undefined;
  private _saturation = 0;
  private _additive = false;
  private _sortingOrder = 0;
  private _scrollX = 0;
  private _scrollY = 0;
  private matrix: Matrix | undefined;
  private isMatrixTrue = false;

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    this.moved();
  }
  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    this.moved();
  }
  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }
  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }
  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    if (value === this._scaleX) return;
    this._scaleX = value;
    this.moved();
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    if (value === this._scaleY) return;
    this._scaleY = value;
    this.moved();
  }
  /** Degrees, clockwise. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    if (value === this._rotation) return;
    this._rotation = value;
    this.moved();
  }
  /** Degrees; 180 and 180 turn a picture half round. */
  get skewX(): number {
    return this._skewX;
  }
  set skewX(value: number) {
    if (value === this._skewX) return;
    this._skewX = value;
    this.moved();
  }
  get skewY(): number {
    return this._skewY;
  }
  set skewY(value: number) {
    if (value === this._skewY) return;
    this._skewY = value;
    this.moved();
  }
  /** Centre of scaling and turning, as a share of the size. */
  get pivotX(): number {
    return this._pivotX;
  }
  get pivotY(): number {
    return this._pivotY;
  }
  /** Whether x and y name the pivot instead of the top left corner. */
  get anchored(): boolean {
    return this._anchored;
  }
  setPivot(x: number, y: number, anchored = this._anchored): void {
    this._pivotX = x;
    this._pivotY = y;
    this._anchored = anchored;
    this.moved();
  }
  /** Opacity; keeps values above 1 and is drawn with them as 1. */
  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    if (value === this._alpha) return;
    this._alpha = value;
    this.changed();
  }
  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    this.parent?.changed();
    this.outgrown();
    this.parent?.childChanged(this);
    this.emit('shown', undefined);
  }
  /** Whether children are cut at the node's edges. */
  get clip(): boolean {
    return this._clip;
  }
  set clip(value: boolean) {
    if (value === this._clip) return;
    this._clip = value;
    this.changed();
    this.outgrown();
  }
  /** A child whose opaque pixels cut out this node's other children. */
  get mask(): DisplayNode | undefined {
    return this._mask;
  }
  set mask(value: DisplayNode | undefined) {
    if (value === this._mask) return;
    this._mask = value;
    this.changed();
  }
  /** 0 shows colours as they are, -100 is grey; holds for the children too. */
  get saturation(): number {
    return this._saturation;
  }
  set saturation(value: number) {
    if (value === this._saturation) return;
    this._saturation = value;
    this.changed();
  }
  /** Whether the node is added to what lies below it, as light is. */
  get additive(): boolean {
    return this._additive;
  }
  set additive(value: boolean) {
    if (value === this._additive) return;
    this._additive = value;
    this.changed();
  }
  /** Siblings with a number above 0 stand over all lower ones, however they were added. */
  get sortingOrder(): number {
    return this._sortingOrder;
  }
  set sortingOrder(value: number) {
    if (value === this._sortingOrder) return;
    this._sortingOrder = value;
    const parent = this.parent;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.children.splice(parent.slotFor(this, parent.children.length), 0, this);
    parent.changed();
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.moved();
    this.emit('resize', undefined);
    this.parent?.childChanged(this);
  }

  /** Scrolls the children: they stand that much further left and up than their x and y say. */
  setScroll(x: number, y: number): void {
    if (x === this._scrollX && y === this._scrollY) return;
    this._scrollX = x;
    this._scrollY = y;
    for (const child of this.children) child.isMatrixTrue = false;
    this.changed();
    this.outgrown();
  }

  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  setScale(x: number, y = x): void {
    this.scaleX = x;
    this.scaleY = y;
  }

  add<T extends DisplayNode>(child: T, index = this.children.length): T {
    if (child.parent === this) {
      this.setChildIndex(child, Math.min(index, this.children.length - 1));
      return child;
    }
    const wasOnStage = child.isOnStage;
    const before = child.parent;
    before?.detach(child);
    child.parent = this;
    child.isMatrixTrue = false;
    this.children.splice(this.slotFor(child, index), 0, child);
    this.changed();
    this.outgrown();
    if (this.isOnStage !== wasOnStage) child.tellStage(!wasOnStage);
    before?.childChanged(child);
    this.childChanged(child);
    return child;
  }

  /** Hangs a node over the children. It leaves by `removeSelf`, or ends with this node. */
  addOverlay<T extends DisplayNode>(overlay: T): T {
    overlay.removeSelf();
    overlay.parent = this;
    this.overlays.push(overlay);
    this.changed();
    if (this.isOnStage) overlay.tellStage(true);
    return overlay;
  }

  /** Takes the child out; it keeps its handlers and may be added again. */
  remove(child: DisplayNode): void {
    if (child.parent !== this) return;
    const wasOnStage = this.isOnStage;
    this.detach(child);
    if (wasOnStage) child.tellStage(false);
    child.emit('removed', undefined);
    this.childChanged(child);
  }

  removeSelf(): void {
    this.parent?.remove(this);
  }

  removeChildren(): void {
    for (const child of [...this.children]) this.remove(child);
  }

  /** Takes the node out and ends it with all that it holds. Later calls on it are harmless. */
  dispose(): void {
    if (this.disposed) return;
    this.removeSelf();
    this.disposed = true;
    for (const child of [...this.children, ...this.overlays]) child.dispose();
  }

  child(name: string): DisplayNode | undefined {
    return this.children.find(c => c.name === name);
  }

  setChildIndex(child: DisplayNode, index: number): void {
    const from = this.children.indexOf(child);
    if (from < 0 || from === index) return;
    this.children.splice(from, 1);
    this.children.splice(this.slotFor(child, index), 0, child);
    this.changed();
  }

  /** Whether the node is the stage or hangs below it. */
  get isOnStage(): boolean {
    return this.parent?.isOnStage ?? false;
  }

  /** The node, what holds it, and so on up to the stage. */
  get lineage(): DisplayNode[] {
    return [this, ...(this.parent?.lineage ?? [])];
  }

  /** Whether it is this one, or lies in it. */
  isWithin(holder: DisplayNode | undefined): boolean {
    return this === holder || !!this.parent?.isWithin(holder);
  }

  /** On stage, and neither the node nor anything above it is hidden. */
  get isShown(): boolean {
    return this._visible && (this.parent ? this.parent.isShown : this.isOnStage);
  }

  /** How the node lies in its parent. Not to be kept: it is filled anew when the node has moved. */
  get localMatrix(): Matrix {
    const matrix = (this.matrix ??= identity());
    if (!this.isMatrixTrue) this.fill(matrix);
    return matrix;
  }

  get stageMatrix(): Matrix {
    return this.parent ? multiply(this.parent.stageMatrix, this.localMatrix) : identity();
  }

  localToStage(x = 0, y = 0): Point {
    return apply(this.stageMatrix, x, y);
  }

  stageToLocal(x: number, y: number): Point {
    return unapply(this.stageMatrix, x, y) ?? { x: 0, y: 0 };
  }

  /** The topmost node that takes the pointer at a point of the parent's space. */
  hit(parentX: number, parentY: number): DisplayNode | undefined {
    if (!this._visible || !this.touchable || this._alpha <= 0) return undefined;
    const at = unapply(this.localMatrix, parentX, parentY);
    if (!at) return undefined;
    const inside = at.x >= 0 && at.y >= 0 && at.x < this._width && at.y < this._height;
    if (this._clip && !inside) return undefined;
    if (this._mask && !this._mask.covers(at.x, at.y)) return undefined;
    for (let i = this.children.length - 1; i >= 0; i--) {
      const found = this.children[i] !== this._mask && this.children[i].hit(at.x, at.y);
      if (found) return found;
    }
    const { hitArea } = this;
    const isHit = hitArea
      ? at.x >= hitArea.left && at.y >= hitArea.top && at.x < hitArea.right && at.y < hitArea.bottom
      : inside && this.opaque;
    return isHit ? this : undefined;
  }

  /** Whether the node, used as a mask, lets a point of its parent's space through. */
  covers(parentX: number, parentY: number): boolean {
    const at = unapply(this.localMatrix, parentX, parentY);
    return !!at && at.x >= 0 && at.y >= 0 && at.x < this._width && at.y < this._height;
  }

  /** The node looks different from now on. */
  protected changed(): void {
    if (!changes.everything && this.isShown) changes.add(this);
  }

  /** A child came, left, or changed its size or visibility: containers that place their children follow. */
  protected childChanged(_child: DisplayNode): void {}

  /** For nodes that work their size out when somebody asks: it may be another one now. */
  protected sizeMayDiffer(): void {
    this.outgrown();
    this.parent?.childChanged(this);
  }

  private slotFor(child: DisplayNode, index: number): number {
    const order = child._sortingOrder;
    const siblings = this.children;
    if (order > 0) {
      const above = siblings.findIndex(c => c._sortingOrder > order);
      return above < 0 ? siblings.length : above;
    }
    const firstSorted = siblings.findIndex(c => c._sortingOrder > 0);
    return Math.min(index, firstSorted < 0 ? siblings.length : firstSorted);
  }

  private detach(child: DisplayNode): void {
    for (const list of [this.children, this.overlays]) {
      const index = list.indexOf(child);
      if (index >= 0) list.splice(index, 1);
    }
    child.parent = undefined;
    // Its quads may go to another node before it is drawn in its next place.
    child.span = undefined;
    this.outgrown();
    this.changed();
  }

  private tellStage(on: boolean): void {
    this.emit(on ? 'onStage' : 'offStage', undefined);
    // Handlers may change the lists.
    for (const list of [this.children, this.overlays]) {
      if (list.length) for (const child of [...list]) child.tellStage(on);
    }
  }

  private moved(): void {
    this.isMatrixTrue = false;
    this.changed();
    this.outgrown();
  }

  /** What this node and its containers cover is no longer known. */
  private outgrown(): void {
    this.extent = undefined;
    for (let node = this.parent; node?.extent; node = node.parent) node.extent = undefined;
  }

  private fill(matrix: Matrix): void {
    let a = this._scaleX;
    let b = 0;
    let c = 0;
    let d = this._scaleY;
    if (this._rotation || this._skewX || this._skewY) {
      const right = ((this._rotation + this._skewY) * Math.PI) / 180;
      const down = ((this._rotation - this._skewX) * Math.PI) / 180;
      b = a * Math.sin(right);
      a *= Math.cos(right);
      c = -d * Math.sin(down);
      d *= Math.cos(down);
    }
    const px = this._pivotX * this._width;
    const py = this._pivotY * this._height;
    const cornerX = (this._anchored ? this._x : this._x + px) - (this.parent?._scrollX ?? 0);
    const cornerY = (this._anchored ? this._y : this._y + py) - (this.parent?._scrollY ?? 0);
    matrix.a = a;
    matrix.b = b;
    matrix.c = c;
    matrix.d = d;
    matrix.tx = cornerX - a * px - c * py;
    matrix.ty = cornerY - b * px - d * py;
    this.isMatrixTrue = true;
  }
}

/** The root. Its size is the visible size in design units. */
export class Stage extends DisplayNode {
  /** On after the hidden corner gesture, see `clickTst`. */
  static tstFlag = false;
  /** Whether the page is in front. Behind it the game goes on, but nothing is drawn. */
  pageVisible = true;

  override get isOnStage(): boolean {
    return true;
  }
}

export const stage = new Stage();
stage.opaque = false;

/** The `saturation` of what is locked, dead or used up. */
export const GREY = -100;
