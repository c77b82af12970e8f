/*
 * Turns one shot of a skill into a single chain that leaps from fighter to fighter. The shared
 * `emit` builds and launches the chain, while each subclass supplies only its course: the start,
 * the candidates and the order of reaching them. Once it flies, the chain draws its own links and
 * deals the hits.
 */
import { FightPlayerManager } from '../../field/fightPlayerManager';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { FlyItemChain } from '../flyItemChain';
import { Emitter, type Target } from './emitter';

interface Course {
  /** Without one it starts at the first candidate. */
  first?: Target;
  candidates: Player3D[];
  nearestNext?: boolean;
  loop?: boolean;
}

abstract class ChainEmitter extends Emitter {
  emit() {
    const { first, candidates, nearestNext = false, loop = false } = this.course();
    const chain = new FlyItemChain(this.fight);
    // This creates the link objects. `charge` adds them to the scene and `loadEffect` fills them,
    // so a later call would leave both with an empty list.
    chain.setChainNum(this.amount);
    this.charge(chain);
    chain.enableNextDisNear = nearestNext;
    chain.loopInjure = loop;
    chain.loadEffect();
    chain.setFirstTarget(first);
    chain.setAllTarget(candidates);
    chain.fly();
  }

  protected abstract course(): Course;
}

export class EmitterChain extends ChainEmitter {
  protected course() {
    const candidates = FightPlayerManager.excludeConcealSuccess(this.caster, this.enemies());
    return { first: this.m_usp.mainTarget, candidates, nearestNext: true };
  }
}

export class EmitterChainLoop extends ChainEmitter {
  protected course() {
    return { first: this.m_usp.mainTarget, candidates: this.enemies(), nearestNext: true, loop: true };
  }
}

export class EmitterChainTeammate extends ChainEmitter {
  protected course() {
    const candidates = this.players.getAllTeamPlayer(this.caster.teamID, SUMMONED_TOO);
    return { first: this.caster, candidates, nearestNext: true };
  }
}

export class EmitterChainTeammateLowHpPer extends ChainEmitter {
  protected course() {
    const share = (fighter: Player3D) => fighter.health.getHp() / fighter.health.getHpMax();
    const friends = this.players.getAllTeamPlayerCanBeCure(this.caster.teamID, SUMMONED_TOO);
    // List order counts here, as `nearestNext` stays off: 30 of 100 (0.3) is reached before 200 of
    // 500 (0.4).
    return { candidates: friends.sort((a, b) => share(a) - share(b)), loop: true };
  }
}
