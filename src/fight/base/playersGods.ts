import { TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { buffCanAllSkill, buffCanBigSkill } from '../rules/util/buffQueries';
import type { BaseFight } from './baseFight';
import { isGod } from './fighterRecords';

/** The player's gods: who leads them, and who of them lives. */
export class PlayersGods {
  private mainGod: Player3D | null = null;

  constructor(private readonly fight: BaseFight) {}

  /** The fighter whom the player steers. */
  getMainGod(): Player3D | null {
    return this.mainGod;
  }
  setMainGod(god: Player3D | null) {
    this.mainGod = god;
    const { x, z } = this.fight.scene._mainCharBeginPos;
    if (god) this.fight.camera.cameraLookPos(x, 0, z);
  }

  /** To another of the team, for one who leaves the fight. */
  handOverMainGod(leaver: Player3D) {
    if (this.mainGod !== leaver) return;
    this.setMainGod(null);
    const team = this.fight.field.getPlayerManager()?.getAllTeamPlayer(leaver.teamID);
    const heir = team?.find(other => other !== leaver);
    if (!heir) return;
    this.setMainGod(heir);
    this.fight.camera.cameraLookPlayer(heir, false);
  }

  /** The main god, or after his death the first of his team who lives. */
  getAliveLeader(): Player3D | null {
    const god = this.mainGod;
    return god && !god.isDeleted && !god.isDie() ? god : (this.fight.fightersOf(TEAM_MY)[0] ?? null);
  }

  getTeam1ModelIDList(): number[] {
    return this.fight
      .fightersOf(TEAM_MY, true)
      .filter(isGod)
      .map(god => god.getFightData().tsModelID);
  }

  /** The player taps a god's card. It stays ready when the fight is over, but nobody acts any more. */
  onUseGodSkill(godLongID: bigint) {
    const { fight } = this;
    if (!fight.rules.enableUIClickBigSkill || fight.m_checkedFightOver) return;
    const god = fight.fightersOf(TEAM_MY).find(fighter => fighter.getFightData().tsLongID === godLongID);
    if (!god || god.anger.getSp() < god.anger.getSpMax() || god.motion.stateMachineUnderController()) return;
    if (buffCanAllSkill(god) && buffCanBigSkill(god)) god.bigSkill.onOperateUseBigSkill();
  }

  clearGod() {
    this.mainGod = null;
    this.fight.field.getPlayerManager()?.clearTeamPlayer(TEAM_MY);
  }
}
