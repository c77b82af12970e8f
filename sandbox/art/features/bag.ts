import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [/beibao_tu1/, () => shelf(['chest', 'map', 'sword', 'potion', 'gem'])],
];
