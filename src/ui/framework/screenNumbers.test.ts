/*
 * Guards the screen numbers: one test looks for duplicates in the two tables, the other searches
 * the source text for calls that pass a bare number.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { DialogWindowType } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';

test.each([
  ['dialogs', DialogWindowType],
  ['pages', PageUIType],
])('no two %s have one number', (_, types) => {
  const numbers = Object.values(types);
  // Keeps later occurrences: 7, 8, 7 would leave the last 7.
  expect(numbers.filter((number, i) => numbers.indexOf(number) < i)).toEqual([]);
});

test('screens are opened, closed and asked for by their names', () => {
  const src = join(import.meta.dirname, '../..');
  const asks =
    'open(?:Any)?(?:Dialog|Page)|closeDialogByType|has\\w*(?:Opening|Wait)\\w*|getDialogWindowVO|backTo';
  // The longer `sendUIMsg` form must come first, or the capture would be `UIMsgType` instead of
  // the screen that follows it.
  const bare = new RegExp(`\\b(?:${asks}|sendUIMsg\\(UIMsgType\\.\\w+, |sendUIMsg)\\(?(\\w+)`, 'g');
  const faults: string[] = [];
  for (const name of readdirSync(src, { recursive: true, encoding: 'utf8' })) {
    if (!name.endsWith('.ts')) continue;
    const code = readFileSync(join(src, name), 'utf8');
    for (const [call, first] of code.matchAll(bare))
      if (/^\d/.test(first) || new RegExp(`const ${first}(: number)? = \\d+;`).test(code))
        faults.push(`${name}: ${call}`);
  }
  expect(faults).toEqual([]);
});
