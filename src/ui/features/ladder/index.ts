/*
 * Ties the ladder's page and its three dialogs to their keys. The classes come through dynamic
 * imports inside the loaders, so their modules are not loaded just because this one is.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The tab. */
    [Type.LadderRewardDlg]: number | null;
  }
}

registerPage(PageUIType.crossLadder, () => import('./crossLadder').then(m => m.CrossLadder), {
  isStill: true,
});
registerDialog(Type.LadderChampDlg, () => import('./ladderLists').then(m => m.LadderChampDlg));
registerDialog(Type.LadderReportDlg, () => import('./ladderLists').then(m => m.LadderReportDlg));
registerDialog(Type.LadderRewardDlg, () => import('./ladderRewardDlg').then(m => m.LadderRewardDlg));
