/*
 * Checks that the growth guide goes on filling its list after it has been shown again halfway.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../../test/given';
import { givenDialog } from '../../../../../test/givenDialog';
import { givenPlayer } from '../../../../../test/givenPlayer';
import { q_stronger_way } from '../../../../data/config/honourProtoManagers';
import type { List } from '../../../../platform/kit/list';
import { BecomeStrongerWindow } from './becomeStrongerWindow';

test('no entry is left out when the window is shown anew while it still fills', () => {
  const { pass } = givenPlayer();
  given(
    q_stronger_way,
    [1, 2, 3, 4, 5].map(q_id => ({ q_id })),
  );
  const { dialog, part } = givenDialog(BecomeStrongerWindow);
  // No time has passed yet, so entries are still waiting in the window's `rest` and have to
  // survive this call.
  dialog.renew(() => {});
  // Ample time for the entries, which are added one per frame.
  pass(1000);
  expect(part<List>('n8').numItems).toBe(5);
});
