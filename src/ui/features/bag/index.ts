/*
 * Registers the bag page and the batch-sell dialog with the UI registry, both behind dynamic
 * imports, so that registering them doesn't load their code. The declaration gives the dialog's
 * argument its type.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { PARCHMENT } from '../../framework/pages/frameRules';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** 1 for equipment, 2 for artifacts. */
    [Type.BatchSellDlg]: readonly [kind: number];
  }
}

registerPage(PageUIType.bag, () => import('./bagPage').then(m => m.BagPage), {
  background: PARCHMENT,
  info: data => data.BagPack,
  changes: ['onChangeBagPack'],
});
registerDialog(Type.BatchSellDlg, () => import('./batchSellDlg').then(m => m.BatchSellDlg));
