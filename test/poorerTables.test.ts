/*
 * Looks at screens whose tables lack rows. The first test lets an inspector with poorer tables
 * visit a sample and collects his complaints; the second empties a single table, runs a sample and
 * searches the text for a count up to 0.
 */
import { expect, onTestFinished, test } from 'vitest';
import { q_mine_level } from '../src/data/config/copies/mineProtoMgr';
import { q_talent_potential } from '../src/data/config/gods/potenProtoMgr';
import { q_god_star } from '../src/data/config/godTables';
import { q_legion } from '../src/data/config/honourProtoManagers';
import type { Table } from '../src/data/config/table';
import { given } from './given';
import { play } from './headless';
import { samplesOf } from './screens/features';
import { Inspector } from './screens/inspector';
import { Sitting } from './screens/sitting';

// A short round. `npm run screens -- shop --poorer` tries all that the screens of a feature read.

const inspector = new Inspector({ poorer: true });

test.each([
  ['dragons', 'skills'],
  ['players', 'the own card'],
  ['abyss', 'the floors'],
])('%s: %s stands with tables that lack what the server names', async (feature, name) => {
  await inspector.arrive();
  const { [name]: sample } = await samplesOf(feature);
  expect((await inspector.inspect(sample)).join('\n')).toBe('');
});

test.each([
  ['corps', 'the corps', q_legion],
  ['mine', 'the mines', q_mine_level],
  ['potential', 'charging a slot', q_talent_potential],
  ['heroDetail', 'a young hero', q_god_star],
])('%s: %s counts nothing up to 0 at a level that the tables lack', async (feature, name, table) => {
  const player = await play({ account: 'veteran' });
  given(table as Table<number, object>, []);
  // The table is shared by the cases, so it is filled again even when the expectation fails.
  onTestFinished(() => table.restore());
  await new Sitting(player).run((await samplesOf(feature))[name]);
  // Finds `3/0` and also `3</font>/0`, with tags between the two, but neither `3/10` nor `3/05`.
  expect(player.text()).not.toMatch(/\d(<[^>]*>)*\/0\b/);
});
