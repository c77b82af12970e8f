import type { PictureRule } from '../pictureRule';
import { pageScene, shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [/beibao_tu1/, () => shelf(['chest', 'map', 'sword', 'potion', 'gem'])],
  [/turntable_fair/, (_, seed) => pageScene(seed, 660, 570)],
  [/weekcard\./, () => shelf(['diamond', 'coins', 'crown', 'gift', 'diamond'])],
];
