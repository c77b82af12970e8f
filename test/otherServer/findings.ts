import { List } from '../../src/platform/kit/list';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { boxOf, heightOf, holdersOf, overhang, scrollPaneOf, widthOf } from '../screens/boxes';
import { describe, fieldsIn, wordsOf } from '../screens/layoutFaults';
import { uiSystem } from '../screens/sitting';
import { viewOwners } from '../screens/watch';
import { shownNodes } from '../shownNodes';
import { differences, isOnScreen, type Seen } from '../stale/seen';

/** A list of this size is what its screen is about. */
const SMALLEST = { width: 400, height: 240 };
const SLACK = 40;
/** Rows that no screen holds at once. */
const MANY = 20;
/** Less than nothing. */
const ODD = /(^|[\s:(])-\d/;

/** In the place of what isn't the first of its kind. */
const ROW = /#\d/;

/** What a played sample has come to. */
export interface Findings {
  faults: readonly string[];
  seen: Seen;
  /** The large lists with rows, by their place; or without rows and words. */
  lists: ReadonlyMap<string, 'filled' | 'silent'>;
}

/** The same for a fault whenever it is met again: numbers differ, as "120" and "87.65M" do. */
export const kindOf = (fault: string): string => fault.split('\n')[0].replace(/\d[\d.,]*([KMBT]\b)?/g, '');

/** What is wrong now, and wasn't in `usual`. */
export function newFaults(usual: Findings, now: Findings, isDoubled: boolean): string[] {
  const known = new Set(usual.faults.map(kindOf));
  const silent = [...now.lists].filter(
    ([list, state]) => state === 'silent' && usual.lists.get(list) === 'filled',
  );
  return [
    ...silent.map(([list]) => `An empty list says nothing: ${list}`),
    ...(isDoubled ? doubled(usual.seen, now.seen) : []),
    ...now.faults.filter(fault => !known.has(kindOf(fault))),
  ];
}

/** Windows and rows that the second of two messages has brought. */
function doubled(usual: Seen, now: Seen): string[] {
  const windows = [...now.keys()].filter(screen => !usual.has(screen));
  const added = differences(usual, now).filter(({ old, place }) => !old && ROW.test(place));
  return [
    ...windows.map(screen => `Another window: ${screen}`),
    ...added.map(({ screen, place, anew }) => `Another row: ${screen}${place} shows ${anew}`),
  ];
}

export function listsIn(front: readonly DisplayNode[]): Findings['lists'] {
  const lists = new Map<string, 'filled' | 'silent'>();
  const nodes = front.flatMap(shownNodes);
  const texts = nodes.filter(node => node instanceof TextField && node.text);
  // What is a result brings something or nothing.
  const results = uiSystem()
    .getOpeningDialogs()
    .filter(view => view.getDialog()?.renewal === 'goesOn')
    .map(view => view.window);
  for (const node of nodes) {
    if (!(node instanceof List) || results.some(window => node.isWithin(window))) continue;
    const box = boxOf(node);
    if (widthOf(box) < SMALLEST.width || heightOf(box) < SMALLEST.height) continue;
    const owner = holdersOf(node).find(one => viewOwners.has(one));
    const place = `${node.name} of ${owner && viewOwners.get(owner)}`;
    if (node.numItems) lists.set(place, 'filled');
    else if (!texts.some(text => overhang(boxOf(text), box) < SLACK)) lists.set(place, 'silent');
  }
  return lists;
}

/** Lists whose last row can't be brought into view. */
export const endless = (): string[] =>
  shownNodes(stage).flatMap(node =>
    node instanceof List && node.numItems >= MANY && !scrollPaneOf(node)
      ? [`A list of ${node.numItems} can't be scrolled: ${describe(node)}`]
      : [],
  );

/** Wounds are told so over the road and the fights. */
export const oddNumbers = (): string[] =>
  fieldsIn(stage)
    .filter(field => isOnScreen(field) && ODD.test(wordsOf(field)))
    .map(field => `An odd number stands in ${describe(field)}`);
