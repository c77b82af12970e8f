/*
 * Paints banners, gates and stands whose colours follow the picture's name. Most wide pictures go
 * through dusk, which layers a sky, a glow and two rows of hills, then sets an optional building
 * in front. The small tables supply the tints, and the number in a name picks the entry. Some
 * tables are counted from 0 and others from 1, so the painters differ in whether they subtract
 * one.
 */
import { altar, cave, dig, forge, observatory, portal, temple, tower } from '../buildings';
import { glow, light, picture, put, shade } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { lastNumber } from '../pictureRule';
import { hills, island, pine, sky, stars } from '../scenery';

// The daily copies, the abyss and the statues.

const copies: Readonly<Record<string, readonly [building: () => string, sky: string]>> = {
  copyGold: [() => dig(), '#b8862f'],
  copyEXP: [() => tower('#4fae8f'), '#2f8a68'],
  copyWing: [() => observatory(), '#3f62b8'],
  copyGem: [() => cave('#a88fd0'), '#8a3f98'],
  copyArm: [() => forge(), '#a03f55'],
  copyGbs: [() => temple(), '#6a45b0'],
};

/** In the order of the abyss's page. */
const zoneTints = ['#3f8fd8', '#d8603f', '#4fae6f', '#8a6cf0', '#d86fc0', '#5a4a8a', '#e8c25a'];
const difficultyTints = ['#2f6a4a', '#2f5a8a', '#5a3f98', '#8a6a2f', '#9a4f2f', '#8a2f45'];
const gradeTints = ['#b79af0', '#f0c96a', '#f08f6a'];

/** Dark, so that texts can stand anywhere on it. */
function dusk(width: number, height: number, tint: string, seed: number, standing = ''): string {
  // Only tall pages get stars; the 1280 high backgrounds pass this test, while strips of 112 to
  // 230 do not.
  const isPage = height > 1000;
  return picture(
    width,
    height,
    [
      sky(width, height, shade(tint, 0.75), shade(tint, 0.25)),
      isPage ? stars(width, height * 0.5, 60, seed) : '',
      glow(width * 0.62, height * 0.7, Math.min(height, 500), light(tint, 0.5), 0.5),
      hills(width, height, height * 0.74, height * 0.1, shade(tint, 0.5), seed),
      hills(width, height, height * 0.9, height * 0.06, shade(tint, 0.7), seed + 1),
      standing,
    ].join(''),
  );
}

function banner(name: string, seed: number): string {
  // The match stops at the dot or other non-word character, so a name with copyEXP in it picks
  // that entry. A name without a match looks up an empty key, finds nothing and falls back to
  // copyGold.
  const [building, tint] = copies[/copy[A-Z]\w+/.exec(name)?.[0] ?? ''] ?? copies.copyGold;
  return dusk(
    692,
    190,
    tint,
    seed,
    put({ x: 430, y: 174, scale: 0.62 }, building()) + put({ x: 350, y: 178, scale: 0.4 }, pine()),
  );
}

function gate(name: string): string {
  // Zones count from 0, so the number is the index itself, and with seven tints it has to lie
  // between 0 and 6.
  const tint = zoneTints[lastNumber(name)];
  return picture(
    228,
    200,
    glow(114, 100, 100, light(tint, 0.4), 0.6) +
      put({ x: 114, y: 132, scale: 0.55 }, island(portal(tint), shade(tint, 0.3))),
  );
}

function stand(name: string): string {
  // Grades count from 1: number 1 takes the first tint and 3 the last.
  const tint = gradeTints[lastNumber(name) - 1];
  return picture(224, 230, glow(112, 120, 110, tint, 0.7) + put({ x: 112, y: 226, scale: 0.6 }, altar(tint)));
}

/**
 * Names with infinite_bg_person also fit the plain infinite_bg pattern, so the narrower rule is
 * listed first. The difficulty strips count from 1 and use the first tint when the number has no
 * entry.
 */
export const pictures: readonly PictureRule[] = [
  [/dailycopy\/daily_/, banner],
  [
    /yuanzheng_di_\d/,
    (name, seed) => dusk(672, 156, difficultyTints[lastNumber(name) - 1] ?? difficultyTints[0], seed),
  ],
  [/abyss\/gate_/, gate],
  [/abyss\/abyss_zone/, (name, seed) => dusk(692, 230, zoneTints[lastNumber(name)], seed)],
  [
    /infinite_bg_person/,
    (_, seed) => dusk(660, 112, zoneTints[3], seed, put({ x: 520, y: 106, scale: 0.5 }, portal())),
  ],
  [/infinite_bg/, (_, seed) => dusk(1440, 1280, '#4a35a0', seed)],
  [/zsgh_bg1/, (_, seed) => dusk(1440, 1280, '#8a5a9a', seed)],
  [/zsgh_t_bz/, (_, seed) => dusk(660, 112, '#b8862f', seed, put({ x: 520, y: 106, scale: 0.45 }, temple()))],
  [/zsgh_stand_/, stand],
  [/zsgh_title_/, (_, seed) => icon(thing('crown', seed), 128)],
];
