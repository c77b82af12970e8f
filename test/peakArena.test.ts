/*
 * Plays the peak arena through a headless client: the tests log in to sandbox accounts, tap texts
 * or node names, and compare what the pages show with services.data, the sandbox's record of the
 * player and the messages he has sent. Many begin with atTheFinal, which brings the arena to the
 * stage where the final takes bets. The shared outside object slows or holds back the server's
 * answers, so that a page can be caught between question and answer. Tests that press NEXT_STAGE
 * move the arena on, and each of them has an account of its own.
 */
import { expect, test, vi } from 'vitest';
import { camp, MAIN_TROOP } from '../sandbox/game/heroes';
import { infoOf, OWN_SEAT, OWN_ZONE, SEATS } from '../sandbox/game/peakArena/entrants';
import { pairOf, winnerOf, winsOf } from '../sandbox/game/peakArena/tournament';
import { amountOf } from '../sandbox/game/wallet';
import { CHIP } from '../src/data/config/peakArena/topArenaProtoMgr';
import { FINAL_GROUP, MATCHES } from '../src/data/nodes/peakArena/bracket';
import { MatchStage } from '../src/data/nodes/peakArena/topArenaModel';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import type { Component } from '../src/platform/kit/component';
import { stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { ResOpenFunPanelMsg } from '../src/protocol/functionOpen';
import { ReqTopGuessBetMsg, ResTopReportMsg } from '../src/protocol/topArena';
import { PeakUtils } from '../src/ui/common/peakArena/peakUtils';
import type { Part } from '../src/ui/features/peakArena/parts';
import { BackgroundCmd } from '../src/ui/framework/backgrounds/backgroundCmd';
import { Overlay } from '../src/ui/framework/icons/overlay';
import { partsOf } from '../src/ui/framework/icons/parts';
import { PageArgsVO } from '../src/ui/framework/pageArgs';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, type Player, play } from './headless';
import { shownNodes } from './shownNodes';

const NEXT_STAGE = 'Next stage of the peak arena';
const FIGHTS = 600_000;

const showsResult = () => GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.WarResultCmd);
/**
 * The text is both the thing sought and the name of the wait. Any part of the page's text will do,
 * so a text that is already there ends the wait at once.
 */
const see = (player: Player, text: string, patience?: number) =>
  player.until(() => player.text().includes(text), text, patience);

/** The veteran lost the semi-final; the final takes bets. */
async function atTheFinal(account = 'veteran') {
  const player = await play({ account });
  await player.press("Bets on the peak arena's final");
  await player.until(() => services.data.topArena.hasMatchStarted, 'the season');
  await player.open(PageUIType.peakArena);
  await player.tap('To the matches');
  await see(player, 'Who will win?');
  await player.wait(2000);
  return player;
}

test('no red point calls a player to bets that he may not place yet', async () => {
  await atTheFinal();
  const { topArena, topGuess, CharactorInfo: me } = services.data;
  const { level } = me;
  const pointAt = (reached: number) => {
    me.level = reached;
    topArena.setRedPoint();
    return topArena.getData().redpoint_guess;
  };
  // With a betLevel of 30, level 29 would give 0 and level 30 would give 1. The player's own level
  // was copied before pointAt wrote to it, and coming last it also puts me.level back.
  expect([topGuess.betLevel - 1, topGuess.betLevel, level].map(pointAt)).toEqual([0, 1, 1]);
});

test('the player fights there under the badge of his guild', async () => {
  const player = await play({ account: 'veteran' });
  const { guildName, badgeQid } = services.data.CharactorInfo;
  // Two missing badges would match each other as well, so the comparison below means something
  // only with a badge above 0.
  expect(badgeQid).toBeGreaterThan(0);
  expect(infoOf(player.record)).toMatchObject({ guildName, badgeQid });
});

test('the stronger troops win there, and a match stays as it was fought', async () => {
  const { record: viewer } = await play({ account: 'veteranAlone' });
  const { heroes, troops } = camp(viewer);
  const winsIn = (season: number) => winsOf({ viewer, season, zone: OWN_ZONE, fought: 6 }, OWN_SEAT);
  const before = winsIn(900);
  troops[MAIN_TROOP] = [heroes.find(hero => hero.stars === 3)!.id];
  // The list is worked out from left to right, after the main troop has shrunk to one hero of
  // three stars. Season 900 keeps its 4 wins because it was fought before the change; season 901
  // is first fought with the weak troop and gives 0.
  expect([before, winsIn(900), winsIn(901)]).toEqual([4, 4, 0]);
  const draw = { viewer, season: 900, zone: OWN_ZONE, fought: 6 };
  // Two seats share a match in round 1, hence SEATS / 2 winners. Both remainders have to occur
  // among them, so a draw that favoured only even or only odd seats would fail.
  const winners = Array.from({ length: SEATS / 2 }, (_, match) => winnerOf(draw, 1, match));
  expect(new Set(winners.map(seat => seat % 2)).size).toBe(2);
});

test('he claims free chips, bets once, and his comment flies by', async () => {
  const player = await atTheFinal();
  // With slow answers the second tap on 300 falls before the first is answered. The sum to reach
  // is 50_000 + 300; two gifts would make 50_600.
  outside.delay = 10;
  await player.tap('300');
  await player.tap('300');
  await player.until(() => amountOf(player.record, CHIP) === 50_300, 'the free chips');
  await player.tap('Bet');
  // The sandbox has booked the chips, but the news is still on its way. The open window shows the
  // old sum first and has to correct itself.
  await see(player, 'You have 50000');
  outside.delay = 1;
  await see(player, 'You have 50300');
  const stakes = () => {
    const { bet1 = 0, bet2 = 0 } = services.data.topGuess.getRecord(6) ?? {};
    return bet1 + bet2;
  };
  const before = stakes();
  await player.tap('Add');
  // The point is worked out once, before the first tap can change the page, and both taps follow
  // without a wait between them. The list below holds a single message, so the second tap sent
  // nothing; its betMoney of 2 is what the stakes rise by.
  const { x, y } = player.find('n9')!.localToStage(20, 20);
  pointer.tap(x, y);
  pointer.tap(x, y);
  await player.until(() => services.data.topGuess.hasGuessWin(6), 'the bet');
  expect(player.sent(ReqTopGuessBetMsg)).toMatchObject([{ period: 6, betMoney: 2 }]);
  await player.until(() => stakes() === before + 2, 'the new stakes');
  expect(services.data.topArena.getData().redpoint_guess).toBe(0);
  await player.tap('Bet');
  await see(player, 'You have bet in this round already.');

  await player.tap('Comment');
  await player.tap('Send');
  await see(player, 'Say something first.');
  Object.assign(player.find('n2')!, { text: 'Go for it' });
  await player.tap('Send');
  await player.until(() => !player.text().includes('Your comment'), 'the dialog to close');
  await see(player, 'Go for it');
  // Elsewhere they would cover names.
  await player.tap('Groups');
  expect(player.text()).not.toContain('Go for it');
  await player.tap('Guess');
  await see(player, 'Go for it');
  await player.tap('Mute');
  await see(player, 'Unmute');
  expect(player.text()).not.toContain('Go for it');
});

test('support in the overview stakes nothing before he has said how much', async () => {
  const player = await atTheFinal('veteranWhoSupports');
  await player.taps('Overview', 'Support');
  await see(player, 'You have 50000');
  expect(player.sent(ReqTopGuessBetMsg)).toEqual([]);
});

test('a replay that comes late ends no fight that the player has begun since', async () => {
  const player = await atTheFinal();
  // isLate picks messages by their id: the report is held back until release, while those the new
  // fight needs come through.
  outside.isLate = id => id === ResTopReportMsg.id;
  PeakUtils.autoPlayVideos(services.data.topGuess.getRecord(5)!.reportId);
  link_Click('Panel_149');
  await player.taps('copyWing', 'fight3', 'fight');
  await player.until(() => GameCenter.tempFight, 'the fight');
  // Kept by reference and compared with === below, so that even an equal fight started by the late
  // report would be noticed.
  const fight = GameCenter.tempFight;
  outside.release();
  await player.wait(3000);
  expect(GameCenter.tempFight === fight).toBe(true);
});

test('on a slow line nobody reads that he has no bets before the server has told them', async () => {
  const player = await play({ account: 'veteranWhoseBetsComeLate' });
  await player.press("Bets on the peak arena's final");
  await player.until(() => services.data.topArena.hasMatchStarted, 'the season');
  outside.delay = 30;
  await player.open(PageUIType.peakArena, new PageArgsVO(1));
  await player.wait(2000);
  await player.tap('My bets');
  await player.wait(500);
  // The missing text alone would prove little on an empty page. 'Round of 16' coming afterwards
  // shows that he has bets and that they were merely outstanding.
  expect(player.text()).not.toContain('No bets yet');
  await see(player, 'Round of 16');
  outside.delay = 1;
});

test('free chips don’t look taken before the server has told of them, and a double tap takes them once', async () => {
  await atTheFinal('veteranWithFreeChips');
  // The first login has brought the sandbox to the final; this second one runs with the message
  // held back from its very start.
  outside.isLate = id => id === ResOpenFunPanelMsg.id;
  const player = await play({ account: 'veteranWithFreeChips' });
  await player.until(() => services.data.topArena.hasMatchStarted, 'the season');
  await player.open(PageUIType.peakArena, new PageArgsVO(1));
  // Takes the first shown node with a part m_other; nodes without one drop out. If there is none
  // at all, reading selectedIndex throws, so a missing gift can't pass as one without an overlay.
  const overlay = () =>
    shownNodes(stage).flatMap(node => partsOf(node as Component).m_other ?? [])[0].selectedIndex;
  expect(overlay()).toBe(Overlay.none);
  outside.release();
  await player.wait(500);
  expect(overlay()).toBe(Overlay.none);
  await player.tap('300');
  // Strikes the same spot again without searching for the text, which may have changed by now.
  // Taken twice, the gift would make 50600.
  pointer.tap(pointer.x, pointer.y);
  await player.wait(500);
  expect(overlay()).not.toBe(Overlay.none);
  expect(player.text()).toContain('50300');
});

test('while matches are fought, the foot leads to the honours', async () => {
  const player = await atTheFinal();
  await player.tap('Honours');
  await see(player, 'The eight best of the last season');
});

test('he follows the bracket to a report, watches a fight and comes back', async () => {
  const player = await atTheFinal();
  await player.tap('Groups');
  await see(player, 'Aldric');
  await player.tap('1');
  await player.until(() => !player.text().includes('Aldric'), 'another group');
  await player.tap('Finals');
  await player.tap('state_1');
  await player.until(() => player.find('Watch'), 'the report');
  await player.tap('Watch');
  await player.until(showsResult, 'the result', FIGHTS);
  await player.wait(3000);
  await player.tap('Fight statistics');
  await player.until(() => player.find('Replay'), 'the damage record');
  await player.wait(500);
  await player.tap('Replay');
  // The first result has to vanish before the next is awaited, or that wait would end at once on
  // the old window.
  await player.until(() => !showsResult(), 'the fight once more');
  await player.until(showsResult, 'its result', FIGHTS);
  await player.wait(3000);
  await player.tap('OK');
  await see(player, 'The last eight');
});

test('he finds the groups though the server points to the final one', async () => {
  const player = await atTheFinal();
  services.data.topArena.getData().showIndex = FINAL_GROUP;
  await player.tap('Groups');
  await see(player, 'Aldric');
  await player.tap('1');
  await player.until(() => !player.text().includes('Aldric'), 'another group');
});

test('once he is out he may arrange his troops in any stage', async () => {
  const player = await atTheFinal();
  // entries pairs 0 with 125 and 1 with 126, so each of these troops gets a different hero by
  // message. Troop 127 is left for the buttons.
  for (const [i, troop] of [125, 126].entries())
    WarTeamMsg.Instance.sendEditGodTeam(troop, [camp(player.record).heroes[i].id]);
  await player.tap('Mine');
  await player.tap('Troops');
  await player.tap('Change');
  await player.tap('10★');
  await player.tap('Save all');
  await player.until(() => services.data.WarTeamData.getWarTeam(127).some(Boolean), 'the third troop');
  await player.wait(500);
  await player.tap('Hidden');
  await player.tap('Save');
  await player.until(() => services.data.WarTeamData.getTroopHide(127), 'a hidden troop');
});

test('he likes a champion until his likes are spent, and looks at another zone', async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.peakArena);
  for (const likes of ['240', '241', '242']) {
    await see(player, likes);
    await player.tap(likes);
    await player.wait(1000);
  }
  await see(player, '243');
  // The text lies inside the button, so its parent is asked. If nothing is found the chain gives
  // undefined, which fails toBe(false) too.
  expect(player.find('243')?.parent?.touchable).toBe(false);
  await player.tap('Sunrise zone');
  await player.tap('Moonrise zone');
  const { topHonor } = services.data;
  await player.until(() => !player.text().includes('Aldric'), 'the other zone');
  const zone = topHonor.getData().currZoneId;
  player.loseConnection();
  await player.wait(5000);
  expect(topHonor.getData().currZoneId).toBe(zone);
});

test('the honours say of which season they are as soon as a lost connection is back', async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.peakArena);
  await see(player, 'Season 8');
  player.loseConnection();
  await player.until(() => !player.text().includes('Season 8'), 'the new login');
  // The old text has been seen to go, so this is the new login's. With a patience of only 500 it
  // must come promptly.
  await see(player, 'Season 8', 500);
});

// These move the clock.
test('a bet that is left open takes nothing once the fights have begun, and the match plays by itself', async () => {
  const player = await atTheFinal('veteran2');
  await player.tap('Bet');
  await see(player, 'You have 50000');
  await player.press(NEXT_STAGE);
  await player.tap('n9');
  await see(player, 'No bets are taken now.');
  expect(player.sent(ReqTopGuessBetMsg)).toEqual([]);

  // He sees who wins before the page tells him.
  await player.until(() => {
    // Stands inside the condition, so it is checked at every try of the wait and not just once the
    // replay has begun.
    expect(player.text()).not.toContain('You made no bet on this match.');
    return GameCenter.tempFight;
  }, 'the replay');
  expect(PeakUtils.inAutoFighting).toBe(true);
  await player.until(showsResult, 'the result', FIGHTS);
  await player.wait(3000);
  await player.tap('Fight statistics');
  await see(player, 'Fight 2');
  await player.wait(500);
  await player.tap('closeBtn');
  await player.wait(500);
  await player.tap('OK');
  await see(player, 'You made no bet on this match.');
  expect(PeakUtils.inAutoFighting).toBe(false);
});

test('the end of a period is announced, and leads to the bracket', async () => {
  const player = await play({ account: 'veteran3' });
  const { topArena } = services.data;
  // Either value being off keeps the loop going, so it stops only in the fighting stage of period
  // 1.
  while (topArena.getData().period !== 1 || topArena.nowMatchStage !== MatchStage.fight)
    await player.press(NEXT_STAGE);
  await player.open(PageUIType.peakArena);
  await player.tap('To the matches');
  await player.wait(2000);
  await player.tap('Finals');
  await see(player, 'The finals have not begun.');
  await player.tap('Mine');
  // Whoever has read the report knows the winner.
  const namesWinner = () => !!player.find('n14');
  expect(namesWinner()).toBe(false);
  await player.tap('Details');
  await player.until(() => player.find('Watch'), 'the report');
  // The stage hasn't moved since the first check; opening the report alone makes the difference.
  expect(namesWinner()).toBe(true);
  await player.tap('closeBtn');
  await player.press(NEXT_STAGE);
  await see(player, 'You are among the best 32!');
  await player.wait(600);
  await player.tap('See the bracket');
  await see(player, 'The group rounds');

  // Who only closes the announcement stays where he is.
  await player.tap('Mine');
  while (!player.text().includes('See the bracket')) await player.press(NEXT_STAGE);
  await player.wait(600);
  // A tap near the left edge, beside the window, closes it without choosing its button.
  pointer.tap(5, 300);
  await player.wait(1000);
  expect(player.text()).not.toMatch(/See the bracket|The group rounds/);
});

test('while a match is played, neither a portrait of the bracket nor his winnings tell who will win it', async () => {
  const player = await play({ account: 'veteran5' });
  const { topArena, topGuess } = services.data;
  const reach = async (period: number, stage: number) => {
    while (topArena.getData().period !== period || topArena.nowMatchStage !== stage)
      await player.press(NEXT_STAGE);
    await player.wait(1000);
  };
  const looks = () =>
    Array.from({ length: 2 * MATCHES }, (_, seat) => {
      // Each portrait becomes two digits: grey index 1 with detail index 0 reads '10'. A portrait
      // that isn't found makes this line throw.
      const { m_grey, m_detail } = player.find(`head_${seat}`) as Part<'HeadCom_1'>;
      return `${m_grey.selectedIndex}${m_detail.selectedIndex}`;
    });
  await reach(5, MatchStage.guess);
  await player.open(PageUIType.peakArena);
  await player.tap('To the matches');
  await player.wait(2000);
  // What he has reached is announced.
  pointer.tap(5, 300);
  await player.wait(1000);
  await player.tap('Finals');
  const draw = { viewer: player.record, season: topArena.getData().seasonCount, zone: OWN_ZONE, fought: 5 };
  // Bets on the side that the sandbox lets win. For a pair of seats 8 and 11 with winner 11,
  // indexOf gives 1 and the side is 2; with winner 8 it is 1.
  topGuess.reqTopGuessBet(5, pairOf(draw, 5, 0).indexOf(winnerOf(draw, 5, 0)) + 1, 100);
  await player.until(() => topGuess.hasGuessWin(5), 'the bet');
  const chips = () => amountOf(player.record, CHIP);
  const before = [looks(), chips()];
  await reach(5, MatchStage.fight);
  await player.wait(400_000);
  expect([looks(), chips()]).toEqual(before);
  await reach(6, MatchStage.prepare);
  // Both values must move once the match is over, which shows that they do react to a result.
  // Number settles the type, as the list mixes texts and numbers.
  expect(looks()).not.toEqual(before[0]);
  expect(chips()).toBeGreaterThan(Number(before[1]));
});

test('between the seasons the background behind the flag stands still', async () => {
  const player = await atTheFinal('veteran4');
  await player.press(NEXT_STAGE);
  await player.press(NEXT_STAGE);
  await see(player, 'Your best place', FIGHTS);
  // The spy still draws. It is set after the page is up, so the first drawing isn't counted and a
  // call from here on is a redraw.
  const redraw = vi.spyOn(BackgroundCmd.prototype, 'performDisplay');
  await player.wait(3000);
  expect(redraw).not.toHaveBeenCalled();
});
