import { numberPairs } from '../../../framework/utils/text';

/** Adds up texts "item,count;item,count": items by rising id, then currencies as they first appear. */
export function sumItems(rewards: readonly string[]): [item: number, count: number][] {
  const sums = new Map<number, number>();
  for (const [id, count] of rewards.flatMap(numberPairs)) sums.set(id, (sums.get(id) ?? 0) + count);
  const items = [...sums].filter(([id]) => id >= 0).sort(([a], [b]) => a - b);
  return [...items, ...[...sums].filter(([id]) => id < 0)];
}
