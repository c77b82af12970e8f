import { ByteBuffer } from '../framework/byteBuffer';

/**
 * Wire messages and the records inside them are classes made by `msg` and `rec` from a table of fields. The
 * order of the fields is their order on the wire. A class is changed only by adding fields at its end, once all
 * servers send them: a message that ends too early is dropped. Older clients misread what follows a record that grew, so
 * what is new about a record goes into a list at the end of its message.
 *
 * Times: a 64-bit field holds milliseconds and a 32-bit one seconds, unless its class says otherwise.
 */

/*
 * What comes from outside is bounded here, by the kind of its field: lengths of texts and lists, and numbers that code
 * counts up to. A client cuts long texts and lists and drops a message with a number beyond its bound; the buffer of a
 * server is strict, and refuses them all.
 */

/** How one kind of field is made, written and read. */
export interface FieldKind<T> {
  /** The kind that has the same bytes, for one that only has other bounds. */
  readonly like?: FieldKind<T>;
  zero(): T;
  write(buffer: ByteBuffer, value: T): void;
  read(buffer: ByteBuffer): T;
}

export interface ListKind<F extends Field> extends FieldKind<ValueOf<F>[]> {
  readonly item: F;
}

export interface WireRecord {
  /** Appends the fields at the buffer's position. */
  write(buffer: ByteBuffer): void;
  /** Reads all fields from the buffer's position. Throws a RangeError when the bytes end too early. */
  read(buffer: ByteBuffer): void;
}

export interface WireMessage extends WireRecord {
  readonly _id: number;
}

export type RecordClass<R extends WireRecord = WireRecord> = new (from?: ByteBuffer) => R;
export type MessageClass<M extends WireMessage = WireMessage> = RecordClass<M> & { readonly id: number };

/** What a field may hold: a plain value, a list, or another record. */
// biome-ignore lint/suspicious/noExplicitAny: a kind is both written and read, so no narrower type fits all
export type Field = FieldKind<any> | RecordClass;
export type Fields = Record<string, Field>;
export type ValueOf<F> = F extends FieldKind<infer T> ? T : F extends RecordClass<infer R> ? R : never;
export type ValuesOf<F extends Fields> = { -readonly [K in keyof F]: ValueOf<F[K]> };

export const i8: FieldKind<number> = {
  zero: () => 0,
  write: (buffer, value) => buffer.WB(value),
  read: buffer => buffer.RB(),
};
export const i16: FieldKind<number> = {
  zero: () => 0,
  write: (buffer, value) => buffer.W2B(value),
  read: buffer => buffer.R2B(),
};
const LARGEST = 2 ** 31 - 1;
/** Whoever has more gold than fits is told of as much as does: else it would turn into debts. */
export const i32: FieldKind<number> = {
  zero: () => 0,
  write: (buffer, value) => buffer.W4B(Math.min(value, LARGEST)),
  read: buffer => buffer.R4B(),
};
export const i64: FieldKind<bigint> = {
  zero: () => 0n,
  write: (buffer, value) => buffer.WL(value),
  read: buffer => buffer.RL(),
};
export const f32: FieldKind<number> = {
  zero: () => 0,
  write: (buffer, value) => buffer.WF(value),
  read: buffer => buffer.RF(),
};
const LONGEST_LIST = 32767;
/** Bytes. */
const LONGEST_TEXT = 65535;
const LONGEST_WORDS = 2000;
const MOST_STEPS = 100_000;

/** A text of the server: news, letters, lists of values. */
export const str: FieldKind<string> = {
  zero: () => '',
  write: (buffer, value) => buffer.WS(value),
  read: buffer => buffer.RS(LONGEST_TEXT),
};
/** A name, or what a player has written: nobody makes his line in the lists of others as high as he likes. */
export const words: FieldKind<string> = {
  ...str,
  like: str,
  read: buffer => buffer.RS(LONGEST_WORDS).replace(/[\r\n]+/g, ' '),
};

/** A place in a list, a level or a number of stars: whatever code may count up to. */
export const place = within(-MOST_STEPS, MOST_STEPS);
/** How many of something are asked for. */
export const amount = within(0, LARGEST);
/** By how many levels something is raised. */
export const steps = within(0, MOST_STEPS);

function within(least: number, most: number): FieldKind<number> {
  return {
    ...i32,
    like: i32,
    read(buffer) {
      const value = buffer.R4B();
      if (value < least || value > most) throw new RangeError(`${value} isn't from ${least} to ${most}`);
      return value;
    },
  };
}

/** Items of one kind, and how many there may be. A record that may be missing is a list with one item or none. */
export function list<F extends Field>(item: F, longest = LONGEST_LIST): ListKind<F> {
  const { write, read } = kindOf<ValueOf<F>>(item);
  return {
    item,
    zero: () => [],
    write(buffer, items) {
      if (items.length > LONGEST_LIST) throw new RangeError(`A list can't hold ${items.length} items`);
      buffer.W2B(items.length);
      for (const value of items) write(buffer, value);
    },
    read(buffer) {
      const count = buffer.R2B();
      if (count < 0 || (buffer.isStrict && count > longest))
        throw new RangeError(`A list can't hold ${count} items`);
      const items: ValueOf<F>[] = [];
      for (let i = 0; i < count; i++) items.push(read(buffer));
      return count > longest ? items.slice(0, longest) : items;
    },
  };
}

const choices = new WeakSet<Field>([amount, steps]);

/** What may differ about a payment, such as the heroes that it uses up. With others it is still for the same thing. */
export function chosen<K extends Exclude<Field, RecordClass>>(kind: K): K {
  const choice = { like: kind, ...kind };
  choices.add(choice);
  return choice;
}

/** What a class made by `rec` or `msg` can do. */
export interface Generated<F extends Fields, R extends WireRecord> {
  /** Makes an object with the given values, or read from a buffer; what is missing is zero, empty or new. */
  new (from?: Partial<ValuesOf<F>> | ByteBuffer): ValuesOf<F> & R;
  readonly fields: F;
}

/** Makes the class of a record that stands inside messages. */
export function rec<F extends Fields>(fields: F) {
  return wireClass(fields) as unknown as Generated<F, WireRecord>;
}

/** Makes the class of a message with the id it travels under. */
export function msg<const Id extends number, F extends Fields>(id: Id, fields: F) {
  return wireClass(fields, id) as unknown as Generated<F, WireMessage & { readonly _id: Id }> & {
    readonly id: Id;
  };
}

const payments = new Set<number>();

/**
 * Makes the class of a request that takes money, items, heroes or a counted try, or that a second one like it undoes.
 * While the server hasn't handled one, the connection doesn't send the same again, nor for another amount or for other
 * heroes: the player has tapped twice.
 */
export function payment<const Id extends number, F extends Fields>(id: Id, fields: F) {
  payments.add(id);
  return msg(id, fields);
}

/**
 * Makes the class of a request that is granted once, such as one for a reward or for the way into a fight. It is sent as
 * a payment is, or the second of two taps would be refused before the player's eyes.
 */
export const claim = payment;

export const isPayment = ({ _id }: Pick<WireMessage, '_id'>): boolean => payments.has(_id);

/**
 * The payment as if nothing were chosen for it. Two that differ in their amounts alone are about the same thing, and what
 * more of it costs is known only when the server has handled the first.
 */
export function withoutChoices(payment: WireMessage): WireMessage {
  const { fields } = payment.constructor as unknown as { readonly fields: Fields };
  const names = Object.keys(fields).filter(name => !choices.has(fields[name]));
  return Object.assign(
    new (payment.constructor as MessageClass)(),
    ...names.map(name => ({ [name]: payment[name as keyof WireMessage] })),
  );
}

/** All that a message says, to compare it with another. */
export function wordingOf(message: WireMessage): string {
  const buffer = new ByteBuffer(16);
  message.write(buffer);
  return `${message._id} ${buffer.bytes.slice(0, buffer.position)}`;
}

const balances = new Set<number>();

/** Makes the class of what tells the player how many items or how much money he has now. */
export function balance<const Id extends number, F extends Fields>(id: Id, fields: F) {
  balances.add(id);
  return msg(id, fields);
}

export const isBalance = ({ _id }: Pick<WireMessage, '_id'>): boolean => balances.has(_id);

const reports = new Set<number>();

/**
 * Makes the class of a report: it says what has happened in the client, and nobody answers it. One that is lost with the
 * connection is told again after the next login.
 */
export function report<const Id extends number, F extends Fields>(id: Id, fields: F) {
  reports.add(id);
  return msg(id, fields);
}

/**
 * Makes the class of an order that says how something is to stand, such as a troop or a notice. Its window closes with
 * the tap, so it is told again as a report is. To say it twice changes nothing.
 */
export const setting = report;

export const isReport = ({ _id }: Pick<WireMessage, '_id'>): boolean => reports.has(_id);

function wireClass(fields: Fields, id?: number) {
  const names = Object.keys(fields);
  const kinds = names.map(name => kindOf<unknown>(fields[name]));
  let pattern: object | undefined;

  return class {
    static readonly fields = fields;
    static readonly id = id;
    [name: string]: unknown;

    constructor(from?: Record<string, unknown> | ByteBuffer) {
      if (id !== undefined) this._id = id;
      if (!pattern) {
        // Engines keep an object with many computed names as a slow and large table, unless one of its class
        // with defined properties is there to take after.
        pattern = this;
        for (const name of names) Object.defineProperty(this, name, property);
        pattern = new new.target();
      }
      if (from instanceof ByteBuffer) this.read(from);
      else for (let i = 0; i < names.length; i++) this[names[i]] = from?.[names[i]] ?? kinds[i].zero();
    }

    write(buffer: ByteBuffer) {
      for (let i = 0; i < names.length; i++) kinds[i].write(buffer, this[names[i]]);
    }

    read(buffer: ByteBuffer) {
      for (let i = 0; i < names.length; i++) this[names[i]] = kinds[i].read(buffer);
    }
  };
}

const property = { value: undefined, writable: true, enumerable: true, configurable: true };

function kindOf<T>(field: Field): FieldKind<T> {
  if (typeof field !== 'function') return field;
  return {
    zero: () => new field() as T,
    write: (buffer, value) => (value as WireRecord).write(buffer),
    read: buffer => new field(buffer) as T,
  };
}
