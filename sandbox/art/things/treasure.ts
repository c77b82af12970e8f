/*
 * Draws valuables and containers as SVG strings, mostly as a base shape with facets, rims and
 * highlights laid over it. Facets are separate polygons that repeat the corners of the base shape,
 * so a moved corner has to be moved wherever it recurs. Light and dark tones are mainly derived
 * from the passed colour, which lets one drawing serve many variants. Where glow is used, its
 * place in the sum decides whether it lies behind the thing or shines on it.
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
import { CREAM, GOLD, RED, type Things, WOOD } from './materials';

/** What is found, won and spent. */
export const treasure = {
  gem: {
    color: '#4fc07f',
    // The facets meet at 38,44 and 62,44, and the thin line traces the same corners. The triangle
    // between these two points and the tip at 50,88 gets no overlay and shows the plain colour.
    // The right side is shaded at 0.45 against 0.15 on the left, which places the light at the
    // left.
    draw: color =>
      solid(corners([30, 20], [70, 20], [90, 44], [50, 88], [10, 44]), color) +
      flat(corners([30, 20], [70, 20], [62, 44], [38, 44]), light(color, 0.65)) +
      flat(corners([10, 44], [38, 44], [50, 88]), shade(color, 0.15), 0.8) +
      flat(corners([90, 44], [62, 44], [50, 88]), shade(color, 0.45), 0.8) +
      line('M10 44h80M38 44L50 88L62 44L70 20M38 44L30 20', light(color, 0.8), 1.6, 0.8) +
      glint(31, 31, 6, 3),
  },
  bead: {
    color: '#4d9cf2',
    // The cord is a loop that returns to its start at 50,20. The ball spans 17 to 71, so, drawn
    // later, it hides the loop's lower end and the top of the tassel at 62.
    draw: color =>
      glow(50, 50, 50, color, 0.6) +
      line('M50 20c-14-16 14-16 0 0', RED, 4) +
      solid(corners([50, 62], [63, 94], [37, 94]), RED, 2.5) +
      ball(50, 44, 27, color) +
      line('M32 50c10 10 16-14 36-8', light(color, 0.9), 4, 0.8) +
      glint(40, 29, 7, 4),
  },
  pearl: {
    color: '#f4ecff',
    // Upper shell, ribs, lower shell, pearl: this order sets the pearl inside the open shell. Only
    // the pearl takes the passed colour, as the shell has its own pinks.
    draw: color =>
      solid('M50 70L12 44C14 4 86 4 88 44z', '#e88ab0') +
      line('M50 66L28 24M50 66V16M50 66L72 24', light('#e88ab0', 0.6), 2.5, 0.8) +
      solid('M8 64c14-8 70-8 84 0-4 32-80 32-84 0z', '#d06a9c') +
      ball(50, 54, 19, color) +
      glint(43, 46, 6, 3),
  },
  crystal: {
    color: '#9c6cf0',
    // The side crystals are darker and come first, so the main one stands in front. Its right
    // half, from x = 50, is shaded by reusing the outline's corners.
    draw: color =>
      glow(50, 56, 48, color, 0.5) +
      solid(corners([24, 84], [14, 60], [24, 42], [38, 58], [40, 86]), shade(color, 0.2)) +
      solid(corners([62, 86], [64, 56], [78, 38], [88, 62], [78, 86]), shade(color, 0.2)) +
      solid(corners([36, 88], [32, 36], [50, 10], [68, 36], [64, 88]), color) +
      flat(corners([50, 10], [68, 36], [64, 88], [50, 88]), shade(color), 0.45) +
      line('M32 36l18 8 18-8M50 44v44', light(color, 0.8), 2, 0.8),
  },
  diamond: {
    color: '#4db8f2',
    // Four overlays cover four of the six facets; the upper right and lower left ones stay in the
    // plain colour. The last argument of the sparkle gives it four points.
    draw: color =>
      glow(50, 52, 48, color, 0.4) +
      solid(corners([28, 24], [72, 24], [88, 44], [50, 86], [12, 44]), color) +
      flat(corners([28, 24], [50, 24], [36, 44], [12, 44]), '#ffffff', 0.55) +
      flat(corners([50, 24], [72, 24], [64, 44], [36, 44]), light(color, 0.8), 0.7) +
      flat(corners([36, 44], [64, 44], [50, 86]), light(color, 0.4), 0.7) +
      flat(corners([64, 44], [88, 44], [50, 86]), shade(color, 0.4), 0.6) +
      solid(star(78, 22, 11, 3, 4), '#ffffff', 0),
  },
  shard: {
    color: '#f08ab8',
    draw: color =>
      solid(corners([26, 14], [60, 20], [52, 42], [78, 48], [58, 90], [34, 62], [16, 66]), color) +
      flat(corners([26, 14], [60, 20], [52, 42], [34, 40]), light(color, 0.7), 0.8) +
      solid(star(74, 24, 13, 4, 4), '#ffffff', 0),
  },
  rune: {
    color: '#8f7bd8',
    // The glow comes after the stone here, so it lights the surface instead of surrounding it. The
    // stone is a fixed grey, and the passed colour shows only in the glow and the lightened marks.
    draw: color =>
      solid(
        curve([
          [50, 8],
          [78, 18],
          [84, 52],
          [72, 86],
          [30, 88],
          [16, 56],
          [24, 18],
        ]),
        '#8f93ad',
      ) +
      glow(50, 50, 34, color, 0.7) +
      line('M50 26v48M50 30l16 12M50 48l-16 12M34 34l16-4', light(color, 0.7), 6),
  },
  coin: {
    color: GOLD,
    // The darker disc is 5 lower and 1 wider than the face. It ends at 54 + 37 = 91 and the face
    // at 85, so 6 of it shows below as the coin's thickness.
    draw: color =>
      solid(oval(50, 54, 37), shade(color, 0.35)) +
      ball(50, 49, 36, color) +
      line(oval(50, 49, 27), shade(color, 0.3), 3) +
      solid(star(50, 50, 17, 7.5), light(color, 0.5), 2) +
      glint(33, 32, 8, 4),
  },
  coins: {
    color: GOLD,
    // The table is also the stacking order. In the middle pile each coin lies 12 above the one
    // before and is 22 high, so it covers 10 of it. Disc and inner ring are joined within one
    // step, so the next coin covers both; drawing all rings last would make them show through.
    draw: color =>
      [
        [34, 76],
        [66, 78],
        [33, 64],
        [66, 66],
        [50, 56],
        [50, 44],
        [50, 32],
      ]
        .map(([x, y]) => solid(oval(x, y, 23, 11), color, 2.5) + line(oval(x, y, 15, 6), shade(color), 2))
        .join(''),
  },
  ingot: {
    color: GOLD,
    // A bar is 28 wide at the top and 44 at the bottom, as offsets from its corner: 28,22 gives 36
    // to 64 above and 28 to 72 below. It ends at y = 50, where the lower two begin. The highlight
    // widens downwards too, to stay within the slanted sides.
    draw: color =>
      [
        [28, 22],
        [8, 50],
        [48, 50],
      ]
        .map(
          ([x, y]) =>
            solid(corners([x + 8, y], [x + 36, y], [x + 44, y + 28], [x, y + 28]), color, 2.5) +
            flat(
              corners([x + 9, y + 2], [x + 35, y + 2], [x + 38, y + 11], [x + 6, y + 11]),
              light(color, 0.7),
              0.8,
            ),
        )
        .join(''),
  },
  chest: {
    color: WOOD,
    // Bands, rim, lock and keyhole follow each other from back to front. The keyhole is a circle
    // and a slot in one path string, so it is filled as a single shape.
    draw: color =>
      solid('M12 46c0-20 10-28 24-28h28c14 0 24 8 24 28z', light(color, 0.1)) +
      solid(box(12, 46, 76, 38, 5), color) +
      [24, 68].map(x => solid(box(x, 19, 9, 64, 1), GOLD, 2)).join('') +
      solid(box(10, 42, 80, 9, 3), GOLD, 2.5) +
      solid(box(41, 38, 18, 22, 5), light(GOLD, 0.4), 2.5) +
      flat(`${oval(50, 47, 3.4)}M48.4 48h3.2v7h-3.2z`, '#5a3420'),
  },
  gift: {
    color: '#ee6c8a',
    // The second loop of the bow is the first mirrored about x = 50, with 38 becoming 62 and 22
    // becoming 78, so edit them together. The knot hides where they meet.
    draw: color =>
      solid(box(18, 44, 64, 42, 4), color) +
      solid(box(12, 32, 76, 16, 4), light(color, 0.15)) +
      solid(box(43, 32, 14, 54), GOLD, 2) +
      solid('M50 32C38 8 18 12 22 25c2 7 16 8 28 7z', GOLD) +
      solid('M50 32C62 8 82 12 78 25c-2 7-16 8-28 7z', GOLD) +
      solid(oval(50, 31, 7), light(GOLD), 2),
  },
  key: {
    color: GOLD,
    // The ring is two circles in one path, and the evenodd rule leaves the inner one empty, a true
    // hole. By the default rule two circles running the same way would fill it. The shaft starts
    // at -10, behind the ring's lower edge at -4, so the ring has to be drawn after it.
    draw: color =>
      put(
        { x: 50, y: 50, turn: 45 },
        solid(`${box(-5, -10, 10, 50, 3)}${box(3, 22, 13, 7, 2)}${box(3, 33, 10, 7, 2)}`, color) +
          solid(`${oval(0, -24, 20)}${oval(0, -24, 9)}`, color).replace(
            '<path',
            '<path fill-rule="evenodd"',
          ) +
          glint(-9, -35, 5, 2.5),
      ),
  },
  cup: {
    color: GOLD,
    // Both handles share one path, stroked at 11 and then at 5, leaving a dark rim of 3 on each
    // side. The bowl comes later and covers their ends.
    draw: color =>
      line('M28 24c-20-4-20 28 6 28M72 24c20-4 20 28-6 28', '#53301a', 11) +
      line('M28 24c-20-4-20 28 6 28M72 24c20-4 20 28-6 28', color, 5) +
      solid('M26 14h48c2 30-6 48-18 50v10h12v12H32V74h12V64C32 62 24 44 26 14z', color) +
      solid(star(50, 36, 11, 5), CREAM, 2) +
      glint(34, 28, 2.5, 8, 5),
  },
  bag: {
    color: '#b8774a',
    draw: color =>
      solid('M32 30c-22 18-28 58-6 60h48c22-2 16-42-6-60z', color) +
      solid('M30 14c8 4 12-2 20 2s12 0 20-2l-6 18H36z', light(color, 0.2)) +
      line('M32 32q18 6 36 0', GOLD, 6) +
      solid(star(50, 62, 13, 6), GOLD, 2.5),
  },
  dice: {
    color: '#fff4dc',
    // The three faces meet at 50,50, where the lines and the shaded right face share a corner.
    // They show one red pip on top, two on the left and four on the right. In the table the rows
    // with x below 50 belong to the left face.
    draw: color =>
      solid(corners([50, 10], [88, 30], [88, 70], [50, 92], [12, 70], [12, 30]), color, 4) +
      flat(corners([50, 50], [88, 30], [88, 70], [50, 92]), shade(color), 0.4) +
      line('M12 30l38 20 38-20M50 50v42', shade(color, 0.6), 3) +
      flat(oval(50, 30, 7, 4.5), RED) +
      [
        [25, 50],
        [37, 74],
        [64, 58],
        [76, 66],
        [64, 78],
        [76, 48],
      ]
        .map(([x, y]) => flat(oval(x, y, 3.6, 4.6), '#5a3f8a'))
        .join(''),
  },
} satisfies Things;
