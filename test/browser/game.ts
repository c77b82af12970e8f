import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { prepareFirstVisit, startSandbox } from '../../sandbox/main';
import { buildClient } from '../../scripts/build.mjs';
import { madeOnce } from '../../scripts/madeOnce.mjs';
import { seededRandom } from '../../src/framework/random';
import { emptyPage } from './chromium';

/** Opens the game in a browser, as a person does after "npm start". */
export async function openGame({
  account = 'anna',
  language = 'en',
  width = 720,
  height = 1280,
  tutorial = false,
  /** Runs before the page is asked for. */
  prepare = (_page: Page): void => {},
} = {}) {
  const clientFolder = await madeOnce('client', buildClient);
  prepareFirstVisit();
  const sandbox = await startSandbox({ clientFolder, language, random: seededRandom(1) });
  Object.assign(sandbox.world.switches, { tutorial, debug: true });
  const { browser, page, errors } = await emptyPage(width, height);
  await page.addInitScript(`localStorage.setItem('uid', ${JSON.stringify(account)})`);
  await page.addInitScript('performance.setResourceTimingBufferSize(10_000)');
  prepare(page);
  await page.goto(sandbox.url);
  return {
    page,
    errors,
    world: sandbox.world,
    /** The sources that `import()` asks for, as far as the page has fetched their code. */
    async loadedSources(): Promise<string[]> {
      const manifest: Record<string, { file: string }> = JSON.parse(
        readFileSync(join(clientFolder, '.vite', 'manifest.json'), 'utf8'),
      );
      const fetched = await page.evaluate(() =>
        performance.getEntriesByType('resource').map(one => one.name),
      );
      return Object.keys(manifest).filter(source => fetched.some(url => url.endsWith(manifest[source].file)));
    },
    async close() {
      await browser.close();
      await sandbox.stop();
    },
  };
}
