import { arena, castle, portal, temple, tower, townHall } from '../buildings';
import { box, flat, glow, light, picture, put, shade } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { cloud, hills, island, mountains, pine, sky, stars, tree } from '../scenery';

/** So small that its highest tower still stands in the picture. */
const wholeCastle = (roof?: string) => put({ scale: 0.64 }, castle(roof));

/** What stands on the picture of a mode, and the colour of its sky. */
const modes: Readonly<Record<string, readonly [building: () => string, sky: string]>> = {
  arena: [() => arena(), '#c8553d'],
  statue: [() => temple(), '#b8862f'],
  cross: [() => wholeCastle(), '#3f62b8'],
  peak: [() => temple('#8a5bd0'), '#6a45b0'],
  camp: [() => wholeCastle('#e2574a'), '#a03f55'],
  guild: [() => townHall(), '#2f7f8f'],
  ladder: [() => tower('#4fae8f'), '#2f8a68'],
  extra: [() => portal(), '#8a3f98'],
  royale: [() => put({ y: -62, scale: 0.6 }, island(wholeCastle())), '#2f6aa0'],
};

/** The building stands on the right, so that texts have the quiet left half. */
function banner(mode: string, width: number, height: number, seed: number): string {
  const [building, tint] = modes[mode] ?? modes.arena;
  const [x, scale] = [width * 0.74, height / 290];
  return [
    sky(width, height, shade(tint, 0.65), tint),
    stars(width, height * 0.5, 18, seed),
    glow(x, height * 0.65, height, light(tint, 0.7), 0.8),
    mountains(width, height, height * 0.82, height * 0.35, shade(tint, 0.35), seed),
    hills(width, height, height * 0.86, height * 0.08, shade(tint, 0.6), seed + 1),
    put({ x: x - 150 * scale, y: height * 0.9, scale: scale * 0.8 }, pine()),
    put({ x, y: height * 0.9, scale }, building()),
  ].join('');
}

/** The evening sky over which the arena floats, wide enough for a desktop. */
function hall(): string {
  const [width, height] = [1440, 1280];
  return picture(
    width,
    height,
    [
      sky(width, height, '#241a52', '#b8586a'),
      stars(width, 600, 60, 4),
      glow(720, 220, 420, '#ffc27a', 0.55),
      mountains(width, height, 1080, 360, '#4a3270', 6),
      put({ x: 430, y: 210, scale: 0.8 }, cloud('#ffe3d0', 0.55)),
      put({ x: 1010, y: 170, scale: 0.7 }, cloud('#ffe3d0', 0.45)),
      hills(width, height, 1150, 90, '#2c1f4e', 9),
    ].join(''),
  );
}

/** The arena on its island. The sky is as wide as the screen, and would cut it. */
const arenaIsland = () =>
  picture(
    260,
    260,
    put(
      { x: 130, y: 150, scale: 0.62 },
      island(arena() + put({ x: -160, y: 14 }, tree()) + put({ x: 160, y: 16 }, pine())),
    ),
  );

/** Behind the arena's ranking: two stands with the player's place between them. */
function stands(): string {
  const [width, height, top] = [720, 1188, 270];
  const tint = modes.arena[1];
  return picture(
    width,
    height,
    [
      flat(box(0, 0, width, height), '#241a48'),
      sky(width, top, shade(tint, 0.65), tint),
      stars(width, 120, 24, 2),
      glow(370, 200, 260, '#ffd9a0', 0.7),
      hills(width, top, 236, 20, '#241a48', 3),
      put({ x: 100, y: 246, scale: 0.8 }, arena()),
      put({ x: 630, y: 246, scale: 0.8, flip: true }, arena('#5b7fd6')),
    ].join(''),
  );
}

const modeIn = (name: string) => name.replace(/.*_/, '');

export const pictures: readonly PictureRule[] = [
  [/arena_hall\.jpg|kfzc_bg_pc/, hall],
  [/arena_island/, arenaIsland],
  [/jingji_bg\.jpg/, stands],
  [/hall_big_/, (name, seed) => picture(692, 280, banner(modeIn(name), 692, 280, seed))],
  [/hall_small_/, (name, seed) => picture(692, 196, banner(modeIn(name), 692, 196, seed))],
  [/^icon\/campbg\//, () => picture(520, 42, flat(box(0, 0, 520, 42, 16), '#120c2a', 0.65))],
  [/sys\/rank_/, (name, seed) => icon(thing(modeIn(name), seed), 64)],
];
