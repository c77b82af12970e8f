/*
 * Draws made things as SVG strings, stacking pieces from back to front, with the passed colour on
 * the parts that tell variants apart. Three entries also patch the text that a helper returns, to
 * add an attribute. Those patches rely on the exact markup, and a replace that finds no match
 * changes nothing and raises no error. The key gear is the cogwheel: index.ts spreads the members
 * of the group called gear, not its name, so the two don't collide. In that spread a key repeated
 * in a later group would silently win.
 */
import {
  ball,
  box,
  corners,
  curve,
  flat,
  glint,
  glow,
  light,
  line,
  oval,
  put,
  shade,
  solid,
  star,
} from '../draw';
import { CREAM, GOLD, RED, STEEL, type Things, WOOD } from './materials';

/** What people make and use. */
export const tools = {
  potion: {
    color: '#e2574a',
    // Both liquid paths start with the same wave from 27,60 to 73,60, where t mirrors the first
    // bend into the second. The lighter surface then returns a little lower, so a change to the
    // wave belongs in both. The cork ends at 24 and covers the top of the neck at 22.
    draw: color =>
      solid('M41 22h18v17c12 5 20 15 20 27 0 14-12 23-29 23s-29-9-29-23c0-12 8-22 20-27z', '#d8ecf5') +
      flat('M27 60q11 -6 23 0t23 0c2 17-8 23-23 23s-25-6-23-23z', color) +
      flat('M27 60q11 -6 23 0t23 0q-11 6 -23 2t-23 -2z', light(color, 0.6)) +
      solid(box(37, 12, 26, 12, 4), WOOD) +
      ball(42, 72, 3, light(color), 0) +
      ball(56, 77, 2.4, light(color), 0) +
      glint(34, 54, 3.5, 9, 25),
  },
  whetstone: {
    color: '#7f93a8',
    draw: color =>
      solid(corners([8, 64], [62, 38], [92, 50], [92, 66], [38, 94], [8, 80]), shade(color, 0.2)) +
      flat(corners([11, 65], [62, 41], [89, 51], [38, 77]), light(color, 0.45)) +
      solid(corners([30, 60], [66, 18], [78, 26], [72, 40]), STEEL, 2.5) +
      solid(corners([66, 18], [78, 4], [90, 12], [78, 26]), WOOD, 2.5),
  },
  bread: {
    color: '#d99a4e',
    // The cuts differ only in their start, since the curve after it is relative: the one at 66,40
    // ends at 74,58.
    draw: color =>
      solid(
        curve([
          [14, 62],
          [22, 40],
          [48, 28],
          [76, 34],
          [88, 56],
          [78, 74],
          [46, 78],
          [22, 76],
        ]),
        color,
      ) + [30, 48, 66].map(x => line(`M${x} 40q10 6 8 18`, CREAM, 6, 0.85)).join(''),
  },
  scroll: {
    color: '#f1dca9',
    // The third line of writing is 16 long instead of 28, because the seal spans 54 to 70 across.
    // The short line stops at 52, while a full one would run to 64, under the wax. The two rollers
    // are drawn over the sheet to hide its ends.
    draw: color =>
      solid(corners([24, 22], [76, 22], [72, 78], [28, 78]), color) +
      solid(box(16, 14, 68, 13, 6.5), shade(color, 0.12)) +
      solid(box(16, 73, 68, 13, 6.5), shade(color, 0.12)) +
      [38, 48, 58].map((y, i) => line(`M36 ${y}h${i === 2 ? 16 : 28}`, '#a5774a', 3)).join('') +
      solid(oval(62, 64, 8), RED, 2),
  },
  book: {
    color: '#5b7fd6',
    // Back cover, pages, front cover: the order makes the thickness. The front ends at y = 77 and
    // the pages at 83, so a strip of 6 shows below.
    draw: color =>
      solid(box(22, 16, 60, 70, 6), shade(color, 0.3)) +
      solid(corners([28, 74], [80, 74], [80, 83], [28, 83]), CREAM, 2) +
      solid(box(18, 13, 60, 64, 6), color) +
      flat(box(24, 13, 6, 64), shade(color), 0.6) +
      solid(star(54, 44, 15, 6.5), GOLD, 2.5),
  },
  letter: {
    color: '#fff1d0',
    draw: color =>
      solid(box(10, 24, 80, 56, 6), color) +
      line('M14 28l36 28 36-28M14 76l26-24M86 76L60 52', '#c9a06a', 3.5) +
      solid(oval(50, 56, 10), RED, 2.5),
  },
  ticket: {
    color: '#f0a04b',
    // The sweep flag 0 in both arcs bends them inwards as notches; 1 would make them bulge out.
    // The perforation gets its dashes by replacing the end of the tag, which works only while line
    // returns a self-closing element. Otherwise it would be drawn unbroken.
    draw: color =>
      put(
        { x: 50, y: 50, turn: -18 },
        solid('M-42-22h84v14a8 8 0 0 0 0 16v14h-84V8a8 8 0 0 0 0-16z', color) +
          line('M18-18v36', CREAM, 3).replace('/>', ' stroke-dasharray="1 7"/>') +
          solid(star(-11, 1, 14, 6), CREAM, 2),
      ),
  },
  map: {
    color: '#ecd49c',
    // The sheet's top and bottom edges zigzag together, so it is 62 high at each fold, such as 14
    // to 76 at x = 36. The shaded middle panel reuses four of these corners. The route is dashed
    // by the same replacement as on the ticket, here 2 on and 8 off.
    draw: color =>
      solid(corners([10, 24], [36, 14], [64, 24], [90, 14], [90, 76], [64, 86], [36, 76], [10, 86]), color) +
      flat(corners([36, 14], [64, 24], [64, 86], [36, 76]), shade(color), 0.25) +
      line('M20 70c10-14 18 0 28-14s4-20 18-22', '#b0623c', 4).replace('/>', ' stroke-dasharray="2 8"/>') +
      line('M68 26l12 12M80 26L68 38', RED, 5),
  },
  horn: {
    color: '#f2dcb0',
    // The mouth is turned by 40 degrees around 78,31, its own centre, so it tilts without moving.
    // A replace with a plain string touches only the first match, so the transform goes to the
    // first path that solid returns.
    draw: color =>
      solid('M10 66c26 4 44-12 56-44l24 20C74 76 40 96 14 80z', color) +
      solid(oval(78, 31, 17, 11), shade(color, 0.2)).replace('<path', '<path transform="rotate(40 78 31)"') +
      line('M34 63l8 18M52 50l14 14', GOLD, 6),
  },
  flag: {
    color: '#e2574a',
    draw: color =>
      solid(box(20, 10, 7, 82, 3), WOOD) +
      ball(23.5, 10, 6, GOLD, 2.5) +
      solid('M27 18c16-8 30 10 56 0l-8 18 8 20c-26 8-40-8-56 0z', color) +
      solid(star(50, 38, 11, 5), CREAM, 0),
  },
  lantern: {
    color: '#ffb347',
    // The colour goes to the glow and, lightened, to the glass; the flame has a fixed orange.
    draw: color =>
      glow(50, 54, 48, color, 0.7) +
      line('M36 22q14 -18 28 0', '#53301a', 5) +
      solid(box(28, 22, 44, 11, 4), WOOD) +
      solid(box(32, 33, 36, 44, 6), light(color, 0.6)) +
      solid('M50 42c3 8 9 10 9 18a9 9 0 0 1-18 0c0-8 6-10 9-18z', '#f2792f', 0) +
      solid(box(28, 76, 44, 11, 4), WOOD),
  },
  hourglass: {
    color: '#f3cf7a',
    // The wooden caps are drawn last and span 12 to 23 and 78 to 89, which hides the ends of the
    // glass at 20 and 80.
    draw: color =>
      solid('M26 20h48c0 16-16 20-16 30s16 14 16 30H26c0-16 16-20 16-30S26 36 26 20z', '#d8ecf5') +
      flat('M34 30h32c-4 8-12 11-16 18-4-7-12-10-16-18z', color) +
      flat('M30 79c4-12 14-14 20-17 6 3 16 5 20 17z', color) +
      [12, 78].map(y => solid(box(18, y, 64, 11, 5), WOOD)).join(''),
  },
  bell: {
    color: GOLD,
    draw: color =>
      ball(50, 82, 8, shade(color, 0.3)) +
      solid('M50 12c20 0 26 18 26 34 0 14 4 20 12 28H12c8-8 12-14 12-28 0-16 6-34 26-34z', color) +
      solid(oval(50, 12, 6), color, 2.5) +
      glint(36, 38, 4, 11, 15),
  },
  gear: {
    color: STEEL,
    // Four bars through the centre make eight teeth, since both ends of a bar stick out; a turn of
    // 180 would only repeat the first. The disc of 31 covers the crossing and leaves 13 of each
    // tooth. The hole is a painted disc, so the background doesn't show through it.
    draw: color =>
      [0, 45, 90, 135]
        .map(turn => put({ x: 50, y: 50, turn }, solid(box(-9, -44, 18, 88, 4), color)))
        .join('') +
      ball(50, 50, 31, color) +
      ball(50, 50, 13, '#5a5480'),
  },
  castle: {
    color: '#d9cdea',
    // The rows mix numbers and a colour, so TypeScript sees each cell as a number or a string;
    // Number and String settle the type and leave the values alone. A height of 86 - y puts all
    // towers on the same ground: 42 high from 44, 58 from 28. Roofs overhang by 4 on both sides.
    // The front wall comes after the towers to cover their feet.
    draw: color =>
      [
        [16, 44, '#e2574a'],
        [66, 44, '#e2574a'],
        [39, 28, '#5b7fd6'],
      ]
        .map(
          ([x, y, roof]) =>
            solid(box(Number(x), Number(y), 20, 86 - Number(y)), color) +
            solid(
              corners(
                [Number(x) - 4, Number(y)],
                [Number(x) + 10, Number(y) - 26],
                [Number(x) + 24, Number(y)],
              ),
              String(roof),
            ),
        )
        .join('') +
      solid(box(22, 60, 56, 27), color) +
      solid('M42 87V74a8 8 0 0 1 16 0v13z', '#6b4530', 2.5),
  },
} satisfies Things;
