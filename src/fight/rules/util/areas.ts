/*
 * Lists who stands in a circle, sector or rectangle for a given camp, and gathers those whom the
 * boxes of a big skill cover. The three shape functions leave the geometry to CPUUtil and use
 * ofCamp to choose the sides. collectKuangTargets sends each open box row through inBox, which
 * picks the shape, and then merges the results.
 */
import { D3Util } from '../../../d3/core/d3Util';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import type { q_skill_cautionboxevent } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import type { Player3D } from '../../fighter/player3D';
import { InjureTarget } from '../damage/hitRecords';
import { CampType, CPUUtil } from '../targets/cpuUtil';
import { enemiesOf, teamOf } from './people';

/**
 * The first three are shapes with a size; the last three take whole sides, wherever they stand.
 */
export const BoxType = { Rectangle: 1, Circle: 2, Sector: 3, Enemies: 4, Team: 5, Everyone: 6 } as const;

/** The animation event of the big skill. */
const BIG_SKILL_EVENT = 105;

/** Enemies first, where both sides count. */
function ofCamp(campType: number, enemies: () => InjureTarget[], team: () => InjureTarget[]): InjureTarget[] {
  // The searches come as functions, so a side that is not asked for is not searched.
  if (campType === CampType.Enemies) return enemies();
  if (campType === CampType.Team) return team();
  // An unknown camp code finds nobody.
  return campType === CampType.Both ? [...enemies(), ...team()] : [];
}

/**
 * The centre is worked out once, so both sides are tested against the same circle.
 */
export function circle(fighter: Player3D, frontOffset: number, radius: number, targetType: number) {
  const { x, z } = PlayerUtil.getPlayerDirPoint(fighter, frontOffset);
  return ofCamp(
    targetType,
    () => CPUUtil.getCircleEnemySimple(x, z, radius, fighter),
    () => CPUUtil.getCircleTeammateSimple(x, z, radius, fighter),
  );
}

/** A sector always opens at its fighter, whatever the offset. */
export function fan(
  fighter: Player3D,
  frontOffset: number,
  angle: number,
  radius: number,
  targetType: number,
) {
  const { x, z } = PlayerUtil.getPlayerDirPoint(fighter, frontOffset);
  return ofCamp(
    targetType,
    () => CPUUtil.getFanEnemySimple(x, z, angle, radius, fighter),
    () => CPUUtil.getFanTeammateSimple(x, z, angle, radius, fighter),
  );
}

export function rectangle(
  fighter: Player3D,
  frontOffset: number,
  length: number,
  width: number,
  targetType: number,
) {
  return ofCamp(
    targetType,
    () => CPUUtil.getRectangleEnemySimple(frontOffset, length, width, fighter),
    () => CPUUtil.getRectangleTeammateSimple(frontOffset, length, width, fighter),
  );
}

/**
 * No area is measured here, so the distance is set to 0.
 */
export const playerListToInjureTargetList = (fighters: readonly Player3D[]) =>
  fighters.map(fighter => new InjureTarget(0, fighter));

/** Everybody whom the warning areas of the fighter's big skill cover, each once. */
export function collectKuangTargets(fighter: Player3D): Player3D[] {
  const boxes = D3Util.collectCautionEvent(fighter.getFightData().tsModelID, BIG_SKILL_EVENT);
  const found = boxes.filter(box => box.q_open === 1).flatMap(box => inBox(fighter, box));
  // Boxes may overlap, and a Set keeps the first occurrence, so a fighter covered by two boxes
  // appears once, at its earlier place.
  return [...new Set(found.map(entry => entry.player3D))];
}

/**
 * A shape whose size is missing or 0 covers nobody, and neither does an unknown box type.
 */
function inBox(fighter: Player3D, box: Row<typeof q_skill_cautionboxevent>): InjureTarget[] {
  const { q_frontOffset: offset, q_targetType: camp } = box;
  switch (box.q_boxType) {
    case BoxType.Rectangle:
      // Both sides are needed: without a width the circles that make up a rectangle would have no
      // radius of their own.
      if (!box.q_rectangleLong || !box.q_rectangleWidth) return [];
      return rectangle(fighter, offset, box.q_rectangleLong, box.q_rectangleWidth, camp);
    case BoxType.Circle:
      return box.q_circleRadius ? circle(fighter, offset, box.q_circleRadius, camp) : [];
    case BoxType.Sector:
      // Only the radius is checked; the angle is handed on as it is.
      return box.q_sectorRadius ? fan(fighter, offset, box.q_sectorAngle, box.q_sectorRadius, camp) : [];
    // From here on the row's offset, sizes and camp play no part.
    case BoxType.Enemies:
      return playerListToInjureTargetList(enemiesOf(fighter));
    case BoxType.Team:
      return playerListToInjureTargetList(teamOf(fighter));
    case BoxType.Everyone:
      return playerListToInjureTargetList([...enemiesOf(fighter), ...teamOf(fighter)]);
    default:
      return [];
  }
}
