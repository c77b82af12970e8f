import { expect, test } from 'vitest';
import { play } from './headless';

test('a new player comes into the game', async () => {
  const anna = await play({ account: 'anna' });
  expect(anna.record.name).toBe('Wanderer');
}, 30000);
