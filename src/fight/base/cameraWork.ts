import { center } from '../../d3/core/center';
import { FightCamera } from '../../d3/fight/fightCamera';
import { clock } from '../../platform/clock';
import type { Player3D } from '../fighter/player3D';
import { showRandom } from '../showRandom';
import type { BaseFight } from './baseFight';
import { CameraCtrl } from './cameraCtrl';
import { FigthUCameraSetting } from './cameraSetting';

const PITCH = -40;
const FIELD_OF_VIEW = 35;
const NO_LOOK = -9999;
/** A look point with x or z at this or below is not set. */
const LOOK_LIMIT = -900;
const ARRIVED = 0.0000001;
/** From farther away the camera jumps. */
const LONGEST_GLIDE = 500;
const SHAKE = { ms: 300, reach: 0.3 };

/** A small view looks from nearer by. */
const MINI = { y: -20, z: -26 };

/** How much higher and farther back the camera stands for each kind of fight. */
const PRESETS = {
  environment: { y: 6, z: 10 },
  duel: { y: 8, z: 12 },
  hook: { y: 8, z: 6 },
};

/** Where a fight's camera looks, and how it follows the fighters. */
export class CameraWork {
  /** There is none before the map is chosen. */
  _camera: FightCamera | null = null;
  enableDragCamera = true;
  /** While a scripted move has the camera. */
  pauseDragCamera = false;

  m_lookX = NO_LOOK;
  m_lookY = NO_LOOK;
  m_lookZ = NO_LOOK;
  m_fightAddCameraY = 0;
  m_fightAddCameraZ = 0;
  m_2AddCameraZ = 0;
  m_miniCameraY = 0;
  m_miniCameraZ = 0;
  _addCameraY = 0;
  _addCameraZ = 0;
  _cameraDownFieldOfView = 35;
  _lockCamera = false;
  m_shakeX = 0;
  m_shakeZ = 0;
  private shakeTimeLeft = 0;

  constructor(private readonly fight: BaseFight) {}

  addCamera() {
    const camera = new FightCamera();
    camera.position.set(0, center.cameraOffsetY, center.cameraOffsetZ);
    camera.setPitch(PITCH);
    camera.fieldOfView = FIELD_OF_VIEW;
    this._camera = camera;
    FigthUCameraSetting.Instance.resetTimeQueue();
  }

  /** Into a small view of that size, in units of its head-up display. */
  connectToMini(width: number, height: number) {
    this.m_miniCameraY = MINI.y;
    this.m_miniCameraZ = MINI.z;
    this._camera!.viewSize = { width, height };
  }

  cameraLookPos(x: number, y: number, z: number, immediate = false) {
    this.m_lookX = x;
    this.m_lookY = y;
    this.m_lookZ = z;
    if (!immediate) return;
    this.fight.field.getDragCameraManager()?.endDrag();
    this.cameraLerpMove(x, y, z, 1);
  }

  cameraLookPlayer(fighter: Player3D, immediate = false) {
    // one who waits off the map has no place to look at yet
    const { x, z } =
      fighter.getX() > LOOK_LIMIT ? fighter.motion.getPositionPointXZ() : this.fight.scene._mainCharBeginPos;
    this.cameraLookPos(x, 0, z, immediate);
  }

  setCameraDefaultPos() {
    FigthUCameraSetting.Instance.resetTimeQueue();
    const { x, y, z } = this.fight.scene._mainCharBeginPos;
    this.cameraLookPos(x, y, z, true);
  }

  setCameraPos(x: number, y: number, z: number) {
    this._camera?.position.set(x, y, z);
  }

  /** Moves the camera by a share of the way to where it sees a point. */
  cameraLerpMove(x: number, y: number, z: number, factor: number) {
    const camera = this._camera;
    if (!camera || camera.destroyed) return;
    camera.fieldOfView = this._cameraDownFieldOfView;
    const goal = {
      x,
      y: y + this.cameraHeight(),
      z: z + center.cameraOffsetZ + this.m_fightAddCameraZ + this.cameraDepth(),
    };
    const distance = Math.hypot(goal.x - camera.position.x, goal.z - camera.position.z);
    if (distance > LONGEST_GLIDE) camera.position.copy(goal);
    else if (distance > ARRIVED) camera.position.lerp(goal, factor);
  }

  /** Also runs where nobody looks, or while somebody else has the camera: dragons aim at the middle that it finds. */
  onUpdateCameraLookPos() {
    const camera = this._camera;
    if (!camera || this.m_lookX <= LOOK_LIMIT || this.m_lookZ <= LOOK_LIMIT) return;
    if (this._lockCamera) {
      CameraCtrl.Instance.cameraData(this.fight, camera.fieldOfView, camera.angleX);
      return;
    }
    FigthUCameraSetting.Instance.runTime(this.fight.getFightTime() * 1000);
    const height = this.m_lookY + this.cameraHeight();
    CameraCtrl.Instance.setupCamera(this.fight, height, this.cameraDepth(), camera);
  }

  setLockCamera(locked: boolean) {
    this._lockCamera = locked;
  }

  /** A scripted move takes the camera, or gives it back: meanwhile it follows nobody, and the player can't swing it. */
  setScriptedCamera(isScripted: boolean) {
    if (isScripted) this.fight.field.getDragCameraManager()?.endDrag();
    this.setLockCamera(isScripted);
    this.pauseDragCamera = isScripted;
  }

  canDragCamera(): boolean {
    return this.enableDragCamera && !this.pauseDragCamera && !this.fight.scene.isConnectToMinied;
  }

  setTestFightAddCamera() {
    this.usePreset(PRESETS.environment);
  }
  setPVPFightAddCamera() {
    this.usePreset(PRESETS.duel);
  }
  setHookFightAddCamera() {
    this.usePreset(PRESETS.hook);
  }

  shakeCamera() {
    if (this.fight.isDeleted) return;
    this.shakeTimeLeft = SHAKE.ms;
    clock.frameLoop(1, this, this.stepShake);
  }

  private usePreset({ y, z }: { y: number; z: number }) {
    this.m_fightAddCameraY = y;
    this.m_fightAddCameraZ = z;
  }

  private cameraHeight() {
    return center.cameraOffsetY + this._addCameraY + this.m_fightAddCameraY + this.m_miniCameraY;
  }

  private cameraDepth() {
    return this._addCameraZ + this.m_2AddCameraZ + this.m_miniCameraZ;
  }

  private stepShake() {
    this.shakeTimeLeft -= clock.delta;
    const reach = Math.max(0, (SHAKE.reach * this.shakeTimeLeft) / SHAKE.ms);
    this.m_shakeX = showRandom.number(-reach, reach) || 0;
    this.m_shakeZ = showRandom.number(-reach, reach) || 0;
    if (!reach) clock.clear(this, this.stepShake);
  }
}
