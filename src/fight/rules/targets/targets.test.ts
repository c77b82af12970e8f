/*
 * Checks whom a fighter finds around it: the kept enemy lists, the choice of a target, the three
 * area shapes, the maximum and the effect of a charm. The area and list tests build their scene
 * with facing, which puts the fighter at the origin and the enemies at given points, and compare
 * indexes into team2. Time moves only through pass, so the kept lists age by known amounts.
 */
import { expect, it } from 'vitest';
import { fix, givenRing, wear } from '../../../../test/givenRing';
import { chooseTarget } from '../../fighter/action/aiming';
import { type InjureTarget, UseSkillParam } from '../damage/hitRecords';
import { fan, rectangle } from '../util/areas';
import { CPUUtil } from './cpuUtil';

/** A fighter at the origin that faces +z, and enemies at these points. */
function facing(bodies: number, ...points: [number, number][]) {
  const ring = givenRing({ team1: 2, team2: points.length, buffs: [{ q_id: 1, q_main_effect: 601 }] });
  ring.a.setPosition(0, 0, 0);
  ring.a.setAngle(0, true);
  ring.team2.forEach((enemy, i) => {
    enemy.setPosition(points[i][0], 0, points[i][1]);
    // Replaces the body range, so that the distances in the tests follow from the points alone.
    enemy.motion.getPeopleColliderRange = () => bodies;
  });
  const handle = ring.a.getCPU()!.getTargetHandle();
  // Drops lists that may have been kept before the enemies were moved to their points.
  handle.onClear();
  const places = (found: InjureTarget[]) => found.map(entry => ring.team2.indexOf(entry.player3D));
  return { ...ring, handle, places };
}

it('keeps the enemies for 500 ms, in the order of the call that listed them, less the dead', () => {
  const { handle, team2, pass } = facing(1, [0, 9], [0, 6], [0, 3]);
  const order = (sorted: boolean) => handle.getNowEnemysList(sorted).map(enemy => team2.indexOf(enemy));
  expect(order(false)).toEqual([0, 1, 2]);
  team2[1].health.setHp(0);
  pass(495);
  // Still within the 500 ms, so the wish for sorting is ignored; only the dead enemy is gone.
  expect(order(true)).toEqual([0, 2]);
  pass(33);
  // 495 and 33 make 528 ms, so the list is made anew and sorted: the enemy at 3 comes before the
  // one at 9.
  expect(order(true)).toEqual([2, 0]);
});

it('attacks the nearest that it may, the concealed last, and its own team when it is made to', () => {
  const { a, handle, team1, team2 } = facing(1, [0, 2], [0, 4], [0, 6], [0, 8]);
  team2[0].targets.canBeForMainTarget = () => false;
  wear(team2[1], 1);
  team2[2].getFightData().thanatosis = true;
  // The farthest is chosen: the first is concealed and sorted last, the second wears the buff, and
  // the third feigns death.
  expect(handle.getAtkTarget()).toBe(team2[3]);
  team2[3].health.setHp(0);
  // Being concealed only moves an enemy to the end, so it is taken once nobody better is left.
  expect(handle.getAtkTarget()).toBe(team2[0]);
  handle.onClear();
  a.getFightData().attackTeammate = true;
  // The fighter is left out of its own team's list, which leaves the one teammate.
  expect(handle.getAtkTarget()).toBe(team1[1]);
});

it('a circle takes a body that touches it', () => {
  const { a, b } = facing(1, [0, 4], [0, 4.1]);
  expect(
    CPUUtil.getCircleEnemySimple(0, 0, 3, a).map(entry => [entry.distance, entry.player3D === b]),
  ).toEqual([[3, true]]);
});

it('a sector measures in coarse directions from its fighter, whatever its offset', () => {
  // The second point lies about 40 degrees aside and the third about 60, where 90 allows 45; the
  // fourth is beyond the radius of 10.
  const { a, places } = facing(0, [0, 5], [3.2, 3.8], [4.3, 2.5], [0, 11]);
  for (const offset of [0, 5]) expect(places(fan(a, offset, 90, 10, 1))).toEqual([0, 1]);
});

it('a long rectangle is 31 circles and one at its end', () => {
  const { a, places } = facing(1, [0, 30], [0, 60], [0, 99], [3, 10]);
  // The circles stand at 1 to 31 and at 99, and reach 2 with the body. So 30 and 99 are hit, while
  // 60 and the enemy 3 to the side are not.
  expect(places(rectangle(a, 0, 100, 2, 1))).toEqual([0, 2]);
  expect(CPUUtil.getRectanglePointList(5, 2, 6, a).map(point => Math.round(point.z))).toEqual([4]);
});

it.each([
  [0, [2]],
  [2, [2, 0]],
  [9, [2, 0, 1]],
])('at most %i are taken, the main target first', (most, taken) => {
  const { a, team2, places } = facing(0, [0, 1], [0, 2], [0, 3]);
  const use = Object.assign(new UseSkillParam(), { self: a, mainTarget: team2[2] });
  // The circle covers all three enemies, so only the maximum and the main target decide.
  expect(places(CPUUtil.getCircleEnemy(0, 5, use, most))).toEqual(taken);
});

it('a charm swaps the camps', () => {
  const { a } = givenRing();
  expect([1, 2, 3].map(camp => CPUUtil.getRealCampType(fix(a, { getIsBeCharm: true }), camp))).toEqual([
    2, 1, 3,
  ]);
});

it('who is charmed leaves his target for a teammate, and comes back to it', () => {
  const charm = { q_id: 1, q_main_effect: 702, q_Tvalue: 1 };
  const { a, b, team1, pass } = givenRing({ team1: 2, buffs: [charm] });
  const aim = () => chooseTarget(a, 100);
  expect(aim()).toBe(b);
  wear(a, 1, b);
  expect(aim()).toBe(team1[1]);
  pass(1500);
  expect(aim()).toBe(b);
});
