/*
 * Plays fights of several modes and checks how they begin, change waves, bring back the fallen and
 * end. givenField or givenFight sets up the surroundings; pass and until then move the fight on,
 * and shown and asked give back what was displayed and what was sent to the server. Most endings
 * hang on an answer or a closing result window, so the tests play these by hand and look at
 * isDeleted or at the recorded calls. Tests that overwrite a row of q_mgroup or q_sglzone_cfg end
 * with restore(), because the tables outlive the single test.
 */
import { describe, expect, test, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenField, givenFight, STEP } from '../../../test/givenFight';
import { orders } from '../../core/orders';
import { CopyTypeName } from '../../data/config/copyTypeName';
import { q_god } from '../../data/config/godTables';
import { superMonsterConfigToMaxHp } from '../../data/config/monsterGroups';
import { q_mgroup } from '../../data/config/monsterTables';
import { q_skills } from '../../data/config/skillTables';
import { q_sglzone_cfg, q_story_sglzone, q_wing_sglzone } from '../../data/config/zoneTables';
import { getEnemyByShowRecord } from '../../data/enemyInfo';
import { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ReqSglEndZoneFightMsg, ReqSglFightingAbilityMsg } from '../../protocol/fightReport';
import {
  ReqLeaveSglZoneMsg,
  ReqSglZoneEndRecordMsg,
  ReqSglZoneFailMsg,
  ResLeaveSglZoneMsg,
} from '../../protocol/zoneFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import { GodBuilder } from '../fighter/godBuilder';
import { DamageFight } from '../modes/damageFight';
import type { StoryFight } from '../modes/storyFight';
import { TestFightAdapter } from '../modes/testFightAdapter';
import { WavesFight } from '../modes/wavesFight';
import { WingFight } from '../modes/wingFight';
import { ShowRecord } from '../records';
import { handlePeopleAfterInjure } from '../rules/damage/death';
import { reliveWithDieRecordGodInfo } from '../rules/util/revival';
import { CopyFight } from './copyFight';
import { loadTeam2 } from './enemyTeam';
import { configToList } from './monsterTexts';
import { abilityOf, lastingFighters, setHealth } from './savedHealth';

const hub = MsgDispatcher.Instance;

describe('monster texts', () => {
  // Group 1 is rewritten to one monster 1, an empty place and two of monster 2, so the sum is 630
  // + 2 * 770 = 2170. The entry 0,1 adds nothing.
  test("a group's hit points count each monster so often, and no empty place; a missing row gives none", () => {
    const { errors } = givenField();
    Object.assign(q_mgroup.get(1)!, { q_monGroup: '1,1;0,1;2,2' });
    expect(superMonsterConfigToMaxHp('1,1,1')).toBe(630 + 2 * 770);
    // An entry is an id and its count. A count of 0 or none at all still takes one place: 0,0
    // gives a single 0 and 3 gives a single 3, while 0,2 gives two empty places.
    expect(configToList('1,1;0,0;2,2;0,2;3')).toEqual([1, 0, 2, 2, 0, 0, 3]);
    expect(superMonsterConfigToMaxHp('1,1,99')).toBeUndefined();
    // The missing row 99 is reported exactly once. splice(0) counts the errors and empties the
    // list in one go.
    expect(errors.splice(0)).toHaveLength(1);
    q_mgroup.restore();
  });

  test('the enemy of a result is the monster that was asked for, or nobody', () => {
    givenField();
    const rows = [1, 102].map(monsterID =>
      Object.assign(new ShowRecord(), { teamID: TEAM_ENEMY, monsterID, monsterLevel: 7 }),
    );
    // Both rows belong to the enemy's team, so the monster id has to choose: 102 is the second
    // row, and taking the first enemy would give 1.
    expect(getEnemyByShowRecord(rows, 0, 102)).toMatchObject({
      player: { modelId: 102, level: 7 },
      name: 'Great Toadstool',
    });
    expect(getEnemyByShowRecord([])).toMatchObject({
      player: { modelId: 0, level: 0 },
      name: '',
      type: 1,
    });
  });

  test('empty places of a team stay empty', () => {
    const { fight } = givenFight({ team1: [1001], team2: [1002] });
    // A place counts from 1 and is taken from the index in the list, not from the number of
    // monsters built: the ids at index 1 and 3 stand at 2 and 4.
    expect(loadTeam2(fight, [0, 1, 0, 2], 1, 1, 6, -16, false).map(one => one.teamPos)).toEqual([2, 4]);
  });

  test('only where the mode says so do the enemies get the bonus of their elements', () => {
    givenField();
    // The same three monsters are built twice, and only the rule differs, so the quotient of their
    // hit points is the bonus alone: 1.05, with less than 0.005 of tolerance.
    const hitPoints = [false, true].map(team2ElementTroop => {
      const fight = new CopyFight();
      fight.rules.team2ElementTroop = team2ElementTroop;
      return loadTeam2(fight, [1, 1, 1], 20, 1, 6, -16, false)[0].health.getHpMax();
    });
    expect(hitPoints[1] / hitPoints[0]).toBeCloseTo(1.05, 2);
  });
});

test("the enemy's bar begins anew with each wave of a daily copy", () => {
  const { shown, pass } = givenField();
  const [difficulty] = q_wing_sglzone.values();
  const fight = new WingFight();
  fight.setCopyInfo({ ...difficulty, q_mon_info: '1,1,1;1,20,1' }, vi.fn(), vi.fn());
  GodBuilder.buildGod(fight, TestFightAdapter.makeGodInfo(q_god.get(1001)!, 200, 1n), 1, TEAM_MY);
  fight.beginFight();
  pass(1000);
  // Emptying the enemy's team and calling onBeginNextWave stands for a won first wave, so the test
  // doesn't depend on how long the gods need for it.
  fight.field.getPlayerManager().clearTeamPlayer(TEAM_ENEMY);
  fight.onBeginNextWave();
  pass(1000);
  // Only calls with a third argument that is set count as the beginning of a bar; the others are
  // left out. Two must remain, one for each wave, and both with full hit points.
  const beginnings = shown('setEnemyAllBlood').filter(([, , bars]) => bars);
  expect(beginnings.map(([hp, hpMax]) => hp === hpMax)).toEqual([true, true]);
});

test('a daily copy whose first wave lacks its monsters begins with the second', () => {
  const { pass } = givenField();
  const [difficulty] = q_wing_sglzone.values();
  // Without monsters in group 2 the first wave, 2,1,1, has nobody to build. Nobody could die in it
  // either, so the fight has to move on to round 2 by itself.
  Object.assign(q_mgroup.get(2)!, { q_monGroup: '' });
  const fight = new WingFight();
  fight.setCopyInfo({ ...difficulty, q_mon_info: '2,1,1;1,20,1', q_max_wave: 2 }, vi.fn(), vi.fn());
  GodBuilder.buildGod(fight, TestFightAdapter.makeGodInfo(q_god.get(1001)!, 200, 1n), 1, TEAM_MY);
  fight.beginFight();
  pass(1700);
  expect([fight.m_wingNowRound, fight.m_monsterList.length > 0]).toEqual([2, true]);
  q_mgroup.restore();
});

test.each(['timeOver', 'left'] as const)(
  'waves of monsters are lost when the fight is over by: %s',
  outcome => {
    const { pass } = givenField();
    const finish = vi.fn();
    const fight = new WavesFight();
    fight.setCopyInfo({ ...q_wing_sglzone.values()[0], q_mon_info: '1,1,1;1,20,1' }, finish);
    GodBuilder.buildGod(fight, TestFightAdapter.makeGodInfo(q_god.get(1001)!, 1, 1n), 1, TEAM_MY);
    fight.beginFight();
    // The outcome is decided directly, while monsters may still stand. Comparing the whole list of
    // calls also proves that finish runs just once, with false.
    fight.ending.decide(outcome);
    pass(5000);
    expect(finish.mock.calls).toEqual([[false, expect.anything()]]);
  },
);

test('in a race for damage also that counts which the last god deals by his death', () => {
  // A passive skill that is set off by its owner's own death. It is the only harm the boss can
  // take here, as the god's hit points are set to 0 before any time passes.
  const atHisDeath = { q_condition: '10', q_condition_target: '1', q_conditionP: 10000 };
  const harm = { q_main_effect: 101, q_effectFormula: 1, q_fixed: 10, q_skill_target: 17 };
  const { pass } = givenField({
    tables: () => given(q_skills, [{ q_id: 1, q_type: 2, ...atHisDeath, ...harm }]),
  });
  class Race extends DamageFight {
    protected tellDamage() {}
  }
  const fight = new Race();
  const [god, boss] = [TEAM_MY, TEAM_ENEMY].map(team =>
    GodBuilder.buildGod(fight, TestFightAdapter.makeGodInfo(q_god.get(1001)!, 30, BigInt(team)), 1, team),
  );
  god!.getCPU()!.learnPassiveSkill(1, true);
  god!.health.setHp(0);
  // The second argument is the one who has fallen. As he is the last of his team, the fight ends
  // in the same step in which his skill strikes, and the boss must have lost hit points all the
  // same.
  handlePeopleAfterInjure(boss!, god!, false, 0);
  pass(STEP);
  expect([fight.m_end, boss!.health.getHp() < boss!.health.getHpMax()]).toEqual([true, true]);
});

test('neither a tap on "leave" nor the last result, when it closes, ends a fight whose own result is yet to come', () => {
  const { pass } = givenField();
  class Race extends DamageFight {
    protected tellDamage() {}
  }
  const fight = new Race();
  // Makes this fight the current one, so that the closing of a reward panel reaches it through
  // GameMessageHandler.
  Object.assign(GameCenter, { tempFight: fight, fightList: [fight] });
  const close = () => {
    GameMessageHandler.Instance.onCopyRewardPanelClose();
    pass(100);
    return fight.isDeleted;
  };
  const whileItRuns = close();
  fight.onUILimitTimeOver();
  fight.onBtnLeaveImpl();
  pass(100);
  // The items are read from left to right: isDeleted is taken after the time has run out and
  // "leave" was tapped, but before close() runs once more. Only that last closing, after the end,
  // deletes the fight.
  expect([whileItRuns, fight.isDeleted, close()]).toEqual([false, false, true]);
});

test('whom a fight has not touched keeps his parts, and who has come back counts in the place of his body', () => {
  const { fight, team2 } = givenFight({ team1: [1001], team2: [1002, 1003] });
  const [untouched, fallen] = team2;
  // Rounding errors differ with the maximum, so 99 of them are tried. With 1001, 443 parts are
  // 44.3443 hit points; if the way back gave a hair more than 443, rounding up without the small
  // allowance in partsOf would save 444.
  for (let hpMax = 1001; hpMax < 1100; hpMax++) {
    untouched.health.setHpData(hpMax);
    setHealth(untouched, { hp: 443, anger: 7 });
    expect(abilityOf(untouched, 1n)).toMatchObject({ hp: 443, anger: 7 });
  }

  fallen.health.setHp(0);
  fight.onPeopleDie(fallen);
  const record = fight.field.getFightDieManager().getRandomOne(TEAM_ENEMY)!;
  const revived = reliveWithDieRecordGodInfo(fight, record)!;
  // lastingFighters files the revived god under this id, which is that of his body. A Map keeps
  // the place of a key whose value is replaced, so he comes second, where the fallen one was, and
  // the body itself drops out.
  revived.getFightData().reliveSourcePID = record.reliveSourcePID;
  expect(lastingFighters(fight, TEAM_ENEMY).map(one => one.pID)).toEqual([untouched.pID, revived.pID]);
  expect(revived.teamPos).toBe(2);
});

test('each report tells the largest hit since the one before; the fallen are told of at the end, without one', () => {
  const { fight, team1, until, asked } = givenFight({ team1: [1001, 1002], team2: [1003] });
  const [first, second] = team1;
  // Waits until the first god has dealt a hit, since otherwise the first report would have none to
  // tell.
  until(() => first.getFightData().fightVerifyData.maxInjure);
  fight.reports.sendFightTempCheckInfo();
  // Sent at once after the first, with no hit between them, so its largest damage must be 0 again.
  fight.reports.sendFightTempCheckInfo();
  expect(asked(ReqSglFightingAbilityMsg).map(report => report.maxDmgInfo[0].maxDmg > 0n)).toEqual([
    true,
    false,
  ]);

  second.health.setHp(0);
  handlePeopleAfterInjure(first, second, false, -1);
  // each wave of a fight has its own
  for (const _wave of [1, 2]) {
    fight.reports.sendFightEndCheckInfo(7);
    const [end] = asked(ReqSglEndZoneFightMsg);
    // Both gods are in the summary, the second marked as dead, and both have their attributes
    // told. Only the living one has an entry for his largest hit.
    expect([end.fightSummary.map(one => one.dead), end.fighterAtts.length, end.maxDmgInfo.length]).toEqual([
      [0, 1],
      2,
      1,
    ]);
  }
});

test("a zone brings the player's fallen back after its time, but not behind the fight's end", () => {
  const { pass } = givenField();
  Object.assign(q_sglzone_cfg.get(CopyTypeName.copyGold)!, { q_auto_relive_time: 1 });
  const fight = new CopyFight();
  fight.setZoneInfo({ zoneModelId: CopyTypeName.copyGold, subModelId: 3 });
  const info = TestFightAdapter.makeGodInfo(q_god.get(1001)!, 30, 1n);
  const god = GodBuilder.buildGod(fight, info, 1, TEAM_MY)!;
  // Kills the god and waits a little longer than the revival time set above. It is used once
  // before and once after onFightOver, so the end of the fight is the only difference between the
  // two results.
  const isBack = () => {
    god.health.setHp(0);
    fight.onPeopleDie(god);
    pass(1100);
    return !god.isDie();
  };
  const before = isBack();
  fight.onFightOver();
  expect([before, isBack()]).toEqual([true, false]);
  q_sglzone_cfg.restore();
});

test.each([
  ['copyGold', 1],
  ['copyWorldBoss', 0],
] as const)('leaving %s asks again after a lost connection, and opens %i leave tips', (zone, tips) => {
  const { asked, shown, pass } = givenField();
  const fight = new CopyFight();
  GameCenter.fightList.push(fight);
  fight.setZoneInfo({ zoneModelId: CopyTypeName[zone], subModelId: 3 });
  pass(100);
  fight.onBtnLeaveImpl();
  // No answer has come yet, so this asks a second time. After the answer is delivered, the next
  // reconnect must not ask a third time, hence 2 requests in total.
  fight.onReconnect();
  orders.deliver(new ResLeaveSglZoneMsg());
  fight.onReconnect();
  expect([asked(ReqLeaveSglZoneMsg).length, shown('LeaveCopyTipWindow').length]).toEqual([2, tips]);
});

test('a server that never answers keeps nobody in a fight that he leaves', () => {
  const { shown, pass } = givenField();
  const fight = new CopyFight();
  GameCenter.fightList.push(fight);
  fight.setZoneInfo({ zoneModelId: CopyTypeName.copyGold, subModelId: 3 });
  fight.onBtnLeaveImpl();
  fight.onSocketClosed();
  // While the connection is down, the waiting stands still: even 20 seconds open no tip. It starts
  // afresh with the reconnect and is over within 11 seconds.
  pass(20_000);
  expect(shown('LeaveCopyTipWindow')).toEqual([]);
  fight.onReconnect();
  pass(11_000);
  // An answer that comes after the player has already been let go must not open a second tip.
  orders.deliver(new ResLeaveSglZoneMsg());
  expect(shown('LeaveCopyTipWindow')).toHaveLength(1);
});

describe('a story fight', () => {
  // Starts a story fight with three gods of the given level and returns once the monsters are
  // there. The level settles who wins, 200 against 1, and the limit whether time runs out first.
  function givenStory(level: number, limit = 90) {
    const field = givenField();
    const gods = [1001, 1002, 1003].map(
      (model, slot) =>
        new GodWarChooseData(
          TestFightAdapter.makeGodInfo(q_god.get(model)!, level, BigInt(slot + 1)),
          slot + 1,
        ),
    );
    const story = q_story_sglzone.find(1)!;
    const config = {
      ...story,
      q_map: 2001,
      q_limit_time: limit,
      q_mon_info: '101,20,1',
      q_rage: '2,400;4,900',
    };
    const onFinish = vi.fn();
    const zone = { zoneModelId: CopyTypeName.copyTryGod, subModelId: 1 };
    const fight = GameMessageHandler.Instance.startTempFight('guideStory', {
      gods,
      zone,
      config,
      onFinish,
    }) as StoryFight;
    field.until(() => fight.m_monsterList.length);
    return { ...field, fight, onFinish };
  }

  test.each([
    { how: 'won', level: 200, limit: 90, isWon: true, fails: 0 },
    { how: 'lost by death', level: 1, limit: 90, isWon: false, fails: 1 },
    { how: 'lost by time', level: 1, limit: 1, isWon: false, fails: 0 },
  ])('$how is told once, and ends with its result window', ({ level, limit, isWon, fails }) => {
    const { fight, onFinish, until, pass, asked } = givenStory(level, limit);
    // The 400 comes from the entry 2,400 of q_rage, which goes to the god at index 2.
    expect(fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY)[2].anger.getSp()).toBe(400);
    until(() => fight.ending.isDecided);
    // Leaving after the decision must change nothing: onFinish still has its one call, with the
    // outcome reached before.
    fight.onBtnLeaveImpl();
    pass(3000);
    expect(onFinish.mock.calls).toEqual([[isWon, CopyTypeName.copyTryGod, expect.any(Array)]]);
    const rows: ShowRecord[] = onFinish.mock.calls[0][2];
    expect(rows.filter(row => row.teamID === TEAM_ENEMY).every(row => row.injure + row.bearInjure)).toBe(
      true,
    );
    // Only a defeat by death sends the fail message. The end record goes out once in all three
    // cases.
    expect(asked(ReqSglZoneFailMsg)).toHaveLength(fails);
    expect(asked(ReqSglZoneEndRecordMsg)).toMatchObject([{ endType: 0 }]);
    hub.sendEvent(Message.Copy_Reward_Panel_Close);
    pass(100);
    expect(fight.isDeleted).toBe(true);
  });

  test('who leaves before the gods act sees none of their opening skills behind the result', () => {
    const { fight, pass } = givenStory(200);
    // The spies are set before the gods' opening, and all their calls are gathered into one list,
    // which has to stay empty.
    const begins = fight.fightersOf(TEAM_MY).map(god => vi.spyOn(god.getCPU()!, 'onBeginFight'));
    fight.onBtnLeaveImpl();
    pass(3000);
    expect(begins.flatMap(({ mock }) => mock.calls)).toEqual([]);
  });

  test('its end is told again after a lost connection; without a result the player goes on', () => {
    const { fight, onFinish, until, pass } = givenStory(200);
    until(() => fight.ending.isDecided);
    fight.onSocketClosed();
    pass(20_000);
    fight.onReconnect();
    // The reconnect repeats the report at once, with the same arguments. The 20 seconds without a
    // connection haven't ended the fight; the wait begun anew does so within 11 seconds.
    expect(onFinish.mock.calls[1]).toEqual(onFinish.mock.calls[0]);
    expect(fight.isDeleted).toBe(false);
    pass(11_000);
    expect(fight.isDeleted).toBe(true);
  });
});
