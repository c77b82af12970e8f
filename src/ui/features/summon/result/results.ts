import { Rolled } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { getGodQualityId } from '../../../../data/text/godStars';
import type { LuckyDrawRollItem } from '../../../../protocol/luckyDraw';

export type Result = LuckyDrawRollItem;

export const isGod = (result: Result): boolean => result.type === Rolled.god;
export const isItem = (result: Result): boolean => result.type === Rolled.item;

export const qualityOf = (result: Result): number =>
  isGod(result) ? getGodQualityId(result.star) : (q_item.find(result.id)?.q_quality ?? 0);

/** The place of the best result: any god is better than an item, and of equals the first counts. */
export function bestOf(results: readonly Result[]): number {
  const hasGod = results.some(isGod);
  const worth = results.map(result => (isGod(result) === hasGod ? qualityOf(result) : -1));
  return Math.max(worth.indexOf(Math.max(...worth)), 0);
}
