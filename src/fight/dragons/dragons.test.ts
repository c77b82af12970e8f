/*
 * Tries dragons out in a running fight: when they fly in, what a flight does, whether skills take
 * hold, how passive skills and areas behave, and what a record shows. Most tests start from a
 * fight in which nobody acts and the dragons' clock moves only by hand, so a change in the
 * fighters can be put down to the skill under test. Such changes are found by comparing a short
 * text of the fighters' state before and after. Spies are restored after each test.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { newDragon, zoneDragon } from '../../../sandbox/game/dragons';
import { beginBattle, givenField, givenFight, STEP } from '../../../test/givenFight';
import { givenStandstill } from '../../../test/givenStandstill';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { DragonProtoMgr } from '../../data/config/holyLand/dragonProtoMgr';
import { getSkillId, q_holyrelic, q_holyrelic_skill } from '../../data/config/holyLand/hallowTables';
import { q_skills } from '../../data/config/skillTables';
import { SFRecord } from '../../data/replays/entries';
import { services } from '../../framework/services';
import { skillOfHallow } from '../base/fightHallows';
import { GameMessageHandler } from '../entry/gameMessageHandler';
import type { Player3D } from '../fighter/player3D';
import type { TestFight } from '../modes/testFight';
import { Status706 } from '../rules/statuses/status706';
import { DragonHolyArea, DragonHolyAreaOnlyEff } from './dragonHolyArea';
import { DragonPlayer } from './dragonPlayer';
import { FightDragon } from './fightDragon';
import { FightDragonAtkHandler } from './fightDragonAtkHandler';

/**
 * The schedule tests use the level as the measure of strength, so [2, 9] flies before [1, 5].
 */
const dragon = (id: number, level = 1, skillLevel = 1) => zoneDragon(newDragon(id, 1, level, skillLevel));
/**
 * Objects leave the update loop when they are deleted, so an empty list shows that nothing was
 * left running. Subclasses count as well: asking for the area that only shows also finds one that
 * gives buffs.
 */
const running = <T>(kind: new (...args: never[]) => T) =>
  UpdateCore.Instance.getList(10).filter(member => member instanceof kind) as T[];
/**
 * Equal texts mean the same health, attack and number of buffs for every fighter; one buff
 * replaced by another would go unnoticed.
 */
const sketch = (fighters: readonly Player3D[]) =>
  fighters
    .map(one =>
      [
        one.health.getHp(),
        one.fightDataGetter!.getAttack(),
        one.getBuffManager().getBuffListArray().length,
      ].join(),
    )
    .join();

afterEach(() => vi.restoreAllMocks());

/** Nobody acts, and the dragons' time is fed by hand. */
function givenSky() {
  const battle = givenStandstill();
  const manager = battle.fight.field.getDragonFightManager();
  manager.onRestartFight();
  // The real method is bound before it is replaced by an empty one. The fight's own loop then
  // calls the empty one, and only comeIn moves the schedule.
  const feed = manager.onAddDragonTime.bind(manager);
  manager.onAddDragonTime = () => {};
  // The spy lets the real flight run and merely records which objects flew.
  const flights = vi.spyOn(FightDragon.prototype, 'fly');
  /** The dragons that come when so much more time has passed. */
  const comeIn = (ms: number) => {
    // Forgets earlier flights, so each call returns only those of its own span.
    flights.mockClear();
    feed(ms);
    // Leaves room for flights that start a little after their time has been fed. It doesn't move
    // the schedule, whose clock is cut off here.
    battle.pass(1100);
    return flights.mock.contexts.map(flight => (flight as FightDragon).m_dp.m_param.dragonID);
  };
  return { ...battle, manager, comeIn, all: battle.fight.field.getPlayerManager().getAllPeople() };
}

describe('the schedule', () => {
  // Each row gives the line-up of team 1, that of team 2, and the dragons expected after each of
  // the four feeds below. The position in a line-up matters: a null keeps its place, and the
  // fourth place only lends skills.
  test.each([
    ['equal power: team 1 first', [[1, 5]], [[2, 5]], [[1], [2], [], []]],
    ['the stronger first', [[1, 5]], [[2, 9]], [[2], [1], [], []]],
    ['a lone dragon flies once', [], [[2, 5]], [[2], [], [], []]],
    ['an empty place stays empty', [null, [1, 5]], [], [[], [], [1], []]],
    ['who only lends his skills never flies', [null, null, null, [1, 5]], [], [[], [], [], []]],
  ])('%s', (_, team1, team2, expected) => {
    const { manager, comeIn } = givenSky();
    const lineup = (team: (number[] | null)[]) => team.map(one => one && dragon(one[0], one[1]));
    manager.enterZoneDragons(1, lineup(team1));
    manager.team2DragonEnter(lineup(team2));
    // At exactly 8000 nobody has come yet; the next millisecond brings the first dragon.
    expect(comeIn(8000)).toEqual([]);
    // The feeds add up to 8001, 12,001, 23,001 and 27,001 ms. In the first row dragon 1 comes at
    // the first mark and dragon 2 at the second; a dragon in the second place, as in the fourth
    // row, comes at the third.
    expect([1, 4000, 11_000, 4000].map(comeIn)).toEqual(expected);
  });

  test('only the first flight casts its shadow, and a dragon that is cleared meanwhile stays away', () => {
    const { manager, comeIn, shown } = givenSky();
    manager.team2DragonEnter([dragon(1), dragon(2), dragon(3)]);
    // One feed of 24,000 ms spans the turns of the first two places, so both come in the same
    // call. Sorting makes their order irrelevant.
    expect(comeIn(24_000).sort()).toEqual([1, 2]);
    expect([shown('showDragonShadow'), shown('playDragonEffect').length]).toEqual([[[2]], 2]);
    // Dragon 3 is deleted while it still waits for its turn.
    manager.getDragonListTeam2()[2]!.onDelete();
    expect(comeIn(20_000)).toEqual([]);
  });

  test('in a small view a dragon flies, and leaves the rest of the screen alone', () => {
    const { manager, comeIn, shown, fight } = givenSky();
    fight.scene.isConnectToMinied = true;
    manager.team2DragonEnter([dragon(1)]);
    expect(comeIn(9000)).toEqual([1]);
    expect([...shown('showDragonShadow'), ...shown('playDragonEffect')]).toEqual([]);
  });
});

test('a flight casts half a second after its attack point, and ends by itself, also when its fight has gone', () => {
  const { manager, comeIn, until, fight, pass } = givenSky();
  // The cast is replaced by nothing, so it can be counted without changing the fight.
  const cast = vi.spyOn(FightDragonAtkHandler, 'useDragonSkillImpl').mockImplementation(() => {});
  manager.enterZoneDragons(1, [dragon(1), dragon(2)]);
  comeIn(8001);
  const [flight] = running(FightDragon);
  // Team 1 enters at z 50 and flies towards smaller values, so 35 or less means that the attack
  // point is reached.
  until(() => flight.m_flyPoint.z <= 35);
  const waited = until(() => cast.mock.calls.length) * WSTimer.getGameSpeed();
  // Time moves in whole frames, so the cast may be seen up to a step away from 500 ms.
  expect(Math.abs(waited - 500)).toBeLessThan(STEP + 1);
  until(() => flight.isDeleted);
  expect(flight.m_flyPoint.z).toBe(-50);

  comeIn(15_000);
  fight.onDelete();
  pass(9000);
  // The count stays at 1: the second dragon is deleted along with its fight, and handleAtk stops
  // there before the cast. Its flight still has to leave the update loop.
  expect([cast.mock.calls.length, running(FightDragon), running(DragonPlayer)]).toEqual([1, [], []]);
});

test.each([1, 2, 3, 4, 5, 6, 7, 8])(
  "the skill of the sandbox's dragon %i takes hold, but not in a replay",
  id => {
    const { manager, fight, all } = givenSky();
    // At half health a healing skill shows in the sketch as well as a harmful one; at full health
    // it could change nothing.
    for (const one of all) one.health.setHp(one.health.getHpMax() / 2);
    manager.enterZoneDragons(1, [dragon(id)]);
    const before = sketch(all);
    const cast = (isReplay: boolean) => {
      fight.isServerFight = isReplay;
      FightDragonAtkHandler.handleAtk(fight, manager.getDragonListTeam1()[0]!);
      return sketch(all) !== before;
    };
    // The replay comes first, as it must leave the state alone for the second cast to be compared
    // with the same sketch.
    expect([cast(true), cast(false)]).toEqual([false, true]);
  },
);

test.each([1, 2, 3, 4])(
  "the skill of the sandbox's hallow %i takes hold, but not behind the fight's end",
  id => {
    const { fight, all } = givenSky();
    for (const one of all) one.health.setHp(one.health.getHpMax() / 2);
    const before = sketch(all);
    const cast = (isOver: boolean) => {
      fight.m_checkedFightOver = isOver;
      fight.hallows.useHallowImpl(
        skillOfHallow(q_holyrelic_skill.get(getSkillId(q_holyrelic.get(id)!.q_skill_tag, 0, 1))!)!,
        1,
      );
      return sketch(all) !== before;
    };
    // As with the dragons, the cast that must do nothing comes first, so both can share one
    // sketch.
    expect([cast(true), cast(false)]).toEqual([false, true]);
  },
);

describe('passive skills', () => {
  function givenLender(id: number) {
    const sky = givenSky();
    // The fourth place holds a dragon that doesn't fly and only lends its passive skills, here at
    // skill level 2.
    sky.manager.enterZoneDragons(1, [null, null, null, dragon(id, 1, 2)]);
    const [lender] = sky.manager.getPassiveDragonListTeam1();
    const [mine, theirs] = [1, 2].map(team => sky.all.find(one => one.teamID === team)!);
    return { ...sky, lender, mine, theirs, events: sky.manager.getEventHandler() };
  }

  test('a timed one waits for the fight, pauses with it, and fills a row of its own', () => {
    const { manager, fight, pass, until, mine, lender } = givenLender(1);
    const shared = q_skills.get(DragonProtoMgr.Instance.getDragonSkill(102)!.q_skill_id)!;
    // A mark in the table's own row. It must still be there at the end, which shows that the skill
    // wrote its values into a copy.
    shared.q_fixed = 1;
    // From 1 health the amount healed can be read off directly, as the health minus 1.
    mine.health.setHp(1);
    // This wait, before the fight has begun, and the later one under the pause are both longer
    // than the period of 6000 ms, so a countdown running in either would fire too early.
    pass(9000);
    manager.onBeginFight();
    fight.rules.pauseAddDragonTime = true;
    pass(9000);
    fight.rules.pauseAddDragonTime = false;
    // Multiplying by the game speed and dividing by resetSpeed gives the same measure that
    // DragonPlayer counts in.
    const waited = (until(() => mine.health.getHp() > 1) * WSTimer.getGameSpeed()) / WSTimer.resetSpeed;
    expect(Math.abs(waited - 6000)).toBeLessThan(2 * STEP);
    expect([mine.health.getHp() - 1, shared.q_fixed]).toEqual([Math.floor(lender.m_param.attack / 4), 1]);
  });

  test("one with a limit answers its own side's events so often and no more", () => {
    const { events, mine, theirs } = givenLender(3);
    const given = vi.spyOn(Status706, 'handleSingleBuffToTarget');
    events.onSeePeopleBeInjure(theirs, mine);
    for (let i = 0; i < 4; i++) events.onSeePeopleBeInjure(mine, theirs);
    // Five events go out, the first with the sides swapped, yet only two buffs are given, both to
    // the own fighter.
    expect(given.mock.calls.map(call => call[2] === mine)).toEqual([true, true]);
  });

  test('an area gives its buffs about twice a second until its life is over', () => {
    const { events, mine, theirs, until } = givenLender(5);
    const triggers = vi.spyOn(DragonHolyArea.prototype, 'triggerEvent');
    const attacks = () => [mine, theirs].map(one => one.fightDataGetter!.getAttack());
    const [ownBefore, theirsBefore] = attacks();
    events.onPeopleUseBigSkill(mine);
    const [area] = running(DragonHolyArea);
    until(() => area.isDeleted);
    // Each interval is rounded up to whole frames, which decides whether a sixth trigger still
    // fits into the area's life.
    expect(triggers.mock.calls.length).toBeOneOf([5, 6]);
    expect([attacks()[0] > ownBefore, attacks()[1]]).toEqual([true, theirsBefore]);
  });
});

test('a fight with all dragons comes to its end', () => {
  const { fight, toTheEnd } = givenFight({
    team1: [1001, 1002, 1003, 1004],
    team2: [1005, 1006, 1007, 1008],
    level: 60,
  });
  const manager = fight.field.getDragonFightManager();
  manager.enterZoneDragons(
    1,
    [1, 2, 3, 4].map(id => dragon(id, 5, 5)),
  );
  manager.team2DragonEnter([5, 6, 7, 8].map(id => dragon(id, 5, 5)));
  manager.onBeginFight();
  // Either side may win; what counts is that the fight ends with a winner.
  expect(toTheEnd()).toBeOneOf([1, 2]);
});

test("a record shows its own flights and areas, which hurt nobody, and none of the viewer's dragons", () => {
  const field = givenField();
  // Must stay without calls: a record brings its own dragons, and those of the viewer aren't asked
  // for.
  const own = vi.spyOn(services.data.DragonNode.getData(), 'getFightDragons');
  const flights = vi.spyOn(FightDragon.prototype, 'fly');
  const record = [
    [0, SFRecord.TYPE_DRAGON_FLY, 2, 3, 1, 1],
    [0, SFRecord.TYPE_DRAGON_ARENA, 0, 0, 3000],
  ];
  const fight = GameMessageHandler.Instance.startTempFight('test', { record }) as TestFight;
  field.pass(2 * STEP);
  const { team1, team2 } = beginBattle(field, fight, { team1: [1001], team2: [1002] });
  const before = sketch([...team1, ...team2]);
  field.until(() => running(FightDragon).length, 'the flight');
  expect(running(DragonHolyAreaOnlyEff)).toHaveLength(1);
  // Long enough for both the flight and the area to end by themselves, so the lists below have to
  // be empty.
  field.pass(15_000);
  const flown = flights.mock.contexts.map(flight => (flight as FightDragon).m_dp);
  expect(flown.map(({ teamID, m_param }) => [teamID, m_param.dragonID])).toEqual([[2, 3]]);
  expect([running(FightDragon), running(DragonHolyAreaOnlyEff), own.mock.calls]).toEqual([[], [], []]);
  expect(sketch([...team1, ...team2])).toBe(before);
});
