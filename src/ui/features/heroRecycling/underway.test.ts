/*
 * Drives `Underway` with the game clock and the shared `orders`, to check that neither a lost
 * answer nor a refusal blocks the next deed, and that an old answer can't end a newer deed.
 */
import { expect, test, vi } from 'vitest';
import { orders } from '../../../core/orders';
import { clock } from '../../../platform/clock';
import { type Conclude, Underway } from './underway';

test('an answer that comes late ends its own deed only, not one that the player has begun since', () => {
  const underway = new Underway();
  let concludeFirst: Conclude = () => true;
  underway.begin(conclude => (concludeFirst = conclude));
  underway.end();
  const send = vi.fn();
  underway.begin(send, 950);
  expect(concludeFirst()).toBe(false);
  clock.step(1000);
  expect(send).toHaveBeenCalledOnce();
  expect([send.mock.lastCall?.[0](), underway.isBusy]).toEqual([true, false]);
});

test('a deed whose answer was lost with the connection keeps the next one from nothing', () => {
  const underway = new Underway();
  underway.begin(() => {});
  clock.step(4000);
  expect(underway.isBusy).toBe(true);
  orders.begin();
  expect(underway.begin(() => {})).toBe(true);
  // By now 6000 ms have passed since the first deed but only 2000 since the second, so the first
  // one's time must not count any more.
  clock.step(2000);
  expect(underway.isBusy).toBe(true);
});

test('a deed that the server has refused keeps the next one from nothing', () => {
  let answer = () => {};
  let isHandled = false;
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => (answer = then));
  vi.spyOn(orders, 'hasHandledSince').mockImplementation(() => isHandled);
  const refused = vi.fn();
  const underway = new Underway(refused);
  underway.begin(() => {});
  // It has only looked something up, and the deed itself is still on its way.
  answer();
  expect(underway.isBusy).toBe(true);
  isHandled = true;
  answer();
  // The look after the answer has stopped the repeated one, so the silence is reported once,
  // however long the clock runs on.
  clock.step(6000);
  expect([underway.isBusy, refused.mock.calls.length]).toEqual([false, 1]);
});
