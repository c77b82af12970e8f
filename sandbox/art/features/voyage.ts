/*
 * Draws the ship's parts, treasure maps, seas and icons of the voyage. Names carry the choice: a
 * part's use, type and look, a map cell's row and column, or a box's digit are read by position,
 * so the drawings depend on names keeping their form. Parts and map cells are drawn in the
 * coordinates of the whole ship or map and then cut out, which is what makes separate pictures fit
 * together.
 */
import { ball, box, flat, glow, line, oval, picture, put, solid, star, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

const FOAM = '#d9f4ff';
/** By the look of a part, which changes every second level. */
const WOODS = ['#b5763c', '#8a4a32', '#4a3a6a'];
const CLOTHS = ['#f6ead0', '#8fd0f0', '#e2574a'];
const METALS = ['#8a8fa8', '#d98a3a', '#f5b93b'];
/**
 * The digit in a box's name is used as the index, so box 1 takes '#b5763c' and place 0 only keeps
 * the count right.
 */
const BOXES = ['', '#b5763c', '#4d9cf2', '#a062e0', '#f5b93b'];

/** By part: its drawing in a ship of 180 by 160, and the square that its icon shows. */
const PARTS: Readonly<
  Record<number, readonly [draw: (look: number) => string, x: number, y: number, side: number]>
> = {
  1: [
    look =>
      solid('M148 104c14-6 16-18 10-28 10-8 20-2 20 6l-8 3c6 16-2 30-16 36z', METALS[look], 2) +
      ball(168, 80, 1.5, '#222222', 0),
    134,
    68,
    58,
  ],
  2: [
    look =>
      [56, 82, 108]
        .map(x => line(`M${x} 124l-12 22`, WOODS[0], 4) + solid(oval(x - 14, 149, 5, 8), CLOTHS[look], 2))
        .join(''),
    30,
    96,
    86,
  ],
  3: [
    look =>
      solid(box(18, 80, 38, 26, 4), WOODS[look], 2) +
      solid(box(14, 75, 46, 8, 3), METALS[look], 2) +
      ball(37, 93, 5, '#ffe08a', 2),
    6,
    60,
    62,
  ],
  4: [
    look =>
      solid(box(87, 10, 6, 96, 2), WOODS[0], 2) +
      solid('M60 24h62c12 22 12 44 0 66H60c10-22 10-44 0-66z', CLOTHS[look], 2) +
      flat(star(97, 57, 15, 7), METALS[look]) +
      solid('M90 4l-26 7 26 7z', '#e2574a', 2),
    40,
    0,
    108,
  ],
  5: [
    look =>
      put({ x: 128, y: 98, turn: -20 }, solid(box(-14, -7, 36, 14, 6), METALS[look], 2)) +
      ball(124, 105, 6, WOODS[1], 2),
    106,
    74,
    48,
  ],
  6: [
    look =>
      flat(oval(88, 143, 84, 12), FOAM, 0.5) +
      solid('M10 100c40 10 110 10 152-2-6 30-24 44-46 46H48c-22-2-34-20-38-44z', WOODS[look], 2.5) +
      line('M18 116c40 8 98 8 136-2', METALS[look], 4),
    0,
    32,
    174,
  ],
};

function shipPart(name: string): string {
  // 'style_4_2' means part 4 in look 2 at its place in the ship. The type must be 1 to 6, as
  // unpacking a missing entry throws, and looks index lists of three from 0.
  const [kind, type, look] = name.split('_');
  const [draw, x, y, side] = PARTS[Number(type)];
  const drawing = draw(Number(look));
  // The field is the whole ship at 2.5 times its size, so parts laid over each other line up.
  if (kind === 'style') return picture(450, 400, drawing, [180, 160]);
  // An icon moves the corner of the part's square to the origin and shows only that square: part 4
  // shifts by -40 and fills 128 with 108 units.
  return picture(128, 128, put({ x: -x, y: -y }, drawing), [side, side]);
}

/** None touches a side, so that the picture can be laid beside itself. */
function waves(width: number, top: number, bottom: number): string {
  // One wave goes in each full step of 26, so 310 to 620 holds 11. The multiplier spreads their
  // starts from 10 to at most width - 101, and a wave is 90 long, which keeps it off both sides.
  // The width must be more than 110.
  const count = Math.floor((bottom - top) / 26);
  return Array.from({ length: count }, (_, i) =>
    line(
      `M${10 + ((i * 263) % (width - 110))} ${top + 26 * i + 14}q15 12 30 0q15 12 30 0q15 12 30 0`,
      FOAM,
      3,
      0.3,
    ),
  ).join('');
}

/**
 * The water is painted after the air, so it cuts off the sun's glow, which reaches down to 420, at
 * the waterline of 300. The sun itself ends at 286.
 */
function horizon(sky: readonly [string, string], water: readonly [string, string], sun: string): string {
  const air = sweep(box(0, 0, 660, 300), ...sky) + glow(500, 250, 170, sun) + flat(oval(500, 250, 36), sun);
  const isle = flat('M20 300q50-70 100-30q40-30 90 30z', water[1], 0.7);
  return picture(660, 620, air + isle + sweep(box(0, 300, 660, 320), ...water) + waves(660, 310, 620));
}

/** One of the 16 cells of a map; its name is its row and column. */
const mapCell = (land: string, hills: string) => (name: string) => {
  // The outline is used twice: a broad pale line for the shallows, then the land over its inner
  // half.
  const coast = 'M70 130C60 60 170 30 230 70s130 10 120 100-10 160-110 170S40 340 60 250s20-70 10-120z';
  const map =
    flat(box(0, 0, 400, 400), '#e9d3a0') +
    line(coast, '#7fb6c4', 26, 0.6) +
    solid(coast, land, 2) +
    [
      [150, 130],
      [200, 150],
      [270, 140],
      [130, 270],
    ]
      .map(([x, y]) => solid(`M${x - 28} ${y + 20}l28-44 28 44z`, hills, 2))
      .join('') +
    [
      [90, 200],
      [116, 196],
      [142, 202],
      [168, 214],
      [192, 228],
      [216, 240],
      [242, 248],
    ]
      .map(([x, y]) => flat(oval(x, y, 4), '#7a3a2a'))
      .join('') +
    line('M262 236l30 30m0-30l-30 30', '#d8322a', 8) +
    solid(star(355, 355, 34, 9, 4), '#7a3a2a', 1);
  // The whole map of 400 is drawn for each cell and shifted so that one square of 100 shows, which
  // lets lines run on across cells. Name '21' is row 2, column 1, and shifts by -100 and -200.
  return picture(160, 160, put({ x: -100 * Number(name[1]), y: -100 * Number(name[0]) }, map), [100, 100]);
};

/**
 * It is rooted near x = 0, so the whirl can place one at 24 and a flipped one at 176, evenly about
 * its middle of 100.
 */
const tentacle = solid('M0 130C-26 90 10 60-8 20c34 24 18 66 36 110z', '#8a5ad0', 2.5);
const ripples = (x: number, y: number, r: number) => flat(oval(x, y, r, r * 0.35), FOAM, 0.45);
const cover =
  solid(box(3, 3, 94, 94, 8), '#8a5a3a', 1.5) +
  line(oval(50, 50, 26), '#e9d3a0', 2, 0.5) +
  flat(star(50, 50, 34, 8, 4), '#e9d3a0', 0.7);

/**
 * In 'dhh_box4_1' the character at index 7 is the box's digit, and 4 gets the golden chest. The
 * eye is struck through only when the name ends in 'nosee', so that check relies on a name without
 * its extension.
 */
export const pictures: readonly PictureRule[] = [
  [/onepiece\/boat_part\//, shipPart],
  [/treasure_map\/palms\//, mapCell('#9cc46a', '#5a9a4a')],
  [/treasure_map\/ashes\//, mapCell('#b8a090', '#6a5560')],
  [
    /dhh_bg1/,
    () => picture(720, 1600, sweep(box(0, 0, 720, 1600), '#2f8fc8', '#173f82') + waves(720, 0, 1600)),
  ],
  [/dhh_bg2/, () => horizon(['#5a9ae0', '#ffd9a8'], ['#3fa0d0', '#1d4f94'], '#fff3c0')],
  [/dhh_bg3/, () => horizon(['#1d1745', '#6a4a8a'], ['#2a5a8a', '#12204a'], '#d8d0ff')],
  [/dhh_box\d_1/, (name, seed) => icon(thing(name[7] === '4' ? 'chest-gold' : 'chest', seed), 300)],
  [
    /dhh_box\d_2/,
    name =>
      icon(glow(50, 50, 50, BOXES[Number(name[7])]) + flat(star(50, 50, 50, 22, 12), '#ffe08a', 0.4), 300),
  ],
  [
    /voyage\/whirl/,
    () =>
      picture(
        200,
        170,
        ripples(100, 132, 96) + put({ x: 24 }, tentacle) + put({ x: 176, flip: true }, tentacle),
      ),
  ],
  [
    /voyage\/raft/,
    () =>
      picture(
        160,
        70,
        ripples(80, 40, 78) + [34, 22].map(y => solid(box(20, y, 120, 16, 8), WOODS[0], 2)).join(''),
      ),
  ],
  [/voyage\/cover/, () => icon(cover, 160)],
  [
    /gvg_icon_(no)?see/,
    name =>
      icon(
        solid('M6 50Q50 6 94 50Q50 94 6 50z', FOAM) +
          ball(50, 50, 17, '#3f8fe0') +
          (name.endsWith('nosee') ? line('M20 82L80 18', '#e2574a', 8) : ''),
      ),
  ],
  [/voyage\/(chest|map|gift|scroll|letter)/, (name, seed) => icon(thing(name, seed))],
];
