/*
 * Checks that the refund list of an open reset dialog follows a fill reply that arrives later. The
 * god starts with one charge in slot 1, and the reply then raises that to two.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { q_talent_potential } from '../../../data/config/gods/potenProtoMgr';
import type { List } from '../../../platform/kit/list';
import { GodTalentBean } from '../../../protocol/godRecords';
import { ResGodTalentFillMsg } from '../../../protocol/talent';
import { PotenReset } from './potenReset';

// One charge costs 10 of item 70. The list shows 9 at exp 1 and 18 at exp 2, so nine tenths of 10
// × exp come back.
test('what a charge has cost comes back, too, though it is answered when the reset is open', () => {
  const { tell, tellDetails } = givenGods([{}]);
  given(q_talent_potential, [{ q_id: 0, q_head: 5, q_charging1: '70,10' }]);
  tellDetails(1n, { talents: [new GodTalentBean({ slotId: 1, exp: 1 })] });
  const { part } = givenDialog(PotenReset, 1n, { others: 1 });
  const refund = () => part<List>('itemList').items;
  expect(refund()).toEqual([{ itemModelId: 70, num: 9 }]);
  tell(new ResGodTalentFillMsg({ godId: 1n, slotId: 1, exp: 2, crit: 1 }));
  expect(refund()).toEqual([{ itemModelId: 70, num: 18 }]);
});
