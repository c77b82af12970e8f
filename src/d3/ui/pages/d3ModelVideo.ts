/*
 * Plays a model's skill together with an effect in a scene of its own, in a loop that lasts until
 * deletion. The model, the effect and the call of `play` may become ready in any order; each
 * reports to `tryPlay`, and the last one starts the loop. From there `playOnce` and `_onPlayEnd`
 * call each other through the end of the action and a timer.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { H5Console } from '../../../framework/h5Console';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { D3Scene } from '../d3Scene';
import { dressModel, enterScene } from '../dressModel';
import { point3 } from '../stageCamera';
import type { UI3DPlayer } from '../ui3DPlayer';

const SKILL = 'atk105';
const EFFECT_DELAY = 300;
const PAUSE = 500;

/** A model that shows its skill again and again. Call `init`, `loadModel`, `loadEffect` and `play`, in this order. */
export class D3ModelVideo {
  private at = point3(12, 0, -25);
  private camera = { raise: 15, distance: 15 };
  private scene!: D3Scene;
  private player: UI3DPlayer | undefined;
  private effect: Sprite3D | undefined;
  private isPlaying = false;
  private isModelLoaded = false;
  private isDeleted = false;

  constructor(private readonly node: DisplayNode) {}

  /**
   * Counts only for what is loaded afterwards, since the place is read by `loadModel` and
   * `loadEffect`.
   */
  setXZ(x: number, z: number): void {
    this.at = point3(x, 0, z);
  }

  /**
   * Has to come before `init`, which builds the camera from these values.
   */
  setCameraXZ(raise: number, distance: number): void {
    this.camera = { raise, distance };
  }

  init(): void {
    this.scene = new D3Scene(this.node, this.camera.raise, this.camera.distance);
    const { Camera } = this.scene;
    // The window is no larger on a taller screen, so the model isn't either.
    Camera.zoom = ScreenConfig.WINDOW_DESIGN_HEIGHT / ScreenConfig.WINDOW_HIGHT;
    // The camera takes a new zoom into account only when its projection matrix is computed again.
    Camera.updateProjectionMatrix();
  }

  loadModel(model: string): void {
    this.player = enterScene(this.scene.getSceneLayer());
    // Hidden until `playOnce`, so the model isn't seen standing about while the effect still
    // loads.
    this.player.getGameObject().active = false;
    const onLoaded = () => {
      H5Console.log('首充：模型加载完毕', model);
      this.isModelLoaded = true;
      this.tryPlay();
    };
    dressModel(this.player, { model, at: this.at, onLoaded });
  }

  loadEffect(name: string): void {
    this.scene.loadEffectEx(name, this.at, undefined, effect => {
      // A load can't be called back, so an effect that arrives after the deletion is destroyed
      // here.
      if (this.isDeleted) return effect.destroy();
      this.effect = effect;
      effect.active = false;
      H5Console.log('首充：特效加载完毕', name);
      this.tryPlay();
    });
  }

  play(): void {
    this.isPlaying = true;
    this.tryPlay();
  }

  onDelete(): void {
    this.isDeleted = true;
    clock.clearAll(this);
    this.player?.onDelete();
    this.scene.onDelete();
  }

  private tryPlay(): void {
    if (!this.isPlaying || !this.isModelLoaded || !this.effect) return;
    H5Console.log('首充：播放');
    this.playOnce();
  }

  private playOnce(): void {
    const { player, effect } = this;
    if (this.isDeleted || !player) return;
    player.getGameObject().active = true;
    player.playAction(SKILL, () => this._onPlayEnd());
    // The effect joins 300 ms into the skill. If the skill ends at 2000 ms, the effect is hidden
    // then and the next round starts at 2500 ms.
    if (effect) clock.once(EFFECT_DELAY, this, () => (effect.active = true));
  }

  private _onPlayEnd(): void {
    this.player?.playAction('idle');
    if (this.effect) this.effect.active = false;
    clock.once(PAUSE, this, this.playOnce);
  }
}
