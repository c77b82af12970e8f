/*
 * Draws plants, animals, raw materials and sky shapes as SVG strings, one draw function for each
 * name. Outlines are hand-written paths or point lists, and repeated details such as spots, petals
 * and toes come from small coordinate tables that are mapped to markup and joined. The join with
 * an empty string matters, since adding a bare array to a string would put commas between the
 * pieces. Details tinted with shade or light derive from the passed colour and follow it when a
 * thing is recoloured. The key star and the imported function star don't clash, because an object
 * key creates no variable.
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
import { CREAM, GOLD, LEAF, type Things, WOOD } from './materials';

/** What grows, shines and falls from the sky. */
export const nature = {
  apple: {
    color: '#e2574a',
    // The points mirror each other about x = 50, such as 66,29 and 34,29, so move them in pairs to
    // keep the apple even. The stem starts at 50,36, the dent at the top.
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
  mushroom: {
    color: '#e2574a',
    // The stem comes first so that the cap hides its upper end. The spots are x, y and radius, and
    // nothing clips them to the cap, so a new one has to fit inside by its own numbers.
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
  feather: {
    color: '#f6f0ff',
    draw: color =>
      solid('M20 86C22 46 44 16 84 12c2 28-12 56-46 62z', color) +
      line('M14 92C30 62 48 40 74 22', '#8a6fae', 3) +
      line('M42 54l-2-20M54 42l2-18M46 60l20-4M34 66l-4-14', '#b8a3d6', 2.5),
  },
  egg: {
    color: '#8fd0a8',
    // Rows are x, y and radius. The height is 0.9 of the width, so the first spot measures 7 by
    // 6.3.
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
    // Five petals at steps of 360 / 5 = 72 degrees. The oval is set 18 above the origin before the
    // turn, so turning swings it around the flower's centre. A petal runs from 3 to 33 away from
    // that centre, and the gold ball of radius 10, drawn last, covers the inner ends.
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
    // All parts of a log are offsets from its upper left corner, so a row in the table moves the
    // whole log. The cut end is centred at x + 56, y + 12, which for 10,56 is 66,68, and its
    // height radius of 12 is half the log's 24.
    draw: color =>
      [
        [10, 56],
        [26, 30],
      ]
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
    // Each nugget is a diamond built around its centre: 36,64 gives the corners 36,54, 45,64,
    // 36,74 and 27,64. The lit facet reuses two corners of the rock, 28,30 and 56,20, so they have
    // to move together.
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
  heart: {
    color: '#ee5f7e',
    // Only the first curve uses absolute coordinates; the others are relative, so changing one
    // shifts all that follow. Their steps add up to end at 50,86, the tip where the path began.
    draw: color =>
      solid(
        'M50 86C20 64 10 50 10 34c0-14 10-22 21-22 9 0 15 5 19 12 4-7 10-12 19-12 11 0 21 8 21 22 0 16-10 30-40 52z',
        color,
      ) + glint(29, 29, 8, 5),
  },
  flame: {
    color: '#f2792f',
    // The glow goes first to stay behind the fire. The inner flame keeps its own yellow whatever
    // colour is passed, and its 0 overrides the default that solid uses for the outer one.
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
    // The hollow of the crescent reaches in to 40,44, which leaves room for the little star, 64 to
    // 84 across.
    draw: color =>
      glow(50, 50, 48, color, 0.4) +
      solid('M62 10C34 8 14 28 14 52s20 40 42 38c14-1 24-8 30-18-26 8-46-6-46-28 0-14 8-28 22-34z', color) +
      solid(star(74, 32, 10, 4.5), '#ffffff', 2),
  },
  sun: {
    color: '#f9b233',
    // Twelve rays with an inner radius of 30 surround a disc of 25, so a lighter ring of 5 stays
    // visible between them.
    draw: color =>
      solid(star(50, 50, 46, 30, 12), light(color, 0.15)) +
      ball(50, 50, 25, color) +
      line('M42 46v3M58 46v3M41 57q9 8 18 0', '#7a3f1c', 4),
  },
  paw: {
    color: '#8a6a58',
    // Toes are x, y and turn, with mirrored places and opposite turns. Unlike the flower's petals,
    // the oval is centred on 0,0, so a toe tilts where it stands instead of swinging around a
    // point.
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
  fish: {
    color: '#6fb7e8',
    draw: color =>
      solid('M70 50l22-20c2 14 2 26 0 40z', shade(color, 0.15)) +
      solid('M10 52c10-24 44-32 66-2-20 28-54 28-66 2z', color) +
      solid('M44 30c8-10 18-10 24-8-2 8-6 12-10 16z', shade(color, 0.2)) +
      flat(oval(28, 46, 5), '#ffffff') +
      flat(oval(27, 46, 2.8), '#2c1640') +
      line('M42 40q8 11 0 22', light(color, 0.8), 3),
  },
} satisfies Things;
