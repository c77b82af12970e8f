import type { Samples } from '../../../../test/screens/sample';
import { batchHandleTips00 } from '../../framework/alerts';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

const BREAD = 1500460001;

export const samples: Samples = {
  'the bag': () => openPage(PageUIType.bag),
  async 'a chest in the bag'(player) {
    openPage(PageUIType.bag);
    await player.tap('12');
  },
  'an item that is only shown': () => openDialog(DialogWindowType.ItemInfoShowTips, BREAD),
  'how many to use': () => batchHandleTips00(BREAD, 1, 25, () => {}, 'Use'),
};
