/*
 * Checks tile and pixel conversion in both directions, clamping, and the choice of a walker's
 * drawing.
 */
import { expect, test } from 'vitest';
import { clampTile, toPixelPos, toTilePos } from './geometry';
import { MapUtils } from './mapUtils';

// One step in x moves 170 right and 85 up, so 51 steps lead from (9010, 8925) to (17680, 4590).
test.each([
  [0, 0, 9010, 8925],
  [51, 51, 9010, 255],
  [51, 0, 17680, 4590],
  [0, 51, 340, 4590],
])('tile (%i, %i) has its middle at (%i, %i)', (x, y, pixelX, pixelY) => {
  expect(toPixelPos(x, y)).toEqual({ x: pixelX, y: pixelY });
  expect(toTilePos(pixelX, pixelY)).toEqual({ x, y });
});

// With 52 tiles a side, the upper limit is 52 - 1 - 4 = 47.
test('the view is centred away from the edge', () => {
  expect(clampTile({ x: 60, y: -3 }, 4)).toEqual({ x: 47, y: 4 });
});

test.each([
  [22.4, 0, 1],
  [22.5, 45, 1],
  [135, 45, -1],
  [225, 315, -1],
  [270, 270, 1],
  [337.5, 0, 1],
])('a walker at %d degrees has the drawing %i, scaled by %i', (angle, dirAngle, scaleX) => {
  expect(MapUtils.clacDirAndScaleX(angle)).toEqual({ dirAngle, scaleX });
});
