import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** 1 for equipment, 2 for artifacts. */
    [Type.BatchSellDlg]: readonly [kind: number];
  }
}

registerTabPage('BagPage', () => import('./bagPage').then(m => m.BagPage));
registerDialog(Type.BatchSellDlg, () => import('./batchSellDlg').then(m => m.BatchSellDlg));
