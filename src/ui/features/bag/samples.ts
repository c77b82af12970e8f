import type { Samples } from '../../../../test/screens/sample';
import { batchHandleTips00 } from '../../framework/alerts';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';
import { ItemOrigin } from '../../framework/utils/itemDialogs';

const BREAD = 1500460001;

export const samples: Samples = {
  'the bag': () => openPage(PageUIType.bag),
  'an item of the bag': () => openDialog(DialogWindowType.UseItemDialog, BREAD, { others: ItemOrigin.bag }),
  'an item that is only shown': () => openDialog(DialogWindowType.ItemInfoShowTips, BREAD),
  'how many to use': () => batchHandleTips00(BREAD, 1, 25, () => {}, 'Use'),
};
