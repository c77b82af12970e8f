import { box, flat, picture } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene, shelf } from '../scenes';

const tabs = ['scroll', 'gift', 'dice'];
const thingIn = (name: string) => name.replace(/^.*?icon_/, '');

export const pictures: readonly PictureRule[] = [
  [/activity\/icon_(?!gkgg|ggpass|SIA)/, (name, seed) => icon(thing(thingIn(name), seed))],
  [/activity\/scene_/, (_, seed) => pageScene(seed)],
  [/hd_class_0[123]/, (name, seed) => icon(thing(tabs[Number(name.at(-1)) - 1], seed))],
  [/libao_pic_01/, (_, seed) => icon(thing('gift', seed))],
  [/tscs_pic_bg/, (_, seed) => pageScene(seed, 692, 330)],
  [/yuanzheng_di_hong/, () => picture(10, 170, flat(box(0, 12, 6, 146, 3), '#e5484d'))],
  [/ztlb_wpk/, () => picture(472, 114, flat(box(0, 0, 472, 114, 12), '#000000', 0.2))],
  [/activity\/advert/, () => shelf(['gift', 'chest', 'coins', 'gem', 'scroll'])],
];
