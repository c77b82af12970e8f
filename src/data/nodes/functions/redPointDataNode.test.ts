/*
 * Plays server messages to a simulated player and checks which red points the data node then
 * shows. A shared helper opens functions and hands out the node along with ways to send counts;
 * config tables are filled in per test, and a simulated clock is moved where notices matter. The
 * first group covers how counts, children and activities combine, and when listeners and the log
 * hear of it. The second covers functions with rules of their own. A closed function never shows,
 * so the steps between a parent and a child must be open too.
 */
import { describe, expect, it, vi } from 'vitest';
import { given, givenCfg } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { H5Console } from '../../../framework/h5Console';
import { AbyssFBInfo, ResAbyssSglPanelInfoMsg } from '../../../protocol/abyss';
import {
  ActivityInfo,
  ResActivitiesClosedMsg,
  ResActivitiesInfoMsg,
  ResActivityBadgeNumChangeMsg,
} from '../../../protocol/activities';
import { ReqAvatarOpenPanelMsg, ResAvatarOpenPanelMsg } from '../../../protocol/appearance';
import { FuncOpenInfo, ResFuncOpenInfoMsg } from '../../../protocol/functionOpen';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { ResGuildSeasonBossMsg, ResGuildSeasonBossTicketMsg } from '../../../protocol/guildBoss';
import { ClientRoleParam, ResClientRoleParamsMsg, ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResFirstRechargeInfoMsg } from '../../../protocol/recharge';
import { ReqAllRedPointInfoMsg, ResAllRedPointInfoMsg, ResRedPointInfoMsg } from '../../../protocol/redPoint';
import { RedPointInfo } from '../../../protocol/roleRecords';
import { q_abyss_element, q_abyss_floor } from '../../config/copies/abyssProtoManager';
import { q_adventures, q_arena_entrance } from '../../config/entranceTables';
import { q_globalcfg } from '../../config/globalProto';
import { q_lang } from '../../config/langProtoMgr';
import { q_first_charge } from '../../config/reFirstManager';
import { q_vip } from '../../config/vipProtoManager';
import { ArmCompoundParser } from '../../gods/armCompoundParser';
import { redPointRules } from './redPointRules';

/**
 * Flag 0 is a plain count and flag 1 also files the function below 129. The node drops a point
 * with another flag.
 */
const point = (funcId: number, num: number, flag = 0) => new RedPointInfo({ funcId, num, flag });

/** A player for whom all these functions are open. */
function givenOpen(...ids: number[]) {
  const player = givenPlayer({ level: 10, guanzhiLv: 1 });
  const open = ids.map(nFuncId => new FuncOpenInfo({ nFuncId, nState: 1 }));
  player.tell(new ResFuncOpenInfoMsg({ FuncOpenInfo: open }));
  player.data.ActivityNode.HasActivityByPanel = () => true;
  const count = (counts: Record<number, number>) => {
    const redPointList = Object.entries(counts).map(([id, num]) => point(Number(id), num));
    // Sets only the functions named and leaves earlier counts alone, so a test has to pass an
    // explicit 0 to end a point.
    player.tell(new ResAllRedPointInfoMsg({ redPointList }));
  };
  return { ...player, count, points: player.data.RPData };
}

describe('a red point', () => {
  it('shows a count above 0 of an open function', () => {
    const { points, count, tell } = givenOpen(20, 21);
    count({ 20: 2, 21: 0, 22: 5 });
    // Flag 7 is neither of the two known flags, so no count is stored for 23, not even a 0.
    tell(new ResRedPointInfoMsg({ redPoint: point(23, 1, 7) }));
    expect([20, 21, 22].map(id => points.hasRP(id))).toEqual([true, false, false]);
    expect(points.getData().get(23)).toBeUndefined();
    // Counts from the client are raised to at least 0: -4 is stored as 0, and the point that 2 had
    // lit goes out.
    points.clientSetRP(20, -4);
    expect([points.getData().get(20), points.hasRP(20)]).toEqual([0, false]);
  });

  it('shows what stands below it, unless it has a count of its own', () => {
    const { points, tell, count } = givenOpen(128, 5005, 166);
    points.setSubKeys(166, [5005]);
    // Flag 1 puts 5005 below 129 by itself, while its place below 166 comes from the call before.
    // 166 has no count yet, so its children are asked and the 2 of 5005 lights it.
    tell(new ResAllRedPointInfoMsg({ redPointList: [point(5005, 2, 1)] }));
    expect([points.getSubKeys(129), points.hasRP(166)]).toEqual([[5005], true]);
    // A stored 0 is not the same as no count: once 166 has an entry, its children are no longer
    // asked, though 5005 still counts 2.
    count({ 166: 0 });
    expect(points.hasRP(166)).toBe(false);
    points.clientSetRP(5005, 1, 128);
    expect(points.hasRP(128)).toBe(true);
  });

  it('shows on the first tab of the events for one that names no tab', () => {
    const { points, tell } = givenOpen();
    tell(
      new ResActivitiesInfoMsg({ activities: [new ActivityInfo({ activityId: 1n, belongPanel: '129' })] }),
    );
    // The activity is filed under panel 129, not under a tab. 1291 and 1292 therefore take the
    // activities of 129 and keep those whose tab is their own, which here is the first.
    tell(new ResActivityBadgeNumChangeMsg({ activityId: 1n, badgeNum: 1 }));
    expect([1291, 1292].map(id => points.hasRP(id))).toEqual([true, false]);
  });

  it('shows at the entrance to a welfare entry that the player may have', () => {
    const { points, tell, count, data } = givenOpen();
    givenCfg({ auditState: '0' });
    GameConfig.ios_pay_enabled = false;
    // Fields are function, icon, paid, group and activity. 120 is the paid entry in group 1; 121
    // is free and in group 2, whose entrance is 1294.
    const entries = '118,a,0,1,0|120,b,1,1,0|121,c,0,2,0';
    given(q_lang, [{ q_id: '808', q_isArr: 1, q_text: entries }]);
    tell(new ResMyPlayerInfoMsg({ personId: 1n }));
    for (const id of [118, 120, 121, 128, 1294]) data.FuncOpenNode.funChange(id, 1);
    const shown = () => [128, 1294].map(id => points.hasRP(id));
    // 120 has a count, but it is a paid entry and payment is off, so it isn't offered and 128
    // stays dark.
    count({ 120: 1 });
    expect(shown()).toEqual([false, false]);
    GameConfig.ios_pay_enabled = true;
    data.FuncOpenNode.followPayment();
    expect(shown()).toEqual([true, false]);
    // The point moves with the group: 120 falls to 0 and 128 goes out, while 121 lights 1294.
    count({ 120: 0, 121: 1 });
    expect(shown()).toEqual([false, true]);
  });

  it('shows the activities in a panel', () => {
    const { points, data, tell } = givenOpen(1290, 9001);
    data.ActivityNode.GetRedPoint = id => (id === 3n ? 1 : 0);
    const activities = [3n, 4n].map(activityId => new ActivityInfo({ activityId, belongPanel: '1290,9001' }));
    // Sent twice on purpose: a panel keeps its activities in a set, so a repeated message adds
    // nothing and one closing removes 3n for good.
    tell(new ResActivitiesInfoMsg({ activities }), new ResActivitiesInfoMsg({ activities }));
    expect(points.hasRP(1290)).toBe(true);
    // 4n is still in the panel afterwards, but its own red point is 0, so 1290 goes out.
    points.updateData(new ResActivitiesClosedMsg({ activityIds: [3n] }));
    expect(points.hasRP(1290)).toBe(false);
  });

  it('is told of once, half a second after the last change', () => {
    const { points, data, pass, count } = givenOpen(20);
    // Lets the notice caused by the setup go out first, so that it isn't counted below.
    pass(1000);
    let notices = 0;
    data.onRPDataChange.add(null, () => notices++);
    count({ 20: 1 });
    pass(100);
    // Starts the wait of 500 again. The first change came at 0 and this one at 100, so nothing is
    // heard at 550 and the notice comes at 600.
    points.clientSetRP(20, 2);
    pass(450);
    expect(notices).toBe(0);
    pass(50);
    expect(notices).toBe(1);
  });

  it('is told of when its answer changes though no message came, also while another badge has the new one', () => {
    const { points, data, pass, count } = givenOpen(1809);
    data.ActivityNode.m_redPoint.set(7n, 1);
    count({ 1809: 1 });
    pass(1000);
    let notices = 0;
    // Asks again as a drawn badge would. A notice empties the remembered answers, and the check
    // each second only covers what was asked since, so without these calls later changes would go
    // unnoticed.
    data.onRPDataChange.add(null, () => {
      notices++;
      points.hasRP(1809);
      data.ActivityNode.GetRedPoint(7n);
    });
    points.UpdateNotify();
    pass(3000);
    expect(notices).toBe(1);
    // Turns the rule of 1809 to false without a message. The check each second finds the new
    // answer, and the notice follows half a second later.
    givenCfg({ enableShare: 3 });
    pass(3000);
    expect(notices).toBe(2);
    data.ActivityNode.m_redPoint.clear();
    // Asking directly already gets the new answer, which is then remembered. The notice must be
    // planned at this moment, as the next check would find no difference any more.
    expect(data.ActivityNode.GetRedPoint(7n)).toBe(0);
    pass(500);
    expect(notices).toBe(3);
  });

  it('tells in the log what it follows from, once', () => {
    const { points, count, data } = givenOpen(163, 140, 144, 101);
    const log = vi.spyOn(H5Console, 'log');
    // Asks twice and returns all that was logged, so a single entry proves that an unchanged
    // reason isn't repeated.
    const said = (id: number) => {
      log.mockClear();
      points.hasRP(id);
      points.hasRP(id);
      return log.mock.calls.flat();
    };
    count({ 144: 3 });
    expect(said(163)).toEqual(['A red point stands on 163 (), by 144 (), by its count of 3']);
    // An ended point logs nothing, but its empty reason is remembered, so the next reason is
    // logged again.
    count({ 144: 0 });
    expect(said(163)).toEqual([]);
    vi.spyOn(data.GuildBossNode, 'canFightBoss', 'get').mockReturnValue(true);
    expect(said(163)).toEqual(['A red point stands on 163 (), by 144 (), by its rule in redPointRules.ts']);
  });

  it('is forgotten and asked for at each login', () => {
    const { points, tell, count, asked } = givenOpen(20);
    count({ 20: 1 });
    tell(new ResMyPlayerInfoMsg({ personId: 1n }));
    expect(points.getData().get(20)).toBeUndefined();
    expect([asked(ReqAvatarOpenPanelMsg), asked(ReqAllRedPointInfoMsg)]).toMatchObject([[{}], [{}]]);
  });
});

describe('rules of their own', () => {
  it('never fail for a new player', () => {
    // Taken from the rules themselves, so a new rule is covered here without a change to the test.
    const ids = Object.keys(redPointRules).map(Number);
    const { points } = givenOpen(...ids);
    given(q_lang, [{ q_id: '806', q_text: '103,107' }]);
    const shown = ids.filter(id => points.hasRP(id));
    // These show until the player has looked at them.
    expect(shown).toEqual([1810, 1811, 1816]);
  });

  // Some pairs are linked through a step between: 103 by 175, 163 by 144, and 1600 by 1602. The
  // others are linked directly, 1280 and 700 by way of the tables filled below.
  it.each([
    [103, 177],
    [163, 808],
    [1280, 107],
    [182, 139],
    [700, 701],
    [1600, 807],
  ])('%i shows with %i', (parent, child) => {
    const { points, count, pass } = givenOpen(
      103,
      175,
      177,
      163,
      144,
      808,
      1280,
      107,
      182,
      139,
      700,
      701,
      1600,
      1602,
      807,
    );
    given(q_lang, [{ q_id: '806', q_text: '107,108' }]);
    given(q_arena_entrance, [{ q_id: 1, q_belong: 700, q_key: 701 }]);
    given(q_adventures, [{ q_id: 1, q_openid: 1602 }]);
    pass(1000);
    // Must be dark first, or the check after the count would prove nothing about the child.
    expect(points.hasRP(parent)).toBe(false);
    count({ [child]: 1 });
    expect(points.hasRP(parent)).toBe(true);
  });

  it('tell on the way there what can be done inside', () => {
    const { points, tell } = givenOpen(144, 157, 1570);
    const shown = () => [144, 157].map(id => points.hasRP(id));
    const sweeps = (sweepedcnt: number) =>
      tell(
        new ResAbyssSglPanelInfoMsg({
          abyssFBInfo: [new AbyssFBInfo({ zoneId: 9, passedfloor: 4, sweepedcnt })],
        }),
      );
    given(q_vip, [{ q_id: 0, q_free_sweep_abyss: 1 }]);
    given(q_abyss_element, [{ q_id: 9, q_func: 1570 }]);
    given(q_abyss_floor, [{ q_key: 1, q_zone: 9, q_id: 5 }]);
    // One free sweep and none used leaves one to do, so 157 shows. With 1 used, none is left and
    // it goes out.
    sweeps(0);
    expect(shown()).toEqual([false, true]);
    sweeps(1);
    tell(
      new ResGuildSeasonBossMsg({ seasonStopCd: 60 }),
      new ResGuildSeasonBossTicketMsg({ challengeCnt: 1 }),
    );
    expect(shown()).toEqual([true, false]);
    tell(new ResGuildIdAndNameMsg());
    expect(shown()).toEqual([false, false]);
  });

  it('ask other nodes, settings and features', () => {
    const { points, tell, count, data } = givenOpen(101, 116, 117, 170, 175, 1809, 1810);
    given(q_globalcfg, [{ q_id: '1001413', q_val: '11' }]);
    count({ 101: 1, 116: 1, 1809: 1 });
    expect([101, 116, 1809].map(id => points.hasRP(id))).toEqual([false, true, true]);
    data.VipNode.openVIP = true;
    givenCfg({ enableShare: 3 });
    // The player is at level 10: a setting of 11 hid 101 despite its count, and 10 lets it show,
    // so the bound itself is included.
    given(q_globalcfg, [{ q_id: '1001413', q_val: '10' }]);
    expect([101, 116, 1809].map(id => points.hasRP(id))).toEqual([true, false, false]);

    // Only 0 and 2 are listed in the rule of 1810. The values arrive as text, yet the rule
    // compares numbers.
    const seen = ['0', '1', '2', '3'].map(value => {
      tell(new ResClientRoleParamsMsg({ params: [new ClientRoleParam({ key: 1810, value })] }));
      return points.hasRP(1810);
    });
    expect(seen).toEqual([true, false, true, false]);

    tell(new ResAvatarOpenPanelMsg({ avatarFrameRedNum: 1 }));
    expect(points.hasRP(175)).toBe(true);

    given(q_first_charge, [{ q_id: 5, q_type: 1, q_reward_type: 1 }]);
    tell(new ResFirstRechargeInfoMsg({ totalMoney: 6, qid1: 5 }));
    expect(points.hasRP(117)).toBe(true);

    const canCompound = vi.spyOn(ArmCompoundParser, 'hasRP').mockReturnValue(true);
    expect(points.hasRP(170)).toBe(true);
    // The parser is shared by all tests, so the replaced method is put back.
    canCompound.mockRestore();
  });
});
