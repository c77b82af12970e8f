/*
 * Paints mountain scenes at sunset, a crag with crystals, and ledges for three rows. Both large
 * scenes share peaks, which returns loose shapes instead of a picture so that callers can add
 * their own foreground before wrapping the whole. The ledges have no background of their own and
 * leave the rest of the picture empty.
 */
import { box, corners, flat, glow, line, oval, picture, put, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, mountains, sky, stars } from '../scenery';

const ROCK = '#5a3c68';

/**
 * Only the sky and the foot of the mountains follow the height. The ranges stay at 640 and 760, so
 * the 1280 and 1760 high scenes show them in the same place.
 */
const peaks = (height: number) =>
  sky(720, height, '#2a1850', '#f08a5a') +
  stars(720, 360, 22, 6) +
  glow(360, 560, 380, '#ffc070', 0.55) +
  put({ x: 110, y: 330, scale: 1.3 }, cloud('#ffd0c0', 0.3)) +
  put({ x: 620, y: 420 }, cloud('#ffd0c0', 0.3)) +
  mountains(720, height, 640, 230, '#8a4c80', 2) +
  mountains(720, height, 760, 170, '#5e3670', 8);

/**
 * Drawn upwards from its foot at the origin, so x and y say where it stands. At scale 0.8 the tip
 * is 80 units above y.
 */
const crystal = (x: number, y: number, scale: number, color: string) =>
  put(
    { x, y, scale },
    glow(0, -40, 70, color, 0.5) + solid(corners([-20, 0], [-26, -60], [0, -100], [24, -56], [18, 0]), color),
  );

/** The crag on which one dragon sits. */
const lair = () =>
  picture(
    720,
    1280,
    peaks(1280) +
      sweep(box(0, 800, 720, 480), '#3c2650', '#1e1438') +
      solid(corners([70, 750], [30, 1000], [690, 1000], [650, 750]), ROCK) +
      solid(oval(360, 740, 292, 62), '#94689a') +
      line(oval(360, 738, 210, 40), '#ffd97a', 3, 0.6) +
      crystal(92, 748, 1, '#7fe0d8') +
      crystal(634, 752, 0.8, '#ff8ac0'),
  );

/** A ledge under each row of cards. */
const ledges = () =>
  picture(
    720,
    900,
    [
      [30, 284, 660],
      [30, 579, 660],
      [135, 872, 450],
    ]
      .map(
        ([x, y, width]) =>
          flat(box(x + 20, y + 10, width - 40, 18, 8), '#1e1438', 0.5) +
          solid(box(x, y, width, 20, 8), '#94689a'),
      )
      .join(''),
  );

export const pictures: readonly PictureRule[] = [
  [/\/jl_bg1\./, () => picture(720, 1760, peaks(1760) + mountains(720, 1760, 1120, 200, '#3c2650', 4))],
  [/\/jl_bg2\./, lair],
  [/\/jl_bg4\./, ledges],
  [/sys\/hallows_jn\./, (_, seed) => icon(thing('flame', seed))],
  [/sys\/jl_xl\./, (_, seed) => icon(thing('swords', seed))],
];
