/*
 * Runs the script commands through real script text inside a fight that stands still. Each case
 * holds the script, an optional setup, a reading of the fight and the value expected from it.
 * Every describe block hands one command module to testScripts together with its cases. Fighters
 * a, b and c are one team and x, y and z the other, with the script's status belonging to a.
 * Chance is fixed with draws, and time moves only where a reading passes it to the timed statuses.
 */
import { describe, vi } from 'vitest';
import {
  Buff,
  buffsOn,
  dataOf,
  HP,
  lost,
  type ScriptCase,
  SKILL,
  type StillFight,
  setAttributes,
  slideOf,
  testScripts,
} from '../../../../test/givenStillFight';
import { JQ_Map } from '../../../framework/jqMap';
import { SkillInfo } from '../../../protocol/godRecords';
import type { SummonTotem } from '../../companions/summonTotem';
import { D3ActionName } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { PassiveSkill } from '../control/passiveSkill';
import { FightFunc } from '../damage/fightFunc';
import { getPlayerValue } from '../statuses/conditions';
import * as checks from './checks';
import * as composite from './composite';
import * as effects from './effects';
import * as events from './events';
import * as lists from './lists';
import * as moves from './moves';
import * as owner from './owner';
import * as summons from './summons';

const list = (s: StillFight) => s.names(s.status.m_playerList);
const tags = (s: StillFight) => s.a.getFightData().selfTagCounter;
/**
 * Fixes the owner's tag count and the next random draw together, since the tag checks depend on
 * both.
 */
const tagged = (count: number, draw: number) => (s: StillFight) => {
  s.a.getFightData().selfTagCounter = count;
  s.draws(draw);
};
const placeOf = (fighter: Player3D) => [fighter.getX(), fighter.getZ()];
const actionOf = (fighter: Player3D) => fighter.motion.getStateMachine()!.getAction()?.getName();
/**
 * Reads the slides that wait in a fighter's queue, each as x, z, speed and time. slideOf, by
 * contrast, reads the slide under way.
 */
const queuedSlides = (...fighters: Player3D[]) =>
  fighters.map(one =>
    one.comSlideAction.list.map(to => [to.slideToX, to.slideToZ, to.m_speedFactor, to.m_time]),
  );
/**
 * Only the two coordinates are supplied, so a command that reads more of a totem needs a fuller
 * stand here.
 */
const totemAt = (x: number, z: number) => (s: StillFight) =>
  vi
    .spyOn(s.a.getTotemManager(), 'getTotemListByIndex')
    .mockReturnValue([{ getX: () => x, getZ: () => z } as SummonTotem]);
/**
 * Wraps a reading so that the owner's timed statuses first advance by the given milliseconds in
 * one step. With 2999 a delay of 3000 is still running, and with 3000 it has ended.
 */
const later =
  <T>(ms: number, read: (s: StillFight) => T) =>
  (s: StillFight) => {
    for (const timed of dataOf(s.a).timeStatusList) timed.onUpdate(ms);
    return read(s);
  };

// A collecting command replaces the list instead of adding to it: collecting self and then the
// target leaves only x. That holds when nothing is found, too, so the cases that collect self
// first and then expect an empty list show that the old content went.
describe('the working list', () => {
  // Sort 1 puts the owner last, sort 2 puts it first, and sort 3 puts the pet b last. In the HP
  // sort x has 1 HP and falls behind y and z, which is why y is the one stored as the special
  // target.
  testScripts(lists, [
    ['{collectSelf}', null, list, 'a'],
    ['{collectSelf,collectTarget}', null, list, 'x'],
    ['{collectSkillTarget}', s => (s.skill.q_skill_target = 13), list, 'y'],
    ['{collectAllTeammate,sortTargetSpecial:1}', null, list, 'bca'],
    ['{collectAllTeammate,sortTargetSpecial:1,sortTargetSpecial:2}', null, list, 'abc'],
    ['{collectAllTeammate,sortTargetSpecial:3}', s => (s.b.getFightData().isPetBB = true), list, 'acb'],
    ['{collectAllTarget,sortTargetByHpPerTop}', s => s.x.health.setHp(1), list, 'yzx'],
    ['{collectAllTarget,excludeConcealSuccess}', null, list, 'xyz'],
    [
      '{collectAllTarget,sortTargetByHpPerTop,setListFirstToSp1Target}',
      s => s.x.health.setHp(1),
      s => s.names([s.a.targets.getSp1Target()]),
      'y',
    ],
    [
      '{collectAllTarget,elementFilterParamList:2|3,filterListByElement}',
      s => setAttributes(s.y, { getElement: 3 }),
      list,
      'y',
    ],
    [
      '{collectAllTarget,jobFilterParamList:9,filterListByJob}',
      s => setAttributes(s.z, { getJob: 9 }),
      list,
      'z',
    ],
    // z stands exactly on the edge
    [
      '{collectTargetRectangle:20|8}',
      s => vi.spyOn(s.fight.field.getDragonFightManager(), 'getDragonBeginX').mockReturnValue(14),
      list,
      'xy',
    ],
    [
      '{collectTargetRectangle:90|6}',
      s => vi.spyOn(s.fight.field.getDragonFightManager(), 'getDragonBeginX').mockReturnValue(14),
      list,
      'xz',
    ],
    ['{setCollectTargetType:1,setCollectTargetRange:5,collectTeammateWithParam}', null, list, 'ab'],
    ['{collectSelf,setCollectTargetType:2,setCollectTargetRange:5,collectTeammateWithParam}', null, list, ''],
    [
      '{setCollectTargetType:1,setCollectTargetRange:3,collectEnemyWithParamCenterOfTotem}',
      totemAt(24, 1),
      list,
      'z',
    ],
    [
      '{collectSelf,setCollectTargetType:1,setCollectTargetRange:99,collectEnemyWithParamCenterOfTotem}',
      null,
      list,
      '',
    ],
  ]);
});

// Each check is followed by collectSelf, so a list holding a means that the group went on and an
// empty one that the check ended it.
describe('checks', () => {
  // Range 13 holds more friends than foes and range 16 as many of each, so with b dead the same 16
  // holds more foes. For the tags, 3 is still within the limit and leaves the counter alone, while
  // 4 fails even on a draw of 0 and resets it. The draw of 0.5 equals a chance of 5000 in 10000
  // and passes. Tag 7 lies beyond the two chances given and uses the last, 5000; tag 0 uses 1000
  // and fails.
  testScripts(checks, [
    ['{checkNearMoreFriends:13,collectSelf}', null, list, 'a'],
    ['{checkNearMoreFoes:13,collectSelf}', null, list, ''],
    ['{checkNearMoreFoes:16,collectSelf}', s => s.b.health.setHp(0), list, 'a'],
    ['{checkNearAsMany:16,collectSelf}', null, list, 'a'],
    ['{checkDaiAnNaPF1:5000|3,collectSelf}', tagged(3, 0.5), s => [list(s), tags(s)], ['a', 3]],
    ['{checkDaiAnNaPF1:5000|3,collectSelf}', tagged(4, 0), s => [list(s), tags(s)], ['', 0]],
    ['{checkGuanYuSp1Use:1000|5000,collectSelf}', tagged(7, 0.5), list, 'a'],
    ['{checkGuanYuSp1Use:1000|5000,collectSelf}', tagged(0, 0.5), list, ''],
  ]);
});

// Two cure cases meet in one script here: 2000 of 10000 of the 5000 counted damage is 1000, healed
// in full the first time and halved to 500 the second, on top of the 1 HP left. The event's cutHp
// starts at 1000, and three hits of 1000 reported through onMakeInjure bring it to 4000.
describe('damage, statuses and buffs', () => {
  // Gives the owner skill 11 at a chosen level. Level 2 picks the second buff of the list, while
  // level 0 and level 3, for which the list has no entry, give none.
  const level = (value: number) => (s: StillFight) => {
    s.a.identity.getGodInfo()!.skills = [Object.assign(new SkillInfo(), { mid: 11, level: value })];
  };
  // Shared with the case that reads it, because the script adds to the map it is handed. Both
  // additions go under one key, so 300 and 200 come out as a single 500.
  const addedTime = new JQ_Map<string, number>();
  // Damage by distance is 125 for 5000 and 48: a quarter of 500. Attack gained per teammate of the
  // same element counts the owner, so three times 300 is cut to the limit of 700, and with c
  // changed two remain for 600. A buff chance of 4000 fails on a draw of exactly 0.4, unlike the
  // tag checks, where an equal draw passes. In the anger cases the amount leaves a and reaches x,
  // and never exceeds what a has: 120 of the 300 asked for.
  testScripts(effects, [
    ['{injureByDistance:10000|10}', null, s => lost(s.x), [1000]],
    ['{injureByDistance:5000|48}', null, s => lost(s.x), [125]],
    ['{injureByDistance:10000|0}', null, s => lost(s.x), [1000]],
    ['{doStatusWithSelf:201}', s => s.a.health.setHp(1), s => s.a.health.getHp(), 1001],
    [
      '{collectAllTarget,doStatusWithTarget:101}',
      s => (s.status.onMakeInjure = amount => (s.event.cutHp += amount)),
      s => [lost(s.x, s.y, s.z), s.event.cutHp],
      [[1000, 1000, 1000], 4000],
    ],
    ['{collectAllTarget,doStatusWithTarget:101}', s => (s.skill.q_conditionP = 0), s => lost(s.x), [0]],
    [
      '{setCureDecrease:1|5000,injureOtherCounterToCureSelfDecrease:2000,injureOtherCounterToCureSelfDecrease:2000}',
      s => [s.a.health.setHp(1), (s.a.getFightData().injureOtherCounter = 5000)],
      s => s.a.health.getHp(),
      1 + 1000 + 500,
    ],
    [
      '{addAttackUpRateWithSameElementTeammate:300|5000}',
      s => setAttributes(s.c, { getElement: 2 }),
      s => s.status.getResult()?.attackUpRate,
      600,
    ],
    ['{addAttackUpRateWithSameElementTeammate:300|700}', null, s => s.status.getResult()?.attackUpRate, 700],
    ['{immuneBuffType:1000|3000}', null, s => s.status.getResult()?.immuneBuffTyps, [1000, 3000]],
    [
      '{collectTarget,useBuffCount:3,useBuffToList:14|1}',
      null,
      s => [buffsOn(s.x), s.x.getBuffManager()!.getBuff(Buff.Stacking)!.getOverlap()],
      [[[14, 1]], 3],
    ],
    ['{collectTarget,useBuffProbability:4000,useBuffToList:1}', s => s.draws(0.4), s => buffsOn(s.x), [[]]],
    ['{collectTarget,useBuffToListOnSkillLv:11|1|2}', level(2), s => buffsOn(s.x), [[2]]],
    ['{collectTarget,useBuffToListOnSkillLv:11|1|2}', level(3), s => buffsOn(s.x), [[]]],
    ['{collectTarget,useBuffToListOnSkillLv:11|1|2}', level(0), s => buffsOn(s.x), [[]]],
    ['{collectTarget,dispelList}', s => [s.give(1, s.x), s.give(Buff.Debuff, s.x)], s => buffsOn(s.x), [[1]]],
    [
      '{addBuffTime:300,addBuffTime:200}',
      s => s.status.add901ParamMapValue('buffAddTimeDic', addedTime),
      () => addedTime.values(),
      [500],
    ],
    [
      '{stealRandomEnemyAnger:300}',
      s => [s.draws(0), s.a.anger.setSp(120)],
      s => [s.x.anger.getSp(), s.a.anger.getSp()],
      [120, 0],
    ],
    [
      '{stealRandomEnemyAnger:300}',
      s => [s.draws(0), s.a.anger.setSp(500)],
      s => [s.x.anger.getSp(), s.a.anger.getSp()],
      [300, 200],
    ],
  ]);
});

// These commands write to the event that set the status off, so most cases read the event's fields
// afterwards instead of the fighters.
describe('the triggering event', () => {
  // Puts buff 1 from b on x and makes it the event's buff. The flag tells whether that buff itself
  // came by infection.
  const buffOnX = (isFromInfect: boolean) => (s: StillFight) => {
    s.give(1, s.x, s.b);
    const buff60 = Object.assign(s.x.getBuffManager()!.getBuff(1)!, { isFromInfect });
    Object.assign(s.event, { buffUser60: s.b, buffTarget60: s.x, buff60 });
    s.draws(0);
  };
  // One mock for the whole block. Its calls are not cleared between cases, so a second case using
  // it would also see the first one's call.
  const bullet = { addLife: vi.fn() };
  const spread = (s: StillFight) => s.y.getBuffManager()!.getBuff(1);
  // An infected copy keeps b as its user and is marked, and a marked buff spreads no further,
  // which stops endless infection. With paramEx null there is no event, and both commands leave
  // the fighters alone. Against three enemies the table has no entry for 3, so the one for 2
  // applies: 3333 of 10000 of 1000 is 333. A table that starts at 4 changes nothing, and one with
  // a number left over reports an error and keeps the 1000.
  testScripts(events, [
    [
      '{blockThisBuff,blockThisCure}',
      null,
      ({ event }) => [event.buffEffective, event.canBeCure, event.canBeAddSp],
      [false, false, true],
    ],
    [
      '{blockThisMainTarget,addThisBuffTime:500,addThisBuffTime:250,setThisPhantomLearnGodSkill:1}',
      null,
      ({ event }) => [
        event.exchangeCanBeForMainTarget,
        event.outputAddBuffTime,
        event.outputPhantomLearnGodSkill,
      ],
      [false, 750, 1],
    ],
    ['{addThisBulletLife:2}', ({ event }) => (event.bullet = bullet), () => bullet.addLife.mock.calls, [[2]]],
    [
      '{blockThisStrike,blockThisAddSp}',
      null,
      ({ event }) => [event.beStrikeEffective, event.canBeAddSp],
      [false, false],
    ],
    [
      '{infectBuff}',
      buffOnX(false),
      s => [spread(s)!.isFromInfect, s.names([spread(s)!.getUser()])],
      [true, 'b'],
    ],
    ['{infectBuff}', buffOnX(true), s => buffsOn(s.y, s.z), [[], []]],
    ['{transferThisInjureToRandomTarget}', s => s.draws(0), s => [lost(s.x), s.event.cutHp], [[1000], 1000]],
    [
      '{transferThisInjureToRandomTarget,infectBuff}',
      s => s.status.addStatusParam('paramEx', null),
      s => lost(s.x, s.y, s.z),
      [0, 0, 0],
    ],
    ['{setThisInjurePerWithEnemyNum:1|5000|2|3333|4|100}', null, s => s.event.cutHp, 333],
    ['{setThisInjurePerWithEnemyNum:4|100}', null, s => s.event.cutHp, 1000],
    ['{setThisInjurePerWithEnemyNum:1|5000|2}', null, s => [s.event.cutHp, s.takeErrors().length], [1000, 1]],
  ]);
});

// Several of these commands only start a timed status, so their cases read through later().
describe('the owner', () => {
  // One bit for each skill: SP1 is 1, SP2 is 2 and SP3 is 4. Using the first and third gives 5,
  // and resetting the first after using the first two leaves 2.
  const bits = (s: StillFight) => s.a.getFightData().triggerBitOnce;
  const standing = (s: StillFight) => [s.a.getFightData().thanatosis, s.a.health.getHp()];
  // Feigned death lasts to the full 3000 ms with 0 HP and then ends with the 2500 HP named in the
  // script. The variant on anger turns 600 anger into 6000 HP. The later anger cut takes 250 from
  // 600 after 100 ms and leaves 350. Cure decreases are read in pairs, so 1|5000|3|100 stores 5000
  // and 100.
  testScripts(owner, [
    ['{useOnceSp1,useOnceSp3}', null, bits, 5],
    ['{useOnceSp1,useOnceSp2,resetSp1Trigger}', null, bits, 2],
    ['{forceUseOnceSp2}', null, later(0, s => actionOf(s.a)), D3ActionName.SP2],
    [
      '{resetPassiveSkillTriggerTime:700}',
      s => s.a.getCPU()!.addPassiveSkill(new PassiveSkill(s.skill, s.a)),
      s => s.a.getCPU()!.getPassiveSkill(SKILL)!.nextTriggerTime,
      700,
    ],
    ['{addSelfTag,addSelfTag:2}', null, tags, 3],
    ['{setCureDecrease:1|5000|3|100}', null, s => dataOf(s.a).cureDecreaseMap.values(), [5000, 100]],
    [
      '{delayInjure:1}',
      null,
      s => [FightFunc.handlePlayerBeInjure(s.a, 1000, s.x, 1, false), lost(s.a)],
      [500, [500]],
    ],
    ['{feignDeath:3000|2500}', s => s.a.health.setHp(0), later(2999, standing), [true, 0]],
    ['{feignDeath:3000|2500}', s => s.a.health.setHp(0), later(3000, standing), [false, 2500]],
    [
      '{feignDeathOnAnger:100}',
      s => [s.a.anger.setSp(600), s.a.health.setHp(0)],
      later(100, standing),
      [false, 6000],
    ],
    ['{cutSelfAngerLater:100|250}', s => s.a.anger.setSp(600), later(100, s => s.a.anger.getSp()), 350],
    ['{useBuffToSelfLater:100|2}', null, later(100, s => buffsOn(s.a)), [[2]]],
  ]);
});

// Expected slides read as x, z and speed. A fighter with the unmovable buff must get neither a
// slide nor a queued one.
describe('forced moves', () => {
  const shooter = (range: number) => (s: StillFight) => {
    s.draws(0);
    s.a.targets.setTarget(s.x);
    // Replaces the range for this fighter alone, so the case does not depend on the attributes it
    // was built with.
    s.a.mind.getAttackRange = () => range;
  };
  // Stands x at an offset of 2 and 1 from the owner, who is sliding to 10, 0 at speed 7. The moves
  // that follow the owner are measured against these numbers.
  const sliding = (s: StillFight) => {
    s.x.setPosition(2, 0, 1);
    s.a.motion.beginSlideUpdate(10, 0, 7, true);
  };
  const unmovable = (name: 'x' | 'y') => (s: StillFight) => s.give(Buff.Unmovable, s[name]);
  // Without a radius, or with 0, the target goes to 3 from the owner, and without a set speed it
  // moves at 90. Special 1 keeps the offset, so x goes to 10 + 2 and 1; special 2 stretches it by
  // half, to 10 + 3 and 1.5; both take the owner's speed of 7. Near a totem at 6 a radius of 2
  // brings x to 8, and without a totem nothing is queued.
  testScripts(moves, [
    ['{flashToBestShootPos}', shooter(6), s => placeOf(s.a).map(Math.round), [6, -2]],
    ['{flashToBestShootPos}', shooter(3), s => placeOf(s.a), [0, 0]],
    [
      '{flashToBestShootPos}',
      s => {
        shooter(6)(s);
        // One slide under way and one waiting in the queue: the flash has to drop both, or the
        // owner would glide off from its new place.
        s.a.motion.beginSlideUpdate(10, 0, 7, true);
        FightFunc.addSingleSlideAction(s.a, 3, 0, 7, 400);
      },
      s => [slideOf(s.a), queuedSlides(s.a)],
      [null, [[]]],
    ],
    ['{forceMoveTargetToSelfRound:5}', null, s => slideOf(s.x), [5, 0, 90]],
    ['{forceMoveTargetSpeed:20,forceMoveTargetToSelfRound}', null, s => slideOf(s.x), [3, 0, 20]],
    ['{forceMoveTargetToSelfRound:5}', unmovable('x'), s => slideOf(s.x), null],
    [
      '{collectAllTarget,addMoveActionToSelfRound:0|400}',
      unmovable('y'),
      s => queuedSlides(s.x, s.y, s.z),
      [[[3, 0, 90, 400]], [], []],
    ],
    [
      '{collectTarget,addMoveActionToTotem:2|400}',
      totemAt(6, 0),
      s => queuedSlides(s.x),
      [[[8, 0, 90, 400]]],
    ],
    ['{collectTarget,addMoveActionToTotem:2|400}', null, s => queuedSlides(s.x), [[]]],
    ['{forceMoveTargetSpecial:1}', sliding, s => slideOf(s.x), [12, 1, 7]],
    ['{forceMoveTargetSpecial:2}', sliding, s => slideOf(s.x), [13, 1.5, 7]],
    ['{forceMoveTargetSpecial:3}', sliding, s => slideOf(s.x), null],
    ['{strikeupTarget}', null, s => actionOf(s.x), D3ActionName.STRIKEUP],
    [
      '{collectAllTarget,strikeupList}',
      unmovable('y'),
      s => [s.x, s.y, s.z].map(one => actionOf(one) === D3ActionName.STRIKEUP),
      [true, false, true],
    ],
  ]);
});

// Helpers here look up what a script has summoned, since the new fighters are not among the six
// the fight begins with.
describe('pets, phantoms and the dead', () => {
  const pets = (s: StillFight) => s.a.getBBManager().getAllBBPlayer();
  const phantoms = (s: StillFight) =>
    s.a
      .getPhantomManager()
      .getAll()
      .map(phantom => phantom.getPlayer()!);
  // Makes the phantoms with a script of their own before the tested one runs. With 100 as their
  // greatest HP, 40 and 70 are also their shares in percent, and the second one stands at 2, 5.
  const twoPhantoms = (s: StillFight) => {
    s.status.doScript('{makePhantom:2}');
    phantoms(s).forEach((phantom, i) => {
      phantom.health.getHpMax = () => 100;
      phantom.health.setHp([40, 70][i]);
      phantom.setPosition(i + 1, 0, 5);
    });
  };
  // A revived fighter is found by the id of the one it came from, here c, and has to be alive,
  // which leaves c's own body out.
  const revived = (s: StillFight) =>
    s.fight.field
      .getPlayerManager()
      .getAllPeople()
      .filter(one => one.getFightData().reliveSourcePID === s.c.pID && !one.isDie());
  // A count of 0 still makes one pet or phantom, so 0 with one extra phantom gives two. A count
  // that is no number breaks the command off and makes none, and so does a dead owner. The owner
  // takes 0.7 of full HP and the place 2, 5 from the phantom with the larger share; without
  // phantoms it returns to the saved 1, 2. Reviving twice yields a single fighter, as c can be
  // used once, and with nobody dead it yields none.
  testScripts(summons, [
    ['{bbModelID:107,makeBB:0}', null, s => pets(s).length, 1],
    [
      '{bbModelID:107,bbSkillLv:4,makeBB:3}',
      null,
      s => pets(s).map(pet => pet.getFightData().bbSkillLv),
      [4, 4, 4],
    ],
    ['{bbModelID:107,makeBB:many}', null, s => pets(s).length, 0],
    ['{bbModelID:107,makeBB:1}', s => s.a.health.setHp(0), s => pets(s).length, 0],
    [
      '{bbModelID:107,bbSkillLv:4,addSelfTag:2,makeBBSelfTagNum}',
      null,
      s => pets(s).map(pet => pet.getFightData().bbSkillLv),
      [1, 1],
    ],
    ['{bbModelID:107,makeBBSelfTagNum}', null, s => pets(s).length, 0],
    [
      '{phantomHpPer:3000,makePhantom:0}',
      s => dataOf(s.a).extraPhantomNumMap.set(SKILL, 1),
      s => phantoms(s).map(one => one.health.getBaseHpMax()),
      [3000, 3000],
    ],
    [
      '{makeTargetPhantom}',
      null,
      s => phantoms(s).map(one => [one.teamID, one.identity.getGodInfo() === s.x.identity.getGodInfo()]),
      [[1, true]],
    ],
    ['{setSelfHpSpecialType1}', twoPhantoms, s => s.a.health.getHp(), 0.7 * HP],
    ['{flashToSpecialPosType1}', twoPhantoms, s => placeOf(s.a), [2, 5]],
    [
      '{flashToSpecialPosType1}',
      s => [s.a.setPosition(1, 0, 2), s.status.doScript('{saveSelfPos}'), s.a.setPosition(5, 0, 5)],
      s => placeOf(s.a),
      [1, 2],
    ],
    [
      '{saveSelfPos,setSelfHpSpecialType1,randomReliveWithHp:100}',
      null,
      s => [lost(s.a), revived(s)],
      [[0], []],
    ],
    [
      '{reliveSp:300,buffEffectID1:2,randomReliveWithHp:100,randomReliveWithHp:100}',
      s => FightFunc.dragonKill(s.x, s.c),
      s =>
        revived(s).map(one => [
          one.health.getHp(),
          one.anger.getSp(),
          placeOf(one),
          one.getBuffManager()!.hasBuff(2),
          getPlayerValue(one, 'limitReliveCount'),
        ]),
      [[101, 300, [-20, 0], true, 1]],
    ],
  ]);
});

describe('hallows and dragons', () => {
  const enemyBuffs = (s: StillFight) => buffsOn(s.x, s.y, s.z);
  const dead = (s: StillFight) => s.names([s.x, s.y, s.z].filter(one => one.isDie()));
  // Called in the setup and again in the reading. The second call has to give back the spy already
  // in place, with the call that the script made.
  const areas = (s: StillFight) => vi.spyOn(s.fight.field.getDragonFightManager(), 'addHolyArea');
  // SW1 moves buffs 1 and 2 from x to the owner but leaves the debuff, adds a layer of 14 for each
  // one taken, and gives 5 to y and z, who had nothing to take. Long2 kills below 3000 HP only, so
  // 2999 dies and 3000 lives. Long4 passes from y to z to x and loses 2000 of 10000 of the first
  // hit at each step: 1000, 800, 600. Buff 1 on x names z, the fighter hit just before, as its
  // user.
  const cases: ScriptCase[] = [
    [
      '{collectAllTarget,compositeP1:10000,compositeP2:5,compositeP3:14,compositeSW1}',
      s => [s.give(1, s.x), s.give(2, s.x), s.give(Buff.Debuff, s.x), s.draws(0)],
      s => [buffsOn(s.a), enemyBuffs(s), s.a.getBuffManager()!.getBuff(Buff.Stacking)!.getOverlap()],
      [[[1, 14, 2]], [[12], [5], [5]], 2],
    ],
    ['{collectAllTarget,compositeP1:0,compositeP2:5,compositeSW1}', null, enemyBuffs, [[], [], []]],
    ['{compositeP1:12,compositeP2:3,compositeSW3}', null, s => buffsOn(s.a, s.b, s.y), [[3], [], []]],
    ['{compositeSW1,compositeSW3}', null, s => buffsOn(s.a), [[]]],
    [
      '{compositeLong1:1|2}',
      areas,
      s => areas(s).mock.calls.map(([area]) => [area.x, area.range, area.lifeTime, area.buffIDList]),
      [[12, 50, 3000, [1, 2]]],
    ],
    [
      '{compositeLong2:3000|1|2|3}',
      s => [s.x.health.setHp(2999), s.y.health.setHp(3000)],
      s => [dead(s), buffsOn(s.y)],
      ['x', [[2, 1]]],
    ],
    [
      '{compositeLong3:1|1|2}',
      s => s.draws(0),
      s => [dead(s), enemyBuffs(s)],
      [
        '',
        [
          [1, 2],
          [1, 2],
          [1, 2],
        ],
      ],
    ],
    ['{compositeLong3:10001|1|2}', s => s.draws(0.99999), s => [dead(s), buffsOn(s.x)], ['z', [[]]]],
    [
      '{compositeLong4:10000|2000|1|2|3|4}',
      s => s.give(2, s.z),
      s => [
        lost(s.y, s.z, s.x),
        buffsOn(s.y, s.z, s.x),
        s.names([s.x.getBuffManager()!.getBuff(1)!.getUser()]),
      ],
      [
        [1000, 800, 600],
        [
          [2, 4],
          [2, 3, 4, 1],
          [2, 4, 1],
        ],
        'z',
      ],
    ],
  ];
  // The cases stand in a typed constant of their own, which checks their shape where they are
  // written.
  testScripts(composite, cases);
});
