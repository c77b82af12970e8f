import { altar, townHall } from './buildings';
import { curve, flat, glow, light, line, mix, oval, type Point, picture, put, shade } from './draw';
import { bush, cloud, grove, hills, island, mountains, pine, sky, stars, tree } from './scenery';

/*
 * The town behind the main page. Far things are one picture; the ground under the buildings is another, so that it
 * grows with them when the player scrolls up.
 */

/** The colours of a time of day. */
const hours = [
  { top: '#3f95e6', bottom: '#cdeef7', sun: '#fff6cf', far: '#8fb4e0', grass: '#8ccb5c' },
  { top: '#6a3f9c', bottom: '#ffa57e', sun: '#ffd08a', far: '#a0608f', grass: '#97a64c' },
  { top: '#1d1f5c', bottom: '#6a66c0', sun: '#d5dcff', far: '#4a4a94', grass: '#3f7a6a' },
];
const NIGHT = 2;

const HEIGHT = 1920;
const HORIZON = 850;

/** The sky, the mountains and the meadows. A phone sees the middle 720. */
export function townScene(isWide: boolean, hour: number): string {
  const width = isWide ? 2500 : 1440;
  const middle = width / 2;
  const { top, bottom, sun, far, grass } = hours[hour % hours.length];
  const mist = (share: number) => mix(grass, far, share);
  const water = mix('#4db8f2', top, 0.3);
  /** A river that comes out of the mountains and grows on its way. */
  const river: Point[] = [
    [middle + 60, HORIZON + 34],
    [middle - 20, HORIZON + 56],
    [middle - 190, HORIZON + 74],
    [middle - 420, HORIZON + 100],
    [-60, HORIZON + 116],
    [-60, HORIZON + 190],
    [middle - 420, HORIZON + 158],
    [middle - 150, HORIZON + 104],
    [middle + 30, HORIZON + 60],
  ];
  return picture(
    width,
    HEIGHT,
    [
      sky(width, HORIZON + 60, top, bottom),
      hour === NIGHT ? stars(width, 700, 110, 7) : '',
      glow(middle + 210, 190, 430, sun, 0.95),
      hour === NIGHT ? flat(oval(middle + 210, 190, 54), '#fff6dc') : '',
      [
        [-520, 130, 1.5, 0.7],
        [-210, 330, 1.1, 0.6],
        [300, 480, 1.3, 0.65],
        [560, 250, 1.7, 0.75],
        [-380, 610, 1.6, 0.55],
      ]
        .map(([x, y, scale, alpha]) => put({ x: middle + x, y, scale }, cloud('#ffffff', alpha)))
        .join(''),
      mountains(width, HORIZON + 40, HORIZON - 40, 260, mix(far, bottom, 0.45), 21),
      mountains(width, HORIZON + 40, HORIZON + 20, 170, far, 9),
      hills(width, HEIGHT, HORIZON + 40, 50, mist(0.6), 6),
      grove(width, HORIZON + 36, 20, 26, 11, 0.3),
      hills(width, HEIGHT, HORIZON + 96, 44, mist(0.3), 3),
      line(curve(river), light(water, 0.6), 10, 0.7),
      flat(curve(river), water),
      hills(width, HEIGHT, HORIZON + 210, 60, grass, 14),
      patches(width, grass),
      // Whoever has a wide screen sees woods beside the town.
      put({ x: middle - 1250 }, grove(860, 1080, 800, 34, 2)),
      put({ x: middle + 390 }, grove(860, 1080, 800, 34, 5)),
    ].join(''),
  );
}

/** Meadows in several greens, smaller with the distance. */
function patches(width: number, grass: string): string {
  return Array.from({ length: 26 }, (_, i) => {
    const y = 1110 + i * 31;
    const size = 0.5 + (y - 1110) / 800;
    const x = (i * 617) % width;
    return flat(oval(x, y, 130 * size, 26 * size), i % 2 ? light(grass) : shade(grass), 0.22);
  }).join('');
}

/** Where the buildings stand: those above on islands in the sky, those below around the town hall. */
const islands: readonly Point[] = [
  [360, 242],
  [240, 392],
  [480, 392],
  [360, 552],
  [198, 748],
  [392, 748],
];
const squares: readonly Point[] = [
  [210, 1004],
  [514, 1024],
  [360, 1114],
  [206, 1244],
  [514, 1244],
  [206, 1554],
  [514, 1554],
];
const hall: Point = [371, 1392];
const summons: Point = [360, 1712];
/** Which islands and squares a way joins. */
const bridges = [
  [0, 1],
  [0, 2],
  [1, 3],
  [2, 3],
  [3, 4],
  [3, 5],
];

const SAND = '#f2ddb0';

/** The ground of the town, with the two buildings that never change. */
export function townGround(): string {
  const [x, y] = hall;
  const street: Point[] = [[368, 1930], summons, [330, 1560], hall, [400, 1250], [360, 1114]];
  const lanes = squares.map(([left, up]): Point[] => [
    [left, up],
    [(left + x) / 2, up + 34],
    [x - 4, up + 20],
  ]);
  const paved = (color: string, width: number) =>
    [street, ...lanes].map(way => line(curve(way, false), color, width)).join('');
  const square = ([left, up]: Point, size = 1) =>
    flat(oval(left, up, 112 * size, 32 * size), shade(SAND, 0.4)) +
    flat(oval(left, up - 4, 106 * size, 28 * size), SAND);
  return picture(
    720,
    HEIGHT,
    [
      bridges.map(([from, to]) => rainbow(islands[from], islands[to])).join(''),
      islands.map(([left, up]) => put({ x: left, y: up + 8, scale: 0.62 }, island(''))).join(''),
      islands
        .map(([left, up], i) => put({ x: left + (i % 2 ? 62 : -66), y: up + 46, scale: 0.42 }, cloud()))
        .join(''),
      paved(shade(SAND, 0.4), 50),
      paved(SAND, 40),
      squares.map(place => square(place)).join(''),
      flat(oval(squares[0][0], squares[0][1] - 4, 92, 22), '#4db8f2'),
      square(hall, 1.5),
      square(summons, 1.4),
      greens(),
      put({ x, y, scale: 0.66 }, townHall()),
      put({ x: summons[0], y: summons[1], scale: 0.7 }, altar()),
    ].join(''),
  );
}

/** A way for those who don't look down. */
function rainbow([x1, y1]: Point, [x2, y2]: Point): string {
  const colors = ['#ff8f7e', '#ffd75a', '#8fe08a', '#7fc8ff'];
  return colors
    .map((color, i) =>
      line(
        `M${x1} ${y1 + i * 5}Q${(x1 + x2) / 2} ${Math.min(y1, y2) - 30 + i * 5} ${x2} ${y2 + i * 5}`,
        color,
        6,
        0.75,
      ),
    )
    .join('');
}

function greens(): string {
  const kinds = [tree(), bush(), pine(), tree('#f0a0b8'), bush('#9ad06a')];
  const places: Point[] = [
    [40, 1020],
    [26, 1130],
    [688, 1150],
    [150, 1130],
    [590, 1130],
    [36, 1390],
    [686, 1400],
    [140, 1410],
    [590, 1420],
    [40, 1640],
    [670, 1650],
    [130, 1760],
    [600, 1780],
    [60, 1870],
    [670, 1890],
    [210, 1880],
    [520, 1880],
  ];
  return places
    .map(([x, y], i) => put({ x, y, scale: 0.55 + (y - 1000) / 2200 }, kinds[i % kinds.length]))
    .join('');
}
