/*
 * Checks ways and heights on a small map whose wall leaves a gap at one end only. givenWall builds
 * it anew for each test, so blocked cells never carry over.
 */
import { expect, test } from 'vitest';
import { FightMapManager } from './fightMapManager';

/** Ten by ten cells of 2 around the middle, with a wall from (0, -10) up to (2, 6). */
function givenWall() {
  const map = new FightMapManager({ onIsDyMapCollider: () => false });
  map.setMapRoadData(10, 10, -10, -10, 2);
  for (let z = -9; z < 6; z += 2) map.setBlockMapXY(1, z, true);
  return map;
}

test.each([
  ['across the wall', [-5, 0, 5, 1], true],
  ['steeply across it', [-1, -8, 3, 4], true],
  ['past its end', [-5, 8, 5, 8], false],
  ['from a blocked point to itself', [1, 1, 1, 1], false],
  ['down onto its edge', [1, 8.5, 1, 5.5], true],
  ['up to its side, whose point is not looked at', [-3, 0, 0, 0], false],
] as const)('a straight way %s', (_, [x1, z1, x2, z2], isBlocked) => {
  expect(givenWall().pathHaveBlock(x1, z1, x2, z2)).toBe(isBlocked);
});

test('a road leads around the wall and ends exactly at the goal', () => {
  const map = givenWall();
  const road = map.search(-5, 0, 5.3, 0.2, true)!;
  expect(road.at(-1)).toEqual({ x: 5.3, z: 0.2 });
  // The wall begins at the lower edge of the map, so a road to the other side must pass above z 6.
  expect(road.some(({ z }) => z > 6)).toBe(true);
  expect(road.filter(({ x, z }) => map.isMapPointBlock(x, z))).toEqual([]);

  // With false as the last argument the wall is ignored and the goal is the whole road.
  expect(map.search(-5, 0, 5, 0, false)).toEqual([{ x: 5, z: 0 }]);
  expect(map.search(-5, 0, 1, 0, true)).toBeNull();
  expect(map.search(-5, 0, Number.NaN, 0, false)).toBeNull();
});

test('the straight way ends before the wall', () => {
  const map = givenWall();
  // The way stops at -1, the middle of the last free cell. A free way ends at the goal itself, and
  // a blocked start stays where it is.
  expect(map.lastOK(-7, 1, 7, 1)).toEqual({ x: -1, z: 1 });
  expect(map.lastOK(-7, 1, -3.5, 1)).toEqual({ x: -3.5, z: 1 });
  expect(map.lastOK(1, 1, 1, 3)).toEqual({ x: 1, z: 1 });
  expect([map.canReach(-7, 1, 7, 1), map.canReach(-7, 1, -3, 5)]).toEqual([false, true]);
});

test('the ground is flat until it has heights, and slopes between them', () => {
  const map = new FightMapManager({ onIsDyMapCollider: () => false });
  expect(map.getH(1.5, 1.5)).toBe(0);
  map.setMapHeightMap(new Map([[1, new Map([[1, 3.5]])]]));
  // The height 3.5 counts as 4. At (1.25, 1.5) its weight is 0.75 * 0.5, and the neighbours are 0,
  // which gives 1.5.
  expect([map.getMapHeight(1.9, 1.2), map.getH(1.25, 1.5)]).toEqual([4, 1.5]);
});
