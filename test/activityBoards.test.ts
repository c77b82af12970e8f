/*
 * Plays the activity pages end to end with a headless player, mostly by opening a page through its
 * link, tapping labels or node names, and comparing what is on screen, what was sent and what
 * `services.data` holds. `newVeteran` gives every test a fresh `player`, which the helpers share.
 * Several tests disturb the line, by raising `outside.delay`, breaking the connection or losing an
 * answer, and check that the page still ends in the right state. A raised delay is put back to 1
 * within the same test. Counts of items and diamonds are taken before a step and compared as
 * differences, so the starting stock does not matter.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BoardItem } from '../sandbox/content/boards';
import { closeAll } from '../src/core/dialogs';
import { orders } from '../src/core/orders';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { SoundType } from '../src/core/soundType';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { TEAM_MY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { ActivityBossFight } from '../src/fight/modes/activityBossFight';
import type { GodTryFight } from '../src/fight/modes/godTryFight';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { lang } from '../src/framework/utils/lang';
import type { Component } from '../src/platform/kit/component';
import type { List } from '../src/platform/kit/list';
import type { DisplayNode } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import {
  ReqActBossEndRewardMsg,
  ReqMissionDoMsg,
  ResActivityBadgeNumChangeMsg,
} from '../src/protocol/activities';
import { ReqMonopolyThrowDiceMsg } from '../src/protocol/monopoly';
import { ReqCrossLikeRankMsg } from '../src/protocol/rankings';
import { ReqRechargeMsg, ResRechargeSuccessMsg } from '../src/protocol/recharge';
import { link_Click } from '../src/ui/framework/utils/links';
import { cashier, outside, type Player } from './headless';
import { confirmResult, isOpen, newVeteran } from './stories';

/**
 * Item ids whose counts in the bag are compared before and after a reward.
 */
const STONE = 1500450020;
const BEAD = 1500450201;

let player: Player;
const owned = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);
const diamonds = () => services.data.CharactorInfo.diamond;

/**
 * The link is not awaited, so the fixed wait lets the page come up before the first name is
 * tapped. Without names the page is only opened.
 */
async function open(activity: number, ...names: string[]) {
  link_Click(`activity_${activity}`);
  await player.wait(1500);
  await player.taps(...names);
}

/** Closes what a press has brought up, and leaves the page as it is. */
async function closeDialogs() {
  services.sendUIMsg(UIMsgType.closeDialogs, []);
  await player.wait(700);
}

beforeEach(async () => {
  player = await newVeteran();
});
afterEach(async () => {
  // Undoes the payment spy set in the test of the pass, so that it cannot leak into a later test.
  vi.restoreAllMocks();
  closeAll();
  await player.wait(700);
});

test('the boss is raced, his buffs fire, and his damage counts though the connection breaks', async () => {
  await open(3151, 'Challenge', 'fight');
  await player.until(() => GameCenter.tempFight, 'the fight');
  const fight = GameCenter.tempFight as ActivityBossFight;
  // The checks below need the damage to be past 50,000, which takes long enough to call for an
  // explicit limit.
  await player.until(() => fight.m_tempInjure > 50_000, 'much damage', 100_000);
  // The connection breaks before the player leaves, so the report of the damage has to survive the
  // reconnection. The list below must hold exactly one message: a lost report and a doubled one
  // both fail.
  player.loseConnection();
  fight.onBtnLeaveImpl();
  await confirmResult(player);
  expect(player.sent(ReqActBossEndRewardMsg).map(({ hurt }) => Number(hurt))).toEqual([
    Math.floor(fight.m_tempInjure),
  ]);
  // Makes the next check meaningful: once the damage is past 50,000, the buff entry with that
  // threshold must be gone from the list.
  expect(fight.m_tempInjure).toBeGreaterThan(50_000);
  expect(fight.m_buffCfgList.map(({ injure }) => injure)).not.toContain(50_000);
  await player.see('Attempts left: 1');
  await player.taps('Sweep');
  await player.see('Attempts left: 0');
  await closeDialogs();
  // With no attempt left, a sweep must cost nothing and only show a text; the tap on `QD` after it
  // is what takes the 20 diamonds.
  const before = diamonds();
  await player.taps('Sweep');
  expect([before - diamonds(), player.text()]).toEqual([0, expect.stringContaining('No entry is left')]);
  await player.taps('QD');
  expect(before - diamonds()).toBe(20);
});

test('who confirms that he leaves the boss when the time is already over sees what he has earned all the same', async () => {
  await open(3151, 'Challenge', 'fight');
  // Both a missing fight and a damage of 0 are falsy, so this waits for the first hit.
  await player.until(() => (GameCenter.tempFight as ActivityBossFight | null)?.m_tempInjure, 'some damage');
  await player.taps('LeaveIcon');
  expect(player.text()).toContain('Leave? Your damage counts.');
  // The slow line keeps the end by time still under way while OK is tapped, so the two ways of
  // ending the fight overlap.
  outside.delay = 20;
  GameCenter.tempFight!.onUILimitTimeOver();
  await player.taps('OK');
  outside.delay = 1;
  await confirmResult(player);
});

test('a fight with the boss is paid though the round ends during it', async () => {
  await open(3151, 'Challenge', 'fight');
  await player.until(() => (GameCenter.tempFight as ActivityBossFight | null)?.m_tempInjure, 'some damage');
  // Seven days of 86,400,000 ms each, passed while the fight is still running, carry the clock
  // beyond the end of the round.
  outside.world.moveClock(7 * 86_400_000);
  await player.taps('LeaveIcon', 'OK');
  await confirmResult(player);
});

test('the formation for the boss comes though the player has gone on to another tab', async () => {
  await open(3151);
  // With the slow line the answer to Challenge is still on its way when the player taps the other
  // tab half a second later. The delay is put back only after the formation has come.
  outside.delay = 20;
  await player.tap('Challenge');
  await player.wait(500);
  await player.tap('Offers');
  await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the formation');
  outside.delay = 1;
});

test('a stage waits for its talk, strengthens only the lent heroes, and opens the next one', async () => {
  await open(3152, 'The yard', 'Fight');
  // The second stage is refused until the first one is won; the same two taps at the end of the
  // test reach the formation.
  expect(player.text()).toContain(lang('ladderStageLocked'));
  await closeDialogs();
  await player.taps('The gate', 'Fight');
  await player.see('fight');
  await player.tap((player.find('gods') as List).rowOf(2)!);
  await player.wait(700);
  await player.taps('fight');
  await player.until(() => player.text().includes('Watch closely'), 'the talk');
  const fight = GameCenter.tempFight as GodTryFight;
  const gods = fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY);
  // The added health as a share of the full health, one number for each hero: 0.5 means that half
  // of the maximum was added. It is read anew at each call.
  const added = () => gods.map(god => god.getFightData().additions.addHpMax / god.health.getHpMax());
  // Five seconds pass with the talk still open, and nothing may be added in that time.
  await player.wait(5000);
  expect(added()).toEqual([0, 0, 0]);
  // Taps the talk onwards until the first hero is strengthened, so the test need not know how many
  // lines the talk has.
  while (!added()[0]) {
    pointer.tap(360, 640);
    await player.wait(700);
  }
  expect(added()).toEqual([0.5, 0.5, 0]);
  // The health maximum rose after the fight had begun, so the value kept by the bar must equal a
  // fresh count over the team.
  expect(fight.bars.m_t1HpMax).toBe(fight.bars.countHpMaxTeam1Impl());
  // The hero without an addition is the one of high level, which shows that the strengthening
  // passed over the player's own hero.
  expect(gods[2].identity.getGodInfo()?.level).toBeGreaterThan(150);

  const before = owned(STONE);
  await confirmResult(player);
  expect(owned(STONE)).toBe(before + 10);
  await player.taps('The yard', 'Fight');
  await player.see('fight');
});

test('likes are counted until none is left', async () => {
  await open(3154);
  // Only one of the two names need be on the page, so the first that is found is used.
  const button = ['praise0', 'praise1'].find(name => player.find(name))!;
  // Four presses give only three messages: the last press is answered with a text and sends
  // nothing.
  await player.taps(button, button, button, button);
  expect(player.sent(ReqCrossLikeRankMsg)).toHaveLength(3);
  expect(player.text()).toContain(lang('102043'));
});

test('a like in a local ranking is a press, after which the ranking is fetched again', async () => {
  await open(3153);
  await player.taps(['praise0', 'praise1'].find(name => player.find(name))!);
  const { attachParam, aParamStr } = player.sent(ReqMissionDoMsg).at(-1)!;
  // Looks up the player named in the last message. The like shows in the ranking data as the
  // string '1', which is there only once the ranking has been fetched again.
  const liked = services.data.ActivityNode.getRankInfos('RankShowLocalFightPower').find(
    ({ unitId }) => unitId === aParamStr,
  );
  expect([attachParam, liked?.dynDatas[0].value]).toEqual([100000, '1']);
});

test('a goal is claimed, and a locked part tells when it opens', async () => {
  // Makes rewards claimable again, and has to come before the page is opened, or there would be no
  // Claim to tap.
  await player.untakeRewards();
  await player.scrollTo('Goals');
  await player.taps('Goals');
  await player.see('Reach level 10');
  const due = services.data.ActivityNode.GetRedPoint(3161n);
  await player.taps('Claim');
  expect(services.data.ActivityNode.GetRedPoint(3161n)).toBe(due - 1);
  await closeDialogs();
  await player.taps('padlock');
  // The last digit of the minutes is left open because the clock runs on during the test: 1d11:50
  // to 1d11:59 all match.
  expect(player.text()).toMatch(/opens in 1d11:5/);
});

test('the red points of the goals follow what the server counts elsewhere', async () => {
  await open(3160);
  const hasPoint = () => player.find('tabs')!.children.map(tab => (tab as Component).child('rp')!.visible);
  // Starting with 0 and going on to 1 shows that the points both vanish and come back. The
  // messages are delivered directly, without any press by the player.
  for (const badgeNum of [0, 1]) {
    for (const activityId of [3161n, 3162n])
      orders.deliver(new ResActivityBadgeNumChangeMsg({ activityId, badgeNum }));
    await player.wait(100);
    // Only the first two tabs are compared, since only two activity ids were told a number.
    expect(hasPoint().slice(0, 2)).toEqual([!!badgeNum, !!badgeNum]);
  }
});

test("the goals' great reward is due after enough tasks, and once; a visit elsewhere leaves their tabs", async () => {
  const tapOn = async (node: DisplayNode) => {
    await player.tap(node);
    await player.wait(700);
  };
  await player.untakeRewards();
  await open(3160);
  await tapOn(player.find('tabs')!.children[1]);
  for (const tab of ['Growth', 'Heroes']) {
    await player.taps(tab);
    // Claims until the tab has no button left. Each claim brings up a window, which must be closed
    // before the next button is looked for.
    while (player.find('Claim')) {
      await player.taps('Claim');
      await closeDialogs();
    }
  }
  // Going to another activity and back must leave the second tab chosen; the text below belongs to
  // it.
  await open(3151);
  await open(3160);
  expect(player.text()).toContain('Have 10 heroes at the same time');

  const before = owned(BEAD);
  // The same tap is made twice. The first adds 10 beads and the second adds none, so both rounds
  // expect the same total.
  for (const _ of ['claimed', 'only looked at']) {
    await tapOn((player.find('n19')!.parent as Component).child('n7')!);
    await closeDialogs();
    expect(owned(BEAD)).toBe(before + 10);
  }
});

test('tasks earn the points of the pass; once it is bought, everything is claimed at once', async () => {
  // Replaces the platform's payment with a recharge request carrying the same `qid`, so the
  // purchase goes through without a real payment.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(qid =>
    MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid })),
  );
  await open(3156, 'taskButton', 'Claim');
  await closeDialogs();
  await player.see('100/200');
  await player.taps('Go golden', '$9.99');
  await closeDialogs();
  expect(player.find('Go golden')).toBeUndefined();
  const beads = owned(BEAD);
  await player.taps('Claim all');
  expect(owned(BEAD)).toBe(beads + 1);
  await closeDialogs();
  const before = diamonds();
  const sounds: unknown[] = [];
  // The listener is added before the tap, since a sound is only an event and could not be read
  // afterwards.
  MsgDispatcher.Instance.addListener(Message.Play_Sound, sounds, (sound: unknown) => sounds.push(sound));
  await player.taps('Buy stars');
  expect(sounds).toContain(SoundType.BUTTON);
  await player.taps('Buy');
  expect(before - diamonds()).toBe(50);
});

test('dice are earned and thrown: with a chosen face, once and ten times', async () => {
  await open(3157, 'btn');
  // Without dice the press on the button must not send a throw.
  expect(player.sent(ReqMonopolyThrowDiceMsg)).toEqual([]);
  await player.taps('task', 'Claim');
  await closeDialogs();

  // the fourth cell moves the piece on by two
  await player.taps('count', 'select4', lang('sure'));
  // The button is hidden while the piece moves, so its return is the sign that the move is over.
  // The later steps wait for it in the same way.
  expect(player.find('btn')).toBeUndefined();
  await player.see('btn');
  expect(player.text()).toContain(`${lang('131')} Two steps forward`);
  // four cells further stands the gate
  await player.taps('count', 'select4', lang('sure'));
  // The piece must be gone while the beam shows; the second wait asks for the reverse.
  await player.until(() => !player.find('xhh') && player.find('beam'), 'the vanishing piece');
  await player.see('btn');
  await player.until(() => player.find('xhh') && !player.find('beam'), 'its return');
  await player.taps('btn');
  await player.see('btn');
  await player.taps('X10');
  // Leaves the board while the ten throws are still running; what they won must be told on the
  // other page too.
  link_Click('activity_3158');
  await player.until(() => / \+\d/.test(player.text()), 'what the dice have won', 1000);
  await open(3157);
  expect(player.find('btn')).toBeDefined();
  // The two throws with a chosen face do not appear among these messages, only the single one and
  // the tenfold one.
  expect(player.sent(ReqMonopolyThrowDiceMsg).map(({ count }) => count)).toEqual([1, 10]);
});

test('on a slow line the dice board tells once of what the first throw has met', async () => {
  // The button is a die itself.
  cashier.lookAway();
  await player.receive(`${BoardItem.die},1`);
  outside.delay = 30;
  link_Click('activity_3157');
  await player.until(() => player.find('btn'), 'the board', 20_000);
  await player.tap('btn');
  await player.until(() => !player.find('btn'), 'the throw', 20_000);
  await player.see('btn');
  outside.delay = 1;
  // One throw must leave one record, however late the answers arrive.
  expect((player.find('records') as List).numItems).toBe(1);
});

test('a throw whose answer is lost has moved the piece all the same', async () => {
  const place = () => {
    const { x, y } = player.find('xhh')!.parent!;
    return [x, y];
  };
  await open(3157);
  await player.taps('task', 'Claim');
  await closeDialogs();
  const before = place();
  await player.loseAnswerTo('btn');
  // Two arrays are never identical, so the places are compared as strings. The piece is looked for
  // first because `place` needs it to be on the board.
  await player.until(() => player.find('xhh') && String(place()) !== String(before), 'the piece on its cell');
  const after = place();
  // Leaving and reopening the board puts the piece down afresh, so an equal place shows that the
  // move was kept and not merely drawn.
  await open(3158);
  await open(3157);
  expect(place()).toEqual(after);
});

test('the tower grows by free floors, then by all bricks at once', async () => {
  const top = () => Number(services.data.ActivityNode.getRankInfos('TowerFloors')[0].points);
  const build = async (title = 'Build') => {
    // The button is held before the tap, so the waits follow the same node: it stops taking
    // touches while building goes on and takes them again when the floor has landed.
    const button = player.find(title)!.parent!;
    await player.tap(title);
    await player.until(() => !button.touchable, 'the builders');
    await player.until(() => button.touchable, 'the landing of the floor', 2000);
  };
  await open(3158);
  await player.see('Build');
  await build();
  await build();
  await player.taps('Tasks', 'Claim');
  await closeDialogs();
  await build('Build × 6');
  // The six bricks go in one request, with their number in `attachParam`.
  expect([top(), player.sent(ReqMissionDoMsg).at(-1)?.attachParam]).toEqual([22, 6]);
});

test('the tower stands in its place though a purchase comes while it sinks', async () => {
  await open(3158);
  const buildBox = player.find('Build')!.parent!.parent!;
  const floors = (buildBox.parent as Component).child('n1')!;
  // The resting height is noted before anything moves. A refresh in mid-sinking that took the
  // lowered height for the resting one would leave the tower in the wrong place.
  const { y } = floors;
  await player.tap('Build');
  await player.until(() => floors.y < y, 'the sinking tower');
  orders.deliver(new ResRechargeSuccessMsg());
  await player.until(() => floors.y === y, 'the tower in its place', 3000);
});

test('a new round of the goals begins on a tab that is open', async () => {
  link_Click('Panel_3002');
  await player.wait(1500);
  // Locks every part whose `sort` is above `lastOpen`: with 3, parts 1 to 3 get 0 and part 4 gets
  // 1. The event then makes the page take up the new locks.
  const begin = async (lastOpen: number) => {
    for (const sub of services.data.ActivityNode.TargetSubTasks.values())
      sub.lock = Number(sub.sort > lastOpen);
    MsgDispatcher.Instance.sendEvent(Message.NewActivity_RedPoint);
    await player.wait(500);
  };
  await begin(3);
  await player.tap((player.find('tabs') as List).rowOf(2)!);
  expect(player.text()).toContain('| The summit |');
  // The chosen tab is now locked, so the page has to fall back to the first one.
  await begin(1);
  expect(player.text()).toContain('| First steps |');
});
