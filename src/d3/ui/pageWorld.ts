/*
 * Runs a small 3D scene for one view and hands itself to that view as `scene` while its layer
 * holds something. The view's events drive it: a frame loop runs from `onStage` to `offStage`, and
 * `removed` destroys the scene. Effects load asynchronously into the layer, and a counter of
 * clearings tells outdated arrivals from wanted ones. The camera class takes its size and position
 * from a stage camera at each matrix update.
 */
import { type Camera, OrthographicCamera } from 'three';
import { Scene3D } from '../../engine_ext/scene/scene3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import type { View3D } from '../../platform/leaves';
import { gameScreen } from '../../platform/screen';
import { Other3DResLoader } from '../res/other3DResLoader';
import type { StageCamera } from './stageCamera';
import type { LoadEffectParam } from './ui3DScene';

/** Draws what a stage camera sees. */
export class OrthographicView extends OrthographicCamera {
  constructor(private readonly seen: StageCamera) {
    super(-1, 1, 1, -1, seen.nearPlane, seen.farPlane);
  }

  override updateMatrixWorld(force?: boolean) {
    const { orthographicVerticalSize, position } = this.seen;
    const { stageWidth, stageHeight } = gameScreen.fit;
    const top = orthographicVerticalSize / 2;
    // The height is given and the width follows the shape of the stage: a vertical size of 10 on a
    // stage of 720 by 1280 gives a top of 5 and a right of 2.8125.
    const right = (top * stageWidth) / stageHeight;
    if (top !== this.top || right !== this.right) {
      Object.assign(this, { top, bottom: -top, right, left: -right });
      this.updateProjectionMatrix();
    }
    this.position.copy(position);
    super.updateMatrixWorld(force);
  }
}

/** The 3D side of a view on a page. It moves while it can be seen, and ends with the view. */
export class PageWorld {
  readonly scene = new Scene3D('page');
  /** Holds all that is shown. */
  readonly layer = new Sprite3D('layer');
  private clearings = 0;

  constructor(
    private readonly view: View3D,
    readonly camera: Camera,
    private readonly settings: { readonly autoClear?: boolean; readonly jqaLight?: boolean } = {},
  ) {
    this.scene.add(this.layer, camera);
    view.on('onStage', this.start, this);
    view.on('offStage', this.stop, this);
    view.on('removed', this.end, this);
    if (view.isOnStage) this.start();
    if (!view.parent) this.end();
  }

  /** Nobody hears of an effect that comes after a clearing: it belonged to what was shown before. */
  loadEffect({ effectName, localPosition: at, localScale: size, onLoadCallback }: LoadEffectParam) {
    const { clearings } = this;
    Other3DResLoader.Instance.load(effectName, effect => {
      if (clearings !== this.clearings) {
        effect.destroy();
        return;
      }
      // Calls `empty` and not `clear`, because raising the counter would also throw away the other
      // loads under way. Of two pending effects, the later arrival replaces the earlier.
      if (this.settings.autoClear) this.empty();
      effect.position.set(at.x, at.y, at.z);
      effect.scale.set(size.x, size.y, size.z);
      if (this.layer.destroyed) effect.destroy();
      else this.layer.add(effect);
      onLoadCallback?.(effect);
    });
  }

  clear() {
    this.clearings++;
    this.empty();
  }

  private empty() {
    // Walks a copy, so that no child is skipped if `destroy` takes it out of the layer's list.
    for (const child of [...this.layer.children]) (child as Sprite3D).destroy();
  }

  private start() {
    clock.frameLoop(1, this, this.step);
  }

  private stop() {
    clock.clear(this, this.step);
  }

  private end() {
    this.stop();
    this.view.scene = undefined;
    this.scene.destroy();
  }

  /** An empty scene isn't drawn. */
  private step() {
    // Comes before the check of `isShown`, so an emptied layer also leaves a view that is hidden
    // just now.
    this.view.scene = this.layer.children.length ? this : undefined;
    if (!this.view.scene || !this.view.isShown) return;
    this.scene._enableJQALight = !!this.settings.jqaLight;
    this.scene.update(clock.delta / 1000);
  }
}
