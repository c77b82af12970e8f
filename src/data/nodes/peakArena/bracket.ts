import type { TopArenaGroup, TopArenaPlayer, TopBattleSimpleBean } from '../../../protocol/topArena';

// A knock-out of eight. Level 0 holds them all, level 3 the winner. Its fifteen seats are those of the levels in a row;
// seats 2m and 2m + 1 play match m, whose winner takes seat 8 + m.

export const ENTRANTS = 8;
export const MATCHES = 7;
export const WINNER_LEVEL = 3;
/** The groups are 0 to 7; their winners meet in this one. */
export const FINAL_GROUP = 8;

export const RiseState = { none: 0, underWay: 1, first: 2, second: 3 } as const;

export interface TopRiseLine {
  readonly index: number;
  state: number;
}

/** `isDark` once he has lost a match. */
export type Entrant = TopArenaPlayer & { isDark: boolean };
export type Seat = Entrant | undefined;

export interface BracketGroup {
  readonly index: number;
  readonly playerList: readonly Seat[];
  /** By match. */
  readonly reports: readonly TopBattleSimpleBean[];
}

export function seatGroup({ index, playerList, reports }: TopArenaGroup): BracketGroup {
  const seats: Seat[] = Array.from({ length: ENTRANTS }, (_, slot) => {
    const player = playerList.findLast(one => one.index === slot);
    return player && Object.assign(player, { isDark: false });
  });
  return { index, playerList: seats, reports };
}

/** The wins with which the players of a group arrive. */
export const baseWins = (groupIndex: number): number => (groupIndex === FINAL_GROUP ? WINNER_LEVEL : 0);

export const firstSeat = (level: number): number => 2 * ENTRANTS - ((2 * ENTRANTS) >> level);

export const levelOfSeat = (seat: number): number =>
  [1, 2, 3].filter(level => seat >= firstSeat(level)).length;

/** The period in which those of a level fight. */
export const periodOfLevel = (groupIndex: number, level: number): number => baseWins(groupIndex) + level + 1;

export function playersOfLevel(slots: readonly Seat[], base: number, level: number): Seat[] {
  const size = 2 ** level;
  return Array.from({ length: ENTRANTS / size }, (_, seat) =>
    slots.slice(seat * size, (seat + 1) * size).find(player => player && player.winCnt - base >= level),
  );
}

/** Who rises from a pair, each of whom came with `wins`. */
export function riseState(
  first: Seat,
  second: Seat,
  wins: number,
  isBegun: boolean,
  isOver: boolean,
): number {
  if (!first || !second) {
    const alone = first ?? second;
    if (!isOver || !alone || alone.winCnt <= wins) return RiseState.none;
    return first ? RiseState.first : RiseState.second;
  }
  if (first.winCnt === second.winCnt) return isBegun ? RiseState.underWay : RiseState.none;
  if (!isOver) return RiseState.underWay;
  return first.winCnt > second.winCnt ? RiseState.first : RiseState.second;
}
