/** What skills remember about a whole side. */
export class SceneTeamData {
  /** Revivals so far. */
  limitRelive = 0;
  /** Caps each heal at this share of 10000 of the healed fighter's maximum; -1 for no cap. */
  hadisiLimitAddHpPer = -1;
}

export class SceneData {
  readonly team1Data = new SceneTeamData();
  readonly team2Data = new SceneTeamData();

  getTeamData(teamID: number): SceneTeamData {
    return teamID === 1 ? this.team1Data : this.team2Data;
  }
}
