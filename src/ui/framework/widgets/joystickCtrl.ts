import { clock } from '../../../platform/clock';
import { Emitter } from '../../../platform/emitter';
import type { PointerNotice } from '../../../platform/events';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';

/** Where the ball of a joystick stands. */
export class JoystickInfo {
  /** From -1 to 1, to the right and down. */
  x = 0;
  y = 0;
  /** The distance from the middle, 0 to 1. */
  offset = 0;
  /** The direction, from the x axis downwards. */
  radian = 0;
}

type View = Component & { readonly m_img_pan: DisplayNode; readonly m_img_ball: DisplayNode };

/** Steers with a ball on a pad. Raises "update" each frame while the pad is held, and once when it is let go. */
export class JoystickCtrl extends Emitter<{ update: JoystickInfo }> {
  /** One object for all events. */
  readonly info = new JoystickInfo();
  destroyed = false;
  private _radius = 0;
  private grab = { x: 0, y: 0 };
  private isHeld = false;

  constructor(readonly view: View) {
    super();
    const { m_img_pan: pad, m_img_ball: ball } = view;
    this.radius = (pad.width - ball.width) / 2;
    ball.touchable = false;
    ball.setPosition(pad.x, pad.y);
    // The pad keeps a press that leaves it, until it is let go anywhere.
    pad.on('press', this.press, this);
    pad.on('move', this.move, this);
    pad.on('release', this.cancel, this);
    view.on('offStage', this.cancel, this);
  }

  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this._radius = value;
  }

  /** Puts the ball to a place, as far as the circle allows. */
  update(x: number, y: number): void {
    const { m_img_pan: pad, m_img_ball: ball } = this.view;
    const dx = x - pad.x;
    const dy = y - pad.y;
    const radian = Math.atan2(dy, dx);
    const distance = Math.min(Math.hypot(dx, dy), this._radius);
    const isOutside = Math.hypot(dx, dy) > this._radius;
    const offsetX = isOutside ? this._radius * Math.cos(radian) : dx;
    const offsetY = isOutside ? this._radius * Math.sin(radian) : dy;
    ball.setPosition(pad.x + offsetX, pad.y + offsetY);
    const radius = this._radius || 1;
    Object.assign(this.info, { x: offsetX / radius, y: offsetY / radius, offset: distance / radius, radian });
  }

  /** Lets the ball go. */
  cancel(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    const { m_img_pan: pad } = this.view;
    this.grab = { x: 0, y: 0 };
    this.update(pad.x, pad.y);
    clock.clear(this, this.tell);
    this.tell();
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.isHeld = false;
    clock.clearAll(this);
    this.view.offOwner(this);
    this.view.m_img_pan.offOwner(this);
    this.off('update');
  }

  private press({ x, y }: PointerNotice): void {
    const { m_img_ball: ball } = this.view;
    const at = this.view.stageToLocal(x, y);
    this.isHeld = true;
    this.grab = { x: at.x - ball.x, y: at.y - ball.y };
    this.update(ball.x, ball.y);
    clock.frameLoop(1, this, this.tell);
  }

  private move({ x, y }: PointerNotice): void {
    if (!this.isHeld) return;
    const at = this.view.stageToLocal(x, y);
    this.update(at.x - this.grab.x, at.y - this.grab.y);
  }

  private tell(): void {
    this.emit('update', this.info);
  }
}
