import { WMath } from '../../framework/gamelib/wMath';
import type { IFight } from '../types';
import { PointXZ } from './pointXZ';

const TRIES = 30;
const REACH = 15;

type Point = Readonly<Pick<PointXZ, 'x' | 'z'>>;

/** Whether the map stands in the way at a point or, where the fight looks for them, a moving obstacle does. */
export function isBlockedHere(x: number, z: number, { rules, field }: IFight): boolean {
  const map = field.getMapManager();
  return map.isMapPointBlock(x, z) || (rules.needCheckDyMapPointBlock && map.isDyMapPointBlock(x, z));
}

/** Whether a point is free, and the way from it to another too. */
export function isPointLegal(point: Point, reference: Point, fight: IFight): boolean {
  return (
    !isBlockedHere(point.x, point.z, fight) &&
    !fight.field.getMapManager().pathHaveBlock(point.x, point.z, reference.x, reference.z)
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
