/*
 * Opens the game in a browser page, walks with mouse clicks from the main page into three others
 * and back, and measures on each. Code inside the page times how long reading a pixel takes after
 * each frame, while the browser's own counter tells how much script ran meanwhile. Both numbers
 * are milliseconds a frame.
 */
import type { Page } from 'playwright-core';
import { openGame } from '../browser/game';

// What a frame of the running game costs on average: its script, and what the browser then still draws.

const frames = 60;
/** Buttons at the foot of the main page, in design units. */
const buttons = { heroes: 51, bag: 148, shop: 473 };

const drawing = `(async () => {
  const { gl } = painter;
  let time = 0;
  for (let i = 0; i < ${frames}; i++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    // A pixel can only be read when all is drawn.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    time += performance.now() - start;
  }
  return time / ${frames};
})()`;

/**
 * The browser's counter only grows and is in seconds. The returned function gives it in
 * milliseconds, and callers subtract two readings.
 */
async function scriptTime(page: Page): Promise<() => Promise<number>> {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable');
  return async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')!.value * 1000;
  };
}

export async function run(): Promise<Record<string, number>> {
  const { page, close } = await openGame({ width: 360, height: 640 });
  // Design units are twice the pixels of the page: a press at 360, 1045 clicks at 180, 522.5.
  const press = (x: number, y: number) => page.mouse.click(x / 2, y / 2);
  // A hidden node ends the search of its branch, so a footer under an invisible parent does not
  // count.
  const isMainPage = () =>
    page.evaluate(`(function has({ name, visible, children }) {
      return visible && (name === 'footerGroup' || children.some(has));
    })(stage)`);
  const script = await scriptTime(page);
  const results: Record<string, number> = {};
  const measure = async (name: string) => {
    await page.waitForTimeout(2000);
    // The order matters: running `drawing` is what lets the 60 frames pass, so the two readings
    // have to enclose it.
    const before = await script();
    results[`${name}, drawing`] = await page.evaluate<number>(drawing);
    results[`${name}, script`] = ((await script()) - before) / frames;
  };

  while (!(await isMainPage())) {
    await press(360, 1045);
    await page.waitForTimeout(100);
  }
  await measure('city');
  for (const [name, x] of Object.entries(buttons)) {
    await press(x, 1262);
    await measure(name);
    await press(42, 46);
    while (!(await isMainPage())) await page.waitForTimeout(100);
  }
  await close();
  return results;
}
