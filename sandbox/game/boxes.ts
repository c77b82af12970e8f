/*
 * Turns a request to use a bag item into goods, heroes, a wheel or a worn fashion. The item's type
 * picks the path: three types have their own branch in the handler, and the rest go through
 * `contentsOf`, whose "id,count" string is then given and reported to the client. Checks come
 * before `takeFrom`, so a refused request leaves the stack as it was. A sample step stocks boxes
 * and pieces, both for a button and for the veteran.
 */
import { idleIncome } from '../../src/data/config/idleIncome';
import {
  type Item,
  ItemType,
  q_drop_item,
  q_gift,
  q_god_item,
  q_item,
  q_random_item,
} from '../../src/data/config/itemTables';
import { GetNumArray, numberPairs } from '../../src/framework/utils/text';
import { ComposeGod, ResComposeGodMsg } from '../../src/protocol/gods';
import { ReqUseItemMsg, ResUseItemSuccessMsg } from '../../src/protocol/items';
import { Box, FASHION, Pieces, STRAW_HAT } from '../content/boxes';
import { findStack, takeFrom } from './bag';
import { playerButton } from './buttons';
import { waitingStage } from './campaign';
import { on, type Turn } from './handlers';
import { addHero } from './heroes';
import { refuse } from './refuse';
import { openWheel } from './turntable';
import { forVeteran } from './veteran';
import { type Goods, give, stock, valueItems } from './wallet';
import { putOn } from './wardrobe';

// Using the items of the bag.

/** One of some rows, by their weights. */
export function drawLot({ world }: Turn, lots: readonly number[][], weightAt: number): number[] {
  // The roll is used up weight by weight until it falls below zero. With weights 10, 30 and 60, a
  // roll of 25 leaves 15, then -15, so the second row is drawn.
  let left = world.roll(lots.reduce((sum, lot) => sum + lot[weightAt], 0));
  return lots.find(lot => (left -= lot[weightAt]) < 0) ?? lots[0];
}

/** Gives what so many of an item hold, as "item,count;item,count"; nothing for a choice that isn't whole. */
function contentsOf(turn: Turn, item: Item, count: number, choices: readonly number[]): Goods | undefined {
  const times = (goods: readonly number[][]) => goods.map(([id, each]) => `${id},${each * count}`).join(';');
  switch (item.q_type) {
    case ItemType.randomGift: {
      const lots = numberPairs(q_random_item.get(item.q_id)?.q_reward);
      const drawn = new Map<number, number>();
      // Each unit gets its own draw, and equal ids are merged: 101 twice with 2 each and 205 once
      // with 1 end as "101,4;205,1".
      for (let i = 0; i < count; i++) {
        const [, id, each] = drawLot(turn, lots, 0);
        drawn.set(id, (drawn.get(id) ?? 0) + each);
      }
      return [...drawn].join(';');
    }
    case ItemType.rewardChoice: {
      const row = q_drop_item.get(item.q_id);
      // Choices are positions in the reward list, not item ids. A repeated or unknown position
      // adds no row, so the length check below refuses such a choice if it leaves too few.
      const chosen = numberPairs(row?.q_reward).filter((_, index) => choices.includes(index));
      return chosen.length === row?.q_select_num ? times(chosen) : undefined;
    }
    case ItemType.idleIncome:
      return idleIncome(item, count, {
        stageId: waitingStage(turn.player),
        vipLv: turn.player.vip,
      }).join(';');
    default: {
      const gift = q_gift.get(item.q_gift);
      return gift && times(numberPairs(gift.q_gift_data));
    }
  }
}

on(ReqUseItemMsg, (turn, { itemId, num, params }) => {
  const stack = findStack(turn.player, itemId, num);
  const item = stack && q_item.get(stack.item);
  if (!stack || !item) return refuse(turn);
  if (item.q_type === ItemType.turntable) return openWheel(turn, item.q_id);
  if (item.q_type === ItemType.godChoice) {
    const isOffered =
      params.length === 1 && GetNumArray(q_god_item.get(item.q_id)?.q_reward).includes(params[0]);
    if (!isOffered) return refuse(turn);
    takeFrom(turn, [[stack, num]]);
    return welcome(turn, num, () => params[0]);
  }
  if (item.q_type === FASHION) return putOn(turn, item.q_id);
  const goods = contentsOf(turn, item, num, params);
  // An empty string is still a valid result, so only undefined counts as a refusal.
  if (goods === undefined) return refuse(turn);
  takeFrom(turn, [[stack, num]]);
  give(turn, goods, { shownBy: ResUseItemSuccessMsg });
  turn.send(new ResUseItemSuccessMsg({ itemModelId: item.q_id, num, gains: valueItems(goods) }));
});

/** Adds heroes, and lets the client show them. */
export function welcome(turn: Turn, count: number, model: () => number): void {
  // `model` is called once per hero, so a caller may return a different one each time.
  const made = Array.from({ length: count }, () => addHero(turn, model()));
  turn.send(
    new ResComposeGodMsg({
      listModelId: made.map(hero => new ComposeGod({ godModelId: hero.model, star: hero.stars })),
    }),
  );
}

function giveBoxes(turn: Turn): void {
  for (const box of Object.values(Box)) stock(turn, `${box},5`);
  for (const pieces of Object.values(Pieces)) stock(turn, `${pieces},60`);
  stock(turn, `${STRAW_HAT},1`);
}
playerButton('Give', 'Boxes and pieces', giveBoxes);
forVeteran(giveBoxes);
