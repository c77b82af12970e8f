import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../platform/clock';
import { ReplyGuard } from './replyGuard';

beforeEach(() => clock.reset());

test.each([
  ['its reply', (guard: ReplyGuard) => guard.end()],
  ['three seconds without one', () => clock.step(2000)],
])('a button waits until %s', (_, pass) => {
  const guard = new ReplyGuard();
  guard.begin();
  clock.step(1000);
  expect(guard.waits).toBe(true);
  pass(guard);
  expect(guard.waits).toBe(false);
});
