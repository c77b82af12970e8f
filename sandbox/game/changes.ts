import type { Player } from './player';

type Owner = Pick<Player, 'kept'>;

// Who may have changed since it was last written down. It follows from whose turn it was, and from the parts of others' records
// that were looked at in it.

const marks = new WeakSet<object>();

/** Anything of it may have changed. */
export function mayHaveChanged(owner: Owner): void {
  marks.add(owner).add(owner.kept);
}

let isLooking = false;

/** Somebody has got this part of a record, and may change it. */
export function markPart(kept: Owner['kept'], part: object): void {
  if (!isLooking) marks.add(kept).add(part);
}

/** Compares all players, say, and changes nothing: none of them need be compared with what is written down. */
export function onlyLook<T>(look: () => T): T {
  const before = isLooking;
  isLooking = true;
  try {
    return look();
  } finally {
    isLooking = before;
  }
}

/** The names of parts that may have changed, and whether anything else may have, too. */
export interface Changes {
  parts: string[];
  isAll: boolean;
}

/** Gives what may have changed, if anything has, and begins anew. */
export function takeChanges(owner: Owner): Changes | undefined {
  const { kept } = owner;
  if (!marks.delete(kept)) return undefined;
  const isAll = marks.delete(owner);
  return { parts: Object.keys(kept).filter(name => marks.delete(kept[name]) || isAll), isAll };
}

/** What several players have together, such as their guild. */
export type Shared = Owner & { id: bigint };

/** The field of a part that holds it, by the part's name. It is written down once, and is one thing again after a start. */
export const sharedFields = new Map<string, string>();

/** Lets players whose records come from a text, in which each has a copy of his own, have such things together. */
export function joinShared(players: readonly Player[]): void {
  for (const [name, field] of sharedFields) {
    const known = new Map<bigint, Shared>();
    for (const { kept } of players) {
      const part = kept[name] as Record<string, Shared | undefined> | undefined;
      const thing = part?.[field];
      if (!thing) continue;
      if (!known.has(thing.id)) known.set(thing.id, thing);
      part[field] = known.get(thing.id);
    }
  }
}
