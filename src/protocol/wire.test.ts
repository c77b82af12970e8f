/*
 * Checks the wire format from three sides: each exported class survives a round trip, ids and
 * layouts keep to what the game server expects, and bad or oversized input is cut or refused. The
 * classes are gathered from the exports of the protocol index and filled with random samples by
 * kind of field, so a newly exported class is covered without a test of its own. The agreement
 * with the server is compared with a JSON file and with counts written out below.
 */
import { readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { ByteBuffer } from '../framework/byteBuffer';
import { MsgRegPool } from '../framework/msgRegPool';
import type { Field, Fields, WireRecord } from './index';
import * as protocol from './index';
import { messageClasses, registerMessages } from './register';

const { i8, i16, i32, i64, f32, str, words, amount, place, list, rec } = protocol;

interface WireClass {
  new (from?: object): WireRecord;
  name: string;
  fields: Fields;
}

/**
 * Classes extend what `rec` or `msg` returns, and `in` also finds the static `fields` they
 * inherit. Plain functions such as `list` have none and drop out.
 */
const isWireClass = (value: unknown): value is WireClass => typeof value === 'function' && 'fields' in value;
const classes = Object.values<unknown>(protocol).filter(isWireClass);

/**
 * The keys are the kind objects themselves, so `i32` and `place` need entries of their own. Each
 * sample has to survive its kind unchanged: `Math.fround` gives a number that fits in 32 bits,
 * `place` stays within its bound, and the texts hold characters of two and three bytes in UTF-8 to
 * tell byte lengths from character counts.
 */
const samples = new Map<Field, () => unknown>([
  [i8, () => Math.floor(Math.random() * 256) - 128],
  [i16, () => Math.floor(Math.random() * 65536) - 32768],
  [i32, () => Math.floor(Math.random() * 2 ** 32) - 2 ** 31],
  [amount, () => Math.floor(Math.random() * 2 ** 31)],
  [place, () => Math.floor(Math.random() * 65536) - 32768],
  [i64, () => BigInt.asIntN(64, BigInt(Math.floor(Math.random() * 2 ** 53)) * 4097n)],
  [f32, () => Math.fround(Math.random())],
  [str, () => `é中${Math.random()}`],
  [words, () => `é中${Math.random()}`],
]);

function sample(field: Field): unknown {
  if (isWireClass(field)) return filled(field);
  // Two items rather than one: if an item reads too many or too few bytes, the second comes out
  // wrong.
  if ('item' in field) return [sample(field.item as Field), sample(field.item as Field)];
  // A kind without a sample, such as a copy made by `chosen`, gives undefined, and the constructor
  // then puts the kind's zero in its place.
  return samples.get(field)?.();
}

function filled(type: WireClass) {
  const values = Object.entries(type.fields).map(([name, field]) => [name, sample(field)]);
  return new type(Object.fromEntries(values));
}

function bytesOf(record: WireRecord) {
  const buffer = new ByteBuffer();
  record.write(buffer);
  return buffer.bytes;
}

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

test('every message and record comes back as it was sent', () => {
  for (const type of classes) {
    const sent = filled(type);
    const buffer = new ByteBuffer(bytesOf(sent));
    expect(new type(buffer), type.name).toStrictEqual(sent);
    // Nothing may be left over, or the next record in a message would start at the wrong byte.
    expect(buffer.bytesLeft, type.name).toBe(0);
  }
});

describe('the agreement with the game server', () => {
  /** The classes whose fields and ids the server fixes; the others are ours to lay out. */
  const fixed: { messages: Record<string, number>; records: string[] } = JSON.parse(
    readFileSync(new URL('./fixedLayouts.json', import.meta.url), 'utf8'),
  );
  const ids = messageClasses.map(type => type.id);

  test('fixed ids and fields stay', () => {
    // Matches a subset: messages that the file doesn't list may exist, but a listed one must keep
    // its name and id.
    expect(Object.fromEntries(messageClasses.map(type => [type.name, type.id]))).toMatchObject(
      fixed.messages,
    );

    const names = new Set([...Object.keys(fixed.messages), ...fixed.records]);
    const kinds = classes.filter(type => names.has(type.name)).flatMap(type => Object.values(type.fields));
    const lists = kinds.flatMap(kind => ('item' in kind ? [kind.item as Field] : []));
    const plain = kinds.filter(kind => !('item' in kind));
    // Counts fields by the bytes they take. `bytesAs` turns `place` into `i32` and `words` into
    // `str` through `like`, so a mere change of bounds keeps the numbers, while one more `i32` in
    // a fixed class turns 997 into 998. Record classes match none of the six kinds and are counted
    // apart.
    const count = (fields: Field[]) =>
      [i8, i16, i32, i64, f32, str].map(kind => fields.filter(field => bytesAs(field) === kind).length);
    const bytesAs = (field: Field) => ('like' in field && field.like) || field;
    const why = 'count what the game server has added at the end; all else has to stay';
    expect({ plain: count(plain), records: plain.filter(isWireClass).length }, why).toEqual({
      plain: [142, 37, 997, 232, 2, 108],
      records: 115,
    });
    expect({ lists: count(lists), records: lists.filter(isWireClass).length }, why).toEqual({
      lists: [3, 0, 75, 35, 0, 25],
      records: 502,
    });
  });

  /** For a message that is to stand beside those of this id, with room for its answer or request. */
  const freeId = (id: number) => {
    const file = 1000 * Math.floor(id / 1000);
    const pairs = Array.from({ length: 99 }, (_, pair) => pair + 1);
    // Both the 100 and the 200 side must be free. For id 253103, if 14 is the first such pair, the
    // answer is 253000 + 100 + 14 = 253114; without a free pair it is undefined.
    const free = pairs.find(pair => !ids.includes(file + 100 + pair) && !ids.includes(file + 200 + pair));
    return free && file + 100 * Math.floor((id % 1000) / 100) + free;
  };

  test('an id belongs to one message and tells its direction', () => {
    const isShared = ({ id }: { id: number }) => ids.indexOf(id) !== ids.lastIndexOf(id);
    // Comparing texts with an empty list makes a failure print the clashing names along with an id
    // to use instead.
    expect(
      messageClasses.filter(isShared).map(({ name, id }) => `${name}: ${id}, but ${freeId(id)} is free`),
    ).toEqual([]);
    // this id is free for good: when it arrives the connection is broken
    expect(ids).not.toContain(300102);
    for (const { name, id } of messageClasses) {
      // The hundreds digit is the direction: 234203 % 1000 = 203 gives 2, to the server, and
      // 234104 gives 1, to the client.
      const toServer = Math.floor((id % 1000) / 100) === 2;
      if (!(name in fixed.messages)) expect(toServer, name).toBe(/^(Req|GmCommand)/.test(name));
    }
  });

  test('a request and its reply end in the same two digits', () => {
    const byName = new Map(messageClasses.map(type => [type.name, type.id]));
    for (const [name, id] of byName) {
      const reply = byName.get(name.replace(/^Req/, 'Res'));
      // A name without `Req` is its own "reply" after the replace, with a difference of 0, so the
      // check on the prefix is needed. Requests without a reply are passed over.
      if (reply && name.startsWith('Req')) expect(id - reply, name).toBe(100);
    }
  });
});

test('a framed request has exactly these bytes', () => {
  const request = new protocol.ReqCommonScriptMsgMsg({ scriptId: 7, scriptMethod: 'go' });
  const frame = new ByteBuffer();
  // Leaves 8 bytes for the length and the id, which are filled in afterwards. The body takes 4 + 6
  // + 2 = 12 bytes, so `length` is 20, and the header says 16 because it doesn't count its own
  // four bytes.
  frame.position = 8;
  request.write(frame);
  const length = frame.position;
  frame.position = 0;
  frame.W4B(length - 4);
  frame.W4B(request._id);
  expect(hex(frame.bytes)).toBe('00000010' + '000494b2' + '00000007' + '00000002676f' + '0000');
});

test('broken lists and short bodies are refused', () => {
  class Numbers extends rec({ numbers: list(i8) }) {}
  const tooLong = new Numbers({ numbers: Array(32768).fill(0) });
  expect(() => bytesOf(tooLong)).toThrow(RangeError);
  // In turn: a count of -1, a count of 2 with a single item, and no count at all.
  for (const body of [[0xff, 0xff], [0, 2, 1], []]) {
    expect(() => new Numbers(new ByteBuffer(Uint8Array.from(body)))).toThrow(RangeError);
  }
});

test('a client cuts what is too long, and drops a number that nobody should count up to', () => {
  class Line extends rec({ said: words, values: list(i8, 2), next: place }) {}
  const sent = (fields: object) => new ByteBuffer(bytesOf(new Line(fields)).slice());
  const long = { said: '中'.repeat(20_000), values: [1, 2, 3], next: 4 };
  const line = new Line(sent(long));
  // 2000 bytes hold 666 whole characters of three bytes. That `next` is still 4 shows that the
  // dropped text and item were read past, not left in the buffer.
  expect(line).toMatchObject({ said: '中'.repeat(666), values: [1, 2], next: 4 });
  expect(() => new Line(sent({ next: 2 ** 31 - 1 }))).toThrow(RangeError);
  // A run of line breaks becomes one space, however long it is.
  expect(new Line(sent({ said: 'a\nb\r\n\nc' })).said).toBe('a b c');

  // A server refuses them all.
  for (const fields of [{ said: long.said }, { values: long.values }, { next: -(2 ** 31) }])
    expect(() => new Line(Object.assign(sent(fields), { isStrict: true }))).toThrow(RangeError);
});

test('a purse that holds more than can be told is told as full', () => {
  const body = new ByteBuffer();
  // 2 ** 31 is one more than a signed 32-bit number holds and would arrive as a negative one.
  new protocol.ResGoldChangeMsg({ gold: 2 ** 31, diamond: 5 }).write(body);
  body.position = 0;
  expect(new protocol.ResGoldChangeMsg(body)).toMatchObject({ gold: 2 ** 31 - 1, diamond: 5 });
});

test('records travel as bytes inside others', () => {
  const help = new protocol.GuildHelpBean({ helpId: -5n, itemNum: 300 });
  const line = new protocol.ChatInfoBean({ subtype: 5, beanBytes: protocol.encodeBean(help) });
  const received = new protocol.ChatInfoBean(new ByteBuffer(bytesOf(line)));
  const type = protocol.chatBeans.get(received.subtype);
  expect(protocol.decodeBean(received.beanBytes, type)).toStrictEqual(help);
  expect(protocol.decodeBean(received.beanBytes, protocol.chatBeans.get(3))).toBeUndefined();
  // Bytes that end too early give undefined here, not the RangeError that reading a record
  // directly throws.
  expect(protocol.decodeBean(received.beanBytes.slice(1), type), 'cut short').toBeUndefined();
});

test('a message is made from its id', () => {
  // Has to come before the lookup, as it fills the pool.
  registerMessages();
  const message = MsgRegPool.Instance.getMessage(104226);
  expect(message).toBeInstanceOf(protocol.ResRonglianResultMsg);
  expect(message).toMatchObject({ _id: 104226, success: 0, items: [] });
});
