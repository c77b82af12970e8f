import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { D3Scene } from '../d3Scene';
import { point3 } from '../stageCamera';
import { ChouKaFlyIn, ChouKaPush, ChouKaShake, ChouKaZoomPulse } from './cameraMovers';

/** Milliseconds. */
const Delay = { sky: 1670, lightOff: 100, flash: 2800, push: 1400, end: 1500 } as const;

/** A summon as a flight of the camera: a light rises, the sky opens, and what was drawn is shaken and flown through. */
export class UIMChouKa {
  /** The rising light. */
  static readonly EFFECT_KA1 = 'UIEffect_ck_01';
  /** Skies: of a precious single draw, of a plain one, and of ten. */
  static readonly EFFECT_KA2 = 'UIEffect_ck_02';
  static readonly EFFECT_KA7 = 'UIEffect_ck_07';
  static readonly EFFECT_KA5 = 'UIEffect_ck_05';
  /** The white flash. */
  static readonly EFFECT_KA6 = 'UIEffect_ck_06';
  /** What is flown through: precious, and plain. */
  static readonly EFFECT_KA3 = 'UIEffect_ck_03';
  static readonly EFFECT_KA4 = 'UIEffect_ck_04';

  readonly scene: D3Scene;
  private readonly shake = new ChouKaShake();
  private readonly zoom = new ChouKaZoomPulse();
  private readonly flyIn = new ChouKaFlyIn();
  private readonly push = new ChouKaPush();

  constructor(node: DisplayNode) {
    this.scene = new D3Scene(node, 0, 0);
  }

  playSingle(isHigh: boolean): void {
    this._playLightUpEffect(isHigh ? UIMChouKa.EFFECT_KA2 : UIMChouKa.EFFECT_KA7, isHigh, []);
  }

  /** `flags` has a 1 for each precious result. */
  playTen(isHigh: boolean, flags: readonly number[]): void {
    this._playLightUpEffect(UIMChouKa.EFFECT_KA5, isHigh, flags);
  }

  /** Only the end of the flight, for later results. */
  playSingleOpen(isHigh: boolean): void {
    this.clear();
    this._loadStep3Effect(isHigh);
  }

  clear(): void {
    this.scene.clear();
    clock.clearAll(this);
    for (const mover of [this.shake, this.zoom, this.flyIn, this.push]) mover.stop();
  }

  private _playLightUpEffect(sky: string, isHigh: boolean, flags: readonly number[]): void {
    this._resetCamera();
    this.load(UIMChouKa.EFFECT_KA1, light =>
      clock.once(Delay.sky, this, () => this._loadSkyEffect(sky, light, isHigh, flags)),
    );
  }

  private _loadSkyEffect(name: string, light: Sprite3D, isHigh: boolean, flags: readonly number[]): void {
    this.load(name, sky => {
      _handleTenStar(sky, flags);
      this._delayHideStep1Light(light);
      this._showWhiteLight();
      this.flyIn.runIt(this.scene.Camera, () => {
        sky.active = false;
        this._loadStep3Effect(isHigh);
      });
    });
  }

  private _delayHideStep1Light(light: Sprite3D): void {
    clock.once(Delay.lightOff, this, () => (light.active = false));
  }

  private _showWhiteLight(): void {
    clock.once(Delay.flash, this, () => this.load(UIMChouKa.EFFECT_KA6));
  }

  private _loadStep3Effect(isHigh: boolean): void {
    this._adjustCameraForStep3();
    this.load(isHigh ? UIMChouKa.EFFECT_KA3 : UIMChouKa.EFFECT_KA4, () => this.beginShakeCamera());
  }

  private beginShakeCamera(): void {
    this.shake.runIt(this.scene.Camera, 8, 30, 0, 2, () => this.beginScaleCamera());
  }

  private beginScaleCamera(): void {
    this.zoom.runIt(this.scene.Camera, () => this.beginMoveCamera());
  }

  private beginMoveCamera(): void {
    clock.once(Delay.push, this, () => {
      this.push.runIt(this.scene.Camera);
      clock.once(Delay.end, this, () => {
        this.push.stop();
        this.scene.clear();
      });
    });
  }

  private _resetCamera(): void {
    this.aim(12, 57.5, 27);
  }

  private _adjustCameraForStep3(): void {
    this.aim(15, 60, 30);
  }

  private aim(y: number, z: number, fov: number): void {
    const camera = this.scene.Camera;
    camera.position.set(0, y, z);
    camera.rotation.set(0, 0, 0);
    camera.fov = fov;
    camera.updateProjectionMatrix();
  }

  private load(name: string, onArrival?: (effect: Sprite3D) => void): void {
    this.scene.loadEffectEx(name, point3(), undefined, onArrival);
  }
}

/** Each slot of the sky has two markers: the coloured one stays for a precious result, the star for any other. */
function _handleTenStar(sky: Sprite3D, flags: readonly number[]): void {
  const markers = (group: string, name: string) =>
    sky.getObjectByName('ck_05')?.getObjectByName(group)?.getObjectByName(name)?.children ?? [];
  const colours = markers('cai10_01', 'cai10');
  const stars = markers('xing_10_01', 'xing_10');
  flags.forEach((flag, slot) => {
    const hidden = (flag === 1 ? stars : colours)[slot] as Sprite3D | undefined;
    if (hidden) hidden.active = false;
  });
}
