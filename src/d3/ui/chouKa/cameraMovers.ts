/*
 * Moves a camera by a step that the clock calls on every frame. A mover starts with runIt, which
 * hands its step to begin; complete ends it and calls onDone, while stop ends it silently. The
 * clock knows the loops and timers by the mover itself, so clearing them takes away all of them at
 * once. Shake and zoom count frames, whereas flight and push scale their distances with the time
 * that has passed.
 */
import { MathUtils, type PerspectiveCamera, Vector3 } from 'three';
import { random } from '../../../framework/random';
import { clock } from '../../../platform/clock';

/** Speeds are units for so many milliseconds. */
const BEAT = 30;
/**
 * A frame of 16 ms is 16 / 30 = 0.53 beats.
 */
const beats = () => clock.delta / BEAT;

/** Moves a camera from frame to frame. */
abstract class CameraMover {
  protected camera!: PerspectiveCamera;
  private onDone: (() => void) | undefined;

  stop(): void {
    clock.clearAll(this);
  }

  protected begin(camera: PerspectiveCamera, step: () => void, onDone?: () => void): void {
    this.camera = camera;
    this.onDone = onDone;
    clock.frameLoop(1, this, step);
  }

  protected complete(): void {
    // Stopping comes first, so that onDone may start this mover again without losing the new loop.
    this.stop();
    this.onDone?.();
  }
}

export class ChouKaShake extends CameraMover {
  private readonly home = new Vector3();
  private run = { amplitude: 0, wanted: 0, damping: 0, period: 1, frames: 0, shakes: 0 };

  /** A shake goes up to a tenth of `degree` to each side, every `period` frames. */
  runIt(
    camera: PerspectiveCamera,
    degree: number,
    wanted: number,
    damping: number,
    period: number,
    onDone?: () => void,
  ): void {
    // A copy, since the shake changes camera.position itself.
    this.home.copy(camera.position);
    this.run = { amplitude: degree, wanted, damping, period, frames: 0, shakes: 0 };
    this.begin(camera, this.onLoop, onDone);
  }

  private onLoop(): void {
    const { camera, home, run } = this;
    // A scene that has ended has let its camera go.
    if (!camera.parent || run.shakes > run.wanted) {
      camera.position.copy(home);
      this.complete();
      return;
    }
    if (++run.frames < run.period) return;
    run.frames = 0;
    run.shakes++;
    const offset = () => ((random() * 2 - 1) * run.amplitude) / 10;
    // Measured from home and not from the last place, so the camera can't drift away. An amplitude
    // of 8 moves it by up to 0.8.
    camera.position.set(home.x + offset(), home.y + offset(), home.z);
    run.amplitude -= run.damping;
  }
}

const ZOOM_STEP = 3;
const NARROWEST = 15;

/** Narrows the view, and widens it again. */
export class ChouKaZoomPulse extends CameraMover {
  private home = 0;
  private narrows = true;

  runIt(camera: PerspectiveCamera, onDone?: () => void): void {
    this.home = camera.fov;
    this.narrows = true;
    this.begin(camera, this.onLoop, onDone);
  }

  private onLoop(): void {
    const { camera } = this;
    // The limit makes the view land exactly on its old width, which the comparison below needs to
    // end the pulse.
    camera.fov = this.narrows ? camera.fov - ZOOM_STEP : Math.min(camera.fov + ZOOM_STEP, this.home);
    camera.updateProjectionMatrix();
    if (this.narrows) this.narrows = camera.fov > NARROWEST;
    else if (camera.fov === this.home) this.complete();
  }
}

const APPROACH_TIME = 1300;
const RUSH_TIME = 700;
const FULL_TILT = MathUtils.degToRad(2.8);

/** Rises slowly, tilts upwards, and rushes into the sky. */
export class ChouKaFlyIn extends CameraMover {
  private rates = { y: 0, z: 0, tilt: 0 };

  runIt(camera: PerspectiveCamera, onDone?: () => void): void {
    this.rates = { y: 0.03, z: -0.4, tilt: 0.01 };
    this.begin(camera, this.step1, onDone);
    clock.once(APPROACH_TIME, this, () => this.goOn(this.step2, { y: 0, z: -0.3 }));
  }

  private goOn(step: () => void, rates: { y: number; z: number }): void {
    this.stop();
    // Only y and z are replaced; the tilt rate is kept.
    Object.assign(this.rates, rates);
    clock.frameLoop(1, this, step);
  }

  private step1(): void {
    this.move();
  }

  private step2(): void {
    const { rotation } = this.camera;
    if (rotation.x >= FULL_TILT) {
      this.goOn(this.step3, { y: 0.29, z: -1.7 });
      // Must follow goOn, which clears all timers of this mover and would take this one too.
      clock.once(RUSH_TIME, this, this.complete);
      return;
    }
    this.rates.tilt += 0.003;
    // The tilt rate is in degrees per beat and grows every frame. The limit stops the camera at
    // FULL_TILT, and the next frame begins the rush.
    rotation.x = Math.min(rotation.x + MathUtils.degToRad(this.rates.tilt * beats()), FULL_TILT);
    this.move();
  }

  private step3(): void {
    this.rates.z -= 0.05;
    this.move();
  }

  private move(): void {
    this.camera.position.y += this.rates.y * beats();
    this.camera.position.z += this.rates.z * beats();
  }
}

const PUSH_GAIN = 0.25;
const FASTEST_PUSH = 10;

/** Goes forward ever faster, until it is stopped. */
export class ChouKaPush extends CameraMover {
  private speed = 0;

  runIt(camera: PerspectiveCamera): void {
    this.speed = 0;
    this.begin(camera, this.moveCamera);
  }

  private moveCamera(): void {
    // From 0 the top speed is reached after 10 / 0.25 = 40 frames.
    this.speed = Math.min(this.speed + PUSH_GAIN, FASTEST_PUSH);
    this.camera.position.z -= this.speed * beats();
  }
}
