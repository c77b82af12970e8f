/*
 * Plays the mines and the feeding of the corps as a headless player: it taps buttons, then
 * compares the text on the screen, the client's data in services.data and the requests that were
 * sent. A server message can be held back with outside.isLate until outside.release, or made up
 * and handed to orders.deliver, so that a test chooses when the client learns something. Most
 * tests begin with onTab, which logs in and waits until the tab is drawn.
 */
import { expect, test, vi } from 'vitest';
import { GameConfig } from '../src/core/gameConfig';
import { orders } from '../src/core/orders';
import { MineProtoMgr } from '../src/data/config/copies/mineProtoMgr';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { lang } from '../src/framework/utils/lang';
import * as wire from '../src/protocol/mine';
import { ReqLegionRewardMsg, ResLegionInfoMsg } from '../src/protocol/player';
import type { WireMessage } from '../src/protocol/wire';
import { outside, type Player, play } from './headless';

const protos = MineProtoMgr.Instance;
const mines = () => services.data.MineData.mineInfo()!;
const held = (kind: number) => ItemProtoManager.Instance.getBagNumByMid(protos.getItemMid(kind));
const shown = (player: Player) => player.text().replace(/<[^>]*>/g, '');
const me = () => services.data.CharactorInfo;

async function onTab(account: string, tab: 'Mine' | 'Legion') {
  const player = await play({ account });
  await player.taps('Dailies', tab);
  await player.until(() => player.find(tab === 'Mine' ? 'Harvests' : 'goods_1'), tab);
  return player;
}

test('mines are harvested, hurried and raised', async () => {
  const anna = await onTab('veteranHarvests', 'Mine');
  expect(shown(anna)).toContain('84/96');
  await anna.taps('mine_1', lang('409'));
  // Chance may double the 84, as a later test forces it to, so both amounts are right here.
  expect([84, 168]).toContain(held(1));
  await anna.taps('mine_1');
  // The second tap does ask the server again, but harvestCnt stays at 1: it counts harvests used
  // up, not requests.
  expect([anna.sent(wire.ReqMineHarvestMsg).length, mines().harvestCnt]).toEqual([2, 1]);

  // The level that a harvest brings is shown after the harvest.
  await anna.taps('Harvest all');
  expect(shown(anna)).not.toContain(lang('118107'));
  await anna.taps(lang('409'));
  expect(shown(anna)).toContain(lang('118108', 108));
  await anna.taps(lang('1304'), 'Finish all', 'OK');
  expect(mines().mines.map(mine => mine.remainTime)).toEqual([0, 0, 0, 0]);

  const { diamond } = me();
  await anna.taps('Upgrade', 'OK', lang('1304'));
  expect([mines().level, diamond - me().diamond]).toEqual([6, (200 - 10) * 2]);

  await anna.taps('add', 'Buy');
  expect(shown(anna)).toContain('6/8');
  await anna.taps('mine_4', lang('409'), 'hurry_4', 'OK');
  expect(mines().mines[3].remainTime).toBe(0);
  await anna.press('A day later');
  await anna.wait(500);
  expect(shown(anna)).toContain('8/8');
});

test('nobody pays for mines to be ready when no harvest is left', async () => {
  const anna = await onTab('veteranIsDone', 'Mine');
  await anna.taps('Harvest all', lang('409'), lang('1304'));
  orders.deliver(new wire.ResMineInfoMsg({ ...mines(), harvestCnt: 8 }));
  for (const button of ['Finish all', 'hurry_4']) {
    await anna.taps(button);
    expect(shown(anna)).toContain(lang('mineNoHarvests'));
    expect(anna.find('OK')).toBeUndefined();
    // Until the first button's notice has gone, it could pass for the second's.
    await anna.wait(3000);
  }
});

test('a rich vein doubles what the harvest’s window counts', async () => {
  const anna = await onTab('veteranLuckyMiner', 'Mine');
  // A roll of 0 makes the vein rich, and has to be fixed before the tap. The window then names 84
  // and x2, while the bag gets 168.
  vi.spyOn(outside.world, 'roll').mockReturnValue(0);
  await anna.taps('mine_1');
  expect(shown(anna)).toMatch(/ 84 .* x2 /);
  expect(held(1)).toBe(168);
});

test('a harvest that is ready shows on the way to the mines, also when no dungeon can be entered', async () => {
  const anna = await play({ account: 'veteranIsReminded' });
  vi.spyOn(services.data.dailyCopyNode, 'totalLimitCnt', 'get').mockReturnValue(0);
  const shows = () => services.data.RPData.hasRP(149);
  await anna.taps('Dailies', 'Mine');
  expect(shows()).toBe(true);
  await anna.taps('Harvest all');
  await anna.wait(500);
  expect(shows()).toBe(false);
});

test('a mine is harvested also by who taps before the server has told of it', async () => {
  // Set before the client starts, so that even the first news of the mines is held back and mine_1
  // is tapped without it.
  outside.isLate = id => id === wire.ResMineInfoMsg.id;
  const anna = await play({ account: 'veteranTapsEarly' });
  await anna.taps('Dailies', 'Mine', 'mine_1');
  outside.release();
  await anna.taps(lang('409'));
  expect(anna.sent(wire.ReqMineHarvestMsg)).toHaveLength(1);
});

test('a level that a late harvest brings isn’t bought, nor the next one for its price', async () => {
  const anna = await onTab('veteranBuysALevel', 'Mine');
  outside.isLate = id => id === wire.ResMineOneKeyHarvestMsg.id;
  await anna.taps('Harvest all', 'Upgrade');
  // The question as it stood before the harvest's answer. Once the level is 5 it is out of date,
  // so no upgrade may be sent for it.
  const question = shown(anna);
  outside.release();
  await anna.until(() => mines().level === 5, 'the level');
  while (!anna.find('OK')) await anna.wait(100);
  await anna.taps(lang('409'), lang('1304'), 'OK');
  expect(anna.sent(wire.ReqMineUpgardeMsg)).toEqual([]);
  expect(shown(anna)).not.toBe(question);
});

test('a waiting mine counts down by the clock, however often it is drawn, and while the phone sleeps', async () => {
  const anna = await onTab('veteranWaits', 'Mine');
  const tell = (message: WireMessage) => orders.deliver(message);
  // The client counts down this very object, so the test can read the time left from it.
  const mine = new wire.MineBean({ index: 3, level: 4, remainTime: 62_500 });
  tell(new wire.ResMineRecoverMsg({ mine }));
  // These answers have the mines drawn again, which must not take anything off the 62,500 ms.
  tell(new wire.ResMineBuyMsg());
  tell(new wire.ResMineBuyMsg());
  expect(mine.remainTime).toBe(62_500);
  // Reading the requests takes them out of the record, so the count at the end covers those sent
  // from here on.
  anna.sent(wire.ReqMineInfoMsg);
  // No heartbeat brings the server's time back.
  GameConfig.heartBeatPauseTime = 5000;
  // The clock leaps a minute ahead without a tick in between, as it does when a phone sleeps.
  GameUtils.ServerTime += 60_000;
  await anna.wait(2500);
  // 62,500 - 60,000 - 2 * 1,000 = 500: time is taken off in whole seconds, so the last half second
  // of the wait isn't counted yet. The next tick stops at 0 instead of -500, and the server is
  // asked once for the mines.
  expect(mine.remainTime).toBe(500);
  await anna.wait(700);
  expect([mine.remainTime, anna.sent(wire.ReqMineInfoMsg).length]).toEqual([0, 1]);
});

test('where a server tells of no mine, nothing stays of the one that was shown there', async () => {
  const anna = await onTab('veteranHasTwo', 'Mine');
  const info = mines();
  const first = new wire.ResMineInfoMsg({ ...info, mines: info.mines.slice(0, 1) });
  orders.deliver(first);
  await anna.wait(100);
  expect(shown(anna)).toContain('84/96');
  for (const gone of ['58/64', '24/24', lang('118003')]) expect(shown(anna)).not.toContain(gone);
});

test('a thief from the log is paid back, and others are found in the list', async () => {
  const anna = await onTab('veteranRobs', 'Mine');
  await anna.taps('Log');
  expect(shown(anna)).toContain('has robbed you');
  await anna.taps('Pay back');
  const [{ playerId }] = anna.sent(wire.ReqMinePlayerMsg);
  // Which mine has nothing left to rob depends on the player's id. For id 10 the sums 11, 12, 13
  // and 14 leave 3, 0, 1 and 2, so it is mine 3.
  const robbedBare = [1, 2, 3, 4].find(kind => (Number(playerId) + kind) % 4 === 1);
  await anna.taps(`mine_${robbedBare}`);
  expect(anna.sent(wire.ReqMineStealMsg)).toEqual([]);
  await anna.taps('Rob all', 'Rob all');
  expect([1, 2, 3, 4].filter(held)).toHaveLength(2);
  expect(shown(anna)).toContain('3/5');
  expect(shown(anna)).toContain(`Mine | ${[1, 2, 3, 4].map(held).join(' | ')}`);

  await anna.taps('Other mines');
  expect(shown(anna)).toContain('00:05');
  await anna.wait(5000);
  await anna.taps('changeBatch');
  expect(anna.sent(wire.ReqMineStealListMsg)).toHaveLength(2);
  await anna.taps('Rob', 'back');
  expect(shown(anna)).toContain('My mines');
  await anna.press('A day later');
  await anna.wait(500);
  expect(shown(anna)).toContain('5/5');
});

test('the mines of a player from the list have gone on while it was open', async () => {
  const anna = await onTab('veteranLingers', 'Mine');
  await anna.taps('steal');
  const [player] = services.data.MineData.mineStealList();
  // Taken before the wait, from the mine that needs longest: 754,000 ms give 12, and after a
  // minute in the list the page has to show 11.
  const minutes = Math.floor(Math.max(...player.mines.map(mine => mine.remainTime)) / 60_000);
  await anna.wait(60_000);
  await anna.taps('Rob');
  await anna.wait(500);
  expect(shown(anna)).toContain(`${minutes - 1}:`);
});

test('the mine has a page of its own, and its prices begin with each minute', async () => {
  const anna = await play({ account: 'anna' });
  await anna.open(PageUIType.mine);
  await anna.see('Harvests');
  expect(shown(anna)).toContain('60/60');
  // A minute that has begun counts in full, so 1 ms costs as much as 60,000. Below zero the price
  // is a plain 0; toEqual would refuse a -0 from rounding up.
  expect([-1, 0, 1, 60_000, 60_001].map(ms => protos.getRecoverNeedNum(ms))).toEqual([0, 0, 1, 1, 2]);
  expect([0, 5].map(kind => protos.getItemMid(kind))).toEqual([1500450100, 1500450100]);
  expect(protos.getCurProfit(6, 4, 1)).toBe(-3);
});

test('the corps is fed as the server knows it, however late it tells', async () => {
  outside.isLate = id => id === ResLegionInfoMsg.id;
  const anna = await onTab('veteranFeedsEarly', 'Legion');
  await anna.taps('goods_1');
  expect(anna.find('Hand over')).toBeUndefined();
  outside.release();
  await anna.see('Hand over');
});

test('the corps is fed up to a new level and to the limit of the day', async () => {
  const anna = await onTab('veteranFeeds', 'Legion');
  expect(shown(anna)).toContain('60/500');
  // The window starts at one, so 14 taps make 15 goods, which at 20 experience each give 300. With
  // the 60 from before that is the 360 expected below, and the new level lifts the day's limit
  // from 500 to 600.
  await anna.taps('goods_1', ...Array<string>(14).fill('Add'));
  expect(shown(anna)).toContain('Experience +300');
  await anna.taps('Hand over');
  expect(anna.sent(ReqLegionRewardMsg)).toMatchObject([{ modelId: 1, num: 15 }]);
  for (const text of [lang('125012'), '+210', '+225', '+1.5%', '600']) expect(shown(anna)).toContain(text);
  await anna.taps(lang('1304'));
  expect(me()).toMatchObject({ legionLv: 15, legionExp: 0, todayLegionExp: 360 });

  await anna.receive('1500460001,30');
  // The day has 600 - 360 = 240 left, which 12 goods fill. Further taps on Add must not carry the
  // count past 600.
  await anna.taps('goods_1', ...Array<string>(14).fill('Add'), 'Hand over', 'goods_1');
  expect(shown(anna)).toContain('600/600');
  expect(anna.find('Hand over')).toBeUndefined();
  await anna.press('A day later');
  await anna.until(() => me().todayLegionExp === 0, 'the new day');

  await anna.press('The legion reaches its last level');
  await anna.taps('Mine', 'Legion', 'goods_1');
  expect(shown(anna)).toContain(lang('fullLevel'));
  expect(anna.find('Hand over')).toBeUndefined();
});
