/*
 * Checks what a frame does to a fighter's timers, big skill lock and slides, by letting time pass
 * in a test ring and reading the fighter's data afterwards. The expected numbers rest on a usual
 * game speed of 0.8, so 33 ms of normal time are 26.4 ms of game time.
 */
import { expect, it, vi } from 'vitest';
import { givenRing } from '../../../../test/givenRing';
import { WSTimer } from '../../../d3/core/wsTimer';
import { FightFunc } from '../damage/fightFunc';

it('hands game time to the locks and normal time to the controller, unless the fight stops its fighters', () => {
  const { a, fight, pass } = givenRing();
  const thinks = vi.spyOn(a.getCPU()!, 'onUpdate');
  Object.assign(a.comPlayerData, { m_lockAttackTime: 100, m_clothLight: 2 });
  pass(33);
  fight.pauses.stopPlayerUpdate = true;
  pass(33);
  expect(thinks.mock.calls).toEqual([[expect.closeTo(33)]]);
  // Both passes count here, the stopped one too: 100 - 2 × 26.4 = 47.2, and 2 - 0.01 × 52.8 =
  // 1.472.
  expect(a.comPlayerData).toMatchObject({
    m_lockAttackTime: expect.closeTo(47.2),
    m_clothLight: expect.closeTo(1.472),
  });
  // 79.2 ms of game time would take the light down to 0.68, but it is held at 1.
  pass(99);
  expect(a.comPlayerData.m_clothLight).toBe(1);
});

it('keeps the big skill’s button locked while the game stands still', () => {
  const { a, pass } = givenRing();
  a.comOperateBigSkillCD.m_operateUseBigSkillCD = true;
  WSTimer.gameSpeed = 0.0001;
  pass(3300);
  WSTimer.gameSpeed = WSTimer.resetSpeed;
  // The standstill counted only 0.33 ms and this adds 976.8, so the lock still needs the last
  // 26.4.
  pass(1221);
  expect(a.comOperateBigSkillCD.m_operateUseBigSkillCD).toBe(true);
  pass(33);
  expect(a.comOperateBigSkillCD.m_operateUseBigSkillCD).toBe(false);
});

// a step is 0.5 units
it.each([
  ['ends within one unit of its goal', 20, 9999, false, 7.5],
  ['takes one step without a budget', 20, -1, false, 0.5],
  ['stops before another fighter', 4, 9999, false, 3],
  ['passes through one when it may', 4, 9999, true, 7.5],
])('a slide %s', (_name, otherAt, time, passes, end) => {
  const { a, b, pass } = givenRing();
  a.setPosition(0, 0, 0);
  b.setPosition(otherAt, 0, 0);
  b.motion.getPeopleColliderRange = () => 0.9;
  a.getDelta = () => 25;
  // The goal is 8.2: at 7.5 only 0.7 is left, which counts as arrived. With b at 4 the slide stays
  // at 3, as 3.5 would be within b's range of 0.9.
  FightFunc.addSingleSlideAction(a, 8.2, 0, 20, time, passes);
  pass(990);
  expect([a.getX(), a.comSlideAction.list.length]).toEqual([expect.closeTo(end), 0]);
});

it('queues no slide to where the fighter stands', () => {
  const { a } = givenRing();
  a.setPosition(1.5, 0, 2);
  FightFunc.addSingleSlideAction(a, 1.5004, 2.0009, 20, 100);
  expect(a.comSlideAction.list).toEqual([]);
});
