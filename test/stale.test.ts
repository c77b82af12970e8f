import { expect, test } from 'vitest';
import { MINUTE } from '../src/framework/utils/durations';
import { outside, play } from './headless';
import { featuresWithSamples, samplesOf } from './screens/features';
import { Finder, LONG_CASES } from './stale/finder';
import { differences, exceptDrawnRows, exceptMoved, madeByMishap, type Seen, takenBack } from './stale/seen';
import { type Scene, scenesOf } from './stale/visits';

// A short round. `npm run stale` tries all there is.

/** Purchases, presents and an order: what looks undone is done again. The end of a season, prices, and a chest that bursts. */
const SHARPEST = [
  'abyss / the stage rewards',
  'abyss / the zones / before the server has told',
  'campaign / the map / right after the login',
  'chat / a line for the horn',
  'corps / bread for the soldiers / CorpsUseItem/n4',
  'crossArena / the standing / the end of PageCmd/MShow/ArenaCrossMain/time',
  'heroDetail / gold for diamonds',
  'extraRank / an opponent is found / ExRankMatchDlg/n5',
  'hallows / refining / other means',
  'heroGear / a hero without gear / tapped twice / GodInfoPageDialog/equip/wear',
  'heroGear / strengthening / other means',
  'mail / a mail with presents',
  'recharge / the first payment / FirstRe/n6',
  'smallWindows / a chest / DevilBoxAnim',
  'voyage / the order of the troops / a drag',
];

interface Round {
  /** Empty for all. */
  cases: readonly string[];
  /** How many processes share the work, and which one this is. */
  shares: number;
  share: number;
}

const isLong = !!process.env.STALE;
const round: Round = isLong ? JSON.parse(process.env.STALE!) : { cases: SHARPEST, share: 0, shares: 1 };

/** The short round takes a minute or two, and longer on a busy machine. */
const timeout = isLong ? 0 : 6 * MINUTE;

test('what stays open is as true as what is opened anew', { timeout }, async () => {
  const { cases, share, shares } = round;
  // "guild" is no part of "guildWar", but the name of a deed may be cut short.
  const isPartOf = (one: string, whole: string) =>
    `${one} / `.startsWith(whole.includes(' / ') ? whole : `${whole} / `);
  // "* / A day later" is that on every screen, "guild / * / A day later" on each of a feature.
  const isEverywhere = (one: string, name = '') => {
    const [feature, rest] = one.split(/\* (?=\/ )/);
    return rest !== undefined && name.startsWith(feature);
  };
  const isWithin = (name: string, whole: string) =>
    isPartOf(name, whole) ||
    // Behind the name of a deed a fault says what went wrong.
    whole.startsWith(`${name}: `) ||
    (isEverywhere(whole, name) && `${name} / `.includes(`${whole.slice(whole.indexOf('*') + 1)} / `));
  const isWanted = (name: string) => {
    const long = LONG_CASES.find(one => `${name} / `.includes(` / ${one} / `));
    // Its single faults are known only when it runs.
    if (long)
      return cases.some(one => one.includes(` / ${long}`) && (isWithin(name, one) || isPartOf(one, name)));
    return !cases.length || cases.some(one => isWithin(name, one));
  };
  const finder = new Finder(cases.some(one => one.includes(' / ')) ? Infinity : undefined);
  // It loses the answers itself.
  outside.isGuessing = false;
  // The login's samples show its windows over a game that is running.
  const features = featuresWithSamples.filter(feature => feature !== 'login');
  await play();
  const scenes = await Promise.all(features.map(async one => scenesOf(one, await samplesOf(one))));
  for (const scene of shareOf(scenes, share, shares)) {
    const name = `${scene.feature} / ${scene.name}`;
    const holdsWanted =
      isWanted(name) || cases.some(one => one.startsWith(`${name} / `) || isEverywhere(one, name));
    if (!holdsWanted) continue;
    if (isLong) console.info(`SCREEN ${name}`);
    await finder.explore(scene, isWanted);
  }
  if (isLong) console.info(`FIGURES ${JSON.stringify({ ...finder.figures, stale: finder.faults.size })}`);
  else expect([...finder.faults].flat(2)).toEqual([]);
});

/**
 * A feature's scenes stay in one share, as the finder remembers what it has tried on a screen. Each feature has its turn
 * before the next scene of any: a round of hours may be broken off.
 */
function shareOf(features: readonly Scene[][], share: number, shares: number): Scene[] {
  const lots = Array.from({ length: shares }, (): Scene[] => []);
  for (const scenes of features.toSorted((a, b) => b.length - a.length))
    lots.toSorted((a, b) => a.length - b.length)[0].push(...scenes);
  return lots[share].toSorted((a, b) => a.place - b.place);
}

const shows = (count: string): Seen => new Map([['HornDialog', new Map([['/count', count]])]]);
const closed: Seen = new Map();

test.each([
  { what: 'an old count', old: '21', anew: '20', usual: '20', usualAnew: '20', isStale: true },
  { what: 'an old count of what closes by itself', old: '21', anew: '20', usualAnew: '20', isStale: true },
  { what: 'a chosen tab', old: 'Gifts', anew: 'All', usual: 'Gifts', usualAnew: 'All', isStale: false },
  {
    what: 'a countdown',
    old: '9 left',
    anew: '7 left',
    usual: '8 left',
    usualAnew: '6 left',
    isStale: false,
  },
  { what: 'what has closed', anew: '20', usual: '20', usualAnew: '20', isStale: false },
])('the finder knows $what', ({ old, anew, usual, usualAnew, isStale }) => {
  const [first, second, third] = [old, usual, usualAnew].map(one => (one ? shows(one) : closed));
  expect(madeByMishap(differences(first, shows(anew)), second, third).length > 0).toBe(isStale);
});

test('the finder knows what a screen says and takes back, and what only comes', () => {
  const seen = (places: Record<string, string>): Seen =>
    new Map([['HornDialog', new Map(Object.entries(places))]]);
  const early = seen({
    '/count': '"0 left"',
    '/wait': '"…"',
    '/title': '"Horn"',
    '/row/isLock': 'a picture',
    '/read': '"Read" in grey',
    '/claim': '"Claim"',
  });
  const told = seen({
    '/count': '"5 left"',
    '/title': '"Horn"',
    '/price': '"30"',
    '/read': '"Read"',
    '/claim': '"Claim" in grey',
  });
  expect(takenBack(early, told).map(one => one.place)).toEqual(['/count', '/row/isLock', '/read']);
});

const lists = (...rows: [name: string, count: string][]): Seen =>
  new Map([
    [
      'HornDialog',
      new Map(
        rows.flatMap(([name, count], i) => {
          const row = `/list/${i ? `#${i}` : ''}`;
          return [[`${row}/name`, `"${name}"`] as const, [`${row}/count`, `"${count}"`] as const];
        }),
      ),
    ],
  ]);

test('the finder knows rows that only stand elsewhere, and rows that are drawn anew at each opening', () => {
  const old = lists(['Ann', '3'], ['Ben', '5']);
  const [moved, changed] = [lists(['Ben', '5'], ['Ann', '3']), lists(['Ann', '3'], ['Ben', '4'])];
  expect(exceptMoved(old, moved, differences(old, moved))).toEqual([]);
  const found = exceptMoved(old, changed, differences(old, changed));
  expect(found).toMatchObject([{ place: '/list/#1/count' }]);
  expect(exceptDrawnRows(differences(old, lists(['Cleo', '3'], ['Ben', '5'])), found)).toEqual(found);
  expect(exceptDrawnRows(differences(old, lists(['Ann', '3'], ['Cleo', '5'])), found)).toEqual([]);
});

test('the finder knows rows of an endless list that have drifted out of view', () => {
  const seen = (...rows: [item: number, count: string][]): Seen =>
    new Map([['HornDialog', new Map(rows.map(([item, count]) => [`/list/@${item}/count`, `"${count}"`]))]]);
  const found = differences(seen([1, '3'], [2, '5'], [3, '7']), seen([2, '5'], [3, '8'], [4, '9']));
  expect(found).toMatchObject([{ place: '/list/@3/count' }]);
});
