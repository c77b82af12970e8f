/*
 * Draws the scenery, figures, signs and film frames whose names mostly begin with cf_. The
 * exported rules match a path, then pass the bare name to a drawing. Fixed pictures come from a
 * table looked up by that exact name, while film frames read their number from the end of the name
 * and work out place, size or fading from it. Nothing is random or kept between calls, so a name
 * gives the same picture each time, provided the imported helpers do.
 */
import { castle, house, tower } from '../buildings';
import {
  ball,
  box,
  corners,
  flat,
  glow,
  ground,
  line,
  oval,
  picture,
  put,
  solid,
  star,
  sweep,
} from '../draw';
import { icon, medal, plate, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { bush, hills, mountains, pine, sky, tree, WOOD } from '../scenery';

const GRASS = '#79b85a';
const STEEL = '#c9d2e6';

/** The road's edges slant so that the strips of all sizes meet. */
const strip = (color: string) =>
  picture(
    884,
    243,
    flat(corners([59, 0], [825, 0], [884, 243], [0, 243]), '#8a6c50') +
      flat(corners([77, 0], [807, 0], [863, 243], [21, 243]), color),
  );

/** Somebody in a field of 100 by 116, seen from the front or from behind. */
function figure(cloth: string, skin: string, hat: string, hasFace: boolean): string {
  // Parts are painted in list order, later ones on top: the cloth covers the tops of the feet, the
  // hat lies on the head, and the face comes last so that no hat can hide it. The field of 100 by
  // 116 is shown at three times its size.
  const eyes = [41, 59].map(x => flat(oval(x, 40, 5, 5.5), '#fff8d8') + flat(oval(x, 41, 2.4), '#2c1640'));
  return picture(
    300,
    348,
    [
      line('M82 88V22', '#5a4668', 7),
      line('M82 70V22', STEEL, 4),
      line('M74 72H90', '#f5b93b', 5),
      ...[35, 53].map(x => solid(box(x, 90, 12, 20, 5), '#5a4668', 2)),
      solid('M34 54H66L76 98Q50 106 24 98Z', cloth, 2),
      ball(80, 79, 6, skin, 2),
      solid(oval(21, 76, 12, 15), STEEL, 2),
      ball(50, 37, 22, skin, 2),
      hat,
      ...(hasFace ? [...eyes, line('M34 31L46 35M66 31L54 35M43 52Q50 47 57 52', '#2c1640', 2.4)] : []),
    ].join(''),
    [100, 116],
  );
}

/**
 * The two paths mirror each other about x = 50, the middle of the head, so a change to one needs
 * the same change in the other: 33 pairs with 67, and 21 with 79.
 */
const horns = (color: string) =>
  solid('M33 25Q18 20 21 4Q30 15 41 17Z', color, 2) + solid('M67 25Q82 20 79 4Q70 15 59 17Z', color, 2);
/**
 * With radius 23 around (50, 36) it just encloses the head, which has radius 22 around (50, 37),
 * so no skin shows from behind.
 */
const helmet = ball(50, 36, 23, STEEL, 2) + solid('M50 34Q36 12 50 2Q64 12 50 34Z', '#e2574a', 2);

/** A sector of the needle's dial, between two angles in degrees. */
function sector(from: number, to: number, color: string): string {
  // Zero degrees points straight up from the hub at (280, 410) and angles grow clockwise, hence
  // the sine for x and the minus before the cosine: at(0, 400) gives "280 10".
  const at = (degrees: number, radius: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${Math.round(280 + radius * Math.sin(angle))} ${Math.round(410 - radius * Math.cos(angle))}`;
  };
  // Runs out along one side, clockwise on the outer arc, in along the other side and back on the
  // inner arc. The arc flags hold only while from is less than to and the sector is under 180
  // degrees.
  return solid(
    `M${at(from, 150)}L${at(from, 400)}A400 400 0 0 1 ${at(to, 400)}L${at(to, 150)}A150 150 0 0 0 ${at(from, 150)}Z`,
    color,
    4,
  );
}

/** A panel with a sign above its words. */
const panel = (sign: string, color: string) =>
  picture(
    640,
    520,
    sweep(box(4, 4, 632, 512, 28), '#43357a', '#241a48') +
      line(box(4, 4, 632, 512, 28), '#e8c070', 5) +
      glow(320, 150, 150, color, 0.8) +
      put({ x: 220, y: 50, scale: 2 }, thing(sign, 0)),
  );

/** The frames of films are numbered from 0 on. */
const frameOf = (name: string) => Number(name.split('_').at(-1));

function blow(name: string): string {
  const frame = frameOf(name);
  // The remainders scatter the bursts without chance and keep their centres between 35 and 64.
  // Frame 0 gives (35, 35) with size 18, frame 1 gives (52, 64) with 25, frame 2 gives (39, 63)
  // with 32.
  const [x, y, size] = [35 + ((frame * 17) % 30), 35 + ((frame * 29) % 30), 18 + (frame % 3) * 7];
  return icon(glow(x, y, size + 8, '#ff9a4d') + flat(star(x, y, size, size / 3, 7), '#fff4c0'));
}

const drawings: Readonly<Record<string, (name: string) => string>> = {
  cf_bg: () => picture(64, 64, sweep(box(0, 0, 64, 64), '#a5d27a', '#4f9a52')),
  cf_map: () =>
    picture(
      720,
      1680,
      sky(720, 1680, '#3a4a9a', '#f0b27a') +
        mountains(720, 1680, 1150, 200, '#6a5a9a', 3) +
        put({ x: 520, y: 1290, scale: 1.1 }, castle()) +
        hills(720, 1680, 1280, 40, GRASS, 5),
    ),
  cf_road0: () => strip('#d2b48a'),
  cf_road1: () => strip('#c4a47a'),
  cf_build: () =>
    picture(
      280,
      520,
      ground(130, 250, 110) +
        put({ x: 130, y: 250, scale: 1.05 }, house()) +
        put({ x: 40, y: 400, scale: 1.1 }, pine()) +
        put({ x: 130, y: 330, scale: 0.7 }, bush()),
    ),
  cf_chapter1: () => icon(medal(put({ x: 50, y: 88, scale: 0.7 }, tree()), '#4fae8f')),
  cf_chapter2: () => icon(medal(put({ x: 50, y: 90, scale: 0.33 }, tower()), '#8a6cf0')),
  cf_chapter3: () => icon(medal(put({ x: 50, y: 88, scale: 0.26 }, castle()), '#e2874a')),
  cf_player: () => figure('#3f7fe0', '#ffd2a8', helmet, false),
  cf_monster: () => figure('#8a5a3c', '#8fc95a', '', true),
  cf_champion: () => figure('#b03050', '#d9a27a', horns('#f5b93b'), true),
  cf_boss: () => figure('#4a3a78', '#e2574a', horns('#fff4d8'), true),
  // Both control points lie far above the visible arch, as a curve rises only halfway to them: the
  // outer top is at 65 and the inner at 115, so the frame is 50 wide there as at the sides.
  cf_door: () =>
    picture(
      400,
      430,
      solid('M10 425V170Q200 -40 390 170V425Z', '#9a92ad', 5) +
        solid('M60 425V190Q200 40 340 190V425Z', '#4a2a3a', 4),
    ),
  cf_roadblock: () =>
    picture(
      260,
      160,
      [40, 100, 160, 220]
        .map(x => solid(corners([x - 16, 155], [x - 16, 40], [x, 5], [x + 16, 40], [x + 16, 155]), WOOD))
        .join('') + solid(box(5, 48, 250, 64, 8), '#b03c3c'),
    ),
  cf_arch: () =>
    picture(
      720,
      240,
      [30, 670].map(x => solid(box(x, 10, 20, 226, 6), WOOD)).join('') +
        solid(box(40, 20, 640, 74, 10), '#8a6cf0') +
        [200, 360, 520].map(x => solid(star(x, 59, 30, 14), '#ffd23c')).join(''),
    ),
  cf_fireball: () =>
    icon(
      glow(50, 55, 50, '#ff5a2a') +
        solid('M26 62Q30 30 50 2Q70 30 74 62Z', '#ff8a3c', 0) +
        ball(50, 64, 25, '#ffc23c'),
    ),
  // Neighbours share their bounds, so the four sectors fill the dial from -36 to 36 degrees
  // without a gap.
  cf_hl1: () =>
    picture(
      560,
      420,
      sector(-36, -10, '#4f9ae0') +
        sector(-10, 6, '#8a6cf0') +
        sector(6, 18, '#e8a23c') +
        sector(18, 36, '#4fae8f'),
    ),
  cf_zi1: () => picture(440, 90, flat(box(0, 15, 440, 60, 30), '#1c1238', 0.75)),
  cf_zi2: () => plate(480, 130),
  chenggong: () => panel('cup', '#ffd75a'),
  shibai: () => panel('helmet', '#7a8ab0'),
  tuichu: () => panel('boots', '#7ad8ff'),
};

/**
 * The table's keys become the pattern, so a new drawing needs no rule of its own, but its key must
 * be free of special pattern characters. The slash and dot force a whole name to match. Of the
 * films below, the ring grows from radius 15 at frame 0 to 51 at frame 9, where its last argument
 * reaches 0; the dust repeats after six frames.
 */
export const pictures: readonly PictureRule[] = [
  [new RegExp(`/(${Object.keys(drawings).join('|')})\\.`), name => drawings[name](name)],
  [/\/cf_shouji2?_\d/, blow],
  [
    /\/cf_kuo_\d/,
    name => icon(line(oval(50, 55, 15 + 4 * frameOf(name)), '#c8f0ff', 4, 1 - frameOf(name) / 9)),
  ],
  [
    /\/cf_dust_\d/,
    name =>
      icon(
        [25, 50, 75]
          .map((x, i) => flat(oval(x, 70, 8 + ((frameOf(name) + 2 * i) % 6) * 2, 22), '#fff4e0', 0.5))
          .join(''),
      ),
  ],
];
