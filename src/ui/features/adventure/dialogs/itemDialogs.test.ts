/*
 * Opens the poison dialog for a player in whose scene no troop stands, taps the button and expects
 * the tip that nobody is here as the single one.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../../test/givenDialog';
import { givenPlayer } from '../../../../../test/givenPlayer';
import { q_advthings } from '../../../../data/config/adventure/advTables';
import { lang } from '../../../../framework/utils/lang';
import { AdvUseItemDlg2 } from './itemDialogs';

test('who has poison where no troop stands isn’t told to choose one', () => {
  const { tips } = givenPlayer();
  const { tap } = givenDialog(AdvUseItemDlg2, q_advthings.drawn(0));
  tap('button');
  expect(tips).toEqual([lang('nobodyHere')]);
});
