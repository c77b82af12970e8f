/*
 * Exercises the hub through its public methods: local events by name first, then messages by id.
 * Every test starts with a new hub and an empty `calls` log. Handlers made by `note` write their
 * name and arguments there, so comparing the log checks order, arguments and number of calls at
 * once.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { type MessageClass, MsgDispatcher } from './msgDispatcher';

class ResAMsg {
  _id = 1101;
}
class ResBMsg {
  _id = 1102;
}
class NestedBean {}

let hub: MsgDispatcher;
let calls: unknown[];
const owner = {};
/**
 * Each call makes a new function, and the hub compares handlers by identity: keep the result to
 * add it again or remove it.
 */
const note =
  (name: string) =>
  (...args: unknown[]) =>
    calls.push([name, ...args]);

beforeEach(() => {
  hub = new MsgDispatcher();
  calls = [];
});

describe('local events', () => {
  // A lone null means no arguments, while 0 is kept. One list is spread, so passing [1, 2] as a
  // single argument takes [[1, 2]].
  test.each([
    [[], []],
    [[null], []],
    [[5], [5]],
    [[0], [0]],
    [[[1, 2]], [1, 2]],
    [
      [1, 2],
      [1, 2],
    ],
    [[[[1, 2]]], [[1, 2]]],
  ])('payload %j arrives as the arguments %j', (payload, args) => {
    hub.addListener('event', owner, note('a'));
    hub.sendEvent('event', ...payload);
    expect(calls).toEqual([['a', ...args]]);
  });

  // Adding a again gives b, a, and the once-registration follows: b, a, a. The first event uses
  // that one up, leaving b, a for the second.
  test('a pair is held once and moves to the end; a once-registration stands beside it', () => {
    const [a, b] = [note('a'), note('b')];
    hub.addListener('event', owner, a);
    hub.addListener('event', owner, b);
    hub.addListener('event', owner, a);
    hub.addListenerOnce('event', owner, a);
    hub.sendEvent('event');
    hub.sendEvent('event');
    expect(calls.flat()).toEqual(['b', 'a', 'a', 'b', 'a']);
  });

  test('handlers may add, remove and fail while the event runs', () => {
    const late = note('late');
    const removed = note('removed');
    // Removal marks the registration, so the running walk skips it; adding builds a new list, so
    // `late` isn't in this walk.
    hub.addListener('event', owner, () => {
      hub.removeListener('event', owner, removed);
      hub.addListener('event', owner, late);
      throw new Error('handler is broken');
    });
    hub.addListener('event', owner, removed);
    hub.addListener('event', owner, note('last'));
    hub.sendEvent('event');
    expect(calls).toEqual([['last']]);
    hub.removeListnerAll('event');
    hub.sendEvent('event');
    expect(calls).toHaveLength(1);
  });

  test('a handler runs on its caller', () => {
    const caller = {
      seen: 0,
      take(this: { seen: number }, value: number) {
        this.seen = value;
      },
    };
    hub.addListener('event', caller, caller.take);
    hub.sendEvent('event', 7);
    expect(caller.seen).toBe(7);
  });
});

describe('messages', () => {
  const arrive = (type: MessageClass) => {
    const message = new type();
    const { _id } = message as ResAMsg;
    hub.dispatchNet(_id, message);
    hub.dispatchNetOnce(_id, message);
  };

  test('a request goes out, and only the last of those who wait for its reply gets it', () => {
    const sent: unknown[] = [];
    hub.addListener(MsgDispatcher.SEND_NET_DATA, owner, message => sent.push(message));
    const request = new ResBMsg();
    hub.sendNetDataCallback(owner, note('first'), request, ResAMsg);
    // Takes over the wait for ResAMsg and opens a separate one for ResBMsg, which the first reply
    // leaves in place.
    hub.sendNetDataCallback({}, note('second'), request, ResAMsg, ResBMsg);
    expect(sent).toEqual([request, request]);
    arrive(ResAMsg);
    arrive(ResAMsg);
    expect(calls.flat()).toEqual(['second', new ResAMsg()]);
    arrive(ResBMsg);
    expect(calls).toHaveLength(2);
  });

  // The wait is deleted before the handler runs; deleted afterwards, it would take the new one
  // with it.
  test('a one-shot handler can wait again from inside its call', () => {
    const again = () => {
      calls.push('again');
      hub.addNetListenOnce(owner, again, ResAMsg);
    };
    again();
    arrive(ResAMsg);
    arrive(ResAMsg);
    expect(calls).toHaveLength(3);
    // Neither call ends the wait: this one names another caller, the next another class.
    hub.removeNetListenOnce1({}, ResAMsg);
    hub.removeNetListenOnce1(owner, ResBMsg);
    arrive(ResAMsg);
    expect(calls).toHaveLength(4);
    hub.removeNetListenOnce(owner);
    arrive(ResAMsg);
    expect(calls).toHaveLength(4);
  });

  test('a standing pair is bound once for each id, and a record class never', () => {
    const handler = note('a');
    hub.addNetListen(owner, handler, ResAMsg, ResAMsg, NestedBean, ResBMsg);
    arrive(ResAMsg);
    arrive(ResBMsg);
    expect(calls).toHaveLength(2);
  });

  test('removing an owner in the middle of a dispatch skips nobody else', () => {
    const [leaving, staying] = [{}, {}];
    hub.addNetListen(
      staying,
      () => {
        // The freed record is held back until the dispatch ends. Reused at once, it would bring
        // `late` into this walk in place of `gone`.
        hub.removeNetListen(leaving);
        // takes the record that has just been freed
        hub.addNetListen(staying, note('late'), ResAMsg);
        throw new Error('handler is broken');
      },
      ResAMsg,
    );
    hub.addNetListen(leaving, note('gone'), ResAMsg, ResBMsg);
    hub.addNetListen(staying, note('kept'), ResAMsg);
    arrive(ResAMsg);
    arrive(ResBMsg);
    expect(calls.map(call => (call as unknown[])[0])).toEqual(['kept']);
    hub.removeAllListener();
    arrive(ResAMsg);
    expect(calls).toHaveLength(1);
  });
});
