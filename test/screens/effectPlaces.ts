import { Vector3 } from 'three';
import { UI3DScene } from '../../src/d3/ui/ui3DScene';
import { ShuriKenParticle3D } from '../../src/engine_ext/particle/shuriKenParticle3D';
import type { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { shared } from '../../src/platform/box';
import { type DisplayNode, stage } from '../../src/platform/node';
import { gameScreen } from '../../src/platform/screen';
import { boxOf, overhang, scrollPaneOf } from './boxes';
import { describe } from './layoutFaults';

/** Design units: so far from what it is for an effect may burst. */
const FAR = 120;
/** Smaller nodes only mark a place in what holds them. */
const SMALLEST = 20;

/**
 * Finds effects that play beside what they were put over, or outside of the screen. Where its light is counts, not where
 * the effect begins.
 */
export class EffectPlaces {
  private readonly faults = new Set<string>();

  constructor() {
    const places = this;
    const { loadEffectAtSprite, loadEffectWithin } = UI3DScene.prototype;
    UI3DScene.prototype.loadEffectAtSprite = function (name, node, offset, scale, onLoaded) {
      loadEffectAtSprite.call(this, name, node, offset, scale, effect => {
        onLoaded?.(effect);
        places.judge(this, name, effect, node);
      });
    };
    UI3DScene.prototype.loadEffectWithin = function (name, node, place, onLoaded) {
      loadEffectWithin.call(this, name, node, place, effect => {
        onLoaded?.(effect);
        places.judge(this, name, effect, node);
      });
    };
  }

  takeFaults(): string[] {
    const found = [...this.faults];
    this.faults.clear();
    return found;
  }

  private judge(scene: UI3DScene, name: string, effect: Sprite3D, node: DisplayNode): void {
    if (effect.destroyed || !node.isOnStage) return;
    const around = node.lineage;
    const target = around.find(one => Math.min(one.width, one.height) >= SMALLEST) ?? stage;
    const isScrolled = around.some(one => scrollPaneOf(one));
    const frame = isScrolled ? boxOf(target) : shared(boxOf(target), boxOf(stage));
    const { x, y } = lightOf(scene, effect);
    const away = Math.round(overhang({ left: x, right: x, top: y, bottom: y }, frame));
    if (away > FAR) this.faults.add(`The effect ${name} plays ${away} beside ${describe(target)}`);
  }
}

/** The place of the stage around which an effect's particles and meshes begin. */
function lightOf({ Camera }: UI3DScene, effect: Sprite3D): { x: number; y: number } {
  const sources: Vector3[] = [];
  effect.updateWorldMatrix(true, true);
  effect.traverse(part => {
    if (part instanceof ShuriKenParticle3D || 'isMesh' in part)
      sources.push(part.getWorldPosition(new Vector3()));
  });
  if (!sources.length) sources.push(effect.getWorldPosition(new Vector3()));
  const sum = sources.reduce((all, one) => all.add(one), new Vector3());
  const { stageWidth, canvasWidth, stageHeight, canvasHeight } = gameScreen.fit;
  const { x, y } = Camera.project(sum.divideScalar(sources.length));
  return { x: (x * stageWidth) / canvasWidth, y: (y * stageHeight) / canvasHeight };
}
