/*
 * Scripts that open the element page and bring it to a state worth showing, through the same
 * buttons a player uses.
 */
import type { Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

export const samples: Samples = {
  'the carousel': () => openPage(PageUIType.elementStar),
  async 'light and dark'(player) {
    openPage(PageUIType.elementStar);
    await player.tap('left');
  },
  // The feast is started before the page opens, and the wait for its stall makes sure that the
  // page already shows it.
  async 'a feast of the elements'(player) {
    await player.press('An hour of the elements');
    openPage(PageUIType.elementStar);
    await player.see('Orb stall');
  },
  async 'the odds'(player) {
    openPage(PageUIType.elementStar);
    await player.tap('yulanBox');
  },
  async 'ten heroes and crystals'(player) {
    openPage(PageUIType.elementStar);
    await player.wait(600);
    await player.tap('tenBtn');
    await player.tap('Skip');
    await player.see('Ten more');
    await player.wait(1200);
  },
};
