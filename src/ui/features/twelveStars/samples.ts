/*
 * Each scene is a function that brings a player to a state of the tower worth showing. They all go
 * through `inTower`, which opens the page and taps the given names in order, with a pause after
 * each step. Some first press a named state, so that the tower stands where the scene needs it,
 * and two are declared as following another scene.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

async function inTower(player: Sitter, ...taps: string[]) {
  openPage(PageUIType.twelveStars);
  await player.wait(800);
  // Each name has to be on screen when its turn comes: `start_bt` belongs to the window that the
  // tap on `palace8104` opens.
  for (const name of taps) {
    await player.tap(name);
    await player.wait(600);
  }
}

export const samples: Samples = {
  'the tower': player => inTower(player),
  'a level with a wounded enemy': player => inTower(player, 'palace8104'),
  'the troop for a level': player => inTower(player, 'palace8104', 'start_bt'),
  'the recovery': player => inTower(player, 'recovery'),
  'the gods who may assist': player => inTower(player, 'assist', 'assist2'),
  async 'the automatic fight'(player) {
    await player.press('Twelve stars: nothing to sweep');
    await inTower(player, 'Auto fight', 'OK', 'fight');
    player.allow('are shrunk to', 'both troops share one row; their faces and bars tell how they stand');
    player.allow('(ui/n5) is blue', 'the fights go on by themselves');
    await player.see('replay8104');
    await player.wait(1000);
  },
  async 'the door'(player) {
    await player.press('Twelve stars: at the door');
    await inTower(player);
  },
  'the nightmare': after('the door', player => inTower(player, 'door8113')),
  async 'nightmare or hell'(player) {
    await player.press('Twelve stars: at the door, hell is open');
    await inTower(player, 'door8113');
  },
  'the fight': after('nightmare or hell', async player => {
    // The door is tapped again because `inTower` opens the page anew; palace 8301 can be reached
    // only once hell has been chosen.
    await inTower(player, 'door8113', 'hell', 'palace8301', 'start_bt', 'fight');
    await player.wait(2400);
  }),
};
