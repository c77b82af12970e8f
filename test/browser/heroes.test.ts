import { expect, test } from 'vitest';
import { hurriedGame } from './hurriedGame';

/** By then all is there that is loaded once and kept. */
const FIRST_ROUNDS = 10;
const ROUNDS = 40;
/** A step takes a few; loading its code on a busy machine takes seconds. */
const PATIENCE_MS = 30_000;

/** Opens the collection and a hero's page and closes both again, so many times; gives what is held then. */
const openAndClose = `async rounds => {
  const canvas = document.querySelector('canvas');
  const press = ({ x, y }) => {
    for (const type of ['pointerdown', 'pointerup']) {
      const { clientWidth, clientHeight } = canvas;
      const at = { clientX: x * clientWidth / stage.width, clientY: y * clientHeight / stage.height };
      canvas.dispatchEvent(new PointerEvent(type, { ...at, pointerId: 1 }));
    }
  };
  const find = (fits, node = stage) => {
    if (!node.visible) return undefined;
    if (fits(node)) return node;
    for (const child of [...node.overlays, ...node.children]) {
      const found = find(fits, child);
      if (found) return found;
    }
  };
  const model = () => find(({ scene }) => {
    let found = false;
    scene?.scene.traverse(part => { found ||= !!part.skeleton; });
    return found;
  });
  const card = () => find(({ name }) => name === 'card0');
  const heroPage = () => find(({ name }) => name === 'GodModelSpr');
  /** Presses again if nothing came of it: the screen may not have been ready. */
  const pressUntil = async (what, isThere, point) => {
    const end = Date.now() + ${PATIENCE_MS};
    for (let frame = 0; !isThere(); frame++) {
      if (Date.now() > end) throw new Error('Waited in vain for ' + what);
      if (point && frame % 30 === 0) press(point);
      await new Promise(requestAnimationFrame);
    }
  };
  const [heroes, back] = [{ x: 51, y: 1262 }, { x: 42, y: 46 }];
  for (let round = 0; round < rounds; round++) {
    await pressUntil('the collection', card, heroes);
    await pressUntil('the page of a hero', heroPage, card().localToStage(40, 40));
    await pressUntil('its model', model);
    await pressUntil('the way back to the collection', () => !heroPage(), back);
    await pressUntil('the way back to the city', () => !card(), back);
  }
  // The walkers of the city come by and by, each with a label of many nodes.
  const count = ({ name, children }) =>
    name === 'layerHUDTop' ? 0 : children.reduce((sum, child) => sum + count(child), 1);
  const { geometries, textures } = painter.draw3d.held;
  return { geometries, textures, nodes: count(stage), shaders };
}`;

/** Counts the shaders that are translated. */
const countShaders = `{
  window.shaders = 0;
  const { prototype } = WebGL2RenderingContext;
  const { linkProgram } = prototype;
  prototype.linkProgram = function (program) { shaders++; linkProgram.call(this, program); };
}`;

test('a hero gives all its memory back when its page closes', async ({ onTestFinished }) => {
  const { page, errors, pass, close } = await hurriedGame('footerGroup', { width: 180 });
  onTestFinished(close);
  await page.evaluate(`${countShaders} void 0`);
  const held = (rounds: number): Promise<Record<string, number>> =>
    page.evaluate(`(${openAndClose})(${rounds})`);
  // The strip for announcements comes when the main page has been free for a second.
  await pass(90);
  const before = await held(FIRST_ROUNDS);
  const after = await held(ROUNDS);
  // What lives on the main page comes and goes; a leak would add one for each round at least.
  for (const [what, count] of Object.entries(after)) {
    expect(count - before[what], what).toBeLessThan(ROUNDS / 2);
  }
  expect(after.shaders).toBe(before.shaders);
  expect(errors).toEqual([]);
});
