/*
 * Checks the bar's share and the odds text: at 1.6 against 3.5 the first player has 2.0 of 2.1, so
 * 95 per cent.
 */
import { expect, test } from 'vitest';
import { betRateProgress, oddsText } from './odds';

test.each([
  [1.5, 1.5, 50],
  [1.6, 3.5, 95],
  [1.5, 20, 98],
  [20, 1.5, 2],
])('odds of %d against %d give the first player %i per cent of the bar', (rate1, rate2, share) => {
  expect(Math.round(betRateProgress({ rate1, rate2 }))).toBe(share);
});

test('odds are cut after two decimals, without the noise of the wire', () => {
  expect([2.5, 1.23956, 1.8].map(rate => oddsText(Math.fround(rate)))).toEqual(['2.5', '1.23', '1.8']);
});
