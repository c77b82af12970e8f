/*
 * Drives signals through listeners that add, remove, throw or dispatch again while a dispatch
 * runs. Each function made by `listener` appends its letter to `calls`, which `dispatched` empties
 * first, so the string it returns shows who was called and in what order.
 */
import { beforeEach, expect, test } from 'vitest';
import { type ListenerNode, ListenerNodePool, Signal, Signal1 } from './signal';

const owner = {};
let signal: Signal;
let calls: string;
const listener = (name: string, act?: () => void) => () => {
  calls += name;
  act?.();
};
const dispatched = () => {
  calls = '';
  signal.dispatch();
  return calls;
};

beforeEach(() => {
  signal = new Signal();
});

test('listeners may remove others and themselves while the signal dispatches', () => {
  const b = listener('b');
  const c = listener('c');
  // The removed nodes keep their `next`, so the running dispatch walks from a over the emptied b
  // and c to d.
  const a = listener('a', () => {
    signal.remove(owner, a);
    signal.remove(owner, b);
    signal.remove(owner, c);
  });
  for (const fn of [a, b, c, listener('d')]) signal.add(owner, fn);
  expect(dispatched()).toBe('ad');
  expect(dispatched()).toBe('d');
});

test('a listener added during a dispatch is called last by the next one', () => {
  const d = listener('d');
  let during = 0;
  signal.add(
    owner,
    listener('a', () => {
      signal.add(owner, d);
      // Still 2, because d waits in the list of additions until the outermost dispatch ends.
      during = signal.numListeners;
    }),
  );
  signal.add(owner, listener('b'));
  expect(dispatched()).toBe('ab');
  expect([during, signal.numListeners]).toEqual([2, 3]);
  expect(dispatched()).toBe('abd');
});

test('adding a pair again keeps its place and takes the new once', () => {
  const a = listener('a');
  signal.add(owner, a);
  signal.add(owner, listener('b'));
  // Another scope makes another pair, so this a is called after b and outlives the `once` given to
  // the first.
  signal.add({}, a);
  signal.add(owner, a, true);
  expect(dispatched()).toBe('aba');
  expect(dispatched()).toBe('ba');
  signal.removeAll();
  signal.add(owner, a);
  expect(dispatched()).toBe('a');
});

test('a dispatch inside a dispatch and a failing listener disturb nobody', () => {
  let depth = 0;
  const b = listener('b');
  signal.add(
    owner,
    listener('a', () => {
      // Only the outermost call dispatches again. The inner run gives "ac" without b, which is
      // removed by then, and the outer one adds its own c: "a" + "ac" + "c".
      if (depth++ === 0) signal.dispatch();
      signal.remove(owner, b);
      throw new Error('listener is broken');
    }),
  );
  signal.add(owner, b);
  signal.add(owner, listener('c'));
  expect(dispatched()).toBe('aacc');
  expect(dispatched()).toBe('ac');
});

test('nodes go back to the pool', () => {
  const made = new Set<ListenerNode>();
  class WatchedPool extends ListenerNodePool {
    override get() {
      const node = super.get();
      made.add(node);
      return node;
    }
  }
  class Watched extends Signal1<number> {
    protected override readonly listenerNodePool = new WatchedPool() as never;
  }
  const watched = new Watched();
  const values: number[] = [];
  const take = (value: number) => {
    values.push(value);
    watched.remove(owner, take);
  };
  for (let i = 0; i < 100; i++) {
    watched.add(owner, take);
    watched.dispatch(i);
  }
  expect(values).toHaveLength(100);
  // A node removed during a dispatch is released when that dispatch ends, so the next `add` gets
  // the same one back.
  expect(made.size).toBe(1);
});
