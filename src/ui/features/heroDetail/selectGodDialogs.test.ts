/*
 * Checks how long a choice in the model dialog lasts, by drawing it anew and then reopening it,
 * with the given callback collecting the answers.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { SelectGodDialog } from './selectGodDialogs';

test('a model stays chosen when the dialog is shown anew, and is forgotten at the next opening', () => {
  givenGods([]);
  const answers: number[] = [];
  const { dialog, tap } = givenDialog(SelectGodDialog, [[1, 2], 'Choose one.'], {
    callback: (id: number) => answers.push(id),
  });
  const fill = () => dialog.performDisplay(dialog.dataVO);
  tap('godList/choice1');
  dialog.renew(fill);
  tap('sure');
  expect(answers).toEqual([2]);
  dialog.reopen();
  fill();
  tap('sure');
  // Reopening has cleared the choice, so this tap adds no second answer.
  expect(answers).toEqual([2]);
});
