/*
 * Steps a LoadingQueue by hand, frame by frame, to check the order of its steps, the pace of bar 2
 * and what follows a failure. `told` gathers in order what the steps, `failed` and `finish`
 * report, and `bars` holds the shares shown last.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../platform/clock';
import { GameConfig } from '../gameConfig';
import { LoadingQueue, type Step } from './loadingQueue';

const FRAME = 20;
let bars: number[];
let told: string[];
let queue: LoadingQueue;

beforeEach(() => {
  bars = [0, 0];
  told = [];
  queue = new LoadingQueue({
    show1: share => (bars[0] = share),
    show2: share => (bars[1] = share),
    mayGoOn: () => true,
    failed: error => told.push(error),
  });
});

const start = (...steps: Step[]) =>
  queue.start({
    steps,
    targets: [0.2, 0.6],
    maxima: [0.3, 0.8],
    finish: found => told.push(`finished with ${found}`),
  });

function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += FRAME) clock.step(FRAME);
}

/** How far bar 2 moves in a frame, in parts of its usual speed. */
function haste() {
  const before = bars[1];
  clock.step(FRAME);
  return (bars[1] - before) / ((GameConfig.LOADING_BAR2_SPEED * FRAME) / 1000);
}

test('each step begins a frame after the last has ended, and both bars are full at the end', () => {
  start(
    done => {
      told.push('first');
      done();
    },
    done => {
      told.push('second');
      queue.m_progressFinishData = 'a role';
      done();
    },
  );
  expect(told).toEqual([]);
  clock.step(FRAME);
  expect(told).toEqual(['first']);
  clock.step(FRAME);
  expect(told).toEqual(['first', 'second']);
  while (bars[0] < 1 || bars[1] < 1) clock.step(FRAME);
  // The first of these five frames only starts the 100 ms for which full bars are seen; the other
  // four make 80 ms, so `finish` comes with the sixth.
  pass(100);
  expect(told).toEqual(['first', 'second']);
  clock.step(FRAME);
  expect(told.at(-1)).toBe('finished with a role');
});

test('bar 2 catches up with a new step, and creeps when it is ahead', () => {
  let end = () => {};
  start(
    done => (end = done),
    () => {},
  );
  // Bar 2 hurries from 0 and creeps once past the target 0.2. The second step aims at 0.6: the bar
  // hurries up to 0.3, the first step's maximum, then keeps its usual speed.
  expect(haste()).toBeCloseTo(12);
  pass(200);
  expect(haste()).toBeCloseTo(0.05);
  end();
  expect(haste()).toBeCloseTo(12);
  pass(200);
  expect(haste()).toBeCloseTo(1);
});

test('a step that fails ends the queue, and its late reports count for nothing', () => {
  let report: Parameters<Step>[0] = () => {};
  start(
    done => (report = done),
    () => told.push('second'),
  );
  clock.step(FRAME);
  report('no maps');
  // The failure has emptied the queue, so this report must not start the second step.
  report();
  pass(200);
  expect(told).toEqual(['no maps']);
});
