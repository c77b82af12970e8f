import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/main';
import { buildClient } from '../../scripts/build.mjs';
import { launchChromium } from './chromium';

test('a phone loads less than 150 KB of code, and nothing of 3D, before it shows the login screen', async () => {
  const clientFolder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(clientFolder);
  const sandbox = await startSandbox({ clientFolder });
  const browser = await launchChromium();
  const page = await browser.newPage({ viewport: { width: 360, height: 780 } });
  const scripts: Promise<Buffer>[] = [];
  page.on('response', response => {
    if (response.request().resourceType() === 'script') scripts.push(response.body());
  });
  await page.goto(sandbox.url, { waitUntil: 'networkidle' });

  const code = await Promise.all(scripts);
  const bytes = code.reduce((sum, script) => sum + gzipSync(script).length, 0);
  expect(code.length).toBeGreaterThan(0);
  expect(bytes).toBeLessThan(150 * 1024);
  expect(code.some(script => script.includes('WebGLRenderTarget'))).toBe(false);

  await browser.close();
  await sandbox.stop();
  rmSync(clientFolder, { recursive: true });
});
