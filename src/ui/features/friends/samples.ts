import type { Samples } from '../../../../test/screens/sample';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

export const samples: Samples = {
  'the friends': () => openPage(PageUIType.society),
  async 'the black list'(player) {
    openPage(PageUIType.society);
    await player.tap('NoFriGray');
  },
  async 'the applications'(player) {
    openPage(PageUIType.society);
    await player.tap('applyGray');
  },
  async 'the search'(player) {
    openPage(PageUIType.society);
    await player.tap('addFri');
  },
  async 'before friends part'(player) {
    openPage(PageUIType.society);
    await player.tap('chooses');
    await player.tap('delFri');
  },
};
