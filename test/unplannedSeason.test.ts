/*
 * Opens all functions and tells a season with stage -1 and the highest signed 64-bit start; red
 * point 205 must stay off.
 */
import { expect, test } from 'vitest';
import { BRSeasonBean, ResBRSeasonInfoMsg } from '../src/protocol/battleRoyale';
import { givenPlayer } from './givenPlayer';

test('no red point leads to a battle royale that is not planned', () => {
  const { data, tell } = givenPlayer({ level: 100 });
  data.FuncOpenData.funcHasOpen = () => true;
  tell(new ResBRSeasonInfoMsg({ season: new BRSeasonBean({ stageMId: -1, startTime: 2n ** 63n - 1n }) }));
  expect(data.RPData.hasRP(205)).toBe(false);
});
