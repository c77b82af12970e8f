import { beforeAll, describe, expect, test } from 'vitest';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { PageUIType } from '../src/framework/pageUIType';
import { dialogs, pages } from '../src/ui/framework/registry';
import { askedFeatures, featuresWithSamples, samplesOf } from './screens/features';
import type { Conditions } from './screens/inspector';
import { registered, screensByFeature } from './screens/owners';

/*
 * Plays the samples of every feature as the veteran, and judges what they show. `npm run screens shop bag` does it for
 * some features alone, and says how to do it in Russian or with the longest values. screenFaults.test.ts shows what
 * counts as a fault.
 */

/** It shows nothing itself: it opens a dialog and closes. */
const HANDS_ON = `page ${PageUIType.godInfo}`;

const owned = await screensByFeature();
const { Inspector } = await import('./screens/inspector');
const conditions: Conditions = JSON.parse(process.env.SCREENS ?? '{}');
const inspector = new Inspector(conditions);
/** A screen that is opened for each table that it reads takes minutes. */
const patience = conditions.poorer ? { timeout: 0 } : {};

const known = [...new Set([...owned.keys(), ...featuresWithSamples])];
const asked = askedFeatures(known);

for (const feature of asked.length ? asked : known) {
  const samples = Object.entries(await samplesOf(feature));

  describe(feature, () => {
    let faults: unknown;
    beforeAll(async () => {
      faults = await inspector.arrive();
    });
    test('the veteran arrives', () => expect(faults).toEqual([]));

    for (const [name, sample] of samples) {
      test(name, patience, async () => expect((await inspector.inspect(sample)).join('\n')).toBe(''));
    }

    test.skipIf(conditions.poorer)('each of its screens has a sample', async () => {
      expect(
        await inspector.unseen((owned.get(feature) ?? []).filter(({ name }) => name !== HANDS_ON)),
      ).toEqual([]);
    });

    test.skipIf(conditions.poorer)('each kind of row in their lists has been drawn', async () => {
      expect(await inspector.undrawnRows(owned.get(feature) ?? [])).toEqual([]);
    });
  });
}

test.runIf(conditions.poorer && !asked.length)('a login', patience, async () => {
  expect((await inspector.inspectLogin()).join('\n')).toBe('');
});

describe.skipIf(asked.length)('the frame', () => {
  beforeAll(() => inspector.arrive());

  test('what a sample goes on from is played before it', async () => {
    const all = await Promise.all(featuresWithSamples.map(samplesOf));
    const lost = all.flatMap(samples => {
      const names = Object.keys(samples);
      return names.filter((name, i) => {
        const { origin } = samples[name];
        return origin && !names.slice(0, i).includes(origin);
      });
    });
    expect(lost).toEqual([]);
  });

  test('no other screen belongs to none', () => {
    const names = new Set([...owned.values()].flat().map(screen => screen.name));
    const others = registered().filter(({ name }) => !names.has(name));
    expect(others.map(screen => screen.name)).toEqual([`page ${PageUIType.frame}`]);
  });

  test('every number of a dialog or a page has its screen', () => {
    const { luckyCat, bloodWar, achievements } = PageUIType;
    expect(Object.values(DialogWindowType).filter(type => !dialogs.has(type))).toEqual([]);
    // These three name packages only.
    expect(Object.values(PageUIType).filter(type => !pages.has(type))).toEqual([
      luckyCat,
      bloodWar,
      achievements,
    ]);
  });
});
