/*
 * Plays whole passages of the dungeon through the headless client and the sandbox game, to check
 * rules that show late in a run. Every test starts from a fresh world with a troop already chosen
 * and the god standing on the floor, ready to walk.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DIAMONDS } from '../../../../../sandbox/content/items';
import { dungeon as kept } from '../../../../../sandbox/game/dungeon/crawl';
import { outside, type Player, play, startAfresh } from '../../../../../test/headless';
import { DgaEventType } from '../../../../data/config/adventure/dgaProtoMgr';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { dgaScene } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { PageUIType } from '../../../../framework/pageUIType';
import type { Component } from '../../../../platform/kit/component';
import { ReqEditGodTroopMsg } from '../../../../protocol/troops';
import { openDialog } from '../../../framework/openDialog';
import { dungeon } from './dgaUtils';

let player: Player;
beforeEach(async () => {
  startAfresh();
  player = await play({ account: 'veteran' });
  // The record is changed on the sandbox's side; the connection is then dropped, and time is left
  // before anything is opened.
  player.record.money[DIAMONDS] = 30;
  kept(player.record).bestFloor = 1;
  player.loseConnection();
  await player.wait(8000);
  await player.open(PageUIType.adventureMain);
  // The first slot opens the choice of gods, OK saves two of them, and Enter goes down.
  await player.taps('Deep dungeon', 'slot0', 'god3', 'god4', 'OK', 'Enter');
  await player.until(() => dgaScene()?.canWalk, 'the god');
  await player.wait(1500);
});

test('the switch loses its lock on the floor that opens it', async () => {
  const look = () => (player.find('switch') as Component).controller('switch')?.selectedPage;
  expect(look()).toBe('locked');
  for (let i = 0; i < 5; i++) await player.press("The dungeon's next boss falls");
  await player.wait(500);
  // The god is put right at the door instead of being walked there; the OK that follows answers
  // what the door brings up.
  const door = dgaScene()!.m_adcSceneObjectList.find(one => one.getTag() === 'door')!;
  dgaScene()!.onSetMainPos(door.getX(), door.getZ());
  await player.wait(500);
  await player.taps('OK');
  await player.until(() => player.find('Floor 2') && dgaScene()?.canWalk, 'the next floor');
  await player.wait(1500);
  expect(look()).toBe('watch');
});

test('who has lost his stake isn’t told to buy more for a game that is over', async () => {
  await player.press("The dungeon's next boss falls");
  await player.wait(500);
  const boss = dungeon().bossAt(1)!;
  const game = boss.events.find(({ eventType }) => eventType === DgaEventType.mora)!;
  openDialog(Type.DgaMoraDlg, [boss, game], { isModal: true });
  await player.see('bet3');
  await player.wait(1500);
  // A fixed roll takes chance out of the game, so that finger3 loses.
  vi.spyOn(outside.world, 'roll').mockReturnValue(2);
  await player.taps('bet3', 'finger3');
  await player.see('You have lost your stake.');
  await player.wait(1500);
  // The same bet is tapped once more after the loss, when no demand for more may appear.
  await player.taps('bet3');
  expect(player.text()).not.toContain('needed');
});

test('without a fight god nobody is saved as one', async () => {
  // An id of 0 leaves the dungeon without a fight god, so the window opens with nobody selected.
  WarTeamMsg.Instance.sendEditGodTeam(TroopIndex.dungeonGod, [0n]);
  await player.wait(1000);
  // This reading takes out the edit sent above, so that the final check sees only what the taps
  // have sent.
  player.sent(ReqEditGodTroopMsg);
  await player.taps('godCard', 'OK');
  expect(player.sent(ReqEditGodTroopMsg)).toEqual([]);
});
