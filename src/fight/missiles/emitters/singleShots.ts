/*
 * Emitters for shots that send out at most one item. They differ in how they find the target or
 * the spot; making, charging and launching the item is left to the helpers of the base class. Some
 * give up quietly when there is nobody to aim at. Only the random strike remembers anything
 * between shots, in the caster's skill data.
 */
import { WArray } from '../../../framework/gamelib/wArray';
import { FightPlayerManager } from '../../field/fightPlayerManager';
import { SUMMONED_TOO } from '../../field/whoCounts';
import { getEnemyCenterPoint } from '../../rules/util/places';
import { EmitterUtil } from '../emitterUtil';
import { FlyItemBounce } from '../flyItemBounce';
import { FlyItemLockTarget, FlyItemLockTargetScaleChain } from '../homingItems';
import { FlyItemPos } from '../standingItems';
import { Emitter, type Target } from './emitter';

// Emitters that make one item.

/** One bullet at the enemy that the kind picks. */
abstract class PickingEmitter extends Emitter {
  emit() {
    const bullet = this.make(FlyItemLockTarget);
    bullet.id = this.nextID();
    const target = this.pick();
    if (!target) {
      // The bullet registered itself with the fight's item manager when it was made, so it has to
      // be deleted, not just dropped.
      bullet.onDelete();
      return;
    }
    bullet.setFlyItemTarget(target);
    bullet.fly();
  }

  protected abstract pick(): Target;

  protected nextID() {
    return 0;
  }
}

export class Emitter14 extends PickingEmitter {
  protected pick() {
    return this.players.getMinDistanceEnemy(this.caster.teamID, this.caster);
  }
}

export class Emitter15 extends PickingEmitter {
  protected pick() {
    return this.players.getTopDistanceTarget(this.caster, SUMMONED_TOO);
  }
}

export class Emitter17 extends PickingEmitter {
  protected pick() {
    return this.players.getLowHpPerTarget(this.caster);
  }
}

export class Emitter18 extends PickingEmitter {
  protected pick() {
    return this.players.getTopHpPerTarget(this.caster);
  }
}

export class Emitter22 extends PickingEmitter {
  protected pick() {
    return this.players.getTopAttackTarget(this.caster);
  }

  /** A replay doesn't know who has the highest attack, so it places this bullet itself. */
  protected override nextID() {
    return this.fight.missiles.getFlyItemLockTargetNextID();
  }
}

/** An area strike in the middle of the enemies. */
export class Emitter21 extends Emitter {
  emit() {
    const { x, z } = getEnemyCenterPoint(this.caster);
    this.make(FlyItemPos, x, z).fly();
  }
}

export class EmitterLockTarget extends Emitter {
  emit() {
    // The main target is checked first because `preferredTarget` may use up the caster's second
    // target, which must not happen for a shot that isn't fired.
    if (this.m_usp.mainTarget) this.shootAt(this.preferredTarget());
  }
}

export class EmitterLockTargetScaleChain extends Emitter {
  emit() {
    if (!this.m_usp.mainTarget) return;
    const beam = this.make(FlyItemLockTargetScaleChain);
    beam.setFlyItemTarget(this.preferredTarget());
    beam.fly();
  }
}

export class EmitterTargetPos extends Emitter {
  emit() {
    const target = this.m_usp.mainTarget && this.preferredTarget();
    if (target) this.strikeSpotOf(target);
  }
}

/** Strikes at random, but every enemy once before anybody twice. */
export class EmitterTargetPosRandomSp1 extends Emitter {
  emit() {
    if (!this.m_usp.mainTarget) return;
    const struck = this.caster.getFightData().skillData.listForEmitterTargetPosRandomSp1;
    const enemies = FightPlayerManager.excludeConcealSuccess(this.caster, this.enemies());
    // A new round begins once the list is as long as the present enemies: with three enemies, the
    // fourth strike clears it. The test is `>=` because enemies can become fewer between shots.
    if (struck.length >= enemies.length) struck.length = 0;
    // The list is now shorter than the enemies, so somebody unstruck is left; the fallback is for
    // when there are no enemies to filter.
    const target =
      WArray.randomElement(enemies.filter(({ pID }) => !struck.includes(pID))) ?? this.randomEnemy();
    if (!target) return;
    struck.push(target.pID);
    this.strikeSpotOf(target);
  }
}

export class EmitterBounce extends Emitter {
  emit() {
    const bullet = this.make(FlyItemBounce);
    bullet.setFlyItemTarget(this.preferredTarget());
    bullet.setAllTarget(this.enemies());
    // The penetrate count serves as the number of hits: with 3, the third hit brings it to 0 and
    // ends the bullet.
    bullet.setLife(EmitterUtil.getBulletPenetrateCount(this.m_usp, this.getBulletCfg()));
    bullet.fly();
  }
}
