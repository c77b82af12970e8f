/*
 * Compares the spare hours from an item of the veteran's bag with a quick fight at the same stage,
 * so that both ways of earning stay in step.
 */
import { expect, test } from 'vitest';
import { ReqFastFightingResultMsg, ResFastFightingResultMsg } from '../../src/protocol/fastFight';
import { ReqUseItemMsg, ResUseItemSuccessMsg } from '../../src/protocol/items';
import { only, Visitor } from '../../test/visitor';
import { Box } from '../content/boxes';
import { GOLD, HERO_EXPERIENCE } from '../content/items';
import { itemsOf } from './bag';

test('two spare hours bring as much gold and hero experience as a quick fight of two hours', () => {
  const visitor = new Visitor();
  visitor.play('veteran');
  const [fight] = only(visitor.ask(new ReqFastFightingResultMsg()), ResFastFightingResultMsg);
  const { itemId } = itemsOf(visitor.player).find(item => item.itemModelId === Box.idle)!;
  const [card] = only(visitor.ask(new ReqUseItemMsg({ itemId, num: 1 })), ResUseItemSuccessMsg);
  const gained = (item: number) => card.gains.find(({ itemMId }) => itemMId === item)?.num;
  // With a bonus of zero the sums below would prove nothing about it.
  expect(fight.vipAdditionCrystal).toBeGreaterThan(0);
  // The item reports one sum, the fight its base and VIP parts apart.
  expect([gained(GOLD), gained(HERO_EXPERIENCE)]).toEqual([
    fight.money + fight.vipAdditionMoney,
    fight.crystal + fight.vipAdditionCrystal,
  ]);
});
