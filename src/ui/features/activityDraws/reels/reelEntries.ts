import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import type { ActItemProbability } from '../../../../data/nodes/activities/activityRecords';
import { GetNumArray, randomNum, split } from '../../../../framework/utils/text';

/** A card of a reel: an item or a god, see `RewardType`. With the id 0 it is a slot that the player fills. */
export interface ReelEntry {
  kind: number;
  id: number;
  count: number;
  star?: number;
  /** Of the grand prize, where that is an item: which of the choices it is. */
  special?: number;
}

export const REELS = 5;
/** The reel of the grand prize, on which a single draw lands. */
export const MIDDLE = 2;
/** Marks an empty slot for an item as the grand prize's. */
const NOT_CHOSEN = 0;

/** "kind,id,count,star" */
export function reelEntry(text: string): ReelEntry {
  const [kind, id, count, star] = GetNumArray(text);
  return { kind, id, count, star };
}

/** The numbers of a text that may stand in an item mark. */
export const unmarked = (text: string): string => /\[item\](.*?)\[\/item\]/.exec(text)?.[1] ?? text;

/** "item,count;item,count" */
export const drawnItems = (text: string): ReelEntry[] =>
  split(text, ';')
    .filter(Boolean)
    .map(part => GetNumArray(unmarked(part)))
    .map(([id, count]) => ({ kind: RewardType.item, id, count }));

/** Puts the chosen god at the head of a reel. */
export function withGod(reel: readonly ReelEntry[], id: number): ReelEntry[] {
  const god = { kind: RewardType.hero, id, count: 1 };
  if (reel.some(entry => entry.kind === god.kind && entry.id === id && entry.count === 1)) return [...reel];
  const [head, ...rest] = reel;
  return head?.kind === god.kind ? [{ ...head, ...god }, ...rest] : [god, ...reel];
}

/** The same for a chosen item; without one the head is an empty slot. */
export function withReward(reel: readonly ReelEntry[], reward: ActItemProbability | null): ReelEntry[] {
  if (reward && reel.some(({ special }) => special === reward.index)) return [...reel];
  const head = {
    kind: RewardType.item,
    id: reward?.item?.itemModelId ?? 0,
    count: Number(reward?.item?.num ?? 0),
    special: reward?.index ?? NOT_CHOSEN,
  };
  return [head, ...reel.slice(reel[0]?.special === undefined ? 0 : 1)];
}

export interface Spin {
  reels: ReelEntry[][];
  /** The entry that comes to rest in the upper row. */
  stops: number[];
}

/** Fills the reels for a draw: ten prizes land two on each, a single one on the middle reel. */
export function spinFor(
  shown: readonly (readonly ReelEntry[])[],
  jackpot: readonly ReelEntry[],
  drawn: readonly ReelEntry[],
): Spin {
  const isTen = drawn.length > 1;
  const reels = shown.map((entries, k) => {
    const single = k === MIDDLE ? drawn : [];
    return [...entries, ...jackpot, ...(isTen ? [drawn[k], drawn[k + REELS]].filter(Boolean) : single)];
  });
  const stops = reels.map(({ length }, k) => {
    if (isTen) return Math.max(length - 2, 0);
    return k === MIDDLE ? length - 1 : randomNum(0, length - 1);
  });
  return { reels, stops };
}
