/*
 * Checks that one chest dialog can be shown again, both after its burst has ended and after it was
 * left halfway. Kinds count from 0, so the argument 1 belongs to box_2.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { type DisplayNode, stage } from '../../../platform/node';
import { getDialogWindowVO } from '../../framework/descriptors';
import { DevilBoxAnim } from './devilBoxAnim';

test('a second chest of a kind is to be seen, though the first has burst', () => {
  const { pass } = givenPlayer();
  const { dialog, part } = givenDialog(DevilBoxAnim, 1);
  const chest = part<DisplayNode>('box_2/box');
  dialog.onTapBeside!();
  // Long enough for the burst to run out, after which the dialog has removed itself.
  pass(2000);
  expect(dialog.hasParent).toBe(false);
  stage.add(dialog.View!);
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.DevilBoxAnim), { args: 1 }));
  expect([chest.alpha, chest.scaleX]).toEqual([1, 1]);
});

test('a chest that is left while it bursts leaves the next one closed', () => {
  const { pass } = givenPlayer();
  const { dialog, part } = givenDialog(DevilBoxAnim, 1);
  dialog.onTapBeside!();
  pass(100);
  dialog.onHideSelf();
  stage.add(dialog.View!);
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.DevilBoxAnim), { args: 1 }));
  // If the broken-off burst still ran, it would close the new showing or fade its chest within
  // this time.
  pass(2000);
  expect([dialog.hasParent, part<DisplayNode>('box_2/box').alpha]).toEqual([true, 1]);
});
