import {
  ball,
  box,
  corners,
  flat,
  glow,
  ground,
  light,
  line,
  mix,
  oval,
  picture,
  put,
  solid,
  sweep,
} from './draw';
import { thing } from './icons';
import type { Draw } from './pictureRule';
import { bush, chance, cloud, hills, mountains, pine, stars, tree } from './scenery';

// What lies behind a page, or at the head of a window: one sight in an evening land. All are dark enough for light texts.

/** The top of the sky, its horizon, and the land. */
const evenings = {
  violet: ['#241a58', '#8a58a8', '#3c2f72'],
  rose: ['#34184e', '#c4627a', '#54305e'],
  ember: ['#2c1234', '#c85a3c', '#4e2840'],
  amber: ['#33204e', '#cf8a4a', '#5c3c4c'],
  blue: ['#141c52', '#4a78c0', '#263a74'],
  teal: ['#12264a', '#3a9a9c', '#1e4a5c'],
  green: ['#16284a', '#6a9c62', '#24503f'],
} as const;

export interface Setting {
  evening: keyof typeof evenings;
  /** Stands on its origin, and is about 220 high. */
  sight?: string;
  /** Flags and lamps hang over the place. */
  isFestive?: boolean;
  /** Much stands before it, so it keeps back. */
  isQuiet?: boolean;
  /** How far down the place lies, of the height: models stand there. Otherwise it lies near the foot. */
  placeAt?: number;
}

const NIGHT = '#150e30';
const STONE = '#b0a8cc';
const FLAGS = ['#e2574a', '#f5b93b', '#4fc07f', '#4d9cf2', '#f08ab8'];

/** A thing, large, on a round stone. */
export const monument = (name: string) =>
  ground(0, 4, 140) +
  solid(oval(0, -8, 112, 26), mix(STONE, NIGHT, 0.25)) +
  solid(oval(0, -24, 88, 20), STONE) +
  glow(0, -116, 150, '#ffe08a', 0.7) +
  put({ x: -95, y: -204, scale: 1.9 }, thing(name, 0));

/** A sight between two smaller ones. */
export const between = (left: string, middle: string, right: string) =>
  put({ x: -185, y: -16, scale: 0.62 }, left) + put({ x: 185, y: -16, scale: 0.62 }, right) + middle;

export function backdrop(setting: Setting, width = 720, height = 1280): Draw {
  return (_, seed) => {
    const { sky, land, plants, place } = landscape(setting, width, height, seed);
    const veil = flat(box(0, 0, width, height), NIGHT, setting.isQuiet ? 0.5 : 0.12);
    return picture(width, height, [sky, land, ...plants, place, veil].join(''));
  };
}

/**
 * A land without a sky, for a page with a ground of its own. It is four times as wide as a phone shows: in a desktop's
 * window it goes on to both sides, mirrored there so that it has no seams.
 */
export function openLand(setting: Setting, width: number, height: number): Draw {
  return (_, seed) => {
    const { land, plants, place } = landscape(setting, width, height, seed);
    const piece = `<svg width="${width}" height="${height}">${land}</svg>`;
    const middle = 1.5 * width;
    const sides = [-2, -1, 1, 2].map(step => {
      const flip = step % 2 !== 0;
      return put({ x: middle + (step + (flip ? 1 : 0)) * width, flip }, piece + plants[1] + plants[2]);
    });
    return picture(4 * width, height, sides.join('') + put({ x: middle }, piece + plants.join('') + place));
  };
}

function landscape(
  { evening, sight = '', placeAt, isFestive }: Setting,
  width: number,
  height: number,
  seed: number,
) {
  const [top, horizon, land] = evenings[evening];
  // A strip has its sight at the right, and leaves the rest to texts.
  const isStrip = width > 2.4 * height;
  const scale = Math.min(height / 330, width / 560);
  const [x, y] = [
    width * (isStrip ? 0.78 : 0.5),
    placeAt ? height * placeAt : height - Math.max(height * 0.17, 30 * scale) * (isStrip ? 0.6 : 1),
  ];
  const skyline = y - 70 * scale;
  const leaves = mix(land, '#4fae8f', 0.3);
  const kinds = [pine(leaves), tree(leaves), bush(leaves)];
  const next = chance(seed);
  return {
    sky: [
      sweep(box(0, 0, width, skyline + 1), top, horizon),
      stars(width, skyline * 0.7, Math.round((width * skyline) / 16000), seed + 1),
      put({ x: width * 0.16, y: skyline - 330 * scale, scale }, cloud(light(horizon, 0.4), 0.16)),
      put({ x: width * 0.86, y: skyline - 230 * scale, scale: scale * 0.8 }, cloud(light(horizon, 0.4), 0.2)),
    ].join(''),
    land: [
      glow(x, skyline, 330 * scale, light(horizon, 0.5), 0.6),
      mountains(width, height, skyline, 150 * scale, mix(land, horizon, 0.4), seed),
      hills(width, height, skyline + 14 * scale, 36 * scale, mix(land, horizon, 0.12), seed + 2),
      hills(width, height, y - 26 * scale, 16 * scale, land, seed + 3),
    ].join(''),
    plants: [0.03, 0.13, 0.88, 0.98].map((across, i) =>
      put(
        { x: width * across, y: y - 22 * scale, scale: scale * (0.7 + next() * 0.4) },
        kinds[(seed + i) % 3],
      ),
    ),
    place: put(
      { x, y, scale },
      flat(oval(0, 0, 230, 34), light(horizon, 0.3), 0.22) + (isFestive ? bunting() : '') + sight,
    ),
  };
}

/** Two lamp posts, and a string of flags between them. */
function bunting(): string {
  const [half, top, sag] = [250, -290, 44];
  const flags = Array.from({ length: 13 }, (_, i) => {
    const along = (i - 6) / 7;
    const at = { x: along * half, y: top + sag * (1 - along ** 2), turn: -along * 18 };
    return put(at, solid(corners([-13, 0], [13, 0], [0, 28]), FLAGS[i % FLAGS.length], 2));
  });
  const posts = [-half, half].map(
    x =>
      solid(box(x - 4, top, 8, -top, 3), '#7a4a2c', 2) +
      glow(x, top - 8, 54, '#ffd27a') +
      ball(x, top - 8, 12, '#ffe08a', 2),
  );
  return (
    line(`M${-half} ${top}q${half} ${2 * sag} ${2 * half} 0`, '#e8d0b0', 2) + flags.join('') + posts.join('')
  );
}
