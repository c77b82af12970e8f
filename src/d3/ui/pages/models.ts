import type { Skin } from '../../../data/config/godLookTables';
import type { DisplayNode } from '../../../platform/node';
import { ModelReferenceCounter } from '../../res/referenceCounters';
// These views build their models at once, so the rest of the 3D code must be there with them.
import '../code';
import { dressModel, enterScene, type Look } from '../dressModel';
import type { UI3DPlayer } from '../ui3DPlayer';
import { UI3DScene } from '../ui3DScene';

/** A hero's skin, where it wears one. */
export type WornSkin = Skin | null | undefined;

function litScene(host: DisplayNode): UI3DScene {
  const scene = new UI3DScene(host);
  scene.setJQALight(true);
  return scene;
}

export function showModel(scene: UI3DScene, look: Look): UI3DPlayer {
  const model = enterScene(scene);
  dressModel(model, look);
  return model;
}

/** A view with one model at a time, in a scene of its own. */
export class SingleModelView {
  protected readonly scene: UI3DScene;
  protected model: UI3DPlayer | null = null;

  constructor(host: DisplayNode) {
    this.scene = litScene(host);
  }

  /** Gives the model's memory back. */
  clear(): void {
    this.model?.onDelete();
    this.model = null;
    ModelReferenceCounter.GC();
  }

  protected show(look: Look): void {
    this.model?.onDelete();
    this.model = showModel(this.scene, look);
  }
}
