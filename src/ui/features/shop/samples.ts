import type { Samples } from '../../../../test/screens/sample';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

export const samples: Samples = {
  'the market': () => openPage(PageUIType.shop),
  async 'how many to buy'(player) {
    openPage(PageUIType.shop);
    await player.tap('CostKind');
  },
};
