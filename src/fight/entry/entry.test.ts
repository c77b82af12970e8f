/*
 * Tests the way into a fight: temporary fights started by events, the choice of game speed, the
 * entry that `BaseFightAdapter` leads from the closed door to the start, and the bonuses a troop
 * earns on the way. Most tests set up a field with `givenField` or `givenMap`, move the game clock
 * on with `pass` or `until`, and read back through `shown` which calls reached the fight screen.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenField, STEP } from '../../../test/givenFight';
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { WSTimer } from '../../d3/core/wsTimer';
import { q_office } from '../../data/config/achieveProtoManager';
import { q_god_troop_light } from '../../data/config/gods/godGrowthTables';
import { q_god } from '../../data/config/godTables';
import { q_title } from '../../data/config/honourProtoManagers';
import { q_mapbase } from '../../data/config/monsterTables';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { storage } from '../../platform/storage';
import type { GodInfo } from '../../protocol/godRecords';
import { BaseFight } from '../base/baseFight';
import { TestFightAdapter } from '../modes/testFightAdapter';
import { BaseFightAdapter, buildWithoutPassives, prepareGods } from './baseFightAdapter';
import { GameCenter } from './gameCenter';
import { GameMessageHandler } from './gameMessageHandler';
import { GodTroop } from './godTroop';

afterEach(() => void vi.restoreAllMocks());

const godsOf = (...models: number[]) =>
  models.map((model, index) => TestFightAdapter.makeGodInfo(q_god.get(model)!, 10, BigInt(index + 1)));

/** The player owns them. */
function troopOf(gods: GodInfo[]) {
  vi.spyOn(services.data.GodData, 'getGodInfo').mockImplementation(id => gods.find(god => god.godId === id));
  return { gods: gods.map(god => god.godId) };
}

function givenMap() {
  const field = givenField();
  const fight = new BaseFight();
  GameCenter.fightList.push(fight);
  fight.scene.initSceneWithMapData(q_mapbase.get(3046));
  return { ...field, fight };
}

describe('a temporary fight', () => {
  const start = () => {
    // The value is dropped: the read is there to have the handler exist before the event is sent.
    // `sendEvent` works at once, so `tempFight` is set when it returns.
    GameMessageHandler.Instance;
    MsgDispatcher.Instance.sendEvent(Message.Test_FIGHT);
    return GameCenter.tempFight!;
  };

  test('a second one ends the first, and its own end leads back to where the player was', () => {
    givenField();
    // A field starts in StateGameing, so ending in this other state shows that it was remembered,
    // and through two starts.
    running.process.changeState(GameConfig.StateBattle);
    const [first, second] = [start(), start()];
    expect([first.isDeleted, GameCenter.fightList, GameCenter.displayFight]).toEqual([
      true,
      [second],
      second,
    ]);
    GameMessageHandler.Instance.onTempFightOver(true);
    expect([second.isDeleted, services.engineState()]).toEqual([true, GameConfig.StateBattle]);
  });

  test('ended while it loads, it opens its door', () => {
    const { shown } = givenField();
    start();
    // No time has passed since the start, so the scene is still loading. The door must open once,
    // not once for the break and again for the entry.
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    expect([shown('showDoor').length, shown('hideDoor').length, GameCenter.tempFight]).toEqual([1, 1, null]);
  });

  test('its player may turn the automatic big skills on, though the next boss of the campaign forbids it', () => {
    const { shown } = givenField();
    GameCenter.setAutoUseBigSkill(false, 'by hand');
    start();
    // The arguments are on, lock reason and prompt: the switch stays off, but the reason 'by hand'
    // is gone, so the player may use it.
    expect(shown('setAutoFightIconClick').at(-1)).toEqual([false, null, false]);
  });

  test('none begins against a star without gods', () => {
    givenField();
    GameMessageHandler.Instance.onStarBossCopyFight({ EnemyGodsStarBean: { gods: [] } } as never);
    expect([GameCenter.tempFight, services.engineState()]).toEqual([null, GameConfig.StateGameing]);
  });
});

describe('the speed', () => {
  function givenRights(topSpeed: number) {
    const field = givenField();
    // Ids 1001407 and 1001408 belong to speed 2, 1001417 and 1001418 to speed 3. A right is held
    // when the stage or the VIP level reaches far enough, so '-1' grants it even at level 0 and
    // '99999999' withholds it. With a top speed of 2 the first pair gives '-1', the second
    // '99999999'.
    const allowed = (id: number) => (id < 1001410 ? 2 : 3) <= topSpeed;
    services.globalValue = id => (allowed(id) ? '-1' : '99999999');
    return field;
  }

  // A stored 3 without the right to it falls to 1, not to 2, even where 2 is allowed; a stored
  // value that is no speed gives 1 as well.
  test.each([
    ['3', 3, 3],
    ['3', 2, 1],
    ['2', 2, 2],
    ['2', 1, 1],
    ['0', 3, 1],
  ])('stored as %s, with the right to %i, is %i', (stored, right, speed) => {
    givenRights(right);
    storage.store.setItem('1_quickFight', stored);
    GameCenter.setQuickFight(1);
    expect([GameCenter.getQuickFightSpeed(), WSTimer.isQuickMode]).toEqual([speed, speed > 1]);
  });

  test('its button goes back to 1, with a prompt, where 3 is not allowed', () => {
    const { shown } = givenRights(1);
    const prompt = vi.fn();
    services.showPrompt = prompt;
    // From 1 the first click wants 1 % 3 + 1 = 2 and the second 2 % 3 + 1 = 3, which is refused:
    // the prompt appears, and 1 is both set and stored.
    GameCenter.clickSpeedBtn();
    GameCenter.clickSpeedBtn();
    expect(shown('refreshSkipBtnTexture').flat()).toEqual([2, true, 1, false]);
    expect([prompt.mock.calls, storage.store.getItem('1_quickFight')]).toEqual([[[110004]], '1']);
  });
});

describe('the entry', () => {
  test('a fight that the player leaves during it never begins', () => {
    const { fight, pass, until, shown } = givenMap();
    const begin = vi.spyOn(fight, 'beginFight');
    new BaseFightAdapter().autoLoadAndEnterFight(fight, troopOf(godsOf(1001)), null, true);
    until(() => shown('hideDoor').length);
    fight.onBtnLeaveImpl();
    // Longer than the 3906 ms that the start takes in the next test, so a start that was still
    // pending would show.
    pass(5000);
    expect([begin.mock.calls, shown('showEnterFightEffect')]).toEqual([[], []]);
  });

  test('the door opens with the scene, the gods appear in turn and act, and then the fight begins', () => {
    const { fight, pass, until, shown } = givenMap();
    const [act, begin] = [vi.spyOn(fight, 'onStandardInitFSM'), vi.spyOn(fight, 'beginFight')];
    new BaseFightAdapter().autoLoadAndEnterFight(fight, troopOf(godsOf(1001, 1002, 1003)), null, true);
    until(() => shown('hideDoor').length);
    const opened = clock.now;
    const when = (isTrue: () => unknown) => {
      until(isTrue);
      return clock.now - opened;
    };
    const [, second, third] = fight.field.getPlayerManager().getAllTeamPlayer(1);
    // Each `when` runs the clock on from where the last one stopped, so the moments must stand in
    // the order in which they happen.
    const times = [
      when(() => second.getX() > -100),
      when(() => third.getX() > -100),
      when(() => act.mock.calls.length),
      when(() => begin.mock.calls.length),
    ];
    for (const [index, due] of [600, 850, 2000, 3906].entries()) {
      expect(Math.abs(times[index] - due)).toBeLessThan(2 * STEP);
    }
    pass(STEP);
    expect(shown('showEnterFightEffect')).toMatchObject([[{ length: 3 }]]);
    expect(third.look.getAvatarRenderer()?.getModel()).toBeTruthy();
  });

  test('a god who is gone before his model has come leaves the others theirs', () => {
    const { fight, pass, until } = givenMap();
    new BaseFightAdapter().autoLoadAndEnterFight(fight, troopOf(godsOf(1001, 1002, 1003)), null);
    const people = fight.field.getPlayerManager();
    // Before there is a renderer the chain gives undefined, so this waits until the first god has
    // one whose progress is still 0.
    until(() => people.getAllTeamPlayer(1)[0]?.look.getAvatarRenderer()?.getClothProgress() === 0);
    const [first, ...others] = people.getAllTeamPlayer(1);
    people.deletePlayer(first);
    pass(500);
    expect(others.map(god => god.look.getAvatarRenderer()?.getModel() !== null)).toEqual([true, true]);
  });

  test('a god without a row costs a line in the log, and the others enter', () => {
    const { fight, errors, shown } = givenMap();
    const gods = godsOf(1001, 1002);
    gods[0].modelId = 404;
    new BaseFightAdapter().autoLoadAndEnterFight(fight, troopOf(gods), null);
    for (let i = 0; i < 3; i++) clock.step(STEP);
    expect([errors.splice(0).length, shown('hideDoor').length]).toEqual([1, 1]);
    expect(fight.gods.getTeam1ModelIDList()).toEqual([1002]);
  });

  // The whole delay is 2000 ms here. A quick entry takes a fifth of it per god, 2000 / 5 * 4 =
  // 1600, and effect 0, which counts as instant, cuts it to 1.
  test.each([
    [true, 1, 1600],
    [false, 1, 2000],
    [true, 0, 1],
  ])('in the idle fight four gods, quick %s, with effect %i, act after %i ms', (quick, effect, delay) => {
    const { fight, until } = givenMap();
    const act = vi.spyOn(fight, 'onStandardInitFSM');
    const choices = godsOf(1001, 1002, 1003, 1004).map((godInfo, index) => ({ godInfo, pos: index + 1 }));
    BaseFightAdapter.godEnterHook(fight, choices, quick, effect, 0);
    expect(until(() => act.mock.calls.length)).toBe(Math.ceil(delay / STEP) * STEP);
  });

  test.each([
    [1, 11],
    [2, 22],
  ])(
    'against the game, team %i has a troop bonus of %i; hallow, office and title have their own groups',
    (team, bonus) => {
      const { fight } = givenMap();
      fight.rules.isPVEFight = true;
      given(q_title, [{ q_id: 5, q_attr: '10,40;12,4' }]);
      given(q_office, [{ q_id: 3, q_attrs: '10,5;12,1;10,7' }]);
      given(q_god_troop_light, [{ q_id: 1, q_type: 1, q_group: 1, q_godAttr: '10,11', q_godAttr1: '10,22' }]);
      const god = buildWithoutPassives(fight, godsOf(1001)[0], 1, team)!;
      prepareGods([god], { titleId: 5, guanzhiLv: 3, hallowAttr: { forEach: add => add(10, 30) } });
      const { geAttr, geHolyAttr, geAchieveAttr, geStatueAttr } = god.getFightData();
      const groups = [geAttr, geHolyAttr, geAchieveAttr, geStatueAttr];
      // Team 1 takes 11 from q_godAttr and team 2 takes 22 from q_godAttr1. The hallow gives 30,
      // the office 5 + 7 = 12, and the title's 40 lands in the statue's group. The pairs for
      // attribute 12 don't touch `ge_addAttack`.
      expect(groups.map(group => group.ge_addAttack)).toEqual([bonus, 30, 12, 40]);
    },
  );
});

test.each([
  [{ 1: 3, 4: 1 }, 2, []],
  [{ 4: 2, 5: 1 }, 1, [5, 4]],
  [{ 1: 2, 2: 2 }, undefined, []],
  [{ 3: 5 }, 3, []],
])('gods of the elements %o earn bonus %s, and for light and dark %o', (elements, ordinary, lightAndDark) => {
  // How many gods rows 1 to 5 need: the first three rows are ordinary, the last two for light and
  // dark, elements 4 and 5. In the first case 3 gods of element 1 and 1 of element 4 make 4,
  // enough for row 2. In the second, 3 of light and dark earn row 1 and also rows 5 and 4, the
  // higher need first.
  const needs = [3, 4, 5, 2, 3];
  given(
    q_god_troop_light,
    needs.map((q_group, index) => ({ q_id: index + 1, q_type: index < 3 ? 1 : 2, q_group })),
  );
  const counts = new Map(Object.entries(elements).map(([element, count]) => [Number(element), count]));
  expect(GodTroop.getSuitedTroop(counts)?.q_id).toBe(ordinary);
  expect(GodTroop.getSuitedTroopGuangAn(counts).map(row => row.q_id)).toEqual(lightAndDark);
});
