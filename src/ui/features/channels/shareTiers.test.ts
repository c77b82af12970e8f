/*
 * Checks shownTiers on a table of five tiers with a window of three.
 */
import { expect, test } from 'vitest';
import { shownTiers } from './shareTiers';

const tiers = [1, 3, 5, 10, 20].map(q_count => ({ q_id: q_count, q_count }));

test.each([
  ['from the first that is ahead', 4, [2, 2], [5, 10, 20]],
  ['none when all are claimed', 25, [2, 2, 2, 2, 2], []],
  ['filled up at the end of the table', 25, [2, 2, 2, 2, 1], [5, 10, 20]],
  ['without the claimed ones after a claimable first', 4, [1, 2], [1, 5, 10]],
  ['with the claimed ones after a later one', 6, [2, 1, 2], [3, 5, 10]],
])('the rewards for sharing are shown %s', (_, shares, states, shown) => {
  // A state list shorter than the table leaves the later tiers without an entry, as [2, 2] does
  // for 5, 10 and 20.
  const byId = new Map(states.map((state, i) => [tiers[i].q_id, state]));
  expect(shownTiers(tiers, byId, shares, 3).map(tier => tier.q_count)).toEqual(shown);
});
