import type { Player3D } from '../src/fight/fighter/player3D';
import { Status706 } from '../src/fight/rules/statuses/status706';
import { type FightSetup, givenFight } from './givenFight';

/** A fight in which nobody decides anything until a test lets him, with `setFSMStop(false)`. Time brings no anger. */
export function givenStandstill(setup: Partial<FightSetup> = {}) {
  const battle = givenFight({ team1: [1001, 1007], team2: [1003, 1008], ...setup });
  for (const fighter of [...battle.team1, ...battle.team2]) {
    fighter.mind.setFSMStop(true);
    fighter.mind.onIdle();
    fighter.anger.setSpAdd(0);
  }
  const [hero, friend] = battle.team1;
  const [enemy] = battle.team2;
  return { ...battle, hero, friend, enemy };
}

export function putBuff(buffId: number, target: Player3D, user = target) {
  Status706.handleSingleBuffToTarget(buffId, user, target, target);
  return target.getBuffManager().getBuff(buffId)!;
}
