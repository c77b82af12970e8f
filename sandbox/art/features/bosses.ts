/*
 * Draws the places where bosses are fought, the cards and the tab icons that go with them. One
 * wasteland, varied by size, tint, seed and horizon, serves for the backgrounds and the cards, and
 * extra drawings such as pines or a portal are passed in as markup. The slope of the lair and its
 * plants are separate pictures, since they are stretched differently.
 */
import { portal } from '../buildings';
import { glow, light, picture, put, shade } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { bush, hills, mountains, pine, sky, stars } from '../scenery';

const CARD_TINTS = ['#3f7a4f', '#3f5fa8', '#7a45a0', '#a8453f'];
/**
 * The keys are what follows `icon_` in the picture's name, so they must agree with the pattern of
 * the last rule.
 */
const TAB_THINGS: Readonly<Record<string, string>> = {
  boss1: 'cup',
  boss2: 'swords',
  zmjl: 'flag',
  grjl: 'crown',
};

/** A wasteland at night, lit from where the boss stands. `horizon` is a share of its height. */
function wasteland(
  width: number,
  height: number,
  tint: string,
  seed: number,
  more = '',
  horizon = 0.52,
): string {
  // The heights hang on the horizon: with 0.39 of 1280 the hills begin at about 499, the mountains
  // at 474, and the glow sits at 371. `more` comes last and so stands before the hills. The number
  // of stars follows the height, 32 for 1280 and 8 for 330.
  return picture(
    width,
    height,
    [
      sky(width, height, shade(tint, 0.75), shade(tint, 0.2)),
      stars(width, height * 0.4, Math.floor(height / 40), seed),
      glow(width / 2, height * (horizon - 0.1), height * 0.35, light(tint, 0.6), 0.6),
      mountains(width, height, height * (horizon - 0.02), height * 0.2, shade(tint, 0.5), seed),
      hills(width, height, height * horizon, height * 0.03, shade(tint, 0.68), seed + 1),
      more,
    ].join(''),
  );
}

/** The slope before the guild's boss, down to the lower edge of the highest stage. */
const lairGround = (tint: string, seed: number) =>
  picture(
    720,
    1100,
    hills(720, 1100, 30, 26, shade(tint, 0.72), seed) +
      hills(720, 1100, 150, 40, shade(tint, 0.78), seed + 1) +
      hills(720, 1100, 290, 40, shade(tint, 0.84), seed + 2),
  );
/** What grows there. The slope is as wide as the screen, and would stretch it. */
const lairPlants = () =>
  picture(
    720,
    400,
    put({ x: 96, y: 236, scale: 1.1 }, pine()) +
      put({ x: 560, y: 186, scale: 0.9 }, bush('#7a4a58')) +
      put({ x: 640, y: 330, scale: 1.5 }, pine()),
  );

/**
 * The background and the slope before it share this tint, so that they pass for one landscape.
 */
const LAIR = '#b0503f';
const pines = put({ x: 420, y: 530, scale: 1.3 }, pine()) + put({ x: 1020, y: 520, scale: 1.1 }, pine());

/**
 * `vista_lair` also matches the name of the plants, so the narrower pattern stands before it. The
 * cards turn their digit into an index with (digit + 3) % 4: 1 gives 0, 4 gives 3, and 5 starts
 * again at 0.
 */
export const pictures: readonly PictureRule[] = [
  [/zhanmeng_boss_bg/, (_, seed) => wasteland(1440, 1280, LAIR, seed, pines, 0.39)],
  [/vista_lair_plants/, lairPlants],
  [/vista_lair/, (_, seed) => lairGround(LAIR, seed)],
  [/worldboss_bg/, (_, seed) => wasteland(1440, 1280, '#5a3f98', seed, pines)],
  [
    /bossfuhuo_di/,
    (_, seed) => wasteland(620, 400, '#7a45a0', seed, put({ x: 310, y: 210, scale: 0.7 }, portal())),
  ],
  [
    /shendeng_k\d/,
    (name, seed) => wasteland(690, 330, CARD_TINTS[(Number(/k(\d)/.exec(name)?.[1]) + 3) % 4], seed),
  ],
  [
    /zhanmeng_icon_(boss\d|zmjl|grjl)/,
    (name, seed) => icon(thing(TAB_THINGS[/icon_(\w+)/.exec(name)?.[1] ?? ''], seed), 64),
  ],
];
