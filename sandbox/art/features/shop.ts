import { backTile } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [/shangdian_bg/, backTile],
  [/shangdian_tu1/, () => shelf(['gift', 'scroll', 'potion', 'coins', 'apple'])],
];
