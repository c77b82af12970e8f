/*
 * Paints a temple hall and a stone altar, along with the strips, bowl and symbols that go with
 * them. Both scenes place their pedestals at fixed points, larger ones lower down and so nearer to
 * the viewer. Columns, pedestals and standing stones are small helpers that return drawing parts,
 * and the scenes add them after the sky and ground they stand on. The altar is drawn as if 720
 * wide and then shifted by 1080, which brings its middle, 360, to 1440, the middle of 2880.
 */
import { ball, box, corners, flat, glow, line, oval, picture, put, solid, star, sweep } from '../draw';
import { icon } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, stars } from '../scenery';

// The scenes of the pantheon and of the sacrifice altar.

const MARBLE = '#e6dcf2';
const STONE = '#6f6a9c';

/**
 * The shaft runs from y 250 to 520 around the given x. The two wider blocks come last and cover
 * its ends, and the grooves stop short at 262 and 508.
 */
const column = (x: number) =>
  solid(box(x - 22, 250, 44, 270), MARBLE, 2) +
  [-10, 0, 10].map(dx => line(`M${x + dx} 262V508`, '#a99cc8', 2, 0.6)).join('') +
  solid(box(x - 32, 236, 64, 18, 4), MARBLE, 2) +
  solid(box(x - 32, 504, 64, 18, 4), MARBLE, 2);

/**
 * The stone oval lies 10 lower and is drawn first, so its lower edge shows as the thickness of the
 * slab. The factor 0.26 flattens the circle as seen from the side: a radius of 86 is about 22
 * high.
 */
const pedestal = (x: number, y: number, radius: number, color: string) =>
  solid(oval(x, y + 10, radius, radius * 0.26), STONE, 2) +
  solid(oval(x, y, radius, radius * 0.26), color, 2);

/**
 * The parts overlap on purpose. The beam, down to 238, covers the column tops at 236; the floor,
 * from 520, covers their feet, which end at 522; and the last dark box starts at 1279, one unit
 * inside the box above it, so no seam shows.
 */
const temple = () =>
  picture(
    720,
    1680,
    sweep(box(0, 0, 720, 540), '#231a5c', '#e8a27a') +
      stars(720, 260, 30, 4) +
      glow(360, 400, 280, '#ffe6a8', 0.8) +
      put({ x: 110, y: 430 }, cloud('#ffe0d0', 0.5)) +
      put({ x: 620, y: 380, scale: 0.8 }, cloud('#ffe0d0', 0.5)) +
      put({ alpha: 0.85 }, [120, 260, 460, 600].map(column).join('')) +
      solid(corners([60, 214], [360, 124], [660, 214]), '#c9b8e8', 2) +
      solid(box(60, 210, 600, 28, 4), MARBLE, 2) +
      solid(star(360, 178, 24, 11, 8), '#ffd75a', 2) +
      sweep(box(0, 520, 720, 180), '#9c8cc8', '#3c2f78') +
      pedestal(59, 540, 54, MARBLE) +
      pedestal(661, 540, 54, MARBLE) +
      pedestal(187, 558, 68, MARBLE) +
      pedestal(520, 558, 68, MARBLE) +
      pedestal(347, 576, 86, '#ffe08a') +
      sweep(box(0, 700, 720, 580), '#241b52', '#150f36') +
      flat(box(0, 1279, 720, 401), '#150f36'),
  );

/**
 * The height is measured up from the foot at y 380. For 110 the stone begins at 270 and the glow
 * is centred at 300, so it stays 30 below the top whatever the height.
 */
const menhir = (x: number, height: number) =>
  solid(box(x - 26, 380 - height, 52, height, 22), '#4a5a88', 2) + glow(x, 410 - height, 26, '#8fe8ff', 0.8);

/** The altar in its land, which is wide enough for a desktop. */
const altar = () =>
  picture(
    2880,
    650,
    sweep(box(0, 0, 2880, 400), '#101c48', '#2f7a8c') +
      stars(2880, 280, 160, 9) +
      mountains(2880, 400, 350, 90, '#1c3560', 5) +
      sweep(box(0, 370, 2880, 280), '#2f5a6c', '#1a2848') +
      put(
        { x: 1080 },
        glow(360, 230, 210, '#8fe8ff', 0.45) +
          menhir(40, 110) +
          menhir(680, 100) +
          solid(oval(360, 500, 400, 135), '#4c5488', 2) +
          line(oval(360, 496, 290, 92), '#8fe8ff', 3, 0.4) +
          solid(box(326, 270, 68, 130, 8), STONE, 2) +
          pedestal(181, 410, 62, '#9a98c8') +
          pedestal(539, 410, 62, '#9a98c8') +
          pedestal(91, 556, 70, '#9a98c8') +
          pedestal(629, 556, 70, '#9a98c8') +
          pedestal(360, 580, 76, '#9a98c8'),
      ),
  );

/**
 * The bowl comes after the ball and hides it from y 54 down, so the ball, which reaches to 66,
 * seems to lie inside.
 */
const bowl = () =>
  icon(
    glow(50, 42, 46, '#8fe8ff', 0.9) +
      ball(50, 42, 24, '#5ab8f0') +
      solid('M10 54H90Q86 84 58 86L66 98H34L42 86Q14 84 10 54Z', '#f0b848'),
  );

/**
 * The dot in js_bg\. keeps the wide altar from matching js_bg1 and js_bg2. The first strip leaves
 * its upper 20 units empty and fades into #1a1c40, the colour that fills the second.
 */
export const pictures: readonly PictureRule[] = [
  [/wsd_bg/, temple],
  [/\/js_bg\./, altar],
  [/\/js_bg1/, () => picture(720, 44, sweep(box(0, 20, 720, 24), '#4c5488', '#1a1c40'))],
  [/\/js_bg2/, () => picture(720, 240, flat(box(0, 0, 720, 240), '#1a1c40'))],
  [/js_bowl/, bowl],
  [
    /js_potential/,
    () =>
      icon(glow(50, 50, 50, '#e0a8ff') + ball(50, 50, 30, '#b06cf0') + flat(star(50, 50, 16, 7), '#ffffff')),
  ],
  [/tianming_up/, () => icon(solid(star(50, 52, 44, 20), '#ffd75a'))],
];
