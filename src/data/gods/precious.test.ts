import { expect, test } from 'vitest';
import { givenGods } from '../../../test/givenGods';
import { q_god } from '../config/godTables';
import { leastMissed, lostWithHeroes } from './precious';

test('the last of a kind is named before he goes, and taken last', () => {
  const { gods } = givenGods([1, 2, 2, 3, 3, 3].map(modelId => ({ modelId })));
  for (const model of q_god.values()) model.q_name = `kind ${model.q_id}`;

  expect(lostWithHeroes([2n, 4n, 5n])).toEqual([]);
  expect(lostWithHeroes([1n, 2n, 3n])).toEqual(['kind 1', 'kind 2']);
  // Who becomes another of that kind still has one.
  expect(lostWithHeroes([2n, 3n], 2)).toEqual([]);

  const taken = (count: number, others: bigint[]) => leastMissed(gods, count, others).map(god => god.godId);
  expect(taken(3, [])).toEqual([2n, 4n, 5n]);
  expect(taken(9, [])).toHaveLength(gods.length);
  expect(leastMissed(gods.slice(1, 4), 1, [2n])).not.toContain(gods[2]);
});
