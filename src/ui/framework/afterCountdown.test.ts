/*
 * Runs `afterCountdown` on a stepped clock for 60 seconds and notes when it asks. `watch`
 * simulates the countdown and the time an answer takes.
 */
import { beforeEach, expect, test } from 'vitest';
import { orders } from '../../core/orders';
import { clock } from '../../platform/clock';
import { afterCountdown } from './afterCountdown';

/** Seconds at which it was asked. */
let asked: number[];

beforeEach(() => {
  clock.reset();
  asked = [];
});

function watch(secondsLeft: (now: number) => number, roundTrip = 0) {
  const beat = (then = () => {}) => (roundTrip ? clock.once(roundTrip * 1000, {}, then) : then());
  orders.carrier = { send() {}, beat, onHeard() {} };
  const now = () => clock.now / 1000;
  const look = afterCountdown(
    () => secondsLeft(now()),
    () => asked.push(now()),
  );
  clock.loop(1000, asked, look);
  for (let second = 0; second < 60; second++) clock.step(1000);
}

test.each([
  ['is told as 0', (now: number) => Math.max(10 - now, 0)],
  ['was over before', (now: number) => -now],
])('what %s is asked for until there is a new time, with a pause after each answer', (_, old) => {
  for (const roundTrip of [0, 5]) {
    asked = [];
    clock.reset();
    watch(now => (asked.length < 3 ? old(now) : 100 - now), roundTrip);
    expect(asked).toHaveLength(3);
    // The pause starts at 1 second and triples at each question, so 3 and then 9 seconds follow
    // the answers.
    expect([asked[1] - asked[0], asked[2] - asked[1]]).toEqual([roundTrip + 3, roundTrip + 9]);
  }
});

test('what was over before is asked for by its screen, and again only if the answer brings no new time', () => {
  // The first look, at second 1, finds it overdue and waits for an answer due at 6. The new time
  // at 5 cancels the question.
  watch(now => (now < 5 ? -1 : 100 - now), 5);
  expect(asked).toEqual([]);
});

test('a countdown that begins anew by itself asks once, and what never ran not at all', () => {
  watch(now => (now < 10 ? 10 - now : 90_000 - now));
  // At 10 the time jumps from 1 to 89990, which counts as an end, and the question follows a
  // second later.
  expect(asked).toEqual([11]);
  watch(() => 0);
  expect(asked).toHaveLength(1);
});
