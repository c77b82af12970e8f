/*
 * Draws the strips of land behind groups of tasks, and the icons for some of them. The strip maker
 * takes a colour and a list of things and returns the drawing function, whose seed shapes both the
 * hills and the things.
 */
import { box, glow, picture, put, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, hills } from '../scenery';

/** A strip of land, with the things that tasks earn at its right. */
const banner = (sky: string, things: readonly string[]) => (_: string, seed: number) =>
  picture(
    692,
    160,
    sweep(box(0, 0, 692, 160), '#2c2470', sky) +
      put({ x: 330, y: 40, scale: 0.6 }, cloud('#ffffff', 0.3)) +
      hills(692, 160, 132, 26, '#3a2a5c', seed) +
      glow(510, 90, 130, '#ffe9a8', 0.6) +
      things
        .map((name, i) => put({ x: 400 + 74 * i, y: 48 - 14 * (i % 2), scale: 0.95 }, thing(name, seed)))
        .join(''),
  );

/**
 * Three things fit: they start at 400, 474 and 548 and are 95 wide, so a fourth would run past
 * 692.
 */
export const pictures: readonly PictureRule[] = [
  [/huoyuedu_xxh|Customs_logo/, banner('#c8785a', ['coins', 'scroll', 'chest'])],
  [/task_chapter\d/, banner('#4a9a8c', ['boots', 'map', 'flag'])],
  [/huoyuedu_hyrenwu/, (_, seed) => icon(thing('sun', seed))],
  [/huoyuedu_zhouchang/, (_, seed) => icon(thing('star', seed))],
  [/huoyuedu_cjrenwu/, (_, seed) => icon(thing('cup', seed))],
];
