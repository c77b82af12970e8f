/*
 * Opens the whole game in a browser and checks how it starts: how much code comes before the login
 * screen, what a browser that lacks something is told, and the way through login into the first
 * fight. The last test then breaks the connection and takes the graphics context away, and expects
 * the game to recover from both. Each test opens a game of its own and closes it at the end.
 */
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { openGame } from './game';

/** Whether a figure stands in one of the 3D views, also in a hidden one. */
const hasFighter = `(function look(node) {
  return !!node.scene?.scene?.getObjectByProperty('isSkinnedMesh', true) || node.children.some(look);
})(stage)`;

test('a phone loads less than 150 KB of code, and nothing of 3D, before it shows the login screen', async () => {
  // The bodies are kept as promises, because a response is announced before its content has
  // arrived.
  const scripts = new Map<string, Promise<Buffer>>();
  const { page, close } = await openGame({
    width: 360,
    height: 780,
    prepare(page) {
      page.on('response', response => {
        // The settings are no code.
        if (!/(?<!\/host)\.js$/.test(response.url())) return;
        const body = response.body();
        // What still comes while the page closes is asked for by nobody.
        body.catch(() => {});
        scripts.set(response.url(), body);
      });
    },
  });
  await page.waitForFunction(() => !document.getElementById('splash'));
  await page.waitForTimeout(2000);
  await page.waitForLoadState('networkidle');

  // The page's own timings tell when each file was asked for. Whatever started at or after the
  // "login screen" mark counts as loaded ahead.
  const asked = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name, startTime }) => ({
      name,
      isAhead: startTime >= performance.getEntriesByName('login screen')[0].startTime,
    })),
  );
  // Files of the other group and those that aren't scripts fall out here, as both give an empty
  // list.
  const codeOf = (ahead: boolean) =>
    Promise.all(asked.flatMap(({ name, isAhead }) => (isAhead === ahead && scripts.get(name)) || []));
  const has3D = (script: Buffer) => script.includes('WebGLRenderTarget');

  const code = await codeOf(false);
  // Each script is compressed by itself and the sizes are added up.
  const bytes = code.reduce((sum, script) => sum + gzipSync(script).length, 0);
  // With no scripts at all, the two checks below would pass without having looked at anything.
  expect(code.length).toBeGreaterThan(0);
  expect(bytes).toBeLessThan(150 * 1024);
  expect(code.some(has3D)).toBe(false);
  // This also shows that the word searched for does occur in the built code, without which the
  // check above would mean little.
  expect((await codeOf(true)).some(has3D), 'the rest comes while the login screen waits').toBe(true);
  await close();
});

/**
 * Only "webgl2" is refused. Other kinds reach the real method, called on the same canvas.
 */
const noWebGL = `{
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (kind, how) {
    return kind === 'webgl2' ? null : getContext.call(this, kind, how);
  };
}`;

test.each([
  ['is too old', 'delete Array.prototype.toSorted', 'en', 'This browser is too old for the game.'],
  ['has no WebGL 2', noWebGL, 'ru', 'Этот браузер не может показать игру: нет WebGL 2'],
] as const)('a browser that %s says so', async (_, flaw, language, words) => {
  const { page, close } = await openGame({ language, prepare: page => void page.addInitScript(flaw) });
  await page.getByText(words).waitFor();
  await close();
});

test('the way into the game, and back into it when the connection breaks', async () => {
  const { page, errors, world, loadedSources, close } = await openGame();
  const now = async () => (await page.evaluate(() => performance.now())) / 1000;
  await page.waitForFunction(() => !document.getElementById('splash'));
  const login = await now();

  // Listening starts before the first click, or the message could pass unheard.
  const arrival = page.waitForEvent('console', message => message.text() === 'LoginCmd is disposed');
  // Clicks on the place of the button until the server knows an account on some connection, as one
  // click may come too early.
  while (![...world.connections].some(({ account }) => account)) {
    await page.mouse.click(360, 1045);
    await page.waitForTimeout(50);
  }
  await arrival;
  await expect.poll(() => page.evaluate(hasFighter), { timeout: 60_000 }).toBe(true);
  const since = (await now()) - login;
  console.log(
    `Login screen after ${login.toFixed(1)} s; from "Start" to the idle fight ${since.toFixed(1)} s`,
  );

  const features = (await loadedSources()).flatMap(
    source => /^src\/ui\/features\/(\w+)/.exec(source)?.[1] ?? [],
  );
  expect([...new Set(features)].sort(), 'the features whose screens have come along').toEqual(['battle']);

  const [broken] = world.connections;
  broken.close();
  await expect
    .poll(() => [...world.connections].some(({ player }) => player), { timeout: 30_000 })
    .toBe(true);

  // Phones take the graphics card away from pages behind, and give it back empty.
  const footer = () =>
    page.evaluate(`{
      const { gl } = painter;
      const row = new Uint8Array(300 * 60 * 4);
      painter.forgetTexts();
      painter.render(stage);
      gl.readPixels(0, 0, 300, 60, gl.RGBA, gl.UNSIGNED_BYTE, row);
      row.join();
    }`);
  // The listener is in place before the context is lost. The final `then` drops the event, so that
  // nothing has to be carried out of the page.
  const loseCard = () =>
    page.evaluate(`new Promise(back => {
      painter.gl.canvas.addEventListener('webglcontextrestored', back);
      const card = painter.gl.getExtension('WEBGL_lose_context');
      card.loseContext();
      setTimeout(() => card.restoreContext(), 100);
    }).then(() => {})`);
  // Compares a strip of 300 by 60 pixels from before the loss with the same strip painted
  // afterwards; a single differing byte counts as failure.
  const survives = async () => {
    const before = await footer();
    await loseCard();
    return (await footer()) === before;
  };
  // The game may still be coming back into the connection, under a veil that lifts meanwhile.
  await expect.poll(survives, { timeout: 30_000 }).toBe(true);
  expect(errors).toEqual([]);
  await close();
});
