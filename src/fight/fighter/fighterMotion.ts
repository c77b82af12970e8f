import { PlayerUtil } from '../../d3/core/playerUtil';
import { PointXZ } from '../../d3/core/pointXZ';
import { WSTimer } from '../../d3/core/wsTimer';
import type { StateMachine } from '../../framework/gamelib/smartStateMachine';
import { MathUtils } from '../../framework/mathUtils';
import { D3ActionName } from '../constants';
import { SlideActionCom, SlideCom } from '../rules/world/components';
import { sumBuffs } from './buffReads';
import { DynamicFormation } from './dynamicFormation';
import { FighterStats } from './fighterStats';

/** Whether a fighter's time is the game's, or runs on while its own big skill stops the game. */
export const SpeedMode = { GAME: 1, RESET: 2 } as const;

/** The player's side looks away from the camera, the enemy towards it. */
const TEAM_1_ANGLE = 180;
const TEAM_2_ANGLE = 0;

/** The part of `Player3D` that moves: its time, facing, speed and slides, and the action that it is in. */
export abstract class FighterMotion extends FighterStats {
  readonly comSlide = new SlideCom();
  readonly comSlideAction = new SlideActionCom();
  _speedMode: number = SpeedMode.GAME;

  protected m_stateMachine: StateMachine | null = null;
  protected readonly m_dynamicFormation: DynamicFormation = new DynamicFormation(this);
  protected m_moveSpeedChangeCB: (() => void) | null = null;
  private reportedSpeed = 0;

  getNowSpeedMode(): number {
    return this._speedMode;
  }

  /** Milliseconds of this frame, as the fighter lives them. */
  getDelta(): number {
    return this._speedMode === SpeedMode.RESET ? WSTimer.resetDelta() : WSTimer.delta();
  }

  // the action that it is in

  setStateMachine(machine: StateMachine | null) {
    if (machine !== this.m_stateMachine) this.m_stateMachine?.onDelete();
    this.m_stateMachine = machine;
  }

  getStateMachine(): StateMachine | null {
    return this.m_stateMachine;
  }

  /** A `D3ActionName`. Who has no machine is idle. */
  getActionName(): string | number {
    return this.m_stateMachine?.getAction()?.getName() ?? D3ActionName.IDLE;
  }

  stateMachineCanChangeAngle(): boolean {
    return this.m_stateMachine?.getAction()?.canChangeAngle ?? true;
  }

  /** Asleep, stunned, or thrown by a blow. */
  stateMachineUnderController(): boolean {
    return this.m_stateMachine?.getAction()?.underControl ?? false;
  }

  /** Whether a blow can move it: not in its big skill, and not once it lies. */
  stateMachineCanBeEnterAttack(): boolean {
    const action = this.getActionName();
    return action !== D3ActionName.SKILL3 && action !== D3ActionName.DIE;
  }

  // facing

  override setAngle(wanted: number, force = false) {
    if (Number.isNaN(wanted)) return;
    const angle = MathUtils.formatAngle(wanted);
    if (angle === this._angle || this.isDie()) return;
    if (!force && !this.stateMachineCanChangeAngle()) return;
    this.setAngleNoVerify(angle);
    this._avatarRenderer?.setAngle(angle);
    this.m_dynamicFormation.setAngle(angle);
    this.updateSkillEffectAngle();
  }

  setAngleForTeam1() {
    this.setAngle(TEAM_1_ANGLE, true);
  }

  setAngleForTeam2() {
    this.setAngle(TEAM_2_ANGLE, true);
  }

  lookAtPoint(x: number, z: number, force = false) {
    if (x === this.getX() && z === this.getZ()) return;
    this.setAngle(PlayerUtil.get360AngleForPlayerPrecise(this.getX(), this.getZ(), x, z), force);
  }

  // place and speed

  getPositionXZ(): [x: number, z: number] {
    return [this.getX(), this.getZ()];
  }

  getPositionPointXZ(): PointXZ {
    return new PointXZ(this.getX(), this.getZ());
  }

  getDynamicFormation(): DynamicFormation {
    return this.m_dynamicFormation;
  }

  getPeopleColliderRange(): number {
    return this.comPlayerData.m_colliderRange;
  }

  /** Units in a second, with what buffs make of it. */
  getMoveSpeed(): number {
    const rate = sumBuffs(this, buff => buff._moveSpeedUpRate) + this.m_fightData.addMoveSpeedUpRate;
    return this.m_fightData.moveSpeed * Math.max(0, 1 + rate / 10000);
  }

  setMoveSpeed(speed: number) {
    this.m_fightData.moveSpeed = speed;
    this.reportMoveSpeed();
  }

  setOnMoveSpeedChange(callback: (() => void) | null) {
    this.m_moveSpeedChangeCB = callback;
  }

  // slides; speeds are units in a second

  beginSlideUpdate(x: number, z: number, speed: number, ignoreCollision: boolean) {
    const slide = this.comSlide;
    slide.slideToX = x;
    slide.slideToZ = z;
    slide.m_speedFactor = speed;
    slide.m_ignoreCollision = ignoreCollision;
    slide.m_slideUpdateRun = speed > 0 && (x !== this.getX() || z !== this.getZ());
  }

  /** Unlike a forced slide, it leaves the dead where they lie. */
  slideToPoint(x: number, z: number, speed: number, ignoreCollision: boolean) {
    if (!this.isDie()) this.beginSlideUpdate(x, z, speed, ignoreCollision);
  }

  slideDir(direction: { x: number; z: number }, distance: number, speed: number, ignoreCollision: boolean) {
    const share = distance / Math.hypot(direction.x, direction.z);
    if (!Number.isFinite(share)) return;
    this.slideToPoint(
      this.getX() + direction.x * share,
      this.getZ() + direction.z * share,
      speed,
      ignoreCollision,
    );
  }

  /** Against its facing. */
  slideBack(distance: number, speed: number, ignoreCollision: boolean) {
    const radians = this._angle * MathUtils.M_ANGLE;
    this.slideDir({ x: -Math.sin(radians), z: -Math.cos(radians) }, distance, speed, ignoreCollision);
  }

  protected reportMoveSpeed() {
    const speed = this.getMoveSpeed();
    if (speed === this.reportedSpeed) return;
    this.reportedSpeed = speed;
    this.m_moveSpeedChangeCB?.();
  }
}
