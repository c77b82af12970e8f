/** A share in per cent. Whole numbers are rounded, since `toFixed` takes 1.005 for less than it is. */
export function chanceText(weight: number, total: number, decimals = 2): string {
  const unit = 10 ** decimals;
  return `${(total > 0 ? Math.round((weight * 100 * unit) / total) / unit : 0).toFixed(decimals)}%`;
}

/** What would read as nothing gets a third decimal. */
export function fineChanceText(weight: number, total: number): string {
  const text = chanceText(weight, total);
  return text === '0.00%' ? chanceText(weight, total, 3) : text;
}
