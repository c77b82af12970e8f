import { playSound, SoundType } from '../../core/soundType';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import type { FightCamera } from '../../d3/fight/fightCamera';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { DisplayNode } from '../../platform/node';
import { stopTweens } from '../../platform/tween';
import { FightField } from '../field/fightField';
import { GodEnergyManager } from '../field/godEnergyManager';
import { SUMMONED_TOO } from '../field/whoCounts';
import { StateMachineHelper } from '../fighter/animation/stateMachineHelper';
import { HUDFactory } from '../fighter/hud/hudFactory';
import type { Player3D } from '../fighter/player3D';
import { SceneData } from '../fighter/sceneData';
import { fightScreen } from '../ports';
import type { FightRecorder } from '../replay/recorder';
import { GameWorld } from '../rules/world/gameWorld';
import { BigSkillLock } from './bigSkillLock';
import { CameraWork } from './cameraWork';
import { Countdown } from './countdown';
import { FightBars } from './fightBars';
import { FightEnding, type Outcome } from './fightEnding';
import { FightHallows } from './fightHallows';
import { FightPauses } from './fightPauses';
import { FightReports } from './fightReports';
import { FightRules } from './fightRules';
import { FightScene } from './fightScene';
import { NumberedMissiles } from './numberedMissiles';
import { OpeningSkills } from './openingSkills';
import { PlayersGods } from './playersGods';
import { TeamSkillLimits } from './teamSkillLimits';

/** Milliseconds between two deaths that are heard. */
const DIE_SOUND_PAUSE = 500;
/** A small view's head-up display is half as large. */
const MINI_HUD_SCALE = 0.5;

/** One battle on one map. Every mode's fight goes on from here; an adapter makes it. */
export class BaseFight {
  // its parts
  readonly rules = new FightRules();
  readonly pauses = new FightPauses();
  readonly camera = new CameraWork(this);
  readonly scene = new FightScene(this);
  readonly bars = new FightBars(this);
  readonly hallows = new FightHallows(this);
  readonly bigSkillLock = new BigSkillLock();
  readonly skillLimits = new TeamSkillLimits();
  readonly openings = new OpeningSkills(this);
  readonly gods = new PlayersGods(this);
  readonly reports = new FightReports(this);
  readonly missiles = new NumberedMissiles();
  readonly field: FightField;
  readonly ending = new FightEnding(this);
  /** Runs with the fight: faster at a quick speed, and not during a big skill or a pause. */
  readonly countdown = new Countdown(ms => {
    if (this.bars.isOnPage()) fightScreen.page.externalSetTime(ms);
  });
  gameWorld: GameWorld | null = new GameWorld(this);
  /** Hears of what happens, in a fight of which a record is made. */
  recorder: FightRecorder | null = null;

  isDeleted = false;
  isShow = true;
  /** Plays a record: the rules do no damage of their own. */
  isServerFight = false;
  /** Everybody stands still, and rules change nothing any more. Whoever asks if it can still be won: `ending.isDecided`. */
  m_checkedFightOver = false;
  /** Milliseconds of frame time since the fight was made; -1 stops the count. */
  m_fightTime = 0;
  private nextDieSound = 0;

  constructor() {
    this.gameWorld?.beginLoop();
    this.field = new FightField(this);
    UpdateCore.Instance.add(this);
  }

  // its course

  onUpdate() {
    if (this.isDeleted) return;
    this.camera.onUpdateCameraLookPos();
    if (this.m_fightTime !== -1) this.m_fightTime += clock.delta;
    this.bars.updatePage();
    if (this.pauses.stopPlayerUpdate || this.pauses._pauseFighting || this.pauses.m_stopForGuide) return;
    // each of these may end the fight
    if (this.hallows.isChargingHallows) this.hallows.addHalowTime();
    if (this.isDeleted || this.scene.m_isMapMaskShowing) return;
    const fightMs = WSTimer.delta() / WSTimer.resetSpeed;
    if (this.openings.hasBegun && !this.rules.pauseAddDragonTime)
      this.field.getDragonFightManager().onAddDragonTime(fightMs);
    if (!this.isDeleted && !this.pauses._stopFighting && this.countdown.pass(fightMs))
      this.onUILimitTimeOver();
  }

  /** Overrides call it last. */
  beginFight() {
    if (this.isDeleted) return;
    if (!this.bars.m_t1HpMax) this.bars.countHpMaxTeam1();
    if (!this.bars.m_t2HpMax) this.bars.countHpMaxTeam2();
    this.bars.countElementDataToUI();
    this.hallows.beginAddHallowTime();
    this.field.getDragonFightManager().onBeginFight();
    this.openings.begin();
    if (!this.rules.m_cancelInitGodSkill) this.openings.handleGodSkillAfterBeginFight();
  }

  /** Makes ready for another battle on the same scene. */
  restartFight() {
    this.m_checkedFightOver = this.pauses._stopFighting = this.pauses._pauseFighting = false;
    this.rules.pauseAddDragonTime = this.rules.fightEndNoCure = this.hallows.m_usingHoly = false;
    this.bars.restart();
    this.ending.restart();
    this.openings.restart();
    this.reports.restart();
    this.scene.sceneData = new SceneData();
    this.field.getDragonFightManager()?.onRestartFight();
  }

  /** The gods' entry is over, and they are about to act. */
  onStandardInitFSM() {}

  onRefreshMonster(monster: Player3D) {
    if (!this.rules.m_cancelInitGodSkill) this.openings.open(monster);
  }

  onPeopleBeInjure(_fighter: Player3D, _value: number) {}

  /** Overrides call it first. */
  onPeopleDie(fighter: Player3D) {
    if (!this.isDeleted) this.reports.onPeopleDie(fighter);
  }

  // its end

  /** The rule, asked after each death; nothing while the fight goes on. */
  outcome(): Outcome | undefined {
    return undefined;
  }
  /** What follows the end, once. */
  onDecided(_outcome: Outcome) {}

  checkFightOver() {
    this.ending.check();
  }
  onUILimitTimeOver() {
    this.ending.decide('timeOver');
  }
  onBtnLeaveImpl() {
    this.ending.decide('left');
  }
  onServerTimeOver(_notice?: unknown) {}
  onCopyRewardPanelClose() {}
  /** A fight that waits for an answer of the server asks again, or ends. */
  onSocketClosed() {}
  onReconnect() {}

  isFighting(): boolean {
    return true;
  }

  onPauseForGuide() {
    this.pauses.m_stopForGuide = true;
  }
  onContinueFromGuide() {
    this.pauses.m_stopForGuide = false;
  }

  /** Ends what skills have left on the field, while the fight itself stays. */
  onFightOverSkill() {
    if (this.isDeleted) return;
    this.hallows.stopAddHallowTime();
    this.countdown.stopUILimitTime();
    this.field.getFlyItemManager().clearFlyItem();
    this.field.getPlayerManager()?.clearAllTotem();
    this.field.getPlayerManager()?.clearAllBB();
  }

  onFightOver() {
    if (this.isDeleted) return;
    this.bars._showEnergyEffect = false;
    this.m_checkedFightOver = true;
    GodEnergyManager.Instance.clear();
    this.hallows.stopAddHallowTime();
    this.field.getDragonFightManager().onClearDragon();
    fightScreen.page.dragonSkill.hideAll();
    this.rules.pauseAddDragonTime = this.rules.fightEndNoCure = true;
    this.pauses.setStopFighting(true);
    for (const fighter of this.field.getPlayerManager().getAllPeopleExcept(null, SUMMONED_TOO)) {
      StateMachineHelper.forceEnterIdle(fighter.motion.getStateMachine());
    }
  }

  /** For good. Overrides call it last. */
  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    WSTimer.gameSpeed = WSTimer.resetSpeed;
    UpdateCore.Instance.remove(this);
    this.scene.deleteMapMask();
    this.scene.deleteView();
    this.gameWorld?.onDelete();
    this.gameWorld = null;
    GodEnergyManager.Instance.clear();
    this.bars.stopUIMsg();
    for (const part of [this, this.camera, this.hallows, this.bigSkillLock]) clock.clearAll(part);
    stopTweens(this);
    this.field.onBehaviorDelete();
    this.recorder?.onDelete();
    this.recorder = null;
    const layer = this.getSceneLayer();
    SkillLoader.Instance.changePoolItemParent(layer);
    Other3DResLoader.Instance.changePoolItemParent(layer);
    HUDFactory.Instance.changePoolItemParent();
    this.scene._gc();
    this.scene.deleteScene();
    this.missiles.clear();
    this.gods.setMainGod(null);
    this.reports.restart();
  }

  // on screen

  show() {
    this.isShow = true;
    this.scene.setShown(true);
    this.field.getHUDManager()?.onShowFight();
  }

  hide() {
    this.isShow = false;
    // A finger that swings the camera is lifted over whatever is shown next.
    this.field.getDragCameraManager()?.endDrag();
    this.scene.setShown(false);
    this.field.getHUDManager()?.onHideFight();
  }

  /** Draws the fight into a part of a page, from that part's corner on. Only one that has a camera can be moved. */
  connectToMini(parent: DisplayNode, _x: number, _y: number, width: number, height: number) {
    this.scene.isConnectToMinied = true;
    if (this.isDeleted || !this.camera._camera) {
      H5Console.log('A fight without a camera has no small view');
      return;
    }
    this.camera.connectToMini(width / MINI_HUD_SCALE, height / MINI_HUD_SCALE);
    this.scene.moveInto(parent, width, height);
    const hud = parent.add(new DisplayNode());
    hud.setScale(MINI_HUD_SCALE);
    this.field.getHUDManager().connectToMini(hud);
  }

  /** There is none before the map is chosen; that of a deleted fight is destroyed. */
  getCamera(): FightCamera {
    return this.camera._camera!;
  }
  getSceneLayer(): Sprite3D {
    return this.scene._sceneLayer;
  }

  /** In seconds. */
  getFightTime(): number {
    return this.m_fightTime / 1000;
  }

  // fighters

  addPlayer(fighter: Player3D) {
    this.field.getPlayerManager()?.addPlayer(fighter);
  }

  /** The real fighters of a team, without phantoms and pets; nobody in a deleted fight. */
  fightersOf(teamID: number, includeDead = false): Player3D[] {
    return this.field.getPlayerManager()?.getAllTeamPlayer(teamID, { dead: includeDead }) ?? [];
  }

  playDieSound() {
    if (!this.rules.playSound || !this.isShow || clock.now < this.nextDieSound) return;
    this.nextDieSound = clock.now + DIE_SOUND_PAUSE;
    playSound(SoundType.DIE);
  }

  onReceiveFightLog(text: string) {
    PlayerUtil.logFight(text);
  }

  /** Whether something that moves is in the way at a point. */
  onIsDyMapCollider(_x: number, _z: number, _radius: number): boolean {
    return false;
  }
}
