import { DisplayLayerManager } from '../../core/displayLayerManager';
import { ScreenConfig } from '../../core/screenConfig';
import { playSound } from '../../core/soundType';
import { q_skin, type Skin } from '../../data/config/godLookTables';
import { q_god } from '../../data/config/godTables';
import { q_monster_model } from '../../data/config/monsterTables';
import { q_dragon_fight } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { cfg } from '../../framework/cfg';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import type { PointerNotice } from '../../platform/events';
import { View3D } from '../../platform/leaves';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { report } from '../../platform/report';
import { D3Cfg } from '../core/d3Cfg';
import { D3Const } from '../core/d3Const';
import { getFightKey } from '../core/dragonFightKey';
import { ModelReferenceCounter } from '../res/referenceCounters';
import { getClothNameMonster } from '../res/resourceNames';
import { _resetGodModelStatusPantheon, dressModel, enterScene, type Look, playOnce } from './dressModel';
import {
  GetGodModelDisplayId,
  GetGodModelShowPose,
  getGodModelOffset,
  godShowPosToAnimation,
  scaledHeight,
  skinEffectsOf,
} from './godLook';
import { LoadModelProgress } from './loadModelProgress';
import { ModelDrag } from './modelDrag';
import { OrthographicView, PageWorld } from './pageWorld';
import {
  newServerRankStands,
  type PantheonSlot,
  pantheonSlotAt,
  pantheonStands,
  type RankedGod,
  type ShownBoss,
  type ShownGod,
  type ShownGuildBoss,
  type Stand,
  statueStands,
} from './shownModels';
import { type Point3, point3, StageCamera } from './stageCamera';
import type { UI3DPlayer } from './ui3DPlayer';
import type { UI3DScene } from './ui3DScene';

/** In design units: left, top, width, height. */
type Area = readonly [x: number, y: number, width: number, height: number];
type Touched = DisplayNode | null | undefined;

/** Two heroes side by side, whom the widest wings must not push off the screen. */
const exchanged = (x: number, godId: number) => ({
  at: point3(x, scaledHeight(godId, EXCHANGED_SCALE), 0),
  scale: EXCHANGED_SCALE,
});
const EXCHANGED_SCALE = 0.65;

/**
 * Puts heroes, dragons and bosses into the 3D scenes of pages. A screen has one set of models: whoever shows the next
 * one there, or closes the screen, clears it, which gives its memory back. The sets of covered screens stay as they are
 * until these are in front again. Screens reach it through `uiModels`.
 */
export class UIModelManager extends ModelDrag {
  static readonly godShowPosToAnimation = godShowPosToAnimation;
  static readonly getGodModelOffset = getGodModelOffset;

  private static instance?: UIModelManager;
  static get Instance(): UIModelManager {
    if (!UIModelManager.instance) {
      UIModelManager.instance = new UIModelManager();
      UIModelManager.instance.init();
    }
    return UIModelManager.instance;
  }

  /** Holds the models of the manager's own scene. */
  private m_modelLayer!: Sprite3D;
  private readonly _camera = new StageCamera();

  init() {
    const view = new View3D();
    view.fillsStage = true;
    DisplayLayerManager.Instance.layer_UI3D.addOverlay(view);
    this.m_modelLayer = new PageWorld(view, new OrthographicView(this._camera)).layer;
    this.onResize();
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.onResize);
    this.followStage();
  }

  /** One unit of the manager's own scene is one design unit. */
  onResize() {
    const height = ScreenConfig.WINDOW_HIGHT;
    this._camera.orthographicVerticalSize = height;
    Object.assign(this._camera.position, { x: 0, y: -height / 2, z: 300 });
    this.m_modelLayer.position.y = -ScreenConfig.UIPosYForFringe;
    this.screens.placeAnew();
  }

  // one hero

  /** The hero of a page: it turns with the finger, and shows itself when it is tapped. */
  showGod(request: { data?: unknown }, onLoaded?: () => void) {
    const [name, showPose, scene, touchSprite, godId, skin, progressParent] = request.data as ShownGod;
    scene.setJQALight(true);
    this.begin(scene.node);
    const model = skin ? D3Cfg.getSkinModelName(skin, true) : name;
    const at = point3(0, getGodModelOffset(godId) - 1.85, 0);
    const hero = (this.front.m_playerModel = enterScene(scene));
    this.front.effects._playGodPageEffect(scene, -1.2);
    this.front.effects._playGodPageEffectStand(scene, at.y);
    this.takeTouches(scene, touchSprite, [0, 0, 720, 800], sprite => {
      sprite.on('press', this.beginDrag, this);
      sprite.on('move', this._onGodTouchSpriteMouseMove, this);
      const release = ({ isCancelled }: PointerNotice) => {
        if (isCancelled) this.endDrag();
        else this._onGodTouchSpriteMouseUp(showPose, model, scene, godId, at.y, skin);
      };
      sprite.on('release', release, this);
    });
    showProgress(hero, 287, 400, progressParent);
    const skinEffects = skinEffectsOf(godId, skin);
    dressModel(hero, { model, at, scale: 1.2, fades: true, skinEffects, ownPace: true, onLoaded });
  }

  showGatherSoulGodStatueGod(scene: UI3DScene, godId: number, model: string, lift = 0.75) {
    scene.setJQALight(true);
    this.begin(scene.node);
    const hero = this.showMain(scene, [0, 120, 720, 480]);
    this.front.effects._playGodPageEffect(scene, 0.7 + lift);
    const at = point3(0, getGodModelOffset(godId) + lift, 0);
    dressModel(hero, { model, at, fades: true, skinEffects: skinEffectsOf(godId) });
  }

  showGodModelOnDlg(scene: UI3DScene, godId: number, base: Point3 = point3(), scale = 0.55) {
    scene.setJQALight(true);
    this.screens.bringUp(scene.node);
    const hero = (this.front.m_playerModel2 = enterScene(scene));
    const at = point3(base.x, scaledHeight(godId, scale) + base.y - tallWindow(7.7), base.z);
    dressModel(hero, { model: GetGodModelDisplayId(godId), at, scale });
  }

  /** The hero that is given away. */
  showGodExchangeGod1(scene: UI3DScene, godId: number, model: string) {
    scene.setJQALight(true);
    this.screens.bringUp(scene.node);
    this.front.m_playerModel?.onDelete();
    const hero = (this.front.m_playerModel = enterScene(scene));
    dressModel(hero, { model, ...exchanged(-2.5, godId), fades: true });
  }

  /** The hero that is taken for it. */
  showGodExchangeGod2(scene: UI3DScene, godId: number, model: string, withEffect: boolean) {
    scene.setJQALight(true);
    this.screens.bringUp(scene.node);
    const hero = (this.front.m_playerModel2 = enterScene(scene));
    if (withEffect) this.front.effects.playFor(2000, scene, 'UIEffect_GodLevelup6', 2.5, -6.7);
    dressModel(hero, { model, ...exchanged(2.5, godId), fades: true });
  }

  // several heroes

  /** The five of the pantheon. `onSelect` hears which place was tapped. */
  showOnPantheon(
    scene: UI3DScene,
    slots: readonly PantheonSlot[],
    touchSprite?: Touched,
    onSelect?: (slot: number) => void,
  ) {
    if (slots.length > pantheonStands.length) {
      report.error('最多只有5个天神！！！');
      return;
    }
    scene.setJQALight(true);
    this.screens.bringUp(scene.node);
    this.takeTouches(scene, touchSprite, [0, 300, 720, 300], sprite =>
      sprite.on('click', () => this._onGodTouchSpriteMouseUpPantheon(scene, slots, onSelect), this),
    );
    slots.forEach(([godId, skinId], slot) => {
      if (godId || skinId) this.showStanding(scene, slot, pantheonStands[slot], godId, q_skin.find(skinId));
    });
  }

  /** The first three of a ranking. Each comes when the one before has loaded; an empty entry ends the row. */
  showGodsNewServerRank(scene: UI3DScene, entries: readonly (RankedGod | null | undefined)[], index = 0) {
    if (entries.length > newServerRankStands.length) report.error('最多只有3个天神！！！');
    else this.showInTurn(scene, entries, newServerRankStands, index);
  }

  /** The six of the statue challenge, in the same way. */
  showGodsOnGbs(scene: UI3DScene, entries: readonly (RankedGod | null | undefined)[], index = 0) {
    if (entries.length > statueStands.length) report.error('最多只有6个天神！！！');
    else this.showInTurn(scene, entries, statueStands, index);
  }

  // dragons, bosses and the cat

  showDragonModelPreview(
    scene: UI3DScene,
    model: string,
    scalePercent: number,
    height: number,
    angle: number,
    touchComponent: Touched,
    progressComponent: Touched,
    _dragonId: number,
    _stars: number,
  ) {
    const top = ScreenConfig.WINDOW_HIGHT / 2 - 450;
    const dragon = this.showDragon(scene, angle, touchComponent, [0, top, 720, 600]);
    showProgress(dragon, 287, 500, progressComponent);
    const stands = () => -5 + height - tallWindow(7.3) + 0.3;
    this.dressInWindow(dragon, stands, { model, scale: scalePercent / 100, angle });
  }

  showDragonModel(
    scene: UI3DScene,
    model: string,
    scalePercent: number,
    height: number,
    angle: number,
    touchSprite: Touched,
    dragonId: number,
    stars: number,
  ) {
    const dragon = this.showDragon(scene, angle, touchSprite, [0, 0, 720, 700]);
    showProgress(dragon, 287, 400);
    const at = point3(0, -5 + height + 0.3, 0);
    const skinEffects = q_dragon_fight.find(getFightKey(dragonId, stars))?.q_effect1_Out;
    dressModel(dragon, { model, at, scale: scalePercent / 100, angle, skinEffects });
  }

  showStarsMazeBossModel(request: object, onLoaded?: () => void) {
    const boss = Object.assign(request as ShownBoss, { scale: 0.9 });
    const hero = q_monster_model.find(boss.monsterID)?.q_addgod ?? 0;
    this.showBoss(boss, () => getGodModelOffset(hero) + 0.3, [100, 100, 500, 500], onLoaded);
  }

  showSailBossModel(request: object, onLoaded?: () => void) {
    const boss = Object.assign(request as ShownBoss, { scale: 0.5 });
    this.showBoss(boss, () => -10 - tallWindow(7.3), [200, 200, 400, 400], onLoaded);
  }

  /** Stands in the manager's own scene, for the page that is given. */
  showGuildBoss(data: unknown, onLoaded?: () => void, page?: DisplayNode) {
    const { monsterID, scale, offsetY, angle_y: angle } = data as ShownGuildBoss;
    this.begin(page);
    this.front.m_angle = angle;
    const boss = this.showMain(this.m_modelLayer, [200, 200, 400, 400]);
    showProgress(boss, 287, 400);
    const at = point3(0, offsetY - 650, 0);
    dressModel(boss, { model: monsterModel(monsterID), at, scale, angle, onLoaded });
  }

  showGuildTreeZhaoCaiMao(data: unknown, _onLoaded?: () => void) {
    const { scene3D } = data as { scene3D: UI3DScene };
    this.begin(scene3D.node);
    const cat = this.showMain(scene3D, [0, 120, 720, 480]);
    const stands = () => -8.2 - tallWindow(7.3);
    this.dressInWindow(cat, stands, { model: D3Const.clothNameZhaoCaiMao, fades: true });
  }

  /** The cat is pleased: its tree was watered. */
  playGuildTreeZhaoCaiMaoEffect(scene: UI3DScene) {
    this.front.effects._playXiaoXiaoHuiEffect(scene);
    if (this.front.m_playerModel) playOnce(this.front.m_playerModel, 'showpose');
  }

  // coming and going

  /** A screen shows other models from now on. One that brings its own says so before it lets a finger turn them. */
  begin(host?: DisplayNode) {
    this.screens.begin(host);
    giveBackMemory();
  }

  /** A screen shows no models any more, if it ever did. */
  leave(view: DisplayNode | undefined) {
    this.screens.end(({ host }) => !!host && (!host.isOnStage || host.isWithin(view)));
    giveBackMemory();
  }

  /** On all screens. */
  clear() {
    this.screens.end(() => true);
    giveBackMemory();
  }

  /** The second model of the screen in front. */
  clearPlayerModelOther() {
    this.front.m_playerModel2?.onDelete();
    this.front.m_playerModel2 = null;
  }

  // how models come

  /** The main model, not dressed yet, which drags inside an area turn. */
  private showMain(scene: UI3DScene | Sprite3D, [x, y, width, height]: Area): UI3DPlayer {
    const model = (this.front.m_playerModel = enterScene(scene));
    this.letTurn(model);
    this.setDragArea(x, y, width, height);
    return model;
  }

  private showStanding(
    scene: UI3DScene,
    slot: number,
    { x, y, z, scale }: Stand,
    godId: number,
    skin: Skin | null | undefined,
    onLoaded?: () => void,
  ) {
    const hero = (this.front.m_playerModelOthers[slot] = enterScene(scene));
    const model = skin ? D3Cfg.getSkinModelName(skin, true) : GetGodModelDisplayId(godId);
    const at = point3(x, scaledHeight(godId, scale) + y, z);
    dressModel(hero, { model, at, scale, skinEffects: skinEffectsOf(godId, skin), onLoaded });
  }

  private showInTurn(
    scene: UI3DScene,
    entries: readonly (RankedGod | null | undefined)[],
    stands: readonly Stand[],
    index: number,
  ) {
    const entry = entries[index];
    if (!entry) return;
    scene.setJQALight(true);
    this.screens.bringUp(scene.node);
    const next = () => this.showInTurn(scene, entries, stands, index + 1);
    this.showStanding(scene, this.front.m_playerModelOthers.length, stands[index], entry[0], entry[1], next);
  }

  private showDragon(scene: UI3DScene, angle: number, touched: Touched, area: Area): UI3DPlayer {
    this.begin(scene.node);
    this.front.m_angle = angle;
    this.takeTouches(scene, touched, area, sprite => {
      sprite.on('release', this._onDragonUp, this);
    });
    return this.showMain(scene, area);
  }

  private showBoss(boss: ShownBoss, stands: () => number, area: Area, onLoaded?: () => void) {
    this.begin(boss.scene3D.node);
    const model = this.showMain(boss.scene3D, area);
    showProgress(model, 287, 300, boss.progressBarLayer);
    const { monsterID, scale } = boss;
    this.dressInWindow(model, stands, { model: monsterModel(monsterID), scale, onLoaded });
  }

  /** Windows go to the middle of the stage when the phone is turned; their models go along. */
  private dressInWindow(model: UI3DPlayer, stands: () => number, look: Omit<Look, 'at'>) {
    this.front.placeMain = () => model.setPosition(0, stands(), 0);
    dressModel(model, { ...look, at: point3(0, stands(), 0) });
  }

  // touches

  /** A sprite that shows one model after another keeps only the last one's handlers. */
  private takeTouches(
    { node }: UI3DScene,
    sprite: Touched,
    [left, top, width, height]: Area,
    bind: (sprite: DisplayNode) => void,
  ) {
    if (!sprite || sprite.disposed) return;
    sprite.hitArea = { left, top, right: left + width, bottom: top + height };
    sprite.touchable = true;
    sprite.offOwner(this);
    // news may have drawn a covered screen anew
    sprite.on('press', () => this.screens.bringUp(node), this);
    bind(sprite);
  }

  private _onGodTouchSpriteMouseMove() {
    if (!this.m_mousedowning) return;
    this.turnTo(pointer.x);
    this.front.m_playerModel?.setAngle(this.front.m_angle);
    this.front.effects.turnCat(this.front.m_angle);
  }

  private _onGodTouchSpriteMouseUp(...tapped: Parameters<UIModelManager['_onClickGodModel']>) {
    this.endDrag();
    if (!pointer.slipped) this._onClickGodModel(...tapped);
  }

  /** The hero shows itself, with its voice and its effect. */
  _onClickGodModel(
    showPose: number,
    model: string,
    scene: UI3DScene,
    godId: number,
    height: number,
    skin: Skin | null | undefined,
  ) {
    const { front } = this;
    const hero = front.m_playerModel;
    if (front.m_modelShowing || !hero) return;
    front.m_modelShowing = true;
    const action = godShowPosToAnimation(showPose);
    if (!action) return;
    hero.setAnimationCrossFade(!D3Const.isNoCrossFade(model));
    playOnce(hero, action, () => {
      _resetGodModelStatusPantheon(hero);
      front.m_modelShowing = false;
    });
    const god = q_god.find(godId);
    if (god) {
      const isMute = cfg.language === 'vn' && String(cfg.banshu) === '1';
      if (!isMute) playSound(D3Cfg.getGodUIBigSkillSound(god));
      front.effects._playOnceGodShowEff(scene, skin?.q_showEff || god.q_showEff, height, () => front.m_angle);
    }
    if (model === D3Const.clothNameZhaoCaiMao) front.effects._playXiaoXiaoHuiEffect(scene);
  }

  private _onGodTouchSpriteMouseUpPantheon(
    _scene: UI3DScene,
    slots: readonly PantheonSlot[],
    onSelect?: (slot: number) => void,
  ) {
    const left = (ScreenConfig.WINDOW_WIDTH - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2;
    const slot = pantheonSlotAt(pointer.x - left);
    const godId = slots[slot]?.[0];
    if (!godId) return;
    onSelect?.(slot);
    const action = godShowPosToAnimation(GetGodModelShowPose(godId));
    const model = this.front.m_playerModelOthers[slot];
    if (action && model) playOnce(model, action);
  }

  private _onDragonUp() {
    if (!pointer.slipped && this.front.m_playerModel) playOnce(this.front.m_playerModel, 'atk');
  }

  protected override turned() {
    this.front.effects.turn(this.front.m_angle);
  }
}

function giveBackMemory() {
  MsgDispatcher.Instance.sendEvent(LoadModelProgress.MSG_CLEAR);
  ModelReferenceCounter.GC();
}

function showProgress(model: UI3DPlayer, x: number, y: number, parent?: Touched) {
  new LoadModelProgress(() => model.getProgress(), x, y, parent).autoUpdate();
}

/** What a stage that is taller than the design takes from a model's height; `share` says how strongly. */
function tallWindow(share: number): number {
  return (share * (ScreenConfig.WINDOW_HIGHT + ScreenConfig.UIPosYForFringe - 1280)) / 974;
}

function monsterModel(monsterId: number): string {
  const monster = q_monster_model.find(monsterId);
  return monster ? getClothNameMonster(monster) : '';
}
