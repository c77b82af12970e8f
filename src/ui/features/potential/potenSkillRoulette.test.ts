/*
 * Runs the roulette over three bare nodes by stepping the clock by hand, and records the order in
 * which they light up.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '../../../platform/clock';
import { DisplayNode } from '../../../platform/node';
import { PotenSkillRoulette } from './potenSkillRoulette';

// With target 0 the light meets its target at the start, after one round and after two. The third
// meeting stops it, which leaves 012012.
test.each([
  { target: 0, skipped: [], flashes: '012012' },
  { target: 2, skipped: [1], flashes: '02020' },
  { target: -1, skipped: [0, 1, 2], flashes: '' },
])('on its way to $target it passes $flashes', ({ target, skipped, flashes }) => {
  const lights = [0, 1, 2].map(() => Object.assign(new DisplayNode(), { visible: false }));
  const roulette = new PotenSkillRoulette({ numItems: 3, rowOf: i => lights[i] && { m_n0: lights[i] } });
  const finish = vi.fn();
  let seen = '';
  let lit: boolean[] = [];
  roulette.start(target, skipped, finish);
  for (let frame = 0; frame < 1000 && roulette.playing; frame++) {
    seen += lights.map((light, i) => (light.visible && !lit[i] ? i : '')).join('');
    lit = lights.map(light => light.visible);
    clock.step(10);
  }
  // Leftover timers get time to fire here, and mustn't put out the final light.
  clock.step(500);
  expect([seen, finish.mock.calls.length]).toEqual([flashes, 1]);
  expect(lights.map(light => light.visible)).toEqual([0, 1, 2].map(i => i === target));
});
