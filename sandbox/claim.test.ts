/*
 * Runs claim against real folders, sockets and a second process in the system's temporary folder:
 * first with an owner that lives and then dies, then where the owner's place cannot be a folder.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { claim } from './claim';

test('players belong to one game at a time, and to one of the next when that has died', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'claim-'));
  const file = join(folder, 'players.json');
  mkdirSync(`${file}.owner`);
  const program = `require('net').createServer().listen(process.argv[1], () => console.log())`;
  const other = spawn(process.execPath, ['-e', program, `${file}.owner/other`]);
  // The child prints only once it listens. Asked sooner, claim could find no socket there and take
  // the place.
  await once(other.stdout, 'data');
  expect(await claim(file)).toBe(false);

  // A killed process cannot tidy up, so its socket file stays behind with nobody answering at it.
  other.kill('SIGKILL');
  await once(other, 'exit');
  const claims = await Promise.all(Array.from({ length: 20 }, () => claim(file)));
  expect(claims.filter(Boolean)).toHaveLength(1);
  expect(await claim(file)).toBe(false);
  rmSync(folder, { recursive: true });
});

test('a game that nothing can keep to itself runs, and says so', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = mkdtempSync(join(tmpdir(), 'claim-'));
  const file = join(folder, 'players.json');
  // A folder cannot be renamed over a plain file. That error is not one of the two codes that mean
  // a taken place, so claim reports it and gives true.
  writeFileSync(`${file}.owner`, 'no folder');
  expect(await claim(file)).toBe(true);
  expect(error.mock.calls).toEqual([[expect.stringContaining(file)]]);
  error.mockRestore();
  rmSync(folder, { recursive: true });
});
