import { GameConfig } from '../../core/gameConfig';
import { ResPath } from '../../core/resPath';
import { sameLong } from '../../framework/long';
import { services } from '../../framework/services';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { warpColorStr } from '../../framework/utils/markup';
import { split } from '../../framework/utils/text';
import { ItemInfo } from '../../protocol/itemRecords';
import { ItemCombineInfo } from '../itemCombineInfo';
import { counted } from './askedMeans';
import { currencyAmount } from './currencies';
import { type GetWay, ItemGetWayProtoManager } from './itemGetWayProtoManager';
import { type Item, ItemType, q_item } from './itemTables';
import type { Id } from './table';

const UNKNOWN_ITEM = -99;

/** What items are, and how many the player has. */
export class ItemProtoManager {
  static readonly Instance = new ItemProtoManager();

  /** Filled anew by every question, so that counting makes no objects. */
  private readonly answer = new ItemCombineInfo();
  private readonly answerItem = new ItemInfo();

  /** An unknown id gives the row that stands for such items, without its icon. It must be in the table. */
  getProto(id: Id): Item {
    const item = q_item.find(id);
    if (item) return item;
    const unknown = q_item.get(UNKNOWN_ITEM)!;
    if (unknown) unknown.q_icon_id = '';
    return unknown;
  }

  getProtoByname(name: string): Item {
    return itemsByName().get(name) ?? q_item.get(UNKNOWN_ITEM)!;
  }

  isItemType(id: Id, type: number): boolean {
    return q_item.find(id)?.q_type === type;
  }

  getSellItemsGetNum(id: Id, count: number): number {
    return (this.getProto(id)?.q_sell_price ?? 0) * count;
  }

  // counts

  getItemsNum(id: number): number {
    return id > 0 ? counted(countStacks, id) : this.getMoneyTypeNumByMid(id);
  }

  getBagNumByMid(id: number): number {
    return this.getProto(id) ? this.getItemsNum(id) : 0;
  }

  getValueItemsNum(id: number): number {
    let count = 0;
    for (const item of services.data.bagValueItems ?? []) if (item.itemMId === id) count += item.num;
    return count;
  }

  getMoneyTypeNumByMid(id: Id): number {
    return currencyAmount(Number(id));
  }

  /** Counts the first stack only. The answer is the same object every time: keep a copy of what you need. */
  getItemByMId(id: number): ItemCombineInfo {
    const stack = id > 0 ? firstStack(id) : undefined;
    const count = id > 0 ? (stack?.num ?? 0) : this.getMoneyTypeNumByMid(id);
    return this.fill(this.getProto(id), stack, id, count);
  }

  /** The stack with this id, in the same object as the answers of `getItemByMId`. */
  getItemBySId(itemId: bigint): ItemCombineInfo | undefined {
    const stack = bag().find(one => sameLong(one.itemId, itemId));
    const answer = this.fill(
      stack && this.getProto(stack.itemModelId),
      stack,
      stack?.itemModelId ?? 0,
      stack?.num ?? 0,
    );
    return stack && answer;
  }

  /** The gems that the player has, of one kind if given. */
  getBagStoneArr(kind?: number | string): ItemCombineInfo[] {
    return gems()
      .filter(gem => kind === undefined || split(gem.q_gem_kind, ',').includes(String(kind)))
      .flatMap(gem => {
        const stack = firstStack(gem.q_id);
        if (!stack?.num) return [];
        const held = new ItemCombineInfo();
        held.item_c = gem;
        held.item_num = stack.num;
        held.item_s = new ItemInfo({ itemId: stack.itemId, itemModelId: stack.itemModelId });
        return [held];
      });
  }

  /** The strongest equipment of a part that the player's class may wear. */
  getBestEquipInBagByPart(part: number): ItemInfo | undefined {
    const job = services.data.CharactorInfo?.job;
    let best: ItemInfo | undefined;
    for (const stack of bag()) {
      const item = this.getProto(stack.itemModelId);
      const fits = item?.q_kind === part && (item.q_job === 0 || item.q_job === job);
      if (fits && stack.fightPower > (best?.fightPower ?? 0)) best = stack;
    }
    return best;
  }

  /** Where the player can get an item. */
  getItemGetWays(id: Id, show = true): GetWay[] {
    if (!show || GameConfig.IS_IOS_MINIGAME_AUDIT) return [];
    const ways = ItemGetWayProtoManager.Instance;
    return ways.offered(this.getProto(id)?.q_dropid).filter(way => !ways.isZRShield(way.q_id));
  }

  /** The line that names the part of an arm. */
  getArmTypeTxt(): string {
    return `${warpColorStr(GlobalConst.BLUE_GRAY2, lang('106016'))} ${lang('114006')}`;
  }

  private fill(item: Item | undefined, stack: ItemInfo | undefined, modelId: number, count: number) {
    const { answer } = this;
    const answerItem = Object.assign(this.answerItem, stack ?? nothing);
    answerItem.itemModelId = modelId;
    answerItem.num = count;
    answer.item_c = item;
    answer.item_num = count;
    answer.item_s = answerItem;
    answer.itemS_s.length = 0;
    if (stack) answer.itemS_s.push(stack);
    return answer;
  }
}

const nothing = new ItemInfo();
const bag = () => services.data.BagPack ?? [];
const countStacks = (id: number) =>
  bag().reduce((count, stack) => (stack.itemModelId === id ? count + stack.num : count), 0);
const firstStack = (id: number) => bag().find(stack => stack.itemModelId === id);

const itemsByName = q_item.derive(items => new Map(items.map(item => [item.q_name, item])));
const gems = q_item.derive(items => items.filter(item => item.q_type === ItemType.gem));

/** How many of an item or a currency the player has. */
export const inBag = (itemId: number): number => ItemProtoManager.Instance.getBagNumByMid(itemId);

/** The address of an item's or a currency's icon; empty for an unknown one. */
export function itemIconUrl(itemId: Id): string {
  const item = q_item.find(itemId);
  return item ? ResPath.getGoodsIcon(item.q_icon_id) : '';
}
