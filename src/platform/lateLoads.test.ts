/*
 * Checks that failed code loads are retried, reported and given up as promised, on a clock moved
 * by hand. The shared `load` notes the clock time of each try and fails until `isOnline` is set,
 * while `told` collects the stuck and free events. Each test ends with no timer left on the clock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from './clock';
import { giveAllUp, lateLoads, loadCode, tryAllNow } from './lateLoads';
import { report } from './report';

let isOnline: boolean;
let tries: number[];
const told: string[] = [];
for (const event of ['stuck', 'free'] as const) lateLoads.on(event, () => told.push(event));

beforeEach(() => {
  clock.reset();
  isOnline = false;
  tries = [];
  told.length = 0;
  vi.spyOn(report, 'error').mockReturnValue();
});

const load = async () => {
  tries.push(clock.now);
  if (!isOnline) throw new Error('offline');
  return 'code';
};

async function seconds(count: number): Promise<void> {
  for (let i = 0; i < count * 2; i++) {
    // A real timer turn lets the rejected promises settle first, so that the next try is scheduled
    // before the clock moves on.
    await new Promise(done => setTimeout(done));
    clock.step(500);
  }
  await new Promise(done => setTimeout(done));
}

test('code is asked for until it comes, after pauses that grow; the player hears of it when it takes long', async () => {
  const code = loadCode(load);
  await seconds(1);
  expect(told).toEqual([]);
  await seconds(59);
  // The first three failures wait 500 each, then 1000, 2000, 4000 and 8000; the next would be
  // 16000 but is capped at 15000.
  expect(tries).toEqual([0, 500, 1000, 1500, 2500, 4500, 8500, 16_500, 31_500, 46_500]);
  expect(new Set(told)).toEqual(new Set(['stuck']));
  isOnline = true;
  tryAllNow();
  expect(await code).toBe('code');
  expect(told.at(-1)).toBe('free');
  expect(clock.pending).toBe(0);
});

test('what the player gives up fails; what the game needs comes all the same', async () => {
  const ended = vi.fn();
  loadCode(() => loadCode(load)).catch(ended);
  const needed = loadCode(() => loadCode(load), { always: true });
  const slow = async () => {
    await new Promise<void>(done => clock.once(800, {}, done));
    return load();
  };
  const onItsWay = loadCode(slow, { always: true });
  await seconds(2.5);
  loadCode(load).catch(ended);
  await seconds(0.5);
  giveAllUp();
  // Giving up stuck loads raises 'free' itself, so the list is emptied only afterwards.
  told.length = 0;
  await seconds(10);
  expect(ended, 'with what he hasn’t been asked about yet').toHaveBeenCalledTimes(2);
  expect(told, 'he has his peace for a while').toEqual([]);
  isOnline = true;
  await seconds(20);
  expect(await Promise.all([needed, onItsWay])).toEqual(['code', 'code']);
  expect(clock.pending).toBe(0);
});

test('what the game needs is tried again with the rest, though the player has given it up', async () => {
  const needed = loadCode(load, { always: true });
  await seconds(3);
  giveAllUp();
  isOnline = true;
  // A needed load stays registered after giving up, so this reaches it before its pause ends.
  tryAllNow();
  expect(await needed).toBe('code');
  expect(clock.pending).toBe(0);
});
