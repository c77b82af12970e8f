/*
 * Ties dialog types to the shape of their arguments and to the code that shows them. The types are
 * settled at compile time, but the registrations run when this module is evaluated, so it has to
 * be imported for them to take effect. Each dialog's own code is left to a dynamic import.
 */
import type { FuncOpen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { ItemListArgs, ItemListArgs2 } from '../../framework/alerts';
import { registerDialog } from '../../framework/registry';

/**
 * Merges these entries into the interface that `screenArgs` declares. The `import(...)` forms
 * inside are types, so they load nothing at run time and do not defeat the late loading below.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BigEventDialog]: import('../bigEventDialog').BigEventDialogArgs;
    [Type.SpendDiamondConfirm]: import('../spendDiamondConfirm').SpendDiamondConfirmArgs;
    [Type.GetGiftTip]: import('../getGiftTip').GetGiftTipArgs;
    [Type.GetRewards]: import('../getRewards').GetRewardsArgs;
    /**
     * The two item lists take their argument types from `alerts`, and not from the dialogs' own
     * files as most entries do.
     */
    [Type.AlertItemList1]: ItemListArgs;
    [Type.AlertItemList2]: ItemListArgs2;
    [Type.InsufficientTip]: import('../insufficientTip').InsufficientTipArgs;
    [Type.GoToDlg]: import('../goToDlg').GoToDlgArgs;
    [Type.NewFuncOpenDlg]: FuncOpen | null;
  }
}

// The import stands inside a function, so registering fetches nothing. The dialog's module is
// requested when the loader is called, and `then` picks the class out of it.
registerDialog(Type.BigEventDialog, () => import('../bigEventDialog').then(m => m.BigEventDialog));
registerDialog(Type.SpendDiamondConfirm, () =>
  import('../spendDiamondConfirm').then(m => m.SpendDiamondConfirm),
);
registerDialog(Type.GetGiftTip, () => import('../getGiftTip').then(m => m.GetGiftTip));
registerDialog(Type.GetRewards, () => import('../getRewards').then(m => m.GetRewards));
registerDialog(Type.AlertItemList1, () => import('../alertItemList1').then(m => m.AlertItemList1));
registerDialog(Type.AlertItemList2, () => import('../alertItemList2').then(m => m.AlertItemList2));
registerDialog(Type.InsufficientTip, () => import('../insufficientTip').then(m => m.InsufficientTip));
registerDialog(Type.GoToDlg, () => import('../goToDlg').then(m => m.GoToDlg));
registerDialog(Type.NewFuncOpenDlg, () => import('../newFuncOpenDlg').then(m => m.NewFuncOpenDlg));
