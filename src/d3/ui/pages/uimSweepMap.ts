/*
 * Loads a figure, its light and two effects under one holder, and moves that holder over a node of
 * the page. `refreshPos` places and turns the figure and asks for the start effect; `showBoom`
 * replays the other one. Loads may end late, so the fields stay undefined until then, and after
 * `clear` whatever still arrives is destroyed.
 */
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import type { DisplayNode } from '../../../platform/node';
import { Other3DResLoader } from '../../res/other3DResLoader';
import '../code';
import { UI3DScene } from '../ui3DScene';

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The little figure that walks the campaign's map during a sweep. */
export class UIMSweepMap {
  private readonly scene: UI3DScene;
  private readonly holder = new Sprite3D('sweep');
  private figure: Sprite3D | undefined;
  private start: Sprite3D | undefined;
  private boom: Sprite3D | undefined;
  private isStarted = false;
  /**
   * Never set back: after `clear`, this object takes no more loads.
   */
  private isCleared = false;

  constructor(host: DisplayNode) {
    this.scene = new UI3DScene(host);
    this.holder.position.set(0, -10, 0);
    this.holder.rotation.set(radians(-30), 0, 0);
    this.scene.addChild(this.holder);
    this.load('xiaobairen_ui_02', this.holder, figure => {
      this.figure = figure;
      // Loaded only now because the figure is its parent, so the light moves and turns with it.
      this.load('xiaobairen_ui_01', figure, light => {
        light.position.set(0, 0.7, -0.7);
        light.rotation.set(radians(90), 0, 0);
      });
    });
    this.load('xiaobairen_ui_03', this.holder, effect => {
      effect.active = false;
      this.start = effect;
    });
    this.load('xiaobairen_ui_04', this.holder, effect => {
      effect.active = false;
      this.boom = effect;
    });
  }

  /** Puts the figure over the tracker, whose own position is overwritten: the page sets it before each call. */
  refreshPos(tracker: DisplayNode, fromX: number, fromY: number, toX: number, toY: number): void {
    // `getPos` counts a node's own position twice.
    tracker.setPosition(tracker.x / 2 + 15, tracker.y / 2 + 45);
    // The halving above and the double count cancel out: a tracker set to (200, 300) is moved to
    // (115, 195) and measured at (230, 390) from its parent's corner, if nothing is scaled. That
    // is 30 and 90 beyond where the page put it.
    const { x, y } = this.scene.getPos(tracker, { x: 0, y: 0 });
    this.holder.position.set(x, y, 0);
    // In whole degrees: a step from (0, 0) to (10, 0) gives 0 and an `angleY` of -270, one to (0,
    // 10) gives 90 and -180.
    const direction = Math.floor((Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI);
    if (this.figure) this.figure.angleY = direction - 270;
    this.showStart();
  }

  showStart(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    restart(this.start);
  }

  showBoom(): void {
    restart(this.boom);
  }

  hidePlayer(): void {
    this.holder.active = false;
  }

  clear(): void {
    this.isCleared = true;
    // Goes through a copy, so that a child leaving the list can't make the loop skip the next.
    for (const child of [...this.holder.children]) (child as Sprite3D).destroy();
    this.figure = this.start = this.boom = undefined;
  }

  onDelete(): void {
    this.scene.onDelete();
  }

  private load(name: string, parent: Sprite3D, then: (loaded: Sprite3D) => void): void {
    Other3DResLoader.Instance.load(name, loaded => {
      if (this.isCleared) {
        loaded.destroy();
        return;
      }
      loaded.position.set(0, 0, 0);
      parent.add(loaded);
      then(loaded);
    });
  }
}

function restart(effect: Sprite3D | undefined): void {
  if (!effect) return;
  // Switched off first, so that an effect that is already active goes through the change to active
  // again.
  effect.active = false;
  effect.active = true;
}
