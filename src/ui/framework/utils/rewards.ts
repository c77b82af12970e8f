import { q_globalcfg } from '../../../data/config/globalProto';
import { q_god } from '../../../data/config/godTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GetNumArray, numberPairs, split } from '../../../framework/utils/text';
import { ArenaRankDefGodInfo } from '../../../protocol/arena';
import { MChapterRewardItem } from '../../../protocol/chapter';
import { CrossArenaGodInfo } from '../../../protocol/crossArena';
import { CrossGvgGodInfo } from '../../../protocol/crossGuildWar';
import { ItemCountPairFF, ValueItemInfo } from '../../../protocol/itemRecords';
import { DefenceGod } from '../../../protocol/shownRecords';
import { TopArenaGod } from '../../../protocol/topArena';
import { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';

/** A reward as lists show it. */
export interface RewardEntry {
  /** 1 item, 2 hero */
  type: number;
  itemModelId: number;
  num: number;
  star: number;
}

const hero = 2;
/** Ids of items in the order in which rewards are listed, the last one first. */
const rewardOrder = 1015001;

/** The item or hero that anything stands for that can be a reward; 0 for anything else. */
export function getModelId(reward: unknown): number {
  if (typeof reward === 'number') return reward;
  if (typeof reward === 'string') return Number.parseInt(reward, 10) || 0;
  if (Array.isArray(reward)) return typeof reward[0] === 'object' ? 0 : getModelId(reward[0]);
  if (reward instanceof MChapterRewardItem) return reward.nItemId;
  if (reward instanceof ItemCountPairFF) return reward.itemId;
  if (reward instanceof ValueItemInfo) return reward.itemMId;
  const { itemModelId } = (reward ?? {}) as { itemModelId?: unknown };
  return Number(itemModelId) || 0;
}

/** Puts a list of rewards in the order in which the game shows them. */
export function SortItems<T>(rewards: T[]): T[] {
  const order = q_globalcfg.find(rewardOrder)?.q_val;
  if (!rewards.length || !order) return rewards;
  const ids = GetNumArray(order);
  const items = ItemProtoManager.Instance;
  const rank = (reward: T) => {
    const id = getModelId(reward);
    const item = items.getProto(id);
    const own = (reward as Partial<RewardEntry> | null)?.star;
    return [ids.indexOf(id), item?.q_quality ?? 0, own || (item?.q_star ?? 0)];
  };
  const ranks = new Map(rewards.map(reward => [reward, rank(reward)]));
  return rewards.sort((a, b) => {
    const [first, second] = [ranks.get(a)!, ranks.get(b)!];
    const differing = first.findIndex((value, i) => value !== second[i]);
    return differing < 0 ? 0 : second[differing] - first[differing];
  });
}

/** Rewards of texts "type,id,count,star" or "id,count", in order. Each hero stands for itself. */
export function string2Items(texts: readonly string[]): RewardEntry[] {
  return SortItems(
    texts.flatMap(text => {
      const numbers = GetNumArray(text);
      const [type, itemModelId = 0, num = 0, star = 0] = numbers.length > 2 ? numbers : [1, ...numbers];
      if (!itemModelId) return [];
      if (type !== hero) return [{ type, itemModelId, num, star }];
      const one = { type, itemModelId, num: 1, star: star || (q_god.find(itemModelId)?.q_initStar ?? 0) };
      return Array.from({ length: num }, () => one);
    }),
  );
}

/** Pairs of numbers "a,b;a,b" as a map. */
export function splitString2(text: string, between = ';', inside = ','): Map<number, number> {
  const entries =
    between === ';' && inside === ','
      ? numberPairs(text)
      : split(text, between).map(entry => split(entry, inside).map(Number));
  return new Map(entries.map(([key, value]) => [key, value ?? 0]));
}

/** Where each kind of record keeps its place in a troop. Places count from 1. */
const placeFields = new Map<unknown, string>([
  [DefenceGod, 'troopPos'],
  [ArenaRankDefGodInfo, 'troopPos'],
  [SglZoneGodElfInfo, 'index'],
  [CrossArenaGodInfo, 'pos'],
  [CrossGvgGodInfo, 'pos'],
  [TopArenaGod, 'pos'],
]);

/** The enemies of the twelve stars, which the client makes itself, have an `index`. Other records have no place. */
function placeOf(member: object): number {
  const field = 'read' in member ? placeFields.get(member.constructor) : 'index';
  return Number(field && Reflect.get(member, field)) || 0;
}

/**
 * Sorts heroes by their place in a troop, in the list itself. With slots it gives as many entries as there are, and
 * null for an empty one.
 */
export function setGodTroop<T extends object>(list: T[], slots = 5): (T | null)[] {
  list.sort((a, b) => (a.constructor === b.constructor ? placeOf(a) - placeOf(b) : 0));
  if (!slots) return list;
  return Array.from({ length: slots }, (_, i) =>
    slots === 5 ? (list.findLast(member => placeOf(member) === i + 1) ?? null) : (list[i] ?? null),
  );
}
