/*
 * Runs whole fights on a simulated clock and checks that their course depends on the seed and not
 * on whether models are shown. One helper plays a fight to its decision and records a line of
 * state per step, the log and the next random number; the tests compare such records. Two further
 * tests cover how a fight ends and what is left after it is deleted midway.
 */
import { describe, expect, test, vi } from 'vitest';
import { beginBattle, type FightSetup, givenField, givenFight, STEP } from '../../test/givenFight';
import { lookAtFights } from '../../test/lookAtFights';
import { WSTimer } from '../d3/core/wsTimer';
import { random } from '../framework/random';
import { clock } from '../platform/clock';
import type { BaseFight } from './base/baseFight';
import { GameMessageHandler } from './entry/gameMessageHandler';
import type { TestFight } from './modes/testFight';

const DUEL = { team1: [1001], team2: [1002] };
const FIVE_A_SIDE = { team1: [1001, 1002, 1003, 1004, 1005], team2: [1006, 1007, 1008, 1009, 1010] };

const stateOf = (fight: BaseFight) =>
  fight.field
    .getPlayerManager()
    .getAllPeople()
    .map(one =>
      [one.pID, one.health.getHp(), one.anger.getSp(), one.getX(), one.getZ(), one.getAngle()].join(),
    )
    .join(' ');

/** All that a fight has logged, and everybody's state in every step. */
async function courseOf(setup: FightSetup, isLookedAt: boolean) {
  const field = givenField(setup);
  if (isLookedAt) lookAtFights();
  const fight = GameMessageHandler.Instance.startTempFight('test', undefined) as TestFight;
  if (isLookedAt) await vi.waitUntil(() => fight.scene._scene, 10_000);
  field.pass(2 * STEP);
  const { isDecided, team1 } = beginBattle(field, fight, setup);
  const steps: string[] = [];
  // The time limit ends a fight that is never decided, so that it fails at the check below and
  // does not loop forever.
  while (!isDecided() && clock.now < 300_000) {
    field.pass(STEP);
    steps.push(stateOf(fight));
    // Passing simulated time does not let real asynchronous work run; this yields to the event
    // loop between steps.
    if (isLookedAt) await new Promise(setImmediate);
  }
  expect(isDecided()).toBe(true);
  // Proves that the two kinds of run really differ, models present in one and absent in the other.
  // Otherwise their equal records would show nothing.
  expect(!!team1[0].look.getAvatarRenderer()?.getModel()?.sprite3D.children.length).toBe(isLookedAt);
  expect(fight.scene._scene!._time > 0).toBe(isLookedAt);
  // The next draw exposes a run that used the generator differently even if its log and states
  // agree.
  return { steps, log: fight.getFightLogList(), nextDraw: random() };
}

describe('a whole fight', () => {
  test.each([
    ['two heroes', DUEL],
    ['five against five', FIVE_A_SIDE],
  ])('%s: one seed, one course, with models or with empty nodes', async (_, teams) => {
    const unseen = await courseOf({ ...teams, seed: 7 }, false);
    expect(unseen.log.length).toBeGreaterThan(5);
    expect(await courseOf({ ...teams, seed: 7 }, true)).toEqual(unseen);
    expect(await courseOf({ ...teams, seed: 7 }, false)).toEqual(unseen);
    expect((await courseOf({ ...teams, seed: 8 }, false)).nextDraw).not.toBe(unseen.nextDraw);
  });

  test('the stronger troop wins, stays on screen, and nothing is sent', () => {
    const { fight, toTheEnd, pass, sent } = givenFight({
      team1: [1001],
      team2: [{ modelId: 1001, level: 60 }],
    });
    expect(toTheEnd()).toBe(2);
    pass(5000);
    expect([fight.isDeleted, sent]).toEqual([false, []]);
  });

  test('deleted in a big skill, it leaves the game at its speed and no timer behind', () => {
    givenField();
    // Counted before the fight begins, so that the timers pending at the end can be compared with
    // it.
    const idle = clock.pending;
    const { fight, team1, until, pass } = givenFight(FIVE_A_SIDE);
    until(() => fight.scene.isMapMaskShowing(), 'a big skill');
    GameMessageHandler.Instance.onTempFightOver(true);
    expect([WSTimer.gameSpeed, team1.every(god => god.isDeleted)]).toEqual([0.8, true]);
    // Gives late timers time to fire, since one of them could still change the game speed.
    pass(10_000);
    expect([WSTimer.gameSpeed, clock.pending]).toEqual([0.8, idle]);
  });
});
