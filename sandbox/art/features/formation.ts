/*
 * Paints the pictures of the line-up page: a quiet backdrop, the band between the sides, a hooded
 * figure, a question mark and a row of banners. The figure and the mark are strings in the 100
 * unit space of an icon, built once, while the band and the banners are whole pictures made when
 * asked for.
 */
import { backdrop } from '../backdrop';
import { box, flat, glow, line, oval, picture, put, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { hills } from '../scenery';

/** The band between the two sides: the enemy's red above, the player's blue below. */
const frontLine = () =>
  picture(
    720,
    56,
    sweep(box(0, 8, 720, 40), '#8f3550', '#2f5aa0') +
      flat(box(0, 6, 720, 3), '#f5b93b') +
      flat(box(0, 47, 720, 3), '#f5b93b') +
      glow(360, 28, 90, '#ffe9a8', 0.7),
  );

const questionMark =
  line('M30 34C30 8 72 8 72 34C72 52 50 48 50 66', '#ffffff', 13) + flat(oval(50, 87, 8), '#ffffff');

/** An enemy of whom nothing is known yet. */
const stranger =
  flat('M10 98C12 74 30 66 50 66C70 66 88 74 90 98Z', '#4d4580') +
  sweep('M50 6C28 6 20 32 24 54C27 68 38 76 50 76C62 76 73 68 76 54C80 32 72 6 50 6Z', '#8a7fd0', '#4d4580') +
  flat(oval(50, 46, 17, 21), '#1c1838') +
  flat(oval(43, 45, 3.5), '#ffe9a8') +
  flat(oval(57, 45, 3.5), '#ffe9a8');

/** The banners of three troops on a hill. */
const muster = () =>
  picture(
    640,
    300,
    sweep(box(0, 0, 640, 300), '#5a4fa8', '#f0a070') +
      glow(320, 220, 260, '#ffe9a8', 0.8) +
      hills(640, 300, 240, 40, '#4f8f5a', 3) +
      ['flag-blue', 'swords', 'flag']
        .map((name, i) => put({ x: 50 + 190 * i, y: i === 1 ? 60 : 100, scale: 1.6 }, thing(name, i)))
        .join(''),
  );

/**
 * A digit or underscore is a word character, so the boundary after gvg_icon_h lets that name
 * through but not gvg_icon_h1 and its like.
 */
export const pictures: readonly PictureRule[] = [
  [/buzhen_bg/, backdrop({ evening: 'blue', isQuiet: true })],
  [/buzhen_vsdi/, frontLine],
  [/buzhen_icon_boss/, () => icon(stranger, 220)],
  [/gvg_icon_h\b/, () => icon(questionMark)],
  [/shenji_shenli/, () => icon(thing('flame', 0))],
  [/zz_k_di/, muster],
];
