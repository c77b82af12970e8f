/*
 * Checks how the dial tells a tap from a drag, how it stops at its limits and how it runs on after
 * a flick. Time moves only when a test steps the shared clock, so each run is repeatable. Most
 * tests emit events on the view itself; the one about opening a sign goes through the real stage
 * and pointer.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import type { NodeEvents } from '../../../platform/events';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { SphereScrollPanel } from './sphereScrollPanel';

// The clock is shared, so time and pending calls of one test would reach the next.
beforeEach(() => clock.reset());

function makeDial() {
  const layers = { m_scroll: new DisplayNode(), m_table: new DisplayNode(), m_stars: new DisplayNode() };
  const view = Object.assign(new DisplayNode(), layers);
  return { view, dial: new SphereScrollPanel(view) };
}

/** A finger that goes this way in one frame, and lets go. */
function dragged(way: number) {
  const { view, dial } = makeDial();
  // The panel reads nothing but x from these events, hence the cast.
  const at = (x: number) => ({ x }) as NodeEvents['press'];
  dial.addScrollEvent();
  view.emit('press', at(0));
  // Gives the flick a duration: a way of 80 in 16 ms is 5 pixels a millisecond, which the panel
  // caps at 4.
  clock.step(16);
  view.emit('move', at(way));
  view.emit('release', at(way));
  return dial;
}

function run(ms: number, frame = 1000 / 60) {
  for (let i = 0; i < Math.round(ms / frame); i++) clock.step(frame);
}

test.each([
  [0, false],
  [25, false],
  [31, true],
])('a way of %i is a drag: %s', (way, isDrag) => expect(dragged(way).isMoved()).toBe(isDrag));

test.each([
  [25, true],
  [31, false],
])('a finger that slips by %i on a sign opens it: %s', (way, opens) => {
  // The stage is shared too and may still hold an earlier case's view. View and sign fill it, so
  // the finger stays on the sign up to x = 81.
  stage.removeChildren();
  stage.setSize(200, 100);
  const { view, dial } = makeDial();
  const sign = view.add(new DisplayNode());
  for (const node of [stage.add(view), sign]) node.setSize(200, 100);
  let isOpen = false;
  sign.on('click', () => {
    isOpen = true;
  });
  dial.addScrollEvent();
  pointer.press(50, 50);
  pointer.move(50 + way, 50);
  pointer.release(50 + way, 50);
  expect(isOpen).toBe(opens);
});

// 2000 pixels at 0.06 degrees would be 120, which is held at 100. No pending calls at the end
// proves that the rebound has stopped ticking.
test('a long drag stops at 100 degrees, and springs back to 70', () => {
  const dial = dragged(-2000);
  expect(dial.rotation).toBe(100);
  run(3000);
  expect([dial.rotation, clock.pending]).toEqual([70, 0]);
});

// The drag itself turns to -4.8, and the flick aims 80 further, past -70. Both frame rates are
// compared after the same 500 ms, in 15 and 30 steps.
test('a flick runs as far on a slow device as on a fast one, and comes back from beyond the limit', () => {
  const turns = [1000 / 30, 1000 / 60].map(frame => {
    const dial = dragged(80);
    run(500, frame);
    const turn = dial.rotation;
    run(5000, frame);
    expect(dial.rotation).toBe(-70);
    return turn;
  });
  expect(turns[0]).toBeCloseTo(turns[1]);
});
