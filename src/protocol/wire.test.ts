import { expect, test } from 'vitest';
import { ByteBuffer } from '../framework/byteBuffer';
import type { Field, Fields } from './index';
import * as protocol from './index';

/** What stands between a message class and its bytes, read back from the tables of the classes themselves. */
interface WireClass {
  new (from?: object): { write(buffer: ByteBuffer): void; _id?: number };
  name: string;
  id?: number;
  fields: Fields;
}

const isWireClass = (value: unknown): value is WireClass => typeof value === 'function' && 'fields' in value;
const classes = Object.values<unknown>(protocol).filter(isWireClass);
const { i8, i16, i32, i64, f32, str } = protocol;

const samples = new Map<Field, () => unknown>([
  [i8, () => Math.floor(Math.random() * 256) - 128],
  [i16, () => Math.floor(Math.random() * 65536) - 32768],
  [i32, () => Math.floor(Math.random() * 2 ** 32) - 2 ** 31],
  [i64, () => BigInt.asIntN(64, BigInt(Math.floor(Math.random() * 2 ** 53)) * 4097n)],
  [f32, () => Math.fround(Math.random())],
  [str, () => `é中${Math.random()}`],
]);

function sample(field: Field): unknown {
  const plain = samples.get(field);
  if (plain) return plain();
  if (isWireClass(field)) return filled(field);
  const item = (field as { item?: Field }).item;
  return item ? [sample(item), sample(item)] : [];
}

function filled(type: WireClass): InstanceType<WireClass> {
  const values = Object.entries(type.fields).map(([name, field]) => [name, sample(field)]);
  return new type(Object.fromEntries(values));
}

test('every message and record comes back as it was sent', () => {
  for (const type of classes) {
    const sent = filled(type);
    const buffer = new ByteBuffer();
    sent.write(buffer);
    buffer.position = 0;
    expect(new type(buffer)).toStrictEqual(sent);
    expect(buffer.bytesLeft).toBe(0);
  }
});
