/*
 * Keeps the player's stacks, value items and office marks in step with the server's messages, and
 * answers what screens and red points ask about them. `init` ties each message to a small change
 * of state. Changes of the stacks go through `notify`, which waits for a burst to end before
 * `tell` informs listeners, while changes of money or level lead to `tellMeans`. The `Req…` and
 * `send…` methods only send: the state changes when an answer comes. Sorting, sales and the rules
 * of marks are left to the neighbouring modules.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { Signal } from '../../../framework/signal';
import { clock } from '../../../platform/clock';
import type { ItemInfo, ValueItemInfo } from '../../../protocol/itemRecords';
import {
  ReqOnekeySellItemMsg,
  ReqSellItemMsg,
  ReqTruncheonMarkActiveMsg,
  ReqTruncheonMarkUpgardeMsg,
  ResItemAddMsg,
  ResItemChangeMsg,
  ResItemInfosMsg,
  ResItemListRemoveMsg,
  ResItemRemoveMsg,
  ResLoginAllValueItemsMsg,
  ResRonglianResultMsg,
  ResTruncheonMarkActiveMsg,
  ResTruncheonMarkInfoMsg,
  ResTruncheonMarkUpgardeMsg,
  ResUseItemSuccessMsg,
  ResValueItemChangeMsg,
  type TruncheonMarkBean,
} from '../../../protocol/items';
import { ResMyPlayerInfoMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import { messageClasses } from '../../../protocol/register';
import { isBalance } from '../../../protocol/wire';
import { ResSglGodElfsMsg, ResSglGodElfsSglZoneFightInfoMsg } from '../../../protocol/zoneFight';
import type { SglZoneMark } from '../../../protocol/zoneRecords';
import { AchieveProtoManager, q_office } from '../../config/achieveProtoManager';
import { counted, WHOLE_BAG } from '../../config/askedMeans';
import { type CostInfo, held, sumCosts } from '../../config/gods/costs';
import { setMainGodRedPoint } from '../../gods/godRedPointCtrl';
import { setSmeltRP } from '../../gods/smeltRedPoints';
import { TROOP_SIZE } from '../../troops/troopIndex';
import { DataNode } from '../dataNode';
import { godEquipList, oneKeySale } from './godEquipment';
import { ImprintMarks, markPositions } from './imprintMarks';

const BAG_FUNCTION = 102;
/** The bag's red point shows when fewer cells are free. */
const ROOM_WANTED = 10;

/**
 * Picked by message id, so that `init` can listen to all balance messages without naming them.
 */
const balances = messageClasses.filter(({ id }) => isBalance({ _id: id }));

/** Counts the changes of the items, on and on: what was drawn for one player must be drawn anew for the next. */
let changes = 0;

/** What the player has in the bag, and the marks of his office. */
export class BagDataNode extends DataNode {
  /** Raised when the player has more or fewer items or money, or a new level, so that he can have other things than before. */
  readonly meansChanged = new Signal();
  /**
   * Stacks are changed in place where possible, since others hold on to the objects.
   */
  private items: ItemInfo[] = [];
  private valueItems: ValueItemInfo[] = [];
  private readonly marks = new ImprintMarks();
  /** Of the opponent whose troop came last. */
  private readonly enemyMarks = new Map<number, SglZoneMark>();

  /**
   * After a handler under `on` the node notifies by itself. Those under `onQuietly` leave that
   * out, and call `notify` or dispatch on their own where it is needed.
   */
  init(): void {
    this.on(ResMyPlayerInfoMsg, ({ items }) => {
      // Hides the imported `held` within this handler. It finds the old object of a stack by its
      // id, to be filled with the new values.
      const held = new Map(this.items.map(item => [item.itemId, item]));
      changes++;
      // Screens hold the stacks that they were opened with.
      this.items = items.map(item => Object.assign(held.get(item.itemId) ?? item, item));
      // Marks are merged by position when they come, so those from before the login would stay if
      // they weren't cleared here.
      this.marks.clear();
      this.enemyMarks.clear();
    });
    // Both messages take the same way: `put` decides by id and count whether a stack is new,
    // changed or gone. The event carries the item of the message, which may be another object than
    // the one in the bag.
    this.on(ResItemAddMsg, ResItemChangeMsg, ({ item }) => {
      this.put(item);
      MsgDispatcher.Instance.sendEvent(Message.BAG_ITEM_CHANGE, item);
    });
    this.on(ResItemRemoveMsg, ({ itemId }) => {
      this.remove(itemId);
    });
    this.on(ResItemListRemoveMsg, ({ itemIds }) => {
      for (const itemId of itemIds) this.remove(itemId);
    });
    this.on(ResItemInfosMsg, ({ items, cellnum }) =>
      H5Console.error('the server tells of the bag', items.length, cellnum),
    );
    this.on(ResUseItemSuccessMsg, ({ gains }) => {
      const args = gains.map(({ itemMId, num }) => ({ itemModelId: itemMId, num }));
      if (args.length) services.openDialog(DialogWindowType.GetGiftTip, { args });
    });
    // Quiet, because a failed attempt must not notify. A success without items opens no window but
    // still notifies.
    this.onQuietly(ResRonglianResultMsg, ({ success, items }) => {
      if (success !== 1) return;
      if (items.length) services.windows.showItems(items.map(item => [item.itemModelId, item.num, 1]));
      this.notify();
    });

    this.on(ResLoginAllValueItemsMsg, ({ infos }) => {
      this.valueItems = infos;
    });
    this.on(ResValueItemChangeMsg, ({ info }) => {
      // There is one entry for a model: a known one is replaced where it stands, a new one goes to
      // the end.
      const index = this.valueItems.findIndex(item => item.itemMId === info.itemMId);
      if (index < 0) this.valueItems.push(info);
      else this.valueItems[index] = info;
    });
    // One action can change several balances, so the costly refresh waits until the burst is over.
    this.onQuietly(...balances, ResPlayerLevelUpMsg, () => clock.afterBurst(this, this.tellMeans));

    this.onQuietly(ResTruncheonMarkInfoMsg, ({ marks }) => this.takeMarks(marks));
    this.onQuietly(ResTruncheonMarkActiveMsg, ResTruncheonMarkUpgardeMsg, ({ mark }) =>
      this.takeMarks([mark]),
    );
    // The marks of all groups are joined before they are taken, as each call of `takeEnemyMarks`
    // drops what was there.
    this.onQuietly(ResSglGodElfsMsg, ({ groups }) =>
      this.takeEnemyMarks(groups.flatMap(group => group.affectAttInfo.marks)),
    );
    this.onQuietly(ResSglGodElfsSglZoneFightInfoMsg, ({ affectAttInfo }) =>
      this.takeEnemyMarks(affectAttInfo.marks),
    );
  }

  /**
   * Gives the list itself, not a copy: whoever sorts or cuts it changes the bag.
   */
  override getData(): ItemInfo[] {
    counted(() => changes, WHOLE_BAG);
    return this.items;
  }
  override setData(items: ItemInfo[]): void {
    this.items = items;
  }
  /** Those parts of a price for which the player holds too little. Items come first, and then currencies, whose ids are negative. */
  lacking(costs: readonly CostInfo[]): CostInfo[] {
    // What is left keeps its full price in `num`, not the gap: with 2 held of a price of 3, the
    // entry still says 3. Sorting by falling id puts 70 before 10, and -1 after both.
    return sumCosts(costs)
      .filter(({ id, num }) => held(id) < num)
      .sort((a, b) => b.id - a.id);
  }

  getValueItems(): readonly ValueItemInfo[] {
    return this.valueItems;
  }

  // stacks

  private put(item: ItemInfo): void {
    changes++;
    const index = this.indexOf(item.itemId);
    // The count is looked at first, so that an unknown stack with a count of 0 is not added.
    if (item.num <= 0) this.remove(item.itemId);
    else if (index < 0) this.items.push(item);
    else Object.assign(this.items[index], item);
  }

  private remove(itemId: bigint): void {
    changes++;
    const index = this.indexOf(itemId);
    if (index >= 0) this.items.splice(index, 1);
  }

  /**
   * Gives -1 for an unknown id, which both callers check: `splice` with -1 would take out the last
   * stack.
   */
  private indexOf(itemId: bigint): number {
    return this.items.findLastIndex(item => item.itemId === itemId);
  }

  /**
   * Replaces the immediate notice, so that many messages in a row cause a single `tell`.
   */
  protected override notify(): void {
    clock.afterBurst(this, this.tell);
  }

  private tell(): void {
    this.updateNotify.dispatch();
    const { RPData, CharactorAllInfo } = services.data;
    // Above 0 when fewer than `ROOM_WANTED` cells are free: 95 stacks in 100 cells give 5, and 90
    // give 0.
    RPData.clientSetRP(BAG_FUNCTION, this.items.length + ROOM_WANTED - CharactorAllInfo.cellnum);
    setSmeltRP();
  }

  /**
   * The red points are set before the signal, so its listeners find them up to date.
   */
  private tellMeans(): void {
    setMainGodRedPoint();
    setSmeltRP();
    services.data.HallowsNode.refreshRedPoint();
    this.meansChanged.dispatch();
  }

  sendSellItemMsg(itemId: bigint, count: number): void {
    this.send(new ReqSellItemMsg({ itemId, count }));
  }

  // god equipment

  getGodEquipList(kind = -1, order = 1): ItemInfo[] {
    return godEquipList(this.getData(), kind, order);
  }

  getOneKeySellInfo(type: number, stars: readonly number[], qualities: readonly number[]) {
    return oneKeySale(this.getData(), type, stars, qualities);
  }

  /**
   * Sends the choice, not the stacks. `getOneKeySellInfo` works out the same choice for display.
   */
  sendOneKeySellItemsMsg(type: number, star: number[], quality: number[]): void {
    this.send(new ReqOnekeySellItemMsg({ type, star, quality }));
  }

  // marks

  private takeMarks(marks: readonly TruncheonMarkBean[]): void {
    // Positions that the message doesn't name keep their marks. The total is written before the
    // dispatch, because listeners may read it. This goes out at once, without the wait in
    // `notify`.
    for (const mark of marks) this.marks.set(mark);
    services.data.CharactorInfo.totalMarkLv = this.totalMarkLv;
    this.updateNotify.dispatch();
  }

  /**
   * Replaces the former opponent's marks as a whole. If a position comes twice, the later mark
   * counts.
   */
  private takeEnemyMarks(marks: readonly SglZoneMark[]): void {
    this.enemyMarks.clear();
    for (const mark of marks) this.enemyMarks.set(mark.pos, mark);
  }

  getImprintEquipt(position: number): TruncheonMarkBean | undefined {
    return this.marks.get(position);
  }

  get totalMarkLv(): number {
    return this.marks.totalLevel;
  }

  hasMarkRP(position: number): boolean {
    return this.marks.canImprove(position);
  }
  get markRP(): boolean {
    return markPositions().some(position => this.hasMarkRP(position));
  }

  /**
   * Asks for an open position without a mark, and not for any price.
   */
  canDressEquip(position: number): boolean {
    return this.marks.canActivate(position);
  }
  get hasEquipRP(): boolean {
    return markPositions().some(position => this.canDressEquip(position));
  }

  /** The fight power of the player's office and its marks. */
  get officialPower(): number {
    // An office level without a row adds no power, but the marks still count.
    const office = q_office.get(services.data.CharactorInfo.guanzhiLv);
    return (office?.q_power ?? 0) + this.marks.power;
  }

  /** A full troop gets it all, and a smaller one its share. */
  officialPowerFor(gods: number): number {
    // Rounded up, so a share is never a fraction, and no gods get 0.
    return Math.ceil((this.officialPower * gods) / TROOP_SIZE);
  }

  /** What marks grant in a fight. Only an opponent's count: the server adds up the player's own. */
  fightImprintAttributes(own = true) {
    const marks = own ? this.marks.all : [...this.enemyMarks.values()];
    return AchieveProtoManager.Instance.fightImprintAttributes(marks);
  }

  ReqTruncheonMarkActive(pos: number): void {
    this.send(new ReqTruncheonMarkActiveMsg({ pos }));
  }

  ReqMarkUpgarde(pos: number): void {
    this.send(new ReqTruncheonMarkUpgardeMsg({ pos }));
  }
}
