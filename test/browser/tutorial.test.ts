import { afterAll, beforeAll, expect, test } from 'vitest';
import { doneStage } from '../../sandbox/game/campaign';
import { camp, details } from '../../sandbox/game/heroes';
import { ResGodInfoMsg } from '../../src/protocol/gods';
import { placeToPress } from '../followHand';
import { shownNodes } from '../shownNodes';
import { openGame } from './game';
import { beginHurry, hurry } from './hurriedGame';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame({
    account: 'new',
    width: 390,
    height: 844,
    tutorial: true,
    prepare: page => page.addInitScript(hurry),
  });
});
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

/** Repeats something until a thing or a text is there, or gone. */
async function until(
  what: string,
  act: () => Promise<unknown>,
  interval = 200,
  isWanted = true,
): Promise<void> {
  const look = async () => {
    const isSo = (await screen()).includes(what) === isWanted;
    if (!isSo) await act();
    return isSo;
  };
  await expect
    .poll(look, { timeout: 120_000, interval })
    .toBe(true)
    .catch(async () => expect.fail(`Waited in vain for ${what}. Shown: ${await screen()}`));
}

async function enter(): Promise<void> {
  await until('footerGroup', () => pressOn('Start'), 1000);
  await game.page.evaluate(beginHurry);
}

const declineOffer = async () => (await screen()).includes('Gifts for any purchase') && pressOn('n7');
/** Does as the tutorial says, and closes the window of a reward and the offer for a first payment. */
const follow = async () =>
  (await pressOn('closeTip')) ||
  (await declineOffer()) ||
  press(await game.page.evaluate(`(${placeToPress})(${shown})`));

/** Follows until somebody says this. Looking and choosing where to press are one step, as the game doesn't wait. */
const followUpTo = (words: string) =>
  until(words, async () => {
    if ((await pressOn('closeTip')) || (await declineOffer())) return;
    const isSaid = `${shown}.some(node => (node.text || '').replaceAll('&nbsp;', ' ').includes('${words}'))`;
    await press(await game.page.evaluate(`${isSaid} ? undefined : (${placeToPress})(${shown})`));
  });

const watch = async () => {};
const player = () => game.world.players.find(one => one.account === 'new')!;

/** From the road: calls the boss out, and sends the troop as it stands. */
async function challenge(): Promise<void> {
  await until('Formation', async () => (await follow()) || pressOn('bossButton'));
  await until('skipBt', () => pressOn('fight'), 1000);
}

/** On the road: his gifts, spent on all his heroes. */
const raiseHeroes = () =>
  game.world.act(player(), turn => {
    for (const hero of camp(turn.player).heroes) {
      hero.level = 8;
      turn.send(new ResGodInfoMsg({ godInfo: details(hero) }));
    }
  });

test('a new player follows the hand through the town, a reload and a lost connection', async () => {
  await enter();
  await followUpTo('The shop is over here');
  await game.page.reload();
  await enter();
  await followUpTo('The shop is over here');
  for (const connection of [...game.world.connections]) connection.close();
  await followUpTo('Jellies at the gate');
}, 240_000);

test('he wins the fight of the story and two bosses, learns to raise a hero, and goes on to the next', async () => {
  await until('sureBtn', follow);
  await until('their boss sits on the road', () => pressOn('sureBtn'));
  await until('sureBtn', follow);
  expect(doneStage(player())).toBe(10001);
  await until('New level!', () => pressOn('sureBtn'));

  await challenge();
  await until('sureBtn', watch);
  await until('sureBtn', () => pressOn('sureBtn'), 500, false);
  await followUpTo('Two bosses in one day');
  await followUpTo('raise the other four');
  // On a busy machine the tutorial is ahead of the server.
  await expect.poll(() => camp(player()).heroes.some(hero => hero.level > 1), { timeout: 20_000 }).toBe(true);
  await until('Your story', async () => (await follow()) || pressOn('closeBtn'), 500, false);
  raiseHeroes();

  await challenge();
  await until('sureBtn', watch);
  expect(doneStage(player())).toBe(10003);
  await until(
    'Formation',
    async () => (await pressOn('sureBtn')) || (await follow()) || pressOn('bossButton'),
  );
  await until('stage 1-4', () => pressOn('fight'), 1000);
  expect(game.errors).toEqual([]);
}, 400_000);
