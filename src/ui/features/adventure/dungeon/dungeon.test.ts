/*
 * Plays the dungeon headless from the entrance to the way out: a player on a sandbox account taps
 * through the screens, and the tests compare the scene, the data node, the open dialogs and the
 * messages sent. Walking, fights and replies take time, so the helpers wait for a state before
 * they go on. Slow and dead lines are imitated through the shared object "outside", which a test
 * that changes it sets back itself. Records of bosses and events double as tags of scene objects,
 * which is how a test finds the place where the god must stand.
 */
import { expect, test } from 'vitest';
import { camp } from '../../../../../sandbox/game/heroes';
import { centreOf, FRAME } from '../../../../../test/hand';
import { outside, type Player, play, startAfresh } from '../../../../../test/headless';
import { shownNodes } from '../../../../../test/shownNodes';
import { closeDialogByType } from '../../../../core/dialogs';
import { uiRoot } from '../../../../core/screenConfig';
import { DgaEventType, DgaItemId, getBossPos } from '../../../../data/config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { OrderKey } from '../../../../data/config/secretOrderMgr';
import { DgaFingerModel, FingerResult } from '../../../../data/nodes/adventure/dgaGames';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { TEAM_ENEMY } from '../../../../fight/constants';
import { GameCenter } from '../../../../fight/entry/gameCenter';
import { dgaScene } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DgaSceneUtil } from '../../../../fight/explore/dungeon/dgaSceneUtil';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { GetNumArray } from '../../../../framework/utils/text';
import { pointer } from '../../../../platform/pointer';
import {
  DungeonTriggerEvent,
  ReqDungeonEventDoMsg,
  ReqDungeonJoinFBMsg,
  ReqDungeonUseHpItemMsg,
} from '../../../../protocol/dungeon';
import { SglZoneAbilityBean } from '../../../../protocol/zoneRecords';
import { neighbours } from '../../../framework/neighbours';
import { openDialog } from '../../../framework/openDialog';
import { carryOut } from './dgaEvents';
import { DgaFightCtrl } from './dgaFightCtrl';
import { DgaUtils, dungeon, healthOf, listedTroop, ownGods } from './dgaUtils';
import { isSkipping } from './skipSwitch';

/**
 * Without a dialog window the optional call gives undefined, which the double negation turns into
 * false.
 */
const isOpen = (type: number) => !!GameUtils.dialogWindow?.hasShowingByWindowType(type);
/**
 * A tag is the record of a boss or an event itself, or the string "door" for the portal; touch
 * compares it by identity.
 */
const tags = () => dgaScene()!.m_adcSceneObjectList.map(object => object.getTag());
/**
 * The boss and his event must exist by then: the assertions do nothing at run time, so a missing
 * event would be handed on as undefined.
 */
const eventOf = (pos: number, type: number) =>
  dungeon()
    .bossAt(pos)!
    .events.find(({ eventType }) => eventType === type)!;

/** Puts the god onto the object of a record, coming from a free place. */
async function touch(player: Player, tag: unknown) {
  // The scene and its objects are searched below, so the god must be able to walk first.
  await player.until(() => dgaScene()?.canWalk, 'the god');
  const object = dgaScene()!.m_adcSceneObjectList.find(one => one.getTag() === tag)!;
  for (const [x, z] of [
    [0, 30],
    [object.getX(), object.getZ()],
  ]) {
    // The pause lets the scene take note of each place. Without it both moves would happen in one
    // go, and the free place would go unnoticed.
    dgaScene()!.onSetMainPos(x, z);
    await player.wait(200);
  }
}

/**
 * The number says how many more bosses fall, without a fight, and isn't a position: on a fresh
 * floor, 2 fells the first and the second.
 */
async function fell(player: Player, bosses: number) {
  for (let i = 0; i < bosses; i++) await player.press("The dungeon's next boss falls");
  await player.wait(300);
}

/**
 * Waits up to two minutes for the dialog, as a whole fight may have to run first. The result of a
 * fight is closed by its button, other dialogs by a tap at a fixed point of the stage.
 */
async function dismiss(player: Player, type: number) {
  await player.until(() => isOpen(type), `dialog ${type}`, 120_000);
  await player.wait(3000);
  if (type === Type.WarResultCmd) await player.tap('OK');
  else pointer.tap(360, 1230);
  await player.until(() => !isOpen(type), 'its end');
}

/**
 * Hands back a player on the first floor with a troop of three, able to walk. The tests share this
 * account, so it is started afresh before the player is.
 */
async function goDown() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  // two of the campaign's troop stay behind
  await player.taps('Deep dungeon', 'slot0', 'god3', 'god4', 'OK', 'Enter');
  await player.until(() => dgaScene()?.canWalk, 'the god');
  await player.wait(1500);
  return player;
}

test('a borrowed hero doesn’t go down without one of the player’s own', async () => {
  const player = await play({ account: 'veteranWhoBorrows' });
  const { guildAssGodsNode: lending, WarTeamData } = services.data;
  await player.open(PageUIType.guild);
  await player.taps('Helpers');
  openDialog(Type.GuildAssGodDlg, lending.infos.at(-1)!);
  await player.taps('Request');
  await player.until(() => lending.myLentMerc, 'the borrowed hero');
  closeDialogByType(Type.GuildAssGodDlg);
  await player.open(PageUIType.adventureMain);
  // Taps on gods toggle them, and these six leave the borrowed hero alone in the choice. OK is
  // therefore refused; god1 then joins him, which makes the troop of two.
  await player.taps('Deep dungeon', 'slot0', 'god1', 'god2', 'god3', 'god4', 'god5', 'god0', 'OK');
  expect(player.text()).toContain('A borrowed hero can’t lead');
  await player.taps('god1', 'OK');
  expect(WarTeamData.getWarTeam(TroopIndex.dungeonTeam)).toHaveLength(2);
  expect(ownGods([DgaUtils.dgaFightGodId()])).toHaveLength(1);
});

test('a boss is fought, and what he leaves is used', async () => {
  const player = await goDown();
  // The sorting changes the new array from ownGods, not the troop that is saved.
  const [strongest] = ownGods(DgaUtils.dgaTeam()).sort((a, b) => b.fightPower - a.fightPower);
  // Three gods, the strongest of them in front, and four objects on a floor where nobody has
  // fallen yet. The fifth boss isn't among them, as he appears after the others.
  expect([DgaUtils.dgaTeam().length, DgaUtils.dgaFightGodId(), tags().length]).toEqual([
    3,
    strongest.godId,
    4,
  ]);

  await touch(player, dungeon().bossAt(1));
  await player.taps('Fight');
  await player.wait(1000);
  // The second button of this name is on the page for choosing gods, which opens after the boss's
  // dialog; hence the pause between the two.
  await player.taps('Fight');
  await player.until(() => dgaScene()?.isFighting(), 'the fight');
  await player.wait(200);
  // The places are read from the running fight itself, so the wait for isFighting must come
  // before.
  const places = dgaScene()!
    .field.getPlayerManager()
    .getAllTeamPlayer(TEAM_ENEMY)
    .map(({ teamPos }) => teamPos);
  expect(places).toEqual([1, 2, 3, 4, 5]);
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 120_000);
  await player.wait(1000);
  await player.tap('tongjiBtn');
  await player.until(() => isOpen(Type.WarResultHurtRcdWind), 'the damage record');
  closeDialogByType(Type.WarResultHurtRcdWind);
  await dismiss(player, Type.WarResultCmd);
  await player.until(() => dgaScene()?.canWalk, 'the way back');
  // What the boss has left lies around his own place, 5 units off on both axes. Three of the four
  // bosses still stand and come first in the list, so slice(3) leaves just the four events.
  const [x, z] = GetNumArray(getBossPos(dungeon().stage, 1));
  const corners = dgaScene()!
    .m_adcSceneObjectList.slice(3)
    .map(one => [one.getX() - x, one.getZ() - z].join());
  expect(corners).toEqual(['-5,-5', '5,-5', '-5,5', '5,5']);

  await touch(player, eventOf(1, DgaEventType.shop));
  await player.taps('goods1', 'Buy');
  // Goods are counted from zero: goods1 is the second and last, and its purchase is counted at
  // index 1 of the event's infos.
  expect([player.find('goods2'), dungeon().m_shopEventInfo[1].buyCount]).toEqual([undefined, 1]);
  await player.taps('closeBtn', 'Shop');
  // what is sold out stays behind
  expect(dungeon().m_shopInfo).toHaveLength(2);
  await player.taps('closeBtn');

  await touch(player, eventOf(1, DgaEventType.quiz));
  // Reading the sent messages also empties their record, so the count below begins here.
  player.sent(ReqDungeonEventDoMsg);
  await player.taps('A hole');
  // A second answer while the dialog is still open must change nothing: one message goes out, and
  // the first choice is the one that is judged.
  await player.tap('A purse');
  await player.until(() => !isOpen(Type.DgaQuizDlg), 'the end of the quiz');
  expect([player.sent(ReqDungeonEventDoMsg).length, dungeon().m_quiz.isAnswerCorrect]).toEqual([1, true]);

  await touch(player, eventOf(1, DgaEventType.mora));
  await player.wait(600);
  // The hand is tapped by its place on the stage, which is worked out once because the same spot
  // is tapped before and after the stake.
  const paper = player.find('bets')!.parent!.children.findLast(({ name }) => name === 'finger3')!;
  const { x: left, y: top } = paper.localToStage(70, 70);
  // Without a stake this hand isn't played, so no message may have gone out by the check below.
  pointer.tap(left, top);
  await player.taps('bet2');
  expect(player.sent(ReqDungeonEventDoMsg)).toEqual([]);
  pointer.tap(left, top);
  // The dialog closes before the server has answered: the other hand is still 0 here and gets its
  // value with the verdict.
  closeDialogByType(Type.DgaMoraDlg);
  expect(dungeon().m_finger.finger2).toBe(0);
  await player.until(() => /your\sstake/.test(player.text()), 'the verdict, although the dialog is closed');
  expect(dungeon().m_finger.finger2).not.toBe(0);

  // on a slow line that verdict comes when another game has begun
  openDialog(Type.DgaMoraDlg, [dungeon().bossAt(1)!, new DungeonTriggerEvent()]);
  // Once the second game is on the screen, the late verdict is imitated by setting the result and
  // sending the event by hand.
  await player.see('anim1');
  dungeon().m_finger.result = FingerResult.won;
  MsgDispatcher.Instance.sendEvent(DgaFingerModel.RESULT);
  await player.wait(FRAME);
  // In this game no hand is out, so showResult leaves after its prompt and the outcome page
  // doesn't turn.
  expect(!!player.find('won')).toBe(false);
  await player.taps('close');

  await touch(player, eventOf(1, DgaEventType.box));
  // An event that is done gives up its place on the floor. With the shop, the riddle, the game and
  // the box gone, the three standing bosses remain.
  await player.until(() => tags().length === 3, 'an empty place');
  await player.taps('Bounties', 'Claim', 'closeBtn');
  expect(dungeon().dgaInfo!.finishIds).toHaveLength(1);

  await player.taps('LeavePageBox');
  await player.see('Deep dungeon');
  // Once the player is out, the scene must be gone and the controller inactive, or later parts of
  // the game would still take him to be in the dungeon.
  expect([neighbours.mainPage?.m_Type, dgaScene(), DgaFightCtrl.isActive]).toEqual([0, null, false]);

  // a god who was chosen at the last moment doesn't walk into the idle fight
  const { hookFight } = GameCenter;
  const leader = hookFight!.gods.getMainGod();
  // The idle fight is made the displayed one by hand, so that the change of the god meets a scene
  // that isn't the dungeon's. Its leader must stay the same object.
  GameCenter.displayFight = hookFight;
  DgaSceneUtil.onChangeFightGod();
  expect(hookFight!.gods.getMainGod() === leader).toBe(true);
});

test('the big boss comes last, and his portal leads down, also onto another map', async () => {
  const player = await goDown();
  await fell(player, 3);
  await touch(player, eventOf(3, DgaEventType.item));
  await player.taps('Take', 'item_1');
  // Three of the first four bosses have fallen, so the scroll finds a single target, and the fifth
  // boss has no object yet.
  expect([!!player.find('target0'), !!player.find('target1')]).toEqual([true, false]);
  expect(tags()).not.toContain(dungeon().bossAt(5));
  // After the scroll has been used on the fourth boss, the fifth can be touched. Skipping is
  // switched on as well, so the portal comes without a result dialog.
  await player.taps('target0', 'Use', 'switch');
  await touch(player, dungeon().bossAt(5));
  await player.until(() => tags().includes('door'), 'the portal');
  expect(isOpen(Type.WarResultCmd)).toBe(false);
  // The big box tells its gains in a dialog of its own, which must be dismissed before the buff is
  // checked and the portal is used.
  await touch(player, eventOf(5, DgaEventType.bigBox));
  await dismiss(player, Type.GetGiftTip);
  expect(dungeon().dgaInfo!.buffIdList).toHaveLength(1);

  const first = dgaScene();
  for (const floor of [2, 3]) {
    await touch(player, 'door');
    await player.taps('OK');
    await player.until(() => player.find(`Floor ${floor}`) && dgaScene()?.canWalk, 'the next floor');
    // Floor 2 keeps the scene object of the first floor, while floor 3 lies on another map and
    // gets a new one. Four objects show that the bosses were set up again.
    expect([dgaScene() === first, tags().length]).toEqual([floor === 2, 4]);
    await fell(player, 5);
  }
  expect(DgaFightCtrl.isActive).toBe(true);
});

test('a floor that is reached for the first time counts at once for the skipping of fights', async () => {
  const player = await goDown();
  // With floor 1 as the deepest one reached, the switch must refuse and name its condition.
  dungeon().dgaInfo!.historyMaxId = 1;
  await player.taps('switch');
  expect([isSkipping(), player.text()]).toEqual([false, expect.stringContaining('Skipping needs level')]);
  await fell(player, 5);
  // Asks for floor 2 directly, without walking to the portal. The switch has to accept the new
  // depth without the player logging in again.
  dungeon().reqDgaScene(2);
  await player.wait(300);
  await player.taps('switch');
  expect(isSkipping()).toBe(true);
});

test('a lost line leaves the god on his floor, also if the reply of a portal was lost', async () => {
  const player = await goDown();
  await fell(player, 2);
  await player.taps('Bounties');
  player.loseConnection();
  // Leaves time for the loss to be noticed and the line to be set up again.
  await player.wait(8000);
  // The new line closes the open dialog but keeps the player in the dungeon, with a god who can
  // walk.
  expect([DgaFightCtrl.isActive, isOpen(Type.DgaTaskDlg), dgaScene()?.canWalk]).toEqual([true, false, true]);
  // The first two have fallen, so the rebuilt floor must hold the objects of the third and the
  // fourth.
  expect(tags()).toEqual(expect.arrayContaining([3, 4].map(pos => dungeon().bossAt(pos))));

  // Three more make five, the whole floor, after which the next one is asked for. The line goes
  // one frame after that request, so the floor has to come from the state found on reconnecting.
  await fell(player, 3);
  dungeon().reqDgaScene(2);
  await player.wait(FRAME);
  player.loseConnection();
  await player.wait(8000);
  expect([!!player.find('Floor 2'), tags().length]).toEqual([true, 4]);
});

test('a lost line begins no fight with the boss before whom the god stands', async () => {
  const player = await goDown();
  await touch(player, dungeon().bossAt(1));
  // The god goes on standing at the boss's place with the dialog closed. As skipping is on, a
  // touch noticed anew after the reconnect would begin a fight without a further tap.
  closeDialogByType(Type.DgaBossEventDlg);
  await player.taps('switch');
  player.sent(ReqDungeonJoinFBMsg);
  player.loseConnection();
  await player.wait(8000);
  expect([player.sent(ReqDungeonJoinFBMsg), dungeon().bossAt(1)!.kill]).toEqual([[], 0]);
});

test('a troop whose saving the line has cut short is led by one of its own', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  // the fight god stays behind
  await player.taps('Deep dungeon', 'slot0', 'god0');
  // Slower replies leave a gap between the saving of the troop and what follows it, and the line
  // is cut in that gap.
  outside.delay = 20;
  await player.tap('OK');
  // Looks into the sandbox's record and not the client's data, since the server's side decides
  // when to cut the line. Empty places of the troop aren't counted.
  const saved = () => camp(player.record).troops[TroopIndex.dungeonTeam]?.filter(Boolean).length;
  await player.until(() => saved() === 4, 'the troop');
  outside.isDead = true;
  await player.wait(1000);
  player.loseConnection();
  Object.assign(outside, { isDead: false, delay: 1 });
  await player.wait(8000);
  // The entrance is opened anew from here; whoever leads after that must belong to the saved
  // troop, although the former fight god was taken out of it.
  await player.taps('closeBtn', 'Enter');
  await player.until(() => dgaScene()?.canWalk, 'the god');
  expect(DgaUtils.dgaTeam()).toContain(DgaUtils.dgaFightGodId());
});

test('the god who was chosen on a line that broke walks the floor', async () => {
  const player = await goDown();
  // Asked for at each use, because the scene may be another one after the line is back.
  const walker = () => dgaScene()!.gods.getMainGod()!;
  const before = walker();
  await player.taps('godCard', 'god1');
  await player.loseAnswerTo('OK');
  // The answer to OK is lost, so nothing on the screen confirms the choice; another object as main
  // god is the sign that it has arrived.
  await player.until(() => dgaScene()?.canWalk && walker() !== before, 'the other god');
});

test('what was left lying is taken up at the next entry; a new round leads out', async () => {
  const player = await goDown();
  await fell(player, 2);
  await player.taps('LeavePageBox');
  // The entrance offers what two fallen bosses have left, and one tap claims it.
  await player.taps('Deep dungeon', 'Claim');
  await player.wait(1500);
  const steps = [
    eventOf(1, DgaEventType.box),
    eventOf(1, DgaEventType.quiz),
    ...dungeon().bossAt(2)!.events,
  ].map(({ step }) => step);
  // The riddle stays at step 0, since it needs an answer from the player. The box of the first
  // boss and both events of the second have moved on to 100.
  expect(steps).toEqual([100, 0, 100, 100]);

  // who walks off at once isn't stopped by what has been taken up already
  await player.taps('LeavePageBox', 'Deep dungeon');
  const { x, y } = centreOf(player.find('img_pan')!);
  const isSteering = () => player.find('img_ball')!.x !== player.find('img_pan')!.x;
  // The press is repeated until the knob has left the middle of its pan, as the joystick may not
  // take it while the floor is still being set up.
  await player.until(() => {
    pointer.press(x, y);
    pointer.move(x + 9, y);
    return isSteering();
  }, 'the joystick');
  await player.wait(1500);
  // Steering must outlast the pause above; a late message about the earlier gains would otherwise
  // have let go of the stick.
  expect(isSteering()).toBe(true);
  pointer.release(x, y);

  await player.taps('item_0', 'target0', 'Use');
  // The hero has no wounds and no draught is used on him: nothing is sent, and the dialog stays
  // open with its description.
  expect(player.sent(ReqDungeonUseHpItemMsg)).toEqual([]);
  // Line breaks within the shown text are turned into spaces, so the comparison doesn't depend on
  // how it wraps.
  expect(player.text().replace(/\s/g, ' ')).toContain('Gives a living hero');
  await player.taps('Close');
  // The days pass while the player is on the floor, and he must be led out without a tap of his
  // own.
  for (const _ of [1, 2]) await player.press('A day later');
  await player.until(() => !DgaFightCtrl.isActive, 'the way out');
});

test('a boss who falls while the dungeon begins anew is beaten, and wounds nobody for the next round', async () => {
  const player = await goDown();
  await touch(player, dungeon().bossAt(1));
  for (const button of ['Fight', 'Fight']) {
    await player.taps(button);
    await player.wait(1000);
  }
  await player.until(() => dgaScene()?.isFighting(), 'the fight');
  // The round changes in the middle of the fight, which still runs to its result.
  for (const _ of [1, 2]) await player.press('A day later');
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 120_000);
  await player.see('Victory');
  // The full 10000 shows that the wounds of this fight weren't written into the new round.
  expect(healthOf(DgaUtils.dgaFightGodId()).hp).toBe(10000);
  await dismiss(player, Type.WarResultCmd);
  // The way out comes after the result has been closed, so the player still gets to see his
  // victory.
  await player.until(() => !DgaFightCtrl.isActive, 'the way out');
});

test('what a box has given is told though the player has left meanwhile', async () => {
  const player = await goDown();
  await fell(player, 1);
  outside.delay = 40;
  // The event is carried out directly, without walking. At this delay the reply is still on its
  // way when the player leaves.
  carryOut(dungeon().bossAt(1)!, eventOf(1, DgaEventType.box));
  await player.tap('LeavePageBox');
  await player.see('Deep dungeon');
  // No gain may be told yet, or the wait that follows would prove nothing about the late reply.
  expect(player.text()).not.toMatch(/ \+\d/);
  await player.until(() => / \+\d/.test(player.text()), 'the gain');
  outside.delay = 1;
});

test('who has turned to another boss on a slow line isn’t drawn into a fight with the first', async () => {
  const player = await goDown();
  DgaFightCtrl.Instace.triBossEvent(dungeon().bossAt(1)!);
  await player.see('Fight');
  outside.delay = 40;
  await player.tap('Fight');
  // The first boss's reply is still under way when his dialog gives place to that of the second.
  closeDialogByType(Type.DgaBossEventDlg);
  DgaFightCtrl.Instace.triBossEvent(dungeon().bossAt(2)!);
  await player.wait(6000);
  outside.delay = 1;
  // The late reply must open no choice of gods, and the second boss's dialog must still be there.
  expect([Type.DgaBossEventDlg, Type.SelectGodPage].map(isOpen)).toEqual([true, false]);
  // nor does the fall of the first close the window of the other
  await fell(player, 1);
  expect([dungeon().bossAt(1)!.kill, isOpen(Type.DgaBossEventDlg)]).toEqual([1, true]);
});

test('on a slow line open windows follow a fight that the server decides', async () => {
  const player = await goDown();
  await player.taps('switch');
  // As skipping is on, meeting a boss asks the server for the verdict at once. The delay leaves
  // time to open a window before it arrives.
  const meet = (pos: number) => {
    outside.delay = 20;
    DgaFightCtrl.Instace.triBossEvent(dungeon().bossAt(pos)!);
  };
  meet(1);
  await player.taps('item_1', 'target0');
  await player.until(() => dungeon().bossAt(1)!.kill, 'the fall');
  outside.delay = 1;
  await player.wait(FRAME);
  // The window was opened with four bosses standing. After the fall it has to list three, target0
  // to target2, without being opened again.
  expect([!!player.find('target2'), !!player.find('target3')]).toEqual([true, false]);
  await player.taps('Close');

  meet(2);
  await player.taps('Bounties');
  await player.until(() => dungeon().bossAt(2)!.kill, 'the fall');
  outside.delay = 1;
  await player.wait(FRAME);
  // Two of five bosses are counted. The number is wrapped in markup, so the pattern lets a tag
  // stand before the slash.
  expect(player.text()).toMatch(/>2<[^>]*>\/5/);
  await player.taps('closeBtn');

  openDialog(Type.DgaGodsDlg);
  openDialog(Type.DgaFightGodsDlg);
  await player.see('god2');
  await player.press("The dungeon's fighting hero falls");
  // Only shown nodes are searched, so a hidden mark in the row of a living hero doesn't count.
  // Each of the two dialogs adds one mark for the fallen hero.
  const skulls = shownNodes(uiRoot).filter(({ name }) => name === 'god_dead_img');
  // one on the card below them
  expect(skulls).toHaveLength(3);
});

test('a fallen hero is replaced before a fight is skipped', async () => {
  const player = await goDown();
  const fallen = DgaUtils.dgaFightGodId();
  await player.press("The dungeon's fighting hero falls");
  await player.taps('switch');
  await touch(player, dungeon().bossAt(1));
  await player.taps('OK');
  // OK leads to the choice of another god; as long as that is open, no fight may have been asked
  // for.
  expect([healthOf(fallen).hp, player.sent(ReqDungeonJoinFBMsg)]).toEqual([0, []]);
  const walker = dgaScene()!.gods.getMainGod();
  await player.taps('god2', 'OK');
  // Either side may win, so the wait accepts the boss's fall as well as a result dialog.
  await player.until(() => dungeon().bossAt(1)!.kill || isOpen(Type.WarResultCmd), 'the verdict');
  expect(dgaScene()!.gods.getMainGod()).not.toBe(walker);
  // The verdict brings the health of the five monsters along, whoever has won.
  expect(dungeon().bossAt(1)!.monAbility).toHaveLength(5);
});

test('a lost fight that is skipped leaves wounds on both sides, and its result opens', async () => {
  const player = await goDown();
  // Goes down to floor 6, where the weakest god, left with a single point of health, is meant to
  // lose.
  for (const floor of [2, 3, 4, 5, 6]) {
    await fell(player, 5);
    dungeon().reqDgaScene(floor);
    await player.wait(200);
  }
  const weakest = services.data.GodData.getPicData()
    .values()
    .toSorted((a, b) => a.fightPower - b.fightPower)[0];
  // He is made the fight god alone; the wound below goes to the same id, so it is he who meets the
  // boss.
  WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.dungeonGod, [weakest.godId]);
  const wounded = new SglZoneAbilityBean({ id: weakest.godId, hp: 1 });
  dungeon().reqSaveSglZoneGodsAbility(CopyTypeName.copyDga, [wounded]);
  await player.taps('switch');
  outside.delay = 40;
  DgaFightCtrl.Instace.triBossEvent(dungeon().bossAt(1)!);
  // Skipping is turned off while the first verdict is under way. The second boss therefore opens
  // his dialog instead of being fought, and the lost result still has to appear.
  await player.taps('switch');
  await player.until(() => !isSkipping(), 'the switch');
  DgaFightCtrl.Instace.triBossEvent(dungeon().bossAt(2)!);
  await dismiss(player, Type.WarResultCmd);
  outside.delay = 1;
  // the player has turned to the next boss meanwhile
  expect(isOpen(Type.DgaBossEventDlg)).toBe(true);
  expect([healthOf(weakest.godId).hp, dungeon().bossAt(1)!.kill]).toEqual([0, 0]);

  // While a boss stands, a recorded health of 0 is given out as 1, so none of his monsters enters
  // the next fight dead. The second boss hasn't been fought and gives the full 10000.
  dungeon().bossAt(1)!.monAbility[0].ability.hp = 0;
  expect(
    [dungeon().getMonsterHpByPos(1, 1), dungeon().getMonsterHpByPos(2, 1)].map(({ ability }) => ability.hp),
  ).toEqual([1, 10000]);
});

test('a draught is bought, and a double tap heals once', async () => {
  const player = await goDown();
  // The first god in list order is also target0 of the dialog, so the wound has to go to him.
  const [{ godId }] = listedTroop();
  const wounded = new SglZoneAbilityBean({ id: godId, hp: 1000 });
  dungeon().reqSaveSglZoneGodsAbility(CopyTypeName.copyDga, [wounded]);
  // He is wounded, but no draught is held yet, so Use sends nothing.
  await player.taps('item_0', 'target0', 'Use');
  expect(player.sent(ReqDungeonUseHpItemMsg)).toEqual([]);

  const draught = dungeon().getItem(DgaItemId.hp)!;
  // With five in hand, as many as may be used, a further purchase is refused. The stock is then
  // set to none, so that buying can go through.
  draught.num = 5;
  await player.taps('Buy');
  expect(player.text()).toContain('You could not use any more');
  draught.num = 0;
  await player.taps('Buy', 'Buy');
  await player.until(() => draught.num, 'the draught');
  await player.wait(600);
  const { x, y } = player.find('Use')!.localToStage(10, 10);
  // Both taps come before a reply is possible. One message may go out, and the health rises once,
  // from 1000 to 6000.
  for (const _ of [1, 2]) pointer.tap(x, y);
  await player.until(() => !isOpen(Type.DgaUseEventDlg), 'the healing');
  expect([player.sent(ReqDungeonUseHpItemMsg).length, healthOf(godId).hp]).toEqual([1, 6000]);
  expect(dungeon().getItem(DgaItemId.hp)).toMatchObject({ num: 0, useCount: 1 });

  // on a slow line the player has chosen another hero meanwhile
  await player.taps('item_0', 'target0', 'Buy', 'Buy');
  await player.until(() => draught.num, 'another draught');
  outside.delay = 20;
  // The first hero is treated while the second is already chosen, so the reply meets a dialog that
  // shows somebody else.
  await player.taps('Use', 'target1');
  await player.until(() => !draught.num, 'the healing');
  outside.delay = 1;
  await player.wait(FRAME);
  // Two of the five uses are spent by now, and the open dialog must tell the three that are left.
  expect(player.text()).toMatch(/Uses left: <[^>]*>3</);

  // and he uses what he has bought before it has come
  dungeon().reqSaveSglZoneGodsAbility(CopyTypeName.copyDga, [wounded]);
  await player.taps('target0', 'Buy');
  outside.delay = 20;
  // Use is tapped while the bought draught is still on its way; that the dialog closes shows the
  // healing went through all the same.
  await player.taps('Buy', 'Use');
  outside.delay = 1;
  await player.until(() => !isOpen(Type.DgaUseEventDlg), 'the healing');
});

test('a fight earns points in the secret order, whose button leads out of the dungeon', async () => {
  const player = await goDown();
  await player.taps('switch');
  await touch(player, dungeon().bossAt(1));
  await player.until(() => dungeon().bossAt(1)!.kill, 'the verdict');
  await player.taps('secretOrder');
  await player.see('Unlock');
  await player.wait(1500);
  expect(
    services.data.secretNode.getValue(services.data.secretNode.key2Type(OrderKey.dungeon), 0),
  ).toBeGreaterThan(0);
  // The page of the secret order takes the place of the dungeon as a whole: no controller active,
  // no scene, and not yet the adventure page, which the button for leaving brings back.
  expect([DgaFightCtrl.isActive, dgaScene(), player.find('Deep dungeon')]).toEqual([false, null, undefined]);
  await player.taps('LeavePageBox');
  await player.see('Deep dungeon');
});

// Each row lists the other hand against the own hands 1, 2 and 3, which are stone, scissors and
// paper. For a win, stone meets scissors, scissors meet paper and paper meets stone, hence 2, 3,
// 1; a draw repeats the own hand. A result outside the three gives 0, no hand.
test.each([
  [1, [2, 3, 1]],
  [2, [1, 2, 3]],
  [3, [3, 1, 2]],
  [4, [0, 0, 0]],
])('the result %i tells the other hand', (result, others) => {
  // The server tells just the result; updateFinger2 works out a fitting hand from it, which can be
  // tested on a bare model.
  const hands = [1, 2, 3].map(finger => {
    const game = Object.assign(new DgaFingerModel(), { finger, result });
    game.updateFinger2();
    return game.finger2;
  });
  expect(hands).toEqual(others);
});
