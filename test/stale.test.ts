import { expect, test } from 'vitest';
import { outside, play } from './headless';
import { featuresWithSamples, samplesOf } from './screens/features';
import { registered } from './screens/owners';
import { Finder } from './stale/finder';
import { differences, madeByMishap, type Seen } from './stale/seen';
import { scenesOf } from './stale/visits';

// A short round. `npm run stale` tries all there is.

/** Purchases, presents and an order: what looks undone is done again. And the end of a season. */
const SHARPEST = [
  'abyss / the stage rewards',
  'chat / a line for the horn',
  'corps / bread for the soldiers / CorpsUseItem/n4',
  'crossArena / the standing / the end of PageCmd/MShow/ArenaCrossMain/time',
  'heroDetail / gold for diamonds',
  'mail / a mail with presents',
  'recharge / the first payment / FirstRe/n6',
  'voyage / the order of the troops / a drag',
];

interface Round {
  /** Empty for all. */
  cases: readonly string[];
  /** Only every so many samples, from which one on. */
  shares: number;
  share: number;
}

const isLong = !!process.env.STALE;
const round: Round = isLong ? JSON.parse(process.env.STALE!) : { cases: SHARPEST, share: 0, shares: 1 };

test('what stays open is as true as what is opened anew', isLong ? { timeout: 0 } : {}, async () => {
  const { cases, share, shares } = round;
  // "guild" is no part of "guildWar", but the name of a deed may be cut short.
  const isPartOf = (one: string, whole: string) =>
    `${one} / `.startsWith(whole.includes(' / ') ? whole : `${whole} / `);
  const isWanted = (name: string) => !cases.length || cases.some(one => isPartOf(name, one));
  const finder = new Finder();
  // The login's samples show its windows over a game that is running.
  const features = featuresWithSamples.filter(feature => feature !== 'login');
  if (!cases.length) {
    await play();
    await Promise.all(registered().map(screen => screen.load()));
    outside.hasAllCode = true;
  }
  const scenes = await Promise.all(features.map(async one => scenesOf(one, await samplesOf(one))));
  for (const [i, scene] of scenes.flat().entries()) {
    const name = `${scene.feature} / ${scene.name}`;
    const holdsWanted = isWanted(name) || cases.some(one => one.startsWith(`${name} / `));
    if (i % shares === share && holdsWanted) await finder.explore(scene, isWanted);
  }
  if (isLong) console.info(`FIGURES ${JSON.stringify({ ...finder.figures, stale: finder.faults.size })}`);
  else expect([...finder.faults].flat(2)).toEqual([]);
});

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
