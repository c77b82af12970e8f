import { D3Const } from '../../d3/core/d3Const';
import { GameDelayTask } from '../../d3/core/delayCore';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { WSTimer } from '../../d3/core/wsTimer';
import { q_skill_atkevent } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { AttackEvent } from '../../framework/gamelib/machineEvents';
import { H5Console } from '../../framework/h5Console';
import { MathUtils } from '../../framework/mathUtils';
import { clock } from '../../platform/clock';
import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import type { UseSkillParam } from '../rules/damage/hitRecords';
import { getBulletInjureEffect, getSkillEffectWithSkin } from '../rules/util/effectNames';
import { showBriefEffect } from './briefEffect';
import { FlyItem } from './flyItem';
import { FlyItemObj } from './flyItemObj';

/** Frames between two searches for enemies along the way. */
export const SEARCH_FRAMES = 3;
/** So near to a point is as good as there. */
export const POINT_REACHED = 0.5;
/** Stands in the place of a special skill's number when a bullet makes an area attack. */
const FROM_BULLET = 100;

/** The area attack of an attack event at a place. A missing row or a deleted caster makes none. */
export function attackArea(usp: UseSkillParam, eventID: number, x: number, z: number) {
  const row = q_skill_atkevent.find(eventID);
  if (!row || usp.self.isDeleted) return;
  const event = new AttackEvent(eventID, 0);
  usp.self.getCPU()?.getSkillHandle()?.handleSkillRangeForBullet(usp, event, FROM_BULLET, row, x, z);
}

/** A flying item with one place on the ground and one effect. */
export abstract class SingleFlyItem extends FlyItem {
  protected m_obj: FlyItemObj | null = new FlyItemObj();
  protected m_x = 0;
  protected m_z = 0;
  /** Where `stepTowards` has led. It is for the kind to go there. */
  protected nextX = 0;
  protected nextZ = 0;
  protected readonly m_rangeIgnore: Player3D[] = [];

  getX() {
    return this.m_x;
  }

  getZ() {
    return this.m_z;
  }

  getAngle() {
    return this.m_obj?.getAngle() ?? 0;
  }

  loadEffect() {
    const caster = this.m_usp?.self;
    if (!caster || !this.m_effectEventCfg) return;
    // a beam is as long as its way so far, also while it waits
    const fit = () => this.setPos(this.m_x, this.m_z);
    this.m_obj?.loadEffect(getSkillEffectWithSkin(caster, this.m_effectEventCfg), caster, fit);
  }

  setLayer(layer: Sprite3D) {
    if (this.m_obj) layer.add(this.m_obj.getGameObject());
  }

  setPos(x: number, z: number) {
    this.m_x = x;
    this.m_z = z;
    this.m_obj?.setPosition(x, 0, z);
  }

  setAngle(angle: number) {
    this.m_obj?.setAngle(angle);
    this.m_obj?.setEffectAngle(angle);
  }

  updateAngle(target: Player3D) {
    this.setAngle(90 - PlayerUtil.get360Angle(this.m_x, this.m_z, target.getX(), target.getZ()));
  }

  /** The caster's enemies within the bullet's radius. */
  getRangeTargets(): Player3D[] {
    const caster = this.m_usp?.self;
    if (!caster || caster.getFight().isDeleted) return [];
    const enemies =
      caster.getFight().field.getPlayerManager()?.getAllDiffTeamPlayer(caster, SUMMONED_TOO) ?? [];
    const reach = this.m_bulletCfg.q_injureRadius ** 2;
    return enemies.filter(
      enemy =>
        !this.m_rangeIgnore.includes(enemy) &&
        MathUtils.distanceNoSqrt(this.m_x, this.m_z, enemy.getX(), enemy.getZ()) < reach,
    );
  }

  getNearTarget(): Player3D | undefined {
    return this.getRangeTargets()[0];
  }

  makeRangeInjure() {
    if (!this.m_usp) return;
    const { q_atkID } = this.m_bulletCfg;
    if (q_atkID) attackArea(this.m_usp, q_atkID, this.m_x, this.m_z);
    else H5Console.log('[造成范围伤害]没有a_atkID');
  }

  /** The hit: on the fighter himself, or on the area if the bullet has one. */
  testMakeInjure(target: Player3D) {
    const caster = this.m_usp?.self;
    if (!caster) return;
    const [name, place] = getBulletInjureEffect(this.m_bulletCfg, caster);
    if (name !== undefined && place !== undefined)
      this.showBulletInjureEffect(name, Number(place), caster, target);
    if (this.m_bulletCfg.q_atkID) this.makeRangeInjure();
    else this.injureTarget(target);
  }

  showBulletInjureEffect(name: string, place: number, caster: Player3D, target: Player3D) {
    if (name === D3Const.InjureEffectName) return;
    showBriefEffect(name, caster, effect => {
      effect.position.copy(target.getLocalPosition());
      if (place !== D3Const.EffPos4) return;
      effect.angleY = PlayerUtil.get360AngleForPlayer(
        caster.getX(),
        caster.getZ(),
        target.getX(),
        target.getZ(),
      );
    });
  }

  override onDelete() {
    this.m_obj?.recycleEffect();
    this.m_obj?.onDelete();
    this.m_obj = null;
    this.m_rangeIgnore.length = 0;
    super.onDelete();
  }

  /** Runs `frame` in every frame, from the next one or from the end of the bullet's delay. */
  protected launchAt(target: Player3D | null, frame: () => void) {
    if (this.isDeleted) return;
    const { q_beginDelay } = this.m_bulletCfg;
    if (q_beginDelay <= 0) {
      clock.frameLoop(1, this, frame);
      return;
    }
    if (target) this.updateAngle(target);
    this.waitFor(new GameDelayTask(q_beginDelay, () => clock.frameLoop(1, this, frame)));
  }

  /** Works out this frame's step towards a point, and never beyond it. Gives the distance that is left. */
  protected stepTowards(x: number, z: number): number {
    const distance = MathUtils.distance(this.m_x, this.m_z, x, z);
    const step = (this.m_bulletCfg.q_speed * WSTimer.delta()) / 1000;
    if (step >= distance) {
      this.nextX = x;
      this.nextZ = z;
      return 0;
    }
    this.nextX = this.m_x + ((x - this.m_x) * step) / distance;
    this.nextZ = this.m_z + ((z - this.m_z) * step) / distance;
    return distance - step;
  }
}
