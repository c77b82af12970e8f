import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import type { DisplayNode } from '../../../../platform/node';

/** 3D effects over a part of a view. The layer is made when it is first needed. */
export class EffectLayer {
  private scene: UI3DScene | undefined;

  constructor(private readonly node: DisplayNode) {}

  /** At an offset from the part. */
  play(effect: string, x: number, y: number): void {
    this.layer.loadEffectAtSprite(effect, this.node, { x, y });
  }

  /** At a point of the scene. */
  playInScene(effect: string, x: number, y: number): void {
    this.layer.loadEffectEx(effect, { x, y, z: 0 });
  }

  clear(): void {
    this.scene?.clearEffect();
  }

  private get layer(): UI3DScene {
    this.scene ??= new UI3DScene(this.node);
    return this.scene;
  }
}
