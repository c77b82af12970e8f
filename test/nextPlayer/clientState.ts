import { hostPage } from '../../src/core/hostPage';
import { Table } from '../../src/data/config/table';
import { DataNode } from '../../src/data/nodes/dataNode';
import { BaseFight } from '../../src/fight/base/baseFight';
import { loadedTables } from '../../src/framework/loadedTables';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { SignalBase } from '../../src/framework/signal';

/** What the client's modules keep, by where it is: the module, its variable, and the fields that lead there. */
export type ClientState = ReadonlyMap<string, string>;

/** Files that keep what all players share, such as tables, views, pools and loaded code. */
const SHARED =
  /^(platform|engine_ext|protocol|d3|data\/(config|ownTexts)|ui\/(packages|effects)|fight\/(base|fighter|rules))\/|\/(resourceMgr|registry|samples)\.ts$/;
const PLAIN = [Object, Array, Map, Set, Function, Date];
const CONTENTS = [globalThis, hostPage, loadedTables];
/** Fights are made anew, and whoever listens is counted by the monkey. */
const LEFT_OUT = [Table, SignalBase, BaseFight, MsgDispatcher];

/** Stands for an object that came after the looks without `sees`. */
export const NEW = 'something new';
/** An object keeps the place at which it was seen first. */
const places = new WeakMap<object, string>();

/**
 * Looks through the variables of all modules. With `sees` it notes only of objects that were there before what they hold, and
 * hands over the others.
 */
export function clientState(sees?: (thing: object, place: string) => void): ClientState {
  const modules: ReadonlyMap<string, Record<string, unknown>> = Reflect.get(globalThis, 'openedModules');
  const variables = [...modules].flatMap(([file, held]) =>
    SHARED.test(file) ? [] : Object.keys(held).map(name => [`${file}: ${name}`, held[name]] as const),
  );
  const classes = new Set<unknown>([...PLAIN, ...variables.map(([, value]) => value)]);
  const isKept = (thing: object) =>
    (typeof thing === 'function' || classes.has(thing.constructor)) &&
    !LEFT_OUT.some(type => thing instanceof type);

  const state = new Map<string, string>();
  const queue: { thing: object; place: string; isNew: boolean }[] = [];
  const known = new Set<object>(CONTENTS);
  const note = (value: unknown, where: string, isInNew: boolean) => {
    if (!isObject(value)) {
      if (value !== undefined && !isInNew) state.set(where, String(value));
    } else if (isKept(value) && !known.has(value)) {
      known.add(value);
      const place = places.get(value) ?? (value instanceof DataNode ? value.constructor.name : where);
      const isNew = !!sees && !places.has(value);
      if (!sees) places.set(value, place);
      else if (isNew && !isInNew) state.set(where, NEW);
      queue.push({ thing: value, place, isNew });
    }
  };
  for (const [place, value] of variables) note(value, place, false);
  for (const { thing, place, isNew } of queue) {
    if (isNew) sees?.(thing, place);
    for (const [name, part] of partsOf(thing)) note(part, `${place}.${name}`, isNew);
  }
  return state;
}

const isObject = (value: unknown): value is object =>
  typeof value === 'function' || (typeof value === 'object' && value !== null);

function partsOf(thing: object): (readonly [name: string, value: unknown])[] {
  if (thing instanceof Date) return [['time', thing.getTime()]];
  if (thing instanceof Set) return [...thing].map(value => [nameOf(value), value]);
  if (thing instanceof Map)
    return [...thing].flatMap(([key, value]) => [
      [`key ${nameOf(key)}`, key],
      [nameOf(key), value],
    ]);
  const fields = Object.entries(Object.getOwnPropertyDescriptors(thing));
  const kept = fields.filter(
    ([name, { enumerable }]) => enumerable || (Array.isArray(thing) && name === 'length'),
  );
  return kept.map(([name, { value }]) => [name, value]);
}

const nameOf = (key: unknown) => (isObject(key) ? 'object' : String(key));
