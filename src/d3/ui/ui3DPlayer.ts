import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { type AvatarFighter, AvatarRenderer3D } from '../object/avatarRenderer3D';
import { Base3DObject } from '../object/base3DObject';
import { SkinModule, type SkinUser } from '../object/skinModule';
import { combineD3Url } from '../res/resourceNames';

/** A 3D object that belongs to a page. */
export class UI3DObject extends Base3DObject {}

/** A hero, monster or dragon on a page. To code that asks for a fighter it is one, without any strength. */
export class UI3DPlayer extends UI3DObject implements AvatarFighter, SkinUser {
  private renderer: AvatarRenderer3D | null = null;
  private readonly skinModule = new SkinModule(this);

  setAvatarRenderer(renderer: AvatarRenderer3D) {
    this.renderer = renderer;
    renderer.on(AvatarRenderer3D.EVENT_LOAD_3_OVER, this.onEventLoad3Over, this);
  }

  onEventLoad3Over() {
    this.emit('EventLoad3Over', undefined);
    this.skinModule.loadSkinEffect();
  }

  getAvatarRenderer(): AvatarRenderer3D | null {
    return this.renderer;
  }

  getSkinModule(): SkinModule {
    return this.skinModule;
  }

  /** Skin effects must be set before: they come with the model. */
  dressCloth(model: string) {
    this.renderer?.dressCloth(model);
  }

  setClothBaseColor(r: number, g: number, b: number) {
    this.renderer?.setClothBaseColor(r, g, b);
  }

  playAction(action: string, onFinish?: () => void) {
    this.renderer?.playAction(action, onFinish);
  }

  setAnimationCrossFade(on: boolean) {
    this.renderer?.setAnimationCrossFade(on);
  }

  override setAngle(angle: number) {
    super.setAngle(angle);
    this.renderer?.setAngle(angle);
  }

  setScale(size: number) {
    this.getGameObject().scale.set(size, size, size);
  }

  /** For the moment at which the model has loaded. */
  setInitAlpha(alpha: number) {
    if (!this.renderer) throw new Error('setInitAlpha must call after setAvatarRenderer');
    this.renderer.setInitAlpha(alpha);
  }

  setAlpha(alpha: number) {
    if (!this.renderer) throw new Error('setAlpha must call after setAvatarRenderer');
    this.renderer.setAlpha(alpha);
  }

  /** How much of the model has loaded, in whole hundredths. */
  getProgress(): number {
    const progress = this.renderer?.getClothProgress() ?? 1;
    return progress === 1 ? 1 : Math.floor(progress * 100) / 100;
  }

  /** Models of pages are destroyed and never pooled: the page gives their memory back when it closes. */
  override onDelete() {
    if (this.isDeleted) return;
    const { renderer } = this;
    if (renderer && this.getProgress() < 1) {
      const address = combineD3Url(renderer.getClothName());
      // others may wait for the same model
      if (loader3D.countWaiting(address) <= 1) loader3D.cancelLoadByUrl(address);
    }
    this.skinModule.onDelete();
    renderer?.setRecycleCloth(false);
    renderer?.onDelete();
    this.renderer = null;
    super.onDelete();
  }

  getIFightDataGetter(): null {
    return null;
  }
  getHp(): number {
    return 0;
  }
  getSp(): number {
    return 0;
  }
  getHpMax(): number {
    return 0;
  }
  getSpMax(): number {
    return 0;
  }
  getSpAdd(): number {
    return 0;
  }
  getTSJob(): number {
    return 0;
  }
  getTeamID(): number {
    return 0;
  }
  getNowSpeedMode(): number {
    return 1;
  }
}
