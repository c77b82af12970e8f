/*
 * Checks ProgressAnimation by the value and scale it reports while a stepped clock drives it.
 */
import { expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { ProgressAnimation } from './progressAnimation';

/**
 * A set, because the end of one movement and the start of the next report the same pair. The
 * clock's step equals the bar's duration, so a movement is done in one step.
 */
function watchedBar() {
  const ends = new Set<string>();
  const bar = new ProgressAnimation(new Component(), 100);
  bar.setUpdateCb((value, scale) => ends.add(`${value}/${scale}`));
  const run = () => {
    while (bar.isPlaying) clock.step(100);
    return [...ends];
  };
  return { bar, run };
}

test('at a new level the bar fills up, empties and rises on the new scale', () => {
  const { bar, run } = watchedBar();
  bar.play(30, 100);
  bar.play(20, 400, true);
  expect(run()).toEqual(['0/100', '30/100', '100/100', '0/400', '20/400']);
});

// The 1 starts at once and isn't waiting. Then 2, 3 and 4 fill the queue, 5 pushes out 2, and 6
// pushes out 3.
test('of many values that come at once, the last three are shown', () => {
  const { bar, run } = watchedBar();
  for (const value of [1, 2, 3, 4, 5, 6]) bar.play(value, 10);
  expect(run()).toEqual(['0/10', '1/10', '4/10', '5/10', '6/10']);
});
