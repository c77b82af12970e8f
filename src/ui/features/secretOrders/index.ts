/*
 * Registers the secret order page and its purchase dialog, loading the code of each on demand, and
 * declares which arguments the dialog takes.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BuyOrderDlg]: import('./buyOrderDlg').BuyOrderArgs;
  }
}

registerPage(PageUIType.secretOrder, () => import('./pageSecretOrder').then(m => m.PageSecretOrder));
registerDialog(Type.BuyOrderDlg, () => import('./buyOrderDlg').then(m => m.BuyOrderDlg));
