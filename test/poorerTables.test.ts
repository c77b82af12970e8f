import { expect, test } from 'vitest';
import { samplesOf } from './screens/features';
import { Inspector } from './screens/inspector';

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
