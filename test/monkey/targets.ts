import { touchedAt } from '../../src/platform/fingertip';
import { Button } from '../../src/platform/kit/button';
import { List } from '../../src/platform/kit/list';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextInput } from '../../src/platform/text/textInput';
import { centreOf } from '../hand';
import { viewOwners } from '../screens/watch';

/** Something that a finger reaches just now. */
export interface Target {
  node: DisplayNode;
  x: number;
  y: number;
  /** The same for the same button of the same screen, whenever it is met again. */
  key: string;
  /** The same for that button in all rows of a list. */
  kind: string;
}

/** All that can be tapped, or those of them that are `wanted`, and what can be dragged if it `hasHandles`. */
export function targets(wanted = (_: DisplayNode) => true, hasHandles = false): Target[] {
  const found: Target[] = [];
  // To find what a finger meets takes long, so it doesn't look behind what covers the whole screen.
  const covers = new Set<DisplayNode>();
  const search = (node: DisplayNode): boolean => {
    if (!node.visible || node.alpha <= 0) return false;
    const before = found.length;
    if (node.children.findLast(search)) return true;
    const isHandle = hasHandles && found.length === before && node !== stage && followsFinger(node);
    if ((takesTaps(node) || isHandle) && wanted(node)) {
      const { x, y } = centreOf(node);
      const met = x >= 0 && y >= 0 && x < stage.width && y < stage.height ? touchedAt(x, y) : undefined;
      if (met?.isWithin(node)) found.push({ node, x, y, ...namesOf(node) });
      else if (met && covers.has(met)) return true;
    }
    if (node.width >= stage.width && node.height >= stage.height) covers.add(node);
    return false;
  };
  search(stage);
  return found;
}

const takesTaps = (node: DisplayNode) =>
  node !== stage &&
  (node instanceof Button || node instanceof TextInput || node.parent instanceof List || node.has('click'));

/** Whether it can be dragged, or acts as soon as it is touched. Buttons hear of the finger, too, but not of its way. */
export const followsFinger = (node: DisplayNode): boolean =>
  node.has('press') && node.has('move') === node.has('release');

function namesOf(node: DisplayNode): Pick<Target, 'kind' | 'key'> {
  const chain = node.lineage;
  const top = chain.findIndex(one => viewOwners.has(one));
  const way = top < 0 ? chain : chain.slice(0, top + 1);
  const kind = way
    .map(one => viewOwners.get(one) ?? one.name)
    .reverse()
    .join('/');
  const row = chain.find(one => one.parent instanceof List);
  return { kind, key: row ? `${kind}#${row.parent!.children.indexOf(row)}` : kind };
}

const WAY_OUT = /close|back|return|leave|exit|quit|skip|cancel|^ok|sure|confirm|^×$/i;

/** Whether its name or its title promises to lead out of a screen. */
export const leadsOut = (node: DisplayNode): boolean =>
  WAY_OUT.test(node.name) || (node instanceof Button && WAY_OUT.test(node.title));
