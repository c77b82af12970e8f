import { PlayerUtil } from '../../../d3/core/playerUtil';
import { PointXZ } from '../../../d3/core/pointXZ';
import { D3ActionName } from '../../constants';
import { everyone } from '../../rules/util/people';
import type { Player3D } from '../player3D';
import { chooseTarget, isFeignDeath, isOutOfReach } from './aiming';
import type { AssemblyBehavior } from './assemblyBehavior';
import { FSMState } from './fsm';

/** The two animations of a fighter that isn't striking. */
export enum Act {
  IDLE = 0,
  RUN = 1,
}

/** A way is planned anew when its goal has moved farther than this. */
const GOAL_MOVED = 1;
/** This near to a point that the player tapped, the fighter has arrived. */
const AT_THE_POINT = 0.2;
/** Fighters who stand leave this much between their bodies, if a few steps aside can make it. */
const ELBOW_ROOM = 2;
const MOST_STEPS_ASIDE = 3;
/** Milliseconds: a slow frame doesn't carry a fighter farther than this would. */
const LONGEST_STEP = 100;
/** The share of the remaining turn that is made in a millisecond. */
const TURN_RATE = 0.006;

export class BehaviorBase {
  constructor(
    protected readonly m_player: Player3D,
    protected readonly m_brain: AssemblyBehavior,
  ) {}

  /** Tells whether the next behaviour may run in this update. */
  run(_delta: number): boolean {
    return false;
  }

  onEnter() {}
  onLeave() {}
  onClean() {}
}

export class FTargetBehavior extends BehaviorBase {
  readonly isFeignDeath = isFeignDeath;

  override run(): boolean {
    chooseTarget(this.m_player, this.m_brain.getPlayerRange());
    return true;
  }

  isOutAtkRange(self: Player3D, target: Player3D): boolean {
    return isOutOfReach(self, target, this.m_brain.getPlayerRange());
  }

  override onClean() {
    this.m_player.targets.setTarget(null);
  }
}

/** Plans the way to the point that the player tapped, else to the target, and hands over to the attack on arrival. */
export class FPathBehavior extends BehaviorBase {
  private readonly goal = new PointXZ();
  private stepsAside = 0;
  private isSteppingAside = false;

  override onEnter() {
    this.m_brain.getMoveData().setRoadArray(null);
  }

  override run(): boolean {
    const player = this.m_player;
    const point = player.getCPU()?.getCommandMovePoint();
    if (point) {
      if (PlayerUtil.distance(player.getX(), player.getZ(), point.x, point.z) > AT_THE_POINT)
        return this.headFor(point.x, point.z);
      player.getCPU()?.setCommandMovePoint(null);
    }

    const moveData = this.m_brain.getMoveData();
    if (this.isSteppingAside && !moveData.IsPathNull()) return true;
    this.isSteppingAside = false;
    const target = player.targets.peekMainTarget();
    if (target && isOutOfReach(player, target, this.m_brain.getPlayerRange()))
      return this.headFor(target.getX(), target.getZ());
    if (target && this.stepAside(target)) return true;

    moveData.setRoadArray(null);
    this.m_brain.toAct(Act.IDLE);
    if (target && player.mind.canAttack()) {
      this.stepsAside = 0;
      player.mind.getFSM().sendEvent(FSMState.TO_ATTACK);
    }
    return false;
  }

  /** Who arrives where another stands goes a little way around the target. */
  private stepAside(target: Player3D): boolean {
    const player = this.m_player;
    if (this.stepsAside >= MOST_STEPS_ASIDE || player.motion.getActionName() !== D3ActionName.RUN)
      return false;
    const [x, z] = player.motion.getPositionXZ();
    const radius = player.motion.getPeopleColliderRange() + ELBOW_ROOM;
    const overlapWith = (other: Player3D) =>
      radius + other.motion.getPeopleColliderRange() - PlayerUtil.distance(x, z, other.getX(), other.getZ());
    const other = everyone(player).find(
      one =>
        one !== player &&
        one !== target &&
        !one.isDie() &&
        one.motion.getActionName() !== D3ActionName.RUN &&
        overlapWith(one) > 0,
    );
    if (!other) return false;
    this.stepsAside++;
    const step = overlapWith(other) + ELBOW_ROOM / 2;
    const aside = player.comPlayerData.m_collisionHandle?.toCollision(
      other.getX(),
      other.getZ(),
      other.motion.getPeopleColliderRange(),
      x,
      z,
      radius,
      step,
    );
    if (!aside) return false;

    const dx = aside[0] - target.getX();
    const dz = aside[1] - target.getZ();
    const share = PlayerUtil.distance(x, z, target.getX(), target.getZ()) / Math.hypot(dx, dz);
    const place = new PointXZ(target.getX() + dx * share, target.getZ() + dz * share);
    if (!Number.isFinite(share) || player.comPlayerData.m_iCollision?.isUnAccessible(place.x, place.z))
      return false;
    this.m_brain.getMoveData().setRoadArray([place]);
    this.isSteppingAside = true;
    return true;
  }

  /** Where no road leads, it walks straight: two teams that can't meet would stand for ever. */
  private headFor(x: number, z: number): true {
    const moveData = this.m_brain.getMoveData();
    if (!moveData.IsPathNull() && PlayerUtil.distance(x, z, this.goal.x, this.goal.z) <= GOAL_MOVED)
      return true;
    const player = this.m_player;
    const road = player.getFight().field.getMapManager().search(player.getX(), player.getZ(), x, z, true);
    this.goal.set(x, z);
    this.isSteppingAside = false;
    moveData.setRoadArray(road?.length ? road : [new PointXZ(x, z)]);
    return true;
  }
}

/** Walks one step of the way, and turns into it by degrees. */
export class MoveBehavior extends BehaviorBase {
  private readonly _tmpPos = new PointXZ();
  private toAngle = 0;

  override run(elapsed: number): boolean {
    const player = this.m_player;
    const delta = Math.min(elapsed, LONGEST_STEP);
    const moveData = this.m_brain.getMoveData();
    const next = this._tmpPos;
    if (moveData.getNextPos(player.getX(), player.getZ(), delta, next)) {
      const direction = PlayerUtil.get360Angle(next.x, next.z, moveData.m_tarX, moveData.m_tarY);
      this.toAngle = PlayerUtil.formatAngle(Math.round(90 - direction));
    }
    let turn = this.toAngle - player.getAngle();
    if (turn !== 0) {
      if (turn > 180) turn -= 360;
      else if (turn < -180) turn += 360;
      player.setAngle(Math.ceil(player.getAngle() + turn * delta * TURN_RATE));
    }
    player.setPosition(next.x, 0, next.z);
    this.m_brain.toAct(Act.RUN);
    return true;
  }
}
