import { expect, test, vi } from 'vitest';
import { H5Console } from '../src/framework/h5Console';
import { play } from './headless';

/** The functions with a red point on the main page, each with the one in which something waits. */
async function pointsOf(account: string): Promise<Record<string, string>> {
  const log = vi.spyOn(H5Console, 'log');
  const player = await play({ account });
  await player.settle();
  const reasons = log.mock.calls.flatMap(([line]) =>
    String(line).startsWith('A red point stands on') ? [[...String(line).matchAll(/\d+ \((.+?)\)/g)]] : [],
  );
  log.mockRestore();
  return Object.fromEntries(reasons.map(names => [names[0][1], names.at(-1)![1]]));
}

test('a veteran has red points only for what is new and can be done now', async () => {
  expect(await pointsOf('veteranInTown')).toEqual({
    // gifts of the day, and rewards for what he has done
    Benefits: 'Meals',
    Events: 'Events',
    'Quick fight': 'Quick fight',
    'Stage rewards': 'Stage rewards',
    Summon: 'Summon',
    Tasks: 'Feats',
    // what others have done: strangers want to join, friends send points, a devil needs help, his ranks were attacked
    Devils: 'Devils',
    'Friend points': 'Friend points',
    'Great arena': 'Records',
    Guild: 'Guild',
    // fights and sweeps that the day brings
    Abyss: 'Abyss',
    Dailies: 'Dailies',
    'Hall of wars': 'Cross arena',
    // his ship has room for a second guard
    Adventure: 'Voyage',
    // prizes that wait for the royal wheel
    'Treasure hunt': 'Treasure hunt',
    // boxes to open, and pieces that are enough for a whole
    Bag: 'Bag',
    // his best heroes can grow, a mark of his rank can rise, and the statue can make a hero of three
    Heroes: 'Heroes',
    Profile: 'Rank',
    'Soul statue': 'Soul statue',
  });
});

test('whoever has just come has none but for his hero', async () => {
  expect(await pointsOf('newcomer')).toEqual({ Heroes: 'Heroes' });
});
