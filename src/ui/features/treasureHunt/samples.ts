/*
 * Maps the name of each screen of the treasure hunt to the steps that bring it up, by opening it
 * directly or by tapping through as a player.
 */
import type { Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';
import { OpenTanBaoBuyItemWindow, showTanBaoPreview } from '../../framework/utils/uiOpeners';

export const samples: Samples = {
  'the ordinary wheel': () => openPage(PageUIType.treasureHunt),
  'the shop for points': () => openPage(PageUIType.treasureHunt, 1),
  'the odds': () => showTanBaoPreview(1),
  'buying tickets': () => OpenTanBaoBuyItemWindow(),
  async 'the senior wheel'(player) {
    openPage(PageUIType.treasureHunt);
    await player.tap('Royal wheel');
  },
  // The wait covers the whole spin, as the reward is shown after it.
  async 'what many hunts brought'(player) {
    openPage(PageUIType.treasureHunt);
    await player.tap('btn_tanbao15');
    await player.wait(7000);
    await player.see('btn_more');
  },
};
