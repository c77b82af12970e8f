/*
 * Checks that the chosen count survives a refill of the open dialog but not a new opening with
 * other goods.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_goods, q_legion } from '../../../data/config/honourProtoManagers';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { CorpsUseItem } from './corpsUseItem';

test('a player who has chosen many of one kind of goods begins with one of the next', () => {
  givenPlayer();
  given(q_legion, [{ q_id: 1, q_reward_daily_max: 100 }]);
  given(
    q_goods,
    [1, 2].map(q_id => ({ q_id, q_goods_id: q_id, q_quantity: 1, q_obtain: 5 })),
  );
  // Nine of either goods are held, enough for the 3 chosen below.
  vi.spyOn(ItemProtoManager.Instance, 'getBagNumByMid').mockReturnValue(9);
  const { dialog } = givenDialog(CorpsUseItem, 1);
  dialog.nowCount = 3;
  dialog.fill(1);
  // Filling alone keeps the 3; it is `onOpen` that forgets the count.
  expect(dialog.nowCount).toBe(3);
  dialog.reopen();
  dialog.fill(2);
  expect(dialog.nowCount).toBe(1);
});
