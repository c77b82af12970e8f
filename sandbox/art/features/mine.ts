/*
 * Draws the pits, valley and sprite of the mines and the strips of land for the march. Colours and
 * finds come from small tables looked up by the picture's name, with the first pit or the meadow
 * as fallback. The seed shapes hills and things, so the same name and seed repeat the same
 * picture. Scenes are lists of parts joined from back to front, and moving a part in its list
 * changes what it hides.
 */
import { box, flat, glow, ground, light, oval, picture, put, shade, solid } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { bush, cloud, hills, mountains, pine, sky, stars, tree, WOOD } from '../scenery';

// The mines, and the lands through which the legion marches.

/** The rock of each kind of mine, and what is found in it. */
const pits = [
  ['#b98a6a', 'ore-orange'],
  ['#8d9ab8', 'ingot-silver'],
  ['#6f9f8a', 'gem-green'],
  ['#8f78b8', 'crystal-violet'],
] as const;

function pit(name: string, seed: number): string {
  // pit_3 takes index 2, the green rock with gem-green.
  const [rock, find] = pits[Number(name.at(-1)) - 1] ?? pits[0];
  const heap = (x: number, y: number, scale: number) => put({ x, y, scale }, thing(find, seed));
  // Coordinates count from the middle of the pit's foot, with negative y going up; the final put
  // moves that point to (140, 170). The timbers follow the dark entrance because they cover its
  // edges: it ends at 44 and the right post starts at 40. The crossbeam then covers the tops of
  // the posts.
  const drawing = [
    ground(0, 0, 136),
    solid('M-128 2c-6-60 18-98 52-110 10-34 48-58 84-44 40-6 64 20 70 50 34 14 52 54 46 104z', rock),
    flat('M-70-110c12-30 46-48 76-36 30-4 50 10 60 34-44-18-92-18-136 2z', light(rock, 0.4)),
    flat(box(-44, -84, 88, 86), '#241a3c'),
    glow(0, -34, 46, '#ffd27a', 0.6),
    solid(box(-54, -84, 14, 88, 3), WOOD),
    solid(box(40, -84, 14, 88, 3), WOOD),
    solid(box(-64, -98, 128, 18, 4), light(WOOD, 0.15)),
    heap(-124, -52, 0.6),
    heap(66, -42, 0.5),
  ];
  return picture(280, 200, put({ x: 140, y: 170 }, drawing.join('')));
}

function valley(seed: number): string {
  const [width, height] = [1440, 1280];
  // Each row of hills hides the lower part of the one before, and adding 1, 2 and 3 to the seed
  // keeps their outlines from repeating. The pines alternate between y 560 and 710 and come after
  // the hills, so none of them is buried.
  const drawing = [
    sky(width, height, '#1f1850', '#c9709a'),
    stars(width, 260, 40, seed),
    mountains(width, height, 330, 170, '#4a3a86', seed),
    hills(width, height, 390, 30, '#4a4a78', seed + 1),
    hills(width, height, 690, 26, '#3f3c6a', seed + 2),
    hills(width, height, 980, 20, '#322c58', seed + 3),
    ...[180, 330, 720, 1110, 1280].map((x, i) => put({ x, y: 560 + 150 * (i % 2), scale: 0.7 }, pine())),
  ];
  return picture(width, height, drawing.join(''));
}

/**
 * Drawn in a square of 100 and mirrored about x = 50. It depends on no seed, so it is built once.
 */
const sprite =
  glow(50, 54, 48, '#8fe8ff', 0.6) +
  solid('M50 20c22 0 30 18 30 36 0 20-12 34-30 34S20 76 20 56c0-18 8-36 30-36z', '#8fd8f0') +
  solid('M20 42c0-20 12-30 30-30s30 10 30 30h6v6H14v-6z', '#f5b93b') +
  solid(oval(50, 28, 8), '#fff6c8', 2) +
  flat(oval(39, 61, 4, 6) + oval(61, 61, 4, 6) + oval(50, 75, 6, 3), '#2c1f4a');

/** Sky, ground and what grows there. */
const lands: Readonly<Record<string, readonly [sky: string, ground: string, plant: () => string]>> = {
  meadow: ['#5aa8f0', '#7fbf5a', () => tree()],
  dunes: ['#e88a6a', '#dcb06a', () => bush('#9aa84a')],
  snow: ['#6a7ad0', '#c9d6f0', () => pine()],
};

/** Its right half mirrors the left, so that one strip joins the next. */
function land(name: string, seed: number): string {
  const [air, soil, plant] = lands[name] ?? lands.meadow;
  // Half of 720 is 360; the extra unit makes the two halves overlap in the middle, so no thin gap
  // shows between them.
  const [half, height] = [361, 1280];
  const ridge =
    hills(half, height, 250, 50, shade(soil, 0.35), seed) + hills(half, height, 300, 10, soil, seed + 1);
  // The same ridge is placed twice, the second time flipped from x = 720, so the left and right
  // borders have equal heights. The pale band runs from y 330 to 580 and holds the three dark
  // spots at 400, 470 and 540.
  const drawing = [
    sky(720, 320, air, light(air, 0.7)),
    put({ x: 420, y: 170, scale: 0.8 }, cloud()),
    ridge,
    put({ x: 720, flip: true }, ridge),
    flat(box(0, 330, 720, 250), light(soil, 0.3), 0.7),
    ...[110, 300, 570].map((x, i) => put({ x, y: 306 + 6 * i, scale: 0.6 }, plant())),
    ...[70, 330, 500].map((x, i) => flat(oval(x, 400 + 70 * i, 16, 5), shade(soil, 0.2))),
  ];
  return picture(720, height, drawing.join(''));
}

/**
 * pit and land take the name first and can stand here directly. valley takes just a seed, so it
 * needs the wrapper, or it would receive the name in its place.
 */
export const pictures: readonly PictureRule[] = [
  [/^comui\/mine\/pit_/, pit],
  [/^comui\/mine\/valley/, (_, seed) => valley(seed)],
  [/^comui\/mine\/sprite/, () => icon(sprite, 140)],
  [/^comui\/bg\/ck_bg/, () => picture(64, 64, flat(box(0, 0, 64, 64), '#322c58'))],
  [/^comui\/corps\//, land],
];
