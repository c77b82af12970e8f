import { cfg } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { device } from '../platform/device';
import { Component } from '../platform/kit/component';
import { windowRoot } from '../platform/kit/window';
import { stage } from '../platform/node';
import { pointer } from '../platform/pointer';
import { gameScreen } from '../platform/screen';
import { endArrivals } from '../platform/tween';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';
import { SDKOperate } from './shell/sdkOperate';

const IP14_PRO = [
  [1179, 2556],
  [1290, 2796],
] as const;
/** Phones with a notch that their proportions don't tell. */
const SPECIAL_HEIGHTS = [2600, 2640];

/** Holds all of the UI, in the design area. */
export const uiRoot = new Component();
uiRoot.name = 'ui';
uiRoot.opaque = false;
windowRoot.node = uiRoot;

/** How the game lies on the screen, in design units, for every page that lays itself out. */
export class ScreenConfig {
  static readonly WINDOW_DESIGN_WIDTH = 720;
  static readonly WINDOW_DESIGN_HEIGHT = 1280;
  /** The visible stage. */
  static WINDOW_WIDTH = 720;
  static WINDOW_HIGHT = 1280;
  /** From the edges of the visible stage to the origin of the UI. Full-screen views stand so far to the left and up. */
  static UIPosX = 0;
  static UIPosY = 0;
  /** So far the UI is pushed down by a notch. */
  static UIPosYForFringe = 0;
  static readonly GLOBAL_SCALE = 1;

  static IsIphoneX = false;
  static MoveToBoth = false;
  static IphoneXTopOffset = 60;
  static readonly IphoneXBottomOffset = 34;

  /** Sets the view up. */
  constructor() {
    const { WINDOW_DESIGN_WIDTH: designWidth, WINDOW_DESIGN_HEIGHT: designHeight } = ScreenConfig;
    // These runtimes stretch no canvas.
    const wholeScreen = GameConfig.IS_VVMINI_GAME || GameConfig.IS_LSMINI_GAME || GameConfig.IS_MZMINI_GAME;
    gameScreen.configure({ designWidth, designHeight, screenMode: 'none', wholeScreen });
    ScreenConfig.MoveToBoth = true;
    ScreenConfig.IphoneXTopOffset = ScreenConfig.isIP14Pro(gameScreen.width, gameScreen.height) ? 80 : 60;
    ScreenConfig.fitRuntimes();
    uiRoot.setSize(ScreenConfig.WINDOW_DESIGN_WIDTH, ScreenConfig.WINDOW_DESIGN_HEIGHT);

    stage.on('resize', ScreenConfig.onResize);
    ScreenConfig.onResize();
    pointer.watchers.add((type, { x, y }) => {
      if (type === 'release') fights.center?.showClickEff(x, y - ScreenConfig.UIPosYForFringe);
    });
    if (!ScreenConfig.isWebGLAvailable) openDownload();
  }

  /** What is left below the design area. */
  static get downOffset(): number {
    return ScreenConfig.WINDOW_HIGHT - ScreenConfig.WINDOW_DESIGN_HEIGHT;
  }

  /** Pages add it to the place of what belongs to the very top. */
  static get iPhoneXOffset(): number {
    return ScreenConfig.hasFringe ? -ScreenConfig.IphoneXTopOffset : 0;
  }

  /** Whether a notch covers a part of the top. */
  static get hasFringe(): boolean {
    if (Number(hostPage.isVivo_V1813BT) === 1) return false;
    if (ScreenConfig.isSpecialPhoneFit) return true;
    if (GameConfig.IS_WEB_H5_GAME) return false;
    if (hostPage.isNeedFit !== undefined) return hostPage.isNeedFit;
    const proportion = gameScreen.height / gameScreen.width;
    return proportion >= 2 && proportion < 2.24;
  }

  static get isSpecialPhoneFit(): boolean {
    const { width, height } = gameScreen;
    return (
      device.onMobile &&
      ScreenConfig.offsetRatioW(width, 1080, 4) &&
      SPECIAL_HEIGHTS.some(special => ScreenConfig.offsetRatioH(height, special, 4))
    );
  }

  static isIP14Pro(width: number, height: number): boolean {
    return device.onIOS && IP14_PRO.some(([w, h]) => w === width && h === height);
  }

  /** Whether the game can be drawn here: that takes WebGL 2, which some older devices lack. */
  static get isWebGLAvailable(): boolean {
    try {
      return !!document.createElement('canvas').getContext('webgl2');
    } catch {
      return false;
    }
  }

  static IsOnMobile(): boolean {
    return device.onMobile;
  }

  static IsFitPixel(width: number, height: number): boolean {
    H5Console.log(`screen ${gameScreen.width} x ${gameScreen.height}`);
    return gameScreen.width === width && gameScreen.height === height;
  }

  /** Whether the visible stage is at least as wide, for its height, as the design. */
  static widthRotioheight(): boolean {
    const { WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    return WINDOW_WIDTH / WINDOW_HIGHT >= 720 / 1280;
  }

  static offsetRatioW(value: number, target: number, tolerance: number): boolean {
    return target - tolerance <= value && value <= target + tolerance;
  }
  static readonly offsetRatioH = ScreenConfig.offsetRatioW;

  private static readonly onResize = () => {
    endArrivals();
    MsgDispatcher.Instance.sendEvent(Message.BEFORE_STAGE_RESIZE);
    ScreenConfig.WINDOW_WIDTH = stage.width;
    ScreenConfig.WINDOW_HIGHT = stage.height;
    ScreenConfig.UIPosX = (stage.width - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2;
    ScreenConfig.UIPosY = ScreenConfig.UIPosYForFringe = Math.abs(ScreenConfig.iPhoneXOffset);
    uiRoot.setPosition(ScreenConfig.UIPosX, ScreenConfig.UIPosY);
    MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
  };

  /** Two runtimes draw 3D on a canvas of their own, and must know where it lies. */
  private static fitRuntimes(): void {
    const { WINDOW_DESIGN_WIDTH, WINDOW_DESIGN_HEIGHT, iPhoneXOffset } = ScreenConfig;
    const extra = stage.height - WINDOW_DESIGN_HEIGHT;
    if (GameConfig.IS_LSMINI_GAME) {
      hostPage.miniD3DesignWidth = WINDOW_DESIGN_WIDTH;
      hostPage.miniD3DesignHeight = WINDOW_DESIGN_HEIGHT - iPhoneXOffset * 0.011 * extra;
    }
    if (GameConfig.IS_VVMINI_GAME) hostPage.miniD3OffsetY = -iPhoneXOffset * 0.00004 * extra;
  }
}

/** Where this browser can't show the game, another download may. */
function openDownload(): void {
  const { guideUrl } = (cfg.appDownLoadParam ?? {}) as { guideUrl?: string };
  const address = guideUrl || cfg.appAdvertUrl || cfg.appDownLoadUrl;
  if (address) SDKOperate.OpenURL(address, true);
}
