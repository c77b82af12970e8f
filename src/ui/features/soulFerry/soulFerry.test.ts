/*
 * Plays the ferry's stories headlessly, then checks prices and record ages as plain functions.
 * Each test starts afresh with the same account, opens the page, taps controls by name and reads
 * the outcome from the node, the sent messages or the controls on view. Answers are slowed down or
 * blocked through the shared object outside, to catch the moments while a request is under way.
 * The tests that change it put it back before they end.
 */
import { expect, test } from 'vitest';
import { outside, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { hostPage } from '../../../core/hostPage';
import { freshmShipNeed, freshTargetNeed, NO_UPGRADE } from '../../../data/nodes/voyage/ferryRules';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { TextField } from '../../../platform/text/textField';
import {
  ReqFreshmShipMsg,
  ReqFreshtargetShipsMsg,
  ReqRewardFerryMsg,
  ReqRobFerryMsg,
} from '../../../protocol/soulFerry';
import { ageOf } from './recordWindow';

const ferry = () => services.data.SoulFerryData;

async function atSea() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.soulFerry);
  return player;
}

test('a ship is drawn, upgraded, sent off and collected', async () => {
  const player = await atSea();
  await player.taps('mship', 'bt_0');
  await player.wait(2000);
  const drawn = ferry().prepareShipType;
  await player.tap('Upgrade(1)');
  await player.wait(200);
  // 200 ms after the upgrade the roulette is still running, which bars the button.
  expect(player.find('bt_1')?.touchable).toBe(false);
  await player.wait(2000);
  // The request names the ship held before the upgrade, and the free one costs 0.
  expect(player.sent(ReqFreshmShipMsg)).toMatchObject([{ shipType: drawn, dia: 0 }]);
  // The ship is now one type higher, so its cell index equals the old type. An upgrade from type 1
  // to 2 puts the frame at 18 + 175 = 193.
  expect(player.find('kuang')?.x).toBe(18 + 175 * drawn);

  await player.taps('bt_2', 'fight');
  await player.see('Under way');
  // A tap on a ship still at sea opens nothing and asks for no reward.
  await player.taps('mship');
  expect([isOpen(Type.SelectGodPage), player.find('window1'), player.sent(ReqRewardFerryMsg)]).toEqual([
    false,
    undefined,
    [],
  ]);

  await player.press('An hour later');
  await player.taps('bt_lq');
  await player.until(() => isOpen(Type.GetGiftTip), 'the reward');
  expect([ferry().mShip, ferry().leftCount]).toEqual([undefined, 1]);
});

test('a grab is compared, shown and written down, and that ship is safe', async () => {
  const player = await atSea();
  await player.taps('ship1', 'bt', 'fight');
  await player.until(() => isOpen(Type.FightPKCmd), 'the comparison');
  await player.until(() => isOpen(Type.GrabResultWindow), 'the result');
  await player.wait(1000);
  hostPage.backButtonEvent?.();
  await player.taps('ship1');
  expect(player.text()).toContain('nothing left to grab');
  await player.taps('bt1');
  await player.wait(500);
  expect([ferry().leftGrabs, ferry().records.length]).toEqual([2, 5]);
});

test('a grab that is answered late shows whom it was about, though another ship is looked at', async () => {
  const player = await atSea();
  await player.taps('ship1', 'bt');
  await player.tap('fight');
  await player.until(() => player.sent(ReqRobFerryMsg).length, 'the grab');
  // Slowed down only now, when the grab has been sent, so that its answer comes after the other
  // ship was opened.
  outside.delay = 40;
  hostPage.backButtonEvent?.();
  await player.until(() => !isOpen(Type.SelectGodPage), 'the sea');
  await player.taps('closeBtn', 'ship2');
  outside.delay = 1;
  await player.until(() => player.find('name_1'), 'the comparison');
  expect((player.find('name_1') as TextField).text).toBe(ferry().enemyList[0]?.roleName);
});

test('a grab whose answer was lost is looked up in the records, and shown', async () => {
  const player = await atSea();
  await player.taps('ship1', 'bt', 'fight');
  await player.until(() => player.sent(ReqRobFerryMsg).length, 'the grab');
  // Set after the request has gone out, so the grab counts while its answer gets lost. Hearing
  // returns once the connection has broken, to let the lookup through.
  outside.isDeaf = true;
  await player.wait(500);
  player.loseConnection();
  outside.isDeaf = false;
  await player.until(() => isOpen(Type.GrabResultWindow), 'the result');
  expect(ferry().leftGrabs).toBe(2);
});

test('a lost connection closes the windows, a double tap refreshes once, and a new day comes with the page', async () => {
  const player = await atSea();
  await player.taps('ship1');
  player.loseConnection();
  await player.wait(5000);
  expect(player.find('window2')).toBeUndefined();

  await player.tap('bt2');
  // The first request is still under way, so the second tap sends none.
  await player.tap('bt2');
  expect([player.sent(ReqFreshtargetShipsMsg).length, ferry().freshCount]).toEqual([1, 1]);

  await player.taps('LeavePageBox');
  await player.press('A day later');
  await player.open(PageUIType.soulFerry);
  expect(ferry().freshCount).toBe(0);
});

test('a ship that is about to leave can’t be chosen, and one that has left isn’t offered any more', async () => {
  const player = await atSea();
  outside.delay = 30;
  await player.tap('bt2');
  await player.tap('ship5');
  expect([player.find('window2'), player.text()]).toEqual([undefined, expect.stringContaining('on its way')]);
  await player.until(() => ferry().freshCount, 'other ships');
  outside.delay = 1;
  await player.wait(500);
  await player.taps('ship5');
  // The control named ship5 is slot 3 of the page, hence index 3 in the list.
  expect((player.find('name') as TextField).text).toBe(ferry().enemyList[3]?.roleName);
  await player.press('A day later');
  // The target is missing from the new day's list, so the open window hides itself.
  await player.until(() => !player.find('window2'), 'the ships of the next day');
});

test('other ships are offered when the server has told whether they are still free', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  outside.delay = 20;
  await player.open(PageUIType.soulFerry);
  expect([player.find('Records'), player.find('bt2')]).toEqual([expect.anything(), undefined]);
  await player.see('bt2');
  outside.delay = 1;
});

test('prices, and the age of records', async () => {
  await atSea();
  // Two refreshes are free, then the price climbs; the fourth and the fifth both cost 2000.
  expect([0, 1, 2, 3, 4, 9].map(freshTargetNeed)).toEqual([0, 0, 1000, 2000, 2000, 5000]);
  expect([0, 1, 3, 4].map(upgrades => freshmShipNeed(2, upgrades))).toEqual([0, 40, 40, NO_UPGRADE]);
  expect(freshmShipNeed(4, 0)).toBe(NO_UPGRADE);

  const midnight = new Date(GameUtils.ServerTime).setHours(0, 0, 0, 0) / 1000;
  // 3 * 86400 - 1 seconds fall one short of three whole days, and so count as two.
  const ages = [0, 1, 3 * 86400 - 1].map(before => ageOf(midnight - before));
  expect(ages).toEqual(['today', 'yesterday', '2 days ago']);
});
