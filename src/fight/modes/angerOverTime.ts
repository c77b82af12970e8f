import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';

/** Milliseconds between two gains. */
const PERIOD = 1000;

/** Gives both teams anger as time passes. Other fights leave that to the rules of damage. */
export class AngerOverTime {
  constructor(private readonly fight: BaseFight) {}

  begin() {
    clock.loop(PERIOD, this, this.addTeam1Anger);
    clock.loop(PERIOD, this, this.addTeam2Anger);
  }

  stop() {
    clock.clearAll(this);
  }

  private addTeam1Anger() {
    const { bigSkillLock, pauses, rules } = this.fight;
    if (!pauses.isHalted && !bigSkillLock.isLockEnergyBigSkill() && !rules.fightLimitAddSpTeam1)
      this.addAnger(TEAM_MY);
  }

  private addTeam2Anger() {
    if (!this.fight.pauses.isHalted) this.addAnger(TEAM_ENEMY);
  }

  private addAnger(teamID: number) {
    if (this.fight.scene.m_isMapMaskShowing) return;
    for (const fighter of this.fight.fightersOf(teamID)) fighter.anger.addSp(fighter.anger.getSpAdd());
  }
}
