/*
 * Registers the star maze's page and its dialogs, each with a loader that imports its module when
 * called. The bag, use and recovery dialogs share one module.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Declaration merging puts the argument types of these two dialogs beside their registration: each
 * takes one number. At run time nothing of it remains.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.StarCopyUseDlg]: readonly [stuff: number];
    [Type.StarCopyGodRecoverDlg]: readonly [stuff: number];
  }
}

registerPage(PageUIType.starMaze, () => import('./starCopyMain').then(m => m.StarCopyMain), { moneys: [] });
registerDialog(Type.StarCopyDiffDlg, () => import('./starCopyDiffDlg').then(m => m.StarCopyDiffDlg));
registerDialog(Type.StarCopyMapView, () => import('./starCopyMapView').then(m => m.StarCopyMapView));
registerDialog(Type.StarCopyBagDlg, () => import('./stuffDialogs').then(m => m.StarCopyBagDlg));
registerDialog(Type.StarCopyUseDlg, () => import('./stuffDialogs').then(m => m.StarCopyUseDlg));
registerDialog(Type.StarCopyGodRecoverDlg, () => import('./stuffDialogs').then(m => m.StarCopyGodRecoverDlg));
registerDialog(Type.StarCopyBuffDlg, () => import('./starCopyBuffDlg').then(m => m.StarCopyBuffDlg));
registerDialog(Type.StarCopyBossRewardDlg, () =>
  import('./starCopyBossRewardDlg').then(m => m.StarCopyBossRewardDlg),
);
