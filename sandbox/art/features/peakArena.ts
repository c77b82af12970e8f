/*
 * Draws the scenes, badges, banners and icons of a tournament. Badges and steps read a number from
 * the end of the name and use it, counted from 1, as a place in a short list; other icons look up
 * the rest of the name in a table. Text is written as SVG straight into the picture without
 * escaping, which holds as long as it comes from the constants here or from digits in a name.
 */
import { ball, box, corners, flat, glow, line, picture, put, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { Draw, PictureRule } from '../pictureRule';
import { sky, stars } from '../scenery';

const GOLD = '#f5c452';
/**
 * The order is the order of play: df_period_1 shows 1/32 and df_period_6 shows FINAL.
 */
const ROUNDS = ['1/32', '1/16', '1/8', '1/4', '1/2', 'FINAL'];
const STEPS = ['dice', 'swords', 'crown', 'cup'];
const ICONS: Readonly<Record<string, string>> = {
  rank: 'cup',
  reward: 'chest',
  shop: 'bag',
  match: 'swords',
  past: 'scroll',
  gb: 'moon',
  kq: 'horn',
};

/**
 * Reads just the digits that end the name, so df_lc_bg2 gives 2. Without any, the result is NaN
 * and a list lookup with it finds nothing.
 */
const numberIn = (name: string) => Number(name.match(/\d+$/)?.[0]);
const written = (text: string, x: number, y: number, size: number) =>
  `<text x="${x}" y="${y}" font-family="sans-serif" font-weight="bold" font-size="${size}" text-anchor="middle" fill="#fff6dc">${text}</text>`;

/**
 * The mountains are one closed shape that runs up the left side, over the peaks and down to the
 * lower right corner. The highest peak is at (400, 520), and the stars behind the shape vary with
 * the seed.
 */
const summit: Draw = (_, seed) =>
  picture(
    720,
    1280,
    sky(720, 1280, '#1b1746', '#7a4f9c') +
      stars(720, 700, 70, seed) +
      flat(
        corners(
          [0, 1280],
          [0, 900],
          [150, 700],
          [250, 810],
          [400, 520],
          [560, 800],
          [640, 720],
          [720, 860],
          [720, 1280],
        ),
        '#2b2560',
      ),
  );

const roundBadge: Draw = name =>
  picture(
    170,
    52,
    solid(corners([4, 26], [22, 4], [148, 4], [166, 26], [148, 48], [22, 48]), '#c8503c') +
      written(ROUNDS[numberIn(name) - 1], 85, 36, 28),
  );

/** How far a player has come: among the best so many, second, or champion. */
const bestResult: Draw = (name, seed) =>
  icon(
    name.endsWith('gj')
      ? thing('cup', seed)
      : ball(50, 50, 40, '#c8503c') + written(name.match(/\d+/)?.[0] ?? '2', 50, 64, 40),
  );

/**
 * At scale 1.3 the thing is 130 high, and y = 34 centres it in the 198 of the panel.
 */
const step: Draw = (name, seed) =>
  picture(
    644,
    198,
    sweep(box(0, 0, 644, 198, 16), '#4a3f8c', '#2b2560') +
      put({ x: 30, y: 34, scale: 1.3 }, thing(STEPS[numberIn(name) - 1], seed)),
  );

/**
 * Shared by the fill and the gold rim, so that both follow the same edge. The cloth starts at y
 * 30, behind the rod that spans 14 to 38, and its point at 690 leaves 10 units for the rim.
 */
const banner = corners([40, 30], [480, 30], [480, 580], [260, 690], [40, 580]);

/**
 * In bestResult df_df_16q shows 16, a name ending in yj has no digits and shows 2, and one ending
 * in gj gets the cup. The first pattern wants bg right after df_ or df_jc_, so it passes over
 * df_lc_bg and df_zi_bg.
 */
export const pictures: readonly PictureRule[] = [
  [/df_(jc_)?bg\d/, summit],
  [/df_period_/, roundBadge],
  [/df_df_(\d+q|yj|gj)/, bestResult],
  [/money_74/, (_, seed) => icon(thing('coin-red', seed))],
  [/df_lc_bg/, step],
  [/df_icon_/, (name, seed) => icon(thing(ICONS[name.replace('df_icon_', '')], seed))],
  [/df_zi_bg/, () => picture(330, 44, flat(box(0, 0, 330, 44), '#14102e', 0.8))],
  [/df_zs_z/, () => picture(140, 24, line('M6 12H54M86 12H134', GOLD) + ball(70, 12, 7, GOLD))],
  [
    /df_k1/,
    () =>
      picture(
        212,
        250,
        sweep(box(2, 2, 208, 246, 18), '#54479c', '#2b2560') + line(box(2, 2, 208, 246, 18), GOLD),
      ),
  ],
  [
    /df_qz/,
    () =>
      picture(
        520,
        700,
        sweep(banner, '#b0403c', '#5c2050') + line(banner, GOLD, 8) + solid(box(8, 14, 504, 24, 12), GOLD),
      ),
  ],
  [/zhandou_vs/, () => icon(glow(50, 50, 50, '#ff7a3c') + written('VS', 50, 66, 46))],
];
