/*
 * Two one-second clock loops, started separately for each team, run that team's checks and then
 * share one step that raises each fighter's anger by the fighter's own rate.
 */
import { clock } from '../../platform/clock';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { BaseFight } from './baseFight';

/** Milliseconds between two gains of anger over time. */
const ANGER_PERIOD = 1000;

/** The anger of both teams, as far as the fight gives it. */
export class BaseFightHelper {
  constructor(private readonly fight: BaseFight) {}

  checkCanAddGodSp(): boolean {
    return !this.fight.pauses.isHalted && !this.fight.bigSkillLock.isLockEnergyBigSkill();
  }

  clearTeam1Sp() {
    for (const god of this.fight.getPlayerManager()?.getAllTeamPlayer(TEAM_MY) ?? []) god.anger.setSp(0);
  }

  timeAddGodSp() {
    clock.loop(ANGER_PERIOD, this, this.addTeam1Anger);
  }
  timeAddGodSp2() {
    clock.loop(ANGER_PERIOD, this, this.addTeam2Anger);
  }

  /**
   * Checked anew at each tick, so a gain that falls into a halt or a big skill's lock is lost, not
   * made up later.
   */
  private addTeam1Anger() {
    if (this.checkCanAddGodSp() && !this.fight.rules.fightLimitAddSpTeam1) this.addAnger(TEAM_MY);
  }

  /**
   * The big skill lock isn't asked here: it holds back team 1 alone.
   */
  private addTeam2Anger() {
    if (!this.fight.pauses.isHalted) this.addAnger(TEAM_ENEMY);
  }

  private addAnger(teamID: number) {
    if (this.fight.scene.m_isMapMaskShowing) return;
    for (const fighter of this.fight.fightersOf(teamID)) fighter.anger.addSp(fighter.anger.getSpAdd());
  }
}
