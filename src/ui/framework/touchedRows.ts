import { rowDrawing } from '../../platform/kit/list';
import { Loader } from '../../platform/kit/loader';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';

const NUMBERS = /\d+/g;
const COUNTDOWNS = /\d+(:\d\d)+/g;

/**
 * A late answer, or another player's news, may turn a row into another one under the player's finger, or its button into
 * one that does something else. His tap then does nothing: it was meant for what he saw. Of the same item only numbers may
 * differ.
 */
export function guardTaps(): void {
  const { run } = rowDrawing;
  const shown = new WeakMap<DisplayNode, unknown>();
  rowDrawing.run = (row, draw, item) => {
    const passing = item !== undefined && shown.get(row) === item ? NUMBERS : COUNTDOWNS;
    shown.set(row, item);
    const seen = isTouched(row) ? looksOf(row, passing) : undefined;
    run(row, draw, item);
    if (seen !== undefined && looksOf(row, passing) !== seen) dropTap(row);
  };
}

/** If the finger is down on this, it does nothing when it is lifted. */
export function dropTap(node: DisplayNode): void {
  if (isTouched(node)) pointer.slipped = true;
}

/** Whether that is a button, or a button in it. */
function isTouched(node: DisplayNode): boolean {
  let one = pointer.pressed;
  while (one && !takesTaps(one)) one = one.parent;
  while (one && one !== node) one = one.parent;
  return !!one;
}

const takesTaps = (node: DisplayNode) =>
  node.has('click') || node.has('press') || !!node.parent?.has('itemClick');

/** What a player tells it by: its words and pictures, without what may pass. */
function looksOf(node: DisplayNode, passing: RegExp): string {
  if (!node.visible) return '';
  const own =
    node instanceof TextField ? node.text.replace(passing, '') : node instanceof Loader ? node.url : '';
  return [own, ...node.children.map(child => looksOf(child, passing))].join();
}
