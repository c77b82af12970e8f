import { expect, test } from 'vitest';
import { openGame } from './game';

const ROUNDS = 200;
/** By then all is there that is loaded once and kept. */
const FIRST_ROUNDS = 20;

/** Frames follow each other at once, each of the usual length: the game runs as fast as it can. */
const hurry = `{
  const waiting = [];
  const channel = new MessageChannel();
  let now = performance.now();
  channel.port1.onmessage = () => waiting.shift()(now += 34);
  window.requestAnimationFrame = run => { waiting.push(run); channel.port2.postMessage(0); };
}`;

/** Opens the heroes' page and closes it again, so many times; gives what is held then. */
const openAndClose = `async rounds => {
  const canvas = document.querySelector('canvas');
  const press = (x, y) => {
    for (const type of ['pointerdown', 'pointerup']) {
      const { clientWidth, clientHeight } = canvas;
      const at = { clientX: x * clientWidth / stage.width, clientY: y * clientHeight / stage.height };
      canvas.dispatchEvent(new PointerEvent(type, { ...at, pointerId: 1 }));
    }
  };
  const isModelShown = ({ visible, scene, children, overlays }) => {
    if (!visible) return false;
    let found = false;
    scene?.scene.traverse(part => { found ||= !!part.skeleton; });
    return found || [...overlays, ...children].some(isModelShown);
  };
  /** Presses again if nothing came of it: the page may not have been ready. */
  const pressUntil = async (shown, x, y) => {
    for (let frame = 0; isModelShown(stage) !== shown; frame++) {
      if (frame % 60 === 0) press(x, y);
      await new Promise(requestAnimationFrame);
    }
  };
  for (let round = 0; round < rounds; round++) {
    await pressUntil(true, 51, 1262);
    await pressUntil(false, 42, 46);
  }
  const count = node => node.children.reduce((sum, child) => sum + count(child), 1);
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

test('a hero gives all its memory back when its page closes', async () => {
  let arrived = false;
  const { page, errors, close } = await openGame({
    width: 180,
    height: 320,
    prepare: page => {
      page.on('console', message => {
        arrived ||= message.text() === 'LoginCmd is disposed';
      });
      void page.addInitScript(hurry + countShaders);
    },
  });
  while (!arrived) {
    await page.mouse.click(90, 261);
    await page.waitForTimeout(50);
  }
  const held = (rounds: number): Promise<Record<string, number>> =>
    page.evaluate(`(${openAndClose})(${rounds})`);
  const before = await held(FIRST_ROUNDS);
  const after = await held(ROUNDS - FIRST_ROUNDS);
  // What lives on the main page comes and goes; a leak would add one for each round at least.
  for (const [what, count] of Object.entries(after)) {
    expect(count - before[what], what).toBeLessThan(ROUNDS / 10);
  }
  expect(after.shaders).toBe(before.shaders);
  expect(errors).toEqual([]);
  await close();
}, 300_000);
