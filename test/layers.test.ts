/*
 * Hands invented paths and short pieces of code, as text, to the rules of scripts/layers.mjs and
 * compares the faults that come back. Forbidden lines stand beside allowed ones, so a rule that
 * becomes too strict fails here as surely as one that becomes too lax. The last test gives a whole
 * small program, because a load that comes too early shows only along a chain of imports.
 */
import { expect, test } from 'vitest';
import { calendarFaults, earlyLoads, layerFaults } from '../scripts/layers.mjs';

test.each([
  ['data/a', "import { a } from '../ui/a';", 'stands above data'],
  ['d3/a', "import { a, type B } from '../fight';", 'stands above d3'],
  ['fight/a', "import '../ui/a';", 'stands above fight'],
  ['core/a', "export * from '../data/a';", 'stands above core'],
  ['core/a', "const a = () => import('../game');", 'stands above core'],
  ['ui/features/bag/a', "import { a } from '../shop/a';", 'only shop itself'],
  ['ui/common/a', "import { a } from '../features/shop/a';", 'only shop itself'],
  ['ui/features/bag/index', "import { a } from '../../packages/PageBag';", 'every login loads'],
  ['ui/features/bag/a', "import { a } from '../../framework/utils/costs';", 'an offer tells'],
  ['fight/a', "import { Vector3 } from 'three';", 'know it'],
  ['ui/a', "import { a } from '../../sandbox/a';", 'no part of the client'],
  ['ui/features/bag/a', "import { a } from './samples';", 'no part of the client'],
  ['ui/a', "const a = async () => await import('./b');", 'is tried again'],
  ['ui/main/a', 'clock.once(500, {}, () => show());', 'write thisPlayer'],
])('%s may not say %s', (file, code, fault) => {
  // The list must hold exactly one fault, so a line that is reported twice fails as well.
  expect(layerFaults(`src/${file}.ts`, code)).toEqual([expect.stringContaining(fault)]);
});

// Types may come from a higher layer, as data takes three of them from ui here.
test.each([
  [
    'data/a',
    "import type { A } from '../ui/a'; export type { B } from '../ui/b'; type C = import('../ui/c').C;",
  ],
  ['fight/a', "import { a } from '../d3/a'; import type { Vector3 } from 'three';"],
  ['d3/a', "import { Vector3 } from 'three';"],
  ['ui/features/bag/index', "import { a } from './rules'; const b = () => import('../../../fight/b');"],
  ['client', "import './ui/common';"],
])('%s may say %s', (file, code) => {
  expect(layerFaults(`src/${file}.ts`, code)).toEqual([]);
});

test.each(['new Date(time).getHours()', 'date.setHours(0, 0, 0, 0)', 'new Date(2024, 5, 1)'])(
  'no other file than that of calendars may say %s',
  code => {
    expect(calendarFaults('sandbox/game/a.ts', code)).toHaveLength(1);
    expect(calendarFaults('src/framework/utils/calendar.ts', code)).toEqual([]);
  },
);

test('the way on which a feature would load before the login screen is named', () => {
  // Only arena is reported. Login hangs on the same static chain but is let through, and
  // data/nodes/a lies behind the import() of game. The way that is named shortens core/index.ts to
  // core.
  const sources = {
    'src/main.ts': "import './core'; import('./game');",
    'src/game.ts': "import './data/nodes/a';",
    'src/core/index.ts': "import '../protocol/login'; import '../protocol/arena';",
    'src/data/nodes/a.ts': '',
    'src/protocol/login.ts': '',
    'src/protocol/arena.ts': '',
  };
  expect(earlyLoads(new Map(Object.entries(sources)))).toEqual([
    'src/protocol/arena.ts would load before the login screen: src/main.ts > core > arena',
  ]);
});
