/*
 * Tests the helpers for bonuses, skin effects, revival and warning areas on a small fight that
 * givenRing builds. Rows that a case needs are put into the config tables with `given` before the
 * helper is called.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { attack, givenRing } from '../../../../test/givenRing';
import { q_skin } from '../../../data/config/godLookTables';
import { q_godskill, q_skill_anievent, q_skill_cautionboxevent } from '../../../data/config/skillTables';
import { DEAD_TOO } from '../../field/whoCounts';
import { DieRecordUtil, PlayerDieRecord } from '../../records';
import { collectKuangTargets } from './areas';
import { handleGodElementAddAttr, handleNormalAddAttr } from './attributeBonus';
import { getEffectWithSkin } from './effectNames';
import { reliveTeam1Clear, reliveWithDieRecordGodInfo } from './revival';

it('adds a bonus to its group, and fills hit points and anger at once', () => {
  const { a } = givenRing();
  // Lowered to 1 so that a refill can be seen.
  a.health.setHp(1);
  // Neither this call nor the next may refill the hit points. This one differs from the call that
  // does only in its last argument, 6 instead of 3.
  handleGodElementAddAttr(a, 102, 1000, 6);
  handleGodElementAddAttr(a, 999, 1000, 3);
  expect(a.health.getHp()).toBe(1);
  handleGodElementAddAttr(a, 102, 1000, 3);
  handleGodElementAddAttr(a, 182, 300, 1);
  handleNormalAddAttr(a, 10, 50);
  expect(a.getFightData()).toMatchObject({
    hp: 11000,
    sp: 300,
    geAchieveAttr: { ge_addHpMaxPer: 1000 },
    geAttr: { ge_initAngle: 300 },
    additions: { addAttack: 50 },
  });
  // Damage reduction counts as more life.
  handleGodElementAddAttr(a, 115, 2000, 3);
  // Checks that the hit points are full again and that the maximum itself has risen above 11000.
  expect([a.health.getHp(), a.health.getHp() > 11000]).toEqual([a.health.getHpMax(), true]);
});

// With the variants "7,first;9,second", 9 finds its pair, 8 has none, and 0 counts as no code at
// all.
it.each([
  [9, 'second'],
  [8, 'plain'],
  [0, 'plain'],
])('skin effect %i shows "%s"', (q_skillEffect, name) => {
  const { a } = givenRing();
  // The row and the id set on the god below must agree, or no skin is found and the plain name is
  // returned.
  given(q_skin, [{ q_id: 5, q_skillEffect }]);
  a.identity.getGodInfo()!.skinModelId = 5;
  expect(getEffectWithSkin(a, 'plain', '7,first;9,second')).toBe(name);
});

it('brings a god back with its bonuses and the uses that it has spent, in the place of its body', () => {
  const { a, b, fight } = givenRing({
    team1: 2,
    skills: [{ q_id: 1, q_condition: '21', q_main_effect: 100, q_limit: '3' }],
  });
  // Written into the god info itself, because the revived god is made from that same object and
  // needs the skill to inherit its count.
  a.identity.getGodInfo()!.skills = [
    Object.assign(a.identity.getGodInfo()!.skills[0] ?? {}, { mid: 1, type: 2, level: 1 }),
  ];
  a.appleCPUPassiveSkill();
  handleGodElementAddAttr(a, 10, 70, 2);
  // Leaves one hit point, so that the single attack kills.
  a.health.setHp(1);
  attack(b, a);
  const { geAttr, geHolyAttr, geAchieveAttr, geStatueAttr, geNormalAttr } = a.getFightData();
  // The record is put together by hand from the dead god's own bonus groups, so the test depends
  // on no other code to write it.
  const record = Object.assign(new PlayerDieRecord(), {
    geAttr,
    geHolyAttr,
    geAchieveAttr,
    geStatueAttr,
    geNormalAttr,
  });
  Object.assign(record, {
    teamID: 1,
    godInfo: a.identity.getGodInfo(),
    skillInfo: DieRecordUtil.makeSkillInfo(a),
  });

  const revived = reliveWithDieRecordGodInfo(fight, record)!;
  reliveTeam1Clear(fight, revived);
  // The count of 1 is the use spent before death. The 70 was given with last argument 2, which put
  // it in geHolyAttr.
  expect([
    revived.getCPU()!.getPassiveSkill(1)?.getCount(),
    revived.getFightData().geHolyAttr.ge_addAttack,
  ]).toEqual([1, 70]);
  // The body is deleted, and the team again has two members with the dead counted: the other god
  // and the revived one.
  expect([a.isDeleted, fight.field.getPlayerManager().getAllTeamPlayer(1, DEAD_TOO).length]).toEqual([
    true,
    2,
  ]);
});

it('collects everybody in the open warning areas of a big skill once, enemies first', () => {
  const { a, b, team1, team2 } = givenRing({ team1: 2, team2: 2 });
  const circle = { q_open: 1, q_boxType: 2, q_circleRadius: 19, q_targetType: 3 };
  given(q_godskill, [{ q_id: a.getFightData().tsModelID, q_animation_shaft: '105,7' }]);
  // Names all three areas below. The first is closed and must add nobody; the other two are open.
  given(q_skill_anievent, [{ q_id: 7, q_cautionbox: '1,0;2,0;3,0' }]);
  given(q_skill_cautionboxevent, [
    { q_id: 1, q_open: 0, q_boxType: 4 },
    { q_id: 2, ...circle },
    { q_id: 3, q_open: 1, q_boxType: 5 },
  ]);
  // Moved away so that this enemy is missing from the result, which shows that distance counts.
  team2[1].setPosition(0, 0, -30);
  // Compares order as well as members: the enemy b, then both of team 1, with nobody listed twice.
  expect(collectKuangTargets(a).map(one => one.pID)).toEqual([b, ...team1].map(one => one.pID));
});
