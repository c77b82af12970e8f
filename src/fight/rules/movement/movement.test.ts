/*
 * Checks the steering handles and the road grid. All handles but the collision one run against a
 * mover that stays at the origin while its goal is moved, so the x given to a step is also the
 * distance left. Each step calls onUpdate once and turns the shared answer into a word. The grid
 * tests draw their maps as rows of text, with # for a blocked cell.
 */
import { describe, expect, it, vi } from 'vitest';
import { AJFindRoad } from './ajFindRoad';
import { FindWayMapData } from './findWayMapData';
import {
  type GroundPoint,
  RunCmdHandle,
  RunCollisionHandle,
  RunEndHandle,
  RunFollowHandle,
  type RunHandle,
  RunLockTarHandle,
  type RunMover,
  RunSearchHandle,
} from './runHandles';

/** A fighter at the origin, whose every goal is `goal.at`. */
function driven(handle: RunHandle, more: Partial<RunMover> = {}) {
  const goal = { at: [0, 0] as GroundPoint };
  const mover = {
    getCmdXY: () => goal.at,
    getTeamPosXY: () => goal.at,
    getLockTargetXY: () => goal.at,
    getTargetXY: () => goal.at,
    getFinalTarX: () => goal.at[0],
    getFinalTarY: () => goal.at[1],
    disForTarget: Math.hypot,
    getMinRetunDis: () => 2,
    getMaxRetunDis: () => 8,
    getAttDis: () => 3,
    getSearchDis: () => Number.NaN,
    haveLockTarget: () => true,
    haveTarget: () => true,
    findNewTarget: () => {},
    setMovePoint: vi.fn(),
    setupLockTarget: vi.fn(),
    setupTarget: vi.fn(),
    ...more,
  };
  handle.setMoveAction(mover);
  // The default of 11 exceeds the interval of 10, so such a step is due by itself; smaller times
  // add up, as 5 and 6 do.
  const step = (x: number, time = 11) => {
    goal.at = [x, 0];
    const { m_isStop, m_isGoOnHandle } = handle.onUpdate(time);
    return m_isStop ? 'stop' : m_isGoOnHandle ? 'pass' : 'steer';
  };
  return { mover, step };
}

describe('run handles', () => {
  it('send a commanded point again only when it has moved', () => {
    const { mover, step } = driven(new RunCmdHandle(10));
    // 10 is not yet more than the interval, 5.05 is within 0.1 of the 5 already sent, and at 0.2
    // the fighter counts as arrived.
    expect([step(5, 10), step(5), step(5.05), step(5.2), step(0.2)]).toEqual([
      'pass',
      'steer',
      'steer',
      'steer',
      'pass',
    ]);
    expect(vi.mocked(mover.setMovePoint).mock.calls.map(([x]) => x)).toEqual([5, 5.2, 0.2]);
  });

  it('stop at the end only on a due step, and only below 0.1', () => {
    const { step } = driven(new RunEndHandle(10));
    expect([step(0.1), step(0, 5), step(0, 6)]).toEqual(['steer', 'steer', 'stop']);
  });

  it('return to the formation from beyond the maximum until within the minimum', () => {
    const { step } = driven(new RunFollowHandle(10));
    // 8 is not beyond the maximum, 2 is not below the minimum, and the step with time 1 isn't due
    // and repeats the last decision.
    expect([step(8), step(9), step(2), step(1, 1), step(1)]).toEqual([
      'pass',
      'steer',
      'steer',
      'steer',
      'pass',
    ]);
  });

  it('chase a locked target and engage it', () => {
    const { mover, step } = driven(new RunLockTarHandle(10));
    expect([step(9), step(3)]).toEqual(['steer', 'stop']);
    expect(mover.setupLockTarget).toHaveBeenCalledOnce();
  });

  it.each([
    [Number.NaN, 1],
    [10, 0],
  ])(
    'with a search distance of %d approach a target at 10 %d times, and engage a near one',
    (reach, moves) => {
      const { mover, step } = driven(new RunSearchHandle(10), { getSearchDis: () => reach });
      // The second 10 isn't new and sends nothing; a reach of 10 leaves out a target at exactly
      // 10.
      expect([step(10), step(10), step(3)]).toEqual(['pass', 'pass', 'stop']);
      expect(mover.setMovePoint).toHaveBeenCalledTimes(moves);
    },
  );

  it('step straight away from a fighter that they touch, along one axis where they must', () => {
    const handle = new RunCollisionHandle(1);
    const sidestep = (isUnAccessible: (x: number, z: number) => boolean) => {
      handle.setCollisionAction({ isUnAccessible });
      return handle.toCollision(0, 0, 2, 3, 4, 3, 5)?.map(Math.round) ?? null;
    };
    // The two just touch: the centres are 5 apart and the radii 2 and 3. The step of 5 runs along
    // (3, 4), from (3, 4) to (6, 8).
    expect(sidestep(() => false)).toEqual([6, 8]);
    expect(sidestep((_x, z) => z > 5)).toEqual([6, 4]);
    expect(sidestep(x => x > 5)).toEqual([3, 8]);
    expect(sidestep(() => true)).toBeNull();
  });
});

describe('the road grid', () => {
  function gridOf(...rows: string[]) {
    const grid = new FindWayMapData();
    grid.setMapData(rows[0].length, rows.length, -10, -4, 2);
    [...rows.join('')].forEach((cell, index) => grid.setBlockIdx(index, cell === '#'));
    return grid;
  }
  const walled = gridOf('..#..', '..#..', '.....');

  it('places its cells on the map', () => {
    expect(walled.map2Cell(-5, -1)).toEqual({ m_x: 2, m_y: 1 });
    expect([walled.isBlockWithPixel(-5, -1), walled.isBlockWithPixel(-5, 1)]).toEqual([true, false]);
    // The wall is met at column 2, so the answer is the middle of column 1: -10 + 1.5 * 2 = -7 and
    // -4 + 0.5 * 2 = -3.
    expect(walled.lastOK(0, 0, 4, 0)).toEqual({ m_x: -7, m_y: -3 });
    expect(walled.lastOK(0, 2, 4, 2)).toBeNull();
    expect([walled.isBlockWithPixel(99, 0), new FindWayMapData().isBlockWithPixel(99, 0)]).toEqual([
      true,
      false,
    ]);
  });

  it('is crossed around a wall without cutting its corner, or not at all', () => {
    const road = new AJFindRoad().search(1, 0, 3, 0, walled);
    // Going from 11 straight to 22 would cut the corner of the blocked 21, hence the step through
    // 12.
    expect(road?.map(cell => `${cell.m_x}${cell.m_y}`)).toEqual(['11', '12', '22', '32', '31', '30']);
    expect(new AJFindRoad().search(0, 0, 2, 0, gridOf('.#.', '.#.'))).toBeNull();
  });
});
