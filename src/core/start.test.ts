/*
 * Checks what is settled from device, screen and settings: the texture format, the addresses of
 * the art, the UI folder and the layout of the stage. Tests write into the shared `device` and
 * `gameScreen`, set `cfg` through `givenCfg`, and construct `ScreenConfig` for its effect, reading
 * the results from its static members. After each test the desktop and a screen of 720 by 1280 are
 * restored.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { givenCfg } from '../../test/given';
import { cfg } from '../framework/cfg';
import { device } from '../platform/device';
import { stage } from '../platform/node';
import { page } from '../platform/page';
import { gameScreen } from '../platform/screen';
import { artVersion, manifestAddress, settleAddresses, settleTextureFormat } from './artVersion';
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';
import { ResPath } from './resPath';
import { ScreenConfig, uiRoot } from './screenConfig';

const desktop = { agent: 'desktop', platform: 'Linux x86_64', touchPoints: 0 };
const android = { ...desktop, agent: 'Android Mobile', platform: 'Linux armv8l' };
const iPhone = { ...desktop, agent: 'iPhone', platform: 'iPhone' };
/**
 * Names itself like a Mac; only the touch points tell it apart.
 */
const iPad = { agent: 'Macintosh', platform: 'MacIntel', touchPoints: 5 };

beforeEach(() => givenCfg({ language: 'en' }));
afterEach(() => {
  Object.assign(device, desktop);
  gameScreen.setScreenSize(720, 1280);
});

describe('art', () => {
  // A known format in the settings wins over the device: the desktop keeps "etc1". "old" isn't
  // kept, and an Android agent on "Win32" gets "web".
  it.each([
    [android, undefined, 'etc1'],
    [{ ...android, platform: 'Win32' }, 'old', 'web'],
    [iPhone, '', 'web'],
    [desktop, 'etc1', 'etc1'],
    [desktop, undefined, 'web'],
  ])('on %o with the setting %s is %s', (on, setting, format) => {
    Object.assign(device, on);
    cfg.d3PlatForm = setting;
    settleTextureFormat();
    expect(cfg.d3PlatForm).toBe(format);
  });

  // The version leaves out the language for "cn" and the platform for "web". In the third row the
  // spare address "b" replaces "a/" and gains its missing slash, and `manifestEncrypt` changes the
  // ending to ".bin".
  it.each([
    [{ language: 'en', d3PlatForm: 'etc1', resVersion: 57 }, 'en_android_57', 'version.json'],
    [
      { language: 'cn', d3PlatForm: 'pvrtc', resVersion: '12', resCdn: 'a/' },
      'ios_12',
      'a/version/ios_12.json',
    ],
    [
      {
        language: 'tw2',
        d3PlatForm: 'web',
        resVersion: '12',
        resCdn: 'a/',
        spareResCdns: ['b'],
        manifestEncrypt: true,
      },
      'tw2_12',
      'b/version/tw2_12.bin',
    ],
    [{ language: 'en', resVersion: 57, resCdn: 'a', spareResCdns: [''] }, 'en_57', 'version.json'],
  ])('with %o is version %s', (settings, version, address) => {
    givenCfg(settings);
    settleAddresses();
    expect([artVersion(), manifestAddress()]).toEqual([version, address]);
  });

  // "constructor" is a name that plain objects inherit, so a careless lookup would find something.
  // It must end in the common folder like an unknown language.
  it.each([
    [{ language: 'tw2' }, 'res/uitw2/'],
    [{ language: 'cn', uiQuality: '1' }, 'res/ui/'],
    [{ language: 'cn', uiQuality: '2' }, 'res/uil/'],
    [{ language: 'constructor' }, 'res/uil/'],
  ])('of the UI with %o lies in %s', (settings, folder) => {
    givenCfg(settings);
    expect(ResPath.UIPath).toBe(folder);
  });
});

// Screens taller than 9:16 keep the width 720, wider ones the height 1280. The other side comes
// out as the nearest even number: 2598 * 720 / 1078 is 1735.2 and gives 1736, 2796 * 720 / 1290 is
// 1560.6 and gives 1560. The top doesn't simply grow with the height: on Android 2340 and 2598
// have 60, but 2460 has 0.
describe('the screen', () => {
  // What the UI keeps clear at the top, and how large the visible stage is.
  it.each([
    { on: android, size: [1080, 1920], top: 0, stage: [720, 1280] },
    { on: android, size: [1080, 2340], top: 60, stage: [720, 1560] },
    { on: android, size: [1080, 2460], top: 0, stage: [720, 1640] },
    { on: android, size: [1078, 2598], top: 60, stage: [720, 1736] },
    { on: iPhone, size: [1290, 2796], top: 80, stage: [720, 1560] },
    { on: iPhone, size: [1170, 2532], top: 60, stage: [720, 1558] },
    { on: iPhone, size: [1170, 1992], top: 0, stage: [752, 1280] },
    { on: iPad, size: [1536, 2048], top: 0, stage: [960, 1280] },
    { on: desktop, size: [1920, 1080], top: 0, stage: [2276, 1280] },
  ])('$size of %s', ({ on, size: [width, height], top, stage: visible }) => {
    Object.assign(device, on);
    gameScreen.setScreenSize(width, height);
    GameConfig.IS_WEB_H5_GAME = false;
    new ScreenConfig();
    expect([ScreenConfig.UIPosY, ScreenConfig.WINDOW_WIDTH, ScreenConfig.WINDOW_HIGHT]).toEqual([
      top,
      ...visible,
    ]);
    // Centres the UI, which is 720 wide: on the iPad (960 - 720) / 2 = 120.
    expect(ScreenConfig.UIPosX).toBe((stage.width - 720) / 2);
  });

  it('lies well on a phone that is turned, and shows whole pages on one that loses height', () => {
    Object.assign(device, android);
    gameScreen.setScreenSize(1080, 2340);
    // Made once; the later sizes must reach the window's measures without a new one.
    new ScreenConfig();
    const stageOn = (width: number, height: number) => {
      gameScreen.setScreenSize(width, height);
      return [ScreenConfig.WINDOW_WIDTH, ScreenConfig.WINDOW_HIGHT];
    };
    expect(stageOn(1080, 1200)).toEqual([1152, 1280]);
    expect(stageOn(2340, 1080)).toEqual([2774, 1280]);
    expect(stageOn(1080, 2340)).toEqual([720, 1560]);
  });

  it('holds the UI in its middle also where the runtime draws on a canvas of its own', () => {
    Object.assign(device, android);
    gameScreen.setScreenSize(1080, 2340);
    givenCfg({ language: 'en', runtime: 'ls' });
    new ScreenConfig();
    expect([ScreenConfig.UIPosX, uiRoot.width, uiRoot.height]).toEqual([0, 720, 1280]);
    // The height comes to 1464.8; 60 is also the top margin that this screen has in the table
    // above.
    expect([hostPage.miniD3DesignWidth, hostPage.miniD3DesignHeight]).toEqual([720, 1280 + 60 * 0.011 * 280]);
  });

  it.each([
    ['webgl', ['https://game.example/app']],
    ['webgl2', []],
  ])('with %s leads to the downloads %j', (known, opened) => {
    givenCfg({
      language: 'en',
      appDownLoadParam: { guideUrl: '' },
      appDownLoadUrl: 'https://game.example/app',
    });
    // Knows a single kind of context and gives null for others, as a browser does. With "webgl"
    // alone the player is led to the download; "webgl2" opens nothing.
    const canvas = { getContext: (kind: string) => (kind === known ? {} : null) };
    vi.stubGlobal('document', { createElement: () => canvas });
    const open = vi.spyOn(page, 'open').mockImplementation(() => {});
    new ScreenConfig();
    expect(open.mock.calls.flat()).toEqual(opened);
    vi.unstubAllGlobals();
    open.mockRestore();
  });

  it('has no notch where the page says so', () => {
    Object.assign(device, android);
    gameScreen.setScreenSize(1000, 2100);
    GameConfig.IS_WEB_H5_GAME = false;
    expect(ScreenConfig.hasFringe).toBe(true);
    hostPage.isNeedFit = false;
    // Nothing is constructed in between: the answer is worked out again at each reading.
    expect(ScreenConfig.hasFringe).toBe(false);
    // `afterEach` doesn't restore this one.
    delete hostPage.isNeedFit;
  });
});
