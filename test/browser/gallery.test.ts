/*
 * Builds the gallery into a temporary folder, serves it through the sandbox and opens one package
 * in a browser.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { startSandbox } from '../../sandbox/main';
import { buildGallery } from '../../scripts/build.mjs';
import { emptyPage } from './chromium';

test('the sandbox serves the gallery at the address that the README names', async () => {
  const clientFolder = mkdtempSync(join(tmpdir(), 'gallery-'));
  await buildGallery(clientFolder);
  const sandbox = await startSandbox({ clientFolder });
  const { browser, page, errors } = await emptyPage(1440, 1600);
  // Registered before the page is opened, so that a failure below still closes the browser, stops
  // the server and removes the folder.
  onTestFinished(async () => {
    await browser.close();
    await sandbox.stop();
    rmSync(clientFolder, { recursive: true });
  });
  await page.goto(`${sandbox.url}gallery.html?package=D3`);
  // The errors are collected while the page runs, so they are checked only after the title shows
  // that the package has been opened.
  await page.waitForFunction(() => document.title === 'D3');
  expect(errors).toEqual([]);
});
