/*
 * Stands up to five heroes in fixed slots of a page's scene, each with an effect and a request
 * that lets a drag turn it. `standing` records what each slot holds, so a later call keeps a hero
 * whose name is unchanged and replaces the others. Builds are spread over frames through the
 * clock, while effects arrive by callback and are matched to the entry that asked for them.
 */
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import { report } from '../../../platform/report';
import { LoadModelProgress } from '../loadModelProgress';
import { UIModelDragRequest } from '../modelDrag';
import { point3 } from '../stageCamera';
import type { UI3DPlayer } from '../ui3DPlayer';
import type { UI3DScene } from '../ui3DScene';
import { UIModelManager } from '../uiModelManager';
import { showModel } from './models';

export const GROUND = -8.3;
const EFFECT_GROUND = -9;
const EFFECT = 'UIEffect_sacrifice_1';

/** Where each hero stands, and the point of the page nearest to which a drag turns it. */
export const slots = [
  { x: -4.2, y: -0.4, z: 0, drag: { x: 90, y: 555 } },
  { x: 0, y: -0.8, z: 0, drag: { x: 370, y: 580 } },
  { x: 4.2, y: -0.4, z: 0, drag: { x: 630, y: 555 } },
  { x: -2.8, y: 1.9, z: -10, drag: { x: 174, y: 415 } },
  { x: 2.8, y: 1.9, z: -10, drag: { x: 542, y: 415 } },
] as const;

interface Standing {
  name: string;
  model: UI3DPlayer;
  effect?: Sprite3D;
}

/** The heroes at the sacrifice. They come one at a frame. */
export class UIMSacrifice {
  private readonly standing = new Map<number, Standing>();
  private scene: UI3DScene | undefined;

  showSacrificeGods(scene: UI3DScene, names: readonly string[]): void {
    // Too many names are refused before anything is touched: the heroes shown so far stay.
    if (names.length > slots.length) {
      report.error('最多只有5个天神！！！');
      return;
    }
    // Heroes of an earlier call that have yet to come would stand in slots that are to be empty.
    clock.clearAll(this);
    const manager = UIModelManager.Instance;
    this.scene = scene;
    manager.begin(scene.node);
    manager._dragEnabled = true;
    manager.setDragArea(0, 120, 720, 500);
    // With three names, slots 3 and 4 are emptied here; slot 0 is then built at once, slot 1 a
    // frame later and slot 2 after two.
    for (let slot = names.length; slot < slots.length; slot++) this.clearPos(slot);
    names.forEach((name, slot) => {
      const build = () => this.showPos(scene, slot, name);
      if (slot) clock.frameOnce(slot, this, build);
      else build();
    });
  }

  clear(): void {
    clock.clearAll(this);
    // Deleting the current key while iterating a Map doesn't skip the others.
    for (const slot of this.standing.keys()) this.clearPos(slot);
    UIModelManager.Instance.leave(this.scene?.node);
  }

  private showPos(scene: UI3DScene, slot: number, name: string): void {
    const { x, y, z, drag } = slots[slot];
    if (!this.isSamePosSameModel(slot, name)) {
      this.clearPos(slot);
      const model = showModel(scene, { model: name, at: point3(x, GROUND + y, z) });
      // Must come before the effect is loaded, since `loadSacrificePosEffect` reads this entry as
      // the effect's owner.
      this.standing.set(slot, { name, model });
      this.loadSacrificePosEffect(scene, slot);
      new LoadModelProgress(() => model.getProgress(), drag.x - 75, drag.y - 20).autoUpdate();
    }
    // A hero that was kept needs its request too, so this stands outside the condition.
    const request = Object.assign(new UIModelDragRequest(), drag, { model: this.standing.get(slot)!.model });
    UIModelManager.Instance.m_dragRequestList.push(request);
  }

  private isSamePosSameModel(slot: number, name: string): boolean {
    return this.standing.get(slot)?.name === name;
  }

  private loadSacrificePosEffect(scene: UI3DScene, slot: number): void {
    const owner = this.standing.get(slot)!;
    const { x, y } = slots[slot];
    scene.loadEffectEx(EFFECT, point3(x, EFFECT_GROUND + y, 0), undefined, effect => {
      // Compares the entry itself, not the name: if the slot was cleared and filled again
      // meanwhile, even by the same hero, the late effect belongs to nobody and is destroyed.
      if (this.standing.get(slot) === owner) owner.effect = effect;
      else effect.destroy();
    });
  }

  private clearPos(slot: number): void {
    const { model, effect } = this.standing.get(slot) ?? {};
    model?.onDelete();
    effect?.destroy();
    this.standing.delete(slot);
  }
}
