const rightToLeft = /^\P{L}*[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/u;
const leftToRight = /[\p{L}\p{N}]/u;

/** Whether a text's first letter is Arabic, Hebrew or the like. */
export function isRightToLeft(text: string): boolean {
  return rightToLeft.test(text);
}

/**
 * The pieces of a line from left to right. Pieces are whole strings for the browser, which orders
 * the letters inside them; this orders the pieces, as a coloured word makes several of one sentence.
 */
export function fromLeftToRight<T extends { text?: string }>(pieces: readonly T[], baseRight: boolean): T[] {
  const levels = pieces.map(({ text = '' }) => {
    if (isRightToLeft(text)) return 1;
    if (!baseRight) return 0;
    return leftToRight.test(text) ? 2 : 1;
  });
  const order = [...pieces];
  for (const level of [2, 1]) {
    for (let from = 0; from < order.length; from++) {
      let to = from;
      while (levels[to] >= level) to++;
      // Higher levels turn round first, so that levels need not follow: within a group all are as high.
      if (to > from + 1) order.splice(from, to - from, ...order.slice(from, to).reverse());
      from = to;
    }
  }
  return order;
}
