import { clock } from '../../platform/clock';
import { center } from './center';

/**
 * The game's clock: frame time at the speed of the fights. At rest it runs at 0.8; a big skill all but stops
 * it for everybody else. Callers that count in frame time at rest divide by `resetSpeed`.
 */
export class WSTimer {
  /** Milliseconds of a frame, for delays that are given in frames. */
  static frameTime = 33;
  static gameSpeed = 0.8;
  /** The normal speed, to which `gameSpeed` returns. */
  static resetSpeed = 0.8;
  static halfSpeed = 0.8;
  /** Whether the player chose a quick speed; the fight on screen may forbid it for a while. */
  static isQuickMode = false;
  static nowQuickFactor = 1.2;
  static quickFactor2 = 1.2;
  static quickFactor3 = 1.5;

  static setQuickSpeed(mode: number) {
    if (mode === 1) WSTimer.isQuickMode = false;
    else if (mode === 2 || mode === 3) {
      WSTimer.isQuickMode = true;
      WSTimer.nowQuickFactor = mode === 2 ? WSTimer.quickFactor2 : WSTimer.quickFactor3;
    }
  }

  static enableQuickMode(): boolean {
    return WSTimer.isQuickMode && !center.displayFight?.rules.isLockGameSpeed;
  }

  static getGameSpeed() {
    return WSTimer.gameSpeed * quickFactor();
  }

  static getGameSpeed0001() {
    return 0.001 * WSTimer.getGameSpeed();
  }

  static getResetSpeed() {
    return WSTimer.resetSpeed * quickFactor();
  }

  static getHalfResetSpeed() {
    return WSTimer.getResetSpeed() * WSTimer.halfSpeed;
  }

  /** The frame's length in game time. */
  static delta() {
    return clock.delta * WSTimer.getGameSpeed();
  }

  /** Keeps its pace while the game is slowed or stopped. Replays run on it. */
  static deltaNoSpeed() {
    return clock.delta * quickFactor();
  }

  /** The frame's length at the normal speed. */
  static resetDelta() {
    return clock.delta * WSTimer.getResetSpeed();
  }

  static halfResetDelta() {
    return clock.delta * WSTimer.resetSpeed * WSTimer.halfSpeed;
  }

  /** Puts the normal speed back after so many milliseconds of frame time. */
  static delayResetToChangeSpeed(ms: number) {
    clock.once(ms, WSTimer, restoreSpeed);
  }

  /** As at start, for a new run of the client. */
  static reset() {
    WSTimer.gameSpeed = WSTimer.resetSpeed = WSTimer.halfSpeed = 0.8;
    WSTimer.isQuickMode = false;
    WSTimer.nowQuickFactor = WSTimer.quickFactor2;
  }
}

const quickFactor = () => (WSTimer.enableQuickMode() ? WSTimer.nowQuickFactor : 1);

function restoreSpeed() {
  WSTimer.gameSpeed = WSTimer.resetSpeed;
}
