import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { nodeAt } from '../../platform/fingertip';
import { Button } from '../../platform/kit/button';
import { List, rowDrawing } from '../../platform/kit/list';
import { Loader } from '../../platform/kit/loader';
import type { Point } from '../../platform/matrix';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';

/** Milliseconds. Nobody has read yet what came up since where he tapped last. */
const READING = 350;
/** Who taps on after so short a pause reads nothing meanwhile, */
const PAUSE = 250;
/** but who does so for that long wants to get through. */
const INSISTING = 1000;
/** What a row turned into since, nobody has even seen, wherever it lies. */
const SEEING = 100;
/** Who taps a button again means what it was at the first tap, though it says something else since so short a time. */
const REPEATING = 700;
/** Who taps that soon on a price that has come up in the place of his last tap has hardly weighed it. */
const WEIGHING = 1000;
/** For so long the screen that a tap has asked for holds back taps on anything else in that place. */
const COMING = 2000;
/** Design units. A hasty thumb comes down some millimetres beside its first tap. */
const NEAR = 50;
/** Between two looks at that place. */
const LOOK = 50;
/** Tags, numbers with a unit such as "1.2M", "4d" and "1.2 млн", and signs: they turn nothing into something else. */
const PASSING = /<[^>]*>|\[[^\]]*\]|\d[\d.:]*(\u00a0\p{L}{3,4}|\p{L})?|[^\p{L}]/gu;

/** What a row shows, and since when in place of something else. */
interface Shown {
  index: number;
  item: unknown;
  words: string;
  pictures: string;
  since: number;
}

/** What lies in a place: a button with its title, or a row of a list, which tells itself what it turns into. */
interface Thing {
  button: Button | undefined;
  /** The button, or the list around it. */
  node: DisplayNode | undefined;
  title: string;
  /** Its number. Lists put their rows away, and take them again for others. */
  row: string;
}

const rows = new WeakMap<DisplayNode, Shown>();
/** The windows of dialogs, and since when they show what they do. */
const windows = new WeakMap<DisplayNode, number>();
const nowhere = { x: -NEAR, y: -NEAR, at: -Infinity, thing: thingOf(undefined) };
/** The last tap that counted, and what lies there now, since when. */
const last = { ...nowhere };
let there = last.thing;
let since = -Infinity;
/** When a tap was first held back since then, as nobody could have read what lies there. */
let refusedAt = Infinity;
/** How long he paused before the last tap, if it did the same as the one before: so he goes on. */
let pace = 0;
/** How long he paused before he tapped again while a screen was on its way: so he may do it once more as it comes. */
let impatience = 0;
/** Whether he has tapped anywhere to go on, and so may do it once more. */
let isAimless = false;
/** What the finger has gone down on, and for how long that had lain in the place of the last tap. */
let pressed = last.thing;
let age = Infinity;
/** When a dialog has closed by itself. */
let uncoveredAt = -Infinity;
/** Whether a page or a dialog that was asked for since then is on its way. */
let isComing = (_since: number): boolean => false;
/** The last effect after which something follows that a tap has asked for. */
const effect = { from: -Infinity, until: -Infinity };

/**
 * A tap counts for what the player has seen. One in the place of the last does nothing on what has just come up there,
 * nor while the screen that the last has asked for is on its way. And a row or a button that turns into another one just
 * before the tap, or under the finger, does nothing either. The same one may have other numbers, also when the server has
 * told it anew: who taps on and on to raise a level loses no tap.
 */
export function guardTaps(hasAskedFor: typeof isComing): void {
  isComing = hasAskedFor;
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
  pointer.watchers.add((type, { target }) => {
    if (type === 'press') press(target);
    else if (type === 'release') release(target);
    else if (type === 'wheel') forget();
  });
  clock.loop(LOOK, last, look);
}

function press(node: DisplayNode): void {
  const { x, y } = pointer;
  pressed = thingOf(node);
  const isNew = isUnread(node, pointer);
  const cameAt = Math.max(since, turnedAt(node));
  age = isThere(pressed, pointer) && cameAt > last.at && !isInNewWindow(node) ? clock.now - cameAt : Infinity;
  if (isNew) {
    refusedAt = Math.min(refusedAt, clock.now);
    if (isThere(pressed, pointer) && clock.now - refusedAt < INSISTING)
      since = Math.max(since, clock.now - timeToRead(pressed) + PAUSE);
    drop('what lies there has just come');
  } else if (isTooSoon(pressed)) {
    impatience = clock.now - last.at;
    drop('what the last tap has asked for is on its way');
  } else {
    const repeats = isThere(pressed, pointer) && isAlike(pressed, last.thing);
    pace = repeats ? clock.now - last.at : 0;
    Object.assign(last, { x, y, at: clock.now, thing: pressed });
    there = thingOf(nodeAt(x, y));
    since = -Infinity;
    refusedAt = Infinity;
    isAimless = false;
    impatience = 0;
  }
}

function release(node: DisplayNode): void {
  const { button, title } = thingOf(node);
  // It does what was written there when the finger went down.
  if (button === pressed.button && title !== pressed.title) drop('the button has turned into another one');
  else if (!pointer.dropped && !isNear(pointer)) forget();
}

/** Who scrolls sees what he brings to the place of his last touch. */
function forget(): void {
  Object.assign(last, nowhere);
}

/** Does what follows an effect, such as the window with what was made. Until then it is on its way as well. */
export function afterEffect(ms: number, caller: object, fn: () => void): void {
  Object.assign(effect, { from: clock.now, until: clock.now + ms });
  clock.once(ms, caller, fn);
}

/**
 * What lies in this node belongs to another screen from now on, like the head that all pages share, and a dialog that
 * opens again in its own place; or a tap there does something else, as on an icon whose gift has been taken.
 */
export function turnOver(node: DisplayNode): void {
  rows.set(node, { index: 0, item: undefined, words: '', pictures: '', since: clock.now });
}

/**
 * A dialog has come up in this window, or another opening has taken it over. A tap on no part of it, as one that closes
 * it anywhere, may have been meant for whatever lay there before.
 */
export function comeUp(window: DisplayNode): void {
  windows.set(window, clock.now);
}

/** A dialog has closed by itself: a finger on its way to it meets what lies below. */
export function uncover(): void {
  uncoveredAt = clock.now;
}

/** The last tap has gone on from a window, wherever it was. So it says nothing about the buttons that lay below. */
export function tappedAnywhere(): void {
  isAimless = true;
}

/** Whether he who taps on and on in one place should be asked if he means this price. In a lesson he does. */
export const isHasty = (): boolean => age < WEIGHING && !services.isGuiding();

/** Whether the player hasn't had the time to see what lies there. */
export function isUnread(node: DisplayNode | undefined, at: Point): boolean {
  const turned = turnedAt(node);
  if (isYounger(turned, SEEING) || isYounger(uncoveredAt, PAUSE)) return true;
  const window = buttonOf(node)?.parent;
  if (window && isYounger(windows.get(window) ?? -Infinity, READING)) return true;
  const thing = thingOf(node);
  if (!isThere(thing, at)) return false;
  look();
  return isYounger(Math.max(since, turned), timeToRead(thing));
}

/** What comes in one frame is drawn at its end, so nobody has seen it by the next, which may be long on a slow phone. */
const isYounger = (cameAt: number, ms: number) => clock.now - cameAt < Math.max(ms, clock.delta + 1);

function timeToRead(thing: Thing): number {
  const hasTurned =
    thing.node === last.thing.node ? thing.title !== last.thing.title : isHiddenInPlace(last.thing.node);
  const rhythm = hasTurned ? Math.max(pace, impatience) : impatience;
  const least = hasTurned || (isAimless && thing.button) ? REPEATING : READING;
  return rhythm < WEIGHING ? Math.max(least, rhythm + PAUSE) : least;
}

/** Whether a tap there only repeats the last, whose page or dialog is on its way. */
const isTooSoon = (thing: Thing): boolean =>
  isThere(thing, pointer) &&
  (thing.node === last.thing.node || clock.now - last.at < COMING) &&
  (isComing(last.at) || (effect.from >= last.at && clock.now < effect.until));

/** Another button of its screen has taken its place. */
const isHiddenInPlace = (node: DisplayNode | undefined) => !!node?.isOnStage && !node.isShown;

/** The last tap has opened the window in which it lies, so he knows what he is about to do. */
const isInNewWindow = (node: DisplayNode): boolean =>
  node.lineage.some(one => (windows.get(one) ?? -Infinity) >= last.at);

/** In the place of the last tap. A button is one place, however wide it is. */
const isThere = ({ button }: Thing, at: Point) => (!!button && button === last.thing.button) || isNear(at);

const isNear = ({ x, y }: Point) => Math.hypot(x - last.x, y - last.y) < NEAR;

function look(): void {
  const thing = thingOf(nodeAt(last.x, last.y));
  if (isSameThing(thing, there)) return;
  there = thing;
  // He knows what he has tapped, but not what that says since an answer has come late.
  since = isSameThing(thing, last.thing) ? -Infinity : clock.now;
}

const isSameThing = (a: Thing, b: Thing) => isAlike(a, b) && a.row === b.row;

/** Whether it does the same, be it in another row. */
const isAlike = (a: Thing, b: Thing) => a.node === b.node && a.title === b.title;

function thingOf(touched: DisplayNode | undefined): Thing {
  let node = buttonOf(touched);
  let row = '';
  const button = node instanceof Button ? node : undefined;
  // Some have their caption in another text than the title.
  const shown = { words: '', pictures: '' };
  if (button) readInto(shown, button);
  for (const one of node?.lineage ?? [])
    if (one.parent instanceof List) {
      row += ` ${one.parent.itemOf(one)}`;
      node = one.parent;
    }
  return { button, node, title: shown.words, row };
}

/** If the finger is down on this, it does nothing when it is lifted. */
export function dropTap(node: DisplayNode): void {
  if (buttonOf(pointer.pressed)?.isWithin(node)) drop('what it was meant for has just gone from there');
}

function drop(rule: string): void {
  sayWhy('tap', rule);
  pointer.drop();
}

/** When a row in which it lies has turned into another one. */
const turnedAt = (node: DisplayNode | undefined): number =>
  Math.max(-Infinity, ...(buttonOf(node)?.lineage ?? []).map(one => rows.get(one)?.since ?? -Infinity));

function buttonOf(node: DisplayNode | undefined): DisplayNode | undefined {
  return node?.lineage.find(one => one.has('click') || one.has('press') || one.parent?.has('itemClick'));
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

function readInto(shown: Pick<Shown, 'words' | 'pictures'>, node: DisplayNode): void {
  if (!node.visible) return;
  if (node instanceof TextField) shown.words += node.text.replace(PASSING, '');
  else if (node instanceof Loader) shown.pictures += `${node.url},`;
  for (const child of node.children) readInto(shown, child);
}
