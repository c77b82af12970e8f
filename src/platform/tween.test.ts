/*
 * Checks that tweens started after a clock reset run, while those from before it stay where they
 * were.
 */
import { expect, test } from 'vitest';
import { clock } from './clock';
import { tween } from './tween';

test('a clock that is reset forgets its tweens, and runs those that come after', () => {
  const [old, late] = [{ x: 0 }, { x: 0 }];
  tween(old, { x: 100 }, 100);
  clock.step(50);
  clock.reset();
  tween(late, { x: 100 }, 100);
  clock.step(50);
  expect([old.x, late.x]).toEqual([50, 50]);
});
