/*
 * Drives PassedSeconds by hand: `at` sets the server time and returns the seconds counted since
 * the call before. Each test starts with a new counter and a server that has not told its time.
 */
import { beforeEach, expect, test } from 'vitest';
import { sum } from '../mathUtils';
import { SECOND } from './durations';
import { GameUtils } from './gameUtils';
import { PassedSeconds } from './passedSeconds';

let passed: PassedSeconds;
const told = Date.UTC(2024, 5, 1);
const at = (time: number) => {
  GameUtils.ServerTime = time;
  return passed.take();
};

beforeEach(() => {
  passed = new PassedSeconds();
  GameUtils.ServerInitTime = 0;
});

test('seconds pass also during a sleep, but none when a new player first hears of the server’s time', () => {
  at(50);
  GameUtils.ServerInitTime = told / SECOND;
  // Fractions carry over: after 2080 the count stands at 2000, so 62,000 gives 60.
  expect([told, told + 1040, told + 2080, told + 62_000].map(at)).toEqual([0, 1, 1, 60]);
  // a server whose clock is behind
  expect([told, told + 1000].map(at)).toEqual([0, 1]);
});

test('seconds pass on a server that never tells its time', () => {
  expect([50, 1050, 2050].map(at)).toEqual([0, 1, 1]);
});

test('an uneven line, whose heartbeats put the clock back and forth, makes no countdown faster', () => {
  GameUtils.ServerInitTime = told / SECOND;
  // All delays are under a minute, so a step back yields zeros until the clock catches up.
  const delays = [0, 3000, 200, 1800, 0, 900];
  const seconds = Array.from({ length: 601 }, (_, i) =>
    at(told + i * SECOND - delays[Math.floor(i / 5) % 6]),
  );
  expect(sum(seconds)).toBe(600);
});
