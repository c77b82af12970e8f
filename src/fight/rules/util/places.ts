import { isBlockedHere } from '../../../d3/core/groundPoints';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { PointXZ } from '../../../d3/core/pointXZ';
import { MathUtils } from '../../../framework/mathUtils';
import type { BaseFight } from '../../base/baseFight';
import type { Player3D } from '../../fighter/player3D';
import { enemiesOf, everyone, isGone, teamOf } from './people';

export const distanceBetween = (a: Player3D, b: Player3D) =>
  PlayerUtil.distance(a.getX(), a.getZ(), b.getX(), b.getZ());

const squaredDistance = (a: Player3D, b: Player3D) =>
  MathUtils.distanceNoSqrt(a.getX(), a.getZ(), b.getX(), b.getZ());

/** Sorts the list itself, nearest first. */
export const sortPListDisTo = (fighter: Player3D, others: Player3D[]) =>
  others.sort((a, b) => squaredDistance(fighter, a) - squaredDistance(fighter, b));

export const rangePlayer = (fighter: Player3D, others: readonly Player3D[], range: number) =>
  others.filter(other => distanceBetween(fighter, other) <= range);

export const getPlayerNearEnemyNum = (fighter: Player3D, range: number) =>
  rangePlayer(fighter, enemiesOf(fighter), range).length;

/** The unit vector of the fighter's facing. */
export function getSelfDir(fighter: Player3D): PointXZ {
  const radians = fighter.getAngle() * MathUtils.M_ANGLE;
  return new PointXZ(Math.sin(radians), Math.cos(radians));
}

export const getTeamCenterPoint = (fighter: Player3D) => centreOf(teamOf(fighter), fighter);
export const getEnemyCenterPoint = (fighter: Player3D) => centreOf(enemiesOf(fighter), fighter);
export const getAllPeopleCenterPoint = (fighter: Player3D) =>
  centreOf([...teamOf(fighter), ...enemiesOf(fighter)], fighter);

function centreOf(group: readonly Player3D[], otherwise: Player3D): PointXZ {
  if (!group.length) return new PointXZ(otherwise.getX(), otherwise.getZ());
  const centre = new PointXZ();
  for (const member of group) centre.set(centre.x + member.getX(), centre.z + member.getZ());
  centre.set(centre.x / group.length, centre.z / group.length);
  return centre;
}

/** A place that an enemy gives, and that enemy; both are missing when there is none. */
export type EnemyPoint = [point: PointXZ, enemy: Player3D] | [point: null, enemy: null];

/** Where the nearest enemy stands. */
export function getEnemyLowDistanceFootPoint(fighter: Player3D): EnemyPoint {
  const [enemy] = sortPListDisTo(fighter, enemiesOf(fighter));
  return enemy ? [new PointXZ(enemy.getX(), enemy.getZ()), enemy] : [null, null];
}

/** Where the fighter would stand to strike the farthest enemy. */
export function getEnemyTopDistanceAttackPoint(fighter: Player3D): EnemyPoint {
  const enemy = sortPListDisTo(fighter, enemiesOf(fighter)).at(-1);
  if (!enemy) return [null, null];
  const gap = fighter.motion.getPeopleColliderRange() + enemy.motion.getPeopleColliderRange();
  const share = gap / Math.max(gap, distanceBetween(fighter, enemy)) || 0;
  const x = enemy.getX() + (fighter.getX() - enemy.getX()) * share;
  const z = enemy.getZ() + (fighter.getZ() - enemy.getZ()) * share;
  return [new PointXZ(x, z), enemy];
}

export function isMapColliderHereFight(fight: BaseFight | null, x: number, z: number): boolean {
  return !!fight && !fight.isDeleted && isBlockedHere(x, z, fight);
}

/** Whether a living other stands nearer to the point than the radius, or without one covers it with its body. */
export function isOtherPeopleHere(fighter: Player3D, x: number, z: number, radius?: number): boolean {
  for (const other of everyone(fighter)) {
    if (other === fighter || isGone(other)) continue;
    if (
      PlayerUtil.distance(x, z, other.getX(), other.getZ()) <
      (radius ?? other.motion.getPeopleColliderRange())
    )
      return true;
  }
  return false;
}

/** Place `index` of so many that stand in a square around (0, 0), one unit apart. Callers count from 0 or from 1. */
export function arrangeRectangle(count: number, index: number): PointXZ {
  const columns = Math.ceil(Math.sqrt(Math.max(1, count)));
  const rows = Math.ceil(Math.max(1, count) / columns);
  const place = index % Math.max(1, count);
  return new PointXZ((place % columns) - (columns - 1) / 2, Math.floor(place / columns) - (rows - 1) / 2);
}
