import {
  ball,
  box,
  corners,
  curve,
  flat,
  glow,
  ground,
  light,
  line,
  mix,
  oval,
  type Point,
  put,
  shade,
  solid,
  star,
  sweep,
} from './draw';

// What landscapes are made of. Everything stands on its origin, a tree being about 100 high and a house 160.

const CREAM = '#fff1d0';
const WOOD = '#a8693c';
const GOLD = '#f5b93b';

/** Numbers from 0 up to 1 that are always the same for a seed. */
export function chance(seed: number): () => number {
  let state = seed * 2654435761;
  return () => {
    state = Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9;
    return (state >>> 8) / 2 ** 24;
  };
}

export const sky = (width: number, height: number, top: string, bottom: string) =>
  sweep(box(0, 0, width, height), top, bottom);

export const cloud = (color = '#ffffff', alpha = 0.9) =>
  `<g opacity="${alpha}">${[
    [-62, -10, 26],
    [-30, -26, 36],
    [14, -34, 44],
    [54, -16, 32],
    [84, -6, 18],
  ]
    .map(([x, y, r]) => flat(oval(x, y, r), color))
    .join('')}${flat(box(-88, -20, 190, 26, 13), color)}</g>`;

/** A rolling ridge from edge to edge, `rise` high, over a ground that reaches down to the lower edge. */
export function hills(
  width: number,
  bottom: number,
  y: number,
  rise: number,
  color: string,
  seed: number,
): string {
  const next = chance(seed);
  const steps = Math.ceil(width / 260) + 2;
  const ridge = Array.from(
    { length: steps + 1 },
    (_, i): Point => [
      Math.round((i - 0.5) * (width / (steps - 1))),
      Math.round(y - rise * (0.2 + 0.8 * next()) * (i % 2 ? 1 : 0.35)),
    ],
  );
  const land = `${curve(ridge, false)}L${ridge[steps][0]} ${bottom}L${ridge[0][0]} ${bottom}Z`;
  return (
    sweep(land, light(color, 0.3), shade(color, 0.4)) + line(curve(ridge, false), light(color, 0.65), 5, 0.5)
  );
}

export function mountains(
  width: number,
  bottom: number,
  y: number,
  rise: number,
  color: string,
  seed: number,
): string {
  const next = chance(seed);
  const count = Math.ceil(width / 300) + 1;
  return Array.from({ length: count }, (_, i) => {
    const [x, h, w] = [(i + next() * 0.6 - 0.3) * 300, rise * (0.5 + next() / 2), 260 + next() * 90];
    const [top, left, right] = [y - h, x - w, x + w];
    return (
      flat(corners([left, bottom], [x, top], [right, bottom]), color) +
      flat(corners([x, top], [right, bottom], [x + w * 0.12, bottom]), shade(color, 0.3), 0.55) +
      flat(
        corners(
          [x, top],
          [x + w * 0.2, top + (bottom - top) * 0.2],
          [x + w * 0.07, top + h * 0.24],
          [x - w * 0.05, top + h * 0.34],
          [x - w * 0.2, top + (bottom - top) * 0.2],
        ),
        '#ffffff',
        0.85,
      )
    );
  }).join('');
}

export const tree = (color = '#69b04a') =>
  ground(0, 0, 40) +
  solid('M-8 2c4-16 2-26 2-40h12c0 14-2 24 2 40z', WOOD) +
  solid(
    curve([
      [0, -108],
      [28, -94],
      [42, -66],
      [30, -38],
      [0, -32],
      [-30, -38],
      [-42, -66],
      [-28, -94],
    ]),
    color,
  ) +
  flat(oval(-14, -80, 14, 10), light(color, 0.6), 0.6) +
  flat(oval(10, -58, 9, 6), light(color, 0.6), 0.4);

export const pine = (color = '#3f8f6a') =>
  ground(0, 0, 34) +
  solid(box(-6, -20, 12, 22, 2), WOOD) +
  solid(corners([-36, -16], [0, -66], [36, -16]), color) +
  solid(corners([-29, -44], [0, -92], [29, -44]), light(color, 0.08)) +
  solid(corners([-21, -72], [0, -116], [21, -72]), light(color, 0.16));

export const bush = (color = '#7fc25a') =>
  solid(
    curve([
      [-36, 0],
      [-40, -18],
      [-22, -32],
      [0, -38],
      [24, -30],
      [40, -16],
      [36, 0],
    ]),
    color,
  ) + flat(oval(-10, -24, 12, 7), light(color, 0.6), 0.6);

const pane = (x: number, y: number) =>
  glow(x, y, 20, '#ffdc7a', 0.8) + solid(box(x - 8, y - 10, 16, 20, 7), '#ffe08a', 2.5);
const door = (x: number, y: number, w = 26, h = 38) =>
  solid(`M${x - w / 2} ${y}v${-h + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0v${h - w / 2}z`, '#7a4a2c') +
  ball(x + w / 4, y - h * 0.4, 2, GOLD, 0);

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

export const tower = (roof = '#5b7fd6', wall = '#e9e0f2', height = 150) =>
  ground(0, 0, 50) +
  solid(box(-30, -height, 60, height + 2, 3), wall) +
  line(`M-30 ${-height * 0.4}h18M12 ${-height * 0.6}h18M-8 ${-height * 0.75}h16`, shade(wall), 4, 0.7) +
  solid(box(-38, -height - 8, 76, 16, 4), shade(wall, 0.12)) +
  solid(corners([-42, -height - 6], [0, -height - 84], [42, -height - 6]), roof) +
  solid(`M0 ${-height - 84}v-24l26 9-26 9`, GOLD, 2.5) +
  pane(0, -height + 38) +
  door(0, 0);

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

/** An island that floats in the sky, with whatever stands on it. */
export const island = (standing: string, grass = '#86c95a') =>
  solid('M-170 0C-150 40-90 60-50 120-30 160 20 170 40 120 80 60 150 40 170 0z', '#a8744e') +
  flat('M20 6C40 60 10 110 30 138 70 70 140 44 164 4z', '#6b3f4e', 0.45) +
  solid(
    'M-178 0c0-26 60-38 178-38s178 12 178 38c-20 22-60 10-84 22-30-14-50 6-90 4-36 2-60-14-96 0-30-10-66-4-86-26z',
    grass,
  ) +
  put({ y: -14 }, standing);

export const statue = (color = '#b9bccf') =>
  ground(0, 0, 70) +
  solid(box(-52, -30, 104, 32, 4), shade(color, 0.2)) +
  solid(box(-40, -48, 80, 20, 3), color) +
  solid('M-28-48c0-40 4-60 16-70h24c12 10 16 30 16 70z', color) +
  ball(0, -136, 19, color) +
  solid('M12-110l40-46 8 8-36 52z', color) +
  solid(star(58, -160, 17, 8), GOLD);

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

export const stall = (cloth = '#e2574a') =>
  ground(0, 0, 90) +
  [-66, 66].map(x => solid(box(x - 5, -104, 10, 106, 2), WOOD)).join('') +
  solid(box(-74, -44, 148, 46, 4), '#c98a54') +
  [-48, -16, 16, 48]
    .map((x, i) => ball(x, -52, 13, ['#e2574a', '#f5b93b', '#79b84a', '#f0862e'][i], 2.5))
    .join('') +
  [-3, -2, -1, 0, 1, 2].map(i => stripe(i, cloth)).join('');

export const ship = (sail = CREAM) =>
  solid('M-120-40c50 20 190 20 250-14-10 50-40 70-70 72H-60c-36-4-54-24-60-58z', WOOD) +
  line('M-104-14c50 12 160 12 216-8', GOLD, 6) +
  solid(box(-4, -190, 9, 160, 3), WOOD) +
  solid('M8-180c50 10 60 70 52 116H8z', sail) +
  solid('M-8-170c-40 14-56 60-50 100h50z', sail) +
  solid('M5-190v-22l34 9-34 10z', '#e2574a', 2.5);
