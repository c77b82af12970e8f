/*
 * Fills the same dragon dialog twice, first with a dragon from the table and then with an unlisted
 * one, to check that the name is emptied.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_dragon_main } from '../../../data/config/godLookTables';
import type { TextField } from '../../../platform/text/textField';
import { DragonOtherBean } from '../../../protocol/shownRecords';
import { CheckDragonParam } from '../../common/players/checkUtils';
import { CheckDragonDlg } from './checkDragonDlg';

test('the card of an unknown dragon shows nothing of the last one', () => {
  givenPlayer();
  // Only dragon 1 has a row. If fill skipped the name for dragon 2, 'Ember' would still stand
  // there.
  given(q_dragon_main, [{ q_id: 1, q_name: 'Ember' }]);
  const about = (dragonId: number) => [CheckDragonParam.getParam(new DragonOtherBean({ dragonId }))] as const;
  const { dialog, part } = givenDialog(CheckDragonDlg, about(1));
  dialog.fill(about(2));
  expect(part<TextField>('name').text).toBe('');
});
