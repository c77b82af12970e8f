import { Color } from 'three';
import type { MeshContent } from '../../../src/engine_ext/model/write';
import { encodePng } from '../png';

const RADIUS = 290;
const HEIGHT = 400;
const SIDES = 16;
const SHADES = 64;

/** A wall around the map, seen from inside: a duel opens with a look at the horizon. */
export function skyMesh(): MeshContent {
  const angles = Array.from({ length: SIDES + 1 }, (_, i) => (2 * Math.PI * i) / SIDES);
  const rim = angles.map(angle => [Math.sin(angle), -Math.cos(angle)]);
  return {
    vertices: {
      POSITION: rim.flatMap(([x, z]) => [x * RADIUS, 0, z * RADIUS, x * RADIUS, HEIGHT, z * RADIUS]),
      UV: rim.flatMap(() => [0.5, 0.02, 0.5, 0.98]),
    },
    indices: rim.slice(1).flatMap((_, side) => [0, 2, 1, 1, 2, 3].map(corner => 2 * side + corner)),
  };
}

/** From the colour at the horizon to that above. */
export function paintSky(colors: readonly [low: string, high: string]): Uint8Array {
  const [low, high] = colors.map(style => new Color().setStyle(style, ''));
  const pixels = Array.from({ length: SHADES }, (_, row) => {
    const { r, g, b } = new Color().lerpColors(low, high, Math.sqrt(row / SHADES));
    return [r * 255, g * 255, b * 255, 255];
  });
  return encodePng(1, SHADES, new Uint8Array(pixels.flat()));
}
