/*
 * Checks the choice of the first day shown by the login dialog, and the share and entries of the
 * level track. A string such as '2110' gives one state for each day.
 */
import { expect, it } from 'vitest';
import { rewardEntries, trackShare } from './homerTrack';
import { _setDefaultInfo } from './loginDays';

const days = (states: string) => [...states].map((state, i) => ({ day: i + 1, state: Number(state) }));

it.each([
  ['a login reward before an extra one', '2110', '0020', [0, 1]],
  ['a paid extra gift before one to buy', '3311', '1200', [1, 2]],
  ['an extra gift to buy', '3333', '3331', [1, 4]],
  ['the last day when all are claimed', '3333', '3333', [0, 4]],
  ['the first day when none is', '1111', '0000', [0, 1]],
])('the login opens on %s', (_, login, extra, chosen) => {
  expect(_setDefaultInfo([days(login), days(extra)])).toEqual(chosen);
});

it('the level track fills from its first target to its last', () => {
  // Targets may come unsorted: 250 between 100 and 600 gives 150 / 500 = 0.3.
  expect([250, 50, 900].map(points => trackShare(points, [300, 100, 600]))).toEqual([0.3, 0, 1]);
  expect(trackShare(250, [100])).toBe(0);
  expect(rewardEntries([',7'])).toEqual([[1, 7, 0]]);
});
