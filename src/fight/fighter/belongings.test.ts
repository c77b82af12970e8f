/*
 * Checks three things that go with a fighter: the formation's places, the rings under its feet,
 * and the history of its hit points.
 */
import { expect, it } from 'vitest';
import { givenStandstill } from '../../../test/givenStandstill';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { DynamicFormation } from './dynamicFormation';
import type { MonsterRow } from './fighterIdentity';
import { FootLight } from './footLight';
import { PlayerHpRecordManager } from './managers';

it('mirrors the formation for the enemy, and carries it around a fighter', () => {
  // Position 3 has the offset (6, -8): one side subtracts it from the base point, the other adds
  // it.
  expect([DynamicFormation.getTeam1Pos(0, 0, 3), DynamicFormation.getTeam2Pos(0, 0, 3)]).toEqual([
    { x: -6, z: 8 },
    { x: 6, z: -8 },
  ]);

  const { hero } = givenStandstill();
  hero.setPosition(1, 0, 2);
  // Half a turn carries marker 1 from (-12, 0) to (12, 0), so beside a hero at x = 1 it stands at
  // 13. Marker 7 doesn't exist; marker 0, the hero's own place, answers for it.
  hero.setAngle(-180, true);
  const formation = hero.motion.getDynamicFormation();
  expect(formation.getStandPos(1).x).toBeCloseTo(13);
  expect(formation.getStandPos(7)).toMatchObject({ x: 1, z: 2 });
});

it("brings back the boss's and the target's ring but not the selection's, and pools each under its own name", () => {
  const { enemy, pass } = givenStandstill();
  const lights = enemy.look.getFootLight();
  const ring = (name: string) => enemy.getGameObject().getObjectByName(name)!;
  enemy.identity.setMonsterCfg({ q_body_r: 20, q_scale: 150 } as MonsterRow);
  lights.showFootLightBoss(2);
  lights.showSelectLight();
  lights.showSelectTargetLight();
  lights.hide();
  pass(66);
  lights.show();

  const { FOOT_LIGHT_DEVIL_BOSS, FOOT_LIGHT_SELECT, FOOT_LIGHT_SELECT_TARGET, FOOT_LIGHT_BOSS } = FootLight;
  const names = [FOOT_LIGHT_DEVIL_BOSS, FOOT_LIGHT_SELECT, FOOT_LIGHT_SELECT_TARGET];
  expect(names.map(name => ring(name).visible)).toEqual([true, false, true]);
  expect(ring(FOOT_LIGHT_DEVIL_BOSS).scale.toArray()).toEqual([3.3, 0, 3.3]);

  // Deletion hands each of the three rings to the pool. No plain boss ring was pooled, hence the
  // last 0.
  enemy.onDelete();
  expect([...names, FOOT_LIGHT_BOSS].map(name => Other3DResLoader.Instance.countCache(name))).toEqual([
    1, 1, 1, 0,
  ]);
});

it('tells the hit points that held at a time', () => {
  const history = new PlayerHpRecordManager();
  for (const nowTime of [100, 200, 300]) history.add({ nowTime, hp: nowTime });
  // 50 lies before the first record, 250 gets the record of 200, and a record counts from its own
  // time on.
  expect([50, 250, 300].map(time => history.getTime(time)?.hp)).toEqual([undefined, 200, 300]);
});
