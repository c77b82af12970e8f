/*
 * Draws the cards, posters and backdrops of activity windows. Cards and posters share one layout
 * of three things over a hilly ground, and they differ in size, in the things shown and in where
 * the group stands. A card takes its things and its seed from the number in its name, while a
 * poster uses the seed it is given. The remaining windows get an evening backdrop with or without
 * a sight in it.
 */
import { backdrop, monument } from '../backdrop';
import { stall, temple } from '../buildings';
import { box, flat, glow, light, picture, put, shade } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { hills, sky, stars } from '../scenery';

/** What the cards of the festival square show, by the number in their picture's name. */
const heaps: Readonly<Record<number, readonly string[]>> = {
  1: ['coins', 'chest', 'gem'],
  2: ['bell', 'lantern', 'flower'],
  3: ['egg', 'dice', 'star'],
  4: ['sword', 'crown', 'shield'],
  1290: ['apple', 'horn', 'potion'],
  1292: ['coins', 'ticket', 'diamond'],
  1298: ['flag', 'castle', 'key'],
  3320: ['star', 'gift', 'sun'],
  8010: ['feather', 'book', 'scroll'],
};
/**
 * Shown on a card whose number has no entry in heaps, for example 5.
 */
const ANY_HEAP = ['map', 'cup', 'scroll'];
const grounds = ['#5a3a8c', '#2f5a94', '#8c3a62', '#2f6a6a', '#9a5a34'];

/** Three things in a glow, the middle one in front. */
function poster(
  width: number,
  height: number,
  [left, middle, right]: readonly string[],
  seed: number,
  x = width / 2,
): string {
  // The middle thing is this wide and high: for a card of 692 by 220 it is min(176, 276.8) = 176.
  // The side ones get 0.66 of it. The term 0.5 - share puts the three on one base line: the middle
  // runs from y 22 to 198, the sides from about 82 to 198.
  const size = Math.min(0.8 * height, 0.4 * width);
  const at = (name: string, aside: number, share: number) =>
    put(
      {
        x: x + size * (aside - share / 2),
        y: height / 2 + size * (0.5 - share),
        scale: (size * share) / 100,
      },
      thing(name, seed),
    );
  // The seed picks the ground by its remainder, so card 1292 takes index 2, #8c3a62. It has to be
  // a whole number and not negative, or the index misses the list.
  const color = grounds[seed % grounds.length];
  const ground =
    sky(width, height, shade(color, 0.7), light(color, 0.15)) +
    stars(width, height * 0.6, 14, seed) +
    hills(width, height, height * 0.86, height * 0.14, shade(color, 0.5), seed);
  // The middle thing is added last because it overlaps the two beside it.
  return picture(
    width,
    height,
    ground +
      glow(x, height / 2, size, '#ffd97a') +
      at(left, -0.66, 0.66) +
      at(right, 0.66, 0.66) +
      at(middle, 0, 1),
  );
}

/**
 * The group is centred on 500 instead of 346, which leaves the left of the card free. Using the id
 * as seed gives a card the same look on each drawing.
 */
const card = (id: number) => poster(692, 220, heaps[id] ?? ANY_HEAP, id, 500);

/**
 * The pattern for hd_7tdl_pic_1 stands before the one for hd_7tdl_pic, which matches that path
 * too. The first needs a digit after hd_rk_, so it leaves hd_rk_pic to its own rule.
 */
export const pictures: readonly PictureRule[] = [
  [/hd_rk_\d/, name => card(Number(name.replace('hd_rk_', '')))],
  [/activity\/poster/, (_, seed) => poster(660, 400, ['coins', 'chest', 'gift'], seed)],
  [/homer_bg1/, (_, seed) => poster(660, 210, ['feather', 'book', 'gem'], seed)],
  [/homer_logo/, (_, seed) => icon(thing('book', seed))],
  [/hd_7tdl_pic_1/, (_, seed) => icon(thing('gift', seed))],
  [/hd_tslb_dl/, () => picture(600, 4, flat(box(0, 0, 600, 4, 2), '#ffd97a'))],
  [/hd_rk_pic/, backdrop({ evening: 'violet', sight: stall(), isFestive: true, isQuiet: true })],
  [/hd_yzcc_pic/, backdrop({ evening: 'green', sight: monument('boots') })],
  [/hd_7txs_bg/, backdrop({ evening: 'ember', sight: monument('swords') })],
  [/hd_tslb_bg|ts_(ss|cl)yc_bg/, backdrop({ evening: 'rose', isQuiet: true })],
  [/hd_7rmb_pic/, backdrop({ evening: 'green', isQuiet: true }, 692, 500)],
  [/hd_ymb_pic/, backdrop({ evening: 'blue', isQuiet: true }, 692, 500)],
  [/hd_jjyz_bg/, backdrop({ evening: 'rose', isFestive: true }, 692, 500)],
  [/hd_7tdl_pic/, backdrop({ evening: 'rose', sight: monument('chest') }, 692, 190)],
  [/homer_title/, backdrop({ evening: 'teal', sight: temple() }, 692, 190)],
];
