import { OwnChoices } from '../../../core/orders/ownChoices';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { TitleProtoMgr } from '../../../data/config/honourProtoManagers';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { sum } from '../../../framework/mathUtils';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { GodTroopEdit } from '../../../protocol/troops';
import { onTap } from '../../framework/buttonEffects';
import { Overlay } from '../../framework/icons/overlay';
import { mustWait } from '../../framework/utils/mustWait';
import { DragVertically, RowState } from '../../framework/widgets/dragVertically';
import { drawGod, drawSlots } from '../godIcons';
import { firstGods, inPlaces } from './places';

export type OwnGod = GodPictorialInfo | null | undefined;

/** What the views of all screens with such rows have. */
interface GodCell extends Component {
  m_icon: Component;
}
interface TroopRow extends Component {
  m_gods: List<GodCell>;
  m_held: DisplayNode;
}
type CellOf<Row extends TroopRow> = Row['m_gods'] extends List<infer Cell extends GodCell> ? Cell : never;

export interface TroopRules<Row extends TroopRow> {
  /** So far a row has to be moved before it counts. */
  distance: number;
  /** The troops in use, from top to bottom. */
  troops(): readonly number[];
  /** By place; by itself the player's own gods there. */
  godsOf?(troop: number): readonly OwnGod[];
  /** How many gods each troop in use may hold, and so how many places are shown. */
  limits?(): readonly number[];
  /** Where there is no limit, so many places are shown though the server names fewer; by itself five. */
  leastPlaces?: number;
  /** Title, power and what else a row says of its troop. */
  drawRow(row: Row, troop: number, position: number, gods: readonly OwnGod[]): void;
  /** By itself an empty place invites the player to fill it. */
  drawGod?(cell: CellOf<Row>, god: OwnGod, troop: number): void;
  /** A tap on a place, empty or not, that doesn't end a drag. */
  onSlot?(position: number, god: OwnGod): void;
  /** Asked when a row is dropped on another. */
  mayExchange?(from: number, to: number): boolean;
  /** Does more than to exchange the gods and hallows of two troops. */
  exchange?(a: number, b: number): void;
}

/**
 * Up to three of the player's troops, which change places by being dropped on one another. While they are on the
 * screen they show what the server holds, whoever changed it: a reply, a login, another window. The screen calls
 * `draw` when it is opened.
 */
export class OwnTroops<Row extends TroopRow> {
  private readonly rows: readonly Row[];
  private readonly drag: DragVertically;
  private readonly exchanges = new OwnChoices<'any', true>();

  constructor(
    holder: Component & Record<'m_troop0' | 'm_troop1' | 'm_troop2', Row>,
    private readonly rules: TroopRules<Row>,
  ) {
    const rows = [holder.m_troop0, holder.m_troop1, holder.m_troop2];
    this.rows = rows;
    this.drag = new DragVertically(rows);
    this.drag.setDistance(rules.distance);
    this.drag.addDragCb((state, position) => {
      rows[position].m_held.visible = state === RowState.held;
    });
    this.drag.onCanChange((from, to) => !this.isExchanging() && (rules.mayExchange?.(from, to) ?? true));
    this.drag.onChange((from, to) => this.exchange(from, to));
    this.drag.addDragEvent();

    const { WarTeamData, HallowsNode, GodData } = services.data;
    const changes = [WarTeamData.updateNotify, HallowsNode.updateNotify, GodData.updateNotify];
    holder.on('onStage', () => changes.forEach(change => change.add(this, this.drawSoon)));
    holder.on('offStage', () => changes.forEach(change => change.remove(this, this.drawSoon)));
  }

  /** Until the tap that ends a drag is over, taps do nothing. */
  get isDragged(): boolean {
    return this.drag.isDraged;
  }

  set canDrag(canDrag: boolean) {
    this.drag.setActive(canDrag);
  }

  draw(): void {
    const troops = this.rules.troops();
    for (const [position, row] of this.rows.entries()) {
      row.visible = position < troops.length;
      if (row.visible) this.drawRow(row, troops[position], position);
    }
  }

  /** A login tells of troops, hallows and gods one after the other. */
  private drawSoon(): void {
    clock.callLater(this, this.draw);
  }

  private drawRow(row: Row, troop: number, position: number): void {
    const { rules } = this;
    const standing = rules.godsOf?.(troop) ?? WarTeamMsg.Instance.getWarTeam(troop).map(ownGod);
    const places = Math.max(standing.length, rules.leastPlaces ?? TROOP_SIZE);
    const gods = inPlaces(standing, rules.limits?.()[position] ?? places);
    rules.drawRow(row, troop, position, gods);
    drawSlots(row.m_gods as List<CellOf<Row>>, gods, (cell, god) => {
      if (rules.drawGod) rules.drawGod(cell, god, troop);
      else drawGod(cell.m_icon, god, Overlay.emptyHero);
      if (rules.onSlot) onTap(cell, () => this.isDragged || rules.onSlot?.(position, god));
    });
  }

  /** Until the server has answered, the rows show how the troops stood before: the player would mean others. */
  private isExchanging(): boolean {
    return mustWait(!!this.exchanges.get('any'));
  }

  private exchange(from: number, to: number): void {
    const { rules } = this;
    const troops = rules.troops();
    const [a, b] = [troops[from], troops[to]];
    if (rules.exchange) rules.exchange(a, b);
    else
      WarTeamMsg.Instance.ReqEditGodTroopGroup(exchanged(a, b, rules.limits?.()[from], rules.limits?.()[to]));
    this.exchanges.note(['any', true]);
  }
}

/** Each of two troops gets the gods and the hallow of the other, as far as it may hold them. */
export function exchanged(
  a: number,
  b: number,
  limitOfA = TROOP_SIZE,
  limitOfB = TROOP_SIZE,
): GodTroopEdit[] {
  const edit = (index: number, from: number, limit: number) =>
    new GodTroopEdit({
      index,
      godIds: firstGods(WarTeamMsg.Instance.troopToEdit(from), limit),
      holyModelId: services.data.HallowsNode.hallowToSave(from),
    });
  return [edit(a, b, limitOfA), edit(b, a, limitOfB)];
}

/** The power of gods in a zone, with their troop's hallow. */
export const powerWithHallow = (troop: number, gods: readonly OwnGod[], zone: number): number =>
  sum(gods.map(god => (god ? CopyAllProtoManager.Instance.getFightPower(zone, god) : 0))) +
  services.data.HallowsNode.getHolyPower(services.data.HallowsNode.GetTroopHolyId(troop));

/** What the player's office and his title add to a troop of so many gods. */
export const honoursFor = (gods: number): number =>
  services.data.BagData.officialPowerFor(gods) + TitleProtoMgr.Instance.getMyTitlePower();

const ownGod = (godId: bigint): OwnGod => GodDataCtrl.Instance.getGodPicByGodId(godId);
