/*
 * Checks that `sumItems` merges repeated ids and puts negative ids last.
 */
import { expect, test } from 'vitest';
import { sumItems } from './itemSums';

test('sums list items by id, then currencies as they came', () => {
  expect(sumItems(['-2,1;5,10', '5,10;-1,7', '2,1']).join(';')).toBe('2,1;5,20;-2,1;-1,7');
});
