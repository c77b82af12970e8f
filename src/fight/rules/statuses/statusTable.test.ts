/*
 * Checks the rule table by running statuses rather than by reading rules. A case takes fighters
 * and a skill row from a fixture fight, makes a status by its number, gives it parameters, runs it
 * and then reads the result. That result is reduced to the fields that differ from a fresh one, so
 * a table of small objects can state what each number yields. Further cases cover when a status
 * fails, how many random numbers it draws, how heals decay and which damage is marked as a share
 * of HP.
 */
import { describe, expect, it } from 'vitest';
import { givenStillFight, setAttributes } from '../../../../test/givenStillFight';
import { q_buffs } from '../../../data/config/skillTables';
import { setRandom } from '../../../framework/random';
import type { BaseStatus } from './baseStatus';
import { makeStatus } from './makeStatus';
import { StatusResult } from './statusResult';
import { STATUS_RULES } from './statusTable';

/** What differs from an empty result. */
function yieldOf(status: BaseStatus) {
  status.extra();
  const result = status.getResult();
  const empty = new StatusResult();
  // Null passes through, so a rule that fills nothing shows as null and not as {}. Comparing as
  // text makes two separate empty lists equal. A number that an empty result lacks counts as a
  // difference even at 0, which is how { shield: 0 } can show up.
  return (
    result &&
    Object.fromEntries(
      Object.entries(result).filter(
        ([key, value]) => String(value) !== String(empty[key as keyof StatusResult]),
      ),
    )
  );
}

/**
 * A rule's number follows from its place in STATUS_ATTRIBUTES, so an entry inserted there would
 * shift the ones after it. Repeating number and name side by side here makes such a shift fail.
 */
const ATTRIBUTES =
  `301 hpMax, 302 spMax, 303 attack, 304 magicAttack, 305 defence, 306 magicDefence, 307 hit, 308 dodge,
  309 critRate, 310 antiCritRate, 311 moveSpeedUpRate, 312 dmgAdd, 313 dmgReduce, 314 aniBuff, 315 injurePlus,
  316 reduceInjureRate, 317 cureRecUpRate, 318 spRecover, 319 beInjurePlus, 320 suckBlood, 321 beCureRecUpRate,
  322 hitAngerUpRate, 323 defenceUpRate, 324 critInjureUpRate, 325 beCritIninjureDownRate, 326 attackAngerUpRate,
  327 normalAttackIgnoreDefenceRate, 328 reboundInjureRate, 329 aniSkillRate, 330 attackUpRate,
  331 skillIgnoreDefenceRate, 332 critSuckBlood, 333 skillSuckBlood, 334 forceCritRate, 335 negUP,
  336 allSpRecoverRate, 337 beContinuousInjurePlus, 338 addNormalAttackInjureAddPer, 339 beCureRecUpRateLevel1,
  340 cutSpReduce, 341 hpMaxPer, 342 skillDmgAdd`
    .split(/,\s+/)
    .map(pair => pair.split(' '));

/** From a row whose value is 1000. */
const YIELDS: Record<number, object | null> = {
  100: null,
  101: { injureHp: 1000 },
  102: { injureSp: 1000 },
  103: { addInjureHp: 1000 },
  104: { addInjureHpPer: 1000 },
  105: { specialInjureHp: 1000 },
  106: { holyInjureHp: 1000 },
  107: { loseHp: 1000 },
  108: { injureHp: 500 },
  201: { hp: 1000 },
  202: { sp: 1000 },
  203: { hp: 1000 },
  204: { addHpLevel1: 1000 },
  ...Object.fromEntries(ATTRIBUTES.map(([id, field]) => [id, { [field]: 1000 }])),
  ...Object.fromEntries(ATTRIBUTES.map(([id, field]) => [Number(id) + 100, { [field]: -1000 }])),
  501: { canUseAllSkill: false },
  502: { canUseNormalAttack: false },
  503: { canMove: false },
  504: { forbidGetSp: true },
  505: { canBeCure: false },
  506: { mislead: true },
  507: { canUseBigSkill: false },
  601: { canBeInjureForSeal: false },
  602: { breakIgnoreNormalAttack: true },
  603: { ignoreControlAction: true },
  604: { ignorePercentHpInjure: true },
  605: { hasDynamicDmgAdd: true, dynamicDmgAddValue: 1000 },
  606: { canBeInjure: false },
  607: { ignoreNormalAttack: true },
  608: { ignoreCutSp: true },
  701: { beInjureTogether: true },
  702: { beCharm: true },
  703: null,
  704: { shield: 1000 },
  705: null,
  707: { canTransferInjure: true },
  708: { transferInjurePer: 1000 },
  709: { bearPer: 1000 },
  710: { isInjureShareTag: true, injureShareReducePer: 1000 },
  711: { isCureInverse: true },
  801: null,
  802: null,
};
/**
 * Integer-like keys come out in ascending order, so the lists filtered from this one are ascending
 * too, as the expected lists have to be.
 */
const IDS = Object.keys(STATUS_RULES).map(Number);
/**
 * The numbers whose test depends on chance or conditions. The first eight are the damage group,
 * which a later check cuts off with slice(8), so a new damage number has to change that count as
 * well.
 */
const TESTED = [
  101, 102, 103, 104, 105, 106, 107, 108, 201, 202, 203, 204, 303, 313, 320, 332, 333, 340, 403, 413, 432,
  433, 440,
];

describe('statuses of the table', () => {
  // Each kind sets only one of the two rows. 704 reads the buff's value and so gives 0 from a
  // skill row; 302 reads the skill's value and gives 0 from a buff row.
  it.each([
    ['skill', { 704: { shield: 0 } }],
    ['buff', { 302: { spMax: 0 } }],
  ])('yield their field from a %s row', (kind, exceptions) => {
    const { a, x, skill } = givenStillFight();
    // Only 108 runs its damage through the target's defence: 1000 becomes 500 at this rate of 5000
    // in 10000.
    setAttributes(x, { getDmgReduceRate: 5000 });
    setAttributes(a, { getJob: 0 });
    setAttributes(x, { getJob: 0 });
    const made = (id: number) =>
      kind === 'skill'
        ? makeStatus(id).setParam(a, x, skill)
        : makeStatus(id).setParamBuff(a, x, x, q_buffs.get(1)!);
    // The whole table is compared at once, so a number added to the rules fails here until it has
    // an expected yield, and a removed one fails too.
    expect(Object.fromEntries(IDS.map(id => [id, yieldOf(made(id))]))).toEqual({ ...YIELDS, ...exceptions });
  });

  it('fail by chance or condition only where they test them, and then forget their last result', () => {
    const { a, x, skill, row } = givenStillFight();
    // Runs each status twice, with the change between the runs, and keeps the numbers whose second
    // run neither succeeds nor leaves a result. Numbers such as 100 leave no result either, but
    // they succeed and so stay out.
    const failing = (change: (status: BaseStatus) => void) =>
      IDS.filter(id => {
        const status = makeStatus(id).setParam(a, x, skill);
        status.extra();
        change(status);
        status.extra();
        return !status.statusSucceed && !status.getResult();
      });
    expect(failing(status => status.setParam(a, x, row({ q_conditionP: 0 })))).toEqual([...TESTED, 801, 802]);
    expect(failing(status => status.setParam(a, x, row({ q_if: '{1>2}' })))).toEqual([...TESTED, 801, 802]);
    // given both rows, only damage goes by the skill's
    const never = { ...q_buffs.get(1)!, q_conditionP: 0 };
    // The skill row of the first run is still set, so each status now holds both rows. 201 looks
    // for a buff first and fails on its chance of 0, while 101 looks for a skill first and still
    // succeeds. Hence the first eight drop out.
    expect(failing(status => status.setParamBuff(a, x, x, never))).toEqual([...TESTED.slice(8), 801, 802]);
  });

  // 202 tests its condition first and stops before rolling, so it draws nothing. 201 rolls first,
  // and its one draw is spent although the condition then fails. Swapping the two tests would
  // shift the random numbers of everything that follows.
  it.each([
    [101, 0],
    [202, 0],
    [303, 0],
    [201, 1],
    [203, 1],
    [204, 1],
  ])('%i draws %i numbers when its condition fails', (id, draws) => {
    const { a, x, row } = givenStillFight();
    let drawn = 0;
    // Counts the calls while returning 0 each time, a draw low enough for the chance of 5000 to
    // succeed.
    setRandom(() => 0 * drawn++);
    makeStatus(id)
      .setParam(a, x, row({ q_if: '{1>2}', q_conditionP: 5000 }))
      .extra();
    expect(drawn).toBe(draws);
  });

  it('lets a healer’s sixth and later heals decay', () => {
    const { a, b, skill } = givenStillFight();
    // Each heal comes from a new status, so the count that makes them decay has to live with the
    // healer and not with the status.
    const heals = Array.from({ length: 7 }, () => yieldOf(makeStatus(203).setParam(a, b, skill))?.hp);
    // With five protected heals, the sixth finds a count of 5 and decays 5 - 5 + 1 = 1 time, to
    // 500. The seventh decays twice, to 250.
    expect(heals).toEqual([1000, 1000, 1000, 1000, 1000, 500, 250]);
  });

  it('marks damage that counts from the HP of whoever takes it', () => {
    const { a, x, row } = givenStillFight();
    // A mark that is false equals the empty result and is left out of the yield, so the missing
    // field is turned into false here.
    const marked = (id: number, q_skill_target: number, q_valueObject: number, q_valueType: number) =>
      !!yieldOf(
        makeStatus(id).setParam(
          a,
          x,
          row({ q_effectFormula: 2, q_skill_target, q_valueObject, q_valueType }),
        ),
      )?.isPercentInjureFromTargetHp;
    expect([marked(101, 1, 2, 6), marked(107, 3, 1, 4)]).toEqual([true, true]);
    // The first three each change one number of the first marked row. The last keeps that row but
    // deals anger damage, whose rule returns before it sets the mark.
    expect([
      marked(101, 1, 1, 6),
      marked(101, 3, 2, 6),
      marked(101, 1, 2, 2),
      marked(102, 1, 2, 6),
    ]).not.toContain(true);
  });

  it('makes a status without effect for an unknown number, and says so once', () => {
    const { takeErrors } = givenStillFight();
    // Two separate statuses give one error between them, so what has been reported is remembered
    // outside the status.
    expect([yieldOf(makeStatus(999)), yieldOf(makeStatus(999))]).toEqual([null, null]);
    expect(takeErrors()).toHaveLength(1);
  });
});
