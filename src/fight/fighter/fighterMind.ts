import { D3Const } from '../../d3/core/d3Const';
import { D3ActionName } from '../constants';
import { buffCanNormalAttack } from '../rules/util/buffQueries';
import { AttackAction } from './action/attackAction';
import { Act } from './action/behaviors';
import { FSM, FSMState } from './action/fsm';
import { IdleAction } from './action/idleAction';
import { isContinuousAttack } from './animation/actions';
import { StateMachineHelper } from './animation/stateMachineHelper';
import { buffsOf } from './buffReads';
import { isHeldByBuff } from './controlBuffs';
import type { Player3D } from './player3D';

/** Has a fighter look for its targets, walk to them and strike, and knows what keeps it from that. */
export class FighterMind {
  /** The joystick steers the fighter. */
  isJoyRunning = false;

  private readonly m_fsm = new FSM('Player3D');
  private readonly idleAction: IdleAction;
  private readonly attackAction: AttackAction;
  private m_pauseFSM = false;
  private m_stopFSM = false;

  constructor(private readonly fighter: Player3D) {
    const idle = this.m_fsm.addState(FSMState.NAME_IDLE)!;
    const attack = this.m_fsm.addState(FSMState.NAME_ATTACK)!;
    this.attackAction = new AttackAction(attack).init(fighter);
    this.idleAction = new IdleAction(idle).init(fighter);
    idle.addTransition(FSMState.TO_ATTACK, attack);
    attack.addTransition(FSMState.TO_IDLE, idle);
    attack.addTransition(FSMState.TO_ATTACK, attack);
    this.m_fsm.start(FSMState.NAME_IDLE);
  }

  /** Once the fighter's ranges are set. */
  init() {
    this.idleAction.getAssembly().init();
  }

  /** From now on it acts by itself. */
  initLogicFSM() {
    this.fighter.comPlayerData.m_beginFSM = true;
  }

  getFSM(): FSM {
    return this.m_fsm;
  }

  updateFSM(delta: number) {
    if (!this.m_pauseFSM && !this.m_stopFSM) this.m_fsm.update(delta);
  }

  /** While the fight is held: whoever was on his way doesn't run on the spot. */
  stand() {
    if (this.fighter.motion.getActionName() === D3ActionName.RUN)
      this.idleAction.getAssembly().toAct(Act.IDLE);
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

  clearCurAction() {
    if (!this.fighter.isDeleted) this.idleAction.getAssembly().clearCurAction();
  }

  onJoyRun() {
    this.isJoyRunning = true;
    StateMachineHelper.enterRun(this.fighter.motion.getStateMachine());
  }

  onIdle() {
    const { motion, comSlide } = this.fighter;
    this.isJoyRunning = comSlide.m_slideUpdateRun = false;
    if (motion.getActionName() === D3ActionName.RUN) StateMachineHelper.enterIdle(motion.getStateMachine());
  }

  /** A buff has broken off what it was doing. */
  onForceIdle() {
    this.fighter.effects.hideSkillEffectAngle();
    this.clearCurAction();
  }

  canMove(): boolean {
    const { fighter } = this;
    const action = fighter.motion.getActionName();
    if (action !== D3ActionName.IDLE && action !== D3ActionName.RUN) return false;
    return (
      this.isFree() &&
      !fighter.comSlide.m_slideUpdateRun &&
      buffsOf(fighter).every(buff => buff.totals._canMove)
    );
  }

  /** Who is disarmed may still use its big skill. */
  canAttack(): boolean {
    const { fighter } = this;
    if (!this.isFree() || fighter.getCPU()?.getCommandMovePoint()) return false;
    return buffCanNormalAttack(fighter) || fighter.skills.getSkillSelector().peek()?.isNormalAttack === false;
  }

  /** The controller's range is asked each time, as skills change it. */
  getAttackRange(): number {
    return (
      this.fighter.skills.getSkillSelector().getSkillInfo(D3Const.normalAttackName)?.getUseRange() ??
      this.fighter.comPlayerData.m_attackRange
    );
  }

  /** Locks normal attacks for one of the model's intervals. */
  setLockAttackTime(kind: number) {
    const { comPlayerData } = this.fighter;
    comPlayerData.m_lockAttackTime = D3Const.getAniTime(this.fighter.getFightData().tsModelID, kind) ?? 0;
  }

  inActionInterval(): boolean {
    return this.fighter.comPlayerData.m_lockAttackTime > 0;
  }

  /** In a combo that has a step to come. */
  isContinuousAttack(): boolean {
    return isContinuousAttack(this.fighter);
  }

  onDelete() {
    this.m_fsm.onDelete();
    this.attackAction.onDelete();
    this.idleAction.onDelete();
  }

  private isFree(): boolean {
    const { fighter } = this;
    return (
      !fighter.health.noHp() &&
      !fighter.getFightData().thanatosis &&
      !fighter.motion.stateMachineUnderController() &&
      !isHeldByBuff(fighter)
    );
  }
}
