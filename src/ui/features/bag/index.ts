import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** 1 for equipment, 2 for artifacts. */
    [Type.BatchSellDlg]: readonly [kind: number];
  }
}

registerPage(PageUIType.bag, () => import('./pageBagCmd').then(m => m.Page_BagCmd), {
  info: data => data.BagPack,
  changes: ['onChangeBagPack'],
});
registerTabPage('BagPage', () => import('./bagPage').then(m => m.BagPage));
registerDialog(Type.BatchSellDlg, () => import('./batchSellDlg').then(m => m.BatchSellDlg));
