/*
 * Draws the chat's icons: the first pattern takes its thing from the picture's own name, the
 * second shows a bell.
 */
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

export const pictures: readonly PictureRule[] = [
  [/^comui\/sys\/chat_/, (name, seed) => icon(thing(name.replace('chat_', ''), seed))],
  [/shezhi_ts_p|liaotian_bjse/, (_, seed) => icon(thing('bell', seed))],
];
