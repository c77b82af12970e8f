/*
 * Answers requests to sell one stack or many from the bag, and stocks a veteran's bag with stones,
 * gear and pieces.
 */
import { q_item } from '../../src/data/config/itemTables';
import { oneKeySale } from '../../src/data/nodes/bag/godEquipment';
import { sum } from '../../src/framework/mathUtils';
import { ReqOnekeySellItemMsg, ReqSellItemMsg } from '../../src/protocol/items';
import { AMULET, gearId, piecesOf } from '../content/gear';
import { BREAKTHROUGH_STONE, GOLD } from '../content/items';
import { findStack, itemsOf, takeFrom } from './bag';
import { on, type Turn } from './handlers';
import { forVeteran } from './veteran';
import { giveInPassing, stock } from './wallet';

/** Sells what the player has of these, and tells him once what that brought. */
function sell(turn: Turn, stacks: readonly { itemId: bigint; num: number }[]): void {
  // A stack that is not found is left out, and the others are sold all the same. The outer
  // brackets are needed because `flatMap` takes one level away, and the pair must stay whole.
  const sold = stacks.flatMap(({ itemId, num }) => {
    const stack = findStack(turn.player, itemId, num);
    return stack ? [[stack, num] as const] : [];
  });
  // An item without a price counts as 0. Three at 50 and two at 20 bring 190 in one sum.
  const gold = sum(sold.map(([{ item }, count]) => count * (q_item.get(item)?.q_sell_price ?? 0)));
  takeFrom(turn, sold);
  if (gold) giveInPassing(turn, `${GOLD},${gold}`);
}

on(ReqSellItemMsg, (turn, { itemId, count }) => sell(turn, [{ itemId, num: count }]));

// The request brings filters, not items; the choice is made here, from the player's own bag.
on(ReqOnekeySellItemMsg, (turn, { type, star, quality }) =>
  sell(turn, oneKeySale(itemsOf(turn.player), type, star, quality).equips),
);

forVeteran(turn => {
  stock(
    turn,
    `${BREAKTHROUGH_STONE},5000;1500460001,25;1500460002,3;1500460003,1;1500470001,12;1500470002,2`,
  );
  // For part 5 both entries name the same id.
  for (const part of [1, 2, 3, 4, 5])
    stock(turn, `${gearId(part, part)},${part === AMULET ? 3 : 2};${gearId(part, 5)},1`);
  stock(turn, `${piecesOf(1001)},75;${piecesOf(1005)},30;${piecesOf(1008)},12`);
});
