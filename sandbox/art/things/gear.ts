/*
 * Builds the SVG markup of worn and wielded things as plain strings. Each entry pairs a default
 * colour with a draw function that adds up the pieces from the draw helpers, so later pieces paint
 * over earlier ones and the order of the terms is the stacking order. The passed colour tints the
 * main part, while fixed materials such as GOLD and WOOD stay as they are. No state is shared
 * between calls. The closing satisfies checks the shape but keeps the literal keys, from which
 * index.ts derives ThingName.
 */
import { ball, box, corners, flat, glint, glow, light, line, oval, put, shade, solid, star } from '../draw';
import { CREAM, GOLD, RED, STEEL, type Things, WOOD } from './materials';

/** What heroes wear and fight with. */
export const gear = {
  sword: {
    color: STEEL,
    // Drawn upright around 0,0, then turned and moved to the middle. The turn is also what makes
    // it fit: the tip lies 54 from the centre, so upright it would reach y = -4, while at 45
    // degrees it extends only about 38 along each axis. The guard comes after blade and grip to
    // cover their joint at 18 to 20.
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
  swords: {
    color: STEEL,
    // The flip is in the outer put so that it mirrors a sword already turned. The upright sword is
    // its own mirror image about x = 0, so mirroring it before the turn would lay both copies on
    // the same spot.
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
  bow: {
    color: '#c07a3a',
    // The stave is one path stroked twice, 12 wide in dark and then 7 wide in colour, which leaves
    // a rim of 2.5 on both sides. Change both path strings together, and keep their ends at 72,12
    // and 72,88, where the string is tied.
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
    draw: color =>
      put(
        { x: 46, y: 55, scale: 0.9, turn: 30 },
        solid(box(-4.5, -16, 9, 66, 4), WOOD) +
          solid('M-18-22c-8-16 0-28 8-32-2 12 0 16 10 18s12-6 10-18c8 4 16 16 8 32-10 10-26 10-36 0z', GOLD) +
          glow(0, -36, 24, color, 0.7) +
          ball(0, -36, 12, color),
      ),
  },
  hammer: {
    color: STEEL,
    // The head's box is stroked again after the gold bands, because they are laid over its edge.
    // Keep its numbers equal to those of the filled box.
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
    // The shading retraces the right half of the inner plate, from 50,21 round to 50,81, and z
    // closes it straight up the middle. A change to that half of the plate has to be made in both
    // paths.
    draw: color =>
      solid('M50 10c12 8 24 10 36 10 2 34-8 56-36 70C22 76 12 54 14 20c12 0 24-2 36-10z', GOLD) +
      solid('M50 21c8 6 17 8 26 8 1 25-6 41-26 52-20-11-27-27-26-52 9 0 18-2 26-8z', color, 2) +
      flat('M50 21c8 6 17 8 26 8 1 25-6 41-26 52z', shade(color), 0.35) +
      solid(star(50, 49, 16, 7), light(GOLD), 2),
  },
  helmet: {
    color: STEEL,
    draw: color =>
      solid('M50 16c-4-12 12-16 30-6-8 0-14 6-18 14z', RED) +
      solid('M16 62c-2-30 12-46 34-46s36 16 34 46l-4 22H62V58H38v26H20z', color) +
      solid(box(45, 22, 10, 40, 4), GOLD, 2) +
      line('M17 55h66', shade(color), 3) +
      glint(31, 34, 5, 9, 30),
  },
  armor: {
    color: '#7b8fd9',
    draw: color =>
      solid('M28 18l-18 12 6 24 12-4 2 36h40l2-36 12 4 6-24-18-12c-6 8-12 11-22 11s-16-3-22-11z', color) +
      line('M50 30v54M32 60h36', shade(color), 3) +
      solid(corners([50, 40], [59, 50], [50, 62], [41, 50]), GOLD, 2.5) +
      glint(31, 36, 3, 7, 15),
  },
  boots: {
    color: '#a8643c',
    // Here put only shifts a boot already drawn in field coordinates. The sole, 24 to 80, lands at
    // 14 to 70 and then at 38 to 94, with the second boot in front.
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
  cloak: {
    color: '#8a5bd0',
    draw: color =>
      solid('M34 18c-12 14-22 44-24 66 14 8 22-4 40-2s26 10 40 2c-2-22-12-52-24-66z', color) +
      line('M38 34c-4 18-6 32-8 46M62 34c4 18 6 32 8 46M50 34v46', shade(color, 0.5), 3) +
      solid('M30 16c12 10 28 10 40 0l2 12c-14 10-30 10-44 0z', CREAM) +
      ball(50, 28, 7, GOLD, 2.5),
  },
  ring: {
    color: '#e2574a',
    // The band is a stroked circle, not a filled one, so its middle stays open. Its top is at 62 -
    // 25 = 37, and the stone reaches down to 42 to cover it.
    draw: color =>
      line(oval(50, 62, 25), '#53301a', 14) +
      line(oval(50, 62, 25), GOLD, 8) +
      solid(corners([34, 22], [44, 10], [56, 10], [66, 22], [50, 42]), color) +
      flat(corners([44, 10], [56, 10], [50, 22]), '#ffffff', 0.6),
  },
  amulet: {
    color: '#4fc07f',
    draw: color =>
      line('M20 12c0 26 14 36 30 38 16-2 30-12 30-38', '#53301a', 8) +
      line('M20 12c0 26 14 36 30 38 16-2 30-12 30-38', GOLD, 4) +
      ball(50, 66, 22, GOLD) +
      ball(50, 66, 14, color, 2) +
      glint(45, 60, 4, 2.5),
  },
  crown: {
    color: GOLD,
    // The red balls sit 2 above the points of the outline at 12,30, 50,18 and 88,30, so moving a
    // point means moving its ball.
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
} satisfies Things;
