/*
 * Paints one landscape at different hours of the day, with a building set into it, and an open
 * chest as an icon. A rule names an hour and hands over a finished building; the hour then decides
 * the five colours and whether stars or a cloud hang in the sky. The shapes of the hills use fixed
 * seeds, so the banners show the same land.
 */
import { castle, house, tower } from '../buildings';
import { flat, glow, oval, picture, put } from '../draw';
import { icon, openChest } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, hills, mountains, pine, sky, stars, tree } from '../scenery';

const [WIDTH, HEIGHT] = [720, 280];

/**
 * The keys form the type of land's first parameter, so a new hour can be used as soon as it has
 * its five colours here.
 */
const hours = {
  noon: { top: '#5aa8f0', bottom: '#d8f0ff', far: '#9ab4e0', grass: '#86c95a', near: '#69b04a' },
  dusk: { top: '#6a4aa8', bottom: '#ffb070', far: '#a070a8', grass: '#8aa850', near: '#5f8a48' },
  night: { top: '#1d1a50', bottom: '#5a4fa0', far: '#45408a', grass: '#3f6a6a', near: '#2f5558' },
} as const;

/** The land along the road, as a banner for a window. */
function land(hour: keyof typeof hours, sight: string): string {
  // The disc in the sky keeps its place and colour at each hour. Night differs in its palette and
  // in having stars where the others have a cloud.
  const { top, bottom, far, grass, near } = hours[hour];
  const isNight = hour === 'night';
  // The order is from far to near. The building stands between the two rows of hills, so the near
  // ones, at 250, cover whatever of it reaches down that far. The trees come last and stand before
  // everything.
  return picture(
    WIDTH,
    HEIGHT,
    [
      sky(WIDTH, HEIGHT, top, bottom),
      isNight ? stars(WIDTH, 150, 40, 5) : put({ x: 150, y: 90, scale: 0.6 }, cloud()),
      glow(590, 80, 110, '#fff6cf', 0.7) + flat(oval(590, 80, 24), '#fff6cf'),
      mountains(WIDTH, HEIGHT, 200, 110, far, 3),
      hills(WIDTH, HEIGHT, 205, 30, grass, 6),
      put({ x: 360, y: 225, scale: 0.55 }, sight),
      hills(WIDTH, HEIGHT, 250, 20, near, 9),
      [60, 210, 680].map(x => put({ x, y: 255, scale: 0.55 }, pine())).join(''),
      [125, 520].map(x => put({ x, y: 262, scale: 0.5 }, tree(grass))).join(''),
    ].join(''),
  );
}

export const pictures: readonly PictureRule[] = [
  [/map_bg1\./, () => land('noon', tower())],
  [/kuaisuzhandou_di/, () => land('dusk', castle('#e2574a'))],
  [/lixian_bj/, () => land('night', '')],
  [/BackPlayerBG/i, () => land('dusk', house())],
  [/lixian_xhh|gj_xhh_title|jianglihuode_xhh/, () => icon(openChest(), 200)],
];
