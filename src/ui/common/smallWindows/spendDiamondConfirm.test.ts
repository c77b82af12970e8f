import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { getSpendDiamondConfirm, setSpendDiamondConfirm } from '../../framework/utils/confirmations';
import { SpendDiamondConfirm } from './spendDiamondConfirm';

test('who wants no more questions up to a price keeps that when he is asked all the same, or for more', () => {
  givenPlayer();
  const sayYes = (cost: number) => {
    const { part, tap } = givenDialog(SpendDiamondConfirm, { type: 'sweep', cost, msg: '', cb() {} });
    const offersTick = part('CheckBox1').visible;
    tap('QD');
    return [offersTick, getSpendDiamondConfirm('sweep', 30)];
  };
  setSpendDiamondConfirm(false, 'sweep', 30);
  expect(sayYes(20)).toEqual([false, false]);
  expect(sayYes(100)).toEqual([true, false]);
});
