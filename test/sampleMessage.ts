/*
 * Builds a new instance of a message class and fills it from the class's own `fields`, going down
 * through nested records and lists until it reaches plain values.
 */
import type { Field, FieldKind, ListKind, RecordClass, WireRecord } from '../src/protocol/wire';

const isRecord = (field: Field): field is RecordClass => typeof field === 'function';
const isList = (field: FieldKind<unknown>): field is ListKind<Field> => 'item' in field;

/** A message with something in every field: ones, the text "1", and lists of one item. */
export function sampleMessage<M extends WireRecord>(type: RecordClass<M>): M {
  const { fields } = type as unknown as { fields: Record<string, Field> };
  const values = Object.entries(fields).map(([name, field]) => [name, sampleValue(field)]);
  return Object.assign(new type(), Object.fromEntries(values));
}

function sampleValue(field: Field): unknown {
  if (isRecord(field)) return sampleMessage(field);
  if (isList(field)) return [sampleValue(field.item)];
  // The kind's zero tells the leaf's type: a string gives '1', a bigint gives 1n, and everything
  // else, a boolean included, gives the number 1.
  const zero = field.zero();
  if (typeof zero === 'string') return '1';
  return typeof zero === 'bigint' ? 1n : 1;
}
