/*
 * Registers the extra rank's page and its four dialogs. Each gets a loader that imports its module
 * when called, so registering them doesn't load the screens.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Merges the reward dialog's argument into the shared interface. On the first fill the dialog
 * takes null as the daily tab.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The tab; `others` may name a group of grades. */
    [Type.ExRankRewardDlg]: number | null;
  }
}

registerPage(PageUIType.extraRank, () => import('./extraRankMain').then(m => m.ExtraRankMain), {
  isStill: true,
});
registerDialog(Type.ExRankMatchDlg, () => import('./exRankMatchDlg').then(m => m.ExRankMatchDlg));
registerDialog(Type.ExRankChampDlg, () => import('./exRankLists').then(m => m.ExRankChampDlg));
registerDialog(Type.ExRankReportDlg, () => import('./exRankLists').then(m => m.ExRankReportDlg));
registerDialog(Type.ExRankRewardDlg, () => import('./exRankRewardDlg').then(m => m.ExRankRewardDlg));
