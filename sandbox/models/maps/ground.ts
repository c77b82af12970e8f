/*
 * Paints the ground of a land as one picture and returns it as a PNG. Each pixel is mixed from
 * wilds, floor and marks at its point of the field; the shadows come after that, since they darken
 * colours that must already be there.
 */
import { Color } from 'three';
import { encodePng } from '../png';
import type { Land } from './lands';
import { field } from './layout';
import { noise } from './noise';

/** Something on the ground that keeps the light off it. */
export interface Shadow {
  x: number;
  z: number;
  radius: number;
}

const [WIDTH, HEIGHT] = [512, 768];
const color = (style: string) => new Color().setStyle(style, '');

/** The wilds, the place with its marks, and the shadows of what stands on them. */
export function paintGround(land: Land, shadows: readonly Shadow[]): Uint8Array {
  const [wilds, floor] = [land.wilds.map(color), land.floor.map(color)];
  const [marks, markColor] = [land.marks[0], color(land.marks[1])];
  const pixels = new Uint8Array(WIDTH * HEIGHT * 4);
  const mixed = new Color();
  const worn = new Color();
  for (let row = 0; row < HEIGHT; row++) {
    for (let column = 0; column < WIDTH; column++) {
      // The half takes the middle of a pixel, so column 0 lies at about -59.9 on a field 120 wide.
      const x = ((column + 0.5) / WIDTH - 0.5) * field.width;
      const z = ((row + 0.5) / HEIGHT - 0.5) * field.depth;
      // steps in place of a smooth run, as a brush leaves them
      const tone = Math.round((noise(x / 7, z / 7) * 0.65 + noise(x / 2, z / 2) * 0.35) * 6) / 6;
      mixed.lerpColors(wilds[0], wilds[1], tone);
      const place = land.place(x, z);
      // The floor needs a scratch colour of its own, because mixed still holds the wilds here.
      if (place) mixed.lerp(worn.lerpColors(floor[0], floor[1], tone).lerp(markColor, marks(x, z)), place);
      pixels.set([mixed.r * 255, mixed.g * 255, mixed.b * 255, 255], (row * WIDTH + column) * 4);
    }
  }
  const shade = color(land.shade);
  for (const shadow of shadows) darken(pixels, shadow, shade);
  return encodePng(WIDTH, HEIGHT, pixels);
}

function darken(pixels: Uint8Array, { x, z, radius }: Shadow, shade: Color) {
  const toColumn = (at: number) => (at / field.width + 0.5) * WIDTH;
  const toRow = (at: number) => (at / field.depth + 0.5) * HEIGHT;
  for (let row = Math.floor(toRow(z - radius)); row <= toRow(z + radius); row++) {
    for (let column = Math.floor(toColumn(x - radius)); column <= toColumn(x + radius); column++) {
      // Without this, a column of -1 would darken the end of the row before.
      if (row < 0 || column < 0 || row >= HEIGHT || column >= WIDTH) continue;
      // One scale serves both directions, as 512 / 120 equals 768 / 180. If they differed, shadows
      // would not be round on the ground.
      const distance = Math.hypot(column - toColumn(x), row - toRow(z)) / (toColumn(radius) - toColumn(0));
      // Half strength near the middle, 0.35 halfway out, nothing at the rim.
      const depth = Math.min(Math.max(1.4 - distance * 1.4, 0), 1) * 0.5;
      const at = (row * WIDTH + column) * 4;
      [shade.r, shade.g, shade.b].forEach((part, i) => {
        // Reads back what earlier shadows left, so overlapping ones deepen.
        pixels[at + i] += (part * 255 - pixels[at + i]) * depth;
      });
    }
  }
}
