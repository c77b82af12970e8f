/** What the next ticket costs when so many were bought today. The last price repeats. */
export const priceAt = (prices: readonly number[], bought: number): number =>
  prices[Math.min(bought, prices.length - 1)] ?? 0;

/** What the next tickets cost together. */
export function priceOf(prices: readonly number[], bought: number, count: number): number {
  let sum = 0;
  for (let i = 0; i < count; i++) sum += priceAt(prices, bought + i);
  return sum;
}
