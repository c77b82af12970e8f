/*
 * Draws the rows, tabs and result hall of the summoning pages, with the gems, eggs, chests and
 * icons that belong to them. Small helpers return pieces of drawing that are joined as text, and
 * what is joined later lies on top. The makers of rows and tabs take colours and a finished piece
 * and return a function, so the pieces are built once on loading and the whole picture when its
 * rule is called.
 */
import { altar, portal } from '../buildings';
import { box, flat, glow, light, line, oval, picture, put, shade, solid, star, sweep } from '../draw';
import { icon, openChest, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, stars } from '../scenery';

const GOLD = '#f5c85a';

/**
 * x and y name the middle of the thing, which is taken to fill a square of 100. At scale 1.5
 * around (136, 140) its corner goes to (61, 65).
 */
const floating = (name: string, x: number, y: number, scale: number) =>
  put({ x: x - 50 * scale, y: y - 50 * scale, scale }, thing(name, 1));

/** A row of the altar: its sign on the left, and night behind its words. */
const banner = (top: string, low: string, sign: string) => () =>
  picture(
    692,
    296,
    // Its corners take the colour of the page.
    flat(box(0, 0, 692, 296), '#221850') +
      sweep(box(0, 0, 692, 296, 18), top, low) +
      stars(250, 200, 12, top.length + low.charCodeAt(1)) +
      glow(136, 150, 150, light(low), 0.9) +
      put({ x: 520, y: 215, scale: 0.9 }, cloud(light(low), 0.14)) +
      sign +
      line(box(2, 2, 688, 292, 17), light(low), 3, 0.8),
  );

/**
 * The lowest and widest step is painted first, so that each higher one covers its middle. For a
 * width of 78 the half-widths are about 103, 90 and 78 from the bottom up.
 */
const plinth = (x: number, y: number, width: number, stone: string) =>
  [2, 1, 0]
    .map(i =>
      solid(
        oval(x, y + i * width * 0.09, width * (1 + i * 0.16), width * (0.22 + i * 0.035)),
        shade(stone, 0.1 * i),
      ),
    )
    .join('') + line(oval(x, y, width * 0.8, width * 0.16), light(stone), 3, 0.8);

/**
 * Both share x = 136, the middle of the glow in a row.
 */
const offering = (name: string, stone: string) => plinth(136, 236, 78, stone) + floating(name, 136, 140, 1.5);

/**
 * All but the line widths, the frame's inset of 6 and one corner radius follow from width and
 * height, so the same card serves in a row at 226 by 146 and alone at 560 by 340.
 */
const card = (width: number, height: number) =>
  sweep(box(0, 0, width, height, height / 12), '#38344a', '#0c0a14') +
  line(box(6, 6, width - 12, height - 12, height / 14), GOLD, 3) +
  solid(star(width * 0.8, height * 0.26, height * 0.16, height * 0.07), GOLD, 2) +
  solid(box(width * 0.08, height * 0.18, width * 0.14, height * 0.17, 5), GOLD, 2);

/** A whole tab, with its sight in the middle. */
const scene = (top: string, low: string, sight: string) => () =>
  picture(
    720,
    1280,
    sweep(box(0, 0, 720, 1280), top, low) +
      put({ y: 280 }, stars(720, 360, 45, 5)) +
      glow(360, 560, 380, light(low), 0.7) +
      put({ x: 90, y: 470 }, cloud(light(low), 0.25)) +
      put({ x: 650, y: 380, scale: 0.7 }, cloud(light(low), 0.25)) +
      mountains(720, 1280, 720, 150, shade(top, 0.2), 4) +
      sight,
  );

/**
 * The order sets the depth: the plinth first, the portal standing on it, then the gem before the
 * opening.
 */
const gate = (color: string, gem: string) =>
  plinth(360, 725, 190, '#7a74a8') +
  put({ x: 360, y: 730, scale: 2 }, portal(color)) +
  floating(gem, 360, 570, 1.1) +
  floating('gem-red', 105, 520, 0.7) +
  floating('gem-green', 615, 560, 0.7);

/**
 * The red egg comes last because it overlaps the two others: at scale 3.5 it spans x from 185 to
 * 535, while the blue one reaches 295.
 */
const nest =
  plinth(360, 770, 200, '#8a5a4a') +
  floating('egg-blue', 215, 690, 1.6) +
  floating('egg-green', 505, 690, 1.6) +
  floating('egg-red', 360, 610, 3.5);

/** The dark hall in which a draw shows its results. */
const hall = () =>
  picture(
    720,
    1280,
    sweep(box(0, 0, 720, 1280), '#080520', '#241450') +
      stars(720, 700, 90, 11) +
      glow(360, 520, 420, '#4a34a0', 0.5) +
      mountains(720, 1280, 700, 110, '#0e0830', 9) +
      plinth(360, 700, 190, '#463a86'),
  );

/**
 * A row's last number for its stars comes from its colours: 7 characters plus the code of the low
 * colour's first digit, so '#3f78c8' gives 7 + 51 = 58. Rows whose low colours begin with the same
 * digit therefore share their stars. An empty sign leaves just the glow at the left.
 */
export const pictures: readonly PictureRule[] = [
  [/zh_common_bg/, banner('#16265e', '#3f78c8', offering('scroll', '#a8b8e0'))],
  [/zh_high_bg/, banner('#2c1460', '#a04cc8', offering('crystal-gold', '#e0c890'))],
  [/zh_double_bg/, banner('#4a1040', '#d8642a', offering('crystal-gold', '#e0c890'))],
  [/zh_moon_bg/, banner('#0c1238', '#3a6a8a', put({ x: 136, y: 262, scale: 0.9 }, altar()))],
  [/zh_friend_bg/, banner('#481848', '#c8507a', offering('heart', '#e0b0c0'))],
  [/zh_feast_bg/, banner('#4a1420', '#d8742a', '')],
  [/zh_wish_bg/, banner('#141c58', '#7a5cd8', '')],
  [/zh_miracle_bg/, banner('#0c3038', '#2a9a8a', '')],
  [/zh_black_bg/, banner('#0c0a18', '#4a3c28', put({ x: 24, y: 90 }, card(226, 146)))],
  [/zh_heika_pic/, () => picture(560, 340, card(560, 340))],
  [/zh_wz_bg2/, scene('#30123c', '#c8782a', gate('#ffc85a', 'gem-gold'))],
  [/zh_wz_bg\./, scene('#101c50', '#3f78c8', gate('#6ac8f0', 'gem-blue'))],
  [/zh_jl_bg/, scene('#2a0e34', '#c8502a', nest)],
  [/zh_result_bg/, hall],
  [
    /zh_pic_01/,
    () =>
      picture(
        540,
        170,
        flat('M0 4H536L496 166H0Z', '#0c0624', 0.7) + line('M0 4H536L496 166H0', GOLD, 2, 0.7),
      ),
  ],
  [/zh_xy_bg/, () => picture(648, 300, flat(box(0, 0, 648, 300, 12), '#1c1448', 0.6))],
  [/rewardBox1/, () => icon(thing('chest', 1))],
  [/rewardBox2/, () => icon(openChest())],
  [/\/element\/0\./, () => icon(thing('star', 1))],
  [/zh_power/, () => icon(thing('crystal-pink', 1))],
  [/\/sj_pic/, () => icon(thing('dice', 1))],
  [/hd_tslb_dl/, () => icon(solid(star(50, 50, 34, 12, 4), GOLD, 2))],
  [
    /hd_jlzhlb_bg/,
    () =>
      picture(
        700,
        700,
        sweep(box(0, 0, 700, 700, 20), '#6a1c3c', '#241450') +
          glow(350, 190, 190, '#ff9a4d', 0.8) +
          floating('egg-red', 350, 190, 1.9) +
          line(box(2, 2, 696, 696, 19), GOLD, 3),
      ),
  ],
];
