import { PerspectiveCamera, Vector3 } from 'three';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { View3D } from '../../platform/leaves';
import type { DisplayNode } from '../../platform/node';
import { gameScreen } from '../../platform/screen';
import { PageWorld } from './pageWorld';
import { type Point3, point3 } from './stageCamera';
import { LoadEffectParam } from './ui3DScene';

/** Looks down on a scene from the height of the fights. Its view fills the stage. */
class PageCamera extends PerspectiveCamera {
  constructor(raise: number, distance: number) {
    super(35, 1, 0.1, 3000);
    this.position.set(0, 53 + raise, 61 + distance);
    this.rotation.set((-40 * Math.PI) / 180, 0, 0);
  }

  override updateMatrixWorld(force?: boolean) {
    const aspect = gameScreen.fit.stageWidth / gameScreen.fit.stageHeight;
    if (aspect !== this.aspect) {
      this.aspect = aspect;
      this.updateProjectionMatrix();
    }
    super.updateMatrixWorld(force);
  }
}

/** A 3D scene with perspective over a part of a page. See `UI3DScene`, which most pages use. */
export class D3Scene {
  readonly Camera: PerspectiveCamera;
  private readonly settings = { autoClear: false };
  private readonly view = new View3D();
  private readonly world: PageWorld;

  constructor(
    readonly node: DisplayNode,
    cameraRaise: number,
    cameraDistance: number,
  ) {
    node.addOverlay(this.view).fillsStage = true;
    this.Camera = new PageCamera(cameraRaise, cameraDistance);
    this.world = new PageWorld(this.view, this.Camera, this.settings);
  }

  getSceneLayer(): Sprite3D {
    return this.world.layer;
  }

  setAutoClear(on: boolean) {
    this.settings.autoClear = on;
  }

  addEffect(sprite: Sprite3D) {
    this.world.layer.add(sprite);
  }

  addChild(sprite: Sprite3D) {
    this.addEffect(sprite);
  }

  loadEffect(param: LoadEffectParam) {
    this.world.loadEffect(param);
  }

  loadEffectEx(
    name: string,
    { x, y, z }: Point3,
    scale: Point3 = point3(1, 1, 1),
    onLoaded: LoadEffectParam['onLoadCallback'] = null,
  ) {
    this.loadEffect(new LoadEffectParam(name, point3(x, y, z), { ...scale }, onLoaded));
  }

  /** Where a place of the scene is drawn, in pixels of the canvas; z is its depth, from 0 to 1. */
  to2DPox({ x, y, z }: Point3): Point3 {
    this.Camera.updateMatrixWorld();
    const seen = new Vector3(x, y, z).project(this.Camera);
    const { canvasWidth, canvasHeight } = gameScreen.fit;
    return point3(((seen.x + 1) / 2) * canvasWidth, ((1 - seen.y) / 2) * canvasHeight, (seen.z + 1) / 2);
  }

  clear() {
    this.world.clear();
  }

  onDelete() {
    this.view.dispose();
  }
}
