import type { Player } from './player';

// Which players may have changed since they were last written down. Nobody says so: it follows from whose turn it was, and
// from the parts of others' records that were looked at in it.

const marks = new WeakSet<object>();

/** Anything of him may have changed. */
export function mayHaveChanged(player: Player): void {
  marks.add(player).add(player.kept);
}

let isLooking = false;

/** Somebody has got this part of a record, and may change it. */
export function markPart(kept: Player['kept'], part: object): void {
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

/** Gives the names of the parts that may have changed, and begins anew; nothing if it's none of his. */
export function takeChanges(player: Player): string[] | undefined {
  const { kept } = player;
  if (!marks.delete(kept)) return undefined;
  const isAll = marks.delete(player);
  return Object.keys(kept).filter(name => marks.delete(kept[name]) || isAll);
}

/**
 * What players have together, as their guild: the field of a part that holds it, by the part's name. It has an id. Each is
 * written down once, and is one thing again after a start.
 */
export const sharedFields = new Map<string, string>();

/** Lets players whose records come from a text, in which each has a copy of his own, have such things together. */
export function joinShared(players: readonly Player[]): void {
  for (const [name, field] of sharedFields) {
    const known = new Map<unknown, unknown>();
    for (const { kept } of players) {
      const part = kept[name] as Record<string, { id: unknown } | undefined> | undefined;
      const thing = part?.[field];
      if (!thing) continue;
      if (!known.has(thing.id)) known.set(thing.id, thing);
      Reflect.set(part, field, known.get(thing.id));
    }
  }
}
