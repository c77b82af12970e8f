/*
 * Checks `partingGap` with lines that fit, are parted already, or need another gap.
 */
import { expect, test } from 'vitest';
import { partingGap } from './partingGap';

// In the third row the third line would start at 260, but must start by 230 to show 20; two gaps
// share the 30, which leaves 15.
test.each<[what: string, sizes: number[], gap: number, view: number, expected: number]>([
  ['all fit', [100, 100, 100], 10, 320, 10],
  ['one is parted anyway', [100, 100, 100], 10, 270, 10],
  ['the edge lies between two: the next comes nearer', [100, 100, 100, 100], 30, 250, 15],
  ['there is no room for the next: the last moves on', [100, 100, 100, 100], 6, 206, 26],
  ['only one is in view', [100, 100], 0, 100, 0],
])('the gap when %s', (_, sizes, gap, view, expected) => {
  expect(partingGap(sizes, gap, view)).toBe(expected);
});
