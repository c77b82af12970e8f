import { Vector3 } from 'three';
import type { Sprite3D } from '../scene/sprite3D';

/** A camera that knows where a point of the screen lies in its scene. */
export interface ScreenCamera {
  convertScreenCoordToOrthographicCoord(screenPoint: Vector3, output: Vector3): unknown;
}

export class WVector {
  /** A new vector of length 1. */
  static normalize(x: number, y: number, z: number) {
    return new Vector3(x, y, z).normalize();
  }
}

export class WD3 {
  /** Where a point of the screen lies in the scene of an orthographic camera. */
  static pos2DTo3D(camera: ScreenCamera, x: number, y: number) {
    const point = new Vector3();
    camera.convertScreenCoordToOrthographicCoord(new Vector3(x, y, 0), point);
    return point;
  }
}

export class WDisplay {
  static destroySprite3D(sprite: Sprite3D | null | undefined, withChildren = true) {
    sprite?.destroy(withChildren);
  }
}
