import { box, flat, glow, picture, put } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene } from '../scenes';

const heaps = [
  ['map', 'cup', 'scroll'],
  ['coins', 'chest', 'gem'],
  ['bell', 'lantern', 'flower'],
  ['egg', 'dice', 'star'],
  ['sword', 'crown', 'shield'],
];
const grounds = ['#5a3a8c', '#2f5a94', '#8c3a62', '#2f6a6a'];

/** Three things in a glow, the middle one in front. */
function poster(
  width: number,
  height: number,
  [left, middle, right]: readonly string[],
  seed: number,
  x = width / 2,
): string {
  const size = Math.min(0.8 * height, 0.4 * width);
  const at = (name: string, aside: number, share: number) =>
    put(
      {
        x: x + size * (aside - share / 2),
        y: height / 2 + size * (0.5 - share),
        scale: (size * share) / 100,
      },
      thing(name, seed),
    );
  const ground = flat(box(0, 0, width, height), grounds[seed % grounds.length]);
  return picture(
    width,
    height,
    ground +
      glow(x, height / 2, size, '#ffd97a') +
      at(left, -0.66, 0.66) +
      at(right, 0.66, 0.66) +
      at(middle, 0, 1),
  );
}

export const pictures: readonly PictureRule[] = [
  [/hd_rk_0\d/, (name, seed) => poster(692, 220, heaps[Number(name.at(-1))], seed, 500)],
  [/activity\/poster/, (_, seed) => poster(660, 400, ['coins', 'chest', 'gift'], seed)],
  [/homer_bg1/, (_, seed) => poster(660, 210, ['feather', 'book', 'gem'], seed)],
  [/homer_logo/, (_, seed) => icon(thing('book', seed))],
  [/hd_7tdl_pic_1/, (_, seed) => icon(thing('gift', seed))],
  [/hd_tslb_dl/, () => picture(600, 4, flat(box(0, 0, 600, 4, 2), '#ffd97a'))],
  [/hd_(rk|yzcc)_pic|hd_7txs_bg|hd_tslb_bg|ts_(ss|cl)yc_bg/, (_, seed) => pageScene(seed)],
  [/hd_(7rmb|ymb|7tdl)_pic|hd_jjyz_bg|homer_title/, (_, seed) => pageScene(seed, 692, 500)],
];
