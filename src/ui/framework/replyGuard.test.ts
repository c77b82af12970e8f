import { beforeEach, expect, test } from 'vitest';
import { orders } from '../../core/orders';
import { clock } from '../../platform/clock';
import { ReqGodExchangeMsg } from '../../protocol/godExchange';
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

test('a button waits for its payment while the line stands still, and no longer', () => {
  let answer: (() => void) | undefined;
  orders.carrier = { send() {}, beat: then => (answer = then), onHeard() {} };
  const guard = new ReplyGuard();
  guard.begin();
  orders.send(new ReqGodExchangeMsg());
  clock.step(10_000);
  expect(guard.waits).toBe(true);
  answer!();
  expect(guard.waits).toBe(false);
});
