import { Color } from 'three';
import { encodePng } from './png';

/** Texels of one colour's ramp, from shade to light, and rows that it fills. */
const RAMP = 64;
const ROWS = 8;
/** Colours that a model can have. */
const MOST_COLORS = 32;

const shade = new Color('#4a2a6a');
const sun = new Color('#fff3cf');

/**
 * The colours of one model. Each becomes a ramp of the model's texture, from a cool shade over the colour
 * itself to warm light; a vertex picks its place on the ramp by the light that falls on it.
 */
export class Palette {
  private readonly colors: string[] = [];

  /** Where on the texture a colour lies, for light from 0 to 1. */
  place(color: string, light: number): [u: number, v: number] {
    let row = this.colors.indexOf(color);
    if (row < 0) row = this.colors.push(color) - 1;
    if (row >= MOST_COLORS) throw new Error(`no room for the color ${color}`);
    const along = 0.5 + Math.min(Math.max(light, 0), 1) * (RAMP - 1);
    return [along / RAMP, (row + 0.5) / MOST_COLORS];
  }

  png(): Uint8Array {
    const pixels = new Uint8Array(RAMP * MOST_COLORS * ROWS * 4);
    this.colors.forEach((color, row) => {
      for (let x = 0; x < RAMP; x++) {
        const [r, g, b] = rampColor(color, x / (RAMP - 1));
        for (let y = row * ROWS; y < (row + 1) * ROWS; y++) pixels.set([r, g, b, 255], (y * RAMP + x) * 4);
      }
    });
    return encodePng(RAMP, MOST_COLORS * ROWS, pixels);
  }
}

function rampColor(color: string, light: number) {
  const base = new Color().setStyle(color, '');
  const dark = base
    .clone()
    .multiply(new Color(0.62, 0.55, 0.68))
    .lerp(shade, 0.18);
  const bright = base.clone().multiplyScalar(1.12).lerp(sun, 0.16);
  const mixed = light < 0.6 ? dark.lerp(base, light / 0.6) : base.clone().lerp(bright, (light - 0.6) / 0.4);
  return [mixed.r, mixed.g, mixed.b].map(part => Math.round(Math.min(part, 1) * 255));
}
