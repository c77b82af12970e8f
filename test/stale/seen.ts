import { createHash } from 'node:crypto';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { Component } from '../../src/platform/kit/component';
import { List } from '../../src/platform/kit/list';
import { Loader } from '../../src/platform/kit/loader';
import { SkinShape } from '../../src/platform/kit/skins';
import type { Transition } from '../../src/platform/kit/transition';
import { Leaf } from '../../src/platform/leaves';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { TextInput } from '../../src/platform/text/textInput';
import { viewOwners } from '../screens/watch';

/** What can be seen of each open screen, by its class: texts and pictures by their place, and whether they are grey. */
export type Seen = ReadonlyMap<string, ReadonlyMap<string, string>>;

const layers = DisplayLayerManager.Instance;
/** The town, the road, the fights, and what comes and goes over them: none of this is ever opened anew. */
const LASTING: readonly DisplayNode[] = [
  layers.layer_Game3D,
  layers.layer_Game3DUITop,
  layers.layer_word3D,
  layers.layer_UI_Scene_back,
  layers.layer_UI_Scene,
  layers.layer_Tip,
  layers.layer_Notice,
  layers.layer_Popup,
  layers.layer_test,
];
/**
 * Parts of a screen: the things on a map go their own ways, a war's news and comments pass by, the mine's guard and
 * other figures talk, capsules are mixed, and menus are open for one tap.
 */
const RESTLESS =
  /^(mapLayer|comLeftLog|leftLog2?|cities|comment|sprite|playerTalk|egg_\d+|drop|sortSelectCom)$/;
/** They go on by themselves. */
const TIMES =
  /(?:\d+d ?)?\d+(?::\d\d)+|\d+ ?(?:d|h|m|s|days?|hours?|min|minutes?|sec|seconds?)\b(?: ?ago)?|\d{4}[-/.]\d\d?[-/.]\d\d?/gi;
/** The skins of a tab and of a foot's button. */
export const CHOSEN = /^(tab|foot)Chosen$/;
const CHOSEN_TAB = 'the chosen tab';
const RED_POINT = 'a red point';
/** The place of a list whose rows have no names, and that of a row in it. */
const LIST = /^.*?\/(?=(?:#\d+)?\/)/;
const ROW = /^.*?\/(?:#\d+)?(?=\/)/;
/** A row of an endless list, by its item: which of them are in view depends on how far it has drifted. */
const TURNING_ROW = /^.*\/@\d+(?:#\d+)?(?=\/|$)/;
export const ANY_TIME = '…';
const MARKUP = /<[^>]*>|\[\/?[a-z]+(?:=[^\]]*)?\]/gi;

/** Whether it belongs to a screen that can be closed and opened. */
export const isOnScreen = (node: DisplayNode): boolean => !LASTING.some(layer => node.isWithin(layer));

/** `read` gives what counts of a text, `show` what counts of a part. */
export function look(read = timeless, show = shownBy): Seen {
  const screens = new Map<string, Map<string, string>>();
  const gather = (
    node: DisplayNode,
    screen: Map<string, string> | undefined,
    way: string,
    isGrey: boolean,
  ) => {
    if (!node.visible || node.alpha <= 0 || LASTING.includes(node) || isRestless(node)) return;
    const owner = viewOwners.get(node);
    if (owner && (!screen || isWindow(node))) {
      screen = new Map();
      screens.set(screens.has(owner) ? `${owner} ${screens.size}` : owner, screen);
      way = '';
    }
    isGrey ||= node.saturation !== 0;
    const what = screen && show(node, read);
    if (what) screen!.set(way, isGrey ? `${what} in grey` : what);
    // A picture's frames are its own matter.
    if (node instanceof Loader && !node.view) return;
    const met = new Map<string, number>();
    for (const child of node.children) {
      const isTurning = node instanceof List && node.looping;
      const name = isTurning ? `@${node.itemOf(child)}` : (viewOwners.get(child) ?? child.name);
      const count = met.get(name) ?? 0;
      met.set(name, count + 1);
      gather(child, screen, `${way}/${name}${count ? `#${count}` : ''}`, isGrey);
    }
  };
  gather(stage, undefined, '', false);
  return screens;
}

/** Also how each part stands there, and which films play in it. */
export const lookClosely = (): Seen =>
  look(timeless, (node, read) => {
    const { x, y, width, height, alpha, scaleX, scaleY, rotation } = node;
    const form = [x, y, width, height, 100 * alpha, 100 * scaleX, 100 * scaleY, rotation].map(Math.round);
    const films = filmsOf(node).map(({ name }) => ` with ${name}`);
    return `${shownBy(node, read) ?? 'a part'} at ${form}${films.join('')}`;
  });

/** Those that play. */
export const filmsOf = (node: DisplayNode): Transition[] =>
  node instanceof Component ? node.transitions.filter(film => film.playing) : [];

/** A window may live in a page. It closes as dialogs do. */
const isWindow = (node: DisplayNode) =>
  node.children.some(
    ({ name, children }) => name === 'frame' && children.some(one => one.name === 'closeBtn'),
  );

/** A lone text may bear the same name. */
const isRestless = (node: DisplayNode) => !(node instanceof TextField) && RESTLESS.test(node.name);

function shownBy(node: DisplayNode, read: typeof plain): string | undefined {
  // What the player writes is his.
  if (node instanceof TextInput) return undefined;
  if (node instanceof TextField) return node.text && `"${read(node.text, node)}"`;
  if (node instanceof Loader) return node.url;
  if (node instanceof SkinShape && CHOSEN.test(node.skin)) return CHOSEN_TAB;
  if (node instanceof SkinShape && node.skin === 'redPoint') return RED_POINT;
  return node instanceof Leaf ? 'a picture' : undefined;
}

export const plain = (text: string, _field?: TextField): string =>
  text.replaceAll('<br>', ' ').replace(MARKUP, '').replaceAll('&nbsp;', ' ').replaceAll('\n', ' ');
const timeless = (text: string) => plain(text).replace(TIMES, ANY_TIME);
/** Prices are red or not, and "80M" is no time. */
export const coloured = (text: string, field?: TextField): string =>
  `${text.replace(CLOCKS, ANY_TIME)} ${field?.color}`;
const CLOCKS = /(?:\d+d ?)?\d+(?::\d\d)+|\d+ ?(?:[dhms]|days?|hours?|min|minutes?|sec|seconds?)\b(?: ?ago)?/g;

/** Short, and another one for whatever looks otherwise. */
export const textOf = (seen: Seen): string =>
  createHash('md5')
    .update(JSON.stringify([...seen].map(([screen, places]) => [screen, ...places])))
    .digest('base64');

/** Something that differs between two looks at a screen that is open in both. */
export interface Difference {
  screen: string;
  place: string;
  old?: string;
  anew?: string;
}

export function differences(old: Seen, anew: Seen): Difference[] {
  return [...old].flatMap(([screen, before]) => {
    const after = anew.get(screen);
    if (!after) return [];
    return [...new Set([...before.keys(), ...after.keys()])]
      .filter(place => before.get(place) !== after.get(place))
      .filter(place => [before, after].every(places => isInView(place, places)))
      .map(place => ({ screen, place, old: before.get(place), anew: after.get(place) }));
  });
}

/** Whether anything has come up since an earlier look. */
export const hasMore = (seen: Seen, earlier: Seen): boolean =>
  [...seen].some(([screen, places]) => [...places.keys()].some(place => !earlier.get(screen)?.has(place)));

function isInView(place: string, places: ReadonlyMap<string, string>): boolean {
  const [row] = TURNING_ROW.exec(place) ?? [];
  return !row || [...places.keys()].some(one => one === row || one.startsWith(`${row}/`));
}

/** Says something: not only a time, a mark, or what is about to be counted. */
const SAYS = /^".*[\p{L}\d].*(?<!: ?)"/u;

/** What was said and isn't true any more when the server has told: what only comes then was no lie before. */
export function takenBack(early: Seen, told: Seen): Difference[] {
  // Other rows may have come before it.
  const wordsOf = (place: string, text: string) => `${place.replace(/#\d+/g, '')} ${text}`;
  const stay = new Set(
    [...told.values()].flatMap(places => [...places].map(([at, text]) => wordsOf(at, text))),
  );
  return exceptMoved(early, told, differences(early, told)).filter(({ place, old = '', anew }) => {
    // A button that has to refuse was no lie before: a tap on it would have waited.
    if (anew === `${old} in grey`) return false;
    if (/^".*\p{L}/u.test(old) && stay.has(wordsOf(place, old))) return false;
    return SAYS.test(old) || old === RED_POINT || (/(?<![bc])lock/i.test(place) && old);
  });
}

const isAmong = (others: readonly Difference[], { screen, place }: Difference) =>
  others.some(other => other.screen === screen && other.place === place);

/** Leaves out those at the places of others. */
export const except = (others: readonly Difference[], found: readonly Difference[]): Difference[] =>
  found.filter(one => !isAmong(others, one));

/** Keeps only those at the places of others. */
export const also = (others: readonly Difference[], found: readonly Difference[]): Difference[] =>
  found.filter(one => isAmong(others, one));

/** Leaves out rows that only stand elsewhere: a list may keep its order while somebody looks at it. */
export const exceptMoved = (old: Seen, anew: Seen, found: readonly Difference[]): Difference[] =>
  found.filter(({ screen, place }) => {
    const [list] = LIST.exec(place) ?? [];
    return !list || rowsOf(old.get(screen), list) !== rowsOf(anew.get(screen), list);
  });

function rowsOf(places: ReadonlyMap<string, string> = new Map(), list: string): string {
  const rows = new Map<string, string>();
  for (const [place, text] of places) {
    const [row] = (place.startsWith(list) && ROW.exec(place)) || [];
    if (row) rows.set(row, `${rows.get(row) ?? ''}${place.slice(row.length)} ${text}\n`);
  }
  return [...rows.values()].sort().join('\n');
}

/** Leaves out the rows that are about somebody else at each opening, as `usual` differences show. */
export function exceptDrawnRows(usual: readonly Difference[], found: readonly Difference[]): Difference[] {
  const rowOf = ({ screen, place }: Difference) => `${screen} ${ROW.exec(place)?.[0]}`;
  const isText = (text = '') => text.startsWith('"');
  const drawn = new Set(usual.filter(one => isText(one.old) && isText(one.anew)).map(rowOf));
  return found.filter(one => !ROW.test(one.place) || !drawn.has(rowOf(one)));
}

/** Whether the screen shows the same tabs in both looks. Some open at the tab that is due. */
export function showsSameTabs(screen: string, old: Seen, anew: Seen): boolean {
  const [before, now] = [old, anew].map(seen =>
    [...(seen.get(screen) ?? [])].filter(([, text]) => text.startsWith(CHOSEN_TAB)).map(([place]) => place),
  );
  return before.join() === now.join();
}

/**
 * Keeps those differences that a mishap has made. Without it the same screen looked as `usual`, and opened anew as
 * `usualAnew`: where these two differ, it is by the player's choice, by time or by chance.
 */
export function madeByMishap(found: readonly Difference[], usual: Seen, usualAnew: Seen): Difference[] {
  return found.filter(({ screen, place, anew }) => {
    const shownBefore = usual.has(screen) ? usual.get(screen)!.get(place) : anew;
    return shownBefore === anew && usualAnew.has(screen) && usualAnew.get(screen)!.get(place) === anew;
  });
}

/** Texts tell more than pictures. */
export function told(found: readonly Difference[], later = 'opened anew'): string[] {
  const lines = found.map(
    ({ screen, place, old = 'nothing', anew = 'nothing' }) =>
      `${screen}${place} shows ${old}, ${later} ${anew}`,
  );
  return lines.sort((a, b) => Number(b.includes('"')) - Number(a.includes('"')));
}
