/*
 * Draws the controls of the battle screen: progress bars, speed buttons, the camera switch and two
 * round icons for effects.
 */
import { ball, box, corners, flat, light, line, oval, picture, put, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

const GOLD = '#f5b93b';
const NIGHT = '#4a3d88';
const BROWN = '#7a3d06';

const bar = (color: string) => () =>
  picture(
    268,
    22,
    sweep(box(0, 0, 268, 22, 9), light(color), color) + flat(box(6, 2, 256, 6, 3), '#ffffff', 0.3),
  );

/** As many arrowheads as the speed is high. */
function speed(count: number): string {
  // More heads are narrower, so the row stays inside the disc. Two heads of 26 start at 28 and end
  // at 80, centred on 54. The list covers counts from 1 to 3.
  const width = [34, 26, 20][count - 1];
  const heads = Array.from({ length: count }, (_, i) => {
    const x = 54 - (count * width) / 2 + i * width;
    return flat(corners([x, 31], [x + width, 50], [x, 69]), BROWN);
  });
  return icon(ball(50, 50, 46, GOLD) + heads.join(''));
}

const camera = (ground: string) =>
  ball(50, 50, 46, ground) +
  solid(corners([58, 50], [78, 36], [78, 64]), '#fff6dc') +
  solid(box(22, 34, 42, 32, 7), '#fff6dc');
/**
 * The body is painted over the lower half of the ring, which leaves the shackle. It is laid over
 * the same camera that the free state shows alone.
 */
const padlock = line(oval(76, 68, 8, 10), '#fff6dc', 4) + solid(box(62, 68, 28, 22, 5), GOLD);

export const pictures: readonly PictureRule[] = [
  [/zhandou_jindu_hong1/, bar('#d8382c')],
  [/zhandou_jindu_cheng1/, bar('#f08a1c')],
  [/zhandou_jindu_zi1/, bar('#9a48d8')],
  [/zhandou_js3/, () => speed(1)],
  [/zhandou_js2/, () => speed(2)],
  [/zhandou_js4/, () => speed(3)],
  [/zhandou_camera_locked/, () => icon(camera(NIGHT) + padlock)],
  [/zhandou_camera_free/, () => icon(camera(GOLD))],
  [
    /zhandou_buff/,
    () => icon(ball(50, 50, 46, NIGHT) + put({ x: 18, y: 16, scale: 0.64 }, thing('potion', 0))),
  ],
  // The halo of a troop that has none.
  [/ysgh_kong/, () => icon(ball(50, 50, 40, '#2c2354') + line(oval(50, 50, 24), '#7f6fc0', 5))],
];
