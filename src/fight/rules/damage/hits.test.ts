/*
 * Plays small staged fights and checks what strikes, damage, heals and anger leave behind: lost
 * hit points, labels, anger and hooks. Each case builds its own ring, where `a` stands in team 1
 * and `b` is the first of team 2. `fix` sets attributes, `wear` puts on a buff and `pass` moves
 * the clock. Labels are compared as pairs of type and value. Most rates here are parts of 10000,
 * while elemental resistance counts in hundredths.
 */
import { describe, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { type Attributes, attack, dice, fix, givenRing, lost, wear } from '../../../../test/givenRing';
import { q_skill_atkevent, q_skill_moveevent } from '../../../data/config/skillTables';
import { clock } from '../../../platform/clock';
import { D3ActionName } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { FightFunc } from './fightFunc';
import { FightMessageHandler } from './fightMessageHandler';
import { FightTextUtil } from './fightTextUtil';
import {
  FightMessageParam,
  FightLabelType as Label,
  UseSkillParam,
  ValueStruct,
  ValueStructAddHp,
} from './hitRecords';
import { InjureAdapter } from './injureAdapter';

const handler = FightMessageHandler.Instance;
/**
 * The constructor floors the amount before the other fields are laid over it. Without such fields
 * it is skill damage with no kind of use, which is why the labels below say `SmallSkill`.
 */
const value = (amount: number, more: Partial<ValueStruct> = {}) =>
  Object.assign(new ValueStruct(amount), more);
/**
 * A certain critical that deals 1.5 times the damage.
 */
const CRITS = { getForceCritRate: 10000, getForceRate: 15000 };

// In the first row 10.9 × 1.5 × 0.8 is 13.08, which floors to 13. Flooring the attack first would
// give 12. The other two rows come to less than 1, one of them below zero, and are raised to 1.
describe('a normal attack', () => {
  it.each<[string, Attributes, Attributes, damage: number, label: Label]>([
    [
      'floors once, after critical and element',
      { ...CRITS, getAttack: 10.9, getElement: 1 },
      { getAniElementShui: 20 },
      13,
      Label.InjureCrit,
    ],
    ['deals 1 at least', { getAttack: 0.4 }, {}, 1, Label.Injure],
    ['deals 1 through full resistance', { getElement: 1 }, { getAniElementShui: 150 }, 1, Label.Injure],
  ])('%s', (_name, own, other, damage, label) => {
    const { a, b, labels } = givenRing();
    attack(fix(a, own), fix(b, other));
    expect([lost(b), labels]).toEqual([damage, [[label, damage]]]);
  });

  // Both strikes use the same pair, so the dodge must be set back to 0 before the second, while
  // `a` keeps its 80. Immunity takes away the damage but not the anger of either side.
  it('that misses earns no anger; one on an immune target does', () => {
    const { a, b, labels } = givenRing();
    dice(0.9);
    attack(fix(a, { getAtkAngle: 80 }), fix(b, { getDodgeRate: 9000 }));
    expect([a.anger.getSp(), labels]).toEqual([0, [[Label.Miss, 0]]]);
    attack(a, fix(b, { getDodgeRate: 0, getIgnoreNormalAttack: true, getBeAtkAngle: 30 }));
    expect([lost(b), a.anger.getSp(), b.anger.getSp()]).toEqual([0, 80, 30]);
  });

  // The two rows differ only in the status worn: under 100 the target is thrown and slides, under
  // 603 it stays idle and in place.
  it.each([
    [100, D3ActionName.STRIKEUP, true],
    [603, D3ActionName.IDLE, false],
  ])('that throws its target up and back, who carries a buff of status %i', (status, action, slides) => {
    const { a, b } = givenRing({ buffs: [{ q_id: 1, q_main_effect: status }] });
    // The row names no bullet, so `handleFightMessage` takes the move from the event itself.
    given(q_skill_atkevent, [{ q_id: 1, q_targetInjureActionTrigger: '击飞', q_targetMoveEvent: 1 }]);
    given(q_skill_moveevent, [{ q_id: 1, q_distance: 50_000, q_speed: 300_000 }]);
    wear(b, 1);
    const use = Object.assign(new UseSkillParam(), { self: a, isNormalAttack: true });
    // Called directly, past the queue, so the reaction can be read at once.
    handler.handleFightMessage(new FightMessageParam(use, b, { getID: () => 1 }));
    expect([b.motion.getActionName(), b.comSlide.m_slideUpdateRun]).toEqual([action, slides]);
  });

  // The list is compared whole, so a hook that is missing, doubled or out of place fails. Whoever
  // changes the order in which damage is settled has to change it here too.
  it('raises its hooks in their order, up to the death', () => {
    const { a, b, pass } = givenRing();
    const heard: string[] = [];
    const order =
      `a.onUseSpecifiedSkill a.onCritTarget b.onBeCrit a.onSeePeopleCritOther a.onPrepareToCutTargetHp
      b.onPrepareToCutHp a.onSeePeoplePrepareToCutTargetHp b.onStep2ToCutHp b.onBeInjurePassiveSkill a.onSeePeopleBeInjure
      a.onPrepareAddSpFromAttack a.onSeePeoplePrepareToHp0 b.onSeePeoplePrepareToHp0 a.onSeePeoplePrepareToHp0Level2
      a.onSeePeopleDiePre a.onKillOtherWithSkill a.onSeePeopleDie a.onSeePeopleKillPeople b.onSeePeopleDie`.split(
        /\s+/,
      );
    for (const entry of order) {
      const [who, hook] = entry.split('.');
      // Replaces the hook on the fighter's own CPU with one that only notes its name, so no
      // passive skill can disturb the order.
      Object.assign((who === 'a' ? a : b).getCPU()!, { [hook]: () => heard.push(entry) });
    }
    // 10000 becomes 15000 by the critical, enough to kill, so the hooks of death are raised too.
    attack(fix(a, { ...CRITS, getAttack: 10000 }), b);
    // Hooks raised from a timer within 100 ms are counted as well.
    pass(100);
    expect(heard).toEqual(order);
  });

  it('waits in a queue that lets three through every 33 ms', () => {
    const { pass } = givenRing();
    // The spy still calls the real method, which returns at once because an empty message has no
    // caster.
    const handled = vi.spyOn(handler, 'handleFightMessage');
    const idle = clock.pending;
    for (let i = 0; i < 10; i++) InjureAdapter.makeInjure(new FightMessageParam());
    // Running totals: three for each step, then the tenth alone, then nothing more.
    const counts = [1, 2, 3, 4, 5].map(() => {
      pass(33);
      return handled.mock.calls.length;
    });
    // Put back before the checks, so a failure can't leave the spy on the shared instance.
    handled.mockRestore();
    expect(counts).toEqual([3, 6, 9, 10, 10]);
    // Once empty, the queue must not leave a timer running.
    expect(clock.pending).toBeLessThanOrEqual(idle);
  });
});

// 101.9 is floored to 101, and 151.5 after the critical to 151. Unlike a normal attack, a value
// isn't raised to 1: 0.9 becomes 0 and shows no label, not even a miss. Over time, 100 with 2550
// more is 125.5, so 125.
describe('a damage value', () => {
  it.each<[string, ValueStruct, Attributes, Attributes, labels: number[][]]>([
    ['is floored before and after the critical', value(101.9), CRITS, {}, [[Label.SmallSkillCrit, 151]]],
    ['of a big skill', value(100, { useSkillEnum: 7, canCrit: false }), CRITS, {}, [[Label.BigSkill, 100]]],
    ['that floors to 0 shows nothing', value(1), { getElement: 2 }, { getAniElementHuo: 10 }, []],
    [
      'over time',
      value(100, { isContinuousInjure: true }),
      {},
      { getBeContinuousInjurePlus: 2550 },
      [[Label.SmallSkill, 125]],
    ],
    [
      'of a hallow knows neither critical nor element',
      new ValueStruct(100, null, 1, false, true, true),
      { ...CRITS, getElement: 2 },
      { getAniElementHuo: 50 },
      [[Label.GodInjure, 100]],
    ],
  ])('%s', (_name, damage, own, other, shown) => {
    const { a, b, labels } = givenRing();
    handler.handleValueStructSingle(damage, fix(a, own), fix(b, other));
    // The expected loss is read from the expected label; no label means no loss.
    expect([lost(b), labels]).toEqual([shown[0]?.[1] ?? 0, shown]);
  });

  // Both ways of dealing damage must respect the rule. The last strike goes against team 1, which
  // the rule doesn't spare, and costs the full 500.
  it('that counts from hit points spares team 2 where the fight says so', () => {
    const { a, b, fight } = givenRing();
    fight.rules.team2IgnorePerInjure = true;
    const share = value(500, { isPercentInjureFromTargetHp: true });
    handler.handleValueStructSingle(share, a, b);
    handler.handleValueStructSingleLoseHp(share, a, b);
    handler.handleValueStructSingle(share, b, a);
    expect([lost(a), lost(b)]).toEqual([500, 0]);
  });

  it('steals life by each of its three rates', () => {
    const { a, b } = givenRing();
    // Leaves room for the heals, which would otherwise overflow at full hit points.
    a.health.setHp(1000);
    fix(a, { ...CRITS, getSuckBlood: 1000, getCritSuckBlood: 2000, getSkillSuckBlood: 4000 });
    handler.handleValueStructSingle(value(1000, { useSkillEnum: 7 }), a, b);
    // The rates work on the 1500 after the critical, not on the 1000 before it. Each makes a heal
    // of its own: 10, 20 and 40 percent.
    expect(a.health.getHp()).toBe(1000 + 150 + 300 + 600);
  });

  // Of the first 400, the older shield takes its 300 and the newer one 100, which leaves it 200.
  // The loss of 50 touches neither. The next 400 meets the remaining 200, so 200 more get through
  // and the total is 250.
  it('uses up the oldest shield first, and a loss passes them all', () => {
    const { a, b } = givenRing({ buffs: [1, 2].map(q_id => ({ q_id, q_main_effect: 704, q_fixed: 300 })) });
    const shields = [wear(b, 1), wear(b, 2)];
    handler.handleValueStructSingle(value(400), a, b);
    handler.handleValueStructSingleLoseHp(value(50), a, b);
    expect([lost(b), ...shields.map(buff => buff._shield)]).toEqual([50, 0, 200]);
    handler.handleValueStructSingle(value(400), a, b);
    expect(lost(b)).toBe(250);
  });

  // Half of the 1000 is returned as the immediate loss. After 100 ms 450 are still waiting, and
  // they land once the delay is switched off. The total is 950, so 50 of the damage never reaches
  // `b`.
  it('can be delayed, and lands when nothing delays it any more', () => {
    const { a, b, pass } = givenRing();
    const { skillData } = b.getFightData();
    skillData.qbtInjureDelayEnable = true;
    expect(FightFunc.handlePlayerBeInjure(b, 1000, a, 1)).toBe(500);
    pass(100);
    expect([lost(b), skillData.qbtInjureDelayNumber]).toEqual([500, 450]);
    skillData.qbtInjureDelayEnable = false;
    pass(100);
    expect(lost(b)).toBe(950);
  });
});

// The same rule is checked at all three entrances. The strike after the restart proves that the
// setup does hurt, and that the end of a fight leaves nothing behind that blocks the next.
it.each<[string, (a: Player3D, b: Player3D) => void]>([
  ['an attack', attack],
  ['damage', (a, b) => handler.handleValueStructSingle(value(1000), a, b)],
  ['a loss', (a, b) => handler.handleValueStructSingleLoseHp(value(1000), a, b)],
])('%s hurts nobody whose fight is over', (_name, strike) => {
  const { a, b, fight, labels } = givenRing();
  fight.onFightOver();
  strike(a, b);
  expect([lost(b), labels]).toEqual([0, []]);
  fight.restartFight();
  strike(a, b);
  expect(lost(b)).toBe(1000);
});

describe('damage that spreads', () => {
  // Rows 5 and 6 are not worn in the cases below; the transfers, rows 3 and 4, name them in
  // `q_lowRank`. Row 5 moves 6000 of 10000, and row 6 halves what arrives.
  const buffs = [
    { q_id: 1, q_main_effect: 710, q_fixed: 0 },
    { q_id: 2, q_main_effect: 710, q_fixed: 5000 },
    { q_id: 3, q_main_effect: 707, q_lowRank: '5' },
    { q_id: 4, q_main_effect: 707, q_lowRank: '5;6' },
    { q_id: 5, q_main_effect: 708, q_fixed: 6000 },
    { q_id: 6, q_main_effect: 709, q_fixed: 5000 },
    { q_id: 7, q_main_effect: 701, q_fixed: 2000 },
    { q_id: 8, q_main_effect: 606 },
    { q_id: 9, q_main_effect: 601 },
  ];

  // [carrier, buff, user], by their places in team 2
  it.each<[string, number[][], number[]]>([
    ['sharing alone', [[0, 2, 0]], [900, 0, 0]],
    [
      'sharing among three',
      [
        [0, 1, 0],
        [1, 1, 1],
        [2, 2, 2],
      ],
      [300, 300, 150],
    ],
    ['one transfer', [[0, 3, 1]], [360, 540, 0]],
    [
      'two transfers take it all',
      [
        [0, 3, 1],
        [0, 4, 2],
      ],
      [0, 540, 180],
    ],
    [
      'a link',
      [
        [0, 7, 0],
        [2, 7, 2],
      ],
      [900, 0, 180],
    ],
    ['a guard', [[0, 8, 0]], [0, 0, 0]],
    ['a seal', [[0, 9, 0]], [0, 0, 0]],
  ])('%s', (_name, worn, losses) => {
    // An attack and a skill value of 900 must spread alike, each in a fresh ring.
    const strikes = [
      (a: Player3D, b: Player3D) => attack(fix(a, { getAttack: 900 }), b),
      (a: Player3D, b: Player3D) => handler.handleValueStructSingle(value(900), a, b),
    ];
    for (const strike of strikes) {
      const { a, b, team2 } = givenRing({ team2: 3, buffs });
      // Of 900, one transfer moves 540 and leaves 360. A second finds only those 360 and its taker
      // loses half, 180. Among three sharers each part is 300, and row 2 halves it for its
      // carrier; alone, that carrier bears the full 900. A link takes nothing off the target: the
      // other carrier loses 180 on top.
      for (const [carrier, id, user] of worn) wear(team2[carrier], id, team2[user]);
      strike(a, b);
      expect(team2.map(lost)).toEqual(losses);
    }
  });

  // Of 1000, `b` keeps 400 and 600 move on. The taker's own attributes bring them down to 90.
  it('is cut by the defence of whoever takes it over', () => {
    const { a, b, team2 } = givenRing({ team2: 2, buffs });
    wear(b, 3, fix(team2[1], { getDefence: 1000, getDmgReduceRate: 9000, getBeInjurePlus: 5000 }));
    attack(a, b);
    expect(team2.map(lost)).toEqual([400, 90]);
  });

  // `b` sends back 2500 of 10000, which is 250. If that rebounded again by the rate of `a`, `b`
  // would lose 125 more than its 1000.
  it('rebounds once', () => {
    const { a, b } = givenRing();
    attack(fix(a, { getReboundInjureRate: 5000 }), fix(b, { getReboundInjureRate: 2500 }));
    expect([lost(a), lost(b)]).toEqual([250, 1000]);
  });

  // The link joins `b` to the very fighter who takes over its damage, so damage can come back
  // while `b` is dying. One call, for `b`, is all that may be heard.
  it('kills nobody twice', () => {
    const { a, b, fight, team2 } = givenRing({ team2: 3, buffs });
    const deaths = vi.spyOn(fight, 'onPeopleDie');
    for (const one of team2.slice(0, 2)) wear(one, 7);
    wear(b, 3, team2[1]);
    b.health.setHp(1);
    attack(a, b);
    expect(deaths.mock.calls).toEqual([[b]]);
  });
});

describe('a heal', () => {
  // Together 30 percent, so a plain heal of 1000 becomes 1300.
  const RATES = { getCureUpRate: 2000, getDmgAddRate: 1000 };

  // An inverted heal costs 1300, not 1000, because the rates come before the inversion. A forced
  // one ignores both the inversion and a last rate that would bring it to 0.
  it.each<[string, number, Partial<ValueStructAddHp>, Attributes, number]>([
    ['takes the healer’s rates', 1000, {}, {}, 1300],
    ['floors twice', 9, {}, { getCureRecUpRate: 2000, getCureRecUpRateLevel1: 5000 }, 19],
    ['may skip the first rates', 1000, { ignoreRateLevel0: true }, { getCureRecUpRateLevel1: -5000 }, 500],
    [
      'that is forced skips all',
      1000,
      { forceAdd: true },
      { getCureRecUpRateLevel1: -10000, getIsCureInverse: true },
      1000,
    ],
    ['that is inverted hurts', 1000, {}, { getIsCureInverse: true }, -1300],
  ])('%s', (_name, amount, more, other, gain) => {
    const { a, b } = givenRing();
    // Far enough from empty and full for a gain or a loss to show whole.
    b.health.setHp(5000);
    handler.handleAddHpStructSingle(
      Object.assign(new ValueStructAddHp(amount), more),
      fix(a, RATES),
      fix(b, other),
    );
    expect(b.health.getHp() - 5000).toBe(gain);
  });

  it('ends with the fight, and begins again with the next on the same scene', () => {
    const { a, fight } = givenRing();
    a.health.setHp(5000);
    const healed = () => {
      handler.handleAddHpStructSingle(new ValueStructAddHp(100), a, a);
      return a.health.getHp();
    };
    fight.onFightOver();
    expect(healed()).toBe(5000);
    fight.restartFight();
    expect(healed()).toBe(5100);
  });

  // The cap is half of the full hit points, 5000, so 3000 of the 8000 are cut off. From 6000 there
  // is room for 4000, and 1000 overflow. The label still shows 5000.
  it('is capped for a side, and tells of what is cut off and what overflows', () => {
    const { a, fight, labels } = givenRing();
    fight.scene.sceneData.team1Data.hadisiLimitAddHpPer = 5000;
    const capped = vi.spyOn(a.getCPU()!, 'onSeePeopleCureToInjure');
    const overflowed = vi.spyOn(a.getCPU()!, 'onCureOtherOverflow');
    a.health.setHp(6000);
    handler.handleAddHpStructSingle(new ValueStructAddHp(8000), a, a);
    expect([labels, capped.mock.calls[0][1], overflowed.mock.calls[0][1]]).toEqual([
      [[Label.AddHp, 5000]],
      3000,
      1000,
    ]);
  });
});

describe('anger', () => {
  // One attack feeds both sides. Anger keeps its fractions, as the 12.5 shows; rounding belongs to
  // the label.
  it('comes of the weight of the step and the rates of both', () => {
    const { a, b } = givenRing();
    Object.assign(a.getFightData().skillData, { lingfudaozhangFeiJian: 2, lingfudaozhangFeiJianAngle: 10 });
    a.identity.getGodCfg()!.q_attAnger_target = 50;
    fix(a, { getAtkAngle: 80, getComatr1: 5000, getAttackAngerUpRate: 5000, getAllSpUpRate: 10000 });
    attack(a, fix(b, { getBeAtkAngle: 40, getHitAngerUpRate: 2500 }));
    expect([a.anger.getSp(), b.anger.getSp()]).toEqual([150, 12.5]);
  });

  // The rule holds back team 1 alone, so `b` gets its 400. A rate of -20000 would turn the next
  // gain negative, yet it takes nothing away. The cut of 200 shrinks by a quarter to 150, which
  // leaves 250.
  it('is withheld by the fight and by a rate, and cut less its reduction', () => {
    const { a, b, fight } = givenRing();
    fight.rules.fightLimitAddSpTeam1 = true;
    for (const one of [a, b]) FightFunc.handlePlayerAddSp(one, 400);
    FightFunc.handlePlayerAddSp(fix(b, { getAllSpUpRate: -20000, getCutSpReduce: 2500 }), 400);
    FightFunc.handleCutSp(b, 200);
    expect([a.anger.getSp(), b.anger.getSp()]).toEqual([0, 250]);
  });

  // A second fighter keeps team 2 standing after `b` dies. The call for team 2 shows nothing, and
  // 12.3 is rounded up to 13.
  it('rewards a kill, with a label for team 1 only', () => {
    const { a, b, fight, labels } = givenRing({ team2: 2 });
    fight.rules.enableKillAddSp = true;
    FightFunc.dragonKill(fix(a, { getKillAngle: 300 }), b);
    FightTextUtil.showKillSpText(2, a, 5);
    FightTextUtil.showDoubleSpText(1, a, 12.3);
    expect([b.isDie(), a.anger.getSp(), labels]).toEqual([
      true,
      300,
      [
        [Label.AddSp, 300],
        [Label.AddSp, 13],
      ],
    ]);
  });

  // The kill is worth 300, but with room for 100 the label says 100.
  it('is told as far as the bar has room for it', () => {
    const { a, b, fight, labels } = givenRing({ team2: 2 });
    fight.rules.enableKillAddSp = true;
    a.anger.setSp(a.anger.getSpMax() - 100);
    FightFunc.dragonKill(fix(a, { getKillAngle: 300 }), b);
    expect(labels).toEqual([[Label.AddSp, 100]]);
  });
});

it('a dragon spares an immune team 2, and one who feigns death only lies down', () => {
  const { a, b, fight } = givenRing();
  const deaths = vi.spyOn(fight, 'onPeopleDie');
  // Both conditions are set at once because they guard different strikes: the rule protects `b`
  // from the first, and the feigned death meets the second, which empties the hit points of `a`
  // without `onPeopleDie`.
  fight.rules.team2IgnoreDragonKill = a.getFightData().thanatosis = true;
  FightFunc.dragonKill(a, b);
  FightFunc.dragonKill(b, a);
  expect([lost(b), a.health.getHp(), deaths.mock.calls.length]).toEqual([0, 0, 0]);
});
