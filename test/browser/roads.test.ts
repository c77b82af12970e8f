import { afterAll, beforeAll, expect, test } from 'vitest';
import { camp } from '../../sandbox/game/heroes';
import { hurriedGame } from './hurriedGame';

let game: Awaited<ReturnType<typeof hurriedGame>>;
const veteran = () => game.world.playersOf('veteran')[0];

async function walk(...steps: string[]) {
  for (const step of steps) await game.tap(step);
}

beforeAll(async () => {
  game = await hurriedGame('footerGroup', { width: 180 });
});
afterAll(() => game.close());

test('ten heroes are summoned and shown', async () => {
  const before = camp(veteran()).heroes.length;
  await walk('Summon', 'tenBtn2', 'Skip', 'OK', 'LeavePageBox');
  expect([camp(veteran()).heroes.length - before, game.errors]).toEqual([10, []]);
});

test('a thing is bought in the market', async () => {
  // The market draws its goods: the one that is bought takes gold or diamonds.
  const before = { ...veteran().money };
  const spent = () =>
    Object.entries(veteran().money).filter(([kind, amount]) => amount < before[Number(kind)]);
  await walk('Shop', 'CostKind', 'Buy', 'closeTip');
  expect([spent().length, game.errors]).toEqual([1, []]);
});
