/*
 * Manages what is seen of a fighter, passing most calls on to the avatar renderer, the skin module
 * and the foot light that it owns. Clothes go to the renderer first, and the skin's effects are
 * loaded after. Sparks and souls finish later, through a timer or a loader, so the soul's callback
 * checks the fighter again before touching it. After onDelete the renderer is null, and calls
 * meant for it do nothing.
 */
import { DelayCore, GameDelayTask } from '../../d3/core/delayCore';
import { AvatarRenderer3D } from '../../d3/object/avatarRenderer3D';
import { SkinModule } from '../../d3/object/skinModule';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { showDieEffectAt } from './dieEffect';
import { FootLight } from './footLight';
import type { Player3D } from './player3D';

const SOUL_EFFECT = 'SceneEffect_Hun';
/** Milliseconds of game time for which no other hit spark is shown. */
const INJURE_EFFECT_TIME = 400;

/** A fighter's figure: its model and skin, its shadow, and the rings at its feet. No rule reads it. */
export class FighterLook {
  /** The soul that stays where a hero of the player fell. */
  m_dieHun: Sprite3D | null = null;

  private _avatarRenderer: AvatarRenderer3D | null;
  private readonly m_skinModule: SkinModule;
  private readonly m_footLight: FootLight;
  private m_tryOnCloth = '';
  private m_injureEffectPlaying = false;

  constructor(private readonly fighter: Player3D) {
    this._avatarRenderer = new AvatarRenderer3D(fighter, fighter);
    this._avatarRenderer.setAnimationCrossFade(false);
    // Handed over as functions, so that the skin module finds the current renderer even after
    // setAvatarRenderer has exchanged it.
    this.m_skinModule = new SkinModule({
      getGameObject: () => fighter.getGameObject(),
      getAvatarRenderer: () => this._avatarRenderer,
    });
    this.m_footLight = new FootLight(fighter);
  }

  getAvatarRenderer(): AvatarRenderer3D | null {
    return this._avatarRenderer;
  }

  setAvatarRenderer(renderer: AvatarRenderer3D) {
    // This class owns its renderer, so the one replaced is deleted here. Passing the same one
    // again must not delete it, as it stays in use.
    if (renderer !== this._avatarRenderer) this._avatarRenderer?.onDelete();
    this._avatarRenderer = renderer;
  }

  getSkinModule(): SkinModule {
    return this.m_skinModule;
  }

  getFootLight(): FootLight {
    return this.m_footLight;
  }

  /** Names the model that `dressTryOnCloth` will put on. */
  tryOnCloth(name: string) {
    this.m_tryOnCloth = name;
  }

  dressTryOnCloth() {
    this.dressCloth(this.m_tryOnCloth);
  }

  dressCloth(name: string) {
    if (this.fighter.isDeleted) return;
    // Remembered here as well, so a later dressTryOnCloth puts on the model worn last unless
    // tryOnCloth has named another.
    this.m_tryOnCloth = name;
    this._avatarRenderer?.dressCloth(name);
    this.m_skinModule.loadSkinEffect();
  }

  undressCloth() {
    this.m_skinModule.deleteSkinEffect();
    this._avatarRenderer?.undressCloth();
  }

  /** Bar and name rise with the model. */
  setClothScale(scale: number) {
    this._avatarRenderer?.setClothScale({ x: scale, y: scale, z: scale });
    this.fighter.labels.raise(scale);
  }

  /** Forced, a clip begins again even if it is the one that played last. */
  playAction(clip: string, force = false) {
    this._avatarRenderer?.playAction(clip);
    if (force) this._avatarRenderer?.getModel()?.wsAnimator.animator?.play(clip, 0, 0);
  }

  addToLinkPoint(sprite: Sprite3D, point: string) {
    if (this.fighter.isDeleted || sprite.destroyed) return;
    // A sprite without a parent joins the avatar first; one that already has a parent goes
    // straight to the link point.
    if (!sprite.parent) this.fighter.addToAvatar(sprite);
    this._avatarRenderer?.addToLinkPoint(sprite, point, true);
  }

  removeFromLinkPoint(sprite: Sprite3D) {
    this._avatarRenderer?.removeFromLinkPoint(sprite);
    this.fighter.removeFromAvatar(sprite);
  }

  setShadowActive(on: boolean) {
    if (this.fighter.isDeleted) return;
    if (on) this.fighter._shadow.show();
    else this.fighter._shadow.hide();
  }

  setBodyVisible(visible: boolean) {
    this._avatarRenderer?.setVisible(visible);
    this.m_skinModule.setVisible(visible);
  }

  triggerInjureEffectPlaying() {
    this.m_injureEffectPlaying = true;
    // Counted in game time by the delay queue; until the task runs, isInjureEffectPlaying answers
    // true.
    DelayCore.Instance.add(
      new GameDelayTask(INJURE_EFFECT_TIME, () => {
        this.m_injureEffectPlaying = false;
      }),
    );
  }

  isInjureEffectPlaying(): boolean {
    return this.m_injureEffectPlaying;
  }

  showDieEffect() {
    const { fighter } = this;
    // The place is given as a function, so it is read when asked for, and a fighter deleted by
    // then yields null instead of a position.
    showDieEffectAt(() =>
      fighter.isDeleted ? null : { fight: fighter.getFight(), x: fighter.getX(), z: fighter.getZ() },
    );
  }

  showDieLingHun() {
    // A soul loaded once is kept and only switched on again.
    if (this.m_dieHun) {
      this.m_dieHun.active = true;
      return;
    }
    Other3DResLoader.Instance.load(SOUL_EFFECT, soul => {
      const { fighter } = this;
      // Loading may end after the fighter is deleted, or after another load begun by a second call
      // has already delivered a soul. The surplus one goes back to the loader, so at most one is
      // held.
      if (fighter.isDeleted || this.m_dieHun) {
        Other3DResLoader.Instance.recycle(SOUL_EFFECT, soul);
        return;
      }
      fighter.addToComponentSkill(soul);
      soul.position.set(0, 0, 0);
      soul.rotation.set(0, 0, 0);
      // the fighter may be up again by now
      soul.active = fighter.m_dieState;
      this.m_dieHun = soul;
    });
  }

  /** Takes the fighter out of the picture. It stays in the fight. */
  hideForGuide() {
    this.setInPicture(false);
  }

  showForGuide() {
    this.setInPicture(true);
  }

  hideForSkill() {
    this.setInPicture(false);
  }

  showForSkill() {
    this.setInPicture(true);
  }

  onDelete() {
    Other3DResLoader.Instance.recycle(SOUL_EFFECT, this.m_dieHun);
    this.m_dieHun = null;
    this.m_skinModule.onDelete();
    this._avatarRenderer?.onDelete();
    // Cleared so that the optional calls above turn into nothing once the fighter is gone.
    this._avatarRenderer = null;
    this.m_footLight.onDelete();
  }

  /**
   * Guide and skill share this one switch and nothing is counted, so the last call decides. Labels
   * are set apart from the figure, and they stay hidden for the dead even when the figure is
   * shown.
   */
  private setInPicture(visible: boolean) {
    this.fighter.getGameObject().active = visible;
    this.fighter.labels.setLabelsVisible(visible);
  }
}
