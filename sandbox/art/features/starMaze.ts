/*
 * Draws the skies, cards, signs and panels of the star maze. The last digit of a picture's name
 * selects the maze, which sets both the colour of its sky and the seed of its sign, so a card and
 * a lone sign of one maze show the same stars.
 */
import { box, flat, glow, line, picture, put, solid, star, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { chance, stars } from '../scenery';

const SKIES = ['#3f58c0', '#2a8a9a', '#8a3a9a'];
/**
 * A name without a digit counts as maze 0, and higher digits wrap around: 4 gives 1.
 */
const mazeOf = (name: string) => Number(/(\d)\D*$/.exec(name)?.[1] ?? 0) % SKIES.length;

const sky = (width: number, height: number, color: string, radius = 0) =>
  sweep(box(0, 0, width, height, radius), '#0e1038', color) +
  stars(width, height, (width * height) / 6000, 77);

/** Seven stars on a line, in a square of 360. */
function sign(maze: number): string {
  const next = chance(maze + 5);
  // The points run from x = 40 to 316 and y = 50 to 310, so stars of radius 20 stay inside the
  // square.
  const points = Array.from({ length: 7 }, (_, i) => [40 + 46 * i, Math.round(50 + 260 * next())] as const);
  return (
    glow(180, 180, 180, '#cfd6ff', 0.4) +
    line(`M${points.map(point => point.join(' ')).join('L')}`, '#cfd6ff', 4, 0.7) +
    points.map(([x, y]) => flat(star(x, y, 20, 7, 4), '#ffe9a8')).join('')
  );
}

/**
 * The sign of 360 is centred by 42 on either side, which makes up 444.
 */
const card = (maze: number) =>
  picture(
    444,
    834,
    sky(444, 834, SKIES[maze], 26) +
      put({ x: 42, y: 130 }, sign(maze)) +
      line(box(4, 4, 436, 826, 24), '#f5d58a', 6),
  );

export const pictures: readonly PictureRule[] = [
  [/starcopy\/card/, name => card(mazeOf(name))],
  [/starcopy\/sky/, name => picture(720, 1280, sky(720, 1280, SKIES[mazeOf(name)]))],
  [/xzmg_bg2/, () => picture(720, 1280, sky(720, 1280, '#2c2468'))],
  [/xzmg_light/, () => picture(600, 600, glow(300, 300, 300, '#cfd6ff', 0.4))],
  [/xzmg_k5/, () => picture(680, 128, solid(box(2, 2, 676, 124, 16), '#35307a'))],
  [/xzmg_k6/, () => picture(680, 128, solid(box(2, 2, 676, 124, 16), '#84303c'))],
  [/menu_holyland_1/, (_, seed) => icon(thing('star', seed))],
  [/mazeSign/, name => picture(360, 360, sign(mazeOf(name)))],
  [/mode_maze/, () => picture(680, 172, sky(680, 172, SKIES[0]) + put({ x: 420, scale: 0.47 }, sign(0)))],
];
