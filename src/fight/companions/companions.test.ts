/*
 * Tests summoned pets, phantoms and totems on small prepared fields, and some of them in a running
 * fight. The helpers wrap the builders, so that each test states only the settings it is about.
 * Time moves only when a test calls pass or until, and lifetimes are compared with what until
 * returns.
 */
import { describe, expect, test, vi } from 'vitest';
import { givenFight } from '../../../test/givenFight';
import { givenPlaces } from '../../../test/givenPlaces';
import { D3Util } from '../../d3/core/d3Util';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { q_godskill } from '../../data/config/skillTables';
import { dieRecordOf } from '../base/fighterRecords';
import { MakeMonsterParam, MonsterFactory } from '../field/monsterFactory';
import type { Player3D } from '../fighter/player3D';
import { TotemPlace, type TotemRow } from '../missiles/rows';
import { FightRecord } from '../records';
import { reliveTeam1Clear, reliveWithDieRecordGodInfo } from '../rules/util/revival';
import { BeginPosType } from './beginPoint';
import { PetBBBuilder } from './petBBBuilder';
import { PhantomBuilder } from './phantomBuilder';
import { TotemMaker } from './totemMaker';

/**
 * Seen from a caster at (0, 0) these are about 12, 7.2 and 23.3 away, so the second is the nearest
 * and the third the farthest. Their mean is (2, 12): (0 - 6 + 12) / 3 and (12 + 4 + 20) / 3.
 * Several expected places below rest on these numbers.
 */
const ENEMIES = [
  [0, 12],
  [-6, 4],
  [12, 20],
] as const;
const placeOf = (thing: Pick<Player3D, 'getX' | 'getZ'>) => [thing.getX(), thing.getZ()];

function petsOf(source: Player3D) {
  const builder = new PetBBBuilder();
  builder.setSource(source);
  return builder;
}

/**
 * Without a controller the phantom fights for the fighter it copies.
 */
function phantomsOf(copied: Player3D, controller = copied) {
  const builder = new PhantomBuilder();
  builder.setCopyPlayer(copied);
  builder.setControlPlayer(controller);
  return builder;
}

describe('pets', () => {
  test('take shares of their source, and a setting of 0 changes nothing', () => {
    const { caster } = givenPlaces(ENEMIES);
    const source = caster.fightDataGetter!;
    const builder = petsOf(caster);
    // Model and attack keep their defaults, 107 and the whole share, so addAttack must equal the
    // full base attack. Only life is changed: 5000 of 10000 is half.
    builder.setBBModelID(0);
    builder.setAttackPercent(0);
    builder.setHpPercent(5000);
    const pet = builder.build()!.getPlayer()!;
    expect(pet.identity.getMonsterCfg()?.q_id).toBe(107);
    expect(pet.getFightData()).toMatchObject({
      teamID: 1,
      isPetBB: true,
      hasSp: false,
      controlSourcePID: caster.pID,
      hpMax: caster.health.getHpMax() / 2,
      additions: { addAttack: source.getBaseAttack(), addDefence: 0 },
    });

    // The builder keeps its settings between calls. The first pet had a defence of 0 because the
    // other share was still 0; now 2500 of 10000 gives the second pet a quarter.
    builder.setOtherPercent(2500);
    expect(builder.build()!.getPlayer()!.getFightData().additions.addDefence).toBe(
      source.getBaseDefence() / 4,
    );
  });

  test.each([
    ['near a source who is walled in', BeginPosType.NearSource, [0, 0]],
    ['among the enemies', BeginPosType.AmongEnemies, [2, 12]],
    ['beside the source', BeginPosType.BesideSource, [1, 0]],
    ['on the source for an unknown type', 9, [0, 0]],
  ])('appear %s', (_, type, place) => {
    const { fight, caster } = givenPlaces(ENEMIES);
    // With every way blocked, pointNear uses up its 30 tries and falls back to the source's own
    // place, which makes the random case predictable.
    vi.spyOn(fight.field.getMapManager(), 'pathHaveBlock').mockReturnValue(true);
    const builder = petsOf(caster);
    builder.setBeginPosType(type);
    expect(placeOf(builder.build()!.getPlayer()!)).toEqual(place);
  });

  test('live for their time, not counting a big skill, and only a living source hears of their end', () => {
    const { fight, caster, pass, until } = givenPlaces(ENEMIES);
    const told = vi.spyOn(caster.getCPU()!, 'onPetBBDie');
    const builder = petsOf(caster);
    builder.setBBAlibeTime(2000);
    const pet = builder.build()!;
    // Read now, because getPlayer gives null once the pet is deleted.
    const { pID } = pet.getPlayer()!;
    // While the mask shows, onUpdate returns before it counts, so these 5000 ms take nothing from
    // the 2000 of the pet's life.
    fight.scene.showMapMask(0, 0);
    pass(5000);
    fight.scene.hideMapMask();
    // A precision of -2 allows a difference of less than 50 ms, which leaves room for the length
    // of a frame.
    expect(until(() => pet.isDeleted)).toBeCloseTo(2000, -2);
    expect(fight.field.getPlayerManager().getPlayer(pID)).toBeFalsy();

    // Pet and source are both dead when the next update comes. The source's CPU is not told, so
    // the count stays at the one call for the first pet, but the pet still leaves the source's
    // manager.
    builder.build()!.getPlayer()!.health.setHp(0);
    caster.health.setHp(0);
    pass(33);
    expect([told.mock.calls.length, caster.getBBManager().count()]).toEqual([1, 0]);
  });

  test('set off no skill of their source when the fight is taken apart', () => {
    const { fight, caster } = givenPlaces(ENEMIES);
    const told = vi.spyOn(caster.getCPU()!, 'onPetBBDie');
    const pet = petsOf(caster).build()!;
    // No time passes after this, so the pet has to be deleted within the call itself and not at a
    // later update.
    fight.onDelete();
    expect([pet.isDeleted, told.mock.calls.length]).toEqual([true, 0]);
  });

  test('one of a replay that nobody owns still goes with its fight', () => {
    const { fight, pass } = givenPlaces(ENEMIES);
    // Team 2, place (3, 4), angle 90, monster 107, and -1 for no limit of time.
    const pet = PetBBBuilder.buildSFR(fight, null, 2, 3, 4, 90, 107, -1)!;
    expect([...placeOf(pet.getPlayer()!), pet.getPlayer()!.teamID]).toEqual([3, 4, 2]);
    fight.onDelete();
    // No owner's manager holds this pet, so it notices the end of the fight only in its own next
    // update.
    pass(33);
    expect(pet.isDeleted).toBe(true);
  });
});

describe('phantoms', () => {
  test('copy an enemy, god or boss, for their controller', () => {
    const { fight, caster, enemies } = givenPlaces(ENEMIES);
    const boss = MonsterFactory.makeSingleMonster(
      new MakeMonsterParam(fight, { monsterID: 103, monsterLevel: 9, teamID: 2 }),
    )!;
    // Each copied fighter gets its own builder, but both phantoms belong to the same caster. The
    // shares of 5000 and 2500 stand for half the attack and a quarter of the life.
    const ids = [enemies[0], boss].flatMap(copied => {
      const builder = phantomsOf(copied, caster);
      builder.setPhantomAttackPercent(5000);
      builder.setHpPercent(2500);
      builder.setPhantomBeInjurePlus(3000);
      const [phantom] = builder.build(1);
      const fighter = phantom.getPlayer()!;
      expect(fighter.getFightData()).toMatchObject({
        teamID: 1,
        isPhantom: true,
        isBoss: false,
        hasSp: false,
        controlSourcePID: caster.pID,
        tsModelID: copied.getFightData().tsModelID,
        additions: { addBeInjurePlus: 3000 },
      });
      expect(fighter.health.getHp()).toBe(Math.floor(copied.health.getHpMax() / 4));
      expect(fighter.fightDataGetter!.getAttack()).toBeCloseTo(copied.fightDataGetter!.getAttack() / 2, -1);
      // Gives the phantom's number only if the caster's manager finds this very phantom under it,
      // and false otherwise.
      return caster.getPhantomManager().getPhantom(phantom.id) === phantom && phantom.id;
    });
    // The numbers run on over separate builders, since they belong to the controller and not to
    // the builder.
    expect(ids).toEqual([1, 2]);

    // The boss is on team 2, so with this rule set the same copy yields an empty list instead of a
    // phantom.
    fight.rules.team2IgnoreBeCopyPhantom = true;
    expect(phantomsOf(boss, caster).build(1)).toEqual([]);
  });

  // At speed 3 a life of 3000 is used up in 2000 ms, so it runs 1.5 times as fast and not three
  // times.
  test.each([
    [1, 3000],
    [3, 2000],
  ])('at speed %i three seconds are over after %i ms', (speed, ms) => {
    const { caster, until } = givenPlaces(ENEMIES);
    const wasThere: boolean[] = [];
    // Notes whether the fighter was still there when the hook ran. Companion calls leaveOwner
    // before it deletes the fighter, and a change of that order would show up here as false.
    vi.spyOn(caster.getCPU()!, 'onPhantomDiePre').mockImplementation(
      fighter => void wasThere.push(!fighter.isDeleted),
    );
    WSTimer.setQuickSpeed(speed);
    const builder = phantomsOf(caster);
    builder.setPhantomAliveTime(3000);
    const [phantom] = builder.build(1);
    expect(until(() => phantom.isDeleted)).toBeCloseTo(ms, -2);
    // A second deletion must do nothing: the hook has still been called just once.
    phantom.onDelete();
    expect([wasThere, caster.getPhantomManager().count()]).toEqual([[true], 0]);
  });
});

test('a god who fell at once and was revived has one line, with all that his phantoms do', () => {
  const { fight, team1, team2 } = givenFight({ team1: [1001, 1002], team2: [1003] });
  const [dead, mate] = team1;
  // Taken before any revival, so reliveSourcePID falls back to the god's own pID.
  const row = dieRecordOf(dead);
  dead.health.setHp(0);
  const revived = reliveWithDieRecordGodInfo(fight, row)!;
  reliveTeam1Clear(fight, revived);
  // This link lets the deeds of the revived god count for the one who fell.
  revived.getFightData().reliveSourcePID = row.reliveSourcePID;
  const phantom = phantomsOf(revived).build(1)[0].getPlayer()!;
  // One blow of 100 from the phantom and one from the revived god. The phantom leads to its
  // controller, the revived god, and he to the dead one, whose line must show 200.
  for (const self of [phantom, revived])
    fight.reports.handleFightRecord(
      Object.assign(new FightRecord(), {
        type: FightRecord.TYPE_INJURE,
        self,
        selfPID: self.pID,
        target: team2[0],
        targetPID: team2[0].pID,
        value: 100,
      }),
    );
  expect(fight.reports.buildInjureRecord().filter(line => line.teamID === 1)).toMatchObject([
    { pID: dead.pID, injure: 200 },
    { pID: mate.pID, injure: 0 },
  ]);
});

test('pets and phantoms fight, their blows count for their owner, and phantoms fall with him', () => {
  const { fight, team1, until } = givenFight({ team1: [1002], team2: [{ modelId: 1001, level: 200 }] });
  const [owner] = team1;
  const pet = petsOf(owner).build()!.getPlayer()!;
  const [phantom] = phantomsOf(owner).build(1);
  const helpers = [pet, phantom.getPlayer()!];
  // Keeps all three alive until both helpers have landed a blow; otherwise an early death could
  // end the wait without a result.
  for (const fighter of [owner, ...helpers]) fighter.getFightData().lockHp = true;
  until(() => helpers.every(fighter => fighter.getFightData().injureOtherCounter > 0), 'their blows');
  // The owner's single line has to equal the sum of the three counters, with no lines for the
  // helpers.
  const dealt = [owner, ...helpers].reduce(
    (sum, fighter) => sum + fighter.getFightData().injureOtherCounter,
    0,
  );
  expect(fight.reports.buildInjureRecord().filter(row => row.teamID === 1)).toMatchObject([
    { pID: owner.pID, injure: dealt },
  ]);

  // The phantom stays locked, so its end below shows that it goes with its owner and was not
  // simply struck down.
  owner.getFightData().lockHp = false;
  pet.getFightData().lockHp = false;
  // Moved away and with their logic stopped, the helpers no longer take part while the owner is
  // fought.
  for (const fighter of helpers) fighter.setPosition(-18, 0, 40);
  for (const fighter of helpers) fighter.mind.setFSMStop(true);
  until(() => owner.isDie(), "the owner's death");
  expect(phantom.isDeleted).toBe(true);
});

describe('totems', () => {
  // Puts a caster, a friend at (4, -2) and the enemies on the field, with a totem row whose cells
  // a test may replace.
  function givenTotems(cells: Partial<TotemRow>, places: readonly (readonly [number, number])[] = ENEMIES) {
    const field = givenPlaces(places, { friends: [[4, -2]] });
    const { caster } = field;
    const row: TotemRow = {
      q_id: 1,
      q_posType: 0,
      q_move: 6,
      q_countType: 2,
      q_countParam1: 1,
      q_lastTime: 2000,
      q_index: 3,
      q_effectID: 0,
      q_endEffectID: 0,
      q_atkID: 0,
      q_interval: 0,
      ...cells,
    };
    const usp = Object.assign(caster.skills.makeSkillUse(), {
      spSkillBaseID: q_godskill.get(1002)!.q_big_skill,
    });
    // The row is handed out as the same object that make reads, so a test can change it between
    // two calls. The totems are looked up by 3, the q_index of the row.
    return {
      ...field,
      row,
      make: () => new TotemMaker().make(usp, row),
      totems: () => caster.getTotemManager().getTotemListByIndex(3),
    };
  }

  // InFront lands 6 ahead, which is q_move. For EachEnemy a q_countParam1 of 1 takes the first two
  // enemies and 9 takes all three, while a q_countType of 1 takes none.
  test.each([
    ['InFront', {}, [[0, 6]]],
    ['WeakestFriend', {}, [[4, -2]]],
    ['EachEnemy', {}, ENEMIES.slice(0, 2)],
    ['EachEnemy', { q_countParam1: 9 }, ENEMIES],
    ['EachEnemy', { q_countType: 1 }, []],
    ['FarthestEnemy', {}, [[12, 20]]],
    ['NearestEnemy', {}, [[-6, 4]]],
    ['WeakestOfAll', {}, [[0, 12]]],
  ] as const)('%s %o', (place, cells, expected) => {
    const { team1, enemies, make, totems } = givenTotems({ q_posType: TotemPlace[place], ...cells });
    // The friend becomes the weakest of his team with 500, and the first enemy the weakest of all
    // with 5, so the two kinds of weakest give different places.
    team1[1].health.setHp(500);
    enemies[0].health.setHp(5);
    make();
    expect(totems().map(placeOf)).toEqual(expected);
  });

  test('one among the enemies lands near their middle, one that finds no enemy on its caster', () => {
    const { fight, enemies, row, make, totems } = givenTotems({ q_posType: TotemPlace.AmongEnemies });
    // Twenty totems are put up, and none may lie more than 5 from the middle (2, 12) on either
    // axis.
    for (let i = 0; i < 20; i++) make();
    expect(
      totems().filter(totem => Math.abs(totem.getX() - 2) > 5 || Math.abs(totem.getZ() - 12) > 5),
    ).toEqual([]);

    // The old totems have to go first, or they would be counted among the three expected below.
    fight.field.getPlayerManager().clearAllTotem();
    for (const enemy of enemies) fight.field.getPlayerManager().removePlayer(enemy);
    // Walks through the place types by number, from FarthestEnemy to RandomEnemy. The order of the
    // enum matters: a new value between the two would add a fourth totem.
    for (row.q_posType = TotemPlace.FarthestEnemy; row.q_posType <= TotemPlace.RandomEnemy; row.q_posType++)
      make();
    expect(totems().map(placeOf)).toEqual([
      [0, 0],
      [0, 0],
      [0, 0],
    ]);
  });

  test('none is put up for a caster who has left, since nobody would take it down', () => {
    const { caster, make } = givenTotems({ q_lastTime: 0 });
    caster.onDelete();
    // Watched only from here on, so that whatever joined the update loop while the field was set
    // up does not count.
    const joins = vi.spyOn(UpdateCore.Instance, 'add');
    make();
    expect(joins).not.toHaveBeenCalled();
  });

  // 2000 ms at an interval of 500 make four strikes; an interval of 0 means a single one.
  test.each([
    [500, 'BBBB'],
    [0, 'B'],
  ])('with an interval of %i one strikes %s in its two seconds', (q_interval, expected) => {
    const { row, make, totems, until, struck } = givenTotems({
      q_posType: TotemPlace.NearestEnemy,
      q_interval,
    });
    // Object.assign returns the attack event itself, so its radius is changed and its ID read in
    // one go. With a radius of 3 only the nearest enemy is struck, as the next one stands 10 away
    // from him.
    row.q_atkID = Object.assign(D3Util.collectAtkEvent(1001, 105)[0], { q_radius: 3 }).q_id;
    make();
    expect(until(() => !totems().length)).toBeCloseTo(2000, -2);
    expect(struck()).toBe(expected);
  });
});
