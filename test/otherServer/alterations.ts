import { ByteBuffer } from '../../src/framework/byteBuffer';
import {
  type Field,
  type FieldKind,
  i32,
  i64,
  type ListKind,
  type RecordClass,
  type WireRecord,
} from '../../src/protocol/wire';

/*
 * What another server may tell in place of the sandbox, and keep the protocol: nothing in a list, or far more than a
 * screen holds, no counts or large ones, and times that have passed.
 */

const LONG = 60;
const LARGE = 87_654_321;
const COUNTS =
  /(nums?|counts?|cnt|times\d?|money|gold|crystal|scores?|points?|power|vit|resource|hurt|damage|value|amount|floor|contribution)$/i;
const TIMES = /(time|tick|cd|timestamp)$/i;
/** Values for the places of a text, as many as that has. */
const VALUES = /^(params?|paramList|values?|condition)$/i;
/** A player's line has its writer, a wheel its prizes, and who has won between servers may turn cards. */
const NEVER_EMPTY = [
  'ChatInfoBean.sender',
  'ResTurntableBoxPanelMsg.infos',
  'ResCrossBattleRewardListMsg.rewardIds',
];
const ID = /id$/i;
const PLACE = /^(rank|index)$/i;

export type Values = WireRecord & Record<string, unknown>;

/** Gives another value for a field, or nothing where there is no other. */
export type Alteration = (record: Values, field: string, kind: Field) => unknown;

export const alterations: Readonly<Record<string, Alteration>> = {
  'is empty'(record, field, kind) {
    const isFull = isList(kind) && itemsOf(record, field).length > 0;
    return isFull && !VALUES.test(field) && !NEVER_EMPTY.includes(nameOf(record, field)) ? [] : undefined;
  },
  'is long'(record, field, kind) {
    if (!isList(kind) || !isRecord(kind.item)) return undefined;
    const items = itemsOf(record, field);
    const isOpen = items.length > 0 && items.length < LONG && ownIds(items[0]).length && !('pos' in items[0]);
    return isOpen ? lengthened(items) : undefined;
  },
  'is 0': (record, field, kind) =>
    COUNTS.test(field) && record[field] && isNumber(kind) ? kind.zero() : undefined,
  'is large'(record, field, kind) {
    if (!COUNTS.test(field) || !record[field]) return undefined;
    return kind === i64 ? BigInt(LARGE) : kind === i32 ? LARGE : undefined;
  },
  'is past': (record, field, kind) =>
    TIMES.test(field) && record[field] && isNumber(kind) ? kind.zero() : undefined,
};

/** Told with each login, in several ways. */
const MEANS = /^(gold|crystal|money)$/i;
const MORE_COUNTS = /(ticket|progress|left|used)$/i;

/**
 * A somewhat larger count: what a client takes for granted may be what the sandbox tells. Those of one message grow
 * differently, since a screen may show what is left between two.
 */
export const another: Alteration = (record, field, kind) => {
  if (!(COUNTS.test(field) || MORE_COUNTS.test(field)) || MEANS.test(field)) return undefined;
  const more = 1 + fieldsOf(record).findIndex(([name]) => name === field);
  if (kind === i64) return (record[field] as bigint) + BigInt(more);
  return kind === i32 ? Number(record[field]) + more : undefined;
};

/** The name of a field, whichever message it stands in. */
export const nameOf = (record: Values, field: string): string => `${record.constructor.name}.${field}`;

/** Looks at each field of a record, and of those within it. */
export function eachField(record: Values, visit: (record: Values, field: string, kind: Field) => void): void {
  for (const [field, kind] of fieldsOf(record)) {
    if (isRecord(kind)) eachField(record[field] as Values, visit);
    else if (isList(kind) && isRecord(kind.item))
      for (const one of itemsOf(record, field)) eachField(one, visit);
    visit(record, field, kind);
  }
}

/** The names of the fields of a message that an alteration would change. */
export function changeable(message: Values, alter: Alteration): string[] {
  const names = new Set<string>();
  eachField(message, (record, field, kind) => {
    if (alter(record, field, kind) !== undefined) names.add(nameOf(record, field));
  });
  return [...names];
}

const isList = (kind: Field): kind is ListKind<Field> => typeof kind === 'object' && 'item' in kind;
const isRecord = (kind: Field): kind is RecordClass => typeof kind === 'function';
const isNumber = (kind: Field): kind is FieldKind<unknown> =>
  typeof kind === 'object' && ['number', 'bigint'].includes(typeof kind.zero());
const itemsOf = (record: Values, field: string) => record[field] as readonly Values[];
const fieldsOf = (record: Values) =>
  Object.entries((record.constructor as unknown as { fields: Record<string, Field> }).fields);

/** Those of players, guilds and things: there may be any number of these. The rows of tables have shorter ones. */
const ownIds = (record: Values): (readonly [Values, string])[] =>
  fieldsOf(record).flatMap(([field, kind]) => {
    if (isRecord(kind)) return ownIds(record[field] as Values);
    return kind === i64 && ID.test(field) && record[field] ? [[record, field] as const] : [];
  });

let latestId = 880_000_000_000n;

function lengthened(items: readonly Values[]): Values[] {
  const added = Array.from({ length: LONG - items.length }, (_, i) => {
    const copy = copyOf(items[i % items.length]);
    const ids = new Map<unknown, bigint>();
    for (const [record, field] of ownIds(copy)) {
      const id = ids.get(record[field]) ?? ++latestId;
      ids.set(record[field], id);
      record[field] = id;
    }
    for (const [field] of fieldsOf(copy))
      if (PLACE.test(field) && copy[field]) copy[field] = items.length + i + 1;
    return copy;
  });
  return [...items, ...added];
}

function copyOf(record: Values): Values {
  const buffer = new ByteBuffer();
  record.write(buffer);
  buffer.position = 0;
  return new (record.constructor as RecordClass)(buffer) as Values;
}
