/*
 * Draws the wheel of the treasure hunt, the beam that marks one of its wedges, and the page around
 * them. Disc and beam share the wedge, the middle and the picture size, so one fits exactly over
 * the other.
 */
import { backdrop } from '../backdrop';
import { dig } from '../buildings';
import { ball, box, corners, flat, glow, light, line, oval, picture, put, shade, solid, star } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

const GOLD = '#f5b93b';
const MIDDLE = 270;
/**
 * Its upper corners lie 250 from the origin at 22.5 degrees to either side of straight up, so it
 * spans 45 degrees and eight fill the circle.
 */
const wedge = 'M0 0L-95.7 -231A250 250 0 0 1 95.7 -231Z';
/**
 * Drawings are made around the origin, pointing up, then turned and moved to the middle: number 2
 * of 8 is turned by 90 degrees.
 */
const around = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) =>
    put({ x: MIDDLE, y: MIDDLE, turn: (360 * i) / count }, draw(i)),
  ).join('');

const disc = (color: string) => () =>
  picture(
    540,
    540,
    solid(oval(MIDDLE, MIDDLE, 266), GOLD) +
      around(8, i => flat(wedge, i % 2 ? shade(color, 0.45) : color) + line(wedge, GOLD, 3)) +
      around(24, i => ball(0, -258, 6, i % 2 ? '#fff6d8' : '#e2574a', 1)) +
      glow(MIDDLE, MIDDLE, 130, light(color), 0.8) +
      ball(MIDDLE, MIDDLE, 62, GOLD) +
      solid(star(MIDDLE, MIDDLE, 46, 20, 8), '#fff6d8'),
  );

const beam = (color: string) => () =>
  picture(
    540,
    540,
    around(
      1,
      () =>
        flat(wedge, color, 0.35) +
        line(wedge, '#ffffff', 6) +
        solid(corners([0, -122], [24, -58], [-24, -58]), '#e2574a'),
    ),
  );

export const pictures: readonly PictureRule[] = [
  [/TB_bg/, backdrop({ evening: 'amber', sight: dig(), isQuiet: true })],
  [/TB_turntable_1/, disc('#3f86c8')],
  [/TB_turntable_2/, disc('#9a4cc8')],
  [/TB_selection_2/, beam('#d8f6ff')],
  [/TB_selection_0/, beam('#ffe9a8')],
  [/TB_textbox/, () => picture(640, 160, flat(box(0, 0, 640, 160, 16), '#120d2c', 0.7))],
  [/TB_time/, (_, seed) => icon(thing('hourglass', seed))],
];
