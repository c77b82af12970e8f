/*
 * Checks that a function's pack states are replaced as a whole and not merged, and that a pack
 * without a record has state 1.
 */
import { expect, test } from 'vitest';
import { InnerGiftInfo } from '../../../protocol/innerActivities';
import { CommonGiftData } from './innerCommonGiftNode';

test('a later list replaces the earlier one, and a pack that is not listed is on offer', () => {
  const data = new CommonGiftData();
  const sold = (qId: number) => new InnerGiftInfo({ qId, state: 2 });
  data.setInfo(7, [sold(1), sold(2)]);
  data.setInfo(7, [sold(2)]);
  // Function 8 has no list at all, so its pack 2 gives 1 although function 7 has sold its own.
  expect([data.getState(7, 1), data.getState(7, 2), data.getState(8, 2)]).toEqual([1, 2, 1]);
});
