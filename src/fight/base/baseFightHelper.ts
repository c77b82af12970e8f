import { TEAM_MY } from '../constants';
import type { BaseFight } from './baseFight';

/** The anger of the player's gods. */
export class BaseFightHelper {
  constructor(private readonly fight: BaseFight) {}

  checkCanAddGodSp(): boolean {
    const { fight } = this;
    return (
      !fight.isStopForGuide() &&
      !fight.isLockEnergyBigSkill() &&
      !fight.getStopFighting() &&
      !fight.getPauseFighting()
    );
  }

  clearTeam1Sp() {
    for (const god of this.fight.getPlayerManager()?.getAllTeamPlayer(TEAM_MY) ?? []) god.setSp(0);
  }
}
