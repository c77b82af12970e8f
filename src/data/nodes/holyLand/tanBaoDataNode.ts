/*
 * Keeps the state of both wheels and counts the player's tickets, from which the red points are
 * worked out. Wheel replies patch the record of their kind inside the last full info. Item
 * messages go into a table of ticket stacks and announce a change only if a ticket is concerned.
 * Box flags are recomputed at once on a notice, while listeners hear of it after the burst, so
 * they read current flags.
 */
import { clock } from '../../../platform/clock';
import type { ItemInfo } from '../../../protocol/itemRecords';
import {
  ResItemAddMsg,
  ResItemChangeMsg,
  ResItemListRemoveMsg,
  ResItemRemoveMsg,
} from '../../../protocol/items';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import * as wire from '../../../protocol/treasureHunt';
import {
  HuntKind,
  HuntTicket,
  huntSetting,
  TreasureHuntCfgProtoMgr,
} from '../../config/holyLand/treasureHuntProtoMgr';
import { DataNode } from '../dataNode';

/** The `code` of a reply to what has worked. */
export const HUNT_DONE = 0;

/** The two wheels of the treasure hunt, and the tickets for them. */
export class TanBaoDataNode extends DataNode {
  canGet_LUCK = false;
  canGet_HIGH = false;
  /**
   * Undefined until the info has come, and again after each login.
   */
  private _info: wire.ResTreasureHuntInfoMsg | undefined;
  /** The stacks of tickets, by their own ids. */
  private readonly bagData = new Map<bigint, { model: number; count: number }>();

  init(): void {
    this.on(wire.ResTreasureHuntInfoMsg, info => {
      this._info = info;
    });
    this.on(wire.ResHuntResultMsg, reply => this.change(reply, { exp: reply.exp }));
    // A refresh brings a whole record, where the other replies bring single fields.
    this.on(wire.ResRefreshMsg, reply => this.change(reply, reply.record));
    this.on(wire.ResGetBoxMsg, reply => this.change(reply, { boxIds: reply.boxIds, exp: reply.exp }));
    this.on(ResMyPlayerInfoMsg, ({ items }) => {
      // A login starts afresh: the old info is dropped, and the stacks are rebuilt from the
      // complete item list, so that stacks lost in between don't linger.
      this._info = undefined;
      this.bagData.clear();
      for (const item of items) this.store(item);
    });
    this.onQuietly(ResItemAddMsg, ResItemChangeMsg, ({ item }) => this.store(item));
    this.onQuietly(ResItemRemoveMsg, ({ itemId }) => this.drop([itemId]));
    this.onQuietly(ResItemListRemoveMsg, ({ itemIds }) => this.drop(itemIds));
  }

  override getData(): wire.ResTreasureHuntInfoMsg | undefined {
    return this._info;
  }

  getScore(): number {
    return this._info?.score ?? 0;
  }

  getInfo(kind: number): wire.TreasureHuntRecord | undefined {
    // Kinds count from 1 and the list from 0: kind 1 reads entry 0. Other kinds give undefined.
    return kind === HuntKind.ordinary || kind === HuntKind.senior
      ? this._info?.drawInfos[kind - 1]
      : undefined;
  }

  get ticket_LUCK(): number {
    return this.count(HuntTicket.ordinary);
  }
  get ticket_HIGH(): number {
    return this.count(HuntTicket.senior);
  }
  get hasRP_LUCK(): boolean {
    const [, price] = huntSetting(HuntKind.ordinary, 'CONTINUATION_CONSUME');
    // Here the tickets must cover the price in the setting's second value, while for the other
    // wheel a single ticket is enough.
    return this.canGet_LUCK || this.ticket_LUCK >= price;
  }
  get hasRP_HIGH(): boolean {
    return this.canGet_HIGH || this.ticket_HIGH > 0;
  }

  protected override notify(): void {
    this.checkTanBaoBox();
    this._dispatch();
  }

  private checkTanBaoBox(): void {
    // The first record belongs to one wheel, and all further ones to the other. Without info the
    // list is empty and both flags become false.
    const [first = false, ...others] = this._info?.drawInfos.map(hasBoxToOpen) ?? [];
    this.canGet_LUCK = first;
    this.canGet_HIGH = others.includes(true);
  }

  /** A burst of messages is told once, after the last. */
  private _dispatch(): void {
    clock.afterBurst(this, this.tell);
  }

  private tell(): void {
    this.updateNotify.dispatch();
  }

  private change(
    { code, type }: { code: number; type: number },
    news: Partial<wire.TreasureHuntRecord>,
  ): void {
    const record = this.getInfo(type);
    // A reply with another code leaves the record as it was.
    if (record && code === HUNT_DONE) Object.assign(record, news);
  }

  private store({ itemId, itemModelId: model, num: count }: ItemInfo): void {
    if (model !== HuntTicket.ordinary && model !== HuntTicket.senior) return;
    // The count is the stack's new total and replaces the old one; it isn't added to it.
    this.bagData.set(itemId, { model, count });
    this._dispatch();
  }

  private drop(ids: readonly bigint[]): void {
    // delete is true only for a stored stack, so the loss of other items announces nothing.
    for (const id of ids) if (this.bagData.delete(id)) this._dispatch();
  }

  private count(ticket: number): number {
    // A kind can lie in several stacks: 3 and 4 of the same ticket make 7.
    return [...this.bagData.values()].reduce(
      (sum, { model, count }) => sum + (model === ticket ? count : 0),
      0,
    );
  }
}

function hasBoxToOpen({ type, exp, boxIds }: wire.TreasureHuntRecord): boolean {
  const boxes = TreasureHuntCfgProtoMgr.Instance.getLuckReward(type) ?? [];
  // With exp 50 and boxes at 20 and 60, the first counts until its id is in boxIds; the second is
  // out of reach. At exp 0 not even a box that needs 0 counts.
  return exp > 0 && boxes.some(([id, needed]) => exp >= needed && !boxIds.includes(id));
}
