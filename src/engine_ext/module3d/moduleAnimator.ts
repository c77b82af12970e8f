/*
 * Shows sprites whose skeletons the data module moves. `_parse` finds out on a pattern who does
 * the moving, `cloneTo` creates an animation in the module for each copy under the copy's sprite
 * id, and `destroy` gives it back. In each frame `update` writes the time step into the
 * animation's record, the module works out the bones, and `ModuleSkin` copies their matrices out
 * when the mesh is drawn. `_parse` has to come before cloning, and the record has to exist before
 * links and skins are made.
 */
import { type Bone, Matrix4, Skeleton } from 'three';
import { report } from '../../platform/report';
import { Animator } from '../animator/animator';
import { AnimatorControllerLayer } from '../animator/controllerLayer';
import { addStates, linkSprites } from '../animator/readAnimator';
import { type JsonObject, objectIn, objectsIn, type ParseContext } from '../scene/kinds';
import { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import { scaledStep } from '../scene/speedHooks';
import type { Sprite3D } from '../scene/sprite3D';
import type { DataModule } from './dataModule';
import type { AnimRecord } from './records';
import { BONES_OF_PART, ModuleAvatar, ModuleClip, ModuleModel } from './resources';

/** Who moves the sprite: the scripts, or the module with the clips of a model or of a skeleton. */
export const AnimPlugin = { scripts: 0, model: 1, skeleton: 2 } as const;

/** The bones' matrices of one mesh, taken from the module's memory whenever the mesh is drawn. */
class ModuleSkin extends Skeleton {
  /**
   * The views of all submeshes in one row, in the order in which `ModuleMesh` numbers its draw
   * parts.
   */
  private readonly parts: AnimRecord['skinMeshArr'][number][number];

  constructor(
    private readonly record: AnimRecord,
    mesh: number,
  ) {
    const parts = record.skinMeshArr[mesh].flat();
    const count = parts.length * BONES_OF_PART;
    // The bones are empty slots that only tell three how large `boneMatrices` must be. As many
    // inverses go with them, since three warns when the counts differ. Two parts give 48 slots and
    // 768 floats.
    super(
      new Array<Bone>(count),
      Array.from({ length: count }, () => new Matrix4()),
    );
    this.parts = parts;
  }

  override update() {
    // `parts` is set after the base constructor has returned, so an update before that copies
    // nothing.
    this.parts?.forEach((view, part) => {
      // `current` finds the view again if the memory has grown. Each part takes 24 matrices of 16
      // floats, so part 1 starts at float 384.
      this.boneMatrices!.set(this.record.module.current(view), part * BONES_OF_PART * 16);
    });
    if (this.boneTexture) this.boneTexture.needsUpdate = true;
  }
}

/** An animator that leaves the skeletons to the data module and only tells it the time. */
export class ModuleAnimator extends Animator {
  /**
   * `scripts` is 0, so a plain truth test on this field asks whether the module takes part.
   */
  AnimPlugin: number = AnimPlugin.scripts;
  mdlId: number | undefined;
  clipId = 0;
  /**
   * Stays null on a pattern and where the scripts do the moving.
   */
  cbanim: AnimRecord | null = null;
  readonly _linkAvatarSprites: Sprite3D[] = [];

  constructor(
    owner: Sprite3D,
    private readonly module: DataModule,
  ) {
    super(owner);
  }

  /** Reads what a hierarchy file says of the animator. */
  _parse(data: JsonObject, context: ParseContext) {
    const avatarData = objectIn(data.avatar);
    const layers = objectsIn(data.layers);
    if (typeof data.modelPath === 'string') {
      // Only a lookup: the model must have got its id from `makeUrlToId` before.
      this.mdlId = ModuleModel.getId(data.modelPath);
      if (this.mdlId === undefined) report.error(`invalid mdlId to createAnim: ${data.modelPath}`);
      this.AnimPlugin = AnimPlugin.model;
      // the module plays the model's clips by name, so the layer needs no states
      if (layers[0]) this.addControllerLayer(layerOf(layers[0]));
    } else {
      if (avatarData?.path) {
        this.AnimPlugin = AnimPlugin.skeleton;
        this.avatar = context.find(avatarData.path, ModuleAvatar) ?? null;
      }
      for (const layerData of layers) {
        const layer = layerOf(layerData);
        addStates(layer, layerData, context);
        // One id is kept for the whole animator, so the last module clip found wins.
        for (const { clip } of layer.states.values()) if (clip instanceof ModuleClip) this.clipId = clip.id;
        this.addControllerLayer(layer);
      }
    }
    if (avatarData) linkSprites(this, avatarData);
  }

  /**
   * A named clip goes to the module in both module ways. With a model the base class is left out,
   * so a call without a name does nothing there.
   */
  override play(name?: string, layer = 0, normalizedTime?: number) {
    if (this.AnimPlugin && name !== undefined) this.module.playAnim(this.owner.id, name);
    if (this.AnimPlugin !== AnimPlugin.model) super.play(name, layer, normalizedTime);
  }

  override update(seconds: number) {
    // This is the step of one frame, not a running total, and it replaces the step before.
    if (this.cbanim) this.cbanim.playTime = scaledStep(this, seconds);
    if (this.AnimPlugin !== AnimPlugin.model) {
      super.update(seconds);
      return;
    }
    // The flag is the one left by the last `updateAnims`, so the end is noticed one update later.
    // The callback then runs at each update for as long as the flag stays set.
    const ended = this.getCurrentAnimatorPlayState()?._finishCB;
    if (ended && this.cbanim?.finish) ended();
  }

  override linkSprite3DToAvatarNode(nodeName: string, sprite: Sprite3D): boolean {
    // An address of 0, like `AnimPlugin` 0, means that there is no bone to hang the sprite on.
    const place = this.AnimPlugin && this.module.getWorldMat(this.owner.id, nodeName);
    if (!place) {
      // a pattern has no bones yet: its copies will
      if (!this.cbanim) this.links.set(sprite, nodeName);
      return false;
    }
    this.links.set(sprite, nodeName);
    this._linkAvatarSprites.push(sprite);
    // The address is kept, not the view: a view taken now would be detached once the memory grows.
    sprite.carrier = { owner: this.owner, matrix: () => this.module.getMat4Ptr(place) };
    return true;
  }

  override unLinkSprite3DToAvatarNode(sprite: Sprite3D): boolean {
    const at = this._linkAvatarSprites.indexOf(sprite);
    // For an unlinked sprite `at` is -1, and `splice(-1, 1)` would drop the last entry instead.
    if (at >= 0) this._linkAvatarSprites.splice(at, 1);
    return super.unLinkSprite3DToAvatarNode(sprite);
  }

  override cloneTo(target: Sprite3D) {
    const copy = new ModuleAnimator(target, this.module);
    copy.AnimPlugin = this.AnimPlugin;
    copy.mdlId = this.mdlId;
    copy.clipId = this.clipId;
    if (this.AnimPlugin === AnimPlugin.model) {
      // Has to precede `copyLinks`, because a bone's address can only be had under an owner that
      // already has an animation.
      if (this.mdlId !== undefined) copy.cbanim = this.module.createAnim(target.id, this.mdlId);
      for (const { name, playOnWake } of this.layers) {
        copy.addControllerLayer(Object.assign(new AnimatorControllerLayer(name), { playOnWake }));
      }
      this.copyLinks(copy);
    } else {
      if (this.AnimPlugin === AnimPlugin.skeleton && this.avatar) {
        const meshIds = target.children.flatMap(child =>
          child instanceof MeshSprite3D && child.meshFilter.sharedMesh ? child.meshFilter.sharedMesh.id : [],
        );
        copy.cbanim = this.module.createAvatarAnim(target.id, this.avatar.id, this.clipId, meshIds);
      }
      this.copyTo(copy);
    }
    // Needs both the copy's record and the target's children.
    copy.dressChildren();
    target.addComponent(copy);
  }

  override destroy() {
    if (this.AnimPlugin) this.module.deleteAnim(this.owner.id);
    this.cbanim = null;
    super.destroy();
  }

  /** Child i is bent by entry i of the record. */
  private dressChildren() {
    const { cbanim } = this;
    this.owner.children.forEach((child, i) => {
      // Children beyond the record's meshes, and those that aren't skinned, keep their usual skin.
      if (!(child instanceof SkinnedMeshSprite3D) || !cbanim?.skinMeshArr[i]) return;
      child.makeSkin = () => new ModuleSkin(cbanim, i);
    });
  }
}

function layerOf({ name, playOnWake }: JsonObject): AnimatorControllerLayer {
  const layer = new AnimatorControllerLayer(String(name ?? ''));
  // Anything but a boolean leaves the layer's own default.
  if (typeof playOnWake === 'boolean') layer.playOnWake = playOnWake;
  return layer;
}
