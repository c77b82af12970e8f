/*
 * Changes remembered objects, sends the account change through the shared hub, and compares them
 * with their state at the `ofPlayer` call.
 */
import { expect, test } from 'vitest';
import { clock } from '../platform/clock';
import { Message } from './message';
import { MsgDispatcher } from './msgDispatcher';
import { ofPlayer } from './ofPlayer';
import { Signal } from './signal';

class Purse {
  coins = 0;
  owner?: string;
  readonly changed = new Signal();
  readonly stacks = new Map([[1, { count: 5 }]]);
  list: readonly number[] = [1, 2];

  get isEmpty() {
    return !this.coins;
  }
}

const leave = () => MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);

test('what a player leaves is as it was before he came, and whoever shares it sees that', () => {
  const purse = ofPlayer(new Purse());
  const { stacks, list } = purse;
  let changes = 0;
  purse.changed.add(null, () => changes++);
  Object.assign(purse, { coins: 7, owner: 'Ann', list: [3], note: 'hers' });
  // Changes an object inside the map, so putting back the map's entries alone would leave the
  // count at 0.
  stacks.get(1)!.count = 0;
  stacks.set(2, { count: 1 });
  // The purse owns this timer, so leaving ends it; otherwise the step of 20 would raise coins to
  // 1.
  clock.once(10, purse, () => purse.coins++);

  leave();
  clock.step(20);
  expect({ ...purse, changed: undefined }).toEqual({ ...new Purse(), changed: undefined });
  expect([purse.stacks === stacks, purse.list === list]).toEqual([true, true]);
  purse.changed.dispatch();
  expect(changes).toBe(1);
});

test('the static fields of a class are forgotten, too', () => {
  class Window {
    static openedFor = 0;
  }
  // The class itself is the remembered object, and its static field is an own property like that
  // of an instance.
  ofPlayer(Window);
  Window.openedFor = 5;
  leave();
  expect(Window.openedFor).toBe(0);
});
