import { PlayerUtil } from '../../d3/core/playerUtil';
import { PointXZ } from '../../d3/core/pointXZ';
import type { StateMachine } from '../../framework/gamelib/smartStateMachine';
import { MathUtils } from '../../framework/mathUtils';
import { D3ActionName } from '../constants';
import { sumTotals } from './buffReads';
import { DynamicFormation } from './dynamicFormation';
import type { Player3D } from './player3D';

/** The player's side looks away from the camera, the enemy towards it. */
const TEAM_1_ANGLE = 180;
const TEAM_2_ANGLE = 0;

/** How a fighter moves: the action that it is in, its facing, its speed and its slides. */
export class FighterMotion {
  private m_stateMachine: StateMachine | null = null;
  private readonly m_dynamicFormation: DynamicFormation;
  private m_moveSpeedChangeCB: (() => void) | null = null;
  private reportedSpeed = 0;

  constructor(private readonly fighter: Player3D) {
    this.m_dynamicFormation = new DynamicFormation(fighter);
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

  setAngleForTeam1() {
    this.fighter.setAngle(TEAM_1_ANGLE, true);
  }

  setAngleForTeam2() {
    this.fighter.setAngle(TEAM_2_ANGLE, true);
  }

  lookAtPoint(x: number, z: number, force = false) {
    const { fighter } = this;
    if (x === fighter.getX() && z === fighter.getZ()) return;
    const angle = PlayerUtil.get360AngleForPlayerPrecise(fighter.getX(), fighter.getZ(), x, z);
    fighter.setAngle(angle, force);
  }

  // place and speed

  getPositionXZ(): [x: number, z: number] {
    return [this.fighter.getX(), this.fighter.getZ()];
  }

  getPositionPointXZ(): PointXZ {
    return new PointXZ(this.fighter.getX(), this.fighter.getZ());
  }

  getDynamicFormation(): DynamicFormation {
    return this.m_dynamicFormation;
  }

  getPeopleColliderRange(): number {
    return this.fighter.comPlayerData.m_colliderRange;
  }

  /** Units in a second, with what buffs make of it. */
  getMoveSpeed(): number {
    const data = this.fighter.getFightData();
    const rate = sumTotals(this.fighter, '_moveSpeedUpRate') + data.additions.addMoveSpeedUpRate;
    return data.moveSpeed * Math.max(0, 1 + rate / 10000);
  }

  setMoveSpeed(speed: number) {
    this.fighter.getFightData().moveSpeed = speed;
    this.reportMoveSpeed();
  }

  setOnMoveSpeedChange(callback: (() => void) | null) {
    this.m_moveSpeedChangeCB = callback;
  }

  /** Something may have changed the speed. */
  reportMoveSpeed() {
    const speed = this.getMoveSpeed();
    if (speed === this.reportedSpeed) return;
    this.reportedSpeed = speed;
    this.m_moveSpeedChangeCB?.();
  }

  // slides; speeds are units in a second

  beginSlideUpdate(x: number, z: number, speed: number, ignoreCollision: boolean) {
    const { comSlide: slide } = this.fighter;
    slide.slideToX = x;
    slide.slideToZ = z;
    slide.m_speedFactor = speed;
    slide.m_ignoreCollision = ignoreCollision;
    slide.m_slideUpdateRun = speed > 0 && (x !== this.fighter.getX() || z !== this.fighter.getZ());
  }

  /** Unlike a forced slide, it leaves the dead where they lie. */
  slideToPoint(x: number, z: number, speed: number, ignoreCollision: boolean) {
    if (!this.fighter.isDie()) this.beginSlideUpdate(x, z, speed, ignoreCollision);
  }

  slideDir(direction: { x: number; z: number }, distance: number, speed: number, ignoreCollision: boolean) {
    const share = distance / Math.hypot(direction.x, direction.z);
    if (!Number.isFinite(share)) return;
    this.slideToPoint(
      this.fighter.getX() + direction.x * share,
      this.fighter.getZ() + direction.z * share,
      speed,
      ignoreCollision,
    );
  }

  /** Against its facing. */
  slideBack(distance: number, speed: number, ignoreCollision: boolean) {
    const radians = this.fighter.getAngle() * MathUtils.M_ANGLE;
    this.slideDir({ x: -Math.sin(radians), z: -Math.cos(radians) }, distance, speed, ignoreCollision);
  }

  onDelete() {
    this.m_dynamicFormation.onDelete();
    this.setStateMachine(null);
    this.m_moveSpeedChangeCB = null;
  }
}
