/*
 * Asks a real browser page to draw materials and particles, and compares single points of the
 * picture with what they should be. One page serves all the tests, and `ask` turns each call into
 * a script for it. The errors the page has gathered are looked at once, after it is closed.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OpenPage, openPage } from './chromium';

let open: OpenPage;

beforeAll(async () => {
  open = await openPage('test/browser/shaders.html');
  // The page sets this global when its script has run; asked earlier, `shaders` would be
  // undefined.
  await open.page.waitForFunction('globalThis.shaders');
});

afterAll(async () => {
  await open.close();
  expect(open.errors).toEqual([]);
});

/**
 * Arguments travel as JSON within the script, so they must be plain data: `ask('material',
 * 'Unlit')` runs `shaders.material("Unlit")`.
 */
const ask = (call: string, ...args: unknown[]) =>
  open.page.evaluate(`shaders.${call}(${args.map(arg => JSON.stringify(arg)).join()})`);

test.each([
  ['BLINNPHONG', '404000'],
  ['Unlit', '808000'],
  ['Unlit without alpha test', 'ff0000'],
  ['Unlit with alpha test', '000000'],
  // with its inside it would be c0c0c0
  ['a body that fades', '808080'],
  ['Effect', 'ff8000'],
  ['JQALight that only glows', '804000'],
  // the light comes from 48 degrees beside the square's own direction
  ['JQALight from its side', '6b3500'],
])('%s', async (name, colour) => {
  expect(await ask('material', name)).toBe(colour);
});

/**
 * A quarter turn about the y axis as x, y, z, w, for the sine and cosine of 45 degrees are equal.
 */
const sideways = [0, Math.SQRT1_2, 0, Math.SQRT1_2];
const streak = { renderMode: 1, rotation: sideways, startSpeedConstant: 5, stretchedBillboardLengthScale: 2 };
/**
 * Size grows from 1 to 3 times. After 5 of 10 seconds it is 2, so a square of 4 reaches 4 units
 * from its middle.
 */
const toThrice = [0, 1].map(key => ({ key, value: 1 + 2 * key }));

// points as "x,y", in the units of the scene
test.each([
  ['faces the camera', {}, 0.1, ['1.5,1.5'], ['2.5,0']],
  ['is turned', { startRotationConstant: 45 }, 0.1, ['2.2,0'], ['1.8,1.8']],
  ['grows', { sizeOverLifetime: { size: { gradient: toThrice } } }, 5, ['3.5,0'], ['4.5,0']],
  ['falls 19.62 in two seconds', { position: [0, 10, 0], gravityModifier: 1 }, 2.1, ['0,-9.6'], ['0,10']],
  ['lives almost to its end', { startLifetimeConstant: 1 }, 1, ['0,0'], []],
  ['is gone at its end', { startLifetimeConstant: 1 }, 1.2, [], ['0,0']],
  ['stands upright, a little smaller', { renderMode: 3 }, 0.1, ['1.3,1.3'], ['1.6,0']],
  ['draws a streak behind it', streak, 1.1, ['4.5,0', '-2.5,0'], ['5.5,0', '-3.5,0']],
  [
    'draws it behind also when mirrored',
    { ...streak, scale: [-1, -1, -1] },
    1.1,
    ['-4.5,0', '2.5,0'],
    ['-5.5,0'],
  ],
  ['stays in the world when told', { simulationSpace: 0, position: [8, 0, 0] }, 0.1, ['8,0'], ['0,0']],
])('a particle %s', async (_, props, seconds, covered, free) => {
  const points = [...covered, ...free].map(point => point.split(',').map(Number));
  const seen = await ask('particle', props, seconds, points);
  expect(seen).toEqual([...covered.map(() => true), ...free.map(() => false)]);
});
