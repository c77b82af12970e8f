/*
 * Holds a table of small pictures, each with a usual colour and a function that returns its SVG
 * markup for any colour. A caller looks up a name, passes the usual colour or another one, and
 * places the result itself. Inside a function the pieces are joined from back to front, so their
 * order decides what covers what. Parts in fixed colours stay the same in every variant. Tilted
 * things are drawn upright around the origin first, then turned and moved to the middle.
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
} from './draw';

/*
 * Things that items, currencies and functions show. Each fills a field of 100 by 100 and takes the colour that makes
 * it this potion and not that one.
 */

const WOOD = '#b0713c';
/**
 * Both a fixed trim and the usual colour of things such as coin, key and crown, so a change here
 * shows in all of them.
 */
const GOLD = '#f5b93b';
/**
 * The usual colour of blades, hammer, helmet and gear, and the fixed one of the arrow's head.
 */
const STEEL = '#b9c6de';
const CREAM = '#fff1d0';
const LEAF = '#79b84a';
const RED = '#e2574a';

/**
 * Returns bare shapes without an svg element around them; the caller has to supply it.
 */
export type Thing = (color: string) => string;

/**
 * Returns its argument unchanged. It makes the compiler check every entry while keeping the exact
 * keys, from which `ThingName` is made; a plain Record type would widen them to string.
 */
const thing = <T extends Record<string, { color: string; draw: Thing }>>(all: T) => all;

/**
 * The order of the entries is also the order of `thingNames`.
 */
export const things = thing({
  potion: {
    color: '#e2574a',
    // Only the liquid, its surface and the bubbles take the colour. The lighter surface starts
    // with the same wave as the liquid's upper edge, so change both paths together.
    draw: color =>
      solid('M41 22h18v17c12 5 20 15 20 27 0 14-12 23-29 23s-29-9-29-23c0-12 8-22 20-27z', '#d8ecf5') +
      flat('M27 60q11 -6 23 0t23 0c2 17-8 23-23 23s-25-6-23-23z', color) +
      flat('M27 60q11 -6 23 0t23 0q-11 6 -23 2t-23 -2z', light(color, 0.6)) +
      solid(box(37, 12, 26, 12, 4), WOOD) +
      ball(42, 72, 3, light(color), 0) +
      ball(56, 77, 2.4, light(color), 0) +
      glint(34, 54, 3.5, 9, 25),
  },
  apple: {
    color: '#e2574a',
    // The points mirror each other about x = 50. The one at (50, 36) lies lower than its
    // neighbours at 29 and makes the hollow from which the stalk rises.
    draw: color =>
      solid(
        curve([
          [50, 36],
          [66, 29],
          [83, 42],
          [80, 66],
          [64, 87],
          [50, 83],
          [36, 87],
          [20, 66],
          [17, 42],
          [34, 29],
        ]),
        color,
      ) +
      line('M50 36c0-9 3-15 8-20', '#7a4a2a', 5) +
      solid('M57 24c6-10 17-12 25-8-3 10-15 15-25 8z', LEAF, 2.5) +
      glint(33, 47, 5, 9, 25),
  },
  bread: {
    color: '#d99a4e',
    // The three cuts share one path and differ only in where they start.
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
  mushroom: {
    color: '#e2574a',
    // The stem starts at y = 54 and the cap is painted after it, so the cap hides its upper end.
    draw: color =>
      solid('M38 54c2 14-2 26-4 32 10 5 24 5 33 0-3-8-6-20-4-32z', CREAM) +
      solid('M12 56c0-24 18-40 39-40s38 17 38 40c0 6-76 6-77 0z', color) +
      [
        [34, 38, 7],
        [58, 30, 6],
        [70, 46, 6],
        [48, 49, 4.5],
      ]
        .map(([x, y, r]) => flat(oval(x, y, r), CREAM))
        .join(''),
  },
  scroll: {
    color: '#f1dca9',
    // The rollers come after the sheet and cover its edges at y = 22 and 78. The last line of
    // writing is shorter, 16 instead of 28, as at the end of a paragraph.
    draw: color =>
      solid(corners([24, 22], [76, 22], [72, 78], [28, 78]), color) +
      solid(box(16, 14, 68, 13, 6.5), shade(color, 0.12)) +
      solid(box(16, 73, 68, 13, 6.5), shade(color, 0.12)) +
      [38, 48, 58].map((y, i) => line(`M36 ${y}h${i === 2 ? 16 : 28}`, '#a5774a', 3)).join('') +
      solid(oval(62, 64, 8), RED, 2),
  },
  book: {
    color: '#5b7fd6',
    // Back cover, pages, front cover. The front ends at y = 77 and the pages at 83, so a strip of
    // paper stays visible below.
    draw: color =>
      solid(box(22, 16, 60, 70, 6), shade(color, 0.3)) +
      solid(corners([28, 74], [80, 74], [80, 83], [28, 83]), CREAM, 2) +
      solid(box(18, 13, 60, 64, 6), color) +
      flat(box(24, 13, 6, 64), shade(color), 0.6) +
      solid(star(54, 44, 15, 6.5), GOLD, 2.5),
  },
  gem: {
    color: '#4fc07f',
    // The facets share their corners with the outline and with each other, so a moved corner must
    // be moved in all of them, and in the line that traces the edges. The middle facet is not
    // painted over and shows the plain colour.
    draw: color =>
      solid(corners([30, 20], [70, 20], [90, 44], [50, 88], [10, 44]), color) +
      flat(corners([30, 20], [70, 20], [62, 44], [38, 44]), light(color, 0.65)) +
      flat(corners([10, 44], [38, 44], [50, 88]), shade(color, 0.15), 0.8) +
      flat(corners([90, 44], [62, 44], [50, 88]), shade(color, 0.45), 0.8) +
      line('M10 44h80M38 44L50 88L62 44L70 20M38 44L30 20', light(color, 0.8), 1.6, 0.8) +
      glint(31, 31, 6, 3),
  },
  crystal: {
    color: '#9c6cf0',
    // The two side crystals come first and are darker, so the large one stands before them. Its
    // right half, from x = 50 on, is darkened.
    draw: color =>
      glow(50, 56, 48, color, 0.5) +
      solid(corners([24, 84], [14, 60], [24, 42], [38, 58], [40, 86]), shade(color, 0.2)) +
      solid(corners([62, 86], [64, 56], [78, 38], [88, 62], [78, 86]), shade(color, 0.2)) +
      solid(corners([36, 88], [32, 36], [50, 10], [68, 36], [64, 88]), color) +
      flat(corners([50, 10], [68, 36], [64, 88], [50, 88]), shade(color), 0.45) +
      line('M32 36l18 8 18-8M50 44v44', light(color, 0.8), 2, 0.8),
  },
  coin: {
    color: GOLD,
    // The darker oval lies 5 lower and is 1 larger, so it shows below the face as the coin's
    // thickness, 91 - 85 = 6 at the bottom.
    draw: color =>
      solid(oval(50, 54, 37), shade(color, 0.35)) +
      ball(50, 49, 36, color) +
      line(oval(50, 49, 27), shade(color, 0.3), 3) +
      solid(star(50, 50, 17, 7.5), light(color, 0.5), 2) +
      glint(33, 32, 8, 4),
  },
  coins: {
    color: GOLD,
    // Listed from the bottom of the heap to its top, because each coin has to cover the ones under
    // it. Coins in a pile lie 12 apart.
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
  diamond: {
    color: '#4db8f2',
    // The upper facets meet the lower ones along y = 44; their corners at x = 36 and 64 are shared
    // and must move together.
    draw: color =>
      glow(50, 52, 48, color, 0.4) +
      solid(corners([28, 24], [72, 24], [88, 44], [50, 86], [12, 44]), color) +
      flat(corners([28, 24], [50, 24], [36, 44], [12, 44]), '#ffffff', 0.55) +
      flat(corners([50, 24], [72, 24], [64, 44], [36, 44]), light(color, 0.8), 0.7) +
      flat(corners([36, 44], [64, 44], [50, 86]), light(color, 0.4), 0.7) +
      flat(corners([64, 44], [88, 44], [50, 86]), shade(color, 0.4), 0.6) +
      solid(star(78, 22, 11, 3, 4), '#ffffff', 0),
  },
  key: {
    color: GOLD,
    // Two ovals in one path make the ring, and the even-odd rule turns the inner one into a hole.
    // The replacement relies on `solid` writing `<path`; without that text it would change nothing
    // and the rule would be missing.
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
  chest: {
    color: WOOD,
    // The gold bands follow lid and box and run over both. The bar from y = 42 to 51 then hides
    // the seam at 46, and the lock goes on last.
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
    // The lid is 6 wider than the box on each side. Both loops of the bow end at (50, 32), where
    // the knot covers the joint.
    draw: color =>
      solid(box(18, 44, 64, 42, 4), color) +
      solid(box(12, 32, 76, 16, 4), light(color, 0.15)) +
      solid(box(43, 32, 14, 54), GOLD, 2) +
      solid('M50 32C38 8 18 12 22 25c2 7 16 8 28 7z', GOLD) +
      solid('M50 32C62 8 82 12 78 25c-2 7-16 8-28 7z', GOLD) +
      solid(oval(50, 31, 7), light(GOLD), 2),
  },
  sword: {
    color: STEEL,
    // Upright, the point is at (0, -54); the turn of 45 brings it to about (88, 12), inside the
    // field. A longer blade would soon leave it.
    draw: color =>
      put(
        { x: 50, y: 50, turn: 45 },
        solid(corners([-8, 18], [-8, -42], [0, -54], [8, -42], [8, 18]), color) +
          flat(corners([0, 16], [0, -52], [7, -41], [7, 16]), shade(color), 0.5) +
          solid(box(-4.5, 20, 9, 24, 3), WOOD) +
          solid(box(-21, 15, 42, 9, 4.5), GOLD) +
          ball(0, 46, 6, RED),
      ),
  },
  bow: {
    color: '#c07a3a',
    // The dark line of 12 under the coloured one of 7 leaves an outline of 2.5 on each side. The
    // string goes first, so that the bow covers its ends.
    draw: color =>
      line('M72 12L72 88', CREAM, 2) +
      line('M72 12C30 20 22 38 22 50s8 30 50 38', '#3f2118', 12) +
      line('M72 12C30 20 22 38 22 50s8 30 50 38', color, 7) +
      line('M20 50h64', '#7a4a2a', 4) +
      solid(corners([10, 50], [24, 42], [24, 58]), STEEL, 2) +
      solid(corners([80, 50], [86, 42], [96, 42], [90, 50], [96, 58], [86, 58]), RED, 2),
  },
  staff: {
    color: '#6ac8e8',
    // The glow lies over the golden claw but under the ball, so it tints the gold and leaves the
    // ball clear.
    draw: color =>
      put(
        { x: 50, y: 50, turn: 30 },
        solid(box(-4.5, -16, 9, 66, 4), WOOD) +
          solid('M-18-22c-8-16 0-28 8-32-2 12 0 16 10 18s12-6 10-18c8 4 16 16 8 32-10 10-26 10-36 0z', GOLD) +
          glow(0, -36, 24, color, 0.7) +
          ball(0, -36, 12, color),
      ),
  },
  hammer: {
    color: STEEL,
    // The gold bands reach the edges of the head and cover part of its outline, which is why the
    // outline is drawn once more after them.
    draw: color =>
      put(
        { x: 50, y: 52, turn: 35 },
        solid(box(-5, -14, 10, 62, 4), WOOD) +
          solid(box(-29, -42, 58, 32, 7), color) +
          [-24, 16].map(x => flat(box(x, -41, 8, 30), GOLD)).join('') +
          line(box(-29, -42, 58, 32, 7), '#3a3554', 3) +
          solid(star(0, -26, 9, 4), GOLD, 2),
      ),
  },
  shield: {
    color: '#5b7fd6',
    // The gold shape is the larger one and stays visible as a rim. The half that starts at x = 50
    // repeats the right side of the inner shape, so both paths must change together.
    draw: color =>
      solid('M50 10c12 8 24 10 36 10 2 34-8 56-36 70C22 76 12 54 14 20c12 0 24-2 36-10z', GOLD) +
      solid('M50 21c8 6 17 8 26 8 1 25-6 41-26 52-20-11-27-27-26-52 9 0 18-2 26-8z', color, 2) +
      flat('M50 21c8 6 17 8 26 8 1 25-6 41-26 52z', shade(color), 0.35) +
      solid(star(50, 49, 16, 7), light(GOLD), 2),
  },
  helmet: {
    color: STEEL,
    // The opening for the face is part of the outline, between x = 38 and 62 from y = 58 down, so
    // whatever lies behind shows through it. The plume comes first and has its foot covered.
    draw: color =>
      solid('M50 16c-4-12 12-16 30-6-8 0-14 6-18 14z', RED) +
      solid('M16 62c-2-30 12-46 34-46s36 16 34 46l-4 22H62V58H38v26H20z', color) +
      solid(box(45, 22, 10, 40, 4), GOLD, 2) +
      line('M17 55h66', shade(color), 3) +
      glint(31, 34, 5, 9, 30),
  },
  armor: {
    color: '#7b8fd9',
    // The seams cross at (50, 60), inside the lower tip of the gold diamond, which is therefore
    // painted after them.
    draw: color =>
      solid('M28 18l-18 12 6 24 12-4 2 36h40l2-36 12 4 6-24-18-12c-6 8-12 11-22 11s-16-3-22-11z', color) +
      line('M50 30v54M32 60h36', shade(color), 3) +
      solid(corners([50, 40], [59, 50], [50, 62], [41, 50]), GOLD, 2.5) +
      glint(31, 36, 3, 7, 15),
  },
  boots: {
    color: '#a8643c',
    // The same boot twice, the farther one first; the nearer one lies 24 to the right and 8 lower.
    draw: color =>
      [
        { x: -10, y: -4 },
        { x: 14, y: 4 },
      ]
        .map(at =>
          put(
            at,
            solid('M30 16h28l-2 40c12 4 22 10 22 24H26c2-20 5-40 4-64z', color) +
              solid(box(27, 14, 34, 12, 5), CREAM, 2.5) +
              solid(box(24, 77, 56, 9, 4), shade(color, 0.5), 2),
          ),
        )
        .join(''),
  },
  ring: {
    color: '#e2574a',
    // The colour is that of the stone; the band is gold in every variant, with a dark edge of (14
    // - 8) / 2 = 3 on each side.
    draw: color =>
      line(oval(50, 62, 25), '#53301a', 14) +
      line(oval(50, 62, 25), GOLD, 8) +
      solid(corners([34, 22], [44, 10], [56, 10], [66, 22], [50, 42]), color) +
      flat(corners([44, 10], [56, 10], [50, 22]), '#ffffff', 0.6),
  },
  amulet: {
    color: '#4fc07f',
    // The chain ends at (50, 50), and the medallion starts at y = 44, so it has to follow the
    // chain to cover its end.
    draw: color =>
      line('M20 12c0 26 14 36 30 38 16-2 30-12 30-38', '#53301a', 8) +
      line('M20 12c0 26 14 36 30 38 16-2 30-12 30-38', GOLD, 4) +
      ball(50, 66, 22, GOLD) +
      ball(50, 66, 14, color, 2) +
      glint(45, 60, 4, 2.5),
  },
  feather: {
    color: '#f6f0ff',
    draw: color =>
      solid('M20 86C22 46 44 16 84 12c2 28-12 56-46 62z', color) +
      line('M14 92C30 62 48 40 74 22', '#8a6fae', 3) +
      line('M42 54l-2-20M54 42l2-18M46 60l20-4M34 66l-4-14', '#b8a3d6', 2.5),
  },
  egg: {
    color: '#8fd0a8',
    // The spots are shades of the shell's own colour, so they fit whatever colour is passed.
    draw: color =>
      solid('M50 10c20 0 32 30 32 48S68 90 50 90 18 76 18 58s12-48 32-48z', color) +
      [
        [36, 38, 7],
        [62, 32, 5],
        [66, 60, 8],
        [42, 66, 6],
        [30, 60, 4],
      ]
        .map(([x, y, r]) => flat(oval(x, y, r, r * 0.9), shade(color, 0.3), 0.7))
        .join('') +
      glint(37, 28, 5, 9, 30),
  },
  flower: {
    color: '#f08ab8',
    // Each petal is drawn above the pivot and swung around (50, 38) in steps of 72, a fifth of a
    // circle. The petals reach past the pivot, and the golden ball covers the tangle there.
    draw: color =>
      line('M50 54c0 16-2 26-6 38', '#4f8a3a', 5) +
      solid('M46 78c-12-2-20-8-22-16 12-2 20 6 22 16z', LEAF, 2.5) +
      [0, 72, 144, 216, 288]
        .map(turn => put({ x: 50, y: 38, turn }, solid(oval(0, -18, 12, 15), color)))
        .join('') +
      ball(50, 38, 10, GOLD),
  },
  leaf: {
    color: LEAF,
    draw: color =>
      solid('M18 82C10 40 38 12 86 14c4 44-22 76-68 68z', color) +
      line('M12 90C32 62 50 42 74 26M40 60V38M52 46l22 4M34 66l22 6', shade(color, 0.5), 3),
  },
  wood: {
    color: WOOD,
    // The cut end is placed relative to the log: for the log at (10, 56) its centre is (66, 68).
    draw: color =>
      [
        [10, 56],
        [26, 30],
        [12, 42],
      ]
        .slice(0, 2)
        .map(
          ([x, y]) =>
            solid(box(x, y, 66, 24, 12), color) +
            solid(oval(x + 56, y + 12, 11, 12), CREAM, 2.5) +
            line(oval(x + 56, y + 12, 5, 6), '#c08a54', 2) +
            line(`M${x + 12} ${y + 9}h22M${x + 18} ${y + 16}h18`, shade(color, 0.4), 2.5),
        )
        .join(''),
  },
  ore: {
    color: '#8d8fb0',
    // The colour is that of the rock. The nuggets are diamonds, 18 wide and 20 high around their
    // points, and keep their own yellow.
    draw: color =>
      solid(corners([14, 78], [10, 54], [28, 30], [56, 20], [82, 36], [92, 62], [80, 82]), color) +
      flat(corners([28, 30], [56, 20], [50, 46], [30, 54]), light(color), 0.7) +
      [
        [36, 64],
        [66, 42],
        [70, 68],
      ]
        .map(([x, y]) => solid(corners([x, y - 10], [x + 9, y], [x, y + 10], [x - 9, y]), '#f2c14e', 2))
        .join(''),
  },
  ingot: {
    color: GOLD,
    // The first bar ends at y = 22 + 28 = 50, exactly where the two lower ones begin, so it rests
    // on them. Those overlap by 4, from x = 48 to 52.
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
  heart: {
    color: '#ee5f7e',
    draw: color =>
      solid(
        'M50 86C20 64 10 50 10 34c0-14 10-22 21-22 9 0 15 5 19 12 4-7 10-12 19-12 11 0 21 8 21 22 0 16-10 30-40 52z',
        color,
      ) + glint(29, 29, 8, 5),
  },
  flame: {
    color: '#f2792f',
    // The glow lies behind, and the inner flame keeps its pale yellow whatever the colour.
    draw: color =>
      glow(50, 58, 48, color, 0.5) +
      solid(
        'M52 8c4 18 30 28 30 52 0 18-14 30-32 30S18 78 18 60c0-12 6-20 14-26 0 8 4 12 8 12 2-14 0-24 12-38z',
        color,
      ) +
      solid('M52 44c2 10 14 14 14 26 0 10-7 16-16 16s-16-6-16-16c0-8 6-10 8-16 4 2 8-2 10-10z', '#ffe08a', 0),
  },
  drop: {
    color: '#4db8f2',
    draw: color =>
      solid('M50 8c6 20 30 34 30 56 0 16-13 27-30 27S20 80 20 64C20 42 44 28 50 8z', color) +
      glint(36, 62, 5, 11, 20),
  },
  star: { color: GOLD, draw: color => solid(star(50, 53, 44, 20), color, 4) + glint(38, 40, 6, 3.5) },
  moon: {
    color: '#ffe6a0',
    draw: color =>
      glow(50, 50, 48, color, 0.4) +
      solid('M62 10C34 8 14 28 14 52s20 40 42 38c14-1 24-8 30-18-26 8-46-6-46-28 0-14 8-28 22-34z', color) +
      solid(star(74, 32, 10, 4.5), '#ffffff', 2),
  },
  sun: {
    color: '#f9b233',
    // The disc's radius of 25 is less than the 30 at which the rays start, so a lighter ring stays
    // between them.
    draw: color =>
      solid(star(50, 50, 46, 30, 12), light(color, 0.15)) +
      ball(50, 50, 25, color) +
      line('M42 46v3M58 46v3M41 57q9 8 18 0', '#7a3f1c', 4),
  },
  ticket: {
    color: '#f0a04b',
    // The arcs in the outline bite half circles of radius 8 out of both short sides. The dashes
    // are added by replacing the end of the tag, which works only as long as `line` returns an
    // element that closes itself.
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
    // The folds lie at x = 36 and 64; darkening only the panel between them makes the sheet look
    // folded. The route is dashed through the end of its tag, as on the ticket.
    draw: color =>
      solid(corners([10, 24], [36, 14], [64, 24], [90, 14], [90, 76], [64, 86], [36, 76], [10, 86]), color) +
      flat(corners([36, 14], [64, 24], [64, 86], [36, 76]), shade(color), 0.25) +
      line('M20 70c10-14 18 0 28-14s4-20 18-22', '#b0623c', 4).replace('/>', ' stroke-dasharray="2 8"/>') +
      line('M68 26l12 12M80 26L68 38', RED, 5),
  },
  horn: {
    color: '#f2dcb0',
    // The mouth is turned by 40 around its own centre, (78, 31), so it tilts without moving. If
    // the oval moves, the numbers in the transform must follow.
    draw: color =>
      solid('M10 66c26 4 44-12 56-44l24 20C74 76 40 96 14 80z', color) +
      solid(oval(78, 31, 17, 11), shade(color, 0.2)).replace('<path', '<path transform="rotate(40 78 31)"') +
      line('M34 63l8 18M52 50l14 14', GOLD, 6),
  },
  flag: {
    color: '#e2574a',
    // The cloth begins at x = 27, the right edge of the pole.
    draw: color =>
      solid(box(20, 10, 7, 82, 3), WOOD) +
      ball(23.5, 10, 6, GOLD, 2.5) +
      solid('M27 18c16-8 30 10 56 0l-8 18 8 20c-26 8-40-8-56 0z', color) +
      solid(star(50, 38, 11, 5), CREAM, 0),
  },
  cup: {
    color: GOLD,
    // The handles come before the bowl, which covers their upper ends. Their dark line is 6 wider
    // than the coloured one, which gives an edge of 3.
    draw: color =>
      line('M28 24c-20-4-20 28 6 28M72 24c20-4 20 28-6 28', '#53301a', 11) +
      line('M28 24c-20-4-20 28 6 28M72 24c20-4 20 28-6 28', color, 5) +
      solid('M26 14h48c2 30-6 48-18 50v10h12v12H32V74h12V64C32 62 24 44 26 14z', color) +
      solid(star(50, 36, 11, 5), CREAM, 2) +
      glint(34, 28, 2.5, 8, 5),
  },
  rune: {
    color: '#8f7bd8',
    // The stone keeps its grey; the colour appears in the glow and, much lighter, in the sign on
    // top.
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
  shard: {
    color: '#f08ab8',
    // The light facet shares three corners with the outline, (26, 14), (60, 20) and (52, 42).
    draw: color =>
      solid(corners([26, 14], [60, 20], [52, 42], [78, 48], [58, 90], [34, 62], [16, 66]), color) +
      flat(corners([26, 14], [60, 20], [52, 42], [34, 40]), light(color, 0.7), 0.8) +
      solid(star(74, 24, 13, 4, 4), '#ffffff', 0),
  },
  paw: {
    color: '#8a6a58',
    // The toes are mirrored about x = 50 in place and turn, so the outer ones lean outwards by 20
    // and the inner ones by 6.
    draw: color =>
      solid(
        curve([
          [50, 46],
          [72, 62],
          [70, 84],
          [50, 80],
          [30, 84],
          [28, 62],
        ]),
        color,
      ) +
      [
        [22, 46, -20],
        [40, 28, -6],
        [60, 28, 6],
        [78, 46, 20],
      ]
        .map(([x, y, turn]) => put({ x, y, turn }, solid(oval(0, 0, 9, 13), color)))
        .join(''),
  },
  lantern: {
    color: '#ffb347',
    // The colour gives the glow and the pale glass; the flame inside stays orange. Roof and base
    // overlap the upper and lower edge of the glass.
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
    // The wooden ends, y = 12 to 23 and 78 to 89, are painted last because they hide the edges of
    // the glass at 20 and 80. Only the sand takes the colour.
    draw: color =>
      solid('M26 20h48c0 16-16 20-16 30s16 14 16 30H26c0-16 16-20 16-30S26 36 26 20z', '#d8ecf5') +
      flat('M34 30h32c-4 8-12 11-16 18-4-7-12-10-16-18z', color) +
      flat('M30 79c4-12 14-14 20-17 6 3 16 5 20 17z', color) +
      [12, 78].map(y => solid(box(18, y, 64, 11, 5), WOOD)).join(''),
  },
  dice: {
    color: '#fff4dc',
    // Three faces of a cube that meet at (50, 50), with one spot on top, two on the left and four
    // on the right. The right face is darkened before the edges and spots go on.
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
  fish: {
    color: '#6fb7e8',
    // The tail starts at x = 70, under the body that ends at 76, and so must come first. The pupil
    // sits 1 further left than the white, the way the fish faces.
    draw: color =>
      solid('M70 50l22-20c2 14 2 26 0 40z', shade(color, 0.15)) +
      solid('M10 52c10-24 44-32 66-2-20 28-54 28-66 2z', color) +
      solid('M44 30c8-10 18-10 24-8-2 8-6 12-10 16z', shade(color, 0.2)) +
      flat(oval(28, 46, 5), '#ffffff') +
      flat(oval(27, 46, 2.8), '#2c1640') +
      line('M42 40q8 11 0 22', light(color, 0.8), 3),
  },
  bell: {
    color: GOLD,
    draw: color =>
      ball(50, 82, 8, shade(color, 0.3)) +
      solid('M50 12c20 0 26 18 26 34 0 14 4 20 12 28H12c8-8 12-14 12-28 0-16 6-34 26-34z', color) +
      solid(oval(50, 12, 6), color, 2.5) +
      glint(36, 38, 4, 11, 15),
  },
  letter: {
    color: '#fff1d0',
    // The lines of the flap meet at (50, 56), and the seal is centred on that point.
    draw: color =>
      solid(box(10, 24, 80, 56, 6), color) +
      line('M14 28l36 28 36-28M14 76l26-24M86 76L60 52', '#c9a06a', 3.5) +
      solid(oval(50, 56, 10), RED, 2.5),
  },
  gear: {
    color: STEEL,
    // Each bar passes through the centre and makes two teeth, so four bars in steps of 45 give
    // eight. The teeth reach 44 from the centre and the disc 31, which leaves 13 of each tooth
    // visible.
    draw: color =>
      [0, 45, 90, 135]
        .map(turn => put({ x: 50, y: 50, turn }, solid(box(-9, -44, 18, 88, 4), color)))
        .join('') +
      ball(50, 50, 31, color) +
      ball(50, 50, 13, '#5a5480'),
  },
  castle: {
    color: '#d9cdea',
    // The rows mix numbers and text, so each value has the type of both; `Number` and `String`
    // only narrow it again. The towers all end at y = 86, so one that starts at 44 is 42 high and
    // the middle one 58. The wall follows and covers their feet.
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
  crown: {
    color: GOLD,
    // The red jewels sit 2 above the three points of the outline, at (12, 30), (50, 18) and (88,
    // 30).
    draw: color =>
      solid('M12 30l20 18 18-30 18 30 20-18-8 46H20z', color) +
      solid(box(18, 72, 64, 12, 4), shade(color, 0.12)) +
      [
        [12, 28],
        [50, 16],
        [88, 28],
      ]
        .map(([x, y]) => ball(x, y, 6, RED, 2.5))
        .join('') +
      ball(50, 60, 6.5, '#4db8f2', 2.5),
  },
  bag: {
    color: '#b8774a',
    // The cord lies where the lighter neck ends, at y = 32, and hides the joint with the sack.
    draw: color =>
      solid('M32 30c-22 18-28 58-6 60h48c22-2 16-42-6-60z', color) +
      solid('M30 14c8 4 12-2 20 2s12 0 20-2l-6 18H36z', light(color, 0.2)) +
      line('M32 32q18 6 36 0', GOLD, 6) +
      solid(star(50, 62, 13, 6), GOLD, 2.5),
  },
  swords: {
    color: STEEL,
    // The inner `put` tilts the sword and the outer one mirrors it, so the second is a true mirror
    // image and they cross at (50, 50). The mirrored one lies on top.
    draw: color =>
      [false, true]
        .map(flip =>
          put(
            { x: 50, y: 50, flip },
            put(
              { turn: 45 },
              solid(corners([-6, 18], [-6, -40], [0, -50], [6, -40], [6, 18]), color, 2.5) +
                solid(box(-4, 18, 8, 22, 3), WOOD, 2.5) +
                solid(box(-16, 14, 32, 8, 4), GOLD, 2.5),
            ),
          ),
        )
        .join(''),
  },
  cloak: {
    color: '#8a5bd0',
    // The collar comes after the folds and covers the upper edge of the cloth; the clasp closes it
    // in the middle.
    draw: color =>
      solid('M34 18c-12 14-22 44-24 66 14 8 22-4 40-2s26 10 40 2c-2-22-12-52-24-66z', color) +
      line('M38 34c-4 18-6 32-8 46M62 34c4 18 6 32 8 46M50 34v46', shade(color, 0.5), 3) +
      solid('M30 16c12 10 28 10 40 0l2 12c-14 10-30 10-44 0z', CREAM) +
      ball(50, 28, 7, GOLD, 2.5),
  },
});

export type ThingName = keyof typeof things;
/**
 * The cast is needed because `Object.keys` is typed as returning plain strings.
 */
export const thingNames = Object.keys(things) as ThingName[];
