/*
 * Registers the statue page and its three dialogs under their types. Each is loaded by a dynamic
 * import inside a function, so importing this module doesn't load the screens themselves.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Adds the arguments of these dialogs to the shared type.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GbsChallengeDlg]: [statueId: number];
    [Type.GbsRecordDlg]: [statueId: number];
    [Type.GbsRewardDlg]: null;
  }
}

registerPage(PageUIType.grabStatue, () => import('./gbsMain').then(m => m.GbsMain), {
  background: 'zsgh_bg1',
});
registerDialog(Type.GbsChallengeDlg, () => import('./gbsChallengeDlg').then(m => m.GbsChallengeDlg));
registerDialog(Type.GbsRecordDlg, () => import('./gbsRecordDlg').then(m => m.GbsRecordDlg));
registerDialog(Type.GbsRewardDlg, () => import('./gbsRewardDlg').then(m => m.GbsRewardDlg));
