/*
 * Checks which heroes are named as a loss and whom `leastMissed` picks first. Each test gives the
 * player a small set of gods, whose ids count from 1n in the order given, and then asks by id.
 * Names are set on the shared `q_god` rows, so that the expected texts can be written out.
 */
import { expect, test } from 'vitest';
import { givenGods } from '../../../test/givenGods';
import { services } from '../../framework/services';
import { q_god } from '../config/godTables';
import { heroTexts } from '../ownTexts/heroes';
import { leastMissed, lostByDismissal, lostWithHeroes } from './precious';

test('the last of a kind is named before he goes, and taken last, unless every summon brings others', () => {
  const rare = [1, 2, 2, 3, 3, 3].map(modelId => ({ modelId, starCnt: 4 }));
  const { gods } = givenGods([...rare, { modelId: 4, starCnt: 3 }]);
  services.texts.bringAlong(heroTexts);
  for (const model of q_god.values()) model.q_name = `kind ${model.q_id}`;

  // Heroes 3 and 6 stay for kinds 2 and 3, and hero 7 has 3 stars, too few to be missed.
  expect(lostWithHeroes([2n, 4n, 5n, 7n])).toEqual([]);
  expect(lostWithHeroes([1n, 2n, 3n])).toEqual(['your last kind 1', 'your last kind 2']);
  // Who becomes another of that kind still has one.
  expect(lostWithHeroes([2n, 3n], 2)).toEqual([]);

  const taken = (count: number, others: bigint[]) => leastMissed(gods, count, others).map(god => god.godId);
  // Heroes 2, 4 and 5 each leave a twin. After them only hero 7 goes without a loss.
  expect(taken(4, [])).toEqual([2n, 4n, 5n, 7n]);
  expect(taken(9, [])).toHaveLength(gods.length);
  // With hero 2 gone, hero 3 is the last of kind 2.
  expect(leastMissed(gods.slice(1, 4), 1, [2n])).not.toContain(gods[2]);
});

test('whoever has a twin of at least his stars is taken first, also where every summon brings such heroes', () => {
  const { gods } = givenGods([
    { modelId: 1, starCnt: 3 },
    { modelId: 1, starCnt: 2 },
    { modelId: 2, starCnt: 3 },
    { modelId: 2, starCnt: 4 },
    { modelId: 3, starCnt: 3 },
    { modelId: 3, starCnt: 3 },
  ]);
  const offered = gods.filter(({ starCnt }) => starCnt === 3);
  const taken = (count: number) => leastMissed(offered, count, []).map(({ godId }) => godId);
  // Hero 4 isn't offered but still counts as a twin of hero 3. Hero 2 has fewer stars than hero 1,
  // so he is none for him.
  expect(taken(2)).toEqual([3n, 5n]);
  expect(taken(3)).toEqual([3n, 5n, 1n]);
});

test('whoever is dismissed and isn’t easily had again is named with his stars, and equal heroes with their number', () => {
  const stars = [10, 4, 3, 5, 5, 3];
  givenGods(stars.map((starCnt, i) => ({ modelId: i < 3 ? 1 : 2, starCnt })));
  for (const model of q_god.values()) model.q_name = `kind ${model.q_id}`;
  expect(lostByDismissal([3n, 6n])).toEqual([]);
  // Named from most stars to fewest, whatever the order of the ids.
  expect(lostByDismissal([2n, 1n, 6n])).toEqual(['kind 1 10★', 'kind 1 4★']);
  expect(lostByDismissal([4n, 5n, 6n])).toEqual(['kind 2 5★ × 2']);
});
