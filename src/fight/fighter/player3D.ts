import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { Scene3DObject } from '../../d3/object/scene3DObject';
import { MathUtils } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { AnimationConstants } from '../constants';
import { PlayerBuffManager } from '../rules/buffs/playerBuffManager';
import type { BaseCPU } from '../rules/control/baseCPU';
import { RunCollisionHandle } from '../rules/movement/runHandles';
import { getPlayerBuffShield } from '../rules/util/buffQueries';
import { getGodDisplayEffect } from '../rules/util/effectNames';
import { OperateBigSkillCDCom, PlayerDataCom, SlideActionCom, SlideCom } from '../rules/world/components';
import { RunICollision } from './action/runICollision';
import { BigSkill, SpeedMode } from './bigSkill';
import { followControlBuffs } from './controlBuffs';
import { FightData } from './fightData';
import { FighterAnger } from './fighterAnger';
import { FighterEffects } from './fighterEffects';
import { FighterHealth } from './fighterHealth';
import { FighterIdentity } from './fighterIdentity';
import { FighterLabels } from './fighterLabels';
import { FighterLook } from './fighterLook';
import { FighterMind } from './fighterMind';
import { FighterMotion } from './fighterMotion';
import { FighterSkills } from './fighterSkills';
import { FighterTargets } from './fighterTargets';
import type { FightDataGetterPlayer } from './getters/fightDataGetterPlayer';
import { PlayerBBManager, PlayerPhantomManager, PlayerTotemManager } from './managers';

/** Milliseconds of real time for which the dead are still seen. */
const HIDE_THE_DEAD = 200;

/** A god, monster, pet or phantom in a fight. Its builder fills it and calls `init`; the fight's world steps it. */
export class Player3D extends Scene3DObject {
  declare readonly _fight: BaseFight;
  /** Its place in its troop, from 1. */
  teamPos = 0;
  /** Set aside by the fight: missiles and the idle fight's deaths pass it over. */
  isSaved = false;
  /** The death has been shown. */
  m_dieState = false;
  /** Absent before the builder has set it, and after deletion. */
  fightDataGetter: FightDataGetterPlayer | null = null;

  // what the fight's world steps
  readonly comSlide = new SlideCom();
  readonly comSlideAction = new SlideActionCom();
  readonly comOperateBigSkillCD = new OperateBigSkillCDCom();
  readonly comPlayerData = new PlayerDataCom();
  private readonly m_fightData = new FightData();

  // its parts
  readonly identity = new FighterIdentity(this);
  readonly look = new FighterLook(this);
  readonly labels = new FighterLabels(this);
  readonly effects = new FighterEffects();
  readonly health = new FighterHealth(this, this.m_fightData);
  readonly anger = new FighterAnger(this, this.m_fightData);
  readonly motion = new FighterMotion(this);
  readonly targets = new FighterTargets(this);
  readonly skills = new FighterSkills(this);
  readonly bigSkill = new BigSkill(this);
  readonly mind = new FighterMind(this);
  private readonly m_buffManager = new PlayerBuffManager(this);
  private readonly m_phantomManager = new PlayerPhantomManager();
  private readonly m_bbManager = new PlayerBBManager();
  private readonly m_totemManager = new PlayerTotemManager();
  private m_cpu: BaseCPU | null = null;
  private m_name = '';
  /** What a fighter owns may ask for its deletion again while it goes. */
  private isLeaving = false;

  constructor(fight: BaseFight) {
    super(fight);
    const data = this.comPlayerData;
    const collision = new RunICollision();
    collision.setPlayer(this);
    data.m_iCollision = collision;
    data.m_collisionHandle = new RunCollisionHandle(1);
    data.m_collisionHandle.setCollisionAction(data.m_iCollision);
  }

  /** Once its rows, its controller and its state machine are set. */
  init() {
    this.m_cpu?.prepareSkill();
    this.skills.makeDecideFuncDic();
    this.comPlayerData.m_colliderRange = this.identity.getColliderRange();
    this.mind.init();
    this.look.setShadowActive(true);
  }

  override getFight(): BaseFight {
    return this._fight;
  }

  // who it is

  get teamID(): number {
    return this.m_fightData.teamID;
  }
  set teamID(teamID: number) {
    this.m_fightData.teamID = teamID;
    // builders set the hit points first
    this.labels.getHpBar()?.setBarColor(teamID);
  }

  get isMonster(): boolean {
    return this.m_fightData.isMonster;
  }
  set isMonster(is: boolean) {
    this.m_fightData.isMonster = is;
  }

  get isBoss(): boolean {
    return this.m_fightData.isBoss;
  }
  set isBoss(is: boolean) {
    this.m_fightData.isBoss = is;
  }

  isPhantom(): boolean {
    return this.m_fightData.isPhantom;
  }

  isPetBB(): boolean {
    return this.m_fightData.isPetBB;
  }

  /** Who feigns death is alive. */
  isDie(): boolean {
    return this.health.noHp() && !this.m_fightData.thanatosis;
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

  /** The effect with which it appears. */
  getDisplayEffect(): string {
    return getGodDisplayEffect(this);
  }

  // what it has

  getFightData(): FightData {
    return this.m_fightData;
  }

  getBuffManager(): PlayerBuffManager {
    return this.m_buffManager;
  }

  getPhantomManager(): PlayerPhantomManager {
    return this.m_phantomManager;
  }

  getBBManager(): PlayerBBManager {
    return this.m_bbManager;
  }

  getTotemManager(): PlayerTotemManager {
    return this.m_totemManager;
  }

  getCPU(): BaseCPU | null {
    return this.m_cpu;
  }

  setCPU(cpu: BaseCPU) {
    this.m_cpu = cpu;
  }

  appleCPUPassiveSkill() {
    this.m_cpu?.onApplyPassiveSkill();
  }

  // its time and place

  getNowSpeedMode(): number {
    return this.bigSkill._speedMode;
  }

  /** Milliseconds of this frame, as the fighter lives them. */
  getDelta(): number {
    return this.bigSkill._speedMode === SpeedMode.RESET ? WSTimer.resetDelta() : WSTimer.delta();
  }

  /** Who lies, sleeps or strikes turns only by force. */
  override setAngle(wanted: number, force = false) {
    if (Number.isNaN(wanted)) return;
    const angle = MathUtils.formatAngle(wanted);
    if (angle === this._angle || this.isDie()) return;
    if (!force && !this.motion.stateMachineCanChangeAngle()) return;
    this.setAngleNoVerify(angle);
    this.look.getAvatarRenderer()?.setAngle(angle);
    this.motion.getDynamicFormation().setAngle(angle);
    this.effects.updateSkillEffectAngle();
  }

  override updateComponentPos(x: number, y: number, z: number) {
    super.updateComponentPos(x, y, z);
    this.labels.placeBar(x, y, z);
  }

  // buffs

  onAutoUpdateComponent() {
    if (this.isDeleted) return;
    this.motion.reportMoveSpeed();
    followControlBuffs(this);
    // a record tells of shields itself
    const bar = this.labels.getHpBar();
    if (!bar?.isDrawn || this._fight.isServerFight) return;
    const shield = getPlayerBuffShield(this);
    bar.setShield(shield, shield ? this.health.getHpMax() : 1);
  }

  onAddBuffed() {
    this.motion.reportMoveSpeed();
  }

  /** The buff may have taken a part of the maximum with it. */
  onRemoveBuffed() {
    this.motion.reportMoveSpeed();
    this.health.fitHpToMax();
  }

  // injury, death and revival

  /** Counts for the figures by which the server checks the fight. */
  onInjureOther(amount: number) {
    const figures = this.m_fightData.fightVerifyData;
    figures.lastInjureTime = 1000 * this._fight.getFightTime();
    if (!figures.allInjureOtherValue) figures.firstInjureTime = figures.lastInjureTime;
    figures.allInjureOtherValue += amount;
  }

  onDie() {
    if (this.isDeleted || (this._fight.isServerFight && !this.health.noHp())) return;
    this.skills.getSkillScope().removeAll();
    this.effects.safeHideSkill();
    if (this.m_fightData.thanatosis) {
      this.look.playAction(AnimationConstants.DIE, true);
      return;
    }
    if (this.m_dieState) return;
    this.m_dieState = true;
    this._fight.playDieSound();
    this.look.showDieEffect();
    if (this.teamID === 1 && !this.isPhantom() && !this.isPetBB()) this.look.showDieLingHun();
    DelayCore.Instance.add(
      new DelayTask(HIDE_THE_DEAD, () => this.m_dieState && this.look.setBodyVisible(false)),
    );
    this.look.setShadowActive(false);
    this.look.getFootLight().hide();
    this.m_buffManager.clearAllBuff();
    this.labels.setLabelsVisible(false);
  }

  /** The caller sets the hit points before, and enters idle after. */
  override relive() {
    if (this.isDeleted) return;
    this.mind.setFSMPaused(false);
    this.mind.setFSMStop(false);
    this.m_buffManager.clearAllBuff();
    this.m_dieState = false;
    if (this.look.m_dieHun) this.look.m_dieHun.active = false;
    this.look.setBodyVisible(true);
    this.look.getFootLight().show();
    super.relive();
    this.labels.setLabelsVisible(true);
  }

  /** Set aside, it acts no more. */
  onSave() {
    this.isSaved = true;
    this.mind.setFSMStop(true);
  }

  /** What it owned stays reachable but empty: hits and missiles that are under way still ask it. */
  override onDelete() {
    if (this.isDeleted || this.isLeaving) return;
    this.isLeaving = true;
    this.bigSkill.onUnpauseEvent();
    this._fight.gods.handOverMainGod(this);

    this.mind.onDelete();
    this.skills.onDelete();
    this.effects.onDelete();
    this.m_phantomManager.onDelete();
    this.m_bbManager.onDelete();
    this.m_totemManager.onDelete();
    this.health.onDelete();
    this.look.onDelete();
    this.m_buffManager.onDelete();
    this.fightDataGetter = null;
    this.motion.onDelete();
    this.m_cpu?.onDelete();
    this.m_cpu = null;

    const data = this.comPlayerData;
    data.m_collisionHandle?.setCollisionAction(null);
    data.m_collisionHandle?.setMoveAction(null);
    data.m_iCollision = data.m_collisionHandle = null;
    this.targets.onDelete();
    for (const sword of this.m_fightData.skillData.lingfudaozhangSwordList.splice(0)) sword.onDelete();
    this.labels.onDelete();
    clock.clearAll(this);
    super.onDelete();
  }
}
