/*
 * Drives the game through a headless player and checks that rows of troops, and the data beneath
 * them, end in the right state after exchanges, edits and changes of hallow. Helpers bring the
 * player to a screen with such rows; the tests then drag rows or send requests, wait, and compare
 * what they read before with what they read after. Some tests slow the line through
 * `outside.delay` or lose answers, so the waits matter: a comparison made too early would still
 * meet the old state.
 */
import { expect, test } from 'vitest';
import { outside, type Player, play } from '../../../../test/headless';
import { shownNodes } from '../../../../test/shownNodes';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { ESailEventType } from '../../../data/nodes/voyage/sailRecords';
import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { TextField } from '../../../platform/text/textField';
import { openDialog } from '../../framework/openDialog';

const row = (player: Player, position: number): DisplayNode => player.find(`troop${position}`)!;

/** What a row says of its heroes: all but its title. */
const heroesOf = (player: Player, position: number) =>
  shownNodes(row(player, position)).flatMap(node =>
    node instanceof TextField && node.text && !/troop|team/i.test(node.text) ? [node.text] : [],
  );

/**
 * Both points are measured before the press, so a row that moves with the pointer can't shift the
 * goal. The pointer goes from one row to the other in a single move, and the short wait lets the
 * release take effect.
 */
async function drop(player: Player, from: number, to: number) {
  const [start, end] = [from, to].map(position => row(player, position).localToStage(60, 20));
  pointer.press(start.x, start.y);
  pointer.move(end.x, end.y);
  pointer.release(end.x, end.y);
  await player.wait(100);
}

/**
 * The account needs a voyage event of the type BATTLE_ROB; without one the lookup of its id throws
 * here, before any troop is tested.
 */
async function beforeAPlunder(player: Player) {
  await player.open(PageUIType.voyage);
  const { sailEvents } = services.data.sailRob.getData();
  const ship = () => sailEvents.find(event => event.type === ESailEventType.BATTLE_ROB);
  await player.taps(`event${ship()!.id}`, 'plunder');
}

async function inTheCrossArena(player: Player, ...way: string[]) {
  await player.open(PageUIType.crossArena);
  await player.taps(...way);
}

/**
 * Fills the two troops differently, with 0n for an empty place: 136 gets gods in its first and
 * third place, 137 one in its second. Alike rows would fail the check that comes before the
 * exchange.
 */
async function beforeTheLastBoss(player: Player) {
  await player.press('The way to the last boss');
  const heroes = GodDataCtrl.Instance.GodPicInfos.map(god => god.godId);
  WarTeamMsg.Instance.sendEditGodTeam(136, [heroes[17], 0n, heroes[20]]);
  WarTeamMsg.Instance.sendEditGodTeam(137, [0n, heroes[26]]);
  await player.wait(500);
  openDialog(Type.HookBossTeamDialog, null, { isModal: true });
  await player.wait(500);
}

test.each<[string, (player: Player) => Promise<void>]>([
  ['a plunder', beforeAPlunder],
  ['the cross arena', player => inTheCrossArena(player, 'Find a rival', 'challenge2')],
  ['its defence', player => inTheCrossArena(player, 'team')],
  ['the last boss', beforeTheLastBoss],
])(
  '%s: troops stand as the server holds them, though the answer to an exchange was lost',
  async (_, open) => {
    const player = await play({ account: 'veteran' });
    await open(player);
    await player.wait(1000);
    const [first, second] = [0, 1].map(position => heroesOf(player, position));
    // If both rows read the same, the crosswise comparison at the end would pass even without an
    // exchange.
    expect(first).not.toEqual(second);
    await player.loseAnswerTo(() => drop(player, 0, 1));
    await player.wait(10_000);
    expect([0, 1].map(position => heroesOf(player, position))).toEqual([second, first]);
  },
);

test('on a slow line troops are exchanged one pair after the other, and none is lost', async () => {
  const player = await play({ account: 'veteran' });
  await inTheCrossArena(player, 'team');
  await player.wait(1000);
  // Reads the troops from the data and not from the rows, in the order in which the arena lists
  // them.
  const troops = () =>
    services.data.crossArenaNode.troopIndexs.map(troop => WarTeamMsg.Instance.getWarTeam(troop));
  const [first, second, third] = troops();
  outside.delay = 20;
  await drop(player, 0, 1);
  await player.wait(800);
  // The first exchange is still unanswered on the slow line, so this drop is refused. Had it
  // counted, the result would be second, third, first already at the next check.
  await drop(player, 1, 2);
  outside.delay = 1;
  await player.wait(3000);
  expect(troops()).toEqual([second, first, third]);
  // The same drop counts now that the answer has come: first, in the middle since the first
  // exchange, changes places with third.
  await drop(player, 1, 2);
  await player.wait(1000);
  expect(troops()).toEqual([second, third, first]);
});

test('an exchange takes along what was changed in a troop just before', async () => {
  const player = await play({ account: 'veteranWhoExchangesAtOnce' });
  await inTheCrossArena(player, 'team');
  await player.wait(1000);
  const troops = WarTeamMsg.Instance;
  const [a, b] = services.data.crossArenaNode.troopIndexs;
  const [first, second] = [a, b].map(troop => troops.getWarTeam(troop));
  // `with` copies the array, so `first` keeps its god in place 0 and differs from `changed` if
  // that place was filled.
  const changed = first.with(0, 0n);
  outside.delay = 20;
  troops.ReqEditGodTroopGroup(troops.editsOf(new Map([[a, changed]])));
  // Dropped while the edit is still under way. The exchange has to build on the edited troop, so
  // that the other troop ends with `changed` and not with `first`.
  await drop(player, 0, 1);
  outside.delay = 1;
  await player.wait(3000);
  expect([a, b].map(troop => troops.getWarTeam(troop))).toEqual([second, changed]);
});

test('the power of a troop follows its hallow, whoever changed it', async () => {
  const player = await play({ account: 'veteran' });
  await beforeAPlunder(player);
  const [troop] = SailRobUtils.mFightTeamIds;
  const { HallowsNode } = services.data;
  const [before] = heroesOf(player, 0);
  // Switches between the hallows 1 and 2, so the request asks for a change whichever is worn.
  HallowsNode.ReqGodTroopEditHoly(troop, HallowsNode.GetTroopHolyId(troop) === 1 ? 2 : 1);
  await player.wait(500);
  // Compares the first text of the row that is not its title.
  expect(heroesOf(player, 0)[0]).not.toBe(before);
});

test('the hallow that was chosen last stays, though the answers to that and to the troop before it were lost', async () => {
  const player = await play({ account: 'veteranWithTwoHallows' });
  const { HallowsNode } = services.data;
  const troop = 115;
  const hallow = HallowsNode.GetTroopHolyId(troop) === 1 ? 2 : 1;
  await player.loseAnswerTo(async () => {
    // `slice(1)` leaves out the first place and moves the others up by one. This edit goes out
    // just before the hallow's, so two requests of one troop are open when the answers are lost.
    WarTeamMsg.Instance.sendEditGodTeam(troop, WarTeamMsg.Instance.getWarTeam(troop).slice(1));
    HallowsNode.ReqGodTroopEditHoly(troop, hallow);
  });
  await player.wait(10_000);
  expect(HallowsNode.GetTroopHolyId(troop)).toBe(hallow);
});

test("the cross arena's page tells the power of its troops as they stand now", async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.crossArena);
  await player.wait(1000);
  const power = () => {
    const widget = (player.find('header') as Component).child('power')!;
    return shownNodes(widget).flatMap(node => (node instanceof TextField ? node.text : []));
  };
  const before = power();
  // Taking the god out of the first place is what should move the power; nothing on the page is
  // tapped, so the page has to follow the data by itself.
  WarTeamMsg.Instance.sendEditGodTeam(115, WarTeamMsg.Instance.getWarTeam(115).slice(1));
  await player.wait(500);
  expect(power()).not.toEqual(before);
});
