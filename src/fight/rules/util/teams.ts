/*
 * Answers questions about the elements and rows of a team. Rows follow from the place in the team,
 * and restraint from a fixed table. Counts over a team leave out phantoms and pets, and are 0 once
 * the fighter or its fight is deleted.
 */
import { JQ_Map } from '../../../framework/jqMap';
import type { Player3D } from '../../fighter/player3D';
import { fightOf } from './people';

const WATER = 1;
const FIRE = 2;
const WOOD = 3;
const DARK = 4;
const LIGHT = 5;
/**
 * Read as "key restrains value": the first three form a ring, while dark and light restrain each
 * other.
 */
const RESTRAINS: Record<number, number> = {
  [WATER]: FIRE,
  [FIRE]: WOOD,
  [WOOD]: WATER,
  [DARK]: LIGHT,
  [LIGHT]: DARK,
};

const FRONT_ROW = 1;
const BACK_ROW = 2;
const LAST_PLACE_IN_FRONT = 2;

/**
 * 0 stands for no element and equals none of the five.
 */
const elementOf = (fighter: Player3D) => fighter.fightDataGetter?.getElement() ?? 0;

/** The fighter's team without phantoms and pets. */
const membersOf = (fighter: Player3D, includeDead: boolean) =>
  fightOf(fighter)?.field.getPlayerManager().getAllTeamPlayer(fighter.teamID, { dead: includeDead }) ?? [];

/**
 * Has a direction: water against fire is true, fire against water false. A fighter without an
 * element restrains nobody, as 0 has no entry.
 */
export const elementRestrain = (fighter: Player3D, other: Player3D) =>
  RESTRAINS[elementOf(fighter)] === elementOf(other);

/** How many of the fighters have each element, 1 to 5. */
export function countGodElement(fighters: readonly Player3D[]): JQ_Map<number, number> {
  const counts = new JQ_Map<number, number>();
  // Sets an entry for each element, even at 0. Elements 1, 1 and 4 give 2, 0, 0, 1, 0.
  for (let element = WATER; element <= LIGHT; element++)
    counts.set(element, fighters.filter(fighter => elementOf(fighter) === element).length);
  return counts;
}

/**
 * The dead count as well, so a death does not lower the number.
 */
export const getPlayerElementGodCount = (fighter: Player3D, element: number) =>
  membersOf(fighter, true).filter(member => elementOf(member) === element).length;

/** 1 for the front row, 2 for the back row. */
export const getPlayerPosLine = (fighter: Player3D) =>
  fighter.teamPos <= LAST_PLACE_IN_FRONT ? FRONT_ROW : BACK_ROW;

/**
 * Counts the dead too. Without `row` it takes the fighter's own row.
 */
export const getPlayerPosLineGodCount = (fighter: Player3D, row = getPlayerPosLine(fighter)) =>
  membersOf(fighter, true).filter(member => getPlayerPosLine(member) === row).length;

/**
 * The same count for the living only, so it falls as members die.
 */
export const getPlayerPosLineAlineGodCount = (fighter: Player3D, row = getPlayerPosLine(fighter)) =>
  membersOf(fighter, false).filter(member => getPlayerPosLine(member) === row).length;

export const getPlayerTotemCountByIndex = (fighter: Player3D, index: number) =>
  fighter.isDeleted ? 0 : fighter.getTotemManager().countByTotemIndex(index);
