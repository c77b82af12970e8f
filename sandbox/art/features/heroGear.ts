/*
 * Pairs patterns for picture paths with functions that draw slots, tab symbols and row backgrounds
 * for gear. A draw function gets the picture's name and a seed, and picks its subject from the
 * name, either as a key of a table or by the last digit. Both ways need a name without folder and
 * extension, although the patterns themselves test those parts of the path.
 */
import { armKinds } from '../../content/arms';
import { box, flat, line, picture, put, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { Draw, PictureRule } from '../pictureRule';

const row = (top: string, bottom: string, edge: string) => () =>
  picture(644, 176, sweep(box(1, 1, 642, 174, 14), top, bottom) + line(box(1, 1, 642, 174, 14), edge, 2));

const tabs: Readonly<Record<string, string>> = {
  emblem_icon_red: 'gem-red',
  emblem_icon_blue: 'gem-blue',
  emblem_icon_yellow: 'gem-gold',
  emblem_icon_special: 'rune-violet',
  shenqi_green: 'amulet-green',
  shenqi_blue: 'amulet-blue',
  shenqi_purple: 'amulet-violet',
  shenqi_orange: 'amulet-orange',
  shenqi_red: 'amulet-red',
  shenqi_yellow: 'amulet-gold',
};

/** Draws the thing whose place in the list, from 1, is the last digit of the picture's name. */
const byLastDigit =
  (things: readonly string[]): Draw =>
  (name, seed) =>
    icon(thing(things[Number(name.at(-1)) - 1] ?? things[0], seed));

/** An arm of which only the type is known: the last digit of the picture's name. */
const eitherKind: Draw = (name, seed) => {
  // For a name ending in 2, flatMap keeps the looks of the kinds of type 2 in one flat list, so
  // the first two fill left and right whether they come from one row or from two.
  const [left, right] = armKinds.flatMap(([type, , , look]) => (type === Number(name.at(-1)) ? look : []));
  return icon(
    put({ x: 0, y: 4, scale: 0.58 }, thing(left, seed)) +
      put({ x: 42, y: 38, scale: 0.58 }, thing(right, seed)),
  );
};

const ground = flat(box(2, 2, 96, 96, 12), '#2c2458');
/**
 * The order is the slot order: digit 1 takes index 0, the sword, and digit 7 the key. A 0 or an 8
 * finds no entry and falls back to the sword.
 */
const shadows = ['sword', 'helmet', 'armor', 'boots', 'amulet', 'staff', 'key'].map(name => `${name}-silver`);

export const pictures: readonly PictureRule[] = [
  [/tianming_di_hong/, row('#5a3a7c', '#42295f', '#ffd97a')],
  [/bg_pic_png/, row('#40367a', '#30275f', '#7f6fc0')],
  [
    /(emblem_icon_|shenqi_)(red|blue|yellow|special|green|purple|orange)\./,
    (name, seed) => icon(thing(tabs[name], seed)),
  ],
  [/^icon\/equipslot\/bg/, () => icon(ground)],
  [/^icon\/equipslot\//, byLastDigit(shadows)],
  [/^icon\/armslot\/[1-4]/, eitherKind],
  [/^icon\/magicweapon\//, byLastDigit(['staff-silver', 'staff-orange', 'staff-blue', 'staff-gold'])],
];
