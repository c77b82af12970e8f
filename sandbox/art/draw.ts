/*
 * Pictures are drawn as SVG: the browser turns them into pixels. A drawing is a text of elements, made by the
 * functions below, so drawings are joined, moved and coloured like any other text.
 *
 * One light and one pen make everything look alike: a colour goes from sunlit at the top left to violet shade at the
 * bottom right, and lines are the same colour in its darkest tone.
 */

export type Point = readonly [x: number, y: number];

const SUN = '#ffeec2';
const SHADE = '#4a2568';
const INK = '#2c1640';

// Colours, always as "#rrggbb"

const parts = (color: string) => [1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16));

export function mix(a: string, b: string, share: number): string {
  const from = parts(a);
  const mixed = parts(b).map((part, i) => Math.round(from[i] + (part - from[i]) * share));
  return `#${mixed.map(part => part.toString(16).padStart(2, '0')).join('')}`;
}
/** From 0 for black to 1 for the purest colours and white. */
export const brightness = (color: string) => Math.max(...parts(color)) / 255;
export const light = (color: string, share = 0.45) => mix(color, SUN, share);
export const shade = (color: string, share = 0.35) => mix(color, SHADE, share);
export const ink = (color: string) => mix(color, INK, 0.78);

// Outlines

/** A smooth line through points. */
export function curve(points: readonly Point[], closed = true): string {
  const count = points.length;
  const at = (i: number) =>
    closed ? points[(i + count) % count] : points[Math.min(Math.max(i, 0), count - 1)];
  let path = `M${at(0).join(' ')}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const c1 = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const c2 = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    path += `C${[...c1, ...c2, ...to].map(round).join(' ')}`;
  }
  return closed ? `${path}Z` : path;
}

/** A line with corners. */
export const corners = (...points: readonly Point[]) => `M${points.map(point => point.join(' ')).join('L')}Z`;

export function star(x: number, y: number, outer: number, inner: number, rays = 5): string {
  const points = Array.from({ length: rays * 2 }, (_, i): Point => {
    const [radius, angle] = [i % 2 ? inner : outer, (i / rays - 0.5) * Math.PI];
    return [round(x + radius * Math.cos(angle)), round(y + radius * Math.sin(angle))];
  });
  return corners(...points);
}

export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;

export const box = (x: number, y: number, w: number, h: number, r = 0) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

const round = (value: number) => Math.round(value * 10) / 10;

// Things to draw

/** A solid thing: lit, shaded and with an outline. */
export const solid = (d: string, color: string, line = 3) =>
  `<path d="${d}" fill="url(#lit-${color.slice(1)})"${pen(ink(color), line)}/>`;

/** The same for something round. */
export const ball = (x: number, y: number, r: number, color: string, line = 3) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#ball-${color.slice(1)})"${pen(ink(color), line)}/>`;

/** An even colour, for patches and far things. */
export const flat = (d: string, color: string, alpha = 1) =>
  `<path d="${d}" fill="${color}"${alpha < 1 ? ` opacity="${alpha}"` : ''}/>`;

export const line = (d: string, color: string, width = 3, alpha = 1) =>
  `<path d="${d}" fill="none"${pen(color, width)}${alpha < 1 ? ` opacity="${alpha}"` : ''}/>`;

/** Light that shines from a point and fades. */
export const glow = (x: number, y: number, r: number, color: string, alpha = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#glow-${color.slice(1)})"${alpha < 1 ? ` opacity="${alpha}"` : ''}/>`;

/** The soft shadow under something that stands. */
export const ground = (x: number, y: number, rx: number, ry = rx * 0.25) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#glow-2c1640)" opacity=".55"/>`;

/** The white spot on something smooth. */
export const glint = (x: number, y: number, rx: number, ry = rx * 0.6, turn = -30) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#fff" opacity=".7" transform="rotate(${turn} ${x} ${y})"/>`;

/** A surface that changes from one colour to another, from top to bottom. */
export const sweep = (d: string, top: string, bottom: string) =>
  `<path d="${d}" fill="url(#sweep-${top.slice(1)}-${bottom.slice(1)})"/>`;

function pen(color: string, width: number): string {
  if (!width) return '';
  return ` stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;
}

interface Move {
  x?: number;
  y?: number;
  scale?: number;
  turn?: number;
  /** Swaps left and right. */
  flip?: boolean;
  alpha?: number;
}

/** Moves, turns and sizes a drawing around its origin. */
export function put({ x = 0, y = 0, scale = 1, turn = 0, flip, alpha = 1 }: Move, drawing: string): string {
  const steps = `translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${flip ? -scale : scale} ${scale})`;
  return `<g transform="${steps}"${alpha < 1 ? ` opacity="${alpha}"` : ''}>${drawing}</g>`;
}

/** Cuts a drawing at the round corners of a portrait. */
export const rounded = (drawing: string) => `<g clip-path="url(#corners)">${drawing}</g>`;
/** Cuts it out as a disc. */
export const disc = (drawing: string) => `<g clip-path="url(#disc)">${drawing}</g>`;

// Whole pictures

const stops = (...colors: readonly (readonly [at: number, color: string, alpha?: number])[]) =>
  colors
    .map(([at, color, alpha = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${alpha}"/>`)
    .join('');

/** How the paints that drawings name by their colours are mixed. */
const paints: Readonly<Record<string, (id: string, ...colors: string[]) => string>> = {
  lit: (id, color) =>
    `<linearGradient id="${id}" x1=".25" y1="0" x2=".7" y2="1">${stops([0, light(color)], [0.45, color], [1, shade(color)])}</linearGradient>`,
  ball: (id, color) =>
    `<radialGradient id="${id}" cx=".35" cy=".3" r=".8">${stops([0, light(color, 0.7)], [0.4, color], [1, shade(color, 0.5)])}</radialGradient>`,
  glow: (id, color) =>
    `<radialGradient id="${id}">${stops([0, color], [0.3, color, 0.6], [1, color, 0])}</radialGradient>`,
  sweep: (id, top, bottom) =>
    `<linearGradient id="${id}" x2="0" y2="1">${stops([0, top], [1, bottom])}</linearGradient>`,
  corners: id => `<clipPath id="${id}"><path d="${box(0, 0, 100, 100, 9)}"/></clipPath>`,
  disc: id => `<clipPath id="${id}"><circle cx="50" cy="50" r="50"/></clipPath>`,
};

/** A picture file. The drawing has the size of the view, which is that of the picture if not given. */
export function picture(
  width: number,
  height: number,
  drawing: string,
  view: Point = [width, height],
): string {
  const named = new Set(drawing.match(/(?<=url\(#)[^)]+/g));
  const defs = [...named].map(id => {
    const [paint, ...colors] = id.split('-');
    return paints[paint](id, ...colors.map(color => `#${color}`));
  });
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${view.join(' ')}">` +
    `<defs>${defs.join('')}</defs>${drawing}</svg>`
  );
}
