import { D3Util } from '../../d3/core/d3Util';
import { AvatarRenderer3D } from '../../d3/object/avatarRenderer3D';
import { Scene3DObject } from '../../d3/object/scene3DObject';
import { SkinModule } from '../../d3/object/skinModule';
import type { q_monster_model } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { BaseFight } from '../base/baseFight';
import type { SkillEffectSelfAngle } from '../missiles/skillEffect';
import { PlayerDataCom } from '../rules/world/components';
import { FootLight } from './footLight';
import { ComNameText } from './hud/comNameText';
import { HpBar } from './hud/hpBar';
import { PlayerSkillManager, removeFrom } from './managers';

export type MonsterRow = Row<typeof q_monster_model>;

/** Milliseconds of the fighter's time for which the bar stays after an injury, before it fades. */
const HP_BAR_STAY = 3000;
/** How high the bar stands over a fighter of the usual size, and the name over the bar. */
const HP_BAR_HEIGHT = 7.2;
const NAME_OVER_BAR = 1.3;

Scene3DObject.makeNameText = fight => new ComNameText().init(fight as BaseFight);

/** The part of `Player3D` that is seen: model, rings, bar and the effects that hang on it. No rule reads it. */
export abstract class FighterLook extends Scene3DObject {
  declare readonly _fight: BaseFight;
  readonly comPlayerData = new PlayerDataCom();
  /** The soul that stays where a hero of the player fell. */
  m_dieHun: Sprite3D | null = null;

  protected _hpBar: HpBar | null = null;
  protected _initHpBar = false;
  protected readonly m_skillManager = new PlayerSkillManager();
  protected readonly m_footLight: FootLight = new FootLight(this);
  protected _avatarRenderer: AvatarRenderer3D | null = new AvatarRenderer3D(this, this);
  protected readonly m_skinModule: SkinModule = new SkinModule(this);
  private m_skillEffectList: SkillEffectSelfAngle[] = [];
  private m_tryOnCloth = '';
  private m_name = '';
  private hpBarHeight = HP_BAR_HEIGHT;

  constructor(fight: BaseFight) {
    super(fight);
    this._avatarRenderer?.setAnimationCrossFade(false);
    this._nameTextYOffset = HP_BAR_HEIGHT + NAME_OVER_BAR;
  }

  abstract teamID: number;
  abstract getNowSpeedMode(): number;
  abstract getMonsterCfg(): MonsterRow | null;

  override getFight(): BaseFight {
    return this._fight;
  }

  getName(): string {
    return this.m_name;
  }

  override setName(name: string) {
    this.m_name = name;
    super.setName(name);
  }

  /** Tells two fighters of one name apart in the log. */
  getDebugName(): string {
    return `${this.m_name}[${this.pID}]`;
  }

  // the model

  getAvatarRenderer(): AvatarRenderer3D | null {
    return this._avatarRenderer;
  }

  setAvatarRenderer(renderer: AvatarRenderer3D) {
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
    if (this.isDeleted) return;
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
    this.hpBarHeight = HP_BAR_HEIGHT * scale;
    this._nameTextYOffset = this.hpBarHeight + NAME_OVER_BAR;
    this.placeLabels();
  }

  /** Forced, a clip begins again even if it is the one that played last. */
  playAction(clip: string, force = false) {
    this._avatarRenderer?.playAction(clip);
    if (force) this._avatarRenderer?.getModel()?.wsAnimator.animator?.play(clip, 0, 0);
  }

  addToLinkPoint(sprite: Sprite3D, point: string) {
    if (this.isDeleted || sprite.destroyed) return;
    if (!sprite.parent) this.addToAvatar(sprite);
    this._avatarRenderer?.addToLinkPoint(sprite, point, true);
  }

  removeFromLinkPoint(sprite: Sprite3D) {
    this._avatarRenderer?.removeFromLinkPoint(sprite);
    this.removeFromAvatar(sprite);
  }

  setShadowActive(on: boolean) {
    if (this.isDeleted) return;
    if (on) this._shadow.show();
    else this._shadow.hide();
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

  // the bar

  getHpBar(): HpBar | null {
    return this._hpBar;
  }

  /** Whether this fighter has a bar at all. */
  showHpBar(): boolean {
    return !this._fight.isDeleted;
  }

  onInjureToShowHpBar() {
    this.comPlayerData.m_showHpBarTime = HP_BAR_STAY;
    this.setHpBarAlpha(1);
  }

  hideHpBarImmediately() {
    this.comPlayerData.m_showHpBarTime = 0;
    this.setHpBarAlpha(0);
  }

  setHpBarAlpha(alpha: number) {
    this.comPlayerData.m_hpBarAlpha = alpha;
    this._hpBar?.setAlpha(Math.max(alpha, 0) * this.comPlayerData.m_hpBarAlphaFactor);
  }

  /** Dims the bar, whatever its fading does. */
  setHpBarAlphaFactor(factor: number) {
    this.comPlayerData.m_hpBarAlphaFactor = factor;
    this.setHpBarAlpha(this.comPlayerData.m_hpBarAlpha);
  }

  override updateComponentPos(x: number, y: number, z: number) {
    super.updateComponentPos(x, y, z);
    this._hpBar?.set3DPos(x, y + this.hpBarHeight, z);
  }

  // skill effects

  getSkillManager(): PlayerSkillManager {
    return this.m_skillManager;
  }

  /** What is entered here goes with the fighter. */
  addToSkillEffectList(effect: SkillEffectSelfAngle) {
    this.m_skillEffectList.push(effect);
  }

  removeFromSkillEffectList(effect: SkillEffectSelfAngle) {
    removeFrom(this.m_skillEffectList, effect);
  }

  _clearSkillEffect() {
    for (const effect of this.m_skillEffectList.splice(0)) effect.onFightDelete();
  }

  safeHideSkill() {
    this.m_skillManager.hideSkill();
  }

  /** Hides the effects of the blow that was under way. */
  hideSkillEffectAngle() {
    for (const effect of this.m_skillEffectList) effect.setVisible(false);
  }

  updateSkillEffectAngle() {
    for (const effect of this.m_skillEffectList) effect.updateAngle();
  }

  /** The bar stays unseen until the first injury. */
  protected makeHpBarOnce() {
    if (this._initHpBar) return;
    this._initHpBar = true;
    if (!this.showHpBar() || D3Util.noTitle) return;
    this._hpBar = new HpBar(this._fight);
    this._hpBar.setBarColor(this.teamID);
    this._hpBar.lanVisible = true;
    this.setHpBarAlpha(0);
    this.placeLabels();
  }

  protected setBodyVisible(visible: boolean) {
    this._avatarRenderer?.setVisible(visible);
    this.m_skinModule.setVisible(visible);
  }

  protected setLabelsVisible(visible: boolean) {
    this.setNameShow(visible && this._fight.rules.showName);
    if (this._hpBar) this._hpBar.visible = visible;
  }

  protected setInPicture(visible: boolean) {
    this.getGameObject().active = visible;
    this.setLabelsVisible(visible);
  }

  private placeLabels() {
    this.updateComponentPos(this.getX(), this.getY(), this.getZ());
  }
}
