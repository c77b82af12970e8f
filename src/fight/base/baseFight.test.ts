/*
 * Drives real fights through a test clock and checks what they tell the page and which fighters,
 * skills and scenes they pick. Most tests start from a standstill, in which the clock runs but no
 * fighter acts, so any change comes from the test itself. Messages to the page are read back by
 * name through shown. Hallows and scene loading have set-ups of their own, which replace the last
 * step, casting or loading, and leave the queueing and waiting before it real.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { buffs } from '../../../sandbox/content/fightBuffs';
import { given } from '../../../test/given';
import { givenField, givenFight, STEP } from '../../../test/givenFight';
import { putBuff } from '../../../test/givenStandstill';
import { isPointLegal } from '../../d3/core/groundPoints';
import { PointXZ } from '../../d3/core/pointXZ';
import { assets } from '../../d3/res/prefabs';
import { SceneReferenceCounter } from '../../d3/res/referenceCounters';
import { q_mapbase } from '../../data/config/monsterTables';
import { q_holy_skill_t, q_skills } from '../../data/config/skillTables';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Scene3D } from '../../engine_ext/scene/scene3D';
import { services } from '../../framework/services';
import { pictureNews } from '../../platform/pictures';
import { GameCenter } from '../entry/gameCenter';
import { GodEnergyManager } from '../field/godEnergyManager';
import { DEAD_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { FightRecord } from '../records';
import { HolySkillHandler } from '../rules/holySkillHandler';
import { getPlayerValue } from '../rules/statuses/conditions';
import { isMapColliderHereFight } from '../rules/util/places';
import { BaseFight } from './baseFight';

// The spies sit on objects that the tests share, such as GodEnergyManager.Instance and loader3D,
// so one left in place would reach the next test.
afterEach(() => void vi.restoreAllMocks());

/** A fight in which nobody acts. */
function givenStandstill(team1 = [1001, 1002], team2 = [1003]) {
  const battle = givenFight({ team1, team2 });
  // Pauses the minds only: timers, bars and countdowns of the fight go on.
  for (const fighter of [...battle.team1, ...battle.team2]) fighter.mind.setFSMPaused(true);
  return battle;
}

/**
 * A death without a blow: health goes to 0 first, and then the fight is told, which has to update
 * its teams.
 */
function kill(fighter: Player3D) {
  fighter.health.setHp(0);
  fighter.getFight().onPeopleDie(fighter);
}

describe('the bars of the battle page', () => {
  test("begin once, wait half a second, and then tell the enemy's only when it changes", () => {
    const { team2, shown, pass } = givenStandstill();
    const full = team2[0].health.getHpMax();
    // Still inside the first half second, so only the opening message is there, with 1 as its
    // third value.
    pass(400);
    expect(shown('setMyAllBlood').map(([, , bars]) => bars)).toEqual([1]);
    pass(1000);
    team2[0].health.setHp(7);
    pass(1000);
    // Two messages in more than two seconds: the full bar at the start and the 7 after the change.
    // The player's own bar below is told again and again, changed or not.
    expect(shown('setEnemyAllBlood')).toEqual([
      [full, full, 1],
      [7, full, undefined],
    ]);
    expect(shown('setMyAllBlood').length).toBeGreaterThan(5);
  });

  // Of the three maxima only 2 is kept from the page. As 1 is shown, this isn't a lower limit.
  test.each([
    [1, 1],
    [2, 0],
    [3, 1],
  ])('an enemy maximum of %i is shown %i times', (maximum, times) => {
    const { fight, shown } = givenStandstill();
    // The list is the live record of calls, so emptying it leaves only what the next call adds.
    shown('setEnemyAllBlood').length = 0;
    // Puts the bars past their first filling, so that the update is judged by the maximum alone.
    Object.assign(fight.bars, { m_firstInitHp: true, m_t2HpMax: maximum });
    fight.bars._innerUpdateUIHp();
    expect(shown('setEnemyAllBlood').length).toBe(times);
  });

  test('once stopped they stay so, also while they were filling up', () => {
    const { fight, pass } = givenStandstill();
    // One step is enough for the bars to have begun and too short for their wait to end; the
    // pending start must not switch them on again after the stop.
    pass(STEP);
    fight.bars.stopUIMsg();
    pass(1000);
    expect(fight.bars.m_updateUIHp).toBe(false);
  });

  test('a god who may not cast is one short of full anger on his card', () => {
    const { fight, team1 } = givenStandstill();
    // Both gods are full, so the difference on the cards comes from the ban alone.
    for (const god of team1) god.anger.setSp(god.anger.getSpMax());
    putBuff(buffs.strength, team1[0]).totals._canUseBigSkill = false;
    // The banned god shows a gap of 1 and the other 0, so his card doesn't look ready.
    expect(fight.bars.collectGodInfo().map(card => card.spMax - card.sp)).toEqual([1, 0]);
  });
});

describe('fighters', () => {
  test('a team is in the fight while one of it lives; its dead stay members, and are drawn once for a revival', () => {
    const { fight, team1 } = givenStandstill();
    const fighters = fight.field.getPlayerManager();
    kill(team1[0]);
    // With the first god dead, team 1 is still listed, and the second god leads.
    expect([fighters.teamIDArray, fight.gods.getAliveLeader()]).toEqual([[1, 2], team1[1]]);
    kill(team1[1]);
    // Empties the returned array on purpose: the same question on the next line still finds both
    // gods, so callers get a list of their own.
    fighters.getAllTeamPlayer(1, DEAD_TOO).length = 0;
    expect([fighters.teamIDArray, fighters.getAllTeamPlayer(1, DEAD_TOO)]).toEqual([[2], team1]);

    const dead = fight.field.getFightDieManager();
    // Three draws from two dead: each comes up once, and the third finds nobody. The draw is
    // random, hence the sort, which puts undefined last.
    const drawn = [1, 1, 1].map(team => dead.getRandomOne(team)?.pID);
    expect(drawn.sort()).toEqual([1, 2, undefined]);
  });

  test('picks', () => {
    // Four of the same hero, so their full health is equal and only what is set below tells them
    // apart.
    const { fight, team1, team2 } = givenStandstill([1001, 1001, 1001, 1001], [1003]);
    const [a, b, c, d] = team1;
    const [enemy] = team2;
    const fighters = fight.field.getPlayerManager();
    a.health.setHp(10);
    b.health.setHp(20);
    kill(d);
    // The weakest living god can't be chosen for a cure, so the pick has to move on to the one
    // with 20.
    a.getFightData().canBeSelectCure = false;
    for (const [index, god] of team1.entries()) god.setPosition(0, 0, 10 * index);
    // The gods stand at 0, 10, 20 and 30. The dead one at 30 is only 1 away but doesn't count, so
    // the nearest is the one at 20, 9 away, and the farthest the one at 0.
    enemy.setPosition(0, 0, 29);
    // Makes one list of the three kinds of answer: a single fighter, several, or null, which
    // becomes an empty list.
    const ids = (picked: Player3D | Player3D[] | null) => [picked ?? []].flat().map(one => one.pID);
    expect({
      weakest: ids(fighters.getLowHpTarget(enemy)),
      weakestWithTheDead: ids(fighters.getLowHpTarget(enemy, DEAD_TOO)),
      weakestOther: ids(fighters.getLowHpPerTeammateButSelf(a)),
      toBeCured: ids(fighters.getLowHpPerTeammateCanBeCure(1)),
      soundest: ids(fighters.getTopHpPerTeammate(1)),
      nearest: ids(fighters.getMinDistanceEnemy(2, enemy)),
      farthest: ids(fighters.getTopDistanceTarget(enemy)),
      sameRow: ids(fighters.getTeammateSameRow(a)),
      backRow: ids(fighters.getAllTeammateBackRow(1)),
      nobody: ids(fighters.getRandomTeammate(3)),
    }).toEqual({
      weakest: [a.pID],
      weakestWithTheDead: [d.pID],
      weakestOther: [b.pID],
      toBeCured: [b.pID],
      soundest: [c.pID],
      nearest: [c.pID],
      farthest: [a.pID],
      sameRow: [b.pID],
      backRow: [c.pID],
      nobody: [],
    });
  });

  // A phantom's or pet's damage goes to the one who controls it, and to reliveSourcePID before
  // that where it is set. Without either flag the controller is ignored and the fighter keeps the
  // credit under his own id, 1.
  test.each([
    [{ isPhantom: true, controlSourcePID: 7 }, 7],
    [{ isPetBB: true, controlSourcePID: 7 }, 7],
    [{ isPhantom: true, controlSourcePID: 7, reliveSourcePID: 8 }, 8],
    [{ controlSourcePID: 7 }, 1],
  ])('the damage of %o is credited to %i', (data, credited) => {
    const { fight, team1, team2 } = givenStandstill();
    Object.assign(team1[0].getFightData(), data);
    const record = Object.assign(new FightRecord(), { type: 1, self: team1[0], selfPID: 1, value: 5 });
    // The record is changed in place: selfPID is rewritten while the fight handles it.
    fight.reports.handleFightRecord(Object.assign(record, { target: team2[0], targetPID: team2[0].pID }));
    expect(record.selfPID).toBe(credited);
  });
});

test('the time limit stands in a pause, and runs out once', () => {
  const { fight, pass, shown } = givenStandstill();
  const timeOver = vi.spyOn(fight, 'onUILimitTimeOver');
  fight.countdown.beginUILimitTime(3);
  // One whole second has gone, so 2 are left; the 5 seconds of pause that follow must not take
  // any.
  pass(1100);
  fight.countdown.setUILimitTimePause(true);
  pass(5000);
  expect(fight.countdown.getRemainTime()).toBe(2);
  fight.countdown.setUILimitTimePause(false);
  pass(5000);
  // The page hears milliseconds, one message a second and none in the pause. The last 5 seconds
  // are longer than the 2 that were left, yet the end is called once.
  expect([shown('externalSetTime').flat(), timeOver.mock.calls.length]).toEqual([[3000, 2000, 1000, 0], 1]);
});

test('a limited skill is spent after its uses, for its own team only', () => {
  const { fight } = givenStandstill();
  // Team 1 may use skill 50 once.
  fight.skillLimits.addTeamSkillLimit(1, 50, 1);
  expect(fight.skillLimits.hasTeamLimitSkill(1, 50)).toBe(false);
  // Team 2 has no limit on this skill, so taking a use from it changes nothing; true below means
  // that the uses are spent.
  for (const team of [1, 2]) fight.skillLimits.cutTeamSkillLimit(team, 50);
  expect([1, 2].map(team => fight.skillLimits.hasTeamLimitSkill(team, 50))).toEqual([true, false]);
});

test('a revival that is allowed once is allowed again in the next battle on the same scene', () => {
  const { fight, team1 } = givenStandstill();
  // The count is kept with the scene's data, which outlives the battle, so the restart has to
  // clear it.
  fight.scene.sceneData.getTeamData(1).limitRelive++;
  fight.restartFight();
  expect(getPlayerValue(team1[0], 'limitReliveCount')).toBe(0);
});

test.each([true, false])(
  'a moving obstacle is in the way only where the fight checks for them: %s',
  checks => {
    const { fight } = givenStandstill();
    const [god] = fight.field.getPlayerManager().getAllTeamPlayer(1);
    fight.rules.needCheckDyMapPointBlock = checks;
    // Claims an obstacle at every point, so only the rule set above decides the outcome.
    fight.onIsDyMapCollider = () => true;
    const place = new PointXZ(god.getX(), god.getZ());
    expect(isMapColliderHereFight(fight, place.x, place.z)).toBe(checks);
    // nor does a leap end there
    expect(isPointLegal(place, place, fight)).toBe(!checks);
  },
);

test("the cards' effects are left alone until the flash of a big skill is over", () => {
  const { fight, pass } = givenStandstill();
  const refreshes = vi.spyOn(GodEnergyManager.Instance, 'setData');
  fight.bigSkillLock.godEnergyLockTime();
  // The lock still holds after 700 ms; by 1300 ms it has ended and the cards are refreshed again.
  pass(700);
  expect(refreshes).not.toHaveBeenCalled();
  pass(600);
  expect(refreshes).toHaveBeenCalled();
});

describe('hallows', () => {
  // Both sides carry a hallow that charges in 4 seconds. Team 1's skill can be swapped for another
  // id, such as one that has no row.
  function givenHallows(skillOfTeam1?: number) {
    const battle = givenStandstill();
    // The first skill in the table serves as one that surely exists.
    const usual = q_skills.values()[0].q_id;
    const rowOf = (id: number) => ({ q_id: 1, q_skill_template_id: id, q_skill_p1: '' });
    vi.spyOn(services.data.HallowsNode, 'GetHolySkillCD').mockReturnValue(4000);
    vi.spyOn(services.data.HallowsNode, 'GetHolySkillCfg').mockImplementation((_, isTeam1) =>
      rowOf(isTeam1 ? (skillOfTeam1 ?? usual) : usual),
    );
    const casts: number[] = [];
    // Replaces only the cast itself and notes the team, so charging, locking and taking turns
    // remain real.
    battle.fight.hallows.useHallowImpl = (_, team) => void casts.push(team);
    // Comes last, so that charging starts with the replaced time and rows.
    battle.fight.hallows.beginAddHallowTime();
    return { ...battle, casts };
  }
  // Fills team 1's charge at once, without letting the clock run.
  const fill = ({ hallows }: BaseFight) => (hallows.m_hallowTimeTeam1 = hallows.m_hallowMaxTimeTeam1);

  test('are full after their time, and play one after the other', () => {
    const { casts, pass, shown } = givenHallows();
    // Just short of the 4000 ms, so nothing may have been played yet.
    pass(3900);
    expect(shown('playHolyUseEffect')).toEqual([]);
    // At 5400 ms both have been full for over a second, but team 2 still waits for team 1's to
    // finish; its turn has come by 6400 ms.
    pass(1500);
    expect(casts).toEqual([1]);
    pass(1000);
    expect(casts).toEqual([1, 2]);
  });

  test("the player's waits for a tap unless big skills are automatic", () => {
    const { casts, pass } = givenHallows();
    GameCenter.autoUseBigSkill = false;
    // Team 1's hallow is full and waiting by now, and it doesn't hold up team 2's.
    pass(7000);
    expect(casts).toEqual([2]);
  });

  test('a charge is used once, however often the player taps', () => {
    const { fight, team1, casts, pass } = givenHallows();
    GameCenter.autoUseBigSkill = false;
    fill(fight);
    // time all but stands still, and no charge comes
    team1[0].bigSkill.onSkill3();
    // Thirty taps 50 ms apart spread over 1.5 seconds, so later taps also come after the first
    // cast has had time to start.
    for (let taps = 0; taps < 30; taps++) {
      fight.hallows.useHallowTeam1();
      pass(50);
    }
    expect(casts).toEqual([1]);
  });

  test('once the fight is over, a tap uses neither them nor a big skill', () => {
    const { fight, team1, casts, pass } = givenHallows();
    const [god] = team1;
    const cast = vi.spyOn(god.bigSkill, 'onOperateUseBigSkill');
    // Fills anger and charge before each tap, so nothing but the end of the fight can stop a cast.
    // The counts add up over both taps: an unchanged [1, 1] means that the second did nothing.
    const tap = () => {
      god.anger.setSp(god.anger.getSpMax());
      fill(fight);
      fight.gods.onUseGodSkill(god.getFightData().tsLongID);
      fight.hallows.useHallowTeam1();
      pass(1100);
      return [cast.mock.calls.length, casts.length];
    };
    expect(tap()).toEqual([1, 1]);
    fight.onFightOver();
    expect(tap()).toEqual([1, 1]);
  });

  test('are taken off the page where the troop of the next round carries none', () => {
    const { fight, shown } = givenHallows();
    vi.mocked(services.data.HallowsNode.GetHolySkillCfg).mockReturnValue(undefined);
    fight.hallows.beginAddHallowTime();
    // The newest message for one side, as the set-up has already sent earlier ones.
    const last = (isTeam1: boolean) => shown('setHallowComActivity').findLast(([side]) => side === isTeam1);
    expect([last(true), last(false)]).toEqual([
      [true, false],
      [false, false],
    ]);
  });

  test("one without a skill row doesn't block the other side's", () => {
    // No skill has the id 404, so team 1's hallow fails when it is used.
    const { fight, casts, pass, errors } = givenHallows(404);
    fill(fight);
    fight.hallows.useHallowTeam1();
    // One error is expected, and splice takes it out of the list as it is counted.
    expect(errors.splice(0)).toHaveLength(1);
    fight.hallows.useHallowTeam2();
    pass(1100);
    expect(casts).toEqual([2]);
  });

  test("a level's values are written into the skill and those that its template names", () => {
    givenField();
    given(
      q_skills,
      [1, 2].map(q_id => ({ q_id, q_fixed: 5, q_conditionP: 6 })),
    );
    given(q_holy_skill_t, [
      { q_id: 1, q_fixed_index: -1, q_ratio: 3, q_doScript: '@2,@2', q_skill_template_ids: '2;9' },
      { q_id: 2, q_fixed_index: 1, q_conditionP: 2 },
    ]);
    HolySkillHandler.insteadHolySkill({ q_skill_template_id: 1, q_skill_p1: '10|20|1.5' });
    expect(q_skills.values()).toMatchObject([
      { q_fixed: 5, q_ratio: 1500, q_conditionP: 6, q_doScript: '20,@2' },
      { q_fixed: 10, q_conditionP: 20 },
    ]);
    // The values were written into the table's own rows, so it has to be restored to get the 5
    // back.
    q_skills.restore();
    expect(q_skills.get(2)?.q_fixed).toBe(5);
  });
});

describe('the scene', () => {
  // Collects the loader's callbacks instead of answering them, so each test decides when a scene
  // comes, in which order, and whether it comes at all.
  function givenLoading() {
    const field = givenField();
    // Tells the fights that there are assets to ask for.
    assets.areEmpty = false;
    const answers: ((scene?: Scene3D) => void)[] = [];
    vi.spyOn(loader3D, 'load').mockImplementation((_, done) => void answers.push(done!));
    const heard: string[] = [];
    const open = () => {
      const fight = new BaseFight();
      fight.scene.initSceneWithMapData(q_mapbase.get(3046));
      fight.scene.awaitForSceneLoaded(
        () => heard.push('loaded'),
        () => heard.push('dropped'),
      );
      return fight;
    };
    return { ...field, answers, heard, open };
  }

  test("one that can't be had leaves the fight on empty ground", () => {
    const { open, answers, heard, pass } = givenLoading();
    const fight = open();
    // An answer without a scene means that it can't be had; the fight still counts as loaded, and
    // its camera stands in the scene's layer.
    answers[0]();
    pass(STEP);
    expect([heard, fight.getCamera().parent]).toEqual([['loaded'], fight.getSceneLayer()]);
    fight.onDelete();
  });

  test('one that was out of reach takes the place of the empty ground when the network is back', () => {
    const { open, answers, pass } = givenLoading();
    // Marks the failure as one of the network, so that the fight asks again later.
    vi.spyOn(loader3D, 'mayCome').mockReturnValue(true);
    const fight = open();
    answers[0]();
    pass(STEP);
    const ground = fight.scene._scene!;
    const layer = fight.getSceneLayer();

    // The first return of the network leads to a second request, which fails as well and must
    // leave the empty ground in place.
    pictureNews.emit('back', undefined);
    answers[1]();
    expect([fight.scene._scene, layer.scene]).toEqual([ground, ground]);
    pictureNews.emit('back', undefined);
    const scene = new Scene3D();
    answers[2](scene);
    // The real scene takes the ground's place in both the fight and its layer, and the ground is
    // destroyed with the change.
    expect([fight.scene._scene, layer.scene, ground.destroyed]).toEqual([scene, scene, true]);
    // With the scene there, another return of the network asks for nothing: it stays at three
    // requests.
    pictureNews.emit('back', undefined);
    expect(answers.length).toBe(3);

    // Read before the fight is deleted, as this is the time when it counts as the scene's one
    // user.
    const users = SceneReferenceCounter.getReference(fight.scene._sceneName!);
    fight.onDelete();
    expect([users, layer.destroyed]).toEqual([1, true]);
  });

  test('one that comes after its fight has gone is destroyed and not counted', () => {
    const { open, answers, heard, pass } = givenLoading();
    const fight = open();
    // Taken before the deletion, to show that neither the deletion nor the late scene changes the
    // count.
    const users = SceneReferenceCounter.getReference(fight.scene._sceneName!);
    fight.onDelete();
    const scene = new Scene3D();
    // Nobody is left to own this scene, so it has to be destroyed on arrival, and the waiting
    // caller hears that it was dropped.
    answers[0](scene);
    pass(STEP);
    expect([heard, scene.destroyed]).toEqual([['dropped'], true]);
    expect(SceneReferenceCounter.getReference(fight.scene._sceneName!)).toBe(users);
  });

  test('two fights that wait for one map get a scene each', () => {
    const { open, answers } = givenLoading();
    const fights = [open(), open()];
    const [shared, second] = [new Scene3D(), new Scene3D()];
    answers[0](shared);
    // Offers the second fight a scene that the first already holds. It must not take it but ask
    // once more, which is why there is a third answer for two fights.
    answers[1](shared);
    answers[2](second);
    expect(fights.map(fight => fight.scene._scene)).toEqual([shared, second]);
    for (const fight of fights) fight.onDelete();
  });
});
