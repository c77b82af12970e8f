import { WMath } from '../../framework/gamelib/wMath';
import type { IFight } from '../types';
import { PointXZ } from './pointXZ';

const TRIES = 30;
const REACH = 15;

type Point = Readonly<Pick<PointXZ, 'x' | 'z'>>;

/** Whether a point is free, and the way from it to another too. */
export function isPointLegal(point: Point, reference: Point, fight: IFight): boolean {
  const map = fight.field.getMapManager();
  return (
    !map.isMapPointBlock(point.x, point.z) && !map.pathHaveBlock(point.x, point.z, reference.x, reference.z)
  );
}

/** The point itself when it is free, else a free one near the other, which also stands in when none is found. */
export function makePointLegal(point: PointXZ, reference: Point, fight: IFight): PointXZ {
  if (isPointLegal(point, reference, fight)) return point;
  for (let i = 0; i < TRIES; i++) {
    const other = new PointXZ(
      reference.x + WMath.randomInt(-REACH, REACH),
      reference.z + WMath.randomInt(-REACH, REACH),
    );
    if (isPointLegal(other, reference, fight)) return other;
  }
  return new PointXZ(reference.x, reference.z);
}
