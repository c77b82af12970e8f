/*
 * Works out whether enough suit pieces are worn for a bonus of a given size, and which suit's
 * bonus that is. The result is written into the object itself, so a further call replaces it.
 */
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import type { Item } from '../../../../data/config/itemTables';
import { itemRow } from '../shared/parts';

const gear = GodEquipProtoManager.Instance;

const WHOLE_SUIT = 4;

/** Decides which suit's bonus some pieces switch on: that of the weakest among the best of them. */
export class EquipSuitInfo {
  sum = 0;
  suitId = 0;
  isAct = false;

  getEquipSuit(sum: number, _itemModelId: number, worn: readonly number[], suit: { q_suitId: number }): this {
    const bestFirst = worn
      .filter(id => gear.getGodEquipSlots().includes(gear.partOf(id) ?? 0) && gear.getGodEquip(id)?.q_suitId)
      .map(itemRow);
    if (sum < WHOLE_SUIT) bestFirst.sort((a, b) => weakerFirst(b, a));
    // With qualities 5, 5, 4 and 3, a bonus for two looks at 5 and 5 and takes a 5; one for four
    // takes the 3. Equal qualities are told apart by stars.
    const [weakest] = bestFirst.slice(0, sum).sort(weakerFirst);
    this.sum = sum;
    this.isAct = bestFirst.length >= sum;
    // With too few pieces the suit handed in is named instead, and weakest, which may then be
    // undefined, isn't read.
    this.suitId = (this.isAct && gear.getGodEquip(weakest.q_id)?.q_suitId) || suit.q_suitId;
    return this;
  }
}

const weakerFirst = (a: Item, b: Item) => a.q_quality - b.q_quality || a.q_star - b.q_star;
