/*
 * Draws the battle royale: its map, the things on the map, its icons and the frames of its
 * windows. There are two outputs. `packagePictures` holds bare drawings in a square of 100 by
 * name, with `packageSizes` giving some of them a size, while `pictures` holds rules that return
 * whole pictures. Both use the same small builders, and the map's diamonds and the storm share one
 * list of insets, so that storm areas and grounds meet at the same edges.
 */
import { castle } from '../buildings';
import {
  ball,
  box,
  corners,
  flat,
  glow,
  light,
  line,
  oval,
  picture,
  put,
  shade,
  solid,
  sweep,
} from '../draw';
import { icon, medal, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { bush, hills, mountains, sky, stars } from '../scenery';

const [SAND, GRASS, PURPLE] = ['#e0b875', '#8cc45c', '#b26af0'];
const camps = { green: '#5fd06a', blue: '#4f9cf0', red: '#ee5546' };

// Pictures of the package are drawn into a square of 100. Those of the ground are stretched to twice that width.

/** The diamond so many tiles inside the map's edge. */
const diamond = (inset = 0) => {
  // The map counts as 52 tiles across. An inset of 0 reaches 50 from the middle, 8 reaches about
  // 34.6, and 26 shrinks the diamond to a point.
  const far = 50 - (100 * inset) / 52;
  return corners([50, 50 - far], [50 + far, 50], [50, 50 + far], [50 - far, 50]);
};
/**
 * Five edges from the outside inwards, which bound four areas. They have to keep rising, since a
 * ring lies between one entry and the next.
 */
const insets = [0, 8, 16, 20, 26];
/**
 * Both diamonds lie in one path, and the even-odd rule cuts the inner one out of the outer one.
 * Area 1 is the ring between insets 0 and 8; area 4 ends in a point and so has no hole. The
 * replacement touches the first path, which is the one that holds both.
 */
const stormOver = (area: number) =>
  flat(diamond(insets[area - 1]) + diamond(insets[area]), '#e0401a', 0.6).replace(
    '<path',
    '<path fill-rule="evenodd"',
  );

/**
 * The foot of the crystal is the origin, so `turn` tilts it about its foot and a greater height
 * grows upwards from the same ground.
 */
const shard = (x: number, height: number, turn: number, color: string) =>
  put(
    { x, y: 76, turn },
    solid(corners([-7, 0], [-9, -height + 12], [0, -height], [9, -height + 12], [7, 0]), color, 2) +
      flat(corners([0, -2], [0, 3 - height], [7, 13 - height], [5, -2]), light(color), 0.7),
  );
const mine = (richness: number) => {
  // Richness runs from 1 to 4 and sets both colour and height: the middle shard is 47 high at 1
  // and 68 at 4.
  const color = [PURPLE, '#9a5cf5', '#d65ae8', '#ff6ad0'][richness - 1];
  // The upright shard comes after the two leaning ones and stands before them. The heap comes last
  // and covers their feet.
  return (
    shard(36, 26 + 5 * richness, -24, color) +
    shard(64, 24 + 5 * richness, 26, color) +
    shard(50, 40 + 7 * richness, 0, color) +
    solid('M20 82q4-14 16-10 14-8 28 0 12-4 16 10z', '#8d7f90', 2)
  );
};
const tent = (cloth: string) =>
  line('M50 26V8', '#5a3a22', 2) +
  solid('M50 8l16 5-16 6z', '#2c2238', 1.5) +
  solid('M10 80 50 24l40 56z', cloth, 2.5) +
  solid('M39 80l11-30 11 30z', '#2c2238', 1.5);
/** The walker looks to the right, towards the player, or away. */
const walker = (eyes: readonly number[]) =>
  line('M72 88V16', '#6a4526', 3) +
  solid('M72 4l5 14H67z', '#dfe6f2', 1.5) +
  solid(box(37, 76, 10, 18, 4) + box(53, 76, 10, 18, 4), '#4a3a58', 2) +
  solid(box(32, 48, 36, 34, 10), '#aab6cc', 2.5) +
  ball(50, 34, 18, eyes.length ? '#ffd9b0' : '#c9d2e4', 2.5) +
  solid('M31 32a19 19 0 0 1 38 0z', '#c9d2e4', 2.5) +
  eyes.map(x => flat(oval(x, 39, 2.2, 3), '#2c2238')).join('');
/**
 * The scale brings the castle into the square of 100, with its foot at the middle near the lower
 * edge.
 */
const keep = (roof: string) => put({ x: 50, y: 90, scale: 0.23 }, castle(roof));
/**
 * The tip is at 50, 96, so the place that is marked lies at the lower middle of the square and not
 * at its centre.
 */
const pin = (color: string) =>
  solid('M50 96C30 66 20 54 20 36a30 30 0 0 1 60 0c0 18-10 30-30 60z', color, 6) +
  flat(oval(50, 36, 11), '#ffffff');
/**
 * The seed is fixed at 0, so these icons come out the same at each load.
 */
const named = (names: Readonly<Record<string, string>>) =>
  Object.fromEntries(Object.entries(names).map(([name, kind]) => [name, thing(kind, 0)]));

/**
 * The drawings are built when the module loads and carry no outer picture of their own. Several
 * keys are made in loops whose order matters: the camps stand as green, blue, red, so
 * `cs_name_di${3 - i}` gives 3 to green, 2 to blue and 1 to red. The signs likewise tie
 * `jd_liukou_1` and `jd_buff_1` to one colour.
 */
export const packagePictures: Readonly<Record<string, string>> = {
  jd_lvdi_1:
    flat(diamond(), GRASS) + line('M34 50l1-6M37 50l2-5M62 60l1-6M65 60l2-5M52 30l1-6', shade(GRASS, 0.2), 1),
  jd_shamo_2_bian: flat('M25 75Q34 60 50 50T75 25L100 50 50 100z', GRASS),
  jd_shamo_2_shang: flat('M25 75Q50 40 75 75L50 100z', GRASS),
  jd_shamo_2_zuo: flat('M75 25Q40 50 75 75L100 50z', GRASS),
  jd_gezi: line(diamond(), '#7a5220', 0.5, 0.25),
  jd_dizuo: flat(oval(50, 50, 36), '#5a3a14', 0.2),
  jd_mubiao: line(oval(50, 50, 42), '#ff4a30', 5) + line('M50 3v15M50 82v15M3 50h10M87 50h10', '#ff4a30', 4),
  jd_map_jinzita1: keep(camps.blue),
  jd_map_jinzita2: keep(camps.green),
  jd_map_jinzita3: keep(camps.red),
  ...Object.fromEntries(
    [1, 2, 3, 4].flatMap(i => [
      [`jd_kuang_${i}`, mine(i)],
      [`cs_storm_${i}`, stormOver(i)],
    ]),
  ),
  ...Object.fromEntries(
    [
      ['boots', '#3f8f8a'],
      ['hammer', '#b8752f'],
      ['sword', '#a8403f'],
    ].flatMap(([sign, color], i) => [
      [`jd_liukou_${i + 1}`, tent(color)],
      [`jd_buff_${i + 1}`, medal(thing(sign, 0), color)],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(camps).flatMap(([name, color], i) => [
      [`cs_jt_${name}`, flat(box(0, 14, 100, 72), color, 0.8)],
      [`cs_c_${name}`, flat(oval(50, 50, 46), color, 0.5) + line(oval(50, 50, 44), color, 7)],
      [`cs_name_di${3 - i}`, flat(box(1, 2, 98, 96, 5), shade(color, 0.6), 0.88)],
    ]),
  ),
  hero_walk_0: walker([61]),
  hero_walk_45: walker([50, 61]),
  hero_walk_90: walker([44, 56]),
  hero_walk_270: walker([]),
  hero_walk_315: walker([]),
  jd_shaqiu:
    flat('M4 60Q30 38 52 48T96 58Q56 66 4 60z', light(SAND, 0.25)) +
    line('M14 56Q34 42 52 49T88 56', shade(SAND, 0.12), 1),
  jd_shitou:
    solid('M14 76l10-28 26-10 20 14 4 24z', '#b39a86', 3) + solid('M62 80l8-16 14 2 6 14z', '#9c8676', 3),
  jd_xianrenzhang:
    solid(box(22, 36, 13, 28, 6) + box(65, 28, 13, 30, 6) + box(26, 52, 48, 12, 6), '#5a9a52', 2.5) +
    solid(box(40, 12, 20, 78, 10), '#68ac5c', 2.5),
  jd_caocong: put({ x: 50, y: 76, scale: 0.9 }, bush('#a9ad56')),
  cs_icon_jd1: ball(50, 55, 38, camps.green, 9),
  cs_icon_jd2: thing('flag-green', 0),
  cs_icon_jd3: ball(50, 60, 32, camps.blue, 9),
  cs_icon_dw2: pin(camps.red),
  ...named({ cs_icon_zk: 'map', cs_icon_jl: 'scroll', cs_icon_zy: 'potion', cs_icon_jiangli: 'chest' }),
  ...named({ cs_icon_grpm: 'cup', cs_icon_zmpm: 'flag', cs_icon_grzy: 'potion', cs_icon_zmzy: 'shield' }),
  ...named({ ck_icon_ck: 'ore', cs_icon_ld: 'bag', cs_icon_scsj: 'hourglass', cs_icon_slcs: 'swords' }),
};

/** Of those that are shown in their own size. */
export const packageSizes: Readonly<Record<string, number>> = {
  ...{ jd_shitou: 110, jd_xianrenzhang: 120, jd_caocong: 90 },
  ...{ cs_icon_jd1: 32, cs_icon_jd2: 40, cs_icon_jd3: 32, cs_icon_dw2: 48 },
};

function overview(width: number, height: number): string {
  const grounds = [SAND, light(SAND, 0.25), GRASS, light(GRASS, 0.25)];
  // Painted from the outside inwards, so that a smaller diamond covers the middle of the one
  // before. The last inset needs no ground, being a point.
  const rings = grounds.map(
    (color, i) => flat(diamond(insets[i]), color) + line(diamond(insets[i]), shade(color, 0.3), 0.3),
  );
  // The two axes are scaled apart: at 1528 by 768 the factors are 15.28 and 7.68, which flattens
  // the diamond to the shape of the picture.
  return picture(width, height, `<g transform="scale(${width / 100} ${height / 100})">${rings.join('')}</g>`);
}

/**
 * The seeds are constants, so the ridges keep their shape. The nearer hills come last because they
 * must cover the feet of those behind.
 */
const desert = () =>
  picture(
    1440,
    1280,
    [
      sky(1440, 1280, '#2a1a52', '#e08a5a'),
      stars(1440, 500, 60, 5),
      glow(720, 860, 460, '#ffd08a', 0.6),
      mountains(1440, 1280, 960, 240, '#7a4a62', 3),
      hills(1440, 1280, 980, 50, '#b9804e', 4),
      hills(1440, 1280, 1060, 40, '#d2a062', 8),
    ].join(''),
  );

const pennant = (color: string) =>
  picture(
    220,
    280,
    solid('M4 4h212v246l-106 26L4 250z', shade(color, 0.35), 4) + glow(110, 84, 100, light(color), 0.6),
  );

/**
 * The letters come from the name: `ss` becomes SS on gold, and `a` becomes A on blue.
 */
const grade = (letters: string) =>
  icon(
    ball(50, 50, 44, letters.startsWith('s') ? '#f5b93b' : '#6f8fe0', 4) +
      `<text x="50" y="63" font-family="sans-serif" font-size="36" font-weight="bold" text-anchor="middle" fill="#ffffff">${letters.toUpperCase()}</text>`,
  );

/**
 * Steps count from 1. Beyond the four drawings the frame stays empty instead of showing the word
 * undefined.
 */
const flowStep = (step: number) =>
  picture(
    142,
    200,
    // A photo has no round corners.
    sweep(box(0, 0, 142, 200), '#5a3a82', '#e0a062') +
      put(
        { x: 6, y: 36, scale: 1.3 },
        [keep(camps.green), mine(3), thing('hourglass', 0), thing('cup', 0)][step - 1] ?? '',
      ) +
      line(box(2, 2, 138, 196), '#f5c96b', 3),
  );

const plate = (width: number, height: number) =>
  picture(
    width,
    height,
    sweep(box(2, 2, width - 4, height - 4, 14), '#43306e', '#241842') +
      line(box(2, 2, width - 4, height - 4, 14), '#f5c96b', 3),
  );

/**
 * The dot in the first pattern keeps `cs_js_bg2` out of the desert, as that name belongs to a
 * plate. Flow steps and pennants read their number from the last character, so the name must end
 * in it; a pennant without a matching colour falls back to sand.
 */
export const pictures: readonly PictureRule[] = [
  [/battleroyale\/cs_(bg1|js_bg\.)/, desert],
  [/battleroyale\/cs_flow_/, name => flowStep(Number(name.slice(-1)))],
  [/battleroyale\/cs_js_bg2/, () => plate(420, 302)],
  [/battleroyale\/cs_js_k/, () => plate(240, 282)],
  [/battleroyale\/cs_js_g/, () => picture(460, 600, glow(230, 300, 230, '#ffe9a8', 0.7))],
  [/sys\/slz_die\./, () => icon(thing('flag', 0))],
  [/sys\/zhanmeng_icon_pm\./, () => icon(thing('cup', 0))],
  [/sys\/boss_jianglimingxi\./, () => icon(thing('chest', 0))],
  [/sys\/icon_shop\./, () => icon(thing('coins', 0))],
  [/battleroyale\/cs_sys_map/, () => overview(308, 288)],
  [/battleroyale\/cs_mini_map/, () => overview(1528, 768)],
  [/battleroyale\/cs_icon_zsj/, () => icon(put({ x: -15, y: -14, scale: 1.3 }, mine(2)))],
  [
    /battleroyale\/cs_di_red/,
    () =>
      picture(
        680,
        136,
        sweep(box(2, 2, 676, 132, 16), '#b0403f', '#5a1f3c') + line(box(2, 2, 676, 132, 16), '#f5c96b', 3),
      ),
  ],
  [
    /battleroyale\/cs_di_qz/,
    name => pennant(['#d9a02f', '#6f8fe0', '#c0704a'][Number(name.slice(-1)) - 1] ?? SAND),
  ],
  [/battleroyale\/cs_grade_[a-z]+\./, name => grade(name.replace('cs_grade_', ''))],
  [
    /zhanmeng_di_zs/,
    () =>
      picture(
        240,
        240,
        line(oval(120, 120, 112, 112), '#f5c96b', 4) + line(oval(120, 120, 98, 98), '#f5c96b', 2),
      ),
  ],
];
