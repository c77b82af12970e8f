import { placeOverGridCell } from '../../d3/ui/overGridCell';
import { point3 } from '../../d3/ui/stageCamera';
import type { UI3DScene } from '../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { showRandom } from '../../fight/showRandom';
import { clock } from '../../platform/clock';
import type { DisplayNode } from '../../platform/node';
import { effectOfKind, UIEffectKind } from './effectKinds';

/** Milliseconds after which an effect that goes by itself has played. */
const ONE_SHOT_LIFE = 3000;
const SWORD_LIGHTS = { count: 10, apart: 100 };
/** An effect for a cell waits above the window. */
const ABOVE_THE_WINDOW = 50;
const GRID_SHIFT = 3;

/** The effects of the layer over all pages, and those of them that stay until somebody deletes them. */
export class NumberedEffects {
  /** By kind and key. Only what has arrived is there, but a deletion also calls off what is still loading. */
  private readonly kept = new Map<number, Map<unknown, Sprite3D>>();

  constructor(private readonly scene: UI3DScene) {}

  show(
    name: string,
    x: number,
    y: number,
    destroysItself: boolean,
    onArrival?: ((effect: Sprite3D) => void) | null,
  ): void {
    this.scene.loadEffectEx(name, point3(x, y), undefined, effect => {
      if (destroysItself) clock.once(ONE_SHOT_LIFE, effect, () => effect.destroy());
      onArrival?.(effect);
    });
  }

  /** `extra` is the key of a kind that has one, and [cell, index] of the draw grid. */
  play(kind: number, x: number, y: number, extra: unknown): void {
    const [name, life] = effectOfKind[kind] ?? [];
    if (!name) return;
    if (kind === UIEffectKind.test) this.show(name, 0, 0, true);
    else if (kind === UIEffectKind.swordLights) this.scatter(name);
    else if (kind === UIEffectKind.drawGrid) this.followCell(name, ...(extra as [DisplayNode, number]));
    else if (life === 'once') this.show(name, x, y, true);
    else if (life === 'byKey')
      this.showByKey(kind, kind === UIEffectKind.twelveStars ? name + extra : name, x, y, extra);
    else this.showToStay(kind, name, x, y, life === 'one' ? kind : {});
  }

  delete(kind: number): void {
    for (const effect of this.kept.get(kind)?.values() ?? []) effect.destroy();
    this.kept.delete(kind);
  }

  /** It takes the place of the one with its key. */
  private showToStay(
    kind: number,
    name: string,
    x: number,
    y: number,
    key: unknown,
    onArrival?: (effect: Sprite3D) => void,
  ): void {
    const ofKind = this.kept.get(kind) ?? new Map<unknown, Sprite3D>();
    this.kept.set(kind, ofKind);
    this.show(name, x, y, false, effect => {
      if (this.kept.get(kind) !== ofKind) {
        effect.destroy();
        return;
      }
      ofKind.get(key)?.destroy();
      ofKind.set(key, effect);
      onArrival?.(effect);
    });
  }

  private showByKey(kind: number, name: string, x: number, y: number, key: unknown): void {
    const shown = this.kept.get(kind)?.get(key);
    if (shown) shown.position.set(x, y, 0);
    else this.showToStay(kind, name, x, y, key);
  }

  private followCell(name: string, cell: DisplayNode, index: number): void {
    this.showToStay(UIEffectKind.drawGrid, name, 0, ABOVE_THE_WINDOW, {}, effect => {
      const follow = () => {
        if (effect.destroyed || cell.disposed) clock.clear(this, follow);
        else placeOverGridCell(effect, cell, index, this.scene.Camera, GRID_SHIFT);
      };
      clock.frameLoop(1, this, follow);
    });
  }

  private scatter(name: string): void {
    for (let i = 0; i < SWORD_LIGHTS.count; i++) {
      const [x, y, turn] = [showRandom.int(-8, 8), showRandom.int(0, -15), showRandom.number(0, 360)];
      clock.once(i * SWORD_LIGHTS.apart, this, () =>
        this.show(name, x, y, true, effect => {
          effect.angleZ = turn;
        }),
      );
    }
  }
}
