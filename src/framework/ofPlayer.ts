import { clock } from '../platform/clock';
import { Message } from './message';
import { MsgDispatcher } from './msgDispatcher';
import { SignalBase } from './signal';

/**
 * Makes things forget each player: when he leaves his account, they become as they are now, with all that they hold, and
 * their timers end. The data nodes are made so by themselves. What else outlives an account and keeps something of it, such
 * as a module's variable or a static field, is made here:
 *
 *     const viewed = ofPlayer(new Set<number>());
 *     const opened = ofPlayer({ tab: 0 });
 */
export function ofPlayer<T extends object>(thing: T): T {
  MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, thing, remember(thing));
  return thing;
}

/** Owns the timers of which the player sees something though he has left their screen: they end with his account. */
export const thisPlayer = ofPlayer({});

/** Gives a function that makes the things as they are now. Whoever holds a part of them holds the same one afterwards. */
export function remember(...things: readonly object[]): () => void {
  const known = new Map<object, () => void>();
  const keep = (held: object) => {
    if (held instanceof SignalBase || known.has(held)) return;
    const { parts, restore } = stateOf(held);
    known.set(held, restore);
    for (const part of parts) if (typeof part === 'object' && part) keep(part);
  };
  for (const thing of things) keep(thing);
  return () => {
    for (const [held, restore] of known) {
      clock.clearAll(held);
      restore();
    }
  };
}

function stateOf(held: object): { parts: unknown[]; restore: () => void } {
  if (held instanceof Map) {
    const entries = [...held];
    const restore = () => {
      held.clear();
      for (const [key, value] of entries) held.set(key, value);
    };
    return { parts: entries.flat(), restore };
  }
  if (held instanceof Set) {
    const parts = [...held];
    const restore = () => {
      held.clear();
      for (const part of parts) held.add(part);
    };
    return { parts, restore };
  }
  if (Object.isFrozen(held)) return { parts: Object.values(held), restore() {} };
  if (Array.isArray(held)) {
    const parts = [...held];
    return { parts, restore: () => held.splice(0, held.length, ...parts) };
  }
  const fields = fieldsOf(held);
  const restore = () => {
    for (const name of Object.keys(fieldsOf(held))) if (!(name in fields)) Reflect.deleteProperty(held, name);
    Object.assign(held, fields);
  };
  return { parts: Object.values(fields), restore };
}

/** Without those that are worked out when they are read. */
function fieldsOf(held: object): Record<string, unknown> {
  const properties = Object.entries(Object.getOwnPropertyDescriptors(held));
  return Object.fromEntries(
    properties.flatMap(([name, one]) => (one.writable && one.enumerable ? [[name, one.value]] : [])),
  );
}
