import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OpenPage, openPage } from './chromium';

let open: OpenPage;

beforeAll(async () => {
  open = await openPage('test/browser/shaders.html');
  await open.page.waitForFunction('globalThis.shaders');
});

afterAll(async () => {
  await open.close();
  expect(open.errors).toEqual([]);
});

const ask = (call: string, ...args: unknown[]) =>
  open.page.evaluate(`shaders.${call}(${args.map(arg => JSON.stringify(arg)).join()})`);

test.each([
  ['BLINNPHONG', '404000'],
  ['Unlit', '808000'],
  ['Unlit without alpha test', 'ff0000'],
  ['Unlit with alpha test', '000000'],
  ['Effect', 'ff8000'],
  ['JQALight that only glows', '804000'],
  // the light comes from 48 degrees beside the square's own direction
  ['JQALight from its side', '6b3500'],
])('%s', async (name, colour) => {
  expect(await ask('material', name)).toBe(colour);
});

test.each([
  [
    'faces the camera',
    {},
    0.1,
    [
      [1.5, 1.5],
      [2.5, 0],
    ],
    [true, false],
  ],
  [
    'is turned',
    { startRotationConstant: 45 },
    0.1,
    [
      [2.2, 0],
      [1.8, 1.8],
    ],
    [true, false],
  ],
  [
    'grows',
    {
      sizeOverLifetime: {
        size: {
          gradient: [
            { key: 0, value: 1 },
            { key: 1, value: 3 },
          ],
        },
      },
    },
    5,
    [
      [3.5, 0],
      [4.5, 0],
    ],
    [true, false],
  ],
  [
    'falls 19.62 in two seconds, here from 10',
    { position: [0, 10, 0], gravityModifier: 1 },
    2.1,
    [
      [0, -9.6],
      [0, 10],
    ],
    [true, false],
  ],
  ['lives almost to its end', { startLifetimeConstant: 1 }, 1, [[0, 0]], [true]],
  ['is gone at its end', { startLifetimeConstant: 1 }, 1.2, [[0, 0]], [false]],
  [
    'stands upright, a little smaller',
    { renderMode: 3 },
    0.1,
    [
      [1.3, 1.3],
      [1.6, 0],
    ],
    [true, false],
  ],
  [
    'draws a streak behind it',
    {
      renderMode: 1,
      rotation: [0, Math.SQRT1_2, 0, Math.SQRT1_2],
      startSpeedConstant: 5,
      stretchedBillboardLengthScale: 2,
    },
    1.1,
    [
      [4.5, 0],
      [-2.5, 0],
      [5.5, 0],
      [-3.5, 0],
    ],
    [true, true, false, false],
  ],
  [
    'stays in the world when told',
    { simulationSpace: 0, position: [8, 0, 0] },
    0.1,
    [
      [8, 0],
      [0, 0],
    ],
    [true, false],
  ],
])('a particle %s', async (_, props, seconds, points, covered) => {
  expect(await ask('particle', props, seconds, points)).toEqual(covered);
});
