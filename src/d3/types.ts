import type { Sprite3D } from '../engine_ext/scene/sprite3D';
import type { FightCamera } from './fight/fightCamera';

/**
 * What the 3D side asks of the fights and their fighters. Their classes stand in later layers; whoever needs
 * more of them here adds it.
 */
export interface IFight {
  readonly isDeleted: boolean;
  readonly rules: {
    /** Quick speeds don't count while this fight is shown. */
    readonly isLockGameSpeed?: boolean;
    readonly canClickOperate: boolean;
    readonly needCheckDyMapPointBlock: boolean;
  };
  getSceneLayer(): Sprite3D;
  getCamera(): FightCamera;
  readonly field: {
    getMapManager(): {
      /** Whether something stands on the straight path between two points. */
      pathHaveBlock(x1: number, z1: number, x2: number, z2: number): boolean;
      /** Whether the map is blocked at a point. */
      isMapPointBlock(x: number, z: number): boolean;
      /** Whether something that the fight has put there stands at a point. */
      isDyMapPointBlock(x: number, z: number): boolean;
    };
    getOperateManager(): { makeTouchRay(): void };
    getDragCameraManager(): { _moveCameraDown(): void; _moveCameraUp(): void; _moveCameraSlide(): void };
  };
}

/** Whoever gives models and effects their speed: 1 with the game, 2 normal, 3 half. */
export interface SpeedOwner {
  getNowSpeedMode(): number;
}

export interface IFighter extends SpeedOwner {
  readonly isDeleted: boolean;
  getFight(): IFight;
  getX(): number;
  getZ(): number;
  getAngle(): number;
  /** The effect with which it appears. */
  getDisplayEffect(): string;
}
