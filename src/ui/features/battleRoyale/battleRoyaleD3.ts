import { ScreenConfig } from '../../../core/screenConfig';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import type { DisplayNode } from '../../../platform/node';

/** Puts 3D effects at places of the screen, in the drawing order of a view. */
export class BattleRoyaleD3 {
  private readonly scene: UI3DScene;
  private readonly onScreen = { x: 0, y: 0 };
  private readonly inScene = point3();

  constructor(view: DisplayNode) {
    this.scene = new UI3DScene(view);
  }

  loadEffect(name: string, x: number, y: number, onLoaded: (effect: Sprite3D) => void): void {
    this.scene.loadEffectEx(name, point3(), point3(1, 1, 1), effect => {
      this.updateEffectPos(effect, x, y);
      onLoaded(effect);
    });
  }

  updateEffectPos(effect: Sprite3D, x: number, y: number): void {
    this.onScreen.x = x;
    // the scene lowers all that it holds by the notch
    this.onScreen.y = y - ScreenConfig.UIPosYForFringe;
    this.scene.Camera.convertScreenCoordToOrthographicCoord(this.onScreen, this.inScene);
    effect.position.set(this.inScene.x, this.inScene.y, 0);
  }

  destroyEffect(effect: Sprite3D): void {
    effect.destroy();
  }

  onResize(): void {
    this.scene.onResize();
  }
}
