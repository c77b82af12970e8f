/*
 * Plays the tower through its page in a headless game and checks the open windows, the current
 * level, the saved wounds and the messages sent. `inTower` starts afresh with one account,
 * `beginFight` enters level 8104, and `backInTower` waits for the result and returns to the page.
 * Many tests first press a named state. Those that need the moment between a request and its
 * answer raise `outside.delay` and set it back to 1 before they end.
 */
import { expect, test } from 'vitest';
import { outside, type Player, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { fights } from '../../../core/fights';
import { orders } from '../../../core/orders';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { RunState } from '../../../data/nodes/stars/starAutoFight';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { TEAM_ENEMY, TEAM_MY } from '../../../fight/constants';
import { DEAD_TOO } from '../../../fight/field/whoCounts';
import type { StarFight } from '../../../fight/modes/stars/starFight';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { ReqChooseAssisGodMsg } from '../../../protocol/assistGods';
import {
  ReqAutoFightJoinMsg,
  ReqAutoFightLeaveMsg,
  ReqStarResetHpAngerMsg,
  ResSvrAutoFightStateMsg,
} from '../../../protocol/starCopy';
import { ReqSvrFightSglZoneMsg } from '../../../protocol/zoneFight';
import { openPage } from '../../framework/openPage';
import type { UISystem } from '../../framework/system/uiSystem';

const ZONE = CopyTypeName.copyStar;
const tower = () => services.data.TwelveStarsNode;

/**
 * Walks through the node and everything below it, and keeps of each loader's address only what
 * follows the last slash.
 */
const pictures = (node: DisplayNode): (string | undefined)[] => [
  ...(node instanceof Loader ? [node.url.split('/').at(-1)] : []),
  ...node.children.flatMap(pictures),
];

async function inTower() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.twelveStars);
  return player;
}

/**
 * Works only while 8104 is the current level, since another palace wouldn't open its window. It
 * returns once the guards are on the field, which may be before the first blow.
 */
async function beginFight(player: Player) {
  await player.taps('palace8104', 'start_bt');
  await player.tap('fight');
  // Looked up at each call, because the fight comes into being some time after the tap. Until then
  // `team` gives an empty list and the wait goes on.
  const fight = () => fights.center?.tempFight as StarFight | null;
  const team = (id: number) => fight()?.field.getPlayerManager().getAllTeamPlayer(id, DEAD_TOO) ?? [];
  await player.until(() => team(TEAM_ENEMY).length, 'the guards');
  // The fight can't be null here: the guards were just found through it.
  return { fight: fight()!, gods: team(TEAM_MY), guards: team(TEAM_ENEMY) };
}

async function backInTower(player: Player) {
  // The limit is this high because some tests let the fight run to its natural end.
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 200_000);
  await player.wait(3000);
  await player.taps('OK');
  await player.see('recovery');
  await player.wait(500);
}

// Each row names a state of the tower, the part to tap there and the window that it opens. All
// three windows belong to a progress that the new day wipes out, so none may outlive it.
test.each([
  ['the next level', 'nothing to sweep', 'palace8104', Type.StarsInfoDialog],
  ['the greeting of the nightmare', 'at the door', 'door8113', Type.NightMareTipCmd],
  ['the choice behind the door', 'at the door, hell is open', 'door8113', Type.SelectDifficultyDlg],
])('%s closes when the tower begins anew', async (_, state, target, dialog) => {
  const player = await inTower();
  await player.press(`Twelve stars: ${state}`);
  await player.taps(target);
  expect(isOpen(dialog)).toBe(true);
  await player.press('A day later');
  await player.until(() => tower().mLevel === 8101, 'the new day');
  await player.wait(100);
  expect(isOpen(dialog)).toBe(false);
});

test('nobody is offered a sweep before the server has told whether there is one', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.press('Twelve stars: nothing to sweep');
  // As right after a new login.
  orders.begin();
  // Zero stands here for a server that has said nothing yet.
  Object.assign(tower(), { mSweepFlg: 0 });
  outside.delay = 20;
  openPage(PageUIType.twelveStars);
  await player.see('recovery');
  await player.wait(100);
  // The finding is kept in a variable while the line is slow and checked after the delay is reset,
  // so that a failing check can't skip the reset.
  const early = !!player.find('Sweep');
  outside.delay = 1;
  expect([early, tower().mSweepFlg]).toEqual([false, 0]);
});

test('a level is fought with the old wounds, and leads to the next', async () => {
  const player = await inTower();
  const { gods, guards } = await beginFight(player);
  // Read right after the start, before blows change the numbers. As shares of full health, 0.70
  // and 0.45 show that both sides come in with wounds from earlier.
  expect([gods[0], guards[0]].map(god => (god.health.getHp() / god.health.getHpMax()).toFixed(2))).toEqual([
    '0.70',
    '0.45',
  ]);
  await backInTower(player);
  expect(tower().mLevel).toBe(8105);
});

test('who leaves keeps his wounds though the connection breaks, until he recovers', async () => {
  const player = await inTower();
  const { fight, gods } = await beginFight(player);
  // `hasBegun` is read by its name as a string, which the type checker doesn't follow. If the
  // field is renamed, this shows only as a wait that isn't met.
  await player.until(() => Reflect.get(fight, 'hasBegun'), 'the first blow');
  const id = gods[1].getFightData().tsLongID;
  const hp = () => services.data.GodData.getGodHP(fight.zoneModelId, id);
  // A health of 1 is easy to recognise later: the check after the return expects exactly this
  // number, at a level that is still 8104.
  gods[1].health.setHp(1);
  player.loseConnection();
  fight.onBtnLeaveImpl();
  await backInTower(player);
  expect([tower().mLevel, hp()]).toEqual([8104, 1]);
  // a guard who had fallen before is still saved as fallen
  await player.open(PageUIType.twelveStars);
  expect(tower().getStarInfo(8104)?.enemy?.gods[0]?.hp).toBe(0);
  await player.taps('recovery', 'OK');
  // 10000 is full health, and the window of the recovery has to close by itself.
  expect([hp(), isOpen(Type.RecoverHPWnd)]).toEqual([10000, false]);
});

test('where both sides fall at once, the level can be fought for again', async () => {
  const player = await inTower();
  const { fight, gods, guards } = await beginFight(player);
  await player.until(() => Reflect.get(fight, 'hasBegun'), 'the first blow');
  // Both troops are at zero before the fight is told of a death, so that it finds neither side
  // standing. The level then counts as not won and stays at 8104.
  for (const one of [...gods, ...guards]) one.health.setHp(0);
  fight.onPeopleDie(gods[0]);
  await backInTower(player);
  expect(tower().mLevel).toBe(8104);
  await player.taps('recovery', 'OK');
  // One guard must be there to fight. With none, `beginFight` would wait for the guards in vain.
  expect((await beginFight(player)).guards).toHaveLength(1);
});

/** Closes the window that shows a gain. */
const CLOSE = 'Tap anywhere to go on';

test('a helper is chosen, passed levels are swept, and the server fights on', async () => {
  const player = await inTower();
  await player.taps('assist', 'assist1', 'OK', 'Sweep', 'OK', CLOSE);
  // The sweep leads to 8107 but leaves a box untaken, and in that state `starClick` refuses to
  // open the level. The request for box 8106 removes this obstacle.
  expect([tower().mLevel, tower().boxHasAllGet]).toEqual([8107, false]);
  // On a slow line he goes on before the box has opened.
  outside.delay = 20;
  tower().ReqStarGetRewardBox(8106);
  await player.taps('palace8107');
  expect(isOpen(Type.StarsInfoDialog)).toBe(true);
  outside.delay = 1;
  await player.taps(CLOSE);
  services.sendUIMsg(UIMsgType.closeAll);
  await player.open(PageUIType.twelveStars);
  await player.taps('Auto fight', 'OK', 'fight');
  await player.until(() => tower().mAutoFightLvs.length > 1, 'the second row');
  expect(tower().mAutoFightReward).not.toEqual([]);
  // The window is shown anew. What the player has ended doesn't begin again, though he has tapped twice.
  await player.tap('Auto fight off');
  // The second tap goes straight to the point last touched, without looking for the button again.
  pointer.tap(pointer.x, pointer.y);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await player.wait(1000);
  // One message in all: neither the second tap nor the new day may have asked to join again.
  expect(player.sent(ReqAutoFightJoinMsg)).toHaveLength(1);
  await player.taps('replay8107');
  await backInTower(player);
});

test('a replay leads back to the run that has gone on behind it', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight', 'replay8104');
  await player.until(() => !isOpen(Type.AutoFightWnd), 'the replay');
  await backInTower(player);
  await player.see('Won so far');
  // A second message would mean that the return from the replay had begun a new run instead of
  // showing the old one.
  expect(player.sent(ReqAutoFightJoinMsg)).toHaveLength(1);
});

test('a run whose fight goes unheard ends with the connection, and is begun anew', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight');
  await player.loseAnswerTo(() => player.wait(2500));
  // The fight was won on the server though its answer was lost, so the client learns of 8105 only
  // afterwards.
  await player.until(() => tower().mLevel === 8105, 'the level behind the lost fight');
  await player.taps('Auto fight', 'fight');
  await player.until(() => tower().mAutoFightReward.length, 'a fight of the new run');
});

test('a run whose window was closed before the server began it opens nothing, and ends', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight');
  outside.delay = 20;
  await player.taps('OK', 'closeBtn');
  // The window is closed while the request to join is still on its way. Its late answer must bring
  // up no choice of troop, and the run has to be left again.
  await player.until(() => player.sent(ReqAutoFightLeaveMsg).length, 'the end of the run');
  await player.wait(3000);
  outside.delay = 1;
  expect([isOpen(Type.SelectGodPage), tower().mAutoFightState]).toEqual([false, 0]);
});

test('a run that the server refuses can be asked for again, but not before', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  const windows = services.uiSystem as UISystem;
  // Looked up at each call, since the window doesn't exist until the question has been confirmed.
  const button = () => windows.getDlgViewByType(Type.AutoFightWnd)?.getDialog()?.View?.part('n5');
  await player.taps('Auto fight');
  outside.delay = 100;
  // The client is put at a level that doesn't match the pressed state, which makes the server
  // refuse the run.
  tower().mLevel = 8101;
  await player.taps('OK');
  // The button is hidden while the answer is awaited, which keeps the player from asking twice,
  // and it comes back with the refusal.
  await player.until(() => button()?.visible === false, 'the wait');
  await player.until(() => button()?.visible, 'the answer');
  outside.delay = 1;
  expect(tower().mAutoFightState).toBe(0);
});

test('whoever leaves a run in the middle of a fight sees what that fight has brought', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight');
  outside.delay = 10;
  // From here the fight has been asked for but not answered, and the window is closed in just this
  // gap. The gain must be shown all the same.
  await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'a fight');
  await player.tap('closeBtn');
  await player.see(CLOSE);
  outside.delay = 1;
});

test('a run that is ended on a slow line fights no more, and the next one begins behind it', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight');
  outside.delay = 50;
  // The next run is asked for before the end of the first has been confirmed. No fight may be sent
  // in between, which the empty list below proves.
  await player.taps('closeBtn', 'Auto fight', 'OK');
  await player.until(() => isOpen(Type.SelectGodPage), 'the troop of the next run');
  outside.delay = 1;
  expect(player.sent(ReqSvrFightSglZoneMsg)).toEqual([]);
});

test('a run that ends with the day counts down to no other fight', async () => {
  const player = await inTower();
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight');
  // The day changes while the countdown to the next fight is running. Only the row of 8104 may
  // remain, and the countdown mustn't be left standing at zero.
  await player.see('00:02');
  await player.press('A day later');
  await player.until(() => tower().mAutoFightState === RunState.idle, 'the end of the run');
  await player.wait(500);
  expect(tower().mAutoFightLvs).toEqual([8104]);
  expect(player.text()).not.toContain('00:00');
});

test('a run asks for its troop once, and its end may be told before its last fight', async () => {
  const player = await inTower();
  // Speaks in the server's place, so that a state can arrive at a moment the test chooses.
  const tell = (state: number) => outside.world.tell(player.record, new ResSvrAutoFightStateMsg({ state }));
  await player.press('Twelve stars: nothing to sweep');
  await player.taps('Auto fight', 'OK', 'fight');
  // The troop has been chosen already, so being told once more that the run goes on mustn't open
  // the choice again.
  tell(RunState.running);
  await player.wait(500);
  expect(isOpen(Type.SelectGodPage)).toBe(false);
  outside.delay = 10;
  await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'a fight');
  // The end is told while a fight is still unanswered. Its row has to appear nevertheless, and no
  // further fight may follow.
  tell(RunState.idle);
  await player.see('replay8104');
  outside.delay = 1;
  await player.wait(1000);
  expect(tower().mAutoFightLvs).toEqual([8104]);
});

test('a chosen helper fights in the troop, and does not become a god of the player', async () => {
  const player = await inTower();
  await player.taps('assist', 'assist1', 'OK');
  const [helper] = services.data.AssisGodsNode.getWarTeamAssisGods(CopyTypeName.copyStar);
  // The helper stands alone and 0n fills the four empty places, so the troop in the fight must
  // consist of exactly his id.
  WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.twelveStars, [helper.godId, 0n, 0n, 0n, 0n]);
  const { gods } = await beginFight(player);
  expect(gods.map(god => god.getFightData().tsLongID)).toEqual([helper.godId]);
  expect(services.data.GodData.getGodPicInfo(helper.godId)).toBeUndefined();
});

test('while one helper is being chosen, no other is asked for', async () => {
  const player = await inTower();
  await player.taps('assist', 'assist1');
  outside.delay = 20;
  // The second helper is tapped while the answer for the first is still under way, so only one
  // request may be found at the end.
  for (const what of ['OK', 'assist2', 'OK']) {
    await player.tap(what);
    await player.wait(300);
  }
  outside.delay = 1;
  await player.until(() => !services.uiSystem.hasDialogOpening(), 'the tower');
  expect(player.sent(ReqChooseAssisGodMsg)).toHaveLength(1);
});

// The number tells how many levels should still wait for a helper at the end. It is 1 where the
// pressed state adds another level to the one being served.
test.each([
  ['', 0],
  [', though another level waits for one', 1],
])('the choice of a helper closes also when its answer was lost%s', async (_, others) => {
  const player = await inTower();
  if (others) await player.press('Twelve stars: at the door');
  await player.taps('assist', 'assist1');
  await player.loseAnswerTo('OK');
  await player.until(() => !services.uiSystem.hasDialogOpening(), 'the tower');
  const helpers = [...services.data.AssisGodsNode.getAssisGodsInfo(AssistKey.starZone).values()];
  // An entry whose `flg` is 0 still waits for a choice. The level just served mustn't be among
  // them, although the answer to its request never came.
  expect(helpers.filter(({ flg }) => !flg)).toHaveLength(others);
});

test('the door leads into hell, whose first palace is won', async () => {
  const player = await inTower();
  await player.press('Twelve stars: at the door, hell is open');
  await player.taps('door8113', 'hell', 'palace8301', 'start_bt', 'fight');
  await backInTower(player);
  expect([tower().isHellMode, tower().mLevel]).toEqual([true, 8302]);
  // The picture is looked for in the background layer, outside the page itself.
  expect(pictures(DisplayLayerManager.Instance.Layer_UIBackground)).toContain('shier_bg4.jpg');
});

test('a bowl heals all, leaves them their anger, and isn’t taken from a troop that is well', async () => {
  const player = await inTower();
  const { GodData } = services.data;
  const healthOf = (godId: bigint) => [GodData.getGodHP(ZONE, godId), GodData.getGodAnger(ZONE, godId)];
  // Relies on the account having at least one god below full health. His anger is read before the
  // recovery, to be compared with what he has after it.
  const hurt = GodData.getPicData()
    .keys()
    .find(id => GodData.getGodHP(ZONE, id) < GlobalConst.maxHp)!;
  const [, anger] = healthOf(hurt);
  await player.taps('recovery', 'OK');
  await player.until(() => !isOpen(Type.RecoverHPWnd), 'the recovery');
  expect(healthOf(hurt)).toEqual([GlobalConst.maxHp, anger]);
  // Called for its effect: reading the sent messages takes them away, so the check at the end sees
  // only what the second attempt has sent.
  player.sent(ReqStarResetHpAngerMsg);
  await player.taps('recovery', 'OK');
  await player.see('All your heroes are unhurt.');
  expect(player.sent(ReqStarResetHpAngerMsg)).toEqual([]);
});
