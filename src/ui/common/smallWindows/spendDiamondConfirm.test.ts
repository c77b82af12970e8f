/*
 * Checks that confirming a dearer purchase without the tick leaves an earlier price limit as it
 * was.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { getSpendDiamondConfirm, setSpendDiamondConfirm } from '../../framework/utils/confirmations';
import { SpendDiamondConfirm } from './spendDiamondConfirm';

test('who wants no more questions up to a price keeps that when he is asked for more', () => {
  givenPlayer();
  setSpendDiamondConfirm(false, 'sweep', 30);
  givenDialog(SpendDiamondConfirm, { type: 'sweep', cost: 100, msg: '', cb() {} }).tap('QD');
  // The limit stays at 30: a price of 30 asks no question, and 100, which is above it, still does.
  expect([30, 100].map(price => getSpendDiamondConfirm('sweep', price))).toEqual([false, true]);
});
