import { box, flat, picture } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene, shelf } from '../scenes';

const heaps = [
  ['map', 'flag', 'scroll', 'key', 'cup'],
  ['chest', 'coins', 'gift', 'gem', 'bread'],
  ['lantern', 'bell', 'apple', 'horn', 'flower'],
  ['dice', 'egg', 'star', 'ball', 'ticket'],
  ['crown', 'sword', 'shield', 'potion', 'book'],
] as const;

export const pictures: readonly PictureRule[] = [
  [/hd_rk_0\d/, name => shelf(heaps[Number(name.at(-1)) % heaps.length])],
  [/homer_bg1/, () => shelf(['book', 'feather', 'chest', 'gem', 'scroll'])],
  [/homer_logo/, (_, seed) => icon(thing('book', seed))],
  [/hd_7tdl_pic_1/, (_, seed) => icon(thing('gift', seed))],
  [/hd_tslb_dl/, () => picture(600, 4, flat(box(0, 0, 600, 4, 2), '#ffd97a'))],
  [/hd_(rk|yzcc)_pic|hd_7txs_bg|hd_tslb_bg|ts_(ss|cl)yc_bg/, (_, seed) => pageScene(seed)],
  [/hd_(7rmb|ymb|7tdl)_pic|hd_jjyz_bg|homer_title/, (_, seed) => pageScene(seed, 692, 500)],
];
