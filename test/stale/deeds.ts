import { Button } from '../../src/platform/kit/button';
import { List } from '../../src/platform/kit/list';
import type { DisplayNode } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { TextField } from '../../src/platform/text/textField';
import { centreOf } from '../hand';
import { followsFinger, type Target, targets } from '../monkey/targets';
import { shownNodes } from '../shownNodes';
import { isOnScreen } from './seen';

/** Something that a finger can do on the open screens. */
export interface Deed {
  /** The same whenever the screen is met again. */
  name: string;
  /** What is touched. */
  node: DisplayNode;
  /** The words of the row in which it lies: another row may have taken its place. */
  subject(): string;
  /** `rest` lets a frame pass. */
  perform(rest: () => Promise<void>): Promise<void>;
}

const CLOSES = /close|^×$/i;
/** On some screens one of these gives a hero back. */
const LEADS_AWAY = /close|back|return|leave|exit|^×$/i;
const AGREES = /^(QD|ok|sure|confirm|yes|buy)$/i;
/** The names of deeds that lead away from the screen, or can be tried on any. */
export const OF_EVERY_PAGE = /^(the last )?PageCmd\/(Head|Foot)/;
export const IS_DRAG = /^(the last )?a drag of /;
/** Frames after which a tap on a quick line has asked the server, or it never will. */
export const REACTION = 6;
/** So often the game asks whether something is meant. */
export const MOST_QUESTIONS = 2;

/** All taps. */
export const taps = (): Deed[] => named(targets(isOnScreen).map(tapOn));

/** All taps and drags, but for what closes a window. */
export function deeds(): Deed[] {
  const found = targets(isOnScreen, true);
  const tapped = found.filter(({ node }) => !isCalled(node, CLOSES)).map(tapOn);
  const rows = new Map(found.map(({ node, kind }) => [draggable(node), kind]));
  const drags = [...rows].flatMap(([row, kind]) => {
    const next = row && neighbourOf(row);
    return next ? [drag(row, next, kind)] : [];
  });
  return named([...tapped, ...drags]);
}

/** Of a list's rows the first and the last are enough for each title of a button. */
function named(found: readonly Deed[]): Deed[] {
  const kinds = new Map<string, Deed>();
  for (const deed of found) {
    const isFirst = !kinds.has(deed.name);
    const name = isFirst ? deed.name : `the last ${deed.name}`;
    kinds.set(name, { ...deed, name });
  }
  return [...kinds.values()];
}

/** What says yes to a question. */
export function agreement(): Deed | undefined {
  const [yes] = targets(node => isCalled(node, AGREES));
  return yes && tapOn(yes);
}

/** What leads back from the screen in front. */
export function wayOut(): Deed | undefined {
  const outs = targets(node => isOnScreen(node) && isCalled(node, LEADS_AWAY));
  // A thief can be robbed back.
  const out = outs.find(({ node }) => isCalled(node, CLOSES)) ?? outs[0];
  return out && tapOn(out);
}

const isCalled = (node: DisplayNode, words: RegExp) =>
  words.test(node.name) || (node instanceof Button && words.test(node.title));

const tapOn = ({ node, kind, x, y }: Target): Deed => ({
  name: node instanceof Button && node.title ? `${kind} "${node.title}"` : kind,
  node,
  subject: () => wordsAround(node),
  async perform() {
    pointer.tap(x, y);
  },
});

const drag = (from: DisplayNode, to: DisplayNode, kind: string): Deed => ({
  name: `a drag of ${kind}`,
  node: from,
  subject: () => wordsAround(from),
  async perform(rest) {
    const [start, end] = [centreOf(from), centreOf(to)];
    pointer.press(start.x, start.y);
    for (const share of [0.2, 0.4, 0.6, 0.8, 1]) {
      await rest();
      pointer.move(start.x + share * (end.x - start.x), start.y + share * (end.y - start.y));
    }
    await rest();
    pointer.release(end.x, end.y);
  },
});

/** The row that it lies in. A part of it may hear the finger, too, such as one that is held down for its details. */
const draggable = (node: DisplayNode) => node.lineage.find(row => followsFinger(row) && neighbourOf(row));

const neighbourOf = (row: DisplayNode) =>
  row.parent?.children.find(other => other.y > row.y && other.visible && followsFinger(other));

function wordsAround(node: DisplayNode): string {
  const row = node.lineage.find(one => one.parent instanceof List);
  const texts = row ? shownNodes(row).filter(one => one instanceof TextField) : [];
  return texts.map(({ text }) => text).join(' ');
}
