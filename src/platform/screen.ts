import { stage } from './node';

/** Which way the game must lie; it is turned on screens that stand otherwise. */
export type ScreenMode = 'none' | 'horizontal' | 'vertical';

/** How the stage lies on a screen. */
export interface ScreenFit {
  /** Visible size in design units. */
  stageWidth: number;
  stageHeight: number;
  /** Pixels that are drawn; the browser stretches them over the screen. */
  canvasWidth: number;
  canvasHeight: number;
  /** Whether the canvas is turned by a quarter. */
  rotated: boolean;
}

export interface ScreenSettings {
  designWidth: number;
  designHeight: number;
  screenMode: ScreenMode;
  /** The canvas is at most so many pixels high; 0 for no limit. */
  minifyCanvasSize: number;
  /** Draws as many pixels as the screen has. */
  wholeScreen: boolean;
}

const even = (value: number) => Math.ceil(value) & ~1;

/** Fits the design into a screen, given in device pixels. The stage is as large as the design at least. */
export function fitScreen(screenWidth: number, screenHeight: number, settings: ScreenSettings): ScreenFit {
  const { designWidth, designHeight, screenMode, minifyCanvasSize } = settings;
  const standing = screenWidth / screenHeight < 1 ? 'vertical' : 'horizontal';
  const rotated = screenMode !== 'none' && screenMode !== standing;
  const [width, height] = rotated ? [screenHeight, screenWidth] : [screenWidth, screenHeight];

  let stageWidth = designWidth;
  let stageHeight = designHeight;
  let canvasWidth = Math.min(width, designWidth);
  let canvasHeight = Math.min(height, designHeight);
  if (width / height < designWidth / designHeight) {
    canvasHeight = stageHeight = even((height * designWidth) / width);
  } else {
    canvasWidth = stageWidth = even((width * designHeight) / height);
  }
  if (minifyCanvasSize > 0 && minifyCanvasSize < canvasHeight) {
    canvasWidth = even((canvasWidth * minifyCanvasSize) / canvasHeight);
    canvasHeight = minifyCanvasSize;
  }
  if (settings.wholeScreen) {
    canvasWidth = width;
    canvasHeight = height;
  }
  return {
    stageWidth,
    stageHeight,
    canvasWidth: Math.min(canvasWidth, width),
    canvasHeight: Math.min(canvasHeight, height),
    rotated,
  };
}

/** The screen that the stage fills. The browser tells its size; start-up chooses how the stage follows. */
class GameScreen {
  /** Device pixels. */
  width = 720;
  height = 1280;
  /** Called with every new fit, before the stage tells its size to the game. */
  onFit: ((fit: ScreenFit) => void) | undefined;
  fit: ScreenFit;
  readonly settings: ScreenSettings = {
    designWidth: 720,
    designHeight: 1280,
    screenMode: 'none',
    minifyCanvasSize: 0,
    wholeScreen: false,
  };

  constructor() {
    this.fit = fitScreen(this.width, this.height, this.settings);
    stage.setSize(this.fit.stageWidth, this.fit.stageHeight);
  }

  /** Changes how the stage follows the screen. */
  configure(settings: Partial<ScreenSettings>): void {
    Object.assign(this.settings, settings);
    this.setScreenSize(this.width, this.height);
  }

  setScreenSize(width: number, height: number): void {
    if (width <= 0 || height <= 0) return;
    this.width = width;
    this.height = height;
    this.fit = fitScreen(width, height, this.settings);
    this.onFit?.(this.fit);
    stage.setSize(this.fit.stageWidth, this.fit.stageHeight);
  }
}

export const gameScreen = new GameScreen();
