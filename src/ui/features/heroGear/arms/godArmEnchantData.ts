/*
 * Keeps the state of enchanting by use of other arms: the arm, its result, the bag's stacks, a
 * fixed row of places and the progress these add up to. `setItem` comes first, because counting
 * the bag depends on which arm is being enchanted. `setItems` then reads the bag and splits it
 * between `costs` and `items`. `putCosts` and `deleteCosts` move counts from one to the other, and
 * each change ends by adding up the progress again.
 */
import { q_godemblem } from '../../../../data/config/godLookTables';
import { type CostInfo, costsOf } from '../../../../data/config/gods/costs';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { lang } from '../../../../framework/utils/lang';
import type { Stack } from '../shared/feedDialog';
import { itemRow } from '../shared/parts';
import { armsInBag } from './armsInBag';

const arms = GodArmProtoMgr.Instance;

/** Some arms of one stack; `exp` is that of one. */
export class GodArmEnchantItem {
  constructor(
    public itemId = 0n,
    public itemModelId = 0,
    public num = 0,
    public exp = 0,
  ) {}

  withCount(num: number): GodArmEnchantItem {
    return new GodArmEnchantItem(this.itemId, this.itemModelId, num, this.exp);
  }
}

/**
 * An arm without a row, or without a value in it, is worth 0.
 */
export const enchantExperience = (armId: number): number =>
  Number(q_godemblem.find(armId)?.q_enchant_cost ?? 0);

/** An arm that is to be enchanted by using up others, which move between the bag and the places. */
export class GodArmEnchantData {
  leftItem = new GodArmEnchantItem();
  rightItem = new GodArmEnchantItem();
  items: GodArmEnchantItem[] = [];
  /**
   * The index is the place on screen, so a place is emptied by setting it to undefined, never by
   * removing the entry.
   */
  readonly costs: (GodArmEnchantItem | undefined)[];
  readonly progress = { value: 0, maxValue: 0 };
  readonly tabData = { image: 'emblem_wz1', text: lang('114006') };
  readonly costGold: CostInfo | undefined = costsOf(arms.getEnchantCfg()?.q_cost)[0];
  readonly rightButton = { title: lang('114048') };

  /** Without a hero the arm lies in the bag. */
  constructor(
    places: number,
    readonly godId = 0n,
    readonly pos = 0,
  ) {
    // `Array.from` writes real undefined entries. `new Array(places)` would leave holes, which
    // `indexOf(undefined)` skips, and `putCosts` would find no free place.
    this.costs = Array.from({ length: places });
  }

  isOnBag(): boolean {
    return !this.godId;
  }

  setItem({ itemId, itemModelId, num }: Stack): void {
    // An arm that is enchanted already is its own result; otherwise the first possible enchantment
    // stands for it. If there is none, `rightItem` keeps the model id 0.
    const target = arms.isEnchant(itemModelId) ? itemModelId : arms.getGodarmEnchants(itemModelId)[0];
    this.leftItem = new GodArmEnchantItem(itemId, itemModelId, num);
    if (target) this.rightItem = new GodArmEnchantItem(0n, target);
  }

  /** Reads the bag. What is put in stays, as far as it is still there. */
  setItems(): void {
    // `_getBagArms` builds a new array and new items at each call, so sorting in place disturbs
    // nothing else.
    const held = this._getBagArms().sort(_bagSort);
    for (const [place, cost] of this.costs.entries()) {
      const stack = cost && held.find(sameStack(cost));
      // With 5 put in and only 3 left in the bag the place falls to 3; if the stack is gone the
      // place becomes free.
      this.costs[place] = stack && cost.withCount(Math.min(cost.num, stack.num));
    }
    const putIn = (stack: GodArmEnchantItem) => this.costs.find(sameStack(stack))?.num ?? 0;
    // A stack of 7 with 3 put in is listed with 4, and one that is put in entirely drops out of
    // the list.
    this.items = held.map(stack => stack.withCount(stack.num - putIn(stack))).filter(({ num }) => num > 0);
    this._setProgress();
  }

  /** How many of a stack lie in the bag now, and aren't put in. */
  leftOf(stack: GodArmEnchantItem): number {
    const [held, putIn] = [this._getBagArms(), this.costs].map(list => list.find(sameStack(stack))?.num ?? 0);
    // The bag may have shrunk since the places were last brought in line with it, hence the floor
    // of 0.
    return Math.max(held - putIn, 0);
  }

  /** What finds no place stays in the bag. */
  putCosts(list: readonly GodArmEnchantItem[]): void {
    for (const item of list) {
      // A stack takes up one place at most: more of it is added to the place it has, and only a
      // new stack looks for a free one.
      const place = this.costs.some(sameStack(item))
        ? this.costs.findIndex(sameStack(item))
        : this.costs.indexOf(undefined);
      if (place < 0) continue;
      this.costs[place] = item.withCount(item.num + (this.costs[place]?.num ?? 0));
      this.items = this.items
        .map(held => (held.itemId === item.itemId ? held.withCount(held.num - item.num) : held))
        .filter(({ num }) => num > 0);
    }
    this._setProgress();
  }

  /**
   * Empties the whole place whatever `num` says, so pass the very item that lies there, or the
   * counts won't add up.
   */
  deleteCosts(list: readonly GodArmEnchantItem[]): void {
    for (const item of list) {
      const rest = this.items.find(sameStack(item));
      const place = this.costs.findIndex(sameStack(item));
      if (rest) rest.num += item.num;
      else this.items.push(item.withCount(item.num));
      if (place >= 0) this.costs[place] = undefined;
    }
    this._setProgress();
  }

  _setProgressMax(max: number): void {
    this.progress.maxValue = max;
  }

  private _getBagArms(): GodArmEnchantItem[] {
    return armsInBag()
      .map(
        stack =>
          new GodArmEnchantItem(
            stack.itemId,
            stack.itemModelId,
            this._getItemNum(stack),
            enchantExperience(stack.itemModelId),
          ),
      )
      .filter(({ num }) => num > 0);
  }

  /** The arm can't feed on itself. */
  private _getItemNum({ itemModelId, num }: Stack): number {
    // Of 4 like the arm in the bag 3 can be used up. A worn arm isn't part of the bag's count, so
    // nothing is held back for it.
    return this.isOnBag() && itemModelId === this.leftItem.itemModelId ? num - 1 : num;
  }

  private _setProgress(): void {
    // Not capped: two arms worth 30 and one worth 50 give 110, even if the maximum is 100.
    this.progress.value = this.costs.reduce((sum, cost) => sum + (cost ? cost.exp * cost.num : 0), 0);
  }
}

/**
 * Stacks are told apart by item id, not by model id.
 */
const sameStack = (item: GodArmEnchantItem) => (other: GodArmEnchantItem | undefined) =>
  other?.itemId === item.itemId;

/**
 * Lowest quality first, then fewest stars, then model id. Filling all places at once follows this
 * order, so the least valuable arms go first.
 */
function _bagSort(a: GodArmEnchantItem, b: GodArmEnchantItem): number {
  const [first, second] = [itemRow(a.itemModelId), itemRow(b.itemModelId)];
  return first.q_quality - second.q_quality || first.q_star - second.q_star || a.itemModelId - b.itemModelId;
}
