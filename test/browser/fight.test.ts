/*
 * Starts the game in a small browser window, goes through the sandbox page into a test fight,
 * waits until the enemy has lost health, and leaves again. Expressions built as strings run in the
 * page, where they look up nodes by text or name and turn their place into mouse clicks. Nearly
 * every step is polled, because the game takes its own time to react.
 */
import { expect, test } from 'vitest';
import { shownNodes } from '../shownNodes';
import { openGame } from './game';

const shown = `(${shownNodes})(stage)`;

test('from the page of the sandbox a tester starts a fight, sees it fought, and leaves it', async () => {
  const { page, errors, close } = await openGame({ width: 180, height: 320 });
  const find = (what: string) => `${shown}.findLast(one => one.text === '${what}' || one.name === '${what}')`;
  const textOf = (name: string): Promise<string | undefined> => page.evaluate(`${find(name)}?.text`);
  const isThere = (what: string): Promise<boolean> => page.evaluate(`!!window.stage && !!${find(what)}`);
  async function press(what: string) {
    // Stage units become window pixels by one factor for both axes: on a stage 720 wide in this
    // window of 180, the point (360, 1040) is clicked at (90, 260).
    const place: { x: number; y: number } | undefined = await page.evaluate(`{
      const node = window.stage && ${find(what)};
      const at = node?.localToStage(node.width / 2, node.height / 2);
      at && { x: at.x * innerWidth / stage.width, y: at.y * innerWidth / stage.width } }`);
    if (place) await page.mouse.click(place.x, place.y);
  }
  const soon = <T>(look: () => Promise<T>, interval = 300) =>
    expect.poll(look, { timeout: 90_000, interval });
  // Looks before it presses, so nothing is pressed once the next thing is there. The void turns a
  // press into undefined, which keeps the poll going.
  const pressUntil = (what: string, next: string, interval?: number) =>
    soon(async () => (await isThere(next)) || void (await press(what)), interval).toBe(true);

  await page.goto(new URL('/sandbox', page.url()).href);
  await page.getByText('Start a test fight').click();
  await page.waitForURL(/#test-fight/);
  await pressUntil('Start', 'Begin', 1000);
  // Each press begins the fight anew.
  await pressUntil('Begin', 'card0', 4000);
  // A missing text becomes NaN, which fails both comparisons, so the poll simply goes on.
  await soon(async () => Number(await textOf('EnemyPercent'))).toSatisfy(left => left > 0 && left < 90);

  // The field reaches the upper edge of the screen: right below the bars nothing is black.
  const darkest: number = await page.evaluate(`{
    const { gl } = painter;
    const row = new Uint8Array(gl.drawingBufferWidth * 4);
    painter.forgetTexts();
    painter.render(stage);
    gl.readPixels(0, Math.round(gl.drawingBufferHeight * 0.903), gl.drawingBufferWidth, 1, gl.RGBA, gl.UNSIGNED_BYTE, row);
    Math.min(...row.filter((_, i) => i % 4 === 1));
  }`);
  // WebGL counts rows from the bottom: in a buffer 320 high, row 289 is read, about 31 below the
  // top. Only green values are kept, and a single 0 among them fails.
  expect(darkest).toBeGreaterThan(0);

  await pressUntil('LeaveIcon', 'OK');
  await pressUntil('OK', 'footerGroup');
  expect(await isThere('card0')).toBe(false);
  expect(errors).toEqual([]);
  await close();
}, 300_000);
