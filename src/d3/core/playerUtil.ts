import { H5Console } from '../../framework/h5Console';
import { MathUtils } from '../../framework/mathUtils';
import { ownClock } from '../../framework/utils/calendar';
import { clock } from '../../platform/clock';
import { Other3DResLoader } from '../res/other3DResLoader';
import type { IFighter } from '../types';
import { D3Const } from './d3Const';
import { PointXZ } from './pointXZ';

const DEGREES = 180 / Math.PI;
/** A coarse direction stands for a step of this many degrees; its middle lies halfway. */
const HALF_STEP = 5.625;
/** Milliseconds after which a god has left, and after which the effect of it is over. */
const OUT_EFFECT_WAIT = 250;
const OUT_EFFECT_LIFE = 3000;

/** The fights' log, and distances and directions on the ground. Angles are in degrees. */
export class PlayerUtil {
  static showFightLog = false;
  static newChangeHookEffect = true;

  /** The quiet log: prints nothing. */
  static zlog(..._values: unknown[]) {}

  static logFight(...values: unknown[]) {
    if (!PlayerUtil.showFightLog) return;
    const { hours, minutes, seconds } = ownClock(clock.wallTime());
    H5Console.log(`[战斗${hours}:${minutes}:${seconds}]:`, ...values);
  }

  /** In red for kind 2. */
  static logColor(kind: number, text: string): string {
    return kind === 2 ? `[color=#FF0000]${text}[/color]` : text;
  }

  static distance(x1: number, z1: number, x2: number, z2: number): number {
    return MathUtils.distance(x1, z1, x2, z2);
  }

  static getLength(x1: number, z1: number, x2: number, z2: number): number {
    return MathUtils.distance(x1, z1, x2, z2);
  }

  /** Whether one of the points is that near, and how near the first such is. */
  static CheckPointXZ(x: number, z: number, points: readonly PointXZ[], radius: number): [boolean, number] {
    for (const point of points) {
      const distance = MathUtils.distance(x, z, point.x, point.z);
      if (distance <= radius) return [true, distance];
    }
    return [false, 0];
  }

  /** How a fighter at the first point must turn to face the second. */
  static getAngle(x1: number, z1: number, x2: number, z2: number): number {
    const slope = Math.atan((z2 - z1) / (x2 - x1)) * DEGREES;
    return MathUtils.formatAngle(-(x2 < x1 ? slope - 90 : slope + 90));
  }

  /** In whole degrees, from -180 to 180. */
  static get360AnglePrecise(x1: number, z1: number, x2: number, z2: number): number {
    return Math.floor(Math.atan2(z2 - z1, x2 - x1) * DEGREES);
  }

  static get360Angle(x1: number, z1: number, x2: number, z2: number): number {
    return MathUtils.get360Angle(x1, z1, x2, z2) + HALF_STEP;
  }

  static get360AngleForPlayer(x1: number, z1: number, x2: number, z2: number): number {
    return 90 - MathUtils.get360Angle(x1, z1, x2, z2);
  }

  static get360AngleForPlayerPrecise(x1: number, z1: number, x2: number, z2: number): number {
    return 90 - PlayerUtil.get360AnglePrecise(x1, z1, x2, z2);
  }

  static formatAngle(angle: number): number {
    return MathUtils.formatAngle(angle);
  }

  /** The point so far in front of a fighter. */
  static getPlayerDirPoint(fighter: IFighter, length: number): PointXZ {
    return PlayerUtil.getCircleXZ(fighter.getX(), fighter.getZ(), length, fighter.getAngle() - 90);
  }

  static getCircleXZ(x: number, z: number, radius: number, angle: number): PointXZ {
    const a = MathUtils.formatAngle(angle);
    return new PointXZ(x + radius * MathUtils.cosQuick(a), z - radius * MathUtils.sinQuick(a));
  }

  static getCirclePointRadian(x: number, z: number, radius: number, radians: number): PointXZ {
    return new PointXZ(x + radius * Math.cos(radians), z + radius * Math.sin(radians));
  }

  /** Shows how a god leaves; `done` follows while it still plays. */
  static handleSingleGodOutEffect(fighter: IFighter, x: number, z: number, done?: () => void) {
    showForAWhile(D3Const.SceneEffectGodOut, fighter, x, z, done);
  }

  static handleSingleGodOutEffectSmall(fighter: IFighter, x: number, z: number, done?: () => void) {
    showForAWhile(fighter.getDisplayEffect(), fighter, x, z, done);
  }
}

/** `done` is owed by the timer, from this call on: an effect that comes late or never holds nobody up. */
function showForAWhile(effectName: string, fighter: IFighter, x: number, z: number, done?: () => void) {
  const fight = fighter.getFight();
  if (done && !fight.isDeleted) clock.once(OUT_EFFECT_WAIT, fight, () => done());
  Other3DResLoader.Instance.load(effectName, effect => {
    if (fight.isDeleted) {
      effect.destroy();
      return;
    }
    fight.getSceneLayer().add(effect);
    effect.position.set(x, 0, z);
    clock.once(OUT_EFFECT_LIFE, fight, () => effect.destroy());
  });
}
