/*
 * Steers a bullet towards its current target, injures it on arrival and then draws another from
 * the emitter's list. Target, list and hits must be set before `fly`. It ends when the hits are
 * used up, the list holds just one fighter or nobody else is left.
 */
import { random } from '../../framework/random';
import type { Player3D } from '../fighter/player3D';
import { SingleFlyItem } from './singleFlyItem';

/** Goes from enemy to enemy at random, never twice in a row to the same. */
export class FlyItemBounce extends SingleFlyItem {
  private m_flyItemTarget: Player3D | null = null;
  private m_allTargets: readonly Player3D[] = [];
  /** Hits that are left. */
  private m_life = 0;

  setFlyItemTarget(target: Player3D | null | undefined) {
    this.m_flyItemTarget = target ?? null;
  }

  getFlyItemTarget() {
    return this.m_flyItemTarget;
  }

  setAllTarget(targets: readonly Player3D[]) {
    this.m_allTargets = targets;
  }

  setLife(hits: number) {
    this.m_life = hits;
  }

  getLife() {
    return this.m_life;
  }

  addLife(hits: number) {
    this.m_life += hits;
  }

  fly() {
    this.launchAt(this.m_flyItemTarget, this.onFrame);
  }

  private onFrame() {
    const target = this.m_flyItemTarget;
    if (!target) this.onFlyOver();
    else if (target.health.noHp() || target.isSaved) this.bounce();
    else this.approach(target);
  }

  private approach(target: Player3D) {
    const left = this.stepTowards(target.getX(), target.getZ());
    this.setPos(this.nextX, this.nextZ);
    this.updateAngle(target);
    if (left > this.m_bulletCfg.q_injureRadius) return;
    this.m_life--;
    // Told before `bounce` checks the hits, so any that are added here through `addLife` still
    // prolong the flight.
    this.m_usp?.self.getCPU()?.onBounceBulletHit(this, target);
    this.testMakeInjure(target);
    this.bounce();
  }

  private bounce() {
    if (this.m_life <= 0 || this.m_allTargets.length === 1) {
      this.onFlyOver();
      return;
    }
    const others = this.m_allTargets.filter(
      other => other !== this.m_flyItemTarget && !other.isDeleted && !other.isDie(),
    );
    // With null, the next frame ends the item.
    this.m_flyItemTarget = others.length ? others[Math.floor(random() * others.length)] : null;
  }
}
