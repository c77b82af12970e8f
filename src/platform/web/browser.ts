import { changes } from '../changes';
import { clock } from '../clock';
import { graphics } from '../graphics';
import { loadCode } from '../lateLoads';
import { stage } from '../node';
import { page } from '../page';
import { report } from '../report';
import { decoders } from '../resources/loader';
import { gameScreen, type ScreenFit } from '../screen';
import { storage } from '../storage';
import { remeasure, textMeasurer } from '../text/measure';
import { TextInput, textEditor } from '../text/textInput';
import { startAudio } from './audio';
import { browserStore } from './browserStore';
import { startInput } from './input';
import { Painter } from './painter';
import { startPictures } from './pictures';
import { WebTextEditor } from './textEditor';

/** Values of the host page. It may set the first two and read the others. */
interface HostPage {
  /** Largest height of the canvas, in pixels. */
  minifyCanvasSize?: unknown;
  miniD3OffsetY?: unknown;
  miniD3DesignWidth?: number;
  miniD3DesignHeight?: number;
}

/** Longest frame that the clock is told of, in milliseconds: a page that stood still doesn't catch up. */
const longestFrame = 1000;
/** Milliseconds between two looks at the clock while the page is hidden, and of the steps made then. */
const hiddenPause = 1000;
const hiddenStep = 1000 / 30;
/** Milliseconds after the writing by which the keyboard has gone. */
const keyboardLeaves = 1000;

export interface Browser {
  /** Nothing on devices without WebGL 2. */
  painter: Painter | undefined;
}

/** Shows the stage on a canvas that fills the window, and lets the player's hand and the time reach it. */
export function startBrowser(canvas: HTMLCanvasElement): Browser {
  textMeasurer.context = document.createElement('canvas').getContext('2d')!;
  textEditor.slot = new WebTextEditor(canvas);
  storage.store = browserStore();
  startPictures();
  startInput(canvas, startAudio());
  const painter = startPainter(canvas);
  decoders.font = async (bytes, name) => {
    document.fonts.add(await new FontFace(name, bytes).load());
    remeasure();
    painter?.forgetTexts();
  };
  followWindow(canvas, painter);
  followVisibility();
  followPolicy();
  runFrames(() => painter?.render(stage));
  // The page may have been opened behind others.
  show(document.visibilityState !== 'hidden');
  return { painter };
}

function startPainter(canvas: HTMLCanvasElement): Painter | undefined {
  const gl = canvas.getContext('webgl2', {
    alpha: false,
    depth: true,
    stencil: true,
    antialias: false,
    premultipliedAlpha: true,
  });
  if (!gl) {
    report.error('This browser has no WebGL 2: the game runs, but shows nothing');
    return undefined;
  }
  const painter = new Painter(gl);
  canvas.addEventListener('webglcontextlost', event => event.preventDefault());
  canvas.addEventListener('webglcontextrestored', () => painter.restore());
  graphics.extensions = () => gl.getSupportedExtensions() ?? [];
  const unprepared: object[] = [];
  graphics.prepare = drawn => {
    unprepared.push(drawn);
    painter.on3DNeeded?.();
  };
  painter.on3DNeeded = () => {
    painter.on3DNeeded = undefined;
    void loadCode(() => import('./stage3d'), { always: true }).then(({ Stage3D }) => {
      const stage3D = new Stage3D(gl);
      painter.draw3d = stage3D;
      graphics.prepare = drawn => stage3D.prepare(drawn);
      unprepared.splice(0).forEach(graphics.prepare);
      changes.everything = true;
    });
  };
  return painter;
}

function followWindow(canvas: HTMLCanvasElement, painter: Painter | undefined): void {
  const host = globalThis as HostPage;
  let shownWidth = 0;
  let shownHeight = 0;

  gameScreen.onFit = ({ stageWidth, stageHeight, canvasWidth, canvasHeight, rotated }: ScreenFit) => {
    canvas.width = canvasWidth;
    canvas.height = canvasHeight;
    const [width, height] = rotated ? [shownHeight, shownWidth] : [shownWidth, shownHeight];
    Object.assign(canvas.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      width: `${width}px`,
      height: `${height}px`,
      transformOrigin: '0 0',
      transform: rotated ? `translateX(${shownWidth}px) rotate(90deg)` : '',
    });
    painter?.resize(canvasWidth / stageWidth, canvasHeight / stageHeight);
    host.miniD3DesignWidth = stageWidth;
    host.miniD3DesignHeight = stageHeight + (Number(host.miniD3OffsetY) || 0);
  };

  const resize = () => {
    // An on-screen keyboard takes a part of the height; the stage stays as it is under it.
    if (TextInput.focused && innerWidth === shownWidth && innerHeight < shownHeight) {
      TextInput.focused.once('blur', lookAgain);
      return;
    }
    shownWidth = innerWidth;
    shownHeight = innerHeight;
    const ratio = devicePixelRatio || 1;
    gameScreen.settings.minifyCanvasSize = Number(host.minifyCanvasSize) || 0;
    gameScreen.setScreenSize(Math.round(innerWidth * ratio), Math.round(innerHeight * ratio));
    painter?.render(stage);
  };
  /** What is still missing when the keyboard has gone, the window itself has lost. */
  const lookAgain = () => clock.once(keyboardLeaves, host, () => innerHeight !== shownHeight && resize());
  addEventListener('resize', resize);
  resize();
}

function followVisibility(): void {
  document.addEventListener('visibilitychange', () => {
    report.info(`${new Date().toLocaleString()} h5-visibilitychange:${document.visibilityState}`);
    show(document.visibilityState !== 'hidden');
  });
  addEventListener('focus', () => stage.emit('focus', undefined));
  addEventListener('blur', () => stage.emit('blur', undefined));
}

/** A game server that has moved may be missing in what this page was told when it was loaded. */
function followPolicy(): void {
  document.addEventListener('securitypolicyviolation', ({ blockedURI, disposition }) => {
    // One that is only reported has been let through.
    page.isBarred ||= disposition === 'enforce' && blockedURI.startsWith('ws');
  });
}

function show(visible: boolean): void {
  stage.pageVisible = visible;
  stage.emit('visibilitychange', undefined);
}

/**
 * One step of the clock and one drawing for each frame that the browser shows. While it shows none, the
 * game goes on by a timer: its connection lives, and fights come to their ends.
 */
function runFrames(draw: () => void): void {
  let last = performance.now();
  let _timeId = 0;
  const advance = (now: number, step: number) => {
    for (let left = Math.min(now - last, longestFrame); left > 0; left -= step) {
      clock.step(Math.min(left, step));
    }
    last = now;
  };
  const frame = (now: number) => {
    requestAnimationFrame(frame);
    if (!stage.pageVisible) {
      // The page is in front again, but its event is late or missing.
      show(true);
      report.info(`${new Date().toLocaleString()} 切回前台模拟派发visibilitychange事件`);
    }
    if (now - last < 1000 / clock.frameRate - 4) return;
    advance(now, longestFrame);
    draw();
  };
  stage.on('visibilitychange', () => {
    clearInterval(_timeId);
    last = performance.now();
    if (stage.pageVisible) return;
    _timeId = window.setInterval(() => advance(performance.now(), hiddenStep), hiddenPause);
  });
  requestAnimationFrame(frame);
}
