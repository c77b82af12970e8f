/*
 * Plays server messages to the data nodes of zones, the abyss, statues and mines, and checks the
 * values, requests and windows that come of them. The config rows a test needs are set with given,
 * messages go in through tell, and asked holds the requests sent so far in the test, so its counts
 * add up. GameUtils and services are shared state, so set what a test relies on and put back what
 * would disturb the next one.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { MINUTE } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  AbyssFBInfo,
  AbyssTorchInfo,
  ReqAbyssSglzoneTorchInfoMsg,
  ResAbyssSglPanelInfoMsg,
  ResAbyssSglzoneTorchInfoMsg,
} from '../../../protocol/abyss';
import { MineBean, ReqMineRecoverMsg, ResMineInfoMsg } from '../../../protocol/mine';
import { ResSglByeNtfyMsg } from '../../../protocol/relations';
import {
  RoleSimpleAttributeBean,
  RoleSimpleBean,
  StatueOwner,
  StatueReport,
} from '../../../protocol/roleRecords';
import {
  ReqStatueReportMsg,
  ResStatueInfoMsg,
  ResStatueReportMsg,
  ResStatueTitleChanageMsg,
  StatueInfo,
} from '../../../protocol/statue';
import { ResEndPanelItemsGodsMsg, ResLeaveSglZoneMsg } from '../../../protocol/zoneFight';
import type { Offer } from '../../../ui/framework/offers';
import { q_abyss_element } from '../../config/copies/abyssProtoManager';
import { GbsProtoMgr, q_statue_cfg, q_statue_promotion } from '../../config/copies/gbsProtoMgr';
import { q_mgroup } from '../../config/monsterTables';
import { q_sglzone_cfg } from '../../config/zoneTables';
import type { DataSystem } from '../../dataSystem';
import { RoleAttribute, type RoleFact } from '../society/roleAttribute';
import { AbyssUtil } from './abyssUtil';

// The same kind of message stands in two rows, as it has to be raised under both events.
test.each([
  [Message.Guild_Boss_Server_Over, new ResEndPanelItemsGodsMsg()],
  [Message.Copy_Reward, new ResEndPanelItemsGodsMsg()],
  [Message.Server_ResLeaveSglZoneMsg, new ResLeaveSglZoneMsg()],
  [Message.Server_ResSglByeNtfyMsg, new ResSglByeNtfyMsg({ meetObjId: [404n] })],
])('%s passes on what the server tells of a zone', (event, message) => {
  const { tell } = givenPlayer();
  const heard: unknown[] = [];
  MsgDispatcher.Instance.addListener(event, null, (notice: unknown) => heard.push(notice));
  tell(message);
  // A list of exactly one entry also shows that the event is not raised twice.
  expect(heard).toEqual([message]);
});

test('the last price of a sweep repeats', () => {
  given(q_sglzone_cfg, [{ q_zoneid: 9, q_buycost: '10;20;50' }]);
  // The argument is the number already bought: 0 gives the first price, while 3 and 7 lie past the
  // end of the three prices and give 50.
  expect([0, 1, 2, 3, 7].map(bought => AbyssUtil.getNowBuyPrice(9, bought))).toEqual([10, 20, 50, 50, 50]);
});

// The first text has no marks, so both rewards stay. In the second, "8,3" has the mark of the
// other sex and "9,1" has none, which leaves "7,2" alone.
test.each([
  ['1,7,2;1,8,3;', '7,2;8,3'],
  ['1,7,2,&2_1&3_2;1,8,3,&2_1&3_1;1,9,1', '7,2'],
  ['', ''],
])('the rewards "%s" are "%s" for the player', (text, own) => {
  // The marks are built from these two fields during the call, so they must be set first.
  services.data = { CharactorInfo: { job: 1, sex: 2 } } as DataSystem;
  expect(AbyssUtil.analyzeReward(text)).toBe(own);
});

test("a zone of the abyss opens on the server's weekdays", () => {
  const { data } = givenPlayer();
  given(q_abyss_element, [{ q_id: 9, q_open_days: '0' }]);
  // Date.UTC counts months from 0, so this is 1 June 2024, a Saturday, at 23:00.
  const saturdayNight = Date.UTC(2024, 5, 1, 23);
  // Without an offset it is still Saturday and the zone is closed; two hours further east it is
  // 1:00 on Sunday, day 0, and the zone is open.
  const isOpen = [0, 2].map(hours => {
    GameUtils.ServerTime = saturdayNight;
    GameUtils.tzOffset = hours * 3600;
    return data.AbyssNode.getOpenData(9)[0];
  });
  // Put back before the check, so that even a failure leaves no offset to the tests that follow.
  GameUtils.tzOffset = 0;
  expect(isOpen).toEqual([false, true]);
});

test('how far the player is in the abyss counts as the server tells it, also unasked', () => {
  const { data, tell } = givenPlayer();
  // No request goes out first, and the second message has to replace the 3 of the first.
  for (const passedfloor of [3, 4])
    tell(new ResAbyssSglPanelInfoMsg({ abyssFBInfo: [new AbyssFBInfo({ zoneId: 9, passedfloor })] }));
  expect(data.AbyssNode.getPassedfloor(9)).toBe(4);
});

test('the next free torch is asked for a second after its time', () => {
  const { tell, pass, asked } = givenPlayer();
  const torchInfo = new AbyssTorchInfo({ zoneMId: 9, freeTorchRecSec: 3 });
  tell(new ResAbyssSglzoneTorchInfoMsg({ torchInfo }));
  // After 3000 ms the time has just run down and nothing is sent yet; the next second brings the
  // request. No answer follows, so the last 5000 ms show that the countdown has stopped.
  const requests = [3000, 1000, 5000].map(ms => {
    pass(ms);
    return asked(ReqAbyssSglzoneTorchInfoMsg).length;
  });
  expect(requests).toEqual([0, 1, 1]);
});

test("a statue's guardians come from its column, of the top promotion at most", () => {
  given(q_statue_cfg, [{ q_id: 1007, q_value: '30' }]);
  // The table ends at promotion 30, so asking for 50 below has to fall back to this row.
  given(q_statue_promotion, [{ q_id: 30, q_mon_info3: '1,80,1', q_mon_info6: '2,80,1' }]);
  given(q_mgroup, [
    { q_id: 1, q_monGroup: '5001,2;5002,1' },
    { q_id: 2, q_monGroup: '5003,7' },
  ]);
  const models = (statue: number) =>
    GbsProtoMgr.Instance.getEnemyInfos(statue, 50)?.monsters.map(one => one?.modelId);
  // Group 1 holds 5001 twice and 5002 once; the two places left over stay undefined.
  expect(models(1003)).toEqual([5001, 5001, 5002, undefined, undefined]);
  // Statue 77 takes the sixth column, whose group of seven is cut to the five places.
  expect(models(77)).toEqual(Array(5).fill(5003));
});

test('who holds a statue bears its title, though the server tells of titles only when they change', () => {
  const { data, tell } = givenPlayer({ personId: 7n });
  // The position of a holder decides the statue: the first holds 1001, the second 1002 and so on.
  const title = (...holders: bigint[]) => {
    const statueList = holders.map(
      (roleId, i) =>
        new StatueInfo({
          modelId: 1001 + i,
          owner: new StatueOwner({ role: new RoleSimpleBean({ roleId }) }),
        }),
    );
    tell(new ResStatueInfoMsg({ statueList }));
    return data.grabStatue.getMyTitleId();
  };
  // Player 7 first holds 1001 and 1002 and bears the title of the latter; once he holds none, the
  // title is 0.
  expect([title(7n, 7n, 8n), title(8n, 8n, 8n)]).toEqual([1002, 0]);
  tell(new ResStatueTitleChanageMsg({ titleId: 1003 }));
  // The list alone would give 1001, so this shows that a title the server has told goes before it.
  expect(title(7n)).toBe(1003);
});

test('the reports of a statue are asked for once a minute, and after a sleep of the phone', () => {
  const { data, tell, asked } = givenPlayer();
  tell(new ResStatueReportMsg({ modelId: 1001 }));
  // The steps add up to no time, a millisecond short of a minute, and the full minute. The clock
  // is moved without running timers, so the limit has to rest on comparing times.
  const requests = [0, MINUTE - 1, 1].map(later => {
    GameUtils.ServerTime += later;
    data.grabStatue.reqStatueReport(1001);
    return asked(ReqStatueReportMsg).length;
  });
  expect(requests).toEqual([0, 0, 1]);
});

test("a statue's report names who took it, without his VIP level", () => {
  const { data, opened } = givenPlayer();
  // A VIP level of 12 is given on purpose, so that the 0 expected below cannot come from a missing
  // value.
  const facts = { name: 'Ann', guildName: 'Owls', viptype: '12', vipShowState: '1' } as const;
  const attributes = Object.entries(facts).map(
    ([fact, value]) => new RoleSimpleAttributeBean({ type: RoleAttribute[fact as RoleFact], value }),
  );
  const owner = new StatueOwner({ role: new RoleSimpleBean({ roleId: 7n, attributes }) });
  // Its record is missing, so the result comes at once.
  data.grabStatue.playReportVideo(new StatueReport({ owner }), 1001);
  // The name of what was opened comes first, so this is its fourth argument. If nothing was
  // opened, the empty list leaves it undefined and the check fails plainly.
  const [, , , , shown] = opened.find(([what]) => what === 'getWarResultVO') ?? [];
  expect(shown).toMatchObject({ self: { personId: 7n, name: 'Ann', guildName: 'Owls', vipLv: 0 } });
});

test('a mine that has got ready while the player was asked is not hurried for diamonds', () => {
  const { data, tell, opened, asked } = givenPlayer();
  const tellMine = (remainTime: number) => {
    const mine = new MineBean({ index: 1, remainTime });
    tell(new ResMineInfoMsg({ mines: [mine] }));
    return mine;
  };
  // In the first round the mine still needs a minute when the player answers, and one request goes
  // out. In the second it is ready by then, so the count stays at 1.
  const answers = [60_000, 0].map(later => {
    data.MineData.openRecoverDlg(1, tellMine(60_000), 0);
    const [, terms] = opened.at(-1) as [string, () => Offer];
    // The mine changes after the window has opened but before terms is called, so the offer has to
    // be made from the new time.
    tellMine(later);
    terms().does();
    return asked(ReqMineRecoverMsg).length;
  });
  expect(answers).toEqual([1, 1]);
});
