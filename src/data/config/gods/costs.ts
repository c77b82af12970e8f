import { numberPairs } from '../../../framework/utils/text';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { ItemProtoManager } from '../itemProtoManager';

/** One line of a price or of a refund. */
export class CostInfo {
  constructor(
    public id = 0,
    public num = 0,
  ) {}
}

/** The lines of "item,count;item,count". Item 0 stands for none. */
export const costsOf = (text: string | undefined): CostInfo[] =>
  numberPairs(text).flatMap(([id, num = 0]) => (id ? new CostInfo(id, num) : []));

/** The same for an item as messages and activities tell it. */
export const asCost = ({ itemModelId, num }: SimpleItem): CostInfo => new CostInfo(itemModelId, Number(num));

/** One line for each item, in the order in which they first come. */
export function sumCosts(costs: readonly CostInfo[]): CostInfo[] {
  const sums = new Map<number, number>();
  for (const { id, num } of costs) sums.set(id, (sums.get(id) ?? 0) + num);
  return Array.from(sums, ([id, num]) => new CostInfo(id, num));
}

/** How much the player has of an item or a currency. */
export const held = (id: number): number => ItemProtoManager.Instance.getItemsNum(id);

/** Whether the player has all of this. */
export const holdsAll = (costs: readonly CostInfo[]): boolean =>
  costs.every(({ id, num }) => held(id) >= num);
