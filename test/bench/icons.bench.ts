/*
 * Fills a plain list with item icons, then with hero icons, from the sandbox's tables, and times
 * each change. The steps build on each other: a fill finds the icons as the last one left them, so
 * the order of the measurements is part of what they mean. The tables have to be loaded before
 * items and gods are read from them.
 */
import { dataSheet, pageTables } from '../../sandbox/content';
import { q_god } from '../../src/data/config/godTables';
import { q_item } from '../../src/data/config/itemTables';
import { loadedTables } from '../../src/framework/loadedTables';
import { clock } from '../../src/platform/clock';
import { createView } from '../../src/platform/kit/build';
import { definePackage } from '../../src/platform/kit/package';
import { skins } from '../../src/platform/kit/skins';
import { stage } from '../../src/platform/node';
import { transport } from '../../src/platform/resources/httpRequest';
import { gameTheme } from '../../src/ui/framework/gameTheme';
import { HeroClick } from '../../src/ui/framework/icons/clicks';
import { godItemUI } from '../../src/ui/framework/icons/heroIcon';
import { itemUI } from '../../src/ui/framework/icons/itemIcon';
import '../../src/ui/packages/CommonCom';
import { givenClient } from '../given';

/**
 * The item is named only by text, so nothing but the bare import of CommonCom ties this page to
 * that package. Six columns put 200 icons into 34 rows, the last with two.
 */
const Bench = definePackage('IconsBench', 'icnbench', {
  Page: {
    size: [720, 1280],
    children: [
      [
        'icons',
        'list',
        { x: 0, y: 0, w: 720, h: 1280, item: 'CommonCom/ItemIconCom', flow: 'grid', columns: 6, gap: 10 },
      ],
    ],
  },
});

const count = 200;

/** A page of 200 icons, as a bag without a virtual list would be: its first filling, and what changes cost. */
export async function run(): Promise<Record<string, number>> {
  givenClient({ CharactorAllInfo: { personId: 1n }, GodData: { getGodPicInfo: () => undefined } } as object);
  for (const [name, rows] of Object.entries(pageTables('en'))) loadedTables.set(name, rows);
  loadedTables.addSheets(dataSheet('data.ss', 'en')!);
  skins.define(gameTheme);
  // Pictures are not what is measured.
  transport.send = () => new Promise(() => {});
  const items = q_item.values().filter(item => item.q_id > 0);
  const gods = q_god.values();
  // Assigned again when the second page is made. The fill functions read the variable at each
  // call, so they then work on the new list.
  let { m_icons: list } = stage.add(createView(Bench, 'Page'));
  const results: Record<string, number> = {};
  // Each case runs once, because a fill changes the icons: a second run would measure a different
  // case.
  const measure = (name: string, work: () => void) => {
    const start = performance.now();
    work();
    results[name] = performance.now() - start;
  };
  // The offset shifts the items: with 1, icon 0 shows what icon 1 showed before, so neighbouring
  // icons do not keep their item. The remainder starts the table again if it has fewer items than
  // the page has icons.
  const showItems = (offset: number) => {
    list.itemRenderer = (index, icon) => itemUI(icon, items[(index + offset) % items.length].q_id);
    // Assigned on every fill, even if the count stays the same; 'the same items again' measures
    // what that costs.
    list.numItems = count;
  };
  const showHeroes = () => {
    list.itemRenderer = (index, icon) =>
      godItemUI(icon, { modelId: gods[index % gods.length].q_id, click: HeroClick.none, level: 80 });
    list.numItems = count;
  };
  measure(`fill ${count} icons`, () => showItems(0));
  measure('the same items again', () => showItems(0));
  measure('other items', () => showItems(1));
  measure('heroes', showHeroes);
  measure('heroes again', showHeroes);
  stage.removeChildren();
  measure('a second page of new icons', () => {
    list = stage.add(createView(Bench, 'Page')).m_icons;
    showItems(0);
  });
  measure('their pictures arrive', () => clock.step(16));
  stage.removeChildren();
  return results;
}
