import { PlayerUtil } from '../../d3/core/playerUtil';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import type { AttackEvent } from '../rules/damage/hitRecords';
import { UseSkillParam } from '../rules/damage/hitRecords';
import { FlyItemLockTarget } from './homingItems';

/** Degrees by which the slots lie apart around the caster. An item turns outwards by half as much. */
const SLOT_OFFSETS = [0, -30, 30, -60, 60];

/** A bullet that waits in a fan around its caster until it is let fly. */
abstract class HoveringItem extends FlyItemLockTarget {
  protected m_index = 0;
  protected abstract readonly radius: number;
  /** Degrees from the caster's facing to the middle of the fan. */
  protected abstract readonly shift: number;

  suspend() {
    if (!this.isDeleted) clock.frameLoop(1, this, this.hover);
  }

  override fly() {
    clock.clear(this, this.hover);
    // hidden while its caster lies dead, it is seen when it strikes
    this.m_obj?.setEffectActive(true);
    super.fly();
  }

  private hover() {
    const caster = this.m_usp?.self;
    const offset = SLOT_OFFSETS[this.m_index];
    if (!caster || offset === undefined) return;
    // it comes back with him if somebody revives him
    this.m_obj?.setEffectActive(!caster.m_dieState);
    const angle = caster.getAngle();
    const around = angle - 90 + offset + this.shift;
    const { x, z } = PlayerUtil.getCircleXZ(caster.getX(), caster.getZ(), this.radius, around);
    this.setPos(x, z);
    this.setAngle(angle + offset / 2);
  }
}

/** A paper charm, in front of its caster. */
export class FlyItemPaper extends HoveringItem {
  protected readonly radius = 3;
  protected readonly shift = 0;

  setPaperIndex(slot: number) {
    this.m_index = slot;
  }
}

/** A flying sword, behind its caster. */
export class FlyItemSword extends HoveringItem {
  protected readonly radius = 4;
  protected readonly shift = -180;

  /** A sword that hovers already. */
  static make(fight: BaseFight, event: AttackEvent, caster: Player3D, skillID: number, slot: number) {
    const usp = new UseSkillParam();
    usp.self = caster;
    usp.spSkillBaseID = skillID;
    const sword = new FlyItemSword(fight);
    sword.setSwordIndex(slot);
    sword.setAttackEvent(event);
    sword.setUSP(usp);
    sword.setLayer(fight.getSceneLayer());
    sword.setPos(caster.getX(), caster.getZ());
    sword.loadEffect();
    sword.suspend();
    return sword;
  }

  setSwordIndex(slot: number) {
    this.m_index = slot;
  }
}
