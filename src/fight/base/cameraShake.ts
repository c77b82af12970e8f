import type { FightCamera } from '../../d3/fight/fightCamera';
import type { q_skill_shakeevent } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';
import { clock } from '../../platform/clock';
import { onFightReset } from '../registry';
import { showRandom } from '../showRandom';

/** Milliseconds after a shake in which no other begins. */
const COOL_DOWN = 1000;
const DEGREES_PER_UNIT = 10;

/** A short trembling of the camera. */
export class CameraShake {
  /** Whoever starts a shake tests and sets it; the shake clears it a while after its end. */
  static ing = false;

  private _shakeCount = 0;
  private _addFrame = 0;
  private _nowDegree = 0;
  private _needShakeCount = 0;
  private _damping = 0;
  private _period = 0;
  private camera!: FightCamera;
  private readonly begin = { x: 0, y: 0, z: 0 };

  /** Moves `times` + 1 times, every `period` frames, each time by `damping` less. */
  runIt(camera: FightCamera, degree: number, times: number, damping: number, period: number) {
    this.camera = camera;
    Object.assign(this.begin, { x: camera.position.x, y: camera.position.y, z: camera.position.z });
    this._nowDegree = degree;
    this._needShakeCount = times;
    this._damping = damping;
    this._period = period;
    this._addFrame = this._shakeCount = 0;
    clock.frameLoop(1, this, this.step);
  }

  runItWithCfg(camera: FightCamera, shake: Row<typeof q_skill_shakeevent>) {
    this.runIt(camera, shake.q_degree, shake.q_times, shake.damping, shake.period);
  }

  private step() {
    if (this.camera.destroyed || this._shakeCount > this._needShakeCount) {
      clock.clear(this, this.step);
      clock.once(COOL_DOWN, CameraShake, allowShakes);
      return;
    }
    if (++this._addFrame < this._period) return;
    this._addFrame = 0;
    this._shakeCount++;
    const reach = this._nowDegree / DEGREES_PER_UNIT;
    const { x, y, z } = this.begin;
    this.camera.position.set(x + showRandom.number(-reach, reach), y, z + showRandom.number(-reach, reach));
    this._nowDegree -= this._damping;
  }
}

function allowShakes() {
  CameraShake.ing = false;
}

onFightReset(allowShakes);
