/*
 * Plays the star maze through the whole client, from the ring of mazes to the chest of the boss,
 * and checks what the player sees, what the data holds and what was sent. Most tests begin with
 * inMaze and then tap things by their names or captions. A raised outside.delay makes the answers
 * late, so that taps and closed windows fall between a request and its answer. It is set back
 * before the expectations that follow, because a failing one throws and would skip that.
 */
import { expect, test, vi } from 'vitest';
import { FRAME } from '../../../../test/hand';
import { cashier, outside, type Player, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { orders } from '../../../core/orders';
import { DIAMONDS } from '../../../data/config/currencies';
import { q_god } from '../../../data/config/godTables';
import { StarCopyInfo } from '../../../data/nodes/stars/starCopyInfo';
import { StargazeMapData } from '../../../data/nodes/stars/stargazeMapData';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import {
  ReqStarsMazeProcessEventMsg,
  ReqStarsMazeTicketMsg,
  ReqStarsMazeUsePropsMsg,
  ResStarsMazeMonAbilitysChangeMsg,
  SglZoneMonShowAbilityBean,
  StarsMazeMonBean,
} from '../../../protocol/starsMaze';
import { openPage } from '../../framework/openPage';

const maze = () => services.data.starCopyNode;

/**
 * The button puts the game into a prepared state, such as a run half way, and has to be pressed
 * before the page opens and asks for the mazes. Without a button the player has two entries and no
 * run.
 */
async function inMaze(button?: string) {
  startAfresh();
  const player = await play({ account: 'veteran' });
  if (button) await player.press(button);
  await player.open(PageUIType.starMaze);
  return player;
}

/**
 * Starts on the map with an event of the current node and returns when the result has been
 * confirmed, so that callers can go on tapping there.
 */
async function fight(player: Player, event: string) {
  await player.taps(event, 'fight');
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 200_000);
  await player.wait(3000);
  await player.taps('OK');
  await player.wait(2000);
}

test('a run costs an entry, scans its nodes, gathers a buff and can be given up', async () => {
  const player = await inMaze();
  await player.taps('Enter', 'fight1', 'shade', 'node_850112', 'event8611', 'shade');
  // Two entries less the one paid leave 1. The node tapped, 850112, stands first in the list;
  // 850111 is explored without a tap.
  expect([maze().leftCnt, maze().exploreNodes, maze().filterBuffs.length]).toEqual([1, [850112, 850111], 1]);
  await player.taps('Give up', 'OK');
  expect([maze().getData().stageId, isOpen(Type.StarCopyDiffDlg)]).toEqual([0, true]);
});

test('before he pays for an entry, a player reads the power with which he will fight there', async () => {
  const player = await inMaze();
  await player.taps('Enter');
  const strongest = maze().strongestGods.map(({ godId }) => godId);
  // The same gods have to stand in the troop both times, or the two powers would differ because of
  // the choice of gods.
  WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.starMaze, strongest);
  // Without a match power is undefined, and the last expectation then looks for '| undefined |'.
  const [, power] = /My power \| (\d+)/.exec(player.text()) ?? [];
  await player.press('Star maze: half way');
  closeAll();
  await player.open(PageUIType.starMaze);
  await player.taps('Go on', 'event8601');
  expect(player.text()).toContain(`| ${power} |`);
});

test('who has given up his run fights nobody there while the server answers', async () => {
  const player = await inMaze('Star maze: before the boss');
  await player.taps('Go on', 'Give up');
  // From here the answers are late, so the tap on event8606 falls between the request to give up
  // and its answer. The map has to drop it.
  outside.delay = 30;
  await player.tap('OK');
  await player.wait(1000);
  await player.tap('event8606');
  await player.until(() => isOpen(Type.StarCopyDiffDlg), 'the next run');
  outside.delay = 1;
  expect(player.sent(ReqStarsMazeProcessEventMsg)).toEqual([]);
});

test('an entry that the server refuses to sell can be asked for again as soon as it has done so', async () => {
  cashier.lookAway();
  const player = await inMaze();
  await player.taps('Enter');
  // More entries are used than the player has, so fight1 leads to a purchase, which the server
  // refuses for want of diamonds.
  maze().getData().challengCnt = 99;
  player.record.money[DIAMONDS] = 0;
  for (const _ of [1, 2]) {
    await player.taps('fight1', 'OK');
    // One request is expected in each round, not two in the second. If the refusal left the
    // purchase marked as under way, the second round would send none.
    expect(player.sent(ReqStarsMazeTicketMsg)).toHaveLength(1);
  }
});

test('a late answer calls nobody back into the maze', async () => {
  const player = await inMaze();
  outside.delay = 20;
  await player.tap('Enter');
  // The player leaves while the answer to Enter is on its way; the dialog must not open over the
  // bag.
  await player.open(PageUIType.bag);
  await player.wait(3000);
  outside.delay = 1;
  expect(isOpen(Type.StarCopyDiffDlg)).toBe(false);
});

test('on a slow line nobody is invited into another run before the server has told of the one that goes on', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.press('Star maze: half way');
  player.loseConnection();
  await player.wait(10_000);
  // As after a new login.
  Object.assign(maze().getData(), new StarCopyInfo());
  outside.delay = 20;
  openPage(PageUIType.starMaze);
  await player.see('Star maze pass');
  // Looked up while the page is drawn but the answer about the mazes is still out. The main page
  // hides its button until then, so nothing may be found.
  const early = player.find('Enter');
  await player.see('Go on');
  outside.delay = 1;
  expect(early).toBeUndefined();
});

test('on a slow line the player goes to the node that he has tapped last, be it his own', async () => {
  const player = await inMaze('Star maze: half way');
  await player.settle();
  await player.taps('Go on');
  const { nowNodeId: own } = maze();
  const [first, second] = [850111, 850112];
  const stops: number[] = [];
  // The first way goes off and back, the second passes another node and returns to the first. The
  // last tap has to win, which gives own and then first; the second way starts from own because
  // the first one ended there.
  for (const way of [
    [first, own],
    [first, second, first],
  ]) {
    outside.delay = 20;
    for (const node of way) {
      player.find(`node_${node}`)!.emit('click', undefined as never);
      await player.wait(300);
    }
    await player.wait(3000);
    outside.delay = 1;
    stops.push(maze().nowNodeId);
  }
  expect(stops).toEqual([own, first]);
});

test('what the map announces outlasts a lost connection', async () => {
  const player = await inMaze();
  await player.taps('Enter', 'fight1');
  player.loseConnection();
  await player.wait(10_000);
  // The map offers each tip once, so an unread one has to survive the window being taken away and
  // shown again. That is why the map clears its tips in onLeave and not in onRemove.
  expect(player.text()).toContain('Walk from star to star');
});

test('a stuff heals, and a fight leads back to the map with its wounds', async () => {
  const player = await inMaze('Star maze: half way');
  await player.taps('Go on');
  await fight(player, 'event8601');
  expect([isOpen(Type.StarCopyMapView), !!player.find('event8601')]).toEqual([true, false]);
  expect(maze().getData().godAbilitys.size).toBeGreaterThan(0);
  await player.taps('Pouch', 'stuff2', 'use', 'patient1');
  // Two clicks with no wait between them may send one request, not two.
  for (const _ of [1, 2]) player.find('n7')!.emit('click', undefined as never);
  await player.wait(500);
  expect(player.sent(ReqStarsMazeUsePropsMsg)).toHaveLength(1);
  expect(maze().getGodAnger(maze().aliveGods[0].modelId)).toBe(10000);
});

test('monsters who fell in an earlier fight stay fallen when the next one is left', async () => {
  const player = await inMaze('Star maze: half way');
  await player.taps('Go on');
  // The tables know the event by its eventKey, but the message needs the eventId, which is looked
  // up among the nodes explored so far.
  const event = maze()
    .exploreNodes.flatMap(node => maze().getData().getEvents(node))
    .find(({ eventKey }) => eventKey === 8601)!;
  // No hp is given for the monster at place 1; the checks at the end expect 0 for it, which means
  // fallen.
  const monAbilitys = [new SglZoneMonShowAbilityBean({ id: 1, pos: 1 })];
  const saved = new StarsMazeMonBean({ eventId: event.eventId, monAbilitys });
  orders.deliver(new ResStarsMazeMonAbilitysChangeMsg({ monAbilitys: [saved] }));
  await player.taps('event8601', 'fight');
  // Reflect.get reads hasBegun past the declared types. It throws on undefined, hence the empty
  // object while there is no fight.
  await player.until(() => Reflect.get(fights.center?.tempFight ?? {}, 'hasBegun'), 'the first blow');
  fights.handler?.onBtnLeaveCopy();
  await player.until(() => isOpen(Type.WarResultCmd), 'the result');
  // The same monster is read in two ways: by index 0 here, and by its place 1 in the saved healths
  // below.
  expect(maze().getMonsterHealth(0)?.hp).toBe(0);
  const healths = maze().getData().monAbilitys.get(event.eventId)!;
  expect(healths.find(({ pos }) => pos === 1)?.ability.hp).toBe(0);
});

test('the server fights the boss, whose chest ends the run and leads to the next', async () => {
  const player = await inMaze('Star maze: before the boss');
  await player.taps('Go on', 'switch');
  await fight(player, 'event8606');
  await player.taps('chest');
  await player.until(() => isOpen(Type.GetGiftTip), 'the prize');
  // The run is over as soon as the chest is opened, but the choice of the next one waits until the
  // prize is tapped away.
  expect([maze().getData().stageId, isOpen(Type.StarCopyDiffDlg)]).toEqual([0, false]);
  await player.taps('Tap anywhere to go on');
  expect(isOpen(Type.StarCopyDiffDlg)).toBe(true);
});

test("whoever goes elsewhere from the boss's prize is not called back into the maze", async () => {
  const player = await inMaze();
  // In the first round closeAll shuts the prize before the bag opens, in the second the prize is
  // closed when the player is already in the bag. Neither may bring up the choice of a run.
  for (const leavesAtOnce of [true, false]) {
    await player.press('Star maze: the boss is beaten');
    await player.open(PageUIType.starMaze);
    await player.taps('Go on', 'chest');
    await player.until(() => isOpen(Type.GetGiftTip), 'the prize');
    if (leavesAtOnce) closeAll();
    await player.open(PageUIType.bag);
    closeDialogByType(Type.GetGiftTip);
    await player.wait(500);
    expect(isOpen(Type.StarCopyDiffDlg)).toBe(false);
  }
});

test('whoever loses the answer of the chest stands before the next run, and is refused nothing', async () => {
  const player = await inMaze('Star maze: the boss is beaten');
  await player.taps('Go on');
  await player.see('chest');
  // The chest is opened on the server, but the client doesn't hear of it. It has to reach the next
  // run without showing the player a refusal.
  await player.loseAnswerTo('chest');
  await player.settle();
  expect(isOpen(Type.StarCopyDiffDlg)).toBe(true);
  expect(player.text()).not.toContain('cannot be done');
});

test('a chest whose line dies in silence lets the player go on another', async () => {
  const player = await inMaze('Star maze: before the boss');
  await player.taps('Go on', 'switch');
  await fight(player, 'event8606');
  // The line gives no answer for 7 seconds. Once it lives again, the chest has to be gone within 5
  // more.
  outside.isDead = true;
  await player.taps('chest');
  await player.wait(7000);
  outside.isDead = false;
  await player.until(() => !player.find('chest'), 'the way back', 5000);
});

test('a pair of nodes has one link, and only listed neighbours wake', () => {
  const map = new StargazeMapData();
  // Node 1 names 2 and 9, nodes 2 and 3 both name 1. That makes two links: 1-2, though it is named
  // from both sides, and 1-3. Node 9 doesn't exist and gives none.
  map.init(['2,9', '1', '1'].map((q_connect, i) => ({ q_id: i + 1, q_pos: '0,0', q_connect })));
  map.setExplored([1]);
  // Node 1 is explored (2) and wakes node 2 (1), which it names. Node 3 names 1 but isn't named by
  // it, so it sleeps on (0), and its link stays inactive.
  expect(Object.values(map.nodeDict).map(({ state }) => state)).toEqual([2, 1, 0]);
  expect(map.links.map(({ active }) => active)).toEqual([true, false]);
});

test('the ring turns; a blocked node is fought free, and the elite opens the next stage', async () => {
  const player = await inMaze('Star maze: half way');
  await player.settle();
  const card = () => player.find('maze8502')!;
  card().emit('click', undefined as never);
  await player.wait(600);
  // The run belongs to 8501, so with 8502 in the middle the button no longer says 'Go on'.
  expect(player.find('Go on')).toBeFalsy();
  player.find('maze8501')!.emit('click', undefined as never);
  await player.taps('Go on', 'switch', 'node_850114', 'node_850116');
  await player.wait(1000);
  // The tap on 850116 has come to nothing, because event8603 on 850114 has to be fought first.
  expect(maze().nowNodeId).toBe(850114);
  await fight(player, 'event8603');
  await player.taps('node_850116');
  await fight(player, 'event8605');
  await player.taps('OK', 'Next stage');
  await player.until(() => maze().getData().stageId === 85012, 'the second stage');
});

/**
 * Uses up both entries of a day; each sweep ends with a window that has to be tapped away.
 */
const sweepTwice = ['Enter', 'sweep1', 'Tap anywhere to go on', 'sweep1', 'Tap anywhere to go on'];

test('sweeps use the entries up; then one is bought after a question; a new day brings new ones', async () => {
  const player = await inMaze();
  await player.taps(...sweepTwice);
  expect(maze().leftCnt).toBe(0);
  await player.taps('sweep1');
  // The price is asked about first, so no request may have gone out yet.
  expect([player.text(), player.sent(ReqStarsMazeTicketMsg)]).toEqual([
    expect.stringContaining('Buy one for'),
    [],
  ]);
  await player.taps('OK', 'Tap anywhere to go on');
  // Three entries are used: the two of the day and the one bought. The next day brings two again,
  // which is checked below.
  expect([maze().getData().todayBuyCnt, maze().getData().challengCnt]).toEqual([1, 3]);

  await player.press('A day later');
  await player.until(() => maze().leftCnt === 2, "the new day's entries");
});

test('who leaves before an entry is bought keeps it for another run', async () => {
  const player = await inMaze();
  await player.taps(...sweepTwice, 'fight1');
  // The purchase is answered after the dialog has been closed. Two entries less two sweeps plus
  // the one bought leave 1, and no run may have begun with it.
  outside.delay = 20;
  await player.tap('OK');
  await player.tap('closeBtn');
  await player.wait(3000);
  outside.delay = 1;
  expect([maze().leftCnt, maze().getData().stageId]).toEqual([1, 0]);
});

test('a chest outlasts a lost connection, and one whose notice was lost blocks nothing', async () => {
  const player = await inMaze('Star maze: the boss is beaten');
  // In this order: the chest, the map, the choice of a run.
  const windows = () => [Type.StarCopyBossRewardDlg, Type.StarCopyMapView, Type.StarCopyDiffDlg].map(isOpen);
  await player.taps('Go on');
  player.loseConnection();
  await player.wait(10_000);
  expect(windows()).toEqual([true, true, false]);

  // the server has ended the run, and the client has not heard of it
  Object.assign(player.record.kept.starMaze, { run: null });
  player.loseConnection();
  await player.wait(10_000);
  // The chest and the map have to be gone; slice leaves out the choice of a run, about which
  // nothing is asked here.
  expect([maze().getData().stageId, ...windows().slice(0, 2)]).toEqual([0, false, false]);
});

test('a short drag turns the ring by one card, round and round', async () => {
  const player = await inMaze();
  const entered = [];
  // -1 drags 60 pixels to the left and brings the next card. From 8501 that gives 8502, 8503,
  // round to 8501, and 8502; the two drags to the right give 8501 and then, round the other way,
  // 8503.
  for (const way of [-1, -1, -1, -1, 1, 1]) {
    pointer.press(360, 600);
    for (const step of [20, 40, 60]) {
      pointer.move(360 + way * step, 600);
      await player.wait(FRAME);
    }
    pointer.release(360 + way * 60, 600);
    await player.wait(1000);
    entered.push(stage.hit(360, 600)?.name);
  }
  expect(entered).toEqual([2, 3, 1, 2, 1, 3].map(number => `maze${8500 + number}`));
});

test('the ring rests on a card, though the mazes arrive while a finger turns it', async () => {
  const player = await inMaze();
  pointer.press(360, 600);
  for (const x of [330, 300, 270]) {
    pointer.move(x, 600);
    await player.wait(FRAME);
  }
  // Asked for while the finger is still down, so that the answer redraws the page in the middle of
  // the drag.
  maze().ReqStarsMazePanel();
  await player.wait(500);
  pointer.move(200, 600);
  pointer.release(200, 600);
  await player.wait(1000);
  const card = stage.hit(360, 600)!;
  // toBeCloseTo compares to two decimals by default, so the middle of the card has to lie within
  // 0.005 of 360.
  expect(card.localToStage(card.width / 2).x).toBeCloseTo(360);
});

test('a maze to which the player has turned stays, though the mazes arrive late', async () => {
  const player = await inMaze();
  await player.open(PageUIType.bag);
  outside.delay = 20;
  await player.open(PageUIType.starMaze);
  // The page was opened anew, so the player counts as not yet led until this tap on the card to
  // the right. The late answer then has to leave the ring alone.
  pointer.tap(690, 600);
  await player.wait(3000);
  outside.delay = 1;
  expect(stage.hit(360, 600)?.name).toBe('maze8502');
});

test('a run whose beginning the player has not heard of goes on', async () => {
  const player = await inMaze();
  await player.taps('Enter');
  // The server begins the run and takes the entry, but its answer is lost. Going on must not cost
  // a second entry: 2 - 1 leaves 1.
  await player.loseAnswerTo('fight1');
  await player.taps('Go on');
  expect([isOpen(Type.StarCopyMapView), maze().leftCnt]).toEqual([true, 1]);
});

test('entries are bought in their dialog', async () => {
  const player = await inMaze();
  await player.taps('Entries', 'sure');
  expect([maze().leftCnt, maze().getData().todayBuyCnt]).toEqual([3, 1]);
});

test('a troop with a forbidden god does not fight, and wounds outlast a new login', async () => {
  let player = await inMaze('Star maze: half way');
  await player.taps('Go on');
  await fight(player, 'event8601');
  const wounds = [...maze().getData().godAbilitys.values()];
  // There is no startAfresh before this login, so the wounds have to come back from what the
  // server has kept. They were copied above for the comparison.
  player = await play({ account: 'veteran' });
  await player.open(PageUIType.starMaze);
  await player.taps('Go on');
  expect([...maze().getData().godAbilitys.values()]).toEqual(wounds);

  const { q_job } = q_god.get(maze().aliveGods[0].modelId)!;
  // Forbids the job of the first god alive, so that the test doesn't depend on the limits in the
  // tables.
  vi.spyOn(maze(), 'jobLimit', 'get').mockReturnValue([q_job]);
  await player.taps('node_850114', 'event8603');
  await player.tap('fight');
  expect(player.text()).toContain('This stage forbids the job');
  await player.wait(1000);
  // A second later the choice of gods is still open, so the tap has started no fight.
  expect(isOpen(Type.SelectGodPage)).toBe(true);
});
