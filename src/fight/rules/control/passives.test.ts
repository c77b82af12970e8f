/*
 * Checks which events set off a fighter's passive skills, in what order the consequences follow,
 * and what the skills do to the fighters of a small ring. The first tables replace a passive's
 * consequences by letters, raise one hook and compare the resulting string. The cases after them
 * leave the passive whole, let time pass or blows fall, and read lost life, anger or attack.
 * Further tables cover the choice of targets, resistance, the learning of skills and the choice
 * between a normal attack and a big skill. Each case builds its own ring, so cool-downs and
 * used-up limits don't carry over from one to the next.
 */
import { describe, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { attack, dice, fix, givenRing, lost, type Ring, wear } from '../../../../test/givenRing';
import { WSTimer } from '../../../d3/core/wsTimer';
import { q_skin } from '../../../data/config/godLookTables';
import { q_sign_break } from '../../../data/config/holyLand/constellationTables';
import { SkillInfo } from '../../../protocol/godRecords';
import { GameCenter } from '../../entry/gameCenter';
import { BIG_SKILL_GAME_SPEED } from '../../fighter/bigSkill';
import { SkillParamEx } from '../damage/hitRecords';
import type { SkillRow } from '../rows';
import type { BaseCPU } from './baseCPU';
import { CPUBaseTS, NextSkillParam } from './cpuBaseTS';
import { FightSkillUtil } from './fightSkillUtil';

/**
 * Main effects picked for their outcome alone: in the table of steps, a passive with the first is
 * expected to succeed and one with the second to fail. Only the success or failure matters there,
 * not what the effect would do.
 */
const SUCCEEDS = 100;
const FAILS = 801;

/** Fighter a knows skill 1; the other rows are there for it to name. */
function knowing(skill: Partial<SkillRow>, ...more: Partial<SkillRow>[]) {
  // The given fields come after `q_id: 1`, so a skill that brought its own id would replace it,
  // and the learning of skill 1 below would miss it. Further rows must bring ids of their own.
  const ring = givenRing({
    team1: 2,
    team2: 2,
    skills: [{ q_id: 1, ...skill }, ...more],
    buffs: [{ q_id: 1 }],
  });
  // The controller is taken from fighter a, so in the tables `a` is the passive's owner,
  // `team1[1]` a teammate and `b` an enemy.
  const cpu = ring.a.getCPU()!;
  cpu.learnPassiveSkill(1, true);
  return { ...ring, cpu, passive: cpu.getPassiveSkill(1)! };
}

/** What a hook does with a passive, as letters: R runs it, then Team limit, Low skills, Cool-down, Use. */
function traced(condition: string, q_main_effect: number) {
  // "23/1" gives condition 23 with target 1; a plain "25" gives an empty target. The skills 1 and
  // 5 go with every condition, which is why using skill 5 sets off condition 9 and using skill 7
  // does not.
  const [q_condition, q_condition_target = ''] = condition.split('/');
  const ring = knowing({ q_condition, q_condition_target, q_main_effect, q_conditionskill: '1;5' });
  // An object and not a bare string, because the letters are added after this function has
  // returned; a returned string would stay empty.
  const trace = { steps: '' };
  const note = (letter: string) => () => {
    trace.steps += letter;
  };
  // A passive keeps one status for the whole fight, so wrapping this one catches each later
  // evaluation.
  const status = ring.passive.getStatus();
  // Bound before the property is replaced. Calling `status.extra()` from within the wrapper would
  // call the wrapper again without end. The true evaluation still has to run, since it decides
  // whether the passive succeeds.
  const extra = status.extra.bind(status);
  status.extra = () => {
    note('R')();
    extra();
  };
  // These stand on the instance and hide the class's methods, so a C or U is written down but
  // starts no cool-down and counts no use. A second letter in one trace is therefore not held back
  // by the first.
  Object.assign(ring.passive, { enterCD: note('C'), addCount: note('U') });
  // With this replaced, the additions themselves do not run; L shows only that the hook asked for
  // them.
  Object.assign(ring.cpu, { _handleSkillLow: note('L') });
  ring.fight.skillLimits.cutTeamSkillLimit = note('T');
  return { ...ring, trace };
}

/**
 * A hit of 100 unless the case says otherwise. Cases add just the fields by which a hook tells
 * hits apart, such as a normal attack, the kind of skill or damage from a buff.
 */
const event = (fields: Partial<SkillParamEx> = {}) => new SkillParamEx({ cutHp: 100, ...fields });
/**
 * The hooks around death are raised directly, without a blow, so the fighter's life has to be put
 * to 0 by hand first. With life left, condition 23/1 does not fire, as the near misses show.
 */
const atZero = (fighter: Ring['a']) => {
  fighter.health.setHp(0);
  return fighter;
};
/**
 * Gets the whole ring besides the controller, so that a row can name the other fighters or let
 * time pass.
 */
type Raise = (cpu: BaseCPU, ring: Ring) => unknown;

// "code/condition target"; what keeps it from firing; its steps on success and on failure
describe.each<[codes: string, heeds: string, success: string, failure: string, Raise]>([
  ['13', '', 'RTL', 'R', cpu => cpu.onBeginFight()],
  ['25', '', 'RL', 'RL', cpu => cpu.onUpdate(33)],
  ['45', 'cool', 'RLC', 'R', cpu => cpu.onUpdate(33)],
  ['9 24', 'cool', 'RTLC', 'R', (cpu, { b }) => cpu.onUseSpecifiedSkill(5, b, null)],
  ['17/2', 'cool', 'RLC', 'R', cpu => cpu.onUseSPSkillPre(2)],
  ['8/1', 'cool', 'RTLC', 'R', (cpu, { b }) => cpu.onUseBigSkill(b)],
  ['31/1', 'cool', 'RTLC', 'R', (cpu, { b }) => cpu.onUseBigSkillOnlyOnce(b)],
  ['88', 'cool', 'RTLC', 'R', (cpu, { b }) => cpu.onSeePeopleUseBigSkill(b)],
  ['99', 'cool', 'RTLC', 'R', (cpu, { a }) => cpu.onSeePeopleUseBigSkill(a)],
  ['65', 'cool', 'RTLC', 'R', (cpu, { b }) => cpu.onUseBigSkillToTarget(b)],
  [
    '22 28',
    'cool uses',
    'RLCU',
    'R',
    (cpu, { b }) => cpu.onPrepareToCutTargetHp(b, event({ isNormalAttack: true })),
  ],
  [
    '22 36',
    'cool uses',
    'RLCU',
    'R',
    (cpu, { b }) => cpu.onPrepareToCutTargetHp(b, event({ useSkillEnum: 5 })),
  ],
  [
    '21 27',
    'cool uses',
    'RLCU',
    'R',
    (cpu, { b }) => cpu.onPrepareToCutHp(b, event({ isNormalAttack: true })),
  ],
  ['21 32 81', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onPrepareToCutHp(b, event({ useSkillEnum: 7 }))],
  [
    '21 75',
    'cool uses',
    'RLCU',
    'R',
    (cpu, { b }) => cpu.onPrepareToCutHp(b, event({ useSkillEnum: 4, isBuffInjure: true })),
  ],
  ['87 90', 'cool uses', 'RLCU', 'R', (cpu, { a, b }) => cpu.onSeePeoplePrepareToCutTargetHp(a, b, event())],
  ['98', 'cool uses', 'RLCU', 'R', (cpu, { a, b }) => cpu.onSeePeoplePrepareToCutTargetHp(b, a, event())],
  ['69', '', 'R', 'R', (cpu, { b }) => cpu.onPeoplePrepareToBeBuffCutHp(b, event())],
  ['83', 'cool uses', 'RLCU', 'R', cpu => cpu.onStep2ToCutHp(event())],
  [
    '3 6',
    'cool uses',
    'RULC',
    'R',
    (cpu, { b, pass }) => [cpu.onBeInjurePassiveSkill(b, 1), (cpu.onUpdate = () => {}), pass(33)],
  ],
  ['47', 'cool uses', 'RULC', 'R', (cpu, { a }) => cpu.onSeePeopleBeInjure(a)],
  ['67', 'cool uses', 'RTLCU', 'R', cpu => cpu.onCutHpPerEvent(2500)],
  ['51', 'cool uses', 'RTLCU', 'R', cpu => cpu.onAddSpEvent(2000)],
  ['5 43', 'cool', 'RC', 'RC', (cpu, { b }) => cpu.onCritTarget(b, 1)],
  ['39', 'cool uses', 'RULC', 'R', (cpu, { a, b }) => cpu.onSeePeopleCritOther(b, a)],
  ['38 39', 'cool uses', 'RULC', 'R', (cpu, { team1, b }) => cpu.onSeePeopleCritOther(b, team1[1])],
  ['86', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onBounceBulletHit({ addLife() {} }, b)],
  ['72', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onPrepareAddSpFromAttack(b, event())],
  ['71', 'cool', 'RLC', 'R', cpu => cpu.onSelfSpLessOrEqual1()],
  ['102', 'cool', 'RC', 'RC', (cpu, { b }) => cpu.onSeePeopleBeAddSp(b, event())],
  ['101', 'cool', 'RC', 'RC', (cpu, { b }) => cpu.onSeePeopleBeCure(b, event())],
  ['82', 'cool', 'RLC', 'R', (cpu, { b }) => cpu.onSeePeopleCureToInjure(b, 5)],
  ['26', '', 'R', 'R', (cpu, { b }) => cpu.onCureOtherOverflow(5, 10, b)],
  ['100', 'cool', 'RC', 'RC', (cpu, { b }) => cpu.onUseBuffToTarget(b, event())],
  ['7', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onPrepareBeAddBuff(b, event())],
  ['34', 'cool', 'RLC', 'R', (cpu, { b }) => cpu.onPrepareToAddBuff(b, event())],
  ['80', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onAlreadyBeAddBuff(b, event())],
  ['74', 'uses', 'RULCU', 'RU', (cpu, { b }) => cpu.onBeDispelOneBuffPre(wear(b, 1))],
  ['64', 'uses', 'RULCU', 'RU', cpu => cpu.onDispelOneBuff()],
  ['29', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onPrepareBeStrike(b, event())],
  ['70', 'cool', 'RLC', 'R', (cpu, { b }) => cpu.onStrikeUpOther(b)],
  ['95', 'cool', 'RLC', 'R', (cpu, { b }) => cpu.onSeePeopleBeStrikeUp(b)],
  ['103', 'cool', 'RC', 'RC', cpu => cpu.onSkillCanBeForMainTarget(event())],
  ['23/1 63/1', 'uses', 'RULCU', 'RU', (cpu, { a }) => cpu.onSeePeoplePrepareToHp0(atZero(a))],
  ['23/5 23/6 23/7', 'uses', 'RU', 'RU', (cpu, { team1 }) => cpu.onSeePeoplePrepareToHp0(atZero(team1[1]))],
  ['53/1', 'uses', 'RULCU', 'RU', (cpu, { a }) => cpu.onSeePeoplePrepareToHp0Level2(atZero(a))],
  ['63/1', 'uses', 'RULCU', 'RU', (cpu, { a }) => cpu.onSeePeoplePrepareToHp0ForDragon(atZero(a))],
  ['96/9', 'cool uses', 'RULC', 'R', (cpu, { b }) => cpu.onSeePeopleDiePre(b)],
  ['10/1 10/5 10/8', 'cool uses', 'RULC', 'R', (cpu, { a }) => cpu.onSeePeopleDie(a)],
  ['10/4 10/8', 'cool uses', 'RULC', 'R', (cpu, { b }) => cpu.onSeePeopleDie(b)],
  ['11/1', 'cool uses', 'RULC', 'R', (cpu, { a, b }) => cpu.onSeePeopleKillPeople(a, b)],
  ['11/2', 'cool uses', 'RULC', 'R', (cpu, { a, b }) => cpu.onSeePeopleKillPeople(b, a)],
  ['97', 'cool uses', 'RULC', 'R', cpu => cpu.onPrepareToMakePhantomLearnGodSkill(event())],
  ['85', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onControlPhantom(b)],
  ['78', 'cool uses', 'RLCU', 'R', (cpu, { b }) => cpu.onPhantomDiePre(b)],
])('condition %s', (codes, heeds, success, failure, raise) => {
  // Builds a new ring for each call, so that one code's letters don't run into another's. The
  // replaced `isCDIng` and `hasCount` also reach `isReady()`, which asks both through `this`.
  function stepsOf(
    code: string,
    effect: number,
    state: Partial<Record<'isCDIng' | 'hasCount', () => boolean>> = {},
  ) {
    const ring = traced(code, effect);
    Object.assign(ring.passive, state);
    raise(ring.cpu, ring);
    return ring.trace.steps;
  }

  it(`takes the steps ${success}, and heeds ${heeds || 'nothing'}`, () => {
    // Each code in the row has to give the success steps; failure, cool-down and limit are tried
    // with the first alone. For "9 24" that means 9 and 24 succeed with RTLC, while just 9 is made
    // to fail.
    const [first] = codes.split(' ');
    for (const code of codes.split(' ')) expect(stepsOf(code, SUCCEEDS), code).toBe(success);
    expect(stepsOf(first, FAILS)).toBe(failure);
    // A passive held back must leave an empty trace, without even an R: the hook has to ask before
    // it evaluates. Where the row does not name the check, the steps have to stay as they were, so
    // heeding too much fails as well as heeding too little.
    expect(stepsOf(first, SUCCEEDS, { isCDIng: () => true })).toBe(heeds.includes('cool') ? '' : success);
    expect(stepsOf(first, SUCCEEDS, { hasCount: () => false })).toBe(heeds.includes('uses') ? '' : success);
  });
});

// Each row differs in one respect from an event that fires: the fighter himself in place of a
// teammate or an enemy, another skill, another target number, life left, or damage that comes from
// a buff.
it.each<[string, Raise]>([
  ['38', (cpu, { a, b }) => cpu.onSeePeopleCritOther(b, a)],
  ['88', (cpu, { a }) => cpu.onSeePeopleUseBigSkill(a)],
  ['8/2', (cpu, { b }) => cpu.onUseBigSkill(b)],
  ['9', (cpu, { b }) => cpu.onUseSpecifiedSkill(7, b, null)],
  ['81', (cpu, { b }) => cpu.onPrepareToCutHp(b, event({ useSkillEnum: 7, isBuffInjure: true }))],
  ['23/1', (cpu, { a }) => cpu.onSeePeoplePrepareToHp0(a)],
  ['23/5', (cpu, { a }) => cpu.onSeePeoplePrepareToHp0(atZero(a))],
  ['10/6', (cpu, { a }) => cpu.onSeePeopleDie(a)],
  ['95', (cpu, { a }) => cpu.onSeePeopleBeStrikeUp(a)],
])('condition %s lets a near miss pass', (code, raise) => {
  // The effect is one that succeeds, so an empty trace can come only from the hook passing the
  // skill by, not from an evaluation that failed.
  const ring = traced(code, SUCCEEDS);
  raise(ring.cpu, ring);
  expect(ring.trace.steps).toBe('');
});

describe('a passive skill', () => {
  // Target 17 stands for b and d in the table of targets below, the whole other team. Each firing
  // takes 10 from b, so `lost(b)` divided by 10 counts the firings.
  const HURTS_ALL = { q_main_effect: 101, q_fixed: 10, q_skill_target: 17 };

  it.each([
    ['25', 0, [0, 10, 20]],
    ['45', 2000, [0, 10, 10]],
  ])('timed by condition %s fires at the 31st frame', (q_condition, q_cd, losses) => {
    // Time goes in frames of 33 ms: 30 frames make 990, short of the 1000 wanted, and the 31st
    // makes 1023. A further 1023 brings condition 25 a second time, to 20, although its limit is
    // 1. Condition 45 stays at 10, because its cool-down of 2000 has not run out.
    const { b, pass } = knowing({ ...HURTS_ALL, q_condition, q_cd, q_ratio: 1000, q_limit: '1' });
    const seen = [990, 33, 1023].map(time => {
      pass(time);
      return lost(b);
    });
    expect(seen).toEqual(losses);
  });

  it('opens the fight after its delay, once for a team that has one use', () => {
    // The delay of 2000 lies between 60 frames, 1980 ms, and 61 frames, 2013 ms, so the two checks
    // enclose the frame at which it fires.
    const { b, team1, fight, pass } = knowing({ ...HURTS_ALL, q_condition: '13', q_ratio: 2000 });
    team1[1].getCPU()!.learnPassiveSkill(1, true);
    // Both teammates know the skill and both begin the fight. Without the team's limit b would
    // lose 20; with it, the first success spends the one use and the other fighter's skill is
    // refused.
    fight.skillLimits.addTeamSkillLimit(1, 1, 1);
    for (const one of team1) one.getCPU()!.onBeginFight();
    pass(1980);
    expect(lost(b)).toBe(0);
    pass(33);
    expect(lost(b)).toBe(10);
  });

  // The number is the time that must still pass after the fight goes on. The opening skill's 2000
  // ms run out while the fight is held, so one frame is enough to fire it; the two timed ones are
  // given a full interval again.
  describe.each([
    ['13', 33],
    ['25', 2100],
    ['45', 2100],
  ])('by condition %s', (q_condition, left) => {
    // The effect raises its owner's greatest anger by 10, which lasts and can be read at any
    // moment. The starting value is taken before `onBeginFight()`, so whatever the skill adds from
    // then on is counted.
    function givenTimed() {
      const ring = knowing({
        q_main_effect: 302,
        q_fixed: 10,
        q_skill_target: 3,
        q_condition,
        q_ratio: 2000,
      });
      const spMax = ring.a.anger.getSpMax();
      ring.cpu.onBeginFight();
      return { ...ring, gained: () => ring.a.anger.getSpMax() - spMax };
    }

    it('waits while the fight is held', () => {
      const { fight, gained, pass } = givenTimed();
      fight.onPauseForGuide();
      pass(2100);
      expect(gained()).toBe(0);
      fight.onContinueFromGuide();
      pass(left);
      expect(gained()).toBe(10);
    });

    // After the restart the fight has to be begun again for the skills to count anew. A gain of 10
    // and not 20 shows that nothing from the ended fight is made up for later.
    it('does nothing behind the end of a fight', () => {
      const { cpu, fight, gained, pass } = givenTimed();
      fight.onFightOver();
      pass(2100);
      expect(gained()).toBe(0);
      fight.restartFight();
      cpu.onBeginFight();
      pass(2100);
      expect(gained()).toBe(10);
    });
  });

  it('opens no sooner for a fighter who comes while a big skill is shown', () => {
    const { b, cpu, pass } = knowing({ ...HURTS_ALL, q_condition: '13', q_ratio: 2000 });
    // The game's speed is shared by everything, so it is put back before time passes. The delay
    // must then be the same 61 frames as for a fighter who came at normal speed; a delay reckoned
    // with the speed at his arrival would be off.
    WSTimer.gameSpeed = BIG_SKILL_GAME_SPEED;
    cpu.onBeginFight();
    WSTimer.gameSpeed = WSTimer.resetSpeed;
    pass(1980);
    expect(lost(b)).toBe(0);
    pass(33);
    expect(lost(b)).toBe(10);
  });

  // A plain blow takes 1000 here. The rate makes it 1000 * 1.2 = 1200 and the amount 1350; the
  // other way round it would be 1150 * 1.2 = 1380. Both passives change the same record of the
  // hit, one after the other.
  it('raises a hit by a rate and then by an amount', () => {
    const { a, b, cpu } = knowing(
      { q_condition: '28', q_main_effect: 104, q_fixed: 2000 },
      { q_id: 2, q_condition: '22', q_main_effect: 103, q_fixed: 150 },
    );
    cpu.learnPassiveSkill(2, true);
    attack(a, b);
    expect(lost(b)).toBe(1350);
  });

  // The blow's 1000 and the passive's 50. Were its own damage to count as a hit of the fighter, it
  // would fire again and take more than 50.
  it('that hurts with every hit is not set off by its own damage', () => {
    const { a, b } = knowing({ q_condition: '22', q_main_effect: 101, q_fixed: 50, q_skill_target: 1 });
    attack(a, b);
    expect(lost(b)).toBe(1050);
  });

  // The passive answers while the hit is still being prepared, so b is dead before the blow's own
  // damage is due. The spy lets the real method run and merely counts: a second call would mean
  // that one fighter died twice.
  it('that kills with its own damage leaves the hit that set it off nobody to kill', () => {
    const { a, b, fight } = knowing({
      q_condition: '22',
      q_main_effect: 101,
      q_fixed: 20000,
      q_skill_target: 1,
    });
    const deaths = vi.spyOn(fight, 'onPeopleDie');
    attack(a, b);
    expect(deaths).toHaveBeenCalledOnce();
  });

  // The first blow would be deadly; the skill leaves a with 700 and uses up its single use. The
  // second blow finds no use left.
  it('saves its fighter from death as often as its limit allows', () => {
    const { a, b } = knowing({
      q_condition: '23',
      q_condition_target: '1',
      q_main_effect: 201,
      q_fixed: 700,
      q_skill_target: 3,
      q_limit: '1',
    });
    attack(fix(b, { getAttack: 20000 }), a);
    expect(a.health.getHp()).toBe(700);
    attack(b, a);
    expect(a.isDie()).toBe(true);
  });

  // Skill 2 fires along and takes 10 from b; skill 3 is learned and lifts attack from 1000 to
  // 1500. Skill 4 has the right condition but a type that is no addition, otherwise b would lose
  // 20, and 99 has no row, so both are skipped.
  it('brings its additions: those of condition 16 fire with it, the others are learned', () => {
    const { a, b, cpu } = knowing(
      { q_condition: '71', q_main_effect: SUCCEEDS, q_lowRank: '2;3;4;99' },
      { q_id: 2, q_type: 4, q_condition: '16', ...HURTS_ALL },
      { q_id: 3, q_type: 6, q_condition: '46', q_main_effect: 303, q_fixed: 500 },
      { q_id: 4, q_type: 2, q_condition: '16', ...HURTS_ALL },
    );
    cpu.onSelfSpLessOrEqual1();
    expect([lost(b), a.fightDataGetter!.getAttack()]).toEqual([10, 1500]);
  });

  // At 4000 life the condition holds and half of the attack of 1000 is added; at 6000 it doesn't,
  // and the bonus is gone without being taken back by anyone. While the skill is evaluated it
  // counts as 0 towards the attack, so the half is taken of 1000 and the reading ends.
  it('that is continuous follows the fight, also where it counts from what it raises', () => {
    const { a } = knowing({
      q_type: 5,
      q_main_effect: 303,
      q_effectFormula: 2,
      q_valueObject: 1,
      q_valueType: 2,
      q_fixed: 5000,
      q_if: '{self.hp/self.hpMax<0.5}',
    });
    const attacks = [4000, 6000].map(hp => {
      a.health.setHp(hp);
      return a.fightDataGetter!.getAttack();
    });
    expect(attacks).toEqual([1500, 1000]);
  });
});

// The letters follow `all`: a is the caster, b the given target, c the caster's teammate and d the
// target's. The order within a string counts too: target 10 must give b, d, a, c in that order.
it.each([
  [1, 'b'],
  [2, 'a c'],
  [3, 'a'],
  [7, 'b'],
  [8, 'd'],
  [9, 'c'],
  [10, 'b d a c'],
  [14, 'c'],
  [15, 'b'],
  [16, 'a'],
  [17, 'b d'],
  [18, 'c'],
  [20, 'c'],
  [24, 'd'],
  [28, ''],
  [42, 'a c'],
  [201, 'd'],
  [202, ''],
  [77, ''],
])('skill target %i is "%s"', (q_skill_target, names) => {
  const { a, b, team1, team2 } = givenRing({ team1: 2, team2: 2 });
  const all = [a, b, team1[1], team2[1]];
  // The teammates c and d are weakened, so that a target chosen by life has one clear answer in
  // each team.
  for (const one of all.slice(2)) one.health.setHp(100);
  const found = FightSkillUtil.collectSkillTarget({ q_skill_target }, a, b);
  // A null in the list has index -1 and joins as nothing, so the empty string fits both an empty
  // list and one that holds just null.
  expect(found.map(one => 'abcd'[all.indexOf(one!)]).join(' ')).toBe(names);
});

// A roll of 0 draws 1 and a roll of 0.99999 draws 10000. The draw has to be below the rate: 1 is
// not below 1, but is below 2; 10000 is not below 10000, but is below 10001.
it.each([
  [1, 0, false],
  [2, 0, true],
  [10000, 0.99999, false],
  [10001, 0.99999, true],
])('a resistance of %i at a roll of %d resists: %s', (getAniSkillRate, roll, resists) => {
  const { a, b } = givenRing();
  dice(roll);
  expect(FightSkillUtil.isPlayerAniSkill(a, fix(b, { getAniSkillRate }))).toBe(resists);
  // Caster and target share a team here, which rules out resistance whatever the rate.
  expect(FightSkillUtil.isPlayerAniSkill(b, b)).toBe(false);
});

describe('a god’s controller', () => {
  it.each([
    [false, [1, 2, 3, 9, 4, 70, 6, 30007, 20008]],
    [true, [1, 2, 3, 4, 70, 6, 30007, 20008]],
  ])('learns from its sources in their order; against the game (%s) not from the skin', (isPVE, ids) => {
    // Listed nearly backwards and with 30007 twice, so the expected order can't come from the list
    // itself. 10007 is owned too, yet must not be among the learned ones.
    const owned = [
      [10007, 7],
      [20008, 7],
      [30007, 7],
      [30007, 7],
      [6, 6],
      [70, 5],
      [4, 4],
      [3, 3],
      [2, 2],
      [1, 1],
    ];
    // Each id gets one row, with 9 added for the skin. All wait for the same condition, so every
    // learned one shows up in the waiting list.
    const skills = [9, ...new Set(owned.map(([id]) => id))].map(q_id => ({
      q_id,
      q_condition: '25',
      q_main_effect: SUCCEEDS,
    }));
    const { a, fight } = givenRing({ skills });
    given(q_skin, [{ q_id: 5, q_skinSkill: 9 }]);
    given(q_sign_break, [{ q_id: 3, q_skill_attr7: '100|200' }]);
    fight.rules.isPVEFight = isPVE;
    Object.assign(a.identity.getGodInfo()!, {
      skinModelId: 5,
      skills: owned.map(([mid, type]) => Object.assign(new SkillInfo(), { mid, type, level: 3 })),
    });
    const cpu = new CPUBaseTS(0).setPlayer(a);
    cpu.onApplyPassiveSkill();
    // Applied twice on purpose: the list must be built anew and not grow to double its length.
    cpu.onApplyPassiveSkill();
    expect(cpu.getWaitStatusList().map(passive => passive.getSkills().q_id)).toEqual(ids);
    // The values of the row set up above must have reached the status of skill 70 as its template
    // parameter.
    expect(cpu.getPassiveSkill(70)?.getStatus().getTemplateParam()).toBe('100|200');
  });

  it('learns afresh: no attribute counts twice', () => {
    const skills = [303, 320, 326, 331].map(q_main_effect => ({
      q_id: q_main_effect,
      q_main_effect,
      q_fixed: 7,
    }));
    const { a } = givenRing({ skills });
    a.identity.getGodInfo()!.skills = skills.map(({ q_id: mid }) =>
      Object.assign(new SkillInfo(), { mid, type: 2, level: 1 }),
    );
    // Three rounds of learning must leave one 7 on each attribute. If the earlier gains stayed,
    // attack would read 1021 instead of 1007.
    for (let i = 0; i < 3; i++) a.appleCPUPassiveSkill();
    const own = a.fightDataGetter!;
    expect([
      own.getAttack(),
      own.getSuckBlood(),
      own.getAttackAngerUpRate(),
      own.getSkillIgnoreDefenceRate(),
    ]).toEqual([1007, 7, 7, 7]);
  });

  it.each([
    // team, automatic, pressed, locked, the enemy's anger shows
    [1, true, false, false, false, true],
    [1, false, false, false, false, false],
    [1, true, false, true, false, false],
    [1, false, true, true, false, true],
    [1, false, true, true, true, false],
    [2, false, false, true, false, true],
    [2, false, false, true, true, false],
  ])(
    'of team %i (auto %s, pressed %s, locked %s, shown %s) casts: %s',
    (team, auto, pressed, locked, shown, casts) => {
      // In these rows, team 1 casts when automatic or pressed; the lock stops the automatic cast
      // but not the pressed one. Team 2 casts unasked and in spite of the lock. For both, the
      // shown anger stops the cast.
      const { a, b, fight } = givenRing();
      const fighter = team === 1 ? a : b;
      GameCenter.autoUseBigSkill = auto;
      fight.bigSkillLock.isLockEnergyBigSkill = () => locked;
      fight.rules.team2BigSkillSpShow = shown;
      const next = () => fighter.getCPU()!.nextSkill(new NextSkillParam(pressed))?.isNormalAttack;
      // Without full anger a normal attack comes whatever the row says, so the later difference is
      // owed to the anger.
      expect(next()).toBe(true);
      fighter.anger.setSp(fighter.anger.getSpMax());
      expect(next()).toBe(!casts);
    },
  );
});

// Each counter takes 1 life and is itself a hit that the other side answers, until the limit on
// the chain cuts it. The second attack must cost a as much as the first, which shows that the cut
// is lifted once the chain has unwound. Both fighters use skill 1, so the complaint reads the same
// and is told once over both attacks.
it('two counter-attacks that answer each other are cut off, told once, and fire again afterwards', () => {
  const { a, b, errors } = knowing({ q_condition: '21', q_main_effect: 101, q_fixed: 1, q_skill_target: 1 });
  b.getCPU()!.learnPassiveSkill(1, true);
  attack(a, b);
  const first = lost(a);
  attack(a, b);
  expect([first > 0, lost(a), errors.splice(0).length]).toEqual([true, 2 * first, 1]);
});

// The first row's blow lands during the fight, but its answer waits for the next frame, by which
// time the fight has ended. In the second the fight is over before the death is told.
it.each<[string, string, Raise]>([
  ['the last blow', '6', (cpu, { b }) => cpu.onBeInjurePassiveSkill(b, 1)],
  ['the last death', '10/8', (cpu, { b, fight }) => [fight.onFightOver(), cpu.onSeePeopleDie(b)]],
])('nobody answers %s once the fight is over', (_event, condition, raise) => {
  const [q_condition, q_condition_target] = condition.split('/');
  const effect = { q_main_effect: 302, q_fixed: 10, q_skill_target: 3 };
  const ring = knowing({ q_condition, q_condition_target, ...effect });
  const spMax = ring.a.anger.getSpMax();
  raise(ring.cpu, ring);
  ring.fight.onFightOver();
  ring.pass(33);
  expect(ring.a.anger.getSpMax()).toBe(spMax);
});
