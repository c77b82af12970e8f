/*
 * Reads the source text of the whole client and fails when one picture path is used with both UI
 * folders.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

// The sandbox draws a picture wherever it is looked for. Other servers have it in one folder.
test('no picture is looked for among those of the language and among the common ones', () => {
  const src = join(import.meta.dirname, '..');
  const places = { UIPath: new Set<string>(), CommonUIPath: new Set<string>() };
  for (const name of readdirSync(src, { recursive: true, encoding: 'utf8' })) {
    if (!name.endsWith('.ts')) continue;
    const code = readFileSync(join(src, name), 'utf8');
    // The match ends at the first dot or "$", so "{ResPath.UIPath}main/a.png" is held as "main/a".
    for (const [, folder, file] of code.matchAll(/\{ResPath\.(UIPath|CommonUIPath)\}([\w/]+)/g))
      places[folder as keyof typeof places].add(file);
    for (const [, file] of code.matchAll(/commonPicture\('([\w/]+)/g)) places.CommonUIPath.add(file);
  }
  // Were the pattern to match nothing, the comparison below would pass on an empty set.
  expect(places.UIPath.size).toBeGreaterThan(50);
  expect([...places.UIPath].filter(file => places.CommonUIPath.has(file))).toEqual([]);
});
