/*
 * Picks the god equipment out of a bag, to list it in order or to work out a sale. Both functions
 * start from `pieces`, which pairs a stack with its config row, and neither changes the bag.
 */
import type { ItemInfo } from '../../../protocol/itemRecords';
import { q_godequip } from '../../config/gods/godEquipTables';
import { ARTIFACT, type Item, ItemType, q_item } from '../../config/itemTables';

interface Piece {
  stack: ItemInfo;
  item: Item;
}

function pieces(bag: readonly ItemInfo[]): Piece[] {
  return bag.flatMap(stack => {
    // Stacks without a row drop out here, so the code below can rely on `item`.
    const item = q_item.get(stack.itemModelId);
    return item?.q_type === ItemType.godEquipment ? [{ stack, item }] : [];
  });
}

/** The god equipment in a bag, of one part or of all (-1). Order 1 has the best first. */
export function godEquipList(bag: readonly ItemInfo[], kind: number, order: number): ItemInfo[] {
  // Turns only the grade round. Equal grades go by rising model either way, and artifacts ignore
  // the order altogether.
  const sign = order === 1 ? 1 : -1;
  return pieces(bag)
    .filter(({ item }) => kind === -1 || item.q_kind === kind)
    .sort((a, b) => (kind === ARTIFACT ? byQuality(a, b) : sign * byGrade(a, b) || byModel(a, b)))
    .map(({ stack }) => stack);
}

/**
 * With equal quality and stars the higher model comes first, unlike in `byGrade` lists.
 */
const byQuality = (a: Piece, b: Piece) =>
  b.item.q_quality - a.item.q_quality || b.item.q_star - a.item.q_star || -byModel(a, b);
const byGrade = (a: Piece, b: Piece) => gradeOf(b) - gradeOf(a);
const gradeOf = ({ stack }: Piece) => q_godequip.get(stack.itemModelId)?.q_grade ?? 0;
const byModel = (a: Piece, b: Piece) => a.stack.itemModelId - b.stack.itemModelId;

/** What selling at one touch would take: 1 all parts but artifacts, 2 artifacts, any other number both. */
export function oneKeySale(
  bag: readonly ItemInfo[],
  type: number,
  stars: readonly number[],
  qualities: readonly number[],
) {
  const sold = pieces(bag).filter(({ item }) => {
    // Empty `stars` or `qualities` match nothing, so nothing is sold.
    const isWanted = type === 2 ? item.q_kind === ARTIFACT : type !== 1 || item.q_kind !== ARTIFACT;
    return isWanted && qualities.includes(item.q_quality) && stars.includes(item.q_star);
  });
  return {
    equips: sold.map(({ stack }) => stack),
    getGold: sold.reduce((sum, { stack, item }) => sum + item.q_sell_price * stack.num, 0),
    sellEquipsNum: sold.reduce((sum, { stack }) => sum + stack.num, 0),
  };
}
