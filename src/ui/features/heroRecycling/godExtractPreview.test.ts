/*
 * Checks that an open GodExtractPreview counts its refund again when a hero's level changes.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { q_god_lv } from '../../../data/config/godTables';
import type { List } from '../../../platform/kit/list';
import { ResGodLevelChangeMsg } from '../../../protocol/gods';
import { GodExtractPreview } from './godExtractPreview';

test('what a hero’s last level has cost comes back, too, though it is told when the preview is open', () => {
  const { tell } = givenGods([{ level: 1 }]);
  // Level 1 gives back 100 and level 2 gives back 200, so the two expected refunds can't be
  // mistaken for each other.
  given(
    q_god_lv,
    [1, 2].map(q_id => ({ q_id, q_refine: `-1,${100 * q_id}` })),
  );
  const { part } = givenDialog(GodExtractPreview, [[1n], () => {}]);
  const refund = () => part<List>('itemList').items;
  expect(refund()).toEqual([{ itemModelId: -1, num: 100 }]);
  // The dialog is not opened again; the new refund must come through its own listener.
  tell(new ResGodLevelChangeMsg({ godId: 1n, level: 2 }));
  expect(refund()).toEqual([{ itemModelId: -1, num: 200 }]);
});
