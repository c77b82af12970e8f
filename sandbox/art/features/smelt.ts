/*
 * Draws the slots of the smelting pages as icons of gear, and their backdrops with a forge or a
 * monument in differing evening colours.
 */
import { backdrop, monument } from '../backdrop';
import { forge } from '../buildings';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

/**
 * Each name that the slot pattern below lets through needs its key here, or thing gets undefined.
 */
const slots: Readonly<Record<string, string>> = {
  tianming_wuqi: 'sword',
  tianming_fangju: 'helmet',
  tianming_shoushi: 'armor',
  hecheng_shoe: 'boots',
  hecheng_zyzb: 'crown',
};

export const pictures: readonly PictureRule[] = [
  [
    /sys\/(tianming_(wuqi|fangju|shoushi)|hecheng_(shoe|zyzb))\./,
    (name, seed) => icon(thing(slots[name], seed)),
  ],
  [/hecheng_bg\./, backdrop({ evening: 'ember', sight: forge() })],
  [/emblem_bg_synthesis\./, backdrop({ evening: 'teal', sight: monument('amulet') })],
  [/tianshen_hc_bg\./, backdrop({ evening: 'rose', sight: monument('cloak') })],
];
