/*
 * Checks that each key written in the client's sources as lang('…') or langList('…') has a text.
 */
import { expect, test } from 'vitest';
import { q_lang, q_login_desc } from '../../src/data/config/langProtoMgr';
import { allRows } from './content';
import '.';

const sources = import.meta.glob<string>(['../../src/**/*.ts', '!**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

test('every text that the client asks for by its key is there', () => {
  const known = new Set([...allRows(q_lang), ...allRows(q_login_desc)].map(row => String(row.q_id)));
  const asked = Object.values(sources).flatMap(code =>
    [...code.matchAll(/\blang(?:List)?\('([^']+)'/g)].map(([, key]) => key),
  );
  // Without this, a glob or pattern that finds nothing would leave the next check an empty list,
  // and it would pass.
  expect(asked.length).toBeGreaterThan(0);
  expect([...new Set(asked)].filter(key => !known.has(key))).toEqual([]);
});
