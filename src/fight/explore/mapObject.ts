import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { ModelReferenceCounter } from '../../d3/res/referenceCounters';
import { dressModel, enterScene } from '../../d3/ui/dressModel';
import type { UI3DPlayer } from '../../d3/ui/ui3DPlayer';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { GetNumArray } from '../../framework/utils/text';
import type { BaseFight } from '../base/baseFight';

const MODEL_PREFIX = 'M_';

/** Something that stands on a map that is explored: effects, and at most one model. */
export abstract class MapObject {
  isDeleted = false;
  isHidden = false;

  private x = 0;
  private z = 0;
  private readonly resources: (readonly [name: string, sprite: Sprite3D])[] = [];
  private model: UI3DPlayer | null = null;

  constructor(private scene: BaseFight | null) {}

  /** What it stands for. It outlives the object, and tells whether the god still touches the same thing. */
  abstract getTag(): unknown;

  setXZ(x: number, z: number) {
    this.x = x;
    this.z = z;
  }
  /** From "x,z". */
  setPos(spot: string) {
    const [x = 0, z = 0] = GetNumArray(spot);
    this.setXZ(x, z);
  }
  getX(): number {
    return this.x;
  }
  getZ(): number {
    return this.z;
  }
  distanceTo(x: number, z: number): number {
    return Math.hypot(x - this.x, z - this.z);
  }

  hide() {
    if (this.isDeleted) return;
    this.isHidden = true;
    for (const [, sprite] of this.resources) sprite.active = false;
    if (this.model) this.model.getGameObject().active = false;
  }

  onDelete() {
    if (this.isDeleted) return;
    const { model } = this;
    this.isDeleted = true;
    this.scene = this.model = null;
    for (const [name, sprite] of this.resources.splice(0)) Other3DResLoader.Instance.recycle(name, sprite);
    if (!model || model.getGameObject().destroyed) return;
    model.onDelete();
    ModelReferenceCounter.GC();
  }

  /** An empty name loads nothing. */
  protected _loadRes(name: string | undefined, scale = 1) {
    if (!name) return;
    Other3DResLoader.Instance.load(name, sprite => {
      if (!this.scene) {
        Other3DResLoader.Instance.recycle(name, sprite);
        return;
      }
      sprite.position.set(this.x, 0, this.z);
      sprite.scale.set(scale, scale, scale);
      sprite.active = !this.isHidden;
      this.scene.getSceneLayer().add(sprite);
      this.resources.push([name, sprite]);
    });
  }

  /** A god's model stands idle, in its colour "r,g,b" if it has one. Any other name is that of an effect. */
  protected loadFigure(name: string | undefined, scale = 1, color = '') {
    if (!this.scene || !name?.startsWith(MODEL_PREFIX)) {
      this._loadRes(name, scale);
      return;
    }
    const [r, g, b] = GetNumArray(color);
    this.model = enterScene(this.scene.getSceneLayer());
    dressModel(this.model, { model: name, at: { x: this.x, y: 0, z: this.z }, scale });
    if (color) this.model.setClothBaseColor(r, g, b);
  }
}
