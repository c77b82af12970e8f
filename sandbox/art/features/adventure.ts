import { cave, ship, temple, tower } from '../buildings';
import { glow, light, picture, put, shade } from '../draw';
import type { PictureRule } from '../pictureRule';
import { hills, mountains, sky, stars } from '../scenery';

/** What stands on the picture of a mode, and the colour of its sky. */
const modes: Readonly<Record<string, readonly [building: () => string, sky: string]>> = {
  ruins: [() => temple('#4fae8f'), '#2f8a68'],
  dungeon: [() => cave(), '#8a3f58'],
  voyage: [() => ship(), '#2f6aa0'],
  ferry: [() => ship('#c9b8ff'), '#6a45b0'],
  road: [() => tower(), '#b8862f'],
};

function banner(name: string, seed: number): string {
  const [building, tint] = modes[name.replace('mode_', '')] ?? modes.ruins;
  const [width, height, x] = [680, 230, 500];
  const parts = [
    sky(width, height, shade(tint, 0.65), tint),
    stars(width, 110, 18, seed),
    glow(x, 150, height, light(tint, 0.7), 0.8),
    mountains(width, height, 190, 80, shade(tint, 0.35), seed),
    hills(width, height, 198, 18, shade(tint, 0.6), seed + 1),
    put({ x, y: 208, scale: 0.78 }, building()),
  ];
  return picture(width, height, parts.join(''));
}

export const pictures: readonly PictureRule[] = [[/adventure\/mode_/, banner]];
