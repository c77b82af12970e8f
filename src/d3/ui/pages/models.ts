import type { Skin } from '../../../data/config/godLookTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { ModelReferenceCounter } from '../../res/referenceCounters';
// These views build their models at once, so the rest of the 3D code must be there with them.
import '../code';
import { dressModel, enterScene, type Look } from '../dressModel';
import type { Point3 } from '../stageCamera';
import type { UI3DPlayer } from '../ui3DPlayer';
import { UI3DScene } from '../ui3DScene';

/** A hero's skin, where it wears one. */
export type WornSkin = Skin | null | undefined;

export function showModel(scene: UI3DScene, look: Look): UI3DPlayer {
  const model = enterScene(scene);
  dressModel(model, look);
  return model;
}

/** Models over a part of a page. That outlives them: their scene comes with the first, and goes as they are cleared. */
export abstract class ModelView {
  private shown: UI3DScene | undefined;

  constructor(
    private readonly host: DisplayNode,
    private readonly isLit = true,
  ) {}

  protected get scene(): UI3DScene {
    if (!this.shown) {
      this.shown = new UI3DScene(this.host);
      this.shown.setJQALight(this.isLit);
    }
    return this.shown;
  }

  /** Gives the memory of the models back. */
  clear(): void {
    this.deleteModels();
    this.shown?.onDelete();
    this.shown = undefined;
    ModelReferenceCounter.GC();
  }

  protected abstract deleteModels(): void;
}

/** A view with one model at a time. When the screen changes, the model takes the place that is right for the new one. */
export abstract class SingleModelView extends ModelView {
  protected model: UI3DPlayer | null = null;

  protected abstract place(): Point3;

  protected show(look: Omit<Look, 'at'>): void {
    this.deleteModels();
    this.model = showModel(this.scene, { ...look, at: this.place() });
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.placeSoon);
  }

  protected placeModel(): void {
    if (!this.model) return;
    const { x, y, z } = this.place();
    this.model.setPosition(x, y, z);
  }

  protected deleteModels(): void {
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this.placeSoon);
    this.model?.onDelete();
    this.model = null;
  }

  /** The windows may not have taken their new places yet. */
  private placeSoon(): void {
    clock.callLater(this, this.placeModel);
  }
}
