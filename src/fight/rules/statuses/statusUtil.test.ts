/*
 * Pins down the arithmetic and lookups beneath the statuses: chance rolls, effect formulas,
 * condition texts and skill levels. Most cases build a fixture fight, overwrite the few
 * attributes, row fields or table rows that matter, and compare the outcome with numbers worked
 * out by hand. The condition parser is also tried alone, without a fight.
 */
import { describe, expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { Buff, givenStillFight, setAttributes } from '../../../../test/givenStillFight';
import { q_lvattr_base } from '../../../data/config/monsterTables';
import { q_buffs, q_skills } from '../../../data/config/skillTables';
import { SkillInfo } from '../../../protocol/godRecords';
import { IFExpression } from './ifExpression';
import { StatusUtil } from './statusUtil';
import { WStatusUtil } from './wStatusUtil';

describe('a chance', () => {
  // The attacker's bonus multiplies the rate: 5000 with 3000 gives 0.5 * 1.3 = 0.65, not 0.8, and
  // it counts against an enemy only. Resistance of 8000 leaves half of 0.5, not a fifth. A rate of
  // 10000 stays certain in spite of resistance.
  it.each([
    { rate: 5000, negUp: 0, antiNeg: 8000, enemy: true, chance: 0.25 },
    { rate: 5000, negUp: 3000, antiNeg: 0, enemy: true, chance: 0.65 },
    { rate: 5000, negUp: 3000, antiNeg: 0, enemy: false, chance: 0.5 },
    { rate: 10000, negUp: 0, antiNeg: 8000, enemy: true, chance: 1 },
  ])('of $rate with $negUp against $antiNeg is $chance', ({ rate, negUp, antiNeg, enemy, chance }) => {
    const { a, b, x, draws } = givenStillFight();
    const other = enemy ? x : b;
    setAttributes(a, { getNegUpRate: negUp });
    setAttributes(other, { getAntiNegRate: antiNeg });
    // A draw just below the chance succeeds and one equal to it fails, so the comparison is
    // strict. Only the certain chance still holds at a draw of 1.
    draws(chance - 0.0001);
    expect(WStatusUtil.checkRight(rate, a, other)).toBe(true);
    draws(chance);
    expect(WStatusUtil.checkRight(rate, a, other)).toBe(chance === 1);
  });
});

describe('an effect formula', () => {
  // Formula 2 takes a share of 10000: 2500 of x's 1001 HP is 250.25, and both kinds give 250.
  // Formula 3 multiplies: 3 times an attack of 10.5 stays 31.5 for a skill but is cut to 31 for a
  // buff. Subject 3 leads to different fighters, as 1001 against 10000 shows.
  it.each([
    // formula, value, subject, value type: of a skill, of a buff
    [1, 7, 1, 2, 7, 7],
    [2, 2500, 2, 4, 250, 250],
    [3, 3, 1, 2, 31.5, 31],
    [3, 1, 3, 4, 1001, 10000],
    [3, 1, 2, 34, 8999, 8999],
    [2, 5000, 1, 27, 40, 40],
    [3, 1, 1, 30, 0, 0],
    [3, 100, 2, 36, 100, 100],
    [3, 100, 1, 36, 0, 0],
    [3, 1, 1, 38, 0, 0],
    [3, 1, 1, 55, 0, 0],
  ])(
    '%i of %i, subject %i and value type %i gives %d and %d',
    (q_effectFormula, q_fixed, q_valueObject, q_valueType, ofSkill, ofBuff) => {
      const { a, x, y, row } = givenStillFight();
      // A fraction in the attack is what lets the rows tell a skill's unrounded product from a
      // buff's whole number.
      setAttributes(a, { getAttack: 10.5 });
      a.anger.setSpData(0);
      x.health.setHp(1001);
      const fields = { q_effectFormula, q_fixed, q_valueObject, q_valueType };
      const skill = StatusUtil.makeStatus(101).setParam(a, x, row(fields));
      const buff = StatusUtil.makeStatus(101).setParamBuff(a, x, y, { ...q_buffs.get(1)!, ...fields });
      // Value type 27 reads this number, so it has to be set before the formulas run: 5000 of
      // 10000 of 80 is 40.
      for (const status of [skill, buff]) status.addCalculateValueParam('cutHp', 80);
      expect([skill.effectFormula_2_value(), buff.effectFormula_2_value()]).toEqual([ofSkill, ofBuff]);
    },
  );

  it('gives a number for every value type, and 0 once the target is deleted', () => {
    const { a, x, row } = givenStillFight();
    // A function and not a list, because the same 113 value types, 0 to 112, are worked out again
    // after the target is deleted.
    const all = () =>
      Array.from({ length: 113 }, (_, q_valueType) =>
        StatusUtil.makeStatus(101)
          .setParam(a, x, row({ q_effectFormula: 3, q_valueObject: 4, q_valueType }))
          .skillValue(),
      );
    // Lists the offending values instead of asking for a yes or no, so a NaN or an infinity shows
    // up in the failure message.
    expect(all().filter(value => !Number.isFinite(value))).toEqual([]);
    x.onDelete();
    expect(new Set(all())).toEqual(new Set([0]));
  });
});

describe('a condition', () => {
  // Operators apply from left to right without precedence: 5-2*2 is (5-2)*2 = 6. Equality is
  // written with a single sign, as 0==7 holds. 0/0 behaves as NaN does: it differs from 1, yet
  // fails >=0. A text without a comparison holds.
  it.each([
    ['{ 2 <= 2 }', true],
    ['{5-2*2=6}', true],
    ['{-5<-4}', true],
    ['{0==7}', true],
    ['{0/0!=1}', true],
    ['{0/0>=0}', false],
    ['no sign', true],
  ])('%s is %s', (text, holds) => {
    expect(IFExpression.createFromIFStr(text).isResultTrue(null)).toBe(holds);
  });

  // Groups joined by semicolons must all hold: x has little HP in the first two rows, but the
  // second also asks for anger and fails. The three ways of counting buffs find one each and add
  // up to 3. A skill has no buff ID, so even >=0 fails.
  it.each([
    ['{target.hp/target.hpMax<0.5};{self.angerMiss=1000}', true],
    ['{target.hp/target.hpMax<0.5};{self.anger>0}', false],
    ['{target.countBuffByBType(11)+target.countBuffByBType[11]+target.countBuffByID(11)=3}', true],
    ['{global.distanceAB=12};{global.cutHp=80};{global.isCrit=0}', true],
    ['{attacker.hp=0};{self.teamPlayerCount=self.enemyCount};{self.dieTeammateCount=0}', true],
    ['{global.buffID>=0}', false],
  ])('%s of a skill is %s', (q_if, holds) => {
    const { a, x, row, give } = givenStillFight();
    x.health.setHp(100);
    give(Buff.Sealing, x);
    const status = StatusUtil.makeStatus(101).setParam(a, x, row({ q_if }));
    // Conditions get their cutHp through this call, whereas the effect formulas above get theirs
    // through addCalculateValueParam.
    status.addConditionOwner('cutHp', 80);
    expect(status.conditionsHold()).toBe(holds);
  });

  it('does not see the target of an earlier run', () => {
    const { a, x, row } = givenStillFight();
    const status = StatusUtil.makeStatus(101).setParam(a, x, row({ q_if: '{target.hp>0}' }));
    // The same status is asked twice, the second time after its target is taken away. A target
    // kept from the first evaluation would make both true.
    expect([status.conditionsHold(), status.setTarget(null).conditionsHold()]).toEqual([true, false]);
  });

  it('reads an unknown name as 0, and says so once', () => {
    const { a, x, row, takeErrors } = givenStillFight();
    const status = StatusUtil.makeStatus(101).setParam(a, x, row({ q_if: '{self.speed>0}' }));
    expect([status.conditionsHold(), status.conditionsHold()]).toEqual([false, false]);
    expect(takeErrors()).toHaveLength(1);
  });
});

describe('a skill level', () => {
  const skills = (...records: [mid: number, level: number][]) =>
    records.map(([mid, level]) => Object.assign(new SkillInfo(), { mid, level }));

  // A record with mid -1 answers for any of the asked skills when it stands alone, as for a.
  // Beside another record it does not fill gaps: b has 2 for skill 12 and 0 for skill 15.
  it('comes from a god’s records, or from a monster’s level row', () => {
    const { a, b, x } = givenStillFight();
    a.identity.getGodInfo()!.skills = skills([-1, 4]);
    b.identity.getGodInfo()!.skills = skills([-1, 4], [12, 2]);
    // This flag switches the lookup from god records to the level row, which is found by the
    // monster's level.
    x.getFightData().isMonster = true;
    given(q_lvattr_base, [{ q_id: x.identity.getMonsterLevel(), q_skilllv: '1,2,3' }]);
    const levels = [a, b, x].map(one => [12, 15].map(id => StatusUtil.getGodSkillLevel(one, id)));
    expect(levels).toEqual([
      [4, 4],
      [2, 0],
      [3, 0],
    ]);
  });

  // Level 1 is the first row of the growth group and level 2 the second. Level 9 stops at the last
  // row, and level 0 gives no row at all. Row 503 belongs to another group and must not be
  // reached.
  it.each([
    [0, undefined],
    [1, 501],
    [2, 502],
    [9, 502],
  ])('%i picks the row %s', (level, id) => {
    const { a } = givenStillFight();
    given(q_skills, [
      { q_id: 501, q_growSID: 7 },
      { q_id: 502, q_growSID: 7 },
      { q_id: 503, q_growSID: 8 },
    ]);
    // The record's mid matches q_growSID, the 7 that the rows share, and not a row's own q_id.
    a.identity.getGodInfo()!.skills = skills([7, level]);
    expect(StatusUtil.changeSkillToLevelSkill(a, q_skills.get(501)!)?.q_id).toBe(id);
  });
});
