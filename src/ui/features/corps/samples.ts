/*
 * Scripts that bring up the corps tab, the feeding dialog and the level-up dialog for screen
 * samples.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';
import { openCorpsLvUpDlg } from '../../framework/utils/uiOpeners';

const CORPS_TAB = 3;

async function visit(player: Sitter) {
  openPage(PageUIType.dailyCopy, CORPS_TAB);
  // CorpsMain names its rows by `q_id`, so this waits for the goods with id 1.
  await player.see('goods_1');
  await player.wait(2000);
}

export const samples: Samples = {
  'the corps': visit,
  async 'bread for the soldiers'(player) {
    await visit(player);
    await player.tap('goods_1');
  },
  'a new level': () => openCorpsLvUpDlg(9, 10),
};
