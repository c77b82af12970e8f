import {
  box,
  curve,
  flat,
  glow,
  light,
  line,
  mix,
  oval,
  type Point,
  picture,
  put,
  shade,
  star,
  sweep,
} from './draw';
import {
  arena,
  bush,
  castle,
  chance,
  cloud,
  hills,
  house,
  island,
  mountains,
  pine,
  ship,
  sky,
  stall,
  temple,
  tower,
  tree,
} from './scenery';

// Whole landscapes: the login, the city, maps, and what lies behind pages.

/** The colours of a time of day. */
interface Hour {
  top: string;
  bottom: string;
  sun: string;
  far: string;
  grass: string;
}

const dawn: Hour = { top: '#5a4bb8', bottom: '#ffc9a0', sun: '#ffe9b0', far: '#a487d0', grass: '#7cbf62' };
const day: Hour = { top: '#4aa3e8', bottom: '#d8f2f5', sun: '#fff6cf', far: '#8fb4e0', grass: '#86c95a' };
const dusk: Hour = { top: '#6a3f9c', bottom: '#ff9f7a', sun: '#ffd08a', far: '#a0608f', grass: '#8a9f4a' };
const night: Hour = { top: '#1d1f5c', bottom: '#6a66c0', sun: '#d5dcff', far: '#4a4a94', grass: '#3f7a6a' };

/** The name of the game, each letter a little out of line. */
function title(x: number, y: number, text: string): string {
  const style =
    'font-family="Trebuchet MS,Noto Sans,sans-serif" font-weight="900" font-size="130" text-anchor="middle"';
  const letters = [...text].map((letter, i) => {
    const place = i - (text.length - 1) / 2;
    const at = { x: x + place * 78, y: y + place ** 2 * 3.2, turn: place * 2.4 };
    const written = (attributes: string) => `<text ${style} ${attributes}>${letter}</text>`;
    return put(
      at,
      written('fill="#2c1640" stroke="#2c1640" stroke-width="30" stroke-linejoin="round" y="8"') +
        written('fill="#fff1d0" stroke="#fff1d0" stroke-width="11" stroke-linejoin="round"') +
        written('fill="url(#sweep-ffd75e-ee7a3c)"'),
    );
  });
  return letters.join('');
}

function stars(width: number, height: number, count: number, seed: number): string {
  const next = chance(seed);
  return Array.from({ length: count }, () => {
    const [x, y, r] = [next() * width, next() * height, 2 + next() * 4].map(Math.round);
    return flat(star(x, y, r * 2, r * 0.6, 4), '#ffffff', 0.5 + next() / 2);
  }).join('');
}

/** Trees and bushes here and there on a strip of ground. */
function grove(width: number, y: number, depth: number, count: number, seed: number): string {
  const next = chance(seed);
  const kinds = [tree(), pine(), bush(), tree('#8cc24a'), bush('#9ad06a'), pine('#5aa05a')];
  return Array.from({ length: count }, () => ({
    x: next() * width,
    y: y + next() * depth,
    kind: next() * kinds.length,
  }))
    .sort((a, b) => a.y - b.y)
    .map(({ x, y: foot, kind }) =>
      put({ x, y: foot, scale: 0.8 + (foot - y) / depth / 2 }, kinds[Math.floor(kind)]),
    )
    .join('');
}

/** Wide enough for a desktop; a phone sees the middle 650. */
export function loginScene(): string {
  const [width, height] = [2400, 1400];
  return picture(
    width,
    height,
    [
      sky(width, height, dawn.top, dawn.bottom),
      stars(width, 420, 70, 3),
      glow(1200, 640, 760, dawn.sun, 0.9),
      put({ x: 420, y: 300, scale: 2 }, cloud('#fff3e6', 0.75)),
      put({ x: 2000, y: 240, scale: 1.7 }, cloud('#fff3e6', 0.65)),
      mountains(width, 1120, 960, 420, dawn.far, 5),
      put({ x: 330, y: 640, scale: 0.8 }, island(temple())),
      put(
        { x: 2080, y: 600, scale: 0.75 },
        island(put({ x: -50 }, tower()) + put({ x: 60 }, house('#5b7fd6'))),
      ),
      put(
        { x: 1200, y: 760, scale: 1.25 },
        island(castle() + put({ x: -150, y: 14 }, tree()) + put({ x: 150, y: 16 }, pine())),
      ),
      put({ x: 930, y: 800, scale: 1.2 }, cloud('#ffffff', 0.85)),
      put({ x: 1500, y: 850, scale: 1.5 }, cloud('#ffffff', 0.85)),
      put({ x: 1010, y: 560, scale: 0.5 }, ship()),
      hills(width, height, 1150, 110, mix(dawn.grass, dawn.far, 0.4), 8),
      hills(width, height, 1240, 110, dawn.grass, 12),
      grove(width, 1240, 130, 34, 4),
      put({ x: 1200, y: 240, scale: 0.62 }, title(0, 0, 'Idle Gods')),
    ].join(''),
  );
}

const hours = [day, dusk, night];

/** Behind the main city: meadows, a river and a road that leads up to the mountains. */
export function cityScene(wide: boolean, hour: number): string {
  const [width, height] = [wide ? 2500 : 1440, 1920];
  const { top, bottom, sun, far, grass } = hours[hour % hours.length];
  const middle = width / 2;
  const road: Point[] = [
    [middle - 60, 560],
    [middle + 120, 760],
    [middle - 130, 1040],
    [middle + 90, 1350],
    [middle - 40, 1960],
  ];
  return picture(
    width,
    height,
    [
      sky(width, 760, top, bottom),
      hours[hour % hours.length] === night ? stars(width, 400, 60, 7) : '',
      glow(middle + 260, 220, 420, sun, 0.9),
      put({ x: middle - 330, y: 210, scale: 1.5 }, cloud('#ffffff', 0.85)),
      put({ x: middle + 380, y: 320, scale: 1.2 }, cloud('#ffffff', 0.75)),
      mountains(width, 640, 520, 300, far, 9),
      hills(width, height, 600, 80, mix(grass, far, 0.45), 6),
      hills(width, height, 720, 60, grass, 3),
      line(
        curve(
          [
            [-40, 1120],
            [middle - 420, 1090],
            [middle - 40, 1180],
            [middle + 430, 1120],
            [width + 40, 1200],
          ],
          false,
        ),
        shade(grass, 0.3),
        118,
      ),
      line(
        curve(
          [
            [-40, 1120],
            [middle - 420, 1090],
            [middle - 40, 1180],
            [middle + 430, 1120],
            [width + 40, 1200],
          ],
          false,
        ),
        mix('#4db8f2', top, 0.3),
        96,
      ),
      line(
        curve(
          [
            [-40, 1110],
            [middle - 420, 1078],
            [middle - 40, 1166],
            [middle + 430, 1108],
            [width + 40, 1188],
          ],
          false,
        ),
        '#ffffff',
        5,
        0.5,
      ),
      line(curve(road, false), shade('#e8cf9a', 0.3), 128),
      line(curve(road, false), mix('#f2ddb0', top, hour ? 0.3 : 0), 108),
      grove(middle - 330, 700, 1150, 16, 2),
      put({ x: middle + 330 }, grove(middle - 330, 700, 1150, 16, 5)),
    ].join(''),
  );
}

/** The land of a chapter, by the colour of its ground. */
const lands = [
  { ground: '#86c95a', road: '#f2ddb0', sights: [tree(), house(), bush(), tree('#8cc24a')] },
  { ground: '#5fae7a', road: '#d9c48f', sights: [pine(), pine('#5aa05a'), tower(), bush('#4f9a5a')] },
  {
    ground: '#efc878',
    road: '#fff0cc',
    sights: [temple(), bush('#b8b04a'), tower('#e8a23c', '#f2dcb0'), stall()],
  },
  { ground: '#dbe9f7', road: '#ffffff', sights: [pine('#7fb0c4'), house('#5b7fd6'), pine('#9cc4d8')] },
  {
    ground: '#b07aa8',
    road: '#f0c8d0',
    sights: [castle('#8a5bd0'), tree('#e88ac0'), tree('#d06aa8'), tower('#8a5bd0')],
  },
  { ground: '#8fb0d8', road: '#f5ecd0', sights: [ship(), arena(), tree(), house('#4fae8f')] },
];

/** A map seen from above, with room in the middle for the stages. */
export function mapScene(seed: number, width = 720, height = 1280): string {
  const next = chance(seed + 11);
  const { ground, road, sights } = lands[seed % lands.length];
  const path = Array.from(
    { length: 7 },
    (_, i): Point => [width * (i % 2 ? 0.7 : 0.3) + next() * 60 - 30, height - (i - 0.3) * (height / 5.6)],
  );
  const sides = Array.from({ length: 12 }, (_, i) => {
    const y = 120 + (i * (height - 140)) / 12;
    return put(
      {
        x: i % 2 ? 40 + next() * 70 : width - 40 - next() * 70,
        y: y + next() * 40,
        scale: 0.6 + next() * 0.35,
      },
      sights[i % sights.length],
    );
  });
  const patches = Array.from({ length: 22 }, () =>
    flat(
      oval(next() * width, next() * height, 50 + next() * 80, 20 + next() * 30),
      next() < 0.5 ? light(ground) : shade(ground),
      0.18,
    ),
  );
  return picture(
    width,
    height,
    [
      sweep(box(0, 0, width, height), light(ground, 0.25), shade(ground, 0.2)),
      patches.join(''),
      line(curve(path, false), shade(road, 0.4), 62),
      line(curve(path, false), road, 48),
      line(curve(path, false), shade(road, 0.2), 4, 0.6).replace('/>', ' stroke-dasharray="4 26"/>'),
      sides.join(''),
    ].join(''),
  );
}

/** What lies behind a page: quiet, with a few stars. */
export function pageScene(seed: number, width = 720, height = 1280): string {
  const tints = ['#4a3f8f', '#5a3f88', '#3f4f94', '#6a3f7c', '#3f5f88'];
  const tint = tints[seed % tints.length];
  return picture(
    width,
    height,
    [
      sweep(box(0, 0, width, height), tint, shade(mix(tint, '#1d1740', 0.5), 0.2)),
      glow(width / 2, height * 0.25, width * 0.8, light(tint, 0.4), 0.5),
      stars(width, height, Math.round((width * height) / 22000), seed + 1),
    ].join(''),
  );
}
