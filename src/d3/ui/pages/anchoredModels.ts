/*
 * Keeps small models beside nodes of a page, one for each slot. Showing a slot builds the model,
 * stores it in the shared map and moves it to its anchor plus the offset that the subclass gives
 * for the slot. The ladder moves a model only when told to and delays its deletion. The statues
 * remember their anchors, follow them in a frame loop, and keep a model whose name hasn't changed.
 */
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { skinEffectsOf } from '../godLook';
import { point3, type ScreenPoint } from '../stageCamera';
import type { UI3DPlayer } from '../ui3DPlayer';
import { ModelView, showModel, type WornSkin } from './models';

const SCALE = 0.45;
/** A model that has left the ladder is deleted so much later. */
const DELETE_AFTER = 1000;

/** Small models, each of which stands by a node of the page. */
abstract class AnchoredModels extends ModelView {
  protected readonly models = new Map<number, UI3DPlayer>();

  protected abstract getOffset(slot: number): ScreenPoint;

  updateModelpos(slot: number, anchor: DisplayNode): void {
    const model = this.models.get(slot);
    // Must return before `this.scene` is read: that getter builds a scene when there is none, so
    // an anchor left over after `clear` would bring one back.
    if (!model) return;
    const { x, y } = this.scene.getPos(anchor, this.getOffset(slot));
    model.setPosition(x, y, 0);
  }

  protected deleteModels(): void {
    for (const model of this.models.values()) model.onDelete();
    this.models.clear();
  }

  protected show(slot: number, model: string, skinEffects: string | undefined, anchor: DisplayNode): void {
    this.models.set(slot, showModel(this.scene, { model, at: point3(), scale: SCALE, skinEffects }));
    this.updateModelpos(slot, anchor);
  }
}

const ladderTop = [
  { x: -200, y: 35 },
  { x: -46, y: 98 },
  { x: -390, y: 100 },
];

/** The heroes on the steps of the cross ladder. */
export class UIMCrossLadder extends AnchoredModels {
  constructor(host: DisplayNode) {
    // `false` turns the JQA light of the scene off.
    super(host, false);
  }

  refreshModel(slot: number, model: string, skinEffects: string, anchor: DisplayNode): void {
    this.clearIndex(slot);
    this.show(slot, model, skinEffects, anchor);
  }

  clearIndex(slot: number): void {
    const model = this.models.get(slot);
    if (!model) return;
    // Out of the map first, so that neither `deleteModels` nor a new model in this slot touches
    // the one that waits for its deletion. The timer belongs to the model and not to the view, and
    // goes on after `clear`.
    this.models.delete(slot);
    const body = model.getGameObject();
    body.active = false;
    clock.once(DELETE_AFTER, model, () => {
      // It goes back to the pool, from which it must come visible.
      body.active = true;
      model.onDelete();
    });
  }

  onDelete(): void {}

  protected getOffset(slot: number): ScreenPoint {
    // Slots past the table alternate by parity: slot 3 gets x -35, slot 4 gets x -381, both at y
    // 100.
    return { ...(ladderTop[slot] ?? { x: slot % 2 ? -35 : -381, y: 100 }) };
  }
}

const statueHeights = [138, 130, 130];

/** The heroes of the statue challenge. They follow their anchors at every frame. */
export class UIMGbs extends AnchoredModels {
  private readonly anchors = new Map<number, DisplayNode>();
  private readonly names = new Map<number, string>();

  refreshModel(slot: number, model: string, anchor: DisplayNode, skin: WornSkin, godId: number): void {
    clock.frameLoop(1, this, this.update);
    this.anchors.set(slot, anchor);
    // Both checks are needed. Names stay behind when a slot or the view is cleared, so an equal
    // name alone doesn't prove that a model is there.
    if (this.models.has(slot) && this.names.get(slot) === model) {
      this.updateModelpos(slot, anchor);
      return;
    }
    this.clearIndex(slot);
    this.names.set(slot, model);
    this.show(slot, model, skinEffectsOf(godId, skin), anchor);
  }

  clearIndex(slot: number): void {
    this.models.get(slot)?.onDelete();
    this.models.delete(slot);
  }

  override clear(): void {
    super.clear();
    clock.clear(this, this.update);
  }

  protected getOffset(slot: number): ScreenPoint {
    return { x: 100, y: statueHeights[slot] ?? 140 };
  }

  private update(): void {
    for (const [slot, anchor] of this.anchors) this.updateModelpos(slot, anchor);
  }
}
