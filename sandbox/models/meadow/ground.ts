import { Color } from 'three';
import { encodePng } from '../png';

/** The field of a fight lies around the middle; the rest is there to be looked at. */
export const field = { width: 120, depth: 180 };

/** Something on the ground that keeps the light off it. */
export interface Shadow {
  x: number;
  z: number;
  radius: number;
}

const [WIDTH, HEIGHT] = [512, 768];
const color = (style: string) => new Color().setStyle(style, '');
const grass = [color('#7cc257'), color('#98d766')];
const path = [color('#e3c68c'), color('#f2dda9')];
const stone = color('#f3e6cb');
const shade = color('#3f6a58');

/** A number for a grid point that looks random and is always the same. */
const hash = (x: number, y: number) => {
  const value = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return value - Math.floor(value);
};

/** Smooth hills and hollows between 0 and 1. */
export function noise(x: number, y: number): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const ease = (t: number) => t * t * (3 - 2 * t);
  const [u, v] = [ease(x - left), ease(y - top)];
  const row = (at: number) => hash(left, at) * (1 - u) + hash(left + 1, at) * u;
  return row(top) * (1 - v) + row(top + 1) * v;
}

/** How much of a point is trodden: a round place in the middle, and a way that winds through it. */
export function trodden(x: number, z: number): number {
  const ragged = noise(x / 4, z / 4) * 3 + noise(x / 1.3, z / 1.3);
  const place = 19 + ragged - Math.hypot(x, z * 0.85);
  const way = 3.5 + ragged - Math.abs(x - Math.sin(z / 22) * 9 * Math.min(Math.abs(z) / 40, 1));
  return Math.min(Math.max(Math.max(place, way) / 2.5, 0), 1);
}

/** How much of a point is covered by the old paving around the middle: flat stones, some of them gone. */
function paved(x: number, z: number): number {
  const size = 4.2;
  if (Math.hypot(x, z) > 22) return 0;
  const [column, row] = [Math.floor(x / size), Math.floor(z / size)];
  let [nearest, next, isThere] = [9, 9, false];
  for (let i = column - 1; i <= column + 1; i++) {
    for (let k = row - 1; k <= row + 1; k++) {
      const distance = Math.hypot(
        i + 0.2 + hash(i, k) * 0.6 - x / size,
        k + 0.2 + hash(k, i + 9) * 0.6 - z / size,
      );
      if (distance < nearest) {
        [nearest, next] = [distance, nearest];
        isThere = hash(i + 3, k) * 17 > Math.hypot(i, k) * size - 4;
      } else if (distance < next) next = distance;
    }
  }
  return isThere ? Math.min(Math.max((next - nearest - 0.07) * 9, 0), 1) : 0;
}

/** Grass, paths and the shadows of what stands on them. */
export function paintGround(shadows: readonly Shadow[]): Uint8Array {
  const pixels = new Uint8Array(WIDTH * HEIGHT * 4);
  const mixed = new Color();
  const worn = new Color();
  for (let row = 0; row < HEIGHT; row++) {
    for (let column = 0; column < WIDTH; column++) {
      const x = ((column + 0.5) / WIDTH - 0.5) * field.width;
      const z = ((row + 0.5) / HEIGHT - 0.5) * field.depth;
      // steps in place of a smooth run, as a brush leaves them
      const tone = Math.round((noise(x / 7, z / 7) * 0.65 + noise(x / 2, z / 2) * 0.35) * 6) / 6;
      worn.lerpColors(path[0], path[1], tone).lerp(stone, paved(x, z) * 0.7);
      mixed.lerpColors(grass[0], grass[1], tone).lerp(worn, trodden(x, z));
      pixels.set([mixed.r * 255, mixed.g * 255, mixed.b * 255, 255], (row * WIDTH + column) * 4);
    }
  }
  for (const shadow of shadows) darken(pixels, shadow);
  return encodePng(WIDTH, HEIGHT, pixels);
}

function darken(pixels: Uint8Array, { x, z, radius }: Shadow) {
  const toColumn = (at: number) => (at / field.width + 0.5) * WIDTH;
  const toRow = (at: number) => (at / field.depth + 0.5) * HEIGHT;
  for (let row = Math.floor(toRow(z - radius)); row <= toRow(z + radius); row++) {
    for (let column = Math.floor(toColumn(x - radius)); column <= toColumn(x + radius); column++) {
      if (row < 0 || column < 0 || row >= HEIGHT || column >= WIDTH) continue;
      const distance = Math.hypot(column - toColumn(x), row - toRow(z)) / (toColumn(radius) - toColumn(0));
      const depth = Math.min(Math.max(1.4 - distance * 1.4, 0), 1) * 0.5;
      const at = (row * WIDTH + column) * 4;
      [shade.r, shade.g, shade.b].forEach((part, i) => {
        pixels[at + i] += (part * 255 - pixels[at + i]) * depth;
      });
    }
  }
}
