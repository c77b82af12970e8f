import { afterAll, beforeAll, expect, test } from 'vitest';
import { placeToPress } from '../followHand';
import { shownNodes } from '../shownNodes';
import { openGame } from './game';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame({ account: 'new', width: 390, height: 844, tutorial: true });
}, 120_000);
afterAll(() => game.close());

/** All that is on the screen: the game gives its tree to developers as `stage`. */
const shown = `(${shownNodes})(stage)`;
/** The names of things, and what can be read. */
const screen = (): Promise<string> =>
  game.page.evaluate(
    `${shown}.map(node => node.name + ' ' + (node.text || '')).join(' | ').replaceAll('&nbsp;', ' ')`,
  );

async function press(place: { x: number; y: number } | undefined): Promise<boolean> {
  if (!place) return false;
  const scale: number = await game.page.evaluate('innerWidth / stage.width');
  await game.page.mouse.click(place.x * scale, place.y * scale);
  return true;
}

/** Presses what bears this text or this name. */
const pressOn = async (what: string): Promise<boolean> =>
  press(
    await game.page.evaluate(`{
      const node = ${shown}.findLast(one => one.text === '${what}' || one.name === '${what}');
      node && node.localToStage(node.width / 2, node.height / 2) }`),
  );

/** Repeats something until a thing or a text is there. */
async function until(what: string, act: () => Promise<unknown>, interval = 500): Promise<void> {
  const look = async () => {
    const isThere = (await screen()).includes(what);
    if (!isThere) await act();
    return isThere;
  };
  await expect.poll(look, { timeout: 60_000, interval }).toBe(true);
}

const enter = () => until('footerGroup', () => pressOn('Start'), 1000);
/** Does as the tutorial says, and closes the window of a reward. */
const follow = async () =>
  (await pressOn('closeTip')) || press(await game.page.evaluate(`(${placeToPress})(${shown})`));

test('a new player follows the hand, through a reload and a lost connection, and is free to look around', async () => {
  await enter();
  await until('The market is over here', follow);
  await game.page.reload();
  await enter();
  await until('The market is over here', follow);
  for (const connection of [...game.world.connections]) connection.close();
  await until('Good luck!', follow);
  await until('Fight', follow);

  // Two buttons, and a house of the town.
  for (const page of ['Bag', 'Shop', 'Market']) {
    await until('LeavePageBox', () => pressOn(page), 1500);
    await until('Fight', () => pressOn('LeavePageBox'), 1500);
  }
  expect(game.errors).toEqual([]);
}, 240_000);
