/*
 * Puts heads together as SVG markup, plain strings joined from the back of the picture to the
 * front, so that later pieces cover earlier ones. A face's choices pick entries from tables of
 * hair, ears, moods and hats, whose fixed coordinates fit one head shape in a field of 100 by 100.
 * Most paired pieces are drawn for the left side and mirrored. The creatures are built once, while
 * the module loads, so the tables and constants they use must stay declared above them; function
 * declarations may stand below.
 */
import {
  ball,
  box,
  corners,
  curve,
  flat,
  glint,
  glow,
  ink,
  light,
  line,
  mix,
  oval,
  type Point,
  put,
  shade,
  solid,
  star,
  sweep,
} from './draw';
import { CREAM } from './things/materials';

/** What makes a face. All colours are "#rrggbb". */
export interface Face {
  skin: string;
  hair?: keyof typeof hairs;
  /**
   * Also colours the brows of a beardless face, in a darker shade, and the ears of a fox or bear,
   * so it matters even without hair.
   */
  hairColor?: string;
  eyes: string;
  /**
   * Has no effect on a face with a beard, which brings its own brows and mouth.
   */
  mood?: keyof typeof moods;
  /**
   * Round ears in the skin colour when left out.
   */
  ears?: keyof typeof ears;
  hat?: keyof typeof hats;
  /**
   * Gold when left out. The flower takes no colour and ignores it.
   */
  hatColor?: string;
  /**
   * The beard's colour; an empty string counts as no beard.
   */
  beard?: string;
  /** The clothes at the shoulders. */
  cloth: string;
  /** Behind the head. */
  back: string;
}

const GOLD = '#ffcf4d';
/**
 * Mirrors about x = 50: what lies at 38 appears at 62 as well. Pass the left half only, as a shape
 * across the middle would be painted twice.
 */
const both = (half: string) => half + put({ x: 100, flip: true }, half);

/** Hair behind and before the face. */
const hairs = {
  spiky: [
    c =>
      solid('M50 8L40 18 24 14 26 28 10 34 20 46 12 60 26 68 74 68 88 60 80 46 90 34 74 28 76 14 60 18Z', c),
    c => solid('M22 46C22 24 36 18 50 18s28 6 28 28L70 36 66 46 56 32 50 46 42 32 34 46 30 36Z', c, 2.5),
  ],
  bob: [
    c =>
      solid(
        curve([
          [50, 12],
          [80, 24],
          [88, 56],
          [80, 78],
          [50, 74],
          [20, 78],
          [12, 56],
          [20, 24],
        ]),
        c,
      ),
    c => solid('M20 52C16 22 38 16 52 16s32 8 28 36C76 40 70 34 62 32 54 40 34 44 28 40z', c, 2.5),
  ],
  long: [
    c => solid('M50 10C16 10 12 40 14 60s0 30-6 40h84c-6-10-4-24-6-40S84 10 50 10z', c),
    c =>
      solid(
        'M20 56C16 24 34 16 50 16s34 8 30 40c-6-8-10-16-12-22C58 40 48 36 46 28 42 38 28 42 20 56z',
        c,
        2.5,
      ),
  ],
  tails: [
    c =>
      both(solid('M24 26C4 18-2 44 6 62c6 12 16 14 18 4 2-12 4-22 4-34z', c) + ball(24, 28, 6, GOLD, 2)) +
      solid(oval(50, 40, 34, 28), c),
    c => solid('M20 48C18 24 34 16 50 16s32 8 30 32c-6-4-10-10-12-16-8 8-28 8-36 0-2 6-6 12-12 16z', c, 2.5),
  ],
  short: [
    c => solid(oval(50, 40, 33, 29), c),
    c => solid('M20 44C20 22 36 16 50 16s30 6 30 28C72 38 62 32 50 32s-22 6-30 12z', c, 2.5),
  ],
  none: [() => '', () => ''],
} satisfies Record<string, readonly [(color: string) => string, (color: string) => string]>;

/**
 * The left eye; callers mirror it. The iris sits 2 lower than the dark oval, which leaves a dark
 * edge of 4.4 above it and 0.4 below. The highlights come last, or the iris would hide them.
 */
const eye = (color: string) =>
  flat(oval(38, 58, 5.6, 7.4), '#2c1640') +
  flat(oval(38, 60, 4.2, 5), color) +
  flat(oval(36.4, 55.4, 2, 2.6), '#ffffff') +
  flat(oval(40, 62, 1.1), '#ffffff', 0.8);

/** Brows and mouth. */
const moods = {
  // The brows are mirrored, but the mouth runs across the middle, from 43 to 57, and is drawn
  // once.
  happy: c => both(line('M32 47q6-4 11-1', c, 3)) + line('M43 70q7 7 14 0', '#7a2f3c', 3),
  // The brows drop by 4 towards the nose, and the mouth's right end lies 2 higher than its left.
  brave: c => both(line('M32 45l12 4', c, 3.6)) + line('M44 71q7 3 13-2', '#7a2f3c', 3),
  calm: c => both(line('M32 48h10', c, 3)) + line('M46 71h8', '#7a2f3c', 3),
  cheeky: c =>
    both(line('M32 47q6-5 11 0', c, 3)) +
    flat('M42 68h16c0 12-16 12-16 0z', '#7a2f3c') +
    flat('M44 68h12v3H44z', '#ffffff'),
} satisfies Record<string, (color: string) => string>;

/**
 * Each entry is called with skin and hair colour and takes what it needs: fox and bear use the
 * hair colour, horns neither.
 */
const ears = {
  round: (skin: string) => both(ball(21, 58, 7, skin, 2.5)),
  pointed: (skin: string) => both(solid('M26 64C10 62 2 48 2 38c12 2 22 8 26 16z', skin, 2.5)),
  fox: (_: string, hair: string) =>
    both(solid('M20 34L18 2 44 18z', hair, 2.5) + flat('M24 26L23 10 36 18z', '#ffd9c4')),
  bear: (_: string, hair: string) => both(ball(22, 20, 13, hair, 2.5)),
  horns: () => both(solid('M26 26C8 24 4 8 12 0c2 10 10 12 22 14z', CREAM, 2.5)),
} satisfies Record<string, (skin: string, hair: string) => string>;

const hats = {
  crown: (c: string) =>
    solid('M24 30L20 4l16 12L50 0l14 16L80 4l-4 26q-26-8-52 0z', c) + ball(50, 20, 4, '#e2574a', 2),
  // The brim follows the cone to hide its lower edge. The tip reaches y = -8, above the field.
  wizard: (c: string) =>
    solid('M24 28C34 18 44 0 66-8c-4 10 4 22 12 36z', c) +
    solid('M2 34c14-12 82-12 96 0-10 10-86 10-96 0z', c) +
    solid(star(58, 12, 8, 3.6), GOLD, 2),
  helmet: (c: string) =>
    solid('M14 48C12 16 30 6 50 6s38 10 36 42L76 40q-26-12-52 0z', c) +
    solid(box(45, 4, 10, 32, 4), GOLD, 2) +
    glint(30, 20, 7, 3.5),
  // The wider dark line stays visible as an outline of (8 - 4.5) / 2 = 1.75 on each side of the
  // light one.
  halo: (c: string) => line(oval(50, 9, 24, 6), ink(c), 8) + line(oval(50, 9, 24, 6), light(c), 4.5),
  band: (c: string) => solid('M18 40q32-18 64 0l-1 9q-31-17-62 0z', c) + ball(50, 33, 5, GOLD, 2),
  // The path passes over the head on the outside and returns along an inner arch, which leaves the
  // face open.
  hood: (c: string) => solid('M8 84C2 30 24 4 50 4s48 26 42 80L80 74C86 44 72 26 50 26S14 44 20 74z', c),
  flower: () =>
    [0, 72, 144, 216, 288]
      .map(turn => put({ x: 74, y: 26, turn }, solid(oval(0, -7, 5, 6), '#ff9ac0', 2)))
      .join('') + ball(74, 26, 4, GOLD, 2),
} satisfies Record<string, (color: string) => string>;

/** A head on its shoulders, in a field of 100 by 100. */
export function portrait(face: Face): string {
  const { skin, hair = 'none', hairColor = '#7a5233', eyes, mood = 'happy', cloth, back, beard, hat } = face;
  // The two functions of `none` return empty strings, so a bald head needs no case of its own.
  const [behind, before] = hairs[hair];
  const head: Point[] = [
    [50, 30],
    [74, 40],
    [77, 60],
    [66, 78],
    [50, 82],
    [34, 78],
    [23, 60],
    [26, 40],
  ];
  // The order is the order of painting. Back hair normally goes under shoulders and ears. Fox and
  // bear ears grow from the top of the head, so there the back hair follows the ears and covers
  // their roots. Front hair comes after the brows, and the hat lies over everything.
  return [
    sweep(box(0, 0, 100, 100), light(back, 0.35), shade(back, 0.45)),
    glow(50, 46, 56, light(back, 0.7), 0.8),
    face.ears === 'bear' || face.ears === 'fox' ? '' : behind(hairColor),
    solid('M8 104C10 84 30 80 50 80s40 4 42 24z', cloth),
    solid('M40 76h20v8q-10 8-20 0z', shade(skin, 0.15), 2.5),
    face.ears ? ears[face.ears](skin, hairColor) : ears.round(skin),
    face.ears === 'bear' || face.ears === 'fox' ? behind(hairColor) : '',
    solid(curve(head), skin),
    both(flat(oval(32, 68, 5, 3.2), '#ff8f7e', 0.55)),
    both(eye(eyes)),
    flat(oval(50, 65, 2, 1.3), mix(skin, '#b3503c', 0.6)),
    beard
      ? solid(
          'M22 62c4 4 12 4 18 2 6-3 14-3 20 0 6 2 14 2 18-2 2 22-10 40-28 42C32 102 20 84 22 62z',
          beard,
        ) + line('M43 73q7 5 14 0', '#7a2f3c', 3)
      : '',
    beard ? both(line('M31 46l12 4', beard, 4.5)) : moods[mood](shade(hairColor, 0.25)),
    before(hairColor),
    hat ? hats[hat](face.hatColor ?? GOLD) : '',
  ].join('');
}

/** Creatures that have no human face. */
export const creatures: Readonly<Record<string, string>> = {
  /** Nobody yet. */
  default: backed(
    '#7f86b0',
    solid('M8 104C10 84 30 80 50 80s40 4 42 24z', '#4a4a78') + solid(oval(50, 50, 26, 31), '#4a4a78'),
  ),
  panda: backed(
    '#8fca6a',
    both(ball(20, 24, 13, '#4a4250')) +
      solid(
        curve([
          [50, 14],
          [80, 26],
          [90, 56],
          [74, 82],
          [50, 88],
          [26, 82],
          [10, 56],
          [20, 26],
        ]),
        '#fdf6ea',
      ) +
      both(
        flat(oval(32, 54, 11, 13), '#4a4250') +
          flat(oval(35, 54, 4.6, 6), '#ffffff') +
          flat(oval(36, 55, 3, 4), '#2c1640'),
      ) +
      flat(oval(50, 66, 6, 4), '#2c1640') +
      line('M50 69q-6 8-12 3M50 69q6 8 12 3', '#2c1640', 3) +
      solid('M16 28q34-18 68 0l-2 9q-32-16-64 0z', '#e5533d', 2.5),
  ),
  slime: backed(
    '#5bb8e8',
    solid('M10 86C4 44 28 20 50 18s46 26 40 68c-10 8-70 8-80 0z', '#7fe08a') +
      both(eye('#3a8f5a')) +
      line('M42 68q8 8 16 0', '#2c1640', 3) +
      glint(32, 34, 9, 5),
  ),
  mushroom: backed(
    '#c98ad6',
    solid('M28 50c-2 26 2 38 22 40 20-2 24-14 22-40z', CREAM) +
      solid('M4 54C4 22 26 6 50 6s46 16 46 48c-20 8-72 8-92 0z', '#e2574a') +
      [
        [26, 34, 8],
        [54, 20, 7],
        [76, 38, 8],
      ]
        .map(([x, y, r]) => flat(oval(x, y, r), CREAM))
        .join('') +
      put({ y: 10 }, both(eye('#a05a30'))) +
      line('M44 80q6 5 12 0', '#2c1640', 3),
  ),
  goblin: backed(
    '#d9a14e',
    portraitless('#8cc46a', '#f2b52c') +
      both(line('M32 44l12 6', '#3f5a2a', 4)) +
      flat('M40 70h20q-10 10-20 0z', '#7a2f3c') +
      flat('M44 70l3 6 3-6z', '#ffffff'),
  ),
  golem: backed(
    '#7f9ad0',
    solid(
      corners([20, 28], [40, 10], [68, 12], [86, 34], [82, 74], [60, 90], [32, 88], [14, 66]),
      '#9a9cb4',
    ) +
      both(glow(36, 52, 13, '#7ff0ff') + flat(box(30, 49, 12, 6, 2), '#d8ffff')) +
      line('M38 72h24', '#4a4a66', 5) +
      flat('M40 10l28 2-8 12-16-2z', '#7ab85a') +
      line('M64 26l8 14-6 8', '#6a6a86', 3),
  ),
  dragon: dragonPortrait('#e8604c'),
};

/**
 * A head with pointed ears, eyes and nose but no brows or mouth, which the caller paints on top.
 * The ears come first so that the head covers their roots.
 */
function portraitless(skin: string, eyes: string): string {
  return (
    ears.pointed(skin) +
    solid(
      curve([
        [50, 22],
        [76, 34],
        [80, 58],
        [66, 80],
        [50, 86],
        [34, 80],
        [20, 58],
        [24, 34],
      ]),
      skin,
    ) +
    both(eye(eyes)) +
    flat(oval(50, 64, 5, 4), shade(skin, 0.3))
  );
}

/** A smaller head leaves more of the ground behind it. */
export function dragonPortrait(scales: string, size = 1): string {
  // The side pieces come first, so that the head hides their inner ends. At full size they reach
  // from x = -8 to 108, past the field; at size 0.8 they span 3.6 to 96.4.
  const head =
    both(
      solid('M26 70L-8 14q4 18-4 30 8 2 6 16 8 0 8 12z', mix(scales, GOLD, 0.7)) +
        solid('M40 22C36 8 28-2 14-8c0 16 4 28 14 38z', CREAM, 2.5) +
        solid('M24 38L4 34l8 12-8 8 12 4-4 12 20-6z', shade(scales, 0.2), 2.5),
    ) +
    solid(
      curve([
        [50, 16],
        [74, 26],
        [80, 46],
        [68, 60],
        [70, 78],
        [50, 92],
        [30, 78],
        [32, 60],
        [20, 46],
        [26, 26],
      ]),
      scales,
    ) +
    flat(oval(50, 66, 14, 9), light(scales, 0.25)) +
    both(
      slitEye() + line('M26 34l18 8', shade(scales, 0.5), 4) + flat('M41 62l6 3-5 2z', shade(scales, 0.6)),
    ) +
    both(flat('M37 77l7 3-4 8z', '#ffffff')) +
    line('M32 74q18 12 36 0', shade(scales, 0.6), 3) +
    solid(corners([44, 26], [50, 2], [56, 26]), GOLD, 2.5);
  // The offset keeps the middle in place: at size 0.8 it is 10, and 50 * 0.8 + 10 is 50 again.
  // Only the head is scaled, so the ground still fills the field.
  return backed('#8a5bd0', put({ x: 50 - 50 * size, y: 50 - 50 * size, scale: size }, head));
}

/**
 * The left eye; the caller mirrors it. Iris and pupil are each moved a little further towards the
 * nose.
 */
function slitEye(): string {
  return (
    flat(oval(35, 47, 8, 7), '#2c1640') +
    flat(oval(35.5, 47, 6, 5.4), '#ffe14a') +
    flat(oval(36, 47, 1.7, 5), '#2c1640')
  );
}

/**
 * Lays the same ground as `portrait` does with its own first two layers; change both together, or
 * faces and creatures no longer match.
 */
function backed(back: string, drawing: string): string {
  return (
    sweep(box(0, 0, 100, 100), light(back, 0.35), shade(back, 0.45)) +
    glow(50, 46, 56, light(back, 0.7), 0.8) +
    drawing
  );
}

/**
 * In the order of declaration, with `default` among them.
 */
export const creatureNames = Object.keys(creatures);
