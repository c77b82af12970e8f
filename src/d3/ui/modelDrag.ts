import { ScreenConfig } from '../../core/screenConfig';
import { H5Console } from '../../framework/h5Console';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import type { UI3DPlayer } from './ui3DPlayer';

/** A model that drags may turn, and its place in the design area: the one nearest to the finger is turned. */
export class UIModelDragRequest {
  x = 0;
  y = 0;
  model: UI3DPlayer | null = null;
}

const UNSET = Number.MAX_VALUE;

/** Turns the models of a page when the player draws a finger across it. All of them share one angle. */
export class ModelDrag {
  /** Degrees for each design unit of the way. */
  static dragSpeed = 0.5;

  /** Degrees, without limit. */
  m_angle = 0;
  _dragEnabled = false;
  m_dragRequestList: UIModelDragRequest[] = [];
  m_dragRequest: UIModelDragRequest | null = null;
  protected m_mousedowning = false;
  protected m_lastX = UNSET;

  private _dragX = 0;
  private _dragY = 0;
  private _dragWidth = 720;
  private _dragHeight = 1280;

  /** In design units. Only moves inside the area turn a model. */
  setDragArea(x: number, y: number, width: number, height: number) {
    this._dragX = x;
    this._dragY = y;
    this._dragWidth = width;
    this._dragHeight = height;
  }

  protected followStage() {
    stage.on('press', this.onStageDown, this);
    stage.on('move', this.onStageMove, this);
    stage.on('release', this.onStageUp, this);
  }

  protected letTurn(model: UI3DPlayer) {
    const request = new UIModelDragRequest();
    request.model = model;
    this.m_dragRequestList.push(request);
    this._dragEnabled = true;
  }

  protected forgetDrag() {
    this.m_dragRequestList = [];
    this.m_dragRequest = null;
    this._dragEnabled = false;
    this.m_angle = 0;
  }

  /** Begins a drag whose first move only tells where it starts. */
  protected beginDrag() {
    this.m_mousedowning = true;
    this.m_lastX = UNSET;
  }

  protected endDrag() {
    this.m_mousedowning = false;
    this.m_lastX = UNSET;
  }

  /** Follows the finger; gives how far it has moved since the last time. */
  protected turnTo(x: number): number {
    const way = this.m_lastX === UNSET ? 0 : x - this.m_lastX;
    this.m_lastX = x;
    this.m_angle += ModelDrag.dragSpeed * way;
    return way;
  }

  /** What else turns with the model. */
  protected turned() {}

  private onStageDown() {
    if (!this._dragEnabled) return;
    const x = pointer.x - (ScreenConfig.WINDOW_WIDTH - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2;
    const y = pointer.y - ScreenConfig.UIPosYForFringe;
    const distance = (request: UIModelDragRequest) => Math.hypot(request.x - x, request.y - y);
    const requests = this.m_dragRequestList;
    if (requests.length) {
      this.m_dragRequest = requests.reduce((best, next) => (distance(next) < distance(best) ? next : best));
    }
    this.m_mousedowning = true;
  }

  private onStageMove() {
    if (!this._dragEnabled || !this.m_mousedowning) return;
    const { x, y } = pointer;
    if (this.m_lastX !== UNSET && !this.isInArea(x, y)) return;
    const isStart = this.m_lastX === UNSET;
    this.turnTo(x);
    if (isStart) return;
    if (this.m_dragRequest) this.m_dragRequest.model?.setAngle(this.m_angle);
    else H5Console.log('滑动模型没有目标');
    this.turned();
  }

  private onStageUp() {
    if (this._dragEnabled) this.endDrag();
  }

  private isInArea(x: number, y: number): boolean {
    const left = this._dragX + ScreenConfig.WINDOW_WIDTH / 2 - 360;
    return x > left && x < left + this._dragWidth && y > this._dragY && y < this._dragY + this._dragHeight;
  }
}
