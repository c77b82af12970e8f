import { services } from '../../../framework/services';
import { ItemInfo } from '../../../protocol/itemRecords';
import { GOLD } from '../currencies';
import { groupBy } from '../table';
import { held } from './costs';
import { partOf } from './equipWearing';
import { type GodEquip, q_godequip } from './godEquipTables';

// Making better equipment of lesser.

export const ComposeState = { planned: -1, noGold: 0, nothingToCompose: 1 } as const;
/** The items that raise the chance of job equipment, and by how much of 10000. One is spent for each try. */
export const JOB_CHARMS: Readonly<Record<number, number>> = { 1500500177: 2000, 1500500178: 4000 };
const WORST_FIRST = 0;

const composableByPart = q_godequip.derive(all =>
  groupBy(
    all.filter(equip => equip.q_previous && !equip.q_jobAttr),
    equip => partOf(equip.q_Id),
  ),
);

/** The pieces of a part that can be composed, without job equipment. */
export const getGodEquipsByPart = (part: number): number[] =>
  (composableByPart().get(part) ?? []).map(equip => equip.q_Id);

/** All job equipment, in the order in which it is shown. */
export function getOccupationEquipIds(): number[] {
  const jobOf = (equip: GodEquip) => Number(equip.q_jobAttr.split('|')[0]);
  const byPart = (a: GodEquip, b: GodEquip) => {
    const [first, second] = [partOf(a.q_Id), partOf(b.q_Id)];
    return first === undefined || second === undefined ? 0 : first - second;
  };
  return q_godequip
    .values()
    .filter(equip => equip.q_jobAttr)
    .sort(
      (a, b) =>
        a.q_quality - b.q_quality ||
        a.q_star - b.q_star ||
        jobOf(a) - jobOf(b) ||
        byPart(a, b) ||
        a.q_Id - b.q_Id,
    )
    .map(equip => equip.q_Id);
}

/**
 * What composing all of a part would make and cost, as far as the player's gold goes. Where it goes for none, the cost is
 * that of the cheapest.
 */
export function getOneKeyComposeGodEquips(part: number) {
  const arr: ItemInfo[] = [];
  const handled = new Set<number>();
  let costGold = 0;
  let cheapest = Infinity;
  for (const { itemModelId, num } of services.data.BagData.getGodEquipList(part, WORST_FIRST)) {
    const equip = q_godequip.get(itemModelId);
    if (handled.has(itemModelId) || !equip || equip.q_jobAttr) continue;
    handled.add(itemModelId);
    const chain = planChain(equip, num, handled, held(GOLD) - costGold);
    costGold += chain.spent;
    cheapest = Math.min(cheapest, chain.unpaid);
    for (const [id, made] of chain.made) if (made > 0) arr.push(new ItemInfo({ itemModelId: id, num: made }));
  }
  if (arr.length) return { arr, costGold, cannotState: ComposeState.planned };
  return cheapest < Infinity
    ? { arr, costGold: cheapest, cannotState: ComposeState.noGold }
    : { arr, costGold, cannotState: ComposeState.nothingToCompose };
}

/** Goes up from one piece, taking along what the bag holds of each higher one. `made` is how many more of each there are in the end, `unpaid` the price at which the gold ended. */
function planChain(first: GodEquip, firstCount: number, handled: Set<number>, purse: number) {
  const chain = { made: new Map<number, number>(), spent: 0, unpaid: Infinity };
  let equip: GodEquip | undefined = first;
  let count = firstCount;
  while (equip?.q_nextId && equip.q_alloy_costSelf > 0 && count >= equip.q_alloy_costSelf) {
    const { q_Id: id, q_nextId: next, q_alloy_costSelf: pieces, q_alloy_costGold: price }: GodEquip = equip;
    const possible = Math.floor(count / pieces);
    const gold = purse - chain.spent;
    const times = possible * price > gold ? Math.floor(gold / price) : possible;
    if (times <= 0) {
      chain.unpaid = price;
      break;
    }

    chain.made.set(id, (chain.made.get(id) ?? 0) - times * pieces);
    chain.made.set(next, times);
    chain.spent += times * price;
    if (times < possible) break;

    handled.add(next);
    count = held(next) + times;
    equip = q_godequip.get(next);
  }
  return chain;
}
