/*
 * Paints underground vaults and the three hand signs. A vault takes a wall tint and a subject,
 * which is drawn last so that it stands before the arches, floor and torches. The hands are
 * assembled once at load from separate fingers, and a rule then picks one by number.
 */
import { cave, portal } from '../buildings';
import { ball, box, flat, glow, line, picture, put, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

const [WIDTH, HEIGHT] = [632, 340];
const SKIN = '#ffd2a8';

/** A vault between two torches, with something in its middle. */
function vault(tint: string, subject: string): string {
  // Three arches 160 wide leave margins of 30 at both sides and gaps of 46 between them. The
  // torches at 213 and 419 hang in the middle of those gaps.
  const arches = [30, 236, 442].map(x =>
    solid(`M${x} 270V120Q${x + 80} 10 ${x + 160} 120V270Z`, '#2c2048', 5),
  );
  const torches = [213, 419].map(
    x =>
      line(`M${x} 165V120`, '#8a5a3c', 8) +
      glow(x, 105, 70, '#ffb347', 0.8) +
      put({ x: x - 20, y: 80, scale: 0.4 }, thing('flame', 0)),
  );
  const walls = sweep(box(0, 0, WIDTH, HEIGHT), '#3a2c5c', tint);
  return picture(
    WIDTH,
    HEIGHT,
    [walls, ...arches, flat(box(0, 268, WIDTH, 72), '#4a3c68'), ...torches, subject].join(''),
  );
}

/**
 * Turns about its knuckle at y 58. The palm is painted later and starts at y 48, so it hides the
 * lower end: an upright finger of length 24 shows only 14 units.
 */
const finger = (x: number, length: number, turn = 0) =>
  put({ x, y: 58, turn }, solid(box(-6, -length, 12, length + 4, 6), SKIN, 2.5));

/** Stone, scissors and paper, by the lengths and angles of their four fingers. */
const hands = [
  [finger(33, 24), finger(45, 27), finger(57, 26), finger(68, 22)],
  [finger(36, 50, -14), finger(47, 52, 10), finger(58, 20), finger(68, 17)],
  [finger(34, 46, -10), finger(45, 52, -3), finger(56, 49, 4), finger(67, 40, 12)],
].map(
  fingers =>
    solid(box(34, 80, 34, 16, 4), '#4f7fe0', 2.5) +
    fingers.join('') +
    solid(box(26, 48, 49, 37, 14), SKIN, 2.5) +
    ball(27, 62, 9, SKIN, 2.5),
);

/**
 * The last character of the name, 1 to 3, picks the hand. The pattern yjdl_cq_bg fits yjdl_cq_bg2
 * as well, so the longer one is listed first.
 */
export const pictures: readonly PictureRule[] = [
  [/adventure\/finger_\d/, name => icon(hands[Number(name.at(-1)) - 1], 180)],
  [/yjdl_cq_bg2/, () => vault('#8a3f58', put({ x: 316, y: 310, scale: 1.1 }, cave()))],
  [/yjdl_cq_bg/, () => vault('#2f6a78', '')],
  [
    /yjdl_mndmt_pic/,
    () =>
      vault(
        '#6a45b0',
        put({ x: 316, y: 290, scale: 0.9 }, portal()) + put({ x: 266, y: 150 }, thing('book', 0)),
      ),
  ],
];
