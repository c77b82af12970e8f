import { q_skill_atkevent } from '../../../data/config/skillTables';
import type { BaseFight } from '../../base/baseFight';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import type { AttackEvent, UseSkillParam } from '../../rules/damage/hitRecords';
import type { AtkEventRow } from '../../rules/rows';
import { EmitterUtil } from '../emitterUtil';
import { bulletOf, type FlyItem } from '../flyItem';
import { FlyItemLockTarget } from '../homingItems';
import type { BulletRow } from '../rows';
import type { SingleFlyItem } from '../singleFlyItem';
import { FlyItemTargetPos } from '../standingItems';

export type Target = Player3D | null | undefined;

/** The caster's target of special skill 1, 2 or 3. */
function spTargetOf(caster: Player3D, fromSp: number): Target {
  if (fromSp === 1) return caster.targets.getSp1Target();
  if (fromSp === 2) return caster.targets.getSp2Target();
  return fromSp === 3 ? caster.targets.getSp3Target() : null;
}

/** The special skill's own target, else the second target, which is used up by that, else the main target. */
export function takePreferredTarget(usp: UseSkillParam, fromSp: number): Target {
  const own = spTargetOf(usp.self, fromSp);
  if (own) return own;
  if (!usp.secondTarget) return usp.mainTarget;
  usp.self.targets.setSecondTarget(null);
  return usp.secondTarget;
}

/** Turns one shot of a skill into flying items: `setParam`, then `emit`, once. The event must have a bullet. */
export abstract class Emitter {
  protected m_usp!: UseSkillParam;
  protected m_e!: AttackEvent;
  protected m_fromSp = 0;

  abstract emit(): void;

  /** `fromSp` is 1, 2 or 3 for a shot of that special skill. */
  setParam(usp: UseSkillParam, event: AttackEvent, fromSp: number) {
    this.m_usp = usp;
    this.m_e = event;
    this.m_fromSp = fromSp;
  }

  getAtkEventCfg(): AtkEventRow {
    return q_skill_atkevent.find(this.m_e.getID())!;
  }

  getBulletCfg(): BulletRow {
    return bulletOf(this.m_e.getID())!;
  }

  getSpTarget(): Target {
    return spTargetOf(this.caster, this.m_fromSp);
  }

  protected get caster(): Player3D {
    return this.m_usp.self;
  }

  protected get fight(): BaseFight {
    return this.caster.getFight();
  }

  protected get players() {
    return this.fight.field.getPlayerManager()!;
  }

  protected get amount(): number {
    return EmitterUtil.getBulletAmount(this.m_usp, this.getBulletCfg());
  }

  protected enemies(): Player3D[] {
    return this.players.getAllDiffTeamPlayer(this.caster, SUMMONED_TOO);
  }

  protected randomEnemy(): Target {
    return this.players.getRandomTarget(this.caster, SUMMONED_TOO);
  }

  protected preferredTarget(): Target {
    return takePreferredTarget(this.m_usp, this.m_fromSp);
  }

  /** Hands the shot to an item and brings it into the scene. */
  protected charge<Item extends FlyItem>(item: Item): Item {
    item.setAttackEvent(this.m_e);
    item.setUSP(this.m_usp);
    item.setLayer(this.fight.getSceneLayer());
    return item;
  }

  /** An item that is ready to fly. */
  protected make<Item extends SingleFlyItem>(
    Kind: new (fight: BaseFight) => Item,
    x = this.caster.getX(),
    z = this.caster.getZ(),
  ): Item {
    const item = this.charge(new Kind(this.fight));
    item.setPos(x, z);
    item.loadEffect();
    return item;
  }

  protected shootAt(target: Target) {
    const bullet = this.make(FlyItemLockTarget);
    bullet.setFlyItemTarget(target);
    bullet.fly();
  }

  protected strikeSpotOf(target: Player3D) {
    const strike = this.make(FlyItemTargetPos, target.getX(), target.getZ());
    strike.setFlyItemTarget(target);
    strike.fly();
  }
}
