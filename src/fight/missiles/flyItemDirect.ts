/*
 * Moves a bullet along a straight line to an end point that is fixed at launch. The launch works
 * out that point once and starts a frame loop; each frame takes a step towards it, and every
 * SEARCH_FRAMES frames looks for somebody to hit. The flight ends at the point or when the hits
 * are used up, whichever comes first.
 */
import { MathUtils } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import { POINT_REACHED, SEARCH_FRAMES, SingleFlyItem } from './singleFlyItem';

/** Flies straight ahead and hits whom it meets, each of them once. */
export class FlyItemDirect extends SingleFlyItem {
  private m_angleOffset = 0;
  private m_toX = 0;
  private m_toZ = 0;
  private m_nowUseCount = 0;
  private m_checkLoop = SEARCH_FRAMES;

  /** Degrees from the caster's facing. */
  setAngleOffset(offset: number) {
    this.m_angleOffset = offset;
  }

  fly() {
    if (!this.m_usp) return;
    this.setAngle(this.m_usp.self.getAngle() + this.m_angleOffset);
    // An angle of 0 gives a bearing of 90, hence x = 0 and z = 1: it looks along +z.
    const bearing = MathUtils.formatAngle(90 - this.getAngle());
    const x = MathUtils.cosQuick(bearing);
    const z = MathUtils.sinQuick(bearing);
    const reach = this.m_bulletCfg.q_maxDistance / Math.hypot(x, z);
    this.m_toX = this.m_x + x * reach;
    this.m_toZ = this.m_z + z * reach;
    clock.frameLoop(1, this, this.onFrame);
  }

  private onFrame() {
    const left = this.stepTowards(this.m_toX, this.m_toZ);
    this.setPos(this.nextX, this.nextZ);
    if (--this.m_checkLoop <= 0) this.hitWhoIsNear();
    if (left <= POINT_REACHED) this.onFlyOver();
  }

  private hitWhoIsNear() {
    this.m_checkLoop = SEARCH_FRAMES;
    const target = this.getNearTarget();
    if (!target) return;
    this.testMakeInjure(target);
    this.m_rangeIgnore.push(target);
    // Counted before it is compared, so a q_penetrateCount of 0 ends the flight at the first hit
    // just as 1 does.
    if (++this.m_nowUseCount >= this.m_bulletCfg.q_penetrateCount) this.onFlyOver();
  }
}
