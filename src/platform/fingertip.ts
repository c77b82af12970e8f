import { boxOf } from './box';
import { type DisplayNode, stage } from './node';

/** What can be pressed takes taps in a square of at least this size, in design units: 44 pixels of a phone. */
export const fingertip = 80;

/** The places around the finger at which small things are looked for, the nearest first. */
const around = [8, 18, 30].flatMap(far =>
  [
    [0, -1],
    [0, 1],
    [-1, 0],
    [1, 0],
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ].map(([x, y]) => ({ x: x * far, y: y * far })),
);

/** The topmost node at a place; where nothing takes the pointer, the stage itself. */
export function nodeAt(x: number, y: number): DisplayNode {
  return stage.hit(x, y) ?? stage;
}

/**
 * What a finger means: the node under it, or a small button that it has just missed. A button never takes a tap from
 * its neighbour, only from what it stands on, and never through a cover.
 */
export function touchedAt(x: number, y: number): DisplayNode {
  const under = nodeAt(x, y);
  const hit = pressable(under);
  for (const step of around) {
    const near = nodeAt(x + step.x, y + step.y);
    const button = pressable(near);
    if (button && button !== hit && (!hit || button.isWithin(hit)) && reaches(button, x, y)) return near;
  }
  return under;
}

const pressable = (from: DisplayNode): DisplayNode | undefined =>
  from.lineage.find(one => one.has('click') || one.has('change') || one.has('press'));

/** Whether a place lies in the room that a small node gains. */
function reaches(node: DisplayNode, x: number, y: number): boolean {
  const { left, top, right, bottom } = boxOf(node.stageMatrix, {
    left: 0,
    top: 0,
    right: node.width,
    bottom: node.height,
  });
  const within = (from: number, to: number, at: number) =>
    Math.abs(at - (from + to) / 2) < Math.max(to - from, fingertip) / 2;
  const isSmall = right - left < fingertip || bottom - top < fingertip;
  return isSmall && within(left, right, x) && within(top, bottom, y);
}
