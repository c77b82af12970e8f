/*
 * Keeps the death records in one list for each team, chosen by the teamID of the record. A record
 * with another teamID is ignored, and such a team counts 0 dead. Drawing a record at random also
 * takes it out.
 */
import { Component } from '../../framework/gamelib/behaviorObject';
import { WRandom } from '../../framework/gamelib/wRandom';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { PlayerDieRecord } from '../records';

/** The dead of both teams, from whom revivals draw. */
export class FightDieManager extends Component {
  private team1: PlayerDieRecord[] = [];
  private team2: PlayerDieRecord[] = [];

  constructor() {
    super('FightDieManager');
  }

  add(record: PlayerDieRecord) {
    this.listOf(record.teamID)?.push(record);
  }

  remove(record: PlayerDieRecord) {
    const list = this.listOf(record.teamID);
    // The record is found by identity, so a copy with the same values removes nothing.
    const index = list?.indexOf(record) ?? -1;
    if (index >= 0) list!.splice(index, 1);
  }

  countTeam(teamID: number): number {
    return this.listOf(teamID)?.length ?? 0;
  }

  /** The record leaves the list: nobody comes back twice from one death. */
  getRandomOne(teamID: number): PlayerDieRecord | null {
    const list = this.listOf(teamID);
    if (!list?.length) return null;
    const choice = new WRandom<number>();
    // Every index has the weight 1. If 1 is drawn from three records, the middle one goes and two
    // remain.
    for (let i = 0; i < list.length; i++) choice.add(1, i);
    return list.splice(choice.getResult(), 1)[0];
  }

  clear() {
    this.team1 = [];
    this.team2 = [];
  }

  override onComponentDelete() {
    this.clear();
  }

  private listOf(teamID: number): PlayerDieRecord[] | null {
    if (teamID === TEAM_MY) return this.team1;
    return teamID === TEAM_ENEMY ? this.team2 : null;
  }
}
