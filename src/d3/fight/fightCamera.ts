import { MathUtils, PerspectiveCamera, Vector3 } from 'three';
import { gameScreen } from '../../platform/screen';
import type { Point3 } from '../ui/stageCamera';

const NEAR = 0.1;
const FAR = 3000;
/** On a narrower screen the view grows upwards and downwards, so that no fighter is lost at its sides. */
const NARROWEST = 9 / 16;
/** In a small view the fighters would hardly be seen. */
const SMALL_ZOOM = 2.6;
const seen = new Vector3();
const eye = new Vector3();

/** The camera of a fight. Angles are in degrees; its view fills the stage, unless it is given a size. */
export class FightCamera extends PerspectiveCamera {
  destroyed = false;
  /** Draws also what it doesn't see. */
  jqRenderAll = false;
  /** Of a small view, in units of the head-up display over it. */
  viewSize: { width: number; height: number } | null = null;

  constructor() {
    super(50, 1, NEAR, FAR);
    this.rotation.order = 'YXZ';
  }

  /** Set as often as one likes: the projection follows when it is needed. */
  fieldOfView = this.fov;

  get angleX() {
    return MathUtils.radToDeg(this.rotation.x);
  }
  set angleX(degrees: number) {
    this.rotation.x = MathUtils.degToRad(degrees);
  }

  get angleY() {
    return MathUtils.radToDeg(this.rotation.y);
  }
  set angleY(degrees: number) {
    this.rotation.y = MathUtils.degToRad(degrees);
  }

  /** Looks along the depth of the field, pitched by so much. */
  setPitch(degrees: number) {
    this.rotation.set(MathUtils.degToRad(degrees), 0, 0);
  }

  /** Writes into `out` where a place of the scene is drawn, in pixels of the canvas; z is its depth, from 0 to 1. */
  project<P extends Point3>(point: Readonly<Point3>, out: P): P {
    this.refresh();
    seen.set(point.x, point.y, point.z).project(this);
    const { stageWidth, stageHeight, canvasWidth, canvasHeight } = gameScreen.fit;
    const { width, height } = this.viewSize ?? { width: stageWidth, height: stageHeight };
    out.x = (((seen.x + 1) / 2) * width * canvasWidth) / stageWidth;
    out.y = (((1 - seen.y) / 2) * height * canvasHeight) / stageHeight;
    out.z = (seen.z + 1) / 2;
    return out;
  }

  /** The place on the ground that is seen at a place of the stage; nothing above the horizon. */
  groundPointAt(stageX: number, stageY: number): { x: number; z: number } | null {
    this.refresh();
    const { stageWidth, stageHeight } = gameScreen.fit;
    eye.setFromMatrixPosition(this.matrixWorld);
    const ray = seen
      .set((2 * stageX) / stageWidth - 1, 1 - (2 * stageY) / stageHeight, 0.5)
      .unproject(this)
      .sub(eye);
    const way = -eye.y / ray.y;
    return way > 0 && Number.isFinite(way) ? { x: eye.x + ray.x * way, z: eye.z + ray.z * way } : null;
  }

  override updateMatrixWorld(force?: boolean) {
    const aspect = this.viewSize
      ? this.viewSize.width / this.viewSize.height
      : gameScreen.fit.stageWidth / gameScreen.fit.stageHeight;
    if (aspect !== this.aspect || this.fov !== this.fieldOfView) {
      this.aspect = aspect;
      this.fov = this.fieldOfView;
      this.zoom = this.viewSize ? SMALL_ZOOM : Math.min(aspect / NARROWEST, 1);
      this.updateProjectionMatrix();
    }
    super.updateMatrixWorld(force);
  }

  destroy() {
    this.destroyed = true;
    this.removeFromParent();
  }

  /** Dozens of head-up displays ask in one frame, between which the camera doesn't move. */
  private refresh() {
    const { position, rotation, known } = this;
    if (
      position.equals(known.position) &&
      rotation.equals(known.rotation) &&
      this.fov === this.fieldOfView &&
      known.fit === (this.viewSize ?? gameScreen.fit)
    ) {
      return;
    }
    known.position.copy(position);
    known.rotation.copy(rotation);
    known.fit = this.viewSize ?? gameScreen.fit;
    this.updateMatrixWorld();
  }

  private readonly known = {
    position: new Vector3(Number.NaN),
    rotation: this.rotation.clone(),
    fit: null as object | null,
  };
}
