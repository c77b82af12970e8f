/*
 * Plays the modes between servers (arena, ladder and extra rank) through the whole client, by taps
 * on a simulated stage against a sandbox server. Most tests log in a strong account with
 * veteranAt, act by the names or labels of shown nodes, then compare the nodes' data, the messages
 * sent or the server's record. The tests share the line to the server through outside: its delay,
 * isDead and isDeaf switches are set to provoke a race or a break and must be put back before the
 * scenario can go on. Time-dependent steps wait for a condition with until, and fixed waits stand
 * where a window needs a moment to settle.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { lessonFor } from '../sandbox/game/handlers';
import { amountOf } from '../sandbox/game/wallet';
import { closeAll } from '../src/core/dialogs';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { UI3DScene } from '../src/d3/ui/ui3DScene';
import { q_troy_battlereward } from '../src/data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { CrossReportType } from '../src/data/nodes/arenas/crossArenaFights';
import { TroopGroup } from '../src/data/troops/troopIndex';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { DialogWindowType, DialogWindowType as Type } from '../src/framework/dialogTypes';
import type { PageType } from '../src/framework/pageUIType';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { GetNumArray } from '../src/framework/utils/text';
import type { Component } from '../src/platform/kit/component';
import { List } from '../src/platform/kit/list';
import { Loader } from '../src/platform/kit/loader';
import { type DisplayNode, stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import type { TextField } from '../src/platform/text/textField';
import {
  type CrossArenaReport,
  ReqCrossArenaChallengeMsg,
  ReqCrossBattleRewardListMsg,
  ReqCrossBattleRewardMsg,
} from '../src/protocol/crossArena';
import { ReqCrossLadderRefreshMsg } from '../src/protocol/crossLadder';
import { ReqGodTroopHideMsg } from '../src/protocol/player';
import { ReqEditGodTroopGroupMsg } from '../src/protocol/troops';
import { ReqSvrFightSglZoneMsg } from '../src/protocol/zoneFight';
import type { TroopRow } from '../src/ui/features/crossArena/troopRows';
import { resultMark } from '../src/ui/features/results/resultView';
import { Overlay } from '../src/ui/framework/icons/overlay';
import { openDialog } from '../src/ui/framework/openDialog';
import { centreOf } from './hand';
import { cashier, outside, type Player, play, startAfresh } from './headless';
import { shownNodes } from './shownNodes';
import { isOpen } from './stories';

/**
 * Passed to until as its limit wherever a fight is played out before the awaited change, because
 * that takes far longer than an answer or a window.
 */
const A_FIGHT = 400_000;

/**
 * The world is reset before the login, so amounts, ranks and reports start from the same values in
 * each test that comes through here. The last wait lets the page fill before a test looks for
 * nodes on it.
 */
async function veteranAt(page: PageType) {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(page);
  await player.wait(1000);
  return player;
}

/**
 * Waits for the window, lets it stand for three seconds and only then taps OK. Callers may go on
 * with the page behind it as soon as this returns.
 */
async function readResult(player: Player) {
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
  await player.wait(3000);
  await player.taps('OK');
}

/** Closes the window that shows a gain. */
const CLOSE = 'Tap anywhere to go on';

test('the wait for new opponents on the ladder goes on while the phone sleeps', async () => {
  const player = await veteranAt(PageUIType.crossLadder);
  const node = services.data.LadderNode;
  node.ReqCrossLadderRefresh();
  await player.wait(1500);
  // Makes sure that a pause is really running, since the later check for 0 would otherwise pass
  // without any countdown.
  expect(node.getData().freshCD).toBeGreaterThan(5);
  // The client's idea of the server's time and the clock of the sandbox world jump by the same
  // minute. If only one moved, the two sides would disagree about whether the pause is over.
  GameUtils.ServerTime += 60_000;
  outside.world.moveClock(60_000);
  await player.wait(1000);
  expect(node.getData().freshCD).toBe(0);
});

test('force is collected also by who taps on the box before the server has told what it holds', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // The slow line keeps the contents of the box unknown at the moment of the tap. With the delay
  // back at 1 the answer arrives, and the gain must show without a second tap.
  outside.delay = 40;
  await player.open(PageUIType.crossArena);
  await player.tap('box');
  outside.delay = 1;
  await player.see(CLOSE);
});

test('in the cross arena a player collects force, hides a troop, fights a robot and takes a card', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  const node = services.data.crossArenaNode;
  const before = node.mForces;
  await player.taps('box', CLOSE);
  // The gain is compared with the amount before, so the starting sum doesn't matter: 6 * 118 = 708
  // must be added, and the box must be left with nothing.
  expect([node.mForces - before, node.forceInBox]).toEqual([6 * 118, 0]);

  await player.taps('team', 'see0', 'see1', 'Done');
  // Two taps make three requests: troop 118 is hidden, then shown again because 119 is hidden in
  // its place. One hidden troop at a time is the rule that this order proves.
  expect(player.sent(ReqGodTroopHideMsg).map(({ index, hide }) => [index, hide])).toEqual([
    [118, 1],
    [118, 0],
    [119, 1],
  ]);

  await player.taps('Find a rival', 'challenge2');
  expect(player.sent(ReqCrossArenaChallengeMsg)).toMatchObject([{ type: 2, serverId: 0 }]);
  // A function, because the troops are read again after the drag; the three names below keep what
  // stood there before it.
  const troops = () => [115, 116, 117].map(troop => services.data.WarTeamData.getWarTeam(troop));
  const [first, second, third] = troops();
  const lastRow = player.find('troop2') as TroopRow;
  // One entry for each slot of the third troop. A slot without a god must carry the emptyHero
  // overlay, a filled one none.
  const overlays = third.map((_, slot) => lastRow.m_gods.rowOf(slot)?.m_icon.m_other.selectedIndex);
  expect(overlays).toEqual(third.map(god => (god ? Overlay.none : Overlay.emptyHero)));
  // Without at least one gap in the troop, the comparison above would say nothing about empty
  // slots.
  expect(overlays).toContain(Overlay.emptyHero);
  // Both points are taken at the same place inside their rows, so that the drag starts on the
  // first row and ends on the third. Dropping swaps the two: first, second, third become third,
  // second, first.
  const [from, to] = ['troop0', 'troop2'].map(name => player.find(name)!.localToStage(300, 16));
  pointer.press(from.x, from.y);
  pointer.move(to.x, to.y);
  pointer.release(to.x, to.y);
  await player.wait(500);
  expect(troops()).toEqual([third, second, first]);

  await player.taps('edit');
  expect(isOpen(Type.SelectGodPage)).toBe(true);
  // One tap for each of the three troops. After the last, the formation page must give way to the
  // team dialog from which it was opened.
  await player.taps('fight', 'fight', 'fight');
  expect([isOpen(Type.SelectGodPage), isOpen(Type.ArenaFightTeamDialog)]).toEqual([false, true]);

  await player.taps('fight');
  // The question appears only when a troop has gaps, so OK is tapped only if its text is on the
  // screen.
  if (player.text().includes('empty places')) await player.taps('OK');
  await readResult(player);
  await player.taps('card2', 'card0');
  await player.see('closeHint');
  // A second card was tapped after the first, but toMatchObject also compares the length of the
  // list, so exactly one request may have gone out. Row 1 is the free reward, whichever card was
  // turned.
  expect(player.sent(ReqCrossBattleRewardMsg)).toMatchObject([{ rewardId: 1 }]);
  // A tap on a bare point of the stage, as the hint asks for no particular button. It has to come
  // after closeHint is there.
  pointer.tap(360, 1000);
  await player.until(() => isOpen(Type.CrossOpponentsDlg), 'the next opponents');
  await player.wait(500);
  expect(node.freeFightCnt).toBe(4);
  // The box was emptied at a rate of 118, so a higher value shows that the win has raised the
  // income.
  expect(node.perForce).toBeGreaterThan(118);

  // A season runs only between its start and its end, so both flags are read. The first press
  // below ends the running season, the second begins the next.
  const isRunning = () => node.seasonStart && !node.seasonEnd;
  await player.press('Next stage of the modes between servers');
  await player.wait(500);
  expect(isRunning()).toBe(false);
  await player.press('Next stage of the modes between servers');
  await player.until(isRunning, 'the next season');
});

test('in the cross arena a player fights whom he has chosen, though he taps on another one meanwhile', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  await player.taps('Find a rival', 'challenge0');
  // The rival is noted before the fight, as the list of opponents may change once it is over.
  const [{ playerInfo }] = services.data.crossArenaNode.opponents;
  // The delay opens a gap between the tap on the fight and its request, in which the player goes
  // back and taps on another rival.
  outside.delay = 20;
  await player.tap('fight');
  if (player.text().includes('empty places')) await player.tap('OK');
  await player.taps('back', 'challenge1');
  await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
  outside.delay = 1;
  await player.wait(1500);
  const { reports } = player.record.kept.crossArena as { reports: CrossArenaReport[] };
  // The server's own last report decides whom he fought, not what the client shows. It must name
  // the first rival, although challenge1 was tapped before the request left.
  expect(reports.at(-1)?.playerId).toBe(playerInfo.playerId);
});

test('the free card is paid, however slow the line is, wherever it breaks, and whoever presses "back"', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  const { record } = player;
  // The reward is written as numbers in one text, of which the first is the item and the second
  // the amount. Row 1 is the free card.
  const [item, count] = GetNumArray(q_troy_battlereward.find(1)?.q_reward);
  const before = amountOf(record, item);
  // Gives undefined when there is no such node, so a negated check is true both for a hidden hint
  // and for a closed window.
  const hint = () => player.find('closeHint')?.visible;
  await player.press('Cards of the cross arena');
  openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  await player.see('card1');
  // The line dies before the pick, so the request can't be answered. Back is pressed in that
  // state, and the window must still offer a way out in the end.
  outside.isDead = true;
  await player.taps('card1');
  hostPage.backButtonEvent?.();
  await player.until(hint, 'the way out');
  outside.isDead = false;
  player.loseConnection();
  // After the new login the hint has to vanish, as the cards are in play again. The line then dies
  // once more, to break the second stage as well.
  await player.until(() => !hint(), 'the cards');
  outside.isDead = true;
  await player.until(hint, 'all cards');
  player.loseConnection();
  outside.isDead = false;
  await player.until(() => amountOf(record, item) > before, 'the reward');
  await player.wait(1000);
  // Exact equality after a further second: two broken lines may neither lose the reward nor pay it
  // twice.
  expect(amountOf(record, item)).toBe(before + count);
});

test('cards that nobody has picked from wait for the next login, and the free one comes by mail with new cards', async () => {
  let player = await veteranAt(PageUIType.crossArena);
  // Reads through the variable player, which is assigned anew by the second login below, so later
  // calls see the record of the new session.
  const mails = () => (player.record.kept.mail as { mails: { goods: string }[] }).mails;
  const before = mails().length;
  const deal = () => player.press('Cards of the cross arena');
  await deal();
  expect(mails()).toHaveLength(before);
  // The first deal found no open cards and sent nothing. This one replaces cards that nobody
  // picked from, and the free reward of the old ones has to go out by mail.
  await deal();
  expect(mails()).toHaveLength(before + 1);
  expect(mails()[0].goods).toBe(q_troy_battlereward.find(1)?.q_reward);
  // Logs in with the uid of the running session, that is, the same account again and not a fresh
  // one.
  player = await play({ account: GameConfig.uid });
  await player.open(PageUIType.crossArena);
  await player.taps('card1');
  await player.until(() => player.find('closeHint')?.visible, 'the reward');
  await deal();
  // By now a card was picked, so replacing that deal owes the player nothing and the number of
  // mails stays at before + 1.
  expect(mails()).toHaveLength(before + 1);
});

test('whoever leaves the result of a fight by the back button finds his cards in the arena, once', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  await player.taps('Find a rival', 'challenge0', 'fight');
  if (player.text().includes('empty places')) await player.taps('OK');
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', A_FIGHT);
  await player.wait(1000);
  // The result is left by the back button instead of OK, so the cards have not been shown yet; the
  // arena has to bring them up itself.
  hostPage.backButtonEvent?.();
  await player.taps('card1');
  await player.until(() => player.find('closeHint')?.visible, 'the reward');
  pointer.tap(360, 1000);
  // Leaving for another page and returning opens the arena anew, which would show the cards a
  // second time if the pick had not settled them.
  await player.open(PageUIType.shop);
  await player.open(PageUIType.crossArena);
  await player.wait(1000);
  expect(isOpen(Type.ArenaCrossFlipCardDlg)).toBe(false);
});

test('whoever is tired of waiting for the cards gets the free one all the same', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  const { record } = player;
  const [item, count] = GetNumArray(q_troy_battlereward.find(1)?.q_reward);
  const before = amountOf(record, item);
  await player.press('Cards of the cross arena');
  openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  await player.see('card1');
  // Set after the cards are on the screen, so that only the answer to the pick is slow. The hint
  // must come while the payment is still on its way.
  outside.delay = 80;
  await player.taps('card1');
  await player.until(() => player.find('closeHint')?.visible, 'the way out');
  hostPage.backButtonEvent?.();
  await player.until(() => !isOpen(Type.ArenaCrossFlipCardDlg), 'the page');
  // Waits for the exact sum after the window has closed, with a limit of its own because of the
  // long delay.
  await player.until(() => amountOf(record, item) === before + count, 'the reward', 30_000);
  outside.delay = 1;
});

test('whoever leaves before his card is paid, and loses the connection, finds the cards again', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  await player.press('Cards of the cross arena');
  openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  await player.taps('card1');
  await player.wait(500);
  // The tap had half a second to take effect before the line dies. The page is then left, the
  // connection lost, and the new login has to bring the cards back.
  outside.isDead = true;
  await player.until(() => player.find('closeHint')?.visible, 'the way out');
  pointer.tap(360, 1000);
  await player.wait(500);
  player.loseConnection();
  outside.isDead = false;
  await player.see('card1');
});

// The three pauses put the second opening at different moments after the pick: at once, shortly
// after, and two seconds later.
test.each([0, 300, 2000])('cards that open once more %i ms after a pick can be left', async delay => {
  const player = await veteranAt(PageUIType.crossArena);
  const [item, count] = GetNumArray(q_troy_battlereward.find(1)?.q_reward);
  const before = amountOf(player.record, item);
  await player.press('Cards of the cross arena');
  const open = () => openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  open();
  await player.taps('card1');
  await player.wait(delay);
  open();
  await player.wait(200);
  await player.taps('card1');
  await player.until(() => player.find('closeHint')?.visible, 'the way out');
  pointer.tap(360, 1000);
  await player.until(() => !isOpen(Type.ArenaCrossFlipCardDlg), 'the page');
  // Two openings and two taps on a card, yet the free reward is counted once.
  expect(amountOf(player.record, item)).toBe(before + count);
});

test('whoever is refused the cards can leave at once', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  // The handler of the request for the list is replaced by one that does nothing, so the client
  // waits for cards that don't come. The restore is registered at once, so that it also runs when
  // a check fails.
  const refusal = vi.spyOn(lessonFor(ReqCrossBattleRewardListMsg.id)!, 'byPlayer').mockReturnValue();
  onTestFinished(() => refusal.mockRestore());
  openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  await player.taps('card1');
  await player.wait(500);
  hostPage.backButtonEvent?.();
  await player.wait(500);
  expect(isOpen(Type.ArenaCrossFlipCardDlg)).toBe(false);
});

test('the free card is paid though this client lacks one of those for sale', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  const { record } = player;
  const [item, count] = GetNumArray(q_troy_battlereward.find(1)?.q_reward);
  const before = amountOf(record, item);
  await player.press('Cards of the cross arena');
  const lookUp = vi.spyOn(q_troy_battlereward, 'find');
  // Uses get for row 1, because find is the mocked method itself and calling it here would
  // recurse. For other ids the client acts as if it had no such row.
  lookUp.mockImplementation(id => (id === 1 ? q_troy_battlereward.get(1) : undefined));
  onTestFinished(() => lookUp.mockRestore());
  openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
  await player.taps('card1');
  await player.until(() => amountOf(record, item) > before, 'the reward');
  await player.until(() => player.find('closeHint')?.visible, 'the way out');
  expect(amountOf(record, item)).toBe(before + count);
});

test('on the ladder a player climbs, sweeps, likes and is paid for his challenges', async () => {
  cashier.lookAway();
  const player = await veteranAt(PageUIType.crossLadder);
  const node = services.data.LadderNode;
  // Scrolls first, since a step out of view may have no cell to tap on. The point is taken inside
  // the figure after scrolling, when its place on the stage is final.
  const step = async (index: number) => {
    await scrollTo(index);
    const { x, y } = (player.find(`step${index}`) as Component).child('figure')!.localToStage(90, 120);
    pointer.tap(x, y);
  };
  const scrollTo = async (index: number) => {
    // Tries the steps in order and takes the first that has a node; any cell will do, as it only
    // serves to climb to the list that holds it.
    const cell = node.Players.map((_, i) => player.find(`step${i}`)).find(Boolean);
    const list = cell?.lineage.find(one => one instanceof List);
    list?.scrollTo(index);
    await player.wait(500);
  };
  // Noted before the fight, since winning gives the player this rank and the list is then filled
  // with other neighbours.
  const target = node.Players[5].rank;
  await step(5);
  await player.taps('Challenge');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation');
  await player.taps('fight');
  // The rank has to change while the result window still covers the page, so this is awaited
  // before the result is read.
  await player.until(() => node.myPlayer?.rank === target, 'the new place, behind the result', A_FIGHT);
  await readResult(player);

  await player.wait(1500);
  await step(node.Players.length - 1);
  await player.taps('Sweep (4)');
  await readResult(player);
  expect(node.leftCnt).toBe(3);

  await step(node.Players.length - 1);
  await player.see('Sweep (3)');
  // Bought through the node while the window stays open: its label must follow from 3 back to 4 by
  // itself.
  node.ReqCrossLadderBuyChallCnt(1);
  await player.see('Sweep (4)');
  await player.taps('closeBtn');

  await player.taps('Rewards');
  expect(node.canGetReward).toBe(true);
  // The label is looked up among the game's texts, so that the tap follows the wording the client
  // shows.
  await player.taps(services.texts.getLangText('132') as string, CLOSE, 'closeBtn');
  expect(node.canGetReward).toBe(false);

  node.ReqCrossLadderRefresh();
  node.ReqCrossLadderRefresh();
  node.ReqCrossLadderLike(node.Players[0].roleInfo.id);
  await player.wait(500);
  // Two refreshes were asked for in a row, but the second falls into the wait begun by the first
  // and must not reach the server.
  expect(player.sent(ReqCrossLadderRefreshMsg)).toHaveLength(1);
  expect(node.likeClicked(node.Players[0].roleInfo.id)).toBe(true);

  const reports = () => node.getData().reports.length;
  await player.taps('Reports');
  await player.until(reports, 'the reports');
  player.loseConnection();
  // The reports first disappear with the new login and then come back while their window is open.
  // Without this step the last wait would be met by the old list.
  await player.until(() => !reports(), 'the next login');
  await player.until(reports, 'the reports again');
});

test('behind a fight that is skipped the ladder leads to the step to which the player has climbed', async () => {
  const player = await veteranAt(PageUIType.crossLadder);
  const node = services.data.LadderNode;
  const step = (index: number) => player.find(`step${index}`) as Component;
  const list = step(0).lineage.find(one => one instanceof List)!;
  // Compares only the top of the player's own cell with the lower edge of the stage, which is
  // enough because his step lies below the best ones.
  const isOwnStepInView = () =>
    step(node.Players.findIndex(one => one.isMe)).localToStage(0, 0).y < stage.height;
  const lookAtTheBest = async () => {
    // Until the player touches something, a list that is filled anew comes back to its place.
    pointer.wheel(0, 0, -1);
    list.scrollPane.scrollToStart();
    await player.wait(500);
  };
  // Sets the skip for the ladder before the challenge, so the fight passes without a replay and
  // the list is judged right behind it.
  services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.ladderWar);
  await lookAtTheBest();
  expect(isOwnStepInView()).toBe(false);
  const { rank } = node.Players[3];
  node.ReqCrossLadderChallenge(node.Players[3]);
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation');
  await player.taps('fight');
  await player.until(() => node.myPlayer?.rank === rank, 'the new place', A_FIGHT);
  await player.wait(500);
  expect(isOwnStepInView()).toBe(true);

  // Where he has not climbed, he goes on looking where he was.
  await lookAtTheBest();
  // Asks for the panel again without a climb. The list is filled anew, but it must stay at the
  // top, where the player had scrolled.
  node.ReqCrossLadderPanelInfo();
  await player.wait(500);
  expect(isOwnStepInView()).toBe(false);
});

test.each([
  ['held', 10],
  ['broken', 11],
])('the record of a defence that was %s has the attacker first, and names the winner', async (_, type) => {
  const player = await veteranAt(PageUIType.crossLadder);
  const node = services.data.LadderNode;
  await player.taps('Reports');
  await player.until(() => node.getData().reports.length, 'the reports');
  const report = node.getData().reports.find(one => one.type === type)!;
  node.PlayReportVideo(report);
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', A_FIGHT);
  const { field } = GameCenter.tempFight!;
  // Keeps the teams that still have somebody on the field. Type 11, the broken defence, must leave
  // team 1, the attacker; type 10 must leave team 2.
  const standing = [1, 2].filter(team => field.getPlayerManager().getAllTeamPlayer(team).length);
  expect(standing).toEqual([type === 11 ? 1 : 2]);
  await player.wait(3000);
  await player.taps('tongjiBtn');
  // Collects all shown nodes of a name, since the statistics have a playerName and a result for
  // either side and their order is what is tested.
  const shown = <N extends DisplayNode>(name: string) =>
    shownNodes(stage).filter(node => node.name === name) as N[];
  const names = [report.roleInfo.name, services.data.CharactorInfo.name];
  expect(shown<TextField>('playerName').map(({ text }) => text)).toEqual(names);
  // The attacker's mark comes first. For type 10 this gives a loss and then a win, for type 11 a
  // win and then a loss.
  const marks = [resultMark(type === 11), resultMark(type === 10)];
  expect(shown<Loader>('result').map(({ url }) => url)).toEqual(marks);
});

test('a defence that was held in the cross arena is a win of the player in each round', async () => {
  const player = await veteranAt(PageUIType.crossArena);
  const node = services.data.crossArenaNode;
  node.ReqCrossArenaReport();
  await player.until(() => node.reports?.length, 'the reports');
  node.PlayReportVideo(node.reports!.find(({ type }) => type === CrossReportType.defenceWon)!);
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', A_FIGHT);
  await player.wait(3000);
  // Returning an empty array drops a node from the flattened list, so this filters by name and
  // takes the url in one pass. Two marks mean two rounds.
  const marks = shownNodes(stage).flatMap(node => (node.name === 'mark' ? (node as Loader).url : []));
  expect(marks).toEqual([resultMark(true), resultMark(true)]);
});

test('in the extra rank a player is matched, climbs a grade and watches the report', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  const model = services.data.ExtraRank.getData();
  expect(model.grade).toBe(4);
  await player.taps('Find a match');
  expect(model.inMatching).toBe(true);
  await player.taps('Go on', 'fight');
  await readResult(player);
  // Winning lifts the grade from 4 to 5, and the matched opponent has to be gone, or the next
  // visit would find him still waiting.
  expect(model).toMatchObject({ grade: 5, score: 410, challenge: 4, matchedPlayer: undefined });

  await player.taps('Reports');
  await player.press('The next record is missing');
  await player.taps('▶');
  await readResult(player);
  await player.until(() => isOpen(Type.ExRankReportDlg), 'the reports again');
});

test.each([Type.LadderReportDlg, Type.ExRankReportDlg])(
  'a player without fights is told so (%i)',
  async type => {
    const player = await play({ account: 'peaceful' });
    outside.delay = 20;
    openDialog(type);
    await player.see('Records');
    const note = 'There is nothing here yet.';
    // While the answer is under way the list is empty too, but nobody knows yet that it will stay
    // so. The note may come only with the answer.
    expect(player.find(note)).toBeUndefined();
    await player.see(note);
    outside.delay = 1;
  },
);

test('the effects of a match play on what they are for', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  // Spying on the prototype records the calls of all scenes, and the effects are still loaded.
  const load = vi.spyOn(UI3DScene.prototype, 'loadEffectAtSprite');
  await player.tap('Find a match');
  const model = services.data.ExtraRank.getData();
  await player.until(() => model.waitFighting, 'an opponent');
  await player.wait(600);
  const shown = shownNodes(stage);
  const swords = shown.find(node => node instanceof Loader && node.url.includes('buzhen_vsdi'))!;
  const troop = shown.find(node => node instanceof List && node.numItems === 5) as List;
  // The order matters: the swords first, then the five cells of the troop, since effect number i
  // is compared with target number i.
  const targets = [swords, ...troop.children];
  // The panel's own place counts twice.
  const places = load.mock.calls
    .filter(([name]) => name !== 'UIEffect_cfdw_01')
    .map(([, panel, offset]) => panel.localToStage(panel.x + offset.x, panel.y + offset.y));
  load.mockRestore();
  expect(places).toHaveLength(6);
  for (const [i, { x, y }] of places.entries()) {
    const middle = centreOf(targets[i]);
    // An effect may miss the middle of its target by less than 10 units of the stage, measured in
    // a straight line.
    expect(Math.hypot(x - middle.x, y - middle.y), `effect ${i}`).toBeLessThan(10);
  }
});

test('an opponent who is found late calls nobody back who has left the extra rank', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  outside.delay = 30;
  await player.tap('Find a match');
  await player.open(PageUIType.bag);
  await player.wait(3000);
  outside.delay = 1;
  expect(isOpen(Type.ExRankMatchDlg)).toBe(false);
});

test('who leaves the extra rank before the window of his match is there, is sent into no fight', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  outside.delay = 10;
  await player.tap('Find a match');
  // The opponent is known to the model at this point, but his window is not open yet. Closing the
  // dialogs now hits exactly that gap.
  await player.until(() => services.data.ExtraRank.getData().lastMatchPlayer, 'an opponent');
  closeAll();
  outside.delay = 1;
  // Long enough for a match that still ran on to start its fight by itself, which the empty list
  // of requests rules out.
  await player.wait(20_000);
  expect([isOpen(Type.ExRankMatchDlg), player.sent(ReqSvrFightSglZoneMsg)]).toEqual([false, []]);
});

test.each(['before the answer', 'during the replay'])(
  'in the extra rank a fight whose line breaks %s shows its result once',
  async moment => {
    const player = await veteranAt(PageUIType.extraRank);
    await player.taps('Find a match', 'Go on');
    // The result is dropped on purpose: requests sent until now should not satisfy the wait for
    // the new one below.
    player.sent(ReqSvrFightSglZoneMsg);
    await player.tap('fight');
    if (moment === 'before the answer') {
      await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
      // The request is out, but its answer must not get through before the connection is cut.
      outside.isDeaf = true;
      await player.wait(500);
    } else await player.until(() => GameCenter.tempFight, 'the replay');
    player.loseConnection();
    outside.isDeaf = false;
    await readResult(player);
    await player.wait(3000);
    // 410 is the score after one win, so the fight has counted once, and no second result may
    // follow the one already read.
    expect(player.text()).toContain('410/500');
    expect(isOpen(DialogWindowType.WarResultCmd)).toBe(false);
  },
);

test('who leaves the match while his fight is on its way still learns from the statistics whom he has fought', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.superWar);
  await player.taps('Find a match');
  const node = services.data.ExtraRank;
  // Taken before the match is cancelled, so that the check at the end doesn't rest on what the
  // model keeps afterwards.
  const { name } = node.getData().lastMatchPlayer!.roleInfo;
  outside.delay = 20;
  node.reqSvrFightSglZone();
  await player.taps('Cancel');
  outside.delay = 1;
  await player.until(() => isOpen(Type.WarResultCmd), 'the result');
  await player.wait(3000);
  await player.taps('tongjiBtn');
  expect(player.text()).toContain(name);
});

test('from the hall a player reaches each mode, buys a challenge and saves his defence', async () => {
  const player = await veteranAt(PageUIType.crossSports);
  const { crossArenaNode, LadderNode, ExtraRank } = services.data;
  const modes = [
    {
      name: 'Cross arena',
      // A function in each entry, because the ladder's label contains the current count and has to
      // be built when that mode's turn comes.
      buy: () => 'ticket',
      defence: ['team', 'edit', 'fight', 'fight', 'fight', 'Done'],
      left: () => crossArenaNode.ticketCnt,
    },
    {
      name: 'Ladder',
      buy: () => `Challenges: [color=#00FF00]${LadderNode.leftCnt}[/color]/5`,
      defence: ['Defence', 'fight'],
      left: () => LadderNode.leftCnt,
    },
    {
      name: 'Masters',
      buy: () => 'Challenges',
      defence: ['Defence', 'fight'],
      left: () => ExtraRank.leftCnt,
    },
  ];
  for (const { name, buy, defence, left } of modes) {
    await player.open(PageUIType.crossSports);
    await player.taps(name);
    const before = left();
    await player.taps(buy(), 'sure');
    expect(left(), name).toBe(before + 1);
    await player.taps(...defence);
    expect(isOpen(Type.SelectGodPage), name).toBe(false);
  }
  // The arena's defence took three taps on fight, one for each troop, but they are saved together
  // in one message.
  expect(player.sent(ReqEditGodTroopGroupMsg)).toHaveLength(1);
});

test('a defence that was saved while the line broke is saved after the next login', async () => {
  const player = await veteranAt(PageUIType.crossSports);
  const [troop] = TroopGroup.crossArenaDefence;
  const troopNow = () => services.data.WarTeamData.getWarTeam(troop);
  const [, ...others] = troopNow();
  // Takes the first god out of the first troop and confirms two of the three troops. The third
  // tap, which saves the group, falls on the dead line.
  await player.taps('Cross arena', 'team', 'edit', 'icon0', 'fight', 'fight');
  outside.isDead = true;
  await player.taps('fight');
  player.loseConnection();
  outside.isDead = false;
  await player.settle();
  // 0n marks the emptied place. The other gods keep their slots and don't move up.
  expect(troopNow()).toEqual([0n, ...others]);
});

test('a fight that the player skips leads straight to its result', async () => {
  const player = await veteranAt(PageUIType.extraRank);
  services.data.arenaSeasonNode.ReqBreakFightFlg(CopyTypeName.superWar);
  await player.taps('Find a match', 'Go on', 'fight');
  // Checked right after the taps, without waiting for a fight, as nothing may stand between the
  // tap and the result.
  expect([isOpen(DialogWindowType.WarResultCmd), isOpen(Type.SelectGodPage)]).toEqual([true, false]);
});
