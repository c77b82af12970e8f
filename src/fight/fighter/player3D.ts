import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import type { AttackEvent, BaseEvent } from '../../framework/gamelib/machineEvents';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { AnimationConstants, D3ActionName } from '../constants';
import { PlayerBuffManager } from '../rules/buffs/playerBuffManager';
import type { BaseCPU } from '../rules/control/baseCPU';
import { CPUBaseTS } from '../rules/control/cpuBaseTS';
import { UseSkillParam } from '../rules/damage/hitRecords';
import { RunCollisionHandle } from '../rules/movement/runHandles';
import { FightUtil } from '../rules/util/fightUtil';
import { OperateBigSkillCDCom } from '../rules/world/components';
import { AttackAction } from './action/attackAction';
import { FSM, FSMState } from './action/fsm';
import { IdleAction } from './action/idleAction';
import { RunICollision } from './action/runICollision';
import { type BigSkillParam, isContinuousAttack } from './animation/actions';
import { StateMachineHelper } from './animation/stateMachineHelper';
import { BigSkill } from './bigSkill';
import { buffsOf } from './buffReads';
import { followControlBuffs, isHeldByBuff } from './controlBuffs';
import { FighterTargets } from './fighterTargets';
import { takeDamage } from './injury';
import { PlayerBBManager, PlayerPhantomManager, PlayerSkillSelector, PlayerTotemManager } from './managers';
import { Player3DHelper } from './player3DHelper';
import type { SkillInfoD3 } from './skillInfoD3';
import { SkillScope } from './skillScope';

/** Milliseconds of real time for which the dead are still seen. */
const HIDE_THE_DEAD = 200;
const BIG_SKILL_KIND = 7;

type Decision = (use: UseSkillParam, event: AttackEvent) => void;

/**
 * A god, monster, pet or phantom on the battlefield. Its builder fills it and calls `init`; the fight's world steps
 * it. Looks, numbers, motion and targets each have a file of their own; here they meet the rules.
 */
export class Player3D extends FighterTargets {
  readonly comOperateBigSkillCD = new OperateBigSkillCDCom();
  /** The death has been shown. */
  m_dieState = false;
  /** The joystick steers it. */
  isJoyRunning = false;

  private readonly m_helper: Player3DHelper = new Player3DHelper(this);
  private readonly m_skillSelector: PlayerSkillSelector = new PlayerSkillSelector(this);
  private readonly m_phantomManager = new PlayerPhantomManager();
  private readonly m_bbManager = new PlayerBBManager();
  private readonly m_totemManager = new PlayerTotemManager();
  private readonly m_buffManager: PlayerBuffManager = new PlayerBuffManager(this);
  private readonly m_skillScope = new SkillScope();
  private readonly bigSkill: BigSkill = new BigSkill(this);
  private readonly m_fsm = new FSM('Player3D');
  private readonly idleAction: IdleAction;
  private readonly attackAction: AttackAction;
  private m_pauseFSM = false;
  private m_stopFSM = false;
  /** What a fighter owns may ask for its deletion again while it goes. */
  private isLeaving = false;
  private m_cpu: BaseCPU | null = null;
  private m_decideFuncDic: Partial<Record<number, Decision>> = {};

  constructor(fight: BaseFight) {
    super(fight);
    const data = this.comPlayerData;
    const collision = new RunICollision();
    collision.setPlayer(this);
    data.m_iCollision = collision;
    data.m_collisionHandle = new RunCollisionHandle(1);
    data.m_collisionHandle.setCollisionAction(data.m_iCollision);

    const idle = this.m_fsm.addState(FSMState.NAME_IDLE)!;
    const attack = this.m_fsm.addState(FSMState.NAME_ATTACK)!;
    this.attackAction = new AttackAction(attack).init(this);
    this.idleAction = new IdleAction(idle).init(this);
    idle.addTransition(FSMState.TO_ATTACK, attack);
    attack.addTransition(FSMState.TO_IDLE, idle);
    attack.addTransition(FSMState.TO_ATTACK, attack);
    this.m_fsm.start(FSMState.NAME_IDLE);
  }

  /** Once its rows, its controller and its state machine are set. */
  init() {
    this.m_cpu?.prepareSkill();
    this.makeDecideFuncDic();
    this.comPlayerData.m_colliderRange = this.m_helper.getColliderRange();
    this.idleAction.getAssembly().init();
    this.setShadowActive(true);
  }

  // what it owns

  getHelper(): Player3DHelper {
    return this.m_helper;
  }

  getBuffManager(): PlayerBuffManager {
    return this.m_buffManager;
  }

  getSkillSelector(): PlayerSkillSelector {
    return this.m_skillSelector;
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

  getSkillScope(): SkillScope {
    return this.m_skillScope;
  }

  getFSM(): FSM {
    return this.m_fsm;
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

  /** The effect with which it appears. */
  getDisplayEffect(): string {
    return FightUtil.getGodDisplayEffect(this);
  }

  // deciding

  /** From now on it looks for targets, walks and strikes. */
  initLogicFSM() {
    this.comPlayerData.m_beginFSM = true;
  }

  updateFSM(delta: number) {
    if (!this.m_pauseFSM && !this.m_stopFSM) this.m_fsm.update(delta);
  }

  setFSMPaused(paused: boolean) {
    if (paused === this.m_pauseFSM) return;
    this.m_pauseFSM = paused;
    if (paused) this.m_fsm.pauseState();
    else this.m_fsm.resumeState();
  }

  setFSMStop(stopped: boolean) {
    this.m_stopFSM = stopped;
  }

  /** Set aside, it acts no more. */
  onSave() {
    this.isSaved = true;
    this.setFSMStop(true);
  }

  clearCurAction() {
    if (!this.isDeleted) this.idleAction.getAssembly().clearCurAction();
  }

  onAutoUpdateComponent() {
    if (this.isDeleted) return;
    this.reportMoveSpeed();
    followControlBuffs(this);
    // a record tells of shields itself
    if (!this._hpBar?.isDrawn || this._fight.isServerFight) return;
    const shield = FightUtil.getPlayerBuffShield(this);
    this._hpBar.setShield(shield, shield ? this.getHpMax() : 1);
  }

  canMove(): boolean {
    const action = this.getActionName();
    if (action !== D3ActionName.IDLE && action !== D3ActionName.RUN) return false;
    return this.isFree() && !this.comSlide.m_slideUpdateRun && buffsOf(this).every(buff => buff._canMove);
  }

  /** Who is disarmed may still use its big skill. */
  canAttack(): boolean {
    if (!this.isFree() || this.m_cpu?.getCommandMovePoint()) return false;
    return this.m_helper.buffCanNormalAttack() || this.m_skillSelector.peek()?.isNormalAttack === false;
  }

  /** The controller's range is asked each time, as skills change it. */
  getAttackRange(): number {
    return (
      this.m_skillSelector.getSkillInfo(D3Const.normalAttackName)?.getUseRange() ??
      this.comPlayerData.m_attackRange
    );
  }

  /** Locks normal attacks for one of the model's intervals. */
  setLockAttackTime(kind: number) {
    this.comPlayerData.m_lockAttackTime = D3Const.getAniTime(this.m_fightData.tsModelID, kind) ?? 0;
  }

  inActionInterval(): boolean {
    return this.comPlayerData.m_lockAttackTime > 0;
  }

  /** In a combo that has a step to come. */
  isContinuousAttack(): boolean {
    return isContinuousAttack(this);
  }

  onJoyRun() {
    this.isJoyRunning = true;
    StateMachineHelper.enterRun(this.m_stateMachine);
  }

  onIdle() {
    this.isJoyRunning = this.comSlide.m_slideUpdateRun = false;
    if (this.getActionName() === D3ActionName.RUN) StateMachineHelper.enterIdle(this.m_stateMachine);
  }

  /** A buff has broken off what it was doing. */
  onForceIdle() {
    this.hideSkillEffectAngle();
    this.clearCurAction();
  }

  onAddBuffed() {
    this.reportMoveSpeed();
  }

  /** The buff may have taken a part of the maximum with it. */
  onRemoveBuffed() {
    this.reportMoveSpeed();
    this.fitHpToMax();
  }

  // striking

  /** After `setCPU`. Kinds 1 to 3 are the normal attacks, 4 to 6 the specials, 7 the big skill. */
  makeDecideFuncDic() {
    const cpu = this.m_cpu;
    if (!(cpu instanceof CPUBaseTS)) return;
    this.m_decideFuncDic = {
      1: (use, event) => cpu.onDecideAttack1WithEvent(use, event),
      2: (use, event) => cpu.onDecideAttack2WithEvent(use, event),
      3: (use, event) => cpu.onDecideAttack3WithEvent(use, event),
      4: (use, event) => cpu.onDecideSp1WithEvent(use, event),
      5: (use, event) => cpu.onDecideSp2WithEvent(use, event),
      6: (use, event) => cpu.onDecideSp3WithEvent(use, event),
      7: (use, event) => cpu.onDecideSkill3WithEvent(use, event),
    };
  }

  useSkill(isNormalAttack: boolean, kind: number, event: AttackEvent) {
    if (this.isDeleted || this.isDie() || this.m_fightData.thanatosis) return;
    this.m_decideFuncDic[kind]?.(this.makeSkillUse(isNormalAttack, kind), event);
  }

  makeSkillUse(isNormalAttack = false, kind = BIG_SKILL_KIND): UseSkillParam {
    const use = new UseSkillParam();
    use.isNormalAttack = isNormalAttack;
    use.useSkillEnum = kind;
    use.self = this;
    use.mainTarget = isNormalAttack ? this.getBlowTarget() : this.getMainTarget();
    use.secondTarget = this.getSecondTarget();
    return use;
  }

  /** The anger is spent by now, so the choice only tells whether the fighter has skills at all. */
  _useSkillOnBigSkill(choice: SkillInfoD3 | null, event: AttackEvent) {
    if (choice) this.useSkill(false, BIG_SKILL_KIND, event);
  }

  onCautionBoxEvent(event: BaseEvent) {
    this.m_skillScope.add(event.getID());
  }

  /** Counts for the figures by which the server checks the fight. */
  onInjureOther(amount: number) {
    const figures = this.m_fightData.fightVerifyData;
    figures.lastInjureTime = 1000 * this._fight.getFightTime();
    if (!figures.allInjureOtherValue) figures.firstInjureTime = figures.lastInjureTime;
    figures.allInjureOtherValue += amount;
  }

  // the big skill

  get m_waitUnpauseEvent(): boolean {
    return this.bigSkill.isDisplayed;
  }

  /** Tells whether it went off. */
  onSkill3(_param: BigSkillParam | null = null): boolean {
    return this.bigSkill.cast();
  }

  onOperateUseBigSkill() {
    this.bigSkill.request();
  }

  getUnpauseTime(): number {
    return this.bigSkill.getUnpauseTime();
  }

  onUnpauseEvent() {
    this.bigSkill.onUnpauseEvent();
  }

  // injury, death and revival

  /** After all rules of damage have run. Whether it dies is the caller's to see. */
  beInjure(amount: number, source: Player3D | null, beInjureType: number, quiet = false) {
    takeDamage(this, amount, source, beInjureType, quiet);
  }

  onDie() {
    if (this.isDeleted || (this._fight.isServerFight && !this.noHp())) return;
    this.m_skillScope.removeAll();
    this.safeHideSkill();
    if (this.m_fightData.thanatosis) {
      this.playAction(AnimationConstants.DIE, true);
      return;
    }
    if (this.m_dieState) return;
    this.m_dieState = true;
    this._fight.playDieSound();
    this.m_helper.showDieEffect();
    if (this.teamID === 1 && !this.isPhantom() && !this.isPetBB()) this.m_helper.showDieLingHun();
    DelayCore.Instance.add(new DelayTask(HIDE_THE_DEAD, () => this.m_dieState && this.setBodyVisible(false)));
    this.setShadowActive(false);
    this.m_footLight.hide();
    this.m_buffManager.clearAllBuff();
    this.setLabelsVisible(false);
  }

  /** The caller sets the hit points before, and enters idle after. */
  override relive() {
    if (this.isDeleted) return;
    this.setFSMPaused(false);
    this.setFSMStop(false);
    this.m_buffManager.clearAllBuff();
    this.m_dieState = false;
    if (this.m_dieHun) this.m_dieHun.active = false;
    this.setBodyVisible(true);
    this.m_footLight.show();
    super.relive();
    this.setLabelsVisible(true);
  }

  /** What it owned stays reachable but empty: hits and missiles that are under way still ask it. */
  override onDelete() {
    if (this.isDeleted || this.isLeaving) return;
    this.isLeaving = true;
    this.bigSkill.onUnpauseEvent();
    this.handOverMainGod();

    this.m_fsm.onDelete();
    this.attackAction.onDelete();
    this.m_skillSelector.onDelete();
    this._clearSkillEffect();
    this.m_skillManager.onDelete();
    this.m_phantomManager.onDelete();
    this.m_bbManager.onDelete();
    this.m_totemManager.onDelete();
    this.m_playerHpRecordManager.onDelete();
    this.m_skinModule.onDelete();
    this._avatarRenderer?.onDelete();
    this._avatarRenderer = null;
    this.m_buffManager.onDelete();
    this.m_footLight.onDelete();
    this.m_skillScope.onDelete();
    this.m_dynamicFormation.onDelete();
    this.fightDataGetter = null;
    this.m_helper.onDelete();
    this.setStateMachine(null);
    this.m_cpu?.onDelete();
    this.m_cpu = null;

    const data = this.comPlayerData;
    data.m_collisionHandle?.setCollisionAction(null);
    data.m_collisionHandle?.setMoveAction(null);
    data.m_iCollision = data.m_collisionHandle = null;
    this.idleAction.onDelete();
    this.m_battleSkill = undefined;
    this.m_moveSpeedChangeCB = null;
    this.forgetTargets();
    for (const sword of this.m_fightData.skillData.lingfudaozhangSwordList.splice(0)) sword.onDelete();
    this._hpBar?.onDelete();
    this._hpBar = null;
    clock.clearAll(this);
    super.onDelete();
  }

  /** The dead show no name and no bar. */
  protected override setLabelsVisible(visible: boolean) {
    super.setLabelsVisible(visible && !this.m_dieState);
  }

  private isFree(): boolean {
    return (
      !this.noHp() &&
      !this.m_fightData.thanatosis &&
      !this.stateMachineUnderController() &&
      !isHeldByBuff(this)
    );
  }

  private handOverMainGod() {
    const fight = this._fight;
    if (fight.gods.getMainGod() !== this) return;
    fight.gods.setMainGod(null);
    const team = fight.getPlayerManager()?.getAllTeamPlayer(this.teamID);
    const heir = team?.find(other => other !== this);
    if (!heir) return;
    fight.gods.setMainGod(heir);
    fight.camera.cameraLookPlayer(heir, false);
  }
}
