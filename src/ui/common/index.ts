import { DialogWindowType as Type } from '../../framework/dialogTypes';
import type { Alert4Param, AlertArgs, AlertOKArgs, NorTipsParam } from '../framework/alerts';
import { dialogs, registerDialog } from '../framework/registry';
import { Alert4Dlg } from './alert4Dlg';
import { AlertOKDialog } from './alertOKDialog';
import { ConfirmDialog } from './confirmDialog';

declare module '../framework/screenArgs' {
  interface DialogArgs {
    [Type.AlertDialog]: AlertArgs;
    [Type.AlertOKDialog]: AlertOKArgs;
    [Type.AlertOKDialog2]: import('./alertOKDialog2').AlertOKDialog2Args;
    [Type.AlertOKDialog3]: AlertOKArgs;
    [Type.Alert4Dlg]: [param?: Alert4Param];
    [Type.NorTips]: [param: NorTipsParam];
    [Type.ConfirmDialog]: import('./confirmDialog').PriceQuestion | null;
  }
}

// These are known before the login, so each costs the first start. All others are registered in folders below this one.

// These tell what can't be loaded, so they can't wait for the network themselves.
dialogs.add(Type.Alert4Dlg, Alert4Dlg);
dialogs.add(Type.AlertOKDialog, AlertOKDialog);
dialogs.add(Type.ConfirmDialog, ConfirmDialog);

registerDialog(Type.AlertDialog, () => import('./alertDialog').then(m => m.AlertDialog));
registerDialog(Type.AlertOKDialog2, () => import('./alertOKDialog2').then(m => m.AlertOKDialog2));
registerDialog(Type.AlertOKDialog3, () => import('./alertOKDialog3').then(m => m.AlertOKDialog3));
registerDialog(Type.NorTips, () => import('./norTips').then(m => m.NorTips));
