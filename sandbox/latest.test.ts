/*
 * Fills a `Latest` beyond its limit of two: ben goes, because setting anna again moved her behind
 * him.
 */
import { expect, test } from 'vitest';
import { Latest } from './latest';

test('what strangers tell is remembered up to a number, and what was told again counts as new', () => {
  const latest = new Latest<string, number>(2);
  latest.set('anna', 1).set('ben', 2).set('anna', 3).set('carl', 4);
  expect([...latest]).toEqual([
    ['anna', 3],
    ['carl', 4],
  ]);
});
