/*
 * Keeps what the server last told of one of the player's troops. The flag of a task picks the
 * state and, for the kinds that have details, the class by which the packed bytes are decoded. The
 * same method serves the constructor and later updates, while the gods are looked up in the
 * player's own line-ups.
 */
import {
  TroopBeHelpBean,
  TroopFightingBean,
  TroopMarchingBean,
  TroopMiningBean,
  type TroopTaskBean,
} from '../../../protocol/battleRoyale';
import { decodeBean } from '../../../protocol/beanBytes';
import type { GodTroopSimpleShowGroup } from '../../../protocol/zoneRecords';
import { TaskKind } from '../../config/battleRoyale/rules';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { WarTeamMsg } from '../../troops/warTeamMsg';

export const TeamState = { idle: 0, defending: 1, marching: 2, mining: 3, helping: 4, fighting: 5 } as const;

/** One of the player's troops. Of its four records only that of its state is current. */
export class BattleRoyaleTeamInfo {
  troopIdx = 0;
  state: number = TeamState.idle;
  troopMarching?: TroopMarchingBean;
  troopMining?: TroopMiningBean;
  troopBeHelp?: TroopBeHelpBean;
  troopFighting?: TroopFightingBean;
  inTaskTeams: readonly GodTroopSimpleShowGroup[] = [];
  /** Its place among the defenders of the own castle, from 0. */
  defIndex = 0;

  constructor(task?: TroopTaskBean) {
    if (!task) return;
    // The index is set only here. Updates find their team by it and don't change it.
    this.troopIdx = task.troopIdx;
    this.setDataByBytes(task);
  }

  setDataByBytes({ flg, beanBytes, troopFacade }: TroopTaskBean): void {
    this.inTaskTeams = troopFacade;
    // Records of earlier states aren't cleared, so check `state` before reading one: a troop that
    // marched and now mines still holds its `troopMarching`.
    switch (flg) {
      case TaskKind.idle:
        this.state = TeamState.idle;
        break;
      case TaskKind.defending:
        this.state = TeamState.defending;
        break;
      case TaskKind.marching:
        this.state = TeamState.marching;
        this.troopMarching = decodeBean(beanBytes, TroopMarchingBean);
        break;
      case TaskKind.mining:
        this.state = TeamState.mining;
        this.troopMining = decodeBean(beanBytes, TroopMiningBean);
        break;
      case TaskKind.helping:
        this.state = TeamState.helping;
        this.troopBeHelp = decodeBean(beanBytes, TroopBeHelpBean);
        break;
      case TaskKind.fighting:
        this.state = TeamState.fighting;
        this.troopFighting = decodeBean(beanBytes, TroopFightingBean);
        break;
    }
  }

  /** By slot; nothing for an empty one. */
  getGods() {
    // Index 0 belongs to a team built without a task, which has no line-up to look up.
    const godIds = this.troopIdx ? WarTeamMsg.Instance.getWarTeam(this.troopIdx) : [];
    return godIds.map(id => GodDataCtrl.Instance.getGodPicByGodId(id));
  }
}
