/*
 * Checks how a Transition plays on a component, with time stepped by hand so that values halfway
 * through are exact. Before each test the clock is reset and a new view with one child, "n1", is
 * made; film() then gives that view a transition and run() lets frames pass. Callbacks write into
 * the shared log, so its order shows which hooks and ends came, and how often.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../clock';
import { stage } from '../node';
import { Component } from './component';
import { Transition, type TransitionSteps } from './transition';

let log: string[];
let view: Component;

function film(source?: TransitionSteps): Transition {
  const transition = new Transition(view, 't0', source);
  view.transitions.push(transition);
  return transition;
}

/**
 * Passes whole frames only: with frames of 10, run(25) lets 30 ms pass.
 */
function run(ms: number, frame = 10): void {
  for (let passed = 0; passed < ms; passed += frame) clock.step(frame);
}

beforeEach(() => {
  clock.reset();
  log = [];
  view = new Component();
  const child = view.add(new Component());
  child.name = 'n1';
});

test('without steps, off the stage and disposed, hooks and the end still come', () => {
  const transition = film();
  transition.setHook('alpha', () => log.push('alpha'));
  transition.onEnd = () => log.push('always');
  transition.play(() => log.push('end'));
  view.dispose();
  // Disposing the view has not ended the film: its hook and both ends come only once the clock
  // runs.
  expect(transition.playing).toBe(true);
  run(1000);
  expect(log).toEqual(['alpha', 'end', 'always']);
  expect(transition.playing).toBe(false);
  expect(clock.pending).toBe(0);
});

test('it moves children, several times over, and calls each label once a round', () => {
  const child = view.child('n1')!;
  const transition = film({
    steps: [
      { child: 'n1', x: [0, 100], ms: 100 },
      { child: 'n1', at: 100, alpha: 0, label: 'fade', ms: 100 },
    ],
    labels: { start: 0 },
  });
  transition.setHook('start', () => log.push('start'));
  transition.setHook('fade', () => log.push('fade'));
  transition.play({ times: 2, delay: 50, end: () => log.push('end') });
  // The delay takes 50 of these 100 ms, so x is halfway, and the fade, which starts at 100, has
  // not touched alpha.
  run(100);
  expect(child).toMatchObject({ x: 50, alpha: 1 });
  run(100);
  expect(child).toMatchObject({ x: 100, alpha: 0.5 });
  // One long frame ends the first round and the second.
  clock.step(500);
  // A round lasts 200 ms, so with the delay both are over at 450; the long frame reaches 700 and
  // must still call the labels it jumps across.
  expect(log).toEqual(['start', 'fade', 'start', 'fade', 'end']);
  expect(child.alpha).toBe(0);
});

test('it plays from a point, backwards, and stops where it is or at its end', () => {
  const child = view.child('n1')!;
  const transition = film({ steps: [{ child: 'n1', x: [0, 100], ms: 100 }] });
  transition.play({ from: 60, end: () => log.push('never') });
  expect(child.x).toBe(60);
  run(10);
  transition.stop();
  run(100);
  expect(child.x).toBe(70);

  // Backwards, x runs from 100 to 0: 30 ms leave it at 70, and stop(true) jumps to 0, the end in
  // that direction.
  transition.play({ backwards: true });
  run(30);
  expect(child.x).toBe(70);
  transition.stop(true);
  expect(child.x).toBe(0);
  expect(log).toEqual([]);
});

test('code gives a labelled step other values, also one that the package lacks', () => {
  const transition = film();
  transition.change('dura', { ms: 2000, child: 'n1', y: [0, 10] });
  transition.play(() => log.push('end'));
  run(1990);
  expect(log).toEqual([]);
  run(10);
  expect(log).toEqual(['end']);
  expect(view.child('n1')!.y).toBe(10);
});

test('an endless film rests while its component is away', () => {
  const transition = film({ steps: [{ rotation: [0, 360], ms: 1000 }], auto: Infinity });
  stage.add(view);
  run(500);
  expect(view.rotation).toBeCloseTo(180);
  view.removeSelf();
  run(100);
  expect(clock.pending).toBe(0);
  stage.add(view);
  run(250);
  // The film goes on from 180 degrees: a restart would give 90, and counting the 100 ms away would
  // give 306.
  expect(view.rotation).toBeCloseTo(270);
  transition.stop();
  expect(clock.pending).toBe(0);
});

test('rewound, it stops without an end, and its parts are as if it had never played', () => {
  const child = view.child('n1')!;
  child.setPosition(5, 0);
  view.setPosition(7, 0);
  const burst = film({
    steps: [
      { child: 'n1', x: 100, alpha: [0.5, 0], ms: 100 },
      { scale: [1, 2], x: [0, 50], ms: 100 },
    ],
  });
  // Rewinds once halfway and once after the end, so only the second pass logs "end".
  for (const played of [50, 200]) {
    burst.play(() => log.push('end'));
    run(played);
    burst.rewind();
    run(200);
    expect(child).toMatchObject({ x: 5, alpha: 1 });
    expect(view.scaleX).toBe(1);
  }
  expect(log).toEqual(['end']);
  // Whoever holds the component has placed it there.
  expect(view.x).toBe(50);
});

// Both ways out start at 50 of 100 ms, when the view must still exist.
test.each([
  ['at its end', () => run(100)],
  ['when its screen closes before', (fade: Transition) => fade.rewind()],
])('a component that passes with its film is gone %s', (_, end) => {
  const fade = film({ steps: [{ alpha: 0, ms: 100 }] });
  fade.play({ passes: true });
  run(50);
  expect(view.disposed).toBe(false);
  end(fade);
  expect(view.disposed).toBe(true);
});
