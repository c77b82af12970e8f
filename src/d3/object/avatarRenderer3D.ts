import { Vector3, type Vector3Like, Vector4 } from 'three';
import { WBusiness } from '../../engine_ext/gamelib/wBusiness';
import type { WModel } from '../../engine_ext/gamelib/wModel';
import { WSUnlitMaterial } from '../../engine_ext/gamelib/wsUnlitMaterial';
import type { Material3D } from '../../engine_ext/scene/render';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { AlbedoMaterial } from '../../engine_ext/shader/albedoMaterial';
import { BaseMaterial } from '../../engine_ext/shader/baseMaterial';
import { BlinnPhongMaterial } from '../../engine_ext/shader/materials';
import { H5Console } from '../../framework/h5Console';
import { Emitter } from '../../platform/emitter';
import { pictureNews } from '../../platform/pictures';
import { D3Const } from '../core/d3Const';
import { D3Util } from '../core/d3Util';
import { ALWAYS_DRAWN, changeAnimatorSpeed } from '../res/cloneSetup';
import { withoutVariant } from '../res/d3WXCache';
import { disposePrefab, disposeRes, getDisposeResGod } from '../res/disposeLists';
import { ModelReferenceCounter } from '../res/referenceCounters';
import { combineD3Url } from '../res/resourceNames';
import { WSModelLoader } from '../res/wsModelLoader';
import type { SpeedOwner } from '../types';

/** The 3D object that the model belongs to. */
export interface AvatarOwner {
  addToAvatar(sprite: Sprite3D): void;
}

/** Whoever gives the model its speed. A fighter that is dead or gone shows none. */
export interface AvatarFighter extends SpeedOwner {
  readonly isDeleted: boolean;
  isDie?(): boolean;
}

/**
 * The body of a fighter, a monster, a dragon or a hero on a page. Everything may be set before the model has
 * loaded, and counts as soon as it has.
 */
export class AvatarRenderer3D extends Emitter<{ EventLoad3Over: undefined; deleted: undefined }> {
  /** A model was set up. Fights dress their fighters one by one and wait for it, or for 'deleted'. */
  static readonly EVENT_LOAD_3_OVER = 'EventLoad3Over';

  /** Binds the model to the clock of the fights. */
  useGameSpeed = true;
  isDeleted = false;

  private _cloth: WModel | null = null;
  private m_clothName = '';
  private _clothProgress = 1;
  private _defaultAction = 'idle';
  /** Waits for the end of that action, which may begin only when a model comes. */
  private onActionEnd: (() => void) | undefined;
  private m_animationCrossFade = true;
  private m_angle = 0;
  private readonly _clothScale = new Vector3(1, 1, 1);
  private _clothAddRate = 0;
  private _initAlpha = 1;
  private m_colorR = 1;
  private m_colorG = 1;
  private m_colorB = 1;
  /** Sprites that wait for their bone. */
  private readonly m_waitLinkPointDic = new Map<Sprite3D, string>();
  /** Sprites that follow a bone of the shown model. */
  private readonly linked = new Map<Sprite3D, string>();
  /** Undoes what was done to the material of the shown model. */
  private restoreLook: (() => void) | null = null;
  private m_recycleCloth = true;

  constructor(
    private displayObject: AvatarOwner | null,
    private fighter: AvatarFighter | null,
  ) {
    super();
  }

  /** Frees the models of a god's family that nobody uses. */
  static clearRes(name: string) {
    const family = withoutVariant(name);
    const files = getDisposeResGod(family);
    if (files === null) return;
    const variants = name.startsWith('M_') ? 5 : /^[JXL]_/.test(name) ? 1 : 0;
    const members = variants ? Array.from({ length: variants }, (_, i) => `${family}_${i + 1}`) : [name];
    for (const member of members) {
      disposePrefab(combineD3Url(member));
      WSModelLoader.Instance.clearCache(member);
    }
    disposeRes(files);
  }

  /** The model that is shown stays until the new one has come. */
  dressCloth(name: string) {
    if (D3Util.noCloth) return;
    this._clothProgress = 0;
    this.m_clothName = name;
    WSModelLoader.Instance.loadModel(
      name,
      model => this.loadClothDone(model),
      share => this.onClothProgress(share),
    );
  }

  undressCloth() {
    this._deleteCloth();
  }

  loadClothDone(model: WModel) {
    this._clothProgress = 1;
    if (this.isDeleted) {
      WSModelLoader.Instance.recycle(model);
      return;
    }
    for (const [sprite, bone] of this.linked) this.m_waitLinkPointDic.set(sprite, bone);
    WSModelLoader.Instance.recycle(this.takeOff());
    this._cloth = model;
    if (WSModelLoader.Instance.isStandIn(model)) pictureNews.once('back', this.dressAgain, this);
    const { sprite3D } = model;
    sprite3D.active = true;
    for (const [sprite, bone] of this.m_waitLinkPointDic) this.addToLinkPoint(sprite, bone, false);
    this.m_waitLinkPointDic.clear();
    D3Const.defaultModelHide(sprite3D, model.name);
    this.displayObject?.addToAvatar(sprite3D);
    changeAnimatorSpeed(this.useGameSpeed ? this.fighter : null, model.wsAnimator);
    if (this._defaultAction) this.playAction(this._defaultAction, this.onActionEnd);
    this.dressSkin(model);
    this.emit('EventLoad3Over', undefined);
    if (this._initAlpha !== 1) this.setAlpha(this._initAlpha);
    const { fighter } = this;
    if (fighter && (fighter.isDeleted || fighter.isDie?.())) sprite3D.active = false;
  }

  /** `onFinish` runs when an action that doesn't repeat has ended. */
  playAction(action: string, onFinish?: () => void) {
    if (this.isDeleted) return;
    this._defaultAction = action;
    this.onActionEnd = onFinish;
    const end = () => {
      this.onActionEnd = undefined;
      onFinish?.();
    };
    this._cloth?.wsAnimator.playAction(action, this.m_animationCrossFade, onFinish && end);
  }

  setAnimationCrossFade(on: boolean) {
    this.m_animationCrossFade = on;
  }

  /** Degrees about the upright axis. */
  setAngle(angle: number) {
    this.m_angle = angle;
    this.resetAngle();
  }

  resetAngle() {
    const root = this.root;
    if (root) root.angleY = this.m_angle;
  }

  setClothScale(scale: Vector3Like) {
    this._clothScale.copy(scale);
    this.applyScale();
  }

  /** Of 10000: 10000 doubles the size. */
  setClothScaleAddRate(rate: number) {
    this._clothAddRate = rate;
    this.applyScale();
  }

  setVisible(visible: boolean) {
    const root = this.root;
    if (root) root.active = visible;
  }

  /** For the next model that comes. */
  setInitAlpha(alpha: number) {
    this._initAlpha = alpha;
  }

  setAlpha(alpha: number) {
    const material = this.skin?.sharedMaterial;
    if (!(material instanceof WSUnlitMaterial)) return;
    material.renderMode =
      alpha === 1 ? WSUnlitMaterial.RENDERMODE_CUTOUT : WSUnlitMaterial.RENDERMODE_TRANSPARENT_DEPTHWRITE;
    const { x, y, z } = material.albedoColor;
    material.albedoColor = new Vector4(x, y, z, alpha);
    // the model that follows a stand-in is as opaque as that was in the end
    this._initAlpha = alpha;
  }

  setClothBaseColor(r: number, g: number, b: number) {
    this.m_colorR = r;
    this.m_colorG = g;
    this.m_colorB = b;
    this.setClothColor(1);
  }

  /** 1 is the model's own light; a hit flashes with 2. */
  setClothColor(brightness: number) {
    const { skin, m_colorR: r, m_colorG: g, m_colorB: b } = this;
    if (!skin?.sharedMaterial) return;
    if ((r !== 1 || g !== 1 || b !== 1) && !(skin.sharedMaterial instanceof WSUnlitMaterial)) {
      skin.sharedMaterial = unlitCopy(skin.sharedMaterial);
    }
    const material = skin.sharedMaterial as Partial<AlbedoMaterial>;
    if (!material.albedoColor) return;
    const { w } = material.albedoColor;
    material.albedoColor = new Vector4(brightness * r, brightness * g, brightness * b, w);
  }

  /** Draws the model after others with a lower queue. */
  setRenderQueue(queue: number) {
    const material = this.skin?.sharedMaterial;
    if (material instanceof BaseMaterial) material.renderQueue = queue;
  }

  /** Lets a sprite follow a bone. Without a model yet, it waits if it may, or is forgotten. */
  addToLinkPoint(sprite: Sprite3D, bone: string, wait: boolean) {
    if (sprite.destroyed) return;
    if (this._cloth) {
      if (this.root && this._cloth.wsAnimator.animator?.linkSprite3DToAvatarNode(bone, sprite)) {
        this.linked.set(sprite, bone);
      }
    } else if (wait) this.m_waitLinkPointDic.set(sprite, bone);
  }

  removeFromLinkPoint(sprite: Sprite3D) {
    this.linked.delete(sprite);
    if (sprite.destroyed) return;
    if (this._cloth) this._cloth.wsAnimator.animator?.unLinkSprite3DToAvatarNode(sprite);
    else this.m_waitLinkPointDic.delete(sprite);
  }

  getModel(): WModel | null {
    return this._cloth;
  }

  getClothName(): string {
    return this.m_clothName;
  }

  /** From 0 to 1. */
  getClothProgress(): number {
    return this._clothProgress;
  }

  /** Off: a dropped model is destroyed and not kept for others. */
  setRecycleCloth(on: boolean) {
    this.m_recycleCloth = on;
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    this._deleteCloth();
    this.displayObject = this.fighter = null;
    this.emit('deleted', undefined);
  }

  private dressAgain() {
    this.dressCloth(this.m_clothName);
  }

  private onClothProgress(share: number) {
    this._clothProgress = share;
  }

  private get root(): Sprite3D | null {
    const root = this._cloth?.sprite3D;
    return root && !root.destroyed ? root : null;
  }

  private get skin() {
    return WBusiness.getClothSkinnedMeshSprite3D(this.root)?.meshRenderer ?? null;
  }

  /** Gives the model a material of its own, and all that was set before it came. */
  private dressSkin(model: WModel) {
    this.resetAngle();
    this.applyScale();
    const { skin } = this;
    if (!skin) return;
    skin.renderFlag = ALWAYS_DRAWN;
    const material = skin.sharedMaterial;
    if (!material) {
      H5Console.log('缺少材质的模型');
      return;
    }
    if (!(material instanceof WSUnlitMaterial) && !D3Const.donotChangeUnlitMaterial(model.name)) {
      skin.sharedMaterial = unlitCopy(material);
    }
    this.setClothColor(1);
    this.restoreLook = rememberLook(skin.sharedMaterial);
  }

  private applyScale() {
    const size = 1 + this._clothAddRate / 10000;
    this.root?.scale.copy(this._clothScale).multiplyScalar(size);
  }

  private _deleteCloth() {
    const model = this.takeOff();
    if (this.m_recycleCloth) WSModelLoader.Instance.recycle(model);
    else if (model) {
      model.sprite3D.destroy();
      ModelReferenceCounter.removeReference(model.name);
    }
  }

  /** Gives up the shown model as it came: its next owner must find nothing of this one. */
  private takeOff(): WModel | null {
    const model = this._cloth;
    for (const sprite of this.linked.keys()) model?.wsAnimator.animator?.unLinkSprite3DToAvatarNode(sprite);
    this.linked.clear();
    pictureNews.offOwner(this);
    if (this.root) this.restoreLook?.();
    this._cloth = this.restoreLook = null;
    return model;
  }
}

ModelReferenceCounter.release = AvatarRenderer3D.clearRes;

/** Gives what puts a material's opacity and place in the drawing order back to what they are now. */
function rememberLook(material: Material3D | undefined): (() => void) | null {
  if (!(material instanceof BaseMaterial)) return null;
  const { renderQueue, hasAlphaTest } = material;
  const color = material instanceof WSUnlitMaterial ? material.albedoColor.clone() : null;
  return () => {
    if (color && material instanceof WSUnlitMaterial) {
      material.renderMode = hasAlphaTest
        ? WSUnlitMaterial.RENDERMODE_CUTOUT
        : WSUnlitMaterial.RENDERMODE_OPAQUE;
      material.albedoColor = color;
    }
    material.renderQueue = renderQueue;
  };
}

/** The same look in a material that can fade and take a colour. The prefab keeps its own. */
function unlitCopy(old: Material3D): WSUnlitMaterial {
  const material = new WSUnlitMaterial();
  if (old instanceof BaseMaterial) {
    old.cloneTo(material);
    material.clearShaderDefine();
    material.renderMode = old.hasAlphaTest
      ? WSUnlitMaterial.RENDERMODE_CUTOUT
      : WSUnlitMaterial.RENDERMODE_OPAQUE;
  }
  if (old instanceof AlbedoMaterial || old instanceof BlinnPhongMaterial) {
    material.albedoTexture = old.albedoTexture;
  }
  return material;
}
