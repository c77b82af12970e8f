import { q_item } from '../../src/data/config/itemTables';
import { q_property } from '../../src/data/config/propertyTables';
import { GetNumArray } from '../../src/framework/utils/text';
import { prompts } from '../content/prompts';
import { itemName, type Stack, takeFrom } from './bag';
import type { Turn } from './handlers';
import { sharedBonus } from './heroes';
import { keep } from './player';
import { notifyOfThings, refuse } from './refuse';

/** The items that a player wears himself. */
const worn = keep('wardrobe', () => [] as number[]);

sharedBonus(player => {
  const attributes = worn(player).map(attributesOf).join(';');
  return () => attributes;
});

function attributesOf(id: number): string {
  const item = q_item.get(id);
  return GetNumArray(item?.q_relation_pro)
    .map(attribute => `${attribute},${Reflect.get(item!, q_property.get(attribute)!.q_property_goodskey)}`)
    .join(';');
}

/** What he wears has left his bag for good. A second one of a kind would do nothing, and stays there. */
export function putOn(turn: Turn, stack: Stack): void {
  const own = worn(turn.player);
  if (own.includes(stack.item)) refuse(turn, prompts.alreadyWorn);
  else {
    takeFrom(turn, [[stack, 1]]);
    own.push(stack.item);
    notifyOfThings(turn, prompts.putOn, itemName(stack.item));
  }
}
