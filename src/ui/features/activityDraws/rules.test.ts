/*
 * Checks the arithmetic behind several draw activities without a screen: the wheel's bar and
 * light, prizes landing on reels, a dart's flight and the state of a ladder. The wheel and the
 * dart run on the shared clock, which their tests push forward by hand in fixed steps.
 */
import { expect, test, vi } from 'vitest';
import { ActItemProbability } from '../../../data/nodes/activities/activityRecords';
import { clock } from '../../../platform/clock';
import { DisplayNode } from '../../../platform/node';
import { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { DartsFly } from './darts/dartsFly';
import { Title32Info, Title32ItemInfo } from './ladderInfo';
import { type ReelEntry, spinFor, withGod, withReward } from './reels/reelEntries';
import { boxBarValue } from './wheel/wheelBoxes';
import { WheelRun } from './wheel/wheelRun';

/**
 * An id of 0 also gives a count of 0, which is the form of an empty slot.
 */
const item = (id: number, special?: number): ReelEntry => ({ kind: 1, id, count: id && 1, special });

test.each([
  [0, 0],
  [30, 125],
  [160, 250],
  [500, 250],
])('%i draws fill the bar of the wheel to %i', (draws, bar) => {
  // Five boxes share a bar of 250, so 50 belongs to each: 30 draws lie halfway between the second
  // box and the third, hence 125. Past the last box the bar stays full.
  expect(boxBarValue([10, 20, 40, 80, 160], draws)).toBe(bar);
});

test('the light stops when it reaches the prize the fourth time, and a series stops on each prize', () => {
  const lit: [position: number, isStop: boolean][] = [];
  const showGains = vi.fn();
  const run = new WheelRun({ cells: 12, light: (...step) => lit.push(step), onLastStop() {}, showGains });
  run._setStartRotaryData([2, 11, 0]);
  for (let frame = 0; frame < 1000; frame++) clock.step(16);
  // Cell 2 is lit at steps 2, 14, 26 and 38, counted from 0, so the first stop comes after three
  // whole rounds.
  expect(lit.findIndex(([, isStop]) => isStop)).toBe(3 * 12 + 2);
  expect(lit.filter(([, isStop]) => isStop).map(([position]) => position)).toEqual([2, 11, 0]);
  expect(showGains.mock.calls).toEqual([[[2, 11, 0]]]);
});

test('ten prizes land two on each reel, and a single one on the middle reel', () => {
  const shown = Array.from({ length: 5 }, () => [item(90), item(91)]);
  const landed = (drawn: ReelEntry[]) => {
    const { reels, stops } = spinFor(shown, [item(99)], drawn);
    // What is left of a reel from its stop onwards is what has landed, so the prizes must also be
    // the reel's last entries.
    return reels.map((reel, k) => reel.slice(stops[k]).map(({ id }) => id));
  };
  expect(landed(Array.from({ length: 10 }, (_, i) => item(i)))).toEqual([0, 1, 2, 3, 4].map(k => [k, k + 5]));
  expect(landed([item(7)])[2]).toEqual([7]);
});

test('the grand prize takes the head of its reel, and leaves an empty slot there', () => {
  const chosen = withReward([item(5)], new ActItemProbability('1,8,1,400,3'));
  expect(chosen).toEqual([item(8, 3), item(5)]);
  // The old grand prize, known by its special mark, is replaced and not pushed down.
  expect(withReward(chosen, null)).toMatchObject([{ id: 0, count: 0 }, item(5)]);
  expect(withGod(withGod([item(5)], 1006), 1007).map(({ id }) => id)).toEqual([1007, 5]);
});

test('a dart rises some 58 above its way, each time alike', () => {
  const dart = new DisplayNode();
  const flight = new DartsFly(dart);
  const arc = () => {
    const heights: number[] = [];
    flight.fly(100, 0, () => {});
    // The flight has to hide the dart at its end, or this loop would never finish.
    while (dart.visible) {
      clock.step(2);
      heights.push(-dart.y);
    }
    return heights;
  };
  const first = arc();
  expect(Math.round(Math.max(...first))).toBe(58);
  expect(arc()).toEqual(first);
});

test.each([
  { free: [3, 3, 2, 1, 1], paid: [2, 2, 2, 2, 2], progress: 0.5, first: 2 },
  { free: [3, 1, 1], paid: [3, 2, 2], progress: 0, first: 1 },
  { free: [1], paid: [1], progress: 0, first: 0 },
])('a ladder with the buttons $free and $paid', ({ free, paid, progress, first }) => {
  const button = (ctrlIndex: number, state: number) =>
    new WidgetInfo({ ctrlIndex, params: ['1', `${state}_Go`] });
  const info = new Title32Info();
  info.rewards = free.map(
    (state, i) =>
      new Title32ItemInfo(new ActivityMissionInfo({ widgets: [button(3, state), button(6, paid[i])] }), 1n),
  );
  // The expected index is that of the first free button whose state isn't 3, whatever the paid one
  // says.
  expect([info.getCurProccess(), info.getCanGetIndex()]).toEqual([progress, first]);
});
