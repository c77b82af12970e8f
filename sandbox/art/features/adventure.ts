/*
 * Draws landscapes at dusk for adventure modes, chapters and events, and a few icons. Banner, card
 * and event each choose a subject and a tint and hand them to one shared scene, which paints the
 * land and sets the subject on it. Subjects are placed relative to their foot at 0, 0, so the
 * scene alone decides where they stand.
 */
import { altar, castle, cave, ship, temple, tower } from '../buildings';
import { ball, glow, light, line, picture, put, shade } from '../draw';
import { icon, medal, thing } from '../icons';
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

/** The same for the chapters; the last is a locked one. */
const chapters: typeof modes = {
  chapter_1: [() => temple('#4fae8f'), '#2f8a68'],
  chapter_2: [() => altar(), '#2f6aa0'],
  chapter_3: [() => tower('#8a6cf0'), '#6a45b0'],
  chapter_4: [() => put({ scale: 0.72 }, castle('#e2574a')), '#b8642f'],
  explore_customs_01: [() => '', '#55527a'],
};

/** Something that stands in the hills at dusk, with its foot at x and y. */
function scene(
  [width, height]: readonly number[],
  [x, y]: readonly number[],
  tint: string,
  seed: number,
  subject: string,
) {
  // The order is from far to near. The hills begin 10 above the foot, so the subject stands in
  // them and not on their edge.
  const parts = [
    sky(width, height, shade(tint, 0.65), tint),
    stars(width, y / 2, 18, seed),
    glow(x, y - 58, 230, light(tint, 0.7), 0.8),
    mountains(width, height, y - 18, 80, shade(tint, 0.35), seed),
    hills(width, height, y - 10, 18, shade(tint, 0.6), seed + 1),
    put({ x, y }, subject),
  ];
  return picture(width, height, parts.join(''));
}

/**
 * The ball comes after the fuse and hides its lower end.
 */
const BOMB =
  line('M60 34Q70 14 84 18', '#d9b27a', 5) + ball(46, 60, 31, '#4a4668') + glow(85, 18, 15, '#ffb347');

function banner(name: string, seed: number): string {
  const [building, tint] = modes[name.replace('mode_', '')] ?? modes.ruins;
  return scene([680, 172], [500, 160], tint, seed, put({ x: 0, y: 0, scale: 0.62 }, building()));
}

/**
 * The whole name is the key, so it has to arrive without folder or extension. Unknown names get
 * the locked chapter, whose building is an empty drawing.
 */
function card(name: string, seed: number): string {
  const [building, tint] = chapters[name] ?? chapters.explore_customs_01;
  return scene([322, 390], [161, 250], tint, seed, put({ x: 0, y: 0, scale: 0.85 }, building()));
}

/**
 * `event_bomb` shows the bomb, while a name that starts with `explore_event_` shows swords. The
 * scale makes a square of 100 into 180, so x = -90 centres it and y = -185 ends it 5 above the
 * foot.
 */
function event(name: string, seed: number): string {
  const subject = name.startsWith('event_') ? name.replace('event_', '') : 'swords';
  return scene(
    [520, 310],
    [260, 250],
    '#2f7a78',
    seed,
    put({ x: -90, y: -185, scale: 1.8 }, subject === 'bomb' ? BOMB : thing(subject, seed)),
  );
}

/**
 * The first pattern is built from the keys of `modes`, so a new mode there gets its banner without
 * a change here.
 */
export const pictures: readonly PictureRule[] = [
  [new RegExp(`adventure/mode_(${Object.keys(modes).join('|')})`), banner],
  [/adventure\/(explore_)?event_/, event],
  [/^icon\/advcard\//, card],
  [/^icon\/advtotem\//, (name, seed) => icon(medal(thing(name, seed), '#4fae8f'))],
  [/^icon\/goods\/icon_bomb/, () => icon(BOMB)],
];
