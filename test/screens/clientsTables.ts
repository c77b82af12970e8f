import { buttons } from '../../sandbox/game/buttons';
import { Connection } from '../../sandbox/game/connection';
import { World } from '../../sandbox/game/world';
import { Table } from '../../src/data/config/table';
import { outside } from '../headless';

/*
 * The tables as the client reads them. The sandbox's server reads the same ones in this process: it finds them whole,
 * whatever the client misses.
 */

type Held = { readonly row: object };
type Rows = ReadonlyMap<unknown, Held>;
export type AnyTable = Table<unknown, object>;

/** How a table differs from what the server was made for. */
export type Lack =
  /** Of the rows that the client has asked for, every other one is missing. */
  | 'rows'
  /** No column has a text. */
  | 'texts'
  /** Lists have one entry or twelve, from column to column in turn. */
  | 'entries';

/** By table: the keys that were asked for, and the places in the code that asked. */
export type Reads = Map<AnyTable, { keys: Set<unknown>; places: Set<string> }>;

const wholeRows = Object.getOwnPropertyDescriptor(Table.prototype, 'rows')!.get as (this: AnyTable) => Rows;
const wholeValues = Table.prototype.values as (this: AnyTable) => readonly object[];

let serversTurns = 0;
let reads: Reads | undefined;
let poor: { readonly table: AnyTable; readonly rows: Rows; readonly values: readonly object[] } | undefined;

/** From now on the client's questions can be heard, and answered with less. */
export function standBeforeTables(): void {
  Object.defineProperty(Table.prototype, 'rows', {
    configurable: true,
    get(this: AnyTable) {
      if (serversTurns) return wholeRows.call(this);
      if (poor?.table === this) return poor.rows;
      return reads ? heard(this, reads) : wholeRows.call(this);
    },
  });
  Table.prototype.values = function (this: AnyTable) {
    if (serversTurns) return wholeValues.call(this);
    if (poor?.table === this) return poor.values;
    if (reads) noteRead(this, reads);
    return wholeValues.call(this);
  } as never;

  leaveToServer(Connection.prototype, 'receive', 'leave', 'enter', 'close');
  leaveToServer(World.prototype, 'act', 'actForAll', 'moveClock', 'startAfresh');
  for (const button of buttons()) button.act = asServer(button.act);
  const { machine } = outside.world;
  const { after } = machine;
  machine.after = (ms, run) => after(ms, asServer(run));
}

/** Tells what the client reads while `work` runs. */
export async function readsOf(work: () => Promise<unknown>): Promise<Reads> {
  const noted: Reads = new Map();
  reads = noted;
  try {
    await work();
  } finally {
    reads = undefined;
  }
  return noted;
}

/** Lets the client find less in one table until `giveBack`. */
export function take(table: AnyTable, lack: Lack, asked: ReadonlySet<unknown>): void {
  const whole = [...wholeRows.call(table)];
  // Some read all rows and find theirs among them.
  const named = asked.size ? [...asked] : whole.map(([key]) => key);
  const missing = new Set(named.filter((_, i) => i % 2 === 0));
  const rows = new Map(
    lack === 'rows'
      ? whole.filter(([key]) => !missing.has(key))
      : whole.map(([key, held]) => [key, poorer(held, lack)]),
  );
  const values = once(() => Array.from(rows.values(), held => held.row));
  poor = {
    table,
    rows,
    get values() {
      return values();
    },
  };
}

export const isWhole = (): boolean => !poor;

export function giveBack(): void {
  poor = undefined;
}

function leaveToServer<T extends object>(prototype: T, ...names: (keyof T)[]): void {
  for (const name of names) prototype[name] = asServer(prototype[name] as () => void) as T[keyof T];
}

function asServer<F extends (...args: never[]) => unknown>(work: F): F {
  return function (this: unknown, ...args: never[]) {
    serversTurns++;
    try {
      return work.apply(this, args);
    } finally {
      serversTurns--;
    }
  } as F;
}

function once<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => (made ??= { value: make() }).value;
}

const DOZEN = 12;
const LIST = /^[-\d.,;|_:]+$/;

function poorer(held: Held, lack: Lack): Held {
  const row = once(() => {
    const cells = Object.entries(held.row);
    return Object.fromEntries(
      cells.map(([column, cell], i) => [column, typeof cell === 'string' ? changed(cell, lack, i) : cell]),
    );
  });
  return {
    get row() {
      return row();
    },
  };
}

function changed(cell: string, lack: Lack, column: number): string {
  if (lack === 'texts') return '';
  const sign = LIST.test(cell) && [...'|;,'].find(one => cell.includes(one));
  if (!sign) return cell;
  const entries = cell.split(sign);
  const isPair = sign === ',' && entries.length === 2;
  if (column % 2) return isPair ? cell : entries[0];
  return sign === ','
    ? cell
    : Array.from({ length: DOZEN }, (_, i) => entries[i % entries.length]).join(sign);
}

/** The rows of a table, which note the keys that they are asked for. */
function heard(table: AnyTable, into: Reads): Rows {
  const rows = wholeRows.call(table);
  return new Proxy(rows, {
    get(_, name) {
      if (name === 'get')
        return (key: unknown) => {
          const held = rows.get(key);
          if (held) noteRead(table, into, key);
          return held;
        };
      const member = Reflect.get(rows, name, rows);
      return typeof member === 'function' ? member.bind(rows) : member;
    },
  });
}

function noteRead(table: AnyTable, into: Reads, key?: unknown): void {
  let read = into.get(table);
  if (!read) into.set(table, (read = { keys: new Set(), places: new Set() }));
  if (key !== undefined) read.keys.add(key);
  read.places.add(whoAsks());
}

const CALLERS = 3;
const FRAMES = 12;

function whoAsks(): string {
  const { prepareStackTrace, stackTraceLimit } = Error;
  Error.stackTraceLimit = FRAMES;
  Error.prepareStackTrace = (_, frames) =>
    frames
      .map(frame => `${frame.getFileName()}:${frame.getLineNumber()}`)
      .filter(place => place.includes('/src/') && !place.includes('/config/table.ts'))
      .slice(0, CALLERS)
      .join(' ');
  const place = String(new Error().stack);
  Object.assign(Error, { prepareStackTrace, stackTraceLimit });
  return place;
}
