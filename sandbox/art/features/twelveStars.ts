/*
 * Draws the skies, palaces, roads and chests of the twelve stars. Three pairs of colours set the
 * mood of a sky, and the same palace is reused alone or scaled into a wider scene. Pictures are
 * put together back to front: sky, halo, island, temple.
 */
import { portal, temple } from '../buildings';
import { box, flat, glow, line, oval, picture, put, solid, star, sweep } from '../draw';
import { icon, openChest, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { island, stars } from '../scenery';

type Sky = readonly [top: string, bottom: string];
const NIGHT: Sky = ['#141a4d', '#4a4aa0'];
const NIGHTMARE: Sky = ['#1d0f33', '#6a2a86'];
const HELL: Sky = ['#2a0a14', '#b0402a'];

/**
 * The number of stars follows the area, about 132 for 720 by 1280, so large and small skies look
 * equally dense.
 */
const sky = (width: number, height: number, [top, bottom]: Sky) =>
  sweep(box(0, 0, width, height), top, bottom) + stars(width, height, (width * height) / 7000, 12);

const palace = (roof: string, halo = '') =>
  halo +
  put({ x: 150, y: 190, scale: 0.62 }, island('', '#b9b4e8')) +
  put({ x: 150, y: 185, scale: 0.84 }, temple(roof));

/**
 * The palace is drawn around x = 150 in a field 300 high, so it is scaled by the height and then
 * shifted to stay centred: 648 by 180 gives scale 0.6 and x = 324 - 90 = 234.
 */
const scene = (width: number, height: number, colors: Sky, roof: string) => () =>
  picture(
    width,
    height,
    sky(width, height, colors) +
      put(
        { x: width / 2 - (150 * height) / 300, y: 0, scale: height / 300 },
        palace(roof, glow(150, 130, 150, roof, 0.6)),
      ),
  );

/**
 * The stars are set by hand along the curve, so they must move with it. Curve and stars look the
 * same after half a turn around (80, 198).
 */
const road = () =>
  picture(
    160,
    396,
    line('M80 0C150 100 10 296 80 396', '#cfd6ff', 26, 0.16) +
      [
        [101, 50],
        [98, 140],
        [62, 256],
        [59, 346],
      ]
        .map(([x, y]) => flat(star(x, y, 13, 5, 4), '#ffe9a8'))
        .join(''),
  );

const base = () =>
  picture(120, 46, solid(oval(60, 23, 54, 18), '#8f88d0') + flat(oval(60, 20, 42, 11), '#cfd6ff', 0.6));

/**
 * The pattern shier_road also matches shier_road3 and shier_road4, so the rule for those two
 * stands above it and should stay there.
 */
export const pictures: readonly PictureRule[] = [
  [/shier_bg5/, () => picture(720, 1280, sky(720, 1280, NIGHT))],
  [/shier_bg7/, () => picture(720, 1280, sky(720, 1280, NIGHTMARE))],
  [/shier_bg6/, () => picture(720, 1280, sky(720, 1280, HELL))],
  [/shier_tu3/, scene(648, 180, NIGHT, '#e8a23c')],
  [/shier_bg2/, scene(648, 320, NIGHTMARE, '#a05ae0')],
  [/shier_bg3/, scene(648, 320, HELL, '#e2574a')],
  [/shier_bg8/, scene(300, 320, NIGHTMARE, '#a05ae0')],
  [/shier_bg9/, scene(300, 320, HELL, '#e2574a')],
  [/shier_palace1/, () => picture(300, 280, palace('#6a74b8'))],
  [/shier_palace2/, () => picture(300, 280, palace('#e8a23c', glow(150, 140, 140, '#ffe9a8', 0.7)))],
  [/shier_door/, () => picture(280, 280, put({ x: 140, y: 255, scale: 1.5 }, portal()))],
  [/shier_road[34]/, () => picture(160, 396, line('M80 300V396', '#cfd6ff', 26, 0.16))],
  [/shier_road/, road],
  [/shier_(baoxiangdi|boxdi|tsdi)/, base],
  [/shier_box[13]/, () => icon(thing('chest', 1))],
  [/shier_box[24]/, () => icon(openChest())],
  [/shier_shop/, () => icon(thing('coin', 1))],
];
