import { draw, type Rand } from './rand';

export interface Vec2 {
  x: number;
  y: number;
}

export interface Vec3 extends Vec2 {
  z: number;
}

const wholeDegrees = (value: (radians: number) => number) =>
  Float64Array.from({ length: 361 }, (_, degree) => value(((degree % 360) * Math.PI) / 180));

/** Sine and cosine of every whole degree: births look them up and compute none. */
export const sintable = wholeDegrees(Math.sin);
export const costable = wholeDegrees(Math.cos);

/** The table entry of an angle: its nearest whole degree, from 0 to 360. */
export function degreeIndex(degrees: number): number {
  const index = Math.round(degrees % 360);
  return index < 0 ? index + 360 : index;
}

/** Random points, from the given generator or, without one, from the platform's random source. */
export class ShapeUtils {
  /** On the unit circle, within an arc in degrees. */
  static _randomPointUnitArcCircle(arc: number, out: Vec2, rand?: Rand) {
    const k = degreeIndex(draw(rand) * arc);
    out.x = costable[k];
    out.y = sintable[k];
  }

  static _randomPointInsideUnitArcCircle(arc: number, out: Vec2, rand?: Rand) {
    ShapeUtils._randomPointUnitArcCircle(arc, out, rand);
    const distance = draw(rand);
    out.x *= distance;
    out.y *= distance;
  }

  static _randomPointUnitCircle(out: Vec2, rand?: Rand) {
    const k = Math.round(360 * draw(rand));
    out.x = costable[k];
    out.y = sintable[k];
  }

  static _randomPointInsideUnitCircle(out: Vec2, rand?: Rand) {
    ShapeUtils._randomPointUnitCircle(out, rand);
    const distance = draw(rand);
    out.x *= distance;
    out.y *= distance;
  }

  /** A direction on the 45-degree cone around +z, not a unit vector: "random direction" of the shapes. */
  static _randomPointUnitSphere(out: Vec3, rand?: Rand) {
    const z = 0.8660254 * draw(rand);
    const k = Math.round(360 * draw(rand));
    out.x = z * costable[k];
    out.y = z * sintable[k];
    out.z = z;
  }

  /** Anywhere on the surface of the unit sphere. */
  static _randomPointOnSphere(out: Vec3, rand?: Rand) {
    const z = 2 * draw(rand) - 1;
    const k = Math.round(360 * draw(rand));
    const radius = Math.sqrt(1 - z * z);
    out.x = radius * costable[k];
    out.y = radius * sintable[k];
    out.z = z;
  }
}
