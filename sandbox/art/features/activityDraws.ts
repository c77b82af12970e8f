/*
 * Draws the pictures of several games of chance: coloured cells, a lucky cat, a card back,
 * balloons, and a dart with its wall and aim. The cat, the dart and the planks are built once as
 * strings when the module loads; the table then sets them into pictures of fixed size.
 */
import { ball, box, corners, flat, glint, ground, line, oval, picture, solid, star, sweep } from '../draw';
import type { PictureRule } from '../pictureRule';

const GOLD = '#ffd75a';
const CREAM = '#fff6e6';
const INK = '#3a2418';
const RED = '#e5484d';
const balloonColors = ['#4aa3f0', RED, '#ffa23a'];

const cell = (color: string) => () => picture(160, 144, solid(box(3, 3, 154, 138, 16), color));

/**
 * String and knot come before the body, whose lower edge at 90 covers the knot's tip at 84.
 */
const balloon = (color: string) =>
  picture(
    100,
    120,
    line('M50 92q-8 12 0 26', CREAM, 2) +
      solid(corners([50, 84], [42, 98], [58, 98]), color) +
      solid(oval(50, 47, 37, 43), color) +
      glint(36, 28, 10),
  );

/** It points upwards at the end of its quarter turn. */
const dart =
  line('M8 65H50', '#d8dce8', 4) +
  solid(corners([84, 65], [124, 42], [114, 65], [124, 88]), RED) +
  solid(box(40, 57, 52, 16, 8), GOLD);

/**
 * Painted from back to front, so the head hides the feet of the ears and the bell lies on the
 * collar. The ears mirror each other about x = 120: 62 on the left answers to 178 on the right.
 */
const cat =
  ground(120, 208, 90) +
  solid(oval(120, 156, 66, 54), CREAM) +
  solid(box(172, 66, 34, 84, 17), CREAM) +
  solid(corners([62, 62], [66, 10], [106, 36]), CREAM) +
  solid(corners([178, 62], [174, 10], [134, 36]), CREAM) +
  flat(corners([72, 48], [73, 24], [92, 37]) + corners([168, 48], [167, 24], [148, 37]), '#f5a0a8') +
  solid(oval(120, 78, 66, 50), CREAM) +
  line('M82 74q12-14 24 0M134 74q12-14 24 0M104 96q8 10 16 0q8 10 16 0M48 88l26 3M192 88l-26 3', INK) +
  flat(oval(120, 88, 6, 4), RED) +
  line('M76 120q44 22 88 0', RED, 10) +
  ball(120, 136, 11, GOLD) +
  solid(oval(98, 176, 26, 32), GOLD) +
  flat(star(98, 176, 16, 7), '#c8882a') +
  solid(oval(68, 160, 18, 15), CREAM);

const planks = [1, 2, 3, 4, 5].map(i => line(`M${100 * i} 8V396`, INK, 2, 0.4)).join('');

/**
 * The aim is drawn twice, dark at width 7 and then light at width 4, which leaves a dark edge of
 * 1.5 on both sides. A balloon's colour comes from the last character of its name, 1 to 3.
 */
export const pictures: readonly PictureRule[] = [
  [/hd_xyzp_wp_pic_zi/, cell('#5a3aa0')],
  [/hd_xyzp_wp_pic_huang/, cell('#a8701e')],
  [/activity\/luckyCat/, () => picture(240, 220, cat)],
  [
    /activity\/cardBack/,
    () =>
      picture(
        120,
        133,
        solid(box(2, 2, 116, 129, 12), '#4a3aa8') +
          line(box(12, 12, 96, 109, 8), GOLD, 2) +
          solid(star(60, 68, 32, 14), GOLD, 2),
      ),
  ],
  [/activity\/balloon_[123]/, name => balloon(balloonColors[Number(name.at(-1)) - 1])],
  [
    /activity\/dartsWall/,
    () =>
      picture(
        600,
        404,
        sweep(box(0, 0, 600, 404, 18), '#8a5a34', '#5a361e') +
          planks +
          line(box(4, 4, 592, 396, 16), GOLD, 6),
      ),
  ],
  [
    /activity\/dartsAim/,
    () =>
      picture(
        64,
        64,
        [INK, CREAM]
          .map((color, i) => line(`${oval(32, 32, 20)}M32 4v18M32 42v18M4 32h18M42 32h18`, color, 7 - 3 * i))
          .join(''),
      ),
  ],
  [/activity\/dart\./, () => picture(130, 130, dart)],
];
