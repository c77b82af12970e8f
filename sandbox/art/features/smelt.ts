import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene } from '../scenes';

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
  [/(hecheng_bg|emblem_bg_synthesis|tianshen_hc_bg)\./, (_, seed) => pageScene(seed)],
];
