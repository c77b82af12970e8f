/*
 * Plays three ways through one shared game and checks the screen or the player's state in the
 * sandbox world. The first two end by leaving their page, so that the next starts in the city; the
 * third leaves the game itself and must stay last.
 */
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
  // Lists the kinds of money of which there is now less than in the copy; a purchase must lower
  // exactly one.
  const spent = () =>
    Object.entries(veteran().money).filter(([kind, amount]) => amount < before[Number(kind)]);
  await walk('Shop', 'CostKind', 'Buy', 'closeTip', 'LeavePageBox');
  expect([spent().length, game.errors]).toEqual([1, []]);
});

test('the back button closes a window, then its page, and leaves the game from the city', async () => {
  const { page, pass, isShown } = game;
  // Acts, lets the game run on, then tells whether the window, the page and the city are shown, in
  // this order.
  const after = async (act: () => Promise<unknown>) => {
    await act();
    await pass(60);
    return [await isShown('Buy'), await isShown('LeavePageBox'), await isShown('footerGroup')];
  };
  const back = () => page.goBack();
  expect(await after(() => walk('Shop', 'CostKind'))).toEqual([true, true, false]);
  expect(await after(back)).toEqual([false, true, false]);
  expect(await after(back)).toEqual([false, false, true]);
  // In the city nothing is left to close, so this step leads out of the game.
  await back();
  await expect.poll(() => page.url()).toBe('about:blank');
});
