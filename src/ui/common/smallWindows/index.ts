/*
 * Ties dialog types to their argument types and to the modules that implement them. Importing it
 * runs the registrations, but the dialogs themselves are loaded only when their loader is called.
 */
import type { FuncOpen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { ItemListArgs, ItemListArgs2 } from '../../framework/alerts';
import { registerDialog } from '../../framework/registry';

/**
 * Merges into the `DialogArgs` interface of the framework, so the path must lead to that very
 * module. The `import()` types below exist for the compiler alone and load nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BigEventDialog]: import('./bigEventDialog').BigEventDialogArgs;
    [Type.SpendDiamondConfirm]: import('./spendDiamondConfirm').SpendDiamondConfirmArgs;
    [Type.GetGiftTip]: import('./getGiftTip').GetGiftTipArgs;
    [Type.GetRewards]: import('./getRewards').GetRewardsArgs;
    [Type.AlertItemList1]: ItemListArgs;
    [Type.AlertItemList2]: ItemListArgs2;
    [Type.InsufficientTip]: import('./insufficientTip').InsufficientTipArgs;
    [Type.GoToDlg]: import('./goToDlg').GoToDlgArgs;
    /**
     * `null` is allowed here; the dialog then leaves its content untouched.
     */
    [Type.NewFuncOpenDlg]: FuncOpen | null;
    /** The help page. */
    [Type.FullScreenHelpCmd]: number | null;
    [Type.EgoCup]: import('./egoCup').EgoCupArgs;
    /**
     * A list with one element, as the dialog takes its arguments as a tuple.
     */
    [Type.CommonBuffDlg]: [import('./commonBuffDlg').CommonBuffParam];
    /** The kind of the chest, 0 to 3. */
    [Type.DevilBoxAnim]: number | null;
  }
}

// Each loader picks the class from the module by its exported name, so renaming a class means
// changing its line here. A static import in place of the dynamic one would pull the dialog into
// the code loaded at the start.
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
registerDialog(Type.FullScreenHelpCmd, () => import('./fullScreenHelpCmd').then(m => m.FullScreenHelpCmd));
registerDialog(Type.EgoCup, () => import('./egoCup').then(m => m.EgoCup));
registerDialog(Type.CommonBuffDlg, () => import('./commonBuffDlg').then(m => m.CommonBuffDlg));
registerDialog(Type.DevilBoxAnim, () => import('./devilBoxAnim').then(m => m.DevilBoxAnim));
registerDialog(Type.ExpedSweepDlg, () => import('./expedSweepDlg').then(m => m.ExpedSweepDlg));
