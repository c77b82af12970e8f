/*
 * Paints evening landscapes, envelopes, row plates and corner marks, and gives a set of buttons
 * their icons. The landscapes share evening, which measures its land from the skyline and puts the
 * buildings it receives in front. The buttons come from a table whose keys are turned into
 * patterns when the module loads, after the rules written by hand.
 */
import { castle, house, temple, townHall } from '../buildings';
import { ball, box, flat, glow, light, line, oval, picture, put, shade, solid, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { hills, mountains, pine, sky, stars, tree } from '../scenery';

const TEAL = '#2f7f8f';
const GOLD = '#ffd97a';

/** Evening over the hills, with something on the skyline. */
function evening(width: number, height: number, skyline: number, standing: string): string {
  // The dark box fills the whole picture first because the sky reaches down only to the skyline.
  // Sizes and positions derive from the skyline, so a picture 190 high and one 1280 high keep the
  // same proportions; a skyline of 520 puts the hills at 494.
  const land = [
    flat(box(0, 0, width, height), '#1f2848'),
    sky(width, skyline, shade(TEAL, 0.7), TEAL),
    stars(width, skyline * 0.6, 30, 3),
    glow(width / 2, skyline * 0.8, skyline, light(TEAL, 0.7), 0.7),
    mountains(width, height, skyline * 0.92, skyline * 0.35, shade(TEAL, 0.4), 5),
    hills(width, height, skyline * 0.95, skyline * 0.06, '#1f2848', 2),
  ];
  return picture(width, height, land.join('') + standing);
}

/**
 * Centred on its town hall, which comes last and so stands in front of its neighbours. The
 * outermost trees are 370 units away, or 259 at scale 0.7.
 */
const village = (x: number, y: number, scale: number) =>
  put(
    { x, y, scale },
    put({ x: -250 }, house()) +
      put({ x: 250 }, house('#4fae8f')) +
      put({ x: -370 }, pine()) +
      put({ x: 370 }, tree()) +
      townHall(),
  );

/**
 * The flap's curve is lowest at y 91, halfway between its ends at 64 and its control point at 118,
 * so the seal at y 92 sits on its tip.
 */
const envelope = (color: string) =>
  picture(
    200,
    260,
    solid(box(0, 0, 200, 260), color) +
      line('M6 64Q100 118 194 64', shade(color, 0.45), 4) +
      ball(100, 92, 22, GOLD),
  );

const plate = (width: number, height: number, color: string) =>
  picture(width, height, sweep(box(0, 0, width, height, 16), shade(color, 0.35), shade(color, 0.7)));

/** Marks the first three of the list, in the corners of their rows. */
const corner = (color: string) => picture(36, 36, flat('M0 12Q0 0 12 0H36L0 36Z', color));

/**
 * The keys go into a regular expression unescaped, so they must be free of its special characters.
 */
const buttons: Readonly<Record<string, string>> = {
  guild_members: 'flag-blue',
  guild_pieces: 'crystal',
  guild_tribute: 'coins',
  guild_packets: 'gift',
  guild_journal: 'book',
  guild_talk: 'bell',
  guild_rename: 'feather',
  guild_settings: 'hammer',
  zhanmeng_tuichu: 'boots',
  zhanmeng_jiesan: 'flame',
  zhanmeng_jc: 'heart',
  zhanmeng_sq: 'scroll',
};

/**
 * For the tribute plates the digit after the underscore is an index from 0 to 2, and a higher one
 * gives the teal plate. Their names do not fit the guild_tribute button, because the underscore
 * that follows is no word boundary.
 */
export const pictures: readonly PictureRule[] = [
  [/paihang_hong1/, () => corner('#ff6a5a')],
  [/paihang_cheng1/, () => corner('#ffb04d')],
  [/paihang_zi1/, () => corner('#c77aff')],
  [/zhanmeng_bg4/, () => evening(1440, 1280, 520, village(720, 500, 0.7))],
  [/zhanmeng_tu3/, () => evening(1440, 1280, 260, village(720, 250, 0.6))],
  [
    /guild_list/,
    () => evening(720, 190, 185, village(360, 180, 0.7) + put({ x: 30, y: 180, scale: 0.5 }, castle())),
  ],
  [
    /guild_skills/,
    () =>
      evening(
        720,
        560,
        540,
        line(oval(360, 280, 230, 205), GOLD, 4, 0.5) + put({ x: 360, y: 520, scale: 0.6 }, temple()),
      ),
  ],
  [
    /zhanmeng_tu2/,
    () =>
      evening(
        660,
        330,
        300,
        put({ x: 120, y: 296, scale: 2 }, tree()) + put({ x: 550, y: 296, scale: 1.6 }, tree('#e8a23c')),
      ),
  ],
  [/zhanmeng_bg_di/, () => plate(696, 150, TEAL)],
  [
    /guild_tribute_\d/,
    name => plate(660, 150, ['#4fae8f', '#5b7fd6', '#b8862f'][Number(/_(\d)/.exec(name)?.[1])] ?? TEAL),
  ],
  [/zhanmeng_hb1/, () => envelope('#d8433b')],
  [/zhanmeng_hb5/, () => envelope('#c2662a')],
  ...Object.entries(buttons).map(
    ([name, shown]): PictureRule => [new RegExp(`/${name}\\b`), () => icon(thing(shown, 1))],
  ),
];
