import { gameScreen } from '../../platform/screen';

/** Design units of the stage for one unit of a scene. */
export const UNIT = 64;

/** A place or a size in a 3D scene, as plain data: callers need no 3D code to write one. */
export interface Point3 {
  x: number;
  y: number;
  z: number;
}

/** A place on the stage, or an offset in its units, which may be filled with a place of a scene. */
export interface ScreenPoint {
  x: number;
  y: number;
  z?: number;
}

export const point3 = (x = 0, y = 0, z = 0): Point3 => ({ x, y, z });

/**
 * Looks at a scene from the front, without perspective. Its view fills the stage: so many units of the scene from
 * the upper edge to the lower, and as many across as the stage has room for.
 */
export class StageCamera {
  orthographicVerticalSize = 1;
  readonly position = point3();
  destroyed = false;

  constructor(
    readonly nearPlane = 0.1,
    readonly farPlane = 1000,
  ) {}

  /** Writes into `out` the place of the scene that is seen at a place of the stage. */
  convertScreenCoordToOrthographicCoord<P extends ScreenPoint>(screen: ScreenPoint, out: P): P {
    const { x, y, z } = this.position;
    const { stageWidth, stageHeight } = gameScreen.fit;
    const unit = this.orthographicVerticalSize / stageHeight;
    out.x = x + (screen.x - stageWidth / 2) * unit;
    out.y = y + (stageHeight / 2 - screen.y) * unit;
    out.z = z - this.nearPlane;
    return out;
  }

  /** Where a place of the scene is drawn, in pixels of the canvas; z is its depth, from 0 to 1. */
  project({ x, y, z }: Point3): Point3 {
    const { canvasWidth, canvasHeight } = gameScreen.fit;
    const unit = canvasHeight / this.orthographicVerticalSize;
    return {
      x: canvasWidth / 2 + (x - this.position.x) * unit,
      y: canvasHeight / 2 - (y - this.position.y) * unit,
      z: (this.position.z - z - this.nearPlane) / (this.farPlane - this.nearPlane),
    };
  }
}
