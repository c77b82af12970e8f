import type { Box } from '../../src/platform/box';
import { Leaf } from '../../src/platform/leaves';
import type { DisplayNode } from '../../src/platform/node';
import { shownNodes } from '../shownNodes';
import { boxOf, frameOf, scrollPaneOf } from './boxes';
import { describe } from './layoutFaults';

/** So much of a thing must be seen, and so much be hidden, to tell that one can scroll. */
const HINT = 6;

/** What can be scrolled below a node, and doesn't look like it: whatever it shows is whole. */
export function hiddenRows(root: DisplayNode): string[] {
  return shownNodes(root)
    .filter(hides)
    .map(node => `${describe(node)} doesn't show that it goes on`);
}

function hides(node: DisplayNode): boolean {
  const pane = scrollPaneOf(node);
  if (!pane?.touch || pane.looping || pane.paged || Math.max(pane.maxX, pane.maxY) <= HINT) return false;
  const frame = frameOf(node);
  const boxes = shownNodes(node)
    .filter(one => one !== node && one instanceof Leaf)
    .map(one => boxOf(one));
  const isParted = (box: Box) =>
    isCut(box.left, box.right, frame.left, frame.right) ||
    isCut(box.top, box.bottom, frame.top, frame.bottom);
  return boxes.length > 0 && !boxes.some(isParted);
}

/** Whether an edge of the frame parts a thing into two pieces that can be made out. */
const isCut = (start: number, end: number, from: number, to: number) =>
  [from, to].some(edge => edge - start > HINT && end - edge > HINT);
