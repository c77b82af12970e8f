/*
 * Turns a corps level into soldier names and stands the models of up to ten names on a page's
 * scene. One slot number picks the name, the place and the shadow, and `playEffect` finds the slot
 * that belongs to a level. Models are built hidden and counted as they load. `setShadow` has to
 * come before `showCorpsUIModel`, which sets how many shadows are visible.
 */
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { LoadModelProgress } from '../loadModelProgress';
import { type Point3, point3 } from '../stageCamera';
import type { UI3DPlayer } from '../ui3DPlayer';
import type { UI3DScene } from '../ui3DScene';
import { showModel } from './models';

const GROUND = -8.3;
const YAW = 60;
const TILT = (20 * Math.PI) / 180;

const formation: readonly Point3[] = [
  [-0.19, 1.5, 5],
  [-1.02, 0.57, 9],
  [0.71, 2.57, 2],
  [-1.82, 1.97, 4],
  [1.49, 1.02, 7],
  [2.3, 2.17, 3],
  [-2.73, 0.9, 8],
  [-0.94, 2.99, 1],
  [3.78, 1.5, 6],
  [-3.83, -0.21, 10],
].map(([x, y, z]) => point3(x, GROUND + y, z));

/** The soldiers of a corps of this level, by slot: each level replaces one by a soldier of the next tier. */
export function corpsSoldiers(level: number): string[] {
  // Level 13 gives tier 1 and 3 promoted: slots 0 to 2 are X_n2_1, the other seven X_n1_1. Below
  // level 10 only the promoted slots exist: level 3 gives three X_n1_1, level 0 an empty list.
  const tier = Math.floor(level / formation.length);
  const promoted = level % formation.length;
  return Array.from(
    { length: tier ? formation.length : promoted },
    (_, slot) => `X_n${slot < promoted ? tier + 1 : tier}_1`,
  );
}

/** The soldiers of the corps in their formation. They appear together, when the last has loaded. */
export class UIMCorps {
  private models: UI3DPlayer[] = [];
  private shadows: readonly DisplayNode[] = [];
  private loaded = 0;
  private needed = 0;

  setShadow(shadows: readonly DisplayNode[]): void {
    this.shadows = shadows;
  }

  showCorpsUIModel(scene: UI3DScene, names: readonly string[]): void {
    this.clear();
    scene.clearEffect();
    const soldiers = names.slice(0, formation.length);
    this.shadows.forEach((shadow, slot) => {
      shadow.visible = slot < soldiers.length;
    });
    this.needed = soldiers.length;
    this.models = soldiers.map((name, slot) => this.showPos(scene, name, slot));
  }

  playEffect(scene: UI3DScene, level: number): void {
    // The slot that this level has just changed: 13 gives slot 2. Level 0 gives index -1, so no
    // place and no effect.
    const at = formation[(level - 1) % formation.length];
    if (at) scene.loadEffectEx(level <= formation.length ? 'eff_legion2' : 'eff_legion1', at);
  }

  clear(): void {
    // Soldiers of the formation before must not be counted for the next.
    clock.clearAll(this);
    for (const model of this.models.splice(0)) model.onDelete();
    this.loaded = 0;
  }

  private showPos(scene: UI3DScene, name: string, slot: number): UI3DPlayer {
    // Waiting a frame lets `models` be assigned first, even if a load ends at once; with `this` as
    // its owner, `clear` can drop the call.
    const onLoaded = () => clock.frameOnce(1, this, () => this.onLoadModelOK());
    const model = showModel(scene, { model: name, at: formation[slot], angle: YAW, onLoaded });
    const body = model.getGameObject();
    body.rotation.x = TILT;
    new LoadModelProgress(() => model.getProgress(), 0, 0).autoUpdate();
    body.active = false;
    return model;
  }

  private onLoadModelOK(): void {
    if (++this.loaded < this.needed) return;
    for (const model of this.models) {
      model.playAction('idle');
      model.getGameObject().active = true;
    }
  }
}
