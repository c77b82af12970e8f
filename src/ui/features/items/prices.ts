/** The price of `count` purchases after `bought` others. The last price holds for all further ones. */
export function ladderPrice(prices: readonly number[] | undefined, bought: number, count: number): number {
  if (!prices?.length) return 0;
  let sum = 0;
  for (let k = bought; k < bought + count; k++) sum += prices[Math.min(k, prices.length - 1)];
  return sum;
}

/** The price of the first `count` units. The last price also stands for those that are 0. */
export function listPrice(prices: readonly number[] | undefined, count: number): number {
  return ladderPrice(
    prices?.map(price => price || prices[prices.length - 1]),
    0,
    count,
  );
}
