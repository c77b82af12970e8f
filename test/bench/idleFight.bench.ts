import type { Page } from 'playwright-core';
import { openGame } from '../browser/game';

// What a frame costs with the idle fight hidden behind the city, and with the road in view.

const FRAMES = 200;
/** Until the first packs are built and their models loaded. */
const WARM_UP = 200;

/** Frames follow each other at once, each of the usual length, however slowly this machine draws them. */
const hurry = `{
  const waiting = [];
  const channel = new MessageChannel();
  let now = performance.now();
  channel.port1.onmessage = () => waiting.shift()(now += 34);
  window.requestAnimationFrame = run => { waiting.push(run); channel.port2.postMessage(0); };
}`;

const pass = (page: Page, frames: number) =>
  page.evaluate(
    `(async () => { for (let i = 0; i < ${frames}; i++) await new Promise(requestAnimationFrame); })()`,
  );

interface Allocations {
  selfSize: number;
  children: Allocations[];
}
const bytesOf = ({ selfSize, children }: Allocations): number =>
  children.reduce((sum, child) => sum + bytesOf(child), selfSize);

export async function run(): Promise<Record<string, number>> {
  const { page, close } = await openGame({
    account: 'veteran',
    width: 90,
    height: 160,
    prepare: page => page.addInitScript(hurry),
  });
  const press = (x: number, y: number) => page.mouse.click(x / 8, y / 8);
  const isShown = (name: string) =>
    page.evaluate(`(function has({ name, visible, children }) {
      return visible && (name === '${name}' || children.some(has));
    })(stage)`);
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable');
  const scriptTime = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ScriptDuration')!.value;
  };
  const results: Record<string, number> = {};
  const measure = async (name: string) => {
    await pass(page, WARM_UP);
    const before = await scriptTime();
    await pass(page, FRAMES);
    results[`${name}, script`] = ((await scriptTime()) - before) / FRAMES;
    const collected = { includeObjectsCollectedByMajorGC: true, includeObjectsCollectedByMinorGC: true };
    await tools.send('HeapProfiler.startSampling', collected);
    await pass(page, FRAMES);
    const { profile } = await tools.send('HeapProfiler.stopSampling');
    results[`${name}, garbage [kB]`] = bytesOf(profile.head) / 1000 / FRAMES;
  };
  const pressUntil = async (name: string, x: number, y: number) => {
    while (!(await isShown(name))) {
      await press(x, y);
      await pass(page, 30);
    }
  };

  await pressUntil('footerGroup', 360, 1045);
  await measure('hidden behind the city');
  await pressUntil('bossButton', 360, 1230);
  await measure('shown');
  await close();
  return results;
}
