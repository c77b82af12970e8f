/*
 * Finds the fighters whose bodies touch a circle, a sector or a rectangle laid out from a
 * fighter's place and direction, and wraps them in InjureTarget records with a distance. The
 * methods ending in Simple return everyone found, in the order of the candidate list. Their
 * counterparts take a UseSkillParam and a maximum, and for enemies put the main target first. The
 * geometry lies in the functions below the class, which in turn call checkFanTarget and
 * getRectanglePointList.
 */
import { PlayerUtil } from '../../../d3/core/playerUtil';
import type { PointXZ } from '../../../d3/core/pointXZ';
import type { Player3D } from '../../fighter/player3D';
import { InjureTarget, type UseSkillParam } from '../damage/hitRecords';
import { enemiesOf, teamOf } from '../util/people';
import { distanceBetween } from '../util/places';

/** Whom an area concerns. */
export const CampType = { Enemies: 1, Team: 2, Both: 3 } as const;

/** A rectangle is tested as a row of circles: so many at most, and one at its end. */
const MOST_CIRCLES = 31;

/** Who stands in an area in front of a fighter. A body counts as soon as it touches the area. */
export class CPUUtil {
  /**
   * The recorded distance is measured from x and z, not from the fighter, who only decides who
   * counts as an enemy.
   */
  static getCircleEnemySimple(x: number, z: number, radius: number, fighter: Player3D) {
    return inCircle(enemiesOf(fighter), x, z, radius);
  }

  static getCircleTeammateSimple(x: number, z: number, radius: number, fighter: Player3D) {
    return inCircle(teamOf(fighter), x, z, radius);
  }

  /**
   * The main target gets its place at the front only if the circle has found it; being the main
   * target does not bring it into the area.
   */
  static getCircleEnemy(frontOffset: number, radius: number, use: UseSkillParam, most: number) {
    const { x, z } = PlayerUtil.getPlayerDirPoint(use.self, frontOffset);
    return mainTargetFirst(CPUUtil.getCircleEnemySimple(x, z, radius, use.self), use, most);
  }

  /**
   * Teammates have no main target, so the cut simply keeps the first of the list, not the nearest.
   */
  static getCircleTeammate(frontOffset: number, radius: number, use: UseSkillParam, most: number) {
    const { x, z } = PlayerUtil.getPlayerDirPoint(use.self, frontOffset);
    return first(CPUUtil.getCircleTeammateSimple(x, z, radius, use.self), most);
  }

  /**
   * Gives whether the other is inside, and the distance to the edge of its body, which is negative
   * when the fighter stands within that body. The body widens the reach only, not the angle.
   */
  static checkFanTarget(
    fighter: Player3D,
    other: Player3D,
    angle: number,
    radius: number,
  ): [boolean, number] {
    const distance = distanceBetween(fighter, other) - other.motion.getPeopleColliderRange();
    const bearing = PlayerUtil.get360Angle(fighter.getX(), fighter.getZ(), other.getX(), other.getZ());
    // Subtracting from 90 brings the bearing to the scale of getAngle, on which 0 looks along +z.
    const aside = Math.abs(PlayerUtil.formatAngle(90 - bearing) - fighter.getAngle());
    // A difference above 180 goes the long way round: 350 against 10 gives 340, which counts as
    // 20. The angle is the full opening, so 90 allows 45 to either side.
    return [distance <= radius && (aside > 180 ? 360 - aside : aside) <= angle / 2, distance];
  }

  static getFanEnemySimple(_x: number, _z: number, angle: number, radius: number, fighter: Player3D) {
    return inFan(enemiesOf(fighter), fighter, angle, radius);
  }

  static getFanTeammateSimple(_x: number, _z: number, angle: number, radius: number, fighter: Player3D) {
    return inFan(teamOf(fighter), fighter, angle, radius);
  }

  static getFanEnemy(angle: number, radius: number, use: UseSkillParam, most: number) {
    return mainTargetFirst(inFan(enemiesOf(use.self), use.self, angle, radius), use, most);
  }

  static getFanTeammate(angle: number, radius: number, use: UseSkillParam, most: number) {
    return first(inFan(teamOf(use.self), use.self, angle, radius), most);
  }

  /**
   * Centres of the circles that stand for the rectangle, each meant to have half the width as its
   * radius. With offset 0, length 10 and width 4 they lie 2, 4, 6 and 8 ahead.
   */
  static getRectanglePointList(
    frontOffset: number,
    length: number,
    width: number,
    fighter: Player3D,
  ): PointXZ[] {
    const half = width / 2;
    const end = frontOffset + length - half;
    const points: PointXZ[] = [];
    // Steps of half the width make neighbouring circles overlap. The limit also ends the loop when
    // the width is 0 and the step does not advance.
    for (let at = frontOffset + half; at < end && points.length < MOST_CIRCLES; at += half)
      points.push(PlayerUtil.getPlayerDirPoint(fighter, at));
    // Added in any case, so the list is never empty and the last circle ends at the far edge. When
    // the width exceeds the length it may be the only one: offset 5, length 2 and width 6 give 5 +
    // 2 - 3 = 4.
    points.push(PlayerUtil.getPlayerDirPoint(fighter, end));
    return points;
  }

  static getRectangleEnemySimple(frontOffset: number, length: number, width: number, fighter: Player3D) {
    return inRectangle(enemiesOf(fighter), frontOffset, length, width, fighter);
  }

  static getRectangleTeammateSimple(frontOffset: number, length: number, width: number, fighter: Player3D) {
    return inRectangle(teamOf(fighter), frontOffset, length, width, fighter);
  }

  static getRectangleEnemy(
    frontOffset: number,
    length: number,
    width: number,
    use: UseSkillParam,
    most: number,
  ) {
    return mainTargetFirst(CPUUtil.getRectangleEnemySimple(frontOffset, length, width, use.self), use, most);
  }

  static getRectangleTeammate(
    frontOffset: number,
    length: number,
    width: number,
    use: UseSkillParam,
    most: number,
  ) {
    return first(CPUUtil.getRectangleTeammateSimple(frontOffset, length, width, use.self), most);
  }

  /**
   * Compares by identity, so the entry returned is the very one in the list, and mainTargetFirst
   * can filter it out again.
   */
  static tryGetInjureTargetFromList(list: readonly InjureTarget[], fighter: Player3D | null) {
    return list.find(entry => entry.player3D === fighter) ?? null;
  }

  /** A charmed fighter takes friend for foe. */
  static getRealCampType(fighter: Player3D | null, campType: number): number {
    // A fighter that is missing, deleted or without fight data keeps the camp as given.
    if (!fighter || fighter.isDeleted || !fighter.fightDataGetter?.getIsBeCharm()) return campType;
    if (campType === CampType.Enemies) return CampType.Team;
    return campType === CampType.Team ? CampType.Enemies : campType;
  }
}

function inCircle(candidates: Player3D[], x: number, z: number, radius: number): InjureTarget[] {
  const found: InjureTarget[] = [];
  for (const other of candidates) {
    const distance =
      PlayerUtil.distance(x, z, other.getX(), other.getZ()) - other.motion.getPeopleColliderRange();
    // Touching is enough: with radius 3 and a body of 1, a centre 4 away is taken and one 4.1 away
    // is not.
    if (distance <= radius) found.push(new InjureTarget(distance, other));
  }
  return found;
}

function inFan(candidates: Player3D[], fighter: Player3D, angle: number, radius: number): InjureTarget[] {
  const found: InjureTarget[] = [];
  for (const other of candidates) {
    const [inside, distance] = CPUUtil.checkFanTarget(fighter, other, angle, radius);
    if (inside) found.push(new InjureTarget(distance, other));
  }
  return found;
}

/**
 * Each body is treated as a point and the circles are widened by its range instead. The recorded
 * distance runs from the fighter and, unlike in a circle or sector, is not shortened by the body.
 */
function inRectangle(
  candidates: Player3D[],
  frontOffset: number,
  length: number,
  width: number,
  fighter: Player3D,
) {
  const points = CPUUtil.getRectanglePointList(frontOffset, length, width, fighter);
  return candidates
    .filter(
      other =>
        PlayerUtil.CheckPointXZ(
          other.getX(),
          other.getZ(),
          points,
          width / 2 + other.motion.getPeopleColliderRange(),
        )[0],
    )
    .map(other => new InjureTarget(distanceBetween(fighter, other), other));
}

/**
 * The lower bound matters because slice reads a negative end from the back: slice(0, -1) would
 * keep all but the last.
 */
const first = (list: InjureTarget[], most: number) => list.slice(0, Math.max(0, most));

/** The main target is taken even when the maximum is 0. */
function mainTargetFirst(list: InjureTarget[], use: UseSkillParam, most: number): InjureTarget[] {
  const main = CPUUtil.tryGetInjureTargetFromList(list, use.mainTarget);
  if (!main) return first(list, most);
  // The main target uses up one place: a maximum of 2 leaves one for the others. A maximum of 0
  // passes -1 on, which first turns into none.
  return [
    main,
    ...first(
      list.filter(entry => entry !== main),
      most - 1,
    ),
  ];
}
