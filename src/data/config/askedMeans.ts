/** How much the player had of each thing that somebody has asked for, by item or currency. */
export type AskedMeans = ReadonlyMap<number, Answer>;

/** In place of an item, for who goes through all that the player has. */
export const WHOLE_BAG = Infinity;
/** The same for the player's level, by which things open. */
export const LEVEL = -Infinity;

type Count = (id: number) => number;

interface Answer {
  count: Count;
  was: number;
}

/** Nothing while nobody wants to know. A scrolled list draws many rows that ask nothing. */
let notes: { asked?: Map<number, Answer> } | undefined;

/** Counts what the player has of something, and notes the answer for whoever draws by it. */
export function counted(count: Count, id: number): number {
  const before = notes;
  notes = undefined;
  try {
    const was = count(id);
    if (before) (before.asked ??= new Map()).set(id, { count, was });
    return was;
  } finally {
    notes = before;
  }
}

/** What `draw` asks, but for what is drawn within it in the same way. Nothing if it asks nothing. */
export function meansAskedBy(draw: () => void): AskedMeans | undefined {
  const before = notes;
  const own: typeof notes = {};
  notes = own;
  try {
    draw();
  } finally {
    notes = before;
  }
  return own.asked;
}

export const haveChanged = (means: AskedMeans): boolean =>
  [...means].some(([id, { count, was }]) => count(id) !== was);
