import { WSTimer } from '../../d3/core/wsTimer';
import { Component } from '../../framework/gamelib/behaviorObject';
import { MathUtils } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import { pointer } from '../../platform/pointer';
import { GameCenter } from '../entry/gameCenter';
import type { BaseFight } from './baseFight';

const RADIANS = Math.PI / 180;
/** Degrees a frame on the way back: at half a turn from home, and at least. */
const RETURN_SPEED = { far: 10, least: 0.5 };

/** The player swings the camera around the field; let go, it turns back by itself, unless he has freed it. */
export class DragCameraManager extends Component {
  readonly m_defaultAngle = 270;
  /** Degrees for a pixel, in a frame of the usual length. */
  dragSpeed = 0.4;
  m_mousedowning = false;
  m_reseting = false;
  m_nowAngle = Number.NaN;
  m_isDeleted = false;
  private m_lastX: number | null = null;
  private m_resetAdd = false;
  private m_saveCameraY = 0;
  private m_centerX = 0;
  private m_centerZ = 0;
  private m_r = 0;

  constructor(private m_fight: BaseFight | null) {
    super('DragCameraManager');
  }

  _moveCameraDown() {
    if (!this.m_fight?.camera.canDragCamera()) return;
    this.m_mousedowning = true;
    this.m_lastX = pointer.x;
    this.pauseAutoCamera();
  }

  _moveCameraSlide() {
    if (!this.m_mousedowning || !this.m_fight?.camera.canDragCamera()) return;
    const lastX = this.m_lastX;
    this.m_lastX = pointer.x;
    if (lastX !== null) this.addAngle(-this.dragSpeed * (pointer.x - lastX) * frames());
  }

  /** Also ends a drag that is no longer allowed, which would else leave the camera locked. */
  _moveCameraUp() {
    const isAllowed = this.m_fight?.camera.canDragCamera() && this.m_fight.rules.canFreeCamera;
    const isFree = isAllowed && !GameCenter.isLockCameraUI;
    // who has only tapped has not swung it
    if (this.m_mousedowning && (!isFree || this.m_nowAngle === this.m_defaultAngle)) this.resetAutoCamera();
    this.m_mousedowning = false;
    this.m_lastX = null;
  }

  pauseAutoCamera() {
    // from where it is, around the same point
    if (!Number.isNaN(this.m_nowAngle)) {
      this.stopReturn();
      return;
    }
    const camera = this.camera();
    if (!camera) return;
    camera.jqRenderAll = true;
    this.m_fight?.camera.setLockCamera(true);
    const { x, y, z } = camera.position;
    this.m_saveCameraY = y;
    this.m_centerX = x;
    this.m_centerZ = z - Math.tan((90 + camera.angleX) * RADIANS) * y;
    this.m_r = Math.abs(z - this.m_centerZ);
    this.m_nowAngle = 90 - camera.angleY + 180;
  }

  /** Nothing happens while the camera is on its own course. */
  resetAutoCamera() {
    if (this.m_isDeleted || Number.isNaN(this.m_nowAngle)) return;
    const angle = MathUtils.formatAngle(this.m_nowAngle);
    this.m_nowAngle = angle < 90 ? angle + 360 : angle;
    this.m_reseting = true;
    this.m_resetAdd = this.m_nowAngle < this.m_defaultAngle;
    clock.frameLoop(1, this, this._resetAutoPre);
  }

  /** At once, without the way back: somebody else takes the camera. */
  endDrag() {
    this.m_mousedowning = false;
    if (Number.isNaN(this.m_nowAngle)) return;
    this.m_nowAngle = this.m_defaultAngle;
    this.comeHome();
  }

  addAngle(degrees: number) {
    this.m_nowAngle += degrees;
    this.setNowCamera();
  }

  setNowCamera() {
    const camera = this.camera();
    if (!camera || Number.isNaN(this.m_nowAngle)) return;
    const angle = this.m_nowAngle * RADIANS;
    const x = this.m_centerX + this.m_r * Math.cos(angle);
    const z = this.m_centerZ - this.m_r * Math.sin(angle);
    camera.position.set(x, this.m_saveCameraY, z);
    camera.angleY = this.m_nowAngle + 90;
  }

  override onComponentDelete() {
    this.m_isDeleted = true;
    this.m_fight = null;
    this.stopReturn();
  }

  private _resetAutoPre() {
    const home = this.m_defaultAngle;
    const gap = Math.abs(this.m_nowAngle - home);
    const step = Math.max(RETURN_SPEED.least, (gap / 180) * RETURN_SPEED.far) * frames();
    this.m_nowAngle = this.m_resetAdd
      ? Math.min(this.m_nowAngle + step, home)
      : Math.max(this.m_nowAngle - step, home);
    if (this.m_nowAngle === home) this.comeHome();
    else this.setNowCamera();
  }

  private comeHome() {
    this.setNowCamera();
    this.stopReturn();
    this.m_nowAngle = Number.NaN;
    this.m_fight?.camera.setLockCamera(false);
    const camera = this.camera();
    if (!camera) return;
    camera.jqRenderAll = false;
    // a full turn would be read as another start by the next drag
    camera.angleY = 0;
  }

  private stopReturn() {
    this.m_reseting = false;
    clock.clear(this, this._resetAutoPre);
  }

  private camera() {
    const camera = this.m_fight?.camera._camera;
    return camera && !camera.destroyed ? camera : null;
  }
}

/** This frame's length, in frames of the usual length. */
const frames = () => clock.delta / WSTimer.frameTime;
