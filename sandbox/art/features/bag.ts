/*
 * Maps three pictures of the bag and its offers to shared scenes: two shelves of things and a
 * festive backdrop.
 */
import { backdrop } from '../backdrop';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [/beibao_tu1/, () => shelf(['chest', 'map', 'sword', 'potion', 'gem'])],
  [/turntable_fair/, backdrop({ evening: 'rose', isFestive: true, isQuiet: true }, 660, 570)],
  [/weekcard\./, () => shelf(['diamond', 'coins', 'crown', 'gift', 'diamond'])],
];
