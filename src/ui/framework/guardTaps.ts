import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import { clamp } from '../../platform/clamp';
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
/** By so much the pauses differ of one who taps on and on. */
const UNEVEN = 100;
/** What a row turned into since, nobody has even seen, wherever it lies. */
const SEEING = 100;
/**
 * Who taps a button again means what it was at the first tap, though it says something else since so short a time. After
 * a longer pause he has looked up.
 */
const REPEATING = 750;
/** Who taps that soon on a price that has come up in the place of his last tap has hardly weighed it. */
const WEIGHING = 1000;
/** For so long the screen that a tap has asked for holds back taps on anything else in that place. */
const COMING = 2000;
/** Design units. A hasty thumb comes down some millimetres beside its first tap. */
const NEAR = 50;
/** What is higher is no button: its words, as those of a talk, don't say what a tap on it does. */
const HIGHEST_BUTTON = 130;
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
  button: DisplayNode | undefined;
  /** The button, or the list around it. */
  node: DisplayNode | undefined;
  title: string;
  /** Its number. Lists put their rows away, and take them again for others. */
  row: string;
}

const rows = new WeakMap<DisplayNode, Shown>();
/** The windows of dialogs, and since when they show what they do. */
const windows = new WeakMap<DisplayNode, number>();
/** The last tap that counted, and what has become of its place since. The next one begins all this anew. */
const tapOn = (thing: Thing, x = -NEAR, y = -NEAR, at = -Infinity) => ({
  thing,
  x,
  y,
  at,
  /** What lies there now, and since when in place of something else. */
  there: thing,
  since: -Infinity,
  /** When a tap there was first held back, as nobody could have read what had come. */
  refusedAt: Infinity,
  /** Until when an effect plays that it has set off, after which something follows. */
  effectEnds: -Infinity,
  /** Whether he has tapped anywhere to go on, and so may do it once more. */
  isAimless: false,
});
let last = tapOn(thingOf(undefined));
/** The last tap of any kind, and how long he paused before it if it did nothing new: so he may go on. */
let tappedAt = -Infinity;
let pace = 0;
/** Since when he may have seen what the finger has gone down on, if it has come there since the tap before, unasked. */
let surprisedAt = -Infinity;
/** When a dialog has closed by itself. */
let uncoveredAt = -Infinity;
/** Whether a page or a dialog that was asked for since then is on its way. */
let isComing = (_since: number): boolean => false;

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
  clock.loop(LOOK, rows, look);
}

function press(node: DisplayNode): void {
  const thing = thingOf(node);
  const isSamePlace = isThere(thing, pointer);
  const isNew = isUnread(node, pointer);
  const cameAt = Math.max(last.since, turnedAt(node));
  const isSurprised = isSamePlace && cameAt > last.at && !isInNewWindow(node);
  // Who was held back, and taps on, hadn't looked up before.
  const unseenUntil = last.refusedAt < Infinity ? Math.max(cameAt, tappedAt) : cameAt;
  surprisedAt = isSurprised ? unseenUntil : -Infinity;
  const isDropped = isNew || isTooSoon(thing);
  // He still means the window that the last tap has closed, though by now he taps what lay around the buttons below.
  const isVain = isSamePlace && last.isAimless && !thing.button && !thing.row;
  const isMore = isDropped || isVain || (isSamePlace && isAlike(thing, last.thing));
  pace = isMore && isOn() ? clock.now - tappedAt : 0;
  tappedAt = clock.now;
  if (isNew && isSamePlace) last.refusedAt = Math.min(last.refusedAt, clock.now);
  if (isVain) return;
  if (!isDropped) last = tapOn(thing, pointer.x, pointer.y, clock.now);
  else drop(isNew ? 'what lies there has just come' : 'what the last tap has asked for is on its way');
}

function release(node: DisplayNode): void {
  if (pointer.dropped) return;
  const { button, title } = thingOf(node);
  // It does what was written there when the finger went down.
  if (button === last.thing.button && title !== last.thing.title)
    drop('the button has turned into another one');
  else if (!isNear(pointer)) forget();
}

/** Who scrolls sees what he brings to the place of his last touch. */
function forget(): void {
  last = tapOn(thingOf(undefined));
}

/** Does what follows an effect, such as the window with what was made. Until then it is on its way as well. */
export function afterEffect(ms: number, caller: object, fn: () => void): void {
  last.effectEnds = clock.now + ms;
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
  last.isAimless = true;
}

/** Whether he who taps on and on in one place should be asked if he means this price. In a lesson he does. */
export const isHasty = (): boolean => clock.now - surprisedAt < WEIGHING && !services.isGuiding();

/** Whether the player hasn't had the time to see what lies there. */
export function isUnread(node: DisplayNode | undefined, at: Point): boolean {
  const turned = turnedAt(node);
  if (isYounger(turned, SEEING) || isYounger(uncoveredAt, PAUSE)) return true;
  const window = buttonOf(node)?.parent;
  if (window && isYounger(windows.get(window) ?? -Infinity, READING)) return true;
  const thing = thingOf(node);
  if (!isThere(thing, at)) return false;
  look();
  return isHurrying(thing) || isYounger(Math.max(last.since, turned), timeToRead(thing));
}

/** What comes in one frame is drawn at its end, so nobody has seen it by the next, which may be long on a slow phone. */
const isYounger = (cameAt: number, ms: number) => clock.now - cameAt < Math.max(ms, clock.delta + 1);

/** Whether he taps on: who has paused for longer has looked up. */
const isOn = () => clock.now - tappedAt < WEIGHING;

/** Who was held back and taps on at his own pace, give or take a frame, hasn't looked up yet, until he insists. */
function isHurrying(thing: Thing): boolean {
  if (last.refusedAt === Infinity) return false;
  const frame = Math.min(clock.delta, PAUSE);
  const pause = isAlike(thing, last.thing) ? PAUSE : clamp(pace + UNEVEN, PAUSE, REPEATING) + frame;
  return clock.now < Math.min(last.refusedAt + INSISTING, tappedAt + pause);
}

function timeToRead(thing: Thing): number {
  if (isAlike(thing, last.thing)) return READING;
  const hasTurned = thing.node === last.thing.node || isHiddenInPlace(last.thing.node);
  const least = hasTurned || (last.isAimless && thing.button) ? REPEATING : READING;
  return isOn() ? Math.max(least, pace + PAUSE) : least;
}

/** Whether a tap there only repeats the last, whose page or dialog is on its way. */
const isTooSoon = (thing: Thing): boolean =>
  isThere(thing, pointer) &&
  (thing.node === last.thing.node || clock.now - last.at < COMING) &&
  (isComing(last.at) || clock.now < last.effectEnds);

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
  if (isSameThing(thing, last.there)) return;
  last.there = thing;
  last.refusedAt = Infinity;
  // He knows what he has tapped, but not what that says since an answer has come late.
  last.since = isSameThing(thing, last.thing) ? -Infinity : clock.now;
}

const isSameThing = (a: Thing, b: Thing) => isAlike(a, b) && a.row === b.row;

/** Whether it does the same, be it in another row. */
const isAlike = (a: Thing, b: Thing) => a.node === b.node && a.title === b.title;

function thingOf(touched: DisplayNode | undefined): Thing {
  let node = buttonOf(touched);
  let row = '';
  const button = node && isButton(node) ? node : undefined;
  const shown = { words: '', pictures: '' };
  if (button) readInto(shown, button);
  for (const one of node?.lineage ?? [])
    if (one.parent instanceof List) {
      row += ` ${one.parent.itemOf(one)}`;
      node = one.parent;
    }
  return { button, node, title: shown.words, row };
}

/** Rows tell themselves what they turn into. */
const isButton = (node: DisplayNode) =>
  node instanceof Button || (node.height <= HIGHEST_BUTTON && !(node.parent instanceof List));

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
