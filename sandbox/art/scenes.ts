/*
 * Composes two wide pictures from scenery, buildings and things: one full scene with the game's
 * name, and one low strip that takes its tint and its heap from the names passed in. Both list
 * their layers from back to front and join them into one string for `picture`. Seeds and positions
 * are fixed numbers, chosen together, so moving one layer can uncover the edge of another.
 */
import { castle, house, ship, temple, tower } from './buildings';
import { glow, mix, picture, put } from './draw';
import { cloud, grove, hills, island, mountains, pine, sky, stars, tree } from './scenery';
import { type ThingName, things } from './things';

// What lies behind the login screen and behind pages.

const dawn = { top: '#5a4bb8', bottom: '#ffc9a0', sun: '#ffe9b0', far: '#a487d0', grass: '#7cbf62' };

/** The name of the game, each letter a little out of line. */
function title(text: string): string {
  const style =
    'font-family="Trebuchet MS,Noto Sans,sans-serif" font-weight="900" font-size="130" text-anchor="middle"';
  const letters = [...text].map((letter, i) => {
    // Counted from the middle: the nine characters of "Idle Gods" run from -4 to 4, the space
    // included.
    const place = i - (text.length - 1) / 2;
    // The square lowers both ends into an arch. The last letter, at place 4, gets x = 312, y =
    // 51.2 and a turn of 9.6.
    const at = { x: place * 78, y: place ** 2 * 3.2, turn: place * 2.4 };
    const written = (attributes: string) => `<text ${style} ${attributes}>${letter}</text>`;
    // A wide dark outline, set 8 lower, then a cream one, then the coloured letter. The fill names
    // a gradient by its id, so the finished SVG must hold one with exactly that id.
    return put(
      at,
      written('fill="#2c1640" stroke="#2c1640" stroke-width="30" stroke-linejoin="round" y="8"') +
        written('fill="#fff1d0" stroke="#fff1d0" stroke-width="11" stroke-linejoin="round"') +
        written('fill="url(#sweep-ffd75e-ee7a3c)"'),
    );
  });
  return letters.join('');
}

/** Wide enough for a desktop; a phone sees the middle 650. */
export function loginScene(): string {
  const [width, height] = [2400, 1400];
  // The middle 650 runs from x = 875 to 1525. The large island, about 445 wide around 1200, and
  // the title fit into it; the two small islands show on wide screens only.
  return picture(
    width,
    height,
    [
      sky(width, height, dawn.top, dawn.bottom),
      stars(width, 420, 70, 3),
      glow(1200, 640, 760, dawn.sun, 0.9),
      put({ x: 420, y: 300, scale: 2 }, cloud('#fff3e6', 0.75)),
      put({ x: 2000, y: 240, scale: 1.7 }, cloud('#fff3e6', 0.65)),
      mountains(width, 1180, 960, 420, dawn.far, 5),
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
      put({ x: 1200, y: 240, scale: 0.62 }, title('Idle Gods')),
    ].join(''),
  );
}

/** Where the things of a heap lie, those behind first. */
const heap = [
  { x: 800, y: 28, scale: 1.35, turn: 0 },
  { x: 745, y: 62, scale: 1, turn: -14 },
  { x: 900, y: 62, scale: 0.95, turn: 14 },
  { x: 790, y: 108, scale: 0.7, turn: -8 },
  { x: 875, y: 108, scale: 0.7, turn: 10 },
];

/** Above a page: its things in a heap before hills. Nothing stands in a row, which would look like tabs. A phone sees the middle 720. */
export function shelf(names: readonly ThingName[]): string {
  // The first name sets the tint of the whole strip, so `names` must not be empty.
  const [width, height, evening] = [1440, 190, mix('#3c2c80', things[names[0]].color, 0.2)];
  const night = '#150e30';
  // Fewer than five names repeat: two of them fill the places as a, b, a, b, a. Names after the
  // fifth are not shown.
  const lying = heap.map((place, i) => {
    const { color, draw } = things[names[i % names.length]];
    return put(place, draw(color));
  });
  // The sky may end at 150 because the hills have their ridge points above that line and fill the
  // rest.
  return picture(
    width,
    height,
    [
      sky(width, 150, mix(evening, night, 0.5), mix(evening, '#ff9a7a', 0.45)),
      stars(width, 80, 30, 2),
      mountains(width, height, 130, 70, evening, 3),
      hills(width, height, 150, 22, mix(evening, night, 0.45), 5),
      ...[330, 660, 705, 1130].map((x, i) =>
        put({ x, y: 150, scale: 0.62 - (i % 2) * 0.16 }, pine(mix(evening, '#2f8a78', 0.4))),
      ),
      glow(870, 120, 230, '#ffc27a', 0.55),
      ...lying,
    ].join(''),
  );
}
