/*
 * Importing this module registers the page and three dialogs under their types. The screens
 * themselves load only when a loader runs, so their code stays out of the first load. DialogArgs
 * is extended to state that two of the dialogs take a chapter or a stage.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.TsrChapterLockDlg]: readonly [import('../../../data/config/voyage/tsrProtoMgr').TsrChapter];
    /** Its callback runs when the player goes to fight. */
    [Type.TsrStageDlg]: readonly [import('../../../data/config/voyage/tsrProtoMgr').TsrStage];
  }
}

registerPage(PageUIType.transcendRoad, () => import('./tsrMain').then(m => m.TsrMain), {
  background: 'cy_bg1',
});
registerDialog(Type.TsrChapterLockDlg, () => import('./tsrChapterLockDlg').then(m => m.TsrChapterLockDlg));
registerDialog(Type.TsrStageDlg, () => import('./tsrStageDlg').then(m => m.TsrStageDlg));
registerDialog(Type.TsrServersRewardDlg, () =>
  import('./tsrServersRewardDlg').then(m => m.TsrServersRewardDlg),
);
