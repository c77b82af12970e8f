/*
 * One test opens the dialog over three table rows and checks that its list stays hidden until the
 * claimed ids arrive, then holds two rows.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_exped_target_reward } from '../../../data/config/campaignTables';
import type { List } from '../../../platform/kit/list';
import { ResExpedTargetInfosMsg } from '../../../protocol/expedition';
import { ExpedRewardsDlg } from './expedRewardsDlg';

test('the rewards for coming far are shown once the server has told which are claimed', () => {
  const { tell, pass } = givenPlayer();
  given(q_exped_target_reward, [
    { q_id: 1, q_type: 1 },
    { q_id: 2, q_type: 2 },
    { q_id: 3, q_type: 2 },
  ]);
  const { part } = givenDialog(ExpedRewardsDlg);
  const list = part<List>('tasks');
  expect(list.alpha).toBe(0);
  tell(new ResExpedTargetInfosMsg({ targetIds: [1] }));
  // The dialog puts its refresh off to the next frame, so time has to pass before the list is
  // filled.
  pass(100);
  expect([list.alpha, list.numItems]).toEqual([1, 2]);
});
