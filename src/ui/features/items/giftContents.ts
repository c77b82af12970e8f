/*
 * Reads from the tables what a gift box holds or offers, and draws one such entry on an icon.
 * giftContents picks the table by the type of the item and returns plain pairs of item and count,
 * or GodOptionalInfo objects for gods. drawGiftEntry tells the two apart by class, so gods must be
 * passed as real instances and not as objects of the same shape.
 */
import { q_god } from '../../../data/config/godTables';
import { type Item, ItemType, q_drop_item, q_god_item, q_random_item } from '../../../data/config/itemTables';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { openGodInfoPanel } from '../../common/gods/godDialogs';
import { HeroClick, ItemClick, setTap } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { showItem } from '../../framework/icons/itemIcon';

/** A god that a gift offers. */
export class GodOptionalInfo {
  readonly level = 1;
  readonly breach = 0;

  constructor(
    readonly modelId: number,
    readonly star: number,
    readonly fireLv: number,
  ) {}
}

export type GiftEntry = GodOptionalInfo | readonly [itemId: number, count: number];

export const giftTypes: readonly number[] = [ItemType.rewardChoice, ItemType.randomGift, ItemType.godChoice];

/** What a box may hold, or what the player may choose from it. */
export function giftContents({ q_id, q_type }: Pick<Item, 'q_id' | 'q_type'>): GiftEntry[] {
  // The groups in this table have three numbers, of which the first is dropped: 7, 101, 3 becomes
  // item 101 with a count of 3.
  if (q_type === ItemType.randomGift)
    return numberPairs(q_random_item.find(q_id)?.q_reward).map(([, id, count]) => [id, count]);
  if (q_type === ItemType.rewardChoice)
    return numberPairs(q_drop_item.find(q_id)?.q_reward).map(([id, count]) => [id, count]);
  // Any other type is looked up among the god gifts, and an item without a row there gives an
  // empty list.
  const row = q_god_item.find(q_id);
  if (!row) return [];
  return GetNumArray(row.q_reward)
    .map(id => new GodOptionalInfo(id, row.q_init_star, row.q_init_godfire))
    .sort(sortGodPreItems);
}

/**
 * Orders gods by q_troopId, lowest first. If either god has no row, the two count as equal.
 */
function sortGodPreItems(a: GodOptionalInfo, b: GodOptionalInfo): number {
  const [first, second] = [q_god.find(a.modelId), q_god.find(b.modelId)];
  return first && second ? first.q_troopId - second.q_troopId : 0;
}

/**
 * The click setting applies to items only; a tap on a god opens its info panel whatever was
 * passed.
 */
export function drawGiftEntry(icon: Component, entry: GiftEntry, click: number = ItemClick.tips): void {
  if (entry instanceof GodOptionalInfo) {
    const { modelId, level, star, fireLv } = entry;
    godItemUI(icon, { modelId, click: HeroClick.none, level, starCnt: star, reincarnateLv: fireLv });
    setTap(icon, () =>
      openGodInfoPanel(GodIntroduceParam.getGodFireParam(IntroduceType.picture, modelId, fireLv)),
    );
    return;
  }
  showItem(icon, entry[0], entry[1], click);
}
