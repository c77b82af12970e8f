import type { Samples, Sitter } from '../../../../test/screens/sample';
import { services } from '../../../framework/services';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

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
  async 'no ship is drawn'(player) {
    await atSea(player, 'mship');
    player.lookAt('window1');
  },
  async 'a drawn ship'(player) {
    await atSea(player, 'mship', 'bt_0');
    await player.wait(2000);
    player.lookAt('window1');
  },
  'a ship under way': player => atSea(player, 'mship', 'bt_2', 'fight'),
  async 'a ship that has arrived'(player) {
    await player.press('An hour later');
    await atSea(player);
  },
};
