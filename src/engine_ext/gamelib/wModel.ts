import type { Vector3 } from 'three';
import type { Sprite3D } from '../scene/sprite3D';
import type { WAnimator } from './wAnimator';

/** A loaded model, as the loader hands it out. */
export class WModel {
  constructor(
    readonly name: string,
    readonly sprite3D: Sprite3D,
    readonly wsAnimator: WAnimator,
  ) {}

  setScale(scale: Vector3) {
    this.sprite3D.localScale = scale;
  }

  getScale() {
    return this.sprite3D.localScale;
  }
}
