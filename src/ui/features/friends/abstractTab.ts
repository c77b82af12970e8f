/*
 * Shows one kind of the player's relations as a list and remembers who is ticked. A refresh
 * fetches the people of `type`, passes them through `prepare` and gives them to the list, whose
 * rows `renderList` draws. Taps on a row change `chooseDic`, and buttons bound with `forChosen`
 * take their ids from it. A subclass names its `type` and `source` and may change the order, the
 * drawing or the ticking.
 */
import { hasTold } from '../../../core/orders';
import type { RelationInfo } from '../../../data/nodes/society/relationInfo';
import type { Relations } from '../../../data/nodes/society/societyDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Controller } from '../../../platform/kit/controller';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import { ResRelationListMsg } from '../../../protocol/relations';
import { onTap } from '../../framework/buttonEffects';
import { onOffer } from '../../framework/offers';
import { showGListEffect } from '../../framework/utils/listEffects';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { drawPlayer, type PlayerRow } from './playerRow';

/** Binds a button as the page does. */
export type Click = (button: DisplayNode, act: () => void) => void;

const GUILD_NAME_LENGTH = 10;

/** One of the lists of people, in which the player ticks some. */
export abstract class AbstractTab {
  protected abstract readonly type: number;
  /** Tells the player's card from where it was opened. */
  protected abstract readonly source: number;
  /**
   * Who is ticked, by `idStr`, the same key as in `dicData`. The ticks live here and not in the
   * rows, so that drawing a row can restore them.
   */
  protected readonly chooseDic = new Map<string, RelationInfo>();
  protected dicData: Relations = new Map();

  constructor(
    private readonly glist: List<PlayerRow>,
    /** Its first page says that the list is empty. */
    private readonly gtab: Controller,
  ) {
    glist.rows<RelationInfo>((info, row) => this.renderList(info, row));
  }

  refreshSelf(withEffect = false, clears = false): void {
    if (clears) this.chooseDic.clear();
    this.dicData = services.data.getSociDataByType(this.type) ?? new Map();
    // Ticks outlast a refresh, but not for somebody who has left the list, or his id would still
    // be sent.
    for (const id of this.chooseDic.keys()) if (!this.dicData.has(id)) this.chooseDic.delete(id);
    // The spread makes a new array, so `prepare` may sort it in place and leave the data's own map
    // as it is.
    this.glist.items = this.prepare([...this.dicData.values()]);
    this.gtab.selectedIndex = this.isEmpty ? 0 : 1;
    if (withEffect) showGListEffect(this.glist, { refreshVirtual: true });
  }

  /** Only the server knows that there is nobody. */
  protected get isKnown(): boolean {
    return this.dicData.size > 0 || hasTold(ResRelationListMsg);
  }

  private get isEmpty(): boolean {
    return !this.dicData.size && this.isKnown;
  }

  get ChoosedInfos(): RelationInfo[] {
    return [...this.chooseDic.values()];
  }

  getChooseIdArr(): bigint[] {
    return this.ChoosedInfos.map(({ roleInfo }) => roleInfo.id);
  }

  selectAll(): void {
    for (const [id, info] of this.dicData) this.chooseDic.set(id, info);
  }

  /** Runs before the rows are drawn; gives them in their order. */
  protected prepare(infos: RelationInfo[]): RelationInfo[] {
    return infos;
  }

  protected renderList(info: RelationInfo, row: PlayerRow): void {
    const { roleInfo } = info;
    row.m_c1.selectedIndex = this.chooseDic.has(roleInfo.idStr) ? 1 : 0;
    drawPlayer(row, roleInfo, GUILD_NAME_LENGTH);
    onTap(row.m_chooses, () => this.chooseItem(info, row));
    onTap(row.m_touchBtn, () => CheckPlayer(roleInfo.id, this.source));
  }

  protected chooseItem(info: RelationInfo, row: PlayerRow): void {
    // `delete` tells whether there was a tick, so one call both removes it and decides the new
    // state.
    const wasChosen = this.chooseDic.delete(info.roleInfo.idStr);
    if (!wasChosen) this.chooseDic.set(info.roleInfo.idStr, info);
    row.m_c1.selectedIndex = wasChosen ? 0 : 1;
  }

  /** The button does something to those who are ticked. */
  protected forChosen(button: DisplayNode, act: (ids: bigint[]) => void): void {
    onOffer(button, () => ({
      whyNot: !this.chooseDic.size && lang(this.isEmpty ? 'nobodyHere' : 'chooseFirst'),
      does: () => act(this.getChooseIdArr()),
    }));
  }
}
