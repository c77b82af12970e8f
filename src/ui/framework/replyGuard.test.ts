/*
 * Checks what makes `ReplyGuard.waits` turn false, and that it gives its reason to the log during
 * a tap alone. The clock is stepped by hand, so no real time passes.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { orders } from '../../core/orders';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { ReqGodExchangeMsg } from '../../protocol/godExchange';
import { ReplyGuard } from './replyGuard';

beforeEach(() => {
  clock.reset();
  orders.begin(false);
});

// The second row adds 14,000 to the 1,000 ms stepped below: at exactly 15,000 `clock.now - since <
// PATIENCE` fails.
test.each([
  ['its reply', (guard: ReplyGuard) => guard.end()],
  ['15 seconds without one', () => clock.step(14_000)],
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
  // Keeps the `beat` callback uncalled, so the payment stays unanswered until the test runs it.
  orders.carrier = { send() {}, beat: then => (answer = then), onHeard() {} };
  const guard = new ReplyGuard();
  guard.begin();
  orders.send(new ReqGodExchangeMsg());
  clock.step(10_000);
  expect(guard.waits).toBe(true);
  answer!();
  // Just 10 of the 15 seconds have passed, so the answer ends the wait, not the time limit.
  expect(guard.waits).toBe(false);
});

test('the log names a waiting button as the reason of a tap, not each time that its look is drawn', () => {
  const say = vi.spyOn(H5Console, 'info').mockReturnValue();
  const guard = new ReplyGuard();
  guard.begin();
  expect([guard.waits, say.mock.calls.length]).toEqual([true, 0]);
  stage.once('click', () => void guard.waits);
  pointer.tap(0, 0);
  expect(say).toHaveBeenCalledOnce();
});
