import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';
import { rowDrawing } from '../../platform/kit/list';
import { Loader } from '../../platform/kit/loader';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';

/** Milliseconds. Nobody has seen yet what came up since. */
const REACTION = 100;
/** Tags, numbers with a unit such as "1.2M" and "4d", and signs: they turn nothing into something else. */
const PASSING = /<[^>]*>|\[[^\]]*\]|\d[\d.:]*\p{L}?|[^\p{L}]/gu;

/** What a row shows, and since when in place of something else. */
interface Shown {
  index: number;
  item: unknown;
  words: string;
  pictures: string;
  since: number;
}

const rows = new WeakMap<DisplayNode, Shown>();

/**
 * A late answer, or another player's news, may turn a row into another one under the player's finger, or its button into
 * one that does something else. His tap then does nothing: it was meant for what he saw. The same one may have other
 * numbers, also when the server has told it anew: who taps on and on to raise a level loses no tap.
 */
export function guardTaps(): void {
  const { run } = rowDrawing;
  rowDrawing.run = (row, draw, index, item) => {
    run(row, draw, index, item);
    const before = rows.get(row);
    const now = { index, item, words: '', pictures: '', since: before?.since ?? -Infinity };
    readInto(now, row);
    rows.set(row, now);
    // A row that scrolling brings into view stands elsewhere.
    if (before?.index !== index || isSame(before, now)) return;
    now.since = clock.now;
    dropTap(row);
  };
  pointer.watchers.add(type => {
    if (type === 'press' && isNew(pointer.pressed)) drop();
  });
}

/** If the finger is down on this, it does nothing when it is lifted. */
export function dropTap(node: DisplayNode): void {
  for (let one = buttonOf(pointer.pressed); one; one = one.parent) if (one === node) drop();
}

function drop(): void {
  sayWhy('tap', 'what it was meant for has just gone from there');
  pointer.drop();
}

/** Whether a tap on this was meant for what stood there before. */
export function isNew(node: DisplayNode | undefined): boolean {
  let one = buttonOf(node);
  while (one && clock.now - (rows.get(one)?.since ?? -Infinity) >= REACTION) one = one.parent;
  return !!one;
}

function buttonOf(node: DisplayNode | undefined): DisplayNode | undefined {
  let one = node;
  while (one && !(one.has('click') || one.has('press') || one.parent?.has('itemClick'))) one = one.parent;
  return one;
}

function isSame(before: Shown, now: Shown): boolean {
  if (before.words !== now.words || idOf(before.item) !== idOf(now.item)) return false;
  const isSameRecord = typeof now.item === 'object' && before.item === now.item;
  return isSameRecord || before.pictures === now.pictures;
}

/** Two heroes, or the same item at two prices, may look alike, but records and the rows of tables begin with their id. */
function idOf(item: unknown): unknown {
  if (typeof item !== 'object' || !item) return item;
  const [first] = Object.values(item);
  return typeof first === 'bigint' || typeof first === 'number' ? first : undefined;
}

function readInto(shown: Shown, node: DisplayNode): void {
  if (!node.visible) return;
  if (node instanceof TextField) shown.words += node.text.replace(PASSING, '');
  else if (node instanceof Loader) shown.pictures += `${node.url},`;
  for (const child of node.children) readInto(shown, child);
}
