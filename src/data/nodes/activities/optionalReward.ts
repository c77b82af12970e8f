import { OwnChoices } from '../../../core/orders/ownChoices';
import { GetNumArray } from '../../../framework/utils/text';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { ActSimProbability, parseItem } from './activityRecords';
import type { ActButtonInfo } from './buttonInfo';

/** The widgets of a reward with choices. A choice is always sent under `chosen`. */
export const OptionalWidget = { chosen: 1006, offered: 1007 } as const;
export const SlotType = { fixed: 0, optional: 1 } as const;

/** What the player has just put into each slot. Other news of the activity may come before the answer. */
const choices = new OwnChoices<string, number>();

/** What a slot offers, and what the player has put there. */
export class OptionalSelection {
  /** 0 while nothing is chosen. */
  selectItemMid = 0;
  selectGroupId = 0;
  selects: SimpleItem[] = [];
  missionIdx = 0;
  ctrlIdx = 0;

  constructor(private readonly activityId: bigint) {}

  /** The server holds this item, 0 for none. */
  take(itemMid: number): void {
    this.selectItemMid = choices.get(this.name) ?? itemMid;
  }

  /** Called right behind the player's order. */
  choose(itemMid: number): void {
    this.selectItemMid = itemMid;
    choices.note([this.name, itemMid]);
  }

  private get name(): string {
    return [this.activityId, this.missionIdx, this.selectGroupId].join();
  }

  getSelectItemNum(): number {
    return Number(this.selects.find(item => item.itemModelId === this.selectItemMid)?.num ?? 0);
  }
}

export class ActOptionalItem {
  item?: SimpleItem;
  readonly optionalItem: OptionalSelection;

  constructor(
    readonly type: number,
    activityId: bigint,
  ) {
    this.optionalItem = new OptionalSelection(activityId);
  }

  setItem(text: string): void {
    this.item = parseItem(text);
  }

  get isEmpty(): boolean {
    return this.type === SlotType.optional && this.optionalItem.selectItemMid === 0;
  }
}

/** A reward of fixed items and of slots that the player fills. */
export class ActOptionalReward {
  optionalItems: ActOptionalItem[] = [];

  constructor(private readonly activityId: bigint) {}

  setItems(texts: readonly string[]): void {
    for (const text of texts.filter(Boolean)) {
      const fixed = new ActOptionalItem(SlotType.fixed, this.activityId);
      fixed.setItem(text);
      this.optionalItems.push(fixed);
    }
  }

  /** "group,item" */
  setSelecteds(texts: readonly string[], missionIdx: number, ctrlIdx: number): void {
    for (const [group, itemMid = 0] of texts.filter(Boolean).map(GetNumArray)) {
      this.slotOf(group, missionIdx, ctrlIdx).take(itemMid);
    }
  }

  /** "type,item,count,group" */
  setSelectItems(texts: readonly string[], missionIdx: number, ctrlIdx: number): void {
    for (const text of texts) {
      const { item, probability: group = 0 } = new ActSimProbability(text);
      if (item) this.slotOf(group, missionIdx, ctrlIdx).selects.push(item);
    }
  }

  sort(): void {
    this.optionalItems.sort(
      (a, b) => a.type - b.type || a.optionalItem.selectGroupId - b.optionalItem.selectGroupId,
    );
  }

  isSelectedAll(): boolean {
    return !this.optionalItems.some(slot => slot.isEmpty);
  }

  clear(): void {
    this.optionalItems = [];
  }

  private slotOf(selectGroupId: number, missionIdx: number, ctrlIdx: number): OptionalSelection {
    const known = this.optionalItems.find(
      ({ type, optionalItem }) => type === SlotType.optional && optionalItem.selectGroupId === selectGroupId,
    );
    if (known) return known.optionalItem;
    const slot = new ActOptionalItem(SlotType.optional, this.activityId);
    this.optionalItems.push(slot);
    Object.assign(slot.optionalItem, { selectGroupId, missionIdx, ctrlIdx }).take(0);
    return slot.optionalItem;
  }
}

export const PayType = { money: 0, cost: 1, free: 2 } as const;

/** A gift pack of an activity. */
export class ActCommonGiftInfo {
  desc = '';
  limitDesc = '';
  button?: ActButtonInfo;
  items: SimpleItem[] = [];
  isRecharge = false;
  cost?: SimpleItem;
  readonly optionalReward: ActOptionalReward;

  constructor(
    readonly type: number,
    activityId: bigint,
  ) {
    this.optionalReward = new ActOptionalReward(activityId);
  }

  getRechargeType(): (typeof PayType)[keyof typeof PayType] {
    if (this.isRecharge) return PayType.money;
    return this.cost ? PayType.cost : PayType.free;
  }
}

/** What the dialog of limited packs shows. */
export class RestrictedBuyGiftInfo {
  title = '';
  bgUrl = '';
  gifts: ActCommonGiftInfo[] = [];
}

/** Whoever has opened that dialog raises it with a new info. */
export const UPDATE_RESTRICTED_BUY_GIFT = 'UPDATE_RESTRICTED_BUY_GIFT_MSG';

/** Hears what the player has chosen for a slot. */
export type RewardChoice = (
  missionIdx: number,
  ctrlIdx: number,
  selectGroupId: number,
  itemId: string,
) => void;
