/*
 * Pins how far the bar of an order's track is filled, by score and by stage.
 */
import { expect, test } from 'vitest';
import type { OrderLevel } from '../../config/secretOrderMgr';
import { progressByScore, progressByStage } from './orderProgress';

const levels = (column: 'q_need_num' | 'q_need_stage', ...needs: number[]) =>
  needs.map(
    (need, i) => ({ q_id: i + 1, q_need_num: 0, q_need_stage: 0, [column]: need }) as unknown as OrderLevel,
  );

// For 150 the first of two gaps is half done: (0 + 50 / 100) / 2 = 0.25.
test.each([
  [50, [0, 0, 100]],
  [100, [0, 1, 200]],
  [150, [0.25, 1, 200]],
  [350, [1, 3, 300]],
])('a score of %i fills the bar of its track', (score, values) => {
  expect(progressByScore(levels('q_need_num', 100, 200, 300), score)).toEqual(values);
});

// 20001 has place 3, halfway between the places 2 and 4 of the two levels.
test.each([
  [10001, 0],
  [20001, 0.5],
  [20002, 1],
])('stage %i counts by its place, not by its id', (stage, progress) => {
  const placeOf = (id: number) => [10001, 10002, 20001, 20002].indexOf(id) + 1;
  expect(progressByStage(levels('q_need_stage', 10002, 20002), stage, placeOf)).toEqual([progress]);
});
