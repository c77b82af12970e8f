import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import { boxOf } from '../../platform/box';
import { clamp } from '../../platform/clamp';
import { clock } from '../../platform/clock';
import type { PointerNotice } from '../../platform/events';
import { nodeAt } from '../../platform/fingertip';
import { Button } from '../../platform/kit/button';
import { List, rowDrawing } from '../../platform/kit/list';
import { Loader } from '../../platform/kit/loader';
import type { Point } from '../../platform/matrix';
import { type DisplayNode, stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';

/** Milliseconds. Nobody has read yet what came up since where he tapped last. */
const READING = 350;
/** For so long he still means the button that he has tapped, or the window that he has gone on from. */
const LOOKING_UP = 750;
/** Who taps on in vain hasn't looked up until he pauses for twice as long as before, or insists for so long. */
const INSISTING = 1500;
/** What a row turned into since, nobody has even seen, wherever it lies. */
const SEEING = 100;
/** A finger on its way to a dialog that closes by itself gets there. */
const ARRIVING = 250;
/** Who taps again that soon hasn't stopped to look, and has hardly weighed a price that has come up there. */
const WEIGHING = 1000;
/** For so long the screen that a tap has asked for holds back taps on anything else in that place. */
const COMING = 2000;
/** Design units. A hasty thumb comes down some millimetres beside its first tap. */
const NEAR = 50;
/** A share of a button's size. It gets smaller under the finger by less than this on each side. */
const EDGE = 0.04;
/** Between two looks at that place. */
const LOOK = 50;
/** Tags, numbers with a unit such as "1.2M", "4d" and "1.2 млн", and signs: they turn nothing into something else. */
const PASSING = /<[^>]*>|\[[^\]]*\]|\d[\d.:]*(\u00a0\p{L}{3,4}|\p{L})?|[^\p{L}]/gu;

/** What comes in one frame is drawn at its end, so it is seen only from the next one on, which may be late on a slow phone. */
interface Frame {
  seenAt: number;
}

/** What a row shows, and since when in place of something else. */
interface Shown {
  index: number;
  item: unknown;
  words: string;
  pictures: string;
  since: Frame;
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

const nowhere = { x: -NEAR, y: -NEAR };
const never: Frame = { seenAt: -Infinity };
let frame: Frame = { seenAt: Infinity };
const rows = new WeakMap<DisplayNode, Shown>();
/** The windows of dialogs, and since when they show what they do. */
const windows = new WeakMap<DisplayNode, Frame>();
/** The last tap that counted, and what has become of its place since. The next one begins all this anew. */
const tapOn = (thing: Thing, { x, y }: Point = nowhere, at = -Infinity) => ({
  thing,
  x,
  y,
  at,
  /** What lies there now, and since when in place of something else. */
  there: thing,
  since: never,
  /** His last tap there, which may have been in vain; until when he taps on then, and since when on what lies there now. */
  tappedAt: at,
  onUntil: -Infinity,
  vainFrom: Infinity,
  /** Until when an effect plays that it has set off, after which something follows. */
  effectEnds: -Infinity,
  /** Whether he has tapped anywhere to go on, and so may do it once more. */
  isAimless: false,
});
let last = tapOn(thingOf(undefined));
/** Since when he may have read what the finger has gone down on, if it has come there since the last tap, unasked. */
let surprisedAt = -Infinity;
/** When a dialog has closed by itself. */
let uncovered = never;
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
    const now = { index, item, words: '', pictures: '', since: before?.since ?? never };
    readInto(now, row);
    rows.set(row, now);
    // A row that scrolling brings into view stands elsewhere.
    if (before?.index === index && !isSame(before, now)) now.since = frame;
  };
  pointer.watchers.add((type, notice) => {
    if (type === 'press') press(notice);
    else if (type === 'release') release(notice.target);
    else if (type === 'wheel') forget();
  });
  clock.frameLoop(1, rows, () => {
    frame.seenAt = clock.now;
    frame = { seenAt: Infinity };
  });
  clock.loop(LOOK, rows, look);
}

function press(notice: PointerNotice): void {
  const node = notice.target;
  const thing = thingOf(node);
  // What the server has told by now counts for the tap, so the screen has to say it.
  clock.catchUp();
  // A row that has gone by that may come back for another item while the finger is down.
  if (!node.isOnStage) {
    drop('what it was meant for has just gone from there');
    notice.stop();
  }
  const isNew = isUnread(node, pointer);
  const isAgain = isThere(thing, pointer);
  const cameAt = Math.max(last.since.seenAt, turnedAt(node));
  const isSurprised = isAgain && cameAt >= last.at && !(last.tappedAt === last.at && isInNewWindow(node));
  surprisedAt = isSurprised ? Math.max(cameAt, last.tappedAt) : -Infinity;
  const isDropped = isNew || (isAgain && isTooSoon(thing));
  if (isDropped)
    drop(isNew ? 'what lies there has just come' : 'what the last tap has asked for is on its way');
  // He still means the window that the last tap has closed, though by now he taps what lay around the buttons below.
  if (!isDropped && !(isAgain && last.isAimless && !thing.button && !thing.row))
    last = tapOn(thing, placeOf(thing), clock.now);
  else if (isAgain) tapInVain();
}

function tapInVain(): void {
  const pause = clock.now - last.tappedAt;
  last.tappedAt = clock.now;
  last.onUntil = clock.now + Math.min(2 * pause, LOOKING_UP) + Math.min(clock.delta, ARRIVING);
  last.vainFrom = Math.min(last.vainFrom, clock.now);
}

function release(node: DisplayNode): void {
  if (pointer.dropped) return;
  clock.catchUp();
  const thing = thingOf(node);
  // It does what was written there when the finger went down.
  if (thing.button === last.thing.button && thing.title !== last.thing.title)
    drop('the button has turned into another one');
  else if (turnedAt(node) >= pointer.lastTouch) drop('the row has turned into another one');
  else if (isTooSoon(thing)) drop('what an earlier tap has asked for has just begun to come');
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
  rows.set(node, { index: 0, item: undefined, words: '', pictures: '', since: frame });
}

/**
 * A dialog has come up in this window, or another opening has taken it over. A tap on no part of it, as one that closes
 * it anywhere, may have been meant for whatever lay there before.
 */
export function comeUp(window: DisplayNode): void {
  windows.set(window, frame);
}

/** A dialog has closed by itself: a finger on its way to it meets what lies below. */
export function uncover(): void {
  uncovered = frame;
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
  if (isYounger(turned, SEEING) || isYounger(uncovered.seenAt, ARRIVING)) return true;
  const window = windows.get(buttonOf(node)?.parent ?? stage);
  if (window && isYounger(window.seenAt, READING)) return true;
  const thing = thingOf(node);
  if (!isThere(thing, at)) return false;
  look();
  const cameAt = Math.max(last.since.seenAt, turned);
  if (clock.now - last.vainFrom >= INSISTING) return false;
  // The ground of a window can only be left.
  if ((window && !thing.button) || isAlike(thing, last.thing)) return isYounger(cameAt, READING);
  const isOn = clock.now < last.onUntil && !services.isGuiding();
  const hasTurned = thing.node === last.thing.node || isHiddenInPlace(last.thing.node);
  const isLate = thing.button && (hasTurned || last.isAimless) && isYounger(last.tappedAt, WEIGHING);
  return isOn || isYounger(cameAt, isLate ? LOOKING_UP : READING);
}

const isYounger = (cameAt: number, ms: number) => clock.now - cameAt < ms;
const openedAt = (window: DisplayNode) => windows.get(window)?.seenAt ?? -Infinity;

/** Whether a tap there only repeats the last, whose page or dialog is on its way. */
const isTooSoon = (thing: Thing): boolean =>
  (isSameButton(thing) || clock.now - last.at < COMING) && (isComing(last.at) || clock.now < last.effectEnds);

/** A question that is asked once more has the same buttons, but wants an answer of its own. */
const isSameButton = ({ node }: Thing) => node === last.thing.node && !(node && isInNewWindow(node));

/** Another button of its screen has taken its place. */
const isHiddenInPlace = (node: DisplayNode | undefined) => !!node?.isOnStage && !node.isShown;

/** The last tap has opened the window in which it lies: who hasn't tapped on since knows what he is about to do. */
const isInNewWindow = (node: DisplayNode): boolean => node.lineage.some(one => openedAt(one) >= last.at);

/** In the place of the last tap. A button is one place, however wide it is. */
const isThere = ({ button }: Thing, at: Point) => (!!button && button === last.thing.button) || isNear(at);

const isNear = ({ x, y }: Point) => Math.hypot(x - last.x, y - last.y) < NEAR;

/** Where the finger is, but on a button that it has met at its edge, or just missed. */
function placeOf({ button }: Thing): Point {
  const { x, y } = pointer;
  if (!button) return { x, y };
  const [left, top] = [button.width * EDGE, button.height * EDGE];
  const inner = { left, top, right: button.width - left, bottom: button.height - top };
  const box = boxOf(button.stageMatrix, inner);
  return { x: clamp(x, box.left, box.right), y: clamp(y, box.top, box.bottom) };
}

function look(): void {
  const thing = thingOf(nodeAt(last.x, last.y));
  if (isSameThing(thing, last.there)) return;
  last.there = thing;
  last.vainFrom = Infinity;
  // He knows what he has tapped, but not what that says since an answer has come late.
  last.since = isSameThing(thing, last.thing) ? never : frame;
}

const isSameThing = (a: Thing, b: Thing) => isAlike(a, b) && a.row === b.row;

/** Whether it does the same, be it in another row. */
const isAlike = (a: Thing, b: Thing) => a.node === b.node && a.title === b.title;

function thingOf(touched: DisplayNode | undefined): Thing {
  let node = buttonOf(touched);
  let row = '';
  const button = node instanceof Button ? node : undefined;
  const shown = { words: '', pictures: '' };
  if (button) readInto(shown, button);
  for (const one of node?.lineage ?? [])
    if (one.parent instanceof List) {
      row += ` ${one.parent.itemOf(one)}`;
      node = one.parent;
    }
  return { button, node, title: shown.words, row };
}

function drop(rule: string): void {
  sayWhy('tap', rule);
  pointer.drop();
}

/** When a row in which it lies has turned into another one. */
const turnedAt = (node: DisplayNode | undefined): number =>
  Math.max(
    -Infinity,
    ...(buttonOf(node)?.lineage ?? []).map(one => rows.get(one)?.since.seenAt ?? -Infinity),
  );

function buttonOf(node: DisplayNode | undefined): DisplayNode | undefined {
  return node?.lineage.find(one => one.has('click') || one.has('press') || one.parent?.has('itemClick'));
}

function isSame(before: Shown, now: Shown): boolean {
  if (before.words !== now.words || idOf(before.item) !== idOf(now.item)) return false;
  const isSameRecord = typeof now.item === 'object' && before.item === now.item;
  return isSameRecord || before.pictures === now.pictures;
}

/**
 * Two heroes, or the same item at two prices, may look alike, but records and the rows of tables begin with their id. A
 * function that draws the row has none: it is made anew each time.
 */
function idOf(item: unknown): unknown {
  if (typeof item === 'function') return undefined;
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
