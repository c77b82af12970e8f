/*
 * Bullets that home in on a fighter, and a beam that makes the same flight but is drawn
 * differently. Each frame steps towards the target's present place, strikes enemies on the way
 * while there are hits to spare, and strikes the target once he is within q_injureRadius. The beam
 * changes only placing, turning and cleaning up: its object stays with the caster and is stretched
 * as far as the bullet has come.
 */
import { PlayerUtil } from '../../d3/core/playerUtil';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import { EmitterUtil } from './emitterUtil';
import { STRETCHED_LENGTH } from './flyItemObj';
import { SEARCH_FRAMES, SingleFlyItem } from './singleFlyItem';

/** The ordinary bullet follows one fighter until it hits him. With hits to spare it pierces the enemies on its way. */
export class FlyItemLockTarget extends SingleFlyItem {
  /** Replays place a bullet that has a number. */
  id = 0;
  private m_flyItemTarget: Player3D | null = null;
  private m_lessInjureCount = 1;
  private readonly m_injureed: Player3D[] = [];
  private m_checkLoop = SEARCH_FRAMES;

  constructor(fight: BaseFight) {
    super(fight);
    fight.missiles.addFlyItemLockTarget(this);
  }

  setFlyItemTarget(target: Player3D | null | undefined) {
    this.m_flyItemTarget = target ?? null;
  }

  getFlyItemTarget() {
    return this.m_flyItemTarget;
  }

  fly() {
    this.m_lessInjureCount = EmitterUtil.getBulletPenetrateCount(this.m_usp, this.m_bulletCfg);
    this.launchAt(this.m_flyItemTarget, this.onFrame);
  }

  override onDelete() {
    this.m_fight?.missiles.removeFlyItemLockTarget(this);
    super.onDelete();
  }

  private onFrame() {
    const target = this.m_flyItemTarget;
    // a replay may have taken the target's life before the bullet that did it has arrived
    if (!target || (target.health.noHp() && !this.m_fight?.isServerFight) || target.isSaved) {
      this.onFlyOver();
      return;
    }
    const left = this.stepTowards(target.getX(), target.getZ());
    // In a replay a numbered bullet gets its place from outside. The step is still worked out
    // above, because `left` decides when it hits.
    const isPlacedByReplay = this.id !== 0 && this.m_fight?.isServerFight;
    if (!isPlacedByReplay) this.setPos(this.nextX, this.nextZ);
    this.updateAngle(target);
    if (this.m_lessInjureCount > 1 && --this.m_checkLoop <= 0) this.pierce(target);
    if (left > this.m_bulletCfg.q_injureRadius) return;
    this.testMakeInjure(target);
    this.onFlyOver();
  }

  private pierce(target: Player3D) {
    this.m_checkLoop = SEARCH_FRAMES;
    for (const enemy of this.getRangeTargets()) {
      // The last hit is kept for the target himself: with 3 hits, two others are struck on the way
      // and then he is.
      if (this.m_lessInjureCount <= 1) return;
      if (enemy === target || this.m_injureed.includes(enemy)) continue;
      this.testMakeInjure(enemy);
      this.m_lessInjureCount--;
      this.m_injureed.push(enemy);
    }
  }
}

/** A beam from the caster. Its position is that of its head. */
export class FlyItemLockTargetScaleChain extends FlyItemLockTarget {
  override setPos(x: number, z: number) {
    // Stored before the check below, so the flight goes on even when there is nothing to draw.
    this.m_x = x;
    this.m_z = z;
    const caster = this.m_usp?.self;
    if (!caster || !this.m_obj) return;
    this.m_obj.setPosition(caster.getX(), 0, caster.getZ());
    this.m_obj.setEffectY(0);
    this.m_obj.setEffectScaleYChild(
      PlayerUtil.distance(x, z, caster.getX(), caster.getZ()) / STRETCHED_LENGTH,
    );
  }

  override updateAngle(target: Player3D) {
    const caster = this.m_usp?.self;
    if (!caster) return;
    this.setAngle(
      90 - PlayerUtil.get360AnglePrecise(caster.getX(), caster.getZ(), target.getX(), target.getZ()),
    );
  }

  override onDelete() {
    // Effects are pooled, so the child must be back at scale 1 before its effect is given back, or
    // the next user would get it stretched.
    this.m_obj?.setEffectScaleYChild(1);
    super.onDelete();
  }
}
