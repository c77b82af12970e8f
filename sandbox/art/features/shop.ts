import { backdrop } from '../backdrop';
import { stall } from '../buildings';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

/** What the tab of a shop shows, by the shop's number. */
const signs: Readonly<Record<string, string>> = {
  1: 'coins',
  2: 'diamond',
  3: 'flag',
  5: 'feather',
  6: 'swords',
  7: 'star',
  8: 'lantern',
  9: 'heart-violet',
  15: 'shield',
  16: 'flame',
  17: 'cup',
  18: 'crown',
  19: 'crystal-blue',
  20: 'castle',
};

export const pictures: readonly PictureRule[] = [
  [/shangdian_bg/, backdrop({ evening: 'violet', sight: stall(), isFestive: true, isQuiet: true })],
  [/sys\/shop_\d+\./, (name, seed) => icon(thing(signs[name.replace('shop_', '')] ?? 'bag', seed))],
  [/shangdian_tu1/, () => shelf(['gift', 'scroll', 'potion', 'coins', 'apple'])],
];
