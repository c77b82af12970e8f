/*
 * Draws the wide banners, tall tab backgrounds, coloured ribbons and small icons for a group of
 * hero windows. Scenes are strings of drawing parts joined from back to front, so a later part
 * covers an earlier one and the order of the sums is the order of depth. The banner and backdrop
 * helpers take their colours once and return a function that paints later, while the ribbon picks
 * its colour from the picture's name at the moment of drawing.
 */
import { airship, altar, portal, ship } from '../buildings';
import { box, flat, glow, light, line, mix, picture, put, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, stars } from '../scenery';

/** A sky with something in it on the right, where no words stand. */
const banner = (height: number, top: string, low: string, sight: string, scale: number) => () =>
  picture(
    720,
    height,
    sweep(box(0, 0, 720, height), top, low) +
      stars(720, height / 2, 20, height) +
      glow(560, height * 0.6, 200, light(low), 0.7) +
      put({ x: 330, y: height * 0.75, scale: 0.7 }, cloud(light(low), 0.35)) +
      mountains(720, height, height, 50, top, height) +
      put({ x: 560, y: height - 30, scale }, sight),
  );

/** Behind a whole tab. */
const backdrop = (top: string, low: string) => () =>
  picture(
    720,
    1280,
    sweep(box(0, 0, 720, 1280), top, low) +
      stars(720, 600, 50, 7) +
      glow(360, 420, 340, light(low), 0.4) +
      put({ x: 90, y: 520, scale: 0.9 }, cloud(light(low), 0.3)) +
      put({ x: 640, y: 300, scale: 0.6 }, cloud(light(low), 0.3)) +
      mountains(720, 1280, 740, 180, mix(top, low, 0.3), 3),
  );

/** Behind the expeditions. Only high screens see the ship, below the last of them. */
const coast = () =>
  picture(
    720,
    1680,
    sweep(box(0, 0, 720, 1440), '#1c2660', '#3f86b0') +
      stars(720, 700, 50, 7) +
      glow(360, 1360, 320, '#a8d8f0', 0.5) +
      mountains(720, 1390, 1390, 120, '#2c5a98', 3) +
      sweep(box(0, 1380, 720, 300), '#3f86b0', '#1c2660') +
      put({ x: 360, y: 1422, scale: 0.62 }, ship()),
  );

/**
 * Keyed by the last part of a ribbon's name, after the final underscore. There is no fallback
 * colour, so a new ribbon name needs its entry here.
 */
const difficulties: Readonly<Record<string, string>> = {
  bai: '#7d7aa0',
  lv: '#3f9a58',
  lan: '#3f78c8',
  zi: '#8a4cc8',
  cheng: '#d0802a',
  hong: '#c83c48',
};

const plate = (width: number, height: number, color: string) =>
  picture(width, height, flat(box(0, 0, width, height, 12), color));
/** As the client's own tabs: violet in a gold rim is the chosen one. */
const elementTab = (top: string, low: string, rim: string) => {
  // The same outline serves the fill and the rim. It is inset by 2 because a rim 3 wide reaches
  // 1.5 beyond its path and would otherwise be cut off at the picture's border.
  const edge = box(2, 2, 86, 66, 12);
  return picture(90, 70, sweep(edge, top, low) + line(edge, rim, 3));
};
/**
 * For yuanzheng_di_lan the last part is lan, which gives the plate #3f78c8.
 */
const ribbon = (name: string) => plate(684, 54, difficulties[name.split('_').at(-1) ?? '']);

/**
 * The escaped dot in tianshen_f_bg\. keeps that rule from also matching tianshen_f_bg1, which has
 * its own colours. Buildings such as airship() are drawn once, when this list is built, and then
 * reused by the banner around them.
 */
export const pictures: readonly PictureRule[] = [
  [/tstl_bg/, banner(260, '#2f3a90', '#f0a8b0', airship(), 0.85)],
  [/tianshen_f_bg1/, banner(190, '#2a1450', '#8a4cc8', altar('#d8c0ff'), 0.8)],
  [/tianshen_f_bg\./, banner(190, '#3a1238', '#c8502a', altar('#f0c8a0'), 0.8)],
  [/tianshen_bg_zssl/, banner(260, '#3a1238', '#e0702a', portal('#ff9a4d'), 1)],
  [/reset_bg/, backdrop('#1c2660', '#4f86c8')],
  [/\/zy_bg/, backdrop('#22164f', '#8a5cc8')],
  [/\/cc_bg/, backdrop('#30184a', '#c8805a')],
  [/\/ht_bg/, backdrop('#14304f', '#4f9a88')],
  [/yuanzheng_bg1/, coast],
  [/yuanzheng_di_/, ribbon],
  [/jinji_erjicaidan1/, () => elementTab('#443a78', '#2d2557', '#7f6fc0')],
  [/jinji_erjicaidan2/, () => elementTab('#8870dc', '#5840a8', '#ffe6a3')],
  [/sys\/god_fire_\d/, (_, seed) => icon(thing('flame', seed))],
  [/reset_xhh/, (_, seed) => icon(thing('hourglass', seed))],
  [/tianshen_yp2/, () => icon(glow(50, 50, 50, '#c8a8ff', 0.8))],
];
