/*
 * Paints framed element cards, tall mountain views and the small props of the summoning pages. The
 * functions card and heights take their colours and return a painter, so one layout serves several
 * rules and nothing is drawn until a rule is called. The props are short enough to be drawn inside
 * their rules.
 */
import { box, flat, glow, light, line, oval, picture, put, shade, solid, star, sweep } from '../draw';
import { icon, medal, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, stars } from '../scenery';

const GOLD = '#f5b93b';

/**
 * The frame is a gold box under a panel 12 units smaller on each side. The thing, 100 units wide,
 * grows to 170 and starts at (55, 120), which centres it on the ring at (140, 205). The length of
 * the sign's name serves as the seed of the stars.
 */
const card = (color: string, sign: string) => () =>
  picture(
    280,
    420,
    solid(box(4, 4, 272, 412, 26), GOLD) +
      sweep(box(16, 16, 248, 388, 18), shade(color, 0.6), color) +
      put({ x: 20, y: 20 }, stars(240, 380, 18, sign.length)) +
      glow(140, 205, 120, light(color, 0.7)) +
      line(oval(140, 205, 104), light(color), 3) +
      put({ x: 55, y: 120, scale: 1.7 }, thing(sign, 1)) +
      [56, 360].map(y => solid(star(140, y, 22, 8, 4), GOLD)).join(''),
  );

/**
 * The horizon places the mountains, limits the stars and also seeds them, so two views with the
 * same horizon get the same stars.
 */
const heights = (top: string, low: string, horizon: number) => () =>
  picture(
    720,
    1068,
    sweep(box(0, 0, 720, 1068), top, low) +
      stars(720, horizon, 60, horizon) +
      glow(360, horizon - 120, 380, light(low), 0.5) +
      put({ x: 640, y: 250, scale: 0.7 }, cloud(light(low), 0.25)) +
      mountains(720, 1068, horizon, 110, top, 4),
  );

const circle = () =>
  picture(
    520,
    150,
    flat(oval(260, 75, 255, 70), '#8a6cf0', 0.35) +
      line(oval(260, 75, 250, 68), '#d8c8ff', 4) +
      line(oval(260, 75, 200, 52), GOLD, 2),
  );

/**
 * The escaped dot after top_pic and tszk_dizhuo keeps these patterns from also taking
 * top_pic_double and tszk_dizhuo_guang.
 */
export const pictures: readonly PictureRule[] = [
  [/\/shui_pic/, card('#3f96e0', 'drop')],
  [/\/huo_pic/, card('#e0603a', 'flame-orange')],
  [/\/mu_pic/, card('#4fae58', 'leaf-green')],
  [/\/guangan_pic/, card('#8a4cc8', 'sun')],
  [/\/top_pic_double/, heights('#3a1238', '#e0902a', 720)],
  [/\/top_pic\./, heights('#141848', '#6a5bd0', 720)],
  [/\/fazhen_bg/, circle],
  [/tszk_bg/, heights('#10284a', '#3f9aa0', 500)],
  [/zjm_icon_elements/, () => icon(medal(thing('gem-teal', 1), '#6a5bd0'))],
  [
    /tszk_jzt/,
    () =>
      picture(240, 90, solid(box(24, 4, 192, 62, 8), '#8d8fb0') + solid(box(4, 58, 232, 28, 10), '#c9c2e0')),
  ],
  [/tszk_dizhuo_guang/, () => picture(220, 300, glow(110, 190, 110, '#b8fff0', 0.6))],
  [
    /tszk_dizhuo\./,
    () => picture(220, 66, solid(oval(110, 33, 106, 29), '#e9e0f2') + line(oval(110, 33, 84, 20), GOLD, 3)),
  ],
];
