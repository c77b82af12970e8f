import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page, Request } from 'playwright-core';
import { isGuessed } from '../../sandbox/art';
import { startSandbox } from '../../sandbox/main';
import { emptyPage } from '../browser/chromium';
import { enrichTables } from '../screens/richerRows';
import { PHOTOS_PER_SHEET, type Photo, writeContactSheet } from './contactSheet';

export { featuresWithSamples } from '../screens/features';

interface Order {
  features: readonly string[];
  /** Where the client lies that was built with studio.ts. */
  clientFolder: string;
  /** Each feature gets a folder in it. */
  folder: string;
  /** Only samples with these words in their names are run. */
  only: string;
  /** Only the first sample of each feature is run. */
  first: boolean;
  /** With tables that have more to tell. */
  richer: boolean;
  language: string;
  width: number;
  height: number;
}

/** Photographs samples in the running game, and prints where the pictures are. Tells whether all could be played. */
export async function photograph(order: Order): Promise<boolean> {
  if (order.richer) enrichTables();
  const [sandbox, { browser, page, errors }] = await Promise.all([
    startSandbox({ clientFolder: order.clientFolder, language: order.language }),
    emptyPage(order.width, order.height),
  ]);
  try {
    if (order.richer) await page.addInitScript(() => (window.hasRicherRows = true));
    const pictures = await watchLoads(page);
    for (const feature of order.features) {
      sandbox.world.startAfresh();
      await page.goto(sandbox.url);
      const folder = join(order.folder, feature);
      rmSync(folder, { recursive: true, force: true });
      mkdirSync(folder, { recursive: true });
      const names = await page.evaluate(one => window.studio.arrive(one), feature);
      // What the main page shows is its own business.
      if (feature !== 'main') pictures.clear();

      if (!names.some(name => name.includes(order.only)))
        console.log(`No sample of ${feature} has "${order.only}" in its name. It has: ${names.join('; ')}`);

      const photos: Photo[] = [];
      for (const [i, name] of names.entries()) {
        if (!name.includes(order.only) || (order.first && i > 0)) continue;
        const title = `${String(i + 1).padStart(2, '0')} ${name}`;
        const note = (error: Error) => void errors.push(`${title}: ${error.message}`);
        await page.evaluate(([one, sample]) => window.studio.pose(one, sample), [feature, name]).catch(note);
        const picture = await page.evaluate(() => window.studio.shoot());
        await page.evaluate(() => window.studio.leave()).catch(note);
        photos.push({ title, picture });

        const file = join(folder, `${title.replace(/\W+/g, '-')}.png`);
        writeFileSync(file, Buffer.from(picture.split(',')[1], 'base64'));
        const guessed = [...pictures].filter(isGuessed);
        pictures.clear();
        console.log(guessed.length ? `${file}\n    only guessed: ${guessed.join(' ')}` : file);
      }
      for (let sheet = 1; photos.length; sheet++) {
        const file = join(folder, sheet === 1 ? 'sheet.png' : `sheet-${sheet}.png`);
        await writeContactSheet(browser, photos.splice(0, PHOTOS_PER_SHEET), file);
        console.log(`Contact sheet: ${file}`);
      }
    }
  } finally {
    await browser.close();
    await sandbox.stop();
  }
  for (const error of errors) console.error(error);
  return !errors.length;
}

/** Lets the page wait for its files. Gives a set that fills with the pictures it asks for, by their paths below "res/". */
async function watchLoads(page: Page): Promise<Set<string>> {
  const pictures = new Set<string>();
  const travelling = new Set<Request>();
  page.on('request', request => {
    travelling.add(request);
    const [, path] = /\/res\/(?!d(?:_en)?\/)(.+\.(?:png|jpg))$/.exec(new URL(request.url()).pathname) ?? [];
    if (path && !path.includes('_atlas')) pictures.add(decodeURIComponent(path));
  });
  page.on('requestfinished', request => travelling.delete(request));
  page.on('requestfailed', request => travelling.delete(request));
  page.on('framenavigated', () => travelling.clear());
  await page.exposeFunction('loadsHaveArrived', async () => {
    while (travelling.size) await new Promise(later => setTimeout(later, 10));
  });
  return pictures;
}
