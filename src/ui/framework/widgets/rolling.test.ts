/*
 * Runs the rolling effects frame by frame on simulated time and checks where they stand and what
 * they leave on the clock. Lists are built on the stage with real rows, and pass through a reel,
 * an idle reel or the drift of reward lists; a highlight runs over bare components. Positions
 * follow from the number of frames passed, so the frame length given to `pass` is part of the
 * expected results.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { givenStage } from '../../../../test/givenStage';
import { setRandom } from '../../../framework/random';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { CommonCom } from '../../packages/CommonCom';
import { rollRewards } from '../icons/rewardList';
import { ListRollingEffect } from './listRollingEffect';
import { LoopRollEffect } from './loopRollEffect';
import { RewardListRollCtrl } from './rewardListRollCtrl';
import { RotateAnimation, RotateItem } from './rotateAnimation';

let client: ReturnType<typeof givenStage>;
beforeEach(() => {
  client = givenStage();
});

/** Time in frames of 10 ms. */
const pass = (ms: number) => client.pass(ms, 10);

describe('lists that roll', () => {
  const givenList = (count: number, width: number, flow: 'right' | 'down') => {
    const list = stage.add(new List());
    list.item = 'CommonCom/ItemIconCom';
    list.arrange({ flow, columnGap: 4, lineGap: 4 });
    list.setSize(width, 320);
    list.numItems = count;
    return list;
  };

  test.each([
    [0, 8, 16],
    [5, 8, 16],
    [7, 8, 16],
    [0, 5, 100],
  ])('a reel comes to rest with entry %i of %i on top, in frames of %i ms', (target, entries, frame) => {
    const list = givenList(4, 106, 'down');
    // Keeps which entry each row shows: at first its place in the list, later whatever the reel
    // has last drawn into it. Rows are used again, so their order among the children says nothing
    // about the entry on top.
    const shown = new Map(list.children.map((row, i) => [row as Component, i]));
    const reel = new ListRollingEffect();
    reel.completeCb = vi.fn();
    client.pass(frame, frame);
    const drawn: number[] = [];
    reel.start(target, list, entries, (index, row) => {
      drawn.push(index);
      shown.set(row, index);
    });
    // Time is given in frames, so the coarse run of 100 ms a frame gets as many steps as the fine
    // one.
    client.pass(frame * 600, frame);
    expect(reel.completeCb).toHaveBeenCalledOnce();
    expect(Math.min(...drawn)).toBe(0);
    // The top row is found by its position, and has to lie at exactly 0, not merely near it.
    const [top] = list.children.toSorted((a, b) => a.y - b.y);
    expect([top.y, shown.get(top as Component)]).toEqual([0, target]);
    expect(clock.pending).toBe(0);
  });

  test('an idle reel rests after each row, and stops when its list ends', () => {
    // A fixed random number keeps the timing the same in every run. The last line of the test puts
    // the usual source back for the tests that follow.
    setRandom(() => 0.5);
    const list = givenList(4, 106, 'down');
    const drawn: number[] = [];
    new LoopRollEffect().start(list, -1, 1, 3, index => drawn.push(index));
    const row = 110 * 16;
    client.pass(row, 16);
    expect(drawn).toEqual([0]);
    // Just before the rest and another row's way are over there must still be one entry drawn; the
    // 200 ms after that bring the second.
    client.pass(4900 + row - 32, 16);
    expect(drawn).toEqual([0]);
    client.pass(200, 16);
    expect(drawn).toEqual([0, 1]);
    list.dispose();
    client.pass(9000, 16);
    expect(clock.pending).toBe(0);
    setRandom();
  });

  test('a reward list that is too wide drifts to its end and back', () => {
    const list = givenList(5, 400, 'right');
    const [owner, rolls] = [{}, RewardListRollCtrl.Inst];
    rolls.addList(owner, list);
    client.pass(100 * 16, 16);
    expect(list.scrollPane.posX).toBe(100);
    // The drift turns at `maxX` plus the column gap of 4, while the pane itself stays at `maxX`.
    // The 151st step has gone beyond that point, so the rest has begun.
    client.pass(51 * 16, 16);
    expect(list.scrollPane.posX).toBe(list.scrollPane.maxX);
    // The rest of 1000 ms takes 63 frames of 16 ms, which is 1008. The 50 frames after it count
    // back from `maxX + 4`, not from where the pane stood.
    client.pass(1008 + 50 * 16, 16);
    expect(list.scrollPane.posX).toBe(list.scrollPane.maxX + 4 - 50);

    // The row that holds the list is used for another entry.
    rolls.addList(owner, list, 2);
    // The new key makes the controller let the old roller go, which sets the list back to 0. Ten
    // frames then give 10, and not 60 or 40 as a roller that went on would.
    client.pass(10 * 16, 16);
    expect(list.scrollPane.posX).toBe(10);
    list.numItems = 3;
    rolls.addList(owner, list, 2);
    rolls.remove(owner);
    // Letting a list go returns it to its start, and with the last one the frame loop leaves the
    // clock.
    expect([list.scrollPane.posX, clock.pending]).toEqual([0, 0]);
  });

  test('a drifting list keeps still under a finger, and glides on when it is thrown', () => {
    const list = givenList(9, 400, 'right');
    RewardListRollCtrl.Inst.addList({}, list);
    client.pass(20 * 16, 16);
    pointer.press(300, 50);
    // The drift makes no step while the pane is in use, so 20 frames under the finger change
    // nothing.
    client.pass(20 * 16, 16);
    expect(list.scrollPane.posX).toBe(20);
    for (const x of [260, 220, 180]) {
      pointer.move(x, 50);
      client.pass(16, 16);
    }
    pointer.release(180, 50);
    const thrown = list.scrollPane.posX;
    client.pass(10 * 16, 16);
    // Drifting alone would make 10 pixels in 10 frames, so more than 100 shows that the throw is
    // left to run out.
    expect(list.scrollPane.posX).toBeGreaterThan(thrown + 100);
    client.pass(3000, 16);
    const rest = list.scrollPane.posX;
    client.pass(10 * 16, 16);
    // The drift goes on from where the glide ended. The distance is taken without its sign because
    // the list may be on its way back.
    expect(Math.abs(list.scrollPane.posX - rest)).toBe(10);
  });

  test('rewards show their counts, and drift as long as they are shown', () => {
    const { m_list: list } = createView(CommonCom, 'GetRewards');
    stage.add(list);
    // The first reward is given as a pair and the others as objects, so both forms are covered.
    rollRewards(list, [[1, 5], ...Array.from({ length: 9 }, () => ({ itemModelId: 1, num: 2 }))]);
    expect([list.rowOf(0)?.m_item_num.text, list.rowOf(9)?.m_item_num.text]).toEqual(['5', '2']);
    client.pass(10 * 16, 16);
    expect(list.scrollPane.posX).toBe(10);
    // Leaving the stage ends the drift for good: back on it, the list stays at 0 until it is
    // handed to the controller again.
    list.removeSelf();
    stage.add(list);
    client.pass(10 * 16, 16);
    expect(list.scrollPane.posX).toBe(0);
  });
});

test('a highlight runs around and stops on its target at the third arrival', () => {
  const items = Array.from({ length: 8 }, () => {
    const item = new Component();
    item.add(new DisplayNode()).name = 'select';
    return item;
  });
  const marks = items.map(item => item.child('select')!);
  const wheel = new RotateAnimation(items.map(item => new RotateItem(item)));
  const done = vi.fn();
  const passed: number[] = [];
  wheel.start(3, [5], done);
  while (wheel.isPlaying) {
    const lit = marks.findLastIndex(mark => mark.visible);
    // At the fastest pace a place lights up before the one before it has gone out. Moments with
    // two marks lit are passed over, or the order would be noted wrongly.
    if (lit >= 0 && passed.at(-1) !== lit && marks.filter(mark => mark.visible).length === 1)
      passed.push(lit);
    pass(10);
  }
  // Place 5 is skipped in both full rounds. The closing 3 is missing because the third arrival
  // ends the run, and with it this loop.
  expect(passed).toEqual([0, 1, 2, 3, 4, 6, 7, 0, 1, 2, 3, 4, 6, 7, 0, 1, 2]);
  expect(done).toHaveBeenCalledOnce();
  // Waits longer than a flash, to show that no timer left over puts out the mark on the target.
  pass(1000);
  expect(marks.map(mark => mark.visible)).toEqual(marks.map((_, i) => i === 3));
  expect(clock.pending).toBe(0);
});
