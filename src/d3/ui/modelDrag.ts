import { ScreenConfig } from '../../core/screenConfig';
import { H5Console } from '../../framework/h5Console';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { ModelScreens, type ScreenModels } from './screenModels';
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

  protected readonly screens = new ModelScreens();
  protected m_mousedowning = false;
  protected m_lastX = UNSET;

  protected get front(): ScreenModels {
    return this.screens.front;
  }

  get _dragEnabled(): boolean {
    return this.front._dragEnabled;
  }
  set _dragEnabled(isEnabled: boolean) {
    this.front._dragEnabled = isEnabled;
  }

  get m_dragRequestList(): UIModelDragRequest[] {
    return this.front.m_dragRequestList;
  }

  setDragArea(x: number, y: number, width: number, height: number) {
    this.front.dragArea = { x, y, width, height };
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
    this.front.m_angle += ModelDrag.dragSpeed * way;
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
      this.front.m_dragRequest = requests.reduce((best, next) =>
        distance(next) < distance(best) ? next : best,
      );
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
    const { m_dragRequest: request, m_angle: angle } = this.front;
    if (request) request.model?.setAngle(angle);
    else H5Console.log('滑动模型没有目标');
    this.turned();
  }

  private onStageUp() {
    if (this._dragEnabled) this.endDrag();
  }

  private isInArea(x: number, y: number): boolean {
    const { dragArea: area } = this.front;
    const left = area.x + ScreenConfig.WINDOW_WIDTH / 2 - 360;
    return x > left && x < left + area.width && y > area.y && y < area.y + area.height;
  }
}
