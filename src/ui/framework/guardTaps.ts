import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { nodeAt } from '../../platform/fingertip';
import { Button } from '../../platform/kit/button';
import { List } from '../../platform/kit/list';
import { Window, windowRoot } from '../../platform/kit/window';
import type { Point } from '../../platform/matrix';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';

/** Milliseconds. Nobody has read sooner what has come up under his finger: his tap does nothing. */
const READING = 400;
/** Nobody has weighed a price there sooner: he is asked if he means it. */
const WEIGHING = 900;
/** Design units. A hasty thumb comes down some millimetres beside its first tap. */
const NEAR = 50;

/** What takes a tap, and the window and the rows in which it lies. A row is known by its item. */
interface Thing {
  taker?: DisplayNode;
  row?: string;
  words?: string;
  window?: DisplayNode;
}

/** The last tap that counted, and what has become of its place since. */
const tapOn = (thing: Thing = {}, { x, y }: Point = { x: -NEAR, y: -NEAR }) => ({
  thing,
  x,
  y,
  reach: NEAR,
  at: clock.now,
  windows: [...windowRoot.node.children],
  /** What lies there now, since when, and when he has tapped there in vain. */
  there: thing,
  since: -Infinity,
  vainAt: -Infinity,
  /** Until when an effect plays that it has set off, after which something follows. */
  effectEnds: -Infinity,
});
let last = tapOn();
let isHastyTap = false;
/** Whether a page or a dialog that was asked for since then is on its way. */
let isComing = (_since: number): boolean => false;

/**
 * What has just come up under the player's finger takes no tap, and what he has asked for isn't asked for again while it
 * is on its way. What waits for the server's answer is held back by the outbox of orders.
 */
export function guardTaps(hasAskedFor: typeof isComing): void {
  isComing = hasAskedFor;
  pointer.watchers.add((type, notice) => {
    if (type === 'press') press(notice.target);
    else if (type === 'release') release(notice.target);
  });
  clock.everyBeat(pointer, look);
}

function press(target: DisplayNode): void {
  const thing = thingOf(target);
  if (isUnread(target, pointer)) {
    drop('what lies there has just come');
    last.vainAt = clock.now;
  } else if (isSame(thing, last.thing) && isOnItsWay()) drop('what it has asked for is on its way');
  else {
    // In a window that the last tap has opened he knows what he is about to do.
    const isExpected = thing.window && !last.windows.includes(thing.window);
    // Nor has he looked up who taps the same once more.
    const isAgain = isHastyTap && isSame(thing, last.thing) && clock.now - last.at < WEIGHING;
    isHastyTap =
      isAgain || clock.now - last.vainAt < WEIGHING || (!isExpected && ageOf(thing, pointer) < WEIGHING);
    last = tapOn(thing, pointer);
  }
}

function release(target: DisplayNode): void {
  if (pointer.slipped) return;
  // What the server has told by now counts for the tap, so the screen has to say it.
  clock.catchUp();
  if (!saysTheSame(thingOf(target), last.thing) || isOnItsWay()) drop('it does something else by now');
}

/** Notes what comes to the place of the last tap. */
function look(): void {
  const there = thingOf(nodeAt(last.x, last.y));
  if (!isSame(there, last.there)) Object.assign(last, { there, since: clock.now });
}

/** For how long this may have come up in the place of the last tap. What was tapped, and what lies elsewhere, is known. */
function ageOf(thing: Thing, { x, y }: Point): number {
  look();
  const isKnown = Math.hypot(x - last.x, y - last.y) >= last.reach || isSame(thing, last.thing);
  return isKnown ? Infinity : clock.now - last.since;
}

/** Whether the player hasn't had the time to see what lies there. */
export const isUnread = (node: DisplayNode, at: Point): boolean => ageOf(thingOf(node), at) < READING;

/** Whether he who taps on and on in one place should be asked if he means this price. In a lesson he does. */
export const isHasty = (): boolean => isHastyTap && !services.isGuiding();

/** Whether he has tapped on a page, or one of several rows: no window was opened for what this does. */
export const isInPassing = (): boolean => !last.thing.window || !!last.thing.row;

/** A question has closed by itself: wherever the finger comes down now, it was on its way to the answer. */
export function uncover(): void {
  Object.assign(last, { reach: Infinity, since: clock.now });
}

/** Does what follows an effect, such as the window with what was made. Until then it is on its way as well. */
export function afterEffect(ms: number, caller: object, fn: () => void): void {
  last.effectEnds = clock.now + ms;
  clock.once(ms, caller, fn);
}

const isOnItsWay = () => isComing(last.at) || clock.now < last.effectEnds;

const isSame = (a: Thing, b: Thing) => a.taker === b.taker && a.window === b.window && saysTheSame(a, b);

const saysTheSame = (a: Thing, b: Thing) => a.row === b.row && a.words === b.words;

function thingOf(touched: DisplayNode): Thing {
  const { lineage } = touched;
  const taker = lineage.find(one => one.has('click') || one.has('press'));
  return {
    taker,
    row: lineage.map(one => (one.parent instanceof List ? idOf(one.parent, one) : '')).join(''),
    words: taker instanceof Button ? wordsOf(taker) : '',
    window: lineage.find(one => one instanceof Window),
  };
}

/** Two heroes, or the same item at two prices, may look alike, but records and the rows of tables begin with their id. */
function idOf(list: List, row: DisplayNode): string {
  const item = list.items[list.itemOf(row)];
  return String(typeof item === 'object' && item ? Object.values(item)[0] : item);
}

/** Without numbers: they turn nothing into something else. */
function wordsOf(node: DisplayNode): string {
  if (!node.visible) return '';
  if (node instanceof TextField) return node.runs.map(({ text }) => text.replace(/\P{L}/gu, '')).join('');
  return node.children.map(wordsOf).join('');
}

function drop(rule: string): void {
  sayWhy('tap', rule);
  pointer.drop();
}
