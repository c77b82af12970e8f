/*
 * Checks what the trophy dialog says about known and unknown trophies, and about those of the
 * player and of others. Small tables replace the config, and the texts are read from the layout's
 * own parts: n8 for the name, n13 for the description and n15 for the note on a missing trophy.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_trophy } from '../../../data/config/honourProtoManagers';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_trophy_desc } from '../../../data/config/modeTextTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import type { TextField } from '../../../platform/text/textField';
import { HonorWallCupBean, ResHonorWallInfoMsg } from '../../../protocol/honorWall';
import { getDialogWindowVO } from '../../framework/descriptors';
import { EgoCup } from './egoCup';

test('a trophy that this client doesn’t know isn’t taken for the one before', () => {
  givenPlayer();
  given(q_trophy, [{ q_id: 1, q_name: 1, q_desc: 1, q_icon: 'ladle', q_exp: 10 }]);
  given(q_trophy_desc, [{ q_id: 1, q_name: 'Golden Ladle', q_desc: 'For a hundred soups.' }]);
  const { dialog, part } = givenDialog(EgoCup, { roleId: 5n, cupId: 1 });
  const texts = () => ['n8', 'n13'].map(name => part<TextField>(name).text);
  expect(texts()).toEqual(['Golden Ladle', 'For a hundred soups.']);
  // The table has no row for 2. The same dialog is filled again, so texts left from trophy 1 would
  // show.
  const args = { roleId: 5n, cupId: 2 };
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.EgoCup), { args }));
  expect(texts()).toEqual(['', '']);
});

test('a long description stays above the ways to the trophy', () => {
  givenPlayer();
  given(q_trophy, [{ q_id: 1, q_desc: 1 }]);
  // Twenty times 21 characters, far more than the field holds at its usual size.
  given(q_trophy_desc, [{ q_id: 1, q_desc: 'For a hundred soups. '.repeat(20) }]);
  const about = givenDialog(EgoCup, { roleId: 5n, cupId: 1 }).part<TextField>('n13');
  expect(about.textHeight).toBeLessThanOrEqual(about.height);
});

// The columns are the title, the owner, the trophy, the opening's others and the expected note.
// Only the last case has both the player's own id and a trophy missing from his list.
test.each([
  ['in his own line in the chat', 1n, 1, undefined, ''],
  ['on the wall of another', 5n, 1, 0, ''],
  ['that he lacks', 1n, 2, 0, 'Not won yet'],
])('only a trophy that the player lacks is called so: one %s', (_, roleId, cupId, others, words) => {
  const { tell } = givenPlayer({ personId: 1n });
  given(q_trophy, [{ q_id: 1 }, { q_id: 2 }]);
  given(q_lang, [{ q_id: '107412', q_text: 'Not won yet' }]);
  // The player owns trophy 1 alone. The message has to arrive before the dialog opens, since the
  // note is worked out while filling.
  tell(new ResHonorWallInfoMsg({ cups: [new HonorWallCupBean({ cupId: 1, time: 1n })] }));
  expect(givenDialog(EgoCup, { roleId, cupId }, { others }).part<TextField>('n15').text).toBe(words);
});
