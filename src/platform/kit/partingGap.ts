/** So much of a line is seen, and hidden, at the edge of the view: of a low one more, as its letters must be parted. */
const pieceOf = (size: number) => Math.min(0.4 * size, 20);
/** A gap may shrink to this share. */
const TIGHTEST = 0.3;
/** What hides so little is as good as whole. */
const SLACK = 6;

/**
 * The gap at which the view's edge parts a line, so that players see that there are more. It is the usual one if all lines
 * fit or one is parted anyway, and else the one that differs least.
 */
export function partingGap(sizes: readonly number[], gap: number, view: number): number {
  const total = sizes.reduce((all, size) => all + size + gap, -gap);
  if (total <= view + SLACK) return gap;
  let best = Infinity;
  let start = 0;
  for (const [line, size] of sizes.entries()) {
    const [first, last] = [view - size + pieceOf(size), view - pieceOf(size)];
    if (start >= first && start <= last) return gap;
    for (const wanted of line ? [first, last] : []) {
      const change = (wanted - start) / line;
      if (Math.abs(change) < Math.abs(best) && gap + change >= TIGHTEST * gap) best = change;
    }
    if (start > view) break;
    start += size + gap;
  }
  return Number.isFinite(best) ? gap + best : gap;
}
