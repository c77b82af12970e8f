import { getGodQualityId } from '../../src/data/text/godStars';
import { Latest } from '../latest';
import { backdrop, monument } from './backdrop';
import {
  airship,
  arena,
  castle,
  cave,
  dig,
  forge,
  house,
  observatory,
  portal,
  ship,
  stall,
  temple,
  tower,
} from './buildings';
import { box, flat, glow, picture, put, rounded } from './draw';
import { anyFace, faces } from './faces';
import { guess, holdsGuess } from './guess';
import {
  ageSign,
  arrow,
  backTile,
  badge,
  cheer,
  crest,
  dusk,
  element,
  emoji,
  frame,
  icon,
  medal,
  openChest,
  plate,
  purse,
  qualities,
  ribbon,
  ring,
  sexSign,
  slot,
  thing,
  tile,
} from './icons';
import { chapterMap } from './maps';
import { shownBy } from './names';
import type { Draw, PictureRule } from './pictureRule';
import { creatures, portrait } from './portraits';
import { cloud } from './scenery';
import { loginScene } from './scenes';
import { things } from './things';
import { townGround, townScene } from './town';

/** The buildings of the town, by the number in their picture's name. */
const townBuildings: Readonly<Record<string, () => string>> = {
  '2': dig,
  '3': () => temple('#e8a23c'),
  '4': ship,
  '5': () => temple('#5b7fd6', '#eef2ff'),
  '6': forge,
  '7': arena,
  '8': () => tower('#8a5bd0', '#d9c8e8', 170),
  '9': portal,
  '11': observatory,
  '12': cave,
  '13': airship,
  '710': () => castle('#e2574a'),
  _g: stall,
};

/** The grades of the arenas: bronze, silver, gold and legend. */
const metals = ['#b8703c', '#b9c6de', '#ffd23c', '#c077ee'];

const ofFeatures = import.meta.glob<readonly PictureRule[]>('./features/*.ts', {
  import: 'pictures',
  eager: true,
});

const face: Draw = (name, seed) =>
  icon(
    rounded(creatures[name] ?? (faces[name] ? portrait(faces[name]) : guess(portrait(anyFace(seed))))),
    160,
  );
const onMedal: Draw = (name, seed) => icon(medal(thing(name, seed), qualities[2 + (seed % 6)]));
const asIcon: Draw = (name, seed) => icon(thing(shownBy(name), seed));
/** Items show things, or the hero whose pieces they are. */
const goods: Draw = (name, seed) => {
  const hero = Object.hasOwn(things, name)
    ? undefined
    : (creatures[name] ?? (faces[name] && portrait(faces[name])));
  if (!hero) return asIcon(name, seed);
  const shard = put({ x: 54, y: 52, scale: 0.46 }, things.shard.draw('#9c6cf0'));
  return icon(put({ x: 6, y: 4, scale: 0.8 }, rounded(hero)) + shard);
};
const anyPlace = backdrop({ evening: 'violet', isQuiet: true });
const anyScene: Draw = (name, seed) => guess(anyPlace(name, seed));
const numberIn = (name: string) => Number(/-?\d+/.exec(name)?.[0] ?? 0);

/** Every picture of the game: the first pattern that its path fits draws it, from its name. */
const rules: readonly PictureRule[] = [
  ...Object.values(ofFeatures).flat(),
  [/^ui\w*\/dl_pic_bg/, loginScene],
  [/^ui\w*\/kfdjs_bg/, backdrop({ evening: 'blue', sight: monument('hourglass'), isQuiet: true }, 720, 760)],
  [/^ui\w*\/vn_18_pic/, () => ageSign(18)],
  [/^ui\w*\/cj_di/, () => plate(620, 120)],
  [/^ui\w*\/loading_ship/, () => picture(180, 120, put({ x: 88, y: 114, scale: 0.5 }, ship()))],
  [/^comui\/main\/zjm_map_di/, () => plate(240, 60)],
  [/^comui\/maincity\/zjm_city_bg/, name => townScene(name.includes('pc'), Math.max(numberIn(name) - 1, 0))],
  [/^comui\/maincity\/zjm_city1\./, townGround],
  [/^comui\/maincity\/zjm_city_cloud/, () => picture(900, 300, put({ x: 420, y: 190, scale: 1.5 }, cloud()))],
  [/^comui\/maincity\/zjm_city/, name => building(name.replace('zjm_city', ''))],
  // Lies over the screen while something loads.
  [/^comui\/bg\/dialog_6/, () => picture(64, 64, flat(box(0, 0, 64, 64), '#0c0624'))],
  [/^comui\/bg\/dialog_/, anyPlace],
  [/^comui\/bg\//, anyScene],
  // Shines behind a function that has just opened.
  [/gongneng_xhh\./, () => icon(glow(50, 50, 50, '#ffe08a'))],
  [/^icon\/(godhead|bosshead|talkhead|sacrifice|portrait)\//, face],
  [/^icon\/(map|dailycopy)\//, (name, seed) => chapterMap(numberIn(name) || seed)],
  [/^icon\/itemframe\//, name => icon(frame(numberIn(name)))],
  [/^icon\/itemquality\//, name => icon(tile(numberIn(name)))],
  [/^icon\/godrarity\//, name => icon(tile(getGodQualityId(numberIn(name))))],
  [/^icon\/headframe\//, (name, seed) => icon(ring(name, seed), 160)],
  [/^icon\/recharge\//, name => icon(purse(numberIn(name)))],
  [/^icon\/(equipslot|armslot)\//, name => icon(slot(numberIn(name)))],
  [/^icon\/sex\//, name => icon(sexSign(numberIn(name)), 64)],
  [/^icon\/camp\//, name => icon(things.flag.draw(qualities[2 + (numberIn(name) % 6)]))],
  [/^icon\/(element|halo)\//, name => icon(element(numberIn(name)))],
  [/^icon\/emoji\//, (name, seed) => icon(emoji(name, seed), 64)],
  [/^icon\/money\//, (name, seed) => icon(thing(shownBy(name), seed), 64)],
  [/^icon\/officer\//, (_, seed) => icon(badge(qualities[1 + (seed % (qualities.length - 1))]))],
  [/^icon\/grade\//, name => icon(badge(metals[numberIn(name) - 1] ?? metals[0]))],
  [/^icon\/medal\//, name => icon(crest(numberIn(name)))],
  [/^icon\/(skill|buff|talent|fate|advbuff|magicweapon|title)\//, onMedal],
  [/^icon\/goods\//, goods],
  [/^icon\//, asIcon],
  [/(bg002|zhengzhan_di\w+|shier_bg4?)\.jpg$/, backTile],
  [/\.jpg$/, anyScene],
  [/sys_pic_jiantou1/, () => icon(turned(arrow('#7fdc5a'), -90))],
  [/sys_pic_jiantou2/, () => icon(turned(arrow('#f2694f'), 90))],
  [/(jiantou|arrow)\w*\.png$/i, () => icon(arrow())],
  [/Z_online_Frame/, asIcon],
  [/^comui\/comm\/jianglihuode/, cheer],
  [/^comui\/comm\/box_2/, () => icon(openChest())],
  [/^comui\/bg002_black/, dusk],
  [/^comui\/fighttip\/bg/, () => ribbon(720, 120)],
  [/(^|[_/])(di|bg|kuang|frame|tiao|line|xian)\d*(_[^/]*)?\.png$/i, () => guess(plate(240, 60))],
  [/./, asIcon],
];

const turned = (drawing: string, turn: number) =>
  put({ x: 50, y: 50, turn }, put({ x: -50, y: -50 }, drawing));

function building(name: string): string {
  return picture(400, 360, put({ x: 200, y: 330, scale: 0.92 }, townBuildings[name]?.() ?? guess(house())));
}

/** Pictures of this kind have no clear parts, which would be black: round corners show the colour of the windows. */
const PANEL = '<rect width="100%" height="100%" fill="#30266a"/>';
/** As many as somebody sees in an hour. The largest have 100 KB, and strangers may ask for any name. */
const MOST_DRAWN = 1000;
const drawn = new Latest<string, string>(MOST_DRAWN);

/** A picture by its path below "res/", as an SVG drawing. */
export function drawPicture(path: string): string {
  let drawing = drawn.get(path);
  if (drawing === undefined) {
    const name = path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const [, draw] = rules.find(([pattern]) => pattern.test(path))!;
    // Numbers are used again in other folders.
    drawing = draw(name, seedOf(/^\d+$/.test(name) ? path : name));
    if (path.endsWith('.jpg')) drawing = drawing.replace('</defs>', `</defs>${PANEL}`);
    drawn.set(path, drawing);
  }
  return drawing;
}

/** Whether nobody has said what this picture shows, so that anything was drawn. */
export const isGuessed = (path: string): boolean => holdsGuess(drawPicture(path));

function seedOf(name: string): number {
  let seed = 7;
  for (const letter of name) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003;
  return seed;
}
