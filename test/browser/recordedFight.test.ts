/*
 * Opens the recorded fight by the page's hash and lets the game run in up to 200 steps, until a
 * text such as '-125' shows a hit.
 */
import { expect, test } from 'vitest';
import { hurriedGame } from './hurriedGame';

test("the sandbox's recorded fight plays in a browser", async () => {
  const game = await hurriedGame('card0', { hash: '#recorded-fight' });
  const isHit = () => game.isShown(/^-\d/);
  for (let i = 0; i < 200 && !(await isHit()); i++) await game.pass(5);
  expect(await isHit()).toBe(true);
  expect(game.errors).toEqual([]);
  await game.close();
});
