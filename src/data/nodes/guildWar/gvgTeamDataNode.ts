import { OwnChoices } from '../../../core/orders/ownChoices';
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

/** The troops that fight, in their order, and those of them that hide their heroes. */
interface LineUp {
  readonly troopIds: readonly bigint[];
  readonly hideIds: readonly bigint[];
}

/**
 * The guild's troops for the war. Each change is sent at once, and shows when the server has answered with the list. The
 * next one already builds on it.
 */
export class GVGTeamDataNode extends DataNode {
  private data = new GVGTeamModel();
  private readonly saved = new OwnChoices<'lineUp', LineUp>();
  private readonly swaps = new OwnChoices<'any', true>();

  init(): void {
    this.on(ResCrossGvgGuildTroopListMsg, ({ troopIds, troopList }) => {
      const { gvgMatch } = services.data;
      this.take(troopIds, troopList);
      gvgMatch.updateRedpoint(gvgMatch.getData().period);
      MsgDispatcher.Instance.sendEvent(GVGTeamModel.MSG_UPDATE_DISPLAY, this.data);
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

  /** Whether the player has changed it a moment ago, and the list still shows it as it was before. */
  isChanging({ id, toFight, hide }: CrossGvgGodTroop): boolean {
    const { troopIds, hideIds } = this.lineUp;
    return troopIds.includes(id) !== !!toFight || (!!toFight && hideIds.includes(id) !== !!hide);
  }

  /** Whether the troops are listed as they stood before they changed places. */
  get isSwapping(): boolean {
    return !!this.swaps.get('any');
  }

  /** False when there is no room for one more. */
  toggleFight({ id, toFight }: CrossGvgGodTroop): boolean {
    const { troopIds, hideIds } = this.lineUp;
    const others = troopIds.filter(one => one !== id);
    if (!toFight && others.length >= this.data.maxFightNum) return false;
    this.save(toFight ? others : [...others, id], hideIds);
    return true;
  }

  toggleHide({ id, hide }: CrossGvgGodTroop): void {
    const { troopIds, hideIds } = this.lineUp;
    this.save(troopIds, hide ? hideIds.filter(one => one !== id) : [...hideIds, id]);
  }

  /** The places are those of `FightTeams`. */
  swapFightTeamOrder(first: number, second: number): number {
    const [a, b] = [first, second].map(place => this.FightTeams[place]?.id);
    const { troopIds, hideIds } = this.lineUp;
    const mayAct = GVGMatchProtoMgr.Instance.checkPermission(services.data.gvgMatch.getData().guildJob);
    if (!mayAct || !troopIds.includes(a) || !troopIds.includes(b)) return SwapResult.refused;
    if (a === b) return SwapResult.unchanged;
    this.save(troopIds.with(troopIds.indexOf(a), b).with(troopIds.indexOf(b), a), hideIds);
    this.swaps.note(['any', true]);
    return SwapResult.done;
  }

  /** With what the player has changed a moment ago. */
  private get lineUp(): LineUp {
    const idsOf = (troops: readonly CrossGvgGodTroop[]) => troops.map(({ id }) => id);
    const { fightOrders } = this.data;
    return (
      this.saved.get('lineUp') ?? {
        troopIds: idsOf(fightOrders),
        hideIds: idsOf(fightOrders.filter(troop => troop.hide)),
      }
    );
  }

  private take(troopIds: readonly bigint[], troopList: readonly CrossGvgGodTroop[]): void {
    const { data } = this;
    for (const troop of troopList) troop.toFight = Number(troopIds.includes(troop.id));
    const others = troopList.filter(troop => !troop.toFight).sort((a, b) => b.fightPower - a.fightPower);
    data.teamList = troopList;
    data.fightOrders = troopIds.flatMap(id => troopList.find(troop => troop.id === id) ?? []);
    data.displayList = [...data.fightOrders, ...others];
  }

  private save(troopIds: readonly bigint[], hidden: readonly bigint[]): void {
    const hideIds = troopIds.filter(id => hidden.includes(id));
    this.send(new ReqCrossGvgSaveTroopMsg({ troopIds: [...troopIds], hideIds }));
    this.reqTroopList();
    this.saved.note(['lineUp', { troopIds, hideIds }]);
  }
}
