import { q_item } from '../../src/data/config/itemTables';
import { oneKeySale } from '../../src/data/nodes/bag/godEquipment';
import { ReqOnekeySellItemMsg, ReqSellItemMsg } from '../../src/protocol/items';
import { gearId, piecesOf } from '../content/gear';
import { BREAKTHROUGH_STONE, GOLD } from '../content/items';
import { findStack, itemsOf, takeFrom } from './bag';
import { on } from './handlers';
import { forVeteran } from './veteran';
import { give } from './wallet';

on(ReqSellItemMsg, (turn, { itemId, count }) => {
  const stack = findStack(turn.player, itemId, count);
  if (!stack) return;
  takeFrom(turn, stack, count);
  give(turn, `${GOLD},${q_item.get(stack.item)?.q_sell_price ?? 0}`, count);
});

on(ReqOnekeySellItemMsg, (turn, { type, star, quality }) => {
  for (const { itemId, itemModelId, num } of oneKeySale(itemsOf(turn.player), type, star, quality).equips) {
    takeFrom(turn, findStack(turn.player, itemId, num)!, num);
    give(turn, `${GOLD},${q_item.get(itemModelId)?.q_sell_price ?? 0}`, num);
  }
});

forVeteran(turn => {
  give(turn, `${BREAKTHROUGH_STONE},5000;1500460001,25;1500460002,3;1500460003,1;1500470001,12;1500470002,2`);
  for (const part of [1, 2, 3, 4, 5]) give(turn, `${gearId(part, part)},3;${gearId(part, 5)},1`);
  give(turn, `${piecesOf(1001)},75;${piecesOf(1005)},30;${piecesOf(1008)},12`);
});
