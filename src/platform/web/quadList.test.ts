/*
 * Checks when a QuadList drops what was drawn before an opaque cover, and when two lists count as
 * equal. No WebGL context is needed, because the list only stores textures and compares them by
 * identity.
 */
import { expect, test } from 'vitest';
import type { Box } from '../box';
import { View3D } from '../leaves';
import { identity, type Matrix } from '../matrix';
import { QuadList } from './quadList';

const look = { alpha: 1, grey: 0, additive: false };
const screen: Box = { left: 0, top: 0, right: 720, bottom: 1280 };
const texture = {} as WebGLTexture;

function listWith(...places: number[]): QuadList {
  const quads = new QuadList();
  quads.reset(720, 1280);
  quads.brush(texture, 0xffffff, look);
  for (const x of places) quads.add(identity(), x, 0, x + 10, 10, 0, 0, 1, 1);
  return quads;
}

// In the second row the area reaches from -9 to 2 * 720 - 9 = 1431 across, so it still fills the
// canvas once clipped. The turned one is refused for its b and c alone, whatever it covers.
test.each<[what: string, isHidden: boolean, area: Box, matrix?: Partial<Matrix>, clip?: Box]>([
  ['the whole canvas', true, screen],
  ['more than the canvas, enlarged and clipped outside of it', true, screen, { a: 2, d: 2, tx: -9 }, screen],
  ['all but a column of pixels', false, { ...screen, right: 719 }],
  ['a clipped part', false, screen, {}, { ...screen, top: 100 }],
  ['the canvas, but turned', false, screen, { b: 0.1, c: -0.1 }],
])('something opaque over %s: are the quads below dropped? %s', (_, isHidden, area, matrix, clip) => {
  const quads = listWith(10, 20);
  quads.clip = clip;
  quads.layers.push(new View3D());
  quads.hide({ ...identity(), ...matrix }, area);
  expect(quads.live).toBe(!isHidden);
  expect(quads.count).toBe(isHidden ? 0 : 2);
  expect(quads.steps.length).toBe(isHidden ? 0 : 1);
});

test('behind a mask, something opaque hides nothing', () => {
  const quads = listWith(10);
  // The mask's quad and the one from `listWith` make the two expected below; `endMask` repeats
  // steps, not quads.
  const mask = quads.beginMask(() => quads.add(identity(), 0, 0, 50, 50, 0, 0, 1, 1));
  quads.hide(identity(), screen);
  quads.endMask(mask);
  expect(quads.count).toBe(2);
});

test('two lists are equal when they paint the same', () => {
  expect(listWith(10, 20).equals(listWith(10, 20))).toBe(true);
  expect(listWith(10, 20).equals(listWith(10, 21))).toBe(false);
  expect(listWith(10, 20).equals(listWith(10))).toBe(false);
  // Same corners and colours as `listWith(10, 20)`, but a second texture joins the step, so the
  // lists differ.
  const other = listWith(10);
  other.brush({}, 0xffffff, look);
  other.add(identity(), 20, 0, 30, 10, 0, 0, 1, 1);
  expect(listWith(10, 20).equals(other)).toBe(false);
});
