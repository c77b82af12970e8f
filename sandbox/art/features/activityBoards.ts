/*
 * Draws the pieces of a dice board and the floors of a tower. The table at the end pairs name
 * patterns with functions that return finished markup, and for tiles, frames, events, forks and
 * dice the last number in the name picks the variant. That number leads into small arrays, some
 * counted from 0 and some from 1, so their order is tied to the picture names.
 */
import { backdrop, monument } from '../backdrop';
import { castle } from '../buildings';
import { ball, box, corners, flat, glow, ground, line, oval, picture, put, shade, solid } from '../draw';
import { arrow, icon, qualities, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { lastNumber } from '../pictureRule';

// the dice board

const TILE_COLORS = ['#f5b93b', '#8fcf7a', '#7fb6f2', '#d99af0'];

/**
 * The dark side is painted first, reaching 10 lower than the top, so the top diamond leaves just
 * its lower rim in view.
 */
function tile(color: string): string {
  return picture(
    136,
    108,
    solid(corners([3, 48], [3, 58], [68, 104], [133, 58], [133, 48]), shade(color, 0.4), 2) +
      solid(corners([68, 2], [133, 48], [68, 94], [3, 48]), color, 2),
  );
}

/** By face: the places of its pips among nine. */
const PIPS = ['4', '08', '048', '0268', '02468', '023568'];
/**
 * Frames 0 to 15 roll: frame 2 shows face 5 turned by 48 degrees, and frame 15 completes a full
 * turn of 360. Frame 16 leaves 0 after the subtraction, which `||` makes a six; 17 then gives a
 * one and 21 a five.
 */
const LAST_ROLLING_FRAME = 15;

function die(face: number, turn = 0, color = '#fff6e2'): string {
  // Places count from 0 in rows of three, so place 5 has column 2 and row 1 and lands at 67, 50. A
  // face outside 1 to 6 has no entry and would throw.
  const pips = [...PIPS[face - 1]].map(Number).map(place => {
    const [x, y] = [33 + 17 * (place % 3), 33 + 17 * Math.floor(place / 3)];
    return flat(oval(x, y, 6.5), face === 1 ? '#e2574a' : '#3a2f5c');
  });
  return `<g transform="rotate(${turn} 50 50)">${solid(box(14, 14, 72, 72, 14), color)}${pips.join('')}</g>`;
}

/** After the rolling frames come the six, then the faces from one. */
const dieFrame = (frame: number) =>
  icon(
    frame > LAST_ROLLING_FRAME
      ? die(frame - LAST_ROLLING_FRAME - 1 || 6)
      : die(((frame * 5) % 6) + 1, 24 * frame),
  );

const pair = (drawing: string) =>
  put({ x: -4, y: 4, scale: 0.66 }, drawing) + put({ x: 38, y: 28, scale: 0.66 }, drawing);
const MARKS = [
  pair(arrow()),
  pair(thing('gift', 0)),
  pair(die(5)),
  ball(50, 50, 40, '#7a4fe0') + line(oval(50, 50, 26) + oval(50, 50, 11), '#e6d6ff', 6),
];

/** Where each direction of the board points on the screen, and the two directions of each fork. */
const TURNS: Readonly<Record<number, number>> = { 0: 215, 90: 325, 180: 35, 270: 145 };
/**
 * The index is the number in the arrow's name. Rows 0 and 3 hold the same two directions and
 * differ in which arrow is painted on top.
 */
const FORKS = [
  [0, 270],
  [90, 180],
  [180, 90],
  [270, 0],
  [0, 90],
  [90, 0],
  [270, 180],
  [180, 270],
];
/**
 * The transforms work from the inside out: the half-size arrow is first centred on the axis, then
 * turned, then moved near the middle of the tile.
 */
const forkArrow = (angle: number) =>
  `<g transform="translate(68 44) rotate(${TURNS[angle]})">${put({ x: -8, y: -25, scale: 0.5 }, arrow('#fff1d0'))}</g>`;

const piece = () =>
  picture(
    80,
    100,
    ground(40, 88, 30) +
      solid('M14 88C16 66 30 60 32 40h16c2 20 16 26 18 48q-26 12-52 0z', '#e2574a') +
      ball(40, 26, 19, '#e2574a'),
  );

// the tower

const WALL = '#d9b48a';

function floor(width: number, height: number, left: number): string {
  // A height of 491 gives 10 joints, the last at 470, where the base of the ground floor hides it.
  const joints = Array.from(
    { length: Math.floor(height / 47) },
    (_, i) => `M${left + 8} ${47 * (i + 1)}H${width - left - 8}`,
  );
  return (
    solid(box(left + 8, 0, width - 2 * left - 16, height), WALL, 4) +
    line(joints.join(''), shade(WALL, 0.25), 2) +
    solid(box(left, 2, width - 2 * left, 26, 6), '#b8503c', 4)
  );
}

const groundFloor = () =>
  picture(
    600,
    491,
    floor(600, 491, 60) +
      solid('M240 470V330a60 60 0 0 1 120 0v140z', '#6a4426', 4) +
      solid(box(4, 455, 592, 34, 10), '#8a8fa8', 4),
  );

const chain = (from: number, to: number) =>
  picture(170, 130, `<g stroke-dasharray="2 20">${line(`M${from} 10L${to} 120`, '#ffe08a', 11)}</g>`);

export const pictures: readonly PictureRule[] = [
  [/board_color_/, name => tile(TILE_COLORS[lastNumber(name)])],
  [/board_frame_/, name => icon(glow(50, 50, 48, qualities[lastNumber(name)], 0.9))],
  [/board_event_/, name => icon(MARKS[lastNumber(name) - 1])],
  [/board_arrow_dir_/, name => picture(136, 108, FORKS[lastNumber(name)].map(forkArrow).join(''))],
  [/board_die_/, name => dieFrame(lastNumber(name))],
  [/board_piece/, piece],
  [/board_ring/, () => picture(84, 84, flat(oval(42, 42, 40), '#1a1040', 0.75))],
  [/board_halfRing/, () => picture(42, 84, line('M42 5a37 37 0 0 0 0 74', '#6fd86a', 7))],
  [/board_chainRight/, () => chain(10, 160)],
  [/board_chainLeft/, () => chain(160, 10)],
  [
    /board_banner_/,
    (name, seed) =>
      backdrop(
        { evening: 'violet', sight: monument(name.replace('board_banner_', '')) },
        692,
        220,
      )(name, seed),
  ],
  [/hd_tssw_tc/, backdrop({ evening: 'ember', sight: put({ scale: 0.75 }, castle('#8a5bd0')) }, 660, 190)],
  [/hd_bbt_bg/, backdrop({ evening: 'blue' })],
  [/xfxx_bg/, backdrop({ evening: 'teal', sight: monument('heart'), isQuiet: true })],
  [/bbt_jz1/, groundFloor],
  [/bbt_jz2/, () => picture(480, 282, floor(480, 282, 0))],
  [/bbt_jz3/, () => picture(44, 76, solid('M4 72V24a18 18 0 0 1 36 0v48z', '#ffe08a'))],
  [/hd_icon_xh/, (_, seed) => icon(thing('flower', seed))],
];
