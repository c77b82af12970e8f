/*
 * Checks that a pack sold for money can be bought although its cost names an item: the dialog is
 * set up on a test stage, the button in its first row is clicked, and the callback has to be
 * called exactly once.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenStage } from '../../../../test/givenStage';
import { parseItem } from '../../../data/nodes/activities/activityRecords';
import {
  ActCommonGiftInfo,
  RestrictedBuyGiftInfo,
  SlotType,
} from '../../../data/nodes/activities/optionalReward';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { RestrictedBuyGiftDlg } from './restrictedBuyGiftDlg';

test('who buys a pack for money needs no item, though the pack names one', () => {
  const { pass } = givenStage();
  const gift = new ActCommonGiftInfo(SlotType.fixed, 1n);
  // Both are set on purpose: only together do they make the case in which the cost must not count
  // as the price.
  Object.assign(gift, { isRecharge: true, cost: parseItem('7,5') });
  const info = Object.assign(new RestrictedBuyGiftInfo(), { gifts: [gift] });
  let presses = 0;
  const { part } = givenDialog(RestrictedBuyGiftDlg, [info, () => {}], { callback: () => presses++ });
  // Lets time pass on the stage first, as the row is looked up right after.
  pass(1000);
  (part<List>('gifts').rowOf(0) as Component).child('button')!.emit('click', undefined as never);
  expect(presses).toBe(1);
});
