import { Vector3 } from 'three';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { MathUtils } from '../../framework/mathUtils';
import { Emitter } from '../../platform/emitter';
import { WSS3DKey, WSSprite3DPool } from '../res/spritePool';

export interface Object3DEvents {
  /** The object's model was set up. */
  EventLoad3Over: undefined;
}

const LAYERS = 5;

/**
 * Anything that stands in a fight's scene, and every model on a page: a root with five layers on which others
 * hang what belongs to it. Whoever makes it adds the root to a scene. Roots are used again after deletion.
 */
export class Base3DObject extends Emitter<Object3DEvents> {
  isDeleted = false;
  /** Degrees; from 0 up to 360 once set through `setAngle`. */
  protected _angle = 0;
  private _gameObject: Sprite3D | null = null;

  /** Markers on the ground. */
  protected _componentLowTransform!: Sprite3D;
  /** The model. */
  protected _avatarTransform!: Sprite3D;
  /** What faces where the object faces. */
  protected _avatarTransformAngle!: Sprite3D;
  /** Effects above the object. */
  protected _componentTopTransform!: Sprite3D;
  /** Effects of skills. */
  protected _componentSkillTransform!: Sprite3D;

  private readonly _localPos = new Vector3();
  private readonly _localRotationEuler = new Vector3();

  constructor() {
    super();
    this.initTransform();
  }

  protected initTransform() {
    const pooled = WSSprite3DPool.Instance.getFromCache(WSS3DKey.Base3DObject);
    const root = pooled ? cleaned(pooled) : buildRoot();
    this._gameObject = root;
    [
      this._componentLowTransform,
      this._avatarTransform,
      this._avatarTransformAngle,
      this._componentTopTransform,
      this._componentSkillTransform,
    ] = root.children as Sprite3D[];
    this._localPos.set(0, 0, 0);
    this._localRotationEuler.set(0, this._angle, 0);
  }

  /** The root; after deletion an empty sprite that belongs to nothing. */
  getGameObject(): Sprite3D {
    return this._gameObject ?? new Sprite3D();
  }

  setAngle(angle: number, _force = false) {
    if (!Number.isNaN(angle)) this.setAngleNoVerify(MathUtils.formatAngle(angle));
  }

  setAngleNoVerify(angle: number) {
    this._angle = angle;
    this._localRotationEuler.set(0, angle, 0);
    if (this._gameObject) this._avatarTransformAngle.angleY = angle;
  }

  getAngle(): number {
    return this._angle;
  }

  setPosition(x: number, y: number, z: number) {
    this._localPos.set(x, y, z);
    this._gameObject?.position.set(x, y, z);
  }

  getX(): number {
    return this._localPos.x;
  }
  getY(): number {
    return this._localPos.y;
  }
  getZ(): number {
    return this._localPos.z;
  }

  /** The vector itself, to be copied and not to be changed. */
  getLocalPosition(): Readonly<Vector3> {
    return this._localPos;
  }

  getLocalRotationEuler(): Readonly<Vector3> {
    return this._localRotationEuler;
  }

  addToAvatar(sprite: Sprite3D | null) {
    this.hang(this._avatarTransform, sprite);
  }
  removeFromAvatar(sprite: Sprite3D) {
    this._avatarTransform.remove(sprite);
  }

  addToAvatarAngle(sprite: Sprite3D | null) {
    this.hang(this._avatarTransformAngle, sprite);
  }
  removeFromAvatarAngle(sprite: Sprite3D) {
    this._avatarTransformAngle.remove(sprite);
  }

  addToComponentLow(sprite: Sprite3D | null) {
    this.hang(this._componentLowTransform, sprite);
  }
  removeFromComponentLow(sprite: Sprite3D) {
    this._componentLowTransform.remove(sprite);
  }

  addToComponentTop(sprite: Sprite3D | null) {
    this.hang(this._componentTopTransform, sprite);
  }
  removeFromComponentTop(sprite: Sprite3D) {
    this._componentTopTransform.remove(sprite);
  }

  addToComponentSkill(sprite: Sprite3D | null) {
    this.hang(this._componentSkillTransform, sprite);
  }
  removeFromComponentSkill(sprite: Sprite3D) {
    this._componentSkillTransform.remove(sprite);
  }

  /** Subclasses free their own parts first and call this last. */
  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    const root = this._gameObject;
    this._gameObject = null;
    // skill effects belong to their skills
    this._componentSkillTransform.remove(...this._componentSkillTransform.children);
    root?.removeFromParent();
    WSSprite3DPool.Instance.recycle(WSS3DKey.Base3DObject, root);
  }

  /** A deleted object's layers belong to the next one already. */
  private hang(layer: Sprite3D, sprite: Sprite3D | null) {
    if (this._gameObject && sprite && !sprite.destroyed && !layer.destroyed) layer.add(sprite);
  }
}

function buildRoot(): Sprite3D {
  const root = new Sprite3D();
  for (let i = 0; i < LAYERS; i++) root.add(new Sprite3D());
  return root;
}

/** Takes away what the last owner left on a root, and how he had turned it. */
function cleaned(root: Sprite3D): Sprite3D {
  root.active = true;
  root.scale.set(1, 1, 1);
  root.rotation.set(0, 0, 0);
  for (const layer of root.children as Sprite3D[]) {
    layer.rotation.set(0, 0, 0);
    for (const left of [...layer.children]) {
      if (left instanceof Sprite3D) left.destroy();
      else layer.remove(left);
    }
  }
  return root;
}
