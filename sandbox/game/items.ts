import { q_item } from '../../src/data/config/itemTables';
import { oneKeySale } from '../../src/data/nodes/bag/godEquipment';
import { ReqOnekeySellItemMsg, ReqSellItemMsg } from '../../src/protocol/items';
import { gearId, piecesOf } from '../content/gear';
import { BREAKTHROUGH_STONE, GOLD } from '../content/items';
import { findStack, itemsOf, takeFrom } from './bag';
import { on, type Turn } from './handlers';
import { forVeteran } from './veteran';
import { giveInPassing, stock } from './wallet';

/** Sells what the player has of these, and tells him once what that brought. */
function sell(turn: Turn, stacks: readonly { itemId: bigint; num: number }[]): void {
  let gold = 0;
  for (const { itemId, num } of stacks) {
    const stack = findStack(turn.player, itemId, num);
    if (!stack) continue;
    gold += num * (q_item.get(stack.item)?.q_sell_price ?? 0);
    takeFrom(turn, stack, num);
  }
  if (gold) giveInPassing(turn, `${GOLD},${gold}`);
}

on(ReqSellItemMsg, (turn, { itemId, count }) => sell(turn, [{ itemId, num: count }]));

on(ReqOnekeySellItemMsg, (turn, { type, star, quality }) =>
  sell(turn, oneKeySale(itemsOf(turn.player), type, star, quality).equips),
);

forVeteran(turn => {
  stock(
    turn,
    `${BREAKTHROUGH_STONE},5000;1500460001,25;1500460002,3;1500460003,1;1500470001,12;1500470002,2`,
  );
  for (const part of [1, 2, 3, 4, 5]) stock(turn, `${gearId(part, part)},3;${gearId(part, 5)},1`);
  stock(turn, `${piecesOf(1001)},75;${piecesOf(1005)},30;${piecesOf(1008)},12`);
});
