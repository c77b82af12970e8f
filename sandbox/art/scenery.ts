/*
 * Draws the pieces of a landscape as SVG strings that callers layer from back to front. Clouds,
 * plants and islands are drawn around the origin, with negative y upwards, and are placed by the
 * caller. Ridges, stars and groves scatter their parts by numbers from `chance`, each with a
 * generator of its own, so the same arguments give the same picture. The order of the calls to
 * `next` is part of that picture: one more or one less moves everything drawn after it.
 */
import {
  box,
  brightness,
  corners,
  curve,
  flat,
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

// What landscapes are made of. Everything stands on its origin, a tree being about 100 high.

export const WOOD = '#a8693c';

/** Numbers from 0 up to 1 that are always the same for a seed. */
export function chance(seed: number): () => number {
  // May be far larger than 32 bits; the bit operations below cut it down. Whole seeds up to about
  // 3.39 million are multiplied without rounding.
  let state = seed * 2654435761;
  return () => {
    // The added constant keeps a state of 0 from staying 0. Seed 0 thus starts with about 0.618.
    state = Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9;
    // The upper 24 of 32 bits, divided by 2 ** 24, stay below 1, which `grove` needs for its
    // index.
    return (state >>> 8) / 2 ** 24;
  };
}

export const sky = (width: number, height: number, top: string, bottom: string) =>
  sweep(box(0, 0, width, height), top, bottom);

/**
 * The opacity belongs to the group. Set on each oval, it would show every overlap as a denser
 * patch.
 */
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
  // For a width of 2400 this is 12, so 13 points lie about 218 apart, from -109 to 2509. The half
  // step beyond each edge keeps the ends of the ridge out of sight.
  const steps = Math.ceil(width / 260) + 2;
  // Odd points are tops, 0.2 to 1 of the rise; even ones are dips, 0.07 to 0.35 of it.
  const ridge = Array.from(
    { length: steps + 1 },
    (_, i): Point => [
      Math.round((i - 0.5) * (width / (steps - 1))),
      Math.round(y - rise * (0.2 + 0.8 * next()) * (i % 2 ? 1 : 0.35)),
    ],
  );
  const land = `${curve(ridge, false)}L${ridge[steps][0]} ${bottom}L${ridge[0][0]} ${bottom}Z`;
  // Little light falls on the hills of a night; more would turn them grey.
  const sun = brightness(color) ** 2;
  return (
    sweep(land, light(color, 0.04 + 0.4 * sun), shade(color, 0.4 * Math.sqrt(sun))) +
    line(curve(ridge, false), light(color, 0.2 + 0.7 * sun), 4, 0.5)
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
    const [x, h, least] = [(i + next() * 0.6 - 0.3) * 300, rise * (0.5 + next() / 2), 260 + next() * 90];
    const top = y - h;
    // Half the width at the foot. Low mountains get the random least width; high ones grow with
    // their height, so no flank is steeper than 1 to 0.9.
    const w = Math.max(least, (bottom - top) * 0.9);
    const [left, right] = [x - w, x + w];
    const snow = h * 0.28;
    // Half the mountain's width at the snow's lower edge, by similar triangles: with w = 468, snow
    // = 84 and a height of 520 it is 75.6, so the corners meet the flanks.
    const half = (w * snow) / (bottom - top);
    return (
      flat(corners([left, bottom], [x, top], [right, bottom]), color) +
      flat(corners([x, top], [right, bottom], [x + w * 0.12, bottom]), mix(color, '#150e30', 0.3), 0.55) +
      flat(
        corners(
          [x, top],
          [x + half, top + snow],
          [x + half * 0.35, top + snow * 0.8],
          [x - half * 0.2, top + snow * 1.25],
          [x - half, top + snow],
        ),
        mix(color, '#ffffff', Math.min(1.3 * brightness(color) ** 1.5, 1)),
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

/**
 * Each tier covers the tip of the one below and is a little lighter.
 */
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

/** An island that floats in the sky, with whatever stands on it. */
export const island = (standing: string, grass = '#86c95a') =>
  solid('M-170 0C-150 40-90 60-50 120-30 160 20 170 40 120 80 60 150 40 170 0z', '#a8744e') +
  flat('M20 6C40 60 10 110 30 138 70 70 140 44 164 4z', '#6b3f4e', 0.45) +
  solid(
    'M-178 0c0-26 60-38 178-38s178 12 178 38c-20 22-60 10-84 22-30-14-50 6-90 4-36 2-60-14-96 0-30-10-66-4-86-26z',
    grass,
  ) +
  put({ y: -14 }, standing);

export function stars(width: number, height: number, count: number, seed: number): string {
  const next = chance(seed);
  return Array.from({ length: count }, () => {
    const [x, y, r] = [next() * width, next() * height, 2 + next() * 4].map(Math.round);
    // Small and faint, or they would be read as part of the texts before them.
    return flat(star(x, y, r * 1.2, r * 0.4, 4), '#ffffff', 0.25 + next() * 0.35);
  }).join('');
}

/** Trees and bushes here and there on a strip of ground. */
export function grove(
  width: number,
  y: number,
  depth: number,
  count: number,
  seed: number,
  size = 1,
): string {
  const next = chance(seed);
  const kinds = [tree(), pine(), bush(), tree('#8cc24a'), bush('#9ad06a'), pine('#5aa05a')];
  // Sorted by foot, so nearer plants cover those behind. They also grow from 0.8 to 1.3 of `size`
  // across the strip; `depth` must not be 0, as the scale divides by it.
  return Array.from({ length: count }, () => ({
    x: next() * width,
    y: y + next() * depth,
    kind: next() * kinds.length,
  }))
    .sort((a, b) => a.y - b.y)
    .map(({ x, y: foot, kind }) =>
      put({ x, y: foot, scale: size * (0.8 + (foot - y) / depth / 2) }, kinds[Math.floor(kind)]),
    )
    .join('');
}
