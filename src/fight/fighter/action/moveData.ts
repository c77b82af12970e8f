import { PlayerUtil } from '../../../d3/core/playerUtil';
import type { PointXZ } from '../../../d3/core/pointXZ';
import type { Player3D } from '../player3D';

type Road = readonly ({ readonly x: number; readonly z: number } | null | undefined)[];

/** With less than this left, a waypoint is reached. */
const ARRIVED = 0.1;

/** The way that a fighter walks. The step is worked out once for each leg and each change of speed. */
export class MoveData {
  /** The waypoint being walked to; "Y" is the ground's z throughout. */
  m_tarX = 0;
  m_tarY = 0;

  private m_roadArray: Road | null = null;
  private m_nowIndex = -1;
  private m_totalDis = 0;
  /** The distance of a millisecond, and its parts. */
  private delta = 0;
  private deltaX = 0;
  private deltaY = 0;

  constructor(private readonly m_player: Player3D) {
    m_player.motion.setOnMoveSpeedChange(() => this.calculateDelta());
  }

  setRoadArray(road: Road | null) {
    if (road === this.m_roadArray) return;
    this.m_nowIndex = -1;
    this.m_roadArray = road;
    if (road) this.calculateDelta();
  }

  IsPathNull(): boolean {
    return this.m_roadArray === null;
  }

  calculateDelta() {
    const former = this.delta;
    this.delta = 0.001 * this.m_player.motion.getMoveSpeed();
    if (former === 0) this.aimFrom(this.m_player.getX(), this.m_player.getZ());
    else {
      this.deltaX *= this.delta / former;
      this.deltaY *= this.delta / former;
    }
  }

  /** Begins the next leg at a point. Without one, the way is cleared. */
  getNextStep(x: number, z: number): boolean {
    const waypoint = this.m_roadArray?.[++this.m_nowIndex];
    if (!waypoint) {
      this.m_roadArray = null;
      this.m_nowIndex = -1;
      return false;
    }
    this.m_tarX = waypoint.x;
    this.m_tarY = waypoint.z;
    this.m_totalDis = this.aimFrom(x, z);
    return true;
  }

  /** Where a walk of so many milliseconds ends, at the next waypoint at the latest. Tells whether a new leg began. */
  getNextPos(x: number, z: number, delta: number, out: PointXZ): boolean {
    const began = this.m_nowIndex === -1 && this.getNextStep(x, z);
    this.m_totalDis -= delta * this.delta;
    if (this.m_totalDis >= ARRIVED) {
      out.set(x + this.deltaX * delta, z + this.deltaY * delta);
      return began;
    }
    this.m_totalDis = 0;
    out.set(this.m_tarX, this.m_tarY);
    return this.getNextStep(out.x, out.z);
  }

  onDelete() {
    this.setRoadArray(null);
  }

  /** Points the step at the waypoint, and gives the distance to it. */
  private aimFrom(x: number, z: number): number {
    const distance = PlayerUtil.distance(x, z, this.m_tarX, this.m_tarY);
    const share = distance && this.delta / distance;
    this.deltaX = (this.m_tarX - x) * share;
    this.deltaY = (this.m_tarY - z) * share;
    return distance;
  }
}
