/*
 * Checks the formulas of a strike against numbers worked out by hand. Most tests build two
 * fighters with fixed attributes, fix the roll where chance matters, and call one formula. The
 * last two let a whole hit run and read the fight's log. The plain case is an attack of 1000
 * against a K of 1000, so a changed attribute shows directly as a factor.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { type Attributes, attack, dice, fix, givenRing } from '../../../../test/givenRing';
import { givenStillFight } from '../../../../test/givenStillFight';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_god_lv } from '../../../data/config/godTables';
import { q_account_lvpre, q_lvpre } from '../../../data/config/skillTables';
import type { TestFight } from '../../modes/testFight';
import { makeStatus } from '../statuses/makeStatus';
import { FightCalculate } from './fightCalculate';
import { PreCalculateAttackParam, ValueStruct } from './hitRecords';
import { handleValueStructSingle } from './valueDamage';

/**
 * Gives a parameter object that suits attacks and skills alike. `useSkillEnum` 1 is the first step
 * of the normal attack, so `getComatr1` applies to attacks.
 */
function pair(own: Attributes, other: Attributes) {
  const { a, b } = givenRing();
  fix(a, own);
  fix(b, other);
  return {
    self: a,
    target: b,
    useSkillEnum: 1,
    enableLvRestrain: true,
    enableAccountLvRestrain: false,
    preCalculateAttackParam: null,
  };
}

// attack 1000 against a K of 1000
it.each<[string, Attributes, Attributes, attack: number, skill: number]>([
  ['plain', {}, {}, 1000, 1000],
  ['defence', {}, { getDefence: 3000 }, 250, 250],
  [
    'defence that attacks ignore in part',
    { getNormalAttackIgnoreDefenceRate: 5000 },
    { getDefence: 2000 },
    500,
    333,
  ],
  [
    'defence that skills ignore more than wholly',
    { getSkillIgnoreDefenceRate: 15000 },
    { getDefence: 1000 },
    500,
    1000,
  ],
  [
    'increase against reduction',
    { getDmgAddRate: 5000, getDynamicDmgAddRate: 2500 },
    { getDmgReduceRate: 2500 },
    1500,
    1500,
  ],
  ['the least share', { getDmgAddRate: -9000 }, { getDmgReduceRate: 5000 }, 200, 200],
  ['skill increase', { getSkillDmgAdd: 2500 }, {}, 1000, 1250],
  ['plus on both sides', { getInjurePlus: 2000 }, { getBeInjurePlus: 3000 }, 1500, 1500],
  ['the weight of the step', { getComatr1: 3333 }, {}, 333.3, 1000],
  ['a weight of 0', { getComatr1: 0 }, {}, 1000, 1000],
  [
    'jobs, of which the reduction counts as hit points',
    { getToAstDmgAddRate: 2500 },
    { getJob: 3, getToWorDmgReduceRate: 5000 },
    1250,
    1250,
  ],
  ['an addition to attacks', { getNormalAttackInjureAddPer: 5000 }, {}, 1500, 1000],
  ['an addition that leaves nothing', { getNormalAttackInjureAddPer: -9999 }, {}, 1, 1000],
  ['immunity', {}, { getIgnoreNormalAttack: true }, -2, 1000],
  ['broken immunity', { getBreakIgnoreNormalAttack: true }, { getIgnoreNormalAttack: true }, 1000, 1000],
])('damage: %s', (_name, own, other, attack, skill) => {
  // Defence 3000 lets 1 - 3000 / 4000 = 0.25 through, hence 250. Of defence 2000, attacks ignore
  // half: 1000 is left and 500 gets through, while skills meet all of it and deal 333. The least
  // share comes from 1 + (-9000 - 5000) / 10000 = -0.4, which is raised to 0.2.
  const param = pair(own, other);
  // Attacks stay unrounded, as 333.3 shows, so they are compared with a tolerance; skills are
  // rounded down and compared exactly.
  expect(FightCalculate.calInjureAttack(param)).toBeCloseTo(attack, 9);
  expect(FightCalculate.calInjureSkill(param, true)).toBe(skill);
});

it('ignores what passive skills have settled, and the dynamic increase of a skill that is told to', () => {
  const preCalculateAttackParam = new PreCalculateAttackParam();
  const param = { ...pair({ getDynamicDmgAddRate: 10000 }, { getDefence: 4000 }), preCalculateAttackParam };
  preCalculateAttackParam.ignoreDefenceWithValue = 7500;
  // Ignoring 7500 of defence 4000 leaves 1000, which halves the hit. `false` keeps the dynamic
  // increase out, so the result is 500 and not 1000.
  expect(FightCalculate.calInjureSkill(param, false)).toBe(500);
  preCalculateAttackParam.ignoreDefence = true;
  // Without defence the whole 1000 gets through, and the dynamic increase of 10000, which attacks
  // include, doubles it.
  expect(FightCalculate.calInjureAttack(param)).toBe(2000);
});

// 3000 - 9000 is raised to 5000, a chance of 0.5. A roll of exactly 0.5 still hits, as only a
// greater one misses. 9000 - 1000 gives 0.8, and a rate that is not a number counts as a certain
// hit.
it.each([
  [3000, 9000, 0.5, false],
  [3000, 9000, 0.5001, true],
  [9000, 1000, 0.8001, true],
  [20000, 0, 0.9999, false],
  [Number.NaN, 0, 0.9999, false],
])('hit %d against dodge %d misses at %d: %s', (getHitRate, getDodgeRate, roll, misses) => {
  const { self, target } = pair({ getHitRate }, { getDodgeRate });
  dice(roll);
  expect(FightCalculate.isMiss(self, target)).toBe(misses);
});

// 9000 - 1000 is cut to 5000, so a roll of 0.5 is no longer critical. The forced 2500 comes on top
// of that cap and makes 0.75. 500 - 1000 stops at 0, where even a roll of 0 fails; 0 - 9000 stops
// there too, so the forced 1000 keeps its full 0.1.
it.each([
  [9000, 1000, 0, 0.4999, true],
  [9000, 1000, 0, 0.5, false],
  [9000, 1000, 2500, 0.7499, true],
  [500, 1000, 0, 0, false],
  [0, 9000, 1000, 0.09, true],
])(
  'crit %d against %d, with %d forced, at %d: %s',
  (getCritRate, getAntiCritRate, getForceCritRate, roll, crits) => {
    const { self, target } = pair({ getCritRate, getForceCritRate }, { getAntiCritRate });
    dice(roll);
    expect(FightCalculate.isCrit(self, target, null)).toBe(crits);
  },
);

// 20000 - 2500 gives 1.75. 15000 - 9000 is only 6000 and is raised to 12000, hence 1.2.
it.each([
  [20000, 2500, 1.75],
  [15000, 9000, 1.2],
  [Number.NaN, 0, 1],
])('critical damage %d less %d multiplies by %d', (getForceRate, getCritDmgReduceRate, factor) => {
  const { self, target } = pair({ getForceRate }, { getCritDmgReduceRate });
  expect(FightCalculate.calCritInjure(self, target)).toBe(factor);
});

// Elements 1 to 5 meet resistances of 10, 20, 150, -50 and 50. The 150 stops at a factor of 0 and
// the -50 raises the damage to 1.5. Elements 0 and 6 have no resistance and change nothing.
it.each([0, 1, 2, 3, 4, 5, 6].map((element, i) => [element, [1, 0.9, 0.8, 0, 1.5, 0.5, 1][i]]))(
  'element %d multiplies by %d',
  (getElement, factor) => {
    const resistances = {
      getAniElementShui: 10,
      getAniElementHuo: 20,
      getAniElementMu: 150,
      getAniElementAn: -50,
      getAniElementGuang: 50,
    };
    const { self, target } = pair({ getElement }, resistances);
    expect(FightCalculate.calElementRestrain(self, target)).toBe(factor);
  },
);

it('takes the nearest lower row for levels, the exact one for account levels, and only the attacker’s reincarnations', () => {
  const param = pair({}, {});
  given(
    q_lvpre,
    [-10, 0, 10, 330].map((q_id, i) => ({ q_id, q_lvdif_factor: [-5000, 0, 5000, 10000][i] })),
  );
  given(
    q_account_lvpre,
    [1, 5].map(q_id => ({ q_id, q_lvdif_factor: 2500 })),
  );
  // 5 falls to the row of 0, 10 has its own, and -3 falls to -10. No row lies at or below -20, so
  // the factor is 1.
  expect([5, 10, -3, -20].map(FightCalculate.calLevelRestrain)).toEqual([1, 1.5, 0.5, 1]);
  expect([1, 3].map(FightCalculate.calAccountLevelRestrain)).toEqual([1.25, 1]);
  param.self.identity.safeGetReincarnateLv = param.target.identity.safeGetReincarnateLv = () => 1;
  // Both have one reincarnation. Were the target's counted as well, the difference would be 0 and
  // the result 1000; the attacker's alone reaches the row of 330, which doubles.
  expect(FightCalculate.calInjureAttack(param)).toBe(2000);
  expect(FightCalculate.calInjureAttack({ ...param, enableLvRestrain: false })).toBe(1000);
});

it('finds a god’s K by its reincarnation, else by its level', () => {
  givenRing();
  given(q_god_lv, [{ q_id: 100, q_defend_param: '0,700;1,900' }]);
  given(q_globalcfg, [{ q_id: '1000610', q_val: '12' }]);
  // Drops the K per level that an earlier test may have left, so that the 12 given above is read.
  FightCalculate.reset();
  // Reincarnations 0 and 1 have their pairs; 2 has none and falls back to 12 x 100.
  expect([0, 1, 2].map(lv => FightCalculate.getKCombine(100, lv))).toEqual([700, 900, 1200]);
  expect(FightCalculate.getKCombine(5, 0)).toBe(60);
});

it('tells in the log why a hit does so much', () => {
  const { a, b, fight } = givenRing();
  fix(a, { getDmgAddRate: 5000, getCritRate: 5000, getForceRate: 20000, getComatr1: 8000 });
  fix(b, { getDefence: 1000 });
  // Serves both rolls: 0.4 isn't above the hit chance, which is at least 0.5, and lies below the
  // critical chance of 0.5.
  dice(0.4);
  attack(a, b);
  expect((fight as TestFight).getFightLogList().join('\n')).toMatch(
    /has 600 for .+: attack 1000 x through defence 0.5 x increases less reductions 1.5 x step of the attack 0.8\n.+strikes critically: x 2\n.+attacks .+ for 1200/,
  );
});

it('tells in the log which share of the attack a skill deals, and who else bears a hit', () => {
  const { fight, a, x, y, give, row } = givenStillFight([{ q_id: 21, q_main_effect: 710, q_fixed: 0 }]);
  for (const sharer of [x, y]) give(21, sharer);
  // 15000 of 10000 on an attack of 1000 makes 1500, of which the target keeps 750 once the hit is
  // shared.
  const skill = row({ q_effectFormula: 2, q_fixed: 15000, q_valueObject: 1, q_valueType: 2 });
  const dealt = makeStatus(101).setParam(a, x, skill);
  dealt.extra();
  handleValueStructSingle(new ValueStruct(dealt.getResult()!.injureHp!), a, x);
  expect(fight.getFightLogList().join('\n')).toMatch(
    /has 1500 by skill \d+: 150 % of 1000\n.+shares a hit on .+, and takes 750.*\n.+hurts .+ by 750/,
  );
});
