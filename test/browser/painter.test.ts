/*
 * Shows one scene after another on a single page and compares the colours of chosen pixels.
 * `shown` replaces the scene, then `colours` hands the points to the page's `look`, which draws
 * anew before it reads. Points serve both as canvas pixels and as stage units, so the page must
 * show the stage at its own size. Errors gather across tests: the one that provokes a load error
 * removes it, or the check after the lost context would fail.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OpenPage, openPage } from './chromium';

type Points = Record<string, readonly [x: number, y: number]>;

let open: OpenPage;

beforeAll(async () => {
  open = await openPage('test/browser/scenes.html');
  await open.page.waitForFunction('window.show');
});
afterAll(() => open.close());

/** The colours that a scene shows at named points. */
async function colours<P extends Points>(points: P): Promise<Record<keyof P, string>> {
  const found = (await open.page.evaluate(`look(${JSON.stringify(Object.values(points))})`)) as string[];
  return Object.fromEntries(Object.keys(points).map((name, i) => [name, found[i]])) as Record<
    keyof P,
    string
  >;
}

async function shown<P extends Points>(scene: string, points: P): Promise<Record<keyof P, string>> {
  await open.page.evaluate(`show('${scene}')`);
  return colours(points);
}

const red = '#ff0000';
const green = '#00ff00';
const blue = '#0000ff';
const black = '#000000';

test('corners of a sliced picture keep their size, its middle is stretched', async () => {
  // The picture starts at 100, 100 with corners of 8 pixels, so 107 is the last red one. Stretched
  // as a whole, 32 pixels to 200, its red border would reach past 120.
  const points = {
    corner: [107, 107],
    edge: [200, 104],
    middle: [120, 120],
    end: [299, 199],
    outside: [300, 200],
  } as const;
  expect(await shown('slices', points)).toEqual({
    corner: red,
    edge: red,
    middle: green,
    end: red,
    outside: black,
  });
});

test('bars are cut, rings run clockwise, tiles repeat', async () => {
  // A quarter of 200 ends the bar at 150. The ring runs 0.6 × 360 = 216 degrees from the top:
  // `ringEnd` lies at about 187, `restOfRing` at 270. Tiles are 32 wide, so 432 starts the second
  // and 479 is pixel 15 of the third.
  const points = {
    bar: [149, 120],
    restOfBar: [151, 120],
    ringStart: [160, 210],
    ringEnd: [145, 290],
    restOfRing: [110, 250],
    firstTile: [416, 116],
    betweenTiles: [432, 116],
    cutTile: [479, 116],
  } as const;
  expect(await shown('portions', points)).toEqual({
    bar: red,
    restOfBar: black,
    ringStart: green,
    ringEnd: green,
    restOfRing: black,
    firstTile: green,
    betweenTiles: red,
    cutTile: green,
  });
});

test('outlined text shows letters, outline and what lies behind', async () => {
  expect(await shown('text', { letter: [130, 160], outline: [103, 160], behind: [400, 160] })).toEqual({
    letter: '#ffff00',
    outline: red,
    behind: blue,
  });
});

test('a picture that is missing in a text leaves a plain box', async () => {
  await open.page.evaluate(`show('missingInText')`);
  await expect.poll(() => colours({ picture: [50, 50] }), { timeout: 9000 }).toEqual({ picture: '#8a7fa8' });
  expect(open.errors.splice(0)).toEqual([expect.stringContaining('Failed to load')]);
});

test('texts from right to left end on the left', async () => {
  expect(await shown('rightToLeft', { end: [30, 60], letter: [140, 60] })).toEqual({
    end: black,
    letter: '#ffff00',
  });
});

test('texts that are no longer seen make room, those on screen stay', async () => {
  // A thousand different texts are drawn in turn, ten a frame; `old` stays on screen unchanged and
  // must survive them.
  expect(await shown('manyTexts', { old: [130, 160], first: [15, 455], last: [15, 1085] })).toEqual({
    old: '#ffff00',
    first: green,
    last: green,
  });
});

test('clips cut straight and turned pictures, and may be turned themselves', async () => {
  // The red picture ends at 170, before the clip does; the green one is cut at 200. The turned
  // box, centred at 450, 150, reaches up to about 79, so 90 is inside it, while its unturned
  // corner is now outside.
  const points = {
    inside: [110, 110],
    left: [99, 110],
    below: [110, 171],
    turnedInside: [150, 190],
    turnedBelow: [150, 201],
    turnedClip: [450, 90],
    besideTurnedClip: [405, 105],
  } as const;
  expect(await shown('clip', points)).toEqual({
    inside: red,
    left: black,
    below: black,
    turnedInside: green,
    turnedBelow: black,
    turnedClip: blue,
    besideTurnedClip: black,
  });
});

test('a mask cuts its siblings and nothing else', async () => {
  // From the disc's centre to 105, 105 is about 64, more than its radius of 50.
  expect(await shown('mask', { middle: [150, 150], corner: [105, 105], next: [105, 205] })).toEqual({
    middle: red,
    corner: black,
    next: green,
  });
});

test('grey, tinted, faded, added and packed colours', async () => {
  const points = {
    grey: [50, 50],
    tinted: [150, 50],
    faded: [250, 50],
    added: [350, 50],
    packed: [450, 50],
  } as const;
  // Red without saturation keeps its share of brightness: 0.299 × 255 is about 76, or 4c.
  expect(await shown('colours', points)).toEqual({
    grey: '#4c4c4c',
    tinted: '#336699',
    faded: '#808080',
    added: '#ff00ff',
    packed: '#ff0202',
  });
});

const views = {
  between: { lower: [50, 200], cube: [150, 200], upper: [250, 200] },
  fading: { behind: [50, 200], cube: [150, 200] },
  masked: { middle: [200, 200], corner: [10, 10] },
} as const;

async function expect3DToShow(): Promise<void> {
  await open.page.evaluate(`show('views')`);
  await open.page.waitForFunction('drawn3D()');
  expect(await colours(views.between)).toEqual({ lower: blue, cube: green, upper: red });
  const fading = await shown('fading', views.fading);
  expect(fading.behind).toBe(blue);
  // Half of 255 is 127.5, which may be rounded either way.
  expect(fading.cube).toMatch(/^#00(7f|80)(7f|80)$/);
  expect(await shown('maskedView', views.masked)).toEqual({ middle: green, corner: black });
}

test('3D stands between 2D layers, fades and is masked', expect3DToShow);

test('everything comes back after a lost context', async () => {
  await open.page.evaluate('loseContext()');
  await expect3DToShow();
  expect(await shown('text', { letter: [130, 160] })).toEqual({ letter: '#ffff00' });
  expect(await shown('slices', { corner: [107, 107] })).toEqual({ corner: red });
  expect(open.errors).toEqual([]);
});

test('drawing only what has changed gives the same picture as drawing everything', async () => {
  // The page's random numbers start from a fixed seed, so a failing round has the same number in
  // the next run.
  expect(await open.page.evaluate('changeAtRandom(150)')).toBeUndefined();
});
