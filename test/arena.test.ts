/*
 * Plays the arena and the rankings with a headless player: fights, replays, chests, attempts, paid
 * best ranks, likes and the loading of further pages. The first three tests hold back messages or
 * break the line to see what the pages do before the server has spoken. The others go through
 * whole visits by taps and compare the screen with `services.data`. `player` is made anew for each
 * test, while `bestRanks` runs on through the file. `failOnLoggedErrors` takes the closing of
 * dialogs as its clean-up.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { fights } from '../src/core/fights';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { DIAMONDS } from '../src/data/config/currencies';
import { held } from '../src/data/config/gods/costs';
import { ReportResult } from '../src/data/nodes/arenas/arenaSeasonDataNode';
import { RankKind } from '../src/data/nodes/arenas/rankKind';
import { endStatusOf } from '../src/data/zoneFights/endPanels';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import type { PageType } from '../src/framework/pageUIType';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import type { Component } from '../src/platform/kit/component';
import type { List } from '../src/platform/kit/list';
import { ResArenaBoxAwardStatusMsg, ResArenaEnterCntMsg } from '../src/protocol/arena';
import { ResCrossArenaInfoMsg } from '../src/protocol/crossArena';
import { ReqCrossLadderRankMsg } from '../src/protocol/crossLadder';
import { ReqArenaRankPanelItemsMsg, ReqLeaveSglZoneMsg } from '../src/protocol/zoneFight';
import { openAnyPage } from '../src/ui/framework/openPage';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, type Player, play } from './headless';
import { A_FIGHT, confirmResult, failOnLoggedErrors, isOpen, newVeteran } from './stories';

// Fights and replays are played through here, so tests and hooks get two minutes each.
vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });

let player: Player;
const data = () => services.data;

async function open(page: PageType, args?: number) {
  openAnyPage(page, 0, { args });
  await player.wait(500);
}

/**
 * Never reset between tests; the test that buys attempts expects it to be above 0 by then.
 */
let bestRanks = 0;

/** A best rank is paid when its window, which follows the result, is confirmed. */
async function confirmResultAndRank() {
  await confirmResult(player);
  await player.wait(500);
  // The window comes only with a new best rank, so its absence is a normal outcome.
  if (!isOpen(DialogWindowType.ExteaRewards)) return;
  const diamonds = held(DIAMONDS);
  await player.taps('sureBtn');
  // The payment comes after the tap, so the count is awaited rather than read at once.
  await player.until(() => held(DIAMONDS) > diamonds, 'the diamonds');
  bestRanks++;
}

beforeEach(async () => {
  player = await newVeteran();
});
failOnLoggedErrors(async () => {
  closeAll();
  await player.wait(500);
});

test('attempts and tickets are counted when the server has told them', async () => {
  const late = [ResArenaEnterCntMsg, ResCrossArenaInfoMsg];
  outside.isLate = id => late.some(type => type.id === id);
  // The same account enters again after the filter is set, so that the two messages are already
  // held back during this login.
  player = await play({ account: GameConfig.uid });
  const tickets = () => (player.find('ticket') as Component).child('count')!.alpha;
  await open(PageUIType.arenaHall);
  expect(player.text()).not.toContain('Attempts');
  await open(PageUIType.crossArena);
  // The count is transparent until the server has told it, so no false number is shown. The
  // release turns the alpha from 0 to 1.
  expect(tickets()).toBe(0);
  outside.release();
  await player.wait(500);
  expect(tickets()).toBe(1);
  await open(PageUIType.arenaHall);
  expect(player.text()).toContain('Attempts: 3');
});

test('a due chest opens though it was tapped before the server had told of it', async () => {
  outside.isLate = id => id === ResArenaBoxAwardStatusMsg.id;
  player = await play({ account: GameConfig.uid });
  await open(PageUIType.arenaHall);
  await player.taps('box1');
  // While the state of the chest is unknown, the page must not claim that it is still locked. The
  // early tap is made good after the release, when the window can be closed.
  expect(player.text()).not.toContain('It opens after');
  outside.release();
  await player.taps('closeTip');
});

test('the diamonds for a best rank come though the line breaks as their window closes', async () => {
  // A best rank of 5 against a paid rank of 7 leaves two places unpaid, which come to 10 diamonds
  // below.
  player.record.kept.arenaBestRank = { best: 5, paid: 7 };
  MsgDispatcher.Instance.sendNetData(new ReqArenaRankPanelItemsMsg());
  await player.see('sureBtn');
  const diamonds = held(DIAMONDS);
  // The line is dead during the tap, so the claim cannot get through. It is revived only after the
  // connection has been dropped, and the diamonds have to come after the reconnection.
  outside.isDead = true;
  await player.tap('sureBtn');
  player.loseConnection();
  outside.isDead = false;
  await player.until(() => held(DIAMONDS) === diamonds + 10, 'the diamonds');
  // Clears the errors recorded during the broken connection, so that they do not fail this test.
  vi.mocked(H5Console.error).mockClear();
});

describe('the arena', () => {
  test('from the city through the hall into a fight, which is replayed and leads back to the opponents', async () => {
    await player.taps('Great arena', 'Arena', 'n75');
    await player.see('Attempts: 3');
    const points = data().MyArenaRank!.myPoints;

    await player.taps('Challenge', 'fight');
    await player.until(() => GameCenter.tempFight, 'the replay');
    expect(fights.page?.isLeaveVisible).toBe(false);
    await confirmResultAndRank();

    await player.see('Opponents');
    await player.see('Attempts: 2');
    // The fight may be won or lost, so only a change of the points is asked for.
    expect(data().MyArenaRank!.myPoints).not.toBe(points);

    await player.taps('closeBtn', 'honorShop');
    await player.until(() => !player.find('honorShop'), 'the shop');
    await player.wait(1000);
    // The host's back button must lead from the shop to the hall, and must not bring back the
    // window of opponents that was closed before.
    hostPage.backButtonEvent?.();
    await player.see('honorShop');
    await player.wait(1000);
    expect(isOpen(DialogWindowType.ArenaFightWindow)).toBe(false);
  });

  test('a skipped fight shows its result at once; opponents change only after a pause', async () => {
    await open(PageUIType.arenaHall, 0);
    await player.taps('Others');
    await player.see('New opponents in 3 s.');

    await player.taps('Skip the fight', 'Challenge', 'fight');
    await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result');
    // `Boolean` makes null and undefined count alike as no fight. Neither a fight nor the
    // formation may remain behind the result.
    expect([GameCenter.tempFight, isOpen(DialogWindowType.SelectGodPage)].map(Boolean)).toEqual([
      false,
      false,
    ]);
    await confirmResultAndRank();
    // A second tap switches the option off again.
    await player.taps('Skip the fight');
  });

  test('a fight whose record is missing still ends in its result; then attempts must be bought', async () => {
    await open(PageUIType.arenaHall, 0);
    await player.press('The next record is missing');
    await player.wait(3000);
    await player.taps('Challenge', 'fight');
    await confirmResultAndRank();
    await player.tap('Skip the fight');
    // The fight without a record has used the first of three attempts, so these two leave 1 and
    // then 0.
    for (const left of [1, 0]) {
      await player.taps('Challenge', 'fight');
      await confirmResultAndRank();
      await player.see(`Attempts: ${left}`);
    }

    expect(bestRanks).toBeGreaterThan(0);
    // With no attempt left, Challenge asks for a purchase first, and confirming it gives one
    // attempt.
    await player.taps('Challenge', 'sure');
    await player.see('Attempts: 1');
    await player.tap('Skip the fight');
  });

  test('a record of a defence is replayed with the attacker on the left, and leads back to the records', async () => {
    await open(PageUIType.arenaHall);
    await player.press('A robot breaks the arena defence');
    // The red point has to be there first, or its absence after opening the records would prove
    // nothing.
    await player.until(() => data().RPData.hasRP(1551), 'the red point');
    await player.taps('warBtn');
    await player.see('Defence broken');
    expect([data().ArenaReport.length, data().RPData.hasRP(1551)]).toEqual([5, false]);

    const [report] = data().ArenaReport;
    player.sent(ReqLeaveSglZoneMsg);
    await player.taps('replay0');
    await player.until(() => GameCenter.tempFight, 'the replay');
    await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
    // Kept so that the second replay can be told from the first by identity.
    const watched = GameCenter.tempFight;
    await player.taps('tongjiBtn', 'Replay');
    await player.until(() => GameCenter.tempFight && GameCenter.tempFight !== watched, 'the second replay');
    expect([DialogWindowType.WarResultCmd, DialogWindowType.WarResultHurtRcdWind].some(isOpen)).toBe(false);
    // The second replay was started from the statistics, so it must end there again and not just
    // at the result.
    await player.until(() => isOpen(DialogWindowType.WarResultHurtRcdWind), 'the statistics again', A_FIGHT);
    await player.taps('closeBtn');
    await confirmResult(player);
    // Watching a record must not send the message for leaving a zone, as nobody has entered one.
    expect(player.sent(ReqLeaveSglZoneMsg)).toEqual([]);
    await player.see('Defence broken');
    expect(isOpen(DialogWindowType.ArenaFightWindow)).toBe(false);
    expect([report.result, endStatusOf(data().arenaSeasonNode.getServerData(report)).status]).toEqual([
      ReportResult.defenceBroken,
      1,
    ]);
  });

  test('a chest opens once; the defence is saved; a new season empties the week', async () => {
    await open(PageUIType.arenaHall);
    await player.taps('box3');
    await player.see('It opens after 20 fights in a season.');
    await player.taps('box1', 'closeTip');
    // Both low bits are set once box1 has been opened; the refused tap on box3 has set none.
    expect(data().arenaBoxData.getBoxStatus()).toMatchObject({ progress: 8, bitState: 0b11 });

    await player.taps('Defence', 'fight');
    await player.until(() => !isOpen(DialogWindowType.SelectGodPage), 'the saved troop');

    await player.press('Next stage of the arena');
    // A new stage starts the count of fights at 0 and gives all three attempts back.
    await player.see('Fights: 0');
    await player.see('Attempts: 3');
  });

  test('skipping needs a level or a VIP level', () => {
    const send = vi.spyOn(services, 'floatTip');
    const me = data().CharactorInfo;
    const { level, vipLv } = me;
    // Level 29 with VIP 1 meets neither condition and gets the tip. Level 30 is enough with VIP 0,
    // and VIP 2 is enough at level 1, so one tip is expected in all.
    for (const [lv, vip] of [
      [29, 1],
      [30, 0],
      [1, 2],
    ]) {
      Object.assign(me, { level: lv, vipLv: vip });
      data().arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.copyAthletics);
    }
    // The loop wrote into the live character data, so the real values are put back.
    Object.assign(me, { level, vipLv });
    expect(send).toHaveBeenCalledTimes(1);
  });
});

describe('the rankings', () => {
  test('the next page is asked for near the end of the list', async () => {
    await player.settle();
    await open(PageUIType.rank);
    await player.see('RankList');
    await player.wait(1500);
    const list = player.find('RankList') as List;
    expect(list.numItems).toBe(30);
    // With 30 rows, row 20 at the top loads nothing yet, while row 22 brings the next 30. The list
    // must then still start at row 22 and not jump.
    list.scrollTo(20, { first: true });
    await player.wait(500);
    expect(list.numItems).toBe(30);
    list.scrollTo(22, { first: true });
    await player.wait(500);
    expect([list.numItems, list.firstInView]).toEqual([60, 22]);
  });

  test('a link to one ranking shows that, without other tabs', async () => {
    link_Click('Panel_1326');
    await player.wait(1500);
    expect(player.sent(ReqCrossLadderRankMsg)).not.toEqual([]);
    expect(player.find('Elements')).toBeUndefined();
  });

  test('another player is liked once a day', async () => {
    await open(PageUIType.rank, RankKind.arena);
    await player.wait(1500);
    await player.taps('54');
    // The like counts only when the number of likes left has dropped, so this waits for the data
    // and not for the screen.
    await player.until(() => data().RankNode.getLeftThumbNum(RankKind.arena) === 2, 'the like');
    expect(data().RankNode.getRankInfos(RankKind.arena)).toContainEqual(
      expect.objectContaining({ myAddStars: 1 }),
    );
    // The tapped number has gone from 54 to 55, so this is the same player's button, and a second
    // like is refused.
    await player.taps('55');
    await player.see('You have liked this player already.');
  });
});
