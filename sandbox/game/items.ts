import { q_gift, q_item } from '../../src/data/config/itemTables';
import { oneKeySale } from '../../src/data/nodes/bag/godEquipment';
import {
  ReqOnekeySellItemMsg,
  ReqSellItemMsg,
  ReqUseItemMsg,
  ResUseItemSuccessMsg,
} from '../../src/protocol/items';
import { GOLD } from '../content/items';
import { findStack, itemsOf, takeFrom } from './bag';
import { on } from './handlers';
import { give } from './wallet';

on(ReqSellItemMsg, (turn, { itemId, count }) => {
  const stack = findStack(turn.player, itemId, count);
  if (!stack) return;
  takeFrom(turn, stack, count);
  give(turn, `${GOLD},${q_item.get(stack.item)?.q_sell_price ?? 0}`, count);
});

on(ReqUseItemMsg, (turn, { itemId, num }) => {
  const stack = findStack(turn.player, itemId, num);
  const gift = stack && q_gift.get(q_item.get(stack.item)?.q_gift ?? 0);
  if (!stack || !gift) return;
  takeFrom(turn, stack, num);
  give(turn, gift.q_gift_data, num);
  turn.send(new ResUseItemSuccessMsg({ itemModelId: stack.item, num }));
});

on(ReqOnekeySellItemMsg, (turn, { type, star, quality }) => {
  for (const { itemId, itemModelId, num } of oneKeySale(itemsOf(turn.player), type, star, quality).equips) {
    takeFrom(turn, findStack(turn.player, itemId, num)!, num);
    give(turn, `${GOLD},${q_item.get(itemModelId)?.q_sell_price ?? 0}`, num);
  }
});
