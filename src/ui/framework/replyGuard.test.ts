import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../platform/clock';
import { ReplyGuard } from './replyGuard';

let guard: ReplyGuard;
const waiting = () => ['a', 'b', undefined].map(thing => guard.waitsFor(thing));

beforeEach(() => {
  clock.reset();
  guard = new ReplyGuard();
});

test('another thing need not wait, however soon it is tapped', () => {
  guard.begin('a');
  expect(waiting()).toEqual([true, false, true]);
  clock.step(600);
  expect(waiting()).toEqual([true, false, true]);
  clock.step(2500);
  expect(waiting()).toEqual([false, false, false]);
});

test('what concerns all keeps them waiting until its reply', () => {
  guard.begin();
  clock.step(600);
  expect(waiting()).toEqual([true, true, true]);
  guard.end();
  expect(waiting()).toEqual([false, false, false]);
});
