/*
 * Draws the sheet of a UI package and describes where each picture lies on it. The two are made by
 * separate calls that must agree, so both take their list from `picturesOf` and their positions
 * from `place`. The position follows from the index in that list alone; a new entry moves those
 * after it in sheet and description alike. Films are sets of frames that lie on the sheet as
 * ordinary pictures, and clips refer to them by name.
 */
import type { PackageArt, Sprite } from '../../src/platform/packageArt';
import { box, flat, glow, light, line, oval, picture, put, solid } from './draw';
import * as battleRoyale from './features/battleRoyale';
import { icon, qualities, sexSign, thing } from './icons';
import { things } from './things';

// Pictures that belong to UI packages: one sheet for each package, and a file that tells where they are.

const CELL = 128;
const COLUMNS = 8;

/**
 * A larger number lifts the tips of both wings: they lie at a height of 58 - wing, so 58 for 0 and
 * 32 for 26.
 */
const bird = (wing: number) =>
  solid(`M50 54C36 ${54 - wing} 22 ${50 - wing} 8 ${58 - wing}c12 2 26 10 34 14z`, '#ffffff', 2.5) +
  solid(`M50 54c14 ${-wing} 28 ${-4 - wing} 42 ${4 - wing}-12 2-26 10-34 14z`, '#ffffff', 2.5) +
  solid(oval(50, 60, 13, 8), '#ffffff', 2.5);
/**
 * With age the puffs rise, grow and fade. Ages go up to 3 here, where the first still has an
 * opacity of 0.24; from 5 on it would be negative.
 */
const puff = (age: number) =>
  flat(oval(50 + age * 5, 80 - age * 16, 10 + age * 5), '#ffffff', 0.75 - age * 0.17) +
  flat(oval(44 + age * 3, 90 - age * 12, 8 + age * 4), '#ffffff', 0.6 - age * 0.14);
const shine = (share: number) =>
  glow(50, 50, 20 + 26 * share, '#ffe08a', share) +
  put({ x: 50, y: 50, scale: share }, line('M0-40V40M-40 0H40', '#ffffff', 4));

/** Two lights that run around the frame of a precious icon. */
const runningLights = (quality: number) =>
  Array.from({ length: 12 }, (_, i) => {
    const frame = box(6.5, 6.5, 87, 87, 10);
    // The path counts as 100 long, and dash and gap together as 50, so each pattern shows twice
    // around the frame. Every step shifts it by 50 / 12, so after twelve steps it is back where it
    // began and the film loops without a jump. A length must stay below 50.
    const lights = (length: number, color: string, width: number) =>
      line(frame, color, width).replace(
        '/>',
        ` pathLength="100" stroke-dasharray="${length} ${50 - length}" stroke-dashoffset="${-(i * 50) / 12}"/>`,
      );
    const color = qualities[quality];
    return (
      line(frame, color, 4, 0.5) +
      lights(18, color, 5) +
      lights(12, light(color, 0.7), 3.5) +
      lights(5, '#ffffff', 2)
    );
  });

/**
 * Bird and light use their middle frame twice, to go back the way they came.
 */
const films = {
  bird: [0, 14, 26, 14].map(bird),
  smoke: [0, 1, 2, 3].map(puff),
  light: [0.3, 0.6, 1, 0.6].map(shine),
  quality5: runningLights(5),
  quality6: runningLights(6),
  quality7: runningLights(7),
  quality8: runningLights(8),
};

interface Content {
  /** The side of a picture in the atlas, and that of those which are smaller. */
  cell?: number;
  /**
   * By the picture's name. A size above the cell would reach into the neighbours.
   */
  sizes?: Readonly<Record<string, number>>;
  pictures?: Readonly<Record<string, string>>;
  clips?: Readonly<Record<string, keyof typeof films>>;
}

/**
 * In the clips of Z_qua_clip the number is one lower than the quality whose colour is shown:
 * QuaEffect_4 plays quality5.
 */
const contents: Readonly<Record<string, Content>> = {
  AppPreload: {
    pictures: {
      cj_icon_man: sexSign(1),
      cj_icon_women: sexSign(2),
      kaiji_fwq: thing('castle', 0),
      kaiji_jsbd: thing('key', 0),
      kaiji_gonggao: thing('scroll', 0),
      kaiji_kf: thing('heart', 0),
      gonggao_weihu1: things.moon.draw('#b9c6de'),
      gonggao_liuchang1: things.leaf.draw('#5fd06a'),
      gonggao_huobao1: things.flame.draw('#f2592f'),
    },
  },
  PageBattleRoyale: { cell: 256, pictures: battleRoyale.packagePictures, sizes: battleRoyale.packageSizes },
  Z_qua_clip: {
    clips: {
      QuaEffect_4: 'quality5',
      QuaEffect_5: 'quality6',
      QuaEffect_6: 'quality7',
      QuaEffect_7: 'quality8',
    },
  },
  Z_frameclip: {
    clips: {
      MovieClip18: 'bird',
      MovieClip22: 'light',
      MovieClip23: 'smoke',
      MovieClip24: 'light',
      MovieClip27: 'light',
      MovieClip28: 'smoke',
      MovieClip29: 'light',
      MovieClip30: 'light',
      MovieClip31: 'smoke',
      MovieClip32: 'light',
    },
  },
};

/** All pictures of a package, with those of its films. */
function picturesOf({ pictures = {}, clips = {} }: Content): [name: string, drawing: string][] {
  // The set keeps films that several clips share from being drawn again: the ten clips of
  // Z_frameclip need three films, so twelve frames.
  const frames = [...new Set(Object.values(clips))].flatMap(film =>
    films[film].map((drawing, i): [string, string] => [film + i, drawing]),
  );
  return [...Object.entries(pictures), ...frames];
}

function place({ cell = CELL, sizes }: Content, name: string, i: number) {
  const size = sizes?.[name] ?? cell;
  // Fills rows from the left: with cells of 128, index 9 lies at 128, 128. Smaller pictures keep
  // to the upper left of their cell.
  return [(i % COLUMNS) * cell, Math.floor(i / COLUMNS) * cell, size, size] as const;
}
/**
 * Only own keys count, so a name such as "constructor" gives an empty content like any unknown
 * package.
 */
const contentOf = (name: string) => (Object.hasOwn(contents, name) ? contents[name] : {});

export function packageFile(name: string): PackageArt {
  const content = contentOf(name);
  const sprites = picturesOf(content).map(([picture], i): [string, Sprite] => [
    picture,
    [`${name}_atlas0.png`, ...place(content, picture, i)],
  ]);
  // Frame names are built as in `picturesOf`, film and index, and must stay the same in both. Long
  // films run at the shorter interval.
  const clips = Object.entries(content.clips ?? {}).map(([clip, film]) => [
    clip,
    { interval: films[film].length > 4 ? 80 : 160, frames: films[film].map((_, i) => film + i) },
  ]);
  return { name, id: '', sprites: Object.fromEntries(sprites), clips: Object.fromEntries(clips) };
}

export function packageSheet(name: string): string {
  const content = contentOf(name);
  const { cell = CELL } = content;
  const drawings = picturesOf(content).map(([picture, drawing], i) => {
    const [x, y, size] = place(content, picture, i);
    // Drawings have a field of 100, so a size of 128 needs a scale of 1.28.
    return put({ x, y, scale: size / 100 }, drawing);
  });
  // Without drawings there would be no rows and a height of 0, so a small blank picture is
  // returned.
  if (!drawings.length) return icon('', 4);
  const rows = Math.ceil(drawings.length / COLUMNS);
  return picture(COLUMNS * cell, rows * cell, drawings.join(''));
}
