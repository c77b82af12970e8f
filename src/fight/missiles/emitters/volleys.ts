/*
 * Emitters for shots that can send out several items in one go. Some serve the fighters that the
 * skill has selected, some spread bullets over different enemies, and others repeat a random or
 * angled shot as often as the bullet's row or the caster's skills say. Targets are looked up while
 * emitting, so a missing one usually costs just its own item.
 */
import { DelayCore, GameDelayTask } from '../../../d3/core/delayCore';
import type { Player3D } from '../../fighter/player3D';
import { FlyItemDirect } from '../flyItemDirect';
import { FlyItemRandomPath } from '../flyItemRandomPath';
import { FlyItemPaper } from '../hoveringItems';
import { Emitter, type Target } from './emitter';

// Emitters that make several items.

/** Milliseconds for which papers hover. */
const PAPER_HOVER = 500;

/** One item for each fighter that the skill has selected. */
abstract class SelectionEmitter extends Emitter {
  emit() {
    const { q_emitterBeginDelay } = this.getBulletCfg();
    if (q_emitterBeginDelay > 0)
      DelayCore.Instance.add(new GameDelayTask(q_emitterBeginDelay, () => this.emitNow()));
    else this.emitNow();
  }

  protected abstract emitAt(target: Player3D): void;

  private emitNow() {
    const { caster } = this;
    // After a delay the caster may have died or the fight may have ended, so this is checked when
    // the shot leaves, not when it is queued.
    if (caster.isDeleted || this.fight.isDeleted || caster.isDie()) return;
    for (const pID of caster.getFightData().skillBulletTargetList) {
      const target = this.players.getPlayer(pID);
      if (target && !target.health.noHp() && !target.isDie()) this.emitAt(target);
    }
  }
}

export class Emitter19 extends SelectionEmitter {
  protected emitAt(target: Player3D) {
    this.strikeSpotOf(target);
  }
}

export class EmitterSkillSelectTarget extends SelectionEmitter {
  protected emitAt(target: Player3D) {
    this.shootAt(target);
  }
}

/** The first bullet goes to the preferred target, each further one to somebody else. */
abstract class SpreadingEmitter extends Emitter {
  /**
   * Starts empty for each shot, because every shot has its own emitter.
   */
  private readonly m_shootedTargetList: Target[] = [];

  emit() {
    const { amount, m_shootedTargetList: aimedAt } = this;
    for (let i = 0; i < amount; i++) {
      const target =
        i === 0 ? this.preferredTarget() : this.candidates().find(other => !aimedAt.includes(other));
      // Only the first bullet may go out without a target. With an amount of 5 and three enemies,
      // the preferred one among them, three bullets leave and the loop ends.
      if (i > 0 && !target) return;
      aimedAt.push(target);
      this.shootAt(target);
    }
  }

  protected abstract candidates(): readonly Player3D[];
}

export class EmitterLowHp extends SpreadingEmitter {
  protected candidates() {
    return this.enemies().sort((a, b) => a.health.getHp() - b.health.getHp());
  }
}

export class EmitterRangeMulTarget extends SpreadingEmitter {
  override emit() {
    if (this.m_usp.mainTarget) super.emit();
  }

  protected candidates() {
    // A caster without a CPU gets an empty list and so shoots only the first bullet.
    return this.caster.getCPU()?.getTargetHandle().getNowEnemysList() ?? [];
  }
}

export class EmitterRandomTarget extends Emitter {
  emit() {
    for (let i = 0; i < this.getBulletCfg().q_amount; i++) {
      // Each draw is independent, so one enemy can get several bullets.
      const target = this.randomEnemy();
      if (target) this.shootAt(target);
    }
  }
}

export class EmitterPaper extends Emitter {
  emit() {
    for (let slot = 0; slot < this.getBulletCfg().q_amount; slot++) {
      const target = this.randomEnemy();
      if (!target) continue;
      const paper = this.make(FlyItemPaper);
      paper.setFlyItemTarget(target);
      paper.setPaperIndex(slot);
      paper.suspend();
      // The wait belongs to the paper, so a paper that is deleted while it hovers never flies.
      paper.waitFor(new GameDelayTask(PAPER_HOVER, () => paper.fly()));
    }
  }
}

/** A fan of straight bullets. */
export class EmitterDirect extends Emitter {
  emit() {
    const { q_amount, q_angle } = this.getBulletCfg();
    for (let i = 0; i < q_amount; i++) {
      const bullet = this.make(FlyItemDirect);
      bullet.setAngleOffset(this.calAngleOffset(q_amount, q_angle, i));
      bullet.fly();
    }
  }

  /** One bullet always flies straight ahead, so an even fan is lopsided. */
  calAngleOffset(count: number, angle: number, index: number): number {
    // With an angle of 10, five bullets get -20, -10, 0, 10 and 20, but four get -20, -10, 0 and
    // 10.
    return angle * index - angle * Math.floor(count / 2);
  }
}

export class EmitterRandomPath extends Emitter {
  emit() {
    const { amount } = this;
    const { mainTarget } = this.m_usp;
    // The orbs start at the main target's place; the caster's own serves only when there is none.
    const start = mainTarget ?? this.caster;
    for (let i = 0; i < amount; i++) {
      const orb = this.make(FlyItemRandomPath, start.getX(), start.getZ());
      orb.id = this.fight.missiles.getFlyItemRandomPathNextID();
      orb.setTarget(mainTarget);
      orb.fly();
    }
  }
}
