/*
 * Draws houses, towers, a castle, a ship and other sights as SVG text, joined from the shapes of
 * draw.ts. Zero is the middle of the foot and heights are negative, so a building can be put
 * anywhere or become part of a larger one, as towers do in the castle. What comes later in a sum
 * covers what came before, so the order of the terms matters. Colours must be "#rrggbb", because
 * they are cut up by position to mix tones and name paints. The paints themselves are added only
 * when picture() wraps the whole.
 */
import {
  ball,
  box,
  corners,
  flat,
  glow,
  ground,
  light,
  line,
  mix,
  oval,
  put,
  shade,
  solid,
  star,
} from './draw';
import { WOOD } from './scenery';
import { things } from './things';
import { CREAM, GOLD } from './things/materials';

// The houses of the town and of the maps. Everything stands on its origin, a house being about 160 high.

const STONE = '#b9bccf';

/**
 * x and y are the middle of the window, not its foot. The glow comes first and reaches 20 out,
 * beyond the 16 by 20 pane, so a lit rim stays visible on the wall.
 */
const pane = (x: number, y: number) =>
  glow(x, y, 20, '#ffdc7a', 0.8) + solid(box(x - 8, y - 10, 16, 20, 7), '#ffe08a', 2.5);
const door = (x: number, y: number, w = 26, h = 38) =>
  solid(`M${x - w / 2} ${y}v${-h + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0v${h - w / 2}z`, '#7a4a2c') +
  ball(x + w / 4, y - h * 0.4, 2, GOLD, 0);

/**
 * The roof comes after the wall and beams because its eaves, at -66, must hide their upper ends at
 * -72. The chimney follows the roof and so stands in front of it, up to -150.
 */
export const house = (roof = '#e2574a', wall = CREAM) =>
  ground(0, 0, 84) +
  solid(box(-56, -72, 112, 74, 4), wall) +
  line('M-56 -40h112M-28 -72v32M28 -72v32', WOOD, 5) +
  solid(corners([-74, -66], [-34, -132], [40, -132], [74, -66]), roof) +
  line('M-62 -84h118M-50 -102h94M-40 -118h76', shade(roof, 0.4), 3, 0.6) +
  solid(box(26, -150, 18, 32, 2), '#b98a6a') +
  door(0, 0) +
  pane(-34, -24) +
  pane(34, -24);

/**
 * The height is that of the wall alone. Roof and flag hang on it: at 150 the roof ends at -234 and
 * the flagpole at -258. The window keeps 38 below the top while the door stays 38 high, so a wall
 * under about 86 would make them overlap. The castle goes down to 104.
 */
export const tower = (roof = '#5b7fd6', wall = '#e9e0f2', height = 150) =>
  ground(0, 0, 50) +
  solid(box(-30, -height, 60, height + 2, 3), wall) +
  line(`M-30 ${-height * 0.4}h18M12 ${-height * 0.6}h18M-8 ${-height * 0.75}h16`, shade(wall), 4, 0.7) +
  solid(box(-38, -height - 8, 76, 16, 4), shade(wall, 0.12)) +
  solid(corners([-42, -height - 6], [0, -height - 84], [42, -height - 6]), roof) +
  solid(`M0 ${-height - 84}v-24l26 9-26 9`, GOLD, 2.5) +
  pane(0, -height + 38) +
  door(0, 0);

/**
 * Each step is 24 narrower than the one below and 10 higher, but 12 thick, so no gap shows between
 * them. The last one has its top at -30, where the dark hall, the door and the columns stand. The
 * columns must come after the hall, which would otherwise cover them.
 */
export const temple = (roof = '#e8a23c', wall = '#fdf3df') =>
  ground(0, 0, 150) +
  [0, 1, 2]
    .map(step => solid(box(-130 + step * 12, -10 - step * 10, 260 - step * 24, 12, 3), shade(wall, 0.08)))
    .join('') +
  flat(box(-92, -124, 184, 94), shade(wall, 0.5)) +
  door(0, -30, 40, 66) +
  [-88, -46, 46, 88]
    .map(
      x =>
        solid(box(x - 11, -124, 22, 94, 3), wall) +
        line(`M${x - 3} -118v82M${x + 4} -118v82`, shade(wall, 0.3), 2, 0.7),
    )
    .join('') +
  solid(box(-112, -140, 224, 18, 4), wall) +
  solid(corners([-124, -138], [0, -206], [124, -138]), roof) +
  solid(star(0, -158, 15, 7), CREAM, 3);

/**
 * The three rear towers come first, so that the wall hides their feet at -40 and -50; the two at
 * the ends come after it and stand in front. The battlements are 13 pieces of 20, which fill the
 * 260 from -130 to 130 and, being odd in number, begin and end with a raised one. The middle roof
 * is mixed 85% towards red, so another roof colour hardly changes it.
 */
export const castle = (roof = '#5b7fd6', wall = '#eae1f5') =>
  ground(0, 0, 190) +
  put({ x: -58, y: -40 }, tower(roof, shade(wall, 0.1), 150)) +
  put({ x: 62, y: -40 }, tower(roof, shade(wall, 0.1), 130)) +
  put({ x: 0, y: -50, scale: 1.25 }, tower(mix(roof, '#e2574a', 0.85), wall, 160)) +
  solid(
    `M-130 0v-84h20v12h20v-12h20v12h20v-12h20v12h20v-12h20v12h20v-12h20v12h20v-12h20v12h20v-12h20V0z`,
    wall,
  ) +
  put({ x: -134 }, tower(roof, wall, 104)) +
  put({ x: 134 }, tower(roof, wall, 104)) +
  door(0, 0, 46, 62);

/** A round arena with flags. */
export const arena = (cloth = '#e2574a', wall = '#f0d9b0') =>
  ground(0, 0, 170) +
  solid('M-150-8V-100q150-56 300 0V-8q-150 40-300 0z', wall) +
  flat('M-138-100q138-44 276 0q-138 44-276 0z', shade(wall, 0.6)) +
  line('M-150-100q150 56 300 0', shade(wall, 0.3), 6) +
  [-112, -60, 60, 112]
    .map(x => solid(`M${x - 14} ${-26 + Math.abs(x) * -0.08}v-24a14 14 0 0 1 28 0v24z`, '#7a4a2c'))
    .join('') +
  door(0, 14, 50, 62) +
  [-130, -50, 50, 130]
    .map(x =>
      put(
        { x, y: -112 + Math.abs(x) * 0.08 },
        solid(box(-3, -56, 6, 58, 2), WOOD, 2) + solid('M3-56l36 10-36 12z', cloth),
      ),
    )
    .join('');

/**
 * Both ovals run the same way round, so the usual fill rule would fill the inner one too.
 * "evenodd" leaves a ring, and it is written into the finished text because solid() has no
 * parameter for it. The six gems turn about the portal's middle at a distance of 74: halfway
 * across the ring at the top and bottom, nearer its outer edge at the sides.
 */
export const portal = (color = '#8a6cf0') =>
  ground(0, 0, 90) +
  glow(0, -86, 110, color, 0.8) +
  solid(`${oval(0, -86, 74, 84)}${oval(0, -86, 54, 64)}`, '#9a9cb4').replace(
    '<path',
    '<path fill-rule="evenodd"',
  ) +
  solid(oval(0, -86, 54, 64), color, 3) +
  line('M-30-86c0-30 40-40 48-12s-30 40-36 14 24-20 20 2', light(color, 0.8), 5, 0.9) +
  [0, 60, 120, 180, 240, 300]
    .map(turn => put({ y: -86, turn }, solid(corners([0, -82], [7, -74], [0, -66], [-7, -74]), GOLD, 2)))
    .join('');

/** One stripe of an awning, narrow at the top and round at the bottom. */
const stripe = (i: number, cloth: string) =>
  solid(`M${i * 24} -134h24L${(i + 1) * 29} -92q-14 20-29 0z`, i % 2 ? cloth : CREAM, 2.5);

/**
 * The awning comes last, to cover the tops of the posts. Its stripes run from -3 to 2, so they
 * spread evenly: from -72 to 72 at the top and from -87 to 87 below. An odd negative number leaves
 * -1, which also counts as true, so the colours alternate across zero.
 */
export const stall = (cloth = '#e2574a') =>
  ground(0, 0, 90) +
  [-66, 66].map(x => solid(box(x - 5, -104, 10, 106, 2), WOOD)).join('') +
  solid(box(-74, -44, 148, 46, 4), '#c98a54') +
  [-48, -16, 16, 48]
    .map((x, i) => ball(x, -52, 13, ['#e2574a', '#f5b93b', '#79b84a', '#f0862e'][i], 2.5))
    .join('') +
  [-3, -2, -1, 0, 1, 2].map(i => stripe(i, cloth)).join('');

/**
 * It has no shadow on the ground, and its keel lies 18 below the origin. The mast comes after the
 * hull and before the sails, which cover its edges. Only the sails take the given colour.
 */
export const ship = (sail = CREAM) =>
  solid('M-120-40c50 20 190 20 250-14-10 50-40 70-70 72H-60c-36-4-54-24-60-58z', WOOD) +
  line('M-104-14c50 12 160 12 216-8', GOLD, 6) +
  solid(box(-4, -190, 9, 160, 3), WOOD) +
  solid('M8-180c50 10 60 70 52 116H8z', sail) +
  solid('M-8-170c-40 14-56 60-50 100h50z', sail) +
  solid('M5-190v-22l34 9-34 10z', '#e2574a', 2.5);

/** A smithy with its fire and an anvil before the door. */
export const forge = (roof = '#8a4a3c', wall = '#cbbfc8') =>
  put(
    { x: 46, y: -128 },
    [0, 1, 2].map(i => flat(oval(i * 9, -i * 26, 12 + i * 6), '#ffffff', 0.7 - i * 0.2)).join(''),
  ) +
  house(roof, wall) +
  glow(-34, -26, 46, '#ff9a3c') +
  solid('M-54 0v-30a20 20 0 0 1 40 0V0z', '#4a2f3c') +
  put({ x: -54, y: -42, scale: 0.4 }, things.flame.draw('#f2792f')) +
  solid('M26 6h44v-8h-10v-10h24c0-12-10-16-20-16H22c0 8 6 14 16 16v10H26z', '#7d84a0') +
  put({ x: 40, y: -68, scale: 0.42 }, things.hammer.draw('#b9c6de'));

/** Where people look at the stars. */
export const observatory = (dome = '#6a5bd0', wall = '#e9e0f2') =>
  ground(0, 0, 66) +
  solid(box(-46, -128, 92, 130, 4), wall) +
  solid(box(-54, -136, 108, 14, 5), GOLD) +
  solid('M-50-136a50 50 0 0 1 100 0z', dome) +
  put(
    { x: 6, y: -160, turn: 38 },
    solid(box(-9, -46, 18, 52, 3), STONE) + solid(box(-12, -50, 24, 10, 3), GOLD),
  ) +
  solid(star(-22, -154, 9, 4), CREAM, 2) +
  glow(0, -226, 52, '#ffe08a', 0.8) +
  solid(star(0, -226, 26, 12), '#ffd75a') +
  pane(-20, -78) +
  pane(20, -78) +
  door(0, 0);

/** A balloon that carries a small ship. */
export const airship = (cloth = '#e2574a') =>
  ground(0, 4, 70) +
  line('M-52-96L-36-34M52-96L36-34M0-80v40', WOOD, 4) +
  solid('M0-250c70 0 96 46 96 84 0 40-50 72-66 84h-60c-16-12-66-44-66-84 0-38 26-84 96-84z', cloth) +
  solid('M0-250c26 0 36 46 36 84 0 40-16 72-20 84h-32c-4-12-20-44-20-84 0-38 10-84 36-84z', CREAM) +
  solid(star(0, -168, 20, 9), GOLD, 3) +
  solid('M-74-44c30 10 118 10 150-4-4 34-20 46-40 48h-70c-22-2-36-16-40-44z', WOOD) +
  line('M-66-26c30 10 100 10 134-2', GOLD, 5);

/** A way into the unknown, with a signpost. */
export const cave = (rock = '#8d8fb0') =>
  ground(0, 0, 130) +
  solid('M-128 2c-6-60 18-98 52-110 10-34 48-58 84-44 40-6 64 20 70 50 34 14 52 54 46 104z', rock) +
  flat('M-76-108c10-34 48-58 84-44 40-6 64 20 70 50-50-24-106-24-154-6z', '#86c95a') +
  solid('M-46 2v-54a46 46 0 0 1 92 0V2z', '#2c1f4a') +
  glow(0, -30, 44, '#7ff0d0', 0.7) +
  put({ x: 92 }, solid(box(-4, -74, 8, 76, 2), WOOD) + solid('M-30-72h50l14 12-14 12h-50z', '#d9a860')) +
  put({ x: -108, y: -44, scale: 0.5 }, things.mushroom.draw('#e2574a'));

/** Where somebody digs for a treasure. */
export const dig = (cloth = '#4fae8f') =>
  ground(0, 0, 120) +
  solid('M-110 0L-50-132 10 0z', cloth) +
  solid('M-70 0l20-90L-28 0z', '#3a2a4a') +
  solid('M-50-132v-26l28 9-28 9z', GOLD, 2.5) +
  solid('M0 4c10-26 34-34 60-32 30 0 50 12 58 32z', '#b98a5a') +
  put({ x: 22, y: -88, scale: 0.82 }, things.chest.draw(WOOD)) +
  put(
    { x: 108, y: -34, turn: 24 },
    solid(box(-4, -50, 8, 52, 3), WOOD) + solid('M-14 0h28c0 20-6 28-14 34C-8 28-14 20-14 0z', STONE),
  );

/** Where heroes are called: steps around a crystal. */
export const altar = (stone = '#c9c2e0') =>
  ground(0, 4, 150) +
  [0, 1, 2]
    .map(i => solid(oval(0, -8 - i * 15, 134 - i * 26, 34 - i * 7), shade(stone, 0.2 - i * 0.1)))
    .join('') +
  glow(0, -100, 100, '#9c6cf0') +
  [-96, 96]
    .map(
      x =>
        solid(box(x - 9, -88, 18, 74, 4), stone) +
        put({ x: x - 20, y: -126, scale: 0.4 }, things.flame.draw('#6ac8f0')),
    )
    .join('') +
  put({ x: -56, y: -150, scale: 1.12 }, things.crystal.draw('#9c6cf0'));

/** The town hall, with its clock and two wings. */
export const townHall = (roof = '#5b7fd6', wall = CREAM) =>
  ground(0, 0, 150) +
  [-88, 88].map(x => put({ x }, house(mix(roof, '#3fb8b0', 0.4), shade(wall, 0.06)))).join('') +
  solid(box(-48, -150, 96, 152, 4), wall) +
  solid(corners([-62, -146], [0, -222], [62, -146]), roof) +
  solid('M0-222v-28l30 10-30 10z', GOLD, 2.5) +
  ball(0, -112, 24, GOLD) +
  ball(0, -112, 18, light(CREAM), 2) +
  line('M0-112v-12M0-112l9 5', '#5a3420', 4) +
  pane(-26, -60) +
  pane(26, -60) +
  door(0, 0, 36, 46);
