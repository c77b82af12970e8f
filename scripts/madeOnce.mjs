// What takes long to make, and is the same for all files of tests, is made by the first that needs it.
import { existsSync, mkdtempSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Begins a folder for it, which this process and those that it starts share until it ends. */
export function share() {
  if (process.env.MADE_ONCE) return;
  const folder = mkdtempSync(join(tmpdir(), 'made-'));
  process.env.MADE_ONCE = folder;
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
}

/** For when the code has changed from which it was made. */
export function forget() {
  const folder = process.env.MADE_ONCE;
  for (const name of readdirSync(folder)) rmSync(join(folder, name), { recursive: true, force: true });
}

/** Gives the path of a file or folder. `make` writes it to the path that it is given, unless that has been done before. */
export async function madeOnce(name, make) {
  share();
  const path = join(process.env.MADE_ONCE, name);
  if (existsSync(path)) return path;
  const own = `${path}-${process.pid}`;
  await make(own);
  // Somebody else may have made it meanwhile.
  if (!existsSync(path)) renameSync(own, path);
  return path;
}
