/*
 * Plays the treasure hunt headlessly, from the city to the reward, and checks what the player
 * holds, sees and sends. Most tests start with `atTheWheel`, tap components by name and let time
 * pass before they compare. Some hold back or slow down the answers through `outside`, to bring
 * taps and replies into an awkward order. Others put their own rows into the prize table with
 * `given`, and the odds are also checked without a player.
 */
import { expect, onTestFinished, test } from 'vitest';
import { pay } from '../../../../sandbox/game/wallet';
import { given } from '../../../../test/given';
import { centreOf } from '../../../../test/hand';
import { outside, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { DIAMONDS } from '../../../data/config/currencies';
import { held } from '../../../data/config/gods/costs';
import {
  HuntKind,
  HuntTicket,
  huntSetting,
  q_treasurehunt,
  TreasureHuntProtoMgr,
} from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import { pointer } from '../../../platform/pointer';
import { ReqRefreshMsg } from '../../../protocol/treasureHunt';
import { openPage } from '../../framework/openPage';
import { showTanBaoPreview } from '../../framework/utils/uiOpeners';
import { oddsOf, percentText } from './odds';

/**
 * Has to be longer than a whole spin, since the reward is expected right after this wait.
 */
const SPIN = 5000;
const BUILDING = 422;

/**
 * Walks in through the city as a player does, with pauses for each screen to come up.
 */
async function atTheWheel(account = 'veteran') {
  const player = await play({ account });
  await player.until(() => player.find('Market'), 'the city');
  await player.wait(1000);
  await player.tap('Treasure hunt');
  await player.wait(1000);
  await player.tap('Lucky wheel');
  return player;
}

test('a double tap spins once; hunting again earns a box; the other wheel takes its own tickets', async () => {
  const player = await atTheWheel();
  const [tickets, royal] = [held(HuntTicket.ordinary), held(HuntTicket.senior)];
  await player.tap('btn_tanbao15');
  // Falls while the first tap is still being dealt with. Were it to count, 24 tickets would be
  // gone instead of 12.
  await player.tap('btn_tanbao15');
  await player.wait(SPIN);
  expect(held(HuntTicket.ordinary)).toBe(tickets - 12);
  await player.tap('btn_more');
  await player.wait(SPIN);
  await player.tap('btn_ok');
  await player.wait(500);
  expect(services.data.tanbaoData.ticket_LUCK).toBe(tickets - 24);
  // At this point a box is earned but not yet opened, and the number is one above the senior
  // tickets held.
  expect(services.data.RPData.getData().get(BUILDING)).toBe(royal + 1);
  await player.tap('box0');
  await player.wait(1000);
  // `box0` stands at position 0, and its id is 1.
  expect(services.data.tanbaoData.getInfo(1)?.boxIds).toEqual([1]);
  await player.tap('closeTip');
  await player.wait(500);
  await player.tap('Royal wheel');
  await player.tap('btn_tanbao1');
  await player.wait(SPIN);
  expect(held(HuntTicket.senior)).toBe(royal - 1);
});

// With 0 the player leaves right after the tap, with 1500 in the middle of the spin; the reward
// must reach him on the other page.
test.each([0, 1500])('a paid spin is shown to a player who leaves after %i ms', async ms => {
  const player = await atTheWheel();
  await player.tap('btn_tanbao1');
  await player.wait(ms);
  openPage(PageUIType.shop);
  await player.wait(SPIN);
  expect(player.find('btn_ok')).toBeTruthy();
});

test('the wheel is refreshed for free, then for diamonds, and once for a double tap', async () => {
  const player = await atTheWheel();
  const [[free], [, price]] = [
    huntSetting(HuntKind.ordinary, 'REFRESH_FREE'),
    huntSetting(HuntKind.ordinary, 'REFRESH_CONSUME'),
  ];
  const diamonds = held(DIAMONDS);
  // Runs once more than there are free refreshes: with 1 free it goes round twice, and only the
  // second costs diamonds.
  for (let refresh = 0; refresh <= free; refresh++) {
    await player.tap('btn_refresh');
    // The second tap of each pair must neither refresh nor pay, or the count and the diamonds
    // below would be off.
    await player.tap('btn_refresh');
    await player.wait(1100);
  }
  expect([services.data.tanbaoData.getInfo(1)?.refreshNum, diamonds - held(DIAMONDS)]).toEqual([
    free + 1,
    price,
  ]);
});

test.each([250, 450, 650, 900])(
  'who taps every %i ms where the wheel was refreshed for free is asked before he pays',
  async pause => {
    const player = await atTheWheel(`veteranTapsEvery${pause}`);
    const diamonds = held(DIAMONDS);
    const { x, y } = centreOf(player.find('btn_refresh')!);
    // Ends as soon as the question appears, or after ten seconds, which is 40 taps at the shortest
    // pause.
    for (let passed = 0; passed < 10_000 && !isOpen(DialogWindowType.AlertDialog); passed += pause) {
      pointer.tap(x, y);
      await player.wait(pause);
    }
    // The diamonds must be untouched when the question appears, so none of the quick taps was
    // taken for a yes.
    expect([isOpen(DialogWindowType.AlertDialog), held(DIAMONDS)]).toEqual([true, diamonds]);
  },
);

test('on a slow line both wheels can be refreshed, and a spin that follows at once turns the new prizes', async () => {
  const player = await atTheWheel();
  const refreshes = () =>
    [HuntKind.ordinary, HuntKind.senior].map(kind => services.data.tanbaoData.getInfo(kind)!.refreshNum);
  const before = refreshes();
  // Answers are held from here until `release`, so two refreshes and a hunt are all waiting at the
  // same time.
  outside.isLate = () => true;
  await player.tap('btn_refresh');
  await player.wait(700);
  await player.tap('Royal wheel');
  await player.tap('btn_refresh');
  await player.wait(700);
  await player.tap('btn_tanbao1');
  await player.wait(100);
  outside.release();
  await player.wait(1000);
  // One more on each wheel: the refresh of the first was not lost when the second was asked for.
  expect(refreshes()).toEqual(before.map(count => count + 1));
  // The prizes are compared during the spin, because they must be the new ones while the wheel
  // turns and not just afterwards.
  expect(player.find('arrow')?.isShown).toBe(true);
  const disc = player.find('disc') as Component;
  const prizes = services.data.tanbaoData.getInfo(HuntKind.senior)!.rewardInfo.map(({ qid, index }) => {
    const { q_location, q_itemList } = TreasureHuntProtoMgr.Instance.getProto(qid)!;
    // Cells are named from 0 and locations count from 1, so location 3 is `icon2`. `index` picks
    // one of the things the cell may hold, whose second number is the item id.
    const icon = (disc.child(`icon${q_location - 1}`) as Component).child('icon') as Component;
    return [(icon.child('icon') as Loader).url, itemIconUrl(q_itemList[index][1])];
  });
  for (const [shown, won] of prizes) expect(shown).toBe(won);
  await player.wait(SPIN);
  await player.tap('btn_ok');
});

test('who lacks a ticket is offered one, and spins with it', async () => {
  const player = await atTheWheel();
  // Pays away all ordinary tickets, so that the next tap on the wheel finds none.
  outside.world.act(player.record, turn => pay(turn, `${HuntTicket.ordinary},${held(HuntTicket.ordinary)}`));
  // `n9` is the buy button of the ticket dialog that the first tap opens.
  for (const what of ['btn_tanbao1', 'n9']) {
    await player.wait(600);
    await player.tap(what);
  }
  await player.wait(600);
  // The bought ticket is still there: buying does not spin by itself.
  expect(held(HuntTicket.ordinary)).toBe(1);
  await player.tap('btn_tanbao1');
  await player.until(() => player.find('btn_ok'), 'the reward');
});

test('however much the wheels hold, the window with their odds can be closed', async () => {
  const player = await atTheWheel();
  // Sixty things fill 30 rows, so each list would like to be 30 * 34 - 6 = 1014 high.
  const goods = q_item.values().slice(0, 60);
  const rewards = [HuntKind.ordinary, HuntKind.senior].map(q_type => ({
    q_id: q_type,
    q_type,
    q_level: '1,999',
    q_probability: 100,
    q_itemList: goods.map(item => `1,${item.q_id},1`).join(';'),
  }));
  given(q_treasurehunt, rewards);
  showTanBaoPreview(HuntKind.ordinary);
  await player.wait(700);
  // A position below 0 would put the close button above the upper edge of the screen, out of
  // reach.
  expect(player.find('closeBtn')!.localToStage(0, 0).y).toBeGreaterThanOrEqual(0);
});

test('a cell that holds one of several things shares its odds among them', () => {
  const cells = [
    [6000, '1,11,1'],
    [4000, '1,12,1;1,13,1'],
  ] as const;
  given(
    q_treasurehunt,
    cells.map(([q_probability, q_itemList], i) => ({
      q_id: i + 1,
      q_type: HuntKind.ordinary,
      q_level: '1,999',
      q_probability,
      q_itemList,
    })),
  );
  // The weights add up to 10000, so the first cell has 0.6, and the two things in the second share
  // its 0.4.
  expect(oddsOf(HuntKind.ordinary, 1)).toEqual([
    { itemId: 11, rate: 0.6 },
    { itemId: 12, rate: 0.2 },
    { itemId: 13, rate: 0.2 },
  ]);
});

test('small odds get more decimals', () => {
  // Two decimals do down to 0.05%, and 0.005% takes a third. The last value is too small even for
  // five and reads as zero.
  const texts = [0.125, 0.005, 0.0005, 0.00005, 0.000000012].map(percentText);
  expect(texts).toEqual(['12.50%', '0.50%', '0.05%', '0.005%', '0.00000%']);
});

test('who still has his finger on the free refresh when its answer comes pays for no other', async () => {
  const player = await atTheWheel('veteranWithAQuickThumb');
  const diamonds = held(DIAMONDS);
  const { x, y } = centreOf(player.find('btn_refresh')!);
  // Slows the answer so that it arrives while the finger is down; the hook sets the delay back
  // even if the test fails.
  outside.delay = 8;
  onTestFinished(() => {
    outside.delay = 1;
  });
  pointer.tap(x, y);
  await player.wait(750);
  // The press begins on a free refresh and ends when the next one would cost diamonds, so letting
  // go must send nothing.
  pointer.press(x, y);
  await player.wait(100);
  pointer.release(x, y);
  await player.wait(1500);
  expect(player.sent(ReqRefreshMsg)).toHaveLength(1);
  expect(held(DIAMONDS)).toBe(diamonds);
});
