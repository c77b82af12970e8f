/*
 * Plays the adventure and its dungeon through the real screens without a display, and compares
 * what the client holds with what the sandbox has recorded. The helpers build on each other: walk
 * steers with the joystick, touch walks to a thing, and openBox, beginFight and pass start with a
 * touch. Most journeys begin with setOut, which returns once the god can walk. Slow and dead lines
 * are made with the shared `outside` object, so a test that changes its delay or isDead sets them
 * back before it ends.
 */
import { expect, test, vi } from 'vitest';
import { journeyOf } from '../../../../sandbox/game/adventure/journey';
import { canTap, centreOf, FRAME } from '../../../../test/hand';
import { cashier, outside, type Player, play, startAfresh } from '../../../../test/headless';
import { closeDialogByType } from '../../../core/dialogs';
import { orders } from '../../../core/orders';
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import { q_adventure, q_advmain, q_god_adventure, ThingType } from '../../../data/config/adventure/advTables';
import { q_dungeon_buff } from '../../../data/config/adventure/dgaProtoMgr';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_skills } from '../../../data/config/skillTables';
import { fillSlots } from '../../../data/nodes/adventure/monsterSlots';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { TEAM_ENEMY, TEAM_MY } from '../../../fight/constants';
import { advScene } from '../../../fight/explore/adventure/advSceneMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray } from '../../../framework/utils/text';
import { Component } from '../../../platform/kit/component';
import { pointer } from '../../../platform/pointer';
import type { TextField } from '../../../platform/text/textField';
import {
  DungeonTriggerEvent,
  ReqDungeonInfoMsg,
  ReqDungeonSceneMsg,
  ResDungeonInfoMsg,
} from '../../../protocol/dungeon';
import {
  GodAdventureMonAbility,
  ReqGodAdventureEnterSceneMsg,
  ResGodAdventureMonsterAbilityMsg,
  ResGodAdventureProcessThingMsg,
} from '../../../protocol/godAdventure';
import { ResRedPointInfoMsg } from '../../../protocol/redPoint';
import { RedPointInfo } from '../../../protocol/roleRecords';
import { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { AdvFightCtrl } from './advFightCtrl';
import { AdvUtils } from './advUtils';
import { DgaFightCtrl } from './dungeon/dgaFightCtrl';
import { DgaSoulsEffect } from './souls/flyingSouls';
import { SOULS_LOOK } from './souls/soulModes';

/** The main effect of a skill that raises the maximum by a share. */
const MORE_HIT_POINTS = 341;

const node = () => services.data.AdventureData;
/**
 * Gives x and z of the main god. It may be called only while a scene with a main god is up, as
 * both are asserted and not checked.
 */
const place = () => advScene()!.gods.getMainGod()!.motion.getPositionXZ();

async function hearOut(player: Player) {
  // Each round waits before it looks for the prompt again, which gives the next line time to
  // appear. The loop ends when 600 ms have passed and no prompt is there.
  for (await player.wait(600); player.find('Tap to go on'); await player.wait(600)) pointer.tap(360, 640);
}

/** Steers with the joystick until the god is so near to a point, or for ten seconds. */
async function walk(player: Player, [x, z]: readonly number[], near = 1) {
  // A story on the screen asks for taps of its own, so it is heard out before the joystick is
  // pressed.
  await hearOut(player);
  const centre = centreOf(player.find('img_pan')!);
  pointer.press(centre.x, centre.y);
  for (let ms = 0; ms < 10_000; ms += FRAME) {
    const [dx, dz] = [x - place()[0], z - place()[1]];
    const far = Math.hypot(dx, dz);
    // Leaving here also keeps the division below from meeting a distance of 0, as near is
    // positive.
    if (far < near) break;
    // The pointer is held 60 pixels from the centre, whatever the distance. With dx 3 and dz 4 the
    // distance is 5, and the pointer goes 36 to the right and 48 down. The direction is worked out
    // anew each frame, but in a straight line: walk doesn't look for a way round walls.
    pointer.move(centre.x + (60 * dx) / far, centre.y + (60 * dz) / far);
    await player.wait(FRAME);
  }
  await player.wait(2 * FRAME);
  pointer.release(centre.x, centre.y);
  await player.wait(300);
}

/**
 * Stops up to 4 units short of the thing instead of the usual 1. The things used here react at
 * that distance.
 */
const touch = (player: Player, key: number) => walk(player, GetNumArray(q_adventure.find(key)!.q_pos), 4);

async function openBox(player: Player, key: number) {
  await touch(player, key);
  // The client's own list is the proof that the box was taken. The pause and the tap that follow
  // deal with what it brings up.
  await player.until(() => node().chaterInfo.collectList.includes(key), 'the box');
  await player.wait(2500);
  pointer.tap(360, 1200);
  await player.wait(500);
}

async function beginFight(player: Player, key: number) {
  await touch(player, key);
  await hearOut(player);
  await player.see('Enemies');
  // Fight is tapped twice, first in the window that shows the enemies and then on the screen that
  // follows it. Only after the second tap does the scene report a fight.
  await player.taps('Fight');
  await player.wait(1000);
  await player.taps('Fight');
  await player.until(() => advScene()?.isFighting(), 'the fight');
}

async function closeResult(player: Player) {
  // The fight has to play itself out before the result shows, so this wait sets a limit of its
  // own.
  await player.until(
    () => GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.WarResultCmd),
    'the result',
    100_000,
  );
  await player.wait(3000);
  await player.tap('OK');
  // The result can be closed before the scene has left the fight. Without this wait the next touch
  // could steer too early.
  await player.until(() => !advScene()?.isFighting(), 'the way back');
}

async function pass(player: Player, door: number, scene: number) {
  await touch(player, door);
  await player.until(() => node().chaterInfo.nowScene === scene, 'the next scene');
  await player.wait(1000);
}

async function setOut() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  await player.taps('Old ruins', 'Adventure 1', 'Set out');
  // The scene may exist before the god can be steered, so canWalk is awaited and not just the
  // scene.
  await player.until(() => advScene()?.canWalk, 'the god');
  await player.wait(500);
  return player;
}

test('a chapter whose beginning was lost with the connection is under way, and is entered', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  await player.taps('Old ruins', 'Adventure 1');
  // The request reaches the server, but the client never hears the answer. That the button then
  // reads "Go on" shows that the client has learned of the begun chapter in another way.
  await player.loseAnswerTo('Set out');
  await player.wait(5000);
  await player.tap('Go on');
  await player.until(() => advScene()?.canWalk, 'the god');
});

test('chapters that are closed have a lock, and so has the card of those to come', async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventure);
  // The title is the only handle on a card: its parent is the card, and the lock is another child
  // of that parent.
  const isLocked = (title: string) => (player.find(title)!.parent as Component).child('lock')!.visible;
  expect(['Adventure 1', 'Adventure 4', 'Coming soon'].map(isLocked)).toEqual([false, true, true]);
});

test('a chapter is explored to its end', async () => {
  // The hero who has joined him for this chapter leaves with it.
  cashier.lookAway();
  const player = await setOut();
  // Counted before anyone joins, for the comparison in the last line of the test.
  const gods = services.data.GodData.getPicData().size();
  await openBox(player, 10101);
  await touch(player, 10102);
  await player.taps('Take');
  await touch(player, 10103);
  await player.taps('Oak Skin', 'Claim');
  await touch(player, 10104);
  await player.taps('item', 'OK');
  await player.wait(300);
  // One result for each thing met so far: the bomb taken at 10102, the soul "Oak Skin" as buff
  // 4102, and the god who joined at 10104.
  expect([node().bombCount, node().chaterInfo.buffIdList, node().tempGodPics.length]).toEqual([1, [4102], 1]);

  await beginFight(player, 10105);
  // Later one of them may have fallen.
  const learned = () =>
    advScene()!
      .field.getPlayerManager()
      .getAllTeamPlayer(TEAM_MY)
      .some(god => god.getCPU()?.getPassiveSkill(q_god_adventure.find(4102)!.q_skills));
  // One living god with the passive skill of buff 4102 is enough. This ties the card that was
  // claimed on the map to the fight itself.
  await player.until(learned, 'what he has chosen');
  await closeResult(player);
  await player.until(() => player.text().includes('Onwards'), 'the story');
  await openBox(player, 10106);
  await pass(player, 10107, 2);

  await touch(player, 10204);
  await player.taps('Drink');
  await touch(player, 10205);
  await player.taps('Take');
  await touch(player, 10202);
  await player.taps('OK');
  // The one bomb from 10102 is spent here, so the count goes from 1 back to 0.
  await player.until(() => !node().bombCount, 'the blast');
  await openBox(player, 10203);
  // This item needs a target, so a troop is picked before it is used.
  await player.taps('item23', 'troop0', 'Use');
  await touch(player, 10206);
  await player.taps('Take', 'item22', 'Use');
  // Using item22 changes the scene by itself, from 2 to 4, with no door touched in between.
  await player.until(() => node().chaterInfo.nowScene === 4, 'the cellar');
  // The exact comparison works because nothing has steered the god since he arrived.
  expect(place()).toEqual([0, 12]);
  await openBox(player, 10401);
  await pass(player, 10403, 2);
  // A stop on the way, because walk goes straight at its goal and 10209 is not approached directly
  // from the door.
  await walk(player, [-9, -8]);
  await touch(player, 10209);
  await player.taps('Take');
  await beginFight(player, 10207);
  expect([node().totems.length, node().advMonsters[0].hp]).toEqual([1, 5000]);
  await closeResult(player);
  await openBox(player, 10208);
  await pass(player, 10211, 3);

  await touch(player, 10302);
  await player.taps('Pray');
  await beginFight(player, 10305);
  await closeResult(player);
  await openBox(player, 10306);
  await player.wait(1500);
  await player.taps('End chapter');
  await player.see('100%');
  // One request for setting out and one for each change of scene: 0 at the start, 1 for the door
  // to scene 2, 2 for item22 into scene 4, then 1 for the door back to 2 and 1 for the door to 3.
  // Items and doors are thus told apart by their type.
  expect(player.sent(ReqGodAdventureEnterSceneMsg).map(({ type }) => type)).toEqual([0, 1, 2, 1, 1]);
  // The player is back on the main page, the scene is gone, and a nowAdvId of 0 means that no
  // chapter is under way.
  expect([neighbours.mainPage?.m_Type, advScene(), node().nowAdvId]).toEqual([0, null, 0]);
  expect(services.data.GodData.getPicData().size()).toBe(gods);
});

test('walls and sealed doors hold, and wounds outlast a fight and a chapter that are left', async () => {
  const player = await setOut();
  // The goal lies behind the wall. As x stays below 21, the god is still at least 39 away from it,
  // so walk pushes against the wall for its full ten seconds.
  await walk(player, [60, 26]);
  expect(place()[0]).toBeGreaterThan(15);
  expect(place()[0]).toBeLessThan(21);
  await walk(player, [16, -30]);
  // This is the door that leads to scene 2 in the full journey, where it is reached after troop
  // 10105 is beaten. Here the troop still stands, so the scene must stay 1.
  await touch(player, 10107);
  await player.wait(1500);
  expect(node().chaterInfo.nowScene).toBe(1);

  await beginFight(player, 10105);
  await player.wait(500);
  // Leaving is only worth testing once there is a loss to remember, so the test waits until one of
  // the five enemies is gone.
  await player.until(
    () => advScene()!.field.getPlayerManager().getAllTeamPlayer(TEAM_ENEMY).length < 5,
    'the first to fall',
  );
  advScene()!.onBtnLeaveImpl();
  await closeResult(player);
  // He stands before the troop again.
  await player.taps('Close', 'LeavePageBox');
  expect([neighbours.mainPage?.m_Type, advScene(), AdvFightCtrl.isActive]).toEqual([0, null, false]);

  // Only one chapter can be under way. Setting out on a second one names the first, and cancelling
  // must leave that one as it was.
  await player.taps('Adventure 2', 'Set out');
  expect(player.text()).toContain('You are still exploring Mossy Temple');
  await player.taps('Cancel');
  openDialog(DialogWindowType.AdvChaterDlg, q_advmain.find(1)!);
  // Backing out of ending the chapter must not end it either, which the unchanged nowAdvId
  // confirms.
  await player.taps('End chapter', 'Cancel');
  expect(node().nowAdvId).toBe(1);
  await player.taps('Go on');
  await player.until(() => advScene()?.canWalk, 'the god');
  await touch(player, 10105);
  // The monsters were loaded again after the chapter was left and entered, so an hp of 0 can only
  // come from the saved state.
  expect(node().advMonsters.some(({ hp }) => hp === 0)).toBe(true);
  expect(node().chaterInfo.abilitys).toHaveLength(5);
});

test('a fight that is left at once changes nothing: the fallen stay fallen, and no soul heals wounds', async () => {
  const player = await setOut();
  const { monsters } = journeyOf(player.record);
  const troop = AdvProtoMgr.Instance.thingOf(q_adventure.find(10105))!.q_param;
  const [{ id, pos, monsterId }] = fillSlots(troop, []);
  // The fallen monster is written straight into the sandbox's record, in the first slot of the
  // troop. The fight then starts with a loss that the client has to respect.
  monsters[10105] = [{ id, pos, ability: { id: BigInt(monsterId), hp: 0, anger: 0 } }];
  const hurt = ({ godId }: { godId: bigint }) => new SglZoneAbilityBean({ id: godId, hp: 5000 });
  // The skill behind soul 4101 is changed in the table itself to one that raises maximum hit
  // points. The table is shared, which is why the test ends by restoring it.
  Object.assign(q_skills.get(q_god_adventure.get(4101)!.q_skills)!, { q_main_effect: MORE_HIT_POINTS });
  Object.assign(node().chaterInfo, {
    buffIdList: [4101],
    abilitys: services.data.GodData.getPicData().values().map(hurt),
  });

  await beginFight(player, 10105);
  await player.wait(500);
  advScene()!.onBtnLeaveImpl();
  await closeResult(player);
  // The fight was left after half a second, so the monster that had fallen before must still be
  // saved with 0 and not as a fresh one.
  expect(monsters[10105]?.find(saved => saved.id === id)?.ability.hp).toBe(0);
  // The set leaves one value only if all the saved wounds are equal. A god healed by the higher
  // maximum would add a second number.
  expect(new Set(journeyOf(player.record).wounds.map(({ hp }) => hp))).toEqual(new Set([5000]));
  q_skills.restore();
});

test('a tap on the ground moves the god, and a lost reply leaves the box where it was', async () => {
  const player = await setOut();
  await hearOut(player);
  pointer.tap(360, 400);
  await player.wait(2000);
  expect(place()[1]).toBeLessThan(24);

  await touch(player, 10101);
  // The line breaks after the box was touched but before its reply has been waited for. The god
  // then steps away, so that the box is met anew and has to open as if for the first time.
  player.loseConnection();
  await player.wait(15_000);
  await walk(player, [0, 18]);
  await openBox(player, 10101);
});

test('after a lost connection the map shows what the server knows, and the server hears of the last door', async () => {
  const player = await setOut();
  await hearOut(player);
  const journey = journeyOf(player.record);
  // Only the sandbox's record is changed. The client can learn of the box in no other way than by
  // fetching the state after it has connected again.
  journey.collected.push(10101);
  player.loseConnection();
  await player.wait(FRAME);
  // The door is used while the line is down, so the sandbox's scene can become 2 only if the
  // request is made up for later.
  AdvFightCtrl.Instace._handDoor(q_adventure.find(10107)!);
  await player.until(() => node().chaterInfo.collectList.includes(10101), 'the box');
  await player.wait(300);
  expect([journey.scene, node().chaterInfo.nowScene]).toEqual([2, 2]);
});

test('a troop whose defeat was counted on a line that broke still has its story', async () => {
  const player = await setOut();
  await hearOut(player);
  // The server counts the troop as beaten, but the client was never told. It has to notice the
  // difference after the reconnection and tell the story then.
  journeyOf(player.record).collected.push(10105);
  player.loseConnection();
  await player.until(() => player.text().includes('Onwards'), 'the story');
});

test('a story that comes while another is told follows it, and none is told twice on a slow line', async () => {
  const player = await setOut();
  const [gate, keeper] = [10105, 10305].map(key => q_adventure.find(key)!);
  const over: string[] = [];
  // Nothing can be saved on the server while the line is dead, so what has already been told must
  // be known to the client alone.
  outside.isDead = true;
  AdvUtils.advBeforeTalk(keeper, () => over.push('keeper'));
  AdvUtils.advCompleteTalk(gate, () => over.push('gate'));
  await hearOut(player);
  expect(over).toEqual(['keeper', 'gate']);
  // The keeper's story has been told, so its callback runs within this call. That is why the list
  // has three entries below without any further wait.
  AdvUtils.advBeforeTalk(keeper, () => over.push('keeper again'));
  outside.isDead = false;
  expect(over).toHaveLength(3);
});

test('a key that was used on a line that broke still leads on', async () => {
  const player = await setOut();
  // The key is put into the sandbox's record behind the client's back. It shows up as item22 only
  // after the reconnection.
  journeyOf(player.record).items[ThingType.downKey] = 1;
  AdvFightCtrl.Instace._handDoor(q_adventure.find(10107)!);
  await player.wait(300);
  player.loseConnection();
  await player.until(() => player.find('item22'), 'the key');
  await hearOut(player);
  await player.tap('item22');
  await player.wait(300);
  // The server uses up the key, but its answer is lost. The client must still end up in scene 4.
  await player.loseAnswerTo('Use');
  await player.until(() => node().chaterInfo.nowScene === 4, 'the cellar');
});

test('on a slow line each of two things brings its own', async () => {
  const player = await setOut();
  const told: unknown[] = [];
  outside.delay = 10;
  // Both requests are under way together. Each callback notes the key it asked for beside the key
  // in its reply, so mixed-up replies would show as a pair like [10101, 10105].
  for (const key of [10101, 10105])
    node().reqAdvProcessThing(key, [], reply => 'thingKey' in reply && told.push([key, reply.thingKey]));
  await player.wait(1000);
  outside.delay = 1;
  expect(told).toEqual([
    [10101, 10101],
    [10105, 10105],
  ]);
});

test('on a slow line a troop shows its own wounds, not those of the one that was looked at before', async () => {
  const player = await setOut();
  await hearOut(player);
  // With a dead line no answer comes by itself. Both windows are opened first, and the replies are
  // then delivered by hand in the order of asking.
  outside.isDead = true;
  const met = [
    { key: 10105, hp: 100 },
    { key: 10207, hp: 5000 },
  ];
  for (const { key } of met) {
    closeDialogByType(DialogWindowType.AdvEventDlg2);
    openDialog(DialogWindowType.AdvEventDlg2, q_adventure.find(key)!);
    await player.wait(300);
  }
  for (const { key, hp } of met) {
    const [{ id, pos, monsterId }] = fillSlots(
      AdvProtoMgr.Instance.thingOf(q_adventure.find(key))!.q_param,
      [],
    );
    const ability = new SglZoneAbilityBean({ id: BigInt(monsterId), hp });
    const monsterAbility = [new GodAdventureMonAbility({ id, pos, ability })];
    // An answer comes in two messages. The second carries the abilities without a key of their
    // own, so it belongs to the thing named just before.
    orders.deliver(new ResGodAdventureProcessThingMsg({ thingKey: key }));
    orders.deliver(new ResGodAdventureMonsterAbilityMsg({ monsterAbility }));
  }
  outside.isDead = false;
  // The troop of 10207 was opened last, so its 5000 must show and not the 100 of troop 10105.
  expect(node().advMonsters[0].hp).toBe(5000);
});

test('a thing that was used is told of once, whatever troop is looked at later', async () => {
  const player = await setOut();
  await hearOut(player);
  const onUsed = vi.fn();
  openDialog(DialogWindowType.AdvEventDlg, { event: q_adventure.find(10102)!, canUse: true, onUsed });
  await player.see('Take');
  await player.tap('Take');
  await player.until(() => node().bombCount, 'the bomb');
  // Looking at a troop brings another answer about a thing. The window that was used before must
  // not take it for its own and call onUsed a second time.
  openDialog(DialogWindowType.AdvEventDlg2, q_adventure.find(10105)!);
  await player.until(() => node().advMonsters.length, 'the troop');
  expect(onUsed).toHaveBeenCalledOnce();
});

test('a thing that is taken on a slow line leaves the window alone that was opened since', async () => {
  const player = await setOut();
  await hearOut(player);
  AdvFightCtrl.Instace.triggerAdvEvent(q_adventure.find(10102)!);
  await player.see('Take');
  // The answer to "Take" is still on its way when the first window is closed and one for another
  // thing is opened.
  outside.delay = 20;
  await player.tap('Take');
  closeDialogByType(DialogWindowType.AdvEventDlg);
  openDialog(DialogWindowType.AdvEventDlg, { event: q_adventure.find(10206)!, canUse: false });
  await player.until(() => node().bombCount, 'the bomb');
  await player.wait(500);
  outside.delay = 1;
  // Both windows are of the same type. As the first was closed by hand, the one that shows now
  // must be the second.
  expect(GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.AdvEventDlg)).toBe(true);
});

test('the dungeon opens for who taps on it before the server has told of it', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  // The delay makes sure that the page is up and tapped before the dungeon's info has come.
  outside.delay = 30;
  await player.open(PageUIType.adventureMain);
  await player.tap('Deep dungeon');
  outside.delay = 1;
  await player.until(() => services.uiSystem.hasDialogOpening(DialogWindowType.DgaTeamDlg), 'the troop');
});

test('whoever has turned to something else is not pulled into the dungeon', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  // With troopEdit at 1 a tap asks for the scene at once and skips the troop's window. The bag is
  // then opened while that answer is still on its way.
  services.data.DgaData.dgaInfo!.troopEdit = 1;
  outside.delay = 30;
  await player.tap('Deep dungeon');
  await player.open(PageUIType.bag);
  await player.wait(2000);
  outside.delay = 1;
  expect(DgaFightCtrl.isActive).toBe(false);
});

// The number in each row is the time until the window is closed, and the last value is how many
// scene requests may have gone out by then. After 300 ms the god is still being saved, so there is
// none; after 3500 ms there is one, but its answer must not open the dungeon. Inside the test this
// count hides the imported `orders`.
test.each([
  ['before his fight god is saved', 300, 0],
  ['after it', 3500, 1],
])('whoever closes the window of his troop %s is not pulled into the dungeon', async (_, ms, orders) => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  await player.taps('Deep dungeon');
  WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.dungeonGod, []);
  await player.wait(300);
  outside.delay = 30;
  await player.tap('Enter');
  await player.wait(ms);
  closeDialogByType(DialogWindowType.DgaTeamDlg);
  await player.wait(6000);
  outside.delay = 1;
  expect([player.sent(ReqDungeonSceneMsg).length, DgaFightCtrl.isActive]).toEqual([orders, false]);
});

// The last value is a text that only the thing's own window shows.
test.each([
  ['a troop', 10105, '★'],
  ['a god who would help', 10104, '★★★'],
  ['a soul', 10103, 'Oak Skin'],
])('%s that is met on a dead line shows after the next login', async (_, key, sign) => {
  const player = await setOut();
  await hearOut(player);
  outside.isDead = true;
  AdvFightCtrl.Instace.triggerAdvEvent(q_adventure.find(key)!);
  await player.wait(1000);
  // Nothing may show while the line is dead. Otherwise the sign seen at the end would not prove
  // that the login brought it.
  expect(player.find(sign)).toBeUndefined();
  outside.isDead = false;
  player.loseConnection();
  await player.see(sign);
});

test('soul cards that come together fly one after another, also one that comes late', async () => {
  const player = await setOut();
  const parent = new Component();
  const queue = new DgaSoulsEffect(parent, new Component());
  const inTheAir: number[] = [];
  const lookAfter = async (ms: number) => {
    await player.wait(ms);
    // The children of the parent are the cards in flight at this moment.
    inTheAir.push(parent.children.length);
  };
  for (const id of [4101, 4102]) queue.addSoulEffect(id);
  await lookAfter(400);
  await lookAfter(400);
  await lookAfter(600);
  queue.addSoulEffect(4103);
  await lookAfter(800);
  await lookAfter(1000);
  // The looks fall at 400, 800, 1400, 2200 and 3200 ms. Of the two cards added together the second
  // starts later, so there is one, then two, then one again. The third is added at 1400, still
  // flies at 2200 and is gone at 3200.
  expect(inTheAir).toEqual([1, 2, 1, 1, 0]);
});

test("the dungeon's countdown goes on while the phone sleeps, and asks once when it has run out", async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  orders.deliver(new ResDungeonInfoMsg({ remainTime: 62_000n }));
  // Server time and the device's clock jump by the same minute, as after a sleep, which leaves 2
  // of the 62 seconds.
  GameUtils.ServerTime += 60_000;
  outside.world.moveClock(60_000);
  // The result is dropped on purpose: the call clears the requests made so far, so that the count
  // below covers only the eight seconds that follow. The time runs out after about two of them,
  // and the pause of ten seconds between requests rules out a second one.
  player.sent(ReqDungeonInfoMsg);
  await player.wait(8000);
  expect(player.sent(ReqDungeonInfoMsg)).toHaveLength(1);
});

test('who comes back to the ways to the adventures reads at once how long the dungeon still lasts', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  orders.deliver(new ResDungeonInfoMsg({ remainTime: 3_600_000n }));
  await player.open(PageUIType.bag);
  GameUtils.ServerTime += 1_800_000;
  outside.world.moveClock(1_800_000);
  // With no answer possible, the time shown must come from the earlier info and the clock alone:
  // one hour less half an hour.
  outside.isDead = true;
  await player.open(PageUIType.adventureMain);
  outside.isDead = false;
  const time = (player.find('Deep dungeon')!.parent as Component).child('time') as TextField;
  // The bracket ends the markup of the clock icon that stands before the time. A few seconds may
  // pass while the page opens, so 29 minutes are accepted too.
  expect(time.text).toMatch(/>(30:00|29:\d\d)/);
});

test('a red point that is told while the ways to the adventures are shown appears there', async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  const isMarked = () => (player.find('Old ruins')!.parent as Component).child('redPoint')!.visible;
  // Checked first, so that the mark below can only come from the message.
  expect(isMarked()).toBe(false);
  const redPoint = new RedPointInfo({ funcId: 1601, num: 1 });
  orders.deliver(new ResRedPointInfoMsg({ redPoint }));
  await player.until(isMarked, 'the red point');
});

test('each of many offered souls can be taken, and long words stay within their card', async () => {
  const player = await play({ account: 'veteran' });
  const subIds = q_dungeon_buff.keys().slice(0, 5);
  const texts = ModeTextProtoManager.Instance;
  const words = texts.getAdvBuffDesc(subIds[0])!;
  // Twelve repeats of a twelve-character text make 144 characters, far more than a short
  // description. The other fields of the entry are kept.
  vi.spyOn(texts, 'getAdvBuffDesc').mockReturnValue({ ...words, q_buffDesc: 'Long words. '.repeat(12) });
  const event = new DungeonTriggerEvent({ subIds });
  openDialog(DialogWindowType.DgaBuffEventDlg, { boss: { pos: 1 }, event, playBuffEffect() {} }, SOULS_LOOK);
  await player.wait(300);
  const cards = subIds.map((_, i) => player.find(`soul${i}`) as Component);
  expect(cards.map(card => canTap(card.child('get')!))).toEqual(subIds.map(() => true));
  // The first card must not start left of the stage; the margin of 1 allows for rounding.
  expect(cards[0].localToStage(0, 0).x).toBeGreaterThan(-1);
  const text = (cards[0].child('desc') as Component).child('desc') as TextField;
  expect(text.textHeight).toBeLessThanOrEqual(text.height);
});
