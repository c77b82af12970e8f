import { Dictionary } from '../../framework/dictionary';
import { TEAM_MY } from '../constants';

/** How often each team may still use a skill. One without a limit may be used for ever. */
export class TeamSkillLimits {
  /** Uses that are left, by skill. */
  readonly m_team1SkillLimitDic = new Dictionary<number, number>();
  readonly m_team2SkillLimitDic = new Dictionary<number, number>();

  addTeamSkillLimit(teamID: number, skillID: number, count: number) {
    this.limitsOf(teamID).set(skillID, count);
  }

  /** Whether the team has a limit on the skill, and has used it up. */
  hasTeamLimitSkill(teamID: number, skillID: number): boolean {
    return (this.limitsOf(teamID).get(skillID) ?? 1) <= 0;
  }

  cutTeamSkillLimit(teamID: number, skillID: number) {
    const limits = this.limitsOf(teamID);
    const left = limits.get(skillID);
    if (left) limits.set(skillID, left - 1);
  }

  clearTeamSkillLimt(teamID: number) {
    this.limitsOf(teamID).clear();
  }

  private limitsOf(teamID: number) {
    return teamID === TEAM_MY ? this.m_team1SkillLimitDic : this.m_team2SkillLimitDic;
  }
}
