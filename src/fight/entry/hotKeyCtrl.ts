import { Emitter } from '../../platform/emitter';

const KEY = { W: 87, A: 65, S: 83, D: 68 };
const MOVE_KEYS: readonly number[] = Object.values(KEY);
/** 1 to 4 in the row and on the pad, space, and both enter keys. */
const ACTION_KEYS: readonly number[] = [49, 50, 51, 52, 97, 98, 99, 100, 32, 13, 108];
const FRAMES_PER_STEP = 10;

/** The first of which all keys are held counts. */
const DIRECTIONS: readonly [keys: number[], x: number, z: number][] = [
  [[KEY.W, KEY.A], -1, -1],
  [[KEY.W, KEY.D], 1, -1],
  [[KEY.A, KEY.S], -1, 1],
  [[KEY.D, KEY.S], 1, 1],
  [[KEY.W], 0, -1],
  [[KEY.S], 0, 1],
  [[KEY.A], -1, 0],
  [[KEY.D], 1, 0],
];

/** Turns held keys into a direction on the ground, of length 1. For developers: no keyboard is bound to it. */
export class HotKeyCtrl extends Emitter<{ direction: { x: number; z: number } }> {
  private readonly _keyDownList = new Set<number>();
  private _onPressing = false;
  private _Frames = 0;

  KEY_DOWN(event: { keyCode: number }) {
    this.On_KEY_DOWN(event.keyCode);
  }

  KEY_UP(event: { keyCode: number }) {
    this.On_KEY_UP(event.keyCode);
  }

  On_KEY_DOWN(keyCode: number) {
    this._keyDownList.add(keyCode);
    if (MOVE_KEYS.includes(keyCode)) this.stepAtOnce();
    else if (ACTION_KEYS.includes(keyCode)) this._onPressing = false;
  }

  On_KEY_UP(keyCode: number) {
    this._keyDownList.delete(keyCode);
    const isMoving = MOVE_KEYS.some(key => this._keyDownList.has(key));
    if (MOVE_KEYS.includes(keyCode)) {
      if (isMoving) this.stepAtOnce();
      else this._onPressing = false;
    } else if (isMoving && ACTION_KEYS.includes(keyCode)) {
      this._onPressing = true;
      this._Frames = 0;
    }
  }

  FrameLoop() {
    if (!this._onPressing || ++this._Frames <= FRAMES_PER_STEP) return;
    this._Frames = 0;
    const held = DIRECTIONS.find(([keys]) => keys.every(key => this._keyDownList.has(key)));
    if (!held) return;
    const [, x, z] = held;
    const length = Math.hypot(x, z);
    this.emit('direction', { x: x / length, z: z / length });
  }

  private stepAtOnce() {
    this._onPressing = true;
    this._Frames = FRAMES_PER_STEP;
    this.FrameLoop();
  }
}
