import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene } from '../scenes';

const tabs = ['scroll', 'gift', 'dice'];
const thingIn = (name: string) => name.replace(/^.*?icon_/, '');

export const pictures: readonly PictureRule[] = [
  [/activity\/icon_/, (name, seed) => icon(thing(thingIn(name), seed))],
  [/activity\/scene_/, (_, seed) => pageScene(seed)],
  [/hd_class_0[123]/, (name, seed) => icon(thing(tabs[Number(name.at(-1)) - 1], seed))],
];
