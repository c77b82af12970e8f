/*
 * Checks that a box opens exactly once when the file of its effect comes too late.
 */
import { expect, test, vi } from 'vitest';
import { givenField } from '../../../test/givenFight';
import { assets } from '../../d3/res/prefabs';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { BaseFight } from '../base/baseFight';
import { playBoxEffectSmall } from './sceneEffects';

test('a box opens though the file of its effect is long in coming, and once', () => {
  const { pass } = givenField();
  assets.areEmpty = false;
  let arrive = () => {};
  vi.spyOn(loader3D, 'load').mockImplementation((_, done) => {
    arrive = () => done!(undefined);
  });
  const fight = new BaseFight();
  const open = vi.fn();
  playBoxEffectSmall(fight, 0, 0, open);
  pass(1000);
  expect(open).not.toHaveBeenCalled();
  // By now 3500 ms have passed, more than the effect's 1000 plus the 2000 of patience.
  pass(2500);
  expect(open).toHaveBeenCalledOnce();
  // The late file must not open the box again.
  arrive();
  pass(2000);
  expect(open).toHaveBeenCalledOnce();
  fight.onDelete();
});
