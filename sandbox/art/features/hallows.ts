/*
 * Paints a bright sky above the clouds, a shrine with columns, a pedestal and a separate layer of
 * clouds. The two scenes are built from back to front out of shared pieces: rays for the light,
 * clouds for groups of one colour, and column for the shrine's sides. The remaining rules draw
 * icons, with the thing's name taken straight from the picture's.
 */
import { box, flat, glow, line, oval, picture, put, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, sky, stars } from '../scenery';

const MARBLE = '#e9def8';
const GOLD = '#ffd97a';

/**
 * One colour and opacity serve the whole group, and later places overlap earlier ones.
 */
const clouds = (
  color: string,
  alpha: number,
  ...places: (readonly [x: number, y: number, scale: number])[]
) => places.map(([x, y, scale]) => put({ x, y, scale }, cloud(color, alpha))).join('');

/**
 * Five thin wedges fan out from one point in steps of 25 degrees. They are nearly transparent, so
 * whatever was painted before them still shows through.
 */
const rays = (x: number, y: number) =>
  [-50, -25, 0, 25, 50].map(turn => put({ x, y, turn }, flat('M0 0L-70 1300H70Z', '#fff3c0', 0.07))).join('');

/** Dawn above the clouds. */
const heavens = () =>
  picture(
    720,
    1280,
    sky(720, 1280, '#2c2a78', '#e89ab4') +
      stars(720, 520, 36, 3) +
      rays(360, -40) +
      glow(360, 1150, 460, '#ffe2a0', 0.7) +
      mountains(720, 1280, 1120, 170, '#8a68b8', 5) +
      clouds('#ffffff', 0.25, [620, 130, 1], [60, 360, 1.2], [660, 700, 1.3]) +
      clouds('#ffe9f0', 0.85, [80, 1130, 2.2], [380, 1180, 2.6], [660, 1120, 2]),
  );

/**
 * Here x is the middle of the column. Its capital ends at 234 and its base begins at 622,
 * overlapping the shaft of 230 to 630, so no gap opens between the parts.
 */
const column = (x: number) =>
  solid(box(x - 26, 230, 52, 400, 4), '#9a86cc') +
  [-12, 0, 12].map(at => line(`M${x + at} 246V616`, '#6f5aa8', 3, 0.6)).join('') +
  solid(box(x - 40, 206, 80, 28, 6), '#b8a6e0') +
  solid(box(x - 40, 622, 80, 28, 6), '#b8a6e0');

/** The shrine in which one hallow floats. */
const shrine = () =>
  picture(
    720,
    1280,
    sky(720, 1280, '#1c1650', '#6a48a8') +
      stars(720, 620, 44, 9) +
      rays(392, -60) +
      glow(392, 400, 300, '#ffe2a0', 0.4) +
      line(oval(392, 390, 170), GOLD, 3, 0.45) +
      line(oval(392, 390, 186), GOLD, 1.5, 0.3) +
      sweep(box(0, 620, 720, 660), '#4a3888', '#241850') +
      column(60) +
      column(680) +
      solid(oval(392, 596, 200, 40), '#9a86cc') +
      solid(oval(392, 574, 156, 30), MARBLE) +
      line(oval(392, 572, 120, 20), GOLD, 3),
  );

/**
 * The jagged rock comes first, and the marble top then covers its upper edge.
 */
const pedestal = () =>
  picture(
    240,
    130,
    solid('M22 44L70 100L104 92L124 124L160 96L218 44Z', '#7a62b0') +
      solid(oval(120, 40, 102, 30), MARBLE) +
      line(oval(120, 38, 72, 18), GOLD, 3),
  );

/**
 * The escaped dots keep hallows_bg1 apart from hallows_bg1_1, which holds clouds alone without a
 * sky behind them.
 */
export const pictures: readonly PictureRule[] = [
  [/hallows_bg1\./, heavens],
  [/hallows_bg1_1\./, () => picture(720, 1280, clouds('#ffffff', 0.35, [600, 450, 1.1], [90, 660, 0.9]))],
  [/hallows_bg2\./, shrine],
  [/hallows_sq_di3\./, pedestal],
  [/hallows_sq_di\./, () => icon(glow(50, 50, 50, '#9a7aff', 0.8) + line(oval(50, 50, 42), GOLD, 1.5))],
  [/^icon\/holy\//, (name, seed) => icon(thing(name, seed))],
];
