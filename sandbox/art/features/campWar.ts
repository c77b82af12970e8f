/*
 * Draws the map of the camp war and what lies on it: clouds, castles, towers, guards and dots,
 * along with icons and shouts. Cities and roads come from the game's content, so the painted ways
 * follow the same places as the data. Three camp colours are shared by the lands, buildings,
 * guards and dots, picked by a number in the city's id or at the end of the picture's name.
 */
import { cities, roads } from '../../content/campWar';
import { say } from '../../content/say';
import { castle, tower } from '../buildings';
import { ball, box, flat, glow, ground, line, oval, picture, put, solid, star, sweep } from '../draw';
import { icon, medal, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { bush, chance, cloud, hills, pine, sky, tree } from '../scenery';

const [WIDTH, HEIGHT] = [1706, 1986];
const COLORS = ['#4d9cf2', '#a86cf0', '#f29a3a'];
/**
 * Digits 1 to 3 pick a colour; other endings fall back to the first.
 */
const colorIn = (name: string) => COLORS[Number(name.at(-1)) - 1] ?? COLORS[0];
/**
 * A road may name just cities that exist, as an unknown id would throw here.
 */
const placeOf = (id: number) => cities.find(city => city.id === id)!.at;

function map(): string {
  // The fixed seed makes the map come out the same each time.
  const next = chance(71);
  // The tens of the id name the camp: 23 gives index 1. Ids therefore have to lie between 10 and
  // 39.
  const lands = cities.map(({ id, at: [x, y] }) =>
    glow(x, y - 30, 330, COLORS[Math.floor(id / 10) - 1], 0.22),
  );
  const ways = roads.map(ends => `M${ends.map(id => placeOf(id).join(' ')).join('L')}`).join('');
  // All 190 places are drawn before the filter, so a new city clears the plants around it without
  // moving the others. Sorting by y paints the nearer plants over the farther ones. The kind
  // follows the index after sorting, and so can change when a plant drops out.
  const plants = Array.from({ length: 190 }, () => ({ x: next() * WIDTH, y: next() * HEIGHT }))
    .filter(({ x, y }) => cities.every(({ at }) => Math.hypot(at[0] - x, at[1] - 20 - y) > 190))
    .sort((a, b) => a.y - b.y)
    .map((at, i) => put({ ...at, scale: 0.55, alpha: 0.85 }, [tree(), pine(), bush()][i % 3]));
  // The ways are drawn twice, 34 wide and then 24, which leaves a dark edge of 5 on both sides.
  // The ovals come last and cover the ends of the roads.
  return picture(
    WIDTH,
    HEIGHT,
    sweep(box(0, 0, WIDTH, HEIGHT), '#4f8a5a', '#6aa552') +
      lands.join('') +
      line('M-20 1180Q300 1080 560 1160T1100 1150T1730 1200', '#5fb6e0', 46, 0.9) +
      plants.join('') +
      line(ways, '#7a5a38', 34, 0.8) +
      line(ways, '#e6cf9a', 24) +
      cities.map(({ at: [x, y] }) => flat(oval(x, y, 116, 50), '#e6cf9a')).join(''),
  );
}

function clouds(seed: number): string {
  const next = chance(seed);
  // The puffs keep their origin away from the edges, between 230 and 730 across and 205 and 860
  // down, to leave room for clouds enlarged 2.6 times.
  const puff = () => put({ x: 230 + next() * 500, y: 205 + next() * 655, scale: 2.6 }, cloud('#eef2ff', 0.8));
  return picture(1000, 1000, Array.from({ length: 34 }, puff).join(''));
}

const city = (building: string, scale: number) =>
  picture(190, 180, ground(95, 160, 80) + put({ x: 95, y: 164, scale }, building));

const field = (width: number, height: number) =>
  picture(
    width,
    height,
    sky(width, height, '#1d1a4a', '#5a3a6a') +
      hills(width, height, height * 0.75, 30, '#2c2a55', 5) +
      put({ x: width * 0.85, y: height * 0.9, alpha: 0.35 }, castle()),
  );

/**
 * `paint-order` puts the outline under the fill, so it does not eat into the letters. y is the
 * baseline, and the text becomes part of the markup, so it must be free of angle brackets and
 * ampersands.
 */
const writing = (text: string, x: number, y: number, size: number) =>
  `<text x="${x}" y="${y}" font-family="sans-serif" font-weight="bold" font-size="${size}" text-anchor="middle" fill="#ffe08a" stroke="#5a1a1a" stroke-width="6" paint-order="stroke">${text}</text>`;

/** By the number of the picture. */
const STREAKS = [
  say('Fierce!', 'Свирепо!'),
  say('On a run!', 'Серия!'),
  say('Rampage!', 'Буйство!'),
  say('Ruthless!', 'Без пощады!'),
  say('Mighty!', 'Мощь!'),
  say('Godlike!', 'Как бог!'),
];

const THINGS: readonly (readonly [RegExp, string])[] = [
  [/slz_gk_1/, 'bread'],
  [/slz_gk_3/, 'hammer'],
  [/slz_gk_4/, 'shield'],
  [/slz_gk_5/, 'apple'],
  [/slz_gk_6/, 'crown'],
  [/slz_icon_gmtl/, 'flame'],
  [/slz_icon_hf/, 'heart'],
  [/paihang_hbxhh/, 'lantern'],
  [/slz_fs/, 'castle'],
  [/slz_jg/, 'swords'],
  [/slz_sjjf/, 'cup'],
  [/slz_sr3/, 'gift'],
  [/slz_icon_log/, 'book'],
  [/slz_icon_shop/, 'coins'],
  [/slz_box/, 'chest'],
  [/slz_icon_js/, 'sword'],
  [/slz_icon_zl/, 'flag-red'],
  [/slz_medal1/, 'crown'],
  [/slz_medal2/, 'crown-silver'],
  [/slz_medal3/, 'crown-orange'],
];

/**
 * The table of things is turned into rules first; the drawings that need more than an icon follow.
 */
export const pictures: readonly PictureRule[] = [
  ...THINGS.map(([name, drawn]): PictureRule => [name, (_, seed) => icon(thing(drawn, seed))]),
  [/slz_map/, map],
  [/slz_cloud\d/, (_, seed) => clouds(seed)],
  [/slz_main\d/, name => city(castle(colorIn(name)), 0.42)],
  [/slz_city\d/, name => city(tower(colorIn(name), undefined, 100), 0.76)],
  [/slz_guard\d/, (name, seed) => icon(medal(thing('helmet', seed), colorIn(name)))],
  [
    /slz_dot\d/,
    name => {
      // Two numbers share a colour: 2 is a ball and 3 a star, both with colour 1. Numbers from 0
      // to 5 are covered.
      const index = Number(name.at(-1));
      return icon(
        index % 2
          ? solid(star(50, 54, 50, 24), COLORS[index >> 1], 8)
          : ball(50, 50, 36, COLORS[index >> 1], 8),
      );
    },
  ],
  [
    /slz_dun/,
    () => icon(flat(oval(50, 50, 47), '#9fe0ff', 0.35) + line(oval(50, 50, 47), '#e0f6ff', 2), 220),
  ],
  [/slz_bg2/, () => field(660, 270)],
  [/slz_bg3/, () => field(644, 440)],
  [/slz_pkk1/, () => picture(560, 150, sweep(box(0, 0, 560, 150, 24), '#8a2a3a', '#3a1430'))],
  [/slz_zi\d/, name => picture(240, 90, writing(STREAKS[Number(name.at(-1)) - 1], 120, 60, 38))],
  [/sys_pic_[sabc]\b/, name => icon(writing(name.slice(-1).toUpperCase(), 50, 84, 92))],
];
