/*
 * Runs fighters through injury, anger, attributes, death and revival in a small fight that
 * `givenStandstill` builds anew for each test. `kill` and `schedule` set up deaths and timed
 * statuses, `pass` and `until` let time run, and the expectations read hit points, flags, the
 * model's visibility and spied controller hooks. A death takes two steps, hit points at 0 and then
 * the handler that follows an injury; a feint needs `thanatosis` set before the second.
 */
import { describe, expect, it, vi } from 'vitest';
import { buffs } from '../../../sandbox/content/fightBuffs';
import { givenStandstill, putBuff } from '../../../test/givenStandstill';
import { D3ActionName } from '../constants';
import { FightMessageHandler } from '../rules/damage/fightMessageHandler';
import { GodBuilder } from './godBuilder';
import type { Player3D } from './player3D';
import { type TimeStatus, TimeStatusCancelThanatosis, TimeStatusReliveA } from './timeStatus';

function kill(victim: Player3D, killer: Player3D) {
  victim.health.setHp(0);
  FightMessageHandler.handlePeopleAfterInjure(killer, victim, false, 1);
}

/** Fires in a second. */
function schedule(status: TimeStatus, hero: Player3D) {
  status.init(hero, 1000);
  status.begin();
  hero.getFightData().skillData.timeStatusList.push(status);
}

/**
 * In ten-thousandths of the maximum: 3000 gives back 30%.
 */
const standUpWith = (hpPer: number) => Object.assign(new TimeStatusCancelThanatosis(), { m_hpPer: hpPer });

const isSeen = (fighter: Player3D) => fighter.look.getAvatarRenderer()!.getModel()!.sprite3D.active;

describe('hit points and anger', () => {
  it('stay within their bounds', () => {
    const { fight, hero } = givenStandstill();
    const emptied = vi.spyOn(hero.getCPU()!, 'onSelfSpLessOrEqual1');
    expect(hero.health.setHp(hero.health.getHpMax() + 250)).toEqual({ addHpOk: true, cureOverflow: 250 });
    hero.getFightData().lockHp = true;
    expect([hero.health.setHp(1).addHpOk, hero.health.getHp()]).toEqual([false, hero.health.getHpMax()]);

    hero.anger.setSp(hero.anger.getSpMax() + 100);
    expect(hero.anger.getSp()).toBe(hero.anger.getSpMax());
    hero.anger.setSp(-3);
    fight.rules.canUseBigSkill = false;
    hero.anger.setSp(5000);
    // The 5000 is refused because the fight allows no big skill, so anger stays at 0. The hook for
    // low anger is expected twice over the whole test.
    expect([hero.anger.getSp(), emptied.mock.calls.length]).toEqual([0, 2]);
  });

  it.each([
    [300, 0],
    [120, 180],
  ])('a shield of %i leaves %i of 300 damage, while the counters see it all', (shield, lost) => {
    const { hero, enemy } = givenStandstill();
    putBuff(buffs.strength, hero).onAddShield(shield);
    hero.health.beInjure(300, enemy, 0, false);

    expect(hero.health.getHpMax() - hero.health.getHp()).toBe(lost);
    expect(hero.getFightData()).toMatchObject({
      injureCounter: 300,
      beInjureMax: 300,
      lastBeInjureSourcePID: enemy.pID,
    });
  });

  it('tells nobody of quiet damage', () => {
    const { hero, friend, enemy } = givenStandstill();
    const seen = vi.spyOn(friend.getCPU()!, 'onSeePeopleBeInjure');
    hero.health.beInjure(10, enemy, 0, true);
    expect([seen.mock.calls.length, hero.getFightData().lastBeInjureSourcePID]).toEqual([0, 0]);
  });

  it('raise their thresholds only when those are passed', () => {
    const { fight, hero, friend } = givenStandstill();
    fight.rules.enableCutHpPer = true;
    const eventsOf = (fighter: Player3D, max: number) => {
      fighter.health.setHpData(max);
      return vi.spyOn(fighter.getCPU()!, 'onCutHpPerEvent').mock.calls;
    };
    const few = eventsOf(hero, 1000);
    // At 500 ten-thousandths of 1000 the threshold is 50: reaching it raises nothing, one point
    // more does.
    hero.health.onCutHp(50);
    expect(few).toEqual([]);
    hero.health.onCutHp(1);
    expect(few).toEqual([[500]]);

    const all = eventsOf(friend, 1001);
    friend.health.onCutHp(5000);
    const counts = [500, 1000, 2500, 3000, 4000, 5000].map(
      rate => all.filter(([raised]) => raised === rate).length,
    );
    // The loss counts up to the maximum of 1001, and multiples strictly below that are passed. A
    // rate of 500 means steps of 50.05: the 19th is at 950.95, the 20th at 1001 itself and so not
    // raised.
    expect(counts).toEqual([19, 9, 3, 3, 2, 1]);
  });
});

it("adds up attributes: a group's rate counts on the hero's own value, the fight's on the base", () => {
  const { hero } = givenStandstill();
  const getter = hero.fightDataGetter!;
  const data = hero.getFightData();
  hero.identity.getAbility()!.attack = 1000;
  Object.assign(data.geHolyAttr, { ge_addAttack: 100, ge_addAttackPer: 1000 });
  Object.assign(data.additions, { addAttack: 7, addAttackPer: 5000 });
  Object.assign(data, { nextAttack: 50, sfrAttack: 1234 });
  // 1000 + 100 + 10% of 1000 makes 1200; taking the rate on 1100 would give 1210. A set
  // `sfrAttack` replaces the whole sum.
  expect([getter.getBaseAttack(), getter.getAttack()]).toEqual([1200, 1234]);

  data.sfrAttack = 0;
  // 1200 + 7 + 50% of 1200 makes 1807. `nextAttack` adds its 50 to the first reading and is used
  // up by it.
  expect([getter.getAttack(), getter.getAttack()]).toEqual([1857, 1807]);

  hero.health.setHpData(1000);
  data.geAttr.ge_addDmgReduce = 2000;
  data.additions.addDmgReduce = 300;
  // The group's 2000 goes into hit points, 20% on top of 1000, and leaves the reduction rate at
  // the fight's own 300.
  expect([hero.health.getHpMax(), getter.getDmgReduceRate()]).toEqual([1200, 300]);
});

describe('death', () => {
  it('takes the buffs at once and the body a moment later, and leaves a soul for heroes of the player', () => {
    const { hero, enemy, friend, pass } = givenStandstill();
    putBuff(buffs.stun, hero, enemy);
    kill(hero, enemy);
    kill(enemy, friend);
    expect([isSeen(hero), hero.getBuffManager().getBuffList().size]).toEqual([true, 0]);

    // Longer than the 200 ms for which `onDie` keeps the body in view. The enemy leaves no soul,
    // as that takes team 1.
    pass(250);
    expect([isSeen(hero), hero.look.m_dieHun?.active, enemy.look.m_dieHun]).toEqual([false, true, null]);
  });

  // At 33 ms the body is still waiting to be hidden, at 1000 it has been. In the first case the
  // pending task must find the death undone, which the further 300 ms check.
  it.each([33, 1000])('is undone by a revival after %i ms', ms => {
    const { hero, enemy, pass, until } = givenStandstill();
    kill(hero, enemy);
    pass(ms);
    FightMessageHandler.Instance.handleRelive(null, hero);
    pass(300);
    expect([isSeen(hero), hero.look.m_dieHun?.active, hero.health.getHp()]).toEqual([
      true,
      false,
      hero.health.getHpMax(),
    ]);

    until(() => hero.getFightData().injureOtherCounter > 0, 'his next blow');
  });

  // The numbers are anger, its maximum and the hit points expected out of 9999. Anger of 600 in
  // 1000 gives 60%, rounded down to 5999; 50 in 1000 would be 5%, yet a tenth is the least, 999,
  // and that also holds where the maximum is 0.
  it.each<[string, () => TimeStatus, number, number, number]>([
    ['a share', () => standUpWith(3000), 0, 1000, 2999],
    ['much anger', () => new TimeStatusReliveA(), 600, 1000, 5999],
    ['little anger', () => new TimeStatusReliveA(), 50, 1000, 999],
    ['no anger at all', () => new TimeStatusReliveA(), 0, 0, 999],
  ])('that is feigned ends in time, with %s', (_, make, sp, spMax, hp) => {
    const { hero, enemy, until } = givenStandstill();
    hero.health.setHpData(9999);
    hero.anger.setSpSFR(sp, spMax);
    hero.getFightData().thanatosis = true;
    kill(hero, enemy);
    schedule(make(), hero);
    expect([hero.isDie(), hero.m_dieState, hero.motion.getActionName()]).toEqual([
      false,
      false,
      D3ActionName.DIE,
    ]);

    // Fits steps of 33 ms: 30 of them make 990, short of the 1000 set by `schedule`, and 31 make
    // 1023.
    expect(until(() => !hero.getFightData().thanatosis)).toBe(1023);
    expect([hero.health.getHp(), hero.anger.getSp(), hero.motion.getActionName()]).toEqual([
      hp,
      0,
      D3ActionName.IDLE,
    ]);
  });

  it('is final: neither a late end of a feint nor a forced heal brings back whom only a revival can', () => {
    const { fight, hero, friend, enemy, pass } = givenStandstill();
    // The hero feigns nothing here, so his death is real and the status comes due after it.
    schedule(standUpWith(3000), hero);
    for (const victim of [hero, friend]) kill(victim, enemy);
    pass(1100);
    friend.health.addHp(500, true);
    expect([hero.isDie(), friend.isDie(), fight.field.getPlayerManager().teamIDArray]).toEqual([
      true,
      true,
      [enemy.teamID],
    ]);
  });

  it('comes after a feint that leaves no hit points, but not behind a victory', () => {
    const { fight, hero, friend, enemy, pass } = givenStandstill();
    for (const [fighter, share] of [
      [hero, 0],
      [friend, 3000],
    ] as const) {
      schedule(standUpWith(share), fighter);
      fighter.getFightData().thanatosis = true;
      kill(fighter, enemy);
    }
    // Both feints come due while the fight is over and must wait. After the restart they end: a
    // share of 0 leaves the hero dead, 30% keeps the friend alive.
    fight.onFightOver();
    pass(1100);
    expect([hero.m_dieState, friend.m_dieState]).toEqual([false, false]);

    fight.restartFight();
    pass(1100);
    expect([hero.m_dieState, friend.m_dieState, friend.health.getHp() > 0]).toEqual([true, false, true]);
  });

  it('outlasts an update of the hero', () => {
    const { hero, friend, enemy } = givenStandstill();
    kill(hero, enemy);
    friend.health.setHp(1);
    for (const fighter of [hero, friend]) GodBuilder.updateGodPlayer(fighter, fighter.identity.getGodInfo()!);
    // The update fills the living friend from 1 to the maximum and leaves the dead hero at 0.
    expect([hero.health.getHp(), friend.health.getHp()]).toEqual([0, friend.health.getHpMax()]);
  });
});

it('hands the lead to a friend when the main god is deleted', () => {
  const { fight, hero, friend } = givenStandstill();
  expect(fight.gods.getMainGod()?.pID).toBe(hero.pID);
  hero.onDelete();
  // Deleting the leader is enough, since `onDelete` hands the lead over itself; with no god left
  // it falls to null.
  expect(fight.gods.getMainGod()?.pID).toBe(friend.pID);
  friend.onDelete();
  expect(fight.gods.getMainGod()).toBeNull();
});
