/*
 * Pins down how a row gains or loses empty places and how a limit cuts a troop.
 */
import { expect, test } from 'vitest';
import { firstGods, inPlaces } from './places';

test.each([
  [[0, 30, 0, 0, 27], 2, [30, 27]],
  [[0, 30, 0, 0, 0], 2, [0, 30]],
  [[30, 0, 0, 0, 27], 5, [30, 0, 0, 0, 27]],
  [[30], 3, [30, undefined, undefined]],
])('gods on %j are shown in %i places as %j', (standing, places, shown) => {
  expect(inPlaces(standing, places)).toEqual(shown);
});

// Zeros don't count towards the limit: in the second case 5n is the third god, so the cut falls at
// index 4.
test('a troop that may hold two gods takes the first two', () => {
  expect(firstGods([1n, 2n, 3n, 4n, 5n], 2)).toEqual([1n, 2n]);
  expect(firstGods([0n, 2n, 0n, 4n, 5n], 2)).toEqual([0n, 2n, 0n, 4n]);
  expect(firstGods([0n, 2n, 0n, 0n, 5n], 2)).toEqual([0n, 2n, 0n, 0n, 5n]);
});
