/*
 * Keeps an orb wandering from point to point near one fighter, driven by UpdateCore from
 * construction to deletion instead of a frame loop of its own. Each update steps towards the
 * current point, adds frame time towards the next area attack and adds up the distance covered.
 * After that it ends by distance or by number of attacks, or chooses a new point if it has
 * arrived.
 */
import { UpdateCore } from '../../d3/core/updateCore';
import { q_skill_atkevent } from '../../data/config/skillTables';
import { WMath } from '../../framework/gamelib/wMath';
import { H5Console } from '../../framework/h5Console';
import { MathUtils } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { EmitterUtil } from './emitterUtil';
import { POINT_REACHED, SingleFlyItem } from './singleFlyItem';

/** Milliseconds of frame time between two area attacks. */
const ATTACK_PERIOD = 500;
/** How far from its fighter it strays, along each axis. */
const STRAY = 7;

/** An orb that wanders around a fighter and attacks the area that it is in. */
export class FlyItemRandomPath extends SingleFlyItem {
  /** Replays place it by this number. */
  id = 0;
  private m_target: Player3D | null = null;
  private m_toX = 0;
  private m_toZ = 0;
  /**
   * Starts with a full period, so the first update that is not held back attacks at once.
   */
  private m_checkTime = ATTACK_PERIOD;
  private m_checkCount = 0;
  private m_nowMoveDistance = 0;

  constructor(fight: BaseFight) {
    super(fight);
    UpdateCore.Instance.add(this);
    fight.missiles.addFlyItemRandomPath(this);
  }

  setTarget(target: Player3D | null | undefined) {
    this.m_target = target ?? null;
  }

  /** Chooses the next point on its way. */
  fly() {
    const caster = this.m_usp?.self;
    if (!caster) return;
    // A fighter who is gone or dead is replaced by a random one, or by the caster if none is
    // found, so there is still a place to wander around.
    if (!this.m_target || this.m_target.isDeleted || this.m_target.isDie()) {
      this.m_target = this.m_fight?.field.getPlayerManager()?.getRandomTarget(caster, SUMMONED_TOO) ?? caster;
    }
    this.m_toX = this.m_target.getX() + WMath.randomInt(-STRAY, STRAY);
    this.m_toZ = this.m_target.getZ() + WMath.randomInt(-STRAY, STRAY);
  }

  onUpdate() {
    const { m_fight: fight, m_usp: usp, m_bulletCfg: bullet } = this;
    if (!fight || !usp || fight.scene.isMapMaskShowing()) return;
    const left = this.stepTowards(this.m_toX, this.m_toZ);
    const step = MathUtils.distance(this.m_x, this.m_z, this.nextX, this.nextZ);
    if (!fight.isServerFight) this.setPos(this.nextX, this.nextZ);

    this.m_checkTime += clock.delta;
    if (this.m_checkTime >= ATTACK_PERIOD) {
      // The surplus is dropped: with frames of 33 ms the next attack comes after 16 of them, 528
      // ms.
      this.m_checkTime = 0;
      // Counts the period even if q_atkID names no row, so such an orb can still end by its count.
      this.m_checkCount++;
      if (bullet.q_atkID && q_skill_atkevent.find(bullet.q_atkID)) {
        if (usp.self.isDeleted) return;
        this.makeRangeInjure();
      }
    }

    this.m_nowMoveDistance += step;
    if (this.m_nowMoveDistance >= EmitterUtil.getBulletMaxDistance(usp, bullet)) {
      this.end('随机子弹，距离用完');
      return;
    }
    const attacks = EmitterUtil.getBulletPenetrateCount(usp, bullet);
    // A count of 0 means no limit here; then the distance alone ends it.
    if (attacks > 0 && this.m_checkCount >= attacks) this.end('随机子弹，穿透次数用完');
    else if (left <= POINT_REACHED) this.fly();
  }

  override onDelete() {
    this.m_fight?.missiles.removeFlyItemRandomPath(this);
    UpdateCore.Instance.remove(this);
    super.onDelete();
  }

  private end(why: string) {
    H5Console.log(why);
    this.onFlyOver();
  }
}
