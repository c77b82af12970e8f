/*
 * Keeps the list of items a player has put on and turns their attributes into a bonus for his
 * heroes. An entry only counts while the bag still has the item, so both the bonus and the check
 * for wearing it twice go through the same filter.
 */
import { q_item } from '../../src/data/config/itemTables';
import { q_property } from '../../src/data/config/propertyTables';
import { GetNumArray } from '../../src/framework/utils/text';
import { prompts } from '../content/prompts';
import { countItems, itemName } from './bag';
import type { Turn } from './handlers';
import { sharedBonus } from './heroes';
import { keep, type Player } from './player';
import { notifyOfThings, refuse } from './refuse';

/** What a player has put on himself. It stays in his bag, and does its work for as long as he has it. */
const wardrobe = keep('wardrobe', () => [] as number[]);
const worn = (player: Player) => wardrobe(player).filter(item => countItems(player, item));

sharedBonus(player => {
  // The text is built once, and the function returned hands out that same text however often it is
  // called.
  const attributes = worn(player).map(attributesOf).join(';');
  return () => attributes;
});

/**
 * The item lists attribute ids, and the property table names the item's column that has each
 * value. Ids 3 and 7 with values 10 and 20 give "3,10;7,20".
 */
function attributesOf(id: number): string {
  const item = q_item.get(id);
  return GetNumArray(item?.q_relation_pro)
    .map(attribute => `${attribute},${Reflect.get(item!, q_property.get(attribute)!.q_property_goodskey)}`)
    .join(';');
}

export function putOn(turn: Turn, item: number): void {
  if (worn(turn.player).includes(item)) refuse(turn, prompts.alreadyWorn);
  else {
    wardrobe(turn.player).push(item);
    notifyOfThings(turn, prompts.putOn, itemName(item));
  }
}
