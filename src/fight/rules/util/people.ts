import type { BaseFight } from '../../base/baseFight';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import type { BaseCPU } from '../control/baseCPU';

/** The fight of a fighter, while both last. */
export function fightOf(fighter: Player3D): BaseFight | null {
  const fight = fighter.isDeleted ? null : fighter.getFight();
  return fight && !fight.isDeleted ? fight : null;
}

/** A fight that is over stays as it was told to the server: whatever is still to come changes nothing there. */
export const isFightOver = (fighter: Player3D) => !!fightOf(fighter)?.m_checkedFightOver;

/** All of the fighter's fight, living or dead. */
export const everyone = (fighter: Player3D): readonly Player3D[] =>
  fightOf(fighter)?.field.getPlayerManager().members() ?? [];

/** The living of the fighter's team, with itself, phantoms and pets. */
export const teamOf = (fighter: Player3D): Player3D[] =>
  fightOf(fighter)?.field.getPlayerManager().getAllTeamPlayer(fighter.teamID, SUMMONED_TOO) ?? [];

/** The living of the other teams, with phantoms and pets. */
export const enemiesOf = (fighter: Player3D): Player3D[] =>
  fightOf(fighter)?.field.getPlayerManager().getAllDiffTeamPlayer(fighter, SUMMONED_TOO) ?? [];

/** Raises a hook on every controller of a fighter's fight, in the fight's order. */
export function tellEveryone(fighter: Player3D, tell: (cpu: BaseCPU) => void) {
  for (const other of everyone(fighter)) {
    const cpu = other.getCPU();
    if (cpu) tell(cpu);
  }
}

export const dragonEvents = (fighter: Player3D) =>
  fightOf(fighter)?.field.getDragonFightManager().getEventHandler();

export const isGone = (fighter: Player3D) => fighter.isDeleted || fighter.isDie();
export const isSummoned = (fighter: Player3D) => fighter.isPhantom() || fighter.isPetBB();
export const feignsDeath = (fighter: Player3D) => fighter.getFightData().thanatosis;
