/*
 * Checks the two pure steps of a knock-out: who still stands at each level, and which side of a
 * pair rises. Both tests build their players through `seats`, which passes them through
 * `seatGroup` as the real groups are, so that empty places arrive as undefined.
 */
import { expect, test } from 'vitest';
import { TopArenaGroup, TopArenaPlayer } from '../../../protocol/topArena';
import { baseWins, FINAL_GROUP, playersOfLevel, RiseState, riseState, seatGroup } from './bracket';

/** Players by their wins; nobody sits where there is no number. */
function seats(...wins: (number | undefined)[]) {
  const playerList = wins.flatMap((winCnt, index) =>
    winCnt === undefined ? [] : new TopArenaPlayer({ index, winCnt }),
  );
  return seatGroup(new TopArenaGroup({ playerList })).playerList;
}

test('the levels of the final group count from three wins', () => {
  const finalists = seats(5, 3, 2, 4, undefined, 3);
  // Empty seats become -1, so that a gap can't be mistaken for the player at index 0.
  const slotsAt = (level: number) =>
    playersOfLevel(finalists, baseWins(FINAL_GROUP), level).map(one => one?.index ?? -1);
  // Three wins are the base, so the five wins of player 0 count as two: he holds level 2 but not
  // level 3. Player 2 with two wins is missing even from level 0.
  expect([0, 1, 2, 3].map(slotsAt)).toEqual([[0, 1, -1, 3, -1, 5, -1, -1], [0, 3, -1, -1], [0, -1], [-1]]);
});

test.each([
  [0, 0, false, false, RiseState.none],
  [0, 0, true, false, RiseState.underWay],
  [1, 0, true, false, RiseState.underWay],
  [1, 0, true, true, RiseState.first],
  [0, 1, true, true, RiseState.second],
  [undefined, 1, true, false, RiseState.none],
  [undefined, 1, true, true, RiseState.second],
  [0, undefined, true, true, RiseState.none],
])('%s wins against %s, fights begun %s and over %s: line %i', (upper, lower, isBegun, isOver, state) => {
  const [first, second] = seats(upper, lower);
  expect(riseState(first, second, 0, isBegun, isOver)).toBe(state);
});
