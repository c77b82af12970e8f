import type { Place } from '../../platform/kit/package';
import type { TransitionStep } from '../../platform/kit/transition';
import { frame, sheet } from './places';

/** So wide that the corners of a picture stay within the round ones of its frame. */
const RIM = 12;

/** Children that differ only in their names, or also stand in a row: each a `step` further than the last. */
export function alike<const Kind extends string, const Names extends readonly string[], const At extends Place>(
  kind: Kind,
  names: Names,
  place: At,
  step?: readonly [x: number, y: number],
) {
  const { x = 0, y = 0 } = place;
  const at = (i: number) => (step ? { ...place, x: x + step[0] * i, y: y + step[1] * i } : place);
  return names.map((name, i) => [name, kind, at(i)]) as unknown as {
    readonly [I in keyof Names]: readonly [Names[I], Kind, At];
  };
}

/** The back of a button or a tab, and the title that fills it. */
export function titled<const Back extends string, const Title extends string>(back: Back, title: Title, skin = 'button') {
  const titleSkin = skin === 'tab' ? 'tabText' : 'buttonText';
  return [
    [back, 'shape', { fill: true, skin }],
    [title, 'text', { fill: true, skin: titleSkin, align: 'center' }],
  ] as const;
}

/** The picture that a window is, in a frame like those of all windows. */
export function poster<const Name extends string>(name: Name, place: Place = { fill: true }) {
  const { x = 0, y = 0, w, h } = place;
  const size = w && h ? { w: w + 2 * RIM, h: h + 2 * RIM } : { right: -RIM, bottom: -RIM };
  return [
    ['frame', 'shape', { x: x - RIM, y: y - RIM, ...size, skin: 'panel' }],
    [name, 'loader', { ...place, fit: 'cover' }],
  ] as const;
}

/** A tab; its controller's second page is that of the chosen one. */
export const tab = <const Name extends string>(size: readonly [number, number], controller: readonly [name: Name, ...pages: string[]]) =>
  ({
    kind: 'button',
    size,
    children: titled('bg', 'title', 'tab'),
    controllers: [controller],
    gears: [{ on: controller[0], page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  }) as const;

/** The frame of a dialog, with a list that fills it. */
export const listSheet = <const Well extends string, const List extends string, const Item extends string>(well: Well, list: List, item: Item) =>
  [
    ['n0', 'AppPreload/DialogDiCom', frame],
    [well, 'shape', sheet],
    [list, 'list', { x: 38, y: 104, right: 38, bottom: 38, item, gap: 8, virtual: true }],
  ] as const;

/** A land at the foot of a page, under a sky of rolling tiles: it shows where a list is short. It reaches to the sides of a wide window. */
export const vista = (name: string, bottom = 0) =>
  ['vista', 'loader', { center: 'x', bottom, w: 2880, h: 720, url: `res/ui/vista_${name}.png`, alpha: 0.7, touchable: false }] as const;

/** A movement and its way back, which begins when the first is done, or later. */
export function thereAndBack(step: TransitionStep, at = step.ms, ms = step.ms): TransitionStep[] {
  const back = Object.entries(step).map(([key, value]) => [key, Array.isArray(value) ? value.toReversed() : value]);
  return [step, { ...Object.fromEntries(back), at, ms }];
}
