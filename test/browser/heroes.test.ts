import { expect, test } from 'vitest';
import { openGame } from './game';

const ROUNDS = 200;
/** By then all is there that is loaded once and kept. */
const FIRST_ROUNDS = 20;
const heroes = [51, 1262] as const;
const back = [42, 46] as const;

/** Whether a model is on the stage. */
const isModelShown = `(function hasModel({ scene, children, overlays }) {
  let found = false;
  scene?.scene.traverse(part => { found ||= !!part.skeleton; });
  return found || [...overlays, ...children].some(hasModel);
})(stage)`;

test('a hero gives all its memory back when its page closes', async () => {
  const { page, errors, close } = await openGame({ width: 180, height: 320 });
  const press = ([x, y]: readonly [number, number]) => page.mouse.click(x / 4, y / 4);
  /** Presses again if nothing came of it: the page may not have been ready. */
  const pressUntil = async (place: readonly [number, number], shown: boolean) => {
    const wanted = page
      .waitForFunction(`${isModelShown} === ${shown}`, undefined, { polling: 'raf' })
      .then(() => true);
    do await press(place);
    while (!(await Promise.race([wanted, page.waitForTimeout(1000)])));
  };
  /** What lies on the graphics card for 3D, and how many nodes the stage has. */
  const held = (): Promise<number[]> =>
    page.evaluate(`{
      const count = node => node.children.reduce((sum, child) => sum + count(child), 1);
      const { geometries, textures } = painter.draw3d.held;
      [geometries, textures, count(stage)] }`);

  let arrived = false;
  page.on('console', message => {
    arrived ||= message.text() === 'LoginCmd is disposed';
  });
  while (!arrived) {
    await press([360, 1045]);
    await page.waitForTimeout(100);
  }

  const openAndClose = async (rounds: number) => {
    for (let round = 0; round < rounds; round++) {
      await pressUntil(heroes, true);
      await pressUntil(back, false);
    }
    return held();
  };
  const before = await openAndClose(FIRST_ROUNDS);
  const after = await openAndClose(ROUNDS - FIRST_ROUNDS);
  // What lives on the main page comes and goes; a leak would add one for each round at least.
  expect(Math.max(...after.map((count, i) => count - before[i]))).toBeLessThan(ROUNDS / 10);
  expect(errors).toEqual([]);
  await close();
}, 300_000);
