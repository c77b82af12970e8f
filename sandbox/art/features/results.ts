/*
 * Ties the picture names of a results page and its title to drawings, each made only when its rule
 * is called: a disc with a crown or cross, or a shelf.
 */
import { ball, corners, flat, line } from '../draw';
import { icon } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

const crown = flat(corners([26, 68], [22, 34], [38, 48], [50, 26], [62, 48], [78, 34], [74, 68]), '#fff6dc');

export const pictures: readonly PictureRule[] = [
  [/jinji_icon_win/, () => icon(ball(50, 50, 46, '#f0a020') + crown)],
  [
    /jinji_icon_lose/,
    () => icon(ball(50, 50, 46, '#6a648c') + line('M34 34L66 66M66 34L34 66', '#e0dcf0', 10)),
  ],
  [/Customs_title/, () => shelf(['coins', 'gift', 'scroll', 'gift', 'potion'])],
];
