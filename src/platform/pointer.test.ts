/*
 * Checks how the shared pointer turns raw positions into notices on a small tree of nodes. Each
 * test presses, moves or taps at stage coordinates and reads from `told` which handlers ran, in
 * order. The pointer outlives a test and remembers the node it was last over, while the tree is
 * built anew each time.
 */
import { beforeEach, expect, test } from 'vitest';
import { DisplayNode, stage } from './node';
import { pointer } from './pointer';

/** 100 by 100 units, with a left and a right part. */
let card: DisplayNode;
let right: DisplayNode;
let told: string[];

beforeEach(() => {
  stage.removeChildren();
  stage.setSize(200, 100);
  card = box(stage, 0, 100);
  box(card, 0, 50);
  right = box(card, 50, 50);
  told = [];
});

function box(parent: DisplayNode, x: number, width: number): DisplayNode {
  const node = parent.add(new DisplayNode());
  node.setSize(width, 100);
  node.x = x;
  return node;
}

test('the way between two parts of a node neither enters nor leaves it', () => {
  // Puts the pointer on the bare stage before the handlers listen, wherever an earlier test left
  // it, so that the step to 25 counts as an entry.
  pointer.move(150, 50);
  for (const type of ['enter', 'leave'] as const) card.on(type, () => told.push(type));
  for (const x of [25, 75, 25, 150]) pointer.move(x, 50);
  expect(told).toEqual(['enter', 'leave']);
});

test('a drag ends on the stage even if what was pressed has gone, and whoever watches hears of it once', () => {
  for (const type of ['move', 'release', 'click'] as const) stage.on(type, () => told.push(type), told);
  pointer.press(75, 50);
  // The removed node no longer leads up to the stage, so `end` emits `release` there directly.
  // That emit bypasses the watchers, which saw the notice already.
  right.removeSelf();
  pointer.move(80, 50);
  const watch = (type: string) => told.push(`watched ${type}`);
  pointer.watchers.add(watch);
  pointer.release(80, 50);
  pointer.watchers.delete(watch);
  expect(told).toEqual(['move', 'watched release', 'release']);
  stage.offOwner(told);
});

test('a touch that the system takes over ends where it was, and is no click', () => {
  for (const type of ['release', 'click'] as const)
    card.on(type, ({ x, isCancelled }) => told.push(`${type} ${x} ${isCancelled}`));
  pointer.press(75, 50);
  pointer.cancel();
  // `cancel` has cleared `pressed`, so this late release finds nobody to tell.
  pointer.release(75, 50);
  expect(told).toEqual(['release 75 true']);
});

test('clips and masks cut what can be touched', () => {
  // Reaches past its parent, from 0 to 300, so 150 hits it until the clip cuts it at 100.
  const wide = box(card, 0, 300);
  expect(stage.hit(150, 50)).toBe(wide);
  card.clip = true;
  expect(stage.hit(150, 50)).toBeUndefined();
  card.mask = box(card, 0, 50);
  expect([stage.hit(25, 50), stage.hit(75, 50)]).toEqual([wide, undefined]);
});

test.each([
  ['beside it', 70, false, ['button']],
  ['further away than a fingertip', 91, false, ['card']],
  ['on its neighbour', 25, false, ['neighbour']],
  ['on a cover', 70, true, []],
])('a small button and a tap %s', (_, x, covered, expected) => {
  // The neighbour spans 10 to 30 and the button 40 to 60: a tap at 70 misses the button by 10
  // units, one at 91 by 31.
  const parts = { card, neighbour: box(card, 10, 20), button: box(card, 40, 20) };
  for (const [name, part] of Object.entries(parts)) {
    part.on('click', notice => {
      told.push(name);
      notice.stop();
    });
  }
  if (covered) box(stage, 0, 200);
  pointer.tap(x, 50);
  expect(told).toEqual(expected);
});
