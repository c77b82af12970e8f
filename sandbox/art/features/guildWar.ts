/*
 * Gives the war's periods, places and buttons their icons from a table, and paints one backdrop
 * with a castle between two towers for three backgrounds. The last rule answers with an empty
 * picture of 4 by 4, so those names show nothing.
 */
import { backdrop, between } from '../backdrop';
import { castle, tower } from '../buildings';
import { picture } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

/**
 * Patterns with menu.* need that word somewhere before gvg_0 or gvg_1.
 */
const THINGS: readonly (readonly [name: RegExp, thing: string])[] = [
  [/gvg_period[01]|gvg_home|menu.*gvg_0/, 'flag'],
  [/gvg_period2|gvg_lineup/, 'swords'],
  [/gvg_period3/, 'shield'],
  [/gvg_period4|gvg_place2/, 'crown-silver'],
  [/gvg_period5|gvg_zmpm|menu.*gvg_1/, 'cup'],
  [/gvg_place1/, 'crown'],
  [/gvg_place3/, 'crown-orange'],
  [/gvg_place4/, 'crown-violet'],
  [/gvg_records/, 'scroll'],
  [/gvg_rewards/, 'gift'],
  [/gvg_schedule/, 'book'],
  [/gvg_cheer/, 'bell'],
  [/gvg_points/, 'star'],
  [/shenji_shenli/, 'flame'],
];

export const pictures: readonly PictureRule[] = [
  ...THINGS.map(([name, drawn]): PictureRule => [name, (_, seed) => icon(thing(drawn, seed))]),
  [
    /gvg_bg[125]/,
    backdrop({ evening: 'ember', sight: between(tower('#e2574a'), castle(), tower()), isQuiet: true }),
  ],
  [/gvg_sys_lhj1|zhanmeng_(lv|zi)k1/, () => picture(4, 4, '')],
];
