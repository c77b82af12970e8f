import { picture, put } from './draw';
import { anyFace, faces } from './faces';
import {
  arrow,
  badge,
  element,
  emoji,
  frame,
  icon,
  medal,
  plate,
  qualities,
  ring,
  thing,
  tile,
} from './icons';
import { creatures, portrait } from './portraits';
import { arena, castle, house, portal, ship, stall, statue, temple, tower } from './scenery';
import { cityScene, loginScene, mapScene, pageScene } from './scenes';
import { type ThingName, things } from './things';

/** What the buttons of functions show, by the function's number. */
const functionThings: Readonly<Record<number, ThingName>> = {
  101: 'swords',
  102: 'bag',
  103: 'crown',
  107: 'cup',
  108: 'letter',
  109: 'heart',
  116: 'crown',
  117: 'gift',
  118: 'gift',
  126: 'hourglass',
  127: 'diamond',
  130: 'scroll',
  132: 'shield',
  137: 'book',
  145: 'heart',
  155: 'swords',
  157: 'rune',
  158: 'star',
  163: 'flag',
  166: 'castle',
  182: 'crystal',
  194: 'cup',
  198: 'coins',
  206: 'crown',
  331: 'map',
  422: 'horn',
  503: 'hammer',
  602: 'book',
  604: 'map',
  700: 'swords',
  702: 'flag',
  901: 'star',
  1147: 'moon',
  1280: 'bell',
  1600: 'map',
  4001: 'scroll',
};

/** Currencies by their item number. */
const moneyThings: Readonly<Record<string, ThingName>> = {
  '-1': 'coin',
  '-2': 'diamond',
  '-4': 'star',
  '-6': 'cup',
  '-9': 'flag',
  '-12': 'crystal',
  '-17': 'heart',
};

/** The houses of the main city. */
const buildings: Readonly<Record<string, string>> = {
  '2': stall('#8a5bd0'),
  '3': temple('#e8a23c'),
  '4': ship(),
  '5': house('#4fae8f'),
  '6': house('#d9683c', '#e8d0c0'),
  '7': arena(),
  '8': tower('#8a5bd0', '#e9e0f2', 170),
  '9': portal(),
  '11': statue(),
  '12': portal('#3fb8e0'),
  '13': temple('#5b7fd6'),
  '710': castle('#e2574a'),
  g: stall(),
};

type Draw = (name: string, seed: number) => string;

const face: Draw = (name, seed) => icon(creatures[name] ?? portrait(faces[name] ?? anyFace(seed)), 160);
const onMedal: Draw = (name, seed) => icon(medal(thing(name, seed), qualities[2 + (seed % 6)]));
const asIcon: Draw = (name, seed) => icon(thing(name, seed));
const numberIn = (name: string) => Number(/-?\d+/.exec(name)?.[0] ?? 0);

/** Every picture of the game: the first pattern that its path fits draws it, from its name. */
const rules: readonly (readonly [RegExp, Draw])[] = [
  [/^ui\w+\/dl_pic_bg/, loginScene],
  [
    /^comui\/maincity\/zjm_city_bg/,
    name => cityScene(name.includes('pc'), numberIn(name) - (numberIn(name) ? 1 : 0)),
  ],
  [/^comui\/maincity\/zjm_city/, name => building(name.replace('zjm_city', '').replace(/^_/, ''))],
  [/^comui\/bg\//, (_, seed) => pageScene(seed)],
  [/^icon\/(godhead|bosshead|talkhead|sacrifice|portrait)\//, face],
  [/^icon\/(map|dailycopy)\//, (name, seed) => mapScene(numberIn(name) || seed)],
  [/^icon\/itemframe\//, name => icon(frame(numberIn(name)))],
  [/^icon\/itemquality\//, name => icon(tile(numberIn(name)))],
  [/^icon\/headframe\//, (_, seed) => icon(ring(seed), 160)],
  [/^icon\/(element|halo)\//, name => icon(element(numberIn(name)))],
  [/^icon\/emoji\//, (_, seed) => icon(emoji(seed), 64)],
  [/^icon\/money\//, (name, seed) => icon(thing(moneyThings[name] ?? name, seed), 64)],
  [/^icon\/(officer|grade|medal|title)\//, (_, seed) => icon(badge(seed))],
  [/^icon\/(skill|buff|talent|fate|advbuff|magicweapon)\//, onMedal],
  [/^icon\//, asIcon],
  [/(jiantou|arrow)\w*$/i, () => icon(arrow())],
  [/(^|_)(di|bg|kuang|frame|tiao|line|xian)\d*(_|$)[^/]*$/i, () => plate(240, 60)],
  [
    /./,
    (name, seed) =>
      functionThings[numberIn(name)]
        ? icon(things[functionThings[numberIn(name)]].draw(things[functionThings[numberIn(name)]].color))
        : asIcon(name, seed),
  ],
];

function building(name: string): string {
  return picture(400, 360, put({ x: 200, y: 330 }, buildings[name] ?? house()));
}

const drawn = new Map<string, string>();

/** A picture by its path below "res/", as an SVG drawing. */
export function drawPicture(path: string): string {
  let drawing = drawn.get(path);
  if (drawing === undefined) {
    const name = path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const [, draw] = rules.find(([pattern]) => pattern.test(path.replace(/\.\w+$/, '')))!;
    drawing = draw(name, seedOf(name));
    drawn.set(path, drawing);
  }
  return drawing;
}

function seedOf(name: string): number {
  let seed = 7;
  for (const letter of name) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003;
  return seed;
}
