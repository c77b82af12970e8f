import { shownNodes } from '../shownNodes';
import { openGame } from './game';

const DESIGN_WIDTH = 720;
const PATIENCE = 20_000;
const START_BUTTON = [360, 1045] as const;

/**
 * Frames follow each other at once, each of the usual length. The script does all its work, but no pixel is drawn: a
 * machine without a graphics card would fall ever further behind. Nor is the log printed, which players don't have. Until
 * `beginHurry` frames take their time: the steps of the login would give up on a server or a file that is merely slow.
 * Twice a second of the game the clock waits for the server, so it never runs far ahead of answers and code on a busy machine.
 */
export const hurry = `{
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawArraysInstanced', 'drawElementsInstanced'])
    WebGL2RenderingContext.prototype[name] = () => {};
  for (const name of ['log', 'info', 'warn', 'debug', 'trace']) console[name] = () => {};
  const waiting = [];
  const channel = new MessageChannel();
  let now = performance.now();
  let isHeld = false;
  let frames = 0;
  channel.port1.onmessage = async () => {
    if (++frames % 15 === 0) await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => {});
    if (!isHeld) waiting.shift()?.(now += 34);
  };
  const nextFrame = () => channel.port2.postMessage(0);
  window.requestAnimationFrame = run => {
    waiting.push(run);
    if (window.isHurried) nextFrame();
    else setTimeout(nextFrame, 34);
  };
  window.hold = () => { isHeld = true; };
  window.goOn = () => {
    if (isHeld) waiting.forEach(nextFrame);
    isHeld = false;
  };
}`;
export const beginHurry = 'window.isHurried = true';

/** An expression that gives the nodes on screen which bear a name or a text. */
const shown = (what: string | RegExp) => `(function find(node) {
  if (!node.visible) return [];
  const fits = text => ${typeof what === 'string' ? `text === ${JSON.stringify(what)}` : `${what}.test(text)`};
  return [node.name, node.title, node.text].some(fits) ? [node] : node.children.flatMap(find);
})(stage)`;

interface Allocations {
  selfSize: number;
  children: Allocations[];
}
const bytesOf = ({ selfSize, children }: Allocations): number =>
  children.reduce((sum, child) => sum + bytesOf(child), selfSize);

/** The veteran's game in a small window, where it runs as fast as it can. It has logged in when `first` is seen. */
export async function hurriedGame(first: string, { width = 90, hash = '' } = {}) {
  const game = await openGame({
    account: 'veteran',
    width,
    height: (width * 16) / 9,
    prepare: page => page.addInitScript(`${hurry}; location.hash = '${hash}'`),
  });
  const { page } = game;
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable');

  const pass = (frames: number, end = '') =>
    page.evaluate(
      `(async () => { goOn(); for (let i = 0; i < ${frames}; i++) await new Promise(requestAnimationFrame); ${end} })()`,
    );
  /** Then no frame follows until the next `pass`: whatever is shown stays while the test looks at it and taps it. */
  const passAndHold = (frames: number) => pass(frames, 'hold()');
  const isShown = (what: string | RegExp) =>
    page.evaluate<boolean>(`!!window.stage && ${shown(what)}.length > 0`);
  const texts = () =>
    page.evaluate<string>(`(${shownNodes})(stage).flatMap(node => node.text || []).join(' | ')`);
  /** At a point in design units, and only while the button that is meant is seen there. */
  const pressUntil = async (what: string, x: number, y: number, button?: string) => {
    const deadline = Date.now() + 3 * PATIENCE;
    while (!(await isShown(what))) {
      if (Date.now() > deadline) throw new Error(`Nothing shows "${what}". Shown: ${await texts()}`);
      if (!button || (await isShown(button)))
        await page.mouse.click((x * width) / DESIGN_WIDTH, (y * width) / DESIGN_WIDTH);
      await pass(30);
    }
  };
  const scriptTime = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ScriptDuration')!.value;
  };

  await pressUntil(first, ...START_BUTTON, 'Start');
  await page.evaluate(beginHurry);
  return {
    ...game,
    pass,
    isShown,
    pressUntil,
    /** Sets off the button of a name or a text; of several, that of the index. */
    async click(what: string, index = 0) {
      while (!(await isShown(what))) await pass(5);
      await page.evaluate(`${shown(what)}[${index}].emit('click', {})`);
    },
    /** Taps the last thing of a name or a text with the mouse, as soon as there is one. Then the game stands still. */
    async tap(what: string) {
      const deadline = Date.now() + PATIENCE;
      while (!(await isShown(what))) {
        if (Date.now() > deadline) throw new Error(`Nothing shows "${what}". Shown: ${await texts()}`);
        await passAndHold(5);
      }
      await passAndHold(30);
      await page.evaluate(
        `for (let node = ${shown(what)}.at(-1); node.parent; node = node.parent) node.parent.scrollPane?.scrollTo(node);`,
      );
      await passAndHold(30);
      const { x, y } = await page.evaluate<{ x: number; y: number }>(
        `{ const node = ${shown(what)}.at(-1); node.localToStage(node.width / 2, node.height / 2) }`,
      );
      await page.mouse.click((x * width) / DESIGN_WIDTH, (y * width) / DESIGN_WIDTH);
    },
    /** Milliseconds of script for each of so many frames. */
    async script(frames: number) {
      const before = await scriptTime();
      await pass(frames);
      return ((await scriptTime()) - before) / frames;
    },
    /** Kilobytes that each of so many frames leaves. */
    async garbage(frames: number) {
      const collected = { includeObjectsCollectedByMajorGC: true, includeObjectsCollectedByMinorGC: true };
      await tools.send('HeapProfiler.startSampling', collected);
      await pass(frames);
      const { profile } = await tools.send('HeapProfiler.stopSampling');
      return bytesOf(profile.head) / 1000 / frames;
    },
  };
}
