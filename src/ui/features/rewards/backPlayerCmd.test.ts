/*
 * Opens the dialog with a gift of one reward, lets the server tell of one with two, and expects
 * the open list to hold two items.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import type { List } from '../../../platform/kit/list';
import { ItemCountPairBG, ResBackGiftMsg } from '../../../protocol/benefits';
import { BackPlayerCmd } from './backPlayerCmd';

/**
 * Makes one reward of each number; only how many there are matters to the test.
 */
const gift = (...counts: number[]) =>
  new ResBackGiftMsg({ rewards: counts.map(itemCount => new ItemCountPairBG({ itemId: -1, itemCount })) });

test('the gift that the server offered last is the one in the open window', () => {
  const { tell } = givenPlayer();
  const { part } = givenDialog(BackPlayerCmd, gift(5));
  tell(gift(5, 6));
  expect(part<List>('ItemList').numItems).toBe(2);
});
