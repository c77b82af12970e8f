/*
 * Plays through the buying of one item that is sold for a week, a month or for good, and checks
 * from the item messages how long it lasts and from the wallet that a useless purchase costs
 * nothing.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import type { ItemInfo } from '../../src/protocol/itemRecords';
import { ResItemAddMsg, ResItemChangeMsg } from '../../src/protocol/items';
import { ReqBuyItemMsg } from '../../src/protocol/shop';
import { only, Visitor } from '../../test/visitor';
import { STRAW_HAT } from '../content/boxes';
import { DIAMONDS } from '../content/items';
import { amountOf, stock } from './wallet';

const TREASURES = 2;
const [week, month, forGood] = [2901, 2902, 2903];

test('who has something for a week and buys a month keeps it for longer, and nobody buys what he has for good', () => {
  const visitor = new Visitor();
  visitor.play();
  const { player, world } = visitor;
  world.act(player, turn => stock(turn, `${DIAMONDS},9000`));
  const buy = (shopId: number) => {
    const answers = visitor.ask(new ReqBuyItemMsg({ shopModelId: TREASURES, shopId, num: 1 }));
    const told: ItemInfo[] = [...only(answers, ResItemAddMsg), ...only(answers, ResItemChangeMsg)].map(
      one => one.item,
    );
    // The last message tells the final state. A refused purchase brings none, which gives the
    // zeros.
    const { num, lostTime } = told.at(-1) ?? { num: 0, lostTime: 0 };
    // `lostTime` is in seconds, and 0 means for good. The rest becomes whole days from now.
    return [num, lostTime && Math.round((lostTime * 1000 - world.now()) / DAY)];
  };
  // The month is added to the week, 7 + 30 = 37 days, while the number stays at 1.
  expect([buy(week), buy(month), buy(forGood)]).toEqual([
    [1, 7],
    [1, 37],
    [1, 0],
  ]);
  const diamonds = amountOf(player, DIAMONDS);
  // Already owned for good: no item is told, and the diamonds stay as they were.
  expect(buy(week)).toEqual([0, 0]);
  expect([amountOf(player, STRAW_HAT), amountOf(player, DIAMONDS)]).toEqual([1, diamonds]);
});
