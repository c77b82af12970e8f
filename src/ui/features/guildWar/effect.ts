import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';

/** An effect over a screen. Its scene is made when it first plays; `dispose` only clears it. */
export class Effect {
  private scene: UI3DScene | undefined;

  constructor(
    private readonly name: string,
    private readonly offset = { x: 0, y: 0 },
    private readonly scale = 1,
  ) {}

  play(view: Component, at: DisplayNode): void {
    this.scene ??= new UI3DScene(view);
    this.scene.clearEffect();
    this.scene.loadEffectAtSprite(this.name, at, this.offset, point3(this.scale, this.scale, 1));
  }

  dispose(): void {
    this.scene?.clearEffect();
  }
}
