/*
 * Puts a 3D effect over one building and keeps it there frame by frame. `show` notes whether it is
 * wanted and loads it at the first wish; the load answers later, through a callback. `follow`
 * starts the placing on each frame, and `clear` ends it and lets go of the effect, so a later
 * display has to call `follow` and `show` again.
 */
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import type { BuildingView } from './buildings';

/** Where the effect stands on the building's picture. */
const PLACE = { x: 70, y: 70 } as const;

/** Lets a building glow while there is something to celebrate. */
export class ActivityEffect {
  private readonly scene: UI3DScene;
  private effect: Sprite3D | undefined;
  private isOn = false;
  private isLoading = false;

  constructor(private readonly building: BuildingView) {
    this.scene = new UI3DScene(building);
  }

  /** Follows the building as it moves. */
  follow(): void {
    clock.frameLoop(1, this, this.place);
  }

  show(on: boolean): void {
    this.isOn = on;
    if (this.effect) this.effect.active = on;
    else if (on && !this.isLoading) this.load();
  }

  clear(): void {
    clock.clear(this, this.place);
    this.scene.clearEffect();
    this.effect = undefined;
    this.isLoading = false;
  }

  private load(): void {
    this.isLoading = true;
    this.scene.loadEffectEx('UIEffect_maincity_activity', point3(), undefined, effect => {
      this.isLoading = false;
      this.effect = effect;
      // The wish may have changed during the load, so `isOn` is read now, not when the load began.
      effect.active = this.isOn;
    });
  }

  private place(): void {
    if (!this.effect) return;
    const { x, y, z } = this.scene.placeWithin(this.building.m_n11, PLACE);
    this.effect.position.set(x, y, z);
  }
}
