/*
 * Reads from the widgets what a draw costs and which extras an activity offers. `reelPrices` turns
 * the two cost widgets into prices. `ReelsExtension` keeps the state of the extras: `setRewards`
 * switches on the choice of items, and `setOneDraw` refreshes the free draws and the special item.
 * `specialCost` depends on the latter, so `setOneDraw` has to run before a single draw is priced.
 */
import { asCost, type CostInfo } from '../../../../data/config/gods/costs';
import {
  type ActItem,
  ActItemProbability,
  parseItem,
} from '../../../../data/nodes/activities/activityRecords';
import { numberAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import type { WidgetInfo } from '../../../../protocol/activities';
import { _isSummonEnough, type Prices } from '../../../common/draws/drawPrices';
import { unmarked } from './reelEntries';

const DrawWidget = {
  firstCost: 3,
  secondCost: 4,
  freeCount: 5,
  specialUses: 6,
  specialItem: 7,
  freeLeft: 8,
  specialUsesLeft: 9,
  freeText: 10,
} as const;

/**
 * A cost whose widget has no text comes out as undefined, so an activity may have one price, two
 * or none.
 */
export function reelPrices(widgets: readonly WidgetInfo[]): Prices {
  const [first, second] = [DrawWidget.firstCost, DrawWidget.secondCost]
    .map(ctrlIndex => textAt(widgets, ctrlIndex))
    .map(text => (text ? asCost(parseItem(unmarked(text))) : undefined));
  return { first, second };
}

/** What some reels add: a choice of items in place of gods, free draws, and draws for a special item. */
export class ReelsExtension {
  hasExtend1 = false;
  rewards: ActItemProbability[] = [];
  desc = '';
  freeCount = 0;
  useSpItemCount = 0;
  hasFreeCount = 0;
  hasUseSpItemCount = 0;
  spItem: ActItem | null = null;
  freeDesc = '';

  setRewards(params: readonly string[]): void {
    // Stays true from the first call on, even if the list of rewards is empty.
    this.hasExtend1 = true;
    this.rewards = params.map(text => new ActItemProbability(text));
  }

  getRewardByIndex(index: number | undefined): ActItemProbability | null {
    return this.rewards.find(reward => reward.index === index) ?? null;
  }

  /** Reads the mission of the single draw. */
  setOneDraw(widgets: readonly WidgetInfo[]): void {
    const special = textAt(widgets, DrawWidget.specialItem);
    this.freeCount = numberAt(widgets, DrawWidget.freeCount);
    this.useSpItemCount = numberAt(widgets, DrawWidget.specialUses);
    this.spItem = special ? parseItem(special) : null;
    // The counts that are left stand in the widget's second parameter, hence the index 1.
    this.hasFreeCount = numberAt(widgets, DrawWidget.freeLeft, 1);
    this.hasUseSpItemCount = numberAt(widgets, DrawWidget.specialUsesLeft, 1);
    this.freeDesc = textAt(widgets, DrawWidget.freeText);
  }

  /** The special item, while the player may pay with it. */
  get specialCost(): CostInfo | undefined {
    const price = this.spItem && asCost(this.spItem);
    // Needs uses left, a special item and enough of it in hand. Otherwise it is undefined, and the
    // caller falls back to the usual prices.
    return this.hasUseSpItemCount > 0 && price && _isSummonEnough(price) ? price : undefined;
  }
}
