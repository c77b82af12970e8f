import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import {
  type CrossGvgGodTroop,
  ReqCrossGvgGuildTroopListMsg,
  ReqCrossGvgSaveTroopMsg,
  ResCrossGvgGuildTroopListMsg,
} from '../../../protocol/crossGuildWar';
import { GVGMatchProtoMgr } from '../../config/guildWar/gvgMatchProtoMgr';
import { DataNode } from '../dataNode';

export const SwapResult = { refused: -1, done: 0, unchanged: 1 } as const;

export class GVGTeamModel {
  static readonly MSG_UPDATE_DISPLAY = 'GVGTeam_updateDisplay';

  /** All that the guild's members have set up. */
  teamList: readonly CrossGvgGodTroop[] = [];
  /** Those that fight, in their order. */
  fightOrders: readonly CrossGvgGodTroop[] = [];
  /** Those that fight, and then the others, strongest first. */
  displayList: readonly CrossGvgGodTroop[] = [];

  get maxFightNum(): number {
    return GVGMatchProtoMgr.Instance.main_proto()?.q_teamMax ?? 0;
  }
  get maxVitaNum(): number {
    return GVGMatchProtoMgr.Instance.main_proto()?.q_powerMax ?? 0;
  }
}

/**
 * The guild's troops for the war. Each change is sent at once, and shows when the server has answered with the list. The
 * next one already builds on it.
 */
export class GVGTeamDataNode extends DataNode {
  private data = new GVGTeamModel();

  init(): void {
    this.on(ResCrossGvgGuildTroopListMsg, ({ troopIds, troopList }) => {
      const { gvgMatch } = services.data;
      this.take(troopIds, troopList);
      gvgMatch.updateRedpoint(gvgMatch.getData().period);
      MsgDispatcher.Instance.sendEvent(GVGTeamModel.MSG_UPDATE_DISPLAY, this.data);
    });
    this.onChangeAccount(() => {
      this.data = new GVGTeamModel();
    });
  }

  override getData(): GVGTeamModel {
    return this.data;
  }

  get FightTeams(): readonly CrossGvgGodTroop[] {
    return this.data.fightOrders;
  }

  /** -1 for a troop that doesn't fight. */
  getFightTeamIdx(id: string): number {
    return this.FightTeams.findIndex(troop => String(troop.id) === id);
  }

  reqTroopList(): void {
    this.send(new ReqCrossGvgGuildTroopListMsg());
  }

  /** False when there is no room for one more. */
  toggleFight(troop: CrossGvgGodTroop): boolean {
    const others = this.FightTeams.filter(({ id }) => id !== troop.id);
    if (!troop.toFight && others.length >= this.data.maxFightNum) return false;
    this.save(troop.toFight ? others : [...others, troop]);
    return true;
  }

  toggleHide({ id }: CrossGvgGodTroop): void {
    this.save(this.FightTeams, troop => (troop.id === id ? !troop.hide : !!troop.hide));
  }

  swapFightTeamOrder(first: number, second: number): number {
    const order = this.FightTeams;
    const mayAct = GVGMatchProtoMgr.Instance.checkPermission(services.data.gvgMatch.getData().guildJob);
    if (!mayAct || !order[first] || !order[second]) return SwapResult.refused;
    if (first === second) return SwapResult.unchanged;
    this.save(order.with(first, order[second]).with(second, order[first]));
    return SwapResult.done;
  }

  private take(troopIds: readonly bigint[], troopList: readonly CrossGvgGodTroop[]): void {
    const { data } = this;
    for (const troop of troopList) troop.toFight = Number(troopIds.includes(troop.id));
    const others = troopList.filter(troop => !troop.toFight).sort((a, b) => b.fightPower - a.fightPower);
    data.teamList = troopList;
    data.fightOrders = troopIds.flatMap(id => troopList.find(troop => troop.id === id) ?? []);
    data.displayList = [...data.fightOrders, ...others];
  }

  private save(order: readonly CrossGvgGodTroop[], hides = (troop: CrossGvgGodTroop) => !!troop.hide): void {
    const [troopIds, hideIds] = [order, order.filter(hides)].map(troops => troops.map(({ id }) => id));
    this.send(new ReqCrossGvgSaveTroopMsg({ troopIds, hideIds }));
    this.reqTroopList();
    for (const troop of this.data.teamList) troop.hide = Number(hideIds.includes(troop.id));
    this.take(troopIds, this.data.teamList);
  }
}
