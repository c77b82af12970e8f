/*
 * Checks how status 706 hands out the buffs of a skill row, and which steps one buff passes before
 * it lands. The first group runs whole statuses through extra(), with the draws fixed where the
 * outcome depends on them. The second gives single buffs and spies on CPU hooks, to see or to
 * change what happens midway. Each case builds its own scene, in which a is the giver.
 */
import { describe, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import {
  Buff,
  buffsOn,
  dataOf,
  givenStillFight,
  lost,
  SKILL,
  setAttributes,
} from '../../../../test/givenStillFight';
import { q_buffs, q_buffs_t, q_holy_skill_t } from '../../../data/config/skillTables';
import { makeStatus } from './makeStatus';

describe('the status that adds buffs', () => {
  it('gives all its buffs to the same random fighter, and passes over an id of 0', () => {
    const { a, x, y, z, row, takeErrors } = givenStillFight();
    const status = makeStatus(706).setParam(a, x, row({ q_buffIds: '1;0;2;3;4;5', q_skill_target: 5 }));
    status.extra();
    expect(buffsOn(x, y, z).filter(ids => ids.length)).toEqual([[1, 2, 3, 4, 5]]);
    expect([status.statusSucceed, status.getResult(), takeErrors().length]).toEqual([true, null, 1]);
  });

  it('stays a success, with its target, when a buff sets the same status off again and that run fails', () => {
    const { a, x, y, z, row, draws } = givenStillFight();
    const cells = { q_buffIds: '1;2', q_skill_target: 5, q_conditionP: 5000 };
    const status = makeStatus(706).setParam(a, x, row(cells));
    // The hook fires after buff 1 has been given. Its draw of 0.9 loses against 5000 of 10000, so
    // the inner run ends with statusSucceed false. The outer run goes on to buff 2 with the
    // targets it has already collected, and sets the success last.
    vi.spyOn(a.getCPU()!, 'onPrepareToAddBuff').mockImplementationOnce(() => {
      draws(0.9);
      status.extra();
    });
    draws(0.1);
    status.extra();
    expect([status.statusSucceed, buffsOn(x, y, z)]).toEqual([true, [[1, 2], [], []]]);
  });

  it('rolls against an enemy’s resistance', () => {
    const { a, b, x, row, draws } = givenStillFight();
    // 0.4 lies within 5000 of 10000, so b gets the buff although its resistance is the same as
    // that of x.
    draws(0.4);
    for (const target of [b, x]) {
      setAttributes(target, { getAntiNegRate: 5000 });
      makeStatus(706)
        .setParam(a, target, row({ q_buffIds: '1', q_conditionP: 5000 }))
        .extra();
    }
    expect(buffsOn(b, x)).toEqual([[1], []]);
  });

  it('fills a copy of the row from a template', () => {
    const { a, x, row } = givenStillFight();
    given(q_holy_skill_t, [{ q_id: SKILL, q_buff_template_ids: '1' }]);
    given(
      q_buffs_t,
      [1, 2].map(q_id => ({ q_id, q_Tvalue_index: 2, q_fixed_index: -1, q_doScript: '{addSelfTag:@1}' })),
    );
    const status = makeStatus(706).setParam(a, x, row({ q_buffIds: '1;2' }));
    status.setTemplateParam('7|9');
    status.extra();
    const [filled, unnamed] = x
      .getBuffManager()!
      .getBuffListArray()
      .map(buff => buff.getBuffs());
    expect(filled).toMatchObject({ q_Tvalue: 9, q_fixed: 1000, q_doScript: '{addSelfTag:7}' });
    // Buff 2 is not named in q_buff_template_ids and keeps its 5 seconds, and so does the shared
    // table row of buff 1.
    expect([unnamed.q_Tvalue, q_buffs.get(1)!.q_Tvalue]).toEqual([5, 5]);
  });
});

describe('one buff', () => {
  it('meets immunity first, then the count of debuffs to swallow, then passive skills', () => {
    const { a, x, give } = givenStillFight();
    const asked = vi.spyOn(x.getCPU()!, 'onPrepareBeAddBuff');
    dataOf(x).immuneDeBuffCount = 1;
    x.getBuffManager().addImmuneBuffTypes(1000);
    give(Buff.Debuff, x, a);
    give(1, x, a);
    expect([buffsOn(x), dataOf(x).immuneDeBuffCount]).toEqual([[[1]], 1]);
    give(Buff.Sealing, x, a);
    // Only buff 1 has reached the passive skills: the first debuff met immunity, and the sealing
    // one used up the count.
    expect(asked).toHaveBeenCalledTimes(1);
    asked.mockImplementationOnce((_, event) => void (event.buffEffective = false));
    give(Buff.Sealing, x, a);
    expect(buffsOn(x)).toEqual([[1]]);
    give(Buff.Sealing, x, a);
    expect(buffsOn(x)).toEqual([[1, Buff.Sealing]]);
  });

  // 5000 ms from the row, 500 from the script, 55 from the hook (5500 / 100) and 196 from the map
  // make 5751. The factor comes last: 5751 * 1.2 is 6901.2, cut to 6901. A negative factor is not
  // applied.
  it.each([
    [2000, 6901],
    [-1, 5751],
  ])('adds up its time, and with a debuff factor of %i lasts %i ms', (per, time) => {
    const { a, x, give } = givenStillFight([
      { q_id: 20, q_is_debuff: 1, q_time_script: '{addBuffTime:500}' },
    ]);
    vi.spyOn(a.getCPU()!, 'onUseBuffToTarget').mockImplementation((_, event) => {
      event.outputAddBuffTime = event.inputBuffTime / 100;
    });
    dataOf(a).extraBuffTimeMap.set(20, 196);
    dataOf(a).extraDebuffTimerPer = per;
    give(20, x, a);
    expect(x.getBuffManager()!.getBuff(20)!.time.getLessTime()).toBe(time);
  });

  it('is not added, and raises no hook, without any time', () => {
    const { a, x, give } = givenStillFight([{ q_id: 20, q_Tvalue: 0, q_main_effect: 101 }]);
    const told = vi.spyOn(a.getCPU()!, 'onPrepareToAddBuff');
    give(20, x, a);
    expect([buffsOn(x), lost(x), told.mock.calls]).toEqual([[[]], [0], []]);
  });

  it('is not put on a target whom a passive skill has killed meanwhile', () => {
    const { a, x, give } = givenStillFight();
    // The buff itself stays effective here, so it is the check after the duration that stops it.
    vi.spyOn(x.getCPU()!, 'onPrepareBeAddBuff').mockImplementationOnce(() => void x.health.setHp(0));
    give(1, x, a);
    expect(buffsOn(x)).toEqual([[]]);
  });

  it('takes effect once even when the manager refuses it', () => {
    const { a, x, give } = givenStillFight([{ q_id: 20, q_main_effect: 101 }]);
    give(20, x, a);
    give(20, x, a);
    // The list holds one buff, yet two runs took 1000 each, since run() follows addBuff whatever
    // the manager did.
    expect([buffsOn(x), lost(x)]).toEqual([[[20]], [2000]]);
  });
});
