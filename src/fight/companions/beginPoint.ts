import { PointXZ } from '../../d3/core/pointXZ';
import { WMath } from '../../framework/gamelib/wMath';
import type { Player3D } from '../fighter/player3D';
import { getEnemyCenterPoint } from '../rules/util/places';

/** Where a pet or a phantom appears. */
export enum BeginPosType {
  NearSource = 1,
  MidField = 2,
  AmongEnemies = 3,
  BesideSource = 4,
}

const REACH = 15;
const TRIES = 30;

const offset = () => WMath.randomInt(-REACH, REACH);

/** For a type that there is not, the source's own place. */
export function beginPoint(type: number, source: Player3D): PointXZ {
  switch (type) {
    case BeginPosType.NearSource:
      return pointNear(source);
    case BeginPosType.MidField:
      return new PointXZ(offset(), offset());
    case BeginPosType.AmongEnemies:
      return getEnemyCenterPoint(source);
    case BeginPosType.BesideSource:
      return new PointXZ(source.getX() + 1, source.getZ());
    default:
      return new PointXZ(source.getX(), source.getZ());
  }
}

/** A point from which the way to a fighter is free; his own place when none is found. */
export function pointNear(source: Player3D): PointXZ {
  const map = source.getFight().field.getMapManager();
  for (let i = 0; i < TRIES; i++) {
    const point = new PointXZ(source.getX() + offset(), source.getZ() + offset());
    if (!map?.pathHaveBlock(point.x, point.z, source.getX(), source.getZ())) return point;
  }
  return new PointXZ(source.getX(), source.getZ());
}
