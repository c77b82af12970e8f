import type { Page } from 'playwright-core';
import { openGame } from '../browser/game';

// What a frame costs with the idle fight hidden behind the city, and with the road in view.

const FRAMES = 100;
/** Until the first packs are built and their models loaded. */
const WARM_UP = 100;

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
  const { page, close } = await openGame({ width: 360, height: 640 });
  const press = (x: number, y: number) => page.mouse.click(x / 2, y / 2);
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
      await pass(page, 10);
    }
  };

  await pressUntil('footerGroup', 360, 1045);
  await measure('hidden behind the city');
  await pressUntil('bossButton', 360, 1230);
  await measure('shown');
  await close();
  return results;
}
