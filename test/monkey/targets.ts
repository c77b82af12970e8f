import { touchedAt } from '../../src/platform/fingertip';
import { Button } from '../../src/platform/kit/button';
import { List } from '../../src/platform/kit/list';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextInput } from '../../src/platform/text/textInput';
import { isWithin, pathOf } from '../hand';
import { shownNodes } from '../shownNodes';

/** Something that a finger reaches just now. */
export interface Target {
  node: DisplayNode;
  x: number;
  y: number;
  /** The same for the same button of the same screen, whenever it is met again. */
  key: string;
}

/** So many rows of a list count as different buttons. */
const DIFFERENT_ROWS = 12;

export function targets(): Target[] {
  return shownNodes(stage)
    .filter(takesTaps)
    .flatMap(node => {
      const { x, y } = node.localToStage(node.width / 2, node.height / 2);
      const isOnScreen = x >= 0 && y >= 0 && x < stage.width && y < stage.height;
      return isOnScreen && isWithin(touchedAt(x, y), node) ? [{ node, x, y, key: keyOf(node) }] : [];
    });
}

const takesTaps = (node: DisplayNode) =>
  node !== stage &&
  (node instanceof Button || node instanceof TextInput || node.parent instanceof List || node.has('click'));

function keyOf(node: DisplayNode): string {
  let row = node;
  while (row.parent && !(row.parent instanceof List)) row = row.parent;
  const index = row.parent ? `#${row.parent.children.indexOf(row) % DIFFERENT_ROWS}` : '';
  return pathOf(node) + index;
}

const WAY_OUT = /close|back|return|leave|exit|quit|skip|cancel|^ok|sure|confirm/i;

/** Whether its name promises to lead out of a screen. */
export const leadsOut = ({ node }: Target): boolean => WAY_OUT.test(node.name);
