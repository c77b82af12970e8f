import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [
    /beibao_tu1/,
    () => shelf(['chest', 'sword', 'potion', 'map', 'lantern', 'helmet', 'key', 'gem', 'boots']),
  ],
];
