/*
 * Builds the client into a temporary folder and fails when the code counted as `startBytes`
 * reaches 150 * 1024 = 153600 bytes.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { buildClient } from '../scripts/build.mjs';

test('a phone loads less than 150 KB of code before it shows the login screen', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  const { startBytes } = await buildClient(folder);
  rmSync(folder, { recursive: true });
  expect(startBytes).toBeLessThan(150 * 1024);
}, 60_000);
