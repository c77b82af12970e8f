/*
 * Checks the rules of the camp war that can be told without a screen: when an attack on a city is
 * refused and when the city is marked as a target, which tasks are listed and in what order, which
 * banner a streak earns, and that lots report their end once. The small builders make records with
 * just the fields that matter to a case, and the clock is stepped by hand.
 */
import { expect, test, vi } from 'vitest';
import { type Front, showsTarget, whyNoAttack } from '../../../data/nodes/campWar/attackRules';
import type { CampTask } from '../../../data/nodes/campWar/campArenaModel';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { clock } from '../../../platform/clock';
import { CampRendomEffect } from './campRendomEffect';
import { streakOf } from './feed';
import { shownTasks } from './rewards';

const GUARDED = 9;
/** A troop is on its way there. */
const AWAITED = 8;
/**
 * An enemy city with one troop, no protection and no roads, of which a case changes what it is
 * about. The cast hides the fields left out, so a rule that begins to read another one gets
 * undefined here.
 */
const city = (fields: Partial<CampCity>) =>
  ({
    id: 1,
    camp: 2,
    campInit: 2,
    isHeart: false,
    encampCount: 1,
    protectCDTime: 0,
    links: [],
    ...fields,
  }) as CampCity;
const ours = (fields: Partial<CampCity> = {}) => city({ camp: 1, ...fields });
const front = (period: number): Front => ({
  myCamp: 1,
  period,
  hasGuard: id => id === GUARDED,
  isStationing: id => id === AWAITED,
});

// A row holds the name, the fields of the target, the period, the expected refusal and the
// expected mark. No refusal does not imply a mark: an own city and a troop still on its way have
// neither.
test.each<[string, Partial<CampCity>, number, object | undefined, boolean]>([
  ['an own city, even while gathering', { camp: 1 }, 1, undefined, false],
  ['a neighbour between two wars', { links: [ours()] }, 0, { prompt: 115001 }, false],
  ['a neighbour while gathering', { links: [ours()] }, 1, { prompt: 115033 }, false],
  ['an empty enemy home', { isHeart: true, encampCount: 0, protectCDTime: 5 }, 2, { prompt: 115034 }, false],
  ['no road', { links: [city({})] }, 2, { tip: '115021' }, false],
  ['no troop next to it', { links: [ours({ encampCount: 0 })] }, 2, { prompt: 115031 }, false],
  ['a troop on its way next to it', { links: [ours({ id: AWAITED, encampCount: 0 })] }, 2, undefined, false],
  ['protection', { links: [ours()], protectCDTime: 5 }, 2, { tip: '115022' }, false],
  ['troops only under protection', { links: [ours({ protectCDTime: 5 })] }, 2, { prompt: 115035 }, false],
  ['a troop next to it', { links: [ours()] }, 2, undefined, true],
  ['a guard of another camp next to it', { links: [city({ id: GUARDED })] }, 3, undefined, false],
  ['the own home, lost', { isHeart: true, campInit: 1 }, 2, undefined, true],
])('attacking: %s', (_, fields, period, refusal, isMarked) => {
  expect([whyNoAttack(city(fields), front(period)), showsTarget(city(fields), front(period))]).toEqual([
    refusal,
    isMarked,
  ]);
});

test('a chain of tasks is shown up to its next one, and what can be claimed comes first', () => {
  const task = (q_type: number, q_sort: number, rewardState: number, progress = 0) =>
    ({ id: 10 * q_type + q_sort, rewardState, progress, info: { q_type, q_sort, q_num: 3 } }) as CampTask;
  const tasks = [
    task(1, 3, 0),
    task(1, 2, 0),
    task(1, 1, 1),
    task(2, 1, 0, 3),
    task(2, 2, 0, 3),
    task(3, 1, 1),
  ];
  // An id is ten times the type plus the place in the chain. 21 has reached 3 of 3 and comes
  // first, 12 is the next one of its chain so 13 stays hidden, and the claimed 11 and 31 come
  // last.
  expect(shownTasks(tasks).map(({ id }) => id)).toEqual([21, 12, 11, 31]);
});

test('the banner by the length of the streak', () => {
  expect([0, 5, 6, 11, 21, 50, 51].map(kills => streakOf(kills).word.at(-1)).join('')).toBe('2213456');
});

test('lots that are stopped early fall once', () => {
  const finish = vi.fn();
  const lots = new CampRendomEffect(() => {}, finish);
  lots.play();
  lots.stop();
  lots.stop();
  // Goes past the whole second of a draw, so that a timer left behind by `stop` would have its
  // chance to fire.
  clock.step(2000);
  expect(finish).toHaveBeenCalledOnce();
});
