import { center } from '../../d3/core/center';
import type { FightCamera } from '../../d3/fight/fightCamera';
import type { Point3 } from '../../d3/ui/stageCamera';
import { clock } from '../../platform/clock';
import { ease, stopTweens, tween } from '../../platform/tween';
import { fightScreen } from '../ports';
import { CopyUtil } from '../zone/copyUtil';
import type { BaseFight } from './baseFight';

/** A move that places the camera in every frame, and ends with it. */
abstract class CameraMove {
  protected readonly _camera: FightCamera;

  constructor(protected readonly _fight: BaseFight) {
    this._camera = _fight.getCamera();
  }

  protected abstract place(): void;

  protected startPlacing() {
    clock.frameLoop(1, this, this.step);
  }

  protected stopPlacing() {
    clock.clear(this, this.step);
  }

  /** Runs only while the fight is there. */
  protected ifAlive(run: () => void) {
    return () => {
      if (!this._camera.destroyed) run();
    };
  }

  private step() {
    if (!this._camera.destroyed) {
      this.place();
      return;
    }
    this.stopPlacing();
    stopTweens(this);
  }
}

const ARENA = {
  wait: 500,
  swing: 800,
  retreat: 1100,
  effectAt: 2050,
  fieldOfView: 35,
  depth: 45,
  pitch: -38,
};

/** A duel opens: the camera swings into the view of the fight. The caller locks the camera, the move gives it back. */
export class CameraArena extends CameraMove {
  _addY = -45;
  _addZ = 0;
  _angle = -10;
  _fieldOfView = 60;
  private m_effectFunc: (() => void) | null = null;

  constructor(
    fight: BaseFight,
    private readonly _beginPos: Readonly<Point3>,
  ) {
    super(fight);
  }

  /** In the place of the duel's banner. */
  setEffectFunc(effect: () => void) {
    this.m_effectFunc = effect;
  }

  run() {
    const delay = ARENA.wait;
    const showEffect = () => {
      // who has skipped the fight sees its result by now
      if (!this._fight.ending.isDecided) (this.m_effectFunc ?? CopyUtil.playPKBeginEffect)();
    };
    clock.once(ARENA.effectAt, this._fight, showEffect);
    this.startPlacing();
    tween<CameraArena>(this, { _fieldOfView: ARENA.fieldOfView }, ARENA.swing, { delay });
    tween<CameraArena>(this, { _addZ: ARENA.depth }, ARENA.retreat, { delay });
    const complete = this.ifAlive(() => this.handBack());
    tween<CameraArena>(this, { _addY: 0, _angle: ARENA.pitch }, ARENA.swing, { delay, complete });
  }

  protected place() {
    const { _fight: fight, _beginPos: begin } = this;
    this._camera.position.set(
      begin.x,
      begin.y + center.cameraOffsetY + fight.camera._addCameraY + fight.camera.m_fightAddCameraY + this._addY,
      begin.z + center.cameraOffsetZ + fight.camera.m_fightAddCameraZ + fight.camera._addCameraZ + this._addZ,
    );
    this._camera.setPitch(this._angle);
    this._camera.fieldOfView = this._fieldOfView;
  }

  private handBack() {
    this.stopPlacing();
    this.place();
    this._fight.camera.setScriptedCamera(false);
  }
}

const RISE = { delay: 150, ms: 2100, height: 50, maskAt: 1800 };
const LANDING = { delay: 10, ms: 1200, from: -20 };

/** The idle fight changes its stage: the camera rises, and comes in over the new place. */
export class CameraHook extends CameraMove {
  m_addY = 0;
  private m_baseX = this._camera.position.x;
  private readonly m_baseY = this._camera.position.y;
  private m_baseZ = this._camera.position.z;

  constructor(
    fight: BaseFight,
    private readonly onTop: () => void,
    private readonly onDone: () => void,
  ) {
    super(fight);
  }

  run() {
    this.startPlacing();
    const complete = this.ifAlive(() => this.land());
    tween<CameraHook>(this, { m_addY: RISE.height }, RISE.ms, {
      delay: RISE.delay,
      ease: ease.quartIn,
      complete,
    });
    // the mask hides the jump at the top, and lifts by itself
    const cover = this.ifAlive(() => fightScreen.showHookSceneMask(false));
    clock.once(RISE.maskAt, this, cover);
  }

  protected place() {
    this._camera.position.set(this.m_baseX, this.m_baseY + this.m_addY, this.m_baseZ);
  }

  private land() {
    const begin = this._fight.scene.getMainCharBeginPos();
    this.m_baseX = begin.x;
    this.m_baseZ = begin.z + center.cameraOffsetZ;
    this.m_addY = LANDING.from;
    this.place();
    this.onTop();
    const complete = this.ifAlive(() => {
      this.stopPlacing();
      this.onDone();
    });
    tween<CameraHook>(this, { m_addY: 0 }, LANDING.ms, { delay: LANDING.delay, complete });
  }
}
