import { type Box, shared } from '../../src/platform/box';
import { Button } from '../../src/platform/kit/button';
import { Component } from '../../src/platform/kit/component';
import { List } from '../../src/platform/kit/list';
import { SkinShape } from '../../src/platform/kit/skins';
import { Leaf } from '../../src/platform/leaves';
import { type DisplayNode, stage } from '../../src/platform/node';
import { isLostOn } from '../../src/platform/text/contrast';
import { smallestSize } from '../../src/platform/text/squeeze';
import { TextField } from '../../src/platform/text/textField';
import { shownNodes } from '../shownNodes';
import {
  around,
  boxOf,
  cuts,
  frameOf,
  heightOf,
  holdersOf,
  overhang,
  scrollPaneOf,
  widthOf,
  windowOf,
} from './boxes';
import { Grounds } from './grounds';
import { playersFields } from './playersWords';

/** The box of a line is a little larger than its ink: so far it may be cut or overlapped. */
const SLACK = 3;
/** What takes taps and is larger than this in both directions is a ground, on which other things lie. */
const LARGEST_BUTTON = 400;

/** Four words at least. */
const SENTENCE = /(\p{L}+[^\p{L}]+){3}\p{L}.*[.!?]$/su;
const SENTENCE_SIZE = 18;

/** What stands in a text when a key, a row or a value was missing. */
const HOLES = /undefine[d:]|NaN|\bnull\b|\bInfinity\b|\[object |\{\d+[}/]/;

/** A tag that can be read: whoever put it into the text forgot `rich`, or gave it to `text`, or `html` to `ubb`. */
const SHOWN_TAG = /[[<]\u200b?\/?(color|font|size|img|url|br|[abiu])\b/i;

/** A text as it is drawn. */
interface Writing {
  field: TextField;
  /** The pieces of its lines, and those as far as they can be seen. */
  pieces: Box[];
  seen: Box[];
}

/** The texts below a node in which something is missing, or whose markup can be read. */
export function textFaults(root: DisplayNode): string[] {
  const showing = (pattern: RegExp) => fieldsIn(root).filter(field => pattern.test(wordsOf(field)));
  return [
    ...showing(HOLES).map(field => `Something is missing in ${describe(field)}`),
    ...showing(SHOWN_TAG).map(field => `A tag is shown as text in ${describe(field)}`),
  ];
}

/** What a player could not read or not tap, below a node that nothing should cover. */
export function layoutFaults(root: DisplayNode): string[] {
  const writings = fieldsIn(root).map(writingOf);
  const grounds = new Grounds();
  return [
    ...writings.flatMap(shrunk),
    ...writings.flatMap(one => lost(one, grounds)),
    ...writings.flatMap(cut),
    ...writings.flatMap(one => strayed(one, root)),
    ...writings.flatMap(one => spilt(one, grounds)),
    ...writings.flatMap(cutShort),
    ...writings.flatMap(broken),
    ...writings.flatMap((one, i) => writings.slice(i + 1).flatMap(other => overlapping(one, other))),
    ...shownNodes(root).filter(isButton).flatMap(outOfReach),
    ...shownNodes(root)
      .filter(isOfNoKind)
      .map(node => `${describe(node)} needs the kind of a button`),
  ];
}

export const wordsOf = (field: TextField) =>
  field.runs
    .map(run => run.text)
    .join('')
    .trim();

export const fieldsIn = (root: DisplayNode) =>
  shownNodes(root).filter((node): node is TextField => node instanceof TextField && !!node.text);

function writingOf(field: TextField): Writing {
  const pieces = field.runs.filter(run => run.text.trim()).map(run => boxOf(field, run));
  const window = windowOf(field);
  return { field, pieces, seen: pieces.map(piece => shared(piece, window)) };
}

/** Its words, and the last names on the way to it. */
export function describe(node: DisplayNode): string {
  const names = node.lineage.map(one => one.name).filter(Boolean);
  const words = fieldsIn(node).map(wordsOf).join(' ').slice(0, 40);
  return `${words && `"${words}" `}(${names.slice(0, 3).reverse().join('/') || node.constructor.name})`;
}

/** A name or a number is recognised where a sentence must be read. */
function leastSize(field: TextField): number {
  const words = wordsOf(field);
  return SENTENCE.test(words) ? SENTENCE_SIZE : Math.min(smallestSize(words), field.fontSize);
}

function shrunk({ field }: Writing): string[] {
  const { c, d } = field.stageMatrix;
  const sizes = field.runs.filter(run => run.text.trim()).map(run => run.style.fontSize * Math.hypot(c, d));
  const size = Math.round(Math.min(...sizes));
  return size < leastSize(field) ? [`The letters of ${describe(field)} are shrunk to ${size}`] : [];
}

function lost({ field }: Writing, grounds: Grounds): string[] {
  for (const run of field.runs) {
    const ground = run.text.trim() && grounds.behind(field, boxOf(field, run));
    if (ground && isLostOn(ground, run.style))
      return [`${describe(field)} is lost: ${run.style.color} on ${ground}`];
  }
  return [];
}

function cut({ field, pieces }: Writing): string[] {
  for (const holder of holdersOf(field)) {
    if (scrollPaneOf(holder)) break;
    if (!cuts(holder)) continue;
    const lost = Math.max(...pieces.map(piece => overhang(piece, frameOf(holder))));
    const edge = holder === stage ? 'the screen' : holder.name || holder.constructor.name;
    if (lost > SLACK) return [`${describe(field)} is cut by ${Math.round(lost)} at the edge of ${edge}`];
  }
  return [];
}

/** A window that gets lower with its list must take along what stands below that. */
function strayed({ field, seen }: Writing, root: DisplayNode): string[] {
  const holders = holdersOf(field);
  const view = holders[holders.indexOf(root) - 1];
  const lowest = Math.max(...seen.filter(piece => heightOf(piece) > 0).map(piece => piece.bottom));
  const away = view ? lowest - boxOf(view).bottom : 0;
  return away > SLACK ? [`${describe(field)} lies ${Math.round(away)} below its window`] : [];
}

/** The lines of a text belong on one panel. */
function spilt({ field, pieces }: Writing, grounds: Grounds): string[] {
  const { left, right } = around(pieces);
  for (const { top, bottom } of pieces) {
    const panel = grounds.under(field, { left, right, top, bottom });
    const over = panel && Math.max(...pieces.map(piece => overhang(piece, panel)));
    if (over && over > SLACK)
      return [`${describe(field)} runs over the edge of its panel by ${Math.round(over)}`];
  }
  return [];
}

/** Players may have long names; all else can be read to its end. */
function cutShort({ field }: Writing): string[] {
  return field.isCut && !playersFields.has(field) ? [`${describe(field)} ends in dots`] : [];
}

/** A word goes on in the next line only where it is longer than any line may be, as a player's name. */
function broken({ field }: Writing): string[] {
  const { runs } = field;
  const words = field.text.replace(/[[<]\/?(?!br)\w[^\]>]*[\]>]/g, '');
  return runs.flatMap(({ text, y }, i) => {
    const next = runs[i + 1];
    if (!next || next.y < y + next.height / 2 || playersFields.has(field)) return [];
    const [end] = /\p{L}*$/u.exec(text)!;
    const [start] = /^\p{L}*/u.exec(next.text)!;
    const isBroken = end && start && words.includes(end + start);
    return isBroken ? [`${describe(field)} breaks within a word: ${end}|${start}`] : [];
  });
}

function overlapping(one: Writing, other: Writing): string[] {
  const meet = (a: Box, b: Box) => {
    const both = shared(a, b);
    return widthOf(both) > SLACK && heightOf(both) > SLACK;
  };
  const isOver = one.seen.some(a => other.seen.some(b => meet(a, b)));
  return isOver && mapOf(one.field) === mapOf(other.field)
    ? [`${describe(other.field)} lies over ${describe(one.field)}`]
    : [];
}

/** The map that a node lies on. The player drags it out from under what stands above it. */
function mapOf(node: DisplayNode): DisplayNode | undefined {
  return holdersOf(node).find(holder => {
    const pane = scrollPaneOf(holder);
    return pane && !(holder instanceof List) && (pane.maxX > 0 || pane.maxY > 0);
  });
}

export function isButton(node: DisplayNode): boolean {
  const takesTaps = node instanceof Button || node.has('click');
  const isGround = Math.min(node.width, node.height) > LARGEST_BUTTON || !!scrollPaneOf(node);
  return takesTaps && !isGround && node.lineage.every(one => one.touchable);
}

/** Whether it is called a button, or looks like one, but isn't: the guard of taps reads only the words of the kit's buttons. */
function isOfNoKind(node: DisplayNode): boolean {
  if (!(node instanceof Component) || node instanceof Button || !isButton(node)) return false;
  const looksSo = node.children.some(
    one => one instanceof SkinShape && one.visible && one.skin.startsWith('button'),
  );
  return !(node.parent instanceof List) && (looksSo || /(button|btn)$/i.test(node.url));
}

/** The box of a button's largest picture, or of its words if it has none. */
function pictureOf(button: DisplayNode): Box | undefined {
  const size = (box: Box) => widthOf(box) * heightOf(box);
  const [largest] = shownNodes(button)
    .filter(node => node instanceof Leaf && !(node instanceof TextField))
    .map(node => boxOf(node))
    .filter(size)
    .sort((a, b) => size(b) - size(a));
  const words = fieldsIn(button).flatMap(field => writingOf(field).pieces);
  return largest ?? (words.length ? around(words) : undefined);
}

function outOfReach(button: DisplayNode): string[] {
  const picture = pictureOf(button);
  if (!picture) return [];
  const x = (picture.left + picture.right) / 2;
  const y = (picture.top + picture.bottom) / 2;
  const centre = { left: x, right: x, top: y, bottom: y };
  const isScrolledAway = holdersOf(button).some(
    one => scrollPaneOf(one) && overhang(centre, windowOf(one)) >= 0,
  );
  if (isScrolledAway) return [];

  const inParent = button.parent!.stageToLocal(x, y);
  if (!button.hit(inParent.x, inParent.y) || overhang(centre, windowOf(button.parent!)) > 0)
    return [`The picture of the button ${describe(button)} lies outside of what can be tapped`];
  const hit = stage.hit(x, y);
  const map = mapOf(button);
  if (hit && (hit.isWithin(button) || (map && !hit.isWithin(map)))) return [];
  return [`The button ${describe(button)} is covered by ${hit ? describe(hit) : 'something'}`];
}
