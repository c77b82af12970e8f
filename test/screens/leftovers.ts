import { groupBy } from '../../src/data/config/table';
import { seededRandom, setRandom } from '../../src/framework/random';
import { clock } from '../../src/platform/clock';
import type { Component } from '../../src/platform/kit/component';
import { List } from '../../src/platform/kit/list';
import { Loader } from '../../src/platform/kit/loader';
import { MovieClip } from '../../src/platform/kit/movieClip';
import { Leaf } from '../../src/platform/leaves';
import type { DisplayNode } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { tweenTargets } from '../../src/platform/tween';
import { shownNodes } from '../shownNodes';
import { describe } from './layoutFaults';

/** So many rows of a list are drawn into one another's cells. */
const MOST = 4;

type Row = readonly [index: number, cell: Component];

/**
 * A list that scrolls or is filled again draws its rows into the cells of others. Tells what these leave behind: what a
 * row shows there and not in its own cell, or the other way round.
 */
export const leftovers = (root: DisplayNode): string[] =>
  shownNodes(root).flatMap(node => (node instanceof List ? leftoversIn(node) : []));

function leftoversIn(list: List): string[] {
  const faults = new Map<string, string>();
  const draw = (index: number, cell: Component, before: number) => {
    list.recycled?.(before, cell);
    // What a row draws by lot is the same each time.
    setRandom(seededRandom(index));
    list.itemRenderer?.(index, cell);
    // Some of it is drawn when all that a screen says is there, and the player sees a frame at its end only.
    clock.endFrame();
    return seenIn(cell);
  };
  const rows = unlike(rowsOf(list));
  for (const [other, cell] of rows) {
    for (const [row, ownCell] of rows) {
      if (row === other || cell.url !== ownCell.url) continue;
      const own = draw(row, ownCell, row);
      const foreign = draw(row, cell, other);
      draw(other, cell, row);
      for (const place of new Set([...own.keys(), ...foreign.keys()])) {
        const [should, is] = [own, foreign].map(seen => seen.get(place) ?? 'hidden');
        if (should === is) continue;
        const where = `of row ${row} in the cell of ${other} of ${describe(list)}`;
        faults.set(place, `Another row is left: ${place} ${where} is ${is}, not ${should}`);
      }
    }
  }
  return [...faults.values()];
}

function rowsOf(list: List): Row[] {
  const rows: Row[] = [];
  if (!list.itemRenderer) return rows;
  for (let index = Math.max(list.firstInView, 0); index < list.numItems; index++) {
    const cell = list.rowOf(index);
    if (!cell) break;
    rows.push([index, cell]);
  }
  return rows;
}

/** Those that show different parts come first: they are who leaves something behind. */
function unlike(rows: readonly Row[]): Row[] {
  const shapes = groupBy(rows, ([, cell]) => [...seenIn(cell).keys()].join());
  const firsts = [...shapes.values()].map(([first]) => first);
  return [...new Set([...firsts, ...rows])].slice(0, MOST);
}

/** What the player sees of each part of a cell. What moves goes its own way. */
function seenIn(node: DisplayNode, path = '', seen = new Map<string, string>()): Map<string, string> {
  if (!node.visible) return seen;
  node.children.forEach((child, i) => {
    if (!child.visible || child instanceof MovieClip) return;
    const place = `${path}/${child.name || i}`;
    const { size } = seen;
    seenIn(child, place, seen);
    const content = contentOf(child);
    if (content || seen.size > size) seen.set(place, `${content}${lookOf(child)}`);
  });
  return seen;
}

function contentOf(node: DisplayNode): string {
  if (node instanceof TextField) return node.text && `"${node.text}" in ${node.color} `;
  if (node instanceof Loader) return node.url && `${node.url} `;
  return node instanceof Leaf ? `${node.constructor.name} ` : '';
}

function lookOf(node: DisplayNode): string {
  if (tweenTargets().includes(node)) return 'moving';
  const { x, y, width, height, alpha, saturation } = node;
  const isDead = !node.touchable && !(node instanceof Leaf);
  return `at ${[x, y, width, height].map(Math.round)}, ${alpha} ${saturation}${isDead ? ' untouchable' : ''}`;
}
