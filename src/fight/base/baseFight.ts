import { running } from '../../core/running';
import { playSound, SoundType } from '../../core/soundType';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { ModelReferenceCounter } from '../../d3/res/referenceCounters';
import { SkillLoader } from '../../d3/res/skillLoader';
import { clock } from '../../platform/clock';
import { stopTweens } from '../../platform/tween';
import { RESULT_PATIENCE, TEAM_ENEMY, TEAM_MY } from '../constants';
import { DragonFightManager } from '../dragons/dragonFightManager';
import { GameCenter } from '../entry/gameCenter';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import { DropItemManager } from '../field/dropItemManager';
import { FightDieManager } from '../field/fightDieManager';
import { FightLabelManager } from '../field/fightLabelManager';
import { FightMapManager } from '../field/fightMapManager';
import { FightPlayerManager } from '../field/fightPlayerManager';
import { FightRecordManager } from '../field/fightRecordManager';
import { FightSkillManager } from '../field/fightSkillManager';
import { FlyItemManager } from '../field/flyItemManager';
import { GodEnergyManager } from '../field/godEnergyManager';
import { OperateManager } from '../field/operateManager';
import { Player3DPreparer } from '../field/player3DPreparer';
import { SUMMONED_TOO } from '../field/whoCounts';
import { StateMachineHelper } from '../fighter/animation/stateMachineHelper';
import { HUDFactory } from '../fighter/hud/hudFactory';
import { HUDManager } from '../fighter/hud/hudManager';
import type { Player3D } from '../fighter/player3D';
import type { FlyItemRandomPath } from '../missiles/flyItemRandomPath';
import type { FlyItemLockTarget } from '../missiles/homingItems';
import { fightScreen } from '../ports';
import type { ClickGroundParam, FightRecord, ShowRecord } from '../records';
import { SFRecordRunLogic } from '../replay/runLogic';
import { SFRRunner } from '../replay/runner';
import { GameWorld } from '../rules/world/gameWorld';
import { type DeathCheck, FightVerifyLogic } from '../zone/fightVerifyLogic';
import { BaseFightHelper } from './baseFightHelper';
import { Countdown } from './countdown';
import { DragCameraManager } from './dragCameraManager';
import { creditedID, dieRecordOf } from './fighterRecords';
import { FightSkills } from './fightSkills';

/** Milliseconds between two deaths that are heard. */
const DIE_SOUND_PAUSE = 500;
/** Milliseconds between two gains of anger over time. */
const ANGER_PERIOD = 1000;

/** One battle on one map. Every mode's fight goes on from here; an adapter makes it. */
export class BaseFight extends FightSkills {
  readonly m_helper: BaseFightHelper = new BaseFightHelper(this);
  gameWorld: GameWorld | null = new GameWorld(this);
  m_SFRRunLogic: SFRecordRunLogic | null = new SFRecordRunLogic(() => this.onRecordBroken());

  /** The missiles that records address by number. */
  m_flyItemLockTargetList: FlyItemLockTarget[] = [];
  m_flyItemLockTargetNextID = 1;
  m_flyItemRandomPathList: FlyItemRandomPath[] = [];
  m_flyItemRandomPathNextID = 1;

  private mainGod: Player3D | null = null;
  private readonly countdown = new Countdown();
  /** Those who have had their opening skills; nobody before the fight has begun. */
  private opened: WeakSet<Player3D> | null = null;
  private readonly deathChecks = new Map<Player3D, DeathCheck>();

  constructor() {
    super();
    this.gameWorld?.beginLoop();
    this.addComponent(new FightMapManager());
    this.addComponent(new DropItemManager(this));
    this.addComponent(new FightPlayerManager(this));
    this.addComponent(new HUDManager());
    this.addComponent(new FightLabelManager());
    this.addComponent(new FightRecordManager());
    this.addComponent(new FightSkillManager());
    this.addComponent(new FightDieManager());
    this.addComponent(new DragCameraManager(this));
    this.addComponent(new FlyItemManager());
    this.addComponent(new OperateManager());
    this.addComponent(new Player3DPreparer(this));
    this.addComponent(new DragonFightManager(this));
    this.m_SFRRunLogic?.setRunner(new SFRRunner(this));
    UpdateCore.Instance.add(this);
  }

  // its course

  onUpdate() {
    if (this.isDeleted) return;
    this.onUpdateCameraLookPos();
    this.updatePage();
    if (this.stopPlayerUpdate || this._pauseFighting || this.m_stopForGuide) return;
    // each of these may end the fight
    if (this.isChargingHallows) this.addHalowTime();
    if (this.isDeleted || this.m_isMapMaskShowing) return;
    const fightMs = WSTimer.delta() / WSTimer.resetSpeed;
    if (this.opened && !this.pauseAddDragonTime) this.getDragonFightManager().onAddDragonTime(fightMs);
    if (!this.isDeleted && !this._stopFighting && this.countdown.pass(fightMs)) this.onUILimitTimeOver();
  }

  /** Overrides call it last. */
  beginFight() {
    if (this.isDeleted) return;
    if (!this.m_t1HpMax) this.countHpMaxTeam1();
    if (!this.m_t2HpMax) this.countHpMaxTeam2();
    this.countElementDataToUI();
    this.beginAddHallowTime();
    this.getDragonFightManager().onBeginFight();
    this.opened ??= new WeakSet();
    if (!this.m_cancelInitGodSkill) this.handleGodSkillAfterBeginFight();
  }

  /** Makes ready for another battle on the same scene. */
  restartFight() {
    this.m_checkedFightOver = this._stopFighting = this._pauseFighting = false;
    this.pauseAddDragonTime = this.fightEndNoCure = this.m_usingHoly = false;
    this._showEnergyEffect = this.m_firstInitHp = this.m_firstInitHpTeam1 = true;
    this.m_t1HpMax = this.m_t2HpMax = 0;
    this.opened = null;
    this.deathChecks.clear();
    this.getDragonFightManager()?.onRestartFight();
  }

  /** The gods' entry is over, and they are about to act. */
  onStandardInitFSM() {}

  /** Everybody uses what he has for the start of a fight, once. */
  handleGodSkillAfterBeginFight() {
    this.opened ??= new WeakSet();
    for (const fighter of this.getPlayerManager()?.getAllPeopleExcept(null, SUMMONED_TOO) ?? [])
      this.open(fighter);
  }

  onRefreshMonster(monster: Player3D) {
    if (!this.m_cancelInitGodSkill) this.open(monster);
  }

  onPeopleBeInjure(_fighter: Player3D, _value: number) {}

  /** Overrides call it first. */
  onPeopleDie(fighter: Player3D) {
    if (this.isDeleted) return;
    if (this.needDieRecord) this.saveDieRecord(fighter);
    if (this.recordFightInjure && isChecked(fighter)) {
      this.deathChecks.set(fighter, FightVerifyLogic.makeWhenPlayerDie(fighter));
    }
  }

  handleTeam2Die(_fighter: Player3D) {}
  checkFightOver() {}
  onUILimitTimeOver() {}
  onServerTimeOver(_notice?: unknown) {}
  onBtnLeaveImpl() {}
  onBeforeLeave() {}
  onAfterBtnLeave(_windowArguments?: unknown) {}
  onAfterLeave() {}
  onCopyRewardPanelClose() {}
  /** The server tells the rewards of a copy, that the player has left its zone, or that another player has. */
  onCopyOver(_rewards?: unknown) {}
  onServerResLeaveSglZoneMsg(_notice?: unknown) {}
  onServerResSglByeNtfyMsg(_notice?: unknown) {}
  /** A fight that waits for an answer of the server asks again, or ends. */
  onSocketClosed() {}
  onReconnect() {}

  onPauseForGuide() {
    this.m_stopForGuide = true;
  }
  onContinueFromGuide() {
    this.m_stopForGuide = false;
  }
  onGuideOver() {
    this.setPauseFighting(false);
    this.onContinueFromGuide();
  }

  /** Ends what skills have left on the field, while the fight itself stays. */
  onFightOverSkill() {
    if (this.isDeleted) return;
    this.stopAddHallowTime();
    this.stopUILimitTime();
    this.getFlyItemManager().clearFlyItem();
    this.clearAllTotem();
    this.clearAllBB();
  }

  onFightOver() {
    if (this.isDeleted) return;
    this._showEnergyEffect = false;
    this.m_checkedFightOver = true;
    GodEnergyManager.Instance.clear();
    this.stopAddHallowTime();
    this.getDragonFightManager().onClearDragon();
    fightScreen.page.dragonSkill.hideAll();
    this.pauseAddDragonTime = true;
    this.setStopFighting(true);
    for (const fighter of this.getPlayerManager().getAllPeopleExcept(null, SUMMONED_TOO)) {
      StateMachineHelper.forceEnterIdle(fighter.getStateMachine());
    }
  }

  /** Ends the temporary fight after so many milliseconds, in a later frame at least. */
  delayFightOver(restoreState: boolean, delay: number) {
    if (this.isDeleted) return;
    clock.once(delay, this, () => {
      if (GameCenter.tempFight === this) GameMessageHandler.Instance.onTempFightOver(restoreState);
    });
  }

  /** For good. Overrides call it last. */
  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    this._showEnergyEffect = false;
    WSTimer.gameSpeed = WSTimer.resetSpeed;
    this.m_SingleGodDisplayEffectList = [];
    UpdateCore.Instance.remove(this);
    this.deleteMapMask();
    this.deleteView();
    this.gameWorld?.onDelete();
    this.gameWorld = null;
    GodEnergyManager.Instance.clear();
    this.stopUIMsg();
    clock.clearAll(this);
    stopTweens(this);
    this.onBehaviorDelete();
    this.m_SFRRunLogic?.onDelete();
    this.m_SFRRunLogic = null;
    this.recorder?.onDelete();
    this.recorder = null;
    SkillLoader.Instance.changePoolItemParent(this._sceneLayer);
    Other3DResLoader.Instance.changePoolItemParent(this._sceneLayer);
    HUDFactory.Instance.changePoolItemParent();
    this._gc();
    this.deleteScene();
    this.m_flyItemLockTargetList = [];
    this.m_flyItemRandomPathList = [];
    this.mainGod = null;
    this.deathChecks.clear();
  }

  _gc() {
    ModelReferenceCounter.GC(this.gcModelIgnoreList);
  }

  // the time limit

  /** In seconds. It runs with the fight: faster at a quick speed, and not during a big skill or a pause. */
  beginUILimitTime(limit: number) {
    this.countdown.begin(limit, ms => {
      if (this.isOnPage()) fightScreen.page.externalSetTime(ms);
    });
  }
  stopUILimitTime() {
    this.countdown.stop();
  }
  setUILimitTimePause(paused: boolean) {
    this.countdown.isPaused = paused;
  }
  /** In seconds. */
  getRemainTime(): number {
    return this.countdown.seconds;
  }

  // fighters

  addPlayer(fighter: Player3D) {
    this.getPlayerManager()?.addPlayer(fighter);
  }
  removePlayer(fighter: Player3D) {
    this.getPlayerManager()?.removePlayer(fighter);
  }

  /** The fighter whom the player steers. */
  getMainGod(): Player3D | null {
    return this.mainGod;
  }
  setMainGod(god: Player3D | null) {
    this.mainGod = god;
    if (god) this.cameraLookPos(this._mainCharBeginPos.x, 0, this._mainCharBeginPos.z);
  }

  /** The main god, or after his death the first of his team who lives. */
  getAliveLeader(): Player3D | null {
    const god = this.mainGod;
    return god && !god.isDeleted && !god.isDie() ? god : (this.fightersOf(TEAM_MY)[0] ?? null);
  }

  getAliveGodLongIDs(): bigint[] {
    return this.fightersOf(TEAM_MY)
      .filter(isGod)
      .map(god => god.getFightData().tsLongID);
  }

  getTeam1ModelIDList(): number[] {
    return this.fightersOf(TEAM_MY, true)
      .filter(isGod)
      .map(god => god.getFightData().tsModelID);
  }

  clearAllTotem() {
    for (const fighter of this.everybody()) fighter.getTotemManager()?.clear();
  }
  clearAllBB() {
    for (const fighter of this.everybody()) fighter.getBBManager()?.clear();
  }
  clearGod() {
    this.mainGod = null;
    this.getPlayerManager()?.clearTeamPlayer(TEAM_MY);
  }

  /** What passive skills did in a recorded fight is in its record. */
  canUsePassiveSkill(): boolean {
    return !this.isServerFight;
  }
  monsterNoAttack(): boolean {
    return false;
  }

  timeAddGodSp() {
    clock.loop(ANGER_PERIOD, this, this.addTeam1Anger);
  }
  timeAddGodSp2() {
    clock.loop(ANGER_PERIOD, this, this.addTeam2Anger);
  }

  playDieSound() {
    if (!this.playSound || !this.isShow || this.m_dieSoundDelay > 0) return;
    this.m_dieSoundDelay = DIE_SOUND_PAUSE;
    playSound(SoundType.DIE);
  }

  // records and reports

  saveDieRecord(fighter: Player3D) {
    if (!fighter.isPhantom() && !fighter.isPetBB()) this.getFightDieManager()?.add(dieRecordOf(fighter));
  }

  handleFightRecord(record: FightRecord) {
    if (!this.recordFightInjure) return;
    if (record.self) record.selfPID = creditedID(record.self, record.selfPID);
    if (record.target) record.targetPID = creditedID(record.target, record.targetPID);
    this.getFightRecordManager()?.handleFightRecord(record);
  }

  buildInjureRecord(): ShowRecord[] {
    return this.getFightRecordManager()?.buildInjureRecord() ?? [];
  }

  onReceiveFightLog(text: string) {
    PlayerUtil.logFight(text);
  }

  /** Reports the living gods as they are, and the dead as they were when they fell. */
  sendFightEndCheckInfo(zoneModelId: number) {
    const living = this.checkedFighters();
    const fallen = [...this.deathChecks].filter(([god]) => !living.includes(god)).map(([, check]) => check);
    FightVerifyLogic.handleFightEndCheck(
      zoneModelId,
      living,
      fallen.map(([attributes]) => attributes),
      fallen.map(([, summary]) => summary),
    );
  }

  sendFightTempCheckInfo() {
    FightVerifyLogic.handleFightTempCheck(this.checkedFighters());
  }

  /** Whatever is sent now is lost. */
  protected get isOffline(): boolean {
    return running.process.connectSystem?.IS_SERVER_CONNECT === false;
  }

  /** For a fight that has told its end. Without a connection it tells it again, and the wait begins then. */
  protected waitForResult(giveUp: () => void) {
    if (!this.isOffline) clock.once(RESULT_PATIENCE, this, giveUp);
  }

  // for replays

  _initSFRRun() {}
  onSFREndFight(_entry: { winTeam: number }) {}
  onSFRLimitTime(_entry: { limitTime: number }) {}
  onSFRSetHp(_fighter: Player3D, _hp: number, _hpMax: number) {}
  onPVPNextRound(_entry: { action: number }) {}
  /** The rest of the record can't be played: the replay ends as if the viewer had left it. */
  onRecordBroken() {
    this.onBtnLeaveImpl();
  }
  onEndFightVideoHandle(_entry?: unknown) {}
  onBtnLeaveVideoHandle() {}

  addFlyItemLockTarget(item: FlyItemLockTarget) {
    this.m_flyItemLockTargetList.push(item);
  }
  removeFlyItemLockTarget(item: FlyItemLockTarget) {
    this.m_flyItemLockTargetList = this.m_flyItemLockTargetList.filter(other => other !== item);
  }
  getFlyItemLockTargetNextID(): number {
    return this.m_flyItemLockTargetNextID++;
  }
  addFlyItemRandomPath(item: FlyItemRandomPath) {
    this.m_flyItemRandomPathList.push(item);
  }
  removeFlyItemRandomPath(item: FlyItemRandomPath) {
    this.m_flyItemRandomPathList = this.m_flyItemRandomPathList.filter(other => other !== item);
  }
  getFlyItemRandomPathNextID(): number {
    return this.m_flyItemRandomPathNextID++;
  }

  // the ground

  onPickItem(...dropAndGroup: Parameters<DropItemManager['onPickItem']>) {
    this.getDropItemManager()?.onPickItem(...dropAndGroup);
  }
  onClickGround(_touch: ClickGroundParam) {}
  /** Whether something that moves is in the way at a point. */
  onIsDyMapCollider(_x: number, _z: number, _radius: number): boolean {
    return false;
  }

  private open(fighter: Player3D) {
    if (!this.opened || this.opened.has(fighter) || fighter.isDeleted) return;
    this.opened.add(fighter);
    fighter.getCPU()?.onBeginFight();
  }

  private everybody(): Player3D[] {
    return this.getPlayerManager()?.getAllPeopleExcept(null) ?? [];
  }

  private checkedFighters(): Player3D[] {
    return this.fightersOf(TEAM_MY).filter(isChecked);
  }

  private addTeam1Anger() {
    if (this.m_helper.checkCanAddGodSp() && !this.fightLimitAddSpTeam1) this.addAnger(TEAM_MY);
  }

  private addTeam2Anger() {
    if (!this.m_stopForGuide && !this._stopFighting && !this._pauseFighting) this.addAnger(TEAM_ENEMY);
  }

  private addAnger(teamID: number) {
    if (this.m_isMapMaskShowing) return;
    for (const fighter of this.fightersOf(teamID)) fighter.addSp(fighter.getSpAdd());
  }
}

const isGod = (fighter: Player3D) => !fighter.isMonster && !!fighter.getFightData().tsModelID;

/** The server checks the player's own gods. */
const isChecked = (fighter: Player3D) =>
  fighter.teamID === TEAM_MY && isGod(fighter) && !fighter.isPhantom() && !fighter.isPetBB();
