export interface Point {
  x: number;
  y: number;
}

/** The directions that the quantised functions know in a quarter turn, in degrees: one for each step. */
const ANGLE_GAP = 11.25;

// biome-ignore lint/suspicious/noApproximativeNumericConstant: the game counts with three digits
const DIAGONAL = 0.707;

/** Sine, cosine and tangent at the steps. Fights rely on exactly these values, also where a sine is off. */
const SIN = [0, 0.199, 0.382, 0.555, DIAGONAL, 0.821, 0.917, 0.977, 1];
const COS = [1, 0.979, 0.923, 0.831, DIAGONAL, 0.569, 0.398, 0.212, 0];
const TAN = [0.199, 0.414, 0.668, 1, 1.441, 2.3, 4.606];

/** Distances, angles and points on circles. Angles are in degrees from 0 up to 360, unless stated. */
export class MathUtils {
  static readonly M_PI2 = Math.PI * 2;
  static readonly M_HPI = Math.PI / 2;
  static readonly M_RADIAN = 180 / Math.PI;
  static readonly M_ANGLE = Math.PI / 180;
  static readonly RADIAN_90 = 1.57;
  static readonly RADIAN_270 = 4.712;

  /** For the upper and the lower end of each step of a quarter turn. */
  static readonly SinListLeft = SIN.slice(0, 8);
  static readonly SinListRight = SIN.slice(1);
  static readonly CosListLeft = COS.slice(0, 8);
  static readonly CosListRight = COS.slice(1);

  /** For the eight directions, counter-clockwise from the x axis. */
  static readonly dirToRadianCos = [1, DIAGONAL, 0, -DIAGONAL, -1, -DIAGONAL, 0, DIAGONAL];
  static readonly dirToRadianSin = [0, DIAGONAL, 1, DIAGONAL, 0, -DIAGONAL, -1, -DIAGONAL];

  static distance(x1: number, y1: number, x2: number, y2: number) {
    return Math.sqrt(MathUtils.distanceNoSqrt(x1, y1, x2, y2));
  }

  static distanceNoSqrt(x1: number, y1: number, x2: number, y2: number) {
    return (x2 - x1) ** 2 + (y2 - y1) ** 2;
  }

  /** The same direction as an angle from 0 up to 360. */
  static formatAngle(angle: number) {
    return ((angle % 360) + 360) % 360;
  }

  static getCirclePoint(x: number, y: number, r: number, angle: number): Point {
    return { x: x + r * MathUtils.cosQuick(angle), y: y + r * MathUtils.sinQuick(angle) };
  }

  static getCirclePointRadian(x: number, y: number, r: number, radian: number): Point {
    return { x: x + r * Math.cos(radian), y: y + r * Math.sin(radian) };
  }

  /** The cosine in steps, 0 before a negative zero. */
  static cosQuick(angle: number) {
    if (angle < 90) return stepValue(angle, MathUtils.CosListLeft);
    if (angle < 180) return 0 - stepValue(180 - angle, MathUtils.CosListRight);
    if (angle < 270) return 0 - stepValue(angle - 180, MathUtils.CosListLeft);
    return stepValue(360 - angle, MathUtils.CosListRight);
  }

  /** The sine in steps. */
  static sinQuick(angle: number) {
    if (angle < 90) return stepValue(angle, MathUtils.SinListLeft);
    if (angle < 180) return stepValue(180 - angle, MathUtils.SinListRight);
    if (angle < 270) return 0 - stepValue(angle - 180, MathUtils.SinListLeft);
    return 0 - stepValue(360 - angle, MathUtils.SinListRight);
  }

  /** The direction from the first point to the second, in whole steps. */
  static get360Angle(x1: number, y1: number, x2: number, y2: number) {
    const dx = x2 - x1;
    const dy = y2 - y1;
    if (dx === 0) return dy > 0 ? 90 : 270;
    const step = stepOf(Math.abs(dy / dx));
    if (dx > 0) return dy >= 0 ? step : 360 - step - ANGLE_GAP;
    return dy >= 0 ? 180 - step - ANGLE_GAP : 180 + step;
  }

  /** The point at a distance in one of the eight directions. */
  static getCirclePointDir(x: number, y: number, r: number, direction: number): Point {
    return {
      x: x + r * MathUtils.dirToRadianCos[direction],
      y: y + r * MathUtils.dirToRadianSin[direction],
    };
  }

  static getCirclePoint01(x: number, y: number, r: number, direction: number) {
    return MathUtils.getCirclePointDir(x, y, r, direction);
  }

  /** The point at a distance, turned along the circle by an arc from the direction towards (tx, ty). */
  static getCirclePoint02(x: number, y: number, r: number, tx: number, ty: number, arc: number): Point {
    if (tx === x && ty === y) return { x, y };
    const upright = ty < y ? MathUtils.RADIAN_270 : MathUtils.RADIAN_90;
    const base = tx === x ? upright : Math.atan2(ty - y, tx - x);
    return MathUtils.getCirclePointRadian(x, y, r, base + arc / r);
  }
}

function stepValue(quarterAngle: number, list: readonly number[]) {
  return list[Math.min(7, Math.floor(quarterAngle / ANGLE_GAP))];
}

function stepOf(tangent: number) {
  const step = TAN.findIndex(limit => tangent < limit);
  return (step < 0 ? TAN.length : step) * ANGLE_GAP;
}

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, one) => total + one, 0);

export const pointDistance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);
