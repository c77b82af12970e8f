import { TreasureHuntProtoMgr } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { WHOLE } from '../../../data/config/shares';
import { clamp } from '../../../platform/clamp';

export interface ItemOdds {
  itemId: number;
  /** Of 1. */
  rate: number;
}

/** What a wheel can give on this level, the likeliest first. */
export function oddsOf(kind: number, level: number): ItemOdds[] {
  const sums = new Map<number, number>();
  for (const { q_itemList, q_probability } of TreasureHuntProtoMgr.Instance.getRewardList(kind, level) ??
    []) {
    // A cell holds only one of its things.
    const share = q_probability / q_itemList.length;
    for (const [, itemId] of q_itemList) sums.set(itemId, (sums.get(itemId) ?? 0) + share);
  }
  return [...sums].map(([itemId, sum]) => ({ itemId, rate: sum / WHOLE })).sort((a, b) => b.rate - a.rate);
}

/** With two decimals, or up to five where the first digit stands that far back. */
export function percentText(rate: number): string {
  const percent = 100 * rate;
  const firstDigit = percent > 0 ? -Number(percent.toExponential(8).split('e')[1]) : 0;
  return `${percent.toFixed(clamp(firstDigit, 2, 5))}%`;
}
