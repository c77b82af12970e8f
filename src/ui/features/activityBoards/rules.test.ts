import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { q_monopoly } from '../../../data/config/activities/monopolyProtoMgr';
import { parseItems } from '../../../data/nodes/activities/activityRecords';
import { CrossRankUnitInfo } from '../../../protocol/rankings';
import { pathOf, Title33Cell } from './dice/title33Cell';
import { getSortRanks } from './rankings/flowerTitle';
import { TowerData } from './tower/towerData';

/** A ring from 1 to 4, whose second cell forks into 5. */
function givenBoard(): Title33Cell[] {
  given(q_monopoly, [
    { q_key: 1, q_pos: '3,5', q_next_id: 2 },
    { q_key: 2, q_pos: '1,1', q_next_id: 3, q_branch_id: 5, q_cell_type: 3 },
    { q_key: 3, q_pos: '1,2', q_next_id: 4 },
    { q_key: 4, q_pos: '2,2', q_next_id: 1 },
    { q_key: 5, q_pos: '0,1', q_next_id: 4 },
  ]);
  return [1, 2, 3, 4, 5].map(id => new Title33Cell(q_monopoly.get(id)!));
}

test.each([
  ['passes a fork on the main road', 1, 4, [2, 3, 4]],
  ['takes the side road from the fork', 2, 1, [5, 4, 1]],
  ['goes round only once for a cell that it cannot reach', 3, 5, [4, 1, 2, 3]],
  ['stays where it has no cell', 9, 1, []],
])('a piece %s', (_, from, to, path) => {
  expect(pathOf(givenBoard(), from, to).map(({ id }) => id)).toEqual(path);
});

test('cells stand by row and column, and a fork points both ways', () => {
  const [first, fork] = givenBoard();
  fork.update();
  expect([first.com.x, first.com.y]).toEqual([155, 505]);
  expect([fork.com.m_event.selectedIndex, fork.com.m_arrow_dir.selectedIndex]).toEqual([5, 3]);
});

test.each([
  [
    [80, 60],
    [undefined, 80, 60],
  ],
  [
    [100, 49, 10],
    [100, undefined, undefined, 49, 10],
  ],
  [[], [undefined, undefined, undefined]],
])('the points %j take the places that they are enough for', (points, places) => {
  const units = points.map((one, i) => new CrossRankUnitInfo({ rank: i + 1, points: BigInt(one) }));
  expect(getSortRanks(units.toReversed(), [100, 50, 50]).map(unit => unit && Number(unit.points))).toEqual(
    places,
  );
});

test.each([
  [['1,5', '2,3'], 3, 3],
  [['1,5', '2,3'], 4, 1],
  [['1,5', '2,0'], 0, 1],
  [[], 0, 1],
])('with the materials %j and a threshold of %i, one press builds %i', (held, oneKeyNum, floors) => {
  expect(Object.assign(new TowerData(), { hasItems: parseItems(held), oneKeyNum }).attachParam).toBe(floors);
});
