/*
 * Checks the arithmetic that fits a design of 720 by 1280 into various screens, and the round of
 * corners that switches the test flag on. The first part calls fitScreen alone; the second sends
 * pointer events to the shared stage and reads the flag from Stage.
 */
import { afterEach, expect, test } from 'vitest';
import { Stage, stage } from './node';
import { pointer } from './pointer';
import { fitScreen, gameScreen, type ScreenSettings } from './screen';

const phone: ScreenSettings = {
  designWidth: 720,
  designHeight: 1280,
  screenMode: 'none',
  minifyCanvasSize: 0,
  wholeScreen: false,
};

// On 1080 by 2340 the width rules, as the screen is narrower than the design: 2340 * 720 / 1080 =
// 1560. A limit of 1280 then gives 720 * 1280 / 1560 = 590.8, rounded up to 591 and down to the
// even 590.
test.each([
  { screen: [1080, 2340], settings: {}, stage: [720, 1560], canvas: [720, 1560] },
  { screen: [1080, 2340], settings: { minifyCanvasSize: 1280 }, stage: [720, 1560], canvas: [590, 1280] },
  { screen: [1080, 2340], settings: { wholeScreen: true }, stage: [720, 1560], canvas: [1080, 2340] },
  { screen: [640, 1280], settings: {}, stage: [720, 1440], canvas: [640, 1280] },
  { screen: [1536, 2048], settings: {}, stage: [960, 1280], canvas: [960, 1280] },
  { screen: [1000, 2000], settings: {}, stage: [720, 1440], canvas: [720, 1440] },
  { screen: [2340, 1080], settings: { screenMode: 'vertical' }, stage: [720, 1560], canvas: [720, 1560] },
] as const)(
  'a screen of $screen with $settings shows $stage on $canvas',
  ({ screen, settings, ...expected }) => {
    const fit = fitScreen(screen[0], screen[1], { ...phone, ...settings });
    expect([fit.stageWidth, fit.stageHeight]).toEqual(expected.stage);
    expect([fit.canvasWidth, fit.canvasHeight]).toEqual(expected.canvas);
    // Only the row with the turned screen sets screenMode, so the presence of that key is the
    // expected answer.
    expect(fit.rotated).toBe('screenMode' in settings);
  },
);

afterEach(() => {
  Stage.tstFlag = false;
});

test('releases in the corners, in their order, switch the test flag on until the next one elsewhere', () => {
  gameScreen.setScreenSize(720, 1280);
  const release = (x: number, y: number) => {
    // Places are shares of the stage, so 0 and 1 are its edges.
    pointer.release(x * stage.width, y * stage.height);
    return Stage.tstFlag;
  };
  // A new start on the way is a start like any other.
  const way = [release(0, 0), release(0, 1), release(0, 0), release(0, 1), release(1, 1), release(1, 0)];
  expect(way).not.toContain(true);
  // The fifth corner in a row since the second start: (0,0), (0,1), (1,1), (1,0), (0,1).
  expect(release(0, 1)).toBe(true);
  expect(release(0, 0)).toBe(true);
  expect(release(0.5, 0.5)).toBe(false);
});

test('a touch that the system takes over counts as a release in the corner in which the finger was', () => {
  for (const [x, y] of [
    [0, 0],
    [0, 1],
    [1, 1],
    [1, 0],
    [0, 1],
  ]) {
    // No release follows, so cancel has to count with the place of the last press.
    pointer.press(x * stage.width, y * stage.height);
    pointer.cancel();
  }
  expect(Stage.tstFlag).toBe(true);
});
