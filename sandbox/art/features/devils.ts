/*
 * Paints night deserts, an oil lamp, a ribbon banner and horned creature heads. The lamp, horns
 * and banner are strings built once at load and wrapped in a picture by their rules, while desert
 * composes its land anew for the size, tint and seed it is given. Whatever a rule passes as the
 * last argument of desert is painted over the dunes.
 */
import { portal } from '../buildings';
import { ball, disc, flat, glow, ground, light, line, oval, picture, put, shade, solid } from '../draw';
import { icon, medal, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { creatures } from '../portraits';
import { hills, mountains, sky, stars } from '../scenery';

const GOLD = '#f5b93b';

/** Dunes at night. */
function desert(width: number, height: number, tint: string, seed: number, more = ''): string {
  // Listed from back to front, since later shapes cover earlier ones. The star count grows with
  // the height: 1280 gives 51 stars and 900 gives 36. The hills use seed + 1 so that their outline
  // does not repeat that of the mountains.
  const land = [
    sky(width, height, shade(tint, 0.85), shade(tint, 0.25)),
    stars(width, height * 0.5, Math.floor(height / 25), seed),
    glow(width / 2, height * 0.68, height * 0.35, light(tint, 0.5), 0.6),
    mountains(width, height, height * 0.7, height * 0.16, shade(tint, 0.6), seed),
    hills(width, height, height * 0.74, height * 0.04, shade(tint, 0.7), seed + 1),
  ];
  return picture(width, height, land.join('') + more);
}

/**
 * The handle comes before the body, which covers the places where its ends join; the lid and the
 * two gems lie on top.
 */
const lamp =
  ground(130, 172, 90) +
  glow(130, 110, 80, '#ffe08a', 0.7) +
  line('M70 100c-54-34-62 44 6 38', shade(GOLD, 0.2), 11) +
  solid('M96 172c10-8 18-14 18-26h32c0 12 8 18 18 26z', GOLD) +
  solid('M62 96h118c22 0 40-14 62-28-8 34-36 44-50 58-16 16-36 26-64 26-40 0-62-26-66-56z', GOLD) +
  solid('M92 96c2-20 18-30 36-30s34 10 36 30z', light(GOLD, 0.2)) +
  ball(128, 58, 10, '#e2574a') +
  ball(128, 122, 11, '#4db8f2') +
  flat(oval(92, 114, 14, 6), '#ffffff', 0.5);

/**
 * One horn spans x 11 to 34. Shifted by 50 it stands at 61 to 84, and its mirrored twin takes the
 * other side of the head.
 */
const horns = [false, true]
  .map(flip => put({ x: 50, flip }, solid('M20 30C34 26 38 14 34 3 30 12 22 16 11 19z', '#d8433a', 2)))
  .join('');

/** What is said stands between its flames. */
const banner =
  [0, 520].map(x => solid(`M${x} 30H${Math.abs(x - 110)}v58H${x}l${x ? -24 : 24}-29z`, '#8c2a38')).join('') +
  solid('M60 16h400v60H60z', '#c23c40') +
  line('M68 24h384M68 68h384', GOLD, 2.5) +
  [20, 410].map(x => put({ x, y: 2, scale: 0.9 }, thing('flame', 0))).join('');

/**
 * The painters read the name from its ends, with endsWith and slice, so they need the bare name
 * without folder or extension, although a pattern may ask for both. From devil_x the slice leaves
 * x, and a creature that is not listed falls back to the default one.
 */
export const pictures: readonly PictureRule[] = [
  [/shendeng_bg\d/, (name, seed) => desert(1440, 1280, name.endsWith('5') ? '#a8456f' : '#4f4aa8', seed)],
  [
    /shendeng_jianglin_bg/,
    (_, seed) => desert(720, 900, '#b0403f', seed, put({ x: 360, y: 463, scale: 1.9 }, portal('#e2574a'))),
  ],
  [/shendeng_jianglinzi/, () => picture(520, 100, banner)],
  [/shendeng_kaizhan/, (_, seed) => icon(medal(thing('swords', seed), '#d8433a'), 170)],
  [/shendeng_sddi/, () => picture(260, 190, lamp)],
  [/bg002_black/, () => picture(64, 64, flat('M0 0h64v64H0z', '#0c0624', 0.55))],
  [
    /\/devil_[a-z]+\.png/,
    name => icon(disc(creatures[name.slice('devil_'.length)] ?? creatures.default) + horns, 220),
  ],
  [/menu\/lamp_/, (name, seed) => icon(thing(name.includes('_0') ? 'lantern' : 'bag', seed))],
];
