/** x and z on the ground. */
export type GroundPoint = readonly [x: number, z: number];

/** What the handles ask of whoever drives a moving fighter. */
export interface RunMover {
  getCmdXY(): GroundPoint | null;
  setMovePoint(x: number, z: number): void;
  disForTarget(x: number, z: number): number;
  getFinalTarX(): number;
  getFinalTarY(): number;
  getTeamPosXY(): GroundPoint | null;
  /**
   * Belongs below the maximum: a return starts beyond the maximum and goes on until the distance
   * is less than this.
   */
  getMinRetunDis(): number;
  getMaxRetunDis(): number;
  haveLockTarget(): boolean;
  getLockTargetXY(): GroundPoint;
  setupLockTarget(): void;
  getAttDis(): number;
  findNewTarget(): void;
  haveTarget(): boolean;
  getTargetXY(): GroundPoint;
  setupTarget(): void;
  /** NaN for no limit. */
  getSearchDis(): number;
}

export interface RunCollisionTest {
  isUnAccessible(x: number, z: number): boolean;
}

/** A point that has shifted by no more than this on both axes is still the same. */
const SAME_POINT = 0.1;
const AT_COMMANDED_POINT = 0.2;
const AT_FINAL_POINT = 0.1;

const moved = (kept: GroundPoint | null, now: GroundPoint) =>
  !kept || Math.abs(kept[0] - now[0]) > SAME_POINT || Math.abs(kept[1] - now[1]) > SAME_POINT;

export class RHandleRet {
  /** The movement has reached its goal. */
  m_isStop = false;
  /** This handle doesn't steer: the next one may. */
  m_isGoOnHandle = true;
}

/** One steering rule of a moving fighter. Every step answers with the same record. */
export class RunHandle {
  protected m_elapsedTime = 0;
  /**
   * One record for the handle's whole life: read it before the next onUpdate, which may overwrite
   * it.
   */
  protected readonly m_handlRet = new RHandleRet();
  protected m_runAction: RunMover | null = null;
  protected m_collisionAction: RunCollisionTest | null = null;

  constructor(protected readonly m_handleInterval: number) {}

  setMoveAction(mover: RunMover | null) {
    this.m_runAction = mover;
  }

  setCollisionAction(test: RunCollisionTest | null) {
    this.m_collisionAction = test;
  }

  /**
   * Only adds up the time. A handle that wants a steady rhythm sets m_elapsedTime back to 0
   * itself, as RunEndHandle and RunFollowHandle do; in the others every step after the first due
   * one is due as well. Without a mover the former answer stands.
   */
  onUpdate(time: number): RHandleRet {
    this.m_elapsedTime += time;
    if (this.m_runAction) this.step(this.m_runAction, this.m_elapsedTime > this.m_handleInterval);
    return this.m_handlRet;
  }

  onReset() {}

  onLeave() {}

  protected step(_mover: RunMover, _due: boolean) {}

  protected steer() {
    this.m_handlRet.m_isStop = false;
    this.m_handlRet.m_isGoOnHandle = false;
  }

  protected pass() {
    this.m_handlRet.m_isStop = false;
    this.m_handlRet.m_isGoOnHandle = true;
  }

  /**
   * Leaves m_isGoOnHandle as it was, so whoever reads the answer must look at m_isStop first.
   */
  protected stop() {
    this.m_handlRet.m_isStop = true;
  }
}

/** Follows the point that the player commanded. */
export class RunCmdHandle extends RunHandle {
  private m_cmdTarXY: GroundPoint | null = null;
  private m_isCmding = false;

  override onReset() {
    this.m_cmdTarXY = null;
    this.m_isCmding = false;
  }

  protected override step(mover: RunMover, due: boolean) {
    const point = due ? mover.getCmdXY() : null;
    if (point && moved(this.m_cmdTarXY, point)) {
      // A copy: if the mover later changes its own array, the kept point must not change with it,
      // or moved() would miss the shift.
      this.m_cmdTarXY = [...point];
      this.m_isCmding = true;
      mover.setMovePoint(...point);
    }
    if (this.m_isCmding && mover.disForTarget(...this.m_cmdTarXY!) > AT_COMMANDED_POINT) return this.steer();
    // Arrived, or nothing commanded. The point is forgotten, so the same command given again
    // counts as new.
    this.onReset();
    this.pass();
  }
}

/** Stops at the final destination. */
export class RunEndHandle extends RunHandle {
  override onReset() {
    this.m_elapsedTime = 0;
  }

  protected override step(mover: RunMover, due: boolean) {
    if (due) {
      this.m_elapsedTime = 0;
      if (mover.disForTarget(mover.getFinalTarX(), mover.getFinalTarY()) < AT_FINAL_POINT) return this.stop();
    }
    // Also the answer between due steps. This rule doesn't pass, so a handle placed after it gets
    // no turn from here.
    this.steer();
  }
}

/** Returns to the place in the formation once the fighter has strayed too far. */
export class RunFollowHandle extends RunHandle {
  private m_beReturning = false;
  private m_lastTeamPosXY: GroundPoint | null = null;

  override onReset() {
    this.m_lastTeamPosXY = null;
    this.m_beReturning = false;
  }

  protected override step(mover: RunMover, due: boolean) {
    if (due) this.m_elapsedTime = 0;
    // Between due steps the last decision holds, and the mover isn't asked for its place.
    if (due ? this.returns(mover) : this.m_beReturning) return this.steer();
    this.pass();
    this.onReset();
  }

  /**
   * Decides on a due step whether the fighter should be on its way back. Two limits keep it from
   * wavering at one: with 2 and 8, a return starts at 9, still goes on at 2 and ends at 1. Having
   * no place in the formation ends it too.
   */
  private returns(mover: RunMover): boolean {
    const place = mover.getTeamPosXY();
    if (!place) return false;
    const distance = mover.disForTarget(...place);
    if (this.m_beReturning) {
      if (moved(this.m_lastTeamPosXY, place)) this.headFor(mover, place);
      return distance >= mover.getMinRetunDis();
    }
    if (distance <= mover.getMaxRetunDis()) return false;
    this.m_beReturning = true;
    this.headFor(mover, place);
    return true;
  }

  private headFor(mover: RunMover, place: GroundPoint) {
    this.m_lastTeamPosXY = [...place];
    mover.setMovePoint(...place);
  }
}

/** Chases the locked target. */
export class RunLockTarHandle extends RunHandle {
  private m_lockTarXY: GroundPoint | null = null;
  private m_isLocking = false;

  override onReset() {
    this.m_lockTarXY = null;
    this.m_isLocking = false;
  }

  protected override step(mover: RunMover, due: boolean) {
    const locked = mover.haveLockTarget();
    if (due && locked) {
      const point = mover.getLockTargetXY();
      if (mover.disForTarget(...point) <= mover.getAttDis()) {
        this.onReset();
        mover.setupLockTarget();
        return this.stop();
      }
      if (moved(this.m_lockTarXY, point)) {
        this.m_lockTarXY = [...point];
        this.m_isLocking = true;
        mover.setMovePoint(...point);
      }
    }
    // A target that stands still sends no new point, yet the chase goes on; losing the lock ends
    // it at once, due or not.
    if (locked && this.m_isLocking) return this.steer();
    this.onReset();
    this.pass();
  }
}

/** Finds a target and approaches it. */
export class RunSearchHandle extends RunHandle {
  private m_tarXY: GroundPoint | null = null;

  override onReset() {
    this.m_tarXY = null;
  }

  protected override step(mover: RunMover, due: boolean) {
    // An approach passes too, so the handles after this one still get their turn while the fighter
    // walks to its target.
    if (due && this.engages(mover)) this.stop();
    else this.pass();
  }

  private engages(mover: RunMover): boolean {
    mover.findNewTarget();
    if (!mover.haveTarget()) {
      this.onReset();
      return false;
    }
    const point = mover.getTargetXY();
    const isNew = moved(this.m_tarXY, point);
    if (isNew) this.m_tarXY = [...point];
    // m_tarXY is set by now, as moved() is true for null. It may lag behind the target by up to
    // 0.1 on each axis.
    const distance = mover.disForTarget(...this.m_tarXY!);
    if (distance <= mover.getAttDis()) {
      mover.setupTarget();
      this.onReset();
      return true;
    }
    const reach = mover.getSearchDis();
    // NaN is asked for by itself, since a distance is never less than NaN. A target at exactly the
    // reach is not approached.
    if (isNew && (Number.isNaN(reach) || distance < reach)) mover.setMovePoint(...point);
    return false;
  }
}

/** Steps around another fighter. */
export class RunCollisionHandle extends RunHandle {
  /** A free point one step away that leads past the other; none when the map blocks every such step. */
  toCollision(
    otherX: number,
    otherZ: number,
    otherRadius: number,
    x: number,
    z: number,
    radius: number,
    step: number,
  ): GroundPoint | null {
    const away = Math.atan2(z - otherZ, x - otherX);
    const touching = otherRadius + radius;
    const overlap = touching - Math.hypot(x - otherX, z - otherZ);
    // The vector (touching, overlap) turned by the angle away. Without overlap it points straight
    // from the other; the deeper the overlap, the more it bends to the side. Radii 2 and 3, with
    // the fighter 3 further along x, give (5, 2).
    const alongX = touching * Math.cos(away) - overlap * Math.sin(away);
    const alongZ = overlap * Math.cos(away) + touching * Math.sin(away);
    const length = Math.hypot(alongX, alongZ);
    if (!length) return null;
    const toX = x + (alongX * step) / length;
    const toZ = z + (alongZ * step) / length;
    // The full step first, then its x part alone, then its z part: these are shorter, but let the
    // fighter slide along a wall.
    return this.ifFree(toX, toZ) ?? this.ifFree(toX, z) ?? this.ifFree(x, toZ);
  }

  private ifFree(x: number, z: number): GroundPoint | null {
    // Without a collision test every point counts as free.
    return this.m_collisionAction?.isUnAccessible(x, z) ? null : [x, z];
  }
}
