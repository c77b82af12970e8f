import { beforeAll, describe, expect, test, vi } from 'vitest';
import { services } from '../src/framework/services';
import { openPage } from '../src/ui/framework/openPage';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { pages } from '../src/ui/framework/registry';
import { getPageMenu } from '../src/ui/framework/utils/pageMenus';
import { featuresWithSamples, samplesOf } from './screens/features';
import { registered, screensByFeature } from './screens/owners';

/*
 * Plays the samples of every feature as the veteran, and judges what they show. `npm run screens shop bag` does it for
 * some features alone; screenFaults.test.ts shows what counts as a fault.
 */

const owned = await screensByFeature();
const { Inspector } = await import('./screens/inspector');
const inspector = new Inspector();

const known = [...new Set([...owned.keys(), ...featuresWithSamples])];
const asked = process.env.FEATURES?.split(' ').filter(Boolean) ?? [];
const strangers = asked.filter(feature => !known.includes(feature));
if (strangers.length) throw new Error(`There is no feature ${strangers}. There are: ${known.join(' ')}`);

for (const feature of asked.length ? asked : known) {
  const samples = Object.entries(await samplesOf(feature));

  describe(feature, () => {
    test('the veteran arrives', async () => expect(await inspector.arrive()).toEqual([]));

    for (const [name, sample] of samples) {
      test(name, async () => expect((await inspector.inspect(sample)).join('\n')).toBe(''));
    }

    test('each of its screens has a sample', async () => {
      expect(await inspector.unseen(owned.get(feature) ?? [])).toEqual([]);
    });
  });
}

describe.skipIf(asked.length)('the frame', () => {
  beforeAll(async () => {
    await inspector.arrive();
    // The function behind such a page may have no row yet.
    vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  });

  test('only pages that hold the tabs of features belong to none', () => {
    const names = new Set([...owned.values()].flat().map(screen => screen.name));
    const others = registered().filter(({ name }) => !names.has(name) && !name.startsWith('page'));
    expect(others.map(screen => screen.name)).toEqual([]);
  });

  test('pages that no sample has shown open with each of their tabs', async () => {
    for (const type of pages.keys.filter(one => one !== PageUIType.frame)) {
      const name = `page ${type}`;
      if (!(await inspector.unseen([{ name, load: () => pages.load(type) }])).length) continue;
      for (let tab = 0; tab < Math.max(getPageMenu(type).length, 1); tab++) {
        expect.soft(await inspector.inspect(() => openPage(type, tab)), `${name}, tab ${tab}`).toEqual([]);
      }
    }
  });
});
