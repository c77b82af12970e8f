import type { FuncOpen } from '../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import type {
  Alert4Param,
  AlertArgs,
  AlertOKArgs,
  ItemListArgs,
  ItemListArgs2,
  NorTipsParam,
} from '../framework/alerts';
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
    [Type.BigEventDialog]: import('./bigEventDialog').BigEventDialogArgs;
    [Type.ConfirmDialog]: import('./confirmDialog').PriceQuestion | null;
    [Type.SpendDiamondConfirm]: import('./spendDiamondConfirm').SpendDiamondConfirmArgs;
    [Type.GetGiftTip]: import('./getGiftTip').GetGiftTipArgs;
    [Type.GetRewards]: import('./getRewards').GetRewardsArgs;
    [Type.AlertItemList1]: ItemListArgs;
    [Type.AlertItemList2]: ItemListArgs2;
    [Type.InsufficientTip]: import('./insufficientTip').InsufficientTipArgs;
    [Type.GoToDlg]: import('./goToDlg').GoToDlgArgs;
    [Type.NewFuncOpenDlg]: FuncOpen | null;
  }
}

// These are known before the login. A subject in a folder below this one registers its dialogs in its own `index.ts`.

// These tell what can't be loaded, so they can't wait for the network themselves.
dialogs.add(Type.Alert4Dlg, Alert4Dlg);
dialogs.add(Type.AlertOKDialog, AlertOKDialog);
dialogs.add(Type.ConfirmDialog, ConfirmDialog);

registerDialog(Type.AlertDialog, () => import('./alertDialog').then(m => m.AlertDialog));
registerDialog(Type.AlertOKDialog2, () => import('./alertOKDialog2').then(m => m.AlertOKDialog2));
registerDialog(Type.AlertOKDialog3, () => import('./alertOKDialog3').then(m => m.AlertOKDialog3));
registerDialog(Type.NorTips, () => import('./norTips').then(m => m.NorTips));
registerDialog(Type.BigEventDialog, () => import('./bigEventDialog').then(m => m.BigEventDialog));
registerDialog(Type.SpendDiamondConfirm, () =>
  import('./spendDiamondConfirm').then(m => m.SpendDiamondConfirm),
);
registerDialog(Type.GetGiftTip, () => import('./getGiftTip').then(m => m.GetGiftTip));
registerDialog(Type.GetRewards, () => import('./getRewards').then(m => m.GetRewards));
registerDialog(Type.AlertItemList1, () => import('./alertItemList1').then(m => m.AlertItemList1));
registerDialog(Type.AlertItemList2, () => import('./alertItemList2').then(m => m.AlertItemList2));
registerDialog(Type.InsufficientTip, () => import('./insufficientTip').then(m => m.InsufficientTip));
registerDialog(Type.GoToDlg, () => import('./goToDlg').then(m => m.GoToDlg));
registerDialog(Type.NewFuncOpenDlg, () => import('./newFuncOpenDlg').then(m => m.NewFuncOpenDlg));
