/*
 * Registers the sacrifice page and its dialogs, each behind a dynamic import, so that its code is
 * loaded when the registered function is called. Importing this module for its side effects is
 * enough.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

/**
 * Adds an entry to the shared argument types, so the unlocking dialog is typed as taking a level.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.SacrificeUnlockingDlg]: readonly [level: number];
  }
}

registerTabPage('SacrificeMain', () => import('./sacrificeMain').then(m => m.SacrificeMain));
registerDialog(Type.GotoOtherDlg, () => import('./gotoOtherDlg').then(m => m.GotoOtherDlg));
registerDialog(Type.SacrificeGodsDlg, () => import('./sacrificeGodsDlg').then(m => m.SacrificeGodsDlg));
registerDialog(Type.SacrificeLogDlg, () => import('./sacrificeLogDlg').then(m => m.SacrificeLogDlg));
registerDialog(Type.SpeedUpDlg, () => import('./speedUpDlg').then(m => m.SpeedUpDlg));
registerDialog(Type.SacrificeGetRewardDlg, () =>
  import('./rewardDialogs').then(m => m.SacrificeGetRewardDlg),
);
registerDialog(Type.SacrificeUnlockingDlg, () =>
  import('./rewardDialogs').then(m => m.SacrificeUnlockingDlg),
);
