/*
 * Describes the screens of the ferry as named samples, each of which drives a player to one state.
 * All of them go through atSea, which opens the page, waits until it can be seen and taps the
 * named controls in turn. Two samples then open their dialogs directly with data of their own,
 * instead of playing a grab.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodWarChooseData } from '../../../data/gods/godWarChooseData';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

async function atSea(player: Sitter, ...taps: string[]) {
  openPage(PageUIType.soulFerry);
  await player.see('pk');
  for (const name of taps) await player.tap(name);
}

export const samples: Samples = {
  'the sea': player => atSea(player),
  async 'the records'(player) {
    await atSea(player, 'bt1');
    player.lookAt('window3');
  },
  async 'a ship to grab'(player) {
    await atSea(player, 'ship1');
    player.lookAt('window2');
  },
  async 'a grab that was won'(player) {
    await atSea(player, 'ship1', 'bt', 'fight');
    await player.until(
      () => services.uiSystem.hasDialogOpening(DialogWindowType.GrabResultWindow),
      'the result',
    );
  },
  async 'a grab that was lost'(player) {
    await atSea(player);
    // An empty plunder is what the dialog takes for a defeat, so no fight has to be lost for it.
    openDialog(DialogWindowType.GrabResultWindow, []);
  },
  async 'two troops are measured'(player) {
    await atSea(player);
    const { roleId, player: attributes, gods } = services.data.SoulFerryData.enemyList[0]!;
    const targetGods = GodDataCtrl.Instance.changeGodInfoArr(gods);
    openDialog(DialogWindowType.FightPKCmd, {
      fightType: 0,
      result: 1,
      targetCharacet: new RoleInfo(new RoleSimpleBean({ roleId, attributes })),
      targetGods,
      selfGods: targetGods.slice(2).map((god, slot) => new GodWarChooseData(god, slot + 1)),
      autoClose: false,
    });
  },
  async 'no ship is drawn'(player) {
    await atSea(player, 'mship');
    player.lookAt('window1');
  },
  async 'a drawn ship'(player) {
    await atSea(player, 'mship', 'bt_0');
    // Long enough for the roulette to stop: four rounds of four cells take 1600 ms.
    await player.wait(2000);
    player.lookAt('window1');
  },
  'a ship under way': after('a drawn ship', player => atSea(player, 'mship', 'bt_2', 'fight')),
  async 'a ship that has arrived'(player) {
    await player.press('An hour later');
    await atSea(player);
  },
};
