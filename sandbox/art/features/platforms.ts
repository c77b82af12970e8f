/*
 * Draws the promotion pictures of windows, with three things before evening hills as the main
 * motif, and also the parts of a capsule machine, a menu button and plain icons. One scene
 * function does the layout; the poster and banner helpers fix its sizes and leave the things to
 * the rule. Calling scene merely stores these choices and returns the drawing function, which
 * later receives the seed. A list of things needs three names, the first for the large one in the
 * middle.
 */
import { box, flat, glint, glow, light, oval, picture, put, shade, solid, star, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { Draw, PictureRule } from '../pictureRule';
import { hills, stars } from '../scenery';

const EVENING = '#4a3778';
const RED = '#a8322c';

/** One thing and two smaller ones before hills. Below them the picture is dark, for the words of a window. */
const scene =
  (
    width: number,
    height: number,
    sky: number,
    names: readonly string[],
    color = EVENING,
    x = width / 2,
  ): Draw =>
  (_, seed) => {
    // The group is laid out in a space 220 wide and 150 high and scaled to fit both ways. A banner
    // 200 high gets min(1.33, 3.15) = 1.33, while the picture of 146 with a sky of 110 is limited
    // by its width, to about 0.66.
    const scale = Math.min(sky / 150, width / 220);
    // The offset marks the middle of a thing, hence the 50 * size taken off. Things of any size
    // stand on one line at 0.86 of the sky: with a sky of 200 that is 172, where the large one
    // starts at about 39 and the small ones at about 99.
    const at = (offset: number, size: number, name: string, turn: number) =>
      put(
        {
          x: x + (offset - 50 * size) * scale,
          y: sky * 0.86 - 100 * size * scale,
          scale: size * scale,
          turn,
        },
        thing(name, seed),
      );
    // The hills are drawn for the full height, and the dark rectangle then covers what lies below
    // the sky. It is left out when the sky fills the picture. The side things come before the
    // large one, which stands in front.
    return picture(
      width,
      height,
      [
        sweep(box(0, 0, width, sky), shade(color, 0.3), light(color, 0.25)),
        stars(width, sky / 2, 24, seed),
        glow(x, sky / 2, sky * 0.6, '#ffc27a', 0.55),
        hills(width, height, sky * 0.72, sky / 8, shade(color, 0.2), 3),
        hills(width, height, sky * 0.9, sky / 14, shade(color, 0.55), 5),
        height > sky ? `<rect y="${sky}" width="${width}" height="${height - sky}" fill="#2b2252"/>` : '',
        at(-78, 0.55, names[1], -10),
        at(78, 0.55, names[2], 10),
        at(0, 1, names[0], 0),
      ].join(''),
    );
  };

/**
 * The sky keeps its 320 whatever the height, so a taller poster gains dark space for words: 440 of
 * it at 760.
 */
const poster = (names: readonly string[], height = 760) => scene(640, height, 320, names);
/**
 * The height also serves as the sky, so there is no dark part. The things gather around x = 510,
 * which leaves the left side open.
 */
const banner = (names: readonly string[], height = 200, color = EVENING) =>
  scene(692, height, height, names, color, 510);
const single =
  (name: string): Draw =>
  (_, seed) =>
    icon(thing(name, seed));

/**
 * The keys become part of a regular expression between hd_ and an underscore, so they must not
 * hold characters with a special meaning there. The value is the large thing of the banner, beside
 * a scroll and a diamond.
 */
const ORDERS: Readonly<Record<string, string>> = {
  tsml: 'helmet',
  xgml: 'star',
  zzml: 'map',
  syml: 'rune',
  ml_sdboss: 'lantern',
  ml_hh: 'fish',
  ml_dl: 'key',
  ml_zmboss: 'flag',
  ml_tlyjjc: 'swords',
  ml_tt: 'cup',
  ml_xg: 'moon',
  ml_dw: 'crown',
};
/**
 * One colour for each egg from egg_01 to egg_06, in that order. The pattern admits the digits 1 to
 * 6, so it has to change together with this list.
 */
const CAPSULES = ['#ffc83c', '#6fd05a', '#4fb0ff', '#b878f4', '#ff9a3c', '#f2594a'];

/** A ball whose coloured half holds what the clear one lets guess. */
const capsule = (color: string) =>
  solid('M8 50a42 42 0 0 1 84 0z', '#e4f2ff', 4) +
  flat(star(50, 36, 17, 8), '#ffc83c', 0.75) +
  solid('M8 50a42 42 0 0 0 84 0z', color, 4) +
  solid(box(4, 44, 92, 12, 5), light(color, 0.55), 3) +
  glint(30, 26, 9, 5) +
  flat(oval(32, 70, 8, 4), '#ffffff', 0.35);

/** What is seen through the glass of the capsule machine, and the prizes that float on both sides of it. */
const capsuleGlass: Draw = (_, seed) =>
  picture(
    384,
    330,
    sweep(oval(192, 177, 188, 175), light(EVENING, 0.3), EVENING) + stars(384, 160, 18, seed),
  );
/**
 * At scale 0.9 the prizes are 90 high and start at y 30, 180 and 330, so the last one ends at 420,
 * within the 470 of the picture.
 */
const capsulePrizes: Draw = (_, seed) =>
  picture(
    130,
    470,
    ['star', 'diamond', 'gift']
      .map((name, i) => put({ x: 20, y: 30 + 150 * i, scale: 0.9, alpha: 0.6 }, thing(name, seed)))
      .join(''),
  );

/**
 * Three dots 14 apart, the middle one at x = 30, the centre of the button.
 */
const menuButton = () =>
  picture(
    60,
    40,
    `<rect width="60" height="40" rx="20" fill="#241b3d"/>${[16, 30, 44].map(x => `<circle cx="${x}" cy="20" r="4" fill="#fff"/>`).join('')}`,
  );

/**
 * Orders get their rules from the table, one banner for each entry. The dot after hd_nd_bg keeps
 * the glass from matching hd_nd_bg_2, the picture of the prizes.
 */
export const pictures: readonly PictureRule[] = [
  ...Object.entries(ORDERS).map(
    ([name, sign]): PictureRule => [
      new RegExp(`secretorder/hd_${name}_`),
      banner([sign, 'scroll', 'diamond'], 180),
    ],
  ),
  [/\/egg_0[1-6]\./, name => icon(capsule(CAPSULES[Number(name.at(-1)) - 1]))],
  [/hd_nd_bg\./, capsuleGlass],
  [/hd_nd_bg_2\./, capsulePrizes],
  [/hd_gkgg\./, scene(692, 220, 220, ['horn', 'coins', 'egg'])],
  [/hd_ggpass\./, scene(692, 220, 220, ['ticket', 'diamond', 'scroll'])],
  [/hd_zb_bg\./, scene(652, 260, 260, ['heart', 'horn', 'star'], EVENING, 420)],
  [/hd_mrfx\./, scene(652, 380, 380, ['horn', 'letter', 'gift'])],
  [/hd_dzzc\./, scene(652, 380, 380, ['heart', 'star', 'gift'])],
  [/hd_zhbd\./, scene(652, 380, 380, ['key', 'shield', 'gift'])],
  [/hd_fbsq\./, scene(652, 380, 380, ['flag', 'letter', 'gift'])],
  [/hd_zhbd_tc\./, poster(['key', 'shield', 'gift'])],
  [/hd_jrsq_tc\./, poster(['flag', 'letter', 'gift'])],
  [/hd_vip_line\./, poster(['crown', 'letter', 'bell'])],
  [/hd_sqyl_pic\./, poster(['letter', 'flower', 'gift'])],
  [/hd_360_bg\./, poster(['cup', 'coins', 'gift'])],
  [/vip_yq_bg\./, poster(['castle', 'flag', 'horn'], 640)],
  [/public_account\./, poster(['book', 'ticket', 'bell'], 640)],
  [/vip_service\./, poster(['crown', 'bell', 'diamond'], 640)],
  [/app_download\./, poster(['chest', 'diamond', 'scroll'], 900)],
  [/jump_page\./, scene(640, 640, 640, ['map', 'flag', 'gift'])],
  [/hd_tjzm_banner\./, scene(580, 320, 320, ['castle', 'gift', 'coins'], EVENING, 380)],
  [/hd_(fxyl_pic|jcfx_bg)\./, scene(660, 250, 250, ['horn', 'letter', 'gift'], EVENING, 480)],
  [/\/sq_bg\./, banner(['flag', 'gift', 'coins'], 190)],
  [/\/sq_icon_1\./, menuButton],
  [/qqgame\/hd_/, scene(692, 260, 260, ['chest', 'gift', 'coins'])],
  [/qqpkt\/hb_bg\./, banner(['coins', 'letter', 'ingot'], 210, RED)],
  [/zhanmeng_hb1\./, scene(146, 220, 110, ['coin', 'star', 'star'], RED)],
  [/zhanmeng_hb2\./, scene(440, 560, 300, ['coins', 'coin', 'ingot'], RED)],
  [/qqgame\/icon_\w+_new\./, single('gift')],
  [/qqgame\/icon_\w+_day\./, single('sun')],
  [/qqgame\/icon_\w+_level\./, single('crown')],
  [/\/(icon_gkgg|icon_SIA_0)\./, single('horn')],
  [/\/icon_ggpass\./, single('ticket')],
  [/\/icon_SIA_1\./, single('heart')],
  [/\/(hd_tslb_dl)\./, single('lantern')],
  [/\/(hd_tjzm_ydt|sq_icon_title|hb_zi[12])\./, single('star')],
  [/\/hb_b_zi2\./, single('letter')],
  [/\/hb_b_zi1\./, single('bag')],
];
