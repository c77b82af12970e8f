/** How much the player had of each thing that somebody has asked for, by item or currency. */
export type AskedMeans = ReadonlyMap<number, Answer>;

/** In place of an item, for who goes through all that the player has. */
export const WHOLE_BAG = Infinity;

type Count = (id: number) => number;

interface Answer {
  count: Count;
  was: number;
}

let asked: Map<number, Answer> | undefined;

/** Counts what the player has of something, and notes the answer for whoever draws by it. */
export function counted(count: Count, id: number): number {
  const before = asked;
  asked = undefined;
  try {
    const was = count(id);
    before?.set(id, { count, was });
    return was;
  } finally {
    asked = before;
  }
}

/** What `draw` asks, but for what is drawn within it in the same way. */
export function meansAskedBy(draw: () => void): AskedMeans {
  const before = asked;
  const own = new Map<number, Answer>();
  asked = own;
  try {
    draw();
  } finally {
    asked = before;
  }
  return own;
}

export const haveChanged = (means: AskedMeans): boolean =>
  [...means].some(([id, { count, was }]) => count(id) !== was);
