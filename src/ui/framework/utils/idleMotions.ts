import { randomNum } from '../../../framework/utils/text';
import type { DisplayNode } from '../../../platform/node';
import { type Easing, ease, stopTweens, tween } from '../../../platform/tween';

// Small motions of things that wait for the player, until they are disposed. While one runs, the `data` of its
// picture is true.

interface Motion {
  values: readonly number[];
  times: readonly number[];
  /** Times differ by up to so much. */
  spread: number;
  rest: readonly [shortest: number, longest: number];
  move(node: DisplayNode, value: number, ms: number, delay: number, easing: Easing, next: () => void): void;
}

const wobble: Motion = {
  values: [-7, 7, -6, 5, 0],
  times: [130, 200, 210, 210, 130],
  spread: 10,
  rest: [625, 875],
  move: (node, rotation, ms, delay, easing, complete) =>
    tween(node, { rotation }, ms, { delay, ease: easing, complete }),
};

const bob: Motion = {
  values: [0, -3, 5, -7, 0],
  times: [400, 1000, 1600, 2400, 1400],
  spread: 50,
  rest: [200, 600],
  move: (node, y, ms, delay, easing, complete) => tween(node, { y }, ms, { delay, ease: easing, complete }),
};

/** A chest that wants to be opened. */
export function boxTween(image: DisplayNode, step = 0): void {
  run(wobble, image, 0, step);
}

/** A ship on the waves. */
export function shipTween(image: DisplayNode, baseY: number, step = 0): void {
  run(bob, image, baseY, step);
}

function run(motion: Motion, node: DisplayNode, base: number, from: number): void {
  if (node.disposed) {
    node.data = null;
    stopTweens(node);
    return;
  }
  const step = from >= motion.values.length ? 0 : from;
  const next = () => run(motion, node, base, step + 1);
  node.data = true;
  // Nobody sees it: it goes on when the node is back.
  if (!node.isOnStage) {
    node.once('onStage', () => run(motion, node, base, step), motion);
    return;
  }
  const time = motion.times[step] + randomNum(-motion.spread, motion.spread);
  const delay = step ? 0 : randomNum(...motion.rest);
  motion.move(node, base + motion.values[step], time, delay, step ? ease.sineOut : ease.linear, next);
}
